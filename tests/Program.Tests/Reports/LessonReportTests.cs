using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher opens the report on how the pupils did in a lesson.</summary>
public sealed class LessonReportTests() : SchoolScreens("lesson-report")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void From_a_lesson_to_the_answers_of_a_pupil(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome, arabic);
        Click("Lessons");
        Click("grade4");
        ClickOn(stage.Root.All<Button>(shownOnly: true).First(button => button.Name.StartsWith("Unit", StringComparison.Ordinal)));
        Settle();
        Look("lessons");
        var report = stage.Root.All<Button>(shownOnly: true).Where(button => button.Name == "Pupils").ElementAt(2);
        List<string> said = [.. report.Parent!.All<Text>().Select(text => text.Value)];
        window.Click(report);
        Settle();
        Look("pupils");

        var list = List<LessonPupilRow>();
        var marks = list.Items.Select(pupil => pupil.Mark).OfType<int>().ToList();
        Assert.Contains(Terms.Filled("PupilsPractised", $"{marks.Count}", $"{list.Items.Count}"), said);
        Assert.Contains(Terms.Filled("UnitAverage", $"{marks.Average() * 10:0}"), said);
        string Figure(string name) => stage.Find<Button>(name)!.Find<Text>("value")!.Value;
        Assert.Equal(
            ($"{marks.Count}", Statistics.Rounded(marks.Average()), $"{marks.Max()}", $"{marks.Min()}"),
            (Figure("HavePractised"), Figure("AverageMark"), Figure("HighestMark"), Figure("LowestMark"))
        );
        Click("HighestMark", "highest");
        window.Click(stage.Root.All<ListRow<LessonPupilRow>>(shownOnly: true).Last()); // opens the practices of a pupil in this list
        Settle();
        Assert.NotNull(stage.Root.All<Listing<PracticeRow>>(shownOnly: true).LastOrDefault());
        Click("CloseBtn");
        Click("CloseBtn");
        Click("ExportButton", "saved");
        Click("Ok");
        window.Click(Row<LessonPupilRow>(list.Items.First(pupil => pupil.HasPractised).Name));
        Settle();
        Look("practices");
        ComeBackTo(Screens.Lessons);

        Click("Pupils"); // the last of these buttons belongs to the questions on the whole unit
        ComeBackTo(Screens.Lessons);
        window.Click(stage.Root.All<Button>(shownOnly: true).First(button => button.Name == "Pupils"));
        Settle();
        Assert.Equal(Screens.PreparationReport, stage.SceneName);
        Look("preparation");
        Assert.StartsWith(LessonGui.unitName, stage.Find("Header")!.Find<Text>()!.Value);
        window.Click(Row<LessonPupilRow>(List<LessonPupilRow>().Items[0].Name));
        Settle();
        Look("nothing-yet");
    }
}
