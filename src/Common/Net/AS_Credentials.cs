namespace Vantoq.Common;

/// <summary>The base address of the server's scripts. The preferences store it; at the program's first start it comes from the settings.</summary>
public static class AS_Credentials
{
    const string PreferenceKey = "AS_PhpScriptsLocation";

    public static string phpScriptsLocation
    {
        get
        {
            if (!Preferences.Has(PreferenceKey))
                Preferences.Set(PreferenceKey, Settings.GetText("ScriptsAddress"));
            return Preferences.GetText(PreferenceKey);
        }
        set => Preferences.Set(PreferenceKey, value);
    }
}
