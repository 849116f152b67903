using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>An administrator fills a new school with people, with clicks and keys on the program's own screens and the real server.</summary>
public sealed class NewSchoolTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open(administrator: "admin");

    public ValueTask DisposeAsync() => school.DisposeAsync();

    // ---- what people do

    void Click(string name) => window.Click(stage.Find(name)!);

    void Arrive(string scene)
    {
        window.Arrive(scene);
        window.Pass(1);
        Look(scene);
    }

    void Look(string what)
    {
        window.Save($"school-{pictures}-{what}");
        Looks.AreFine(window);
    }

    void SignIn(string name, string password, string home)
    {
        foreach (var (field, text) in new[] { ("username", name), ("password", password) })
        {
            stage.Find<InputField>(field)!.Value = "";
            window.Type(stage.Find<InputField>(field)!, text);
        }
        window.Press(PhysicalKey.Enter);
        Arrive(home);
    }

    void LogOut()
    {
        Click("AccountButton");
        window.Pass(.5);
        Click("LogOut");
        Arrive(Screens.SignIn);
    }

    void Add(string what, Action fill)
    {
        Click("Add");
        window.Until(() => stage.Find<FormSheet>() != null && !IsWaiting);
        window.Pass(.5);
        fill();
        Look(what);
        Click("AddNew");
        window.Until(() => stage.Find<FormSheet>() == null && !IsWaiting);
    }

    bool IsWaiting => stage.FindTagged("Loading")?.Active == true;

    void Write(string field, string text) => window.Type(stage.Find<FormSheet>()!.Object.Find<InputField>(field)!, text);

    void Choose(string choice, string option)
    {
        var dropdown = stage.Find<FormSheet>()!.Object.Find<Dropdown>(choice)!;
        dropdown.Index = dropdown.Options.IndexOf(option);
        Assert.Equal(option, dropdown.Caption.Value);
    }

    int Rows<T>()
        where T : class => stage.Find<Listing<T>>()!.Shown.Count;

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_classes_ten_pupils_and_a_teacher_are_made_and_come_in(bool arabic)
    {
        pictures = arabic ? "ar" : "en";
        Language.Choose(arabic);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(Screens.SignIn);
        SignIn("admin", "1234", Screens.AdminHome);
        Assert.Equal(SignedIn.AccountId, SignedIn.PupilId); // staff who try out questions get the results on their own account

        Click("Pupils");
        Arrive(Screens.Pupils);
        Click("AddFirst");
        window.Pass(.5);
        Look("ClassesFirst");
        Click("Classes");
        Arrive(Screens.Classes);
        foreach (var name in new[] { "A", "B" })
            Add("NewClass", () =>
            {
                Choose("grade", BadgeInfoMgr.GradeName("4"));
                Write("className", name);
            });
        Assert.Equal(2, Rows<AdminClassesList.Item>());
        Click("BackBtn");
        Arrive(Screens.AdminHome);

        Click("Pupils");
        Arrive(Screens.Pupils);
        for (int i = 1; i <= 10; i++)
            Add("NewPupil", () =>
            {
                Write("displayname", (arabic ? "ليلى " : "Layla ") + i);
                Write("username", $"layla{i}");
                Write("password", $"pass{i}");
                Choose("class", SchoolClass.FullNameOf("4", i % 2 == 0 ? "A" : "B"));
            });
        Assert.Equal(10, Rows<SchoolPupilRow>());
        Look("Pupils");
        Click("BackBtn");
        Arrive(Screens.AdminHome);

        Click("Teachers");
        Arrive(Screens.Teachers);
        Add("NewTeacher", () =>
        {
            Write("displayname", "Maha");
            Write("username", "maha");
            Write("password", "secret");
            window.Click(stage.Find<PickField<ClassRow>>()!);
            window.Pass(.5);
            Look("PickClasses");
            Click("tickAll");
            Click("PickerDone");
            window.Pass(.5);
        });
        Assert.Equal(1, Rows<AdminUsersList.Person>());
        Look("Teachers");
        Click("BackBtn");
        Arrive(Screens.AdminHome);
        LogOut();

        SignIn("maha", "secret", Screens.TeacherHome);
        Click("MyPupils");
        Arrive(Screens.PupilsOfTeacher);
        Assert.Equal(10, Rows<TaughtPupilRow>());
        Click("BackBtn");
        Arrive(Screens.TeacherHome);
        LogOut();

        SignIn("layla3", "pass3", Screens.PupilHome);
        window.PractiseFirstLesson();
        Click("BackBtn");
        Arrive(Screens.Units);
        Click("BackBtn");
        Arrive(Screens.PupilHome);
        LogOut();

        SignIn("maha", "secret", Screens.TeacherHome);
        Click("MyPupils");
        Arrive(Screens.PupilsOfTeacher);
        var pupil = stage.Find<Listing<TaughtPupilRow>>()!.Shown.Single(pupil => pupil.Practices > 0);
        Assert.Equal(("layla3", 10), (pupil.Username, pupil.Mark));
    }
}
