namespace Vantoq.Questions;

/// <summary>A list that the pupil sorts. An item that is dragged to another row changes places with the item there.</summary>
public sealed class ArrangeItemsControl : Component
{
    const double Width = 760,
        ItemHeight = 124,
        Gap = 16,
        NumberWidth = 92;

    readonly SceneObject slots = new("places") { Placement = Placement.Fill() },
        itemLayer = new("items") { Placement = Placement.Fill() };

    /// <summary>The items in their present order, from top to bottom.</summary>
    readonly List<ItemContainer> orderedItems = [];

    /// <summary>Makes an empty list. Its first child stays empty: other widgets have their labels there.</summary>
    public static SceneObject Make()
    {
        var list = new ArrangeItemsControl();
        return new("sortList")
        {
            Size = (Width, 0),
            Components = [new SortingAnswerMgr(), list],
            Children = [new("labels"), list.slots, list.itemLayer],
        };
    }

    public IReadOnlyList<ItemContainer> Items => orderedItems;

    /// <summary>Fills the list with new items. Each has a number and a text.</summary>
    public void ShowItems(IEnumerable<(int Number, string Text)> newItems)
    {
        foreach (var layer in new[] { slots, itemLayer })
            layer.DestroyChildren();
        orderedItems.Clear();
        foreach (var (number, text) in newItems)
        {
            slots.Add(MakeSlot(orderedItems.Count));
            orderedItems.Add(
                ItemContainer
                    .Make(this, number, text)
                    .Configure(itemObject => itemLayer.Add(itemObject.WithPlacement(PlacementAt(orderedItems.Count))))
                    .GetRequired<ItemContainer>()
            );
        }
        Owner.Size = (Width, orderedItems.Count * (ItemHeight + Gap) - Gap);
        if (orderedItems.Count > 1)
            orderedItems[0].Owner.Attach(new DragHint((0, -ItemHeight - Gap)));
    }

    static Placement PlacementAt(int index) =>
        Placement.AnchoredAt(
            (.5, 1),
            (.5, .5),
            ((Language.IsArabic ? -NumberWidth : NumberWidth) / 2, -index * (ItemHeight + Gap) - ItemHeight / 2),
            (Width - NumberWidth, ItemHeight)
        );

    static Picture MakeSlot(int index) =>
        new("place")
        {
            Placement = PlacementAt(index),
            Colour = Colours.FieldBackground,
            BorderColour = Colours.Outline,
            BorderWidth = 3,
            CornerRadius = 28,
            AcceptsClicks = false,
            Children =
            [
                Widgets
                    .Label(NumberText.Format(index + 1), 48, Colours.Muted, bold: true)
                    .WithPlacement(LayoutDirection.AtStart(-NumberWidth, NumberWidth - 20, ItemHeight)),
            ],
        };

    // ---- dragging items

    internal void BringToFront(ItemContainer item)
    {
        item.Owner.MakeLastChild();
        HighlightTarget(item);
    }

    internal void HighlightTarget(ItemContainer item) => HighlightRow(RowIndexUnder(item));

    /// <summary>Highlights the row to which the item is being dragged; -1 for none.</summary>
    void HighlightRow(int targetIndex)
    {
        for (int i = 0; i < orderedItems.Count; i++)
        {
            ((Picture)slots.Children[i]).BorderColour = i == targetIndex ? Colours.Blue : Colours.Outline;
            orderedItems[i].Highlight(i == targetIndex);
        }
    }

    internal void DropItem(ItemContainer item)
    {
        var (oldIndex, newIndex) = (orderedItems.IndexOf(item), RowIndexUnder(item));
        (orderedItems[oldIndex], orderedItems[newIndex]) = (orderedItems[newIndex], orderedItems[oldIndex]);
        if (oldIndex != newIndex)
            Sounds.Play("press");
        foreach (var index in new[] { oldIndex, newIndex })
            orderedItems[index].SlideTo(PlacementAt(index).Position);
        HighlightRow(-1);
    }

    /// <summary>
    /// The index of the row under a dragged item. If the item is just above or below the list, this is the nearest row. If the item is far away, it
    /// is the item's own row.
    /// </summary>
    int RowIndexUnder(ItemContainer item)
    {
        var position = item.Owner.Position;
        var index = (int)Math.Floor((-position.Y + Gap / 2) / (ItemHeight + Gap));
        return Math.Abs(position.X) < Width && index >= -1 && index <= orderedItems.Count
            ? Math.Clamp(index, 0, orderedItems.Count - 1)
            : orderedItems.IndexOf(item);
    }
}

/// <summary>An item of the list. The pupil can drag it.</summary>
public sealed class ItemContainer : Component, IPointerDown, IDragMove, IPointerUp
{
    const double FontSize = 60,
        FractionFontSize = 50,
        GripMargin = 26,
        GripSize = 48;

    ArrangeItemsControl list = null!;
    Text text = null!;
    SceneObject grip = null!;
    SceneTask? slideTask;
    Vec grabOffset;
    bool isHeld;

    /// <summary>The item's number in the question. Sorting doesn't change it.</summary>
    public int ItemNumber { get; private set; }
    public bool Interactable { get; private set; } = true;

    public static SceneObject Make(ArrangeItemsControl list, int itemNumber, string text)
    {
        var container = new ItemContainer
        {
            list = list,
            ItemNumber = itemNumber,
            grip = Widgets.Icon("drag", Colours.Muted, GripSize).WithPlacement(LayoutDirection.AtStart(GripMargin, GripSize, GripSize)),
            text = Widgets
                .Label(NumberText.GroupDigits(text), text.Contains("frac") ? FractionFontSize : FontSize, bold: true)
                .WithPlacement(Placement.Fill(84, 4, 84, 4)),
        };
        var card = new Picture("item")
        {
            CornerRadius = 28,
            Components = [container],
            Children = [container.grip, container.text],
        };
        container.ApplyColours(VerdictColours.For(Verdict.Open));
        return card;
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!Interactable)
            return;
        slideTask?.Stop();
        (isHeld, grabOffset) = (true, Owner.ToScreen((0, 0)) - pointer.Position);
        Owner.Scale = (1.05, 1.05);
        list.BringToFront(this);
    }

    public void OnDragMove(Pointer pointer)
    {
        if (!isHeld)
            return;
        Owner.LocalPosition = Owner.Parent!.FromScreen(pointer.Position + grabOffset);
        list.HighlightTarget(this);
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (!isHeld)
            return;
        isHeld = false;
        Owner.Scale = (1, 1);
        list.DropItem(this);
    }

    public void SlideTo(Vec target)
    {
        slideTask?.Stop();
        slideTask = Motion.Move(.2, target).Play(Owner);
    }

    /// <summary>Highlights this item while another item is dragged over it.</summary>
    internal void Highlight(bool isTarget)
    {
        if (!isHeld)
            ApplyColours(isTarget ? new(Colours.Blue, Colours.Blue, Colours.PaleBlue) : VerdictColours.For(Verdict.Open));
    }

    /// <summary>Shows whether the item is at the right position, and locks it.</summary>
    public void Mark(Verdict verdict)
    {
        if (!Interactable)
            return;
        Interactable = grip.Active = false;
        ApplyColours(VerdictColours.For(verdict));
        Owner.Add(VerdictBadge.Make(verdict, GripSize)).Placement = grip.Placement;
    }

    void ApplyColours(VerdictColours colours)
    {
        var card = Owner.GetRequired<Picture>();
        (text.Colour, card.BorderColour, card.Colour) = (colours.Text, colours.Border, colours.Background);
    }
}
