namespace Vantoq.Runtime;

/// <summary>Finds the folder "content", which holds the program's texts, pictures, fonts, sounds and question data.</summary>
public static class Content
{
    static string? folder;

    /// <summary>The path of the folder "content". It lies beside the program, or in a checkout in a folder above it.</summary>
    public static string Folder
    {
        get => folder ??= FindFolder();
        set => folder = value;
    }

    /// <summary>The full path of a file or folder in the folder "content".</summary>
    public static string FilePath(params string[] parts) => Path.Combine([Folder, .. parts]);

    static string FindFolder()
    {
        for (var directory = new DirectoryInfo(AppContext.BaseDirectory); directory != null; directory = directory.Parent)
            // a folder "content" is this program's own if it contains the licence of the fonts
            if (System.IO.File.Exists(Path.Combine(directory.FullName, "content", "fonts", "OFL.txt")))
                return Path.Combine(directory.FullName, "content");
        throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}.");
    }
}

/// <summary>
/// Functions that create scene objects, by name. Each area of the program registers its functions at the start: one for a single name, or one for a
/// family of names, such as "qImg_" with any number.
/// </summary>
public static class SceneTemplates
{
    static readonly Dictionary<string, Func<SceneObject>> createFunctions = [];
    static readonly List<Func<string, SceneObject?>> familyFunctions = [];

    public static void Add(string name, Func<SceneObject> createInstance) => createFunctions[name] = createInstance;

    /// <summary>
    /// Registers a function for many names. The function gets a name and returns a new object, or null if it doesn't know the name.
    /// </summary>
    public static void AddFamily(Func<string, SceneObject?> createMember) => familyFunctions.Add(createMember);

    /// <summary>Creates the object with this template name; null if there is none. The object's own name ends with "(Clone)".</summary>
    public static SceneObject? TryCreate(string name)
    {
        var instance = createFunctions.TryGetValue(name, out var createInstance)
            ? createInstance()
            : familyFunctions.Select(createMember => createMember(name)).FirstOrDefault(instance => instance != null);
        if (instance != null)
            instance.Name = name[(name.LastIndexOf('/') + 1)..] + "(Clone)";
        return instance;
    }

    /// <summary>Creates the object with this template name; throws an exception if there is none.</summary>
    public static SceneObject Create(string name) => TryCreate(name) ?? throw new KeyNotFoundException($"There is no template \"{name}\".");
}
