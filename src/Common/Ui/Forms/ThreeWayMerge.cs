namespace Vantoq.Common;

/// <summary>
/// An item as it was when its form opened, and as it is today. Others may have changed it meanwhile, so a form saves only what its user has changed, and
/// keeps today's value of everything else.
/// </summary>
public sealed record ThreeWayMerge<T>(T Before, T Today)
{
    public TPart Keep<TPart>(TPart written, Func<T, TPart> part) => Equals(written, part(Before)) ? part(Today) : written;

    /// <summary>Applies what the user has ticked and unticked to today's ticks.</summary>
    public IEnumerable<string> KeepTicks(IReadOnlyCollection<string> ticked, Func<T, IEnumerable<string>> part) =>
        part(Today).Except(part(Before).Except(ticked)).Union(ticked.Except(part(Before)));
}
