using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// A list of items, defined by a <see cref="ListDefinition{T}"/>. Above the rows are a search field, filters, and headings that sort. Below the rows
/// are buttons with actions for the ticked rows.
/// </summary>
public sealed class SearchableList<T> : SceneObject
    where T : class
{
    const double LineSpacing = 20;

    readonly ListDefinition<T> definition;

    /// <summary>The key under which the list's state is saved. Empty: not saved.</summary>
    readonly string stateKey;
    readonly VirtualList<T> virtualList;
    readonly InputField? searchField;
    readonly List<Dropdown> filterDropdowns;
    readonly SceneObject? toolbar;
    readonly ListHeadings<T> headings;
    readonly SceneObject emptyMessage;
    readonly Picture? bulkActionBar;
    readonly HashSet<T> pickedItems = new(ReferenceEqualityComparer.Instance);

    readonly IReadOnlyList<FilterOption>[] filterOptions;

    /// <summary>The chosen option of each filter, or null if the filter shows all items.</summary>
    readonly FilterOption?[] chosenOptions;
    T[] allItems = [];
    T? highlightedItem;

    /// <summary>The column by which the rows are sorted: its index, or one of the special values in ListHeadings.</summary>
    int sortColumn;
    bool isReversed;

    /// <summary>How far the list is scrolled down, in canvas units.</summary>
    double scrollOffset;
    bool isStateForgotten;

    public SearchableList(ListDefinition<T> definition)
        : base("Listing")
    {
        this.definition = definition;
        stateKey = definition.StateKey == "" ? "" : SavedListState.KeyForLanguage(definition.StateKey);
        sortColumn = definition.KeepsOrder ? ListHeadings<T>.NoColumn : ListHeadings<T>.NameColumn;
        (filterOptions, chosenOptions) = (
            new IReadOnlyList<FilterOption>[definition.Filters.Count],
            new FilterOption?[definition.Filters.Count]
        );
        searchField =
            definition.SearchTextOf == null
                ? null
                : TextInput("search", "ListSearch")
                    .Configure(field =>
                    {
                        field.TextChanged.Add(ShowFromTop);
                        field.Size = (0, Sizes.TouchTarget);
                    });
        filterDropdowns = [.. definition.Filters.Select((_, i) => CreateFilter(i))];
        virtualList = new VirtualList<T>("Rows")
        {
            CreateRow = () => new SearchableListRow<T>(definition, this),
            FillRow = (row, item, index) => ((SearchableListRow<T>)row).ShowItem(item, index),
            RowHeightOf = item => SearchableListRow<T>.HeightOf(item, definition, virtualList!.Size.X),
            Spacing = 12,
            Colour = "",
            IsRightToLeft = Language.IsArabic,
            ScrollBarInset = -26,
            OnItemMoved = definition.OnMove,
        };
        toolbar = CreateToolbar();
        if (toolbar != null)
            Add(toolbar);
        Add(headings = new ListHeadings<T>(definition, SortBy, SetAllShownPicked));
        Add(virtualList);
        if (definition.BulkActions.Count > 0)
            Add(bulkActionBar = CreateBulkActionBar());
        emptyMessage = Add(
            new SceneObject("Nothing")
            {
                Placement = Placement.Centre(0, -60, 800, 0),
                Components = [new IgnoresLayout(), new Column { FitsHeightToChildren = true, Spacing = (0, Sizes.Spacing) }],
                Active = false,
            }
        );
        Attach(new FillColumn(virtualList) { Spacing = (0, LineSpacing) });
        Attach(new StateSaver());
        RestoreState();
    }

    public IReadOnlyList<T> Items => allItems;

    /// <summary>The items that match search and filters, in the order of the rows, but at most <see cref="ListDefinition{T}.MaxRows"/>.</summary>
    public IReadOnlyList<T> ShownItems => virtualList.Items;

    /// <summary>All items, in the order of the rows, whether or not they match search and filters.</summary>
    public IReadOnlyList<T> SortedItems => [.. Sort(allItems)];

    /// <summary>Raised when the visible items have changed.</summary>
    public Listeners ShownItemsChanged => virtualList.ItemsChanged;

    /// <summary>Raised when rows were ticked or unticked, and also whenever search, filters or new items have changed the rows.</summary>
    public Listeners PicksChanged { get; } = new();

    /// <summary>The ticked items, in their original order.</summary>
    public IReadOnlyList<T> PickedItems
    {
        get => [.. allItems.Where(pickedItems.Contains)];
        set
        {
            pickedItems.Clear();
            pickedItems.UnionWith(value);
            UpdatePicks();
        }
    }

    /// <summary>When the user scrolls down, the area above the list scrolls away first, and the rows get its space.</summary>
    public void ShareScrolling(ScrollView upperArea) => virtualList.ScrollAfter(upperArea, scrollOffset);

    /// <summary>Shows other items. Search, filters, order and scroll position stay as they are. Items with the same id stay ticked.</summary>
    public void ShowItems(IEnumerable<T> items)
    {
        if (allItems.Length > 0)
            scrollOffset = virtualList.ScrollOffset;
        var pickedIds = definition.IdOf is { } idOf ? pickedItems.Select(idOf).ToHashSet() : [];
        allItems = [.. items];
        pickedItems.Clear();
        if (pickedIds.Count > 0)
            pickedItems.UnionWith(allItems.Where(item => pickedIds.Contains(definition.IdOf!(item))));
        FillRows();
        virtualList.ScrollBy(scrollOffset - virtualList.ScrollOffset);
    }

    /// <summary>Highlights a new item and scrolls to it. If search or filters would hide the item, they are cleared.</summary>
    public void HighlightNew(Func<T, bool> matches)
    {
        if ((highlightedItem = Array.Find(allItems, item => matches(item))) == null)
            return;
        FillRows();
        if (!ShownItems.Contains(highlightedItem))
            ClearSearchAndFilters();
        virtualList.ScrollIntoView(highlightedItem);
    }

    /// <summary>Highlights an item that existed before. The list scrolls to it only if its place has changed.</summary>
    public void Highlight(Func<T, bool> matches, bool hasMoved)
    {
        highlightedItem = Array.Find(allItems, item => matches(item));
        Refresh();
        if (hasMoved && highlightedItem != null)
            virtualList.ScrollIntoView(highlightedItem);
    }

    internal bool IsHighlighted(T item) => item == highlightedItem;

    /// <summary>Whether rows are ticked or a filter is open. The items shouldn't be replaced then, because that would disturb the user.</summary>
    public bool IsInUse => pickedItems.Count > 0 || filterDropdowns.Exists(filter => filter.IsOpen);

    /// <summary>Fills the visible rows again, because items have changed or time has passed.</summary>
    public void Refresh() => virtualList.RefillRows();

    /// <summary>Scrolls to the top and moves the focus to the column's input field in the first row.</summary>
    public void FocusFirstField(int columnIndex)
    {
        Refresh();
        virtualList.VerticalPosition = 1;
        if (virtualList.Rows.FirstOrDefault(row => row.Item == ShownItems[0]).Object is SearchableListRow<T> firstRow)
            firstRow.FocusField(columnIndex);
    }

    /// <summary>Moves the focus to the column's field in the next row. Below the last field, the row itself gets the focus.</summary>
    internal void FocusFieldBelow(T item, int columnIndex)
    {
        var nextItem = ShownItems.SkipWhile(other => other != item).ElementAtOrDefault(1);
        if (nextItem != null)
            virtualList.ScrollIntoView(nextItem);
        if (virtualList.Rows.FirstOrDefault(row => row.Item == (nextItem ?? item)).Object is not SearchableListRow<T> nextRow)
            return;
        if (nextItem == null)
            nextRow.RequestFocus();
        else
            nextRow.FocusField(columnIndex);
    }

    // ---- search, filters and order

    void FillRows()
    {
        IEnumerable<T> matches = allItems;
        for (int i = 0; i < filterDropdowns.Count; i++)
            matches = ApplyFilter(matches, i);
        if (searchField is { Value: var query } && query.Trim() != "")
            matches = matches.Where(item => TextSearch.Matches(definition.SearchTextOf!(item), query.Trim()));
        List<T> sortedMatches = [.. Sort(matches)];
        virtualList.Replace(
            definition.MaxRows is { } maxRows ? Sort(sortedMatches.OrderByDescending(IsHighlighted).Take(maxRows)) : sortedMatches
        );
        if (!definition.IsForPicking)
            pickedItems.IntersectWith(virtualList.Items); // unticks hidden rows, because actions must not affect rows that the user doesn't see
        headings.Active = allItems.Length > 0;
        // an empty list keeps its filters if a filter can load other items
        toolbar?.Active = allItems.Length > 0 || definition.Filters.Any(filter => filter.ExtraItems != null);
        headings.Update(virtualList.Items.Count, sortedMatches.Count, sortColumn, isReversed);
        UpdateEmptyMessage();
        UpdatePicks();
    }

    /// <summary>
    /// Returns the items with the filter's chosen option, and updates the options. A chosen class is reset when another grade is chosen.
    /// </summary>
    List<T> ApplyFilter(IEnumerable<T> items, int filterIndex)
    {
        List<T> candidates = [.. items];
        var filter = definition.Filters[filterIndex];
        filterOptions[filterIndex] = filter.AvailableOptions(
            candidates,
            chosenOptions[filterIndex],
            filterIndex == 0 ? null : chosenOptions[filterIndex - 1]
        );
        chosenOptions[filterIndex] = filterOptions[filterIndex].FirstOrDefault(option => option.Text == chosenOptions[filterIndex]?.Text);
        filterDropdowns[filterIndex]
            // non-breaking spaces keep the letter of a class such as "Grade 4 - B" on the same line as the dash and the grade
            .SetOptions([
                TextLocaliser.Translate(filter.AllOptionTerm),
                .. filterOptions[filterIndex].Select(option => option.Text.Replace(" - ", "\u00A0-\u00A0")),
            ]);
        filterDropdowns[filterIndex]
            .SetWithoutNotifying(
                chosenOptions[filterIndex] is { } keptOption ? filterOptions[filterIndex].ToList().IndexOf(keptOption) + 1 : 0
            );
        return chosenOptions[filterIndex] is { } chosenOption ? candidates.FindAll(item => filter.Matches(item, chosenOption)) : candidates;
    }

    IEnumerable<T> Sort(IEnumerable<T> items)
    {
        if (sortColumn == ListHeadings<T>.NoColumn)
            return items;
        if (sortColumn != ListHeadings<T>.NameColumn)
            // columns with values begin with the highest value, the names' column with the first name
            return SortByKey(items, definition.Columns[sortColumn].SortKeyOf!, isReversed);
        if (definition.SortKeyOf != null)
            return SortByKey(items, definition.SortKeyOf, !isReversed);
        return isReversed ? items.OrderByDescending(NameOf, NameComparison.Comparer) : items.OrderBy(NameOf, NameComparison.Comparer);
    }

    static IEnumerable<T> SortByKey(IEnumerable<T> items, Func<T, IComparable> sortKeyOf, bool isAscending) =>
        isAscending ? items.OrderBy(sortKeyOf) : items.OrderByDescending(sortKeyOf);

    string NameOf(T item) => definition.ContentOf(item).Name;

    void SortBy(int columnIndex)
    {
        (sortColumn, isReversed) = (columnIndex, columnIndex == sortColumn && !isReversed);
        ShowFromTop();
    }

    /// <summary>Updates the rows after a change of search, filters or order, and scrolls to the top.</summary>
    void ShowFromTop()
    {
        FillRows();
        virtualList.VerticalPosition = 1;
    }

    void HandleFilterChange(int filterIndex)
    {
        var showedExtraItems = ShowsExtraItems;
        chosenOptions[filterIndex] =
            filterDropdowns[filterIndex].SelectedIndex == 0
                ? null
                : filterOptions[filterIndex][filterDropdowns[filterIndex].SelectedIndex - 1];
        if (showedExtraItems != ShowsExtraItems)
        {
            LoadOtherItems();
            return;
        }
        ShowFromTop();
    }

    public void ClearSearchAndFilters()
    {
        var showedExtraItems = ShowsExtraItems;
        Array.Clear(chosenOptions);
        searchField?.SetWithoutNotifying("");
        if (showedExtraItems)
            LoadOtherItems();
        else
            FillRows();
    }

    /// <summary>The chosen option of a filter, or null if the filter shows all items.</summary>
    /// <param name="allOptionTerm">The <see cref="ListFilter{T}.AllOptionTerm"/> that identifies the filter.</param>
    public string? ChosenOptionOf(string allOptionTerm) =>
        definition.Filters.Zip(chosenOptions).First(pair => pair.First.AllOptionTerm == allOptionTerm).Second?.Text;

    /// <summary>Whether an option with <see cref="ExtraItemsOption"/> is chosen.</summary>
    public bool ShowsExtraItems => definition.Filters.Zip(chosenOptions).Any(pair => pair.First.IsExtraItemsOption(pair.Second));

    /// <summary>Before the list is shown, chooses the filter option that loads other items, such as the exams of colleagues.</summary>
    public void ChooseExtraItems()
    {
        for (int i = 0; i < chosenOptions.Length; i++)
            if (definition.Filters[i].ExtraItems is { } extraItems)
                chosenOptions[i] = new(extraItems.Text);
    }

    void LoadOtherItems()
    {
        scrollOffset = 0;
        allItems = [];
        FillRows();
        definition.Filters.First(filter => filter.ExtraItems != null).ExtraItems!.ReloadItems();
    }

    // ---- the toolbar above the rows, and the message in an empty list

    Dropdown CreateFilter(int filterIndex) =>
        DropdownField("filter" + filterIndex)
            .Configure(dropdown =>
            {
                // space for two lines, as the name of a class can be long
                (dropdown.Size, dropdown.Caption.Placement) = ((0, Sizes.TouchTarget), LayoutDirection.Fill(24, -6, 70, -6));
                dropdown.SelectionChanged.Add(() => HandleFilterChange(filterIndex));
            });

    /// <summary>
    /// Creates the search field and the filters. With a search field and several filters, the search field has its own line, and the filters are in
    /// rows of two.
    /// </summary>
    SceneObject? CreateToolbar()
    {
        SceneObject[] searchLine = searchField == null ? [] : [searchField];
        SceneObject[] singleLine = [.. searchLine, .. filterDropdowns];
        var lines = filterDropdowns.Count > 1 && searchField != null ? [searchLine, .. filterDropdowns.Chunk(2)] : new[] { singleLine };
        if (lines[0].Length == 0 && definition.OnExport == null)
            return null;
        var exportButton =
            definition.OnExport == null
                ? null
                : IconButton("export", () => definition.OnExport(ToTable())).Configure(button => button.Name = "ExportButton");
        return new SceneObject("Tools")
        {
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, LineSpacing) }],
            Children =
            [
                .. lines.Select((line, i) => i == 0 && exportButton != null ? CreateLineWithButton(line, exportButton) : SideBySide(line)),
            ],
        };
    }

    static SceneObject CreateLineWithButton(SceneObject[] widgets, SceneObject button) =>
        new("Line")
        {
            Size = (0, Sizes.TouchTarget),
            Children =
            [
                new SceneObject
                {
                    Placement = LayoutDirection.Fill(0, 0, button.Size.X + LineSpacing),
                    Components = [LayoutDirection.Row(LineSpacing)],
                    Children = widgets,
                },
                button.WithPlacement(LayoutDirection.AtEnd(0, button.Size.X, button.Size.Y)),
            ],
        };

    void UpdateEmptyMessage()
    {
        emptyMessage.Active = virtualList.Items.Count == 0;
        emptyMessage.DestroyChildren();
        if (!emptyMessage.Active)
            return;
        emptyMessage.Add(new SceneObject { Size = (0, 200), Children = [Illustration(definition.EmptyListIllustration, 190)] });
        emptyMessage.Add(
            TranslatedText(allItems.Length == 0 && !ShowsExtraItems ? definition.EmptyListTerm : NothingFoundTerm(), colour: Colours.Muted)
        );
        if (allItems.Length > 0 || ShowsExtraItems)
            emptyMessage.Add(TextButton("ListShowAll", ClearSearchAndFilters));
        else if (definition.OnAdd != null)
            emptyMessage.Add(PrimaryButton("AddNew", definition.OnAdd).Configure(button => button.Name = "AddFirst"));
    }

    /// <summary>
    /// The term of the text that is shown if no item matches search and filters. If only one filter is set, the text can be the filter's own.
    /// </summary>
    string NothingFoundTerm()
    {
        var onlyFilterIndex =
            chosenOptions.Count(option => option != null) == 1 && string.IsNullOrWhiteSpace(searchField?.Value)
                ? Array.FindIndex(chosenOptions, option => option != null)
                : -1;
        return onlyFilterIndex >= 0 && definition.Filters[onlyFilterIndex].NothingFoundTermOf is { } emptyTermOf
            ? emptyTermOf(chosenOptions[onlyFilterIndex]!.Text)
            : "ListNothingFound";
    }

    /// <summary>The rows that search and filters leave, as a table of texts. The table's first row has the headings.</summary>
    public IReadOnlyList<IReadOnlyList<string>> ToTable() =>
        [
            [TextLocaliser.Translate(definition.Term), .. definition.Columns.Select(column => TextLocaliser.Translate(column.Term))],
            .. ShownItems.Select(item => (string[])[NameOf(item), .. definition.Columns.Select(column => column.TextOf(item))]),
        ];

    // ---- ticked rows

    internal bool IsPicked(T item) => pickedItems.Contains(item);

    internal void SetPicked(T item, bool isPicked)
    {
        if (isPicked)
            pickedItems.Add(item);
        else
            pickedItems.Remove(item);
        UpdatePicks();
        virtualList.ScrollIntoView(item); // scrolls back to the row, because the buttons for ticked rows take up space below the list
    }

    void SetAllShownPicked(bool isPicked)
    {
        if (isPicked)
            pickedItems.UnionWith(ShownItems);
        else
            pickedItems.ExceptWith(ShownItems);
        UpdatePicks();
    }

    void UpdatePicks()
    {
        virtualList.RefillRows();
        headings.UpdatePickAllBox(ShownItems.Count(pickedItems.Contains));
        if (bulkActionBar != null)
        {
            bulkActionBar.Active = pickedItems.Count > 0;
            bulkActionBar.Find<Text>("count")!.Value = Terms.Format("ListPicked", NumberText.Format(pickedItems.Count));
        }
        PicksChanged.Notify();
    }

    Picture CreateBulkActionBar()
    {
        var count = Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart).Configure(text => text.Name = "count");
        SceneObject CreateButton(BulkAction<T> action) =>
            SecondaryButton(action.Term, () => action.Run(PickedItems), action.Colour)
                .Configure(button => button.Size = (0, Sizes.TouchTarget));
        var bar = Card(
            new SceneObject { Size = (0, 50), Children = [count] },
            SideBySide([.. definition.BulkActions.Select(CreateButton)])
        );
        (bar.GetRequired<Column>().Padding, bar.GetRequired<Column>().Spacing) = ((30, 24, 30, 18), (0, 14));
        return bar.Hide();
    }

    // ---- saving the state, and restoring it when the user comes back

    void RestoreState()
    {
        if (stateKey == "" || !SavedListState.SavedStates.TryGetValue(stateKey, out var saved))
            return;
        searchField?.SetWithoutNotifying(saved.Search);
        for (int i = 0; i < chosenOptions.Length; i++)
            chosenOptions[i] = saved.ChosenOptions[i];
        (sortColumn, isReversed, scrollOffset) = (saved.SortColumn, saved.IsReversed, saved.ScrollOffset);
    }

    /// <summary>
    /// Deletes the saved state, and doesn't save it again when the list closes. The next time, the list opens in its initial state.
    /// </summary>
    public void ForgetState()
    {
        SavedListState.SavedStates.Remove(stateKey);
        isStateForgotten = true;
    }

    sealed class StateSaver : Component
    {
        protected override void OnHidden()
        {
            var list = (SearchableList<T>)Owner;
            if (list.stateKey != "" && !list.isStateForgotten)
                SavedListState.SavedStates[list.stateKey] = new(
                    list.searchField?.Value ?? "",
                    [.. list.chosenOptions],
                    list.sortColumn,
                    list.isReversed,
                    list.virtualList.ScrollOffset
                );
        }
    }
}

/// <summary>The saved state of a list: search, filters, order and scroll position.</summary>
public sealed record SavedListState(string Search, FilterOption?[] ChosenOptions, int SortColumn, bool IsReversed, double ScrollOffset)
{
    static readonly PerUser<Dictionary<string, SavedListState>> savedStates = new(() => []);
    public static Dictionary<string, SavedListState> SavedStates => savedStates.Value;

    /// <summary>
    /// The key for a list's state in the current language. Each language has its own, because the chosen options are saved as texts.
    /// </summary>
    public static string KeyForLanguage(string stateKey) => $"{stateKey} in {Language.CurrentName}";
}
