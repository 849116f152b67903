namespace Vantoq.Questions;

/// <summary>Equal groups of things, each in a frame, or in or on a holder such as a basket or a dish.</summary>
sealed class EqualGroupsFigure(string thing, int groupCount, int thingsPerGroup, string holderName) : Figure
{
    const double Gap = 26,
        Padding = 18,
        MaxFrameWidth = 460,
        HeapedRowHeightShare = .75;
    readonly Holder? holder = holderName == "" ? null : Holder.ForName(holderName);
    bool IsDeep => holder is { IsDeep: true };

    /// <summary>
    /// How many things stand in a row: up to five, but four things stand as two and two, as children learn to
    /// see that number. In a deep holder four things stand side by side, and five things as three and two.
    /// </summary>
    int ThingsPerRow =>
        (thingsPerGroup, IsDeep) switch
        {
            (4, false) => 2,
            (5, true) => 3,
            _ => Math.Clamp(thingsPerGroup, 1, 5),
        };
    int GroupsPerRow => groupCount <= 3 ? Math.Max(1, groupCount) : Math.Min(ThingsPerRow == 5 ? 3 : 5, (groupCount + 1) / 2);
    double FrameWidth => Math.Min(MaxFrameWidth, (940 - Gap * (GroupsPerRow - 1)) / GroupsPerRow);
    double CellSize =>
        Math.Min(
            190,
            holder == null
                ? (FrameWidth - 2 * Padding) / ThingsPerRow
                : Math.Min(Holder.MaxThingShare, holder.InnerWidthShare / ThingsPerRow) * FrameWidth
        );

    /// <summary>The distance from one row of things to the next. In a deep holder the rows overlap, like things in a heap.</summary>
    double RowHeight => CellSize * (IsDeep ? HeapedRowHeightShare : 1);
    double ThingsHeight => thingsPerGroup == 0 ? 0 : (thingsPerGroup - 1) / ThingsPerRow * RowHeight + CellSize;

    /// <summary>The y on which the lowest things stand, counted from the upper edge of the frame or the holder.</summary>
    double FloorY => holder == null ? Padding + ThingsHeight : holder.FloorShare * FrameWidth + (IsDeep ? CellSize / 6 : 0);

    /// <summary>The height of the strip at the top that neither the holder nor its things reach. The figure leaves this strip out.</summary>
    double EmptyTopHeight =>
        holder == null ? 0 : Math.Min(FloorY - ThingsHeight, ImageCache.EmptyShareAbove($"things/{holderName}") * FrameWidth);
    double GroupHeight => holder == null ? ThingsHeight + 2 * Padding : FrameWidth - EmptyTopHeight;

    public override Vec Size =>
        (GroupsPerRow * (FrameWidth + Gap) - Gap, (groupCount + GroupsPerRow - 1) / GroupsPerRow * (GroupHeight + Gap) - Gap);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < groupCount; i++)
            DrawGroup(canvas, (ColumnOf(i, GroupsPerRow) * (FrameWidth + Gap), i / GroupsPerRow * (GroupHeight + Gap) - EmptyTopHeight));
    }

    void DrawGroup(ICanvas canvas, Vec topLeft)
    {
        if (holder != null)
            DrawIllustration(canvas, holderName, topLeft, (FrameWidth, FrameWidth));
        else if (thingsPerGroup > 0)
            DrawCard(canvas, topLeft, (FrameWidth, GroupHeight), Colours.CardBackground, Colours.Blue);
        foreach (var index in Enumerable.Range(0, thingsPerGroup).Reverse()) // the first things are in front, so they are drawn last
            DrawIllustration(canvas, thing, topLeft + PositionOf(index) + (CellSize * .05, CellSize * .05), (CellSize * .9, CellSize * .9));
        if (holder == null || !IsDeep)
            return;
        // the front of a deep holder is drawn again, over the lower part of the things
        using var _ = canvas.PushClip(topLeft + (0, holder.FloorShare * FrameWidth), (FrameWidth, FrameWidth));
        DrawIllustration(canvas, holderName, topLeft, (FrameWidth, FrameWidth));
    }

    /// <summary>
    /// The position of a thing in its group. In a frame the first row is the highest; in a holder it is the lowest, and each row is centred.
    /// </summary>
    Vec PositionOf(int index)
    {
        int row = index / ThingsPerRow,
            countInRow = holder == null ? ThingsPerRow : Math.Min(ThingsPerRow, thingsPerGroup - row * ThingsPerRow);
        return (
            (FrameWidth - countInRow * CellSize) / 2 + ColumnOf(index, countInRow) * CellSize,
            holder == null ? Padding + row * RowHeight : FloorY - CellSize - row * RowHeight
        );
    }

    /// <summary>The column, from the left, of the thing or group with this index. In Arabic, rows begin on the right.</summary>
    static int ColumnOf(int index, int columns) => Language.IsArabic ? columns - 1 - index % columns : index % columns;
}

/// <summary>
/// How things stand in or on a holder, as shares of the holder's width: how wide the room for them is, and how far below the holder's top they stand.
/// The front of a deep holder hides a part of the things.
/// </summary>
sealed record Holder(double InnerWidthShare, double FloorShare, bool IsDeep = false)
{
    /// <summary>The largest width of a thing, as a share of the holder's width.</summary>
    public const double MaxThingShare = .3;

    public static Holder ForName(string name) =>
        name switch
        {
            "basket" => new(.8, .5, IsDeep: true),
            "bucket" => new(.76, .22, IsDeep: true),
            "open-box" => new(.84, .47, IsDeep: true),
            "open-jar" => new(.74, .93),
            "dish" => new(.8, .84),
            "tree" => new(.7, .66),
            "flower" => new(.7, .56),
            _ => throw new ArgumentException($"Things can't be put into or onto \"{name}\"."),
        };
}
