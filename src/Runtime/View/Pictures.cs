using System.Xml;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Vantoq.Runtime;

/// <summary>The pictures in the content folder by their names, which are paths without an ending, and downloaded ones by their whole paths.</summary>
public static class Pictures
{
    static readonly Dictionary<string, IImage?> loaded = [];

    static IReadOnlyDictionary<string, byte[]> renewed = new Dictionary<string, byte[]>();

    /// <summary>Takes other drawings for some names. Where one can't be read, the content's own picture stays.</summary>
    public static void Renew(IReadOnlyDictionary<string, byte[]> drawings)
    {
        renewed = drawings;
        loaded.Clear();
    }

    /// <summary>Null, and a line in the log, where there is no such picture.</summary>
    internal static IImage? Find(string name)
    {
        if (loaded.TryGetValue(name, out var known))
            return known;
        return loaded[name] = (renewed.TryGetValue(name, out var drawing) ? Read(name, () => new VectorPicture(drawing)) : null)
            ?? Load(Content.File("pictures", name));
    }

    public static bool Has(string name) => Find(name) != null;

    /// <summary>The share of a drawing's height that stays empty above it: a car is low.</summary>
    public static double EmptyAbove(string name) => Find(name) is VectorPicture drawing ? drawing.EmptyAbove : 0;

    static IImage? Load(string path)
    {
        if (File.Exists(path + ".svg"))
            return Read(path, () => new VectorPicture(File.ReadAllBytes(path + ".svg")));
        if (File.Exists(path + ".png"))
            return Read(path, () => new Bitmap(path + ".png"));
        Log.Warning($"There is no picture {path}.");
        return null;
    }

    static IImage? Read(string name, Func<IImage> read)
    {
        try
        {
            return read();
        }
        catch (Exception e)
            when (e is ArgumentException or FormatException or XmlException or InsufficientExecutionStackException or IOException)
        {
            Log.Error($"The picture {name} can't be read.", e); // it may have come from a server
            return null;
        }
    }
}
