using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Shows a stage in a window: runs its frames and keeps a control for every object in sight.</summary>
public sealed class StageView : Control
{
    const double LongestFrame = .1;
    readonly Node top;
    readonly PointerInput pointer;
    readonly KeyInput keys;
    double scale = 1;
    Point corner;
    TimeSpan? lastFrame;

    public StageView(Stage stage)
    {
        Stage = stage;
        ClipToBounds = true;
        top = new Node(this, stage.Root) { ClipToBounds = true };
        VisualChildren.Add(top);
        LogicalChildren.Add(top);
        pointer = new PointerInput(this);
        keys = new KeyInput(this);
    }

    public Stage Stage { get; }
    /// <summary>Off: whoever made the view runs the stage's frames, as tests do.</summary>
    public bool RunsFrames { get; init; } = true;
    /// <summary>A height to keep, whatever the window's shape; tests use it.</summary>
    public double? CanvasHeight { get; set { field = value; InvalidateArrange(); } }

    // ---- frames

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (RunsFrames) TopLevel.GetTopLevel(this)!.RequestAnimationFrame(Tick);
    }

    void Tick(TimeSpan now)
    {
        if (TopLevel.GetTopLevel(this) is not { } window) return;
        Stage.Frame(Math.Min(LongestFrame, (now - (lastFrame ?? now)).TotalSeconds));
        lastFrame = now;
        Refresh();
        window.RequestAnimationFrame(Tick);
    }

    /// <summary>Copies into the controls what has changed on the stage.</summary>
    public void Refresh()
    {
        if (Stage.Root.Changes == Change.None) return;
        top.Update(parentResized: false);
        keys.CoverBelowPopup();
        if (Stage.NextFocus?.View is Node next && next.TakeFocus()) Stage.NextFocus = null;
        InvalidateVisual(); // the ground beside the canvas follows the scene's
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
        scale = Math.Max(.01, Math.Min(room.Width / Stage.CanvasWidth, room.Height / lowest));
        var height = Math.Min(room.Height / scale, greatest);
        corner = new((room.Width - Stage.CanvasWidth * scale) / 2, (room.Height - height * scale) / 2);
        Stage.Root.Size = (Stage.CanvasWidth, height);
        top.ShowAt(Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(corner.X, corner.Y));
        Refresh();
        top.Arrange(new Rect(0, 0, Stage.CanvasWidth, height));
        return room;
    }

    /// <summary>From the canvas, where y grows upwards, to a point of this control.</summary>
    public Point ToView(Vec place) => new(corner.X + place.X * scale, corner.Y + (Stage.Root.Height - place.Y) * scale);
    public Vec ToCanvas(Point point) => ((point.X - corner.X) / scale, Stage.Root.Height - (point.Y - corner.Y) / scale);

    /// <summary>Beside the canvas the scene's own ground goes on, and what lies over it from edge to edge.</summary>
    public override void Render(DrawingContext context)
    {
        context.FillRectangle(Brushes.Find(Stage.Scene is Picture { Colour: not "" } scene ? scene.Colour : "#FFFFFF")!, new Rect(Bounds.Size));
        if (corner == default) return;
        foreach (var picture in Stage.Root.All<Picture>(shownOnly: true).Where(picture => picture.FillsWindow))
            using (context.PushOpacity(picture.Opacity * (picture.Above<CanvasGroup>()?.Opacity ?? 1))) context.FillRectangle(Brushes.Find(picture.Colour)!, Band(picture));
    }
    /// <summary>The picture's height over the whole width; where it touches the canvas's edge it reaches the window's.</summary>
    Rect Band(Picture picture)
    {
        double top = ToView(picture.ToScreen((0, picture.Height * (1 - picture.Pivot.Y)))).Y, bottom = ToView(picture.ToScreen((0, -picture.Height * picture.Pivot.Y))).Y;
        if (top <= corner.Y + 1) top = 0;
        if (bottom >= Bounds.Height - corner.Y - 1) bottom = Bounds.Height;
        return new(0, top, Bounds.Width, bottom - top);
    }
}
