/*
 * Puts ten chosen questions before a signed-in pupil, with a server on a temporary folder behind
 * the program, and checks the screen at each step. Much of the program's state is static, so
 * InitializeAsync prepares it before each case and DisposeAsync clears it. Chosen and Soon supply
 * the question rows, the first test answers them and can pass the run's answers to Replay, and the
 * last test reads an Arabic answer again in English. Data goes from the rows to TheMain, from
 * there into the PracticeRun, and from its answers back to the screen.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Real questions, practised by a pupil of the demonstration school.</summary>
public sealed class RealRunTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("run-").FullName;
    /// <summary>
    /// Stays null until InitializeAsync has started the server, which xUnit does before the test
    /// method runs.
    /// </summary>
    SchoolServer server = null!;

    /// <summary>
    /// The practice calls the loader with an empty list of rows to fill and a callback to report
    /// with. TheMain.theMainObj must exist by then, so the exercise scene is shown before any
    /// question can arrive.
    /// </summary>
    static Practice Chosen(params int[] numbers) =>
        new(
            PracticeType.Lesson,
            "",
            (rows, callback) =>
            {
                // Each number becomes one row of four texts, in which only the second differs, so
                // the questions keep the order of the arguments.
                rows.AddRange(numbers.Select(number => new List<string> { "1", $"{number}", "1", "1" }));
                TheMain.theMainObj.Run(Soon(callback));
            },
            spansLessons: false
        );

    /// <summary>
    /// The body starts only when TheMain steps through it. Yielding a frame first makes the
    /// callback come after the loader has returned and not in the middle of it.
    /// </summary>
    static IEnumerable<Wait> Soon(Action<string> callback)
    {
        yield return Wait.Frame;
        callback("here they are");
    }

    /// <summary>Texts of questions that the content folder may not have yet.</summary>
    static readonly Dictionary<string, Term> texts = new()
    {
        ["q1282"] = new("أجد ناتج @x0@ + @x1@.", "Find @x0@ + @x1@."),
        ["q1306"] = new("أضيف 999 إلى كل عدد في الجدول، وأكتب النواتج.", "Add 999 to each number in the table. Write the results."),
        ["q1028"] = new(
            "في كل صندوق @x1@ @c1@. اشترت المعلمة لصفها @x0@ @c0@ من هذا النوع لرحلة المدرسة إلى المزرعة، ووزعتها على الطلاب قبل أن تتحرك الحافلة. كم زجاجة اشترت المعلمة؟",
            "There are @x1@ @c1@ in each box. For the school's trip to the farm the teacher bought @x0@ @c0@ of this kind, and gave them to the pupils before the bus left. How many bottles did the teacher buy?"
        ),
        ["q1028_1"] = new("صندوقًا", "boxes"),
        ["q1028_2"] = new("صندوقين", "boxes"),
        ["q1028_3"] = new("صناديق", "boxes"),
        ["q1028_4"] = new("زجاجة", "bottles"),
        ["q1028_5"] = new("زجاجتان", "bottles"),
        ["q1028_6"] = new("زجاجات", "bottles"),
        ["q1412"] = new("أجد ناتج الجمع.", "Find the sum."),
        ["q1154"] = new(@"أجد ناتج @f0@ ÷ @f1@ في أبسط صورة.", @"Find @f0@ ÷ @f1@ in its simplest form."),
        ["q954"] = new(
            "أكل سامي @f0@ من الكعكة، وأكلت ليلى @f1@ منها. ما الكسر الذي أكلاه معًا؟",
            "Sami ate @f0@ of the cake, and Layla ate @f1@ of it. What fraction did they eat together?"
        ),
        ["q1023"] = new("جمع طالبان @l2@ و @l3@. مَن منهما ناتجه صحيح؟", "Two pupils added @l2@ and @l3@. Whose sum is right?"),
        ["q1023_1"] = new("ليلى", "Layla"),
        ["q1023_2"] = new("سامي", "Sami"),
        ["q1148"] = new(
            "يبيّن الجدول عدد الزوار في عامين. بكم زاد عددهم؟",
            "The table shows the visitors of two years. How many more came in the second year?"
        ),
        ["q1148_1"] = new("عدد الزوار", "Visitors"),
        ["q1148_2"] = new("العام", "Year"),
    };
    /// <summary>
    /// The answer boxes by question number. These texts are put between quotes and parsed as JSON,
    /// so a line break is written as "\\n" and a quotation mark would need a backslash.
    /// </summary>
    static readonly Dictionary<int, string> widgets = new()
    {
        [78] = "{0} + [] = {1}",
        [98] = "{0} + {1} = []",
        [190] = "{0} | {1} | {2} | {3} | {4} | {5}\\n[] | [] | [] | [] | [] | []",
    };
    /// <summary>
    /// The pictures by question number. Each one is a whole JSON object and is parsed as it stands.
    /// Texts such as "{0}" are ordinary characters to the parser and stay in the strings.
    /// </summary>
    static readonly Dictionary<int, string> pictures = new()
    {
        [431] =
            """{"kind":"table","head":"both","rows":[[{"ar":"الطالب","en":"Pupil"},{"ar":"الناتج","en":"Sum"}],["{0}","{4}"],["{1}","{7}"]],"show":[0,1,4,7]}""",
        [434] = """{"kind":"scene","things":["bus","girl"]}""",
        [568] = """{"kind":"column","sign":"+","rows":["{0}","{1}"]}""",
    };
    /// <summary>
    /// Ten different numbers. A repeated one would make the set of seen questions smaller than this
    /// array and fail the test.
    /// </summary>
    static readonly int[] numbers = [1282, 1430, 1306, 1285, 1028, 1412, 1154, 954, 1023, 1148];

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        Settings.Set("DataFolder", folder); // results are stored there until the server has them
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        await School.PutReady(folder);
        // The school has to be in the folder before the server starts on it.
        server = await SchoolServer.Start(folder, Content.Folder);
        AS_Credentials.phpScriptsLocation = server.Address;
        QuestionStock.Banks = Banks.All;
        // The additions go into a copy of the tables, which is handed to Terms only when it is
        // complete.
        var tables = Written.Copy();
        // An entry from the content folder wins over one from these lists, because TryAdd leaves
        // existing keys alone.
        foreach (var (key, text) in texts)
            tables.Texts.TryAdd(key, text);
        foreach (var (number, line) in widgets)
            tables.Widgets.TryAdd(number, JsonDocument.Parse($"\"{line}\"").RootElement);
        foreach (var (number, entry) in pictures)
            tables.Pictures.TryAdd(number, JsonDocument.Parse(entry).RootElement);
        Terms.Use(tables);
        // Questions that were kept from earlier tables are dropped, so that the new texts, boxes
        // and pictures are used.
        ReadyQuestions.Forget();
    }

    /// <summary>
    /// Runs after each case, also when the test has failed. The order matters at the end: the
    /// server stops, pending writes finish, and only then are the setting cleared and the folder
    /// removed.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        Terms.Use(null);
        ReadyQuestions.Forget();
        QuestionStock.Banks = [];
        Preferences.Reset();
        await server.DisposeAsync();
        EncryptedStore.Finish();
        Settings.Set("DataFolder", "");
        School.Remove(folder);
    }

    [AvaloniaTheory]
    [InlineData(true, Stage.LowestHeight)]
    [InlineData(true, 2000)]
    [InlineData(true, 2277)]
    [InlineData(true, 2850)]
    [InlineData(false, Stage.LowestHeight)]
    [InlineData(false, 2000)]
    [InlineData(false, 2277)]
    [InlineData(false, 2850)]
    public void Ten_questions_are_answered_with_clicks_and_keys(bool arabic, double height)
    {
        Language.Choose(arabic);
        // The seed is set before any question is made, so each case with the same language and
        // height sees the same choices.
        Chance.Seed(7);
        var stage = new Stage();
        stage.Scenes[Screens.Lessons] = () => new SceneObject("Lessons");
        var window = TestWindow.Show(stage, height);
        stage.Show(new SceneObject("Login"));
        // Emptied so that an id left by an earlier test cannot end the wait before the server has
        // replied.
        SignedIn.PupilId = "";
        // The reply has fields separated by "!", and the first one is the pupil's id.
        AS_MySQLFieldMethods.TryToLogin("salma", "1234", "", reply => SignedIn.PupilId = reply.Split('!')[0]);
        window.Until(() => SignedIn.PupilId != "");
        var practice = Chosen(numbers);
        // A reference to the run is taken now and read at the end, when it has collected the
        // answers.
        var run = (PracticeRun)practice.Run;
        stage.Show(ExerciseScene.Make(practice), Screens.Exercise);
        var main = TheMain.theMainObj;
        window.Until(() => main.currentQuestion != null);
        HashSet<int> seen = [];
        while (main.resultsPopup == null)
        {
            // Read first, because after the answer the two properties can already belong to the
            // next question.
            var (asked, question) = (main.numberOfAnsweredQuestion, main.value);
            seen.Add(question);
            var name = $"run-{(arabic ? "ar" : "en")}-{height}-{question}";
            window.Save(name);
            // The layout is checked before the answer, so a fault shows up at the question and
            // height that cause it.
            Looks.AreFine(window);
            // Wrong at 3, 6 and 9, as the number goes from 1 to 10. That leaves the seven right
            // answers that are asserted below.
            window.Answer(main, right: asked % 3 != 0);
            window.Pass(.6);
            // The same condition as for the answer above. The two must change together, or the
            // test would click the button after a right answer or wait in vain after a wrong one.
            if (asked % 3 == 0)
            {
                window.Pass(.8);
                window.Save(name + "-wrong");
                window.Click(main.nextButt);
            }
            window.Pass(.8);
            // Stops the loop with the question's number if the screen does not move on. At the
            // last question the number stays the same, and the popup shows the progress.
            Assert.True(main.numberOfAnsweredQuestion > asked || main.resultsPopup != null, $"Question {question} is still there.");
        }
        // The panel closes when the results have been dealt with, and the second after it lets the
        // screen settle for the picture.
        window.Until(() => !main.CanvasForLoading.Object.Active);
        window.Pass(1);
        window.Save($"run-{(arabic ? "ar" : "en")}-{height}-results");
        Assert.Equal((numbers.Length, 7), (seen.Count, run.Right));
        // The answers are shown again only at the design height, since the other cases are about
        // the layout of the exercise.
        if (height == Stage.DesignHeight)
            Replay(window, run.Answers, arabic);
    }

    /// <summary>Shows the sent answers again, question by question.</summary>
    static void Replay(Avalonia.Controls.Window window, IReadOnlyList<AnsweredQuestion> answers, bool arabic)
    {
        // The replay creates a new exercise scene, so TheMain.theMainObj is read again afterwards
        // and not taken over from the practice.
        window.StageOf().Show(ExerciseScene.Make(new Replay(answers, seconds: 125, "7/10")), Screens.Exercise);
        var main = TheMain.theMainObj;
        window.Pass(.6);
        for (int i = 0; i < answers.Count; i++)
        {
            window.Save($"replay-{(arabic ? "ar" : "en")}-{main.value}");
            // The number shown must be that of the answer at the same place in the list, and the
            // sign for a right answer must be off.
            Assert.Equal((answers[i].Number, false), (main.value, main.correctUI.Object.Active));
            // For ten answers the button is clicked nine times, as a tenth click would end the
            // replay.
            if (i < answers.Count - 1)
                window.Click(main.nextButt);
            window.Pass(.6);
        }
    }

    /// <summary>Shows the pupil's answer and the right one, also if the other language has the choices in another order.</summary>
    [AvaloniaTheory]
    [InlineData(1569, 1, "q1569_tensT", "q1569_hundredsT", "q1569_singles", "q1569_tens", "q1569_hundreds")]
    [InlineData(4356, 8, "left", "right")]
    public async Task A_choice_in_words_is_read_in_the_readers_language(int number, int method, params string[] choices)
    {
        await using var school = await School.Open();
        school.SignIn("salma");
        Language.Choose(true);
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowAlone(number, 1, method: method);
        // The answer is wrong on purpose, so the pupil's word and the right word are two different
        // ones.
        main.Give(right: false);
        var answer = main.ReadAnswer().Result;
        // Makes sure that the answer was stored as an Arabic word, without which the change of
        // language would test nothing.
        Assert.True(LanguageManager.hasArabicCharacters(answer.Given));
        // Goes back from the stored word to its key while Arabic is still chosen, since Terms.Get
        // depends on the language. The key is what both languages share.
        var chosen = choices.Single(choice => ArabicForms.ToStored(Terms.Get(choice)) == answer.Given);

        Language.Choose(false);
        var window = TestWindow.Show(ExerciseScene.Make(new Replay([answer], seconds: 60, "0/1")));
        window.Pass(1);
        window.Save("replay-words");
        var shown = TheMain.theMainObj.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(button => button.Choice).ToList();
        // Exactly two different words may be shown, the pupil's and the right one. Distinct allows
        // a word to be on more than one button.
        Assert.Equal(2, shown.Distinct().Count());
        Assert.DoesNotContain(shown, LanguageManager.hasArabicCharacters);
        // The key found in Arabic now gives the English word, which must be one of the two shown.
        Assert.Contains(Terms.Get(chosen), shown);
    }
}
