namespace Vantoq.Runtime;

/// <summary>
/// A virtualised list: it has row objects only for the visible items. <see cref="CreateRow"/> creates an empty row. <see cref="FillRow"/> is called
/// again whenever the row gets another item, so it must set everything that the row shows.
/// </summary>
public sealed class VirtualList<T> : ScrollView, IReorderableList
    where T : notnull
{
    // While a row is dragged, the list scrolls if the pointer is near its upper or lower edge: closer than AutoScrollZoneShare of the list's height.
    // AutoScrollSpeed is the highest speed, in canvas units a second.
    const double AutoScrollZoneShare = .15,
        AutoScrollSpeed = 2000;

    sealed class ListRow(SceneObject rowObject)
    {
        public readonly SceneObject RowObject = rowObject;
        public T? Item;
        public int Index = -1;
    }

    readonly List<T> items = [],
        filteredItems = [];
    readonly List<ListRow> rows = [],
        unusedRows = [];

    /// <summary>Each row's distance from the content's top, and at the end the height of all rows.</summary>
    double[] rowTops = [0];
    (int First, int End) visibleRange;
    bool needsMeasuring = true,
        needsRefill;
    double measuredWidth;
    ListRow? draggedRow;
    T[] itemsBeforeDrag = [];
    double dragStartY;

    public VirtualList(string name = "")
        : base(name) => Attach(new FrameUpdater());

    /// <summary>A callback that creates an empty row object.</summary>
    public required Func<SceneObject> CreateRow { get; init; }

    /// <summary>A callback that shows an item in a row. It gets the row, the item, and the item's index among the filtered items.</summary>
    public Action<SceneObject, T, int>? FillRow { get; set; }
    public double RowHeight { get; init; } = 110;

    /// <summary>
    /// A callback that returns a row's height; null if all rows are equally high. Call <see cref="RemeasureRows"/> when a height has changed.
    /// </summary>
    public Func<T, double>? RowHeightOf { get; init; }
    public double Spacing { get; init; }

    /// <summary>A callback that says which items are shown; null shows all.</summary>
    public Func<T, bool>? Filter
    {
        get;
        set
        {
            field = value;
            RefillRows();
        }
    }

    /// <summary>Raised once, in the list's first frame, when all components of the scene have started.</summary>
    public Listeners FirstFrameStarted { get; } = new();

    /// <summary>Raised when items were added, removed or replaced.</summary>
    public Listeners ItemsChanged { get; } = new();

    /// <summary>
    /// Called when the user has dragged a row to another position. It gets the row's item, and the item that was at that position before.
    /// </summary>
    public Action<T, T>? OnItemMoved { get; init; }

    // ---- items

    /// <summary>All items, including those that the filter hides.</summary>
    public IReadOnlyList<T> Items => items;
    public IReadOnlyList<T> FilteredItems
    {
        get
        {
            UpdateContentHeight();
            return filteredItems;
        }
    }

    public void Add(T item) => Insert(items.Count, item);

    public void Insert(int index, T item)
    {
        items.Insert(index, item);
        NotifyItemsChanged();
    }

    public void RemoveAt(int index)
    {
        items.RemoveAt(index);
        NotifyItemsChanged();
    }

    public void Clear() => Replace([]);

    public void Replace(IEnumerable<T> newItems)
    {
        T[] copy = [.. newItems]; // copied first, because the new items may be computed from this list
        items.Clear();
        items.AddRange(copy);
        NotifyItemsChanged();
    }

    void NotifyItemsChanged()
    {
        RefillRows();
        ItemsChanged.Notify();
    }

    /// <summary>Scrolls just as far as needed to make an item visible.</summary>
    public void ScrollIntoView(T item)
    {
        UpdateContentHeight();
        if (filteredItems.FindIndex(candidate => AreSame(candidate, item)) is not (>= 0 and var index))
            return;
        var scrollTop = Content.Position.Y;
        ScrollBy(Math.Min(rowTops[index] - scrollTop, Math.Max(0, rowTops[index + 1] - scrollTop - Size.Y)));
    }

    /// <summary>Makes the list fill its rows again. Call this when the items' data have changed.</summary>
    public void RefillRows() => needsMeasuring = needsRefill = true;

    /// <summary>Makes the list compute its rows' heights again. Call this when only heights have changed.</summary>
    public void RemeasureRows() => needsMeasuring = true;

    int IndexOf(T item) => items.FindIndex(i => AreSame(i, item));

    static bool AreSame(T? a, T? b) => a is ValueType ? a.Equals(b) : ReferenceEquals(a, b);

    // ---- rows

    /// <summary>The visible rows with their items, from top to bottom.</summary>
    public IEnumerable<(SceneObject Object, T Item)> Rows
    {
        get
        {
            UpdateVisibleRows();
            return rows.Select(r => (r.RowObject, r.Item!));
        }
    }

    protected override void UpdateContentHeight()
    {
        var width = RowHeightOf == null ? 0 : Size.X;
        if (!needsMeasuring && width == measuredWidth)
            return;
        (needsMeasuring, needsRefill, measuredWidth) = (false, needsRefill || width != measuredWidth, width);
        visibleRange = default;
        filteredItems.Clear();
        filteredItems.AddRange(Filter == null ? items : items.Where(Filter));
        if (rowTops.Length != filteredItems.Count + 1)
            rowTops = new double[filteredItems.Count + 1];
        for (int i = 0; i < filteredItems.Count; i++)
            rowTops[i + 1] = rowTops[i] + (RowHeightOf?.Invoke(filteredItems[i]) ?? RowHeight) + Spacing;
        Content.Height = Math.Max(0, rowTops[^1] - Spacing);
        ScrollBy(0); // corrects the scroll position if the list has become shorter
    }

    /// <summary>
    /// Positions the visible rows, and fills those that show another item than before, or all after a call of <see cref="RefillRows"/>. The list does
    /// this by itself in every frame.
    /// </summary>
    public void UpdateVisibleRows()
    {
        UpdateContentHeight();
        var newRange = FindVisibleRange();
        if (newRange == visibleRange && !needsRefill)
            return;
        visibleRange = newRange;
        var availableRows = rows.ToList();
        rows.Clear();
        var indexes = Enumerable
            .Range(newRange.First, newRange.End - newRange.First)
            .Where(i => draggedRow == null || !AreSame(draggedRow.Item, filteredItems[i]))
            .ToList();
        var keptRows = indexes.ConvertAll(i => TakeRowShowing(availableRows, filteredItems[i])); // an item keeps its row, because a field in the row may have the focus
        for (int i = 0; i < indexes.Count; i++)
        {
            rows.Add(keptRows[i] ?? TakeUnusedRow(availableRows));
            if (i > 0 && rows[i].RowObject.SiblingIndex < rows[i - 1].RowObject.SiblingIndex)
                rows[i].RowObject.MakeLastChild(); // the Tab key follows the children's order
            ShowItem(rows[i], indexes[i]);
        }
        foreach (var row in availableRows)
            row.RowObject.Active = false;
        unusedRows.AddRange(availableRows);
        needsRefill = false;
    }

    (int First, int End) FindVisibleRange()
    {
        var (top, height) = (Content.Position.Y, Size.Y);
        return (Math.Max(0, IndexAtHeight(top)), Math.Min(filteredItems.Count, IndexAtHeight(top + height) + 1));
    }

    /// <summary>The index of the row at this distance below the content's top.</summary>
    int IndexAtHeight(double distanceFromTop)
    {
        var searchResult = Array.BinarySearch(rowTops, distanceFromTop);
        // if no row begins exactly there, BinarySearch returns the complement of the next row's index
        return Math.Min(searchResult >= 0 ? searchResult : ~searchResult - 1, filteredItems.Count - 1);
    }

    ListRow? TakeRowShowing(List<ListRow> availableRows, T item)
    {
        var row = availableRows.Find(r => AreSame(r.Item, item));
        if (row != null)
            availableRows.Remove(row);
        return row;
    }

    /// <summary>
    /// Returns a row that can show another item. A row that has just been scrolled out of view isn't used again at once: the user may still be
    /// typing in it, and the text would go to the other item.
    /// </summary>
    ListRow TakeUnusedRow(List<ListRow> availableRows)
    {
        var source = needsRefill && availableRows.Count > 0 ? availableRows : unusedRows;
        if (source.Count == 0)
            return new ListRow(Content.Add(CreateRow()));
        var row = source[0];
        source.RemoveAt(0);
        return row;
    }

    void ShowItem(ListRow row, int index)
    {
        var item = filteredItems[index];
        var needsFilling = needsRefill || row.Index != index || !AreSame(row.Item, item);
        (row.Item, row.Index) = (item, index);
        row.RowObject.Placement = new((0, 1), (1, 1), (.5, 1), (0, -rowTops[index]), (0, rowTops[index + 1] - rowTops[index] - Spacing));
        row.RowObject.Active = true;
        if (needsFilling)
            Stage.RunLoggingErrors(row.RowObject, () => FillRow?.Invoke(row.RowObject, item, index));
    }

    // ---- dragging a row by its handle: the row follows the pointer, and its item moves to the pointer's position in the list

    void IReorderableList.BeginRowDrag(SceneObject handle)
    {
        UpdateVisibleRows();
        draggedRow = rows.Find(r => r.RowObject.FindAll<SceneObject>().Contains(handle));
        if (draggedRow == null)
            return;
        rows.Remove(draggedRow);
        (itemsBeforeDrag, dragStartY) = ([.. items], Stage!.Pointer.Position.Y);
        draggedRow.RowObject.ChangeParent(SceneRoot, keepScreenPosition: true);
    }

    void IReorderableList.DragRow(Pointer pointer)
    {
        if (draggedRow == null)
            return;
        var container = draggedRow.RowObject.Parent!;
        draggedRow.RowObject.LocalPosition +=
            container.FromScreen(pointer.Position) - container.FromScreen(pointer.Position - pointer.Movement);
        MoveDraggedItemTo(pointer.Position);
    }

    void MoveDraggedItemTo(Vec pointerPosition)
    {
        if (draggedRow is not { Item: { } item } || !ContainsScreenPoint(pointerPosition))
            return;
        UpdateContentHeight();
        var (oldIndex, newIndex) = (filteredItems.FindIndex(i => AreSame(i, item)), IndexUnder(pointerPosition));
        if (oldIndex == newIndex || newIndex < 0)
            return;
        var targetIndex = IndexOf(filteredItems[newIndex]);
        items.RemoveAt(IndexOf(item));
        items.Insert(targetIndex, item);
        RefillRows();
    }

    void IReorderableList.EndRowDrag()
    {
        if (draggedRow is not { Item: { } item } row)
            return;
        draggedRow = null;
        Content.Add(row.RowObject);
        unusedRows.Add(row);
        row.RowObject.Active = false;
        RefillRows();
        if (itemsBeforeDrag[IndexOf(item)] is var replacedItem && !AreSame(replacedItem, item))
            OnItemMoved?.Invoke(item, replacedItem);
    }

    int IndexUnder(Vec pointerPosition) => IndexAtHeight(-Content.FromScreen(pointerPosition).Y);

    /// <summary>Scrolls the list while a row is dragged near its upper or lower edge; the closer to the edge, the faster.</summary>
    void ScrollAtEdges(Stage stage)
    {
        var (height, zoneHeight) = (Size.Y, Size.Y * AutoScrollZoneShare);
        var pointerY = FromScreen(stage.Pointer.Position).Y + height * Pivot.Y;
        var scrollStrength =
            pointerY < zoneHeight ? (zoneHeight - pointerY) / zoneHeight
            : pointerY > height - zoneHeight ? (height - zoneHeight - pointerY) / zoneHeight
            : 0;
        // scrolls down only if the row was dragged down, and up only if it was dragged up
        if (scrollStrength == 0 || scrollStrength > 0 != stage.Pointer.Position.Y < dragStartY)
            return;
        ScrollBy(Math.Clamp(scrollStrength, -1, 1) * AutoScrollSpeed * stage.FrameSeconds);
        MoveDraggedItemTo(stage.Pointer.Position);
    }

    /// <summary>Updates the list's rows in every frame.</summary>
    sealed class FrameUpdater : Component
    {
        bool hasNotifiedFirstFrame;
        VirtualList<T> List => (VirtualList<T>)Owner;

        protected internal override void OnLateFrame()
        {
            if (!hasNotifiedFirstFrame)
            {
                hasNotifiedFirstFrame = true;
                List.FirstFrameStarted.Notify();
            }
            if (List.draggedRow != null)
                List.ScrollAtEdges(Owner.Stage!);
            List.UpdateVisibleRows();
        }

        protected internal override void OnHidden()
        {
            List.draggedRow?.RowObject.Destroy();
            List.draggedRow = null;
        }
    }
}

/// <summary>A list whose rows can be dragged to another position.</summary>
interface IReorderableList
{
    void BeginRowDrag(SceneObject handle);
    void DragRow(Pointer pointer);
    void EndRowDrag();
}

/// <summary>Makes the object that it is attached to a handle by which the user drags a list's row to another position.</summary>
public sealed class RowDragHandle : Component, IDragBegin, IDragMove, IDragEnd
{
    IReorderableList? list;

    public void OnDragBegin(Pointer pointer)
    {
        list = Enabled && Owner.AcceptsInput ? Owner.FindClosest<IReorderableList>() : null;
        list?.BeginRowDrag(Owner);
    }

    public void OnDragMove(Pointer pointer) => list?.DragRow(pointer);

    public void OnDragEnd(Pointer pointer)
    {
        list?.EndRowDrag();
        list = null;
    }
}
