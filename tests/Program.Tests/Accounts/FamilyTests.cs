/*
 * Drives a family account through adding a child, practising under that child's login and deleting
 * the child again, once in Arabic and once in English. InitializeAsync opens the school before
 * each case, and the test then sets window and stage, which the helpers share, so none of them can
 * run before Screens.Show. Click ends in Settle, so the next step meets a screen that has finished
 * loading. DisposeAsync puts back the static state that signing in and changing language leave
 * behind.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>Parents and their children, on the program's own screens and the real server.</summary>
public sealed class FamilyTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();
    public async ValueTask DisposeAsync()
    {
        // These fields are static and outlive the test instance, so without this reset a later
        // test in the same process would start with this family's account and child.
        LoginManager.accountInfo.fields.Clear();
        (UserRolesAndPermissions.accType, UserRolesAndPermissions.studentFromParentScene, StudentGUI.studentInfo) = ("", false, []);
        Settings.Set("FirstScene", LoginScene.Name);
        Language.Choose(true);
        await school.DisposeAsync();
    }

    void Settle()
    {
        // The first pass gives a click time to bring up the loading sign. No object tagged
        // "Loading" gives null, which counts as loaded just like an inactive one.
        window.Pass(1);
        window.Until(() => stage.FindTagged("Loading")?.Active != true);
        window.Pass(.3);
    }
    void Click(string name, string what = "")
    {
        // Takes the last shown button of that name, so when an opened panel repeats a name from
        // the screen beneath, the later one in the tree is clicked. Last throws if none is shown.
        window.Click(stage.Root.All<Button>(shownOnly: true).Last(button => button.Name == name));
        Settle();
        if (what != "") Look(what);
    }
    void Look(string what)
    {
        window.Save($"family-{pictures}-{what}");
        Looks.AreFine(window);
    }
    void Write(string field, string text) => stage.Root.All<InputField>(shownOnly: true).Last(one => one.Name == field).Value = text;

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_adds_a_child_that_practises_under_its_password(bool arabic)
    {
        Language.Choose(arabic);
        pictures = arabic ? "ar" : "en";
        school.SignIn("ali", AccountType.Family);
        Settings.Set("FirstScene", StudentEnterGUI.Scene);
        window = Screens.Show(stage = Scenes.Open());
        Settle();
        Look("home");
        Click("ManageChildren", "children");
        // Kept as a number, because the list is looked up afresh later: it must read before + 1
        // after the child is saved and before again once it is deleted.
        var before = stage.Find<Listing<ChildRow>>()!.Items.Count;

        Click("Add", "new");
        Write("childName", "Zain");
        stage.Find<Dropdown>("grade")!.Index = 4;
        Write("childUsername", "Zain7");
        Click("SaveStu", "password-missing"); // a login needs both
        Write("childPassword", "lion");
        // "salma" already belongs to another pupil, so this save must end in the field's error and
        // add no row.
        Write("childUsername", "salma");
        Click("SaveStu");
        Assert.Equal(Terms.Get("Error_StudentUsername_Already_Exist"), stage.Find<InputField>("childUsername")!.Need<CheckField>().GuiMessage!.Value);
        Write("childUsername", "Zain7");
        Click("SaveStu");
        Assert.Equal(before + 1, stage.Find<Listing<ChildRow>>()!.Items.Count);
        window.Click(stage.Root.All<ListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain"));
        Settle();
        Look("edit");
        Assert.Equal("lion", stage.Find<InputField>("childPassword")!.Value); // parents may read it
        Click("CloseBtn");

        Click("BackBtn");
        Click("Zain");
        Write("childPassword", "tiger");
        Click("LetsGo", "wrong-password");
        Assert.Equal(StudentEnterGUI.Scene, stage.SceneName);
        Write("childPassword", "lion");
        Click("LetsGo", "child");
        Assert.Equal(StudentGUIScene.ChildName, stage.SceneName);
        window.PractiseFirstLesson();
        Settle();
        Look("lessons");
        Click("Practices"); // the only one so far opens at once
        // The scene's name alone is not enough: the lines below read the running exercise, so a
        // current question must exist too.
        window.Until(() => stage.SceneName == "ExerciseScene" && TheMain.theMainObj.currentQuestion != null);
        Settle();
        Look("replay");
        Assert.True(TheMain.theMainObj.exercise.IsReplay);
        window.Click(TheMain.theMainObj.quitButt);
        window.Until(() => stage.SceneName == "LessonsScene");
        Settle();
        Click("BackBtn");
        Click("BackBtn");
        window.Pass(2); // points are counted up
        Assert.Equal("10", stage.Find<BadgeInfoMgr>()!.points.Value);
        Click("BackBtn");
        Assert.Equal((StudentEnterGUI.Scene, false), (stage.SceneName, UserRolesAndPermissions.studentFromParentScene));

        Click("ManageChildren");
        window.Click(stage.Root.All<ListRow<ChildRow>>(shownOnly: true).First(row => row.Name == "Zain").Find<SpecialButton>("menu")!);
        Settle();
        Click("Delete", "delete");
        Click("Delete");
        Assert.Equal(before, stage.Find<Listing<ChildRow>>()!.Items.Count);
    }
}
