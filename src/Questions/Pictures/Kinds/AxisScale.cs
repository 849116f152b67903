namespace Vantoq.Questions;

static class AxisScale
{
    /// <summary>The smallest round step (1, 2 or 5 times a power of ten) that divides a length into no more than the given number of parts.</summary>
    public static double CalculateRoundStep(double length, int maxPartCount)
    {
        double exactStep = Math.Max(1e-9, length) / maxPartCount,
            powerOfTen = Math.Pow(10, Math.Floor(Math.Log10(exactStep)));
        return powerOfTen * new[] { 1, 2, 5, 10 }.First(factor => factor * powerOfTen >= exactStep - 1e-12);
    }
}
