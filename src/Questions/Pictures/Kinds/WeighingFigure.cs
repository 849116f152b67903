namespace Vantoq.Questions;

/// <summary>Two pictures on the pans of a balance; the heavier side is lower. The first one stands where reading begins, but an equation runs from the left in every language.</summary>
sealed class WeighingFigure(Figure first, Figure second, string heavier) : Figure
{
    const double Width = 940,
        Pan = 400,
        Load = 290,
        Above = 52,
        Tilt = 50,
        Foot = 130;

    /// <summary>From the beam's middle to its end with the second picture; the first one is opposite.</summary>
    Vec Half =>
        (
            (Width - Pan) / 2 * (Language.IsArabic && first is not EquationFigure ? -1 : 1),
            heavier switch
            {
                "first" => -Tilt,
                "second" => Tilt,
                _ => 0,
            }
        );

    /// <summary>Both sides hold the same kind of figure. They get the same scale, so that equal cubes look equal and letters have one size.</summary>
    bool AreAlike => first.Inside.Any(load => second.Inside.Any(other => other.GetType() == load.GetType()));

    double ScaleOf(Figure load) => AreAlike ? Math.Min(Fitting(first), Fitting(second)) : Fitting(load);

    static double Fitting(Figure load) => Math.Min((Pan - 40) / load.Size.X, Load / load.Size.Y);

    public override Vec Size =>
        (Width, Math.Max(first.Size.Y * ScaleOf(first), second.Size.Y * ScaleOf(second)) + Above + Math.Abs(Half.Y) + Foot);

    public override void Draw(ICanvas canvas)
    {
        Vec middle = (Width / 2, Size.Y - Foot);
        canvas.Polygon([middle, middle + (-80, Foot), middle + (80, Foot)], Colours.Blue);
        canvas.Line(middle - Half, middle + Half, Colours.Text, 14);
        Put(canvas, first, middle - Half);
        Put(canvas, second, middle + Half);
    }

    void Put(ICanvas canvas, Figure load, Vec end)
    {
        var scale = ScaleOf(load);
        canvas.Line(end, end - (0, 30), Colours.Text, 10);
        canvas.Rectangle(end - (Pan / 2, Above), (Pan, 24), Colours.Orange, radius: 12);
        using var _ = canvas.Shift(end - (load.Size.X * scale / 2, Above + load.Size.Y * scale), 0, scale, scale);
        load.Draw(canvas);
    }
}
