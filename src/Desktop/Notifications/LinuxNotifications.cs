using Tmds.DBus.Protocol;

namespace Vantoq.Desktop;

/// <summary>Shows notifications through the D-Bus service that Linux desktops have for this.</summary>
static class LinuxNotifications
{
    const string ServiceName = "org.freedesktop.Notifications",
        ObjectPath = "/org/freedesktop/Notifications";
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);

    /// <summary>Shows a notification. Some desktops interpret tags such as "&lt;b&gt;" in the text, but not in the title.</summary>
    public static async Task Show(string title, string text)
    {
        using var connection = new DBusConnection(
            DBusAddress.Session ?? throw new PlatformNotSupportedException("There is no session bus.")
        );
        await connection.ConnectAsync().AsTask().WaitAsync(timeout).ConfigureAwait(false);
        await connection.CallMethodAsync(CreateMessage(connection, title, text)).WaitAsync(timeout).ConfigureAwait(false);
    }

    static MessageBuffer CreateMessage(DBusConnection connection, string title, string text)
    {
        using var writer = connection.GetMessageWriter();
        // the last argument gives the types of the values that follow: s is a text, u and i are numbers, as is a list of texts, a{sv} a dictionary
        writer.WriteMethodCallHeader(ServiceName, ObjectPath, ServiceName, "Notify", "susssasa{sv}i");
        writer.WriteString("Vantoq");
        writer.WriteUInt32(0); // 0: replaces no earlier notification
        writer.WriteString(""); // no icon
        writer.WriteString(title);
        writer.WriteString(text);
        writer.WriteArray(Array.Empty<string>()); // no buttons
        writer.WriteDictionary(Array.Empty<KeyValuePair<string, VariantValue>>());
        writer.WriteInt32(-1); // the desktop's usual display time
        return writer.CreateMessage();
    }
}
