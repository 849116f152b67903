/*
 * Lays out a text once for each combination of text, size, weight, colour and room, and hands out
 * the same object until the store is full and gets emptied as a whole.
 */
namespace Vantoq.Runtime;

/// <summary>The texts of drawings, kept after they are laid out: a chart that changes draws most of its labels again.</summary>
static class CanvasTexts
{
    const int MostKept = 500;
    static readonly Dictionary<(string, double, bool, string, Vec?), LaidText> known = [];

    public static LaidText Of(string text, double size, bool bold, string colour, Vec? room = null)
    {
        if (known.TryGetValue((text, size, bold, colour, room), out var laid))
            return laid;
        // This disposes layouts handed out earlier, so a caller must finish with one before asking
        // for the next.
        if (known.Count >= MostKept)
            ForgetAll();
        var direction = text.Any(IsShaped) ? TextDirection.Plain : TextDirection.RightToLeft;
        var line = new Text(text)
        {
            FontSize = size,
            Bold = bold,
            Colour = colour,
            Direction = direction,
            Wraps = false,
            Align = Align.Left,
        };
        // With a room, the text wraps and is centred in it; without one, it stays unwrapped in
        // unlimited width.
        if (room != null)
            (line.LargestSize, line.Wraps, line.Align) = (size, true, Align.Centre);
        return known[(text, size, bold, colour, room)] = LaidText.Make(line, room ?? (double.PositiveInfinity, 0));
    }

    static bool IsShaped(char c) => c is >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';

    public static void ForgetAll()
    {
        foreach (var laid in known.Values)
            laid.Dispose();
        known.Clear();
    }
}
