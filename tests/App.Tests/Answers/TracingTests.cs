/*
 * Checks writing with a finger, from one stroke up to a whole number. The first test feeds moves
 * straight into a Stroke. The second puts a question into the bank with Ask, drags along the
 * strokes in a window, and uses Return, Marked and Replay from AnswerTest to leave, mark and show
 * the answer again. The last one saves pictures of the ten digits to look at.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Tests;

namespace Vantoq.App.Tests;

public sealed class TracingTests : AnswerTest
{
    /// <summary>
    /// 41 points, 2.5 apart, from (0,0) to (100,0).
    /// </summary>
    static readonly Vec[] line = [.. Enumerable.Range(0, 41).Select(i => new Vec(i * 2.5, 0))];

    /// <summary>
    /// The finger has to begin at the start, stay near the line and reach the end. Being 12 off is
    /// still near, 60 is not, and going back on the way does no harm.
    /// </summary>
    [Theory]
    [InlineData("along it", "0,0 50,5 100,0", true)]
    [InlineData("a little beside it", "0,10 60,-12 100,10", true)]
    [InlineData("up and down again", "0,0 60,0 20,0 100,0", true)]
    [InlineData("from its middle", "50,0 100,0", false)]
    [InlineData("backwards", "100,0 40,0", false)]
    [InlineData("half of it", "0,0 50,0", false)]
    [InlineData("a shortcut", "0,0 10,60 90,60 100,0", false)]
    [InlineData("a tap", "0,0 0,0", false)]
    public void A_finger_follows_a_line(string way, string finger, bool done)
    {
        var stroke = new Stroke(line);
        Vec[] places = [.. finger.Split(' ').Select(place => place.Split(',')).Select(xy => new Vec(double.Parse(xy[0]), double.Parse(xy[1])))];
        // Each place is paired with the next, so three places make two moves and "0,0 0,0" makes
        // one move without length.
        foreach (var (from, to) in places.Zip(places.Skip(1))) stroke.Follow(from, to);
        Assert.True(done == stroke.IsDone, way);
    }

    void Ask(bool arabic, string answer)
    {
        Language.Choose(arabic);
        var tables = ContentTables.Read(Content.Folder);
        tables.Texts["q"] = new("أكتب العدد بإصبعي.", "Write the number with your finger.");
        Terms.Use(tables);
        // The question is made only when the bank calls this lambda, so the language and the term
        // "q" have to be set by then.
        bank.Add(1, "22", () => new SimpleQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true), 0, 1, [], answer, ".", ".", ".", ".", "."));
        listed.Add((1, 1));
    }

    [AvaloniaTheory]
    [InlineData(true, "4!Fill")]
    [InlineData(false, "10!Line")]
    public void A_number_is_written_stroke_by_stroke(bool arabic, string answer)
    {
        Ask(arabic, answer);
        var window = Start();
        // Cuts off "!Fill" or "!Line", both five characters long: "10!Line" gives "tracing-10".
        var name = $"tracing-{answer[..^5]}";
        window.Save(name + "-1-open");
        Looks.AreFine(window);
        Assert.Equal("FALSE!0", main.currentAnswer!.getNoAnswerString());
        // Before the "!" stands whether the number is complete, after it how many strokes are
        // written.
        Assert.Equal("FALSE!0", main.currentAnswer.getStudentAnswer());

        Trace(1);
        Assert.Equal("FALSE!1", main.currentAnswer.getStudentAnswer());
        window.Save(name + "-2-answered");
        Return("FALSE!1");
        Assert.Equal((false, "FALSE!1"), Marked());
        // Marked a second time because marking must not change the answer.
        Assert.Equal((false, "FALSE!1"), Marked());
        window.Save(name + "-3-wrong");
        Replay("NoAnswer", "0");
        window.Save(name + "-4-replayed-empty");

        // Comes back with no stroke written, so that the two traced next complete the number: both
        // 4 and 10 count two strokes here.
        Return("FALSE!0");
        window.Settle();
        Trace(2);
        Assert.Equal((true, "TRUE!2"), Marked());
        window.Save(name + "-5-right");
        Replay("TRUE!2", "1");
        Assert.True(main.currentAnswer.getResult());

        void Trace(int strokes)
        {
            // Looked up at each call, because Rebuild clears the answer's controls and prepares
            // them again.
            var writing = main.AnsParents!.Find<NumberOrWordWritingMgr>()!;
            foreach (var line in writing.Lines.Take(strokes)) window.DragAlong(writing.Object, line);
        }
    }

    [AvaloniaFact]
    public void Every_digit_looks_like_one()
    {
        var main = new TheMain();
        main.TakeOver();
        var digits = Enumerable.Range(0, 10).Select(digit =>
        {
            var writing = Resources.Make("Prefabs/Number_Word_WritingObject");
            // Four digits to a row, 275 apart, with rows 400 apart: 6 is in column 2 of row 1, at
            // (560, -420).
            writing.At = Place.Held((0, 1), (0, 1), (10 + digit % 4 * 275, -20 - digit / 4 * 400), (0, 0));
            writing.Need<NumberOrWordWritingMgr>().createCharShape($"{digit}", TracingMode.FILL);
            writing.Scale = (.48, .48);
            return writing;
        }).ToList();
        var window = Screens.Show(new Picture("Canvas") { Children = digits });
        window.Save("tracing-digits");
        foreach (var digit in digits) digit.Need<NumberOrWordWritingMgr>().drawUserCorrectAnswer(1);
        window.Save("tracing-digits-first-strokes");
    }
}
