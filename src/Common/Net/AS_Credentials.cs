namespace Vantoq.Common;

/// <summary>The base address of the server's scripts. The preferences store it; at the program's first start it comes from the settings.</summary>
public static class AS_Credentials
{
    const string Key = "AS_PhpScriptsLocation";

    public static string phpScriptsLocation
    {
        get
        {
            if (!Preferences.Has(Key))
                Preferences.Set(Key, Settings.GetText("ScriptsAddress"));
            return Preferences.GetText(Key);
        }
        set => Preferences.Set(Key, value);
    }
}
