namespace Vantoq.Common;

/// <summary>Where the server's scripts lie: remembered, so that a start without the version service still finds them.</summary>
public static class AS_Credentials
{
    const string Key = "AS_PhpScriptsLocation";

    public static string phpScriptsLocation
    {
        get
        {
            if (!Preferences.Has(Key))
                Preferences.Set(Key, Settings.Text("ScriptsAddress"));
            return Preferences.Text(Key);
        }
        set => Preferences.Set(Key, value);
    }
}
