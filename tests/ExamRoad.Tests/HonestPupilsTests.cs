using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;
using Vantoq.Tests;

namespace Vantoq.Program.Tests;

/// <summary>
/// Staff's program marks again what pupils' programs have marked, and the server looks whether that was asked. Whoever has answered honestly must never be doubted.
/// </summary>
public class HonestPupilsTests
{
    const int Attempts = 200, Questions = 6;
    static readonly int[] grades = [1, 2, 3, 4, 5, 6, 7, 8];

    [AvaloniaFact]
    public async Task Nobodys_answers_are_doubted_in_either_language()
    {
        await using var school = await School.Open();
        Chance.Seed(11);
        List<string> exams = [.. grades.Select(grade => HandOut(school, grade))];
        school.SignIn("salma");
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            Language.Choose(attempt % 2 == 0);
            Take(school.Stage, exams[attempt / 2 % exams.Count], isCutOff: attempt % 5 == 0);
        }

        school.SignIn("huda", AccountType.Teacher);
        var room = ExerciseScene.MakePreview(out var main);
        school.Stage.Root.Add(room);
        var (marking, asked) = (new MarkingAgain(main), new AskedAgain(main));
        var answers = 0;
        List<string> doubted = [];
        foreach (var exam in exams)
            for (ReplyRows rows = []; ;)
            {
                school.Ask(told => ExamController.TryToGetAnswersToMark(SignedIn.Account, exam, rows, told));
                if (rows.Count == 0) break;
                List<(AnswerToMarkRow Row, Finding Finding)> found = [];
                foreach (var row in rows.Select(row => new AnswerToMarkRow(row)))
                {
                    Language.Choose(!row.IsArabic);
                    Assert.NotEmpty(row.Asked);
                    found.Add((row, marking.Find(row.Answer, row.IsArabic) is not Finding.Right and var other ? other : asked.Find(row)));
                }
                doubted.AddRange(found.Where(one => one.Finding != Finding.Right).Select(one => $"{one.Finding}: {one.Row.Answer}"));
                answers += found.Count;
                school.Ask(told => ExamController.TryToAddFindings(exam, found, told));
            }
        Assert.True(doubted.Count == 0, string.Join("\n", doubted));
        Assert.InRange(answers, Attempts * Questions / 2, Attempts * Questions);
        foreach (var exam in exams)
        {
            ReplyRows pupils = [];
            school.Ask(told => ReportsController.TryGetExamStudentsRapport(SignedIn.Account, exam, pupils, told));
            Assert.DoesNotContain(pupils, row => new ExamPupilRow(row).HasNotes);
        }
    }

    /// <summary>
    /// An exam on lessons of any grade for a class of the fourth. Every other one has so few that questions come twice, or questions and numbers of the teacher's.
    /// </summary>
    static string HandOut(School school, int grade)
    {
        school.SignIn("huda", AccountType.Teacher);
        var lessons = JsonNode.Parse(File.ReadAllText(Path.Combine(Content.File("school", "curriculum"), $"grade-{grade}.json")))!["units"]!.AsArray()
            .SelectMany(unit => unit!["lessons"]!.AsArray()).Where(lesson => lesson!["questions"] != null && lesson["state"] == null).ToArray();
        var isFixed = grade % 4 == 3;
        var picks = !isFixed ? [] : lessons.SelectMany(lesson => lesson!["questions"]!.AsObject()).SelectMany(level => level.Value!.AsArray()).Select(number => (int)number!)
            .Where(ReadyQuestions.Contains).Distinct().OrderBy(number => number % 17).Take(Questions).Select(number => new ExamPick(number, 1, ExamStock.Draw(number, 1), ""));
        var content = new ExamContent($"Grade {grade}", ExamType.Diagnostic, 4, DateTime.Now, DateTime.Now.AddHours(1),
            ExamSettings.Usual.With(ExamOption.QusCount, Questions).With(ExamOption.AllowedAttemptsCount, 100)
                .With(ExamOption.DisplaySameQus, isFixed ? 1 : 0).With(ExamOption.UseSameValuesForQus, isFixed ? 1 : 0))
        {
            OpenStart = true, OpenEnd = true, Classes = [3], Levels = [1, 2, 3, 4],
            Lessons = [.. lessons.Take(grade % 2 == 0 || isFixed ? lessons.Length : 1).Select(lesson => (long)lesson!["id"]!)],
            Sections = isFixed ? [new(0, "One", [.. picks])] : [],
        };
        school.Ask(told => ExamController.TryInsertExamSetting(SignedIn.Account, "1", content, Questions, told));
        ReplyRows exams = [];
        school.Ask(told => ExamController.TryGetExam(SignedIn.Account, exams, told));
        var exam = exams.Select(row => row[0]).MaxBy(ReplyRow.Whole)!;
        school.Ask(told => ExamController.TryEditExamStatus([exam], [exam], ExamStatus.Active, told));
        return exam;
    }

    static void Take(Stage stage, string exam, bool isCutOff)
    {
        void Open(Exam exercise) => stage.Show(ExerciseScene.Make(exercise), Screens.Exercise);
        void Press(string name)
        {
            Runtime.Button? button = null;
            stage.Until(() => (button = stage.Root.All<Runtime.Button>(shownOnly: true).LastOrDefault(one => one.Name == name)) != null);
            button!.Press();
            stage.Frame(1);
        }
        Open(new Exam(exam, closes: null));
        Press("ExamStart");
        stage.Until(() => TheMain.theMainObj.exercise.Run is ExamRun);
        ExamRun Run() => (ExamRun)TheMain.theMainObj.exercise.Run;
        for (int position = 1; position <= Run().Count; position++)
        {
            stage.Frame(1);
            TheMain.theMainObj.Answer(right: Chance.Integer(0, 4) > 0);
            if (isCutOff && position == Questions / 2) Open(new Exam(ExamRun.Read(Run().Write())!));
        }
        Press("ExamHandIn");
        Press("ExamHandIn");
        stage.Until(() => stage.Find("Finish") != null);
    }
}
