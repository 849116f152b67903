namespace Vantoq.Runtime;

// The rectangle: computed when it is read, so that nothing waits for a layout.
public partial class SceneObject
{
    Vec anchorMin = (.5, .5),
        anchorMax = (.5, .5),
        pivot = (.5, .5),
        position,
        extra = (100, 100),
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

    /// <summary>Degrees, counter-clockwise.</summary>
    public double Rotation
    {
        get => rotation;
        set => Set(ref rotation, value);
    }
    public Place At
    {
        get => new(anchorMin, anchorMax, pivot, position, extra);
        set
        {
            (anchorMin, anchorMax, pivot, position, extra) = (value.AnchorMin, value.AnchorMax, value.Pivot, value.Position, value.Extra);
            Changed(Change.Place);
        }
    }

    /// <summary>Where the pivot stands, from its place between the anchors.</summary>
    public Vec Position
    {
        get
        {
            Placed();
            return position;
        }
        set => Set(ref position, value);
    }
    public Vec Size
    {
        get
        {
            Placed();
            return extra + Stretch;
        }
        set => Set(ref extra, value - Stretch);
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
    Vec Stretch => anchorMin == anchorMax || parent == null ? default : parent.Size * (anchorMax - anchorMin);

    /// <summary>The lower left corner, from the lower anchors.</summary>
    public Vec OffsetMin
    {
        get
        {
            Placed();
            return position - extra * pivot;
        }
        set
        {
            var max = OffsetMax;
            extra = max - value;
            position = value + extra * pivot;
            Changed(Change.Place);
        }
    }

    /// <summary>The upper right corner, from the upper anchors.</summary>
    public Vec OffsetMax
    {
        get
        {
            Placed();
            return position + extra * ((Vec)(1, 1) - pivot);
        }
        set
        {
            var min = OffsetMin;
            extra = value - min;
            position = min + extra * pivot;
            Changed(Change.Place);
        }
    }

    /// <summary>The pivot's place, measured from the parent's pivot.</summary>
    public Vec LocalPosition
    {
        get => Position + Origin;
        set => Position = value - Origin;
    }
    Vec Origin => parent == null ? default : parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot);

    /// <summary>From a point measured from this object's pivot to the screen.</summary>
    public Vec ToScreen(Vec local)
    {
        for (var o = this; o != null; o = o.parent)
            local = (local * o.scale).Turned(o.rotation) + o.LocalPosition;
        return local;
    }

    /// <summary>From the screen to a point measured from this object's pivot.</summary>
    public Vec FromScreen(Vec point)
    {
        if (parent != null)
            point = parent.FromScreen(point);
        point = (point - LocalPosition).Turned(-rotation);
        return (scale.X == 0 ? 0 : point.X / scale.X, scale.Y == 0 ? 0 : point.Y / scale.Y);
    }

    public double ScreenRotation => rotation + (parent?.ScreenRotation ?? 0);
    public Vec ScreenScale => scale * (parent?.ScreenScale ?? (1, 1));

    /// <summary>What is scaled down to nothing covers nothing.</summary>
    public bool Covers(Vec screenPoint)
    {
        if (ScreenScale is { X: 0 } or { Y: 0 })
            return false;
        var size = Size;
        var p = FromScreen(screenPoint) + size * pivot;
        return p.X >= 0 && p.Y >= 0 && p.X <= size.X && p.Y <= size.Y;
    }

    /// <summary>New anchors keep the size that the object has.</summary>
    void SetAnchors(Vec min, Vec max)
    {
        if (min == anchorMin && max == anchorMax)
            return;
        var size = parent == null ? extra : Size;
        (anchorMin, anchorMax) = (min, max);
        extra = parent == null ? size : size - Stretch;
        Changed(Change.Place);
    }

    // ---- layout, computed when a place is read

    /// <summary>The size that this object would like to have inside a layout that gives it this width.</summary>
    public virtual Vec DesiredSize(double width)
    {
        foreach (var component in components)
            if (component is Layout { FitHeight: true, Enabled: true } layout)
                return (width, layout.DesiredHeight(width));
        return extra + Stretch;
    }

    /// <summary>Lets the layouts on this object place its children, if anything changed.</summary>
    public void Arrange()
    {
        foreach (var component in components)
            if (component is Layout { Enabled: true } layout)
                layout.Arrange();
    }

    void Placed()
    {
        parent?.Arrange();
        Arrange();
    }

    internal void PlaceBy(Vec topLeft, Vec size)
    {
        Vec corner = (0, 1),
            at = (topLeft.X + size.X * pivot.X, topLeft.Y - size.Y * (1 - pivot.Y));
        if (anchorMin == corner && anchorMax == corner && position == at && extra == size)
            return;
        (anchorMin, anchorMax, position, extra) = (corner, corner, at, size);
        Mark(Change.Place);
    }
}
