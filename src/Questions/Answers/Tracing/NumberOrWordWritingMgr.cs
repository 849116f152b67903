namespace Vantoq.Questions;

public enum TracingMode
{
    FILL,
    LINE,
}

/// <summary>A number, a letter or a word to be traced with the finger, stroke after stroke. Filled strokes are as broad as their way, lines are thin.</summary>
public sealed class NumberOrWordWritingMgr : Component, IDrawing, IPointerDown, IDrag
{
    const double Scale = 4.4,
        Margin = 26,
        Gap = 34,
        BroadWay = 20,
        WayOfWords = 13,
        ThinLine = 8;
    const string WayColour = "#D8E9F3";

    List<Stroke> strokes = [];
    TracingMode tracingMode;
    double breadth;
    string colour = Colours.Blue;
    Vec finger;

    public bool IsStopped { get; private set; }
    public int drawnPathsCount => strokes.Count(stroke => stroke.IsDone);
    public bool userCompletedWriting => strokes.TrueForAll(stroke => stroke.IsDone);
    Stroke? Next => strokes.Find(stroke => !stroke.IsDone);

    /// <summary>How far the next stroke has come already.</summary>
    public int Begun => Next?.Reached ?? 0;

    public static SceneObject Make() => new Picture { Colour = "", Components = [new NumberOrWordWritingMgr()] };

    public void createCharShape(string text, TracingMode mode)
    {
        var (lines, size) = Handwriting.Of(text, Gap);
        (strokes, tracingMode) = (lines.ConvertAll(line => new Stroke(line)), mode);
        breadth = text.Length > 1 && char.IsLetter(text[0]) ? WayOfWords : BroadWay; // or small loops would close
        Object.Size = (size + (2 * Margin, 2 * Margin)) * Scale;
        Redraw();
    }

    /// <summary>Draws the next strokes by itself, and a part of the one after them.</summary>
    public void drawUserCorrectAnswer(int count, int begun = 0)
    {
        foreach (var stroke in strokes.Take(count))
            stroke.Complete();
        Next?.Reached = begun;
        Redraw();
    }

    /// <summary>Shows whether it was written; nothing more can be drawn.</summary>
    public void Stop(Verdict verdict)
    {
        (IsStopped, colour) = (true, VerdictLook.Of(verdict).Edge);
        Object.Add(VerdictBadge.Make(verdict, 76));
        Redraw();
    }

    void Redraw() => Object.Need<Picture>().Drawing = this;

    // ---- the finger

    public void PointerDown(Pointer pointer) => Follow(finger = OnPaper(pointer), finger);

    public void Drag(Pointer pointer) => Follow(finger, finger = OnPaper(pointer));

    void Follow(Vec from, Vec to)
    {
        if (IsStopped || Next is not { } stroke)
            return;
        stroke.Follow(from, to);
        Redraw();
    }

    /// <summary>The finger's place in the units of the strokes.</summary>
    Vec OnPaper(Pointer pointer) =>
        (Object.FromScreen(pointer.Position) * (Vec)(1, -1) + Object.Size * .5) * (1 / Scale) - (Margin, Margin);

    /// <summary>The strokes as a finger draws them, measured from the middle.</summary>
    public IEnumerable<IReadOnlyList<Vec>> Lines =>
        strokes.Select(stroke =>
            stroke.Line.Select(point => ((point + (Margin, Margin)) * Scale - Object.Size * .5) * (Vec)(1, -1)).ToList()
        );

    // ---- how it looks

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        using var _ = canvas.Shift((Margin * Scale, Margin * Scale), 0, Scale, Scale);
        foreach (var stroke in strokes)
            canvas.Polygon(stroke.Line, "", WayColour, breadth, closed: false);
        var width = tracingMode == TracingMode.FILL ? breadth : ThinLine;
        foreach (var stroke in strokes)
            if (stroke.Reached > 0)
                canvas.Polygon([.. stroke.Line.Take(stroke.Reached + 1)], "", colour, width, closed: false);
        if (!IsStopped && Next is { } next)
            DrawWayAhead(canvas, next);
    }

    /// <summary>A dotted line for the rest of the stroke, a dot where the finger belongs, and an arrow for where it goes.</summary>
    static void DrawWayAhead(ICanvas canvas, Stroke stroke)
    {
        const int arrow = 7;
        if (stroke.Reached + 1 < stroke.Line.Count)
            canvas.Polygon([.. stroke.Line.Skip(stroke.Reached)], "", Colours.Blue, 1.5, closed: false, dashed: true);
        var at = stroke.Line[stroke.Reached];
        canvas.Ellipse(at, (7.5, 7.5), Colours.Orange, Colours.Card, 1.5);
        if (stroke.Reached + arrow >= stroke.Line.Count)
            return;
        Vec tip = stroke.Line[stroke.Reached + arrow],
            way = tip - stroke.Line[stroke.Reached + arrow - 2],
            along = way * (1 / way.Length),
            aside = (-along.Y, along.X);
        canvas.Polygon([tip + aside * 5, tip + along * 13, tip - aside * 5], Colours.Orange);
    }
}
