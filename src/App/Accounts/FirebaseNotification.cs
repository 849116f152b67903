namespace Vantoq.App;

/// <summary>Push messages. There is no such service for desktops, so the server is told "-1" for the device's address, and nothing arrives.</summary>
public static class FirebaseNotification
{
    public const string NoToken = "-1";

    /// <summary>What requests send as "token". One that a phone's build has stored stays valid.</summary>
    public static string Token => Preferences.Text("NotificationToken", NoToken);
}
