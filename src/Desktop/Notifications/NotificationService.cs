using Tmds.DBus.Protocol;

namespace Vantoq.Desktop;

/// <summary>The service that every Linux desktop has for notifications.</summary>
static class NotificationService
{
    const string Name = "org.freedesktop.Notifications",
        Place = "/org/freedesktop/Notifications";
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);

    /// <summary>The title is shown as it is; in the text some services read marks such as "&lt;b&gt;".</summary>
    public static async Task Show(string title, string text)
    {
        using var connection = new DBusConnection(
            DBusAddress.Session ?? throw new PlatformNotSupportedException("There is no session bus.")
        );
        await connection.ConnectAsync().AsTask().WaitAsync(timeout).ConfigureAwait(false);
        await connection.CallMethodAsync(Message(connection, title, text)).WaitAsync(timeout).ConfigureAwait(false);
    }

    static MessageBuffer Message(DBusConnection connection, string title, string text)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Name, Place, Name, "Notify", "susssasa{sv}i");
        writer.WriteString("Vantoq");
        writer.WriteUInt32(0); // replaces no other message
        writer.WriteString(""); // no picture
        writer.WriteString(title);
        writer.WriteString(text);
        writer.WriteArray(Array.Empty<string>()); // no buttons
        writer.WriteDictionary(Array.Empty<KeyValuePair<string, VariantValue>>());
        writer.WriteInt32(-1); // as long as the desktop shows messages
        return writer.CreateMessage();
    }
}
