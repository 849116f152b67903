using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Finds where a figure contradicts what is written at it, and drawings that are missing.</summary>
static partial class FigureCheck
{
    /// <summary>
    /// Clearly: a side below this share of another one is seen to be shorter. Seen: so many degrees beside a right angle are noticed. Far: so many
    /// degrees beside the written size mislead.
    /// </summary>
    const double Clearly = .8,
        Seen = 8,
        Far = 12;

    public static IEnumerable<string> Of(Figure figure) =>
        [.. Missing(figure), .. figure.Inside.SelectMany(part => WrongAngles(part.Written).Concat(WrongSides([.. part.Written])))];

    static IEnumerable<string> Missing(Figure figure)
    {
        var canvas = new RecordingCanvas();
        figure.Draw(canvas);
        return canvas.Images.Distinct().Where(image => !Pictures.Has(image)).Select(image => $"there is no drawing \"{image}\"");
    }

    static IEnumerable<string> WrongAngles(IEnumerable<Figure.Labelled> labels) =>
        from label in labels
        where label.IsAngle && Number(Angle().Match(label.Text)) is { } degrees && Misleads(degrees, label.Drawn)
        select $"an angle of {label.Text} is drawn as one of {label.Drawn:0}°";

    static bool Misleads(double degrees, double drawn) =>
        Math.Abs(drawn - degrees) > Far || (degrees != 90 && Math.Abs(drawn - 90) > Seen && degrees < 90 != drawn < 90);

    [GeneratedRegex(@"^(\d+(?:\.\d+)?)(?:°|\^\\circ|\^\{\\circ\})$")]
    private static partial Regex Angle();

    static IEnumerable<string> WrongSides(List<Figure.Labelled> labels)
    {
        var sides = labels.FindAll(label => !label.IsAngle && Side().IsMatch(label.Text));
        double Length(Figure.Labelled side) => Number(Side().Match(side.Text))!.Value;
        string Unit(Figure.Labelled side) => Side().Match(side.Text).Groups[2].Value;
        return from longer in sides
            from shorter in sides
            where Unit(longer) == Unit(shorter) && Length(shorter) < Length(longer) * Clearly && longer.Drawn < shorter.Drawn * Clearly
            select $"the side of {longer.Text} is drawn clearly shorter than that of {shorter.Text}";
    }

    [GeneratedRegex(@"^(\d+(?:\.\d+)?) ?(\p{L}*)$")]
    private static partial Regex Side();

    static double? Number(Match written) => written.Success ? NumberText.Read(written.Groups[1].Value) : null;
}
