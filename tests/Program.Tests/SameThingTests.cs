/*
 * Plays two people at once: a screen is opened, the same record is changed behind it by SQL or by
 * a direct request, and the outdated screen is then saved. The order is the point of each test,
 * because a change made before the screen has loaded would simply be read by it, which is how some
 * tests prepare their data. Results are checked in the database through school.Has or in what the
 * screen shows afterwards.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Several people change the same thing at the same time. Saving changes only what each of them has edited.</summary>
public sealed class SameThingTests() : SchoolScreens("same")
{
    [AvaloniaFact]
    public void A_pupil_whose_name_is_mended_in_an_old_list_stays_in_the_new_class()
    {
        Open("admin", AccountType.Administrator, Screens.Pupils, arabic: false);
        Write("search", "salma");
        window.Settle();
        // The list on the screen still holds the old grade and user name. This update must come
        // before the next one, because it finds the pupil by the user name that the next one
        // replaces.
        school.Change(
            "UPDATE pupils SET grade = 6, class_id = (SELECT id FROM classes WHERE grade = 6) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')"
        );
        school.Change("UPDATE accounts SET username = 'salma.h' WHERE username = 'salma'");
        ClickOn(Row<SchoolPupilRow>("Salma"));
        Settle();
        Write("displayname", "Salma Haddad");
        Click("SaveEdit");
        // One row must have all three: the name from the screen, and the user name and grade from
        // the database change.
        Assert.True(
            school.Has("accounts a JOIN pupils p ON p.id = a.id WHERE username = 'salma.h' AND display_name = 'Salma Haddad' AND grade = 6")
        );
    }

    [AvaloniaFact]
    public void A_teacher_gets_no_class_back_that_somebody_has_just_taken_away()
    {
        const string huda = "account_id = (SELECT id FROM accounts WHERE username = 'huda')";
        Open("admin", AccountType.Administrator, Screens.Teachers, arabic: false);
        ClickOn(Row<AdminUsersList.Person>("Huda"));
        Settle();
        // Takes away the class with the highest id while the form is already open with it.
        school.Change($"DELETE FROM staff_classes WHERE {huda} AND class_id = (SELECT max(class_id) FROM staff_classes WHERE {huda})");
        // The field still counts the class that is gone, hence the 1: with three classes picked,
        // two must be left after saving. Sending the whole old selection would bring back the
        // third.
        var left = stage.Root.All<PickField<ClassRow>>().Single().Picked.Count - 1;
        Write("displayname", "Huda S.");
        Click("SaveEdit");
        Assert.True(school.Has($"accounts WHERE display_name = 'Huda S.' AND (SELECT count(*) FROM staff_classes WHERE {huda}) = {left}"));
    }

    [AvaloniaFact]
    public void A_child_keeps_the_grade_that_the_other_parent_has_chosen()
    {
        Open("ali", AccountType.Family, Screens.Children, arabic: false);
        // The list was loaded before this, so the form opens with the old grade. Only the password
        // is then edited, and the grade must stay 7.
        school.Change("UPDATE pupils SET grade = 7 WHERE id = (SELECT id FROM accounts WHERE username = 'noor')");
        ClickOn(Row<ChildRow>("Noor").Find("menu")!.Need<Button>());
        Settle();
        Click("Edit");
        Write("childPassword", "9999");
        Click("Students_Edit");
        Assert.Equal("7", List<ChildRow>().Items.Single(child => child.Username == "noor").Grade);
    }

    [AvaloniaFact]
    public void A_child_keeps_the_password_that_the_other_parent_has_given_it_until_its_parents_give_it_up()
    {
        // Prepares a child without a login before the list is loaded.
        school.Change("UPDATE accounts SET username = NULL, password_hash = NULL WHERE username = 'sami'");
        Open("ali", AccountType.Family, Screens.Children, arabic: false);
        // Looks the child up again at each call, so it gives the state after the latest save.
        ChildRow Sami() => List<ChildRow>().Items.Single(child => child.Name == "Sami");
        void Edit()
        {
            ClickOn(Row<ChildRow>("Sami").Find("menu")!.Need<Button>());
            Settle();
            Click("Edit");
        }
        Edit();
        // The child is found by its English name because its user name is null at this point.
        // Copying another child's hash gives it a password while the form still knows of none.
        school.Change(
            "UPDATE accounts SET username = 'sami', password_hash = (SELECT password_hash FROM accounts WHERE username = 'noor') WHERE english_name = 'Sami'"
        );
        stage.Find<Dropdown>("grade")!.Index = 7;
        Click("Students_Edit");
        Assert.Equal(("7", true), (Sami().Grade, Sami().HasPassword));
        // The form is opened again so that it knows of the password, which only the explicit
        // choice below may remove.
        Edit();
        Click("NoChildPassword");
        Click("Students_Edit");
        Assert.False(Sami().HasPassword);
    }

    [AvaloniaFact]
    public void Two_teachers_close_lessons()
    {
        Open("huda", AccountType.Teacher, Screens.SchoolLessons, arabic: false);
        // The picker has already loaded, so it still counts lesson 212 as open.
        school.Change(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT school_id, 212, id FROM accounts WHERE username = 'karim'"
        );
        var picker = stage.Find<LessonPicker>()!;
        // The picked lessons are the open ones, so leaving out 211 closes it. Saving the whole
        // selection instead of this one difference would open 212 again.
        picker.Picked = [.. picker.Picked.Where(id => id != "211")];
        Click("Save");
        Assert.True(school.Has("closed_lessons WHERE lesson_id = 211") && school.Has("closed_lessons WHERE lesson_id = 212"));
    }

    [AvaloniaFact]
    public void An_event_keeps_the_class_and_the_end_that_a_colleague_has_given_it()
    {
        Open("rania", AccountType.Supervisor, Screens.Events, arabic: false);
        // An event with at least two classes is needed, so that one is left when the first is
        // removed.
        var one = List<SchoolEvent>().Items.First(one => one.Classes.Count > 1);
        var (id, later) = (one.Id, Times.Text(one.Row.Ends.AddDays(3)));
        ClickOn(Row<SchoolEvent>(one.Name).Find("menu")!.Need<Button>());
        Settle();
        Click("Edit");
        // Both changes come after the form has opened. The object in "one" isn't reloaded, so its
        // class count minus 1 is the number to expect: two classes become one.
        school.Change($"DELETE FROM event_classes WHERE event_id = {id} AND class_id = {one.Classes[0].Id}");
        school.Change($"UPDATE events SET ends = '{later}' WHERE id = {id}");
        Write("name", "Number days");
        stage.Root.All<InputField>(shownOnly: true).First(field => field.Name == "minute").Value = "30"; // the minute of the start
        Click("Save");
        Assert.True(
            school.Has(
                $"events WHERE name = 'Number days' AND starts LIKE '%:30:00' AND ends = '{later}' AND (SELECT count(*) FROM event_classes WHERE event_id = {id}) = {one.Classes.Count - 1}"
            )
        );
    }

    /// <summary>
    /// Covers three cases in turn: saving without an edit leaves the newer exam alone, cancelling
    /// the question does the same, and only a confirmed save replaces it.
    /// </summary>
    [AvaloniaFact]
    public void Whoever_has_gone_on_with_an_exam_at_home_is_asked_before_the_older_one_is_saved()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exam = Reveal<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ClickOn(Row<Exams.Item>(exam.Name));
        Settle();
        var atHome = $"exams WHERE id = {exam.Exam.Id} AND name = 'Written at home'";
        school.Change($"UPDATE exams SET name = 'Written at home', english_name = '' WHERE id = {exam.Exam.Id}");
        Click("Save"); // there is nothing to save
        Click("Later");
        Assert.True(school.Has(atHome));
        // The row is looked up by the new name, so the list must show the exam as it was changed
        // in the database.
        ClickOn(Row<Exams.Item>("Written at home"));
        Settle();
        Write("name", "Written at school");
        // Changes a field that isn't edited here, which is enough to make the opened exam the
        // older one.
        school.Change($"UPDATE exams SET description = 'Fractions' WHERE id = {exam.Exam.Id}");
        Click("Save", "exam-changed");
        Click("Cancel");
        Assert.True(school.Has(atHome));
        // The first click brings the question again, the second one confirms it.
        Click("Save");
        Click("Save");
        Assert.False(school.Has(atHome));
    }

    [AvaloniaFact]
    public void An_exam_waits_for_its_author_who_was_signed_out_over_it()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Write("name", "Written at school");
        // Three characters in front of the hash make the password useless, and without sessions
        // the next request is refused. Cutting from the fourth character later restores the hash:
        // "abc" becomes "newabc" and then "abc" again.
        school.Change("UPDATE accounts SET password_hash = 'new' || password_hash WHERE username = 'huda'");
        school.Change("DELETE FROM sessions");
        Click("lessons");
        school.Change("UPDATE accounts SET password_hash = substr(password_hash, 4) WHERE username = 'huda'");
        Write("username", "huda");
        Write("password", "1234");
        Click("LogIn");
        Click("Exams");
        // The exam was never saved, so the name can only come from what the program kept over the
        // new login.
        Assert.Equal("Written at school", Entry("name").Value);
    }

    [AvaloniaTheory]
    [InlineData("ExamHasBegun")]
    [InlineData("ExamGone")]
    public void Changes_to_an_exam_that_has_begun_or_is_gone_become_a_new_one(string reason)
    {
        school.Change($"UPDATE exams SET open_start = 1 WHERE status = {(int)ExamStatus.Draft}");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exam = Reveal<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ClickOn(Row<Exams.Item>(exam.Name));
        Settle();
        Write("name", "Written at home");
        // Drops the exam or changes its date while the form is open with an unsaved name. The
        // reason also serves as the key of the text that must then appear.
        Ask(callback =>
        {
            if (reason == "ExamGone")
                ExamController.TryDropExam(exam.Exam.Id, callback);
            else
                ExamController.updateDateExams(SignedIn.Account, exam.Exam.Id, ends: false, callback);
        });
        Click("Save", reason);
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get(reason));
        Click("ExamSaveAsNew");
        // The other id and the draft status prove that a new exam was stored and not the old one
        // renamed.
        Assert.True(school.Has($"exams WHERE id <> {exam.Exam.Id} AND name = 'Written at home' AND status = {(int)ExamStatus.Draft}"));
    }

    [AvaloniaFact]
    public void An_exam_is_for_the_classes_that_are_left()
    {
        const string huda = "account_id = (SELECT id FROM accounts WHERE username = 'huda')";
        // Gives each draft exam a further class "Z" of its own grade, which its teacher also gets.
        // The class must exist before the two statements that join to it, and OR IGNORE skips one
        // that is already there.
        school.Change(
            $"""
            INSERT OR IGNORE INTO classes (school_id, grade, name, english_name) SELECT school_id, grade, 'Z', 'Z' FROM exams WHERE status = {(int)
                ExamStatus.Draft};
            INSERT INTO staff_classes (account_id, class_id) SELECT a.id, c.id FROM accounts a JOIN classes c ON c.name = 'Z' WHERE a.username = 'huda';
            INSERT INTO exam_classes SELECT e.id, c.id FROM exams e JOIN classes c ON c.name = 'Z' AND c.grade = e.grade WHERE e.status = {(int)
                ExamStatus.Draft};
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exam = Reveal<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ClickOn(Row<Exams.Item>(exam.Name));
        Settle();
        Write("name", "Fractions");
        // Takes the first class from the teacher after the exam has been opened with it.
        school.Change($"DELETE FROM staff_classes WHERE {huda} AND class_id = {exam.Groups[0].Id}");
        Click("Save", "classes-of-others");
        Click("Ok");
        // The exam object was read before the change, so Groups still has both classes. Single()
        // fails if the lost class is still picked or if none is left.
        Assert.Equal(exam.Groups[1], stage.Root.All<PickField<SchoolClass>>().Single().Picked.Single());
    }

    /// <summary>An exam with results must keep its classes, but a new exam has no results yet.</summary>
    [AvaloniaFact]
    public void A_taken_exam_becomes_a_new_one_without_a_class_that_its_author_has_lost()
    {
        // Stops the exams that have practices, so that the list offers one that was already taken.
        school.Change($"UPDATE exams SET status = {(int)ExamStatus.Stopped} WHERE id IN (SELECT exam_id FROM practices)");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exam = List<Exams.Item>().Items.First(item => item.Exam.State == ExamState.Stopped && item.Exam.IsOwn);
        ClickOn(Row<Exams.Item>(exam.Name));
        Settle();
        Write("name", "Written at home");
        // The class goes from all staff, and the exam itself changes too, so the save meets a
        // newer exam as well as a lost class.
        school.Change($"DELETE FROM staff_classes WHERE class_id = {exam.Groups[0].Id}");
        school.Change($"UPDATE exams SET description = 'Written at school' WHERE id = {exam.Exam.Id}");
        Click("Save");
        Click("ExamSaveAsNew");
        Click("Ok");
        // The first attempt ended with the message about the class, so the new exam is stored only
        // by this second save.
        Click("Save");
        Assert.True(school.Has("exams WHERE name = 'Written at home'"));
    }

    [AvaloniaFact]
    public void A_family_finds_its_account_as_the_other_parent_has_left_it()
    {
        Open("ali", AccountType.Family, Screens.FamilyHome, arabic: false);
        // Copying the login hash makes "1234" the right answer to the password question below,
        // though the program signed in before the change.
        school.Change("UPDATE accounts SET internal_hash = password_hash, phone = '0790000000' WHERE username = 'ali'");
        Click("ManageChildren");
        Write("pass", "1234");
        Click("Enter");
        Click("AccountSettings");
        Write("displayname", "Ali H.");
        Click("SaveEdit");
        Assert.True(school.Has("accounts WHERE display_name = 'Ali H.' AND phone = '0790000000'"));
    }

    [AvaloniaFact]
    public void A_family_keeps_the_telephone_number_that_the_other_parent_writes_meanwhile()
    {
        Open("ali", AccountType.Family, Screens.Children, arabic: false);
        Click("AccountSettings");
        // Unlike in the test before, the settings are already open here, so the form holds the old
        // number when it is saved.
        school.Change("UPDATE accounts SET phone = '0790000000' WHERE username = 'ali'");
        Write("displayname", "Ali H.");
        Click("SaveEdit");
        Assert.True(school.Has("accounts WHERE display_name = 'Ali H.' AND phone = '0790000000'"));
    }

    [AvaloniaFact]
    public void A_child_whom_the_other_parent_has_deleted_stays_so()
    {
        Open("ali", AccountType.Family, Screens.Children, arabic: false);
        var noor = List<ChildRow>().Items.Single(child => child.Username == "noor");
        ClickOn(Row<ChildRow>("Noor").Find("menu")!.Need<Button>());
        Settle();
        Click("Edit");
        // The child is deleted while its form is open, and the id was noted beforehand for the
        // checks below.
        Ask(callback => StudentsController.TryToDeleteStudent(SignedIn.Account, noor.Id, callback));
        Click("Students_Edit", "child-gone");
        Click("Ok");
        Assert.DoesNotContain(noor.Id, List<ChildRow>().Items.Select(child => child.Id));
        // The server must refuse the edit by itself too, without the help of the form.
        Assert.StartsWith(
            "error",
            Ask(callback => StudentsController.TryToEditStudent(SignedIn.Account, noor.Id, "Noor", "3", "", "1", "noor", callback)),
            StringComparison.Ordinal
        );
        Assert.False(school.Has("accounts WHERE username = 'noor'")); // the user name is free for another child
    }

    /// <summary>Sends a request as if from another computer.</summary>
    string Ask(Action<Action<string>> request)
    {
        // An empty text stands for "no reply yet", so a request must answer with some text or the
        // wait doesn't end normally.
        var reply = "";
        request(message => reply = message);
        window.Until(() => reply != "");
        return reply;
    }
}
