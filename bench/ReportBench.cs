using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

sealed class ReportBench : Measurement
{
    const double Limit = 1000,
        FileLimit = 5000;

    public override string Name => "reports";
    public override string What => "what each report asks the server for, in a school with 3,000 pupils and 500,000 practices";

    protected override void Measure(string[] options) => Read().GetAwaiter().GetResult();

    async Task Read()
    {
        using var folder = new SchoolFolder();
        await LargeSchool.Fill(folder);
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var rania = await Visitor.SignIn(server.Address, "rania");
        var huda = await Visitor.SignIn(server.Address, "huda");
        var exam = Visitor
            .Rows(await huda.Ask("GetExams", ("Accid", huda.Id)))
            .Where(row => row[3] == "4")
            .MaxBy(row => int.Parse(row[14]))![0];
        string[] summary = ["GetReportData", "GetStudentCountExam"];

        Task Exam(string what, params string[] scripts) =>
            Report(what, huda, [.. scripts.Select(script => (script, new[] { ("ExamID", exam) }))]);
        await Exam("an exam's summary", summary);
        await Exam("an exam's pupils", "ExamStudentsRapport");
        await Exam("an exam's statistics", [.. summary, "StudentsMark", "TryGetLessonsSkills"]);
        var skill = Visitor.Rows(await huda.Ask("TryGetLessonsSkills", ("ExamID", exam)))[0];
        await Report(
            "who has passed a skill",
            huda,
            ("GetStudentsStatusForSkill", [("ExamID", exam), ("SchoolID", "1"), ("DiffID", skill[4]), ("LessonName", skill[1])])
        );
        await Report(
            "a lesson, for a whole grade",
            rania,
            ("getChildrenslessons", [("lessonid", "211"), ("gradeid", "4"), ("parentid", rania.Id)])
        );
        (string, string)[] asReader = [("stdid", rania.Id), ("gardeid", "4"), ("unitid", "41")];
        await Report("units, with a whole grade's figures", rania, ("getunit", asReader));
        await Report("a unit's lessons, with the same", rania, ("getlesson-Custom", asReader));
        await Report(
            "the pupils of all classes, for the whole year",
            rania,
            ("getteacherstudentsinfo", [("parentid", rania.Id), ("startDate", "all"), ("endDate", "now")])
        );

        (string, string)[] year = [("SchoolID", "1"), ("StartDate", "all"), ("EndDate", "now")];
        Task School(string what, string byClass, string grade) =>
            Report(
                what,
                rania,
                ("GetSchoolDashboardReport", [.. year, ("ForClasses", byClass), ("isAllCategory", ""), ("ChoosedCategories", grade)])
            );
        await School("the school by grades", "0", "");
        await School("the classes of a grade", "1", "4");
        await Report(
            "who hasn't practised",
            rania,
            ("GetNotActiveStudentsReport", [.. year, ("Grade", "4"), ("Classid", "0"), ("IsByGrade", "1")])
        );
        foreach (var kind in new[] { PupilSections.Summary, PupilSections.Details })
            await Report(
                $"a pupil, {kind}",
                rania,
                ("GetStudentDashboardReport", [("StdID", "10000"), ("StartDate", "all"), ("EndDate", "now"), ("DataType", kind)])
            );
        await Report("the month for the workbook, over the whole year", rania, ("GetSchoolDashboardForExcelExport", year));
        // reports on the past count the pupils who were in the school then
        await Report(
            "the same, of a year that is over",
            rania,
            (
                "GetSchoolDashboardForExcelExport",
                [("SchoolID", "1"), ("StartDate", "all"), ("EndDate", Times.Day(DateTime.Today.AddDays(-60)))]
            )
        );

        var row = new[] { "Pupil", "4", "A", "12", "7.5", "-2", "2026-03-01" };
        Time(
            "all pupils written into a workbook",
            () =>
                SimpleExcelExporter.Export(
                    Path.Combine(folder.Path, "all.xlsx"),
                    [.. Enumerable.Repeat(row, LargeSchool.Pupils)],
                    specialReport: false
                ),
            limit: FileLimit
        );
    }

    /// <summary>A report's requests come one after the other. The first time counts, too: reports are rarely read twice.</summary>
    async Task Report(string what, Visitor reader, params (string Script, (string, string)[] Fields)[] requests)
    {
        reader.Waits.Clear();
        var rows = 0;
        foreach (var (script, fields) in requests)
            rows = Visitor.Rows(await reader.Timed(script, fields)).Count;
        Tell($"{what} ({rows} rows)", reader.Waits.Sum(), "ms", atMost: Limit);
    }
}
