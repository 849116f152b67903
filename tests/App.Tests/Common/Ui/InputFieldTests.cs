/*
 * Tests the help form against the fake server of NetTest, and then the smaller input helpers:
 * character filters, minute and hour fields, counted nouns and split dates. The help form loads
 * its contact details first, so the tests wait for its loading canvas to disappear before they
 * type or send. The remaining tests set values or press keys and read back what the helpers made
 * of them.
 */
using Avalonia.Headless.XUnit;
using static Vantoq.Common.Widgets;

namespace Vantoq.App.Tests;

public class InputFieldTests : NetTest
{
    [AvaloniaFact]
    public void The_help_form_says_what_is_missing_and_sends_complete_entries()
    {
        (CurrentUser.Account.fields, CurrentUser.PupilReply) = ([], []);
        // The script "generalget" answers with three fields, and the third comes back as
        // supportEmail in the request checked below. Every other script simply succeeds, which
        // lets the form close after sending.
        server.Reply = script => script == "generalget" ? string.Join(Separators.Field, "1", "962770000000", "help@school.jo") : "success";
        const string Message = "لماذا 3/4 = 0.75، وليس \"7.5\"؟ It's me\\you, 100%.";
        stage.ShowScene(new Picture("Canvas") { Colour = Colours.Background });
        var window = TestWindow.Show(stage);
        var panel = Popup.Show(HelpForm(new(1586, 2, "7!a,b", "6")));
        var form = panel.GetRequired<GetHelpMgr>();
        window.RunFor(1);
        window.WaitUntil(() => !form.canvasForLoading.Owner.Active);
        window.SavePicture("help-ar");
        Assert.Contains(panel.FindAll<Text>(shownOnly: true), text => text.Value.Contains(ProgramVersion.Installed));
        // Each attempt reports one problem. The order is the user name, then the phone number,
        // then the captcha, so the assertions below have to fill in the fields in that order.
        string SendAndReadMessage()
        {
            form.send();
            return form.guiMessage.Owner.GetRequired<Text>().Value;
        }

        Assert.Equal(Terms.Get("FillUserName"), SendAndReadMessage());
        (form.usernameField.Value, form.emailField.Value, form.msgField.Value, form.phoneNumberField.Value) = (
            "ليلى",
            " l@b.jo ",
            Message,
            "0761234567"
        );
        Assert.Equal(Terms.Get("WrongPhoneNumber"), SendAndReadMessage());
        form.phoneNumberField.Value = "0791234567";
        Assert.Equal(Terms.Get("Captcha_EnterCaptcha"), SendAndReadMessage());
        // The digits are drawn as separate Text children; joined in their order they form the
        // answer.
        form.captchaField.Value = string.Concat(form.captchaDigits.Children.OfType<Text>().Select(digit => digit.Value));
        form.send();
        stage.WaitUntil(() => panel.IsDestroyed);
        // The values are cut out between "vals=" and "&supportEmail" and parsed back as a list.
        // This proves that quotes, a backslash, a percent sign and the comma in "7!a,b" survive
        // the journey, and that the spaces around the email are trimmed. The last four values are
        // those given to HelpForm.
        var request = server.Requests.Last();
        Assert.Equal("sendNotequestionsupport", request.Script);
        Assert.Equal(
            ["205", "ليلى", "0791234567", "l@b.jo", Message, "1586", "2", "7!a,b", "6"],
            ValueList.ParseSingleRow(request.DecodeFields("").Split("vals=")[1].Split("&supportEmail=help@school.jo")[0])
        );
        // A message that a person begins with the error report prefix must not be taken for an
        // automatic report once it is marked as personal.
        Assert.False(SupportMessage.StartsLikeErrorReport(SupportMessage.MarkAsPersonal(SupportMessage.ErrorReportPrefix + "?")));
    }

    [AvaloniaFact]
    public void Who_is_signed_in_begins_with_the_message()
    {
        CurrentUser.Account.fields = me.fields;
        // Assigned only when the button is clicked, so nothing may read it before that.
        GetHelpMgr form = null!;
        var helpButton = PrimaryButton("Help", () => form = Popup.Show(HelpForm()).GetRequired<GetHelpMgr>());
        stage.ShowScene(new Picture("Canvas") { Children = [helpButton.WithPlacement(Placement.Top(100, 900, 100))] });
        var window = TestWindow.Show(stage);
        window.Click(helpButton);
        window.WaitUntil(() => !form.canvasForLoading.Owner.Active);
        // Nothing is clicked first: with a user signed in, the form must give the focus to the
        // message field by itself.
        window.Type("Hello");
        Assert.Equal("Hello", form.msgField.Value);
    }

    [AvaloniaFact]
    public void Fields_accept_only_valid_characters_and_numbers()
    {
        var messageLine = MessageLine();
        InputField name = TextInput("name").Accepting(AllowedCharacters.UserName, messageLine),
            minutes = TextInput("minutes"),
            hours = TextInput("hours");
        minutes.Attach(new MinutesHourField { MinutesHour = "M" });
        hours.Attach(new MinutesHourField());
        stage.ShowScene(
            new Picture("Canvas") { Children = [Card(name, minutes, hours, messageLine).WithPlacement(Placement.Top(100, 900, 0))] }
        );
        var window = TestWindow.Show(stage);
        window.Type(name, "al-ي_1");
        Assert.Equal(("al_1", Terms.Get("Invalid username")), (name.Value, messageLine.Value));
        // The warning clears itself after about five seconds.
        window.RunFor(5.1);
        Assert.Equal("", messageLine.Value);
        window.Type(minutes, "75");
        window.Type(hours, "٧h");
        // Clicking another field takes the focus from the hours. By then 75 minutes have been
        // limited to 59, and "٧h" has lost its letter and become the two-digit "07".
        window.Click(name);
        Assert.Equal(("59", "07"), (minutes.Value, hours.Value));
    }

    /// <summary>
    /// In Arabic 1 and 2 have forms without a numeral, 3 to 10 take the plural and 11 to 99 the
    /// singular. Above 100 the last two digits decide, so 103 behaves like 3, but 100 and 102 keep
    /// their numeral with the singular. Zero takes the plural.
    /// </summary>
    [Theory]
    [InlineData(true, "CountMinutes", "دقيقة|دقيقتان|3 دقائق|10 دقائق|11 دقيقة|99 دقيقة|100 دقيقة|102 دقيقة|103 دقائق|0 دقائق")]
    [InlineData(true, "CountPupils", "طالب|طالبان|3 طلاب|10 طلاب|11 طالبًا|99 طالبًا|100 طالب|102 طالب|103 طلاب|0 طلاب")]
    [InlineData(
        false,
        "CountMinutes",
        "1 minute|2 minutes|3 minutes|10 minutes|11 minutes|99 minutes|100 minutes|102 minutes|103 minutes|0 minutes"
    )]
    public void Arabic_and_English_nouns_follow_their_number(bool isArabic, string term, string expected)
    {
        Language.SetLanguage(isArabic);
        Assert.Equal(
            expected,
            string.Join("|", new[] { 1, 2, 3, 10, 11, 99, 100, 102, 103, 0 }.Select(number => CountableText.Format(term, number)))
        );
        Language.SetLanguage(true);
    }

    [Fact]
    public void Only_dates_that_exist_are_valid()
    {
        var date = new InputFieldsDateMgr
        {
            year = new(),
            month = new(),
            day = new(),
        };
        date.setDate("2024-02-29");
        Assert.Equal("2024-02-29", date.getDateString());
        // A single digit is padded, so "5" gives 2024-02-05. Day 30 stays in the field but makes
        // the date invalid, whereas 29 is valid because 2024 is a leap year.
        date.day.Value = "5";
        Assert.Equal("2024-02-05", date.getDateString());
        date.day.Value = "30";
        Assert.False(date.isValidDate());
    }
}
