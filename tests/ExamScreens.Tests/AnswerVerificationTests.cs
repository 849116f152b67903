/*
 * Checks that StoredAnswerMarker judges stored answers as they were judged when given. Each test
 * opens a school, lets CreateExam hand out exams as the teacher, signs in the pupil and takes the
 * exams through the real screens with TakeExam. AssertSameMarks then reads the answers back as the
 * teacher and marks them again. The signed-in user and TheMain.theMainObj are shared state, so the
 * order of these steps matters.
 */
using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>
/// The teacher's program marks pupils' answers again, and shows where the result differs. Answers that nobody has forged must get the same mark.
/// </summary>
public class AnswerVerificationTests
{
    const int AttemptCount = 200,
        QuestionsPerAttempt = 6;
    static readonly int[] grades = [1, 2, 3, 4, 5, 6, 7, 8];

    [AvaloniaFact]
    public async Task Stored_answers_get_the_same_mark_again_in_both_languages()
    {
        await using var school = await School.Open();
        // A fixed seed repeats the same draws in each run, so a difference in marks can be
        // reproduced.
        RandomSource.Seed(11);
        List<string> examIds = [.. grades.Select(grade => CreateExam(school, grade))];
        school.SignIn("salma");
        // Attempts 0 and 1 take the exam of grade 1, one in each language, 2 and 3 that of grade
        // 2, and 16 and 17 begin again with grade 1. Every fifth attempt is interrupted, and as 5
        // is odd, this happens in both languages.
        for (int attempt = 0; attempt < AttemptCount; attempt++)
        {
            Language.SetLanguage(attempt % 2 == 0);
            TakeExam(school.Stage, examIds[attempt / 2 % examIds.Count], isInterrupted: attempt % 5 == 0);
        }

        AssertSameMarks(school, examIds, AttemptCount * QuestionsPerAttempt);
    }

    [AvaloniaFact]
    public async Task Answers_to_the_replacement_of_an_unknown_question_get_the_same_mark_again()
    {
        await using var school = await School.Open();
        RandomSource.Seed(13);
        // Needs grade 3 or 7, because only their exams have chosen questions among which an
        // unknown one can be put.
        var examId = CreateExam(school, grade: 3, hasUnknownQuestion: true);
        school.SignIn("salma");
        for (int attempt = 0; attempt < 5; attempt++)
            TakeExam(school.Stage, examId);
        AssertSameMarks(school, [examId], 5 * QuestionsPerAttempt);
    }

    /// <summary>
    /// When a pupil opened the first page, all pupils got the same numbers in their questions. When the exam began, each got different ones.
    /// </summary>
    [AvaloniaFact]
    public async Task Answers_get_the_same_mark_again_if_the_exam_was_changed_while_its_first_page_was_open()
    {
        await using var school = await School.Open();
        RandomSource.Seed(15);
        var examId = CreateExam(school, grade: 3);
        school.SignIn("salma");
        // Only the setting for the same numbers changes. It happens after the first page has
        // loaded the old settings and before "ExamStart" is pressed.
        TakeExam(school.Stage, examId, onFirstPage: () =>
            school.ExecuteSql(
                $"UPDATE exams SET settings = '{CreateSettings(hasChosenQuestions: true, hasSameValues: false)}' WHERE id = {examId}"
            )
        );
        AssertSameMarks(school, [examId], QuestionsPerAttempt);
    }

    /// <summary>Marks all stored answers to some exams again, as the teacher's program does when it shows them, and compares the results.</summary>
    static void AssertSameMarks(School school, List<string> examIds, int expectedAnswerCount)
    {
        // Read before the teacher signs in, as CurrentUser then no longer stands for the pupil
        // whose attempts are wanted.
        var pupilId = CurrentUser.PupilId;
        school.SignIn("huda", AccountType.Teacher);
        school.Stage.Root.Add(ExerciseScene.MakePreview(out var main));
        var marker = new StoredAnswerMarker(main);
        List<AnsweredQuestion> allAnswers = [];
        foreach (var examId in examIds)
        {
            ReplyRows attempts = [];
            school.SendRequest(callback => ExamController.TryToGetExamAttempts(CurrentUser.Account, pupilId, examId, attempts, callback));
            foreach (var attempt in attempts.Select(row => new PracticeRow(row)))
            {
                ReplyRows rows = [];
                school.SendRequest(callback => ExerciseController.TryToGetExerciseDetalis(CurrentUser.Account, attempt.Id, rows, callback));
                List<AnsweredQuestion> storedAnswers =
                [
                    .. AnsweredQuestion.ReadStoredAnswers(rows).Select(answer => answer.WithoutExamValues()),
                ];
                // The number of right answers kept with the attempt must agree with its single
                // answers before these are marked again.
                Assert.Equal(storedAnswers.Count(answer => answer.IsRight), attempt.RightAnswerCount);
                allAnswers.AddRange(storedAnswers);
            }
        }
        // If no answers were read, there would be nothing to differ and the test would pass. For
        // the first test, 200 attempts of 6 questions make 1200.
        Assert.Equal(expectedAnswerCount, allAnswers.Count);
        // Collects all differences instead of stopping at the first, so that a failure lists every
        // answer concerned.
        var differingAnswers = allAnswers.FindAll(answer => marker.IsRight(answer) != answer.IsRight);
        Assert.True(differingAnswers.Count == 0, string.Join("\n", differingAnswers));
    }

    /// <summary>
    /// Hands out an exam on the lessons of a grade to a class of grade 4, and returns its id. For grades 1 and 5, it has only one lesson. For grades
    /// 3 and 7, the teacher has chosen the questions and their numbers.
    /// </summary>
    static string CreateExam(School school, int grade, bool hasUnknownQuestion = false)
    {
        // Leaves the teacher signed in, so callers must sign in the pupil afterwards.
        school.SignIn("huda", AccountType.Teacher);
        var lessons = JsonNode.Parse(File.ReadAllText(Path.Combine(Content.FilePath("school", "curriculum"), $"grade-{grade}.json")))![
            "units"
        ]!
            .AsArray()
            .SelectMany(unit => unit!["lessons"]!.AsArray())
            .Where(lesson => lesson!["questions"] != null && lesson["state"] == null)
            .ToArray();
        // True for 3 and 7 among the grades 1 to 8.
        var hasChosenQuestions = grade % 4 == 3;
        // Sorting by the remainder puts 34 (0) before 18 (1) and 20 (3). Numbers with equal
        // remainders keep the order of the curriculum, as OrderBy is stable.
        var numbers = lessons
            .SelectMany(lesson => lesson!["questions"]!.AsObject())
            .SelectMany(level => level.Value!.AsArray())
            .Select(number => (int)number!)
            .Where(ReadyQuestions.Contains)
            .Distinct()
            // mixes the questions, but always in the same way
            .OrderBy(number => number % 17);
        // For other grades nothing is taken, and the exam gets no sections.
        var picks = numbers
            .Take(hasChosenQuestions ? QuestionsPerAttempt : 0)
            .Select(number => new PickedQuestion(number, 1, ExamQuestionPool.GenerateValues(number, 1), ""));
        // One question makes room for the unknown number, so the exam still has 6 and the expected
        // count of answers holds.
        if (hasUnknownQuestion)
            picks = picks.Skip(1).Append(new(999_999, 1, "", ""));
        // Even grades and those with chosen questions get all lessons, grades 1 and 5 only the
        // first. An exam with an unknown question doesn't ask for the same numbers for all pupils.
        var content = new ExamContent(
            $"Grade {grade}",
            ExamType.Diagnostic,
            4,
            DateTime.Now,
            DateTime.Now.AddHours(1),
            CreateSettings(hasChosenQuestions, hasSameValues: hasChosenQuestions && !hasUnknownQuestion)
        )
        {
            HasOpenStart = true,
            HasOpenEnd = true,
            ClassIds = [3],
            MasteryLevels = [1, 2, 3, 4],
            LessonIds = [.. lessons.Take(grade % 2 == 0 || hasChosenQuestions ? lessons.Length : 1).Select(lesson => (long)lesson!["id"]!)],
            Sections = hasChosenQuestions ? [new(0, "One", [.. picks])] : [],
        };
        school.SendRequest(callback =>
            ExamController.TryInsertExamSetting(CurrentUser.Account, "1", content, QuestionsPerAttempt, callback)
        );
        ReplyRows exams = [];
        school.SendRequest(callback => ExamController.TryGetExam(CurrentUser.Account, exams, callback));
        // The newest exam has the highest id. It is compared as a number, because as text "9"
        // would come after "10".
        var examId = exams.Select(row => row[0]).MaxBy(ReplyRow.ParseInteger)!;
        school.SendRequest(callback => ExamController.TryEditExamStatus([examId], [examId], ExamStatus.Active, callback));
        return examId;
    }

    static ExamSettings CreateSettings(bool hasChosenQuestions, bool hasSameValues) =>
        ExamSettings
            .Default.With(ExamOption.QusCount, QuestionsPerAttempt)
            .With(ExamOption.AllowedAttemptsCount, 100)
            .With(ExamOption.DisplaySameQus, hasChosenQuestions ? 1 : 0)
            .With(ExamOption.UseSameValuesForQus, hasSameValues ? 1 : 0);

    /// <param name="onFirstPage">Runs while the exam's first page is open, before the pupil begins.</param>
    static void TakeExam(Stage stage, string examId, bool isInterrupted = false, Action? onFirstPage = null)
    {
        void Open(Exam exam) => stage.ShowScene(ExerciseScene.Make(exam), Screens.Exercise);
        // Saves the attempt and opens a new scene from it, as if the program had been closed and
        // started again. The wait is needed because the next answer goes to the question shown.
        void ResumeFromFile(ExamAttempt attempt)
        {
            UnfinishedExamStore.Save(attempt);
            Open(new Exam(attempt));
            stage.WaitUntil(() => TheMain.theMainObj.currentQuestion != null);
        }
        void PressButton(string name)
        {
            Button? button = null;
            stage.WaitUntil(() =>
                (button = stage.Root.FindAll<Button>(shownOnly: true).LastOrDefault(candidate => candidate.Name == name)) != null
            );
            button!.Press();
            stage.RunFrame(1);
        }
        Open(new Exam(examId, closingTime: null));
        stage.WaitUntil(() => stage.Find("ExamStart") != null);
        // The first page is loaded by now and the attempt hasn't begun, which is the only moment
        // at which a change to the exam can come between the two.
        onFirstPage?.Invoke();
        PressButton("ExamStart");
        stage.WaitUntil(() => TheMain.theMainObj.exercise.Progress is ExamAttempt);
        // Asked anew each time, because an interruption replaces the scene and with it the
        // attempt.
        ExamAttempt CurrentAttempt() => (ExamAttempt)TheMain.theMainObj.exercise.Progress;
        for (int position = 1; position <= CurrentAttempt().QuestionCount; position++)
        {
            stage.RunFrame(1);
            // Mixes right and wrong answers, so that marking again is tested on both.
            TheMain.theMainObj.AnswerQuestion(isRight: RandomSource.NextInteger(0, 4) > 0);
            // With 6 questions this happens after the third, so the attempt holds answers from
            // before and after the break.
            if (isInterrupted && position == QuestionsPerAttempt / 2)
                ResumeFromFile(CurrentAttempt());
        }
        PressButton("ExamHandIn");
        PressButton("ExamHandIn");
        // Returns only once the exam is over, so that the caller can begin the next attempt or
        // read this one.
        stage.WaitUntil(() => stage.Find("Finish") != null);
    }
}
