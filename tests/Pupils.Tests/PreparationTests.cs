using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Pupils prepare for the next lessons, and teachers see who is ready.</summary>
public sealed class PreparationTests() : SchoolScreens("prepare")
{
    [AvaloniaFact]
    public void Getting_ready_for_one_lesson_is_remembered_there_and_for_the_unit()
    {
        Open("salma", AccountType.Pupil, Screens.PupilHome);
        Click("Practise");
        window.Click(Rows("Unit").First(unit => unit.Interactable));
        Settle();
        Assert.Equal(0, PreparedRight);
        PrepareForLesson();
        Click("StartPreparing");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        while (stage.Find("PractiseAgain") == null)
        {
            window.Answer(TheMain.theMainObj, right: true);
            window.Pass(2);
        }
        Settle();
        Click("Finish");
        window.Until(() => stage.SceneName == Screens.Lessons);
        Settle();
        Assert.True(PreparedRight > 0, window.Proof("forgotten"));
        Look("skills");
        stage.Find("Tabs")!.Need<ToggleGroup>().ChosenIndex = 1; // the lesson's own practices
        Settle();
        Look("practices");
        Assert.Contains(stage.Root.All<Button>(shownOnly: true), row => row.GetType() is { IsGenericType: true, Name: "ListRow`1" });
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Teachers_see_who_is_ready_for_a_lesson(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome, arabic);
        foreach (var name in new[] { "Lessons", "grade4" })
            Click(name);
        window.Click(Rows("Unit").First(unit => unit.Interactable));
        Settle();
        Look("teacher");
        PrepareForLesson();
        Look("one-lesson");
        Click("WhoIsReady", "who");
        Assert.Equal(Screens.PreparationReport, stage.SceneName);
        Assert.NotEmpty(List<LessonPupilRow>().Items);
    }

    /// <summary>Pupils can still look at their results in closed lessons.</summary>
    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Closed_lessons_keep_their_results_and_close_the_questions_of_their_unit(bool arabic)
    {
        school.Change(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, l.id, (SELECT id FROM accounts WHERE username = 'huda') FROM lessons l WHERE l.unit_id = 401 AND l.kind = 0"
        );
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic);
        Click("Practise");
        Assert.Null(Rows("Unit401").First().Find("Play"));
        window.Click(Rows("Unit401").First());
        Settle();
        Look("closed");
        Assert.Equal([true, false], new[] { Rows("Lesson").First(), Rows("Lesson").Last() }.Select(row => row.Interactable));
        Click("Practices", "closed-practices");
        Assert.NotNull(stage.Find("CloseBtn"));
    }

    /// <summary>Opens the preparation for a single lesson. The last row is skipped, because it is about the whole unit.</summary>
    void PrepareForLesson()
    {
        ClickOn(Rows("Lesson").SkipLast(1).Last(row => row.Find("Prepare") != null).Find<Button>("Prepare")!);
        Settle();
    }

    /// <summary>The right answers in the preparation for the whole unit, which is the first row.</summary>
    int PreparedRight =>
        Rows("Lesson").First().Find<Button>("Practices")?.Find<Text>()!.Value.Split('/')[0] is { } right
            ? int.Parse(right, NumberText.Culture)
            : 0;

    IEnumerable<Button> Rows(string beginning) =>
        stage.Root.All<Button>(shownOnly: true).Where(row => row.Name.StartsWith(beginning, StringComparison.Ordinal));
}
