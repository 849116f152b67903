namespace Vantoq.Questions;

static class Scale
{
    /// <summary>The round step that divides a length into about so many parts: 1, 2 or 5 with noughts.</summary>
    public static double Step(double length, int parts)
    {
        double rough = Math.Max(1e-9, length) / parts,
            unit = Math.Pow(10, Math.Floor(Math.Log10(rough)));
        return unit * new[] { 1, 2, 5, 10 }.First(factor => factor * unit >= rough - 1e-12);
    }
}
