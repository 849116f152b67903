namespace Vantoq.Common;

/// <summary>What a list shows of its items and what can be done with them; see <see cref="Listing{T}"/>.</summary>
public sealed record ListPlan<T>
    where T : class
{
    /// <summary>The term for what the list holds. It stands above the rows, with their number.</summary>
    public required string Term { get; init; }
    public required Func<T, RowLook> Row { get; init; }

    /// <summary>
    /// For rows that show a sentence in place of a name: how many lines it can take. Its letters are smaller, so that most sentences have one size.
    /// </summary>
    public int LinesOfSentence { get; init; }

    /// <summary>Rows grow until all of a sentence stands there.</summary>
    public bool HasWholeSentences { get; init; }

    /// <summary>Rows have room for a third line.</summary>
    public bool HasLineBelow { get; init; }
    public IReadOnlyList<ListColumn<T>> Columns { get; init; } = [];

    /// <summary>What a search looks through; empty for a list without one.</summary>
    public Func<T, string>? SearchText { get; init; }

    /// <summary>Each narrows what the next ones offer.</summary>
    public IReadOnlyList<ListFilter<T>> Filters { get; init; } = [];

    /// <summary>What puts the rows in order, if it isn't their names.</summary>
    public Func<T, IComparable>? Order { get; init; }

    /// <summary>The rows stay in the order in which they came until a heading is pressed; otherwise they begin in the order of their names.</summary>
    public bool KeepsOrder { get; init; }

    /// <summary>Rows are counted at their edge, as on paper with lines.</summary>
    public bool IsNumbered { get; init; }

    /// <summary>No more rows than these are shown, whatever matches.</summary>
    public int? Most { get; init; }

    /// <summary>Runs when a row is pressed.</summary>
    public Action<T>? Open { get; init; }

    /// <summary>What else can be done with a row; a row without entries has no menu.</summary>
    public Func<T, IReadOnlyList<MenuEntry>>? Menu { get; init; }

    /// <summary>Rows are dragged by a grip. Gets an item, and the one whose place it shall take.</summary>
    public Action<T, T>? Move { get; init; }

    /// <summary>Shows an item in full, where its row says little. The row has an eye for this in place of the menu.</summary>
    public Action<T>? Preview { get; init; }

    /// <summary>The state of the switch at the end of each row. The switch always shows this state, so the action Switch has to change the item.</summary>
    public Func<T, bool>? IsOn { get; init; }
    public Action<T, bool>? Switch { get; init; }

    /// <summary>Identifies an item when the list is read anew, so that it stays ticked.</summary>
    public Func<T, string>? Id { get; init; }

    /// <summary>What can be done with all ticked rows. With such actions the rows have boxes to tick.</summary>
    public IReadOnlyList<BulkAction<T>> Bulk { get; init; } = [];

    /// <summary>The rows are there to be picked: a press ticks them, and what a filter hides stays picked.</summary>
    public bool Picks { get; init; }

    /// <summary>The text of an empty list, and the drawing above the text.</summary>
    public string EmptyTerm { get; init; } = "ListEmpty";
    public string EmptyIllustration { get; init; } = "box";

    /// <summary>Adds an item. An empty list has a large button for this, the header of a <see cref="ListScreen{T}"/> a small one.</summary>
    public Action? Add { get; init; }

    /// <summary>Gets the rows on show as texts, headings first. With this action the list has a button to export them.</summary>
    public Action<IReadOnlyList<IReadOnlyList<string>>>? Export { get; init; }

    /// <summary>Under this name the list remembers search, filters, order and place until the user leaves it by its way back.</summary>
    public string SettingsKey { get; init; } = "";

    internal bool HasTicks => Picks || Bulk.Count > 0;
}

/// <summary>The beginning of a row: a drawing, a name, and a line below the name that can end with the item's state.</summary>
public sealed record RowLook(
    string Name,
    string Detail = "",
    string Illustration = "",
    string State = "",
    string StateColour = Colours.Orange
)
{
    /// <summary>A third line, in lists that have room for it.</summary>
    public string Below { get; init; } = "";
}

/// <summary>A value at the end of every row, below its heading. A press on the heading sorts by it, where it has an order: the highest first.</summary>
public sealed record ListColumn<T>(string Term, Func<T, string> Text, Func<T, IComparable>? Order = null)
{
    public double Width { get; init; } = 170;
    public Func<T, string>? Colour { get; init; }
    public ListDrawing<T>? Drawing { get; init; }

    /// <summary>Takes a whole number that is typed into the row. With it the value stands in a field.</summary>
    public Action<T, int>? Write { get; init; }

    /// <summary>The text that says which numbers are taken, when something else was typed.</summary>
    public string LimitsTerm { get; init; } = "";

    /// <summary>Whether numbers can be typed at the moment; otherwise the value can only be read.</summary>
    public Func<bool> MayWrite { get; init; } = () => true;
    internal bool IsPlain => Drawing == null && Write == null;
}

/// <summary>Drawn above a column's value: made once for a row, and then shown with one item after the other.</summary>
public sealed record ListDrawing<T>(Func<SceneObject> Make, Action<SceneObject, T> Show)
{
    public static ListDrawing<T> Of<TDrawing>(Func<TDrawing> make, Action<TDrawing, T> show)
        where TDrawing : SceneObject => new(make, (drawing, item) => show((TDrawing)drawing, item));
}

/// <summary>An option of a filter. A class belongs to its grade: with another grade chosen it isn't offered.</summary>
public sealed record FilterOption(string Word, IComparable? Order = null, string Above = "");

/// <summary>A choice above the rows. It offers what the items hold, in order.</summary>
public sealed record ListFilter<T>(string AllTerm, Func<T, IEnumerable<FilterOption>> Of)
{
    public ListFilter(string allTerm, Func<T, IEnumerable<string>> of)
        : this(allTerm, item => of(item).Select(word => new FilterOption(word))) { }

    public ListFilter(string allTerm, Func<T, string> of)
        : this(allTerm, item => [new FilterOption(of(item))]) { }

    /// <summary>Sorts the options by a value of the items, where each item has one option. Without it, options are sorted by their words.</summary>
    public Func<T, IComparable>? Order { get; init; }

    /// <summary>These are offered, in this order, whether an item holds them or not.</summary>
    public IReadOnlyList<string> Always { get; init; } = [];

    /// <summary>The term for an option that no item holds.</summary>
    public Func<string, string>? NoneTerm { get; init; }

    /// <summary>The last option, which loads items that the list doesn't hold otherwise.</summary>
    public FurtherItems? Further { get; init; }

    internal bool IsFurther(FilterOption? option) => Further != null && option?.Word == Further.Word;

    internal bool Has(T item, FilterOption option) => IsFurther(option) || Of(item).Any(one => one.Word == option.Word);

    /// <summary>The options that the items hold, and the one that the user has chosen before. The option chosen in the filter above limits them.</summary>
    internal IReadOnlyList<FilterOption> Options(IEnumerable<T> items, FilterOption? chosen, FilterOption? above)
    {
        if (Always.Count > 0)
            return [.. Always.Select(word => new FilterOption(word))];
        var held = items.SelectMany(item => Order == null ? Of(item) : Of(item).Select(option => option with { Order = Order(item) }));
        return
        [
            .. (chosen == null || IsFurther(chosen) ? held : held.Prepend(chosen))
                .Where(option => option.Word != "" && Fits(option, above))
                .DistinctBy(option => option.Word)
                .OrderBy(option => option.Order)
                .ThenBy(option => option.Word, NameComparison.Comparer),
            .. Further == null ? [] : new[] { new FilterOption(Further.Word) },
        ];
    }

    static bool Fits(FilterOption option, FilterOption? above) => option.Above == "" || above == null || option.Above == above.Word;
}

/// <summary>
/// An option with which the list's screen loads other items in place of all the usual ones. Ask is also called when the user leaves the option, to
/// load the usual ones again.
/// </summary>
public sealed record FurtherItems(string Word, Action Ask);

/// <summary>Something to do with all ticked rows.</summary>
public sealed record BulkAction<T>(string Term, Action<IReadOnlyList<T>> Do, string Colour = Colours.Blue);

public static class Listings
{
    /// <summary>Whether a text holds every word that somebody looks for, in any order, written as people type: احمد finds أحمد.</summary>
    public static bool Holds(string text, string wanted)
    {
        var plain = NameComparison.Normalize(text);
        return NameComparison
            .Normalize(wanted)
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .All(word => plain.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
