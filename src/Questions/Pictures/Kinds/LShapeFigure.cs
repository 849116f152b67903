namespace Vantoq.Questions;

/// <summary>An L shape: a rectangle whose upper right corner is cut out. The texts of its six sides come clockwise, beginning at the top.</summary>
sealed class LShapeFigure(List<string> sideTexts) : Figure
{
    const double MaxSideLength = 420,
        TextRowHeight = 84;
    readonly Vec bodySize = BodySizeOf(
        CalculateLongestLength(sideTexts[0], sideTexts[2], sideTexts[4]),
        CalculateLongestLength(sideTexts[3], sideTexts[1], sideTexts[5])
    );

    double UpperPartWidth => CalculateShareOfLongest(sideTexts[0], sideTexts[2], sideTexts[4]) * bodySize.X;
    double LowerPartHeight => CalculateShareOfLongest(sideTexts[3], sideTexts[1], sideTexts[5]) * bodySize.Y;

    /// <summary>The room on each side of the shape, for the texts of the left and right sides.</summary>
    double SideMargin => 50 + Math.Max(WidthOf(sideTexts[3]), WidthOf(sideTexts[5]));

    public override Vec Size => bodySize + (2 * SideMargin, 2 * TextRowHeight);

    public override void Draw(ICanvas canvas)
    {
        Vec topLeft = (SideMargin, TextRowHeight);
        var ((width, height), upperWidth, lowerHeight) = (bodySize, UpperPartWidth, LowerPartHeight);
        Vec[] points =
        [
            (0, 0),
            (upperWidth, 0),
            (upperWidth, height - lowerHeight),
            (width, height - lowerHeight),
            (width, height),
            (0, height),
        ];
        canvas.Polygon([.. points.Select(point => topLeft + point)], ShapeFill, Colours.Blue, 7);
        Vec innerTextCentre = ((upperWidth + width) / 2, height - lowerHeight - TextRowHeight / 2);
        // a low cut-out corner has no room for two texts, so the text of the horizontal side goes below that side
        if (sideTexts[1] != "" && height - lowerHeight < 2 * TextRowHeight)
            innerTextCentre = (Math.Min(innerTextCentre.X, width - 24 - WidthOf(sideTexts[2]) / 2), innerTextCentre.Y + TextRowHeight);
        Vec[] textCentres =
        [
            (upperWidth / 2, -TextRowHeight / 2),
            (upperWidth + 20 + WidthOf(sideTexts[1]) / 2, Math.Min(60, (height - lowerHeight) / 2)),
            innerTextCentre,
            (width + SideMargin / 2, height - lowerHeight / 2),
            (width / 2, height + TextRowHeight / 2),
            (-SideMargin / 2, height / 2),
        ];
        for (int i = 0; i < textCentres.Length; i++)
            DrawText(canvas, sideTexts[i], topLeft + textCentres[i], bold: true);
    }

    /// <summary>
    /// The length of a side as a share of the longest side that is parallel to it, from .25 to .75. The
    /// lengths are the numbers in the sides' texts. Without numbers the share is .36.
    /// </summary>
    static double CalculateShareOfLongest(string measure, string otherMeasure, string longestMeasure)
    {
        var longest = CalculateLongestLength(measure, otherMeasure, longestMeasure);
        return (ParseLength(measure) ?? longest - ParseLength(otherMeasure)) / longest is { } share ? Math.Clamp(share, .25, .75) : .36;
    }

    static double? CalculateLongestLength(string measure, string otherMeasure, string longestMeasure) =>
        ParseLength(longestMeasure) ?? ParseLength(measure) + ParseLength(otherMeasure);

    /// <summary>The width and height of the shape as drawn; a square if the texts don't tell its proportions.</summary>
    static Vec BodySizeOf(double? width, double? height)
    {
        const double minimumShare = .45;
        return width / height is { } ratio
            ? new Vec(Math.Clamp(ratio, minimumShare, 1), Math.Clamp(1 / ratio, minimumShare, 1)) * MaxSideLength
            : (MaxSideLength, MaxSideLength);
    }
}
