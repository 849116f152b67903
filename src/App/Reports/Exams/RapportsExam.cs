using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How an exam went on the whole, and the ways to its pupils and its statistics.</summary>
public sealed class RapportsExam : ExamReportScreen
{
    protected override string TitleTerm => "ExamReport";
    protected override string Home => Screens.Exams;

    protected override IEnumerable<SceneObject> PartsWith(SceneObject pupils) =>
        [pupils, SecondButton("Statistical report", () => Screens.Open(Screens.ExamStatistics))];

    protected override void Export() => RepportExport.ExportToCSV(Reported.Table("ExamReport"));
}
