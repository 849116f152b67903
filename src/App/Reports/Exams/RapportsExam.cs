using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>How an exam went on the whole, and the ways to its pupils and its statistics.</summary>
public sealed class RapportsExam : ExamReportScreen
{
    public const string Scene = "ExamReportScene";

    protected override string TitleTerm => "ExamReport";
    protected override string Home => Exams.Scene;
    protected override IEnumerable<SceneObject> Parts => [SecondButton("Statistical report", () => Transition.LoadLevel(StatisticalReportExam.Scene))];
    protected override void Export() => RepportExport.ExportToCSV(Reported.Table());
}
