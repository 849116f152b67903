using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>
/// The program's list of people and things, told by a <see cref="ListPlan{T}"/> what it shows. Search and filters stand above,
/// then headings that sort, then the rows, and below them what can be done with the ticked ones.
/// </summary>
public sealed class Listing<T> : SceneObject
    where T : class
{
    const double Gap = 20;

    readonly ListPlan<T> plan;

    /// <summary>The name under which the user's settings of this list are kept.</summary>
    readonly string settingsKey;
    readonly VirtualList<T> rows;
    readonly InputField? search;
    readonly List<Dropdown> filters;
    readonly SceneObject? tools;
    readonly ListHeadings<T> headings;
    readonly SceneObject nothing;
    readonly Picture? bulkBar;
    readonly HashSet<T> picked = new(ReferenceEqualityComparer.Instance);

    /// <summary>The options of each filter, and the one that the user has chosen: null for all.</summary>
    readonly IReadOnlyList<FilterOption>[] offered;
    readonly FilterOption?[] chosen;
    T[] all = [];
    T? marked;

    /// <summary>The index of a column, or one of the headings' constants ByName and AsGiven.</summary>
    int sortedBy;
    bool isReversed;

    /// <summary>How far down the user was.</summary>
    double place;
    bool isLeft;

    public Listing(ListPlan<T> plan)
        : base("Listing")
    {
        this.plan = plan;
        settingsKey = plan.SettingsKey == "" ? "" : ListSettings.NameOf(plan.SettingsKey);
        sortedBy = plan.KeepsOrder ? ListHeadings<T>.AsGiven : ListHeadings<T>.ByName;
        (offered, chosen) = (new IReadOnlyList<FilterOption>[plan.Filters.Count], new FilterOption?[plan.Filters.Count]);
        search =
            plan.SearchText == null
                ? null
                : Entry("search", "ListSearch")
                    .With(field =>
                    {
                        field.Edited.Add(ShowFromTop);
                        field.Size = (0, Sizes.Touch);
                    });
        filters = [.. plan.Filters.Select((_, i) => Filter(i))];
        rows = new VirtualList<T>("Rows")
        {
            Template = () => new ListRow<T>(plan, this),
            Bind = (row, item, place) => ((ListRow<T>)row).Show(item, place),
            HeightOf = item => ListRow<T>.HighOf(item, plan, rows!.Size.X),
            Spacing = 12,
            Colour = "",
            RightToLeft = Language.IsArabic,
            ScrollBarInset = -26,
            Moved = plan.Move,
        };
        tools = Tools();
        if (tools != null)
            Add(tools);
        Add(headings = new ListHeadings<T>(plan, SortBy, TickShown));
        Add(rows);
        if (plan.Bulk.Count > 0)
            Add(bulkBar = BulkBar());
        nothing = Add(
            new SceneObject("Nothing")
            {
                At = Place.Centre(0, -60, 800, 0),
                Components = [new IgnoresLayout(), new Column { FitHeight = true, Spacing = (0, Sizes.Gap) }],
                Active = false,
            }
        );
        Attach(new FillColumn(rows) { Spacing = (0, Gap) });
        Attach(new Keeper());
        Restore();
    }

    public IReadOnlyList<T> Items => all;

    /// <summary>What search and filters let through, in order.</summary>
    public IReadOnlyList<T> Shown => rows.Items;

    /// <summary>Everything, in the order of the rows.</summary>
    public IReadOnlyList<T> AllInOrder => [.. InOrder(all)];

    /// <summary>Raised when other rows are shown.</summary>
    public Listeners ShownChanged => rows.Updated;

    /// <summary>Raised when a row is ticked or unticked.</summary>
    public Listeners PicksChanged { get; } = new();

    /// <summary>The ticked items, in the order in which they came.</summary>
    public IReadOnlyList<T> Picked
    {
        get => [.. all.Where(picked.Contains)];
        set
        {
            picked.Clear();
            picked.UnionWith(value);
            ShowPicks();
        }
    }

    /// <summary>The rows take the room of the parts above them while those are scrolled away.</summary>
    public void Follow(ScrollView above) => rows.Follow(above, place);

    /// <summary>Takes other items. Search, filters, order and place stay as the user has set them, and ticks where items are known again.</summary>
    public void Show(IEnumerable<T> items)
    {
        if (all.Length > 0)
            place = rows.ScrollOffset;
        var ticked = plan.Id is { } id ? picked.Select(id).ToHashSet() : [];
        all = [.. items];
        picked.Clear();
        if (ticked.Count > 0)
            picked.UnionWith(all.Where(item => ticked.Contains(plan.Id!(item))));
        FillRows();
        rows.ScrollBy(place - rows.ScrollOffset);
    }

    /// <summary>Marks an item that has just been made, and brings it into sight. Search and filters are cleared if they would hide it.</summary>
    public void Reveal(Func<T, bool> which)
    {
        if ((marked = Array.Find(all, item => which(item))) == null)
            return;
        FillRows();
        if (!Shown.Contains(marked))
            ShowAll();
        rows.BringIntoSight(marked);
    }

    /// <summary>Marks an item that was there before. Filters that hide it stay, and the list scrolls to it only if its place has changed.</summary>
    public void Mark(Func<T, bool> which, bool hasMoved)
    {
        marked = Array.Find(all, item => which(item));
        Refresh();
        if (hasMoved && marked != null)
            rows.BringIntoSight(marked);
    }

    internal bool IsMarked(T item) => item == marked;

    /// <summary>The user has ticked rows or is choosing in a filter, and would lose that if other items came.</summary>
    public bool IsInUse => picked.Count > 0 || filters.Exists(filter => filter.IsOpen);

    /// <summary>Draws the rows anew, after items have changed or time has passed.</summary>
    public void Refresh() => rows.Refresh();

    /// <summary>Scrolls up and puts the focus into the first row's field of a column, when the fields have just appeared.</summary>
    public void TypeFromTop(int column)
    {
        Refresh();
        rows.VerticalPosition = 1;
        if (rows.Rows.FirstOrDefault(row => row.Item == Shown[0]).Object is ListRow<T> first)
            first.TypeIn(column);
    }

    /// <summary>Enter leads down a column of fields, and at its end to the row itself.</summary>
    internal void GoOnBelow(T item, int column)
    {
        var below = Shown.SkipWhile(one => one != item).ElementAtOrDefault(1);
        if (below != null)
            rows.BringIntoSight(below);
        if (rows.Rows.FirstOrDefault(row => row.Item == (below ?? item)).Object is not ListRow<T> next)
            return;
        if (below == null)
            next.TakeFocus();
        else
            next.TypeIn(column);
    }

    // ---- which rows, in which order

    void FillRows()
    {
        IEnumerable<T> left = all;
        for (int i = 0; i < filters.Count; i++)
            left = Narrow(left, i);
        if (search is { Value: var wanted } && wanted.Trim() != "")
            left = left.Where(item => Listings.Holds(plan.SearchText!(item), wanted.Trim()));
        List<T> found = [.. InOrder(left)];
        rows.Replace(plan.Most is { } most ? InOrder(found.OrderByDescending(IsMarked).Take(most)) : found);
        if (!plan.Picks)
            picked.IntersectWith(rows.Items); // nothing may happen to rows that the user no longer sees
        headings.Active = all.Length > 0;
        tools?.Active = all.Length > 0 || plan.Filters.Any(filter => filter.Further != null); // a filter can bring the first items
        headings.Show(rows.Items.Count, found.Count, sortedBy, isReversed);
        ShowNothing();
        ShowPicks();
    }

    /// <summary>The user's choice stays, even if no item matches it. Only a class is given up when another grade is chosen.</summary>
    List<T> Narrow(IEnumerable<T> items, int i)
    {
        List<T> left = [.. items];
        var filter = plan.Filters[i];
        offered[i] = filter.Options(left, chosen[i], i == 0 ? null : chosen[i - 1]);
        chosen[i] = offered[i].FirstOrDefault(option => option.Word == chosen[i]?.Word);
        filters[i]
            .SetOptions([Localised.Words(filter.AllTerm), .. offered[i].Select(option => option.Word.Replace(" - ", "\u00A0-\u00A0"))]); // keeps a class's letter on the line of its name
        filters[i].SetQuietly(chosen[i] is { } kept ? offered[i].ToList().IndexOf(kept) + 1 : 0);
        return chosen[i] is { } wanted ? left.FindAll(item => filter.Has(item, wanted)) : left;
    }

    IEnumerable<T> InOrder(IEnumerable<T> items)
    {
        if (sortedBy == ListHeadings<T>.AsGiven)
            return items;
        if (sortedBy != ListHeadings<T>.ByName)
            return Sorted(items, plan.Columns[sortedBy].Order!, isReversed);
        if (plan.Order != null)
            return Sorted(items, plan.Order, !isReversed);
        return isReversed ? items.OrderByDescending(NameOf, NameComparison.Comparer) : items.OrderBy(NameOf, NameComparison.Comparer);
    }

    static IEnumerable<T> Sorted(IEnumerable<T> items, Func<T, IComparable> order, bool goesUp) =>
        goesUp ? items.OrderBy(order) : items.OrderByDescending(order);

    string NameOf(T item) => plan.Row(item).Name;

    void SortBy(int column)
    {
        (sortedBy, isReversed) = (column, column == sortedBy && !isReversed);
        ShowFromTop();
    }

    /// <summary>Shows other rows, or another order, from the top.</summary>
    void ShowFromTop()
    {
        FillRows();
        rows.VerticalPosition = 1;
    }

    void Choose(int filter)
    {
        var hadFurther = HasFurther;
        chosen[filter] = filters[filter].Index == 0 ? null : offered[filter][filters[filter].Index - 1];
        if (hadFurther != HasFurther)
        {
            AskForOthers();
            return;
        }
        ShowFromTop();
    }

    /// <summary>Clears search and filters.</summary>
    public void ShowAll()
    {
        var hadFurther = HasFurther;
        Array.Clear(chosen);
        search?.SetQuietly("");
        if (hadFurther)
            AskForOthers();
        else
            FillRows();
    }

    /// <summary>The option that the user has chosen in a filter; null for all.</summary>
    /// <param name="allTerm">The term by which the filter is known.</param>
    public string? ChosenIn(string allTerm) => plan.Filters.Zip(chosen).First(one => one.First.AllTerm == allTerm).Second?.Word;

    /// <summary>The user has chosen a filter's <see cref="FurtherItems"/>.</summary>
    public bool HasFurther => plan.Filters.Zip(chosen).Any(one => one.First.IsFurther(one.Second));

    /// <summary>Chooses the further items for the user, before the list is shown.</summary>
    public void TakeFurther()
    {
        for (int i = 0; i < chosen.Length; i++)
            if (plan.Filters[i].Further is { } further)
                chosen[i] = new(further.Word);
    }

    void AskForOthers()
    {
        place = 0;
        all = [];
        FillRows();
        plan.Filters.First(filter => filter.Further != null).Further!.Ask();
    }

    // ---- what stands above, and in the place of rows

    Dropdown Filter(int i) =>
        Choice("filter" + i)
            .With(choice =>
            {
                (choice.Size, choice.Caption.At) = ((0, Sizes.Touch), Side.Fill(24, -6, 70, -6)); // room for two lines, which the name of a class can need
                choice.Chosen.Add(() => Choose(i));
            });

    /// <summary>One line if there is little, otherwise the search has a line of its own, and filters stand two by two: a third of a line breaks the names of classes.</summary>
    SceneObject? Tools()
    {
        SceneObject[] searching = search == null ? [] : [search];
        SceneObject[] inOneLine = [.. searching, .. filters];
        var lines = filters.Count > 1 && search != null ? [searching, .. filters.Chunk(2)] : new[] { inOneLine };
        if (lines[0].Length == 0 && plan.Export == null)
            return null;
        var export =
            plan.Export == null ? null : IconButton("export", () => plan.Export(Table())).With(button => button.Name = "ExportButton");
        return new SceneObject("Tools")
        {
            Components = [new Column { FitHeight = true, Spacing = (0, Gap) }],
            Children = [.. lines.Select((line, i) => i == 0 && export != null ? WithEnd(line, export) : Beside(line))],
        };
    }

    static SceneObject WithEnd(SceneObject[] line, SceneObject end) =>
        new("Line")
        {
            Size = (0, Sizes.Touch),
            Children =
            [
                new SceneObject
                {
                    At = Side.Fill(0, 0, end.Size.X + Gap),
                    Components = [Side.Row(Gap)],
                    Children = line,
                },
                end.Placed(Side.End(0, end.Size.X, end.Size.Y)),
            ],
        };

    void ShowNothing()
    {
        nothing.Active = rows.Items.Count == 0;
        nothing.DestroyChildren();
        if (!nothing.Active)
            return;
        nothing.Add(new SceneObject { Size = (0, 200), Children = [Illustration(plan.EmptyIllustration, 190)] });
        nothing.Add(Words(all.Length == 0 && !HasFurther ? plan.EmptyTerm : NoneTerm(), colour: Colours.Faint));
        if (all.Length > 0 || HasFurther)
            nothing.Add(QuietButton("ListShowAll", ShowAll));
        else if (plan.Add != null)
            nothing.Add(MainButton("AddNew", plan.Add).With(button => button.Name = "AddFirst"));
    }

    /// <summary>The text for a search without results. A filter can have one of its own, for when nothing else hides the items.</summary>
    string NoneTerm()
    {
        var only =
            chosen.Count(one => one != null) == 1 && string.IsNullOrWhiteSpace(search?.Value)
                ? Array.FindIndex(chosen, one => one != null)
                : -1;
        return only >= 0 && plan.Filters[only].NoneTerm is { } none ? none(chosen[only]!.Word) : "ListNothingFound";
    }

    /// <summary>The rows on show as texts, below their headings.</summary>
    public IReadOnlyList<IReadOnlyList<string>> Table() =>
        [
            [Localised.Words(plan.Term), .. plan.Columns.Select(column => Localised.Words(column.Term))],
            .. Shown.Select(item => (string[])[NameOf(item), .. plan.Columns.Select(column => column.Text(item))]),
        ];

    // ---- ticked rows

    internal bool IsPicked(T item) => picked.Contains(item);

    internal void Pick(T item, bool pick)
    {
        if (pick)
            picked.Add(item);
        else
            picked.Remove(item);
        ShowPicks();
        rows.BringIntoSight(item); // what can be done with ticked rows has taken room from them
    }

    void TickShown(bool pick)
    {
        if (pick)
            picked.UnionWith(Shown);
        else
            picked.ExceptWith(Shown);
        ShowPicks();
    }

    void ShowPicks()
    {
        rows.Refresh();
        headings.ShowPicks(Shown.Count(picked.Contains));
        if (bulkBar != null)
        {
            bulkBar.Active = picked.Count > 0;
            bulkBar.Find<Text>("count")!.Value = Terms.Filled("ListPicked", NumberText.Of(picked.Count));
        }
        PicksChanged.Raise();
    }

    Picture BulkBar()
    {
        var count = Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart).With(text => text.Name = "count");
        SceneObject Button(BulkAction<T> action) =>
            SecondButton(action.Term, () => action.Do(Picked), action.Colour).With(button => button.Size = (0, Sizes.Touch));
        var bar = Card(new SceneObject { Size = (0, 50), Children = [count] }, Beside([.. plan.Bulk.Select(Button)]));
        (bar.Need<Column>().Padding, bar.Need<Column>().Spacing) = ((30, 24, 30, 18), (0, 14));
        return bar.Hide();
    }

    // ---- restoring the list when the user comes back

    void Restore()
    {
        if (settingsKey == "" || !ListSettings.Kept.TryGetValue(settingsKey, out var kept))
            return;
        search?.SetQuietly(kept.Search);
        for (int i = 0; i < chosen.Length; i++)
            chosen[i] = kept.Chosen[i];
        (sortedBy, isReversed, place) = (kept.SortedBy, kept.IsReversed, kept.Place);
    }

    /// <summary>Forgets the settings, because the user has left the list for good and will find it fresh.</summary>
    public void Forget()
    {
        ListSettings.Kept.Remove(settingsKey);
        isLeft = true;
    }

    sealed class Keeper : Component
    {
        protected override void Hidden()
        {
            var list = (Listing<T>)Object;
            if (list.settingsKey != "" && !list.isLeft)
                ListSettings.Kept[list.settingsKey] = new(
                    list.search?.Value ?? "",
                    [.. list.chosen],
                    list.sortedBy,
                    list.isReversed,
                    list.rows.ScrollOffset
                );
        }
    }
}

/// <summary>How the user has set a list.</summary>
public sealed record ListSettings(string Search, FilterOption?[] Chosen, int SortedBy, bool IsReversed, double Place)
{
    static readonly PerUser<Dictionary<string, ListSettings>> kept = new(() => []);
    public static Dictionary<string, ListSettings> Kept => kept.Value;

    /// <summary>Settings are kept for each language, because the chosen options are stored as words.</summary>
    public static string NameOf(string settingsKey) => $"{settingsKey} in {Language.Current}";
}
