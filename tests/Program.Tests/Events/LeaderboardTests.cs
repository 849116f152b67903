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
        Click("LeadersOfMyCountry");
        Look("leaderboard-country");
        Click("LastWeek");
        Look("leaderboard-last-week");

        Begin("huda", AccountType.Teacher, Screens.Leaderboard);
        Look("leaderboard-staff");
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
        if (Shown("Level").Find("Result")!.Active) { Click("Result"); Look("levels-result"); }
    }
}
