namespace Vantoq.App;

/// <summary>A practice in which staff try out the questions that they have listed, in the same way as pupils answer them.</summary>
public sealed class QASceneMode(TriedQuestions triedQuestions)
    : Practice(
        PracticeType.QuestionCheck,
        "",
        (rows, callback) => FetchQuestions(Conditions.ForQuestions(triedQuestions.JoinedNumbers), PracticeQuestion.Columns, rows, callback),
        spansLessons: false
    )
{
    readonly ReplyRows lessonRows = [];

    /// <summary>The ids of the lessons to which the questions belong.</summary>
    public override string LessonIds => string.Join(',', LessonsOfQuestions.Select(lesson => lesson.LessonId).Distinct());
    protected override bool AsksAllQuestions => true;
    IEnumerable<QuestionLessonRow> LessonsOfQuestions => lessonRows.Select(row => new QuestionLessonRow(row));

    static void FetchQuestions(string condition, string columns, ReplyRows rows, Action<string> callback) =>
        QusController.TryToGetQus(CurrentUser.Account, columns, condition, rows, callback);

    public override void Begin() =>
        QuestionScreen.CanvasForLoading.Send(
            callback =>
                FetchQuestions(
                    Conditions.LessonsOfQuestions(triedQuestions.JoinedNumbers),
                    QuestionLessonRow.Columns,
                    lessonRows,
                    callback
                ),
            base.Begin,
            QuestionScreen.Leave
        );

    /// <summary>
    /// Chooses the listed questions, in the order of the list, but with repeated questions in a row. A popup names those that don't exist.
    /// </summary>
    protected override IEnumerable<QuestionVariant> ChooseQuestions(IEnumerable<QuestionVariant> candidates)
    {
        var questionsById = candidates.DistinctBy(question => question.Id).ToDictionary(question => question.Id);
        string[] missingNames = [.. triedQuestions.FindMissingNames(questionsById.Keys)];
        string[] askedIds = [.. triedQuestions.FindIds(questionsById.Keys)];
        if (missingNames.Length > 0)
            Popup.Show(
                Widgets.MessagePopup(
                    "QuestionsLeftOut",
                    string.Join(TextLocaliser.Translate("ListComma"), missingNames),
                    onClosed: askedIds.Length == 0 ? QuestionScreen.Leave : null
                )
            );
        return askedIds.Select(id => questionsById[id]);
    }

    /// <summary>Does nothing, because <see cref="ChooseQuestions"/> has already named the missing questions.</summary>
    protected override void ShowNoQuestions() { }

    protected override void Show(int questionId, int variant)
    {
        var questionWithValues = triedQuestions.Questions.FirstOrDefault(question =>
            question.Values != null && question.Matches($"{questionId}_{variant}")
        );
        QuestionScreen.ShowNewQuestion(questionId, variant, questionWithValues?.Values, questionWithValues?.AnswerMethod ?? 0);
    }

    public override string StaffNoteOn(int questionId) =>
        LayoutDirection.JoinTexts(
            base.StaffNoteOn(questionId),
            Terms.Get(LessonsOfQuestions.First(lesson => lesson.QuestionId == questionId).LessonNameKey)
        );
}
