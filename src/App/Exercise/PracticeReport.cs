using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Shows a pupil's earlier practices or attempts at an exam, with the answers in each. Clicking an answer opens its question on the exercise scene;
/// when the user returns from there, the same popups open again.
/// </summary>
/// <param name="returnScene">The scene on which the report is shown, and to which the user returns from a question.</param>
/// <param name="reopenPopupsBelow">Reopens the popups that were open before the report, and then calls the action that it gets.</param>
/// <param name="marksAnswersAgain">Whether this program marks the answers itself, without trusting the pupil's program.</param>
public sealed class PracticeReport(
    ErrorProvider loadingPanel,
    string returnScene,
    bool isExam = false,
    Action<ErrorProvider, Action>? reopenPopupsBelow = null,
    bool marksAnswersAgain = false
)
{
    /// <summary>Opens the list of practices or, if there is only one, its answers.</summary>
    /// <param name="requestPractices">Loads the practices from the server, newest first.</param>
    public void Open(string title, Action<ReplyRows, Action<string>> requestPractices) => loadingPanel.FetchRows(requestPractices, rows =>
        {
            if (rows.Count == 1)
                LoadAnswers(title, new PracticeRow(rows[0]));
            else
                ShowPractices(title, rows);
        });

    void ShowPractices(string title, ReplyRows practices)
    {
        reopenPopupsBelow = (errorPanel, onReopened) =>
        {
            new PracticeReport(errorPanel, returnScene, isExam, marksAnswersAgain: marksAnswersAgain).ShowPractices(title, practices);
            onReopened();
        };
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup(title.AsLiteral(), () => Close(popup), CreateList(title, practices)));
    }

    public SearchableList<PracticeRow> CreateList(string title, ReplyRows practices) =>
        new SearchableList<PracticeRow>(
            new()
            {
                Term = isExam ? "ExamAttempts" : "Practices",
                KeepsOrder = true,
                EmptyListTerm = "NoPractices",
                EmptyListIllustration = "open-book",
                ContentOf = row => new(TimeText.DateAndTime(row.FinishedAt), row.Duration, "open-book"),
                Columns = [isExam ? new("ExamMark", row => NumberText.Format(row.Mark)) : RightAnswersColumn],
                OnOpen = row => LoadAnswers(title, row),
            }
        ).Configure(list => list.ShowItems(practices.ConvertAll(row => new PracticeRow(row))));

    static ListColumn<PracticeRow> RightAnswersColumn =>
        new("ExamMark", row => $"{row.RightAnswerCount}/{row.QuestionCount}")
        {
            Width = 230,
            Drawing = CellDrawing<PracticeRow>.Create(
                () => new ProgressBar { Size = (200, 22) },
                (bar, row) => bar.ShowScore(row.RightAnswerCount, row.QuestionCount)
            ),
        };

    // ---- the answers of one practice

    void LoadAnswers(string title, PracticeRow practice)
    {
        loadingPanel.FetchRows(
            (rows, callback) => ExerciseController.TryToGetExerciseDetalis(CurrentUser.Account, practice.Id, rows, callback),
            rows =>
            {
                // the reply ends with rows that contain no answer: from column 7 on, they name the archives with the lessons' drawings
                var rowsWithDrawings = rows.FindAll(row => row.ElementAtOrDefault(7) is { Length: > 0 });
                LessonDownload.DownloadBeforeOpening(rowsWithDrawings.ConvertAll(row => ArchiveRow.Read(row, 7)), () => Show(rows));
            }
        );

        void Show(ReplyRows rows)
        {
            var answers = AnsweredQuestion.ReadStoredAnswers(rows);
            ShowAnswers(title, practice, isExam ? answers.ConvertAll(answer => answer.WithoutExamValues()) : answers);
        }
    }

    /// <summary>An item of the list of answers, with the full text of its question.</summary>
    public sealed record AnswerItem(int Index, string QuestionText, int Mark, bool IsRight, bool IsGiven)
    {
        public static AnswerItem Create(AnsweredQuestion answer, int index) =>
            new(
                index,
                QuestionSummary.Create(answer.QuestionId, answer.Variant, answer.DrawnValues, maxLength: int.MaxValue),
                answer.Mark,
                answer.IsRight,
                !answer.PupilAnswer.Split('!').All(NoAnswer.Is)
            );

        public string StateText => IsRight || IsGiven ? VerdictText : TextLocaliser.Translate("ExamNotAnswered");
        public string VerdictText => TextLocaliser.Translate(IsRight ? "AnswerRight" : "AnswerWrong");
    }

    void ShowAnswers(string title, PracticeRow practice, List<AnsweredQuestion> sentAnswers)
    {
        SceneObject popup = null!;
        var answers = marksAnswersAgain ? MarkAnswersAgain(sentAnswers) : sentAnswers;
        var changedCount = answers.Zip(sentAnswers).Count(pair => pair.First.IsRight != pair.Second.IsRight);
        var list = new SearchableList<AnswerItem>(
            new()
            {
                Term = "PracticedDetails",
                MaxSentenceLines = 2,
                ShowsWholeSentences = true,
                KeepsOrder = true,
                EmptyListIllustration = "open-book",
                StateKey = $"Answers of practice {practice.Id}",
                OnOpen = answer => OpenReplay(answer.Index),
                ContentOf = answer =>
                    new(
                        $"{NumberText.Format(answer.Index + 1)}. {answer.QuestionText}",
                        isExam ? FormatMarks(answer.IsRight ? answer.Mark : 0, answer.Mark) : "",
                        State: answer.StateText,
                        StateColour: VerdictColours.AccentFor(answer.IsRight)
                    ),
                Filters = [new("ExamAllQuestions", answer => answer.VerdictText) { SortKeyOf = answer => !answer.IsRight }],
            }
        );
        list.ShowItems(answers.Select(AnswerItem.Create));
        var heading = isExam ? LayoutDirection.JoinTexts(title, FormatMarks(practice.Mark, answers.Sum(answer => answer.Mark))) : title;
        var changedCountLabel = Label(
            Terms.Format("MarkedOtherwise", NumberText.Format(changedCount)),
            Sizes.SmallFontSize,
            Colours.Orange
        );
        popup = Popup.Show(FullScreenPopup(heading.AsLiteral(), CloseAndForget, list, changedCount == 0 ? [] : [changedCountLabel]));

        void CloseAndForget()
        {
            list.ForgetState();
            Close(popup);
        }
        void OpenReplay(int firstIndex) =>
            ExerciseSceneMode.Open(
                new Replay(answers, practice.DurationSeconds, $"{practice.RightAnswerCount}/{practice.QuestionCount}", firstIndex),
                returnScene,
                ReopenPopups
            );
        void ReopenPopups(ErrorProvider errorPanel)
        {
            void ShowAnswersAgain() =>
                new PracticeReport(errorPanel, returnScene, isExam, reopenPopupsBelow, marksAnswersAgain).ShowAnswers(
                    title,
                    practice,
                    sentAnswers
                );
            if (reopenPopupsBelow == null)
                ShowAnswersAgain();
            else
                reopenPopupsBelow(errorPanel, ShowAnswersAgain);
        }
    }

    static string FormatMarks(int earnedMark, int maximumMark) => $"{NumberText.Format(earnedMark)}/{NumberText.Format(maximumMark)}";

    List<AnsweredQuestion> MarkAnswersAgain(List<AnsweredQuestion> sentAnswers)
    {
        var questionArea = loadingPanel
            .Owner.Stage!.Scene!.Add(ExerciseScene.MakePreview(out var questionScreen))
            .WithPlacement(offScreenPlacement);
        var marker = new StoredAnswerMarker(questionScreen);
        List<AnsweredQuestion> markedAnswers =
        [
            .. sentAnswers.Select(answer => answer with { IsRight = marker.IsRight(answer) ?? answer.IsRight }),
        ];
        questionArea.Destroy();
        return markedAnswers;
    }

    /// <summary>A place outside the screen, where questions are built invisibly to mark their answers again.</summary>
    static readonly Placement offScreenPlacement = Placement.Centre(3 * Stage.CanvasWidth, 0, Stage.CanvasWidth, Stage.DesignCanvasHeight);
}
