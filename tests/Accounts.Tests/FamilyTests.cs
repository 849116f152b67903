/*
 * Drives family stories through the program's screens: registering, choosing the parents'
 * password, adding, renaming and deleting a child, and changing between parent and child. Each
 * test opens the login or signs in with inherited helpers, presses buttons by name, and then reads
 * the scene, the lists or CurrentUser. Some starting states are written straight into the school's
 * database with SQL. The steps of a test build on each other, so names, passwords and counts from
 * its beginning are needed again near its end.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Parents and their children, on the program's own screens and the real server.</summary>
public sealed class FamilyTests() : SchoolScreenTest("family")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_registers_and_adds_a_child_that_signs_in_and_practises(bool isArabic)
    {
        OpenLogin(isArabic);
        ClickButton("Register", "register");
        (FindField("newUsername").Value, FindField("newPassword").Value, FindField("email").Value) = (
            "mona",
            "our secret",
            "mona@home.example"
        );
        ClickButton("AgreeToPolicy", "registration");
        ClickButton("RegisterNow", "registered");
        ClickButton("LogIn", "home");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
        // This form is saved three times. At first "big" and "bag" differ; then the repetition is
        // right, but "1234" is not the account's password, which is "our secret"; only the third
        // attempt reaches the children. The missing list shows that the first two were refused.
        ClickButton("ManageChildren", "parents-password");
        (FindField("accountPassword").Value, FindField("newPassword").Value, FindField("newPasswordRepeat").Value) = ("1234", "big", "bag");
        ClickButton("Save");
        Assert.Null(stage.Find<SearchableList<ChildRow>>());
        window.Type("big"); // replaces the repeated password, which is selected
        ClickButton("Save", "wrong-account-password");
        Assert.Null(stage.Find<SearchableList<ChildRow>>());
        window.Type("our secret");
        ClickButton("Save", "children");
        // Counted before the child is added, so that the checks after adding (one more) and after
        // deleting (the same again) hold whatever children the list starts with.
        var childCountBefore = stage.Find<SearchableList<ChildRow>>()!.Items.Count;

        ClickButton("Add", "new");
        EnterText("childName", "Zain");
        stage.Find<Dropdown>("grade")!.SelectedIndex = 4;
        EnterText("childUsername", "Zain7");
        ClickButton("SaveStu", "password-missing"); // a user name needs a password
        EnterText("childPassword", "أسد");
        CheckScreen("arabic-password");
        // The name salma is already taken, so saving must fail with a message at this very field.
        // The form stays open with its other entries, and only the user name has to be corrected.
        EnterText("childUsername", "salma");
        ClickButton("SaveStu");
        Assert.Equal(
            Terms.Get("Error_StudentUsername_Already_Exist"),
            stage.Find<InputField>("childUsername")!.GetRequired<CheckField>().GuiMessage!.Value
        );
        EnterText("childUsername", "Zain7");
        ClickButton("SaveStu");
        Assert.Equal(childCountBefore + 1, stage.Find<SearchableList<ChildRow>>()!.Items.Count);
        window.Click(
            stage.Root.FindAll<SearchableListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain").Find<SpecialButton>("menu")!
        );
        WaitUntilIdle();
        ClickButton("Edit", "edit");
        Assert.Equal("", stage.Find<InputField>("childPassword")!.Value);
        EnterText("childName", "Zain M");
        ClickButton("Students_Edit"); // the empty password field leaves the password as it is

        ClickButton("BackBtn");
        // Signing in under the new name tests the edit above: "tiger" is refused and the first
        // password still works, so saving with an empty password field has not cleared it.
        ClickButton("Zain M");
        EnterText("childPassword", "tiger");
        ClickButton("LetsGo", "wrong-password");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
        EnterText("childPassword", "أسد");
        ClickButton("LetsGo", "child");
        Assert.Equal(Screens.ChildHome, stage.SceneName);
        window.PractiseFirstLesson();
        WaitUntilIdle();
        CheckScreen("lessons");
        var resultButton = stage.Root.FindAll<Button>(shownOnly: true).Single(button => button.Name == "Practices");
        // The lower bound of 1 rejects a text without any width, and the 20 keep a margin: in a
        // box 120 wide, the text may take up to 100.
        Assert.InRange(resultButton.Find<Text>()!.TextWidth, 1, resultButton.Size.X - 20); // the result "10 of 10" fits its box
        ClickButton("Practices", "answers"); // there is only one result, so it opens at once
        ClickButtonStartingWith("3. ");
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        WaitUntilIdle();
        CheckScreen("replay");
        Assert.True(TheMain.theMainObj.exercise is { IsReplay: true, Progress.Position: 3 });
        window.Click(TheMain.theMainObj.quitButt);
        window.WaitUntil(() => stage.SceneName == Screens.Lessons);
        WaitUntilIdle();
        ClickButton("CloseBtn"); // the list of answers is open again
        ClickButton("BackBtn");
        ClickButton("BackBtn");
        window.RunFor(2); // the points count up slowly
        Assert.Equal("10", stage.Find<BadgeInfoMgr>()!.points.Value);
        window.Click(stage.Find("Level")!); // ten points are enough for the first level
        WaitUntilIdle();
        CheckScreen("level");
        Assert.Equal("Zain M", stage.Find<Leaderboard>()!.OwnEntry?.Name);
        ClickButton("BackBtn");
        ClickButton("BackBtn");
        Assert.Equal((Screens.FamilyHome, false), (stage.SceneName, CurrentUser.IsViewingChild));

        ClickButton("ManageChildren");
        // The parents' password is the "big" chosen near the start, not the account's "our
        // secret". "small" is refused first, and typing then replaces it in the same field.
        EnterText("pass", "small");
        ClickButton("Enter", "wrong-parents-password");
        window.Type("big");
        ClickButton("Enter");
        window.Click(
            stage.Root.FindAll<SearchableListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain M").Find<SpecialButton>("menu")!
        );
        WaitUntilIdle();
        ClickButton("Delete", "delete");
        ClickButton("Delete");
        Assert.Equal(childCountBefore, stage.Find<SearchableList<ChildRow>>()!.Items.Count);
    }

    [AvaloniaFact]
    public void Eastern_digits_in_a_user_name_become_western_ones()
    {
        OpenLogin(isArabic: true);
        ClickButton("Register");
        // Typed through the window rather than assigned to Value, so that the field's handling of
        // input takes part. Only the digit changes: ٧ becomes 7, and the Arabic letters stay.
        window.Type(FindField("newUsername"), "منى٧");
        Assert.Equal("منى7", FindField("newUsername").Value);
    }

    /// <summary>The child's father has removed its password at another computer, while this one still asks for it.</summary>
    [AvaloniaFact]
    public void A_child_whose_password_was_removed_elsewhere_signs_in_without_one()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.FamilyHome);
        // Has to come after the sign-in: by then the program has learned that this child has a
        // password, and a direct change in the database does not tell it otherwise.
        school.ExecuteSql("UPDATE accounts SET password_hash = NULL WHERE display_name = 'سامي'");
        ClickButtonStartingWith("سامي");
        ClickButton("LetsGo");
        Assert.Equal(Screens.ChildHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_saved_account_gets_the_new_user_name_and_loses_its_password()
    {
        // Makes the account's "1234" the parents' password too, so ManageChildren asks for it
        // instead of having them choose one, as it does in the registration test.
        school.ExecuteSql("UPDATE accounts SET internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(isArabic: false);
        ClickButton("RememberMe");
        (FindField("username").Value, FindField("password").Value) = ("ali", "1234");
        ClickButton("LogIn");
        ClickButton("ManageChildren");
        EnterText("pass", "1234");
        ClickButton("Enter");
        ClickButton("AccountSettings");
        EnterText("username", "ali2");
        ClickButton("SaveEdit");
        // Single also fails if the new user name was saved as a second login beside the old one.
        Assert.Equal(("ali2", ""), LocalLoginManager.LoadLogins().Select(login => (login.userName, login.password)).Single());
    }

    [AvaloniaFact]
    public void Pressing_reports_and_back_at_the_same_time_keeps_the_child_signed_in()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.FamilyHome);
        ClickButtonStartingWith("سامي");
        EnterText("childPassword", "1234");
        ClickButton("LetsGo");
        // Both buttons are pressed with no wait between them, so the second press comes before the
        // first has been dealt with. Reports has to win: one BackBtn then leads to the child's
        // home with the pupil still signed in, and another one to the family's.
        stage.Find<Button>("Reports")!.Press();
        stage.Find<Button>("BackBtn")!.Press();
        WaitUntilIdle();
        ClickButton("BackBtn");
        Assert.Equal((Screens.ChildHome, "سامي"), (stage.SceneName, CurrentUser.Pupil.Name));
        ClickButton("BackBtn");
        Assert.Equal((Screens.FamilyHome, ""), (stage.SceneName, CurrentUser.Pupil.Name));
    }
}
