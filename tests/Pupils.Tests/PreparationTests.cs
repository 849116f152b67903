/*
 * Follows the preparation for lessons from both sides: a pupil prepares and sees the count of the
 * unit grow, a teacher opens the report of who is ready, and a pupil visits a unit whose lessons
 * are closed. The base class gives the school, the stage, the window and the sign-in, and the
 * helpers at the end find rows by the start of their names. The position of a row in the list
 * matters to them: the first one carries the unit's count, and the last one is no single lesson.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Pupils prepare for the next lessons, and teachers see who is ready.</summary>
public sealed class PreparationTests() : SchoolScreenTest("prepare")
{
    [AvaloniaFact]
    public void Preparing_for_a_lesson_also_counts_in_the_preparation_for_its_unit()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome);
        ClickButton("Practise");
        window.Click(FindButtons("Unit").First(unitButton => unitButton.Interactable));
        WaitUntilIdle();
        // The count starts at 0, so any number above it later comes from this practice. A first
        // row without a "Practices" button also counts as 0, and a text such as "12/15" gives 12.
        Assert.Equal(0, RightAnswersForUnit);
        OpenPreparationForLesson();
        ClickButton("StartPreparing");
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        // The number of questions is not fixed here. The loop answers until the results offer the
        // "PractiseAgain" button, and the two seconds let the next question or the results appear.
        while (stage.Find("PractiseAgain") == null)
        {
            window.AnswerQuestion(TheMain.theMainObj, isRight: true);
            window.RunFor(2);
        }
        WaitUntilIdle();
        ClickButton("Finish");
        window.WaitUntil(() => stage.SceneName == Screens.Lessons);
        WaitUntilIdle();
        Assert.True(RightAnswersForUnit > 0, window.SaveFailurePicture("forgotten"));
        CheckScreen("skills");
        stage.Find("Tabs")!.GetRequired<ToggleGroup>().SelectedIndex = 1; // the second tab lists the practices with which the pupil has prepared for the lesson
        WaitUntilIdle();
        CheckScreen("practices");
        // The row's type is generic, and its argument does not matter here, so it is known by its
        // runtime name, in which "`1" stands for one type parameter.
        Assert.Contains(stage.Root.FindAll<Button>(shownOnly: true), row =>
            row.GetType() is { IsGenericType: true, Name: "SearchableListRow`1" }
        );
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Teachers_see_who_is_ready_for_a_lesson(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome, isArabic);
        // The order counts, because the button of the grade is on the screen that "Lessons" opens.
        foreach (var name in new[] { "Lessons", "grade4" })
            ClickButton(name);
        window.Click(FindButtons("Unit").First(unitButton => unitButton.Interactable));
        WaitUntilIdle();
        CheckScreen("teacher");
        OpenPreparationForLesson();
        CheckScreen("one-lesson");
        ClickButton("WhoIsReady", "who");
        Assert.Equal(Screens.PreparationReport, stage.SceneName);
        Assert.NotEmpty(FindList<LessonPupilRow>().Items);
    }

    /// <summary>Pupils can still look at their results in closed lessons.</summary>
    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Pupils_still_see_their_results_in_closed_lessons_but_cannot_practise_the_unit(bool isArabic)
    {
        // Closes the lessons of unit 401 that have kind 0, for school 1 and in the name of the
        // teacher huda. It runs before the sign-in, so the screens load the closed state from the
        // start.
        school.ExecuteSql(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, l.id, (SELECT id FROM accounts WHERE username = 'huda') FROM lessons l WHERE l.unit_id = 401 AND l.kind = 0"
        );
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic);
        ClickButton("Practise");
        // The "Play" sign marks where a pupil can go on, so a unit with closed lessons must not
        // have it.
        Assert.Null(FindButtons("Unit401").First().Find("Play"));
        window.Click(FindButtons("Unit401").First());
        WaitUntilIdle();
        CheckScreen("closed");
        // The first row must still open, while the last one, which is about the whole unit, must
        // not.
        Assert.Equal([true, false], new[] { FindButtons("Lesson").First(), FindButtons("Lesson").Last() }.Select(row => row.Interactable));
        ClickButton("Practices", "closed-practices");
        Assert.NotNull(stage.Find("CloseBtn"));
    }

    /// <summary>Opens the preparation for a single lesson. The last row is skipped, because it is about the whole unit.</summary>
    void OpenPreparationForLesson()
    {
        // Takes the last lesson that offers a preparation. If rows A, B, C and D are shown and A,
        // B and D have a "Prepare" button, D is skipped and B is chosen.
        ScrollToAndClick(FindButtons("Lesson").SkipLast(1).Last(row => row.Find("Prepare") != null).Find<Button>("Prepare")!);
        WaitUntilIdle();
    }

    /// <summary>The right answers in the preparation for the whole unit, which is the first row.</summary>
    int RightAnswersForUnit =>
        FindButtons("Lesson").First().Find<Button>("Practices")?.Find<Text>()!.Value.Split('/')[0] is { } rightCount
            ? int.Parse(rightCount, NumberText.Culture)
            : 0;

    /// <summary>
    /// The query is lazy and looks through the stage each time it is enumerated, so it reflects the
    /// screen of that moment. "Unit" finds the rows of all units, and "Unit401" narrows it to one.
    /// </summary>
    IEnumerable<Button> FindButtons(string namePrefix) =>
        stage.Root.FindAll<Button>(shownOnly: true).Where(row => row.Name.StartsWith(namePrefix, StringComparison.Ordinal));
}
