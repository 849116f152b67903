/*
 * Shows the opening screen to newcomers and leads them into the demonstration or to the login. The
 * demonstration is switched on for each test by a static flag, which is switched off again at the
 * end so that it doesn't reach other tests. One test turns it off itself to act as a school's own
 * computer.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Somebody opens the program for the first time, and has never heard of it.</summary>
public sealed class OpeningTests() : SchoolScreens("opening")
{
    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        // The test for a school's own computers relies on this running before its body, because it
        // then sets the flag back to false.
        MainSceneGui.IsDemonstration = true;
    }

    public override ValueTask DisposeAsync()
    {
        MainSceneGui.IsDemonstration = false;
        return base.DisposeAsync();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Newcomers_see_what_the_program_can_do(bool arabic)
    {
        Speak(arabic);
        Start(Screens.Opening);
        Look("first");
        Click("SeeFeatures", "question");
        // Five presses go through the five pages, and the sixth, after the loop, comes round to
        // the question again.
        foreach (var page in new[] { "lessons", "exams", "points", "report", "guide" })
            Click("next", page);
        Click("next");
        Assert.True(stage.Find("question")!.Active);
        Click("LogIn");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        Click("info");
        Assert.Equal(Screens.Opening, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_schools_own_computers_begin_with_the_login_and_offer_no_demonstration()
    {
        MainSceneGui.IsDemonstration = false;
        Assert.False(MainSceneGui.IsForNewcomers);
        OpenLogin(arabic: false);
        Click("info", "at-a-school");
        Assert.DoesNotContain(stage.Root.All<Button>(shownOnly: true), button => button.Name == "LookAsPupil");
    }

    [AvaloniaTheory]
    [InlineData("LookAsPupil", Screens.PupilHome)]
    [InlineData("LookAsTeacher", Screens.TeacherHome)]
    [InlineData("LookAsParent", Screens.FamilyHome)]
    [InlineData("LookAsAdministrator", Screens.AdminHome)]
    public void A_press_leads_into_the_demonstration(string person, string home)
    {
        Assert.True(MainSceneGui.IsForNewcomers);
        Start(Screens.Opening);
        Click(person);
        window.Until(() => stage.SceneName == home);
        Settle();
        // The flag for the demonstration is still on here, so being a newcomer depends on more
        // than that flag: it ends once somebody has entered.
        Assert.False(MainSceneGui.IsForNewcomers);
        Start(Screens.Opening); // the login signs the remembered user in by itself
        window.Until(() => stage.SceneName == home);
    }
}
