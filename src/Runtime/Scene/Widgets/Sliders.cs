namespace Vantoq.Runtime;

/// <summary>A number that the user sets by moving a handle along a track.</summary>
public sealed class Slider : Picture
{
    double value,
        minimum,
        maximum = 1;
    bool wholeSteps,
        interactable = true;

    public Slider(string name = "")
        : base(name)
    {
        (Size, Colour) = ((600, 88), ""); // a thin track in a rectangle that a finger hits
        Track = Add(Bar("Track", "#D5DCE5"));
        Filled = Add(Bar("Filled", "#0779AC"));
        Handle = Add(
            new Picture("Handle")
            {
                Size = (60, 60),
                Radius = 30,
                Colour = "#0779AC",
                TakesClicks = false,
            }
        );
        Attach(new SliderGrip());
        ShowValue();
    }

    internal static Picture Bar(string name, string colour) =>
        new(name)
        {
            At = new((0, .5), (1, .5), (.5, .5), (0, 0), (0, 16)),
            Radius = 8,
            Colour = colour,
            TakesClicks = false,
        };

    public Picture Track { get; }

    /// <summary>The part of the track up to the handle.</summary>
    public Picture Filled { get; }
    public Picture Handle { get; }

    public double Minimum
    {
        get => minimum;
        set
        {
            minimum = value;
            Value = this.value;
            ShowValue();
        }
    }
    public double Maximum
    {
        get => maximum;
        set
        {
            maximum = value;
            Value = this.value;
            ShowValue();
        }
    }
    public bool WholeSteps
    {
        get => wholeSteps;
        set
        {
            wholeSteps = value;
            Value = this.value;
        }
    }
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            Handle.Opacity = value ? 1 : .5;
        }
    }

    /// <summary>Kept between the bounds, and on whole steps if there are such. Tells when it changes.</summary>
    public double Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetQuietly(value);
            if (this.value != before)
                Moved.Tell();
        }
    }

    public void SetQuietly(double wanted)
    {
        var (lowest, highest) = (Below is { Active: true } ? Below.Value : minimum, Above is { Active: true } ? Above.Value : maximum);
        value = Math.Clamp(wholeSteps ? Math.Round(wanted, MidpointRounding.AwayFromZero) : wanted, lowest, Math.Max(lowest, highest));
        ShowValue();
    }

    public Listeners Moved { get; } = new();
    public Action OnMove
    {
        init => Moved.Bind(value);
    }

    /// <summary>Where the handle stands on the track, from 0 to 1.</summary>
    public double Share => maximum > minimum ? (value - minimum) / (maximum - minimum) : 0;

    /// <summary>The other handles of a range, which this one doesn't pass.</summary>
    internal Slider? Below,
        Above;

    internal void MoveTo(Vec screenPoint) => Value = minimum + ShareAt(screenPoint) * (maximum - minimum);

    internal double ShareAt(Vec screenPoint) => Size.X > 0 ? Math.Clamp(FromScreen(screenPoint).X / Size.X + Pivot.X, 0, 1) : 0;

    void ShowValue()
    {
        Handle.At = Handle.At with { AnchorMin = (Share, .5), AnchorMax = (Share, .5) };
        Filled.At = Filled.At with { AnchorMin = (Below?.Share ?? 0, .5), AnchorMax = (Share, .5) };
        Above?.ShowValue();
    }
}

/// <summary>Two sliders on one track. A press moves the nearer one; where only one is active, it has the whole track.</summary>
public sealed class RangeSlider : Picture
{
    public RangeSlider(string name = "")
        : base(name)
    {
        (Size, Colour) = ((600, 88), "");
        Low = Add(new Slider("Low") { At = Place.Fill(), TakesClicks = false });
        High = Add(new Slider("High") { At = Place.Fill(), TakesClicks = false });
        (Low.Above, High.Below, High.Track.IsDrawn, Low.Filled.IsDrawn) = (High, Low, false, false);
        High.Value = High.Maximum;
        Attach(new SliderGrip());
    }

    public Slider Low { get; }
    public Slider High { get; }
    public double Minimum
    {
        get => Low.Minimum;
        set => (Low.Minimum, High.Minimum) = (value, value);
    }
    public double Maximum
    {
        get => Low.Maximum;
        set
        {
            var atEnd = High.Share == 1;
            (High.Maximum, Low.Maximum) = (value, value);
            if (atEnd)
                High.Value = value;
        }
    }
    public bool WholeSteps
    {
        get => Low.WholeSteps;
        set => (Low.WholeSteps, High.WholeSteps) = (value, value);
    }

    internal Slider? Nearest(Vec screenPoint)
    {
        if (!High.Active || !High.Interactable)
            return Low;
        if (!Low.Active || !Low.Interactable)
            return High;
        var (share, middle) = (Low.ShareAt(screenPoint), (Low.Share + High.Share) / 2);
        return share > middle || (share == middle && middle < .5) ? High : Low; // of two in one place the one that has room to move
    }
}

/// <summary>Lets the finger move a slider.</summary>
sealed class SliderGrip : Component, IPointerDown, IDrag
{
    Slider? held;

    public void PointerDown(Pointer pointer)
    {
        var nearest = Object is RangeSlider range ? range.Nearest(pointer.Position) : (Slider)Object;
        held = Object.TakesInput ? nearest : null;
        Drag(pointer);
    }

    public void Drag(Pointer pointer)
    {
        if (held is { Interactable: true })
            held.MoveTo(pointer.Position);
    }
}
