namespace Vantoq.Runtime;

/// <summary>The folder of what people read and see: texts, pictures, widgets, fonts, sounds.</summary>
public static class Content
{
    static string? folder;

    /// <summary>Beside the program, or above it in a checkout.</summary>
    public static string Folder
    {
        get => folder ??= Search();
        set => folder = value;
    }

    public static string File(params string[] parts) => Path.Combine([Folder, .. parts]);

    static string Search()
    {
        for (var place = new DirectoryInfo(AppContext.BaseDirectory); place != null; place = place.Parent)
            if (System.IO.File.Exists(Path.Combine(place.FullName, "content", "fonts", "OFL.txt")))
                return Path.Combine(place.FullName, "content");
        throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}.");
    }
}

/// <summary>
/// Templates by name. A template is a function that returns a fresh tree; an area of the program adds its own at start,
/// one by one or as a family ("qImg_" and a number).
/// </summary>
public static class Resources
{
    static readonly Dictionary<string, Func<SceneObject>> templates = [];
    static readonly List<Func<string, SceneObject?>> families = [];

    public static void Add(string name, Func<SceneObject> template) => templates[name] = template;

    /// <summary>The function answers null for names that it doesn't know.</summary>
    public static void AddFamily(Func<string, SceneObject?> family) => families.Add(family);

    /// <summary>A fresh tree, named like a copy of the template, or nothing.</summary>
    public static SceneObject? TryMake(string name)
    {
        var made = templates.TryGetValue(name, out var template)
            ? template()
            : families.Select(f => f(name)).FirstOrDefault(o => o != null);
        if (made != null)
            made.Name = name[(name.LastIndexOf('/') + 1)..] + "(Clone)";
        return made;
    }

    /// <summary>A fresh tree of a template that has to be there.</summary>
    public static SceneObject Make(string name) => TryMake(name) ?? throw new KeyNotFoundException($"There is no template \"{name}\".");
}
