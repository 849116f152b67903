/*
 * Compares what a teacher and a pupil see of past exams, events and leaderboards before and after
 * the class moves up a grade and one pupil leaves. MoveUp makes the change through the program's
 * own requests, signing in as teacher and then administrator, so the tested screens must be opened
 * again afterwards. The second test instead changes the database beneath a signed-in pupil and
 * checks that reloading the home screen picks it up.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>After a class has moved up and a pupil has left the school, teachers and pupils still find their earlier results.</summary>
public sealed class AfterTheSummerTests() : SchoolScreens("summer")
{
    /// <summary>Everybody of Salma's class goes to grade 5, except for one pupil, who leaves.</summary>
    void MoveUp(string leaver)
    {
        ReplyRows pupils = [],
            classes = [];
        school.SignIn("huda", AccountType.Teacher);
        school.Ask(callback =>
            LessonController.tryToGetTeacherStudentsInfo(SignedIn.Account, SignedIn.AccountId, "all", "now", pupils, callback)
        );
        // Rows with 16 cells or fewer are dropped, because only longer ones are read as pupils.
        var all = pupils.Where(row => row.Count > 16).Select(row => new TaughtPupilRow(row)).ToList();
        var salma = all.Single(pupil => pupil.Username == "salma");
        // Splits the ids of Salma's class in two: moved[true] holds the leaver and moved[false]
        // the others. Single below throws unless the leaver is in that same class.
        var moved = all.Where(pupil => (pupil.Grade, pupil.ClassName) == (salma.Grade, salma.ClassName))
            .ToLookup(pupil => pupil.Username == leaver, pupil => pupil.Id);

        school.SignIn("admin", AccountType.Administrator);
        school.Ask(callback => ObjectDictionaryMethods.TryGetAllClasses(SignedIn.Account, 4, SignedIn.SchoolId, classes, callback));
        school.Ask(callback => ObjectDictionaryMethods.SetStudntActive(SignedIn.Account, moved[true].Single(), "0", callback));
        // Takes the first class whose third cell is "5" and passes its first cell as the target.
        // The leaver's id is not in this group, so that pupil keeps the old class.
        school.Ask(callback => ObjectDictionaryMethods.MovePupils(moved[false], classes.Find(row => row[2] == "5")![0], callback));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Exams_events_and_certificates_are_still_there(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        // Reads whichever exam list is open at the time of the call, so the teacher's exam screen
        // must be showing both times. Each finished exam becomes one text with its name and its
        // taken and absent counts, so a pupil lost from either count breaks the comparison.
        string[] Taken() =>
            [
                .. List<Exams.Item>()
                    .Items.Where(item => item.Exam.State == ExamState.Over)
                    .Select(item => $"{item.Exam.Name} {item.Exam.Taken} {item.Exam.Absent}"),
            ];
        var before = Taken();
        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic);
        string[] Marks() => [.. List<PupilExamRow>().Items.Where(exam => exam.WasTaken).Select(exam => $"{exam.Name} {exam.Mark}")];
        var marks = Marks();
        // Without this, two empty lists would compare as equal later and the test would prove
        // nothing.
        Assert.NotEmpty(marks);

        MoveUp(leaver: "bilal");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        Assert.Equal(before, Taken());
        var exam = List<Exams.Item>().Items.First(item => item.Exam is { State: ExamState.Over, Grade: "4" });
        ReportedExam.Open(exam.Exam, exam.Classes);
        Settle();
        Click("ExamPupils", "pupils");
        // Exactly one pupil may be marked as having left: none would mean the leaver vanished from
        // the report, more that moved pupils are mistaken for leavers.
        Assert.Single(List<ExamStudentsRapport.Item>().Items, item => item.Pupil.HasLeft);

        Open("huda", AccountType.Teacher, Screens.Events, arabic);
        window.Click(Row<SchoolEvent>(arabic ? "ماراثون" : "Maths marathon"));
        Settle();
        Click("EventPupils", "event-of-teacher");
        Assert.Single(Board.Lines, IsNamedAsLeft);
        Open("huda", AccountType.Teacher, Screens.Leaderboard, arabic);
        Click("LastWeek", "last-week");
        Assert.Single(Board.Lines, IsNamedAsLeft);

        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic);
        Assert.Equal(marks, Marks());
        Look("exams");
        Open("salma", AccountType.Pupil, Screens.EventsOfPupil, arabic);
        window.Click(Row<SchoolEvent>(arabic ? "ماراثون" : "Maths marathon"));
        Settle();
        Look("event");
        Assert.Single(Board.Lines, line => line is { IsOwn: true, Award: not null });
        Click("EventPupils", "event-pupils");
        Assert.NotNull(Board.Own?.Award);
    }

    /// <summary>
    /// Looked up on each use, so it follows the screen that is open now; the last shown board is
    /// the one opened most recently in the tree.
    /// </summary>
    Board Board => stage.Root.All<Board>(shownOnly: true).Last();

    static bool IsNamedAsLeft(BoardLine line) => line.Detail.Contains(Terms.Get("HasLeft"));

    [AvaloniaFact]
    public void A_pupil_who_is_moved_while_signed_in_finds_the_new_grade_at_the_next_look_at_its_home()
    {
        Open("salma", AccountType.Pupil, Screens.PupilHome);
        // Writes straight to the database, so the signed-in session still holds the old grade
        // until the home screen is loaded again.
        school.Change(
            """
            UPDATE pupils SET grade = 5, class_id = (SELECT min(id) FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma')
            """
        );
        Transition.LoadLevel(Screens.PupilHome);
        window.Until(() => (SignedIn.Grade, SignedIn.Pupil.Grade) == ("5", "5")); // the home screen doesn't show that it is waiting for the server
        Look("home");
    }
}
