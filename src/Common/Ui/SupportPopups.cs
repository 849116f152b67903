namespace Vantoq.Common;

/// <summary>A chat with the school's support in an external service. The support's phone number comes from the server or the settings.</summary>
public static class SupportChat
{
    /// <summary>Whether the settings have the address of a chat service. Without a chat, the support's phone number is shown instead.</summary>
    public static bool IsAvailable => Settings.GetText("SupportChatAddress") != "";

    /// <summary>
    /// Creates a text with the support's phone number from the settings. When the server replies, its number replaces that number, because it may be
    /// newer.
    /// </summary>
    internal static Text CreatePhoneNumberText()
    {
        var text = Widgets.SupportNumberText(Settings.GetText("SupportNumber"));
        ReplyRows results = [];
        AS_MySQLFieldMethods.TryToGetSupportInfo(CurrentUser.Account, "support", "phoneNumber", Conditions.SupportContact, results, _ =>
        {
            if (!text.IsDestroyed && results is [[{ Length: > 0 } phoneNumber, ..], ..])
                Widgets.ShowSupportNumber(text, phoneNumber);
        });
        return text;
    }

    public static void OpenChat(ErrorProvider loadingPanel) =>
        loadingPanel.FetchRows(
            (results, callback) =>
                AS_MySQLFieldMethods.TryToGetSupportInfo(
                    CurrentUser.Account,
                    "support",
                    "phoneNumber",
                    Conditions.SupportContact,
                    results,
                    callback
                ),
            results => OpenChatWith(results is [[var phoneNumber, ..], ..] ? phoneNumber : Settings.GetText("SupportNumber"))
        );

    /// <summary>Opens a chat with a phone number. The number must consist of digits, with or without a leading plus sign.</summary>
    public static void OpenChatWith(string phoneNumber)
    {
        var digits = phoneNumber.Trim().TrimStart('+');
        if (digits == "" || !digits.All(char.IsAsciiDigit))
            Log.Warning("There is no support number to open.");
        else
            Platform.OpenWebPage(Settings.GetText("SupportChatAddress") + "+" + digits);
    }
}

/// <summary>A popup about maintenance work on the server. It can be closed only on the login screen.</summary>
public sealed class MaintenancePopupMgr : Component
{
    public Text descriptionTxt = null!;
    public SceneObject closeButton = null!;
    public Action onContinue = () => { };

    protected override void OnStart() => closeButton.Active = Owner.Stage!.SceneName == Screens.SignIn;

    public void closePopup()
    {
        Widgets.Close(Owner);
        onContinue();
    }
}

public static partial class Widgets
{
    /// <summary>A popup that asks the user to install a newer version of the program. It can't be closed.</summary>
    public static Picture UpdatePopup() =>
        PopupWithSupport(
            "UpdateTitle",
            Illustration("rocket"),
            Settings.GetText("StoreAddress") is { Length: > 0 } storeAddress
                ? [TranslatedText("UpdateText"), PrimaryButton("UpdateNow", () => OpenStoreAndQuit(storeAddress))]
                : [TranslatedText("UpdateAsk"), PrimaryButton("QuitProgram", () => Platform.Quit())]
        );

    static void OpenStoreAndQuit(string storeAddress)
    {
        if (Platform.OpenWebPage(storeAddress))
            Platform.Quit();
    }

    public static Picture QuitPopup() =>
        ConfirmationPopup("QuitProgramTitle", "QuitProgramText", "QuitProgram", () => Platform.Quit(), picture: Illustration("door"));

    public static Picture MaintenancePopup(string message, Action onContinue)
    {
        var manager = new MaintenancePopupMgr { onContinue = onContinue };
        return PopupWithSupport(
                "MaintenanceTitle",
                Illustration("hammer"),
                [manager.descriptionTxt = Label(message)],
                manager.closeButton = TextButton("Close", manager.closePopup).AsCancel()
            )
            .Configure(panel => panel.Attach(manager));
    }

    /// <summary>A text with the program's version, which the support needs to know.</summary>
    public static Text VersionText()
    {
        var text = Label("", Sizes.SmallFontSize, Colours.Muted);
        text.Attach(new LinkOpening { versionText = text });
        return text;
    }

    /// <summary>A text with the support's phone number. It is hidden if the number is empty.</summary>
    public static Text SupportNumberText(string phoneNumber) =>
        Label("", Sizes.SmallFontSize, Colours.Muted).Configure(text => ShowSupportNumber(text, phoneNumber));

    internal static void ShowSupportNumber(Text text, string phoneNumber) =>
        (text.Value, text.Active) = (Terms.Format("SupportPhone", phoneNumber), phoneNumber != "");

    /// <summary>A popup that includes a button for the support chat or, without a chat, the support's phone number.</summary>
    static Picture PopupWithSupport(string titleTerm, Picture picture, SceneObject[] contentAbove, params SceneObject[] contentBelow)
    {
        var loadingOverlay = PopupLoadingPanel(out var loadingPanel);
        SceneObject supportWidget = SupportChat.IsAvailable
            ? SecondaryButton("SupportChat", () => SupportChat.OpenChat(loadingPanel))
            : SupportChat.CreatePhoneNumberText();
        return PopupPanel(titleTerm, picture, [.. contentAbove, supportWidget, .. contentBelow, VersionText(), loadingOverlay]);
    }
}
