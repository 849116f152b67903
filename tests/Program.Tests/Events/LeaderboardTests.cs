using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class LeaderboardTests : CompetitionTest
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_and_teachers_see_who_leads(bool arabic)
    {
        Language.Choose(arabic);
        Begin("salma", AccountType.Pupil, Screens.Leaderboard);
        Look("leaderboard");
        foreach (var among in new[] { "Grade", "School", "Class" })
        {
            Click("LeadersOfMy" + among);
            var board = stage.Find<Board>()!;
            Assert.Equal(board.Lines.Single(line => line.IsOwn).Place, board.Own!.Place);
        }
        Click("LeadersOfMyCountry");
        Look("leaderboard-country");
        Click("LastWeek");
        Look("leaderboard-last-week");

        Begin("huda", AccountType.Teacher, Screens.Leaderboard);
        Look("leaderboard-staff");
    }

    [AvaloniaFact]
    public void A_teacher_of_one_grade_sees_who_leads_in_it()
    {
        Language.Choose(false);
        school.Change("DELETE FROM staff_classes WHERE class_id IN (SELECT id FROM classes WHERE grade <> 4)");
        Begin("huda", AccountType.Teacher, Screens.Leaderboard);
        Click("LeadersOfGrade");
        Assert.All(stage.Find<Board>()!.Lines, line => Assert.Contains("Grade 4", line.Detail));
        Click("LeadersOfClass");
        var group = stage.Find<Dropdown>("choice")!;
        group.Index = 1;
        window.Until(() => stage.Find<Board>()!.Lines is { Count: > 0 } lines && lines.All(line => line.Detail.Contains(group.Options[1])));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_see_their_levels_and_who_rises(bool arabic)
    {
        Language.Choose(arabic);
        Begin("salma", AccountType.Pupil, Screens.Levels);
        Look("levels");
        Click("Pyramid");
        Look("levels-pyramid");
        Click("Close");
        Click("Period1");
        Look("levels-before");
        if (Shown("Level").Find("Result")!.Active)
        {
            Click("Result");
            Look("levels-result");
        }
    }
}

public sealed class NewWeekTests : CompetitionTest
{
    DateTime now = new(2026, 12, 20, 12, 0, 0);

    public override async ValueTask InitializeAsync() => school = await School.Open(() => now);

    [AvaloniaFact]
    public void Each_pupil_of_a_computer_hears_how_the_week_has_ended_and_begins_the_next_without_a_place()
    {
        Language.Choose(false);
        string[] pupils = ["salma", "amal"];
        foreach (var pupil in pupils)
        {
            school.SignIn(pupil);
            school.Practise(10, 10);
            Begin(pupil, AccountType.Pupil, Screens.Leaderboard);
        }
        now = now.AddDays(7);
        foreach (var pupil in pupils)
        {
            Begin(pupil, AccountType.Pupil, Screens.PupilHome);
            Assert.Contains(Shown("Level").All<Text>(), text => text.Value == "No points yet this week");
            Begin(pupil, AccountType.Pupil, Screens.Leaderboard);
            Assert.True(((Toggle)stage.Find("LastWeek")!).On, pupil);
        }
        Begin("amal", AccountType.Pupil, Screens.Leaderboard);
        Assert.True(((Toggle)stage.Find("ThisWeek")!).On);
        Click("LastWeek");
        Look("celebrated");
        Click("Ok"); // last week's first three are congratulated at each visit
    }

    [AvaloniaFact]
    public void Nobody_is_overtaken_by_a_new_week()
    {
        school.SignIn("amal");
        foreach (var lesson in new[] { 211, 212, 213 })
            school.Practise(30, 30, lesson);
        Begin("amal", AccountType.Pupil, Screens.PupilHome); // she sees that she is among the first three
        now = now.AddDays(7);
        foreach (var (pupil, right) in new[] { ("majd", 9), ("reem", 8), ("anas", 7), ("amal", 6) })
        {
            school.SignIn(pupil);
            school.Practise(right, of: 10);
        }
        bool HearsOfIt()
        {
            Begin("amal", AccountType.Pupil, Screens.Leaderboard);
            return stage.Root.All<Text>().Any(text => text.Value == Terms.Get("RankDownTitle"));
        }
        Assert.False(HearsOfIt());
        Preferences.Set(SignedIn.PupilId + "_InTopThree", "1"); // as if she had been among the first three this week, before the others practised
        Assert.True(HearsOfIt());
    }

    [AvaloniaFact]
    public void Nobody_reads_in_the_holidays_that_a_level_is_lost()
    {
        Language.Choose(false);
        school.SignIn("salma");
        school.Practise(10, 10);
        school.Change(
            """
            INSERT OR REPLACE INTO level_members (period_id, pupil_id, level_id, group_no)
                SELECT (SELECT id FROM periods WHERE runs), p.id, 7, p.grade FROM pupils p JOIN accounts a ON a.id = p.id WHERE a.school_id IS NOT NULL
            """
        );
        now = now.AddDays(7);
        school.SignIn("bilal"); // of another grade
        school.Practise(10, 10);
        Begin("amal", AccountType.Pupil, Screens.PupilHome);
        Assert.Equal(Levels.Colour(LevelStanding.Staying), ((Picture)Shown("Standing")).Colour);
        Begin("amal", AccountType.Pupil, Screens.Levels);
        Assert.DoesNotContain(stage.Find<Board>()!.Lines, line => line.Sign.Icon == "fall");
    }

    [AvaloniaFact]
    public void The_first_week_of_another_year_says_so()
    {
        Language.Choose(false);
        foreach (var (later, right) in new[] { (0, 10), (7, 9), (301, 8) })
        {
            now = now.AddDays(later);
            school.SignIn("amal");
            school.Practise(right, of: 10);
        }
        Begin("amal", AccountType.Pupil, Screens.Levels);
        Look("levels-years");
        Assert.Equal(
            ["20/12", "27/12", "24/10/2027"],
            Shown("Jewels").All<Text>().Select(text => text.Value).Where(text => text.Contains('/')).TakeLast(3)
        );
    }

    [AvaloniaTheory]
    [InlineData(true, "تدرّب، وكن الأول")]
    [InlineData(false, "be the first")]
    public void Only_a_week_that_runs_asks_for_the_first_points(bool arabic, string asks)
    {
        Language.Choose(arabic);
        now = now.AddDays(7);
        school.SignIn("salma"); // of another class
        school.Practise(10, 10);
        now = now.AddDays(7);
        Begin("amal", AccountType.Pupil, Screens.Leaderboard);
        bool Asks() => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value.Contains(asks));
        Click("ThisWeek");
        Look("nobody-yet");
        Assert.True(Asks());
        Click("LastWeek");
        Look("nobody-then");
        Assert.Empty(stage.Find<Board>()!.Lines);
        Assert.False(Asks());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_was_best_in_the_highest_level_is_praised_though_nobody_rises(bool arabic)
    {
        Language.Choose(arabic);
        school.SignIn("salma");
        school.Practise(30, 30);
        school.Change("UPDATE level_members SET level_id = 30");
        now = now.AddDays(7);
        Begin("salma", AccountType.Pupil, Screens.Levels);
        Assert.DoesNotContain(stage.Find<Board>()!.Lines, line => line.Sign.Icon == "rise");
        Click(
            stage
                .Root.All<Button>()
                .Where(button => button.Name.StartsWith("Period", StringComparison.Ordinal))
                .OrderBy(button => button.Name)
                .ElementAt(^2)
                .Name
        );
        Click("Result");
        Look("levels-kept");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(arabic ? "فحافظ على تقدمك" : "keep it up"));
    }
}
