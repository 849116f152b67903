/*
 * Runs a fixed list of ten questions through the exercise screen against a school server that
 * works on a temporary folder. InitializeAsync sets the program's static state (settings, keys,
 * server address, question banks, term tables) and DisposeAsync puts it back, so the tests depend
 * on both running around each case. The first test signs in, answers by clicks and keys, and hands
 * the attempt's answers to ShowAnswersAgain, which steps through them in a Replay. The second test
 * opens a school of its own and follows one stored answer from Arabic into English.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Real questions, practised by a pupil of the demonstration school.</summary>
public sealed class PracticeSessionTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case has its own folder
    /// and server. DisposeAsync deletes the folder.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("run-").FullName;
    SchoolServer server = null!;

    /// <summary>
    /// Builds a practice whose questions come from the given numbers instead of a request for a
    /// lesson's questions. The loader uses TheMain.theMainObj, so it can only run once an exercise
    /// scene has set that object.
    /// </summary>
    static Practice CreatePractice(params int[] numbers) =>
        new(
            PracticeType.Lesson,
            "",
            (rows, callback) =>
            {
                // the columns are the row's id, the question's number, whether it is published, and its difficulty
                rows.AddRange(numbers.Select(number => new List<string> { "1", $"{number}", "1", "1" }));
                // The rows are complete before the task starts, so the callback finds them all
                // when it runs a frame later.
                TheMain.theMainObj.StartTask(CallInNextFrame(callback));
            },
            spansLessons: false
        );

    /// <summary>
    /// As an iterator it does nothing until the task is stepped: the first step yields a frame, and
    /// the next one calls back. The caller therefore gets its answer after the loader has returned,
    /// as with a real request.
    /// </summary>
    static IEnumerable<Wait> CallInNextFrame(Action<string> callback)
    {
        yield return Wait.Frame;
        callback("here they are");
    }

    /// <summary>Texts of questions that the content folder may not have yet.</summary>
    static readonly Dictionary<string, BilingualText> missingTexts = new()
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

    /// <summary>The answer boxes of questions, by number: "[]" is a box, "{0}" is the question's first label, and "|" separates cells.</summary>
    static readonly Dictionary<int, string> missingWidgets = new()
    {
        [78] = "{0} + [] = {1}",
        [98] = "{0} + {1} = []",
        [190] = "{0} | {1} | {2} | {3} | {4} | {5}\\n[] | [] | [] | [] | [] | []",
    };

    /// <summary>The pictures of questions, by number, as the content folder describes them.</summary>
    static readonly Dictionary<int, string> missingPictures = new()
    {
        [431] =
            """{"kind":"table","head":"both","rows":[[{"ar":"الطالب","en":"Pupil"},{"ar":"الناتج","en":"Sum"}],["{0}","{4}"],["{1}","{7}"]],"show":[0,1,4,7]}""",
        [434] = """{"kind":"scene","things":["bus","girl"]}""",
        [568] = """{"kind":"column","sign":"+","rows":["{0}","{1}"]}""",
    };
    /// <summary>
    /// The numbers must differ from each other, because the test compares this length with a set of
    /// the questions asked.
    /// </summary>
    static readonly int[] questionNumbers = [1282, 1430, 1306, 1285, 1028, 1412, 1154, 954, 1023, 1148];

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        Settings.Set("DataFolder", folder); // results are stored there until the server has them
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        await School.CopyNewSchool(folder);
        // The address is known only after the server has started, so the program is pointed to it
        // afterwards.
        server = await SchoolServer.Start(folder, Content.Folder);
        AS_Credentials.phpScriptsLocation = server.Address;
        QuestionStock.Banks = Banks.All;
        var tables = ContentCopies.Create();
        // TryAdd keeps an entry that the content folder already has, so these texts, widgets and
        // pictures only fill gaps.
        foreach (var (key, text) in missingTexts)
            tables.Texts.TryAdd(key, text);
        // The quotes make the widget a JSON string. Its "\\n" in C# is a backslash and an n, which
        // the JSON parser turns into a line break, so widget 190 becomes two lines of six cells.
        foreach (var (number, widget) in missingWidgets)
            tables.Widgets.TryAdd(number, JsonDocument.Parse($"\"{widget}\"").RootElement);
        foreach (var (number, picture) in missingPictures)
            tables.Pictures.TryAdd(number, JsonDocument.Parse(picture).RootElement);
        // The tables are complete before they are put to use, and the cache is cleared after that,
        // so that no question made with earlier tables is left in it.
        Terms.UseTables(tables);
        ReadyQuestions.ClearCache();
    }

    /// <summary>
    /// The static state is reset for the tests that follow. The folder goes last, after the server
    /// has stopped and the pending writes of EncryptedStore are done, since both can still have
    /// files in it.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        Terms.UseTables(null);
        ReadyQuestions.ClearCache();
        QuestionStock.Banks = [];
        Preferences.Reset();
        await server.DisposeAsync();
        EncryptedStore.WaitForWrites();
        Settings.Set("DataFolder", "");
        School.DeleteFolder(folder);
    }

    [AvaloniaTheory]
    [InlineData(true, Stage.MinCanvasHeight)]
    [InlineData(true, 2000)]
    [InlineData(true, 2277)]
    [InlineData(true, 2850)]
    [InlineData(false, Stage.MinCanvasHeight)]
    [InlineData(false, 2000)]
    [InlineData(false, 2277)]
    [InlineData(false, 2850)]
    public void A_pupil_answers_ten_questions_with_clicks_and_keys(bool isArabic, double height)
    {
        Language.SetLanguage(isArabic);
        // With a fixed seed each run makes the same random choices, so a failure at one height can
        // be repeated.
        RandomSource.Seed(7);
        var stage = new Stage();
        // An empty object takes the place of the lessons screen, so leaving the exercise does not
        // need the real one.
        stage.Scenes[Screens.Lessons] = () => new SceneObject("Lessons");
        var window = TestWindow.Show(stage, height);
        stage.ShowScene(new SceneObject("Login"));
        // The id is emptied first, so the wait below can only end through the reply. The id is the
        // part of the reply before the first "!": "12!x" would give "12".
        CurrentUser.PupilId = "";
        AS_MySQLFieldMethods.TryToLogin("salma", "1234", "", reply => CurrentUser.PupilId = reply.Split('!')[0]);
        window.WaitUntil(() => CurrentUser.PupilId != "");
        var practice = CreatePractice(questionNumbers);
        // The attempt is kept here because its answers and its count of right ones are read after
        // the practice has ended.
        var attempt = (PracticeAttempt)practice.Progress;
        stage.ShowScene(ExerciseScene.Make(practice), Screens.Exercise);
        var main = TheMain.theMainObj;
        window.WaitUntil(() => main.currentQuestion != null);
        // A set drops repeats, so its final size of ten proves that each question was asked.
        HashSet<int> askedQuestions = [];
        while (main.resultsPopup == null)
        {
            // Both values are read before the answer, since the screen moves on to another
            // question afterwards.
            var (answeredCount, questionNumber) = (main.numberOfAnsweredQuestion, main.value);
            askedQuestions.Add(questionNumber);
            var pictureName = $"run-{(isArabic ? "ar" : "en")}-{height}-{questionNumber}";
            window.SavePicture(pictureName);
            ScreenLayout.AssertNoFaults(window);
            // Each third question is answered wrongly. The number runs from 1 to 10 here, so 3, 6
            // and 9 are wrong and seven answers are right, which is the count asserted at the end.
            window.AnswerQuestion(main, isRight: answeredCount % 3 != 0);
            window.RunFor(.6);
            // After a wrong answer the screen stays until the button is clicked, which leaves time
            // for a picture of the correction. After a right answer it goes on by itself.
            if (answeredCount % 3 == 0)
            {
                window.RunFor(.8);
                window.SavePicture(pictureName + "-wrong");
                window.Click(main.nextButt);
            }
            window.RunFor(.8);
            // The last question shows the results instead of raising the number, so either sign of
            // progress is enough.
            Assert.True(
                main.numberOfAnsweredQuestion > answeredCount || main.resultsPopup != null,
                $"Question {questionNumber} is still there."
            );
        }
        // The results are complete only when the loading panel has closed, so the picture waits
        // for that.
        window.WaitUntil(() => !main.CanvasForLoading.Owner.Active);
        window.RunFor(1);
        window.SavePicture($"run-{(isArabic ? "ar" : "en")}-{height}-results");
        Assert.Equal((questionNumbers.Length, 7), (askedQuestions.Count, attempt.RightCount));
        // Only the cases at the design height go on to the replay, which keeps the other heights
        // shorter.
        if (height == Stage.DesignCanvasHeight)
            ShowAnswersAgain(window, attempt.Answers, isArabic);
    }

    /// <summary>Shows the pupil's answers again, question by question, as after a practice.</summary>
    static void ShowAnswersAgain(Avalonia.Controls.Window window, IReadOnlyList<AnsweredQuestion> answers, bool isArabic)
    {
        window.StageOf().ShowScene(ExerciseScene.Make(new Replay(answers, practiceSeconds: 125, "7/10")), Screens.Exercise);
        var main = TheMain.theMainObj;
        window.RunFor(.6);
        for (int i = 0; i < answers.Count; i++)
        {
            window.SavePicture($"replay-{(isArabic ? "ar" : "en")}-{main.value}");
            // The replay must keep the order in which the pupil answered, and correctUI must stay
            // hidden for right and wrong answers alike.
            Assert.Equal((answers[i].QuestionId, false), (main.value, main.correctUI.Owner.Active));
            // The button is not clicked on the last answer, because that would leave the replay.
            if (i < answers.Count - 1)
                window.Click(main.nextButt);
            window.RunFor(.6);
        }
    }

    /// <summary>A pupil has answered in Arabic, and the answer is shown again in English, where the choices can have another order.</summary>
    [AvaloniaTheory]
    [InlineData(1569, 1, "q1569_tensT", "q1569_hundredsT", "q1569_singles", "q1569_tens", "q1569_hundreds")]
    [InlineData(4356, 8, "left", "right")]
    public async Task A_chosen_word_is_shown_again_in_the_language_of_the_reader(
        int questionNumber,
        int method,
        params string[] choiceTerms
    )
    {
        await using var school = await School.Open();
        school.SignIn("salma");
        Language.SetLanguage(true);
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowSingleQuestion(questionNumber, 1, methodId: method);
        // A wrong answer makes the pupil's choice differ from the right one, so the replay has two
        // choices to show.
        main.EnterAnswer(isRight: false);
        var answer = main.ReadAnswer().AnsweredQuestion;
        // If the stored answer held no Arabic letters, the rest of the test would pass without any
        // translation.
        Assert.True(LanguageManager.hasArabicCharacters(answer.PupilAnswer));
        // Finds which term the pupil chose by bringing each Arabic text into its stored form. This
        // must happen before the language changes, because Terms.Get follows the current language.
        // Single fails if no term fits or if two do.
        var chosenTerm = choiceTerms.Single(choice => StoredAnswerFormat.ToStored(Terms.Get(choice)) == answer.PupilAnswer);

        Language.SetLanguage(false);
        var window = TestWindow.Show(ExerciseScene.Make(new Replay([answer], practiceSeconds: 60, "0/1")));
        window.RunFor(1);
        window.SavePicture("replay-words");
        var shownChoices = TheMain.theMainObj.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true).Select(button => button.Choice).ToList();
        // Together the three checks ask for two different choices, none with Arabic letters, and
        // the pupil's own among them in English. For question 4356 these are the words for "left"
        // and "right".
        Assert.Equal(2, shownChoices.Distinct().Count());
        Assert.DoesNotContain(shownChoices, LanguageManager.hasArabicCharacters);
        Assert.Contains(Terms.Get(chosenTerm), shownChoices);
    }
}
