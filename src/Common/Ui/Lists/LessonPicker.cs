using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// A lesson in a <see cref="LessonPicker"/>. If it can't be picked, <c>UnavailableReasonTerm</c> is the term that says why. Empty: the lesson can be
/// picked.
/// </summary>
public sealed record SelectableLesson(string Id, string Name, string Subtitle = "", string UnavailableReasonTerm = "");

public sealed record SelectableUnit(string Id, string Name, string Subtitle, IReadOnlyList<SelectableLesson> Lessons);

/// <summary>
/// A list of units in which the user picks whole units or single lessons. A press on a unit shows its lessons. Lessons stay picked while the list
/// shows the units of another grade.
/// </summary>
public sealed class LessonPicker : SceneObject
{
    readonly VirtualList<object> virtualList;
    readonly HashSet<string> expandedUnitIds = [],
        pickedLessonIds = [];
    List<SelectableUnit> units = [];

    public LessonPicker()
        : base("LessonPicker") =>
        virtualList = Add(
            new VirtualList<object>("Rows")
            {
                Placement = Placement.Fill(),
                Colour = "",
                IsRightToLeft = Language.IsArabic,
                ScrollBarInset = -26,
                Spacing = 12,
                RowHeightOf = item => item is SelectableUnit ? 140 : 124,
                CreateRow = () => new PickerRow(this),
                FillRow = (row, item, _) => ((PickerRow)row).ShowItem(item),
            }
        );

    public IReadOnlyCollection<string> PickedLessonIds
    {
        get => pickedLessonIds;
        set
        {
            string[] newIds = [.. value];
            pickedLessonIds.Clear();
            pickedLessonIds.UnionWith(newIds);
            UpdatePicks();
        }
    }

    /// <summary>Raised when lessons have been picked or unpicked.</summary>
    public Listeners PicksChanged { get; } = new();

    /// <summary>True: the list only shows which lessons are picked.</summary>
    public bool IsReadOnly { get; init; }

    public void ShowUnits(IEnumerable<SelectableUnit> units)
    {
        this.units = [.. units];
        FillRows();
        virtualList.VerticalPosition = 1;
    }

    void FillRows() =>
        virtualList.Replace(units.SelectMany(unit => expandedUnitIds.Contains(unit.Id) ? [unit, .. unit.Lessons] : (object[])[unit]));

    void UpdatePicks()
    {
        virtualList.RefillRows();
        PicksChanged.Notify();
    }

    int CountPicked(SelectableUnit unit) => unit.Lessons.Count(lesson => pickedLessonIds.Contains(lesson.Id));

    void ToggleExpanded(SelectableUnit unit)
    {
        var isNowExpanded = !expandedUnitIds.Remove(unit.Id) && expandedUnitIds.Add(unit.Id);
        FillRows();
        if (!isNowExpanded || unit.Lessons.Count == 0)
            return;
        // scrolls to the unit's last lesson first, because the lessons would otherwise stay hidden below the list's edge
        virtualList.ScrollIntoView(unit.Lessons[^1]);
        virtualList.ScrollIntoView(unit);
    }

    /// <summary>Picks all lessons of a unit that can be picked. If they are picked already, unpicks all lessons of the unit.</summary>
    void TogglePicked(SelectableUnit unit)
    {
        List<SelectableLesson> pickableLessons = [.. unit.Lessons.Where(lesson => lesson.UnavailableReasonTerm == "")];
        if (pickableLessons.Count + CountPicked(unit) == 0)
            ShowRefusal(unit.Lessons.FirstOrDefault()?.UnavailableReasonTerm ?? "PickNoLessons");
        else if (pickableLessons.TrueForAll(lesson => pickedLessonIds.Contains(lesson.Id)))
            pickedLessonIds.ExceptWith(unit.Lessons.Select(lesson => lesson.Id));
        else
            pickedLessonIds.UnionWith(pickableLessons.Select(lesson => lesson.Id));
        UpdatePicks();
    }

    void TogglePicked(SelectableLesson lesson)
    {
        var wasPicked = pickedLessonIds.Remove(lesson.Id); // unpicking works even if the lesson has become unavailable since it was picked
        if (!wasPicked && lesson.UnavailableReasonTerm != "")
            ShowRefusal(lesson.UnavailableReasonTerm);
        else if (!wasPicked)
            pickedLessonIds.Add(lesson.Id);
        UpdatePicks();
    }

    static void ShowRefusal(string term) => Popup.Show(MessagePopup("PickRefused", term, Illustration("lock", 180)));

    /// <summary>A row for a unit or a lesson. Lessons are indented.</summary>
    sealed class PickerRow : Button
    {
        readonly LessonPicker picker;
        readonly ThreeStateCheckBox checkBox;
        readonly Text name,
            subtitle,
            pickedCountText;
        readonly Picture arrow;
        object? item;

        public PickerRow(LessonPicker picker)
            : base("Line")
        {
            this.picker = picker;
            (BorderColour, BorderWidth, CornerRadius) = (Colours.CardBorder, 3, 28);
            Pressed.Add(() =>
            {
                if (item is SelectableUnit unit)
                    picker.ToggleExpanded(unit);
                else
                    ToggleItem();
            });
            checkBox = Add(new ThreeStateCheckBox("tick") { Interactable = !picker.IsReadOnly });
            checkBox.Pressed.Add(ToggleItem);
            name = Add(Label("", 40, bold: true, align: LayoutDirection.AlignStart));
            subtitle = Add(Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart));
            (name.MaxFontSize, subtitle.MaxFontSize) = (42, Sizes.SmallFontSize);
            pickedCountText = Add(Label("", 36, Colours.Blue, bold: true).WithPlacement(LayoutDirection.AtEnd(80, 130, 60, 34)));
            arrow = Add(Icon("more-below", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(24, 44, 44)));
        }

        void ToggleItem()
        {
            if (picker.IsReadOnly)
                return;
            if (item is SelectableUnit unit)
                picker.TogglePicked(unit);
            else
                picker.TogglePicked((SelectableLesson)item!);
        }

        public void ShowItem(object newItem)
        {
            item = newItem;
            var unit = newItem as SelectableUnit;
            pickedCountText.Active = arrow.Active = unit != null;
            Colour = unit != null ? Colours.CardBackground : "";
            if (unit != null)
                ShowTexts(unit.Name, unit.Subtitle, 0, 80, 220);
            else if (newItem is SelectableLesson lesson)
                ShowTexts(
                    lesson.Name,
                    lesson.UnavailableReasonTerm == "" ? lesson.Subtitle : TextLocaliser.Translate(lesson.UnavailableReasonTerm),
                    70,
                    24,
                    24
                );
            if (unit == null)
            {
                checkBox.SetTicked(picker.pickedLessonIds.Contains(((SelectableLesson)newItem).Id));
                return;
            }
            checkBox.SetTicked(picker.CountPicked(unit), unit.Lessons.Count);
            pickedCountText.Value = $"{picker.CountPicked(unit)}/{unit.Lessons.Count}";
            arrow.ImageName = picker.expandedUnitIds.Contains(unit.Id) ? "icons/less" : "icons/more-below";
        }

        void ShowTexts(string title, string subtitleText, double startInset, double subtitleEndInset, double titleEndInset)
        {
            Name = title;
            checkBox.Placement = LayoutDirection.AtStart(startInset + 12, Sizes.TouchTarget, Sizes.TouchTarget);
            startInset += Sizes.TouchTarget + 24;
            (name.Value, name.Placement) = (
                title,
                LayoutDirection.Fill(startInset, subtitleText == "" ? 0 : 56, titleEndInset, subtitleText == "" ? 0 : 6)
            );
            (subtitle.Value, subtitle.Placement) = (subtitleText, LayoutDirection.Fill(startInset, 6, subtitleEndInset, 64));
        }
    }
}
