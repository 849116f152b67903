namespace Vantoq.Common;

/// <summary>The language that people read. It is remembered under "LangKey": 1 for Arabic, which is also the start.</summary>
public static class Language
{
    public const string Key = "LangKey";

    public static bool IsArabic => meanwhile ?? Preferences.Number(Key, 1) == 1;
    static bool? meanwhile;
    public static string Current => IsArabic ? "Arabic" : "English";

    /// <summary>Raised after the language has changed; screens then show their texts anew.</summary>
    public static event Action? Changed;

    public static void Choose(bool arabic)
    {
        ShowIn(arabic);
        Preferences.Set(Key, arabic ? 1 : 0);
        meanwhile = null;
    }

    /// <summary>Shows a language that the user hasn't chosen, until another scene opens.</summary>
    /// <param name="arabic">Null for the user's own again.</param>
    public static void ShowIn(bool? arabic)
    {
        var before = IsArabic;
        meanwhile = arabic;
        if (before != IsArabic)
            Changed?.Invoke();
    }

    /// <summary>Runs some work in one of the languages, without changing what is on the screen.</summary>
    public static T In<T>(bool arabic, Func<T> work)
    {
        var before = meanwhile;
        meanwhile = arabic;
        try
        {
            return work();
        }
        finally
        {
            meanwhile = before;
        }
    }
}
