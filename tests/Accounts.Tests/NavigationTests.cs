/*
 * Walks through the program as five users and checks each screen on the way. The table pathsByUser
 * is the test data: the theory runs once for each user and language, signs in, then follows that
 * user's paths one after the other. ClickStep turns one step of a path into a click, deals with
 * the password forms that can come up after it, and checks the resulting screen. Each path starts
 * at the home screen, so the test has to return there before the next one.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Each home screen has buttons to everything that its type of account can use, and every screen leads back.</summary>
public sealed class NavigationTests() : SchoolScreenTest("way")
{
    /// <summary>
    /// For each user name, the home screen and paths from there: names of buttons to press one after the other. "Unit…" is the first button whose
    /// name begins so, "*" is the first row of a list.
    /// </summary>
    static readonly Dictionary<string, (AccountType Type, string HomeScene, string[] Paths)> pathsByUser = new()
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
    /// Five users in two languages make ten cases. A user added to the dictionary gets both cases
    /// without a change here.
    /// </summary>
    public static TheoryData<string, bool> UsersInBothLanguages =>
        [.. pathsByUser.Keys.SelectMany(username => new[] { (username, true), (username, false) })];

    [AvaloniaTheory]
    [MemberData(nameof(UsersInBothLanguages))]
    public void Every_path_of_buttons_leads_from_the_home_screen_to_its_end_and_back(string username, bool isArabic)
    {
        // The account type and the home scene come from the same entry as the paths, so an entry
        // has to be right in all three for its paths to start at the right place.
        var (type, homeScene, paths) = pathsByUser[username];
        SignInAndOpen(username, type, homeScene, isArabic);
        GoBackTo(homeScene);
        foreach (var path in paths)
        {
            // The separator is a comma with a space, so a button whose name contains that pair
            // can't be a step.
            var steps = path.Split(", ");
            // The picture is named after the user and the steps so far: the second step of
            // "MyPupils, *, ChangeLevel" gives "huda-MyPupils-+". The star is replaced because
            // Windows doesn't allow it in file names.
            foreach (var (i, step) in steps.Index())
                ClickStep(step, $"{username}-{string.Join('-', steps[..(i + 1)]).Replace("…", "").Replace('*', '+')}");
            GoBackTo(homeScene);
        }
    }

    void ClickStep(string step, string pictureName)
    {
        // Rows are recognised by the runtime's name for a generic type with one type parameter, so
        // a list of any kind of item matches. First throws if no such row is shown, so "*" needs a
        // list that has a row. For "Unit…" the ellipsis is cut off and buttons that can't be
        // pressed are passed over.
        if (step == "*")
            ScrollToAndClick(
                stage
                    .Root.FindAll<Button>(shownOnly: true)
                    .First(button => button.GetType() is { IsGenericType: true, Name: "SearchableListRow`1" })
            );
        else if (step.EndsWith('…'))
            ScrollToAndClick(
                stage
                    .Root.FindAll<Button>(shownOnly: true)
                    .First(button => button.Interactable && button.Name.StartsWith(step[..^1], StringComparison.Ordinal))
            );
        else
            ClickButton(step == "نور" && !Language.IsArabic ? "Noor" : step);
        WaitUntilIdle();
        // This is looked up only after the click has taken effect, because the form for parents
        // appears as a result of it.
        if (stage.Find<ParentAccountMgr>() != null)
            UnlockParentsArea();
        // The step keeps its Arabic name in both languages; only the button that was clicked is
        // called "Noor" in English. So this condition holds in either case.
        if (step == "نور")
        {
            stage.Find<InputField>("childPassword")!.Value = "1234";
            ClickButton("LetsGo");
        }
        CheckScreen(pictureName);
    }

    void UnlockParentsArea()
    {
        // Every shown field except the account's password gets the same word, so fields that must
        // agree with each other do.
        foreach (var field in stage.Find<ParentAccountMgr>()!.Owner.FindAll<InputField>(shownOnly: true))
            field.Value = field.Name == "accountPassword" ? "1234" : "big";
        ClickButton(stage.Root.FindAll<Button>(shownOnly: true).Any(button => button.Name == "Enter") ? "Enter" : "Save");
    }
}
