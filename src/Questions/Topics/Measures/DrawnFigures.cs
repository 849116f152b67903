namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for the perimeter of a figure, or for the area of a rectangle from which a square was cut. The random values x are the lengths written beside
/// the sides.
/// </summary>
public sealed class Measure94() : TopicQuestion(variants: 5)
{
    protected override void DrawValues()
    {
        double factor = DrawInteger(2, 5);
        x = Variant switch
        {
            1 => [DrawInteger(9, 10), DrawInteger(6, 7), DrawInteger(4, 5), DrawInteger(4, 5), 0, 0, 0, 0],
            2 => [factor, 2 * factor, 3 * factor, 0, 0, 0, 0, 0],
            3 => [factor, factor, 2 * factor, factor, 3 * factor, 2 * factor, factor, 2 * factor],
            _ => [factor, factor + 1, 3 * factor, 0, 0, 0, 0, 0],
        };
    }

    /// <summary>Stores the lengths, or restores them. The corners aren't stored, because they follow from the variant and the lengths.</summary>
    protected override void StoreValues(StoredValues stored) =>
        stored.ComputedValue(1).WrongAnswerIndices().ComputedValue(0).ScreenLetter().Numbers(x, 8);

    protected override void Show()
    {
        SetQuestionText(Variant == 5 ? "q75_2" : "q75_1");
        var texts = Sides.Select(side => new SideText(
            side.SideIndex,
            $"{x[side.LengthNumber - 1]} m",
            IsInside: (Variant, side.SideIndex) is (2, 4) or (3, 8)
        ));
        ShowPicture(new PolygonFromCornersFigure(Corners, [.. texts]));
        double a = x[0],
            b = x[1],
            c = x[2];
        switch (Variant)
        {
            case 1:
                OfferNearby(2 * (a + b), a + b + c + x[3], 2 * b + c + x[3], 2, -2, 5);
                break;
            case 2:
                OfferNearby(3 * b + 2 * c, 2 * c, 2 * (b + c), 5, -2, 3);
                break;
            case 3:
                OfferNearby(18 * a, x[4] + 6 * x[7], x[4] + 3 * a + 2, 7, -2, 5);
                break;
            case 4:
                SetAnswers(2 * (a + b + c), 2 * (a + b), 2 * (a + c), 2 * (b + c), 2 * (a + b + c) - 2, 2 * (a + b + c) + 3);
                break;
            default:
                OfferNearby(b * c - a * a, b * c, b * c + a * a, -1, 5, 7);
                break;
        }
    }

    void OfferNearby(double correct, double firstWrong, double secondWrong, params double[] differences) =>
        SetAnswers(correct, firstWrong, secondWrong, correct + differences[0], correct + differences[1], correct + differences[2]);

    List<Vec> Corners =>
        Variant switch
        {
            1 => [(2, 4), (4, 4), (4, 6), (5, 6), (5, 2), (2, 2)],
            2 => [(2, 2), (2, 5), (4, 5), (4, 4), (3, 4), (3, 3), (4, 3), (4, 2)],
            3 => [(2, 2), (4, 2), (4, 3), (3, 3), (3, 4), (4, 4), (4, 5), (6, 5), (6, 3), (5, 3), (5, 1), (2, 1)],
            4 => [(1, 2), (2, 2), (2, 3), (3.3, 3), (3.3, 0), (2, 0), (2, 1), (1, 1)],
            _ => [(0, 0), (0, x[1]), (x[0], x[1]), (x[0], 1), (2 * x[0], 1), (2 * x[0], x[1]), (x[2], x[1]), (x[2], 0)],
        };

    /// <summary>
    /// The sides that have a length written beside them. SideIndex counts the figure's sides from 0, and LengthNumber the lengths in x from 1.
    /// </summary>
    (int SideIndex, int LengthNumber)[] Sides =>
        Variant switch
        {
            1 => [(0, 4), (3, 1), (4, 2), (5, 3)],
            2 => [(0, 3), (1, 2), (4, 1), (5, 1)],
            3 => [(0, 3), (3, 2), (4, 1), (6, 3), (7, 8), (8, 7), (9, 6), (10, 5), (11, 4)],
            4 => [(0, 1), (2, 2), (3, 3), (7, 1)],
            _ => [(0, 2), (3, 1), (7, 3)],
        };
}

/// <summary>Asks for the perimeter of a rectangle. The random values x are its width and its height.</summary>
public sealed class Measure4 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(30, 39), DrawInteger(10, 19)];

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var halfPerimeter = x[0] + x[1];
        SetQuestionText("q277");
        ShowPicture(
            new LabelledGeometryFigure(
                new()
                {
                    ["a"] = (0, 0),
                    ["b"] = (0, x[1]),
                    ["c"] = (x[0], x[1]),
                    ["d"] = (x[0], 0),
                },
                [],
                ["abcd"]
            )
            {
                AngleTexts = new()
                {
                    ["dab"] = "",
                    ["abc"] = "",
                    ["bcd"] = "",
                    ["cda"] = "",
                },
                SideTexts = new() { ["cd"] = $"{x[1]} m", ["da"] = $"{x[0]} m" },
                EqualSides = ["ad bc", "ab dc"],
            }
        );
        SetAnswers(2 * halfPerimeter, halfPerimeter, 4 * halfPerimeter, 3 * halfPerimeter, 5 * halfPerimeter, 6 * halfPerimeter);
    }
}

/// <summary>
/// Asks for the area of a rectangle on squared paper. The random values x are the coordinates of its lower left corner, then those of its upper right
/// corner.
/// </summary>
public sealed class Measure5 : TopicQuestion
{
    const int GridSize = 11;

    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(1, 4), DrawInteger(1, 4), DrawInteger(5, 8), DrawInteger(5, 8)],
            corners => Area(corners) > 2
        );

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().Numbers(x, 4).ScreenLetter();

    static double Area(List<double> corners) => (corners[2] - corners[0]) * (corners[3] - corners[1]);

    protected override void Show()
    {
        var area = Area(x);
        SetQuestionText("q278");
        ShowPicture(
            new ColouredGridFigure(
                GridSize * GridSize,
                GridSize,
                [.. Enumerable.Range(0, GridSize * GridSize).Where(IsInside)],
                "red",
                "white"
            )
        );
        SetAnswers(area, area + 1, area - 1, area + 2, area - 2, area + 3);
    }

    bool IsInside(int cell)
    {
        var (column, row) = (cell % GridSize, GridSize - 1 - cell / GridSize);
        return column >= x[0] && column < x[2] && row >= x[1] && row < x[3];
    }
}

/// <summary>
/// Asks for the area of one of several trapeziums, which the random value x chooses. In the parameter "number", trapezium i has its parallel sides in
/// [i, 0, 0] and [i, 1, 0], and its height in [i, 0, 1].
/// </summary>
public sealed class Lesson4Q6(string qus, int pic_number, int[,,] number, int number_object) : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(0, number_object - 1)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        var figureIndex = (int)x[0];
        var (bottomSide, topSide, height) = (number[figureIndex, 0, 0], number[figureIndex, 1, 0], number[figureIndex, 0, 1]);
        SetQuestionText(qus);
        ShowPicture(
            new PolygonFromCornersFigure(
                [(0, 0), (0, height), (topSide, height), (bottomSide, 0)],
                [new(0, $"{height}"), new(1, $"{topSide}"), new(3, $"{bottomSide}")]
            )
        );
        SetAnswers((bottomSide + topSide) * .5 * height, height * (bottomSide + topSide), bottomSide + topSide, topSide * .5 * height);
    }
}
