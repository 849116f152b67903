namespace Vantoq.Runtime;

// This part of the class holds the object's rectangle. Reading its position or size first brings the layouts up to date.
public partial class SceneObject
{
    Vec anchorMin = (.5, .5),
        anchorMax = (.5, .5),
        pivot = (.5, .5),
        position,
        // the object's size, less the distance between its two anchors
        sizeDelta = (100, 100),
        scale = (1, 1);
    double rotation;

    public Vec AnchorMin
    {
        get => anchorMin;
        set => SetAnchors(value, anchorMax);
    }
    public Vec AnchorMax
    {
        get => anchorMax;
        set => SetAnchors(anchorMin, value);
    }
    public Vec Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }
    public Vec Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>The rotation around the pivot, in degrees counter-clockwise.</summary>
    public double Rotation
    {
        get => rotation;
        set => Set(ref rotation, value);
    }
    public Placement Placement
    {
        get => new(anchorMin, anchorMax, pivot, position, sizeDelta);
        set
        {
            (anchorMin, anchorMax, pivot, position, sizeDelta) = (
                value.AnchorMin,
                value.AnchorMax,
                value.Pivot,
                value.Position,
                value.SizeDelta
            );
            MarkChanged(Change.Placement);
        }
    }

    /// <summary>
    /// The pivot's position, measured from the anchors: from the lower left one if the pivot is (0, 0), or from the middle between both if it is
    /// (0.5, 0.5).
    /// </summary>
    public Vec Position
    {
        get
        {
            UpdateLayout();
            return position;
        }
        set => Set(ref position, value);
    }
    public Vec Size
    {
        get
        {
            UpdateLayout();
            return sizeDelta + SizeFromAnchors;
        }
        set => Set(ref sizeDelta, value - SizeFromAnchors);
    }
    public double Width
    {
        get => Size.X;
        set => Size = (value, Size.Y);
    }
    public double Height
    {
        get => Size.Y;
        set => Size = (Size.X, value);
    }
    Vec SizeFromAnchors => anchorMin == anchorMax || parent == null ? default : parent.Size * (anchorMax - anchorMin);

    /// <summary>The object's lower left corner, measured from <see cref="AnchorMin"/>.</summary>
    public Vec OffsetMin
    {
        get
        {
            UpdateLayout();
            return position - sizeDelta * pivot;
        }
        set
        {
            var max = OffsetMax;
            sizeDelta = max - value;
            position = value + sizeDelta * pivot;
            MarkChanged(Change.Placement);
        }
    }

    /// <summary>The object's upper right corner, measured from <see cref="AnchorMax"/>.</summary>
    public Vec OffsetMax
    {
        get
        {
            UpdateLayout();
            return position + sizeDelta * ((Vec)(1, 1) - pivot);
        }
        set
        {
            var min = OffsetMin;
            sizeDelta = value - min;
            position = min + sizeDelta * pivot;
            MarkChanged(Change.Placement);
        }
    }

    /// <summary>The pivot's position, measured from the parent's pivot.</summary>
    public Vec LocalPosition
    {
        get => Position + AnchorOffset;
        set => Position = value - AnchorOffset;
    }
    Vec AnchorOffset => parent == null ? default : parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot);

    /// <summary>Converts a point measured from this object's pivot to screen coordinates.</summary>
    public Vec ToScreen(Vec point)
    {
        for (var current = this; current != null; current = current.parent)
            point = (point * current.scale).Rotated(current.rotation) + current.LocalPosition;
        return point;
    }

    /// <summary>Converts screen coordinates to a point measured from this object's pivot.</summary>
    public Vec FromScreen(Vec point)
    {
        if (parent != null)
            point = parent.FromScreen(point);
        point = (point - LocalPosition).Rotated(-rotation);
        return (scale.X == 0 ? 0 : point.X / scale.X, scale.Y == 0 ? 0 : point.Y / scale.Y);
    }

    public double ScreenRotation => rotation + (parent?.ScreenRotation ?? 0);
    public Vec ScreenScale => scale * (parent?.ScreenScale ?? (1, 1));

    /// <summary>Whether a point of the screen lies in this object's rectangle; never if the object is scaled to 0.</summary>
    public bool ContainsScreenPoint(Vec screenPoint)
    {
        if (ScreenScale is { X: 0 } or { Y: 0 })
            return false;
        var size = Size;
        var localPoint = FromScreen(screenPoint) + size * pivot;
        return localPoint.X >= 0 && localPoint.Y >= 0 && localPoint.X <= size.X && localPoint.Y <= size.Y;
    }

    /// <summary>Changes the anchors without changing the object's size.</summary>
    void SetAnchors(Vec min, Vec max)
    {
        if (min == anchorMin && max == anchorMax)
            return;
        var size = parent == null ? sizeDelta : Size;
        (anchorMin, anchorMax) = (min, max);
        sizeDelta = parent == null ? size : size - SizeFromAnchors;
        MarkChanged(Change.Placement);
    }

    // ---- layout, computed when a position or size is read

    /// <summary>The size that this object needs for its content when a layout gives it this width.</summary>
    public virtual Vec DesiredSize(double width)
    {
        foreach (var component in components)
            if (component is Layout { FitsHeightToChildren: true, Enabled: true } layout)
                return (width, layout.DesiredHeight(width));
        return sizeDelta + SizeFromAnchors;
    }

    /// <summary>Runs the layouts on this object, which arrange its children if something has changed.</summary>
    public void Arrange()
    {
        foreach (var component in components)
            if (component is Layout { Enabled: true } layout)
                layout.Arrange();
    }

    void UpdateLayout()
    {
        parent?.Arrange();
        Arrange();
    }

    /// <summary>Sets the size, and the position of the upper left corner, measured from the parent's upper left corner (y grows upwards).</summary>
    internal void SetRectangle(Vec topLeft, Vec size)
    {
        Vec topLeftAnchor = (0, 1),
            newPosition = (topLeft.X + size.X * pivot.X, topLeft.Y - size.Y * (1 - pivot.Y));
        if (anchorMin == topLeftAnchor && anchorMax == topLeftAnchor && position == newPosition && sizeDelta == size)
            return;
        (anchorMin, anchorMax, position, sizeDelta) = (topLeftAnchor, topLeftAnchor, newPosition, size);
        AddPendingChange(Change.Placement);
    }
}
