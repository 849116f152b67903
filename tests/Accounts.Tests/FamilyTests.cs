using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Parents and their children, on the program's own screens and the real server.</summary>
public sealed class FamilyTests() : SchoolScreens("family")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_registers_and_adds_a_child_that_practises_under_its_password(bool arabic)
    {
        OpenLogin(arabic);
        Click("Register", "register");
        (Entry("newUsername").Value, Entry("newPassword").Value, Entry("email").Value) = ("mona", "secret", "mona@home.example");
        Click("AgreeToPolicy", "registration");
        Click("RegisterNow", "registered");
        Click("LogIn", "home");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
        Click("ManageChildren", "parents-password");
        (Entry("accountPassword").Value, Entry("newPassword").Value, Entry("newPasswordRepeat").Value) = ("1234", "big", "bag");
        Click("Save");
        Assert.Null(stage.Find<Listing<ChildRow>>());
        window.Type("big"); // replaces the repeated password, which is selected
        Click("Save", "wrong-account-password");
        Assert.Null(stage.Find<Listing<ChildRow>>());
        window.Type("secret");
        Click("Save", "children");
        var before = stage.Find<Listing<ChildRow>>()!.Items.Count;

        Click("Add", "new");
        Write("childName", "Zain");
        stage.Find<Dropdown>("grade")!.Index = 4;
        Write("childUsername", "Zain7");
        Click("SaveStu", "password-missing"); // a user name needs a password
        Write("childPassword", "أسد");
        Look("arabic-password");
        Write("childUsername", "salma");
        Click("SaveStu");
        Assert.Equal(
            Terms.Get("Error_StudentUsername_Already_Exist"),
            stage.Find<InputField>("childUsername")!.Need<CheckField>().GuiMessage!.Value
        );
        Write("childUsername", "Zain7");
        Click("SaveStu");
        Assert.Equal(before + 1, stage.Find<Listing<ChildRow>>()!.Items.Count);
        window.Click(stage.Root.All<ListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain").Find<SpecialButton>("menu")!);
        Settle();
        Click("Edit", "edit");
        Assert.Equal("", stage.Find<InputField>("childPassword")!.Value);
        Write("childName", "Zain M");
        Click("Students_Edit"); // the password stays

        Click("BackBtn");
        Click("Zain M");
        Write("childPassword", "tiger");
        Click("LetsGo", "wrong-password");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
        Write("childPassword", "أسد");
        Click("LetsGo", "child");
        Assert.Equal(Screens.ChildHome, stage.SceneName);
        window.PractiseFirstLesson();
        Settle();
        Look("lessons");
        var result = stage.Root.All<Button>(shownOnly: true).Single(button => button.Name == "Practices");
        Assert.InRange(result.Find<Text>()!.TextWidth, 1, result.Size.X - 20); // the result "10 of 10" fits its box
        Click("Practices", "answers"); // there is only one result, so it opens at once
        Press("3. ");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        Look("replay");
        Assert.True(TheMain.theMainObj.exercise is { IsReplay: true, Run.Position: 3 });
        window.Click(TheMain.theMainObj.quitButt);
        window.Until(() => stage.SceneName == Screens.Lessons);
        Settle();
        Click("CloseBtn"); // the list of answers is open again
        Click("BackBtn");
        Click("BackBtn");
        window.Pass(2); // the points count up slowly
        Assert.Equal("10", stage.Find<BadgeInfoMgr>()!.points.Value);
        window.Click(stage.Find("Level")!); // ten points are enough for the first level
        Settle();
        Look("level");
        Assert.Equal("Zain M", stage.Find<Board>()!.Own?.Name);
        Click("BackBtn");
        Click("BackBtn");
        Assert.Equal((Screens.FamilyHome, false), (stage.SceneName, SignedIn.IsAtChildsHome));

        Click("ManageChildren");
        Write("pass", "small");
        Click("Enter", "wrong-parents-password");
        window.Type("big");
        Click("Enter");
        window.Click(stage.Root.All<ListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain M").Find<SpecialButton>("menu")!);
        Settle();
        Click("Delete", "delete");
        Click("Delete");
        Assert.Equal(before, stage.Find<Listing<ChildRow>>()!.Items.Count);
    }

    [AvaloniaFact]
    public void A_name_in_eastern_digits_is_the_same_on_every_keyboard()
    {
        OpenLogin(arabic: true);
        Click("Register");
        window.Type(Entry("newUsername"), "منى٧");
        Assert.Equal("منى7", Entry("newUsername").Value);
    }

    /// <summary>Its father has removed the password at his own computer.</summary>
    [AvaloniaFact]
    public void A_child_that_needs_no_password_any_more_comes_in()
    {
        Open("ali", AccountType.Family, Screens.FamilyHome);
        school.Change("UPDATE accounts SET password_hash = NULL WHERE display_name = 'سامي'");
        Press("سامي");
        Click("LetsGo");
        Assert.Equal(Screens.ChildHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_new_user_name_stands_among_the_saved_accounts_also_without_a_password()
    {
        school.Change("UPDATE accounts SET internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(arabic: false);
        Click("RememberMe");
        (Entry("username").Value, Entry("password").Value) = ("ali", "1234");
        Click("LogIn");
        Click("ManageChildren");
        Write("pass", "1234");
        Click("Enter");
        Click("AccountSettings");
        Write("username", "ali2");
        Click("SaveEdit");
        Assert.Equal(("ali2", ""), LocalLoginManager.LoadLogins().Select(login => (login.userName, login.password)).Single());
    }

    [AvaloniaFact]
    public void Pressing_reports_and_back_at_the_same_time_keeps_the_child_signed_in()
    {
        Open("ali", AccountType.Family, Screens.FamilyHome);
        Press("سامي");
        Write("childPassword", "1234");
        Click("LetsGo");
        stage.Find<Button>("Reports")!.Press();
        stage.Find<Button>("BackBtn")!.Press();
        Settle();
        Click("BackBtn");
        Assert.Equal((Screens.ChildHome, "سامي"), (stage.SceneName, SignedIn.Pupil.Name));
        Click("BackBtn");
        Assert.Equal((Screens.FamilyHome, ""), (stage.SceneName, SignedIn.Pupil.Name));
    }
}
