/*
 * Checks the leaderboards and the level screen, within one week and across the change of weeks.
 * The first class uses the school's data as it finds it and looks at groups, filters and earlier
 * periods. The second has a clock of its own: its tests send practices, move the time by days and
 * then look at what the screens say about the new week and the one before. Some also write levels
 * or a stored preference directly, to reach a state that would take many weeks of practice.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class LeaderboardTests : CompetitionTest
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_and_teachers_can_open_every_leaderboard(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        SignInAndOpen("salma", AccountType.Pupil, Screens.Leaderboard);
        CheckScreen("leaderboard");
        // In each group the pupil's place is given twice, in her row of the list and in OwnEntry,
        // and both must agree. Single also makes sure that she is listed exactly once.
        foreach (var group in new[] { "Grade", "School", "Class" })
        {
            Click("LeadersOfMy" + group);
            var board = stage.Find<Leaderboard>()!;
            Assert.Equal(board.Entries.Single(entry => entry.IsOwn).Place, board.OwnEntry!.Place);
        }
        Click("LeadersOfMyCountry");
        CheckScreen("leaderboard-country");
        Click("LastWeek");
        CheckScreen("leaderboard-last-week");

        SignInAndOpen("huda", AccountType.Teacher, Screens.Leaderboard);
        CheckScreen("leaderboard-staff");
    }

    [AvaloniaFact]
    public void A_teacher_of_one_grade_can_see_the_leaders_of_this_grade_and_of_each_class()
    {
        Language.SetLanguage(false);
        // Leaves staff with classes of grade 4 alone. It has to run before the sign-in, so that
        // the screen loads the reduced choice.
        school.ExecuteSql("DELETE FROM staff_classes WHERE class_id IN (SELECT id FROM classes WHERE grade <> 4)");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Leaderboard);
        Click("LeadersOfGrade");
        Assert.All(stage.Find<Leaderboard>()!.Entries, entry => Assert.Contains("Grade 4", entry.Detail));
        Click("LeadersOfClass");
        var classDropdown = stage.Find<Dropdown>("choice")!;
        classDropdown.SelectedIndex = 1;
        // The old entries may stay until the new ones have loaded, so this waits instead of
        // asserting at once. The count is needed because All is true for an empty list, which
        // would end the wait too early.
        window.WaitUntil(() =>
            stage.Find<Leaderboard>()!.Entries is { Count: > 0 } entries
            && entries.All(entry => entry.Detail.Contains(classDropdown.Options[1]))
        );
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_can_open_their_level_earlier_weeks_and_the_result(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        SignInAndOpen("salma", AccountType.Pupil, Screens.Levels);
        CheckScreen("levels");
        Click("Pyramid");
        CheckScreen("levels-pyramid");
        Click("Close");
        Click("Period1");
        CheckScreen("levels-before");
        // Result is expected in the tree even when it is hidden; its screen is checked if this
        // earlier period offers it.
        if (FindShown("Level").Find("Result")!.Active)
        {
            Click("Result");
            CheckScreen("levels-result");
        }
    }
}

public sealed class NewWeekTests : CompetitionTest
{
    /// <summary>
    /// A Sunday at noon. The lambda given to School.Open reads this field at each call, so adding
    /// days to it moves the school into another week.
    /// </summary>
    DateTime now = new(2026, 12, 20, 12, 0, 0);

    public override async ValueTask InitializeAsync() => school = await School.Open(() => now);

    [AvaloniaFact]
    public void Every_pupil_who_uses_a_computer_first_sees_last_weeks_result_once()
    {
        Language.SetLanguage(false);
        string[] pupils = ["salma", "amal"];
        // Both pupils earn points and open the leaderboard in the first week, so each has a result
        // to see later and has already visited the screen once.
        foreach (var pupil in pupils)
        {
            school.SignIn(pupil);
            school.SendPracticeResult(10, 10);
            SignInAndOpen(pupil, AccountType.Pupil, Screens.Leaderboard);
        }
        now = now.AddDays(7);
        // Two pupils take turns on one computer. If it were remembered for the computer and not
        // for each pupil that the result has been seen, amal would miss hers after salma's visit.
        foreach (var pupil in pupils)
        {
            SignInAndOpen(pupil, AccountType.Pupil, Screens.PupilHome);
            Assert.Contains(FindShown("Level").FindAll<Text>(), text => text.Value == "No points yet this week");
            SignInAndOpen(pupil, AccountType.Pupil, Screens.Leaderboard);
            Assert.True(((Toggle)stage.Find("LastWeek")!).IsOn, pupil);
        }
        // On amal's second visit in the same week the board opens with the running week again.
        SignInAndOpen("amal", AccountType.Pupil, Screens.Leaderboard);
        Assert.True(((Toggle)stage.Find("ThisWeek")!).IsOn);
        Click("LastWeek");
        CheckScreen("celebrated");
        Click("Ok"); // closes the congratulations, which last week's first three see each time
    }

    [AvaloniaFact]
    public void A_new_week_does_not_tell_pupils_that_they_have_left_the_first_three()
    {
        school.SignIn("amal");
        // 90 right answers in three lessons put amal among the first three of this week.
        foreach (var lessonId in new[] { 211, 212, 213 })
            school.SendPracticeResult(30, 30, lessonId);
        SignInAndOpen("amal", AccountType.Pupil, Screens.PupilHome); // she sees that she is among the first three
        now = now.AddDays(7);
        // In the new week amal is fourth with 6 points, behind 9, 8 and 7, so she really is
        // outside the first three when the leaderboard opens.
        foreach (var (pupil, rightCount) in new[] { ("majd", 9), ("reem", 8), ("anas", 7), ("amal", 6) })
        {
            school.SignIn(pupil);
            school.SendPracticeResult(rightCount, questionCount: 10);
        }
        bool ReadsOfLostPlace()
        {
            // Opens the screen anew at each call, because the message depends on what is stored at
            // that moment. The search includes hidden texts.
            SignInAndOpen("amal", AccountType.Pupil, Screens.Leaderboard);
            return stage.Root.FindAll<Text>().Any(text => text.Value == Terms.Get("RankDownTitle"));
        }
        Assert.False(ReadsOfLostPlace());
        // stores that she was among the first three this week, as if the others had practised after her
        Preferences.Set(CurrentUser.PupilId + "_InTopThree", "1");
        // The counterpart to the check above: it shows that the message does appear when the
        // stored place belongs to this week, so its absence before wasn't due to a wrong search
        // text.
        Assert.True(ReadsOfLostPlace());
    }

    [AvaloniaFact]
    public void In_the_holidays_no_screen_says_that_a_pupil_will_lose_a_level()
    {
        Language.SetLanguage(false);
        school.SignIn("salma");
        school.SendPracticeResult(10, 10);
        // Puts every pupil of a school on level 7 in the running period, grouped by grade, so that
        // amal is a member of a level without having practised.
        school.ExecuteSql(
            """
            INSERT OR REPLACE INTO level_members (period_id, pupil_id, level_id, group_no)
                SELECT (SELECT id FROM periods WHERE runs), p.id, 7, p.grade FROM pupils p JOIN accounts a ON a.id = p.id WHERE a.school_id IS NOT NULL
            """
        );
        now = now.AddDays(7);
        school.SignIn("bilal"); // fewer than a tenth of the school's pupils practise in this week, so it counts as holidays
        school.SendPracticeResult(10, 10);
        SignInAndOpen("amal", AccountType.Pupil, Screens.PupilHome);
        // amal has no points in this week, and her standing must still have the colour of those
        // who stay.
        Assert.Equal(Levels.ColourOf(LevelStanding.Staying), ((Picture)FindShown("Standing")).Colour);
        SignInAndOpen("amal", AccountType.Pupil, Screens.Levels);
        Assert.DoesNotContain(stage.Find<Leaderboard>()!.Entries, entry => entry.Marker.Icon == "fall");
    }

    [AvaloniaFact]
    public void The_first_week_of_another_year_is_shown_with_its_year()
    {
        Language.SetLanguage(false);
        // The days add up: 20 December 2026, a week later 27 December, and 301 days after that 24
        // October 2027.
        foreach (var (days, rightCount) in new[] { (0, 10), (7, 9), (301, 8) })
        {
            now = now.AddDays(days);
            school.SignIn("amal");
            school.SendPracticeResult(rightCount, questionCount: 10);
        }
        SignInAndOpen("amal", AccountType.Pupil, Screens.Levels);
        CheckScreen("levels-years");
        // Of these three weeks, the one in the new year carries its year. TakeLast leaves out any
        // earlier weeks that the school's data brings along.
        Assert.Equal(
            ["20/12", "27/12", "24/10/2027"],
            FindShown("Jewels").FindAll<Text>().Select(text => text.Value).Where(text => text.Contains('/')).TakeLast(3)
        );
    }

    [AvaloniaTheory]
    [InlineData(true, "تدرّب، وكن الأول")]
    [InlineData(false, "be the first")]
    public void Only_the_running_week_invites_pupils_to_earn_the_first_points(bool isArabic, string invitation)
    {
        Language.SetLanguage(isArabic);
        now = now.AddDays(7);
        school.SignIn("salma"); // salma is in another class than amal, whose class has no points in either week
        school.SendPracticeResult(10, 10);
        now = now.AddDays(7);
        SignInAndOpen("amal", AccountType.Pupil, Screens.Leaderboard);
        // A local function and not a variable, since the texts have to be read again after each
        // change of week.
        bool ShowsInvitation() => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value.Contains(invitation));
        // Chooses the week explicitly, so the test doesn't depend on the one the screen opens
        // with.
        Click("ThisWeek");
        CheckScreen("nobody-yet");
        Assert.True(ShowsInvitation());
        Click("LastWeek");
        CheckScreen("nobody-then");
        Assert.Empty(stage.Find<Leaderboard>()!.Entries);
        // The board of the past week is just as empty, but its points can no longer be earned, so
        // the invitation must be gone.
        Assert.False(ShowsInvitation());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_best_pupil_of_the_highest_level_is_praised_although_nobody_can_rise(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        school.SignIn("salma");
        school.SendPracticeResult(30, 30);
        // Level 30 is the highest. It is set before the week ends, so that salma finishes the week
        // there as the best of her group.
        school.ExecuteSql("UPDATE level_members SET level_id = 30");
        now = now.AddDays(7);
        SignInAndOpen("salma", AccountType.Pupil, Screens.Levels);
        Assert.DoesNotContain(stage.Find<Leaderboard>()!.Entries, entry => entry.Marker.Icon == "rise");
        // Ordered by name, the last button belongs to the running period and the one before it,
        // ^2, to the week in which salma practised.
        Click(
            stage
                .Root.FindAll<Button>()
                .Where(button => button.Name.StartsWith("Period", StringComparison.Ordinal))
                .OrderBy(button => button.Name)
                .ElementAt(^2)
                .Name
        );
        Click("Result");
        CheckScreen("levels-kept");
        // The praise has to encourage her to keep her level, as there is none to rise to.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text =>
            text.Value.Contains(isArabic ? "فحافظ على تقدمك" : "keep it up")
        );
    }
}
