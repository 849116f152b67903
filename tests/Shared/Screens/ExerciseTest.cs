using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Opens the exercise scene with a few questions of a small bank, and a server that knows them.</summary>
public abstract class ExerciseTest : NetTest
{
    private protected sealed class Bank : IQuestionBank
    {
        public QuestionTable Table { get; } = [];
        public Dictionary<int, string> Ways { get; } = [];
        public IReadOnlyList<QuestionTable> Templates => [Table];
        public IReadOnlyDictionary<int, string> AnswerTypes => Ways;

        public void Add(int number, string ways, Func<Question> question)
        {
            Table.Add(number, question);
            Ways.Add(number, ways);
        }
    }

    private protected readonly Bank bank = new();
    private protected TheMain main = null!;
    private protected ExerciseSceneMode exercise = Practice.OfLesson("58");
    private protected int Right => ((PracticeRun)exercise.Run).Right;

    /// <summary>As the server lists them: number and difficulty.</summary>
    private protected readonly List<(int Number, int Difficulty)> listed = [];

    readonly string folder = Directory.CreateTempSubdirectory("exercise-").FullName;

    protected ExerciseTest()
    {
        Settings.Set("DataFolder", folder); // results are stored there until the server has them
        QuestionStock.Banks = [bank];
        ReadyQuestions.Forget();
        SignedIn.TypeNumber = NumberText.Of((int)AccountType.Pupil);
        SignedIn.PupilId = "7";
        SignedIn.Grade = "4";
        stage.Scenes[Screens.Lessons] = () => new SceneObject("Lessons");
        server.Reply = Answer;
    }

    public override void Dispose()
    {
        QuestionStock.Banks = [];
        Terms.Use(null);
        Preferences.Reset();
        SignedIn.Forget();
        base.Dispose();
        EncryptedStore.Finish();
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, recursive: true);
    }

    private protected virtual string? Answer(string script) =>
        script switch
        {
            "generalget" when server.Calls[^1].Body.Contains("AnswerMessage") => "",
            "generalget" => Rows(listed.Select((q, i) => new[] { $"{i}", $"{q.Number}", "1", $"{q.Difficulty}" })),
            "addexerciseresult" => Rows([
                ["0", "7", "0", "success"],
            ]),
            _ => "",
        };

    private protected static string Rows(IEnumerable<string[]> rows) =>
        string.Join(Separators.Row, rows.Select(row => string.Join(Separators.Field, row)));

    private protected Window Open(double height = 2277)
    {
        var window = TestWindow.Show(stage, height);
        stage.Show(ExerciseScene.Make(exercise), Screens.Exercise);
        main = TheMain.theMainObj;
        return window;
    }

    private protected Window Start(double height = 2277)
    {
        var window = Open(height);
        window.Until(() => main.currentQuestion != null);
        window.Pass(.2); // it fades in
        return window;
    }
}
