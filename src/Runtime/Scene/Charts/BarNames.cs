using System.Globalization;

namespace Vantoq.Runtime;

/// <summary>Names below bars.</summary>
public static class BarNames
{
    static readonly HashSet<string> days =
    [
        .. CultureInfo.InvariantCulture.DateTimeFormat.DayNames,
        .. CultureInfo.InvariantCulture.DateTimeFormat.MonthNames,
    ];

    /// <summary>English days and months are known by three letters, too, where the whole names have no room.</summary>
    public static IReadOnlyList<string> Fitting(IReadOnlyList<string> names, Func<string, double> widthOf, double room) =>
        names.All(days.Contains) && names.Any(name => widthOf(name) > room)
            ? [.. names.Select(name => name[..Math.Min(3, name.Length)])]
            : names;
}
