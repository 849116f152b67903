using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup with the skills that lessons require, and the pupil's mark in each. The pupil can practise one skill or all of them, and open the skills
/// that a skill itself requires in another popup.
/// </summary>
/// <param name="lessonIds">The lessons whose required skills are shown, such as "12,13".</param>
/// <param name="resultLessonIds">The lessons for which the results of the practices are stored.</param>
/// <param name="unitPreparationId">The id of the unit's preparation, if the results count for it as well; otherwise empty.</param>
/// <param name="popupBelow">The popup from which this one was opened; null for the first one.</param>
public sealed class LessonPreparePopupMgr(
    string title,
    string lessonIds,
    string resultLessonIds,
    string unitPreparationId = "",
    LessonPreparePopupMgr? popupBelow = null
)
{
    const string SkillsSection = "Skills_Data",
        PracticesSection = "Exercise_Data",
        QuestionsSection = "Questions_Data";
    const int AllSkillsQuestionCount = 10,
        OneSkillQuestionCount = 5;

    sealed record Skill(SkillRow Row, IReadOnlyList<SkillQuestionRow> Questions);

    ErrorProvider loadingPanel = null!;

    /// <summary>Opens the report that shows which of a teacher's pupils have practised these skills; null if there is no such report.</summary>
    public Action? OnShowPupils { get; init; }
    public bool BeginsWithPractices { get; init; }

    public void Open(ErrorProvider screenPanel) => Open(screenPanel, () => { });

    /// <summary>Opens this popup. If it was opened from other popups, these are opened before it.</summary>
    void Open(ErrorProvider screenPanel, Action onOpened)
    {
        loadingPanel = screenPanel;
        if (popupBelow == null)
            GetSkillsAndItsPractices(onOpened);
        else
            popupBelow.Open(screenPanel, () => GetSkillsAndItsPractices(onOpened));
    }

    void GetSkillsAndItsPractices(Action onShown) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
                ExerciseController.TryToGetLessonPrepareSkillsAndExercisesResults(
                    CurrentUser.Account,
                    CurrentUser.PupilId,
                    lessonIds,
                    resultLessonIds,
                    NumberText.Format((int)PracticeType.Preparation),
                    CurrentUser.Grade,
                    rows,
                    callback
                ),
            rows =>
            {
                Show(ReplySections.Split(rows, SkillsSection, PracticesSection, QuestionsSection));
                onShown();
            }
        );

    void Show(Dictionary<string, ReplyRows> sections)
    {
        var questions = sections[QuestionsSection].ConvertAll(row => new SkillQuestionRow(row)).ToLookup(row => row.SkillId);
        List<Skill> skills =
        [
            .. sections[SkillsSection].Select(row => new SkillRow(row)).Select(row => new Skill(row, [.. questions[row.Id]])),
        ];
        var list = new SearchableList<Skill>(
            new()
            {
                Term = "Skills",
                KeepsOrder = true,
                EmptyListTerm = "NoSkills",
                EmptyListIllustration = "puzzle",
                ContentOf = skill => new(skill.Row.Name, BadgeInfoMgr.GradeName(skill.Row.Grade), "puzzle"),
                OnOpen = skill => Popup.Show(MenuPopup(skill.Row.Name, MenuOf(skill))),
                Columns =
                [
                    new(
                        "SkillMark",
                        skill => skill.Row.Mark is { } mark ? $"{NumberText.Format(mark)}/100" : "–",
                        skill => skill.Row.Mark ?? -1
                    )
                    {
                        Width = 190,
                        Drawing = CellDrawing<Skill>.Create(() => new MarkDial(), (dial, skill) => dial.Show(skill.Row.Mark)),
                    },
                ],
            }
        );
        list.ShowItems(skills);
        var practices = new PracticeReport(loadingPanel, Screens.Lessons, reopenPopupsBelow: Open).CreateList(
            title,
            sections[PracticesSection]
        );
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                title,
                () => Close(popup),
                Tabs(("Skills", list), ("Practices", practices))
                    .Configure(tabs => tabs.GetRequired<ToggleGroup>().SelectedIndex = BeginsWithPractices ? 1 : 0),
                PrimaryButton("StartPreparing", () => StartExercise(skills.SelectMany(skill => skill.Questions), AllSkillsQuestionCount))
                    .Configure(start => start.Interactable = skills.Any(skill => skill.Questions.Count > 0)),
                SecondaryButton("WhoIsReady", () => OnShowPupils!()).Configure(button => button.Active = OnShowPupils != null)
            )
        );
    }

    List<MenuEntry> MenuOf(Skill skill)
    {
        if (skill.Questions.Count == 0)
            return [new("NoSkillQuestions", () => { })];
        List<MenuEntry> entries = [new("PractiseSkill", () => StartExercise(skill.Questions, OneSkillQuestionCount))];
        if (!IsAlreadyOpen(LessonIdsOf(skill)))
            entries.Add(new("SkillsBehind", () => ShowUnderlyingSkills(skill)));
        return entries;
    }

    void ShowUnderlyingSkills(Skill skill) =>
        new LessonPreparePopupMgr(skill.Row.Name, LessonIdsOf(skill), LessonIdsOf(skill), popupBelow: this)
        {
            loadingPanel = loadingPanel,
        }.GetSkillsAndItsPractices(() => { });

    static string LessonIdsOf(Skill skill) => string.Join(',', skill.Questions.Select(question => question.LessonId).Distinct());

    bool IsAlreadyOpen(string otherLessonIds) => lessonIds == otherLessonIds || popupBelow?.IsAlreadyOpen(otherLessonIds) == true;

    void StartExercise(IEnumerable<SkillQuestionRow> questions, int questionCount) =>
        ExerciseSceneMode.Open(
            Practice.ForPreparation(
                unitPreparationId == "" ? resultLessonIds : $"{resultLessonIds},{unitPreparationId}",
                string.Join(',', questions.Select(question => question.QuestionId)),
                questionCount: questionCount
            ),
            reopenPopups: Open
        );
}
