namespace Vantoq.Questions;

/// <summary>
/// How letters are written in Arabic words: those that join are one stroke, and their dots and bars come after it. Points are measured from where
/// the letter before ends: first how far to the left, then how high above the line. The rest is written as in <see cref="Handwriting"/>.
/// </summary>
static class JoinedLetters
{
    const double Apart = 30;

    /// <summary>A letter at the beginning of a joined part, within it and at its end. Where no letter follows, the first two are missing.</summary>
    sealed record Forms(string First, string Middle, string Last)
    {
        public bool JoinsNext => Middle != "";
    }

    const string Tooth = "8,48 3,28 5,9 16,1 42,0",
        MiddleTooth = "0,0 22,0 | 30,46 | 27,10 36,0 58,0",
        Teeth = " | 26,12 36,1 48,10 52,40 | 53,12 63,1 75,10 79,40",
        LastBowl = " | 82,2 90,-26 112,-36 136,-26 146,0 142,24",
        Loop = "0,0 18,0 36,8 42,28 30,44 16,38 14,18";

    static readonly Dictionary<char, Forms> forms = new()
    {
        ['ا'] = new("", "", "0,0 14,2 22,14 24,112"),
        ['ب'] = new(Tooth, MiddleTooth, "0,0 22,0 | 32,22 | 32,6 56,-4 96,-6 124,0 132,14 130,36"),
        ['ن'] = new(Tooth, MiddleTooth, "0,0 18,1 28,10 32,34 | 34,4 42,-24 64,-36 88,-26 98,-2 94,22"),
        ['ي'] = new(Tooth, MiddleTooth, "0,0 16,0 | 48,24 | 30,10 22,-8 34,-26 62,-36 98,-32 114,-10 112,16"),
        ['ح'] = new(
            "54,38 40,46 22,38 0,26 | 28,10 54,2 78,0",
            "0,0 8,2 | 14,24 | 34,36 50,44 66,38 | 50,44 34,36 14,24 | 40,10 64,2 90,0",
            "0,0 12,2 | 22,28 | 42,38 58,44 76,36 | 58,44 42,38 22,28 | 56,6 74,-20 70,-50 44,-66 10,-58"
        ),
        ['د'] = new("", "", "0,0 16,1 | 46,52 | 26,22 22,4 36,-2 74,0"),
        ['ر'] = new("", "", "0,0 14,0 | 28,36 | 27,2 38,-22 60,-38"),
        ['س'] = new(
            "6,44 5,12 14,1 24,10 28,40 | 29,12 39,1 51,10 55,40 | 56,12 66,0 92,0",
            "0,0 18,0 | 26,40" + Teeth + " | 80,12 90,0 114,0",
            "0,0 18,0 | 26,40" + Teeth + LastBowl
        ),
        ['ص'] = new(
            "72,3 52,24 28,42 8,36 2,18 16,2 42,0 72,2 86,12 90,36 | 90,12 100,0 122,0",
            "0,0 40,0 78,3 | 58,24 34,42 14,36 8,18 22,2 48,0 78,2 92,12 96,36 | 96,12 106,0 128,0",
            "0,0 40,0 78,3 | 58,24 34,42 14,36 8,18 22,2 48,0 78,2 92,12 96,36 | 98,2 106,-26 128,-36 152,-26 162,0 158,24"
        ),
        ['ط'] = new(
            "66,2 48,22 28,38 8,32 2,16 14,2 40,0 94,0",
            "0,0 40,0 72,2 | 54,22 34,38 14,32 8,16 20,2 46,0 100,0",
            "0,0 40,0 72,2 | 54,22 34,38 14,32 8,16 20,2 46,0 98,-2"
        ),
        ['ع'] = new(
            "12,44 28,50 42,42 46,26 36,13 18,11 0,16 | 30,5 56,0 86,0",
            "0,0 22,4 44,20 60,38 | 46,48 28,48 16,38 | 32,18 54,4 82,0",
            "0,0 22,4 44,20 58,38 | 46,48 28,48 16,38 | 42,14 60,-12 62,-40 46,-60 22,-62 2,-52"
        ),
        ['ف'] = new(
            "8,24 28,20 40,32 36,52 22,60 8,52 2,32 6,10 20,1 56,0",
            Loop + " 24,4 40,0 70,0",
            Loop + " 30,0 60,-6 100,-8 128,-2 136,14 134,34"
        ),
        ['ق'] = new(
            "8,24 28,20 40,32 36,52 22,60 8,52 2,32 6,10 20,1 56,0",
            Loop + " 24,4 40,0 70,0",
            Loop + " 20,-8 34,-32 58,-40 84,-30 96,-6 92,18"
        ),
        ['ك'] = new(
            "50,66 20,30 12,12 24,1 82,0",
            "0,0 18,3 32,18 62,66 | 32,24 28,6 42,0 90,0",
            "0,0 16,2 26,14 28,112 | 30,14 44,0 82,-2 108,4 118,20 116,40"
        ),
        ['ل'] = new(
            "6,112 5,14 16,1 44,0",
            "0,0 18,0 | 26,112 | 27,14 36,0 62,0",
            "0,0 16,2 26,14 28,112 | 30,0 40,-28 64,-38 88,-28 98,-2 94,22"
        ),
        ['م'] = new(
            "36,5 28,32 14,38 3,24 6,5 22,0 66,0",
            "0,0 16,2 24,26 38,38 52,26 50,5 36,-5 24,3 | 52,0 84,0",
            "0,0 14,2 24,26 38,38 50,28 50,6 36,-4 24,3 | 52,0 66,-10 72,-36 68,-66"
        ),
        ['ه'] = new(
            "46,56 22,40 4,18 10,2 28,0 42,12 42,30 30,40 20,28 26,8 46,0 82,0",
            "0,0 22,0 42,12 46,34 32,46 20,32 19,0 22,-26 38,-38 52,-26 48,-8 62,0 92,0",
            "0,0 14,2 22,12 24,52 | 46,36 66,18 58,4 38,0 23,4"
        ),
        ['و'] = new("", "", Loop + " 18,-8 34,-28 62,-36"),
        ['ﻻ'] = new("", "", "0,0 18,0 | 26,112 | 27,14 38,1 54,4"),
    };

    /// <summary>What is written after the joined stroke: a bar for each form, measured as the letter is.</summary>
    static readonly Dictionary<char, string[]> bars = new()
    {
        ['ك'] = ["6,106 | 50,68", "18,106 | 62,68", "78,64 60,56 | 74,44 56,36"],
        ['ط'] = ["64,112 | 62,4", "70,112 | 68,4", "70,112 | 68,4"],
        ['ﻻ'] = ["", "", "84,112 | 57,6"],
    };

    const string Hamza = "-7,9 6,12 10,2 0,-5 | -12,-10",
        Madda = "-20,-3 -8,5 8,-3 20,5";

    /// <summary>Letters that are written with marks: the letter that gives their body, and the marks above or below it.</summary>
    static readonly Dictionary<char, (char Body, bool IsAbove, string[] Marks)> marked = new()
    {
        ['ب'] = ('ب', false, ["0,0"]),
        ['ت'] = ('ب', true, ["-14,0", "14,0"]),
        ['ث'] = ('ب', true, ["-14,0", "14,0", "0,22"]),
        ['ن'] = ('ن', true, ["0,0"]),
        ['ي'] = ('ي', false, ["-14,0", "14,0"]),
        ['ى'] = ('ي', true, []),
        ['ئ'] = ('ي', true, [Hamza]),
        ['ج'] = ('ح', false, ["0,0"]),
        ['خ'] = ('ح', true, ["0,0"]),
        ['ذ'] = ('د', true, ["0,0"]),
        ['ز'] = ('ر', true, ["0,0"]),
        ['ش'] = ('س', true, ["-14,0", "14,0", "0,22"]),
        ['ض'] = ('ص', true, ["0,0"]),
        ['ظ'] = ('ط', true, ["0,0"]),
        ['غ'] = ('ع', true, ["0,0"]),
        ['ف'] = ('ف', true, ["0,0"]),
        ['ق'] = ('ق', true, ["-14,0", "14,0"]),
        ['ة'] = ('ه', true, ["-14,0", "14,0"]),
        ['أ'] = ('ا', true, [Hamza]),
        ['إ'] = ('ا', false, [Hamza]),
        ['آ'] = ('ا', true, [Madda]),
        ['ؤ'] = ('و', true, [Hamza]),
        ['ﻷ'] = ('ﻻ', true, [Hamza]),
        ['ﻹ'] = ('ﻻ', false, [Hamza]),
        ['ﻵ'] = ('ﻻ', true, [Madda]),
    };
    const string Fatha = "-13,5 | 13,-5",
        Damma = "8,4 -1,13 -10,4 -1,-6 9,2 | 11,-12 20,-20";
    const char Shadda = 'ّ';

    /// <summary>Vowel signs, as marks are measured.</summary>
    static readonly Dictionary<char, (bool IsAbove, string[] Marks)> signs = new()
    {
        ['َ'] = (true, [Fatha]),
        ['ِ'] = (false, [Fatha]),
        ['ُ'] = (true, [Damma]),
        ['ْ'] = (true, ["0,11 -11,0 0,-11 11,0 0,11"]),
        [Shadda] = (true, ["-18,12 | -15,-5 -4,-4 0,9 | 4,-5 15,-4 18,12"]),
        ['ً'] = (true, [Fatha, "-13,17 | 13,7"]),
        ['ٍ'] = (false, [Fatha, "-13,-7 | 13,-17"]),
        ['ٌ'] = (true, [Damma, "-24,4 -33,13 -42,4 -33,-6 -23,2 | -21,-12 -12,-20"]),
    };

    static (char Body, bool IsAbove, string[] Marks) Parts(char letter) => marked.GetValueOrDefault(letter, (letter, true, []));

    /// <summary>Marks stand above the highest point of a letter or below the line, except for these letters at the end of a word.</summary>
    static readonly Dictionary<char, (double X, double Above, double Below)> bowls = new()
    {
        ['ب'] = (78, 30, -32),
        ['ن'] = (64, 14, 0),
        ['ي'] = (64, 50, -62),
        ['ح'] = (40, 70, -20),
        ['ﻻ'] = (84, 134, -24),
    };

    /// <summary>Where the line runs through letters that stand alone, and how large they are beside joined ones.</summary>
    static readonly Dictionary<char, (double Line, double Size)> alone = new()
    {
        ['ا'] = (128, 1),
        ['ب'] = (64, 1),
        ['ح'] = (62, 1),
        ['د'] = (98, .72),
        ['ر'] = (66, .84),
        ['س'] = (60, 1),
        ['ص'] = (57, 1),
        ['ط'] = (108, 1),
        ['ع'] = (62, .9),
        ['ف'] = (110, .9),
        ['ق'] = (90, 1),
        ['ك'] = (110, 1),
        ['ل'] = (112, 1),
        ['م'] = (66, .84),
        ['ن'] = (82, 1),
        ['ه'] = (115, .66),
        ['و'] = (78, .84),
        ['ي'] = (62, 1),
        ['ﻻ'] = (126, 1),
        ['ء'] = (64, .84),
    };

    /// <summary>The strokes of a word from right to left. Each joined part comes whole, and then its marks.</summary>
    public static List<List<Vec>> Write(string word)
    {
        foreach (var (pair, one) in new[] { ("لا", "ﻻ"), ("لأ", "ﻷ"), ("لإ", "ﻹ"), ("لآ", "ﻵ") })
            word = word.Replace(pair, one);
        var writer = new Writer();
        for (int i = 0, next; i < word.Length; i = next)
        {
            for (next = i + 1; next < word.Length && signs.ContainsKey(word[next]); )
                next++;
            if (word[i] == ' ')
                writer.Leave(Handwriting.Blank);
            else
                writer.Write(word[i], word[(i + 1)..next], joinsNext: next < word.Length && Join(word[i], word[next]));
        }
        return writer.Strokes;
    }

    static bool Join(char letter, char next) =>
        forms.GetValueOrDefault(Parts(letter).Body) is { JoinsNext: true } && forms.ContainsKey(Parts(next).Body);

    /// <summary>Writes letter after letter and knows how far it has come.</summary>
    sealed class Writer
    {
        public readonly List<List<Vec>> Strokes = [];
        readonly List<List<Vec>> marks = [];
        List<Vec>? joined;
        double pen;

        Vec Placed(Vec point) => (-pen - point.X, -point.Y);

        public void Leave(double blank) => pen += blank;

        public void Write(char letter, string vowels, bool joinsNext)
        {
            var from = pen;
            if (joined != null || joinsNext)
                Join(letter, joinsNext);
            else
                Alone(letter);
            foreach (var vowel in vowels.OrderBy(vowel => vowel != Shadda))
                Sign(signs[vowel], from);
            if (joinsNext)
                return;
            Strokes.AddRange(marks);
            marks.Clear();
            (joined, pen) = (null, pen + Apart);
        }

        void Join(char letter, bool joinsNext)
        {
            var (body, isAbove, dots) = Parts(letter);
            var form =
                joined == null ? 0
                : joinsNext ? 1
                : 2;
            var path = Handwriting.Line(
                form switch
                {
                    0 => forms[body].First,
                    1 => forms[body].Middle,
                    _ => forms[body].Last,
                }
            );
            List<Vec> bar = bars.TryGetValue(body, out var barred) ? Handwriting.Line(barred[form]) : [];

            if (joined == null)
                Strokes.Add(joined = []);
            joined.AddRange(path.Select(Placed));
            if (bar.Count > 0)
                marks.Add([.. bar.Select(Placed)]);
            Mark(
                dots,
                form == 2 && bowls.TryGetValue(body, out var bowl) ? (bowl.X, isAbove ? bowl.Above : bowl.Below) : Beside(path, isAbove)
            );
            pen += joinsNext ? path[^1].X : path.Concat(bar).Max(point => point.X);
        }

        /// <summary>A letter that has its own marks already, or the body of one and its marks.</summary>
        void Alone(char letter)
        {
            var (body, isAbove, dots) = Parts(letter);
            var isWhole = Handwriting.Letters.ContainsKey(letter);
            if (!Handwriting.Letters.TryGetValue(isWhole ? letter : body, out var known))
                throw Handwriting.Unknown(letter);
            var (line, size) = alone[body];
            var written = known.Select(Handwriting.Line).Where(stroke => isWhole || stroke.Count > 2).ToList();
            var right = written.Max(stroke => stroke.Max(point => point.X));
            written = written.ConvertAll(stroke => stroke.ConvertAll(point => (Vec)(right - point.X, line - point.Y) * size));

            Strokes.AddRange(written.Select(stroke => stroke.ConvertAll(Placed)));
            if (!isWhole)
                Mark(dots, Beside(written[^1], isAbove));
            pen += written.Max(stroke => stroke.Max(point => point.X));
        }

        /// <summary>Adds a vowel sign to the letter that began at this place: over or under its middle, beyond its dots and earlier signs.</summary>
        void Sign((bool IsAbove, string[] Marks) sign, double from)
        {
            const double distance = 26;
            var heights = Strokes
                .Concat(marks)
                .SelectMany(stroke => stroke)
                .Where(point => point.X <= -from && point.X >= -pen)
                .Select(point => -point.Y)
                .ToList();
            Mark(sign.Marks, ((from - pen) / 2, sign.IsAbove ? heights.Max() + distance : Math.Min(0, heights.Min()) - distance));
        }

        void Mark(string[] dots, Vec at) =>
            marks.AddRange(dots.Select(dot => Handwriting.Line(dot).ConvertAll(point => Placed(point + at))));

        /// <summary>The place for marks: above the highest part of a letter, or below the line.</summary>
        static Vec Beside(IReadOnlyList<Vec> path, bool isAbove)
        {
            const double near = 4,
                distance = 24;
            var top = path.Max(point => point.Y);
            var across = path.Where(point => point.Y > top - near).Average(point => point.X);
            return (across, isAbove ? top + distance : Math.Min(0, path.Min(point => point.Y)) - distance);
        }
    }
}
