using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Program.Tests;

/// <summary>What administrators and teachers do with people who are there already, on the program's own screens and the real server.</summary>
public sealed class StaffScreensTests() : SchoolScreens("staff")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_leads_to_a_new_teachers_classes_and_whoever_has_none_is_told_apart(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Teachers, arabic);
        Click("Add");
        Write("displayname", "Maha");
        Write("username", "maha");
        Write("password", "secret");
        Entry("password").TakeFocus();
        window.Settle();
        window.Press(PhysicalKey.Enter);
        Settle();
        Look("new-teacher");
        Assert.NotNull(stage.Find<PickField<ClassRow>>()); // the form is still open, because Enter only leads on to the classes
        Click("AddNew", "without-classes");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(Terms.Get("StaffWithoutClass")));
        window.Press(PhysicalKey.Enter); // closes the message, and the form is empty for the next teacher
        Settle();
        Assert.Equal("", Entry("displayname").Value);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_blocks_moves_and_helps_pupils(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Pupils, arabic);
        Look("pupils");
        SchoolPupilRow Salma() => List<SchoolPupilRow>().Items.Single(pupil => pupil.Username == "salma");
        stage.Find<InputField>("search")!.Value = "salma";
        window.Settle();
        window.Click(Row<SchoolPupilRow>(Salma().Name).Find<Switch>()!);
        window.Pass(.5);
        Look("block");
        Click("Cancel");
        Assert.True(Salma().IsActive);
        window.Click(Row<SchoolPupilRow>(Salma().Name).Find<Switch>()!);
        Click("Block");
        Assert.False(Salma().IsActive);
        Assert.Equal("salma", stage.Find<InputField>("search")!.Value); // the list keeps its search

        Click("menu", "menu");
        Click("NewPassword", "blocked");
        Click("Ok");
        window.Click(Row<SchoolPupilRow>(Salma().Name).Find<TickBox>()!);
        Click("Activate", "activate");
        Click("Activate");
        Assert.True(Salma().IsActive);

        Click("menu");
        Click("NewPassword", "password");
        stage.Find<InputField>("newPassword")!.Value = "one";
        Click("Save");
        Assert.False(stage.Find<ChangeAccountAdmin>()!.Object.IsDestroyed);
        stage.Find<InputField>("newPasswordRepeat")!.Value = "one";
        window.Pass(.3);
        Click("Save", "password-changed");
        Click("Ok");

        window.Click(Row<SchoolPupilRow>(Salma().Name));
        Settle();
        Look("edit");
        Assert.Equal("", stage.Find<InputField>("password")!.Value);
        stage.Find<Dropdown>("grade")!.Index = 1;
        stage.Find<Dropdown>("class")!.Index = 1;
        Click("SaveEdit", "other-grade");
        Click("Save");
        Click("Move"); // although an exam of her class is still open
        Assert.Equal("1", Salma().Grade);
        string? reply = null;
        AS_MySQLFieldMethods.TryToLogin("salma", "one", "", message => reply = message);
        window.Until(() => reply != null);
        Assert.StartsWith(Salma().Id + "!", reply);
    }

    [AvaloniaFact]
    public void A_new_pupil_is_marked_in_the_list_also_where_other_pupils_were_filtered()
    {
        Open("admin", AccountType.Administrator, Screens.Pupils);
        var list = List<SchoolPupilRow>();
        stage.Find<Dropdown>("filter1")!.Index = 9;
        Click("Add");
        (Entry("username").Value, Entry("displayname").Value, Entry("password").Value) = ("wael", "وائل", "1234");
        stage.Find<Dropdown>("class")!.Index = 1;
        Assert.Equal(1, stage.Find<Dropdown>("grade")!.Index); // choosing a class has set the grade
        Click("AddNew", "added");
        Assert.Contains(list.Shown, pupil => pupil.Username == "wael");
        Assert.Equal(Colours.Blue, Row<SchoolPupilRow>("وائل").Border);

        // the form suggests the class of the last new pupil, even after somebody else's name was corrected
        Write("search", "salma");
        Settle();
        window.Click(Row<SchoolPupilRow>(list.Shown.Single().Name));
        Settle();
        Click("SaveEdit");
        Click("Add");
        Assert.Equal((1, 1), (stage.Find<Dropdown>("grade")!.Index, stage.Find<Dropdown>("class")!.Index));
        Click("CloseBtn");

        // if the list shows only another class, the form suggests that one
        list.ShowAll();
        var shown = stage.Find<Dropdown>("filter2")!;
        shown.Index = shown.Options.Count - 1;
        Click("Add");
        Assert.Equal(shown.Caption.Value.Replace('\u00A0', ' '), stage.Find<Dropdown>("class")!.Caption.Value);
    }

    [AvaloniaFact]
    public async Task Parents_who_give_up_on_a_childs_home_stay_signed_in()
    {
        school.Change("UPDATE accounts SET password_hash = NULL WHERE username = 'noor'");
        Open("ali", AccountType.Family, Screens.FamilyHome, arabic: false);
        await school.Server.DisposeAsync();
        window.Click(stage.Find("Noor")!);
        window.Until(() => stage.SceneName != Screens.FamilyHome && stage.Find("TransitionCanvas") == null);
        window.Until(() => stage.Find<ErrorProvider>()?.errorObj.Active == true);
        window.Click(stage.Find<ErrorProvider>()!.okBtn);
        window.Until(() => stage.SceneName == Screens.FamilyHome);
        Assert.Equal(AccountType.Family, SignedIn.Type);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Blocking_one_pupil_leaves_the_others_ticked(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Pupils, arabic);
        var list = List<SchoolPupilRow>();
        list.Picked = [.. list.Shown.Take(3)];
        string[] Ticked() => [.. list.Picked.Select(pupil => pupil.Id)];
        var before = Ticked();
        window.Click(Row<SchoolPupilRow>(list.Shown[3].Name).Find<Switch>()!);
        Settle();
        Click("Block");
        Assert.False(list.Shown[3].IsActive);
        Assert.Equal(before, Ticked());
        Look("others-ticked");
        Click("Block"); // below the list
        Click("Block");
        Assert.All(list.Shown.Take(3), pupil => Assert.False(pupil.IsActive));
        Assert.Empty(Ticked());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_are_moved_together_and_leave_a_class_that_is_blocked(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Pupils, arabic);
        var list = List<SchoolPupilRow>();
        int Fifth() => list.Items.Count(pupil => pupil.Grade == "5");
        var before = Fifth();
        list.Picked = [.. list.Items.Where(pupil => pupil.Username is "salma" or "omar")];
        Click("Move", "move");
        var group = stage.Find<Dropdown>("class")!;
        group.Index = group.Options.FindIndex(option => option.StartsWith(SchoolClass.FullNameOf("5", ""), StringComparison.Ordinal));
        Click("Move", "move-exams"); // an exam of their class is still open
        Click("Later");
        Assert.Equal(before, Fifth());
        Click("Move");
        Click("Move");
        Assert.Equal(before + 2, Fifth());

        var pupil = list.Shown[0];
        school.Change($"UPDATE accounts SET active = 0 WHERE id = {pupil.Id}");
        school.Change($"UPDATE classes SET active = 0 WHERE id = {pupil.Class}");
        stage.Find<AdminStudentsList>()!.Load();
        Settle();
        window.Click(Row<SchoolPupilRow>(pupil.Name).Find<Switch>()!);
        Settle();
        Look("class-blocked");
        stage.Find<Dropdown>("class")!.Index = 1;
        Click("SaveEdit");
        Click("Save"); // confirms the move to another grade
        Assert.True(list.Items.Single(one => one.Id == pupil.Id) is { IsActive: true, ClassIsActive: true });
    }

    [AvaloniaFact]
    public void Who_may_only_look_finds_nothing_to_change()
    {
        school.Change("UPDATE accounts SET type = 7 WHERE username = 'admin'");
        Open("admin", AccountType.AdministratorWithoutAdding, Screens.AdminHome, arabic: false);
        Look("looker");
        Assert.DoesNotContain(stage.Root.All<Button>(shownOnly: true), tile => tile.Name is "Exams" or "ExamDefaults");
        Click("Pupils", "looker-pupils");
        Assert.Empty(stage.Root.All<Switch>(shownOnly: true));
        Click("Add", "looker-add");
        Assert.Null(stage.Find<FormSheet>());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_class_with_people_stays_open_and_a_taken_name_is_told_at_its_field(bool arabic)
    {
        Open("admin", AccountType.Administrator, Screens.Classes, arabic);
        Look("classes");
        window.Click(stage.Root.All<TickBox>(shownOnly: true).First());
        Click("Block", "classes-used");
        Click("Ok");
        Assert.All(List<AdminClassesList.Item>().Items, item => Assert.True(item.Class.IsActive));

        Click("Add");
        var first = List<AdminClassesList.Item>().Items[0].Class;
        (stage.Find<Dropdown>("grade")!.Index, stage.Find<InputField>("className")!.Value) = (int.Parse(first.Grade), first.Name);
        Click("AddNew", "class-taken");
        Assert.Equal(Terms.Get("not_availableClass"), stage.Find<CheckField>()!.GuiMessage!.Value);
        Click("CloseBtn", "form-leave");
        Click("FormLeave");
        Assert.Null(stage.Find<FormSheet>());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_looks_at_the_pupils_and_sets_a_level(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome, arabic);
        Look("teacher");
        Click("MyPupils", "taught");
        var list = List<TaughtPupilRow>();
        Assert.NotEmpty(list.Items);
        window.Wheel(list, 9); // the figures scroll away with the list, and Click brings them back
        Click("HighestMark", "highest");
        Click("CloseBtn");
        var pupil = list.Shown[0];
        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Look("taught-menu");
        Click("ChangeLevel", "level");
        Click(pupil.Mastery == 3 ? "Mastery_Advanced" : "Mastery_Full");
        Click("Save", "level-changed");
        Click("Ok");
        Assert.Equal(pupil.Mastery == 3 ? 4 : 3, list.Items.Single(one => one.Id == pupil.Id).Mastery);
        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Click("NewPassword");
        Assert.NotNull(stage.Find("newPassword"));
        Click("Cancel");

        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Click("LastLessonPractices", "practices");
        if (stage.Root.All<ListRow<PracticeRow>>(shownOnly: true).FirstOrDefault() is { } practice)
            window.Click(practice);
        Settle();
        Look("answers");
        Press("1. ");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        Look("replay");
        window.Click(TheMain.theMainObj.quitButt);
        window.Until(() => stage.SceneName == Screens.PupilsOfTeacher);
        Settle();
        ComeBackTo(Screens.PupilsOfTeacher);
        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Click("TryLastLesson");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        ComeBackTo(Screens.PupilsOfTeacher);
        list = List<TaughtPupilRow>();

        var all = list.Items.Sum(one => one.Practices);
        stage.Find<DateField>("start")!.Date = DateOnly.FromDateTime(Clock.Now);
        Settle();
        Assert.True(list.Items.Sum(one => one.Practices) < all);

        // a pupil's report takes the dates from the list, and the list keeps them until people leave it for good
        DateOnly First() => stage.Find<DateField>("start")!.Date;
        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Click("PupilDashboard");
        window.Until(() => stage.SceneName == Screens.PupilDashboard);
        Settle();
        Assert.Equal(DateOnly.FromDateTime(Clock.Now), First());
        ComeBackTo(Screens.PupilsOfTeacher);
        Assert.Equal(DateOnly.FromDateTime(Clock.Now), First());
        ComeBackTo(Screens.TeacherHome);
        Click("MyPupils");
        Assert.NotEqual(DateOnly.FromDateTime(Clock.Now), First());
    }

    /// <summary>The server sends these settings as a list without names, so their order matters.</summary>
    [AvaloniaFact]
    public void A_school_does_without_what_it_has_switched_off_and_nothing_else()
    {
        school.Change(
            "UPDATE schools SET supervisors_close_lessons = 0, remedial_exams = 0, teachers_edit_events = 0, levels = 0, games = 1, teachers_close_lessons = 0"
        );
        school.SignIn("huda", AccountType.Teacher);
        Assert.Equal(
            "0 1 0 1 0 1 0 1 0 1",
            string.Join(
                ' ',
                SchoolsFeaturesSettings.AllowActivatingLessons_Supervisor,
                SchoolsFeaturesSettings.AllowPreparing,
                SchoolsFeaturesSettings.AllowRemedialPrograms,
                SchoolsFeaturesSettings.AllowEvents,
                SchoolsFeaturesSettings.allowTeachersEditEvents,
                SchoolsFeaturesSettings.AllowSolutionsSteps,
                SchoolsFeaturesSettings.AllowLevels,
                SchoolsFeaturesSettings.AllowGames,
                SchoolsFeaturesSettings.AllowActivatingLessons_Teacher,
                SchoolsFeaturesSettings.AllowTeacherSeeUsername
            )
        );
    }
}
