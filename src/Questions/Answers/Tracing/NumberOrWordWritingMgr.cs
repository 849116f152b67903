namespace Vantoq.Questions;

/// <summary>How the pupil's strokes are drawn: as wide as the pale guide, or as thin lines.</summary>
public enum TracingMode
{
    FILL,
    LINE,
}

/// <summary>A number, a letter or a word that the pupil traces with a finger, stroke after stroke, along a pale guide.</summary>
public sealed class NumberOrWordWritingMgr : Component, IDrawing, IPointerDown, IDragMove
{
    const double Scale = 4.4,
        Margin = 26,
        DigitGap = 34,
        WideGuideWidth = 20,
        WordGuideWidth = 13,
        ThinLineWidth = 8;
    const string GuideColour = "#D8E9F3";

    List<Stroke> strokes = [];
    TracingMode tracingMode;
    double guideWidth;
    string colour = Colours.Blue;
    Vec fingerPosition;

    public bool IsMarked { get; private set; }

    /// <summary>The number of finished strokes.</summary>
    public int drawnPathsCount => strokes.Count(stroke => stroke.IsDone);
    public bool userCompletedWriting => strokes.TrueForAll(stroke => stroke.IsDone);

    /// <summary>The first stroke that isn't finished.</summary>
    Stroke? CurrentStroke => strokes.Find(stroke => !stroke.IsDone);

    /// <summary>The index of the last point that the pupil has reached on the current stroke.</summary>
    public int ReachedPointIndex => CurrentStroke?.ReachedIndex ?? 0;

    public static SceneObject Make() => new Picture { Colour = "", Components = [new NumberOrWordWritingMgr()] };

    /// <summary>Shows a number, a letter or a word for the pupil to trace.</summary>
    public void createCharShape(string text, TracingMode mode)
    {
        var (strokePoints, size) = Handwriting.StrokesOf(text, DigitGap);
        (strokes, tracingMode) = (strokePoints.ConvertAll(points => new Stroke(points)), mode);
        guideWidth = text.Length > 1 && char.IsLetter(text[0]) ? WordGuideWidth : WideGuideWidth; // a wide guide would fill the small loops of letters in a word
        Owner.Size = (size + (2 * Margin, 2 * Margin)) * Scale;
        Redraw();
    }

    /// <summary>Draws the first strokes as finished, as many as "count" says, and the next stroke up to the given point.</summary>
    public void drawUserCorrectAnswer(int count, int reachedPointIndex = 0)
    {
        foreach (var stroke in strokes.Take(count))
            stroke.Complete();
        CurrentStroke?.ReachedIndex = reachedPointIndex;
        Redraw();
    }

    /// <summary>Shows whether the pupil's tracing is right, and locks it.</summary>
    public void Mark(Verdict verdict)
    {
        (IsMarked, colour) = (true, VerdictColours.For(verdict).Border);
        Owner.Add(VerdictBadge.Make(verdict, 76));
        Redraw();
    }

    void Redraw() => Owner.GetRequired<Picture>().Drawing = this;

    // ---- following the finger

    public void OnPointerDown(Pointer pointer) => Follow(fingerPosition = ToStrokeUnits(pointer), fingerPosition);

    public void OnDragMove(Pointer pointer) => Follow(fingerPosition, fingerPosition = ToStrokeUnits(pointer));

    void Follow(Vec start, Vec end)
    {
        if (IsMarked || CurrentStroke is not { } stroke)
            return;
        stroke.Follow(start, end);
        Redraw();
    }

    /// <summary>Converts the finger's position to the coordinates of the strokes.</summary>
    Vec ToStrokeUnits(Pointer pointer) =>
        (Owner.FromScreen(pointer.Position) * (Vec)(1, -1) + Owner.Size * .5) * (1 / Scale) - (Margin, Margin);

    /// <summary>The points of all strokes in the widget's own coordinates, measured from its centre.</summary>
    public IEnumerable<IReadOnlyList<Vec>> StrokesInWidget =>
        strokes.Select(stroke =>
            stroke.Points.Select(point => ((point + (Margin, Margin)) * Scale - Owner.Size * .5) * (Vec)(1, -1)).ToList()
        );

    // ---- drawing

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        using var _ = canvas.PushTransform((Margin * Scale, Margin * Scale), 0, Scale, Scale);
        foreach (var stroke in strokes)
            canvas.Polygon(stroke.Points, "", GuideColour, guideWidth, isClosed: false);
        var width = tracingMode == TracingMode.FILL ? guideWidth : ThinLineWidth;
        foreach (var stroke in strokes)
            if (stroke.ReachedIndex > 0)
                canvas.Polygon([.. stroke.Points.Take(stroke.ReachedIndex + 1)], "", colour, width, isClosed: false);
        if (!IsMarked && CurrentStroke is { } currentStroke)
            DrawGuide(canvas, currentStroke);
    }

    /// <summary>
    /// Shows how to go on: a dashed line for the rest of the stroke, a dot where the finger should touch, and an arrow for the direction.
    /// </summary>
    static void DrawGuide(ICanvas canvas, Stroke stroke)
    {
        const int arrowDistance = 7;
        if (stroke.ReachedIndex + 1 < stroke.Points.Count)
            canvas.Polygon([.. stroke.Points.Skip(stroke.ReachedIndex)], "", Colours.Blue, 1.5, isClosed: false, isDashed: true);
        var position = stroke.Points[stroke.ReachedIndex];
        canvas.Ellipse(position, (7.5, 7.5), Colours.Orange, Colours.CardBackground, 1.5);
        if (stroke.ReachedIndex + arrowDistance >= stroke.Points.Count)
            return;
        Vec tip = stroke.Points[stroke.ReachedIndex + arrowDistance],
            direction = tip - stroke.Points[stroke.ReachedIndex + arrowDistance - 2],
            unitDirection = direction * (1 / direction.Length),
            sideways = (-unitDirection.Y, unitDirection.X);
        canvas.Polygon([tip + sideways * 5, tip + unitDirection * 13, tip - sideways * 5], Colours.Orange);
    }
}
