using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Shows a stage in a window: runs its frames and keeps a control for every object in sight.</summary>
public sealed class StageView : Control
{
    readonly Node top;
    readonly KeyInput keys;
    double scale = 1;
    Size room;
    Point corner;
    bool fillsWindow;
    List<(string Colour, double Opacity, Rect Area)> backgrounds = [];

    public StageView(Stage stage)
    {
        Stage = stage;
        ClipToBounds = true;
        top = new Node(this, stage.Root) { ClipToBounds = true };
        VisualChildren.Add(top);
        LogicalChildren.Add(top);
        _ = new PointerInput(this);
        keys = new KeyInput(this);
    }

    public Stage Stage { get; }

    /// <summary>The last thing that the user touched was a key, not the mouse.</summary>
    internal bool UsesKeys { get; set; }

    /// <summary>Off: whoever made the view runs the stage's frames, as tests do.</summary>
    public bool RunsFrames { get; init; } = true;

    /// <summary>A height to keep, whatever the window's shape; tests use it.</summary>
    public double? CanvasHeight
    {
        get;
        set
        {
            field = value;
            InvalidateArrange();
        }
    }

    // ---- frames

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (RunsFrames)
            FrameLoop.Begin(this);
    }

    /// <summary>Copies into the controls what has changed on the stage, if anything has.</summary>
    public bool Refresh()
    {
        if (Stage.Root.Changes == Change.None)
            return false;
        top.Update(parentResized: false);
        keys.CoverBelowPopup();
        if (Stage.EndsFocus)
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
        Stage.EndsFocus = false;
        if (Stage.NextFocus?.View is Node next && next.TakeFocus())
            Stage.NextFocus = null;
        ShowBackgrounds();
        return true;
    }

    // ---- the canvas in the window

    protected override Size MeasureOverride(Size available)
    {
        top.Measure(Size.Infinity);
        return default;
    }

    protected override Size ArrangeOverride(Size room)
    {
        var (lowest, greatest) = CanvasHeight is { } kept ? (kept, kept) : (Stage.LowestHeight, Stage.GreatestHeight);
        this.room = room;
        scale = Math.Max(.01, Snapped(Math.Min(room.Width, room.Height / lowest * Stage.CanvasWidth)) / Stage.CanvasWidth);
        var height = Math.Min(room.Height, Snapped(greatest * scale)) / scale;
        corner = new(Snapped((room.Width - Stage.CanvasWidth * scale) / 2), Snapped((room.Height - height * scale) / 2));
        fillsWindow = Stage.CanvasWidth * scale > room.Width - .01 && height * scale > room.Height - .01;
        Stage.Root.Size = (Stage.CanvasWidth, height);
        top.ShowAt(Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(corner.X, corner.Y));
        Refresh();
        top.Arrange(new Rect(0, 0, Stage.CanvasWidth, height));
        ShowBackgrounds();
        return room;
    }

    /// <summary>The canvas begins and ends with whole pixels of the screen, or a seam would show beside it.</summary>
    double Snapped(double length)
    {
        var pixels = TopLevel.GetTopLevel(this)?.RenderScaling ?? 1;
        return Math.Floor(length * pixels + 1e-6) / pixels;
    }

    /// <summary>From the canvas, where y grows upwards, to a point of this control.</summary>
    public Point ToView(Vec place) => new(corner.X + place.X * scale, corner.Y + (Stage.Root.Height - place.Y) * scale);

    public Vec ToCanvas(Point point) => ((point.X - corner.X) / scale, Stage.Root.Height - (point.Y - corner.Y) / scale);

    /// <summary>Paints the window beside the canvas, with the scene's background and with pictures that fill the window.</summary>
    public override void Render(DrawingContext context)
    {
        foreach (var (colour, opacity, area) in backgrounds)
            using (context.PushOpacity(opacity))
                context.FillRectangle(Brushes.Find(colour)!, area);
    }

    /// <summary>Painting the background paints the whole window, so it happens only when the background has changed.</summary>
    void ShowBackgrounds()
    {
        var now = Backgrounds().ToList();
        if (now.SequenceEqual(backgrounds))
            return;
        backgrounds = now;
        InvalidateVisual();
    }

    IEnumerable<(string Colour, double Opacity, Rect Area)> Backgrounds()
    {
        yield return (Stage.Scene is Picture { Colour: not "" } scene ? scene.Colour : "#FFFFFF", 1, new Rect(room));
        if (fillsWindow)
            yield break;
        foreach (var picture in Stage.Root.All<Picture>(shownOnly: true).Where(picture => picture.FillsWindow))
            yield return (picture.Colour, picture.Opacity * (picture.Closest<CanvasGroup>()?.Opacity ?? 1), Band(picture));
    }

    /// <summary>The picture's height over the whole width; where it touches the canvas's edge it reaches the window's.</summary>
    Rect Band(Picture picture)
    {
        double top = ToView(picture.ToScreen((0, picture.Height * (1 - picture.Pivot.Y)))).Y,
            bottom = ToView(picture.ToScreen((0, -picture.Height * picture.Pivot.Y))).Y;
        if (top <= corner.Y + 1)
            top = 0;
        if (bottom >= room.Height - corner.Y - 1)
            bottom = room.Height;
        return new(0, top, room.Width, bottom - top);
    }
}
