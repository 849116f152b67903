namespace Vantoq.Questions;

/// <summary>
/// The strokes of handwritten digits and letters, in writing order. A stroke is a list of points "x,y", where y grows downwards. It is curved between
/// points, and has a corner at "|". A single point is a dot.
/// </summary>
public static class Handwriting
{
    const double PointDistance = 3;

    /// <summary>The space between words.</summary>
    internal const double WordGap = 45;

    static readonly string[][] digitStrokes =
    [
        ["50,12 22,30 13,70 22,110 50,128 78,110 87,70 78,30 50,12"],
        ["50,12 | 50,128"],
        ["16,42 26,20 50,12 74,20 82,42 72,70 46,98 | 14,128 | 88,128"],
        ["18,26 48,12 78,26 76,52 46,66 | 76,76 86,100 72,122 46,128 14,112"],
        ["58,12 | 12,90 | 90,90", "68,54 | 68,128"],
        ["26,12 | 20,62 | 50,54 76,64 86,90 74,118 46,128 14,116", "26,12 | 82,12"],
        ["74,14 44,30 22,62 16,94 28,120 52,128 76,118 84,94 74,72 52,64 30,72 17,92"],
        ["14,12 | 86,12 | 42,128"],
        ["74,24 50,12 26,24 26,46 50,64 76,82 82,102 72,121 50,128 28,121 18,102 24,82 50,64 74,46 74,24"],
        ["82,40 72,18 50,12 28,20 18,42 28,66 50,74 72,64 82,40 | 78,128"],
    ];

    // Shapes that several Arabic letters share, without the letters' dots. Each shape is named after one of these letters.
    const string BaBody = "136,12 141,36 132,54 110,62 75,64 38,62 17,52 10,38 14,18",
        HhaBody = "12,16 28,10 48,15 68,23 88,25 | 62,28 38,43 20,64 12,88 18,108 36,121 60,125 90,117",
        DalBody = "56,16 73,45 84,70 78,90 45,99 16,95",
        RaBody = "45,12 54,32 56,54 50,78 32,97 8,108",
        SinBody =
            "166,12 174,38 168,56 152,61 138,54 132,29 | 130,46 122,58 108,61 95,54 86,29 | 94,56 88,78 72,92 50,98 26,92 11,70 14,46",
        SadBody = "110,56 122,38 138,21 158,12 178,17 188,33 178,49 150,57 110,57 94,49 85,24 | 93,52 88,74 72,89 50,95 26,89 11,66 14,42",
        TtaBody = "36,102 48,84 68,68 88,62 105,69 111,82 102,97 78,106 40,108 12,108",
        TtaStem = "38,10 | 40,98",
        AinBody = "54,13 38,10 23,18 17,33 24,49 42,53 66,47 | 38,58 22,74 13,98 19,122 36,136 58,139 88,132";

    internal static readonly Dictionary<char, string[]> LetterStrokes = new()
    {
        ['ا'] = ["12,12 | 12,128"],
        ['ب'] = [BaBody, "75,94"],
        ['ت'] = [BaBody, "89,0", "61,0"],
        ['ث'] = [BaBody, "89,2", "61,2", "75,-22"],
        ['ج'] = [HhaBody, "58,78"],
        ['ح'] = [HhaBody],
        ['خ'] = [HhaBody, "48,-18"],
        ['د'] = [DalBody],
        ['ذ'] = [DalBody, "46,-18"],
        ['ر'] = [RaBody],
        ['ز'] = [RaBody, "40,-22"],
        ['س'] = [SinBody],
        ['ش'] = [SinBody, "142,-4", "114,-4", "128,-28"],
        ['ص'] = [SadBody],
        ['ض'] = [SadBody, "146,-20"],
        ['ط'] = [TtaBody, TtaStem],
        ['ظ'] = [TtaBody, TtaStem, "80,34"],
        ['ع'] = [AinBody],
        ['غ'] = [AinBody, "40,-20"],
        ['ف'] =
        [
            "142,84 114,86 100,74 101,54 112,41 126,39 139,48 145,68 142,92 128,106 104,112 72,113 36,110 16,100 10,84 14,64",
            "122,8",
        ],
        ['ق'] = ["106,84 80,86 66,74 67,54 78,41 91,39 103,48 109,68 105,92 94,112 76,124 54,128 30,121 13,97 14,70", "104,8", "76,8"],
        ['ك'] = ["116,10 117,50 118,84 107,103 80,110 50,111 25,108 12,96 12,78", "84,22 68,30 62,42 76,53 84,64 74,76 48,80"],
        ['ل'] = ["89,10 90,50 91,95 88,118 74,136 50,144 26,138 11,118 14,90"],
        ['م'] = ["32,58 38,30 58,18 78,28 84,48 74,64 54,66 32,64 18,78 14,102 14,132 16,160"],
        ['ن'] = ["82,38 91,58 92,76 84,96 68,108 50,112 28,106 12,84 14,58", "52,20"],
        ['ه'] = ["44,20 62,38 80,62 86,84 76,106 52,115 28,106 18,84 26,58 52,28"],
        ['ء'] = ["58,20 38,12 22,22 20,38 36,46 62,44 | 14,64"],
        ['ﻻ'] = ["84,12 | 82,100 70,122 50,126", "20,12 | 48,122"],
        ['و'] = ["75,76 46,78 28,70 23,50 30,27 50,15 70,24 80,52 78,82 64,108 38,123 14,126"],
        ['ي'] = ["108,14 96,10 80,16 66,34 68,47 84,55 100,62 102,74 92,88 70,96 46,97 24,92 11,72 14,48", "66,126", "38,126"],
    };

    /// <summary>The strokes of a number, a letter or words, and the size of the whole. The gap separates digits and Latin letters.</summary>
    public static (List<List<Vec>> Strokes, Vec Size) StrokesOf(string text, double characterGap)
    {
        var strokes = text.All(character => char.IsAscii(character)) ? WriteSeparately(text, characterGap) : JoinedLetters.Write(text);
        Vec topLeft = (strokes.Min(stroke => stroke.Min(point => point.X)), strokes.Min(stroke => stroke.Min(point => point.Y)));
        strokes = strokes.ConvertAll(stroke => stroke.ConvertAll(point => point - topLeft));
        return (strokes, (strokes.Max(stroke => stroke.Max(point => point.X)), strokes.Max(stroke => stroke.Max(point => point.Y))));
    }

    /// <summary>Writes digits or Latin letters side by side. Arabic letters are joined by <see cref="JoinedLetters"/> instead.</summary>
    static List<List<Vec>> WriteSeparately(string text, double characterGap)
    {
        List<List<Vec>> allStrokes = [];
        double rightEdge = -characterGap;
        foreach (var character in text)
        {
            if (character == ' ')
            {
                rightEdge += WordGap;
                continue;
            }
            var notation = char.IsAsciiDigit(character)
                ? digitStrokes[character - '0']
                : PrintedLetters.LetterStrokes.GetValueOrDefault(character);
            var strokes = (notation ?? throw UnknownCharacter(character)).Select(ParseStroke).ToList();
            var offset = rightEdge + characterGap - strokes.Min(stroke => stroke.Min(point => point.X));
            allStrokes.AddRange(strokes.Select(stroke => stroke.ConvertAll(point => point + (offset, 0))));
            rightEdge = allStrokes.Max(stroke => stroke.Max(point => point.X));
        }
        return allStrokes;
    }

    internal static FormatException UnknownCharacter(char character) => new($"Nobody has told how \"{character}\" is written.");

    /// <summary>Converts the notation of a stroke, such as "12,12 | 12,128", to points that lie close together on its curves.</summary>
    internal static List<Vec> ParseStroke(string notation)
    {
        List<Vec> points = [],
            curve = [];
        foreach (var part in notation.Split('|'))
        {
            curve =
            [
                // the new curve begins where the last one ended
                .. curve.TakeLast(1),
                .. part.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                    .Select(point => point.Split(','))
                    .Select(coordinates => new Vec(
                        int.Parse(coordinates[0], NumberText.Culture),
                        int.Parse(coordinates[1], NumberText.Culture)
                    )),
            ];
            for (int i = 0; i + 1 < curve.Count; i++)
                points.AddRange(CurveBetween(curve, i));
        }
        return points.Count > 0 ? [.. points, curve[^1]] : [curve[0], curve[0]];
    }

    /// <summary>
    /// The points of a Catmull-Rom spline between the curve's points i and i + 1. A curve that ends where it began stays smooth there.
    /// </summary>
    static IEnumerable<Vec> CurveBetween(List<Vec> curve, int i)
    {
        var isClosed = curve.Count > 2 && curve[0] == curve[^1];
        var (start, end) = (curve[i], curve[i + 1]);
        var previous =
            i > 0 ? curve[i - 1]
            : isClosed ? curve[^2]
            : start;
        var next =
            i + 2 < curve.Count ? curve[i + 2]
            : isClosed ? curve[1]
            : end;
        var steps = Math.Max(1, (int)((end - start).Length / PointDistance));
        for (int step = 0; step < steps; step++)
        {
            var t = (double)step / steps;
            yield return (
                start * 2
                + (end - previous) * t
                + (previous * 2 - start * 5 + end * 4 - next) * (t * t)
                + (start * 3 - previous - end * 3 + next) * (t * t * t)
            ) * .5;
        }
    }
}
