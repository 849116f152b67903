namespace Vantoq.Questions;

/// <summary>The text that is stored for a missing answer. It is in the language of that time; Arabic ones can have presentation forms.</summary>
public static class NoAnswer
{
    public const string Term = "NoAnswer";
    public static string Text => Terms.Get(Term);
    public static string Stored => ArabicForms.ToStored(Text);

    public static bool Is(string stored) =>
        stored is "" or "NoAnswer" or "No Answer" or "noAnswer"
        || Terms.InAll(Term).Any(text => stored.Trim() is var said && (said == text || said == ArabicForms.ToStored(text)));
}
