using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Svg.Skia;

namespace Vantoq.Runtime;

/// <summary>The pictures in the content folder by their names, which are paths without an ending, and downloaded ones by their whole paths.</summary>
static class Pictures
{
    static readonly Dictionary<string, IImage?> loaded = [];

    /// <summary>Nothing, and a line in the log, where there is no such picture.</summary>
    public static IImage? Find(string name)
    {
        if (loaded.TryGetValue(name, out var known)) return known;
        return loaded[name] = Load(Content.File("pictures", name));
    }

    /// <summary>The first SVG of a process costs fifty milliseconds: better beside the toolkit's start than before the first picture of the program.</summary>
    public static void Prepare() => SvgSource.LoadFromSvg("<svg viewBox='0 0 9 9'><path d='M1 1 8 8'/><circle cx='4' cy='4' r='3'/></svg>").Dispose();

    static IImage? Load(string path)
    {
        if (File.Exists(path + ".svg")) return new SvgImage { Source = SvgSource.Load(path + ".svg") };
        try { if (File.Exists(path + ".png")) return new Bitmap(path + ".png"); }
        catch (ArgumentException e) { Log.Error($"The picture {path} is damaged.", e); return null; } // it may have come from a server
        Log.Warning($"There is no picture {path}.");
        return null;
    }
}
