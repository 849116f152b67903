/*
 * Plays administrators, teachers and a family at the school's screens in a headless window and
 * checks what the lists, forms and database-backed answers then show. Most tests begin with
 * SignInAndOpen, then press controls by name on the shared window and stage, while school gives
 * direct access to the database and server. SQL that has to influence the sign-in runs before it,
 * and changes made behind an open list need a reload. Clicks start work that goes on over several
 * frames, so a test waits for idleness or a condition before it reads rows. Within a test, later
 * steps build on the state that earlier ones left.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Program.Tests;

/// <summary>What administrators and teachers do with the people of a school, on the program's own screens and the real server.</summary>
public sealed class StaffScreensTests() : SchoolScreenTest("staff")
{
    /// <summary>
    /// The name, user name and password are all filled in, so the missing class is the one thing
    /// left to warn about. An empty displayname at the end shows that the form was cleared, which
    /// tells a finished entry from one that was merely interrupted by the message.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_leads_on_to_a_new_teachers_classes_and_a_message_warns_if_there_are_none(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Teachers, isArabic);
        ClickButton("Add");
        EnterText("displayname", "Maha");
        EnterText("username", "maha");
        EnterText("password", "our secret");
        // The key press goes to whatever has the focus, so the password field must have it, and a
        // few frames must run, before Enter is pressed.
        FindField("password").RequestFocus();
        window.RunFrames();
        window.Press(PhysicalKey.Enter);
        WaitUntilIdle();
        CheckScreen("new-teacher");
        Assert.NotNull(stage.Find<PickField<ClassRow>>()); // the form is still open, because Enter only leads on to the classes
        ClickButton("AddNew", "without-classes");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains(Terms.Get("StaffWithoutClass")));
        window.Press(PhysicalKey.Enter); // closes the message, and the form is empty for the next teacher
        WaitUntilIdle();
        Assert.Equal("", FindField("displayname").Value);
    }

    /// <summary>
    /// Takes one pupil through a whole chain: blocked, activated, given a new password, then moved
    /// to another grade. The order matters, because the password menu is tried both while she is
    /// blocked and after she is active again, and the sign-in at the end needs the password from
    /// the middle.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_can_block_and_move_pupils_and_give_them_new_passwords(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils, isArabic);
        CheckScreen("pupils");
        // Looks Salma up again at each call, so that an assertion reads the list's present row and
        // not one from before a change. Single also fails if she is missing or listed twice.
        SchoolPupilRow FindSalma() => FindList<SchoolPupilRow>().Items.Single(pupil => pupil.Username == "salma");
        stage.Find<InputField>("search")!.Value = "salma";
        window.RunFrames();
        window.Click(FindRow<SchoolPupilRow>(FindSalma().Name).Find<Switch>()!);
        window.RunFor(.5);
        CheckScreen("block");
        ClickButton("Cancel");
        // Cancelling the question must leave the pupil active although the switch was already
        // clicked. The switch is then clicked again to block her in earnest.
        Assert.True(FindSalma().IsActive);
        window.Click(FindRow<SchoolPupilRow>(FindSalma().Name).Find<Switch>()!);
        ClickButton("Block");
        Assert.False(FindSalma().IsActive);
        Assert.Equal("salma", stage.Find<InputField>("search")!.Value); // the list keeps its search

        ClickButton("menu", "menu");
        // While Salma is blocked, this entry leads only to something that Ok closes. The same
        // entry opens the password fields further down, once she is active.
        ClickButton("NewPassword", "blocked");
        ClickButton("Ok");
        // Ticking the row makes the pupil part of the selection that the Activate button works on.
        // The button has to be pressed twice, the second time to confirm.
        window.Click(FindRow<SchoolPupilRow>(FindSalma().Name).Find<ThreeStateCheckBox>()!);
        ClickButton("Activate", "activate");
        ClickButton("Activate");
        Assert.True(FindSalma().IsActive);

        ClickButton("menu");
        ClickButton("NewPassword", "password");
        stage.Find<InputField>("newPassword")!.Value = "one";
        ClickButton("Save");
        // Only the first of the two password fields is filled, so Save must not go through and the
        // form has to be still there. Filling in the repetition with the same text lets the next
        // Save succeed.
        Assert.False(stage.Find<ChangeAccountAdmin>()!.Owner.IsDestroyed);
        stage.Find<InputField>("newPasswordRepeat")!.Value = "one";
        window.RunFor(.3);
        ClickButton("Save", "password-changed");
        ClickButton("Ok");

        window.Click(FindRow<SchoolPupilRow>(FindSalma().Name));
        WaitUntilIdle();
        CheckScreen("edit");
        // The edit form doesn't show the password that was just set. It is saved with this field
        // empty, and the sign-in with "one" below proves that an empty field leaves the password
        // as it is.
        Assert.Equal("", stage.Find<InputField>("password")!.Value);
        // Index 1 stands for grade "1", as the check after the move shows, so positions in this
        // dropdown match the grade numbers.
        stage.Find<Dropdown>("grade")!.SelectedIndex = 1;
        stage.Find<Dropdown>("class")!.SelectedIndex = 1;
        ClickButton("SaveEdit", "other-grade");
        ClickButton("Save");
        ClickButton("Move"); // confirms the move, although an exam of Salma's class is still open
        Assert.Equal("1", FindSalma().Grade);
        // The answer comes through a callback, so the window must keep running until reply is
        // filled. An accepted sign-in begins with the account's id and "!"; without that mark, id
        // 1 would also match an answer that begins with 12.
        string? reply = null;
        AS_MySQLFieldMethods.TryToLogin("salma", "one", "", message => reply = message);
        window.WaitUntil(() => reply != null);
        Assert.StartsWith(FindSalma().Id + "!", reply);
    }

    /// <summary>
    /// Checks two things around the form for new pupils: the list must reveal and mark the one just
    /// added, and the form must suggest a sensible class for the next. The suggestion is tested
    /// first after an addition, then with a class filter set.
    /// </summary>
    [AvaloniaFact]
    public void A_new_pupil_is_highlighted_in_the_list_even_if_its_filter_showed_others()
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils);
        var list = FindList<SchoolPupilRow>();
        // the list shows only pupils of a single grade, which isn't the new pupil's
        stage.Find<Dropdown>("filter1")!.SelectedIndex = 9;
        ClickButton("Add");
        (FindField("username").Value, FindField("displayname").Value, FindField("password").Value) = ("wael", "وائل", "1234");
        stage.Find<Dropdown>("class")!.SelectedIndex = 1;
        Assert.Equal(1, stage.Find<Dropdown>("grade")!.SelectedIndex); // choosing a class has set the grade
        ClickButton("AddNew", "added");
        // ShownItems holds what is left after search and filters, so this fails if the grade
        // filter still hides the new pupil, which a look at Items wouldn't reveal.
        Assert.Contains(list.ShownItems, pupil => pupil.Username == "wael");
        Assert.Equal(Colours.Blue, FindRow<SchoolPupilRow>("وائل").BorderColour);

        // the form suggests the class of the last new pupil, even after the form of somebody else was saved
        EnterText("search", "salma");
        // Single below needs the search to have narrowed the list to Salma alone, so the list must
        // come to rest first.
        WaitUntilIdle();
        window.Click(FindRow<SchoolPupilRow>(list.ShownItems.Single().Name));
        WaitUntilIdle();
        ClickButton("SaveEdit");
        ClickButton("Add");
        // Both indexes are those of the pupil added above: class 1 was chosen and grade 1 followed
        // from it. Salma's form was saved in between and must not have replaced them.
        Assert.Equal((1, 1), (stage.Find<Dropdown>("grade")!.SelectedIndex, stage.Find<Dropdown>("class")!.SelectedIndex));
        ClickButton("CloseBtn");

        // if the list shows only another class, the form suggests that one
        list.ClearSearchAndFilters();
        // The last class is chosen, for example index 4 of 5 options, so that the expected
        // suggestion differs from the class at index 1 that the form remembered.
        var classFilter = stage.Find<Dropdown>("filter2")!;
        classFilter.SelectedIndex = classFilter.Options.Count - 1;
        ClickButton("Add");
        // The filter's caption can contain non-breaking spaces where the form's has ordinary ones,
        // so they are made equal before the comparison.
        Assert.Equal(classFilter.Caption.Value.Replace('\u00A0', ' '), stage.Find<Dropdown>("class")!.Caption.Value);
    }

    [AvaloniaFact]
    public async Task Parents_who_cancel_loading_a_childs_home_stay_signed_in()
    {
        // Without a password hash, the click on the child goes straight on to loading, with no
        // password to enter on the way. It is done before the sign-in, while the server is still
        // needed.
        school.ExecuteSql("UPDATE accounts SET password_hash = NULL WHERE username = 'noor'");
        SignInAndOpen("ali", AccountType.Family, Screens.FamilyHome, isArabic: false);
        // The server stops only after the family has signed in, so that the sign-in works and the
        // loading of the child's home is what fails.
        await school.Server.DisposeAsync();
        window.Click(stage.Find("Noor")!);
        // Waits for the new scene and also for the transition to be gone, and only then for the
        // error panel, whose button couldn't be clicked before it is active.
        window.WaitUntil(() => stage.SceneName != Screens.FamilyHome && stage.Find("TransitionCanvas") == null);
        window.WaitUntil(() => stage.Find<ErrorProvider>()?.errorObj.Active == true);
        window.Click(stage.Find<ErrorProvider>()!.okBtn);
        window.WaitUntil(() => stage.SceneName == Screens.FamilyHome);
        Assert.Equal(AccountType.Family, CurrentUser.Type);
    }

    /// <summary>
    /// Sets the switch of a single row against the button for the ticked ones. The first three
    /// pupils are ticked and the fourth is blocked by its own switch, which must not touch the
    /// ticks; blocking the ticked ones must clear them.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Blocking_one_pupil_leaves_the_others_ticked(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils, isArabic);
        var list = FindList<SchoolPupilRow>();
        list.PickedItems = [.. list.ShownItems.Take(3)];
        // Compares ids and not rows, so the check also holds if the list has new row objects after
        // the change.
        string[] TickedIds() => [.. list.PickedItems.Select(pupil => pupil.Id)];
        var tickedBefore = TickedIds();
        window.Click(FindRow<SchoolPupilRow>(list.ShownItems[3].Name).Find<Switch>()!);
        WaitUntilIdle();
        ClickButton("Block");
        // The fourth place is read again after blocking, so this also relies on the blocked pupil
        // keeping that place in the list.
        Assert.False(list.ShownItems[3].IsActive);
        Assert.Equal(tickedBefore, TickedIds());
        CheckScreen("others-ticked");
        ClickButton("Block"); // the button below the list blocks all ticked pupils
        ClickButton("Block");
        Assert.All(list.ShownItems.Take(3), pupil => Assert.False(pupil.IsActive));
        Assert.Empty(TickedIds());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Several_pupils_can_be_moved_at_once_and_pupils_of_a_blocked_class_need_another_one(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils, isArabic);
        var list = FindList<SchoolPupilRow>();
        // Counts over all items, so search and filters have no influence. The later count of two
        // more holds only if neither Salma nor Omar was in grade 5 before and both have been
        // moved.
        int CountGradeFive() => list.Items.Count(pupil => pupil.Grade == "5");
        var countBefore = CountGradeFive();
        list.PickedItems = [.. list.Items.Where(pupil => pupil.Username is "salma" or "omar")];
        ClickButton("Move", "move");
        var classDropdown = stage.Find<Dropdown>("class")!;
        // Finds the first class of grade 5 by how its caption begins, because the full name is
        // built here with an empty class name. FindIndex would give -1 if the grade had no class.
        classDropdown.SelectedIndex = classDropdown.Options.FindIndex(option =>
            option.StartsWith(SchoolClass.FullNameOf("5", ""), StringComparison.Ordinal)
        );
        ClickButton("Move", "move-exams"); // the program asks first, because an exam of the pupils' class is still open
        // Later must move nobody but keeps the form and its chosen class, so the next Move asks
        // again and the one after it confirms.
        ClickButton("Later");
        Assert.Equal(countBefore, CountGradeFive());
        ClickButton("Move");
        ClickButton("Move");
        Assert.Equal(countBefore + 2, CountGradeFive());

        var pupil = list.ShownItems[0];
        school.ExecuteSql($"UPDATE accounts SET active = 0 WHERE id = {pupil.Id}");
        school.ExecuteSql($"UPDATE classes SET active = 0 WHERE id = {pupil.ClassId}");
        // The pupil and the class were blocked directly in the database, so the list has to load
        // again before its rows show it.
        stage.Find<AdminStudentsList>()!.LoadItems();
        WaitUntilIdle();
        // Switching on a pupil whose class is blocked opens the edit form instead of activating at
        // once, since another class must be chosen first.
        window.Click(FindRow<SchoolPupilRow>(pupil.Name).Find<Switch>()!);
        WaitUntilIdle();
        CheckScreen("class-blocked");
        stage.Find<Dropdown>("class")!.SelectedIndex = 1;
        ClickButton("SaveEdit");
        ClickButton("Save"); // confirms the move to another grade
        // The row is looked up by id again, because pupil was taken before the reload. Both the
        // pupil and the new class must be active.
        Assert.True(list.Items.Single(row => row.Id == pupil.Id) is { IsActive: true, IsClassActive: true });
    }

    [AvaloniaFact]
    public void Administrators_with_read_only_access_find_nothing_to_change()
    {
        // The type must change before the sign-in, which then has to report an administrator
        // without adding.
        school.ExecuteSql("UPDATE accounts SET type = 7 WHERE username = 'admin'");
        SignInAndOpen("admin", AccountType.AdministratorWithoutAdding, Screens.AdminHome, isArabic: false);
        CheckScreen("looker");
        Assert.DoesNotContain(stage.Root.FindAll<Button>(shownOnly: true), tile => tile.Name is "Exams" or "ExamDefaults");
        ClickButton("Pupils", "looker-pupils");
        Assert.Empty(stage.Root.FindAll<Switch>(shownOnly: true));
        // The Add button can still be pressed with this type of account, but no form may open.
        ClickButton("Add", "looker-add");
        Assert.Null(stage.Find<FullScreenForm>());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_class_with_people_cannot_be_blocked_and_a_taken_class_name_is_refused_at_its_field(bool isArabic)
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Classes, isArabic);
        CheckScreen("classes");
        window.Click(stage.Root.FindAll<ThreeStateCheckBox>(shownOnly: true).First());
        ClickButton("Block", "classes-used");
        ClickButton("Ok");
        // The ticked class is in use, so blocking ends in a message and no class in the list may
        // have changed.
        Assert.All(FindList<AdminClassesList.Item>().Items, item => Assert.True(item.Row.IsActive));

        ClickButton("Add");
        // Takes grade and name from a class that exists, so the new one is sure to collide. The
        // grade's number serves as the dropdown index, for example "5" as index 5.
        var existingClass = FindList<AdminClassesList.Item>().Items[0].Row;
        (stage.Find<Dropdown>("grade")!.SelectedIndex, stage.Find<InputField>("className")!.Value) = (
            int.Parse(existingClass.Grade),
            existingClass.Name
        );
        ClickButton("AddNew", "class-taken");
        // The refusal stands in the form's own check field, and the form stays open. Because
        // something was typed, closing it asks first, and only FormLeave really closes it.
        Assert.Equal(Terms.Get("not_availableClass"), stage.Find<CheckField>()!.GuiMessage!.Value);
        ClickButton("CloseBtn", "form-leave");
        ClickButton("FormLeave");
        Assert.Null(stage.Find<FullScreenForm>());
    }

    /// <summary>
    /// Follows a teacher from the list of pupils into each thing that a pupil's row offers, and
    /// back. The level is changed first, then practices are replayed, and finally the start date is
    /// followed through list, report and home.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_sees_the_pupils_results_and_sets_a_level(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome, isArabic);
        CheckScreen("teacher");
        ClickButton("MyPupils", "taught");
        var list = FindList<TaughtPupilRow>();
        Assert.NotEmpty(list.Items);
        window.ScrollWheel(list, 9); // the figures above the list scroll away with it, and ClickButton scrolls back to them
        ClickButton("HighestMark", "highest");
        ClickButton("CloseBtn");
        var pupil = list.ShownItems[0];
        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        CheckScreen("taught-menu");
        ClickButton("ChangeLevel", "level");
        // Picks a level that the pupil doesn't have yet, so that saving makes a visible
        // difference: level 3 becomes 4, and any other, such as 2, becomes 3.
        ClickButton(pupil.MasteryLevel == 3 ? "Mastery_Advanced" : "Mastery_Full");
        ClickButton("Save", "level-changed");
        ClickButton("Ok");
        // The expected value is worked out from pupil after saving, so pupil must still be the old
        // row with the old level. If the list updated that same object from 3 to 4, this would
        // wrongly expect 3.
        Assert.Equal(pupil.MasteryLevel == 3 ? 4 : 3, list.Items.Single(row => row.Id == pupil.Id).MasteryLevel);
        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        ClickButton("NewPassword");
        Assert.NotNull(stage.Find("newPassword"));
        ClickButton("Cancel");

        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        ClickButton("LastLessonPractices", "practices");
        // A pupil may have no practice in the list; then nothing is clicked, and the answers are
        // expected on the screen as it is.
        if (stage.Root.FindAll<SearchableListRow<PracticeRow>>(shownOnly: true).FirstOrDefault() is { } practice)
            window.Click(practice);
        WaitUntilIdle();
        CheckScreen("answers");
        ClickButtonStartingWith("1. ");
        // The scene can be there before its question is, so both are awaited. The scene is tested
        // first, and the exercise object is looked at only once it matches.
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        WaitUntilIdle();
        CheckScreen("replay");
        window.Click(TheMain.theMainObj.quitButt);
        window.WaitUntil(() => stage.SceneName == Screens.PupilsOfTeacher);
        WaitUntilIdle();
        GoBackTo(Screens.PupilsOfTeacher);
        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        ClickButton("TryLastLesson");
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        GoBackTo(Screens.PupilsOfTeacher);
        // The exercise replaced the list's screen, so the list is fetched anew after coming back.
        list = FindList<TaughtPupilRow>();

        var allPracticeCount = list.Items.Sum(row => row.PracticeCount);
        stage.Find<DateField>("start")!.Date = DateOnly.FromDateTime(Clock.Now);
        WaitUntilIdle();
        // Starting from today must leave out some practices, so the school's data needs at least
        // one from an earlier day.
        Assert.True(list.Items.Sum(row => row.PracticeCount) < allPracticeCount);

        // a pupil's report takes the dates from the list, and the list keeps them until people leave it for good
        DateOnly StartDate() => stage.Find<DateField>("start")!.Date;
        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        ClickButton("PupilDashboard");
        window.WaitUntil(() => stage.SceneName == Screens.PupilDashboard);
        WaitUntilIdle();
        // StartDate searches the present screen each time, and the report has a date field of the
        // same name as the list, so one function serves both.
        Assert.Equal(DateOnly.FromDateTime(Clock.Now), StartDate());
        GoBackTo(Screens.PupilsOfTeacher);
        Assert.Equal(DateOnly.FromDateTime(Clock.Now), StartDate());
        GoBackTo(Screens.TeacherHome);
        ClickButton("MyPupils");
        Assert.NotEqual(DateOnly.FromDateTime(Clock.Now), StartDate());
    }

    /// <summary>The server sends these settings as a list without names, so their order matters.</summary>
    [AvaloniaFact]
    public void Only_the_features_that_a_school_has_switched_off_are_off()
    {
        school.ExecuteSql(
            "UPDATE schools SET supervisors_close_lessons = 0, remedial_exams = 0, teachers_edit_events = 0, levels = 0, games = 1, teachers_close_lessons = 0"
        );
        school.SignIn("huda", AccountType.Teacher);
        // Zeros and ones alternate, so a list read one place too early or too late would turn
        // every value round. The zeros are the five columns switched off above; games is set to 1
        // there, and the other ones come from the school's existing settings.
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
