/*
 * Compares what teachers and pupils see before and after a class moves from grade 4 to grade 5.
 * The first test reads counts and marks from the screens, lets MoveClassUp change the school
 * through the program's own requests, signs in again and expects the same results, with the pupil
 * who left marked as such. The second changes the grade in the database while the pupil is signed
 * in, and expects the home screen to take it over. Both rely on CurrentUser, which each sign-in
 * sets anew.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>After a class has moved up and a pupil has left the school, teachers and pupils still find their earlier results.</summary>
public sealed class NewSchoolYearTests() : SchoolScreenTest("summer")
{
    /// <summary>Moves everybody in Salma's class to grade 5, except for one pupil, who leaves the school.</summary>
    void MoveClassUp(string leavingPupil)
    {
        // The requests fill these lists, which are therefore read only after SendRequest has
        // returned.
        ReplyRows pupils = [],
            classes = [];
        school.SignIn("huda", AccountType.Teacher);
        school.SendRequest(callback =>
            LessonController.tryToGetTeacherStudentsInfo(CurrentUser.Account, CurrentUser.AccountId, "all", "now", pupils, callback)
        );
        // rows of pupils have more than 16 fields; the reply's other rows are shorter
        var taughtPupils = pupils.Where(row => row.Count > 16).Select(row => new TaughtPupilRow(row)).ToList();
        var salma = taughtPupils.Single(pupil => pupil.Username == "salma");
        // The lookup puts the leaving pupil under true and the classmates under false. If the
        // leaving pupil isn't in Salma's class, the group under true is empty and Single fails
        // below.
        var idsByLeaving = taughtPupils
            .Where(pupil => (pupil.Grade, pupil.ClassName) == (salma.Grade, salma.ClassName))
            .ToLookup(pupil => pupil.Username == leavingPupil, pupil => pupil.Id);

        // The teacher's list gave the pupils' ids; the changes themselves are requested as an
        // administrator.
        school.SignIn("admin", AccountType.Administrator);
        school.SendRequest(callback =>
            ObjectDictionaryMethods.TryGetAllClasses(CurrentUser.Account, 4, CurrentUser.SchoolId, classes, callback)
        );
        school.SendRequest(callback =>
            ObjectDictionaryMethods.SetStudntActive(CurrentUser.Account, idsByLeaving[true].Single(), "0", callback)
        );
        // The leaving pupil isn't among these ids and so keeps the old class. The target is the
        // first class whose row has grade 5 in column 2; its id is in column 0.
        school.SendRequest(callback =>
            ObjectDictionaryMethods.MovePupils(idsByLeaving[false], classes.Find(row => row[2] == "5")![0], callback)
        );
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Results_of_exams_and_events_remain_after_a_class_has_moved_up(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        // Reads the list that is on the screen at the time of the call, so the exams must be open
        // whenever it is called.
        string[] ReadExamCounts() =>
            [
                .. FindList<Exams.Item>()
                    .Items.Where(item => item.Exam.State == ExamState.Over)
                    .Select(item => $"{item.Exam.Name} {item.Exam.Taken} {item.Exam.AbsentCount}"),
            ];
        var countsBefore = ReadExamCounts();
        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic);
        string[] ReadMarks() => [.. FindList<PupilExamRow>().Items.Where(exam => exam.WasTaken).Select(exam => $"{exam.Name} {exam.Mark}")];
        var marksBefore = ReadMarks();
        // Without this, two empty lists would count as equal at the end and the test would prove
        // nothing.
        Assert.NotEmpty(marksBefore);

        MoveClassUp(leavingPupil: "bilal");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        Assert.Equal(countsBefore, ReadExamCounts());
        // The exam still belongs to grade 4, though its pupils are now in grade 5.
        var exam = FindList<Exams.Item>().Items.First(item => item.Exam is { State: ExamState.Over, Grade: "4" });
        ReportedExam.OpenReport(exam.Exam, exam.ClassNames);
        WaitUntilIdle();
        ClickButton("ExamPupils", "pupils");
        Assert.Single(FindList<ExamStudentsRapport.Item>().Items, item => item.Pupil.HasLeft);

        SignInAndOpen("huda", AccountType.Teacher, Screens.Events, isArabic);
        window.Click(FindRow<SchoolEvent>(isArabic ? "ماراثون" : "Maths marathon"));
        WaitUntilIdle();
        ClickButton("EventPupils", "event-of-teacher");
        Assert.Single(TopLeaderboard.Entries, IsMarkedAsLeft);
        SignInAndOpen("huda", AccountType.Teacher, Screens.Leaderboard, isArabic);
        ClickButton("LastWeek", "last-week");
        Assert.Single(TopLeaderboard.Entries, IsMarkedAsLeft);

        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic);
        Assert.Equal(marksBefore, ReadMarks());
        CheckScreen("exams");
        SignInAndOpen("salma", AccountType.Pupil, Screens.EventsOfPupil, isArabic);
        window.Click(FindRow<SchoolEvent>(isArabic ? "ماراثون" : "Maths marathon"));
        WaitUntilIdle();
        CheckScreen("event");
        Assert.Single(TopLeaderboard.Entries, entry => entry is { IsOwn: true, OnShowCertificate: not null });
        ClickButton("EventPupils", "event-pupils");
        Assert.NotNull(TopLeaderboard.OwnEntry?.OnShowCertificate);
    }

    /// <summary>
    /// Looks the list up anew at each use, because the screens change in between. When several are
    /// shown, the last one found counts, such as that of a window opened over the screen.
    /// </summary>
    Leaderboard TopLeaderboard => stage.Root.FindAll<Leaderboard>(shownOnly: true).Last();

    /// <summary>
    /// Terms.Get gives the text in the language in use, so the entry has to come from a screen in
    /// that same language.
    /// </summary>
    static bool IsMarkedAsLeft(LeaderboardEntry entry) => entry.Detail.Contains(Terms.Get("HasLeft"));

    [AvaloniaFact]
    public void The_home_screen_shows_the_new_grade_of_a_pupil_who_was_moved_while_signed_in()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome);
        // Changing the database directly leaves the signed-in program with the old grade in
        // memory, which is the state that this test needs.
        school.ExecuteSql(
            """
            UPDATE pupils SET grade = 5, class_id = (SELECT min(id) FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')
            """
        );
        Transition.LoadLevel(Screens.PupilHome);
        // waits for the grade itself, because the home screen doesn't show that it is waiting for the server
        window.WaitUntil(() => (CurrentUser.Grade, CurrentUser.Pupil.Grade) == ("5", "5"));
        CheckScreen("home");
    }
}
