using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// What somebody did before: a list of practices or attempts, each of which opens question by question. The way back from a question leads to the same
/// lists.
/// </summary>
/// <param name="below">Opens the popups again that lay below the report, and then calls the action.</param>
/// <param name="isMarkedHere">Whether the answers of an exam are marked again here, whatever the pupil's program has sent.</param>
public sealed class PracticeReport(
    ErrorProvider panel,
    string scene,
    bool isExam = false,
    Action<ErrorProvider, Action>? below = null,
    bool isMarkedHere = false
)
{
    /// <param name="ask">Asks for the practices, newest first.</param>
    public void Open(string title, Action<ReplyRows, Action<string>> ask) => panel.Ask(ask, rows =>
        {
            if (rows.Count == 1)
                ShowAnswers(title, new PracticeRow(rows[0]));
            else
                ShowPractices(title, rows);
        });

    void ShowPractices(string title, ReplyRows practices)
    {
        below = (under, then) =>
        {
            new PracticeReport(under, scene, isExam, isMarkedHere: isMarkedHere).ShowPractices(title, practices);
            then();
        };
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet(title.AsWritten(), () => Close(sheet), ListOf(title, practices)));
    }

    public Listing<PracticeRow> ListOf(string title, ReplyRows practices) =>
        new Listing<PracticeRow>(
            new()
            {
                Term = isExam ? "ExamAttempts" : "Practices",
                KeepsOrder = true,
                EmptyTerm = "NoPractices",
                EmptyIllustration = "open-book",
                Row = row => new(TimeText.Moment(row.At), row.Time, "open-book"),
                Columns = [isExam ? new("ExamMark", row => NumberText.Of(row.Mark)) : RightAnswers],
                Open = row => ShowAnswers(title, row),
            }
        ).With(list => list.Show(practices.ConvertAll(row => new PracticeRow(row))));

    static ListColumn<PracticeRow> RightAnswers =>
        new("ExamMark", row => $"{row.Right}/{row.Questions}")
        {
            Width = 230,
            Drawing = ListDrawing<PracticeRow>.Of(
                () => new ProgressBar { Size = (200, 22) },
                (bar, row) => bar.ShowRight(row.Right, row.Questions)
            ),
        };

    // ---- one of them

    void ShowAnswers(string title, PracticeRow practice)
    {
        panel.Ask(
            (rows, callback) => ExerciseController.TryToGetExerciseDetalis(SignedIn.Account, practice.Id, rows, callback),
            rows =>
            {
                var drawn = rows.FindAll(row => row.ElementAtOrDefault(7) is { Length: > 0 });
                LessonDownload.Before(drawn.ConvertAll(row => ArchiveRow.Of(row, 7)), () => Show(rows));
            }
        );

        void Show(ReplyRows rows)
        {
            var answers = AnsweredQuestion.Stored(rows);
            ShowAnswers(title, practice, isExam ? answers.ConvertAll(answer => answer.OutOfExam()) : answers);
        }
    }

    /// <summary>An answer in the list, with all of its question.</summary>
    public sealed record Answer(int Place, string Line, int Mark, bool IsRight, bool IsGiven)
    {
        public static Answer Of(AnsweredQuestion answer, int place) =>
            new(
                place,
                QuestionSummary.Of(answer.Number, answer.State, answer.Values, longest: int.MaxValue),
                answer.Mark,
                answer.IsRight,
                !answer.Given.Split('!').All(NoAnswer.Is)
            );

        public string State => IsRight || IsGiven ? Verdict : Localised.Words("ExamNotAnswered");
        public string Verdict => Localised.Words(IsRight ? "AnswerRight" : "AnswerWrong");
    }

    void ShowAnswers(string title, PracticeRow practice, List<AnsweredQuestion> counted)
    {
        SceneObject sheet = null!;
        var answers = isMarkedHere ? MarkedHere(counted) : counted;
        var others = answers.Zip(counted).Count(one => one.First.IsRight != one.Second.IsRight);
        var list = new Listing<Answer>(
            new()
            {
                Term = "PracticedDetails",
                LinesOfSentence = 2,
                HasWholeSentences = true,
                KeepsOrder = true,
                EmptyIllustration = "open-book",
                SettingsKey = $"Answers of practice {practice.Id}",
                Open = answer => Replay(answer.Place),
                Row = answer =>
                    new(
                        $"{NumberText.Of(answer.Place + 1)}. {answer.Line}",
                        isExam ? Marks(answer.IsRight ? answer.Mark : 0, answer.Mark) : "",
                        State: answer.State,
                        StateColour: VerdictLook.Mark(answer.IsRight)
                    ),
                Filters = [new("ExamAllQuestions", answer => answer.Verdict) { Order = answer => !answer.IsRight }],
            }
        );
        list.Show(answers.Select(Answer.Of));
        var heading = isExam ? Side.Joined(title, Marks(practice.Mark, answers.Sum(answer => answer.Mark))) : title;
        var markedOtherwise = Label(Terms.Filled("MarkedOtherwise", NumberText.Of(others)), Sizes.SmallText, Colours.Orange);
        sheet = Popup.Show(Sheet(heading.AsWritten(), Leave, list, others == 0 ? [] : [markedOtherwise]));

        void Leave()
        {
            list.Forget();
            Close(sheet);
        }
        void Replay(int first) =>
            ExerciseSceneMode.Open(
                new Replay(answers, practice.Seconds, $"{practice.Right}/{practice.Questions}", first),
                scene,
                ReopenPopups
            );
        void ReopenPopups(ErrorProvider under)
        {
            void ShowAgain() => new PracticeReport(under, scene, isExam, below, isMarkedHere).ShowAnswers(title, practice, counted);
            if (below == null)
                ShowAgain();
            else
                below(under, ShowAgain);
        }
    }

    static string Marks(int got, int whole) => $"{NumberText.Of(got)}/{NumberText.Of(whole)}";

    List<AnsweredQuestion> MarkedHere(List<AnsweredQuestion> sent)
    {
        var room = panel.Object.Stage!.Scene!.Add(ExerciseScene.MakePreview(out var main)).Placed(beyond);
        var marking = new MarkingAgain(main);
        List<AnsweredQuestion> marked = [.. sent.Select(answer => answer with { IsRight = marking.IsRight(answer) ?? answer.IsRight })];
        room.Destroy();
        return marked;
    }

    /// <summary>A place outside of the screen, where questions are laid out unseen.</summary>
    static readonly Place beyond = Place.Centre(3 * Stage.CanvasWidth, 0, Stage.CanvasWidth, Stage.DesignHeight);
}
