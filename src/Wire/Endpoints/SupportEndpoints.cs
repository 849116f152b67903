namespace Vantoq.Wire;

/// <summary>Messages to whoever looks after the program.</summary>
public static class SupportEndpoints
{
    public static readonly Endpoint Send = new("sendNote", "tableName columns vals supportEmail", writes: true),
        SendAboutQuestion = new("sendNotequestionsupport", "tableName columns vals supportEmail", writes: true);
}
