namespace Vantoq.Questions;

/// <summary>The text that is stored if a pupil gives no answer. It is stored in the language in which the pupil used the program.</summary>
public static class NoAnswer
{
    public const string Term = "NoAnswer";
    public static string Text => Terms.Get(Term);

    /// <summary>The text for "no answer" in the form in which answers are stored.</summary>
    public static string StoredText => StoredAnswerFormat.ToStored(Text);

    /// <summary>Whether a stored text means "no answer" in either language, or in a form that older versions stored.</summary>
    public static bool Is(string stored) =>
        stored is "" or "NoAnswer" or "No Answer" or "noAnswer"
        || Terms
            .TranslationsOf(Term)
            .Any(text => stored.Trim() is var trimmed && (trimmed == text || trimmed == StoredAnswerFormat.ToStored(text)));
}
