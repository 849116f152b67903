/*
 * Opens a screen as one user, changes the same records behind it by SQL or a separate request, and
 * then saves, to see which values survive. The order of the steps carries the meaning: what was
 * loaded before the outside change is outdated, and what is opened after it may already show it.
 * Fields typed into a form must reach the database, while fields the user left alone must keep the
 * other person's values. The exam tests instead expect a question or a message before anything is
 * overwritten. Results are read with school.HasRow, which takes tables and a condition, or from
 * the items and fields shown on the screen.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>
/// Several people edit the same thing at the same time. Saving a form changes only the fields that its user has edited. The form of an exam saves
/// all fields, but asks first if the exam was changed elsewhere.
/// </summary>
public sealed class ConcurrentEditTests() : SchoolScreenTest("same")
{
    [AvaloniaFact]
    public void Correcting_a_pupils_name_in_an_outdated_list_keeps_the_new_class()
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.Pupils, isArabic: false);
        EnterText("search", "salma");
        window.RunFrames();
        // The list is already on the screen, so its row still has the old grade and user name.
        // This update finds the pupil by the user name 'salma' and so has to run before the next
        // one, which replaces that name.
        school.ExecuteSql(
            "UPDATE pupils SET grade = 6, class_id = (SELECT id FROM classes WHERE grade = 6) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')"
        );
        school.ExecuteSql("UPDATE accounts SET username = 'salma.h' WHERE username = 'salma'");
        // The row can still be found because neither update touched the display name.
        ScrollToAndClick(FindRow<SchoolPupilRow>("Salma"));
        WaitUntilIdle();
        EnterText("displayname", "Salma Haddad");
        ClickButton("SaveEdit");
        // The user name and grade come from the outside updates and the display name from the
        // form. If the save also sent the outdated values of the row, the grade or user name would
        // no longer match.
        Assert.True(
            school.HasRow(
                "accounts a JOIN pupils p ON p.id = a.id WHERE username = 'salma.h' AND display_name = 'Salma Haddad' AND grade = 6"
            )
        );
    }

    [AvaloniaFact]
    public void Renaming_a_teacher_does_not_restore_a_class_that_was_just_removed()
    {
        // A condition, not a whole query: it is put into the DELETE and into both counts, so that
        // they speak of the same account.
        const string isHuda = "account_id = (SELECT id FROM accounts WHERE username = 'huda')";
        SignInAndOpen("admin", AccountType.Administrator, Screens.Teachers, isArabic: false);
        ScrollToAndClick(FindRow<AdminUsersList.Person>("Huda"));
        WaitUntilIdle();
        // The form is open by now and still has the deleted class among its picked ones. Taking
        // the highest class_id removes exactly one class.
        school.ExecuteSql(
            $"DELETE FROM staff_classes WHERE {isHuda} AND class_id = (SELECT max(class_id) FROM staff_classes WHERE {isHuda})"
        );
        // The picked items still include the deleted class, hence the minus one: with three
        // picked, two rows must remain after the save. A save that wrote all picked classes would
        // bring the count back to three.
        var remainingCount = stage.Root.FindAll<PickField<ClassRow>>().Single().PickedItems.Count - 1;
        EnterText("displayname", "Huda S.");
        ClickButton("SaveEdit");
        Assert.True(
            school.HasRow(
                $"accounts WHERE display_name = 'Huda S.' AND (SELECT count(*) FROM staff_classes WHERE {isHuda}) = {remainingCount}"
            )
        );
    }

    [AvaloniaFact]
    public void Changing_a_childs_password_keeps_the_grade_that_the_other_parent_has_chosen()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.Children, isArabic: false);
        // Runs between loading the list and opening the form, so the grade that came with the list
        // is outdated when the password is typed.
        school.ExecuteSql("UPDATE pupils SET grade = 7 WHERE id = (SELECT id FROM accounts WHERE username = 'noor')");
        ScrollToAndClick(FindRow<ChildRow>("Noor").Find("menu")!.GetRequired<Button>());
        WaitUntilIdle();
        ClickButton("Edit");
        EnterText("childPassword", "9999");
        ClickButton("Students_Edit");
        // The items are fetched again after the save. They show "7" only if the password was saved
        // without the earlier grade.
        Assert.Equal("7", FindList<ChildRow>().Items.Single(child => child.Username == "noor").Grade);
    }

    [AvaloniaFact]
    public void A_child_keeps_the_password_that_the_other_parent_has_set_until_it_is_removed()
    {
        // Sami starts without a user name and password, so the first form is opened for a child
        // that can't sign in yet.
        school.ExecuteSql("UPDATE accounts SET username = NULL, password_hash = NULL WHERE username = 'sami'");
        SignInAndOpen("ali", AccountType.Family, Screens.Children, isArabic: false);
        // Searches the list anew at each call, because a row kept from before a save would still
        // hold the old values. It goes by name, as the user name is empty at first.
        ChildRow FindSami() => FindList<ChildRow>().Items.Single(child => child.Name == "Sami");
        void OpenForm()
        {
            ScrollToAndClick(FindRow<ChildRow>("Sami").Find("menu")!.GetRequired<Button>());
            WaitUntilIdle();
            ClickButton("Edit");
        }
        OpenForm();
        // The form was opened before this, so it knows nothing of a password. The child is found
        // by its English name because its user name is NULL, and Noor's hash is borrowed to have
        // one in the right format.
        school.ExecuteSql(
            "UPDATE accounts SET username = 'sami', password_hash = (SELECT password_hash FROM accounts WHERE username = 'noor') WHERE english_name = 'Sami'"
        );
        stage.Find<Dropdown>("grade")!.SelectedIndex = 7;
        ClickButton("Students_Edit");
        // The grade proves that the form was saved, and HasPassword that the save left the other
        // parent's password alone.
        Assert.Equal(("7", true), (FindSami().Grade, FindSami().HasPassword));
        OpenForm();
        // Only this explicit step may remove the password. The form was opened again first, so
        // that it knows of the password set meanwhile.
        ClickButton("NoChildPassword");
        ClickButton("Students_Edit");
        Assert.False(FindSami().HasPassword);
    }

    [AvaloniaFact]
    public void Lessons_that_two_teachers_close_at_the_same_time_are_both_closed()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.SchoolLessons, isArabic: false);
        // Karim closes lesson 212 after the screen was opened, so the picker doesn't know of it.
        school.ExecuteSql(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT school_id, 212, id FROM accounts WHERE username = 'karim'"
        );
        var picker = stage.Find<LessonPicker>()!;
        // The picked lessons are the open ones, so leaving out 211 closes it. Saving the whole
        // selection, rather than this one change, could open 212 again.
        picker.PickedLessonIds = [.. picker.PickedLessonIds.Where(id => id != "211")];
        ClickButton("Save");
        Assert.True(school.HasRow("closed_lessons WHERE lesson_id = 211") && school.HasRow("closed_lessons WHERE lesson_id = 212"));
    }

    [AvaloniaFact]
    public void Renaming_an_event_keeps_the_classes_and_the_end_that_a_colleague_has_chosen()
    {
        SignInAndOpen("rania", AccountType.Supervisor, Screens.Events, isArabic: false);
        // More than one class is needed, so that the event still has a class when one is deleted
        // below.
        var schoolEvent = FindList<SchoolEvent>().Items.First(schoolEvent => schoolEvent.Classes.Count > 1);
        var (id, newEnd) = (schoolEvent.Id, Times.Format(schoolEvent.Row.EndTime.AddDays(3)));
        ScrollToAndClick(FindRow<SchoolEvent>(schoolEvent.Name).Find("menu")!.GetRequired<Button>());
        WaitUntilIdle();
        ClickButton("Edit");
        // Both updates come after the click on Edit, so the form holds one class too many and an
        // end that is three days too early.
        school.ExecuteSql($"DELETE FROM event_classes WHERE event_id = {id} AND class_id = {schoolEvent.Classes[0].Id}");
        school.ExecuteSql($"UPDATE events SET ends = '{newEnd}' WHERE id = {id}");
        EnterText("name", "Number days");
        // the first field with this name is the minute of the event's start
        stage.Root.FindAll<InputField>(shownOnly: true).First(field => field.Name == "minute").Value = "30";
        ClickButton("Save");
        // Name and starting minute come from the form, the end and the number of classes from the
        // colleague. For an event with two classes, one must be left.
        Assert.True(
            school.HasRow(
                $"events WHERE name = 'Number days' AND starts LIKE '%:30:00' AND ends = '{newEnd}' AND (SELECT count(*) FROM event_classes WHERE event_id = {id}) = {schoolEvent.Classes.Count - 1}"
            )
        );
    }

    [AvaloniaFact]
    public void Teachers_are_asked_before_they_overwrite_an_exam_that_was_changed_elsewhere()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exam = ScrollToItem<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ScrollToAndClick(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        var versionFromHome = $"exams WHERE id = {exam.Exam.Id} AND name = 'Written at home'";
        // The English name is emptied too, so that the list, which is shown in English here, calls
        // the exam 'Written at home' when it is searched for below.
        school.ExecuteSql($"UPDATE exams SET name = 'Written at home', english_name = '' WHERE id = {exam.Exam.Id}");
        ClickButton("Save"); // the form has no changes, so saving it changes nothing
        ClickButton("Later");
        Assert.True(school.HasRow(versionFromHome));
        ScrollToAndClick(FindRow<Exams.Item>("Written at home"));
        WaitUntilIdle();
        EnterText("name", "Written at school");
        // Changes a field that the form's user didn't touch. The name stays 'Written at home', so
        // the same condition can tell below whether the form has overwritten the exam.
        school.ExecuteSql($"UPDATE exams SET description = 'Fractions' WHERE id = {exam.Exam.Id}");
        ClickButton("Save", "exam-changed");
        ClickButton("Cancel");
        Assert.True(school.HasRow(versionFromHome));
        // Cancelling has saved nothing and the conflict still exists, so the first click asks
        // again and the second one confirms the overwriting.
        ClickButton("Save");
        ClickButton("Save");
        Assert.False(school.HasRow(versionFromHome));
    }

    [AvaloniaFact]
    public void An_unsaved_exam_is_open_again_after_its_author_has_signed_in_again()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        EnterText("name", "Written at school");
        // The prefix makes the stored hash useless, and without a session the next request can't
        // go on under the old login. Together they force the user back to the login form.
        school.ExecuteSql("UPDATE accounts SET password_hash = 'new' || password_hash WHERE username = 'huda'");
        school.ExecuteSql("DELETE FROM sessions");
        ClickButton("lessons");
        // SQL counts characters from 1, so starting at the 4th cuts off exactly the three letters
        // of 'new' and makes the password valid again.
        school.ExecuteSql("UPDATE accounts SET password_hash = substr(password_hash, 4) WHERE username = 'huda'");
        EnterText("username", "huda");
        EnterText("password", "1234");
        ClickButton("LogIn");
        ClickButton("Exams");
        // The exam was never saved, so the typed name can only come from what the program has kept
        // across the login.
        Assert.Equal("Written at school", FindField("name").Value);
    }

    [AvaloniaTheory]
    [InlineData("ExamHasBegun")]
    [InlineData("ExamGone")]
    public void Changes_to_an_exam_that_has_begun_or_was_deleted_can_be_saved_as_a_new_one(string reason)
    {
        school.ExecuteSql($"UPDATE exams SET open_start = 1 WHERE status = {(int)ExamStatus.Draft}");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exam = ScrollToItem<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ScrollToAndClick(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        EnterText("name", "Written at home");
        // Deletes or begins the exam while its form is open. SendRequest waits for the reply, so
        // the change is complete before the click on Save.
        SendRequest(callback =>
        {
            if (reason == "ExamGone")
                ExamController.TryDropExam(exam.Exam.Id, callback);
            else
                ExamController.updateDateExams(CurrentUser.Account, exam.Exam.Id, isEnd: false, callback);
        });
        ClickButton("Save", reason);
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get(reason));
        ClickButton("ExamSaveAsNew");
        // The different id shows that a new exam was made and the old one wasn't written over. It
        // must be a draft again, even if the old one has begun.
        Assert.True(school.HasRow($"exams WHERE id <> {exam.Exam.Id} AND name = 'Written at home' AND status = {(int)ExamStatus.Draft}"));
    }

    [AvaloniaFact]
    public void An_exam_loses_a_class_that_its_author_no_longer_teaches()
    {
        const string isHuda = "account_id = (SELECT id FROM accounts WHERE username = 'huda')";
        // Gives the draft exams a second class 'Z' that Huda teaches, so that one class remains
        // when the other is taken away. The class must exist before the two links to it are
        // inserted. OR IGNORE skips a class that would break a uniqueness rule, as when two drafts
        // share a grade.
        school.ExecuteSql(
            $"""
            INSERT OR IGNORE INTO classes (school_id, grade, name, english_name) SELECT school_id, grade, 'Z', 'Z' FROM exams WHERE status = {(int)
                ExamStatus.Draft};
            INSERT INTO staff_classes (account_id, class_id) SELECT a.id, c.id FROM accounts a JOIN classes c ON c.name = 'Z' WHERE a.username = 'huda';
            INSERT INTO exam_classes SELECT e.id, c.id FROM exams e JOIN classes c ON c.name = 'Z' AND c.grade = e.grade WHERE e.status = {(int)
                ExamStatus.Draft};
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exam = ScrollToItem<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ScrollToAndClick(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        EnterText("name", "Fractions");
        // Only Huda's own link is deleted, after the form was opened with both classes picked.
        school.ExecuteSql($"DELETE FROM staff_classes WHERE {isHuda} AND class_id = {exam.Classes[0].Id}");
        ClickButton("Save", "classes-of-others");
        ClickButton("Ok");
        // Once the message is closed, the form itself must have dropped the lost class. Single
        // also fails if both or none are left.
        Assert.Equal(exam.Classes[1], stage.Root.FindAll<PickField<SchoolClass>>().Single().PickedItems.Single());
    }

    /// <summary>An exam with results must keep its classes, but a new exam has no results yet.</summary>
    [AvaloniaFact]
    public void A_taken_exam_can_be_saved_as_a_new_one_without_a_class_that_its_author_no_longer_teaches()
    {
        school.ExecuteSql($"UPDATE exams SET status = {(int)ExamStatus.Stopped} WHERE id IN (SELECT exam_id FROM practices)");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exam = FindList<Exams.Item>().Items.First(item => item.Exam.State == ExamState.Stopped && item.Exam.IsOwn);
        ScrollToAndClick(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        EnterText("name", "Written at home");
        school.ExecuteSql($"DELETE FROM staff_classes WHERE class_id = {exam.Classes[0].Id}");
        // The description is changed only to make the save run into a conflict, whose question
        // offers to save the exam as a new one.
        school.ExecuteSql($"UPDATE exams SET description = 'Written at school' WHERE id = {exam.Exam.Id}");
        ClickButton("Save");
        ClickButton("ExamSaveAsNew");
        // Closes the message about the lost class. The new exam isn't saved until the next click,
        // now without that class.
        ClickButton("Ok");
        ClickButton("Save");
        Assert.True(school.HasRow("exams WHERE name = 'Written at home'"));
    }

    [AvaloniaFact]
    public void The_account_form_shows_what_the_other_parent_has_saved_before()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.FamilyHome, isArabic: false);
        // The form is opened only later, so it has to load the new telephone number. The internal
        // hash is set to the login's, so that the password asked for on the way to the children is
        // the same one.
        school.ExecuteSql("UPDATE accounts SET internal_hash = password_hash, phone = '0790000000' WHERE username = 'ali'");
        ClickButton("ManageChildren");
        EnterText("pass", "1234");
        ClickButton("Enter");
        ClickButton("AccountSettings");
        EnterText("displayname", "Ali H.");
        ClickButton("SaveEdit");
        Assert.True(school.HasRow("accounts WHERE display_name = 'Ali H.' AND phone = '0790000000'"));
    }

    [AvaloniaFact]
    public void Renaming_a_family_keeps_the_telephone_number_that_the_other_parent_saves_meanwhile()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.Children, isArabic: false);
        ClickButton("AccountSettings");
        // Unlike in the test above, the form is already open here and still holds the old number.
        // The number survives only if an untouched field isn't saved.
        school.ExecuteSql("UPDATE accounts SET phone = '0790000000' WHERE username = 'ali'");
        EnterText("displayname", "Ali H.");
        ClickButton("SaveEdit");
        Assert.True(school.HasRow("accounts WHERE display_name = 'Ali H.' AND phone = '0790000000'"));
    }

    [AvaloniaFact]
    public void Saving_a_child_that_the_other_parent_has_deleted_does_not_restore_it()
    {
        SignInAndOpen("ali", AccountType.Family, Screens.Children, isArabic: false);
        // Kept from the list now, because the id is needed for the requests and checks after the
        // child is gone from it.
        var noor = FindList<ChildRow>().Items.Single(child => child.Username == "noor");
        ScrollToAndClick(FindRow<ChildRow>("Noor").Find("menu")!.GetRequired<Button>());
        WaitUntilIdle();
        ClickButton("Edit");
        SendRequest(callback => StudentsController.TryToDeleteStudent(CurrentUser.Account, noor.Id, callback));
        ClickButton("Students_Edit", "child-gone");
        ClickButton("Ok");
        Assert.DoesNotContain(noor.Id, FindList<ChildRow>().Items.Select(child => child.Id));
        // Sends the edit past the form, to check that the server itself refuses an id that was
        // deleted.
        Assert.StartsWith(
            "error",
            SendRequest(callback =>
                StudentsController.TryToEditStudent(CurrentUser.Account, noor.Id, "Noor", "3", "", "1", "noor", callback)
            ),
            StringComparison.Ordinal
        );
        Assert.False(school.HasRow("accounts WHERE username = 'noor'")); // the user name is free for another child
    }

    /// <summary>Sends a request as if from another computer.</summary>
    string SendRequest(Action<Action<string>> request)
    {
        // An empty text means that no reply has come yet, so this suits only requests that answer
        // with some text. It works whether the callback runs at once or later.
        var reply = "";
        request(message => reply = message);
        window.WaitUntil(() => reply != "");
        return reply;
    }
}
