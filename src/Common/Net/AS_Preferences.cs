namespace Vantoq.Common;

public static class AS_Preferences
{
    const string PreferenceKey = "AS_AskUserForEmail";

    /// <summary>Whether an account can only be registered if its record has a field for the e-mail address.</summary>
    public static bool askUserForEmail
    {
        get
        {
            if (!Preferences.Has(PreferenceKey))
                Preferences.Set(PreferenceKey, 0);
            return Preferences.GetNumber(PreferenceKey) != 0;
        }
        set => Preferences.Set(PreferenceKey, value ? 1 : 0);
    }
    public const bool enablePasswordRecovery = true;
}
