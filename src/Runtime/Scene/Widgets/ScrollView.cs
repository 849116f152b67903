namespace Vantoq.Runtime;

/// <summary>Shows a part of its content, which the user moves.</summary>
public class ScrollView : Picture
{
    /// <summary>Holds the rows; as high as they are.</summary>
    public SceneObject Content { get; }

    /// <summary>What comes after the content in the tree: a "more below" mark, for example.</summary>
    public Listeners Scrolled { get; } = new();

    /// <summary>The mark of what is in sight runs where lines end: on the left here, otherwise on the right.</summary>
    public bool RightToLeft { get; init; }

    /// <summary>How far inside its edge the mark runs. Below zero it stands beside the rows and covers nothing of them.</summary>
    public double MarkInset { get; init; } = 6;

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

    public bool CanScroll => Hidden > 0;
    double Hidden
    {
        get
        {
            Measure();
            return Math.Max(0, Content.Size.Y - Size.Y);
        }
    }

    /// <summary>Gives the content its height, where no group does that.</summary>
    protected virtual void Measure() { }

    /// <summary>1 at the top, 0 at the end.</summary>
    public double VerticalPosition
    {
        get => Hidden == 0 ? 1 : 1 - Content.Position.Y / Hidden;
        set => MoveTo((1 - Math.Clamp(value, 0, 1)) * Hidden);
    }

    public void ScrollBy(double down) => MoveTo(Math.Clamp(Content.Position.Y + down, 0, Hidden));

    /// <summary>Scrolls as little as possible.</summary>
    public void BringIntoSight(SceneObject o)
    {
        const double margin = 30;
        double above = Edge(o, 1) + margin - Edge(this, 1),
            below = Edge(this, 0) + margin - Edge(o, 0);
        if (above > 0)
            ScrollBy(-above);
        else if (below > 0)
            ScrollBy(below);

        static double Edge(SceneObject o, double at) => o.ToScreen((0, o.Height * (at - o.Pivot.Y))).Y;
    }

    void MoveTo(double y)
    {
        if (Content.Position.Y == y)
            return;
        Content.Position = (Content.Position.X, y);
        Scrolled.Tell();
    }
}
