using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Finds figures whose angles or sides contradict their labels, missing images, and misspelt parts of entries.</summary>
static partial class FigureCheck
{
    /// <summary>A side counts as clearly shorter than another if its length is below this share of the other side's length.</summary>
    const double ClearlyShorterShare = .8,
        // pupils see that an angle isn't a right angle if it differs from 90° by more than this
        NoticeableDegrees = 8,
        // a drawn angle misleads pupils if it differs by more than this from the number in its label
        MisleadingDegrees = 12;

    public static IEnumerable<string> FindFaults(Figure figure) =>
        [
            .. FindMissingDrawings(figure),
            .. figure.ComponentFigures.Prepend(figure).Distinct().SelectMany(FindUnknownParts),
            .. figure.ComponentFigures.SelectMany(part =>
                FindWrongAngles(part.LabelledMeasures).Concat(FindWrongSides([.. part.LabelledMeasures]))
            ),
        ];

    /// <summary>Finds parts of a picture's entry that its kind doesn't know. Most are misspelt, and the picture lacks what they should show.</summary>
    static IEnumerable<string> FindUnknownParts(Figure figure) =>
        figure.Entry is { } entry ? entry.UnreadParts.Select(part => $"\"{entry.Kind}\" has no \"{part}\"") : [];

    static IEnumerable<string> FindMissingDrawings(Figure figure)
    {
        var canvas = new RecordingCanvas();
        figure.Draw(canvas);
        return canvas.Images.Distinct().Where(image => !ImageCache.Exists(image)).Select(image => $"there is no drawing \"{image}\"");
    }

    static IEnumerable<string> FindWrongAngles(IEnumerable<Figure.LabelledMeasure> labels) =>
        from label in labels
        where label.IsAngle && ReadNumber(AnglePattern().Match(label.Text)) is { } degrees && Misleads(degrees, label.DrawnSize)
        select $"an angle of {label.Text} is drawn as one of {label.DrawnSize:0}°";

    /// <summary>Whether an angle is drawn too differently from its label, or visibly acute although the label is obtuse, or the reverse.</summary>
    static bool Misleads(double writtenDegrees, double drawnDegrees) =>
        Math.Abs(drawnDegrees - writtenDegrees) > MisleadingDegrees
        || (writtenDegrees != 90 && Math.Abs(drawnDegrees - 90) > NoticeableDegrees && writtenDegrees < 90 != drawnDegrees < 90);

    /// <summary>Matches an angle's label, such as "45°" or "45^\circ".</summary>
    [GeneratedRegex(@"^(\d+(?:\.\d+)?)(?:°|\^\\circ|\^\{\\circ\})$")]
    private static partial Regex AnglePattern();

    static IEnumerable<string> FindWrongSides(List<Figure.LabelledMeasure> labels)
    {
        var sides = labels.FindAll(label => !label.IsAngle && SidePattern().IsMatch(label.Text));
        double LengthOf(Figure.LabelledMeasure side) => ReadNumber(SidePattern().Match(side.Text))!.Value;
        string UnitOf(Figure.LabelledMeasure side) => SidePattern().Match(side.Text).Groups[2].Value;
        return from longer in sides
            from shorter in sides
            where
                UnitOf(longer) == UnitOf(shorter)
                && LengthOf(shorter) < LengthOf(longer) * ClearlyShorterShare
                && longer.DrawnSize < shorter.DrawnSize * ClearlyShorterShare
            select $"the side of {longer.Text} is drawn clearly shorter than that of {shorter.Text}";
    }

    /// <summary>Matches a side's label, such as "5 cm".</summary>
    [GeneratedRegex(@"^(\d+(?:\.\d+)?) ?(\p{L}*)$")]
    private static partial Regex SidePattern();

    static double? ReadNumber(Match match) => match.Success ? NumberText.ParseOrNull(match.Groups[1].Value) : null;
}
