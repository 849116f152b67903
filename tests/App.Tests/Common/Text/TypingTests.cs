using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TypingTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    [AvaloniaFact]
    public void Fields_take_what_suits_them_and_turn_with_it()
    {
        InputField login = Parts.Entry("login"),
            name = Parts.Entry("name"),
            eastern = Parts.Entry("eastern"),
            hour = Parts.Entry("hour");
        login.Attach(new FixingArabicTyping { removeWeirdSymbols = true, isLoginScene = true });
        name.Attach(new FixingArabicTyping { removeWeirdSymbols = true });
        eastern.Attach(new HinduNumbersInputFieldFix());
        hour.Attach(new FixTextForClockAnswers());
        var window = TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children = [Parts.Card(login, name, eastern, hour, LanguageSelction.Make()).Placed(Place.Top(100, 1000, 0))],
            }
        );
        window.Type(login, "a b!#.c@d_1");
        window.Type(name, "ليلى @ 3.");
        window.Type(eastern, "25");
        window.Type(hour, "7");
        window.Click(login);
        window.Save("typing");
        Assert.Equal(["ab.c@d_1", "ليلى  3", "٢٥", "07"], new[] { login, name, eastern, hour }.Select(field => field.Value));
        Assert.Equal((false, true), (login.RightToLeft, name.RightToLeft));
    }

    [AvaloniaFact]
    public void Answers_read_in_their_own_direction()
    {
        InputField measured = AnswerBox.Make(),
            equation = AnswerBox.Make();
        var window = TestWindow.Show(
            new Picture("Canvas") { Children = [measured.Placed(Place.Top(100, 400, 112)), equation.Placed(Place.Top(300, 400, 112))] }
        );
        window.Type(measured, "٢٠٠ سم");
        window.Type(equation, "x = -4");
        Assert.Equal(("200 سم", true, "x = -4", false), (measured.Value, measured.RightToLeft, equation.Value, equation.RightToLeft));
    }

    [AvaloniaFact]
    public void Latin_names_read_from_the_left_in_Arabic_forms_and_hidden_letters_tell_their_keyboard()
    {
        InputField name = Parts.Entry("name"),
            password = Parts.Entry("password"),
            hidden = Parts.Entry("hidden");
        SceneObject shown = Parts.Password(password),
            row = Parts.Password(hidden);
        var window = TestWindow.Show(Parts.Card(name, shown, row).Placed(Place.Top(100, 1000, 0)));
        window.Type(name, "\u200F7_ahmad\u200F");
        window.Type(password, "2026-oak!");
        window.Click(shown.Find<Toggle>()!);
        window.Type(hidden, "شلاؤ");
        window.Save("names-and-passwords");
        Assert.Equal(("7_ahmad", false, false, true), (name.Value, name.RightToLeft, password.RightToLeft, hidden.RightToLeft));
        Assert.Equal((0, 1), (shown.All<Text>(shownOnly: true).Count(), row.All<Text>(shownOnly: true).Count()));
    }

    [AvaloniaFact]
    public void Choosing_a_language_shows_the_scene_anew_and_is_remembered()
    {
        var stage = new Stage();
        stage.Scenes["Login"] = () =>
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children =
                [
                    LanguageSelction.Make().Placed(Place.Top(60, 440, Sizes.Touch)),
                    Parts.Title("ThePrevious").Placed(Side.Start(60, 400, 100)),
                ],
            };
        stage.Load("Login");
        var window = TestWindow.Show(stage, 2000);
        window.Click(stage.Find("English")!);
        window.Save("english");
        Assert.False(Language.IsArabic);
        Assert.Equal(0, Preferences.Number("LangKey", 1));
        Assert.True(stage.Find("English")!.Need<Toggle>().On);
        Assert.Contains(stage.Scene!.All<Text>(), text => text.Value == "Back");
        window.Click(stage.Find("العربية")!);
        Assert.True(Language.IsArabic);
    }
}
