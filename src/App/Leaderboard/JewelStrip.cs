using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The jewels of a pupil's periods, the running one last, and after them those that are still locked. A press chooses a period,
/// and the strip can be drawn to either side.
/// </summary>
sealed class JewelStrip : ScrollView
{
    const double Wide = 136,
        Step = 176,
        Room = Sizes.Margin + 60,
        Larger = 1.4,
        Middle = -108,
        High = 256;
    readonly SceneObject row;
    readonly List<SceneObject> jewels = [];
    double moved;

    public JewelStrip()
        : base("Jewels")
    {
        (Size, Colour) = ((0, High), "");
        row = Content.Add(new SceneObject("Row") { At = Side.Start(0, 0, 0) });
        Attach(new Pulling());
    }

    public void Show(IReadOnlyList<LevelPeriodRow> periods, IReadOnlyDictionary<int, LevelRow> levels, Action<LevelPeriodRow> choose)
    {
        row.DestroyChildren();
        jewels.Clear();
        var year = periods.Count == 0 ? 0 : periods[0].Starts.Year;
        foreach (var period in periods)
        {
            row.Add(Label(WhenOf(period, ref year), Sizes.SmallText, Colours.Faint).Placed(Spot(jewels.Count, Step + 40, 52, 26 - High)));
            Add(
                new Button("Period" + period.Period)
                {
                    Colour = "",
                    OnPress = () => choose(period),
                    Children = [Jewel.Make(levels[period.Level], Wide).Placed(Place.Fill())],
                }
            );
        }
        var now = periods.LastOrDefault()?.Level ?? 0;
        foreach (var level in levels.Values.Where(level => level.Level > now).OrderBy(level => level.Level))
            Add(Jewel.Make(level, Wide, isLocked: true));
    }

    /// <summary>The day below a jewel, as two weeks on one level have equal jewels. The year is there only where another one begins.</summary>
    static string WhenOf(LevelPeriodRow period, ref int year)
    {
        var (day, before) = (period.Starts, year);
        year = day.Year;
        return year == before ? TimeText.DayWithoutYear(day) : TimeText.Day(day);
    }

    /// <summary>Adds a jewel that is held in its middle, so that it grows on all sides.</summary>
    void Add(SceneObject jewel) => jewels.Add(row.Add(jewel.Placed(Spot(jewels.Count, Wide, Wide, Middle))));

    static Place Spot(int index, double width, double height, double y) =>
        Side.Start(Room + index * Step + Wide / 2, width, height, y) with
        {
            Pivot = (.5, .5),
        };

    /// <summary>Puts a badge on a jewel that has news.</summary>
    public void Mark(int index) => jewels[index].Add(Badge("1"));

    /// <summary>Brings a jewel into the middle and makes it larger than the others.</summary>
    public void Choose(int index)
    {
        foreach (var (i, jewel) in jewels.Index())
        {
            jewel.Scale = i == index ? (Larger, Larger) : (1, 1);
            if (i == index)
                jewel.PutLast();
            if (i == index)
                jewel.Find<Picture>("Badge")?.Destroy();
        }
        MoveTo(Room + index * Step + Wide / 2 - Width / 2);
    }

    void MoveTo(double to)
    {
        moved = Math.Clamp(to, 0, Math.Max(0, 2 * Room + jewels.Count * Step - Width));
        row.Position = (Language.IsArabic ? moved : -moved, row.Position.Y);
    }

    sealed class Pulling : Component, IDrag
    {
        public void Drag(Pointer pointer)
        {
            var strip = (JewelStrip)Object;
            strip.MoveTo(strip.moved + (Language.IsArabic ? pointer.Step.X : -pointer.Step.X));
        }
    }
}
