/*
 * Walks through the program as five kinds of user, pressing buttons along written paths and
 * returning to the home screen after each. The table homes gives each account its type, home and
 * paths, and Accounts turns its keys into test cases. The test splits a path into steps, and Step
 * finds the button, gets past any password that is asked for, and looks at the resulting screen. A
 * path therefore starts from the home, and a step works only on the screen that the one before it
 * opened.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Each home screen has buttons to everything that its type of account can use, and every screen leads back.</summary>
public sealed class WaysTests() : SchoolScreens("way")
{
    /// <summary>Buttons to press after one another; "…" stands for any name that begins so, "*" for the first row of a list.</summary>
    static readonly Dictionary<string, (AccountType Type, string Home, string[] Ways)> homes = new()
    {
        ["salma"] = (
            AccountType.Pupil,
            Screens.PupilHome,
            [
                "Practise, Revision, EarlierRevisions",
                "Practise, Unit…, Lesson…",
                "Practise, Unit…, Prepare, StartPreparing",
                "Practise, Unit…, Prepare, *, PractiseSkill",
                "Practise, Unit…, Practices",
                "Practise, Unit…, AccountButton, HomePage",
                "LeaderBoard, AccountButton, HomePage",
                "Exams",
                "Reports, DashboardDetails",
                "AccountButton, ChangePassword",
            ]
        ),
        ["ali"] = (
            AccountType.Family,
            Screens.FamilyHome,
            [
                "SeeLessons, grade4, Unit…, AccountButton, HomePage",
                "ManageChildren, AccountSettings, DeleteAccount",
                "ManageChildren, Add",
                "ManageChildren, *",
                "نور, Practise, Revision",
                "نور, Reports",
                "AccountButton, ChangePassword, ForgotPassword",
            ]
        ),
        ["huda"] = (
            AccountType.Teacher,
            Screens.TeacherHome,
            [
                "Lessons, grade4, Unit…, Lesson…",
                "Lessons, grade4, Unit…, AccountButton, HomePage",
                "Lessons, grade4, Revision",
                "MyPupils, *, LastLessonPractices",
                "MyPupils, *, ChangeLevel",
                "MyPupils, *, NewPassword",
                "MyPupils, *, PupilDashboard, DashboardDetails",
                "SchoolDashboard, ExportButton",
                "SchoolLessons",
                "Exams, Add",
                "AccountButton, ChangePassword",
            ]
        ),
        ["rania"] = (AccountType.Supervisor, Screens.TeacherHome, ["Lessons, grade9", "MyPupils", "SchoolLessons", "Exams"]),
        ["admin"] = (
            AccountType.Administrator,
            Screens.AdminHome,
            [
                "Classes, Add",
                "Classes, *",
                "Pupils, Add",
                "Pupils, *",
                "Teachers, Add",
                "Teachers, *",
                "Supervisors, Add",
                "SchoolDashboard",
                "Exams",
                "ExamDefaults",
                "HelpMessages",
                "AccountButton, ChangePassword",
            ]
        ),
    };

    /// <summary>
    /// Each account is tested in Arabic and in English, so five accounts make ten cases, and a new
    /// entry in homes adds two.
    /// </summary>
    public static TheoryData<string, bool> Accounts => [.. homes.Keys.SelectMany(name => new[] { (name, true), (name, false) })];

    [AvaloniaTheory]
    [MemberData(nameof(Accounts))]
    public void Everything_is_reached_by_buttons_from_the_home_and_left_again(string name, bool arabic)
    {
        var (type, home, ways) = homes[name];
        Open(name, type, home, arabic);
        ComeBackTo(home);
        foreach (var way in ways)
        {
            // The picture's name grows with each step, so screens along one path stay apart. For
            // salma, "Practise, Unit…, Lesson…" ends as "salma-Practise-Unit-Lesson", and a "*"
            // becomes "+".
            var steps = way.Split(", ");
            foreach (var (i, step) in steps.Index())
                Step(step, $"{name}-{string.Join('-', steps[..(i + 1)]).Replace("…", "").Replace('*', '+')}");
            ComeBackTo(home);
        }
    }

    void Step(string step, string picture)
    {
        // A row is recognised by the name of its generic type, whatever kind of item it holds. For
        // a step such as "Unit…" the last character is cut off and the first button that begins
        // with "Unit" and can be pressed is taken, which passes over disabled ones. Other steps
        // are exact names, except that the child is called "Noor" when the language isn't Arabic.
        if (step == "*")
            ClickOn(
                stage.Root.All<Button>(shownOnly: true).First(button => button.GetType() is { IsGenericType: true, Name: "ListRow`1" })
            );
        else if (step.EndsWith('…'))
            ClickOn(
                stage
                    .Root.All<Button>(shownOnly: true)
                    .First(button => button.Interactable && button.Name.StartsWith(step[..^1], StringComparison.Ordinal))
            );
        else
            Click(step == "نور" && !Language.IsArabic ? "Noor" : step);
        Settle();
        // The paths don't mention the parents' area as a step, so it is looked for after each
        // press and passed through when it appears.
        if (stage.Find<ParentAccountMgr>() != null)
            EnterParentsArea();
        // Opening a child's home needs the child's password as well, so this step isn't finished
        // with the click on the name.
        if (step == "نور")
        {
            stage.Find<InputField>("childPassword")!.Value = "1234";
            Click("LetsGo");
        }
        // Comes last, so that the picture shows the screen behind the passwords.
        Look(picture);
    }

    void EnterParentsArea()
    {
        // Fills whichever fields are shown: the account's own password where it is asked for, and
        // the same word in all others, so that a password and its repetition would agree.
        foreach (var field in stage.Find<ParentAccountMgr>()!.Object.All<InputField>(shownOnly: true))
            field.Value = field.Name == "accountPassword" ? "1234" : "big";
        // The area offers either Enter or Save, so the button is chosen by what is on the screen.
        Click(stage.Root.All<Button>(shownOnly: true).Any(button => button.Name == "Enter") ? "Enter" : "Save");
    }
}
