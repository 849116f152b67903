namespace Vantoq.Runtime;

/// <summary>Places the shown children of its object. Nothing waits for it: it runs when a place is read or drawn.</summary>
public abstract class Group : Component
{
    internal bool Stale = true;
    bool busy;
    Vec arrangedFor, spacing;
    (double Left, double Bottom, double Right, double Top) padding;
    bool reverse;

    public Vec Spacing { get => spacing; set { spacing = value; Restart(); } }
    public (double Left, double Bottom, double Right, double Top) Padding { get => padding; set { padding = value; Restart(); } }
    /// <summary>Children run from right to left, or from the last to the first.</summary>
    public bool Reverse { get => reverse; set { reverse = value; Restart(); } }
    /// <summary>The object grows to hold its children.</summary>
    public bool FitHeight { get; init; }

    /// <summary>Arranges anew after a setting changed.</summary>
    protected void Restart() { Stale = true; Object?.Changed(Change.Children); }

    internal void Arrange()
    {
        if (busy) return;
        busy = true;
        try
        {
            var size = Object.Size;
            if (!Stale && size == arrangedFor) return;
            if (FitHeight) Object.Size = size = (size.X, WantedHeight(size.X));
            Run(size, place: true);
            (Stale, arrangedFor) = (false, size);
        }
        finally { busy = false; }
    }
    internal double WantedHeight(double width) => Run((width, 0), place: false);

    protected IEnumerable<SceneObject> Items
    {
        get
        {
            var all = Object.Children;
            for (int i = 0; i < all.Count; i++)
                if (all[Reverse ? all.Count - 1 - i : i] is { Active: true } o && o.Get<FreePlace>() == null) yield return o;
        }
    }
    /// <summary>Places the children, or only finds out the height that they need.</summary>
    protected abstract double Run(Vec size, bool place);
}

/// <summary>Keeps an object out of its parent's arrangement.</summary>
public sealed class FreePlace : Component;

public sealed class Column : Group
{
    bool childWidth = true, childHeight = true;
    /// <summary>Children take the column's whole width.</summary>
    public bool ChildWidth { get => childWidth; set { childWidth = value; Restart(); } }
    /// <summary>Children take the height that their content wants.</summary>
    public bool ChildHeight { get => childHeight; set { childHeight = value; Restart(); } }

    protected override double Run(Vec size, bool place)
    {
        double inner = size.X - Padding.Left - Padding.Right, y = Padding.Top;
        var first = true;
        foreach (var item in Items)
        {
            if (!first) y += Spacing.Y;
            first = false;
            var own = ChildHeight ? item.Wanted(ChildWidth ? inner : item.Size.X) : item.Size;
            var width = ChildWidth ? inner : own.X;
            if (place) item.PlaceBy((Padding.Left + (inner - width) / 2, -y), (width, own.Y));
            y += own.Y;
        }
        return y + Padding.Bottom;
    }
}

public sealed class Row : Group
{
    bool childWidth = true;
    /// <summary>Children share the row's width evenly; otherwise they keep their own and stand in the middle.</summary>
    public bool ChildWidth { get => childWidth; set { childWidth = value; Restart(); } }

    protected override double Run(Vec size, bool place)
    {
        var items = Items.ToList();
        double inner = size.X - Padding.Left - Padding.Right - Spacing.X * Math.Max(0, items.Count - 1), tallest = 0;
        double x = Padding.Left + (ChildWidth ? 0 : (inner - items.Sum(o => o.Size.X)) / 2);
        foreach (var item in items)
        {
            var width = ChildWidth ? inner / items.Count : item.Size.X;
            var height = item.Wanted(width).Y;
            tallest = Math.Max(tallest, height);
            if (place) item.PlaceBy((x, -Padding.Top), (width, ChildWidth ? size.Y - Padding.Top - Padding.Bottom : height));
            x += width + Spacing.X;
        }
        return tallest + Padding.Top + Padding.Bottom;
    }
}

public sealed class Grid : Group
{
    Vec cell = (100, 100);
    int columns;
    public Vec Cell { get => cell; set { cell = value; Restart(); } }
    /// <summary>How many stand in a row; 0: as many as fit.</summary>
    public int Columns { get => columns; set { columns = value; Restart(); } }

    protected override double Run(Vec size, bool place)
    {
        var across = Columns > 0 ? Columns : Math.Max(1, (int)((size.X - Padding.Left - Padding.Right + Spacing.X) / (Cell.X + Spacing.X)));
        int i = 0;
        foreach (var item in Items)
        {
            if (place) item.PlaceBy((Padding.Left + i % across * (Cell.X + Spacing.X), -Padding.Top - i / across * (Cell.Y + Spacing.Y)), Cell);
            i++;
        }
        var rows = (i + across - 1) / across;
        return Padding.Top + Padding.Bottom + rows * Cell.Y + Math.Max(0, rows - 1) * Spacing.Y;
    }
}

/// <summary>Opacity and input of an object with all below it. One forbids input for all below, unless another there ignores those above it.</summary>
public sealed class CanvasGroup : Component
{
    double opacity = 1;
    bool takesInput = true, ignoresAbove;
    public double Opacity { get => opacity; set { opacity = value; Object?.Changed(Change.Place); } }
    public bool TakesInput { get => takesInput; set { takesInput = value; Object?.Changed(Change.Place); } }
    public bool IgnoresAbove { get => ignoresAbove; set { ignoresAbove = value; Object?.Changed(Change.Place); } }
}

/// <summary>Marks the root of a popup: what lies under it takes neither keys nor the focus.</summary>
public sealed class Modal : Component
{
    Stage? stage;
    /// <summary>The Escape key was pressed while this popup was the topmost one.</summary>
    public Listeners Escaped { get; private set; } = new();
    public Action OnEscape { init => Escaped.Bind(value); }

    protected internal override void Shown() => (stage = Object.Stage)?.Popups.Add(this);
    protected internal override void Hidden() => stage?.Popups.Remove(this);
}
