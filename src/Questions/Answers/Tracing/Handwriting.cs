namespace Vantoq.Questions;

/// <summary>
/// How digits and letters are written by hand: their strokes in order, each as points that it passes. Between points a stroke is curved, at "|" it
/// has a corner; a single point is a dot. y grows downwards.
/// </summary>
public static class Handwriting
{
    const double Step = 3;

    /// <summary>The distance between words.</summary>
    internal const double Blank = 45;

    static readonly string[][] digits =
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

    // Bodies that several letters share.
    const string Ba = "136,12 141,36 132,54 110,62 75,64 38,62 17,52 10,38 14,18",
        Hha = "12,16 28,10 48,15 68,23 88,25 | 62,28 38,43 20,64 12,88 18,108 36,121 60,125 90,117",
        Dal = "56,16 73,45 84,70 78,90 45,99 16,95",
        Ra = "45,12 54,32 56,54 50,78 32,97 8,108",
        Sin = "166,12 174,38 168,56 152,61 138,54 132,29 | 130,46 122,58 108,61 95,54 86,29 | 94,56 88,78 72,92 50,98 26,92 11,70 14,46",
        Sad = "110,56 122,38 138,21 158,12 178,17 188,33 178,49 150,57 110,57 94,49 85,24 | 93,52 88,74 72,89 50,95 26,89 11,66 14,42",
        Tta = "36,102 48,84 68,68 88,62 105,69 111,82 102,97 78,106 40,108 12,108",
        TtaStem = "38,10 | 40,98",
        Ain = "54,13 38,10 23,18 17,33 24,49 42,53 66,47 | 38,58 22,74 13,98 19,122 36,136 58,139 88,132";

    internal static readonly Dictionary<char, string[]> Letters = new()
    {
        ['ا'] = ["12,12 | 12,128"],
        ['ب'] = [Ba, "75,94"],
        ['ت'] = [Ba, "89,0", "61,0"],
        ['ث'] = [Ba, "89,2", "61,2", "75,-22"],
        ['ج'] = [Hha, "58,78"],
        ['ح'] = [Hha],
        ['خ'] = [Hha, "48,-18"],
        ['د'] = [Dal],
        ['ذ'] = [Dal, "46,-18"],
        ['ر'] = [Ra],
        ['ز'] = [Ra, "40,-22"],
        ['س'] = [Sin],
        ['ش'] = [Sin, "142,-4", "114,-4", "128,-28"],
        ['ص'] = [Sad],
        ['ض'] = [Sad, "146,-20"],
        ['ط'] = [Tta, TtaStem],
        ['ظ'] = [Tta, TtaStem, "80,34"],
        ['ع'] = [Ain],
        ['غ'] = [Ain, "40,-20"],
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

    /// <summary>The strokes of letters, words or a number, and how much room they take.</summary>
    public static (List<List<Vec>> Strokes, Vec Size) Of(string text, double gap)
    {
        var all = text.All(character => char.IsAscii(character)) ? Printed(text, gap) : JoinedLetters.Write(text);
        Vec corner = (all.Min(line => line.Min(point => point.X)), all.Min(line => line.Min(point => point.Y)));
        all = all.ConvertAll(line => line.ConvertAll(point => point - corner));
        return (all, (all.Max(line => line.Max(point => point.X)), all.Max(line => line.Max(point => point.Y))));
    }

    /// <summary>One digit or Latin letter beside the other.</summary>
    static List<List<Vec>> Printed(string text, double gap)
    {
        List<List<Vec>> all = [];
        double right = -gap;
        foreach (var character in text)
        {
            if (character == ' ')
            {
                right += Blank;
                continue;
            }
            var written = char.IsAsciiDigit(character) ? digits[character - '0'] : PrintedLetters.Letters.GetValueOrDefault(character);
            var strokes = (written ?? throw Unknown(character)).Select(Line).ToList();
            var shift = right + gap - strokes.Min(line => line.Min(point => point.X));
            all.AddRange(strokes.Select(line => line.ConvertAll(point => point + (shift, 0))));
            right = all.Max(line => line.Max(point => point.X));
        }
        return all;
    }

    internal static FormatException Unknown(char character) => new($"Nobody has told how \"{character}\" is written.");

    internal static List<Vec> Line(string stroke)
    {
        List<Vec> line = [],
            run = [];
        foreach (var part in stroke.Split('|'))
        {
            run =
            [
                .. run.TakeLast(1),
                .. part.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                    .Select(point => point.Split(','))
                    .Select(xy => new Vec(int.Parse(xy[0], NumberText.Culture), int.Parse(xy[1], NumberText.Culture))),
            ];
            for (int i = 0; i + 1 < run.Count; i++)
                line.AddRange(Between(run, i));
        }
        return line.Count > 0 ? [.. line, run[^1]] : [run[0], run[0]];
    }

    /// <summary>A Catmull-Rom spline through the points; at its ends it goes straight, or on around where it closes.</summary>
    static IEnumerable<Vec> Between(List<Vec> run, int i)
    {
        var closes = run.Count > 2 && run[0] == run[^1];
        var (from, to) = (run[i], run[i + 1]);
        var before =
            i > 0 ? run[i - 1]
            : closes ? run[^2]
            : from;
        var after =
            i + 2 < run.Count ? run[i + 2]
            : closes ? run[1]
            : to;
        var steps = Math.Max(1, (int)((to - from).Length / Step));
        for (int k = 0; k < steps; k++)
        {
            var t = (double)k / steps;
            yield return (
                from * 2
                + (to - before) * t
                + (before * 2 - from * 5 + to * 4 - after) * (t * t)
                + (from * 3 - before - to * 3 + after) * (t * t * t)
            ) * .5;
        }
    }
}
