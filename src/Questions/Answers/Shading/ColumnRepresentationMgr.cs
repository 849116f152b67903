namespace Vantoq.Questions;

/// <summary>
/// Columns of cells above a line, each with its name below: a bar chart or a row of measures that the pupil fills.
/// The numbers beside them say what so many cells are worth.
/// </summary>
public sealed class ColumnRepresentationMgr : Component
{
    const double MostWidth = 900,
        MostColumn = 190,
        Gap = 36,
        Cell = 92,
        Scale = 100,
        NameHeight = 90,
        TitleHeight = 90,
        CountedHeight = 60;

    /// <summary>The cells of each column, from the top down.</summary>
    public readonly List<List<Button>> allButtons = [];

    public int[] Counts => [.. allButtons.Select(cells => cells.Count(cell => cell.Need<ButtonsHighlight>().isClicked))];

    /// <summary>Fills the columns to the heights of an answer such as "3!0!5".</summary>
    public void Fill(string heights)
    {
        foreach (var (cells, height) in allButtons.Zip(heights.Split('!')))
            for (int i = 0; i < cells.Count; i++)
                cells[i].Need<ButtonsHighlight>().Show(i >= cells.Count - int.Parse(height, NumberText.Culture));
    }

    /// <summary>Colours each column; none can be changed any more.</summary>
    public void Mark(IEnumerable<bool> right)
    {
        foreach (var (cells, isRight) in allButtons.Zip(right))
        {
            foreach (var cell in cells)
                cell.Need<ButtonsHighlight>().Mark(isRight ? Verdict.Right : Verdict.Wrong);
            cells[^1].Add(VerdictBadge.Make(isRight ? Verdict.Right : Verdict.Wrong, 56)).At = Place.Centre(0, 0, 56, 56);
        }
    }

    // ---- how it is drawn

    public static SceneObject Make(PictureEntry entry)
    {
        var names = entry.Texts("names");
        var heights = entry.Has("heights")
            ? entry.Numbers("heights").Select(height => (int)height)
            : names.Select(_ => entry.Whole("cells", 10, 12));
        return Make(
            names,
            [.. heights],
            entry.Text("title", ""),
            entry.Number("step", 0),
            entry.Text("touching", "no") == "yes" ? 0 : Gap,
            entry.Text("counted", ""),
            entry.Texts("groups", [])
        );
    }

    /// <summary>
    /// With a step of 0 there are no numbers beside the columns; what they count can stand above them. Columns of a histogram touch. Groups of columns have
    /// their own names below.
    /// </summary>
    public static SceneObject Make(
        List<string> names,
        List<int> heights,
        string title,
        double step,
        double gap = Gap,
        string counted = "",
        params IReadOnlyList<string> groups
    )
    {
        var columns = new ColumnRepresentationMgr();
        double scale = step > 0 ? Scale : 0,
            width = Math.Min(MostColumn, (MostWidth - scale) / names.Count - gap),
            left = scale + gap / 2;
        double below = groups.Count > 0 ? NameHeight - 20 : 0,
            bottom = below + (names.Exists(name => name != "") ? NameHeight : 0);
        var height = heights.Max() * Cell;
        var root = new SceneObject
        {
            Size = (
                scale + names.Count * (width + gap),
                bottom + height + (title == "" ? 30 : TitleHeight) + (counted == "" ? 0 : CountedHeight)
            ),
            Components = [columns],
        };
        if (title != "")
            root.Add(Parts.Label(title, 46, bold: true).Placed(new((0, 1), (1, 1), (.5, 1), (0, 0), (0, TitleHeight - 20))));
        if (counted != "")
            root.Add(
                Parts
                    .Label(counted, 38, align: Align.Left)
                    .Placed(Place.Held((0, 0), (0, .5), (0, bottom + height + 64), (root.Size.X, CountedHeight)))
            );
        for (int mark = 0; step > 0 && mark <= heights.Max(); mark++)
            root.Add(
                Parts
                    .Label(NumberText.Of(mark * step), 38, align: Align.Right)
                    .Placed(Place.Held((0, 0), (1, .5), (scale - 10, bottom + mark * Cell), (scale, 60)))
            );
        List<Text> labels = [];
        for (int c = 0; c < names.Count; c++)
        {
            var x = left + c * (width + gap);
            Vec size = (gap == 0 ? width + ButtonsHighlight.Line : width, Cell + ButtonsHighlight.Line);
            columns.allButtons.Add([
                .. Enumerable
                    .Range(1, heights[c])
                    .Select(i => root.Add(ButtonsHighlight.Make(Place.Held((0, 0), (0, 0), (x, bottom + (heights[c] - i) * Cell), size)))),
            ]);
            foreach (var cell in columns.allButtons[c])
                cell.Need<ButtonsHighlight>().column = columns.allButtons[c];
            if (names[c] != "")
                labels.Add(Name(names[c], x + width / 2, below, width + gap - 6));
        }
        var wide = (width + gap) * names.Count / Math.Max(1, groups.Count);
        for (int g = 0; g < groups.Count; g++)
            Name(groups[g], scale + (g + .5) * wide, 0, wide);
        foreach (var (name, letters) in labels.Select(name => (name, labels.Min(other => other.ShownSize))).ToList())
            name.LargestSize = letters;
        root.Add(
            new Picture("line")
            {
                At = new((0, 0), (1, 0), (1, .5), (0, bottom), (-scale, 7)),
                Colour = Colours.Text,
                TakesClicks = false,
            }
        );
        return root;

        Text Name(string name, double middle, double y, double room) =>
            root.Add(
                Parts
                    .Label(name, 42, bold: true)
                    .Placed(Place.Held((0, 0), (.5, 0), (middle, y), (room, NameHeight - 10)))
                    .With(label => label.LargestSize = 42)
            );
    }
}
