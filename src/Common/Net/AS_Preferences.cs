namespace Vantoq.Common;

public static class AS_Preferences
{
    const string Key = "AS_AskUserForEmail";

    public static bool askUserForEmail
    {
        get
        {
            if (!Preferences.Has(Key))
                Preferences.Set(Key, 0);
            return Preferences.GetNumber(Key) != 0;
        }
        set => Preferences.Set(Key, value ? 1 : 0);
    }
    public const bool enablePasswordRecovery = true;
}
