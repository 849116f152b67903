using System.Globalization;

namespace Vantoq.Runtime;

/// <summary>Shortens the names below a bar chart's bars.</summary>
public static class BarNames
{
    static readonly HashSet<string> daysAndMonths =
    [
        .. CultureInfo.InvariantCulture.DateTimeFormat.DayNames,
        .. CultureInfo.InvariantCulture.DateTimeFormat.MonthNames,
    ];

    /// <summary>
    /// Shortens English days and months to three letters, such as "Mon", if one of the names is too wide. Other names stay as they are.
    /// </summary>
    public static IReadOnlyList<string> ShortenToFit(IReadOnlyList<string> names, Func<string, double> widthOf, double availableWidth) =>
        names.All(daysAndMonths.Contains) && names.Any(name => widthOf(name) > availableWidth)
            ? [.. names.Select(name => name[..Math.Min(3, name.Length)])]
            : names;
}
