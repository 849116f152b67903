using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>An entry that holds the lessons of an exam. An ordinary exam asks about one grade, others may look back to earlier ones.</summary>
sealed class LessonsField : Button, IEntry
{
    readonly ErrorProvider panel;
    readonly Func<int> grade;
    readonly Func<ExamType> type;
    readonly Action<Action> leaveOut;
    readonly Text words;
    IReadOnlyList<long> lessons = [];

    /// <param name="leaveOut">Called before lessons are removed, with the action that removes them.</param>
    public LessonsField(ErrorProvider panel, Func<int> grade, Func<ExamType> type, Action<Action> leaveOut)
        : base("lessons")
    {
        (this.panel, this.grade, this.type, this.leaveOut) = (panel, grade, type, leaveOut);
        this.AsField().Size = (0, Sizes.Field);
        words = Add(Label("", align: Side.AtStart).Placed(Side.Fill(24, 0, 90)).With(text => text.LargestSize = 40));
        Add(Icon("next", Colours.Faint).Placed(Side.End(24, 44, 44)));
        Pressed.Add(Open);
    }

    public IReadOnlyList<long> Lessons
    {
        get => lessons;
        set
        {
            lessons = value;
            (words.Value, words.Colour) =
                value.Count == 0 ? (Localised.Words("PickNone"), Colours.Faint)
                : value is [var only] && Terms.Lesson(NumberText.Of(only)) is not "" and var name ? (name, Colours.Text)
                : (CountableText.Of("CountLessons", value.Count), Colours.Text);
        }
    }
    public string State => string.Join(',', lessons);

    public bool IsReadOnly { get; set; }

    void Open()
    {
        var picker = new LessonPicker { IsReadOnly = IsReadOnly, Picked = [.. lessons.Select(id => id.ToString(NumberText.Culture))] };
        var choice = Choice("gradeOfLessons", [.. Terms.Grades.Select(BadgeInfoMgr.GradeName)]);
        choice.Index = grade() - 1;
        choice.Chosen.Add(() => ShowUnits(picker, choice.Index + 1));
        choice.Active = type() != ExamType.Normal;
        // counts the lessons of other grades, too, which aren't on show
        var total = Label("", Sizes.SmallText, Colours.Faint);
        picker.PicksChanged.Add(ShowTotal);
        ShowTotal();
        void ShowTotal() => total.Value = CountableText.Of("CountLessons", picker.Picked.Count);
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                "ExamLessons",
                () => Close(sheet),
                new SceneObject("Lessons") { Components = [new FillColumn(picker) { Spacing = (0, 20) }], Children = [choice, picker] },
                total,
                MainButton(IsReadOnly ? "Close" : "PickerDone", Finish)
            )
        );
        ShowUnits(picker, grade());

        void Finish()
        {
            Close(sheet);
            if (IsReadOnly)
                return;
            long[] now = [.. picker.Picked.Select(id => long.Parse(id, NumberText.Culture)).Order()];
            if (lessons.Except(now).Any())
                leaveOut(() => Lessons = now);
            else
                Lessons = now;
        }
    }

    /// <summary>Leaves out what this kind of exam can't ask.</summary>
    public void KeepFitting(Action then)
    {
        if (lessons.Count == 0)
            then();
        else
            panel.Ask(
                (grades, callback) => UnitsController.TryToGetLessonsGrade(SignedIn.Account, State, grades, callback),
                grades => Gather([.. grades.Select(row => row[0]).Where(CanAskOf)], [])
            );

        bool CanAskOf(string held) => type() != ExamType.Normal || held == NumberText.Of(grade());

        void Gather(string[] left, List<UnitLessonRow> known)
        {
            if (left is [var next, .. var others])
                UnitsToPick.Ask(panel, next, rows => Gather(others, [.. known, .. rows]));
            else
                Keep(known);
        }
        void Keep(List<UnitLessonRow> known)
        {
            var possible = known.Where(row => BarrierOf(row) == "").Select(row => long.Parse(row.Id, NumberText.Culture));
            long[] fitting = [.. lessons.Intersect(possible)];
            if (fitting.Length < lessons.Count)
                Popup.Show(Message("ExamLessons", "ExamLessonsLeftOut", Illustration("books", 170)));
            Lessons = fitting;
            then();
        }
    }

    void ShowUnits(LessonPicker picker, int number) =>
        UnitsToPick.Ask(panel, NumberText.Of(number), rows => picker.Show(UnitsToPick.Of(rows, BarrierOf)));

    string BarrierOf(UnitLessonRow row) =>
        !UnitsToPick.IsOpen(row) ? "soon"
        : type() == ExamType.HomeWork && !row.HasPreparation ? "LessonDoesnotHavePrepareQus"
        : "";
}
