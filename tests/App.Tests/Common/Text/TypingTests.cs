/*
 * Types into input fields in a headless window and checks the resulting values, writing directions
 * and hints, and then the switch of language. Behaviour is attached to a field as a component
 * before the window is shown; the window then sends it text and clicks like a user. The language
 * choice is kept in the shared Preferences, so Dispose resets them after each test.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TypingTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    [AvaloniaFact]
    public void Fields_accept_only_suitable_characters_and_follow_their_direction()
    {
        InputField login = Widgets.TextInput("login"),
            name = Widgets.TextInput("name"),
            easternDigits = Widgets.TextInput("eastern"),
            hour = Widgets.TextInput("hour");
        // With isLoginScene the field also refuses spaces but accepts the characters of an email
        // address: "a b!#.c@d_1" becomes "ab.c@d_1". The name field below drops @ and the point
        // but keeps both spaces, hence the two in "ليلى  3".
        login.Attach(new FixingArabicTyping { removeWeirdSymbols = true, isLoginScene = true });
        name.Attach(new FixingArabicTyping { removeWeirdSymbols = true });
        easternDigits.Attach(new HinduNumbersInputFieldFix());
        hour.Attach(new FixTextForClockAnswers());
        var window = TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children =
                [
                    Widgets.Card(login, name, easternDigits, hour, LanguageSelction.Create()).WithPlacement(Placement.Top(100, 1000, 0)),
                ],
            }
        );
        window.Type(login, "a b!#.c@d_1");
        window.Type(name, "ليلى @ 3.");
        window.Type(easternDigits, "25");
        window.Type(hour, "7");
        // Takes the focus out of the hour field before the values are compared; its 7 is expected
        // as 07.
        window.Click(login);
        window.SavePicture("typing");
        Assert.Equal(["ab.c@d_1", "ليلى  3", "٢٥", "07"], new[] { login, name, easternDigits, hour }.Select(field => field.Value));
        Assert.Equal((false, true), (login.IsRightToLeft, name.IsRightToLeft));
    }

    [AvaloniaFact]
    public void Answers_are_shown_in_their_own_direction()
    {
        InputField numberWithUnit = AnswerBox.Make(),
            equation = AnswerBox.Make();
        var window = TestWindow.Show(
            new Picture("Canvas")
            {
                Children =
                [
                    numberWithUnit.WithPlacement(Placement.Top(100, 400, 112)),
                    equation.WithPlacement(Placement.Top(300, 400, 112)),
                ],
            }
        );
        // Eastern digits are turned into western ones, and the Arabic unit makes the answer run
        // from right to left. The equation has no Arabic letters and keeps the other direction.
        window.Type(numberWithUnit, "٢٠٠ سم");
        window.Type(equation, "x = -4");
        Assert.Equal(
            ("200 سم", true, "x = -4", false),
            (numberWithUnit.Value, numberWithUnit.IsRightToLeft, equation.Value, equation.IsRightToLeft)
        );
    }

    [AvaloniaFact]
    public void Latin_names_run_from_left_to_right_and_hidden_Arabic_letters_are_pointed_out()
    {
        InputField name = Widgets.TextInput("name"),
            password = Widgets.TextInput("password"),
            hiddenPassword = Widgets.TextInput("hidden");
        SceneObject passwordRow = Widgets.PasswordInput(password),
            hiddenRow = Widgets.PasswordInput(hiddenPassword);
        var window = TestWindow.Show(Widgets.Card(name, passwordRow, hiddenRow).WithPlacement(Placement.Top(100, 1000, 0)));
        // The invisible right-to-left marks around the name must be removed; kept, they would make
        // it differ from the same name typed without them. The leading digit and underscore don't
        // decide the direction.
        window.Type(name, "\u200F7_ahmad\u200F");
        window.Type(password, "2026-oak!");
        // Clicks the toggle of the first row alone, so the two password rows are in different
        // states when the picture is taken.
        window.Click(passwordRow.Find<Toggle>()!);
        window.Type(hiddenPassword, "شلاؤ");
        window.SavePicture("names-and-passwords");
        Assert.Equal(
            ("7_ahmad", false, false, true),
            (name.Value, name.IsRightToLeft, password.IsRightToLeft, hiddenPassword.IsRightToLeft)
        );
        // Counts the visible texts: the row with Latin characters shows none, the one with Arabic
        // letters shows one, the hint.
        Assert.Equal((0, 1), (passwordRow.FindAll<Text>(shownOnly: true).Count(), hiddenRow.FindAll<Text>(shownOnly: true).Count()));
    }

    [AvaloniaFact]
    public void Choosing_a_language_reloads_the_scene_and_is_remembered()
    {
        var stage = new Stage();
        // The scene is registered as a function, so that each load builds it anew and its texts
        // are looked up in the language of that moment.
        stage.Scenes["Login"] = () =>
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children =
                [
                    LanguageSelction.Create().WithPlacement(Placement.Top(60, 440, Sizes.TouchTarget)),
                    Widgets.TitleText("ThePrevious").WithPlacement(LayoutDirection.AtStart(60, 400, 100)),
                ],
            };
        stage.LoadScene("Login");
        var window = TestWindow.Show(stage, 2000);
        window.Click(stage.Find("English")!);
        window.SavePicture("english");
        Assert.False(Language.IsArabic);
        // The fallback of 1 differs from the expected 0, so a choice that wasn't saved can't pass.
        Assert.Equal(0, Preferences.GetNumber("LangKey", 1));
        // Searches the stage again, because the reload has replaced the objects found before the
        // click.
        Assert.True(stage.Find("English")!.GetRequired<Toggle>().IsOn);
        Assert.Contains(stage.Scene!.FindAll<Text>(), text => text.Value == "Back");
        window.Click(stage.Find("العربية")!);
        Assert.True(Language.IsArabic);
    }
}
