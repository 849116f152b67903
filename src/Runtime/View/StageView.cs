using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>The control that shows a stage in a window. It holds a <see cref="Node"/> for every visible object.</summary>
public sealed class StageView : Control
{
    readonly Node rootNode;
    readonly KeyInput keyInput;
    double scale = 1;
    Size viewSize;
    Point canvasTopLeft;
    bool canvasFillsView;

    /// <summary>The rectangles that are painted behind and beside the canvas.</summary>
    List<(string Colour, double Opacity, Rect Area)> backgrounds = [];

    public StageView(Stage stage)
    {
        Stage = stage;
        ClipToBounds = true;
        rootNode = new Node(this, stage.Root) { ClipToBounds = true };
        VisualChildren.Add(rootNode);
        LogicalChildren.Add(rootNode);
        _ = new PointerInput(this);
        keyInput = new KeyInput(this);
    }

    public Stage Stage { get; }

    /// <summary>Whether the user's last input was a key, and not a click.</summary>
    internal bool IsUsingKeyboard { get; set; }

    /// <summary>Whether the view runs the stage's frames. Tests switch this off, and run the frames themselves.</summary>
    public bool RunsFrames { get; init; } = true;

    /// <summary>If set, the canvas has this height whatever the window's size. For tests.</summary>
    public double? FixedCanvasHeight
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
            FrameLoop.StartAfterFirstPaint(this);
    }

    /// <summary>Brings the controls up to date with the stage's objects. Returns whether anything has changed.</summary>
    public bool Refresh()
    {
        if (Stage.Root.PendingChanges == Change.None)
            return false;
        rootNode.Update(parentResized: false);
        keyInput.UpdateCoveredNodes();
        if (Stage.IsFocusClearRequested)
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
        Stage.IsFocusClearRequested = false;
        if (Stage.RequestedFocus?.ViewControl is Node nextFocus && nextFocus.FocusControl())
            Stage.RequestedFocus = null;
        UpdateBackgrounds();
        return true;
    }

    // ---- the canvas in the window

    protected override Size MeasureOverride(Size availableSize)
    {
        rootNode.Measure(Size.Infinity);
        return default;
    }

    /// <summary>Computes the canvas's scale and height for the view's size, and centres the canvas in the view.</summary>
    protected override Size ArrangeOverride(Size finalSize)
    {
        var (minHeight, maxHeight) = FixedCanvasHeight is { } fixedHeight
            ? (fixedHeight, fixedHeight)
            : (Stage.MinCanvasHeight, Stage.MaxCanvasHeight);
        this.viewSize = finalSize;
        scale = Math.Max(
            .01,
            RoundDownToPixels(Math.Min(finalSize.Width, finalSize.Height / minHeight * Stage.CanvasWidth)) / Stage.CanvasWidth
        );
        var height = Math.Min(finalSize.Height, RoundDownToPixels(maxHeight * scale)) / scale;
        canvasTopLeft = new(
            RoundDownToPixels((finalSize.Width - Stage.CanvasWidth * scale) / 2),
            RoundDownToPixels((finalSize.Height - height * scale) / 2)
        );
        canvasFillsView = Stage.CanvasWidth * scale > finalSize.Width - .01 && height * scale > finalSize.Height - .01;
        Stage.Root.Size = (Stage.CanvasWidth, height);
        rootNode.SetTransform(Matrix.CreateScale(scale, scale) * Matrix.CreateTranslation(canvasTopLeft.X, canvasTopLeft.Y));
        Refresh();
        rootNode.Arrange(new Rect(0, 0, Stage.CanvasWidth, height));
        UpdateBackgrounds();
        return finalSize;
    }

    /// <summary>Rounds a length down to whole pixels of the screen. Without this, a thin line would be visible beside the canvas.</summary>
    double RoundDownToPixels(double length)
    {
        var pixelsPerUnit = TopLevel.GetTopLevel(this)?.RenderScaling ?? 1;
        return Math.Floor(length * pixelsPerUnit + 1e-6) / pixelsPerUnit;
    }

    /// <summary>Converts a point of the canvas, where y grows upwards, to a point of this control.</summary>
    public Point ToView(Vec canvasPoint) =>
        new(canvasTopLeft.X + canvasPoint.X * scale, canvasTopLeft.Y + (Stage.Root.Height - canvasPoint.Y) * scale);

    public Vec ToCanvas(Point point) => ((point.X - canvasTopLeft.X) / scale, Stage.Root.Height - (point.Y - canvasTopLeft.Y) / scale);

    /// <summary>
    /// Paints the parts of the window beside the canvas in the colours of the scene and of pictures that extend to the window's edges.
    /// </summary>
    public override void Render(DrawingContext context)
    {
        foreach (var (colour, opacity, area) in backgrounds)
            using (context.PushOpacity(opacity))
                context.FillRectangle(BrushCache.FromColour(colour)!, area);
    }

    /// <summary>Has the background painted again, but only if it has changed, because this repaints the whole window.</summary>
    void UpdateBackgrounds()
    {
        var newBackgrounds = FindBackgrounds().ToList();
        if (newBackgrounds.SequenceEqual(backgrounds))
            return;
        backgrounds = newBackgrounds;
        InvalidateVisual();
    }

    IEnumerable<(string Colour, double Opacity, Rect Area)> FindBackgrounds()
    {
        yield return (Stage.Scene is Picture { Colour: not "" } scene ? scene.Colour : "#FFFFFF", 1, new Rect(viewSize));
        if (canvasFillsView)
            yield break;
        foreach (var picture in Stage.Root.FindAll<Picture>(shownOnly: true).Where(picture => picture.ExtendsToWindowEdges))
            yield return (picture.Colour, picture.Opacity * (picture.FindClosest<CanvasGroup>()?.Opacity ?? 1), BackgroundBandOf(picture));
    }

    /// <summary>
    /// The rectangle to paint behind and beside a picture: as high as the picture, and as wide as the window. If the picture touches the canvas's
    /// upper or lower edge, the rectangle reaches to the window's edge.
    /// </summary>
    Rect BackgroundBandOf(Picture picture)
    {
        double top = ToView(picture.ToScreen((0, picture.Height * (1 - picture.Pivot.Y)))).Y,
            bottom = ToView(picture.ToScreen((0, -picture.Height * picture.Pivot.Y))).Y;
        if (top <= canvasTopLeft.Y + 1)
            top = 0;
        if (bottom >= viewSize.Height - canvasTopLeft.Y - 1)
            bottom = viewSize.Height;
        return new(0, top, viewSize.Width, bottom - top);
    }
}
