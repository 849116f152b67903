namespace Vantoq.Runtime;

/// <summary>Lays out the shown children of its object. This happens when a place is read or drawn, so no code has to wait for it.</summary>
public abstract class Layout : Component
{
    internal bool Stale = true;
    bool busy;
    Vec arrangedFor;

    public Vec Spacing
    {
        get;
        set => Set(ref field, value);
    }
    public (double Left, double Bottom, double Right, double Top) Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Children run from right to left, or from the last to the first.</summary>
    public bool Reverse
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The object grows to hold its children.</summary>
    public bool FitHeight { get; init; }

    /// <summary>Called on the copy of a layout in a <see cref="Cloning.Clone"/>: a layout that refers to children has to refer to their copies.</summary>
    protected internal virtual void Adopt(Func<SceneObject, SceneObject> cloneOf) { }

    /// <summary>Arranges anew with another setting.</summary>
    protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        Stale = true;
        Object?.Changed(Change.Children);
    }

    internal void Arrange()
    {
        if (busy)
            return;
        busy = true;
        try
        {
            var size = Object.Size;
            if (!Stale && size == arrangedFor)
                return;
            if (FitHeight)
                Object.Size = size = (size.X, DesiredHeight(size.X));
            LayOut(size, place: true);
            (Stale, arrangedFor) = (false, size);
        }
        finally
        {
            busy = false;
        }
    }

    internal double DesiredHeight(double width) => LayOut((width, 0), place: false);

    protected IEnumerable<SceneObject> Items
    {
        get
        {
            var all = Object.Children;
            for (int i = 0; i < all.Count; i++)
                if (all[Reverse ? all.Count - 1 - i : i] is { Active: true } o && o.Get<IgnoresLayout>() == null)
                    yield return o;
        }
    }

    /// <summary>Places the children, or only finds out the height that they need.</summary>
    protected abstract double LayOut(Vec size, bool place);

    /// <summary>Puts a child's upper left corner so far from the object's; y grows upwards here too.</summary>
    protected static void Put(SceneObject item, Vec corner, Vec size) => item.PlaceBy(corner, size);

    /// <summary>How much of the room that is left lies before the children.</summary>
    protected static double Share(Align align) =>
        align switch
        {
            Align.Left => 0,
            Align.Centre => .5,
            _ => 1,
        };

    protected static double Share(VerticalAlign verticalAlign) =>
        verticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Middle => .5,
            _ => 1,
        };
}

/// <summary>Keeps an object out of its parent's arrangement.</summary>
public sealed class IgnoresLayout : Component;

public sealed class Column : Layout
{
    /// <summary>Children take the column's whole width.</summary>
    public bool ChildWidth
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Children take the height that their content wants.</summary>
    public bool ChildHeight
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Where narrower children stand.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Centre;

    protected override double LayOut(Vec size, bool place)
    {
        double inner = size.X - Padding.Left - Padding.Right,
            y = Padding.Top;
        var first = true;
        foreach (var item in Items)
        {
            if (!first)
                y += Spacing.Y;
            first = false;
            var own = ChildHeight ? item.DesiredSize(ChildWidth ? inner : item.Size.X) : item.Size;
            var width = ChildWidth ? inner : own.X;
            if (place)
                item.PlaceBy((Padding.Left + (inner - width) * Share(Align), -y), (width, own.Y));
            y += own.Y;
        }
        return y + Padding.Bottom;
    }
}

public sealed class Row : Layout
{
    /// <summary>Children share the row's width evenly; otherwise they keep their own.</summary>
    public bool ChildWidth
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Few children that share a wide row become no wider than this.</summary>
    public double WidestChild
    {
        get;
        set => Set(ref field, value);
    } = double.MaxValue;

    /// <summary>Where the children stand together if they don't fill the row.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Centre;

    protected override double LayOut(Vec size, bool place)
    {
        var items = Items.ToList();
        double inner = size.X - Padding.Left - Padding.Right - Spacing.X * Math.Max(0, items.Count - 1),
            tallest = 0;
        double WidthOf(SceneObject item) => ChildWidth ? Math.Min(inner / items.Count, WidestChild) : item.Size.X;
        var x = Padding.Left + (inner - items.Sum(WidthOf)) * Share(Align);
        foreach (var item in items)
        {
            var width = WidthOf(item);
            var height = item.DesiredSize(width).Y;
            tallest = Math.Max(tallest, height);
            if (place)
                item.PlaceBy((x, -Padding.Top), (width, ChildWidth ? size.Y - Padding.Top - Padding.Bottom : height));
            x += width + Spacing.X;
        }
        return tallest + Padding.Top + Padding.Bottom;
    }
}

/// <summary>The corner in which a grid's first cell stands.</summary>
public enum Corner
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}

/// <summary>Cells of one size. Without a number of columns or rows, as many stand side by side as fit.</summary>
public sealed class Grid : Layout
{
    public Vec Cell
    {
        get;
        set => Set(ref field, value);
    } = (100, 100);
    public int Columns
    {
        get;
        set => Set(ref field, value);
    }
    public int Rows
    {
        get;
        set => Set(ref field, value);
    }
    public Corner From
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The second child stands below the first one, not beside it.</summary>
    public bool DownFirst
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the cells stand together in a wider object.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Left;

    /// <summary>Where the cells stand together in a higher object.</summary>
    public VerticalAlign VerticalAlign
    {
        get;
        set => Set(ref field, value);
    } = VerticalAlign.Top;

    protected override double LayOut(Vec size, bool place)
    {
        var items = Items.ToList();
        var (room, step) = (size - (Padding.Left + Padding.Right, Padding.Top + Padding.Bottom), Cell + Spacing);
        var (across, down) = Shape(items.Count, room.X);
        var used = step * (Vec)(across, down) - Spacing;
        if (place)
        {
            Vec corner = (Padding.Left + (room.X - used.X) * Share(Align), -Padding.Top - (room.Y - used.Y) * Share(VerticalAlign));
            for (int i = 0; i < items.Count; i++)
            {
                var (column, row) = DownFirst ? (i / down, i % down) : (i % across, i / across);
                if (From is Corner.UpperRight or Corner.LowerRight)
                    column = across - 1 - column;
                if (From is Corner.LowerLeft or Corner.LowerRight)
                    row = down - 1 - row;
                items[i].PlaceBy(corner + (column * step.X, -row * step.Y), Cell);
            }
        }
        return Padding.Top + Padding.Bottom + (items.Count == 0 ? 0 : used.Y);
    }

    (int Across, int Down) Shape(int count, double width)
    {
        if (count == 0)
            return (1, 1);
        if (Columns == 0 && Rows > 0)
            return (Split(count, Rows), Math.Min(count, Rows));
        var across = Math.Min(count, Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X + .001) / (Cell.X + Spacing.X))));
        return (across, Split(count, across));
    }

    static int Split(int count, int by) => (count + by - 1) / by;
}

/// <summary>
/// Opacity and input of an object with all below it. A group that forbids input does so for all below it, unless a group there ignores those above.
/// </summary>
public sealed class CanvasGroup : Component
{
    public double Opacity
    {
        get;
        set => Set(ref field, value);
    } = 1;
    public bool TakesInput
    {
        get;
        set => Set(ref field, value);
    } = true;
    public bool IgnoresAbove
    {
        get;
        set => Set(ref field, value);
    }

    void Set<T>(ref T setting, T value)
    {
        setting = value;
        Object?.Changed(Change.Place);
    }
}

/// <summary>Marks the root of a popup: what lies under it takes neither keys nor the focus.</summary>
public sealed class Modal : Component
{
    Stage? stage;

    /// <summary>The Escape key was pressed while this popup was the topmost one.</summary>
    public Listeners Escaped { get; } = new();
    public Action OnEscape
    {
        init => Escaped.Bind(value);
    }

    protected internal override void Shown() => (stage = Object.Stage)?.Popups.Add(this);

    protected internal override void Hidden() => stage?.Popups.Remove(this);
}

/// <summary>On the button that leads back from a screen: the Escape key presses it while no popup is open.</summary>
public sealed class EscapeKey : Component
{
    Stage? stage;

    protected internal override void Shown() => (stage = Object.Stage)?.EscapeButtons.Add((Button)Object);

    protected internal override void Hidden() => stage?.EscapeButtons.Remove((Button)Object);
}
