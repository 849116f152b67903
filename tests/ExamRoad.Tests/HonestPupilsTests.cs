using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;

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
            Take(school.Stage, exams[attempt / 2 % exams.Count], isCutOff: attempt % 5 == 0, isCutOffAtEnd: attempt % 5 == 1);
        }

        var found = MarkAgain(school, exams);
        Assert.True(found.TrueForAll(one => one.Finding == Finding.Right), string.Join("\n", found.Where(one => one.Finding != Finding.Right)));
        Assert.InRange(found.Count, Attempts * Questions / 2, Attempts * Questions);
        foreach (var exam in exams)
        {
            ReplyRows pupils = [];
            school.Ask(told => ReportsController.TryGetExamStudentsRapport(SignedIn.Account, exam, pupils, told));
            Assert.DoesNotContain(pupils, row => new ExamPupilRow(row) is { HasNotes: true } or { Unconfirmed: > 0 });
        }
    }

    /// <summary>The same questions, all answered right, but with numbers that the pupil has drawn and solved at home.</summary>
    [AvaloniaFact]
    public async Task Answers_prepared_at_home_are_found()
    {
        await using var school = await School.Open();
        Chance.Seed(16);
        var exam = HandOut(school, grade: 4);
        school.SignIn("salma");
        List<long> alike = []; // some questions have few numbers, or none
        ExamSlot Prepare(ExamSlot slot)
        {
            var asked = slot.Kept.Result;
            var own = ExamDraw.Bring(TheMain.theMainObj, new(["-", $"{asked.Number}", "1", "-", "1", "NULL", "NULL", "", "", "", "2026"]), hasSameValues: false, turn: 0);
            if (own.Result.Values == asked.Values) alike.Add(asked.Number);
            return new(slot.Mark, slot.Line, own);
        }
        Take(school.Stage, exam, prepared: run => new(run.Exam, run.Info, run.Slots.Select(Prepare)) { Attempt = run.Attempt, Key = run.Key });
        var found = MarkAgain(school, [exam]);
        Assert.Equal(Questions, found.Count);
        Assert.InRange(alike.Count, 0, Questions / 2);
        Assert.All(found.Where(one => !alike.Contains(one.Answer.Number)), one => Assert.Equal(Finding.NotAsked, one.Finding));
    }

    [AvaloniaFact]
    public async Task Whoever_is_asked_others_in_place_of_an_unknown_question_is_not_doubted()
    {
        await using var school = await School.Open();
        Chance.Seed(13);
        var exam = HandOut(school, grade: 3, hasUnknown: true);
        school.SignIn("salma");
        for (int attempt = 0; attempt < 5; attempt++) Take(school.Stage, exam);
        var found = MarkAgain(school, [exam]);
        Assert.NotEmpty(found);
        Assert.All(found, one => Assert.Equal(Finding.Right, one.Finding));
        ReplyRows pupils = [];
        school.Ask(told => ReportsController.TryGetExamStudentsRapport(SignedIn.Account, exam, pupils, told));
        Assert.Contains(pupils, row => new ExamPupilRow(row).Substitutes == 5);
    }

    /// <summary>The program says that it can't show the other questions, and asks the easiest one again and again.</summary>
    [AvaloniaFact]
    public async Task Whoever_avoids_questions_that_can_be_shown_is_named_for_it()
    {
        await using var school = await School.Open();
        Chance.Seed(14);
        var exam = HandOut(school, grade: 4);
        school.SignIn("salma");
        Take(school.Stage, exam, prepared: run =>
        {
            var easiest = AskedFirst(school, exam);
            return new(run.Exam, run.Info, Enumerable.Range(0, run.Count).Select(turn => new ExamSlot(1, "", ExamDraw.Bring(TheMain.theMainObj, easiest, hasSameValues: false, turn))
                { IsSubstitute = turn > 0 })) { Attempt = easiest.Attempt, Key = easiest.Key };
        });
        Assert.Equal([Finding.Right, .. Enumerable.Repeat(Finding.InPlaceOfOthers, Questions - 1)], MarkAgain(school, [exam]).Select(one => one.Finding));
    }
    static AskedRow AskedFirst(School school, string exam)
    {
        ReplyRows rows = [];
        school.Ask(told => ExamController.TryGetQusForExam(SignedIn.Account, exam, rows, told));
        return new(rows[0]);
    }

    /// <summary>The exam asked everybody for the same numbers when its first page was opened, and for different ones when it began.</summary>
    [AvaloniaFact]
    public async Task Whoever_had_the_first_page_open_while_the_exam_was_changed_is_not_doubted()
    {
        await using var school = await School.Open();
        Chance.Seed(15);
        var exam = HandOut(school, grade: 3);
        school.SignIn("salma");
        Take(school.Stage, exam, meanwhile: () => school.Change($"UPDATE exams SET settings = '{SettingsOf(isFixed: true, hasSameValues: false)}' WHERE id = {exam}"));
        var found = MarkAgain(school, [exam]);
        Assert.NotEmpty(found);
        Assert.All(found, one => Assert.Equal(Finding.Right, one.Finding));
    }

    /// <summary>As staff's program does it when a report is opened, but always in the other language.</summary>
    static List<(Finding Finding, AnsweredQuestion Answer)> MarkAgain(School school, List<string> exams)
    {
        school.SignIn("huda", AccountType.Teacher);
        school.Stage.Root.Add(ExerciseScene.MakePreview(out var main));
        var (marking, asked) = (new MarkingAgain(main), new AskedAgain(main));
        List<(Finding, AnsweredQuestion)> all = [];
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
                all.AddRange(found.Select(one => (one.Finding, one.Row.Answer)));
                school.Ask(told => ExamController.TryToAddFindings(exam, found, told));
            }
        return all;
    }

    /// <summary>
    /// An exam on lessons of any grade for a class of the fourth. Every other one has so few that questions come twice, or questions and numbers of the teacher's.
    /// </summary>
    static string HandOut(School school, int grade, bool hasUnknown = false)
    {
        school.SignIn("huda", AccountType.Teacher);
        var lessons = JsonNode.Parse(File.ReadAllText(Path.Combine(Content.File("school", "curriculum"), $"grade-{grade}.json")))!["units"]!.AsArray()
            .SelectMany(unit => unit!["lessons"]!.AsArray()).Where(lesson => lesson!["questions"] != null && lesson["state"] == null).ToArray();
        var isFixed = grade % 4 == 3;
        var picks = !isFixed ? [] : lessons.SelectMany(lesson => lesson!["questions"]!.AsObject()).SelectMany(level => level.Value!.AsArray()).Select(number => (int)number!)
            .Where(ReadyQuestions.Contains).Distinct().OrderBy(number => number % 17).Take(Questions).Select(number => new ExamPick(number, 1, ExamStock.Draw(number, 1), ""));
        if (hasUnknown) picks = picks.Skip(1).Append(new(999_999, 1, "", ""));
        var content = new ExamContent($"Grade {grade}", ExamType.Diagnostic, 4, DateTime.Now, DateTime.Now.AddHours(1),
            SettingsOf(isFixed, hasSameValues: isFixed && !hasUnknown))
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

    static ExamSettings SettingsOf(bool isFixed, bool hasSameValues) => ExamSettings.Usual.With(ExamOption.QusCount, Questions)
        .With(ExamOption.AllowedAttemptsCount, 100).With(ExamOption.DisplaySameQus, isFixed ? 1 : 0).With(ExamOption.UseSameValuesForQus, hasSameValues ? 1 : 0);

    /// <param name="isCutOffAtEnd">The server has heard of the answers, and not got them.</param>
    /// <param name="prepared">What a forger makes of it.</param>
    /// <param name="meanwhile">Happens before the pupil begins, while the first page is open.</param>
    static void Take(Stage stage, string exam, bool isCutOff = false, bool isCutOffAtEnd = false, Func<ExamRun, ExamRun>? prepared = null, Action? meanwhile = null)
    {
        void Open(Exam exercise) => stage.Show(ExerciseScene.Make(exercise), Screens.Exercise);
        void GoOnWith(ExamRun run)
        {
            UnfinishedExam.Save(run);
            Open(new Exam(run));
            stage.Until(() => run.IsAnnounced || TheMain.theMainObj.currentQuestion != null);
        }
        void Press(string name)
        {
            Runtime.Button? button = null;
            stage.Until(() => (button = stage.Root.All<Runtime.Button>(shownOnly: true).LastOrDefault(one => one.Name == name)) != null);
            button!.Press();
            stage.Frame(1);
        }
        Open(new Exam(exam, closes: null));
        stage.Until(() => stage.Find("ExamStart") != null);
        meanwhile?.Invoke();
        Press("ExamStart");
        stage.Until(() => TheMain.theMainObj.exercise.Run is ExamRun);
        ExamRun Run() => (ExamRun)TheMain.theMainObj.exercise.Run;
        if (prepared != null) GoOnWith(prepared(Run()));
        for (int position = 1; position <= Run().Count; position++)
        {
            stage.Frame(1);
            TheMain.theMainObj.Answer(right: prepared != null || Chance.Integer(0, 4) > 0);
            if (isCutOff && position == Questions / 2) GoOnWith(Run());
        }
        if (isCutOffAtEnd)
        {
            ExamController.TryToAnnounceAnswers(Run().Record(pupil: 0, grade: 0), Run().Key, _ => Run().IsAnnounced = true);
            stage.Until(() => Run().IsAnnounced);
            GoOnWith(Run());
        }
        else
        {
            Press("ExamHandIn");
            Press("ExamHandIn");
        }
        stage.Until(() => stage.Find("Finish") != null);
    }
}
