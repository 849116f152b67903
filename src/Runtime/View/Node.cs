using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Rendering;

namespace Vantoq.Runtime;

/// <summary>The window's control for one scene object. It draws the object, and contains the controls of the object's children.</summary>
sealed class Node : Control, ICustomHitTest
{
    const double PressedOpacity = .75,
        DisabledOpacity = .5;

    readonly StageView view;
    readonly MatrixTransform transform = new();
    readonly FieldBox? fieldBox;
    readonly ScrollFrame? scrollFrame;
    LaidOutText? textLayout;
    ShapeMask? shapeMask;
    Size size;
    bool acceptsInput = true;

    public Node(StageView view, SceneObject sceneObject)
    {
        (this.view, SceneObject) = (view, sceneObject);
        sceneObject.ViewControl = this;
        UseLayoutRounding = false;
        RenderTransformOrigin = RelativePoint.TopLeft;
        RenderTransform = transform;
        if (sceneObject is InputField field)
            AddControl(fieldBox = new FieldBox(field), 0);
        if (sceneObject is ScrollView scrollView)
            AddControl(scrollFrame = new ScrollFrame(scrollView), 0);
    }

    public SceneObject SceneObject { get; }

    /// <summary>Whether the pointer is holding this button down.</summary>
    public bool IsHeldDown
    {
        get;
        set
        {
            field = value;
            UpdateState();
        }
    }

    /// <summary>Whether a popup covers this control, which then gets no keys and no focus.</summary>
    public bool IsCovered
    {
        get;
        set
        {
            field = value;
            UpdateState();
        }
    }

    // Whether this control itself gets a click at the point. IsHitTestVisible would disable the children, too.
    public bool HitTest(Point point)
    {
        if (!acceptsInput || SceneObject is not Picture { AcceptsClicks: true } picture || !new Rect(size).Contains(point))
            return false;
        return !picture.AcceptsClicksOnlyOnShape || (shapeMask ??= new ShapeMask(picture, size)).IsDrawnAt(point);
    }

    // ---- updating the control from its object

    /// <summary>Shows the pending changes of the object and its descendants.</summary>
    public void Update(bool parentResized)
    {
        SceneObject.Arrange();
        var changes = SceneObject.PendingChanges;
        var wasResized = (parentResized || HasChanged(Change.Placement)) && UpdatePlacement();
        if (!IsVisible)
        {
            SceneObject.PendingChanges = changes & ~Change.Placement; // a hidden object's other changes stay pending until the object is shown
            return;
        }
        SceneObject.PendingChanges = Change.None;
        if (HasChanged(Change.Appearance))
            Redraw();
        if (HasChanged(Change.Placement | Change.Appearance))
            UpdateState();
        if (HasChanged(Change.Children) || ContainingScrollView != null)
            UpdateChildNodes();
        scrollFrame?.InvalidateVisual();
        foreach (var child in SceneObject.Children)
            if (child.ViewControl is Node node && (wasResized || child.PendingChanges != Change.None))
                node.Update(wasResized);

        bool HasChanged(Change kinds) => (changes & kinds) != 0;
    }

    /// <summary>Gives the control the object's position, size and visibility. Returns whether the size has changed.</summary>
    bool UpdatePlacement()
    {
        IsVisible = SceneObject.Active;
        if (!IsVisible)
            return false; // a hidden object's size is updated when the object is shown again
        if (SceneObject.Parent is { } parent)
            SetTransform(TransformIn(parent));
        var newSize = new Size(ValidLength(SceneObject.Size.X), ValidLength(SceneObject.Size.Y));
        if (newSize == size)
            return false;
        size = newSize;
        if (SceneObject is ScrollView scrollView)
            Clip = new RectangleGeometry(ScrollFrame.VisibleArea(scrollView, size), scrollView.CornerRadius, scrollView.CornerRadius);
        InvalidateMeasure();
        Redraw();
        return true;
    }

    /// <summary>Returns 0 for negative, infinite and undefined lengths, with which the toolkit would stop laying out the window.</summary>
    static double ValidLength(double length) => double.IsFinite(length) ? Math.Max(0, length) : 0;

    public void SetTransform(Matrix matrix) => transform.Matrix = matrix;

    /// <summary>The object's position, scale and rotation in its parent, as a matrix of the toolkit, where y grows downwards.</summary>
    Matrix TransformIn(SceneObject parent)
    {
        var (size, pivot, scale) = (SceneObject.Size, SceneObject.Pivot, SceneObject.Scale);
        var pivotInParent = SceneObject.LocalPosition + parent.Size * parent.Pivot;
        return Matrix.CreateTranslation(-pivot.X * size.X, -(1 - pivot.Y) * size.Y)
            * Matrix.CreateScale(scale.X, scale.Y)
            * Matrix.CreateRotation(-SceneObject.Rotation * Math.PI / 180)
            * Matrix.CreateTranslation(pivotInParent.X, parent.Size.Y - pivotInParent.Y);
    }

    void Redraw()
    {
        textLayout?.Dispose();
        (textLayout, shapeMask) = (null, null);
        fieldBox?.Update();
        InvalidateVisual();
    }

    /// <summary>Updates what depends on whether the object is disabled, held down or covered: its opacity and its input.</summary>
    void UpdateState()
    {
        IsEnabled = !IsCovered;
        var group = SceneObject.Get<CanvasGroup>();
        var stateOpacity =
            SceneObject is Button { Interactable: false, FadesWhenDisabled: true } ? DisabledOpacity
            : IsHeldDown ? PressedOpacity
            : 1;
        Opacity = (group?.Opacity ?? 1) * stateOpacity;
        UpdateInput(group != null);
    }

    /// <summary>Updates whether the control accepts clicks and the focus. If its object has a canvas group, the children are updated, too.</summary>
    void UpdateInput(bool includesChildren)
    {
        acceptsInput = SceneObject.AcceptsInput;
        Focusable = acceptsInput && SceneObject is Button { Interactable: true, IsTabStop: true };
        if (fieldBox != null)
            fieldBox.IsEnabled = acceptsInput;
        if (includesChildren)
            foreach (var child in VisualChildren.OfType<Node>())
                child.UpdateInput(includesChildren);
    }

    // ---- children

    /// <summary>
    /// Up to this distance outside of a scroll view's visible part, objects still have controls, so that the Tab key can reach them.
    /// </summary>
    const double TabReach = 1200;

    /// <summary>The scroll view whose content this object is; null for other objects.</summary>
    ScrollView? ContainingScrollView =>
        SceneObject.Parent is ScrollView scrollView && scrollView.Content == SceneObject ? scrollView : null;

    /// <summary>
    /// Creates and removes controls for the object's children, and sorts them by their tab index, because the Tab key follows this order.
    /// </summary>
    void UpdateChildNodes()
    {
        var firstChildIndex = fieldBox == null ? 0 : 1;
        var neededChildren = SceneObject.Children.Where(NeedsNode).OrderBy(child => (child as InputField)?.TabIndex ?? 0).ToList();
        for (int i = VisualChildren.Count - 1; i >= firstChildIndex; i--)
            if (VisualChildren[i] is Node node && (node.SceneObject.Parent != SceneObject || !NeedsNode(node.SceneObject)))
                RemoveNode(node);
        for (int i = 0; i < neededChildren.Count; i++)
        {
            var node = neededChildren[i].ViewControl as Node ?? new Node(view, neededChildren[i]);
            // removes the control in this node's place, because moving the node itself would take the focus from the node
            while (
                NodeAt(i) is Node { IsKeyboardFocusWithin: false } displaced
                && displaced != node
                && (node.IsKeyboardFocusWithin || NodeAt(i + 1) == node)
            )
                RemoveControl(displaced);
            if (NodeAt(i) == node)
                continue;
            (node.Parent as Node)?.RemoveControl(node);
            AddControl(node, firstChildIndex + i);
        }

        Visual? NodeAt(int index) => VisualChildren.ElementAtOrDefault(firstChildIndex + index);
    }

    /// <summary>Whether a child needs a control: it is visible, and not too far outside of a scroll view's visible part.</summary>
    bool NeedsNode(SceneObject child)
    {
        if (!child.Active)
            return child.ViewControl != null; // a hidden child keeps its control, but gets none before it is first shown
        if (ContainingScrollView is not { } scrollView)
            return true;
        double viewTop = -SceneObject.Position.Y,
            childTop = child.Position.Y + (1 - child.Pivot.Y) * child.Size.Y,
            childBottom = child.Position.Y - child.Pivot.Y * child.Size.Y;
        return childTop >= viewTop - scrollView.Size.Y - TabReach && childBottom <= viewTop + TabReach;
    }

    void AddControl(Control child, int index)
    {
        VisualChildren.Insert(index, child);
        LogicalChildren.Add(child);
        InvalidateMeasure();
    }

    void RemoveControl(Control child)
    {
        VisualChildren.Remove(child);
        LogicalChildren.Remove(child);
    }

    void RemoveNode(Node node)
    {
        RemoveControl(node);
        node.DetachFromObject();
    }

    /// <summary>Separates the objects of this control and its descendants from their controls, which are no longer used.</summary>
    void DetachFromObject()
    {
        SceneObject.ViewControl = null;
        SceneObject.PendingChanges = Change.All;
        textLayout?.Dispose();
        foreach (var child in VisualChildren.OfType<Node>())
            child.DetachFromObject();
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var child in VisualChildren.OfType<Control>())
            child.Measure(child is Node ? Size.Infinity : size);
        return size;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        foreach (var child in VisualChildren.OfType<Control>())
            child.Arrange(new Rect(child is Node node ? node.size : size));
        return size;
    }

    // ---- drawing

    public override void Render(DrawingContext context)
    {
        if (SceneObject is Text text)
            using (context.PushOpacity(text.Opacity))
                (textLayout ??= LaidOutText.Create(text, text.Size)).Draw(context, size);
        else if (SceneObject is Picture { IsDrawn: true } picture)
            using (context.PushOpacity(picture.Opacity))
                PictureRenderer.Draw(context, picture, size);
        if (HasFocusRing)
            context.DrawRectangle(null, focusRingPen, new Rect(size).Inflate(FocusRingGap), FocusRingRadius, FocusRingRadius);
    }

    // ---- focus and focus ring

    /// <summary>
    /// Gives this control the focus. Returns false if the control can't have the focus now. A button shows its focus ring only after keyboard input.
    /// </summary>
    public bool FocusControl() =>
        fieldBox?.FocusForTyping() ?? Focus(view.IsUsingKeyboard ? NavigationMethod.Directional : NavigationMethod.Unspecified);

    static readonly IPen focusRingPen = new Pen(BrushCache.FromColour("#0779AC"), 8);

    /// <summary>The distance between the object's edge and its focus ring: 0 for fields, where the ring covers the border.</summary>
    double FocusRingGap =>
        fieldBox != null ? 0
        : SceneObject is Button button ? button.FocusRingGap
        : 8;
    double FocusRingRadius => SceneObject is Picture picture ? Math.Max(0, picture.CornerRadius + FocusRingGap) : 0;
    bool HasFocusRing
    {
        get;
        set
        {
            field = value;
            InvalidateVisual();
        }
    }

    /// <summary>Shows the focus ring, for buttons only if the focus came by a key. In this case, also scrolls to the object.</summary>
    protected override void OnGotFocus(FocusChangedEventArgs e)
    {
        base.OnGotFocus(e);
        var isKeyboardFocus =
            (e.Source == this || e.Source == fieldBox) && e.NavigationMethod is (NavigationMethod.Tab or NavigationMethod.Directional);
        HasFocusRing = fieldBox != null || isKeyboardFocus;
        if (isKeyboardFocus)
            SceneObject.FindClosest<ScrollView>()?.ScrollIntoView(SceneObject);
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        HasFocusRing = false;
    }
}
