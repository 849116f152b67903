namespace Vantoq.Wire;

/// <summary>The server counts points by it, and the program shows how many there are to earn.</summary>
public static class PointsRule
{
    /// <summary>What one lesson, or the revision of a grade, earns in a period at most.</summary>
    public const int Limit = 30;
}
