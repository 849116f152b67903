namespace Vantoq.Questions;

/// <summary>Strips of one length below one another, each cut into equal parts: together a fraction wall. Parts are shaded, or bear their fraction.</summary>
sealed class StripsFigure(params IReadOnlyList<StripsFigure.Strip> strips) : Figure
{
    /// <summary>
    /// "Named" parts bear their fraction: 1/4 stands in each of four. "Counted" ones say how far they reach: 1/4, 2/4, 3/4, 4/4.
    /// The shaded ones begin with the "First", counted from 0.
    /// </summary>
    public readonly record struct Strip(int Parts, bool Named = false, bool Counted = false, int Shaded = 0, int First = 0);

    const double Width = 940,
        Height = 92,
        Gap = 14;

    public override Vec Size => (Width, strips.Count * (Height + Gap));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < strips.Count; i++)
            Draw(canvas, strips[i], i * (Height + Gap) + Gap / 2);
    }

    static void Draw(ICanvas canvas, Strip strip, double top)
    {
        var width = (Width - 8) / strip.Parts;
        for (int part = 0; part < strip.Parts; part++)
        {
            canvas.Rectangle(
                (4 + part * width, top),
                (width, Height),
                part >= strip.First && part < strip.First + strip.Shaded ? Colours.Orange : Colours.Card,
                Colours.Text,
                Line
            );
            if (strip.Named || strip.Counted)
                Write(
                    canvas,
                    $@"\frac{{{(strip.Counted ? part + 1 : 1)}}}{{{strip.Parts}}}",
                    (4 + (part + .5) * width, top + Height / 2),
                    36
                );
        }
    }
}
