namespace Vantoq.App;

/// <summary>A class of a school, as lists and pickers show it.</summary>
public sealed record SchoolClass(string Id, string Name, string Grade, bool IsActive = true)
{
    /// <summary>The grade's name with the class's own.</summary>
    public string FullName => FullNameOf(Grade, Name);

    public static string FullNameOf(string grade, string name) =>
        BadgeInfoMgr.GradeName(grade) is { Length: > 0 } known ? $"{known} - {name}" : name;

    public IComparable Order => OrderOf(Grade, Name);

    public static IComparable OrderOf(string grade, string name) => (GradeNumber(grade), new Place(name));

    /// <summary>The class as a choice in a filter, below its grade.</summary>
    public FilterOption Option => new(FullName, Order, BadgeInfoMgr.GradeName(Grade));

    /// <summary>The key of the text where there are no classes. A teacher without any isn't told that the school has none.</summary>
    public static string NoneTerm => SignedIn.Type == AccountType.Teacher ? "NoOwnClasses" : "NoClasses";

    /// <summary>For a list or a <see cref="PickField{T}"/> of classes.</summary>
    public static ListPlan<SchoolClass> Plan =>
        new()
        {
            Term = "Classes",
            Row = row => new(row.FullName),
            EmptyTerm = NoneTerm,
            EmptyIllustration = "school",
            Order = row => row.Order,
            Filters = [new("AllGrades", row => BadgeInfoMgr.GradeName(row.Grade)) { Order = row => GradeNumber(row.Grade) }],
        };

    /// <summary>Puts grades in order; 3 comes before 10.</summary>
    public static int GradeNumber(string grade) => int.TryParse(grade, NumberText.Culture, out var number) ? number : 0;

    /// <summary>Class 2 comes before class 10.</summary>
    readonly record struct Place(string Name) : IComparable
    {
        public int CompareTo(object? other) => NameComparison.Comparer.Compare(Name, ((Place)other!).Name);
    }
}
