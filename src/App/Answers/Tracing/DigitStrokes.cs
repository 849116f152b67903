namespace Vantoq.App;

/// <summary>
/// How the digits are written by hand: their strokes in order, each as points that it passes. It is round between them, except where "|" stands.
/// A digit is 100 wide and 140 high; y grows downwards.
/// </summary>
static class DigitStrokes
{
    public static readonly Vec Size = (100, 140);
    const double Step = 3;

    static readonly string[][] digits =
    [
        ["50,12 22,30 13,70 22,110 50,128 78,110 87,70 78,30 50,12"],
        ["50,12 | 50,128"],
        ["16,42 26,20 50,12 74,20 82,42 72,70 46,98 | 14,128 | 88,128"],
        ["18,26 48,12 78,26 76,52 46,66 | 76,76 86,100 72,122 46,128 14,112"],
        ["58,12 | 12,90 | 90,90", "68,54 | 68,128"],
        ["26,12 | 20,62 50,54 78,66 86,92 74,118 46,128 14,116", "26,12 | 82,12"],
        ["74,14 44,30 22,62 16,94 28,120 52,128 76,118 84,94 74,72 52,64 30,72 17,92"],
        ["14,12 | 86,12 | 42,128"],
        ["78,34 50,12 24,34 34,56 50,67 72,82 82,102 72,121 50,128 28,121 18,102 28,82 50,67 68,54 78,34"],
        ["82,40 72,18 50,12 28,20 18,42 28,66 50,74 72,64 82,40 | 78,128"],
    ];

    /// <summary>The strokes of a number, one digit beside the other.</summary>
    public static List<List<Vec>> Of(string number, double gap)
        => [.. number.SelectMany((digit, i) => Digit(digit).Select(stroke => Line(stroke).ConvertAll(point => point + (i * (Size.X + gap), 0))))];
    static string[] Digit(char digit) => char.IsAsciiDigit(digit) ? digits[digit - '0'] : throw new FormatException($"Nobody has told how \"{digit}\" is written.");

    static List<Vec> Line(string stroke)
    {
        List<Vec> line = [], run = [];
        foreach (var part in stroke.Split('|'))
        {
            run = [.. run.TakeLast(1), .. part.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(point => point.Split(',')).Select(xy => new Vec(int.Parse(xy[0]), int.Parse(xy[1])))];
            for (int i = 0; i + 1 < run.Count; i++) line.AddRange(Between(run, i));
        }
        return [.. line, run[^1]];
    }
    /// <summary>A curve through the points (Catmull and Rom); at its ends it goes straight, or on around where it closes.</summary>
    static IEnumerable<Vec> Between(List<Vec> run, int i)
    {
        var closes = run.Count > 2 && run[0] == run[^1];
        Vec from = run[i], to = run[i + 1], before = i > 0 ? run[i - 1] : closes ? run[^2] : from, after = i + 2 < run.Count ? run[i + 2] : closes ? run[1] : to;
        var steps = Math.Max(1, (int)((to - from).Length / Step));
        for (int k = 0; k < steps; k++)
        {
            var t = (double)k / steps;
            yield return (from * 2 + (to - before) * t + (before * 2 - from * 5 + to * 4 - after) * (t * t) + (from * 3 - before - to * 3 + after) * (t * t * t)) * .5;
        }
    }
}
