namespace Vantoq.Common;

/// <summary>A chat with the people who help. Their number comes from the server.</summary>
public static class SupportChat
{
    /// <summary>Whether the settings have a chat's address. Otherwise the support's number is shown, for people to call.</summary>
    public static bool IsThere => Settings.Text("SupportChatAddress") != "";

    /// <summary>The number from the settings, until the server has sent its own, which may be newer.</summary>
    internal static Text NumberLine()
    {
        var line = Parts.SupportNumber(Settings.Text("SupportNumber"));
        ReplyRows results = [];
        AS_MySQLFieldMethods.TryToGetSupportInfo(SignedIn.Account, "support", "phoneNumber", Conditions.SupportContact, results, _ =>
        {
            if (!line.IsDestroyed && results is [[{ Length: > 0 } number, ..], ..])
                Parts.ShowSupportNumber(line, number);
        });
        return line;
    }

    public static void Open(ErrorProvider panel) =>
        panel.Ask(
            (results, callback) =>
                AS_MySQLFieldMethods.TryToGetSupportInfo(
                    SignedIn.Account,
                    "support",
                    "phoneNumber",
                    Conditions.SupportContact,
                    results,
                    callback
                ),
            results => OpenNumber(results is [[var number, ..], ..] ? number : Settings.Text("SupportNumber"))
        );

    /// <summary>A number of digits, with or without a plus sign before them. Anything else isn't opened.</summary>
    public static void OpenNumber(string number)
    {
        var digits = number.Trim().TrimStart('+');
        if (digits == "" || !digits.All(char.IsAsciiDigit))
            Log.Warning("There is no support number to open.");
        else
            Platform.Open(Settings.Text("SupportChatAddress") + "+" + digits);
    }
}

/// <summary>Tells that the server is being worked on. Only on the login screen can it be closed, by those who want to go on all the same.</summary>
public sealed class MaintenancePopupMgr : Component
{
    public Text descriptionTxt = null!;
    public SceneObject closeButton = null!;
    public Action goOn = () => { };

    protected override void Start() => closeButton.Active = Object.Stage!.SceneName == Screens.SignIn;

    public void closePopup()
    {
        Parts.Close(Object);
        goOn();
    }
}

public static partial class Parts
{
    /// <summary>Asks for a newer version of the program. There is no way past it.</summary>
    public static Picture UpdatePopup() =>
        WithSupport(
            "UpdateTitle",
            Illustration("rocket"),
            Settings.Text("StoreAddress") is { Length: > 0 } store
                ? [Words("UpdateText"), MainButton("UpdateNow", () => QuitFor(store))]
                : [Words("UpdateAsk"), MainButton("QuitProgram", () => Platform.Quit())]
        );

    static void QuitFor(string store)
    {
        if (Platform.Open(store))
            Platform.Quit();
    }

    /// <summary>Asks before the program ends.</summary>
    public static Picture QuitPopup() =>
        Question("QuitProgramTitle", "QuitProgramText", "QuitProgram", () => Platform.Quit(), picture: Illustration("door"));

    public static Picture MaintenancePopup(string message, Action goOn)
    {
        var manager = new MaintenancePopupMgr { goOn = goOn };
        return WithSupport(
                "MaintenanceTitle",
                Illustration("hammer"),
                [manager.descriptionTxt = Label(message)],
                manager.closeButton = QuietButton("Close", manager.closePopup).AsCancel()
            )
            .With(panel => panel.Attach(manager));
    }

    /// <summary>The program's version, which people who help ask for first.</summary>
    public static Text VersionLine()
    {
        var line = Label("", Sizes.SmallText, Colours.Faint);
        line.Attach(new LinkOpening { versionText = line });
        return line;
    }

    /// <summary>The line is hidden if there is no number.</summary>
    public static Text SupportNumber(string number) =>
        Label("", Sizes.SmallText, Colours.Faint).With(text => ShowSupportNumber(text, number));

    internal static void ShowSupportNumber(Text line, string number) =>
        (line.Value, line.Active) = (Terms.Filled("SupportPhone", number), number != "");

    /// <summary>A popup with a way to the support chat, and with the panel that shows loading and failure of its request.</summary>
    static Picture WithSupport(string titleTerm, Picture picture, SceneObject[] above, params SceneObject[] below)
    {
        var overlay = LoadingInPopup(out var panel);
        SceneObject support = SupportChat.IsThere ? SecondButton("SupportChat", () => SupportChat.Open(panel)) : SupportChat.NumberLine();
        return PopupPanel(titleTerm, picture, [.. above, support, .. below, VersionLine(), overlay]);
    }
}
