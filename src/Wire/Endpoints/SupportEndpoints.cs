namespace Vantoq.Wire;

/// <summary>The server's scripts for sending messages to the school's support.</summary>
public static class SupportEndpoints
{
    public static readonly Endpoint Send = new("sendNote", "tableName columns vals supportEmail", writes: true),
        SendAboutQuestion = new("sendNotequestionsupport", "tableName columns vals supportEmail", writes: true);
}
