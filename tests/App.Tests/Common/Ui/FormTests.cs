using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Parts;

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
    public void Signs_that_a_field_cannot_hold_vanish_while_somebody_types(string kind, string typed, string left, string? problem)
    {
        var check = new CheckField
        {
            isNameArabic = kind.EndsWith("name"),
            allowEmailSymbols = kind == "address name",
            isNameEnglish = kind == "english",
            isPassword = kind == "password",
            isEmail = kind == "address",
        };
        var field = Entry("field").Validated(check);
        TestWindow.Show(new Picture("Canvas") { Children = [Field("Details", field).Placed(Place.Top(100, 900, 0))] });
        field.Value = typed;
        Assert.Equal((left, problem == null), (field.Value, check.isFieldOk));
        if (problem != null)
            Assert.Equal((true, Terms.Get(problem)), (check.GuiMessage!.Active, check.GuiMessage.Value));
    }

    [AvaloniaTheory]
    [InlineData("name", "sami-1", "sami1", "WeiredSymbols_Error")]
    [InlineData("password", "شلاؤ ١٢-٣٤", "شلاؤ ١٢-٣٤", "ArabicPassword")]
    [InlineData("phone", "٠٧٩-١", "0791", null)]
    [InlineData("family", @"علي.a@b,<1>!\-]c", "علي.a@b1]c", "WeiredSymbols_Error")]
    public void The_message_about_refused_letters_stays_for_a_while(string kind, string typed, string left, string? messageTerm)
    {
        var check = new CheckField
        {
            isNameArabic = kind == "name",
            isPassword = kind == "password",
            isPhoneNumber = kind == "phone",
        };
        var field = Entry("field").Validated(check);
        if (kind == "family")
            field.Taking(AllowedCharacters.FamilyName);
        var window = TestWindow.Show(new Picture("Canvas") { Children = [Field("Details", field).Placed(Place.Top(100, 900, 0))] });
        window.Type(field, typed);
        Assert.Equal((left, messageTerm != null), (field.Value, check.GuiMessage!.Active));
        if (messageTerm != null)
            Assert.Equal(Terms.Get(messageTerm), check.GuiMessage.Value);
        if (kind != "name")
            return;
        window.Type("2");
        Assert.True(check.GuiMessage.Active); // the message stays long enough to be read
        window.Pass(5);
        Assert.False(check.GuiMessage.Active);
    }

    [Theory]
    [InlineData("0791234567", true)]
    [InlineData("0761234567", false)]
    [InlineData("962791234567", true)]
    [InlineData("+962791234567", false)]
    [InlineData("079", false)]
    public void Phone_numbers_are_told_by_length_and_beginning(string number, bool isOne) =>
        Assert.Equal(isOne, CheckField.IsPhoneNumber(number));

    [AvaloniaFact]
    public void A_form_saves_once_it_is_right_and_asks_before_typed_things_are_lost()
    {
        var saved = 0;
        InputField name = Entry("name").Required(),
            email = Entry("email").Validated(new CheckField { isEmail = true });
        var grade = Choice("grade", "–", "1").Required();
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var form = Popup.Show(
            FormSheet.Make("Details", "Save", () => saved++, Field("HelpName", name), Field("HelpEmail", email), Field("Details", grade))
        );
        window.Pass(1);
        void Save()
        {
            window.Click(form.Find<SpecialButton>("Save")!);
            window.Pass(.3); // the button ignores the second click of a double click
        }
        bool[] Blamed() => [.. form.All<Validator>().Select(check => check.GuiMessage!.Active)];
        Save();
        Assert.Equal([true, false, true], Blamed());
        name.Value = "Ali";
        email.Value = "ali@";
        grade.Index = 1;
        Assert.Equal([false, false, false], Blamed());
        Save();
        Assert.Equal(0, saved);
        email.Value = "";
        Save();
        Assert.Equal(1, saved);
        window.Type(name, " Omar");
        window.Press(PhysicalKey.Enter); // on to the next field
        window.Type("a@home.example");
        Assert.Equal(("Ali Omar", "a@home.example", 1), (name.Value, email.Value, saved));
        window.Press(PhysicalKey.Enter);
        Assert.Equal(2, saved);

        window.Click(form.Find<SpecialButton>("CloseBtn")!);
        window.Pass(1);
        window.Press(PhysicalKey.Escape); // closes the question, and the form stays open
        window.Pass(1);
        Assert.Equal((false, null), (form.IsDestroyed, window.StageOf().Find("FormStay")));
        window.Click(form.Find<SpecialButton>("CloseBtn")!);
        window.Pass(1);
        window.Click(window.StageOf().Find<SpecialButton>("FormLeave")!);
        window.Pass(1);
        Assert.True(form.IsDestroyed);
    }

    [AvaloniaFact]
    public void Whoever_closes_the_window_over_a_changed_form_is_asked_first()
    {
        var (name, isClosed) = (Entry("name"), false);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        Popup.Show(FormSheet.Make("Details", "Save", () => { }, Password(name)));
        window.Pass(1);
        bool PreventsClosing() => HoldsUnsaved(window.StageOf(), () => isClosed = true);
        window.Click(window.StageOf().Find<Toggle>("showPassword")!); // looking at the password changes nothing
        Assert.False(PreventsClosing());
        name.Value = "Ali";
        Assert.True(PreventsClosing() && PreventsClosing());
        window.Pass(1);
        window.Click(window.StageOf().Find("FormLeave")!);
        Assert.True(isClosed);
    }

    [AvaloniaFact]
    public void When_entries_go_away_those_above_come_down()
    {
        List<InputField> fields = [.. Enumerable.Range(0, 20).Select(i => Entry($"{i}"))];
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var entries = Popup.Show(FormSheet.Make("Details", "Save", () => { }, [.. fields])).Find<ScrollView>()!;
        window.Pass(1);
        entries.VerticalPosition = 0;
        foreach (var field in fields[..5])
            field.Active = false;
        window.Settle();
        Assert.Equal(0, entries.VerticalPosition, 3);
    }

    [AvaloniaFact]
    public void A_moment_is_chosen_in_the_calendar_and_typed()
    {
        Language.Choose(false);
        var start = new DateTimeField("start", new(2026, 12, 31, 9, 5, 0));
        var end = new DateTimeField("end", new(2027, 1, 1, 8, 0, 0)).After(start);
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [start.Placed(Place.Top(300, 1000, 124))] }
        );
        window.Click(start.Find<DateField>()!);
        window.Pass(1);
        var next = window.StageOf().Find<SpecialButton>("monthAfter")!;
        List<double> heights = [];
        for (int month = 0; month < 13; month++)
        {
            window.Click(next);
            window.Pass(1);
            heights.Add(next.ToScreen((0, 0)).Y);
        }
        window.Click(window.StageOf().Find<Button>("monthAndYear")!);
        for (int year = 0; year < 3; year++)
        {
            window.Click(next);
            window.Pass(1);
            heights.Add(next.ToScreen((0, 0)).Y);
        }
        Assert.Single(heights.Distinct()); // the button stays in its place while somebody presses it again and again
        window.Click(window.StageOf().Find<Button>("February")!);
        var day = window.StageOf().Find<Button>("28")!;
        Assert.Equal((int)DayOfWeek.Friday, day.SiblingIndex % 7);
        window.Click(day);
        window.Pass(1);
        start.Find<InputField>("hour")!.Value = "14";
        Language.Choose(true);
        Assert.Equal((new DateTime(2031, 2, 28, 14, 5, 0), new DateTime(2031, 3, 1, 8, 0, 0)), (start.Moment, end.Moment));
        start.Moment = start.Moment.AddDays(1);
        Assert.Equal(new DateTime(2031, 3, 2, 8, 0, 0), end.Moment);
    }
}
