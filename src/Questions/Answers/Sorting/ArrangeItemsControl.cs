namespace Vantoq.Questions;

/// <summary>
/// Places one below the other, from the first to the last, each with an item. An item is dragged to another place and
/// changes places with what lies there.
/// </summary>
public sealed class ArrangeItemsControl : Component
{
    const double Width = 760,
        Height = 124,
        Gap = 16,
        Number = 92;

    readonly SceneObject places = new("places") { At = Place.Fill() },
        items = new("items") { At = Place.Fill() };

    /// <summary>The items in the order in which they are shown.</summary>
    readonly List<ItemContainer> order = [];

    /// <summary>The list for the pupil. Its first child would hold labels; the items bring their own texts.</summary>
    public static SceneObject Make()
    {
        var list = new ArrangeItemsControl();
        return new("sortList")
        {
            Size = (Width, 0),
            Components = [new SortingAnswerMgr(), list],
            Children = [new("labels"), list.places, list.items],
        };
    }

    public IReadOnlyList<ItemContainer> Items => order;

    /// <summary>Puts new items into the list, known by their numbers.</summary>
    public void Bind(IEnumerable<(int Item, string Text)> shown)
    {
        foreach (var holder in new[] { places, items })
            holder.DestroyChildren();
        order.Clear();
        foreach (var (item, text) in shown)
        {
            places.Add(Slot(order.Count));
            order.Add(ItemContainer.Make(this, item, text).With(o => items.Add(o.Placed(At(order.Count)))).Need<ItemContainer>());
        }
        Object.Size = (Width, order.Count * (Height + Gap) - Gap);
        if (order.Count > 1)
            order[0].Object.Attach(new DragHint((0, -Height - Gap)));
    }

    static Place At(int place) =>
        Place.Held(
            (.5, 1),
            (.5, .5),
            ((Language.IsArabic ? -Number : Number) / 2, -place * (Height + Gap) - Height / 2),
            (Width - Number, Height)
        );

    static Picture Slot(int place) =>
        new("place")
        {
            At = At(place),
            Colour = Colours.Field,
            Border = Colours.Line,
            BorderWidth = 3,
            Radius = 28,
            TakesClicks = false,
            Children =
            [
                Parts.Label(NumberText.Of(place + 1), 48, Colours.Faint, bold: true).Placed(Side.Start(-Number, Number - 20, Height)),
            ],
        };

    // ---- dragging

    internal void Raise(ItemContainer item)
    {
        item.Object.PutLast();
        Hover(item);
    }

    internal void Hover(ItemContainer item) => Light(PlaceUnder(item));

    /// <summary>Shows where the dragged item would land, and with which one it would change places.</summary>
    void Light(int target)
    {
        for (int i = 0; i < order.Count; i++)
        {
            ((Picture)places.Children[i]).Border = i == target ? Colours.Blue : Colours.Line;
            order[i].Light(i == target);
        }
    }

    internal void Drop(ItemContainer item)
    {
        var (from, to) = (order.IndexOf(item), PlaceUnder(item));
        (order[from], order[to]) = (order[to], order[from]);
        if (from != to)
            Sounds.Play("press");
        foreach (var place in new[] { from, to })
            order[place].Glide(At(place).Position);
        Light(-1);
    }

    /// <summary>The place on which most of the item lies, or the end of the list that it has just passed; far off the list, its own.</summary>
    int PlaceUnder(ItemContainer item)
    {
        var at = item.Object.Position;
        var place = (int)Math.Floor((-at.Y + Gap / 2) / (Height + Gap));
        return Math.Abs(at.X) < Width && place >= -1 && place <= order.Count ? Math.Clamp(place, 0, order.Count - 1) : order.IndexOf(item);
    }
}

/// <summary>An item that follows the finger.</summary>
public sealed class ItemContainer : Component, IPointerDown, IDrag, IPointerUp
{
    const double Letters = 60,
        FractionLetters = 50,
        Edge = 26,
        Grip = 48;

    ArrangeItemsControl list = null!;
    Text text = null!;
    SceneObject grip = null!;
    SceneTask? glide;
    Vec grab;
    bool held;

    /// <summary>Its number among the items.</summary>
    public int Item { get; private set; }
    public bool Interactable { get; private set; } = true;

    public static SceneObject Make(ArrangeItemsControl list, int item, string text)
    {
        var container = new ItemContainer
        {
            list = list,
            Item = item,
            grip = Parts.Icon("drag", Colours.Faint, Grip).Placed(Side.Start(Edge, Grip, Grip)),
            text = Parts
                .Label(NumberText.Grouped(text), text.Contains("frac") ? FractionLetters : Letters, bold: true)
                .Placed(Place.Fill(84, 4, 84, 4)),
        };
        var card = new Picture("item")
        {
            Radius = 28,
            Components = [container],
            Children = [container.grip, container.text],
        };
        container.Wear(VerdictLook.Of(Verdict.Open));
        return card;
    }

    public void PointerDown(Pointer pointer)
    {
        if (!Interactable)
            return;
        glide?.Stop();
        (held, grab) = (true, Object.ToScreen((0, 0)) - pointer.Position);
        Object.Scale = (1.05, 1.05);
        list.Raise(this);
    }

    public void Drag(Pointer pointer)
    {
        if (!held)
            return;
        Object.LocalPosition = Object.Parent!.FromScreen(pointer.Position + grab);
        list.Hover(this);
    }

    public void PointerUp(Pointer pointer)
    {
        if (!held)
            return;
        held = false;
        Object.Scale = (1, 1);
        list.Drop(this);
    }

    public void Glide(Vec to)
    {
        glide?.Stop();
        glide = Motion.Move(.2, to).Play(Object);
    }

    /// <summary>Highlights the item while another one is held over it.</summary>
    internal void Light(bool isTarget)
    {
        if (!held)
            Wear(isTarget ? new(Colours.Blue, Colours.Blue, Colours.PaleBlue) : VerdictLook.Of(Verdict.Open));
    }

    /// <summary>A marked item stays where it is.</summary>
    public void Mark(Verdict verdict)
    {
        if (!Interactable)
            return;
        Interactable = grip.Active = false;
        Wear(VerdictLook.Of(verdict));
        Object.Add(VerdictBadge.Make(verdict, Grip)).At = grip.At;
    }

    void Wear(VerdictLook look)
    {
        var card = Object.Need<Picture>();
        (text.Colour, card.Border, card.Colour) = (look.Ink, look.Edge, look.Background);
    }
}
