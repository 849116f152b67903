namespace Vantoq.Questions.Topics;

/// <summary>The perimeter of four figures, and the area of a rectangle from which a square was cut. x holds the lengths written at the sides.</summary>
public sealed class Measure94() : TopicQuestion(variants: 5)
{
    protected override void Draw()
    {
        double k = Between(2, 5);
        x = Variant switch
        {
            1 => [Between(9, 10), Between(6, 7), Between(4, 5), Between(4, 5), 0, 0, 0, 0],
            2 => [k, 2 * k, 3 * k, 0, 0, 0, 0, 0],
            3 => [k, k, 2 * k, k, 3 * k, 2 * k, k, 2 * k],
            _ => [k, k + 1, 3 * k, 0, 0, 0, 0, 0],
        };
    }

    /// <summary>The corners aren't stored, because they follow from the variant.</summary>
    protected override void Store(StoredValues stored) => stored.Also(1).Picks().Also(0).Letter().Numbers(x, 8);

    protected override void Show()
    {
        Ask(Variant == 5 ? "q75_2" : "q75_1");
        var texts = Sides.Select(side => new SideText(
            side.Side,
            $"{x[side.Length - 1]} m",
            Inside: (Variant, side.Side) is (2, 4) or (3, 8)
        ));
        Picture(new OutlineFigure(Corners, [.. texts]));
        double a = x[0],
            b = x[1],
            c = x[2];
        switch (Variant)
        {
            case 1:
                Around(2 * (a + b), a + b + c + x[3], 2 * b + c + x[3], 2, -2, 5);
                break;
            case 2:
                Around(3 * b + 2 * c, 2 * c, 2 * (b + c), 5, -2, 3);
                break;
            case 3:
                Around(18 * a, x[4] + 6 * x[7], x[4] + 3 * a + 2, 7, -2, 5);
                break;
            case 4:
                Answer(2 * (a + b + c), 2 * (a + b), 2 * (a + c), 2 * (b + c), 2 * (a + b + c) - 2, 2 * (a + b + c) + 3);
                break;
            default:
                Around(b * c - a * a, b * c, b * c + a * a, -1, 5, 7);
                break;
        }
    }

    void Around(double right, double wrong, double other, params double[] beside) =>
        Answer(right, wrong, other, right + beside[0], right + beside[1], right + beside[2]);

    List<Vec> Corners =>
        Variant switch
        {
            1 => [(2, 4), (4, 4), (4, 6), (5, 6), (5, 2), (2, 2)],
            2 => [(2, 2), (2, 5), (4, 5), (4, 4), (3, 4), (3, 3), (4, 3), (4, 2)],
            3 => [(2, 2), (4, 2), (4, 3), (3, 3), (3, 4), (4, 4), (4, 5), (6, 5), (6, 3), (5, 3), (5, 1), (2, 1)],
            4 => [(1, 2), (2, 2), (2, 3), (3.3, 3), (3.3, 0), (2, 0), (2, 1), (1, 1)],
            _ => [(0, 0), (0, x[1]), (x[0], x[1]), (x[0], 1), (2 * x[0], 1), (2 * x[0], x[1]), (x[2], x[1]), (x[2], 0)],
        };

    /// <summary>Which length is written at which side. Sides count from 0, lengths from 1.</summary>
    (int Side, int Length)[] Sides =>
        Variant switch
        {
            1 => [(0, 4), (3, 1), (4, 2), (5, 3)],
            2 => [(0, 3), (1, 2), (4, 1), (5, 1)],
            3 => [(0, 3), (3, 2), (4, 1), (6, 3), (7, 8), (8, 7), (9, 6), (10, 5), (11, 4)],
            4 => [(0, 1), (2, 2), (3, 3), (7, 1)],
            _ => [(0, 2), (3, 1), (7, 3)],
        };
}

/// <summary>The perimeter of a rectangle. x holds its width and its height.</summary>
public sealed class Measure4 : TopicQuestion
{
    protected override void Draw() => x = [Between(30, 39), Between(10, 19)];

    protected override void Store(StoredValues stored) => stored.Picks().Numbers(x, 2).Letter();

    protected override void Show()
    {
        var half = x[0] + x[1];
        Ask("q277");
        Picture(
            new LinesFigure(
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
                Angles = new()
                {
                    ["dab"] = "",
                    ["abc"] = "",
                    ["bcd"] = "",
                    ["cda"] = "",
                },
                Sides = new() { ["cd"] = $"{x[1]} m", ["da"] = $"{x[0]} m" },
                Equal = ["ad bc", "ab dc"],
            }
        );
        Answer(2 * half, half, 4 * half, 3 * half, 5 * half, 6 * half);
    }
}

/// <summary>The area of a rectangle on squared paper. x holds its lower left corner, then its upper right one.</summary>
public sealed class Measure5 : TopicQuestion
{
    const int Squares = 11;

    protected override void Draw() =>
        x = Until<List<double>>(() => [Between(1, 4), Between(1, 4), Between(5, 8), Between(5, 8)], n => Area(n) > 2);

    protected override void Store(StoredValues stored) => stored.Picks().Numbers(x, 4).Letter();

    static double Area(List<double> n) => (n[2] - n[0]) * (n[3] - n[1]);

    protected override void Show()
    {
        var area = Area(x);
        Ask("q278");
        Picture(
            new ColouredCellsFigure(Squares * Squares, Squares, [.. Enumerable.Range(0, Squares * Squares).Where(IsInside)], "red", "white")
        );
        Answer(area, area + 1, area - 1, area + 2, area - 2, area + 3);
    }

    bool IsInside(int cell)
    {
        var (across, up) = (cell % Squares, Squares - 1 - cell / Squares);
        return across >= x[0] && across < x[2] && up >= x[1] && up < x[3];
    }
}

/// <summary>The area of one of several trapeziums, which x picks. "number" has for each the two parallel sides, and the height beside the first.</summary>
public sealed class Lesson4Q6(string qus, int pic_number, int[,,] number, int number_object) : TopicQuestion
{
    protected override void Draw() => x = [Between(0, number_object - 1)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var figure = (int)x[0];
        var (below, above, height) = (number[figure, 0, 0], number[figure, 1, 0], number[figure, 0, 1]);
        Ask(qus);
        Picture(
            new OutlineFigure(
                [(0, 0), (0, height), (above, height), (below, 0)],
                [new(0, $"{height}"), new(1, $"{above}"), new(3, $"{below}")]
            )
        );
        Answer((below + above) * .5 * height, height * (below + above), below + above, above * .5 * height);
    }
}
