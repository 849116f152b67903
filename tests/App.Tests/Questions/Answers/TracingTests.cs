using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TracingTests : AnswerTest
{
    static readonly Vec[] line = [.. Enumerable.Range(0, 41).Select(i => new Vec(i * 2.5, 0))];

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
    public void A_finger_follows_a_line(string way, string finger, bool done)
    {
        var stroke = new Stroke(line);
        foreach (var touch in finger.Split('|'))
        {
            Vec[] places =
            [
                .. touch
                    .Split(' ')
                    .Select(place => place.Split(','))
                    .Select(xy => new Vec(double.Parse(xy[0], NumberText.Culture), double.Parse(xy[1], NumberText.Culture))),
            ];
            foreach (var (from, to) in places.Zip(places.Skip(1)))
                stroke.Follow(from, to);
        }
        Assert.True(done == stroke.IsDone, way);
    }

    /// <summary>A 3 or a 9 turns sharply, and nobody goes to the very corner.</summary>
    [Theory]
    [InlineData(86, true)]
    [InlineData(70, false)]
    public void A_finger_turns_a_little_before_a_corner(double at, bool done) =>
        Assert.Equal(done, IsWritten([.. line, .. line.Reverse()], [(0, 0), (at, 0), (0, 0)]));

    const string digits = "0123456789",
        letters = "ابتثجحخدذرزسشصضطظعغفقكلمنهوي";

    /// <summary>Every letter at the beginning, in the middle and at the end of a word, and some real words.</summary>
    static readonly string[] words =
    [
        .. "بنيحسصطعفقكلمه".Select(letter => new string(letter, 3)),
        .. "باب بد بر بو أربعة ثلاثة خمسة ثمانية عشرة اثنان شمس غزال ملائكة سؤال ضوء إوز آلة ظل الأم ذهب كَتَبَ دُبٌّ".Split(' '),
        "بيت كبير",
    ];
    const string latin = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>A child's hand shakes, but it has to go the right way and to the end.</summary>
    [Fact]
    public void Everything_is_written_stroke_by_stroke_in_its_direction()
    {
        foreach (var character in (digits + letters + latin).Select(character => $"{character}").Concat(words))
        foreach (var way in Handwriting.Of(character, 0).Strokes)
        {
            List<Vec> shaky = [.. way.Select((point, i) => point + ((Vec)(0, 9)).Turned(i * 25))],
                backwards = [.. way.AsEnumerable().Reverse()],
                half = [.. way.Take(way.Count / 2)],
                beside = way.ConvertAll(point => point + (40, 40));
            Assert.True(IsWritten(way, shaky), $"{character} by a shaky hand");
            Assert.False(IsWritten(way, beside[..1]), $"{character} by a tap beside it");
            const double mark = 45; // dots and other small marks may be written in any direction
            if (way.Exists(point => (point - way[0]).Length > mark))
                Assert.False(IsWritten(way, backwards) || IsWritten(way, half) || IsWritten(way, way[..1]), $"{character} written wrongly");
        }
        Assert.Throws<FormatException>(() => Handwriting.Of("a+b", 0));
    }

    static bool IsWritten(List<Vec> way, List<Vec> finger)
    {
        var stroke = new Stroke(way);
        for (int i = 0; i < finger.Count; i++)
            stroke.Follow(finger[Math.Max(0, i - 1)], finger[i]);
        return stroke.IsDone;
    }

    void Ask(bool arabic, string answer)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        tables.Texts["q"] = new("أتتبّع الخط بإصبعي.", "Trace the line with your finger.");
        Terms.Use(tables);
        bank.Add(1, "22", () =>
            new SimpleQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true), 0, 1, [], answer, ".", ".", ".", ".", ".")
        );
        listed.Add((1, 1));
    }

    [AvaloniaTheory]
    [InlineData(true, "4!Fill")]
    [InlineData(false, "10!Line")]
    [InlineData(true, "ب!Fill")]
    [InlineData(true, "خمسة!Fill")]
    [InlineData(false, "five!Fill")]
    public void A_number_a_letter_or_a_word_is_written_stroke_by_stroke(bool arabic, string answer)
    {
        Ask(arabic, answer);
        var window = Start();
        var name = $"tracing-{answer[..^5]}";
        window.Save(name + "-1-open");
        Looks.AreFine(window);
        Assert.Equal("FALSE!0", main.currentAnswer!.getNoAnswerString());
        Assert.Equal("FALSE!0", main.currentAnswer.getStudentAnswer());

        TraceHalfAStroke();
        LeaveAndComeBack(window);
        Assert.True(main.HasAnswer);
        Trace(1);
        Assert.Equal("FALSE!1", main.currentAnswer.getStudentAnswer());
        window.Save(name + "-2-answered");
        LeaveAndComeBack(window);
        Assert.Equal((false, "FALSE!1"), Marked());
        Assert.Equal((false, "FALSE!1"), Marked());
        window.Save(name + "-3-wrong");
        Replay("NoAnswer", "0");
        window.Save(name + "-4-replayed-empty");

        Return("FALSE!0");
        window.Settle();
        var strokes = main.AnsParents!.Find<NumberOrWordWritingMgr>()!.Lines.Count();
        Trace(strokes);
        Assert.Equal((true, $"TRUE!{strokes}"), Marked());
        window.Save(name + "-5-right");
        Replay($"TRUE!{strokes}", "1");
        Assert.True(main.currentAnswer.getResult());

        void TraceHalfAStroke()
        {
            var writing = main.AnsParents!.Find<NumberOrWordWritingMgr>()!;
            var line = writing.Lines.First();
            window.DragAlong(writing.Object, [.. line.Take(line.Count / 2)]);
        }
        void Trace(int count)
        {
            var writing = main.AnsParents!.Find<NumberOrWordWritingMgr>()!;
            foreach (var line in writing.Lines.Take(count))
                window.DragAlong(writing.Object, line);
        }
    }

    [AvaloniaTheory]
    [InlineData("digits")]
    [InlineData("letters")]
    [InlineData("words")]
    [InlineData("latin")]
    public void Everything_looks_as_in_a_writing_book(string name)
    {
        var main = new TheMain();
        main.TakeOver();
        var (all, down, scale) = name switch
        {
            "words" => (words, 200, .14),
            "latin" => (OneByOne(latin), 150, .2),
            "digits" => (OneByOne(digits), 320, .32),
            _ => (OneByOne(letters), 320, .32),
        };
        var written = all.Select(Written).ToList();
        var window = TestWindow.Show(new Picture("Canvas") { Children = written });
        window.Save($"tracing-{name}");
        foreach (var writing in written)
            writing.Need<NumberOrWordWritingMgr>().drawUserCorrectAnswer(1);
        window.Save($"tracing-{name}-first-strokes");
        Looks.AreFine(window);

        static string[] OneByOne(string characters) => [.. characters.Select(character => $"{character}")];
        SceneObject Written(string text, int i)
        {
            var writing = Resources.Make("Prefabs/Number_Word_WritingObject");
            writing.At = Place.Held((0, 1), (0, 1), (i % 4 * 275, -i / 4 * down), (0, 0));
            writing.Need<NumberOrWordWritingMgr>().createCharShape(text, TracingMode.FILL);
            writing.Scale = (scale, scale);
            return writing;
        }
    }
}
