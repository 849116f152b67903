using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>Names that begin alike differ at their end, so rows grow by the lines that a name needs.</summary>
public static class NameWrapping
{
    const double Edges = 24;

    /// <summary>The height of two lines.</summary>
    public const double Most = 108;
    public const double LetterSize = Text.ReadableSize;

    /// <summary>A cache of names' heights by width, because each letter typed into a search fills a list of thousands anew.</summary>
    static readonly Dictionary<(string Name, double Width), double> known = [];

    /// <summary>How much higher than usual a row is with all of a name, or as much of it as there is room for.</summary>
    /// <param name="room">For the name in a usual row.</param>
    public static double Growth(string name, Vec room, double most = Most) =>
        name.Length * LetterSize < room.X
            ? 0 // most names needn't be laid out for this
            : Math.Clamp(HighIn(name, room.X) + Edges - room.Y, 0, most);

    static double HighIn(string name, double width) =>
        known.TryGetValue((name, width), out var high)
            ? high
            : known[(name, width)] = Label(name, LetterSize, bold: true, align: Side.AtStart).DesiredSize(width).Y;
}
