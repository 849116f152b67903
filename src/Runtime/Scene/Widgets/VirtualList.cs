namespace Vantoq.Runtime;

/// <summary>
/// A virtualised list of any length: it has row objects only for the items in sight. The template makes them and <see cref="Bind"/>
/// fills them, again and again with other items, so whatever a row shows has to come from its item.
/// </summary>
public sealed class VirtualList<T> : ScrollView, IRowCarrier
    where T : notnull
{
    const double EdgeZone = .15,
        EdgeSpeed = 2000;

    sealed class Row(SceneObject o)
    {
        public readonly SceneObject Object = o;
        public T? Item;
        public int Index = -1;
    }

    readonly List<T> items = [],
        shown = [];
    readonly List<Row> rows = [],
        spare = [];
    double[] tops = [0];
    (int First, int End) inSight;
    bool stale = true,
        refill;
    double measuredWidth;
    Row? carried;
    T[] beforeDrag = [];
    double takenAt;

    public VirtualList(string name = "")
        : base(name) => Attach(new Follower());

    public required Func<SceneObject> Template { get; init; }

    /// <summary>Shows an item, with its place among those that the filter lets through, in a new or a used row.</summary>
    public Action<SceneObject, T, int>? Bind { get; set; }
    public double RowHeight { get; init; } = 110;

    /// <summary>For rows of different heights, which may go by the list's width. Call <see cref="Resize"/> when one changes, in every frame if it does so smoothly.</summary>
    public Func<T, double>? HeightOf { get; init; }
    public double Spacing { get; init; }

    /// <summary>Which items are shown; all of them are kept.</summary>
    public Func<T, bool>? Filter
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Raised once, after everything in the scene has started.</summary>
    public Listeners Ready { get; } = new();

    /// <summary>Raised when items have come or gone.</summary>
    public Listeners Updated { get; } = new();

    /// <summary>A row was dragged to another place. Gets its item, and the one that stood there.</summary>
    public Action<T, T>? Moved { get; init; }

    // ---- items

    /// <summary>All items, whatever the filter shows.</summary>
    public IReadOnlyList<T> Items => items;
    public IReadOnlyList<T> Filtered
    {
        get
        {
            Measure();
            return shown;
        }
    }

    public void Add(T item) => Insert(items.Count, item);

    public void Insert(int index, T item)
    {
        items.Insert(index, item);
        Update();
    }

    public void RemoveAt(int index)
    {
        items.RemoveAt(index);
        Update();
    }

    public void Clear() => Replace([]);

    public void Replace(IEnumerable<T> with)
    {
        T[] next = [.. with]; // may be drawn from this list
        items.Clear();
        items.AddRange(next);
        Update();
    }

    void Update()
    {
        Refresh();
        Updated.Raise();
    }

    /// <summary>Scrolls as little as possible until an item's row is there.</summary>
    public void BringIntoSight(T item)
    {
        Measure();
        if (shown.FindIndex(one => Same(one, item)) is not (>= 0 and var at))
            return;
        var top = Content.Position.Y;
        ScrollBy(Math.Min(tops[at] - top, Math.Max(0, tops[at + 1] - top - Size.Y)));
    }

    /// <summary>Fills the rows anew: the items have changed inside.</summary>
    public void Refresh() => stale = refill = true;

    /// <summary>Heights have changed, and nothing else.</summary>
    public void Resize() => stale = true;

    int IndexOf(T item) => items.FindIndex(i => Same(i, item));

    static bool Same(T? a, T? b) => a is ValueType ? a.Equals(b) : ReferenceEquals(a, b);

    // ---- rows

    /// <summary>The rows in sight with their items, from top to bottom.</summary>
    public IEnumerable<(SceneObject Object, T Item)> Rows
    {
        get
        {
            Settle();
            return rows.Select(r => (r.Object, r.Item!));
        }
    }

    protected override void Measure()
    {
        var width = HeightOf == null ? 0 : Size.X;
        if (!stale && width == measuredWidth)
            return;
        (stale, refill, measuredWidth) = (false, refill || width != measuredWidth, width);
        inSight = default;
        shown.Clear();
        shown.AddRange(Filter == null ? items : items.Where(Filter));
        if (tops.Length != shown.Count + 1)
            tops = new double[shown.Count + 1];
        for (int i = 0; i < shown.Count; i++)
            tops[i + 1] = tops[i] + (HeightOf?.Invoke(shown[i]) ?? RowHeight) + Spacing;
        Content.Height = Math.Max(0, tops[^1] - Spacing);
        ScrollBy(0); // a shorter list may end above the place to which it is scrolled
    }

    /// <summary>Places the rows in sight and fills those that show something new. Happens by itself before a frame is drawn.</summary>
    public void Settle()
    {
        Measure();
        var now = InSight();
        if (now == inSight && !refill)
            return;
        inSight = now;
        var free = rows.ToList();
        rows.Clear();
        var places = Enumerable.Range(now.First, now.End - now.First).Where(i => carried == null || !Same(carried.Item, shown[i])).ToList();
        var known = places.ConvertAll(i => TakeKnown(free, shown[i])); // an item keeps its row, and with it the focus
        for (int i = 0; i < places.Count; i++)
        {
            rows.Add(known[i] ?? TakeAny(free));
            if (i > 0 && rows[i].Object.SiblingIndex < rows[i - 1].Object.SiblingIndex)
                rows[i].Object.PutLast(); // Tab leads through them in this order
            Show(rows[i], places[i]);
        }
        foreach (var row in free)
            row.Object.Active = false;
        spare.AddRange(free);
        refill = false;
    }

    (int First, int End) InSight()
    {
        var (top, height) = (Content.Position.Y, Size.Y);
        return (Math.Max(0, RowAt(top)), Math.Min(shown.Count, RowAt(top + height) + 1));
    }

    /// <summary>The row at a height below the content's upper edge.</summary>
    int RowAt(double below)
    {
        var found = Array.BinarySearch(tops, below);
        return Math.Min(found >= 0 ? found : ~found - 1, shown.Count - 1);
    }

    Row? TakeKnown(List<Row> free, T item)
    {
        var row = free.Find(r => Same(r.Item, item));
        if (row != null)
            free.Remove(row);
        return row;
    }

    /// <summary>
    /// A row for another item. If all rows are filled anew, the upper ones are used first. A row that has just been scrolled away isn't used yet:
    /// somebody may be typing in it, and would go on in the other item.
    /// </summary>
    Row TakeAny(List<Row> free)
    {
        var from = refill && free.Count > 0 ? free : spare;
        if (from.Count == 0)
            return new Row(Content.Add(Template()));
        var row = from[0];
        from.RemoveAt(0);
        return row;
    }

    void Show(Row row, int index)
    {
        var item = shown[index];
        var isNew = refill || row.Index != index || !Same(row.Item, item);
        (row.Item, row.Index) = (item, index);
        row.Object.At = new((0, 1), (1, 1), (.5, 1), (0, -tops[index]), (0, tops[index + 1] - tops[index] - Spacing));
        row.Object.Active = true;
        if (isNew)
            Stage.Guard(row.Object, () => Bind?.Invoke(row.Object, item, index));
    }

    // ---- rows that are dragged by their grip: the item moves along in the list, its row follows the finger

    void IRowCarrier.Lift(SceneObject grip)
    {
        Settle();
        carried = rows.Find(r => r.Object.All<SceneObject>().Contains(grip));
        if (carried == null)
            return;
        rows.Remove(carried);
        (beforeDrag, takenAt) = ([.. items], Stage!.Pointer.Position.Y);
        carried.Object.Move(Top, keepPlaceOnScreen: true);
    }

    void IRowCarrier.Carry(Pointer pointer)
    {
        if (carried == null)
            return;
        var above = carried.Object.Parent!;
        carried.Object.LocalPosition += above.FromScreen(pointer.Position) - above.FromScreen(pointer.Position - pointer.Step);
        MakeRoom(pointer.Position);
    }

    void MakeRoom(Vec finger)
    {
        if (carried is not { Item: { } item } || !Covers(finger))
            return;
        Measure();
        var (from, to) = (shown.FindIndex(i => Same(i, item)), RowUnder(finger));
        if (from == to || to < 0)
            return;
        var target = IndexOf(shown[to]);
        items.RemoveAt(IndexOf(item));
        items.Insert(target, item);
        Refresh();
    }

    void IRowCarrier.Drop()
    {
        if (carried is not { Item: { } item } row)
            return;
        carried = null;
        Content.Add(row.Object);
        spare.Add(row);
        row.Object.Active = false;
        Refresh();
        if (beforeDrag[IndexOf(item)] is var stoodThere && !Same(stoodThere, item))
            Moved?.Invoke(item, stoodThere);
    }

    int RowUnder(Vec finger) => RowAt(-Content.FromScreen(finger).Y);

    /// <summary>Near the upper or lower edge a row that is dragged there moves the list, faster further out.</summary>
    void ScrollAtEdges(Stage stage)
    {
        var (height, zone) = (Size.Y, Size.Y * EdgeZone);
        var y = FromScreen(stage.Pointer.Position).Y + height * Pivot.Y;
        var depth =
            y < zone ? (zone - y) / zone
            : y > height - zone ? (height - zone - y) / zone
            : 0;
        if (depth == 0 || depth > 0 != stage.Pointer.Position.Y < takenAt)
            return;
        ScrollBy(Math.Clamp(depth, -1, 1) * EdgeSpeed * stage.FrameTime);
        MakeRoom(stage.Pointer.Position);
    }

    sealed class Follower : Component
    {
        bool ready;
        VirtualList<T> List => (VirtualList<T>)Object;

        protected internal override void LateFrame()
        {
            if (!ready)
            {
                ready = true;
                List.Ready.Raise();
            }
            if (List.carried != null)
                List.ScrollAtEdges(Object.Stage!);
            List.Settle();
        }

        protected internal override void Hidden()
        {
            List.carried?.Object.Destroy();
            List.carried = null;
        }
    }
}

interface IRowCarrier
{
    void Lift(SceneObject grip);
    void Carry(Pointer pointer);
    void Drop();
}

/// <summary>Put on a part of a list's row, it lets the user drag the row to another place.</summary>
public sealed class RowGrip : Component, IDragBegin, IDrag, IDragEnd
{
    IRowCarrier? list;

    public void DragBegin(Pointer pointer)
    {
        list = Enabled && Object.TakesInput ? Object.Closest<IRowCarrier>() : null;
        list?.Lift(Object);
    }

    public void Drag(Pointer pointer) => list?.Carry(pointer);

    public void DragEnd(Pointer pointer)
    {
        list?.Drop();
        list = null;
    }
}
