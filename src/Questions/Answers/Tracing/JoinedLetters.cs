namespace Vantoq.Questions;

/// <summary>
/// Writes Arabic words. Joined letters make one stroke, and their dots and bars follow. The notation is the one of <see cref="Handwriting"/>, but a
/// point "8,48" is 8 to the left of the previous letter's end, and 48 above the baseline.
/// </summary>
static class JoinedLetters
{
    /// <summary>The space behind a letter that doesn't join the next one.</summary>
    const double PartGap = 30;

    /// <summary>
    /// The shapes of a letter at the beginning, in the middle and at the end of joined letters. Letters that never join the next have only "Final".
    /// </summary>
    sealed record LetterForms(string Initial, string Medial, string Final)
    {
        public bool JoinsNext => Medial != "";
    }

    const string Tooth = "8,48 3,28 5,9 16,1 42,0",
        MedialTooth = "0,0 22,0 | 30,46 | 27,10 36,0 58,0",
        Teeth = " | 26,12 36,1 48,10 52,40 | 53,12 63,1 75,10 79,40",
        FinalBowl = " | 82,2 90,-26 112,-36 136,-26 146,0 142,24",
        Loop = "0,0 18,0 36,8 42,28 30,44 16,38 14,18";

    static readonly Dictionary<char, LetterForms> letterForms = new()
    {
        ['ا'] = new("", "", "0,0 14,2 22,14 24,112"),
        ['ب'] = new(Tooth, MedialTooth, "0,0 22,0 | 32,22 | 32,6 56,-4 96,-6 124,0 132,14 130,36"),
        ['ن'] = new(Tooth, MedialTooth, "0,0 18,1 28,10 32,34 | 34,4 42,-24 64,-36 88,-26 98,-2 94,22"),
        ['ي'] = new(Tooth, MedialTooth, "0,0 16,0 | 48,24 | 30,10 22,-8 34,-26 62,-36 98,-32 114,-10 112,16"),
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
            "0,0 18,0 | 26,40" + Teeth + FinalBowl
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

    /// <summary>Bars that are written after the joined stroke: for each letter its initial, medial and final form.</summary>
    static readonly Dictionary<char, string[]> barStrokes = new()
    {
        ['ك'] = ["6,106 | 50,68", "18,106 | 62,68", "78,64 60,56 | 74,44 56,36"],
        ['ط'] = ["64,112 | 62,4", "70,112 | 68,4", "70,112 | 68,4"],
        ['ﻻ'] = ["", "", "84,112 | 57,6"],
    };

    const string Hamza = "-7,9 6,12 10,2 0,-5 | -12,-10",
        Madda = "-20,-3 -8,5 8,-3 20,5";

    /// <summary>
    /// For each letter with dots or other marks: the letter under which its shape is stored, whether the marks are above the shape, and the strokes
    /// of the marks.
    /// </summary>
    static readonly Dictionary<char, (char Body, bool IsAbove, string[] Marks)> markedLetters = new()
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

    /// <summary>The vowel signs: whether they are above the letter, and their strokes.</summary>
    static readonly Dictionary<char, (bool IsAbove, string[] Marks)> vowelSigns = new()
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

    /// <summary>The body of a letter and its marks. A letter without marks is its own body.</summary>
    static (char Body, bool IsAbove, string[] Marks) BodyAndMarksOf(char letter) =>
        markedLetters.GetValueOrDefault(letter, (letter, true, []));

    /// <summary>
    /// The positions of a letter's marks if it is the last of several joined letters, by the letter's shape. For other shapes, the marks stand above
    /// the highest point, or below the baseline.
    /// </summary>
    static readonly Dictionary<char, (double X, double AboveY, double BelowY)> finalMarkPositions = new()
    {
        ['ب'] = (78, 30, -32),
        ['ن'] = (64, 14, 0),
        ['ي'] = (64, 50, -62),
        ['ح'] = (40, 70, -20),
        ['ﻻ'] = (84, 134, -24),
    };

    /// <summary>
    /// For letters that aren't joined: the y of the baseline in <see cref="Handwriting"/>, and the scale that makes them fit beside joined letters.
    /// </summary>
    static readonly Dictionary<char, (double BaselineY, double Scale)> isolatedForms = new()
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

    /// <summary>The strokes of Arabic words, from right to left. After the stroke of joined letters come their marks.</summary>
    public static List<List<Vec>> Write(string word)
    {
        foreach (var (letterPair, ligature) in new[] { ("لا", "ﻻ"), ("لأ", "ﻷ"), ("لإ", "ﻹ"), ("لآ", "ﻵ") })
            word = word.Replace(letterPair, ligature);
        var writer = new Writer();
        for (int i = 0, nextIndex; i < word.Length; i = nextIndex)
        {
            for (nextIndex = i + 1; nextIndex < word.Length && vowelSigns.ContainsKey(word[nextIndex]); )
                nextIndex++;
            if (word[i] == ' ')
                writer.AddSpace(Handwriting.WordGap);
            else
                writer.WriteLetter(
                    word[i],
                    word[(i + 1)..nextIndex],
                    joinsNext: nextIndex < word.Length && JoinsWith(word[i], word[nextIndex])
                );
        }
        return writer.Strokes;
    }

    static bool JoinsWith(char letter, char nextLetter) =>
        letterForms.GetValueOrDefault(BodyAndMarksOf(letter).Body) is { JoinsNext: true }
        && letterForms.ContainsKey(BodyAndMarksOf(nextLetter).Body);

    /// <summary>Writes one letter after the other, and collects their strokes.</summary>
    sealed class Writer
    {
        public readonly List<List<Vec>> Strokes = [];
        readonly List<List<Vec>> marks = [];
        List<Vec>? joinedStroke;
        double penX;

        /// <summary>Converts a point, measured from the previous letter's end, to the coordinates of the strokes.</summary>
        Vec ToStrokePoint(Vec point) => (-penX - point.X, -point.Y);

        public void AddSpace(double width) => penX += width;

        public void WriteLetter(char letter, string vowels, bool joinsNext)
        {
            var startX = penX;
            if (joinedStroke != null || joinsNext)
                WriteJoined(letter, joinsNext);
            else
                WriteIsolated(letter);
            // The shadda is added first, because it stands nearest to the letter.
            foreach (var vowel in vowels.OrderBy(vowel => vowel != Shadda))
                AddVowelSign(vowelSigns[vowel], startX);
            if (joinsNext)
                return;
            Strokes.AddRange(marks);
            marks.Clear();
            (joinedStroke, penX) = (null, penX + PartGap);
        }

        void WriteJoined(char letter, bool joinsNext)
        {
            var (body, isAbove, markStrokes) = BodyAndMarksOf(letter);
            var formIndex =
                joinedStroke == null ? 0
                : joinsNext ? 1
                : 2;
            var path = Handwriting.ParseStroke(
                formIndex switch
                {
                    0 => letterForms[body].Initial,
                    1 => letterForms[body].Medial,
                    _ => letterForms[body].Final,
                }
            );
            List<Vec> bar = barStrokes.TryGetValue(body, out var barForms) ? Handwriting.ParseStroke(barForms[formIndex]) : [];

            if (joinedStroke == null)
                Strokes.Add(joinedStroke = []);
            joinedStroke.AddRange(path.Select(ToStrokePoint));
            if (bar.Count > 0)
                marks.Add([.. bar.Select(ToStrokePoint)]);
            AddMarks(
                markStrokes,
                formIndex == 2 && finalMarkPositions.TryGetValue(body, out var markPosition)
                    ? (markPosition.X, isAbove ? markPosition.AboveY : markPosition.BelowY)
                    : MarkPosition(path, isAbove)
            );
            penX += joinsNext ? path[^1].X : path.Concat(bar).Max(point => point.X);
        }

        /// <summary>
        /// Writes a letter that isn't joined. Some letters have a drawing that includes their marks; for other letters, the marks are added to the
        /// shape without marks.
        /// </summary>
        void WriteIsolated(char letter)
        {
            var (body, isAbove, markStrokes) = BodyAndMarksOf(letter);
            var includesMarks = Handwriting.LetterStrokes.ContainsKey(letter);
            if (!Handwriting.LetterStrokes.TryGetValue(includesMarks ? letter : body, out var notations))
                throw Handwriting.UnknownCharacter(letter);
            var (baselineY, scale) = isolatedForms[body];
            var strokes = notations.Select(Handwriting.ParseStroke).Where(stroke => includesMarks || stroke.Count > 2).ToList();
            var rightEdge = strokes.Max(stroke => stroke.Max(point => point.X));
            strokes = strokes.ConvertAll(stroke => stroke.ConvertAll(point => (Vec)(rightEdge - point.X, baselineY - point.Y) * scale));

            Strokes.AddRange(strokes.Select(stroke => stroke.ConvertAll(ToStrokePoint)));
            if (!includesMarks)
                AddMarks(markStrokes, MarkPosition(strokes[^1], isAbove));
            penX += strokes.Max(stroke => stroke.Max(point => point.X));
        }

        /// <summary>
        /// Adds a vowel sign above or below the letter that began at startX. The sign is placed further away than the letter's dots and earlier
        /// signs.
        /// </summary>
        void AddVowelSign((bool IsAbove, string[] Marks) sign, double startX)
        {
            const double markDistance = 26;
            var heights = Strokes
                .Concat(marks)
                .SelectMany(stroke => stroke)
                .Where(point => point.X <= -startX && point.X >= -penX)
                .Select(point => -point.Y)
                .ToList();
            AddMarks(
                sign.Marks,
                ((startX - penX) / 2, sign.IsAbove ? heights.Max() + markDistance : Math.Min(0, heights.Min()) - markDistance)
            );
        }

        void AddMarks(string[] markStrokes, Vec position) =>
            marks.AddRange(
                markStrokes.Select(markStroke => Handwriting.ParseStroke(markStroke).ConvertAll(point => ToStrokePoint(point + position)))
            );

        /// <summary>The position for a letter's marks: above its highest part, or below the baseline.</summary>
        static Vec MarkPosition(IReadOnlyList<Vec> path, bool isAbove)
        {
            const double peakTolerance = 4,
                markDistance = 24;
            var top = path.Max(point => point.Y);
            var peakX = path.Where(point => point.Y > top - peakTolerance).Average(point => point.X);
            return (peakX, isAbove ? top + markDistance : Math.Min(0, path.Min(point => point.Y)) - markDistance);
        }
    }
}
