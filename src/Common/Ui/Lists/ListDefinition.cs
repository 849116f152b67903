namespace Vantoq.Common;

/// <summary>Defines what a <see cref="SearchableList{T}"/> shows of its items, and what users can do with them.</summary>
public sealed record ListDefinition<T>
    where T : class
{
    /// <summary>The term for the kind of items, such as "Exams". Its text stands above the rows, with the number of items.</summary>
    public required string Term { get; init; }
    public required Func<T, RowContent> ContentOf { get; init; }

    /// <summary>
    /// For rows that show a sentence instead of a name: how many lines of it fit into the row. 0: the rows show names, in larger letters.
    /// </summary>
    public int MaxSentenceLines { get; init; }

    /// <summary>True: each row is as high as its whole sentence needs.</summary>
    public bool ShowsWholeSentences { get; init; }

    /// <summary>True: rows are higher, with space for <see cref="RowContent.ThirdLine"/>.</summary>
    public bool HasThirdLine { get; init; }
    public IReadOnlyList<ListColumn<T>> Columns { get; init; } = [];

    /// <summary>Returns the text of an item in which the search field searches. Null: the list has no search field.</summary>
    public Func<T, string>? SearchTextOf { get; init; }

    /// <summary>The dropdowns above the rows. A choice in one dropdown limits the options of the next dropdowns.</summary>
    public IReadOnlyList<ListFilter<T>> Filters { get; init; } = [];

    /// <summary>
    /// Returns the value by which the rows are sorted at first, and after a press on the heading of the names. Null: sorted by name.
    /// </summary>
    public Func<T, IComparable>? SortKeyOf { get; init; }

    /// <summary>True: the rows keep the order of the items until the user presses a heading.</summary>
    public bool KeepsOrder { get; init; }

    /// <summary>True: rows are numbered.</summary>
    public bool IsNumbered { get; init; }

    /// <summary>The largest number of rows to show. Null: no limit.</summary>
    public int? MaxRows { get; init; }

    /// <summary>Runs when the user presses a row.</summary>
    public Action<T>? OnOpen { get; init; }

    /// <summary>Returns the entries of a row's menu. Rows without entries have no menu button.</summary>
    public Func<T, IReadOnlyList<MenuEntry>>? MenuOf { get; init; }

    /// <summary>
    /// Runs when a row was dragged to another place. Gets the item, and the item whose place it takes. Null: rows can't be dragged.
    /// </summary>
    public Action<T, T>? OnMove { get; init; }

    /// <summary>Shows an item in full. With this callback, rows have a button with an eye instead of the menu button.</summary>
    public Action<T>? OnPreview { get; init; }

    /// <summary>
    /// Returns whether the switch at the end of a row is on. Null: rows have no switch. The switch changes only if OnSwitch has changed the item.
    /// </summary>
    public Func<T, bool>? IsSwitchOn { get; init; }
    public Action<T, bool>? OnSwitch { get; init; }

    /// <summary>Returns an item's id, so that ticked rows stay ticked when the items are loaded again.</summary>
    public Func<T, string>? IdOf { get; init; }

    /// <summary>Actions for all ticked rows. With such actions, the rows have check boxes.</summary>
    public IReadOnlyList<BulkAction<T>> BulkActions { get; init; } = [];

    /// <summary>True: the list is for picking items. A press on a row ticks it, and rows that a filter hides stay ticked.</summary>
    public bool IsForPicking { get; init; }

    /// <summary>The term of the text that an empty list shows, below an illustration.</summary>
    public string EmptyListTerm { get; init; } = "ListEmpty";
    public string EmptyListIllustration { get; init; } = "box";

    /// <summary>
    /// Runs when the user presses the button for a new item. The button is in an empty list, and in the header of a <see cref="ListScreen{T}"/>.
    /// </summary>
    public Action? OnAdd { get; init; }

    /// <summary>
    /// Exports the rows that search and filters leave. Gets a table of texts, whose first row has the headings. Null: the list has no export button.
    /// </summary>
    public Action<IReadOnlyList<IReadOnlyList<string>>>? OnExport { get; init; }

    /// <summary>
    /// The key under which search, filters, order and scroll position are saved, until the user leaves the list with its back button. Empty: not
    /// saved.
    /// </summary>
    public string StateKey { get; init; } = "";

    internal bool HasCheckBoxes => IsForPicking || BulkActions.Count > 0;
}

/// <summary>
/// What a row shows of its item: an illustration, a name, and a subtitle below the name. The subtitle can end with the item's state in a colour.
/// </summary>
public sealed record RowContent(
    string Name,
    string Subtitle = "",
    string Illustration = "",
    string State = "",
    string StateColour = Colours.Orange
)
{
    /// <summary>The text below the subtitle, in lists with <see cref="ListDefinition{T}.HasThirdLine"/>.</summary>
    public string ThirdLine { get; init; } = "";
}

/// <summary>
/// A column of values at the end of the rows. If it has a sort key, a press on its heading sorts the rows by it, the highest first.
/// </summary>
public sealed record ListColumn<T>(string Term, Func<T, string> TextOf, Func<T, IComparable>? SortKeyOf = null)
{
    /// <summary>Of a row's 1025 units, the name needs about 300, and its illustration and the menu take 230. The columns share the rest.</summary>
    public double Width { get; init; } = 170;
    public Func<T, string>? ColourOf { get; init; }
    public CellDrawing<T>? Drawing { get; init; }

    /// <summary>Stores a whole number that the user has typed into the row. Null: the value can't be edited.</summary>
    public Action<T, int>? OnNumberTyped { get; init; }

    /// <summary>The term of the message that explains which numbers are allowed.</summary>
    public string LimitsTerm { get; init; } = "";

    /// <summary>Returns whether the numbers can be edited at the moment.</summary>
    public Func<bool> IsEditable { get; init; } = () => true;
    internal bool IsTextOnly => Drawing == null && OnNumberTyped == null;
}

/// <summary>A drawing above a column's value. Each row creates its drawing once, and then shows different items in it.</summary>
public sealed record CellDrawing<T>(Func<SceneObject> CreateDrawing, Action<SceneObject, T> ShowItem)
{
    public static CellDrawing<T> Create<TDrawing>(Func<TDrawing> createDrawing, Action<TDrawing, T> showItem)
        where TDrawing : SceneObject => new(createDrawing, (drawing, item) => showItem((TDrawing)drawing, item));
}

/// <summary>
/// An option of a filter. An option with a parent, such as a class in a grade, is offered only if the previous filter shows the parent or everything.
/// </summary>
public sealed record FilterOption(string Text, IComparable? SortKey = null, string ParentOption = "");

/// <summary>A dropdown above the rows that shows only items with the chosen option. Its options come from the items.</summary>
public sealed record ListFilter<T>(string AllOptionTerm, Func<T, IEnumerable<FilterOption>> OptionsOf)
{
    public ListFilter(string allOptionTerm, Func<T, IEnumerable<string>> optionsOf)
        : this(allOptionTerm, item => optionsOf(item).Select(text => new FilterOption(text))) { }

    public ListFilter(string allOptionTerm, Func<T, string> optionsOf)
        : this(allOptionTerm, item => [new FilterOption(optionsOf(item))]) { }

    /// <summary>
    /// Returns the value of an item by which its option is sorted. Null: options are sorted by <see cref="FilterOption.SortKey"/> and text.
    /// </summary>
    public Func<T, IComparable>? SortKeyOf { get; init; }

    /// <summary>Options that are always offered, in this order. Empty: the options come from the items.</summary>
    public IReadOnlyList<string> FixedOptions { get; init; } = [];

    /// <summary>Gets the chosen option. Returns the term of the text to show if no item has that option.</summary>
    public Func<string, string>? NothingFoundTermOf { get; init; }

    /// <summary>An additional last option that loads other items from the server.</summary>
    public ExtraItemsOption? ExtraItems { get; init; }

    internal bool IsExtraItemsOption(FilterOption? option) => ExtraItems != null && option?.Text == ExtraItems.Text;

    internal bool Matches(T item, FilterOption option) =>
        IsExtraItemsOption(option) || OptionsOf(item).Any(itemOption => itemOption.Text == option.Text);

    /// <summary>
    /// The options to offer: those that the items have, and the chosen option even if no item has it. If the previous filter has a chosen option,
    /// options with another parent are left out.
    /// </summary>
    internal IReadOnlyList<FilterOption> AvailableOptions(IEnumerable<T> items, FilterOption? chosenOption, FilterOption? chosenParent)
    {
        if (FixedOptions.Count > 0)
            return [.. FixedOptions.Select(text => new FilterOption(text))];
        var itemOptions = items.SelectMany(item =>
            SortKeyOf == null ? OptionsOf(item) : OptionsOf(item).Select(option => option with { SortKey = SortKeyOf(item) })
        );
        return
        [
            .. (chosenOption == null || IsExtraItemsOption(chosenOption) ? itemOptions : itemOptions.Prepend(chosenOption))
                .Where(option => option.Text != "" && BelongsTo(option, chosenParent))
                .DistinctBy(option => option.Text)
                .OrderBy(option => option.SortKey)
                .ThenBy(option => option.Text, NameComparison.Comparer),
            .. ExtraItems == null ? [] : new[] { new FilterOption(ExtraItems.Text) },
        ];
    }

    static bool BelongsTo(FilterOption option, FilterOption? chosenParent) =>
        option.ParentOption == "" || chosenParent == null || option.ParentOption == chosenParent.Text;
}

/// <summary>
/// A filter option for which the list loads other items. ReloadItems runs when the user chooses this option, and again when the user leaves it, to
/// load the usual items.
/// </summary>
public sealed record ExtraItemsOption(string Text, Action ReloadItems);

/// <summary>An action for all ticked rows. It has a button below the list.</summary>
public sealed record BulkAction<T>(string Term, Action<IReadOnlyList<T>> Run, string Colour = Colours.Blue);

public static class TextSearch
{
    /// <summary>
    /// Whether the text contains all words of the query, in any order. Spelling variants of Arabic letters count as equal: احمد finds أحمد. So do names
    /// with and without a space: عبدالله finds عبد الله.
    /// </summary>
    public static bool Matches(string text, string query)
    {
        var normalizedText = NameComparison.Normalize(text);
        normalizedText += ' ' + normalizedText.Replace("عبد ال", "عبدال").Replace("ابو ", "ابو");
        return NameComparison
            .Normalize(query)
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .All(word => normalizedText.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
