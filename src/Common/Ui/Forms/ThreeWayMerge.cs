namespace Vantoq.Common;

/// <summary>
/// An item as it was when its form was opened, and as it is on the server now. Other users may have changed it meanwhile. So a form saves only values
/// that its own user has changed, and keeps the server's other values.
/// </summary>
public sealed record ThreeWayMerge<T>(T Original, T Current)
{
    /// <summary>Returns the edited value if the user has changed it, and the server's current value if not.</summary>
    public TValue Merge<TValue>(TValue editedValue, Func<T, TValue> valueOf) =>
        Equals(editedValue, valueOf(Original)) ? valueOf(Current) : editedValue;

    /// <summary>
    /// Returns the server's current ids, with the ids that the user has newly ticked, and without the ids that the user has unticked.
    /// </summary>
    public IEnumerable<string> MergeTickedIds(IReadOnlyCollection<string> tickedIds, Func<T, IEnumerable<string>> tickedIdsOf) =>
        tickedIdsOf(Current).Except(tickedIdsOf(Original).Except(tickedIds)).Union(tickedIds.Except(tickedIdsOf(Original)));
}
