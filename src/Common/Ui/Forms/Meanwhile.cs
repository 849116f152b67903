namespace Vantoq.Common;

/// <summary>
/// What a form changes, as it was when the form began and as it is today. Others may have changed it meanwhile, and a list from which forms
/// open may be hours old: what the form's user hasn't touched stays as they have left it.
/// </summary>
public sealed record Meanwhile<T>(T Before, T Today)
{
    public TPart Keep<TPart>(TPart written, Func<T, TPart> part) => Equals(written, part(Before)) ? part(Today) : written;

    /// <summary>Of what is ticked only that changes which the user has ticked or unticked.</summary>
    public IEnumerable<string> KeepTicks(IReadOnlyCollection<string> ticked, Func<T, IEnumerable<string>> part) =>
        part(Today).Except(part(Before).Except(ticked)).Union(ticked.Except(part(Before)));
}
