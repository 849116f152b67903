/*
 * Sets up a practice exercise for lesson 58, with questions from a bank in memory and a question
 * list from a fake server. The constructor points shared static state, such as the data folder,
 * the question banks and the current user, at the test's own data, and Dispose clears these again.
 * A test adds its questions to both bank and listedQuestions, then calls StartExercise, or
 * OpenExercise to skip the wait for the first question.
 */
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>The base class of tests of the exercise scene. They fill a small question bank, and a fake server lists its questions.</summary>
public abstract class ExerciseTest : NetTest
{
    private protected sealed class TestBank : IQuestionBank
    {
        public QuestionTable Table { get; } = [];
        public Dictionary<int, string> AnswerMethods { get; } = [];
        public IReadOnlyList<QuestionTable> Templates => [Table];
        public IReadOnlyDictionary<int, string> AnswerTypes => AnswerMethods;

        /// <summary>
        /// Both tables use the number as their key, so adding the same number twice throws.
        /// </summary>
        public void Add(int number, string answerMethods, Func<Question> createQuestion)
        {
            Table.Add(number, createQuestion);
            AnswerMethods.Add(number, answerMethods);
        }
    }

    private protected readonly TestBank bank = new();
    private protected TheMain main = null!;
    /// <summary>
    /// OpenExercise builds the scene from this, so a test that wants another mode must set it
    /// before. RightCount throws if the mode's progress isn't a PracticeAttempt.
    /// </summary>
    private protected ExerciseSceneMode sceneMode = Practice.ForLesson("58");
    private protected int RightCount => ((PracticeAttempt)sceneMode.Progress).RightCount;

    /// <summary>The questions that the server lists for the lesson.</summary>
    private protected readonly List<(int Number, int Difficulty)> listedQuestions = [];

    readonly string folder = Directory.CreateTempSubdirectory("exercise-").FullName;

    protected ExerciseTest()
    {
        Settings.Set("DataFolder", folder); // results are stored there until the server has them
        QuestionStock.Banks = [bank];
        ReadyQuestions.ClearCache();
        CurrentUser.AccountTypeNumber = NumberText.Format((int)AccountType.Pupil);
        CurrentUser.PupilId = "7";
        CurrentUser.Grade = "4";
        stage.Scenes[Screens.Lessons] = () => new SceneObject("Lessons");
        server.Reply = ReplyTo;
    }

    public override void Dispose()
    {
        QuestionStock.Banks = [];
        Terms.UseTables(null);
        Preferences.Reset();
        CurrentUser.Clear();
        base.Dispose();
        // Pending writes must end before the folder is deleted below.
        EncryptedStore.WaitForWrites();
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The server records a request before it asks for the reply, so the last of its requests is
    /// the one being answered. Question 12 with difficulty 3, listed first, becomes the row "0",
    /// "12", "1", "3". An override can return null to leave a request unanswered.
    /// </summary>
    private protected virtual string? ReplyTo(string script) =>
        script switch
        {
            "generalget" when server.Requests[^1].Body.Contains("AnswerMessage") => "",
            "generalget" => FormatRows(
                listedQuestions.Select((question, i) => new[] { $"{i}", $"{question.Number}", "1", $"{question.Difficulty}" })
            ),
            "addexerciseresult" => FormatRows([
                ["0", "7", "0", "success"],
            ]),
            _ => "",
        };

    private protected static string FormatRows(IEnumerable<string[]> rows) =>
        string.Join(Separators.Row, rows.Select(row => string.Join(Separators.Field, row)));

    private protected Window OpenExercise(double height = 2277)
    {
        var window = TestWindow.Show(stage, height);
        stage.ShowScene(ExerciseScene.Make(sceneMode), Screens.Exercise);
        main = TheMain.theMainObj;
        return window;
    }

    /// <summary>Opens the exercise scene and waits for the first question.</summary>
    private protected Window StartExercise(double height = 2277)
    {
        var window = OpenExercise(height);
        window.WaitUntil(() => main.currentQuestion != null);
        window.RunFor(.2); // the question fades in
        return window;
    }
}
