namespace Vantoq.App;

/// <summary>A class of a school, for lists and pickers.</summary>
public sealed record SchoolClass(string Id, string Name, string Grade, bool IsActive = true)
{
    /// <summary>The name of the grade, followed by that of the class.</summary>
    public string FullName => FullNameOf(Grade, Name);

    public static string FullNameOf(string grade, string name) =>
        BadgeInfoMgr.GradeName(grade) is { Length: > 0 } gradeName ? $"{gradeName} - {name}" : name;

    public IComparable SortKey => SortKeyOf(Grade, Name);

    public static IComparable SortKeyOf(string grade, string name) => (ParseGradeNumber(grade), new NameSortKey(name));

    /// <summary>The option for this class in a filter, where options are grouped by grade.</summary>
    public FilterOption FilterOption => new(FullName, SortKey, BadgeInfoMgr.GradeName(Grade));

    /// <summary>
    /// The key of the text for an empty list of classes. For teachers it says that they have no classes, not that the school has none.
    /// </summary>
    public static string EmptyListTerm => CurrentUser.Type == AccountType.Teacher ? "NoOwnClasses" : "NoClasses";

    /// <summary>Defines how a list or a <see cref="PickField{T}"/> shows classes.</summary>
    public static ListDefinition<SchoolClass> ListDefinition =>
        new()
        {
            Term = "Classes",
            ContentOf = row => new(row.FullName),
            EmptyListTerm = EmptyListTerm,
            EmptyListIllustration = "school",
            SortKeyOf = row => row.SortKey,
            Filters = [new("AllGrades", row => BadgeInfoMgr.GradeName(row.Grade)) { SortKeyOf = row => ParseGradeNumber(row.Grade) }],
        };

    /// <summary>The grade as a number, for sorting: grade 3 comes before grade 10. A grade that isn't a number is 0.</summary>
    public static int ParseGradeNumber(string grade) => int.TryParse(grade, NumberText.Culture, out var number) ? number : 0;

    /// <summary>Sorts classes by name, with numbers in numeric order: class 2 comes before class 10.</summary>
    readonly record struct NameSortKey(string Name) : IComparable
    {
        public int CompareTo(object? other) => NameComparison.Comparer.Compare(Name, ((NameSortKey)other!).Name);
    }
}
