using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Rendering;

namespace Vantoq.Runtime;

/// <summary>One object's control: draws the object's look and holds the controls of its children.</summary>
sealed class Node : Control, ICustomHitTest
{
    const double PressedOpacity = .75,
        DisabledOpacity = .5;

    readonly StageView view;
    readonly MatrixTransform place = new();
    readonly FieldBox? box;
    readonly ScrollFrame? frame;
    LaidText? laid;
    ShapeMask? shape;
    Size size;
    bool takesInput = true;

    public Node(StageView view, SceneObject o)
    {
        (this.view, Object) = (view, o);
        o.View = this;
        UseLayoutRounding = false;
        RenderTransformOrigin = RelativePoint.TopLeft;
        RenderTransform = place;
        if (o is InputField field)
            Hold(box = new FieldBox(field), 0);
        if (o is ScrollView scroll)
            Hold(frame = new ScrollFrame(scroll), 0);
    }

    public SceneObject Object { get; }

    /// <summary>The pointer or a key holds this button down.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>A popup lies over it: no keys, no focus.</summary>
    public bool IsCovered
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    // Switching hit testing off would take the children along, so each node answers for its own rectangle only.
    public bool HitTest(Point point)
    {
        if (!takesInput || Object is not Picture { TakesClicks: true } picture || !new Rect(size).Contains(point))
            return false;
        return !picture.TakesClicksByShape || (shape ??= new ShapeMask(picture, size)).Covers(point);
    }

    // ---- bringing it up to date

    /// <summary>Shows what has changed here and below.</summary>
    public void Update(bool parentResized)
    {
        Object.Arrange();
        var change = Object.Changes;
        var resized = (parentResized || Has(Change.Place)) && Place();
        if (!IsVisible)
        {
            Object.Changes = change & ~Change.Place; // a hidden branch costs nothing until it is shown
            return;
        }
        Object.Changes = Change.None;
        if (Has(Change.Look))
            Redraw();
        if (Has(Change.Place | Change.Look))
            ShowState();
        if (Has(Change.Children) || Window != null)
            MatchChildren();
        frame?.InvalidateVisual();
        foreach (var child in Object.Children)
            if (child.View is Node node && (resized || child.Changes != Change.None))
                node.Update(resized);

        bool Has(Change kinds) => (change & kinds) != 0;
    }

    /// <summary>Puts the control where the object is. Returns whether its size changed.</summary>
    bool Place()
    {
        IsVisible = Object.Active;
        if (!IsVisible)
            return false; // it takes its new size when it is shown, and its parts hear of it then
        if (Object.Parent is { } parent)
            ShowAt(PlaceIn(parent));
        var now = new Size(Length(Object.Size.X), Length(Object.Size.Y));
        if (now == size)
            return false;
        size = now;
        if (Object is ScrollView scroll)
            Clip = new RectangleGeometry(ScrollFrame.Seen(scroll, size), scroll.Radius, scroll.Radius);
        InvalidateMeasure();
        Redraw();
        return true;
    }

    /// <summary>Impossible numbers give a length of 0. Otherwise nothing in the whole window would be laid out.</summary>
    static double Length(double length) => double.IsFinite(length) ? Math.Max(0, length) : 0;

    public void ShowAt(Matrix matrix) => place.Matrix = matrix;

    /// <summary>Here y grows downwards from the parent's upper left corner.</summary>
    Matrix PlaceIn(SceneObject parent)
    {
        var (own, pivot, scale) = (Object.Size, Object.Pivot, Object.Scale);
        var pin = Object.LocalPosition + parent.Size * parent.Pivot;
        return Matrix.CreateTranslation(-pivot.X * own.X, -(1 - pivot.Y) * own.Y)
            * Matrix.CreateScale(scale.X, scale.Y)
            * Matrix.CreateRotation(-Object.Rotation * Math.PI / 180)
            * Matrix.CreateTranslation(pin.X, parent.Size.Y - pin.Y);
    }

    void Redraw()
    {
        laid?.Dispose();
        (laid, shape) = (null, null);
        box?.Update();
        InvalidateVisual();
    }

    void ShowState()
    {
        IsEnabled = !IsCovered;
        var group = Object.Get<CanvasGroup>();
        var own =
            Object is Button { Interactable: false, FadesWhenOff: true } ? DisabledOpacity
            : IsHeld ? PressedOpacity
            : 1;
        Opacity = (group?.Opacity ?? 1) * own;
        ShowInput(group != null);
    }

    /// <summary>A canvas group decides for all below it.</summary>
    void ShowInput(bool below)
    {
        takesInput = Object.TakesInput;
        Focusable = takesInput && Object is Button { Interactable: true, IsTabStop: true };
        if (box != null)
            box.IsEnabled = takesInput;
        if (below)
            foreach (var child in VisualChildren.OfType<Node>())
                child.ShowInput(below);
    }

    // ---- children

    /// <summary>Tab leads to what has a control, so the next rows outside have one, too.</summary>
    const double ReachOfKeys = 1200;

    /// <summary>The scroll view through which this object's children are seen; only those in sight get controls.</summary>
    ScrollView? Window => Object.Parent is ScrollView scroll && scroll.Content == Object ? scroll : null;

    /// <summary>Gives every child a control, in the tree's order, or fields in their turn: Tab follows it.</summary>
    void MatchChildren()
    {
        var first = box == null ? 0 : 1;
        var wanted = Object.Children.Where(IsWanted).OrderBy(child => (child as InputField)?.TabIndex ?? 0).ToList();
        for (int i = VisualChildren.Count - 1; i >= first; i--)
            if (VisualChildren[i] is Node node && (node.Object.Parent != Object || !IsWanted(node.Object)))
                Drop(node);
        for (int i = 0; i < wanted.Count; i++)
        {
            var node = wanted[i].View as Node ?? new Node(view, wanted[i]);
            // whatever else stands in this place is taken out, because a node that is moved loses the focus
            while (At(i) is Node { IsKeyboardFocusWithin: false } gone && gone != node && (node.IsKeyboardFocusWithin || At(i + 1) == node))
                Release(gone);
            if (At(i) == node)
                continue;
            (node.Parent as Node)?.Release(node);
            Hold(node, first + i);
        }

        Visual? At(int place) => VisualChildren.ElementAtOrDefault(first + place);
    }

    bool IsWanted(SceneObject child)
    {
        if (!child.Active)
            return child.View != null; // made when it is first shown
        if (Window is not { } window)
            return true;
        double top = -Object.Position.Y,
            above = child.Position.Y + (1 - child.Pivot.Y) * child.Size.Y,
            below = child.Position.Y - child.Pivot.Y * child.Size.Y;
        return above >= top - window.Size.Y - ReachOfKeys && below <= top + ReachOfKeys;
    }

    void Hold(Control child, int index)
    {
        VisualChildren.Insert(index, child);
        LogicalChildren.Add(child);
        InvalidateMeasure();
    }

    void Release(Control child)
    {
        VisualChildren.Remove(child);
        LogicalChildren.Remove(child);
    }

    void Drop(Node node)
    {
        Release(node);
        node.Forget();
    }

    void Forget()
    {
        Object.View = null;
        Object.Changes = Change.All;
        laid?.Dispose();
        foreach (var child in VisualChildren.OfType<Node>())
            child.Forget();
    }

    protected override Size MeasureOverride(Size available)
    {
        foreach (var child in VisualChildren.OfType<Control>())
            child.Measure(child is Node ? Size.Infinity : size);
        return size;
    }

    protected override Size ArrangeOverride(Size room)
    {
        foreach (var child in VisualChildren.OfType<Control>())
            child.Arrange(new Rect(child is Node node ? node.size : size));
        return size;
    }

    // ---- look

    public override void Render(DrawingContext context)
    {
        if (Object is Text text)
            using (context.PushOpacity(text.Opacity))
                (laid ??= LaidText.Make(text, text.Size)).Draw(context, size);
        else if (Object is Picture { IsDrawn: true } picture)
            using (context.PushOpacity(picture.Opacity))
                PictureLook.Draw(context, picture, size);
        if (HasRing)
            context.DrawRectangle(null, RingPen, new Rect(size).Inflate(RingGap), RingRadius, RingRadius);
    }

    // ---- focus, and the ring around what has it

    /// <summary>Fails while the object can't be used. The ring is shown only to people who use the keyboard.</summary>
    public bool TakeFocus() => box?.TakeFocus() ?? Focus(view.UsesKeys ? NavigationMethod.Directional : NavigationMethod.Unspecified);

    static readonly IPen RingPen = new Pen(Brushes.Find("#0779AC"), 8);

    /// <summary>A field's ring takes the place of its edge; a button keeps its own look inside.</summary>
    double RingGap =>
        box != null ? 0
        : Object is Button button ? button.RingGap
        : 8;
    double RingRadius => Object is Picture picture ? Math.Max(0, picture.Radius + RingGap) : 0;
    bool HasRing
    {
        get;
        set
        {
            field = value;
            InvalidateVisual();
        }
    }

    /// <summary>A button that was clicked needs no focus ring.</summary>
    protected override void OnGotFocus(FocusChangedEventArgs e)
    {
        base.OnGotFocus(e);
        var byKey = (e.Source == this || e.Source == box) && e.NavigationMethod is (NavigationMethod.Tab or NavigationMethod.Directional);
        HasRing = box != null || byKey;
        if (byKey)
            Object.Closest<ScrollView>()?.BringIntoSight(Object);
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        HasRing = false;
    }
}
