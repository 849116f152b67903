using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A strip with a jewel for each of a pupil's periods, the current one last, followed by the jewels of higher levels, which are still locked.
/// A press on a jewel selects its period, and dragging scrolls the strip.
/// </summary>
sealed class JewelStrip : ScrollView
{
    const double JewelSize = 136,
        JewelDistance = 176,
        EndMargin = Sizes.Margin + 60,
        SelectedScale = 1.4,
        JewelY = -108,
        StripHeight = 256;
    readonly SceneObject row;
    readonly List<SceneObject> jewels = [];
    double scrollOffset;

    public JewelStrip()
        : base("Jewels")
    {
        (Size, Colour) = ((0, StripHeight), "");
        row = Content.Add(new SceneObject("Row") { Placement = LayoutDirection.AtStart(0, 0, 0) });
        Attach(new DragScrolling());
    }

    public void Show(IReadOnlyList<LevelPeriodRow> periods, IReadOnlyDictionary<int, LevelRow> levels, Action<LevelPeriodRow> onSelect)
    {
        row.DestroyChildren();
        jewels.Clear();
        var year = periods.Count == 0 ? 0 : periods[0].StartDate.Year;
        foreach (var period in periods)
        {
            row.Add(
                Label(DateTextOf(period, ref year), Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(PlacementAt(jewels.Count, JewelDistance + 40, 52, 26 - StripHeight))
            );
            AddJewel(
                new Button("Period" + period.PeriodId)
                {
                    Colour = "",
                    OnPress = () => onSelect(period),
                    Children = [Jewel.Create(levels[period.Level], JewelSize).WithPlacement(Placement.Fill())],
                }
            );
        }
        var currentLevel = periods.LastOrDefault()?.Level ?? 0;
        foreach (var level in levels.Values.Where(level => level.Level > currentLevel).OrderBy(level => level.Level))
            AddJewel(Jewel.Create(level, JewelSize, isLocked: true));
    }

    /// <summary>
    /// The text below a jewel: the day on which its period began. The year is only written if the period before was in another year.
    /// </summary>
    static string DateTextOf(LevelPeriodRow period, ref int yearOfLastText)
    {
        var (date, previousYear) = (period.StartDate, yearOfLastText);
        yearOfLastText = date.Year;
        return yearOfLastText == previousYear ? TimeText.DayAndMonth(date) : TimeText.Date(date);
    }

    /// <summary>Adds a jewel whose pivot is its centre, so that a selected jewel grows to all sides.</summary>
    void AddJewel(SceneObject jewel) => jewels.Add(row.Add(jewel.WithPlacement(PlacementAt(jewels.Count, JewelSize, JewelSize, JewelY))));

    static Placement PlacementAt(int index, double width, double height, double y) =>
        LayoutDirection.AtStart(EndMargin + index * JewelDistance + JewelSize / 2, width, height, y) with
        {
            Pivot = (.5, .5),
        };

    /// <summary>Adds a badge to a jewel, to show that the pupil has risen by a level at the end of the jewel's period.</summary>
    public void AddBadge(int index) => jewels[index].Add(CounterBadge("1"));

    /// <summary>Scrolls a jewel into the middle of the strip, and makes this jewel larger than the others.</summary>
    public void Select(int index)
    {
        foreach (var (i, jewel) in jewels.Index())
        {
            jewel.Scale = i == index ? (SelectedScale, SelectedScale) : (1, 1);
            if (i == index)
                jewel.MakeLastChild();
            if (i == index)
                jewel.Find<Picture>("Badge")?.Destroy();
        }
        ScrollTo(EndMargin + index * JewelDistance + JewelSize / 2 - Width / 2);
    }

    void ScrollTo(double offset)
    {
        scrollOffset = Math.Clamp(offset, 0, Math.Max(0, 2 * EndMargin + jewels.Count * JewelDistance - Width));
        row.Position = (Language.IsArabic ? scrollOffset : -scrollOffset, row.Position.Y);
    }

    sealed class DragScrolling : Component, IDragMove
    {
        public void OnDragMove(Pointer pointer)
        {
            var strip = (JewelStrip)Owner;
            strip.ScrollTo(strip.scrollOffset + (Language.IsArabic ? pointer.Movement.X : -pointer.Movement.X));
        }
    }
}
