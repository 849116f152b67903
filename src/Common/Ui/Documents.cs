namespace Vantoq.Common;

/// <summary>Paths of the files that the program saves for users: reports and screenshots.</summary>
public static class Documents
{
    public const string FolderName = "VantoqExcels";

    /// <summary>A folder in the user's documents, or in the folder that the setting "DocumentsFolder" names.</summary>
    public static string Folder
    {
        get
        {
            if (Settings.GetText("DocumentsFolder") is { Length: > 0 } configuredFolder)
                return Path.Combine(configuredFolder, FolderName);
            var documentsFolder = Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.Create);
            return Path.Combine(documentsFolder != "" ? documentsFolder : Settings.DataFolder, FolderName);
        }
    }

    public static string NewScreenshotPath => UnusedPath($"Screenshot_{Clock.Now.ToString("yyyyMMdd_HHmmss", NumberText.Culture)}", ".png");

    /// <summary>A path at which no file exists yet, so that no file is overwritten.</summary>
    public static string UnusedPath(string fileName, string extension)
    {
        var path = Path.Combine(Folder, fileName + extension);
        for (int i = 1; File.Exists(path); i++)
            path = Path.Combine(Folder, $"({i}){fileName}{extension}");
        return path;
    }
}
