using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The skills that lessons build on, with the pupil's mark in each, to practise all together or one by one. A skill leads to those behind it,
/// which open on top.
/// </summary>
/// <param name="lessons">The lessons whose skills are shown.</param>
/// <param name="resultLessons">The lessons under which the practices are stored.</param>
/// <param name="unit">The preparation for the whole unit, if this is one for a lesson of it.</param>
public sealed class LessonPreparePopupMgr(
    string title,
    string lessons,
    string resultLessons,
    string unit = "",
    LessonPreparePopupMgr? below = null
)
{
    const string Skills = "Skills_Data",
        Practices = "Exercise_Data",
        Questions = "Questions_Data";
    const int CountForAll = 10,
        CountForOne = 5;

    sealed record Skill(SkillRow Row, IReadOnlyList<SkillQuestionRow> Questions);

    ErrorProvider panel = null!;

    /// <summary>Opens the report on who has practised these skills; only for teachers.</summary>
    public Action? ShowPupils { get; init; }
    public bool BeginsWithPractices { get; init; }

    public void Open(ErrorProvider on) => Open(on, () => { });

    /// <summary>Opens the popups below this one again first.</summary>
    void Open(ErrorProvider on, Action then)
    {
        panel = on;
        if (below == null)
            GetSkillsAndItsPractices(then);
        else
            below.Open(on, () => GetSkillsAndItsPractices(then));
    }

    void GetSkillsAndItsPractices(Action then) =>
        panel.Ask(
            (rows, callback) =>
                ExerciseController.TryToGetLessonPrepareSkillsAndExercisesResults(
                    SignedIn.Account,
                    SignedIn.PupilId,
                    lessons,
                    resultLessons,
                    NumberText.Of((int)PracticeType.Preparation),
                    SignedIn.Grade,
                    rows,
                    callback
                ),
            rows =>
            {
                Show(ReplySections.Split(rows, Skills, Practices, Questions));
                then();
            }
        );

    void Show(Dictionary<string, ReplyRows> sections)
    {
        var questions = sections[Questions].ConvertAll(row => new SkillQuestionRow(row)).ToLookup(row => row.Skill);
        List<Skill> skills = [.. sections[Skills].Select(row => new SkillRow(row)).Select(row => new Skill(row, [.. questions[row.Id]]))];
        var list = new Listing<Skill>(
            new()
            {
                Term = "Skills",
                KeepsOrder = true,
                EmptyTerm = "NoSkills",
                EmptyIllustration = "puzzle",
                Row = skill => new(skill.Row.Name, BadgeInfoMgr.GradeName(skill.Row.Grade), "puzzle"),
                Open = skill => Popup.Show(Menu(skill.Row.Name, WaysOf(skill))),
                Columns =
                [
                    new(
                        "SkillMark",
                        skill => skill.Row.Mark is { } mark ? $"{NumberText.Of(mark)}/100" : "–",
                        skill => skill.Row.Mark ?? -1
                    )
                    {
                        Width = 190,
                        Drawing = ListDrawing<Skill>.Of(() => new MarkDial(), (dial, skill) => dial.Show(skill.Row.Mark)),
                    },
                ],
            }
        );
        list.Show(skills);
        var practices = new PracticeReport(panel, Screens.Lessons, below: Open).ListOf(title, sections[Practices]);
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                title,
                () => Close(sheet),
                Tabs(("Skills", list), ("Practices", practices))
                    .With(tabs => tabs.Need<ToggleGroup>().ChosenIndex = BeginsWithPractices ? 1 : 0),
                MainButton("StartPreparing", () => StartExercise(skills.SelectMany(skill => skill.Questions), CountForAll))
                    .With(start => start.Interactable = skills.Any(skill => skill.Questions.Count > 0)),
                SecondButton("WhoIsReady", () => ShowPupils!()).With(button => button.Active = ShowPupils != null)
            )
        );
    }

    List<MenuEntry> WaysOf(Skill skill)
    {
        if (skill.Questions.Count == 0)
            return [new("NoSkillQuestions", () => { })];
        List<MenuEntry> ways = [new("PractiseSkill", () => StartExercise(skill.Questions, CountForOne))];
        if (!IsOpen(LessonsOf(skill)))
            ways.Add(new("SkillsBehind", () => ShowSkillsBehind(skill)));
        return ways;
    }

    void ShowSkillsBehind(Skill skill) =>
        new LessonPreparePopupMgr(skill.Row.Name, LessonsOf(skill), LessonsOf(skill), below: this)
        {
            panel = panel,
        }.GetSkillsAndItsPractices(() => { });

    static string LessonsOf(Skill skill) => string.Join(',', skill.Questions.Select(question => question.Lesson).Distinct());

    bool IsOpen(string others) => lessons == others || below?.IsOpen(others) == true;

    void StartExercise(IEnumerable<SkillQuestionRow> questions, int count) =>
        ExerciseSceneMode.Open(
            Practice.Preparation(
                unit == "" ? resultLessons : $"{resultLessons},{unit}",
                string.Join(',', questions.Select(question => question.Question)),
                count: count
            ),
            reopenPopups: Open
        );
}
