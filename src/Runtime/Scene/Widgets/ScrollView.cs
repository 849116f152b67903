namespace Vantoq.Runtime;

/// <summary>Shows a part of its content, which the user moves.</summary>
public class ScrollView : Picture
{
    /// <summary>Holds the rows; as high as they are.</summary>
    public SceneObject Content { get; }

    /// <summary>Raised when the content has moved, for a "more below" mark, for example.</summary>
    public Listeners Scrolled { get; } = new();

    /// <summary>The scroll bar runs where lines end: on the left here, otherwise on the right.</summary>
    public bool RightToLeft { get; init; }

    /// <summary>How far inside its edge the scroll bar runs. Below zero it stands beside the rows and covers nothing of them.</summary>
    public double ScrollBarInset { get; init; } = 6;

    public ScrollView(string name = "", params Component[] layout)
        : base(name) =>
        Content = Add(
            new SceneObject("Content")
            {
                AnchorMin = (0, 1),
                AnchorMax = (1, 1),
                Pivot = (.5, 1),
                Size = (0, 0),
                Components = layout,
            }
        );

    ScrollView? first,
        next;

    /// <summary>
    /// Scrolls together with a view above this one: that one's content goes out of sight first and comes back last, and leaves its room to this view.
    /// </summary>
    /// <param name="down">How far the user had scrolled before.</param>
    public void Follow(ScrollView above, double down = 0)
    {
        (first, above.next) = (above, this);
        above.Attach(new Shrinking { FitHeight = true });
        MoveTo(Math.Min(down, above.Content.Size.Y));
    }

    public bool CanScroll => next?.CanScroll ?? Gone + Hidden > 0;
    internal bool HasScrollBar => next == null && Hidden > 0;

    /// <summary>How far the user has scrolled.</summary>
    public double ScrollOffset => Gone + Content.Position.Y;
    double Gone => first?.Content.Position.Y ?? 0;
    double Hidden
    {
        get
        {
            Measure();
            return Math.Max(0, Content.Size.Y - Size.Y);
        }
    }

    /// <summary>Gives the content its height, where no layout does that.</summary>
    protected virtual void Measure() { }

    /// <summary>1 at the content's top, 0 at its end.</summary>
    public double VerticalPosition
    {
        get => Hidden == 0 ? 1 : 1 - Content.Position.Y / Hidden;
        set => MoveTo(Gone + (1 - Math.Clamp(value, 0, 1)) * Hidden);
    }

    public void ScrollBy(double down) => ScrollTo((next ?? this).ScrollOffset + down);

    void ScrollTo(double down)
    {
        var last = next ?? this;
        last.MoveTo(Math.Clamp(down, 0, last.Gone + last.Hidden));
    }

    /// <summary>Scrolls as little as possible.</summary>
    public void BringIntoSight(SceneObject o)
    {
        const double margin = 30;
        double above = Edge(o, 1) + margin - Edge(this, 1),
            below = Edge(this, 0) + margin - Edge(o, 0);
        if (above > 0)
            ScrollTo(ScrollOffset - above);
        else if (below > 0)
            ScrollTo(ScrollOffset + below);

        static double Edge(SceneObject o, double at) => o.ToScreen((0, o.Height * (at - o.Pivot.Y))).Y;
    }

    void MoveTo(double down)
    {
        if (ScrollOffset == down)
            return;
        var gone = Math.Min(down, first?.Content.Size.Y ?? 0);
        first?.Content.Position = (first.Content.Position.X, gone);
        Content.Position = (Content.Position.X, down - gone);
        Scrolled.Raise();
    }

    /// <summary>Makes a view as high as what is still seen of its content.</summary>
    sealed class Shrinking : Layout
    {
        SceneObject Content => ((ScrollView)Object).Content;

        protected override double LayOut(Vec size, bool place) => Math.Max(0, Content.DesiredSize(size.X).Y - Content.Position.Y);
    }
}
