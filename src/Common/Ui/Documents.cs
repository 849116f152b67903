namespace Vantoq.Common;

/// <summary>Where users find what the program saves for them: reports, and pictures of the screen.</summary>
public static class Documents
{
    public const string FolderName = "VantoqExcels";

    /// <summary>Among the user's documents; the setting "DocumentsFolder" names another place for these.</summary>
    public static string Folder
    {
        get
        {
            if (Settings.Text("DocumentsFolder") is { Length: > 0 } named)
                return Path.Combine(named, FolderName);
            var own = Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.Create);
            return Path.Combine(own != "" ? own : Settings.DataFolder, FolderName);
        }
    }

    public static string NewScreenshot => FreeName($"Screenshot_{Clock.Now.ToString("yyyyMMdd_HHmmss", NumberText.Culture)}", ".png");

    /// <summary>A path that no file has yet, so that none is ever written over.</summary>
    public static string FreeName(string name, string ending)
    {
        var file = Path.Combine(Folder, name + ending);
        for (int i = 1; File.Exists(file); i++)
            file = Path.Combine(Folder, $"({i}){name}{ending}");
        return file;
    }
}
