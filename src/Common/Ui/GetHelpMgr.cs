using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Identifies the question that a message to the support is about: its number and variant, its values, and the answer method.</summary>
public sealed record ReportedQuestionInfo(int Number, int Variant, string Values, string AnswerMethod);

/// <summary>
/// The form for messages to the school's support. Users who aren't signed in also enter their name, their e-mail address and the digits of a captcha.
/// </summary>
public sealed partial class GetHelpMgr : Component
{
    const string CharactersForbiddenInNames = AS_Login.ForbiddenNameCharacters + ".@";

    /// <summary><c>fields</c> has the inputs for name and e-mail address. Like the captcha, they are only for users who aren't signed in.</summary>
    public SceneObject fields = null!,
        captchaDigits = null!,
        buttonRow = null!;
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

    /// <summary>The question that the message is about, or null for other messages.</summary>
    public ReportedQuestionInfo? question;
    static bool IsLoggedIn => CurrentUser.Account.fields.Count > 0 || IsPupil;

    /// <summary>Whether a pupil is signed in, or uses a home screen that was opened from the family's home screen.</summary>
    internal static bool IsPupil => CurrentUser.PupilReply.Count > 0;

    protected override void OnStart()
    {
        fields.Active = captchaDigits.Active = captchaField.Active = !IsLoggedIn;
        if (IsLoggedIn)
            Owner.GetRequired<Popup>().initialFocus = msgField; // the phone number above it is optional, and takes only digits
        GenerateCaptcha();
        canvasForLoading.FetchRows(
            (results, callback) =>
                AS_MySQLFieldMethods.TryToGetSupportInfo(
                    CurrentUser.Account,
                    SupportTables.GeneralTable,
                    "id,phoneNumber,email",
                    Conditions.SupportContact,
                    results,
                    callback
                ),
            results =>
            {
                if (results is [[_, var phone, var email, ..], ..])
                    (supportPhoneNumber, supportEmail) = (phone, email);
                ShowSupportNumber();
            },
            close
        );
    }

    /// <summary>Shows the support's phone number if there is no chat. Pupils don't see the number.</summary>
    void ShowSupportNumber()
    {
        if (!SupportChat.IsAvailable && !IsPupil)
            Owner.Add(Widgets.SupportNumberText(supportPhoneNumber)).SiblingIndex = buttonRow.SiblingIndex;
    }

    /// <summary>
    /// Shows random digits at different angles, so that programs can't read them easily. They are turned so little because a 7 would look like "&gt;".
    /// </summary>
    void GenerateCaptcha()
    {
        captchaText = "";
        foreach (var digit in captchaDigits.Children.OfType<Text>())
        {
            digit.Value = NumberText.Format(RandomSource.NextInteger(1, 10));
            digit.Rotation = RandomSource.NextInteger(-20, 21);
            captchaText += digit.Value;
        }
    }

    /// <summary>Checks the form. Returns the term of an error message, or null if the form can be sent.</summary>
    string? FindProblem()
    {
        string name = usernameField.Value,
            email = emailField.Value = emailField.Value.Trim(),
            phone = phoneNumberField.Value,
            message = msgField.Value;
        if (!IsLoggedIn)
        {
            if (name == "")
                return "FillUserName";
            if (name.Any(CharactersForbiddenInNames.Contains))
                return "Username_Unallowed";
            if (email == "")
                return "FillEmail";
            if (!EmailPattern().IsMatch(email))
                return "Invalid email..!";
        }
        if (phone != "" && !MobileNumberPattern().IsMatch(phone))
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
        if (FindProblem() is { } problemTerm)
        {
            guiMessage.Show(problemTerm);
            return;
        }
        var account = CurrentUser.Account;
        var name =
            IsPupil ? CurrentUser.Pupil.Username
            : IsLoggedIn ? account["username"] ?? ""
            : usernameField.Value;
        var email = IsLoggedIn ? account["email"] ?? "" : emailField.Value;
        var senderId =
            IsPupil && int.TryParse(CurrentUser.Pupil.AccountId, NumberText.Culture, out var pupilAccountId)
                ? pupilAccountId
                : Support.SenderIdOf(account);
        var messageValues = ValueList.FormatRow(
            senderId,
            name,
            phoneNumberField.Value,
            email,
            SupportMessage.MarkAsPersonal(msgField.Value)
        );
        canvasForLoading.Send(
            callback =>
            {
                if (question != null)
                    AS_MySQLFieldMethods.TryToAddNoteInformtion(
                        account,
                        supportEmail,
                        SupportTables.QuestionTable,
                        SupportTables.QuestionColumns,
                        $"{messageValues},{ValueList.FormatRow(question.Number, question.Variant, question.Values, question.AnswerMethod)}",
                        callback
                    );
                else
                    AS_MySQLFieldMethods.TryToAddNoteInfo(
                        account,
                        supportEmail,
                        SupportTables.GeneralTable,
                        SupportTables.GeneralColumns,
                        messageValues,
                        callback
                    );
            },
            CloseAndThank,
            close
        );
    }

    void CloseAndThank()
    {
        close();
        Popup.Show(Widgets.MessagePopup("ThankYou", "Note_Saved", Widgets.Illustration("envelope")));
    }

    public void OpenWhatsApp() => SupportChat.OpenChatWith(supportPhoneNumber);

    public void close() => Widgets.Close(Owner);

    [GeneratedRegex(@"\A[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}\z")]
    private static partial Regex EmailPattern();

    // a mobile number such as 0791234567
    [GeneratedRegex(@"\A07[789]\d{7}\z")]
    private static partial Regex MobileNumberPattern();
}

public static partial class Widgets
{
    public static Picture HelpForm(ReportedQuestionInfo? question = null)
    {
        var manager = new GetHelpMgr { question = question };
        var loadingOverlay = PopupLoadingPanel(out manager.canvasForLoading);
        var errorText = MessageLine();
        manager.guiMessage = errorText.GetRequired<MessageLine>();
        manager.fields = Card(manager.usernameField = TextInput("name", "HelpName"), manager.emailField = TextInput("email", "HelpEmail"))
            .Configure(RemoveCardStyle);
        manager.phoneNumberField = TextInput("phone", "HelpPhone").Accepting(AllowedCharacters.Digits);
        var chatButton = SecondaryButton("SupportChat", manager.OpenWhatsApp);
        chatButton.Active = SupportChat.IsAvailable && !GetHelpMgr.IsPupil;
        manager.buttonRow = SideBySide(chatButton, SecondaryButton("Close", manager.close).AsCancel());
        return PopupPanel(
                question == null ? "HelpTitle" : "ReportTitle",
                null,
                manager.fields,
                manager.phoneNumberField,
                manager.msgField = new InputField("message")
                {
                    Size = (0, 300),
                    FontSize = Sizes.FontSize,
                    IsMultiLine = true,
                    Placeholder = TextLocaliser.Translate("HelpMessage"),
                    IsRightToLeft = Language.IsArabic,
                    Components = [new FixingArabicTyping()],
                }.WithFieldStyle(),
                manager.captchaDigits = new SceneObject("captcha")
                {
                    Size = (0, Sizes.FieldHeight),
                    Components = [new Row { Spacing = (10, 0), ChildrenShareWidth = false }],
                    Children = [CreateDigit(), CreateDigit(), CreateDigit(), CreateDigit()],
                },
                manager.captchaField = TextInput("captcha", "HelpCaptcha").Accepting(AllowedCharacters.Digits),
                errorText,
                PrimaryButton("Send", manager.send),
                manager.buttonRow,
                VersionText(),
                loadingOverlay
            )
            .Configure(panel => panel.Attach(manager));

        static Text CreateDigit() => Label("", 70, Colours.Purple, bold: true).WithSize(120, 100);
    }

    /// <summary>Removes a card's background, border and padding, but keeps its column layout.</summary>
    static void RemoveCardStyle(Picture card)
    {
        (card.Colour, card.BorderColour) = ("", "");
        card.GetRequired<Column>().Padding = default;
    }
}
