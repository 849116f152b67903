namespace Vantoq.Questions;

/// <summary>How stored answers say that there is none: in the language of their time, some of them shaped for plain texts.</summary>
public static class NoAnswer
{
    public const string Term = "NoAnswer";
    public static string Text => Terms.Get(Term);
    public static string Stored => ArabicForms.ToStored(Text);

    public static bool Is(string stored) =>
        stored is "" or "NoAnswer" or "No Answer" or "noAnswer"
        || Terms.InAll(Term).Any(text => stored.Trim() is var said && (said == text || said == ArabicForms.ToStored(text)));
}
