using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>A question as a message about it names it: its number and variant, the values of the instance, and the way to answer.</summary>
public sealed record AskedQuestion(int Number, int State, string Values, string Method);

/// <summary>
/// The form in which users write to those who look after the school. Who isn't logged in also gives a name and an address, and copies some digits.
/// </summary>
public sealed partial class GetHelpMgr : Component
{
    const string UnallowedInNames = AS_Login.UnallowedInNames + ".@";

    public SceneObject fields = null!,
        captcha = null!,
        ways = null!;
    public InputField usernameField = null!,
        emailField = null!,
        phoneNumberField = null!,
        msgField = null!,
        captchaField = null!;
    public ErrorProvider canvasForLoading = null!;
    public MessageLine guiMessage = null!;
    string captchaText = "",
        supportPhoneNumber = "",
        supportEmail = "";

    /// <summary>The question that the message is about, if it is about one.</summary>
    public AskedQuestion? question;
    static bool IsLoggedIn => SignedIn.Account.fields.Count > 0 || IsPupil;

    /// <summary>Pupils log in without an account record.</summary>
    internal static bool IsPupil => SignedIn.PupilRows.Count > 0;

    protected override void Start()
    {
        fields.Active = captcha.Active = captchaField.Active = !IsLoggedIn;
        GenerateCaptcha();
        canvasForLoading.Ask(
            (results, callback) =>
                AS_MySQLFieldMethods.TryToGetSupportInfo(
                    SignedIn.Account,
                    SupportTables.General,
                    "id,phoneNumber,email",
                    Conditions.SupportContact,
                    results,
                    callback
                ),
            results =>
            {
                if (results is [[_, var phone, var email, ..], ..])
                    (supportPhoneNumber, supportEmail) = (phone, email);
                ShowNumber();
            },
            close
        );
    }

    /// <summary>Only adults see the support's number, because calls and the chat aren't for children.</summary>
    void ShowNumber()
    {
        if (!SupportChat.IsThere && !IsPupil)
            Object.Add(Parts.SupportNumber(supportPhoneNumber)).SiblingIndex = ways.SiblingIndex;
    }

    /// <summary>Digits that stand askew, so that programs don't read them easily.</summary>
    void GenerateCaptcha()
    {
        captchaText = "";
        foreach (var digit in captcha.Children.OfType<Text>())
        {
            digit.Value = NumberText.Of(Chance.Integer(1, 10));
            digit.Rotation = Chance.Integer(-45, 46);
            captchaText += digit.Value;
        }
    }

    /// <summary>The term of what is wrong, if anything is.</summary>
    string? Problem()
    {
        string name = usernameField.Value,
            email = emailField.Value = emailField.Value.Trim(),
            phone = phoneNumberField.Value,
            message = msgField.Value;
        if (!IsLoggedIn)
        {
            if (name == "")
                return "FillUserName";
            if (name.Any(UnallowedInNames.Contains))
                return "Username_Unallowed";
            if (email == "")
                return "FillEmail";
            if (!Email().IsMatch(email))
                return "Invalid email..!";
        }
        if (phone != "" && !Phone().IsMatch(phone))
            return "WrongPhoneNumber";
        if (message.Trim() == "")
            return "FillNote";
        if (IsLoggedIn)
            return null;
        return captchaField.Value == "" ? "Captcha_EnterCaptcha"
            : captchaField.Value != captchaText ? "Captcha_NotMatched"
            : null;
    }

    public void send()
    {
        if (Problem() is { } problem)
        {
            guiMessage.Show(problem);
            return;
        }
        var account = SignedIn.Account;
        var name =
            IsPupil ? SignedIn.Pupil.Username
            : IsLoggedIn ? account["username"] ?? ""
            : usernameField.Value;
        var email = IsLoggedIn ? account["email"] ?? "" : emailField.Value;
        var id = IsPupil && int.TryParse(SignedIn.Pupil.Account, NumberText.Culture, out var pupil) ? pupil : Support.AccountId(account);
        var message = ValueList.Row(id, name, phoneNumberField.Value, email, SupportMessage.FromPerson(msgField.Value));
        canvasForLoading.Send(
            callback =>
            {
                if (question != null)
                    AS_MySQLFieldMethods.TryToAddNoteInformtion(
                        account,
                        supportEmail,
                        SupportTables.Questions,
                        SupportTables.QuestionColumns,
                        $"{message},{ValueList.Row(question.Number, question.State, question.Values, question.Method)}",
                        callback
                    );
                else
                    AS_MySQLFieldMethods.TryToAddNoteInfo(
                        account,
                        supportEmail,
                        SupportTables.General,
                        SupportTables.GeneralColumns,
                        message,
                        callback
                    );
            },
            Thank,
            close
        );
    }

    void Thank()
    {
        close();
        Popup.Show(Parts.Message("ThankYou", "Note_Saved", Parts.Illustration("envelope")));
    }

    public void OpenWhatsApp() => SupportChat.OpenNumber(supportPhoneNumber);

    public void close() => Parts.Close(Object);

    [GeneratedRegex(@"\A[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}\z")]
    private static partial Regex Email();

    [GeneratedRegex(@"\A07[789]\d{7}\z")]
    private static partial Regex Phone();
}

public static partial class Parts
{
    public static Picture HelpForm(AskedQuestion? question = null)
    {
        var form = new GetHelpMgr { question = question };
        var overlay = LoadingInPopup(out form.canvasForLoading);
        var line = MessageLine();
        form.guiMessage = line.Need<MessageLine>();
        form.fields = Card(form.usernameField = Entry("name", "HelpName"), form.emailField = Entry("email", "HelpEmail")).With(Bare);
        form.phoneNumberField = Entry("phone", "HelpPhone").Taking(AllowedCharacters.Digits);
        var chat = SecondButton("SupportChat", form.OpenWhatsApp);
        chat.Active = SupportChat.IsThere && !GetHelpMgr.IsPupil;
        form.ways = Beside(chat, SecondButton("Close", form.close).AsCancel());
        return PopupPanel(
                question == null ? "HelpTitle" : "ReportTitle",
                null,
                form.fields,
                form.phoneNumberField,
                form.msgField = new InputField("message")
                {
                    Size = (0, 300),
                    FontSize = Sizes.Text,
                    MultiLine = true,
                    Hint = Localised.Words("HelpMessage"),
                    RightToLeft = Language.IsArabic,
                    Components = [new FixingArabicTyping()],
                }.AsField(),
                form.captcha = new SceneObject("captcha")
                {
                    Size = (0, Sizes.Field),
                    Components = [new Row { Spacing = (10, 0), ChildWidth = false }],
                    Children = [Digit(), Digit(), Digit(), Digit()],
                },
                form.captchaField = Entry("captcha", "HelpCaptcha").Taking(AllowedCharacters.Digits),
                line,
                MainButton("Send", form.send),
                form.ways,
                VersionLine(),
                overlay
            )
            .With(panel => panel.Attach(form));

        static Text Digit() => Label("", 70, Colours.Purple, bold: true).Sized(120, 100);
    }

    /// <summary>Keeps a card's arrangement without its look.</summary>
    static void Bare(Picture card)
    {
        (card.Colour, card.Border) = ("", "");
        card.Need<Column>().Padding = default;
    }
}
