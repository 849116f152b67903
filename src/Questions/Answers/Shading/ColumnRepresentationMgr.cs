namespace Vantoq.Questions;

/// <summary>
/// A bar chart whose columns the pupil fills cell by cell. Names can stand below the columns, and numbers on the left that give the value of each
/// height.
/// </summary>
public sealed class ColumnRepresentationMgr : Component
{
    const double MaxWidth = 900,
        MaxColumnWidth = 190,
        ColumnGap = 36,
        CellHeight = 92,
        ScaleWidth = 100,
        NameHeight = 90,
        TitleHeight = 90,
        ValueAxisTitleHeight = 60;

    /// <summary>The cells of each column, from top to bottom.</summary>
    public readonly List<List<Button>> allButtons = [];

    /// <summary>The number of filled cells in each column.</summary>
    public int[] ColumnHeights => [.. allButtons.Select(cells => cells.Count(cell => cell.GetRequired<ButtonsHighlight>().isClicked))];

    /// <summary>
    /// Fills the columns to the heights of an answer: "3!0!5" fills three cells of the first column, none of the second, five of the third.
    /// </summary>
    public void Fill(string heights)
    {
        foreach (var (cells, height) in allButtons.Zip(heights.Split('!')))
            for (int i = 0; i < cells.Count; i++)
                cells[i].GetRequired<ButtonsHighlight>().SetFilled(i >= cells.Count - int.Parse(height, NumberText.Culture));
    }

    /// <summary>Shows which columns are right, and locks them.</summary>
    public void Mark(IEnumerable<bool> areColumnsRight)
    {
        foreach (var (cells, isRight) in allButtons.Zip(areColumnsRight))
        {
            foreach (var cell in cells)
                cell.GetRequired<ButtonsHighlight>().Mark(isRight ? Verdict.Right : Verdict.Wrong);
            cells[^1].Add(VerdictBadge.Make(isRight ? Verdict.Right : Verdict.Wrong, 56)).Placement = Placement.Centre(0, 0, 56, 56);
        }
    }

    // ---- building the chart

    /// <summary>Makes the chart from its entry in the content.</summary>
    public static SceneObject Make(PictureEntry entry)
    {
        var columnNames = entry.GetTexts("names");
        var columnHeights = entry.Has("heights")
            ? entry.GetNumbers("heights").Select(height => (int)height)
            : columnNames.Select(_ => entry.GetInteger("cells", 10, 12));
        return Make(
            columnNames,
            [.. columnHeights],
            entry.GetText("title", ""),
            entry.GetNumber("step", 0),
            entry.GetText("touching", "no") == "yes" ? 0 : ColumnGap,
            entry.GetText("counted", ""),
            entry.GetTexts("groups", [])
        );
    }

    /// <summary>
    /// Makes the chart. A step of 0 leaves out the numbers on the left, and a gap of 0 makes the columns touch, as in a histogram. The names of
    /// groups stand below the names of their columns. All columns are equally high: if they have different numbers of cells, these are fractions.
    /// </summary>
    public static SceneObject Make(
        List<string> columnNames,
        List<int> columnHeights,
        string title,
        double step,
        double columnGap = ColumnGap,
        string valueAxisTitle = "",
        params IReadOnlyList<string> groupNames
    )
    {
        var chart = new ColumnRepresentationMgr();
        double scaleWidth = step > 0 ? ScaleWidth : 0,
            columnWidth = Math.Min(MaxColumnWidth, (MaxWidth - scaleWidth) / columnNames.Count - columnGap),
            firstColumnX = scaleWidth + columnGap / 2;
        double groupNamesHeight = groupNames.Count > 0 ? NameHeight - 20 : 0,
            columnsBottom = groupNamesHeight + (columnNames.Exists(name => name != "") ? NameHeight : 0);
        var height = columnHeights.Max() * CellHeight;
        var root = new SceneObject
        {
            Size = (
                scaleWidth + columnNames.Count * (columnWidth + columnGap),
                columnsBottom + height + (title == "" ? 30 : TitleHeight) + (valueAxisTitle == "" ? 0 : ValueAxisTitleHeight)
            ),
            Components = [chart],
        };
        if (title != "")
            root.Add(Widgets.Label(title, 46, bold: true).WithPlacement(new((0, 1), (1, 1), (.5, 1), (0, 0), (0, TitleHeight - 20))));
        if (valueAxisTitle != "")
            root.Add(
                Widgets
                    .Label(valueAxisTitle, 38, align: Align.Left)
                    .WithPlacement(
                        Placement.AnchoredAt((0, 0), (0, .5), (0, columnsBottom + height + 64), (root.Size.X, ValueAxisTitleHeight))
                    )
            );
        for (int tick = 0; step > 0 && tick <= columnHeights.Max(); tick++)
            root.Add(
                Widgets
                    .Label(NumberText.Format(tick * step), 38, align: Align.Right)
                    .WithPlacement(
                        Placement.AnchoredAt((0, 0), (1, .5), (scaleWidth - 10, columnsBottom + tick * CellHeight), (scaleWidth, 60))
                    )
            );
        List<Text> columnNameTexts = [];
        for (int column = 0; column < columnNames.Count; column++)
        {
            var x = firstColumnX + column * (columnWidth + columnGap);
            var cellHeight = height / columnHeights[column];
            Vec size = (columnGap == 0 ? columnWidth + ButtonsHighlight.LineWidth : columnWidth, cellHeight + ButtonsHighlight.LineWidth);
            chart.allButtons.Add([
                .. Enumerable
                    .Range(1, columnHeights[column])
                    .Select(i =>
                        root.Add(
                            ButtonsHighlight.Make(
                                Placement.AnchoredAt((0, 0), (0, 0), (x, columnsBottom + (columnHeights[column] - i) * cellHeight), size)
                            )
                        )
                    ),
            ]);
            foreach (var cell in chart.allButtons[column])
                cell.GetRequired<ButtonsHighlight>().column = chart.allButtons[column];
            if (columnNames[column] != "")
                columnNameTexts.Add(AddName(columnNames[column], x + columnWidth / 2, groupNamesHeight, columnWidth + columnGap - 6));
        }
        var groupWidth = (columnWidth + columnGap) * columnNames.Count / Math.Max(1, groupNames.Count);
        for (int group = 0; group < groupNames.Count; group++)
            AddName(groupNames[group], scaleWidth + (group + .5) * groupWidth, 0, groupWidth);
        // All names of columns get the font size of the name that had to shrink the most.
        foreach (
            var (name, fontSize) in columnNameTexts.Select(name => (name, columnNameTexts.Min(label => label.EffectiveFontSize))).ToList()
        )
            name.MaxFontSize = fontSize;
        root.Add(
            new Picture("line")
            {
                Placement = new((0, 0), (1, 0), (1, .5), (0, columnsBottom), (-scaleWidth, 7)),
                Colour = Colours.Text,
                AcceptsClicks = false,
            }
        );
        return root;

        Text AddName(string name, double centreX, double y, double availableWidth) =>
            root.Add(
                Widgets
                    .Label(name, 42, bold: true)
                    .WithPlacement(Placement.AnchoredAt((0, 0), (.5, 0), (centreX, y), (availableWidth, NameHeight - 10)))
                    .Configure(label => label.MaxFontSize = 42)
            );
    }
}
