/*
 * Checks what newcomers are offered before they sign in, and how that changes at a school or after
 * a demonstration sign-in. MainSceneGui.IsDemonstration is static, so it is switched on before
 * each test and off afterwards, or it would leak into other tests. The tests then start the
 * program at a scene or at the login and follow its buttons.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Somebody who has never heard of the program opens it for the first time.</summary>
public sealed class FirstStartTests() : SchoolScreenTest("opening")
{
    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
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
    public void Newcomers_see_what_the_program_can_do(bool isArabic)
    {
        SetLanguage(isArabic);
        StartProgramAt(Screens.Start);
        CheckScreen("first");
        ClickButton("SeeFeatures", "question");
        // Five presses of "next" lead through five pictures, and a sixth comes back to the
        // question.
        foreach (var pictureName in new[] { "lessons", "exams", "points", "report", "guide" })
            ClickButton("next", pictureName);
        ClickButton("next");
        Assert.True(stage.Find("question")!.Active);
        ClickButton("LogIn");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        ClickButton("info");
        Assert.Equal(Screens.Start, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_schools_own_computers_begin_with_the_login_and_offer_no_demonstration()
    {
        // Undoes what InitializeAsync has switched on; without it, IsForNewcomers is false even
        // before anyone signs in.
        MainSceneGui.IsDemonstration = false;
        Assert.False(MainSceneGui.IsForNewcomers);
        OpenLogin(isArabic: false);
        ClickButton("info", "at-a-school");
        Assert.DoesNotContain(stage.Root.FindAll<Button>(shownOnly: true), button => button.Name == "LookAsPupil");
    }

    [AvaloniaTheory]
    [InlineData("LookAsPupil", Screens.PupilHome)]
    [InlineData("LookAsTeacher", Screens.TeacherHome)]
    [InlineData("LookAsParent", Screens.FamilyHome)]
    [InlineData("LookAsAdministrator", Screens.AdminHome)]
    public void One_press_signs_newcomers_in_to_the_demonstration(string buttonName, string homeScene)
    {
        Assert.True(MainSceneGui.IsForNewcomers);
        StartProgramAt(Screens.Start);
        ClickButton(buttonName);
        window.WaitUntil(() => stage.SceneName == homeScene);
        WaitUntilIdle();
        // Being a newcomer ends with the sign-in, although IsDemonstration is still on.
        Assert.False(MainSceneGui.IsForNewcomers);
        StartProgramAt(Screens.Start); // the login signs the remembered user in by itself
        window.WaitUntil(() => stage.SceneName == homeScene);
    }
}
