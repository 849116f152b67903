/*
 * Checks that scrolling stays smooth when a list grows from 50 to 5,000 rows, for a scroll view
 * that holds all its rows and for a virtual list. Measure opens the application and compares the
 * two kinds one after the other. For each kind, CompareListLengths builds fresh lists, takes their
 * frame rates from MeasureScrolling and judges the ratio of the medians.
 */
namespace Vantoq.Bench;

sealed class ListBench : Measurement
{
    public override string Name => "lists";
    public override string Description => "frames a second while a list of 50 or 5,000 rows scrolls";

    protected override void Measure(string[] options)
    {
        MeasurementWindow.RunApplication(ViewApplication.Builder, async () =>
        {
            await CompareListLengths("scroll view", CreateScrollView);
            await CompareListLengths("list that makes only the rows in sight", CreateVirtualList);
        });
    }

    async Task CompareListLengths(string kind, Func<int, ScrollView> createList)
    {
        var (shortListRates, longListRates) = (new List<double>(), new List<double>());
        // Three rounds give Median a true middle value, so one disturbed run can't decide the
        // result.
        for (int i = 0; i < 3; i++) // short and long lists in turns, so that a busy computer slows both
        {
            shortListRates.Add(await MeasureScrolling(createList(50)));
            longListRates.Add(await MeasureScrolling(createList(5000)));
        }
        var shortListRate = PrintResult($"{kind}, 50 rows", Median(shortListRates), "frames a second");
        var longListRate = PrintResult($"{kind}, 5,000 rows", Median(longListRates), "frames a second");
        // Only the ratio has a limit, so the verdict depends little on the computer's speed: 54
        // against 60 frames a second is just kept, 50 against 60 is missed.
        PrintResult("5,000 rows / 50 rows", longListRate / shortListRate, "times", atLeast: .9);
    }

    static Task<double> MeasureScrolling(ScrollView list)
    {
        var stage = new Stage();
        stage.ShowScene(new Picture("Canvas") { Children = [list] });
        // The direction turns every 60 frames, so the list keeps moving around its start instead
        // of resting at an end. The unmeasured frames -30 to -1 also scroll by 40, as -30 / 60 is
        // 0.
        return MeasurementWindow.MeasureFrameRate(new StageView(stage), frame => list.ScrollBy(frame / 60 % 2 == 0 ? 40 : -40));
    }

    static ScrollView CreateScrollView(int rowCount)
    {
        var list = new ScrollView("list", new Column { FitsHeightToChildren = true, ChildrenFitContent = false })
        {
            Placement = Placement.Fill(),
        };
        // All rows exist before the measurement starts, so the frame rate shows the cost of
        // holding them, not of creating them.
        for (int i = 0; i < rowCount; i++)
            list.Content.Add(StudentRow.Create(list, i));
        return list;
    }

    static ScrollView CreateVirtualList(int rowCount)
    {
        var list = new VirtualList<string>
        {
            Placement = Placement.Fill(),
            CreateRow = () => StudentRow.Create(new(), 0),
            FillRow = (row, mark, _) => row.GetRequired<StudentRow>().Mark.Value = mark,
        };
        // The list gets only strings, "0%" to "4999%" for 5,000 rows. FillRow puts one into a
        // row's mark, so a row from CreateRow isn't tied to an index.
        list.Replace(Enumerable.Range(0, rowCount).Select(i => i + "%"));
        return list;
    }
}
