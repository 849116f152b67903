/*
 * Checks that marking an answer again gives the verdict that was stored when the pupil gave it.
 * HandOut creates an exam as the teacher, Take plays one attempt on the school's stage with right
 * and wrong answers, and CheckMarks reads the stored answers back and lets MarkingAgain judge
 * them. HandOut leaves the teacher signed in, so each test signs the pupil in before Take.
 * CheckMarks goes back to the teacher and comes last.
 */
using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>
/// The teacher's program marks pupils' answers again, and shows where their mark differs. Honest answers must always get the same mark.
/// </summary>
public class HonestPupilsTests
{
    /// <summary>
    /// 200 attempts with 6 questions make the 1200 answers that CheckMarks expects. The eight exams
    /// get 24 or 26 attempts each, which must stay within the 100 that SettingsOf allows.
    /// </summary>
    const int Attempts = 200,
        Questions = 6;
    static readonly int[] grades = [1, 2, 3, 4, 5, 6, 7, 8];

    [AvaloniaFact]
    public async Task Nobodys_answers_are_doubted_in_either_language()
    {
        await using var school = await School.Open();
        // Seeded before anything is drawn, so that a failure comes again with the same choice of
        // right and wrong answers.
        Chance.Seed(11);
        List<string> exams = [.. grades.Select(grade => HandOut(school, grade))];
        school.SignIn("salma");
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            Language.Choose(attempt % 2 == 0);
            // Attempts 0 and 1 take the first exam, in Arabic and in English, 2 and 3 the second,
            // and 16 starts over with the first. As 5 is odd, the interrupted attempts 0, 5, 10
            // and so on alternate between the languages, too.
            Take(school.Stage, exams[attempt / 2 % exams.Count], isCutOff: attempt % 5 == 0);
        }

        CheckMarks(school, exams, Attempts * Questions);
    }

    [AvaloniaFact]
    public async Task Answers_to_replacements_for_an_unknown_question_are_not_doubted()
    {
        await using var school = await School.Open();
        Chance.Seed(13);
        var exam = HandOut(school, grade: 3, hasUnknown: true);
        school.SignIn("salma");
        for (int attempt = 0; attempt < 5; attempt++)
            Take(school.Stage, exam);
        // All 30 answers are expected, so the test also fails if the unknown question is left out
        // instead of replaced.
        CheckMarks(school, [exam], 5 * Questions);
    }

    /// <summary>When the first page was opened, all pupils had the same numbers in their questions. When the exam began, each had different ones.</summary>
    [AvaloniaFact]
    public async Task Whoever_had_the_first_page_open_while_the_exam_was_changed_is_not_doubted()
    {
        await using var school = await School.Open();
        Chance.Seed(15);
        var exam = HandOut(school, grade: 3);
        school.SignIn("salma");
        // HandOut gave this exam the same values for everybody. The update turns that option from
        // 1 to 0 after the first page has opened and before ExamStart is pressed.
        Take(school.Stage, exam, meanwhile: () =>
            school.Change($"UPDATE exams SET settings = '{SettingsOf(isFixed: true, hasSameValues: false)}' WHERE id = {exam}")
        );
        CheckMarks(school, [exam], Questions);
    }

    /// <summary>Marks all stored answers again, as the teachers' program does when it opens them.</summary>
    static void CheckMarks(School school, List<string> exams, int answers)
    {
        // Must be read before the teacher signs in, because SignedIn then describes the teacher's
        // account.
        var pupil = SignedIn.PupilId;
        school.SignIn("huda", AccountType.Teacher);
        school.Stage.Root.Add(ExerciseScene.MakePreview(out var main));
        var marking = new MarkingAgain(main);
        List<AnsweredQuestion> all = [];
        foreach (var exam in exams)
        {
            ReplyRows attempts = [];
            school.Ask(callback => ExamController.TryToGetExamAttempts(SignedIn.Account, pupil, exam, attempts, callback));
            foreach (var attempt in attempts.Select(row => new PracticeRow(row)))
            {
                ReplyRows rows = [];
                school.Ask(callback => ExerciseController.TryToGetExerciseDetalis(SignedIn.Account, attempt.Id, rows, callback));
                List<AnsweredQuestion> stored = [.. AnsweredQuestion.Stored(rows).Select(answer => answer.OutOfExam())];
                // The attempt's own total is stored apart from its answers, so both have to agree
                // before the answers are marked again.
                Assert.Equal(stored.Count(answer => answer.IsRight), attempt.Right);
                all.AddRange(stored);
            }
        }
        // Without this count, the test would also pass if no answers had been stored, as none of
        // them could be doubted.
        Assert.Equal(answers, all.Count);
        var doubted = all.FindAll(answer => marking.IsRight(answer) != answer.IsRight);
        Assert.True(doubted.Count == 0, string.Join("\n", doubted));
    }

    /// <summary>
    /// Hands out an exam on the lessons of a grade to a class of grade 4. In grades 1 and 5, it has only one lesson, so that questions come twice.
    /// In grades 3 and 7, the teacher has chosen questions and numbers.
    /// </summary>
    static string HandOut(School school, int grade, bool hasUnknown = false)
    {
        school.SignIn("huda", AccountType.Teacher);
        var lessons = JsonNode.Parse(File.ReadAllText(Path.Combine(Content.File("school", "curriculum"), $"grade-{grade}.json")))!["units"]!
            .AsArray()
            .SelectMany(unit => unit!["lessons"]!.AsArray())
            .Where(lesson => lesson!["questions"] != null && lesson["state"] == null)
            .ToArray();
        // True for grades 3 and 7, which leave a remainder of 3.
        var isFixed = grade % 4 == 3;
        // A question can belong to several levels or lessons, hence Distinct. Sorting by the
        // remainder mixes low and high numbers but gives the same order each time: 34 (remainder
        // 0) comes before 3 (remainder 3).
        var numbers = lessons
            .SelectMany(lesson => lesson!["questions"]!.AsObject())
            .SelectMany(level => level.Value!.AsArray())
            .Select(number => (int)number!)
            .Where(ReadyQuestions.Contains)
            .Distinct()
            .OrderBy(number => number % 17);
        // Evaluated only when Sections is filled below, so going through the picks a second time
        // would draw the values again.
        var picks = numbers.Take(isFixed ? Questions : 0).Select(number => new ExamPick(number, 1, ExamStock.Draw(number, 1), ""));
        // The unknown question takes the place of the first pick, which keeps the exam at six.
        // This has an effect only in grades with chosen questions, as the others get no sections.
        if (hasUnknown)
            picks = picks.Skip(1).Append(new(999_999, 1, "", ""));
        var content = new ExamContent(
            $"Grade {grade}",
            ExamType.Diagnostic,
            4,
            DateTime.Now,
            DateTime.Now.AddHours(1),
            SettingsOf(isFixed, hasSameValues: isFixed && !hasUnknown)
        )
        {
            OpenStart = true,
            OpenEnd = true,
            Classes = [3],
            Levels = [1, 2, 3, 4],
            Lessons = [.. lessons.Take(grade % 2 == 0 || isFixed ? lessons.Length : 1).Select(lesson => (long)lesson!["id"]!)],
            Sections = isFixed ? [new(0, "One", [.. picks])] : [],
        };
        school.Ask(callback => ExamController.TryInsertExamSetting(SignedIn.Account, "1", content, Questions, callback));
        ReplyRows exams = [];
        school.Ask(callback => ExamController.TryGetExam(SignedIn.Account, exams, callback));
        // The new exam's id is found by asking for the exams and taking the highest one, so
        // nothing else may add an exam in between.
        var exam = exams.Select(row => row[0]).MaxBy(ReplyRow.Whole)!;
        school.Ask(callback => ExamController.TryEditExamStatus([exam], [exam], ExamStatus.Active, callback));
        return exam;
    }

    static ExamSettings SettingsOf(bool isFixed, bool hasSameValues) =>
        ExamSettings
            .Default.With(ExamOption.QusCount, Questions)
            .With(ExamOption.AllowedAttemptsCount, 100)
            .With(ExamOption.DisplaySameQus, isFixed ? 1 : 0)
            .With(ExamOption.UseSameValuesForQus, hasSameValues ? 1 : 0);

    /// <param name="meanwhile">Runs while the exam's first page is open, before the pupil begins.</param>
    static void Take(Stage stage, string exam, bool isCutOff = false, Action? meanwhile = null)
    {
        void Open(Exam exercise) => stage.Show(ExerciseScene.Make(exercise), Screens.Exercise);
        // Saves the run and opens a new exercise from it, as if the pupil had come back to an
        // unfinished exam.
        void GoOnWith(ExamRun run)
        {
            UnfinishedExam.Save(run);
            Open(new Exam(run));
            stage.Until(() => TheMain.theMainObj.currentQuestion != null);
        }
        void Press(string name)
        {
            // Searches again on each try, because the button may appear only after the scene has
            // changed.
            Button? button = null;
            stage.Until(() => (button = stage.Root.All<Button>(shownOnly: true).LastOrDefault(one => one.Name == name)) != null);
            button!.Press();
            stage.Frame(1);
        }
        Open(new Exam(exam, closes: null));
        stage.Until(() => stage.Find("ExamStart") != null);
        meanwhile?.Invoke();
        Press("ExamStart");
        stage.Until(() => TheMain.theMainObj.exercise.Run is ExamRun);
        // A function and not a variable, since GoOnWith puts another exercise in place during the
        // loop.
        ExamRun Run() => (ExamRun)TheMain.theMainObj.exercise.Run;
        for (int position = 1; position <= Run().Count; position++)
        {
            stage.Frame(1);
            // Some answers are wrong on purpose, so that both verdicts are compared.
            TheMain.theMainObj.Answer(right: Chance.Integer(0, 4) > 0);
            // With six questions, the break comes after the third answer, and the other three
            // belong to the continued exam.
            if (isCutOff && position == Questions / 2)
                GoOnWith(Run());
        }
        // The first press asks for confirmation and the second one gives it. Waiting for Finish
        // makes sure that the attempt is complete before the next one starts.
        Press("ExamHandIn");
        Press("ExamHandIn");
        stage.Until(() => stage.Find("Finish") != null);
    }
}
