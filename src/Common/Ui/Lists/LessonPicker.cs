using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A lesson that can be picked. With a barrier it can't: the term says why.</summary>
public sealed record PickLesson(string Id, string Name, string Detail = "", string BarrierTerm = "");

public sealed record PickUnit(string Id, string Name, string Detail, IReadOnlyList<PickLesson> Lessons);

/// <summary>
/// Units with their lessons, to pick whole units or single lessons. A press on a unit opens it. Lessons of units that aren't shown
/// at the moment, such as those of another grade, stay picked.
/// </summary>
public sealed class LessonPicker : SceneObject
{
    readonly VirtualList<object> rows;
    readonly HashSet<string> open = [],
        picked = [];
    List<PickUnit> units = [];

    public LessonPicker()
        : base("LessonPicker") =>
        rows = Add(
            new VirtualList<object>("Rows")
            {
                At = Place.Fill(),
                Colour = "",
                RightToLeft = Language.IsArabic,
                ScrollBarInset = -26,
                Spacing = 12,
                HeightOf = item => item is PickUnit ? 140 : 124,
                Template = () => new Line(this),
                Bind = (row, item, _) => ((Line)row).Show(item),
            }
        );

    /// <summary>The ids of all picked lessons.</summary>
    public IReadOnlyCollection<string> Picked
    {
        get => picked;
        set
        {
            string[] now = [.. value];
            picked.Clear();
            picked.UnionWith(now);
            Tell();
        }
    }

    /// <summary>Raised when a lesson is picked or let go.</summary>
    public Listeners PicksChanged { get; } = new();

    /// <summary>Nothing can be picked or let go.</summary>
    public bool IsReadOnly { get; init; }

    public void Show(IEnumerable<PickUnit> units)
    {
        this.units = [.. units];
        FillRows();
        rows.VerticalPosition = 1;
    }

    void FillRows() => rows.Replace(units.SelectMany(unit => open.Contains(unit.Id) ? [unit, .. unit.Lessons] : (object[])[unit]));

    void Tell()
    {
        rows.Refresh();
        PicksChanged.Raise();
    }

    int CountPicked(PickUnit unit) => unit.Lessons.Count(lesson => picked.Contains(lesson.Id));

    void Open(PickUnit unit)
    {
        var isOpened = !open.Remove(unit.Id) && open.Add(unit.Id);
        FillRows();
        if (!isOpened || unit.Lessons.Count == 0)
            return;
        rows.BringIntoSight(unit.Lessons[^1]); // the last unit would open below the edge
        rows.BringIntoSight(unit);
    }

    /// <summary>Takes every lesson that can be picked; when all of them are, lets them go.</summary>
    void Pick(PickUnit unit)
    {
        List<PickLesson> free = [.. unit.Lessons.Where(lesson => lesson.BarrierTerm == "")];
        if (free.Count + CountPicked(unit) == 0)
            Refuse(unit.Lessons.FirstOrDefault()?.BarrierTerm ?? "PickNoLessons");
        else if (free.TrueForAll(lesson => picked.Contains(lesson.Id)))
            picked.ExceptWith(unit.Lessons.Select(lesson => lesson.Id));
        else
            picked.UnionWith(free.Select(lesson => lesson.Id));
        Tell();
    }

    void Pick(PickLesson lesson)
    {
        var wasPicked = picked.Remove(lesson.Id); // a lesson that was picked before its barrier came can still be let go
        if (!wasPicked && lesson.BarrierTerm != "")
            Refuse(lesson.BarrierTerm);
        else if (!wasPicked)
            picked.Add(lesson.Id);
        Tell();
    }

    static void Refuse(string term) => Popup.Show(Message("PickRefused", term, Illustration("lock", 180)));

    /// <summary>A unit's row, or a lesson's, which stands further in.</summary>
    sealed class Line : Button
    {
        readonly LessonPicker list;
        readonly TickBox tick;
        readonly Text name,
            detail,
            count;
        readonly Picture arrow;
        object? item;

        public Line(LessonPicker list)
            : base("Line")
        {
            this.list = list;
            (Border, BorderWidth, Radius) = (Colours.CardEdge, 3, 28);
            Pressed.Add(() =>
            {
                if (item is PickUnit unit)
                    list.Open(unit);
                else
                    PickIt();
            });
            tick = Add(new TickBox("tick") { Interactable = !list.IsReadOnly });
            tick.Pressed.Add(PickIt);
            name = Add(Label("", 40, bold: true, align: Side.AtStart));
            detail = Add(Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart));
            (name.LargestSize, detail.LargestSize) = (42, Sizes.SmallText);
            count = Add(Label("", 36, Colours.Blue, bold: true).Placed(Side.End(80, 130, 60, 34)));
            arrow = Add(Icon("more-below", Colours.Faint).Placed(Side.End(24, 44, 44)));
        }

        void PickIt()
        {
            if (list.IsReadOnly)
                return;
            if (item is PickUnit unit)
                list.Pick(unit);
            else
                list.Pick((PickLesson)item!);
        }

        public void Show(object shown)
        {
            item = shown;
            var unit = shown as PickUnit;
            count.Active = arrow.Active = unit != null;
            Colour = unit != null ? Colours.Card : "";
            if (unit != null)
                Write(unit.Name, unit.Detail, 0, 80, 220);
            else if (shown is PickLesson lesson)
                Write(lesson.Name, lesson.BarrierTerm == "" ? lesson.Detail : Localised.Words(lesson.BarrierTerm), 70, 24, 24);
            if (unit == null)
            {
                tick.Show(list.picked.Contains(((PickLesson)shown).Id));
                return;
            }
            tick.Show(list.CountPicked(unit), unit.Lessons.Count);
            count.Value = $"{list.CountPicked(unit)}/{unit.Lessons.Count}";
            arrow.Source = list.open.Contains(unit.Id) ? "icons/less" : "icons/more-below";
        }

        void Write(string title, string line, double start, double end, double endOfName)
        {
            Name = title;
            tick.At = Side.Start(start + 12, Sizes.Touch, Sizes.Touch);
            start += Sizes.Touch + 24;
            (name.Value, name.At) = (title, Side.Fill(start, line == "" ? 0 : 56, endOfName, line == "" ? 0 : 6));
            (detail.Value, detail.At) = (line, Side.Fill(start, 6, end, 64));
        }
    }
}
