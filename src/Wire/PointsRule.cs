namespace Vantoq.Wire;

/// <summary>The limit for earning points. The server applies it, and the program shows it beside the points that a pupil has earned.</summary>
public static class PointsRule
{
    /// <summary>The most points that a pupil can earn in one week with one lesson, or with revising a grade.</summary>
    public const int MaxPointsPerPeriod = 30;
}
