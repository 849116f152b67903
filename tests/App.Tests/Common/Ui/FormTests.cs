/*
 * Drives input fields, full-screen forms and the date picker in a headless window, much as a user
 * would. The first tests set up a CheckField validator and look at the value that remains and at
 * the message shown. The later ones open a form as a popup, type, click and press keys, and let
 * time run between the steps so that animations and messages can finish. Window.Type without a
 * field sends the keys to whatever has the focus, so several tests also prove where the focus
 * went.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Widgets;

namespace Vantoq.App.Tests;

public class FormTests
{
    [AvaloniaTheory]
    [InlineData("name", "O'Neil-Ali!", "ONeilAli", "WeiredSymbols_Error")]
    [InlineData("name", "ليلى 2_", "ليلى 2_", null)]
    [InlineData("address name", "a.b@c", "a.b@c", null)]
    [InlineData("english", "علي Ali", " Ali", "pleasetypeinenglish")]
    [InlineData("english", "Zoë 7", "Zoë 7", null)]
    [InlineData("password", " 12 34 ", " 12 34 ", null)]
    [InlineData("address", "ali@home.example ", "ali@home.example ", null)]
    public void Characters_that_a_field_doesnt_allow_are_removed_while_typing(
        string fieldKind,
        string typedText,
        string expectedValue,
        string? messageTerm
    )
    {
        // Both "name" and "address name" end with "name" and so switch on isNameArabic; only the
        // second also allows email symbols, which is why the dot and @ of "a.b@c" stay while the
        // apostrophe of "O'Neil-Ali!" goes.
        var validator = new CheckField
        {
            isNameArabic = fieldKind.EndsWith("name"),
            allowEmailSymbols = fieldKind == "address name",
            isNameEnglish = fieldKind == "english",
            isPassword = fieldKind == "password",
            isEmail = fieldKind == "address",
        };
        var field = TextInput("field").WithValidator(validator);
        TestWindow.Show(new Picture("Canvas") { Children = [FormField("Details", field).WithPlacement(Placement.Top(100, 900, 0))] });
        field.Value = typedText;
        // The field is expected to be OK exactly when the row names no message, so removing
        // characters also marks the entry as not OK.
        Assert.Equal((expectedValue, messageTerm == null), (field.Value, validator.isFieldOk));
        if (messageTerm != null)
            Assert.Equal((true, Terms.Get(messageTerm)), (validator.GuiMessage!.Active, validator.GuiMessage.Value));
    }

    /// <summary>
    /// These rows go through the keyboard instead of the Value property. A message and a removal
    /// don't imply each other: the Arabic password keeps its text but gets a message, while the
    /// phone number loses its dash and has its digits turned into 0791 without one.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("name", "sami-1", "sami1", "WeiredSymbols_Error")]
    [InlineData("password", "شلاؤ ١٢-٣٤", "شلاؤ ١٢-٣٤", "ArabicPassword")]
    [InlineData("phone", "٠٧٩-١", "0791", null)]
    [InlineData("family", @"علي.a@b,<1>!\-]c", "علي.a@b1]c", "WeiredSymbols_Error")]
    public void The_message_about_removed_characters_stays_for_a_while(
        string fieldKind,
        string typedText,
        string expectedValue,
        string? messageTerm
    )
    {
        var validator = new CheckField
        {
            isNameArabic = fieldKind == "name",
            isPassword = fieldKind == "password",
            isPhoneNumber = fieldKind == "phone",
        };
        var field = TextInput("field").WithValidator(validator);
        // The "family" row sets no flag on the validator; its rule comes from the field itself. Of
        // the typed text, the comma, angle brackets, exclamation mark, backslash and dash are
        // removed, while the dot, @ and closing bracket stay.
        if (fieldKind == "family")
            field.Accepting(AllowedCharacters.FamilyName);
        var window = TestWindow.Show(
            new Picture("Canvas") { Children = [FormField("Details", field).WithPlacement(Placement.Top(100, 900, 0))] }
        );
        window.Type(field, typedText);
        Assert.Equal((expectedValue, messageTerm != null), (field.Value, validator.GuiMessage!.Active));
        if (messageTerm != null)
            Assert.Equal(Terms.Get(messageTerm), validator.GuiMessage.Value);
        if (fieldKind != "name")
            return;
        // A valid character typed right after the wrong one must not clear the message; only the
        // five seconds that follow do.
        window.Type("2");
        Assert.True(validator.GuiMessage.Active); // the message stays long enough to be read
        window.RunFor(5);
        Assert.False(validator.GuiMessage.Active);
    }

    /// <summary>
    /// Ten digits beginning with 079 pass, and so do twelve beginning with 962 79. The same length
    /// with 076, a leading plus sign or a bare prefix fails.
    /// </summary>
    [Theory]
    [InlineData("0791234567", true)]
    [InlineData("0761234567", false)]
    [InlineData("962791234567", true)]
    [InlineData("+962791234567", false)]
    [InlineData("079", false)]
    public void Phone_numbers_are_recognised_by_length_and_first_digits(string number, bool isValid) =>
        Assert.Equal(isValid, CheckField.IsPhoneNumber(number));

    /// <summary>
    /// The name and the grade are required, and "–" at index 0 of the dropdown counts as no choice.
    /// The email is optional but must be complete if it is filled in, so the first save complains
    /// about the first and third fields only.
    /// </summary>
    [AvaloniaFact]
    public void A_form_saves_only_valid_entries_and_asks_before_they_are_lost()
    {
        var saveCount = 0;
        InputField name = TextInput("name").Required(),
            email = TextInput("email").WithValidator(new CheckField { isEmail = true });
        var grade = DropdownField("grade", "–", "1").Required();
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var form = Popup.Show(
            FullScreenForm.Create(
                "Details",
                "Save",
                () => saveCount++,
                FormField("HelpName", name),
                FormField("HelpEmail", email),
                FormField("Details", grade)
            )
        );
        window.RunFor(1);
        void ClickSave()
        {
            window.Click(form.Find<SpecialButton>("Save")!);
            window.RunFor(.3); // the button ignores the second click of a double click
        }
        bool[] AreMessagesShown() => [.. form.FindAll<Validator>().Select(validator => validator.GuiMessage!.Active)];
        ClickSave();
        Assert.Equal([true, false, true], AreMessagesShown());
        name.Value = "Ali";
        email.Value = "ali@";
        grade.SelectedIndex = 1;
        // Changing a value takes its message away even though "ali@" is still incomplete; the next
        // save checks it again and is refused, so the count stays 0.
        Assert.Equal([false, false, false], AreMessagesShown());
        ClickSave();
        Assert.Equal(0, saveCount);
        email.Value = "";
        ClickSave();
        Assert.Equal(1, saveCount);
        // Typing continues after the existing "Ali". Enter then moves to the email field, which is
        // empty again, and doesn't save yet. The second Enter, in the last text field, does what
        // the save button does, since the grade is already chosen.
        window.Type(name, " Omar");
        window.Press(PhysicalKey.Enter); // Enter moves the focus to the next field
        window.Type("a@home.example");
        Assert.Equal(("Ali Omar", "a@home.example", 1), (name.Value, email.Value, saveCount));
        window.Press(PhysicalKey.Enter);
        Assert.Equal(2, saveCount);

        // The save callback only counts, so the form is still open and still treats its entries as
        // unsaved. Closing it therefore brings up the question with FormStay and FormLeave.
        window.Click(form.Find<SpecialButton>("CloseBtn")!);
        window.RunFor(1);
        window.Press(PhysicalKey.Escape); // Escape closes the question about unsaved changes, and the form stays open
        window.RunFor(1);
        Assert.Equal((false, null), (form.IsDestroyed, window.StageOf().Find("FormStay")));
        window.Click(form.Find<SpecialButton>("CloseBtn")!);
        window.RunFor(1);
        window.Click(window.StageOf().Find<SpecialButton>("FormLeave")!);
        window.RunFor(1);
        Assert.True(form.IsDestroyed);
    }

    [AvaloniaFact]
    public void Typing_a_longer_password_replaces_the_one_that_was_too_short()
    {
        var password = TextInput("password").WithValidator(new CheckField { isPassword = true });
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var form = Popup.Show(FullScreenForm.Create("Details", "Save", () => { }, PasswordInput(password)));
        window.RunFor(1);
        window.Type(password, "1234");
        window.Click(form.Find<SpecialButton>("Save")!);
        window.RunFor(1);
        // No click comes before this: the refused save must have put the focus back into the field
        // with "1234" selected. Otherwise the keys would be lost or the value would become
        // "1234sara2026".
        window.Type("sara2026");
        Assert.Equal("sara2026", password.Value);
    }

    [AvaloniaFact]
    public void Closing_the_window_asks_first_if_a_form_has_unsaved_changes()
    {
        var (name, isClosed) = (TextInput("name"), false);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        Popup.Show(FullScreenForm.Create("Details", "Save", () => { }, PasswordInput(name)));
        window.RunFor(1);
        // Returns true when the window has to stay open because the question is shown; the
        // callback runs only once the user chooses to leave.
        bool PreventsClosing() => AskAboutUnsavedChanges(window.StageOf(), () => isClosed = true);
        window.Click(window.StageOf().Find<Toggle>("showPassword")!); // showing the password doesn't count as a change
        Assert.False(PreventsClosing());
        name.Value = "Ali";
        // A second attempt to close while the question is already open must be held back too.
        Assert.True(PreventsClosing() && PreventsClosing());
        window.RunFor(1);
        window.Click(window.StageOf().Find("FormLeave")!);
        Assert.True(isClosed);
    }

    [AvaloniaFact]
    public void A_form_stays_scrolled_to_its_end_when_fields_are_hidden()
    {
        List<InputField> fields = [.. Enumerable.Range(0, 20).Select(i => TextInput($"{i}"))];
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var scrollView = Popup.Show(FullScreenForm.Create("Details", "Save", () => { }, [.. fields])).Find<ScrollView>()!;
        window.RunFor(1);
        // Position 0 is the lower end of the scroll view. Hiding five of the twenty fields
        // shortens the content, and the view must still be at 0 afterwards, to three decimals.
        scrollView.VerticalPosition = 0;
        foreach (var field in fields[..5])
            field.Active = false;
        window.RunFrames();
        Assert.Equal(0, scrollView.VerticalPosition, 3);
    }

    [AvaloniaFact]
    public void A_date_is_chosen_in_the_calendar_and_its_time_is_typed()
    {
        Language.SetLanguage(false);
        var start = new DateTimeField("start", new(2026, 12, 31, 9, 5, 0));
        // The end follows the start by whole days and keeps its own time of day. It begins one day
        // after the start at 8:00, and is still one day later at 8:00 when the start has moved to
        // 28 February 2031 at 14:05.
        var end = new DateTimeField("end", new(2027, 1, 1, 8, 0, 0)).MoveWithStart(start);
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [start.WithPlacement(Placement.Top(300, 1000, 124))] }
        );
        window.Click(start.Find<DateField>()!);
        window.RunFor(1);
        var nextButton = window.StageOf().Find<SpecialButton>("monthAfter")!;
        List<double> buttonPositions = [];
        // Thirteen steps lead from December 2026 to January 2028. After the click on monthAndYear
        // the same button moves by years, so three more steps reach 2031.
        for (int month = 0; month < 13; month++)
        {
            window.Click(nextButton);
            window.RunFor(1);
            buttonPositions.Add(nextButton.ToScreen((0, 0)).Y);
        }
        window.Click(window.StageOf().Find<Button>("monthAndYear")!);
        for (int year = 0; year < 3; year++)
        {
            window.Click(nextButton);
            window.RunFor(1);
            buttonPositions.Add(nextButton.ToScreen((0, 0)).Y);
        }
        Assert.Single(buttonPositions.Distinct()); // the button stays in its place while somebody presses it again and again
        window.Click(window.StageOf().Find<Button>("February")!);
        var day = window.StageOf().Find<Button>("28")!;
        // The day buttons lie in rows of seven with Sunday in column 0, so the remainder is the
        // weekday: 5 for Friday, 28 February 2031.
        Assert.Equal((int)DayOfWeek.Friday, day.SiblingIndex % 7);
        window.Click(day);
        window.RunFor(1);
        start.Find<InputField>("hour")!.Value = "14";
        // The language is set through a static call and outlives this test, so it is put back to
        // Arabic.
        Language.SetLanguage(true);
        Assert.Equal((new DateTime(2031, 2, 28, 14, 5, 0), new DateTime(2031, 3, 1, 8, 0, 0)), (start.Value, end.Value));
        start.Value = start.Value.AddDays(1);
        Assert.Equal(new DateTime(2031, 3, 2, 8, 0, 0), end.Value);
    }
}
