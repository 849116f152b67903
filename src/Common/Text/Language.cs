namespace Vantoq.Common;

/// <summary>
/// The language of the user interface, Arabic or English. The preferences store the user's choice as 1 for Arabic (the default) or 0.
/// </summary>
public static class Language
{
    public const string SettingsKey = "LangKey";

    public static bool IsArabic => isArabicOverride ?? Preferences.GetNumber(SettingsKey, 1) == 1;
    static bool? isArabicOverride;
    public static string CurrentName => IsArabic ? "Arabic" : "English";

    /// <summary>Raised after the language has changed, so that screens update their texts.</summary>
    public static event Action? Changed;

    public static void SetLanguage(bool isArabic)
    {
        ShowTemporarily(isArabic);
        Preferences.Set(SettingsKey, isArabic ? 1 : 0);
        isArabicOverride = null;
    }

    /// <summary>Shows another language than the user's choice until the next scene opens, without storing it.</summary>
    /// <param name="isArabic">Null switches back to the user's choice.</param>
    public static void ShowTemporarily(bool? isArabic)
    {
        var wasArabic = IsArabic;
        isArabicOverride = isArabic;
        if (wasArabic != IsArabic)
            Changed?.Invoke();
    }

    /// <summary>Runs a function as if the user had chosen the given language, without updating the screen.</summary>
    public static T RunIn<T>(bool isArabic, Func<T> action)
    {
        var previous = isArabicOverride;
        isArabicOverride = isArabic;
        try
        {
            return action();
        }
        finally
        {
            isArabicOverride = previous;
        }
    }
}
