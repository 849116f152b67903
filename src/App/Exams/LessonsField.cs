/*
 * Shows the chosen lessons of an exam as a button, and lets the user change them in a full-screen
 * picker. The ids in lessonIds are the only lasting state, and assigning them through LessonIds
 * also renews the text on the button. Open gives the picker its own list of ids, which Finish
 * writes back. RemoveUnsuitable is for the form to call after its grade or kind of exam has
 * changed, as the field reads both through functions only when it needs them. Picker and clean-up
 * share the rule in UnavailableTermOf, so both judge a lesson alike.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A form field for the lessons of an exam. An ordinary exam has lessons of one grade, other kinds can have lessons of several grades.
/// </summary>
sealed class LessonsField : Button, IFormInput
{
    readonly ErrorProvider loadingPanel;
    readonly Func<int> getGrade;
    readonly Func<ExamType> getExamType;
    readonly Action<IReadOnlyList<long>, Action> confirmRemoval;
    readonly Text summaryLabel;
    IReadOnlyList<long> lessonIds = [];

    /// <param name="confirmRemoval">
    /// Called when the user has deselected lessons, with the lessons that stay and the action that removes the others. Can ask the user first.
    /// </param>
    public LessonsField(
        ErrorProvider loadingPanel,
        Func<int> getGrade,
        Func<ExamType> getExamType,
        Action<IReadOnlyList<long>, Action> confirmRemoval
    )
        : base("lessons")
    {
        (this.loadingPanel, this.getGrade, this.getExamType, this.confirmRemoval) = (loadingPanel, getGrade, getExamType, confirmRemoval);
        this.WithFieldStyle().Size = (0, Sizes.FieldHeight);
        summaryLabel = Add(
            Label("", align: LayoutDirection.AlignStart)
                .WithPlacement(LayoutDirection.Fill(24, 0, 90))
                .Configure(text => text.MaxFontSize = 40)
        );
        Add(Icon("next", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(24, 44, 44)));
        Pressed.Add(Open);
    }

    public IReadOnlyList<long> LessonIds
    {
        get => lessonIds;
        set
        {
            // A single lesson is shown by its name. If that name is empty, the text falls through
            // to the count, as it does for two or more.
            lessonIds = value;
            (summaryLabel.Value, summaryLabel.Colour) =
                value.Count == 0 ? (TextLocaliser.Translate("PickNone"), Colours.Muted)
                : value is [var lessonId] && Terms.LessonName(NumberText.Format(lessonId)) is not "" and var name ? (name, Colours.Text)
                : (CountableText.Format("CountLessons", value.Count), Colours.Text);
        }
    }
    /// <summary>
    /// Ids joined by commas, such as "3,5". RemoveUnsuitable sends this text to ask for the grades
    /// of the lessons.
    /// </summary>
    public string ValueAsText => string.Join(',', lessonIds);

    /// <summary>
    /// The picker still opens when this is set, but closing it changes nothing.
    /// </summary>
    public bool IsReadOnly { get; set; }

    void Open()
    {
        // The picker works with ids as text in a list of its own, so leaving the popup without the
        // main button keeps lessonIds as it was.
        var picker = new LessonPicker
        {
            IsReadOnly = IsReadOnly,
            PickedLessonIds = [.. lessonIds.Select(id => id.ToString(NumberText.Culture))],
        };
        var gradeDropdown = DropdownField("gradeOfLessons", [.. Terms.GradeNumbers.Select(BadgeInfoMgr.GradeName)]);
        // Index and grade differ by one: grade 3 is at index 2. This relies on the grade numbers
        // running from 1 without gaps.
        gradeDropdown.SelectedIndex = getGrade() - 1;
        gradeDropdown.SelectionChanged.Add(() => ShowUnits(picker, gradeDropdown.SelectedIndex + 1));
        gradeDropdown.Active = getExamType() != ExamType.Normal;
        // the number of all picked lessons, including those of grades that the picker doesn't show now
        var countLabel = Label("", Sizes.SmallFontSize, Colours.Muted);
        picker.PicksChanged.Add(ShowCount);
        ShowCount();
        void ShowCount() => countLabel.Value = CountableText.Format("CountLessons", picker.PickedLessonIds.Count);
        // Declared before it is assigned because the closing actions inside the popup refer to it.
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                "ExamLessons",
                () => Close(popup),
                new SceneObject("Lessons")
                {
                    Components = [new FillColumn(picker) { Spacing = (0, 20) }],
                    Children = [gradeDropdown, picker],
                },
                countLabel,
                PrimaryButton(IsReadOnly ? "Close" : "PickerDone", Finish)
            )
        );
        // Loads the first units explicitly, since the dropdown's handler was added only after its
        // initial grade was set.
        ShowUnits(picker, getGrade());

        void Finish()
        {
            Close(popup);
            if (IsReadOnly)
                return;
            long[] pickedLessonIds = [.. picker.PickedLessonIds.Select(id => long.Parse(id, NumberText.Culture)).Order()];
            // Only a lost lesson needs confirmation. Going from 3,5 to 3,5,8 applies immediately,
            // while 3,5 to 3,8 loses 5, so the field keeps its old value until confirmRemoval runs
            // the action.
            if (lessonIds.Except(pickedLessonIds).Any())
                confirmRemoval(pickedLessonIds, () => LessonIds = pickedLessonIds);
            else
                LessonIds = pickedLessonIds;
        }
    }

    /// <summary>Removes the lessons that the selected kind of exam can't have, and tells the user if there were any.</summary>
    public void RemoveUnsuitable(Action onDone)
    {
        if (lessonIds.Count == 0)
            onDone();
        else
            loadingPanel.FetchRows(
                (grades, callback) => UnitsController.TryToGetLessonsGrade(CurrentUser.Account, ValueAsText, grades, callback),
                grades => LoadLessons([.. grades.Select(row => row[0]).Where(IsGradeAllowed)], [])
            );

        // Lessons of a grade refused here are never loaded, so KeepSuitable finds no match for
        // them and drops them.
        bool IsGradeAllowed(string lessonGrade) => getExamType() != ExamType.Normal || lessonGrade == NumberText.Format(getGrade());

        // Requests one grade after another and collects the rows: for grades 2 and 4 it loads 2,
        // then 4, then calls KeepSuitable. With no grade left from the start, all lessons are
        // dropped.
        void LoadLessons(string[] remainingGrades, List<UnitLessonRow> loadedLessons)
        {
            if (remainingGrades is [var nextGrade, .. var laterGrades])
                LessonPickerData.RequestLessons(loadingPanel, nextGrade, rows => LoadLessons(laterGrades, [.. loadedLessons, .. rows]));
            else
                KeepSuitable(loadedLessons);
        }
        void KeepSuitable(List<UnitLessonRow> loadedLessons)
        {
            var selectableIds = loadedLessons
                .Where(row => UnavailableTermOf(row) == "")
                .Select(row => long.Parse(row.Id, NumberText.Culture));
            // Intersect keeps the order of lessonIds, so the remaining lessons stay sorted as they
            // were.
            long[] suitableLessonIds = [.. lessonIds.Intersect(selectableIds)];
            if (suitableLessonIds.Length < lessonIds.Count)
                Popup.Show(MessagePopup("ExamLessons", "ExamLessonsLeftOut", Illustration("books", 170)));
            // Assigned without confirmRemoval, and onDone doesn't wait for the user to close the
            // message.
            LessonIds = suitableLessonIds;
            onDone();
        }
    }

    void ShowUnits(LessonPicker picker, int gradeNumber) =>
        LessonPickerData.RequestLessons(loadingPanel, NumberText.Format(gradeNumber), rows =>
            picker.ShowUnits(LessonPickerData.CreateUnits(rows, UnavailableTermOf))
        );

    /// <summary>
    /// An empty result means that the lesson can be picked; otherwise it is the key of the reason.
    /// KeepSuitable depends on that empty text.
    /// </summary>
    string UnavailableTermOf(UnitLessonRow row) =>
        !LessonPickerData.CanPick(row) ? "soon"
        : getExamType() == ExamType.HomeWork && !row.HasPreparation ? "LessonDoesnotHavePrepareQus"
        : "";
}
