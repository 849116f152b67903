using System.Xml;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Vantoq.Runtime;

/// <summary>
/// Loads images and caches them. A name is a path in content/pictures without its extension, or a downloaded file's full path without it.
/// </summary>
public static class ImageCache
{
    static readonly Dictionary<string, IImage?> cachedImages = [];

    static IReadOnlyDictionary<string, byte[]> replacementSvgFiles = new Dictionary<string, byte[]>();

    /// <summary>Replaces some of the program's images by these SVG files, given by name. An unreadable file replaces nothing.</summary>
    public static void ReplaceImages(IReadOnlyDictionary<string, byte[]> svgFilesByName)
    {
        replacementSvgFiles = svgFilesByName;
        cachedImages.Clear();
    }

    /// <summary>Returns the image with this name. If there is none, this is logged, and the result is null.</summary>
    internal static IImage? Find(string name)
    {
        if (cachedImages.TryGetValue(name, out var cached))
            return cached;
        return cachedImages[name] = (
            replacementSvgFiles.TryGetValue(name, out var svgFile) ? TryRead(name, () => new VectorPicture(svgFile)) : null
        ) ?? Load(Content.FilePath("pictures", name));
    }

    public static bool Exists(string name) => Find(name) != null;

    /// <summary>The share of an SVG image's height that is empty above its shapes; 0 for other images.</summary>
    public static double EmptyShareAbove(string name) => Find(name) is VectorPicture vectorPicture ? vectorPicture.EmptyShareAbove : 0;

    static IImage? Load(string path)
    {
        if (File.Exists(path + ".svg"))
            return TryRead(path, () => new VectorPicture(File.ReadAllBytes(path + ".svg")));
        if (File.Exists(path + ".png"))
            return TryRead(path, () => new Bitmap(path + ".png"));
        Log.Warning($"There is no picture {path}.");
        return null;
    }

    static IImage? TryRead(string name, Func<IImage> readImage)
    {
        try
        {
            return readImage();
        }
        catch (Exception e)
            when (e is ArgumentException or FormatException or XmlException or InsufficientExecutionStackException or IOException)
        {
            Log.Error($"The picture {name} can't be read.", e); // only logged, because a damaged picture may have come from a server
            return null;
        }
    }
}
