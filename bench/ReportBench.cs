/*
 * Times the requests behind a school's reports against a server with a large school's data.
 * MeasureReports signs in two accounts, picks an exam and a skill from the server's own replies,
 * and hands one report after another to MeasureReport, which sends the requests in turn and
 * compares their summed time with a limit. Last, it times the writing of a workbook, which sends
 * no request.
 */
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

sealed class ReportBench : Measurement
{
    /// <summary>
    /// The first limit holds for the requests of one report together, the second for writing the
    /// workbook.
    /// </summary>
    const double ReportLimitMilliseconds = 1000,
        FileLimitMilliseconds = 5000;

    public override string Name => "reports";
    public override string Description => "what each report asks the server for, in a school with 3,000 pupils and 500,000 practices";

    /// <summary>
    /// Measure is synchronous, so this blocks until the measurements are done, and passes on an
    /// exception as it was thrown.
    /// </summary>
    protected override void Measure(string[] options) => MeasureReports().GetAwaiter().GetResult();

    async Task MeasureReports()
    {
        // Disposal runs in reverse order, so the server is stopped before its folder is disposed.
        using var folder = new SchoolFolder();
        await LargeSchool.CreateIn(folder);
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var rania = await ServerClient.SignIn(server.Address, "rania");
        var huda = await ServerClient.SignIn(server.Address, "huda");
        // the exam of grade 4 that most pupils have taken: column 0 holds the id, 3 the grade, and 14 how many pupils have taken it
        var examId = ServerClient
            .ParseRows(await huda.Send("GetExams", ("Accid", huda.Id)))
            .Where(row => row[3] == "4")
            .MaxBy(row => int.Parse(row[14]))![0];
        // The statistics report below asks for these two as well, so its figure covers four
        // requests.
        string[] summaryScripts = ["GetReportData", "GetStudentCountExam"];

        // These scripts are sent with ExamID alone, so a script's name is enough to describe a
        // request.
        Task MeasureExamReport(string label, params string[] scripts) =>
            MeasureReport(label, huda, [.. scripts.Select(script => (script, new[] { ("ExamID", examId) }))]);
        await MeasureExamReport("an exam's summary", summaryScripts);
        await MeasureExamReport("an exam's pupils", "ExamStudentsRapport");
        await MeasureExamReport("an exam's statistics", [.. summaryScripts, "StudentsMark", "TryGetLessonsSkills"]);
        // column 1 holds the key of the lesson's name, and column 4 the id of the difficulty
        var skill = ServerClient.ParseRows(await huda.Send("TryGetLessonsSkills", ("ExamID", examId)))[0];
        await MeasureReport(
            "who has passed a skill",
            huda,
            ("GetStudentsStatusForSkill", [("ExamID", examId), ("SchoolID", "1"), ("DiffID", skill[4]), ("LessonName", skill[1])])
        );
        await MeasureReport(
            "a lesson, for a whole grade",
            rania,
            ("getChildrenslessons", [("lessonid", "211"), ("gradeid", "4"), ("parentid", rania.Id)])
        );
        (string, string)[] curriculumFields = [("stdid", rania.Id), ("gardeid", "4"), ("unitid", "41")];
        // The field name gardeid goes to the server as it stands, so correcting its spelling would
        // change the request.
        await MeasureReport("units, with a whole grade's figures", rania, ("getunit", curriculumFields));
        await MeasureReport("a unit's lessons, with the same", rania, ("getlesson-Custom", curriculumFields));
        await MeasureReport(
            "the pupils of all classes, for the whole year",
            rania,
            ("getteacherstudentsinfo", [("parentid", rania.Id), ("startDate", "all"), ("endDate", "now")])
        );

        (string, string)[] wholeYear = [("SchoolID", "1"), ("StartDate", "all"), ("EndDate", "now")];
        // With byClass "0" and no grade, the report covers the grades; with "1" and grade "4", the
        // classes of grade 4.
        Task MeasureSchoolReport(string label, string byClass, string grade) =>
            MeasureReport(
                label,
                rania,
                ("GetSchoolDashboardReport", [.. wholeYear, ("ForClasses", byClass), ("isAllCategory", ""), ("ChoosedCategories", grade)])
            );
        await MeasureSchoolReport("the school by grades", "0", "");
        await MeasureSchoolReport("the classes of a grade", "1", "4");
        await MeasureReport(
            "who hasn't practised",
            rania,
            ("GetNotActiveStudentsReport", [.. wholeYear, ("Grade", "4"), ("Classid", "0"), ("IsByGrade", "1")])
        );
        // The sections are requested and judged separately, so each has the whole limit to itself.
        foreach (var section in new[] { PupilDashboardSections.SummaryRequest, PupilDashboardSections.DetailsRequest })
            await MeasureReport(
                $"a pupil, {section}",
                rania,
                ("GetStudentDashboardReport", [("StdID", "10000"), ("StartDate", "all"), ("EndDate", "now"), ("DataType", section)])
            );
        await MeasureReport("the month for the workbook, over the whole year", rania, ("GetSchoolDashboardForExcelExport", wholeYear));
        // a report on the past counts the pupils who were in the school at that time
        await MeasureReport(
            "the same, of a year that is over",
            rania,
            (
                "GetSchoolDashboardForExcelExport",
                [("SchoolID", "1"), ("StartDate", "all"), ("EndDate", Times.FormatDay(DateTime.Today.AddDays(-60)))]
            )
        );

        // The same array is repeated for the number of pupils, so making the rows adds little to
        // the time of writing them.
        var row = new[] { "Pupil", "4", "A", "12", "7.5", "-2", "2026-03-01" };
        MeasureTime(
            "all pupils written into a workbook",
            () =>
                SimpleExcelExporter.Export(
                    Path.Combine(folder.Path, "all.xlsx"),
                    [.. Enumerable.Repeat(row, LargeSchool.PupilCount)],
                    specialReport: false
                ),
            limitMilliseconds: FileLimitMilliseconds
        );
    }

    /// <summary>Measures a report's requests, one after the other. There is no warm-up, because a report is rarely read twice.</summary>
    async Task MeasureReport(string label, ServerClient reader, params (string Script, (string, string)[] Fields)[] requests)
    {
        // The reader serves several reports, and its earlier times would otherwise be added to
        // this one.
        reader.ResponseTimes.Clear();
        // Overwritten by each request, so the count printed is that of the last reply.
        var rowCount = 0;
        foreach (var (script, fields) in requests)
            rowCount = ServerClient.ParseRows(await reader.SendTimed(script, fields)).Count;
        // Two requests of 200 and 300 ms count as 500 ms against the limit of 1000.
        PrintResult($"{label} ({rowCount} rows)", reader.ResponseTimes.Sum(), "ms", atMost: ReportLimitMilliseconds);
    }
}
