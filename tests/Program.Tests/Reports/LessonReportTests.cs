/*
 * Follows a teacher in one continuous session from the lessons of a unit to the report on one
 * lesson's pupils, then on to single pupils' practices and to the preparation report. The expected
 * figures are worked out from the rows that the report itself lists, and compared with the texts
 * of the lesson list and with the report's own buttons. Each step needs the screen that the step
 * before it has left open, so the steps can't change places.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher opens the report on how the pupils did in a lesson.</summary>
public sealed class LessonReportTests() : SchoolScreenTest("lesson-report")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_lesson_list_and_the_report_agree_and_lead_to_each_pupils_practices(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome, isArabic);
        ClickButton("Lessons");
        ClickButton("grade4");
        ScrollToAndClick(
            stage.Root.FindAll<Button>(shownOnly: true).First(button => button.Name.StartsWith("Unit", StringComparison.Ordinal))
        );
        WaitUntilIdle();
        CheckScreen("lessons");
        // The lesson's texts are taken from the parent of the third button with this name, and
        // before the click, because the click leads away from the lesson list.
        var reportButton = stage.Root.FindAll<Button>(shownOnly: true).Where(button => button.Name == "Pupils").ElementAt(2);
        List<string> lessonTexts = [.. reportButton.Parent!.FindAll<Text>().Select(text => text.Value)];
        window.Click(reportButton);
        WaitUntilIdle();
        CheckScreen("pupils");

        var list = FindList<LessonPupilRow>();
        // OfType drops the pupils whose mark is null, so marks.Count can be smaller than the
        // number of pupils in the list.
        var marks = list.Items.Select(pupil => pupil.Mark).OfType<int>().ToList();
        Assert.Contains(Terms.Format("PupilsPractised", $"{marks.Count}", $"{list.Items.Count}"), lessonTexts);
        // The lesson list gives the average times ten and without decimals, while the report gives
        // it unscaled: marks of 6 and 9 average 7.5, which is 75 here.
        Assert.Contains(Terms.Format("UnitAverage", $"{marks.Average() * 10:0}"), lessonTexts);
        string ReadFigure(string name) => stage.Find<Button>(name)!.Find<Text>("value")!.Value;
        Assert.Equal(
            ($"{marks.Count}", Statistics.FormatRounded(marks.Average()), $"{marks.Max()}", $"{marks.Min()}"),
            (ReadFigure("HavePractised"), ReadFigure("AverageMark"), ReadFigure("HighestMark"), ReadFigure("LowestMark"))
        );
        ClickButton("HighestMark", "highest");
        window.Click(stage.Root.FindAll<SearchableListRow<LessonPupilRow>>(shownOnly: true).Last()); // opens the practices of a pupil in this list
        WaitUntilIdle();
        Assert.NotNull(stage.Root.FindAll<SearchableList<PracticeRow>>(shownOnly: true).LastOrDefault());
        ClickButton("CloseBtn");
        ClickButton("CloseBtn");
        ClickButton("ExportButton", "saved");
        ClickButton("Ok");
        // The pupil must have practised, or there would be no practices to show.
        window.Click(FindRow<LessonPupilRow>(list.Items.First(pupil => pupil.HasPractised).Name));
        WaitUntilIdle();
        CheckScreen("practices");
        GoBackTo(Screens.Lessons);

        ClickButton("Pupils"); // the last button with this name opens the report on the questions on the whole unit
        GoBackTo(Screens.Lessons);
        window.Click(stage.Root.FindAll<Button>(shownOnly: true).First(button => button.Name == "Pupils"));
        WaitUntilIdle();
        Assert.Equal(Screens.PreparationReport, stage.SceneName);
        CheckScreen("preparation");
        Assert.StartsWith(LessonGui.unitName, stage.Find("Header")!.Find<Text>()!.Value);
        window.Click(FindRow<LessonPupilRow>(FindList<LessonPupilRow>().Items[0].Name));
        WaitUntilIdle();
        CheckScreen("nothing-yet");
    }
}
