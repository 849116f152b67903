/*
 * Compares the frame rates of short and long lists while they scroll, once for a plain scroll view
 * and once for a virtual list. Measure passes Compare a factory for each kind, and Compare calls
 * it anew for every run, so no list carries over its scroll position. Scroll puts the list on a
 * stage and yields the rate.
 */
namespace Vantoq.Bench;

sealed class Lists : Measurement
{
    public override string Name => "lists";
    public override string What => "frames a second while a list of 50 or 5,000 rows scrolls";

    protected override void Measure(string[] options)
    {
        Windows.Run(ViewApplication.Builder, async () =>
        {
            await Compare("scroll view", Plain);
            await Compare("list that makes only the rows in sight", Virtual);
        });
    }

    async Task Compare(string kind, Func<int, ScrollView> make)
    {
        // Rates are kept per length, and the median of three is the second in order: 58, 31 and 60
        // give 58.
        var (few, many) = (new List<double>(), new List<double>());
        for (int i = 0; i < 3; i++) // in turns, so that a busy machine slows both
        {
            few.Add(await Scroll(make(50)));
            many.Add(await Scroll(make(5000)));
        }
        var small = Tell($"{kind}, 50 rows", Median(few), "frames a second");
        var large = Tell($"{kind}, 5,000 rows", Median(many), "frames a second");
        // Divides the two medians, so 1 means that a hundred times as many rows cost nothing, and
        // a tenth may be lost.
        Tell("5,000 rows / 50 rows", large / small, "times", atLeast: .9);
    }

    static Task<double> Scroll(ScrollView list)
    {
        var stage = new Stage();
        stage.Show(new Picture("Canvas") { Children = [list] });
        // Moves 40 forward for 60 frames, then 40 back for 60, so that a list of either length
        // stays in motion.
        return Windows.FramesPerSecond(new StageView(stage), frame => list.ScrollBy(frame / 60 % 2 == 0 ? 40 : -40));
    }

    static ScrollView Plain(int rows)
    {
        var list = new ScrollView("list", new Column { FitHeight = true, ChildHeight = false }) { At = Place.Fill() };
        // Adds each row up front, unlike Virtual, which hands over a template and the row texts.
        for (int i = 0; i < rows; i++)
            list.Content.Add(StudentRow.Make(list, i));
        return list;
    }

    static ScrollView Virtual(int rows)
    {
        var list = new VirtualList<string>
        {
            At = Place.Fill(),
            Template = () => StudentRow.Make(new(), 0),
            Bind = (row, mark, _) => row.Need<StudentRow>().Mark.Value = mark,
        };
        // Replace comes after Template and Bind are set, so the list knows how to make and fill
        // rows when its items arrive.
        list.Replace(Enumerable.Range(0, rows).Select(i => i + "%"));
        return list;
    }
}
