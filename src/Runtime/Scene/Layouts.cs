namespace Vantoq.Runtime;

/// <summary>
/// Arranges the visible children of its object. This happens whenever a position is read or drawn, so positions are always up to date.
/// </summary>
public abstract class Layout : Component
{
    internal bool IsStale = true;
    bool isArranging;
    Vec arrangedSize;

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

    /// <summary>Arranges the children in reverse order: the last one comes first.</summary>
    public bool IsReversed
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Makes the object exactly as high as its children need.</summary>
    public bool FitsHeightToChildren { get; init; }

    /// <summary>
    /// Called on a layout that <see cref="Cloning.Clone"/> has copied. A layout that holds references to children must replace them by references to
    /// the copied children.
    /// </summary>
    protected internal virtual void ReplaceChildReferences(Func<SceneObject, SceneObject> cloneOf) { }

    /// <summary>Changes a setting, and has the children arranged again.</summary>
    protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        IsStale = true;
        Owner?.MarkChanged(Change.Children);
    }

    internal void Arrange()
    {
        if (isArranging)
            return;
        isArranging = true;
        try
        {
            var size = Owner.Size;
            if (!IsStale && size == arrangedSize)
                return;
            if (FitsHeightToChildren)
                Owner.Size = size = (size.X, DesiredHeight(size.X));
            ArrangeChildren(size, movesChildren: true);
            (IsStale, arrangedSize) = (false, size);
        }
        finally
        {
            isArranging = false;
        }
    }

    internal double DesiredHeight(double width) => ArrangeChildren((width, 0), movesChildren: false);

    protected IEnumerable<SceneObject> ArrangedChildren
    {
        get
        {
            var children = Owner.Children;
            for (int i = 0; i < children.Count; i++)
                if (children[IsReversed ? children.Count - 1 - i : i] is { Active: true } child && child.Get<IgnoresLayout>() == null)
                    yield return child;
        }
    }

    /// <summary>Returns the height that the children need; with <paramref name="movesChildren"/> it also sets their positions and sizes.</summary>
    protected abstract double ArrangeChildren(Vec size, bool movesChildren);

    /// <summary>
    /// Sets a child's size, and the position of its upper left corner, measured from the object's upper left corner. As y grows upwards, positions
    /// below that corner have a negative y.
    /// </summary>
    protected static void SetChildRectangle(SceneObject child, Vec topLeft, Vec size) => child.SetRectangle(topLeft, size);

    /// <summary>The share of the free space that lies to the left of the children.</summary>
    protected static double FreeSpaceShareBefore(Align align) =>
        align switch
        {
            Align.Left => 0,
            Align.Centre => .5,
            _ => 1,
        };

    protected static double FreeSpaceShareBefore(VerticalAlign verticalAlign) =>
        verticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Middle => .5,
            _ => 1,
        };
}

/// <summary>Marks an object that its parent's layout leaves where it is.</summary>
public sealed class IgnoresLayout : Component;

/// <summary>Arranges the children one below the other.</summary>
public sealed class Column : Layout
{
    /// <summary>Makes all children as wide as the column.</summary>
    public bool ChildrenFillWidth
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Makes each child as high as its content needs.</summary>
    public bool ChildrenFitContent
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Where children that are narrower than the column stand.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Centre;

    protected override double ArrangeChildren(Vec size, bool movesChildren)
    {
        double innerWidth = size.X - Padding.Left - Padding.Right,
            y = Padding.Top;
        var isFirst = true;
        foreach (var child in ArrangedChildren)
        {
            if (!isFirst)
                y += Spacing.Y;
            isFirst = false;
            var childSize = ChildrenFitContent ? child.DesiredSize(ChildrenFillWidth ? innerWidth : child.Size.X) : child.Size;
            var width = ChildrenFillWidth ? innerWidth : childSize.X;
            if (movesChildren)
                child.SetRectangle((Padding.Left + (innerWidth - width) * FreeSpaceShareBefore(Align), -y), (width, childSize.Y));
            y += childSize.Y;
        }
        return y + Padding.Bottom;
    }
}

/// <summary>Arranges the children side by side.</summary>
public sealed class Row : Layout
{
    /// <summary>Gives all children an equal share of the row's width. When this is off, they keep their own widths.</summary>
    public bool ChildrenShareWidth
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>The greatest width of a child when the children share the row's width.</summary>
    public double MaxChildWidth
    {
        get;
        set => Set(ref field, value);
    } = double.MaxValue;

    /// <summary>Where the children stand if they don't fill the row.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Centre;

    protected override double ArrangeChildren(Vec size, bool movesChildren)
    {
        var children = ArrangedChildren.ToList();
        double innerWidth = size.X - Padding.Left - Padding.Right - Spacing.X * Math.Max(0, children.Count - 1),
            maxHeight = 0;
        double WidthOf(SceneObject child) => ChildrenShareWidth ? Math.Min(innerWidth / children.Count, MaxChildWidth) : child.Size.X;
        var x = Padding.Left + (innerWidth - children.Sum(WidthOf)) * FreeSpaceShareBefore(Align);
        foreach (var child in children)
        {
            var width = WidthOf(child);
            var height = child.DesiredSize(width).Y;
            maxHeight = Math.Max(maxHeight, height);
            if (movesChildren)
                child.SetRectangle((x, -Padding.Top), (width, ChildrenShareWidth ? size.Y - Padding.Top - Padding.Bottom : height));
            x += width + Spacing.X;
        }
        return maxHeight + Padding.Top + Padding.Bottom;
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

/// <summary>Arranges the children in cells of one size. If neither Columns nor Rows is set, each row holds as many cells as fit.</summary>
public sealed class Grid : Layout
{
    public Vec CellSize
    {
        get;
        set => Set(ref field, value);
    } = (100, 100);

    /// <summary>The number of columns; 0 if it follows from the number of rows or from the object's width.</summary>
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
    public Corner FirstCorner
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Fills the grid column by column, not row by row.</summary>
    public bool FillsColumnsFirst
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the cells stand if they don't fill the object's width.</summary>
    public Align Align
    {
        get;
        set => Set(ref field, value);
    } = Align.Left;

    /// <summary>Where the cells stand if they don't fill the object's height.</summary>
    public VerticalAlign VerticalAlign
    {
        get;
        set => Set(ref field, value);
    } = VerticalAlign.Top;

    protected override double ArrangeChildren(Vec size, bool movesChildren)
    {
        var children = ArrangedChildren.ToList();
        var (innerSize, cellStep) = (size - (Padding.Left + Padding.Right, Padding.Top + Padding.Bottom), CellSize + Spacing);
        var (columnCount, rowCount) = CountColumnsAndRows(children.Count, innerSize.X);
        var usedSize = cellStep * (Vec)(columnCount, rowCount) - Spacing;
        if (movesChildren)
        {
            Vec topLeft = (
                Padding.Left + (innerSize.X - usedSize.X) * FreeSpaceShareBefore(Align),
                -Padding.Top - (innerSize.Y - usedSize.Y) * FreeSpaceShareBefore(VerticalAlign)
            );
            for (int i = 0; i < children.Count; i++)
            {
                var (column, row) = FillsColumnsFirst ? (i / rowCount, i % rowCount) : (i % columnCount, i / columnCount);
                if (FirstCorner is Corner.UpperRight or Corner.LowerRight)
                    column = columnCount - 1 - column;
                if (FirstCorner is Corner.LowerLeft or Corner.LowerRight)
                    row = rowCount - 1 - row;
                children[i].SetRectangle(topLeft + (column * cellStep.X, -row * cellStep.Y), CellSize);
            }
        }
        return Padding.Top + Padding.Bottom + (children.Count == 0 ? 0 : usedSize.Y);
    }

    (int Columns, int Rows) CountColumnsAndRows(int count, double width)
    {
        if (count == 0)
            return (1, 1);
        if (Columns == 0 && Rows > 0)
            return (DivideRoundingUp(count, Rows), Math.Min(count, Rows));
        var columns = Math.Min(count, Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X + .001) / (CellSize.X + Spacing.X))));
        return (columns, DivideRoundingUp(count, columns));
    }

    static int DivideRoundingUp(int count, int divisor) => (count + divisor - 1) / divisor;
}

/// <summary>
/// Sets the opacity of an object and its descendants, and whether they accept input. If IgnoresParentGroups is set, groups on the object's ancestors
/// don't affect its input.
/// </summary>
public sealed class CanvasGroup : Component
{
    public double Opacity
    {
        get;
        set => Set(ref field, value);
    } = 1;
    public bool AcceptsInput
    {
        get;
        set => Set(ref field, value);
    } = true;
    public bool IgnoresParentGroups
    {
        get;
        set => Set(ref field, value);
    }

    void Set<T>(ref T setting, T value)
    {
        setting = value;
        Owner?.MarkChanged(Change.Placement);
    }
}

/// <summary>Marks the root object of a popup. While the popup is open, nothing under it gets keys or the keyboard focus.</summary>
public sealed class Modal : Component
{
    Stage? stage;

    /// <summary>Raised when the Escape key is pressed while this popup is the topmost one.</summary>
    public Listeners EscapePressed { get; } = new();
    public Action OnEscape
    {
        init => EscapePressed.AddPermanent(value);
    }

    protected internal override void OnShown() => (stage = Owner.Stage)?.Popups.Add(this);

    protected internal override void OnHidden() => stage?.Popups.Remove(this);
}

/// <summary>Marks a screen's "back" button, which the Escape key presses while no popup is open.</summary>
public sealed class PressedByEscape : Component
{
    Stage? stage;

    protected internal override void OnShown() => (stage = Owner.Stage)?.EscapeButtons.Add((Button)Owner);

    protected internal override void OnHidden() => stage?.EscapeButtons.Remove((Button)Owner);
}
