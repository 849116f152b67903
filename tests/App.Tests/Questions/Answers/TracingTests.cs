/*
 * Tests the tracing of digits, letters and words with a finger. The first tests feed finger
 * movements straight into Stroke, which keeps the progress along one line, and read IsDone at the
 * end. The character test does this with the strokes that Handwriting returns for many texts. The
 * remaining tests use the real widget: one goes through a whole exercise with dragging, checking
 * and replaying, the other looks for layout faults in a grid of characters.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TracingTests : AnswerTest
{
    /// <summary>
    /// Has 41 points at distances of 2.5, so the line runs from 0 to 100.
    /// </summary>
    static readonly Vec[] straightLine = [.. Enumerable.Range(0, 41).Select(i => new Vec(i * 2.5, 0))];

    /// <summary>
    /// Paths are points separated by spaces, and "|" marks where the finger is lifted. Setting it
    /// down at 45 after lifting at 50 continues the line, but going on at 80 after 30 leaves a gap
    /// and fails. Detours of 10 or 12 to the side are accepted, one of 60 is not.
    /// </summary>
    [Theory]
    [InlineData("along it", "0,0 50,5 100,0", true)]
    [InlineData("a little beside it", "0,10 60,-12 100,10", true)]
    [InlineData("up and down again", "0,0 60,0 20,0 100,0", true)]
    [InlineData("lifted on the way", "0,0 50,0|45,8 100,0", true)]
    [InlineData("lifted and set down too far on", "0,0 30,0|80,0 100,0", false)]
    [InlineData("from its middle", "50,0 100,0", false)]
    [InlineData("backwards", "100,0 40,0", false)]
    [InlineData("half of it", "0,0 50,0", false)]
    [InlineData("a shortcut", "0,0 10,60 90,60 100,0", false)]
    [InlineData("a tap", "0,0 0,0", false)]
    public void Pupils_have_to_follow_the_whole_line_from_its_beginning(string description, string fingerPath, bool isDone)
    {
        // One Stroke serves all pieces of the path, so that progress survives lifting the finger.
        var stroke = new Stroke(straightLine);
        foreach (var pathText in fingerPath.Split('|'))
        {
            Vec[] points =
            [
                .. pathText
                    .Split(' ')
                    .Select(point => point.Split(','))
                    .Select(xy => new Vec(double.Parse(xy[0], NumberText.Culture), double.Parse(xy[1], NumberText.Culture))),
            ];
            // Neighbouring points are paired within a piece only. The jump between two pieces is
            // therefore never reported as a movement.
            foreach (var (from, to) in points.Zip(points.Skip(1)))
                stroke.Follow(from, to);
        }
        Assert.True(isDone == stroke.IsDone, description);
    }

    /// <summary>Digits such as 3 and 9 have sharp corners, and pupils turn round a little before they reach them.</summary>
    [Theory]
    [InlineData(86, true)]
    [InlineData(70, false)]
    public void Pupils_may_turn_a_little_before_a_sharp_corner(double turningPoint, bool isDone) =>
        Assert.Equal(isDone, IsTraced([.. straightLine, .. straightLine.Reverse()], [(0, 0), (turningPoint, 0), (0, 0)]));

    const string digits = "0123456789",
        arabicLetters = "ابتثجحخدذرزسشصضطظعغفقكلمنهوي";

    /// <summary>Letters in their forms at the beginning, in the middle and at the end of a word, and some real words.</summary>
    static readonly string[] words =
    [
        .. "بنيحسصطعفقكلمه".Select(letter => new string(letter, 3)),
        .. "باب بد بر بو أربعة ثلاثة خمسة ثمانية عشرة اثنان شمس غزال ملائكة سؤال ضوء إوز آلة ظل الأم ذهب كَتَبَ دُبٌّ".Split(' '),
        "بيت كبير",
    ];
    const string latinLetters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>A child's finger may shake, but has to follow each stroke in the right direction and to its end.</summary>
    [Fact]
    public void Every_character_is_traced_stroke_by_stroke_in_the_right_direction()
    {
        // Each stroke of a text is judged on its own, against paths derived from its own points.
        foreach (var text in (digits + arabicLetters + latinLetters).Select(text => $"{text}").Concat(words))
        foreach (var strokePoints in Handwriting.StrokesOf(text, 0).Strokes)
        {
            // The shaky path moves each point by 9 in a direction that turns by 25 degrees from
            // point to point. The shifted path is about 57 away from the line, of which only the
            // first point is used, as a tap.
            List<Vec> shakyPath = [.. strokePoints.Select((point, i) => point + ((Vec)(0, 9)).Rotated(i * 25))],
                reversedPath = [.. strokePoints.AsEnumerable().Reverse()],
                firstHalf = [.. strokePoints.Take(strokePoints.Count / 2)],
                shiftedPath = strokePoints.ConvertAll(point => point + (40, 40));
            Assert.True(IsTraced(strokePoints, shakyPath), $"{text} by a shaky hand");
            Assert.False(IsTraced(strokePoints, shiftedPath[..1]), $"{text} by a tap beside it");
            const double maxDotLength = 45; // dots and other small marks may be written in any direction
            // The length is measured as the distance from the first point. Strokes that stay
            // within 45 of it skip the checks for reversed, half and tapped paths, which such
            // small marks may pass.
            if (strokePoints.Exists(point => (point - strokePoints[0]).Length > maxDotLength))
                Assert.False(
                    IsTraced(strokePoints, reversedPath) || IsTraced(strokePoints, firstHalf) || IsTraced(strokePoints, strokePoints[..1]),
                    $"{text} written wrongly"
                );
        }
        // A character without a known shape, here the plus sign, has to raise an error instead of
        // being left out silently.
        Assert.Throws<FormatException>(() => Handwriting.StrokesOf("a+b", 0));
    }

    /// <summary>
    /// The first call has the same start and end, as Math.Max keeps the index at 0. This stands for
    /// setting the finger down, and a path with a single point is nothing but a tap.
    /// </summary>
    static bool IsTraced(List<Vec> line, List<Vec> fingerPath)
    {
        var stroke = new Stroke(line);
        for (int i = 0; i < fingerPath.Count; i++)
            stroke.Follow(fingerPath[Math.Max(0, i - 1)], fingerPath[i]);
        return stroke.IsDone;
    }

    /// <summary>
    /// The answer holds the text to trace and the tracing mode, joined by "!", such as "10!Line".
    /// The question text is fetched when the bank creates the question, after the tables have been
    /// replaced.
    /// </summary>
    void AddQuestion(bool isArabic, string answer)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new("أتتبّع الخط بإصبعي.", "Trace the line with your finger.");
        Terms.UseTables(tables);
        bank.Add(1, "22", () =>
            new SimpleQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true), 0, 1, [], answer, ".", ".", ".", ".", ".")
        );
        listedQuestions.Add((1, 1));
    }

    [AvaloniaTheory]
    [InlineData(true, "4!Fill")]
    [InlineData(false, "10!Line")]
    [InlineData(true, "ب!Fill")]
    [InlineData(true, "خمسة!Fill")]
    [InlineData(false, "five!Fill")]
    public void Numbers_letters_and_words_can_be_traced_stroke_by_stroke(bool isArabic, string answer)
    {
        AddQuestion(isArabic, answer);
        var window = StartExercise();
        // Both "!Fill" and "!Line" have five characters, so cutting them off leaves the text for
        // the picture's name.
        var pictureName = $"tracing-{answer[..^5]}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        // The stored answer tells whether the whole text is finished, and then how many strokes
        // are.
        Assert.Equal("FALSE!0", main.currentAnswer!.getNoAnswerString());
        Assert.Equal("FALSE!0", main.currentAnswer.getStudentAnswer());

        // Half a stroke already counts as having an answer, but the number of finished strokes
        // only rises to 1 once a whole stroke has been traced.
        TraceHalfAStroke();
        AssertUnchangedAfterLeaving(window);
        Assert.True(main.HasAnswer);
        TraceStrokes(1);
        Assert.Equal("FALSE!1", main.currentAnswer.getStudentAnswer());
        window.SavePicture(pictureName + "-2-answered");
        AssertUnchangedAfterLeaving(window);
        Assert.Equal((false, "FALSE!1"), CheckAnswer());
        Assert.Equal((false, "FALSE!1"), CheckAnswer());
        window.SavePicture(pictureName + "-3-wrong");
        ShowMarkedAnswer("NoAnswer", "0");
        window.SavePicture(pictureName + "-4-replayed-empty");

        ShowWithAnswer("FALSE!0");
        window.RunFrames();
        // The number of strokes is taken from the widget, so the expected "TRUE!" answer fits
        // whichever text the row names.
        var strokes = main.AnsParents!.Find<NumberOrWordWritingMgr>()!.StrokesInWidget.Count();
        TraceStrokes(strokes);
        Assert.Equal((true, $"TRUE!{strokes}"), CheckAnswer());
        window.SavePicture(pictureName + "-5-right");
        ShowMarkedAnswer($"TRUE!{strokes}", "1");
        Assert.True(main.currentAnswer.getResult());

        void TraceHalfAStroke()
        {
            var writing = main.AnsParents!.Find<NumberOrWordWritingMgr>()!;
            var line = writing.StrokesInWidget.First();
            // The points are in the widget's own coordinates, which is why the drag is given its
            // owner as the reference.
            window.DragAlong(writing.Owner, [.. line.Take(line.Count / 2)]);
        }
        void TraceStrokes(int count)
        {
            var writing = main.AnsParents!.Find<NumberOrWordWritingMgr>()!;
            foreach (var line in writing.StrokesInWidget.Take(count))
                window.DragAlong(writing.Owner, line);
        }
    }

    [AvaloniaTheory]
    [InlineData("digits")]
    [InlineData("letters")]
    [InlineData("words")]
    [InlineData("latin")]
    public void Characters_to_trace_are_shown_without_layout_faults(string characterSet)
    {
        var main = new TheMain();
        main.BecomeCurrent();
        // Row height and scale depend on the set: the 52 Latin letters are drawn smaller and
        // closer together than the ten digits.
        var (texts, rowHeight, scale) = characterSet switch
        {
            "words" => (words, 200, .14),
            "latin" => (SplitCharacters(latinLetters), 150, .2),
            "digits" => (SplitCharacters(digits), 320, .32),
            _ => (SplitCharacters(arabicLetters), 320, .32),
        };
        var widgets = texts.Select(CreateWidget).ToList();
        var window = TestWindow.Show(new Picture("Canvas") { Children = widgets });
        window.SavePicture($"tracing-{characterSet}");
        // Draws one finished stroke in each widget, so the second picture and the layout check
        // cover partly traced characters as well.
        foreach (var writing in widgets)
            writing.GetRequired<NumberOrWordWritingMgr>().drawUserCorrectAnswer(1);
        window.SavePicture($"tracing-{characterSet}-first-strokes");
        ScreenLayout.AssertNoFaults(window);

        static string[] SplitCharacters(string characters) => [.. characters.Select(character => $"{character}")];
        SceneObject CreateWidget(string text, int i)
        {
            var writing = SceneTemplates.Create("Prefabs/Number_Word_WritingObject");
            // Four widgets share a row. The minus applies before the integer division, which
            // rounds towards zero: item 3 stays in row 0, and item 5 goes to column 1 of the row
            // below.
            writing.Placement = Placement.AnchoredAt((0, 1), (0, 1), (i % 4 * 275, -i / 4 * rowHeight), (0, 0));
            writing.GetRequired<NumberOrWordWritingMgr>().createCharShape(text, TracingMode.FILL);
            writing.Scale = (scale, scale);
            return writing;
        }
    }
}
