namespace Vantoq.Runtime;

/// <summary>A rectangle whose content the user can scroll up and down.</summary>
public class ScrollView : Picture
{
    /// <summary>The parent of everything that scrolls, such as a list's rows.</summary>
    public SceneObject Content { get; }

    /// <summary>Raised when the content has been scrolled.</summary>
    public Listeners Scrolled { get; } = new();

    /// <summary>Whether the scroll bar is on the left side, as in Arabic, and not on the right.</summary>
    public bool IsRightToLeft { get; init; }

    /// <summary>The distance from the view's edge to the scroll bar inside it. With a negative distance the bar is outside the view.</summary>
    public double ScrollBarInset { get; init; } = 6;

    public ScrollView(string name = "", params Component[] contentComponents)
        : base(name) =>
        Content = Add(
            new SceneObject("Content")
            {
                AnchorMin = (0, 1),
                AnchorMax = (1, 1),
                Pivot = (.5, 1),
                Size = (0, 0),
                Components = contentComponents,
            }
        );

    /// <summary>The views above and below this one that scroll together with it: the upper view's content scrolls first.</summary>
    ScrollView? leadingView,
        followingView;

    /// <summary>
    /// Joins this view to one above it, so that both scroll as one: first the upper view's content disappears, then this view's content scrolls.
    /// </summary>
    /// <param name="leading">The upper view, which shrinks while its content disappears.</param>
    /// <param name="scrollOffset">How far both views are scrolled at first.</param>
    public void ScrollAfter(ScrollView leading, double scrollOffset = 0)
    {
        (leadingView, leading.followingView) = (leading, this);
        leading.Attach(new ShrinkToVisibleContent { FitsHeightToChildren = true });
        SetScrollOffset(Math.Min(scrollOffset, leading.Content.Size.Y));
    }

    public bool CanScroll => followingView?.CanScroll ?? LeadingViewOffset + HiddenHeight > 0;
    internal bool HasScrollBar => followingView == null && HiddenHeight > 0;

    /// <summary>How far the content is scrolled from its top, together with the content of a joined upper view.</summary>
    public double ScrollOffset => LeadingViewOffset + Content.Position.Y;
    double LeadingViewOffset => leadingView?.Content.Position.Y ?? 0;

    /// <summary>How much taller the content is than the view; 0 if the content fits.</summary>
    double HiddenHeight
    {
        get
        {
            UpdateContentHeight();
            return Math.Max(0, Content.Size.Y - Size.Y);
        }
    }

    /// <summary>Overridden by views that compute the height of their content themselves, without a layout.</summary>
    protected virtual void UpdateContentHeight() { }

    /// <summary>The scroll position as a share: 1 at the content's top, 0 at its bottom.</summary>
    public double VerticalPosition
    {
        get => HiddenHeight == 0 ? 1 : 1 - Content.Position.Y / HiddenHeight;
        set => SetScrollOffset(LeadingViewOffset + (1 - Math.Clamp(value, 0, 1)) * HiddenHeight);
    }

    public void ScrollBy(double distance) => ScrollTo((followingView ?? this).ScrollOffset + distance);

    void ScrollTo(double offset)
    {
        var lastView = followingView ?? this;
        lastView.SetScrollOffset(Math.Clamp(offset, 0, lastView.LeadingViewOffset + lastView.HiddenHeight));
    }

    /// <summary>Scrolls just as far as needed to make an object in this view visible.</summary>
    public void ScrollIntoView(SceneObject target)
    {
        const double margin = 30;
        double hiddenAbove = EdgeOnScreen(target, 1) + margin - EdgeOnScreen(this, 1),
            hiddenBelow = EdgeOnScreen(this, 0) + margin - EdgeOnScreen(target, 0);
        if (hiddenAbove > 0)
            ScrollTo(ScrollOffset - hiddenAbove);
        else if (hiddenBelow > 0)
            ScrollTo(ScrollOffset + hiddenBelow);

        // the screen's y of an object's lower edge (0) or upper edge (1)
        static double EdgeOnScreen(SceneObject edgeOwner, double heightFraction) =>
            edgeOwner.ToScreen((0, edgeOwner.Height * (heightFraction - edgeOwner.Pivot.Y))).Y;
    }

    void SetScrollOffset(double offset)
    {
        if (ScrollOffset == offset)
            return;
        var leadingOffset = Math.Min(offset, leadingView?.Content.Size.Y ?? 0);
        leadingView?.Content.Position = (leadingView.Content.Position.X, leadingOffset);
        Content.Position = (Content.Position.X, offset - leadingOffset);
        Scrolled.Notify();
    }

    /// <summary>Makes a scroll view as high as the part of its content that hasn't been scrolled away.</summary>
    sealed class ShrinkToVisibleContent : Layout
    {
        SceneObject Content => ((ScrollView)Owner).Content;

        protected override double ArrangeChildren(Vec size, bool movesChildren) =>
            Math.Max(0, Content.DesiredSize(size.X).Y - Content.Position.Y);
    }
}
