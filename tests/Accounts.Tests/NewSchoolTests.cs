/*
 * Sets up an empty school as its administrator would, then checks the result as a teacher and as a
 * pupil. The single test runs in Arabic and in English, and its parts build on each other: classes
 * must exist before pupils, pupils and classes before the teacher, and a pupil must practise
 * before the teacher can see a mark. The helpers above it each do one step and wait until the
 * screen has settled. They share the window, the stage and the language code, which the test has
 * to set before it calls them.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>
/// An administrator adds classes and people to a new school, with clicks and keys on the program's own screens and the real server.
/// </summary>
public sealed class NewSchoolTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    /// <summary>
    /// Part of each picture's name, so that the Arabic and the English run don't give their
    /// pictures the same names.
    /// </summary>
    string languageCode = "";

    public async ValueTask InitializeAsync() => school = await School.Open(administrator: "admin");

    public ValueTask DisposeAsync() => school.DisposeAsync();

    // ---- the steps of which the test consists

    void Click(string name) => window.Click(stage.Find(name)!);

    void WaitForScene(string scene)
    {
        // Every scene that the test waits for is also photographed and checked for layout faults,
        // after a second in which it can settle.
        window.WaitForScene(scene);
        window.RunFor(1);
        CheckScreen(scene);
    }

    void CheckScreen(string pictureName)
    {
        window.SavePicture($"school-{languageCode}-{pictureName}");
        ScreenLayout.AssertNoFaults(window);
    }

    void SignIn(string username, string password, string homeScene)
    {
        // The field is emptied first because the form can still hold the name of the person who
        // logged out before.
        foreach (var (fieldName, text) in new[] { ("username", username), ("password", password) })
        {
            stage.Find<InputField>(fieldName)!.Value = "";
            window.Type(stage.Find<InputField>(fieldName)!, text);
        }
        window.Press(PhysicalKey.Enter);
        WaitForScene(homeScene);
    }

    void LogOut()
    {
        Click("AccountButton");
        window.RunFor(.5);
        Click("LogOut");
        WaitForScene(Screens.SignIn);
    }

    /// <summary>
    /// Opens the form, lets the caller fill it and sends it. The picture is taken before sending,
    /// while the form is still filled in. The last wait needs the form to be gone and loading to be
    /// over, so a caller can count the rows straight afterwards.
    /// </summary>
    void AddWithForm(string pictureName, Action fillForm)
    {
        Click("Add");
        window.WaitUntil(() => stage.Find<FullScreenForm>() != null && !IsLoading);
        window.RunFor(.5);
        fillForm();
        CheckScreen(pictureName);
        Click("AddNew");
        window.WaitUntil(() => stage.Find<FullScreenForm>() == null && !IsLoading);
    }

    /// <summary>
    /// A stage without a tagged loading object counts as not loading.
    /// </summary>
    bool IsLoading => stage.FindTagged("Loading")?.Active == true;

    /// <summary>
    /// The search begins at the form's owner, so a field with the same name on the page behind it
    /// can't be taken by mistake.
    /// </summary>
    void TypeIntoForm(string fieldName, string text) => window.Type(stage.Find<FullScreenForm>()!.Owner.Find<InputField>(fieldName)!, text);

    /// <summary>
    /// Sets the index directly instead of clicking through the list. An option that isn't there
    /// gives the index -1, and the comparison with the caption then reports it.
    /// </summary>
    void ChooseOption(string dropdownName, string option)
    {
        var dropdown = stage.Find<FullScreenForm>()!.Owner.Find<Dropdown>(dropdownName)!;
        dropdown.SelectedIndex = dropdown.Options.IndexOf(option);
        Assert.Equal(option, dropdown.Caption.Value);
    }

    int CountRows<T>()
        where T : class => stage.Find<SearchableList<T>>()!.ShownItems.Count;

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_adds_classes_pupils_and_a_teacher_who_can_then_sign_in(bool isArabic)
    {
        // The language code and the language come before the stage, since the first scene is
        // already named and photographed with them.
        languageCode = isArabic ? "ar" : "en";
        Language.SetLanguage(isArabic);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        WaitForScene(Screens.SignIn);
        SignIn("admin", "1234", Screens.AdminHome);
        Assert.Equal(CurrentUser.AccountId, CurrentUser.PupilId); // staff who try out questions get the results on their own account

        // With no classes yet, the page for pupils offers "AddFirst", whose hint leads on to the
        // classes instead of a form for a pupil.
        Click("Pupils");
        WaitForScene(Screens.Pupils);
        Click("AddFirst");
        window.RunFor(.5);
        CheckScreen("ClassesFirst");
        Click("Classes");
        WaitForScene(Screens.Classes);
        foreach (var className in new[] { "A", "B" })
            AddWithForm("NewClass", () =>
            {
                ChooseOption("grade", BadgeInfoMgr.GradeName("4"));
                TypeIntoForm("className", className);
            });
        Assert.Equal(2, CountRows<AdminClassesList.Item>());
        Click("BackBtn");
        WaitForScene(Screens.AdminHome);

        Click("Pupils");
        WaitForScene(Screens.Pupils);
        for (int i = 1; i <= 10; i++)
            AddWithForm("NewPupil", () =>
            {
                TypeIntoForm("displayname", (isArabic ? "ليلى " : "Layla ") + i);
                TypeIntoForm("username", $"layla{i}");
                TypeIntoForm("password", $"pass{i}");
                // Even numbers go to class A and odd ones to B, five pupils each, so "layla3" is
                // in B.
                ChooseOption("class", SchoolClass.FullNameOf("4", i % 2 == 0 ? "A" : "B"));
            });
        Assert.Equal(10, CountRows<SchoolPupilRow>());
        CheckScreen("Pupils");
        Click("BackBtn");
        WaitForScene(Screens.AdminHome);

        Click("Teachers");
        WaitForScene(Screens.Teachers);
        AddWithForm("NewTeacher", () =>
        {
            TypeIntoForm("displayname", "Maha");
            TypeIntoForm("username", "maha");
            // The space is part of the password and has to survive both this form and the later
            // login.
            TypeIntoForm("password", "our secret");
            window.Click(stage.Find<PickField<ClassRow>>()!);
            window.RunFor(.5);
            CheckScreen("PickClasses");
            // Both classes are ticked, which is why the teacher later sees all ten pupils and not
            // five.
            Click("tickAll");
            Click("PickerDone");
            window.RunFor(.5);
        });
        Assert.Equal(1, CountRows<AdminUsersList.Person>());
        CheckScreen("Teachers");
        Click("BackBtn");
        WaitForScene(Screens.AdminHome);
        LogOut();

        SignIn("maha", "our secret", Screens.TeacherHome);
        Click("MyPupils");
        WaitForScene(Screens.PupilsOfTeacher);
        Assert.Equal(10, CountRows<TaughtPupilRow>());
        Click("BackBtn");
        WaitForScene(Screens.TeacherHome);
        LogOut();

        SignIn("layla3", "pass3", Screens.PupilHome);
        window.PractiseFirstLesson();
        Click("BackBtn");
        WaitForScene(Screens.Units);
        Click("BackBtn");
        WaitForScene(Screens.PupilHome);
        LogOut();

        SignIn("maha", "our secret", Screens.TeacherHome);
        Click("MyPupils");
        WaitForScene(Screens.PupilsOfTeacher);
        // Single also proves that nobody else has a practice: it throws if there is no such pupil
        // or more than one.
        var pupil = stage.Find<SearchableList<TaughtPupilRow>>()!.ShownItems.Single(pupil => pupil.PracticeCount > 0);
        Assert.Equal(("layla3", 10), (pupil.Username, pupil.Mark));
    }
}
