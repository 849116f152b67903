namespace Vantoq.Common;

/// <summary>The names of the program's scenes, and methods that open them. The Desktop project lists the functions that create the scenes.</summary>
public static class Screens
{
    public const string Start = "MainScene",
        Features = "FeaturesScene",
        SignIn = "LoginScene";

    // home screens
    public const string PupilHome = "StudentGUIScene",
        ChildHome = "ChildGUIScene",
        FamilyHome = "StudentEnterScene",
        TeacherHome = "TeacherGUIScene",
        AdminHome = "AdminScene";

    // lessons and practice
    public const string ChooseGrade = "TourScene",
        Units = "UnitsScene",
        Lessons = "LessonsScene",
        Exercise = "ExerciseScene",
        SchoolLessons = "SchoolLessonsScene";

    // exams, events and points
    public const string Exams = "ExamsScene",
        ExamsOfPupil = "ExamStudntListScene",
        Events = "EventsScene",
        EventsOfPupil = "EventsStudntScene",
        Leaderboard = "PointsLeaderBoardScene",
        Levels = "LevelsScoreboardScene";

    // reports
    public const string ExamReport = "ExamReportScene",
        PupilsOfExam = "ExamStudentsrRepportScene",
        LessonReport = "ChildrenLessonReportScene",
        PreparationReport = "StudentsLessonPrepareReportScene",
        PupilDashboard = "StudentDashboardReportScene",
        SchoolDashboard = "SchoolDashboardScene";

    // lists of people, classes and messages
    public const string Children = "StudentsScene",
        PupilsOfTeacher = "TeacherStudentsScene",
        Classes = "AdminClassesScene",
        Pupils = "AdminStudentsScene",
        Teachers = "AdminTeachersScene",
        Supervisors = "AdminSupervisorsScene",
        HelpMessages = "HelpMessagesScene";

    // tools for those who maintain the program
    public const string Tools = "ToolsScene",
        ReportedQuestions = "ReportedQuestionsScene",
        AccountSystem = "AccountScene",
        SmallPractice = "Page1";

    /// <summary>The home screen for the kind of account that is signed in.</summary>
    public static string Home =>
        CurrentUser.Type switch
        {
            AccountType.Child => ChildHome,
            AccountType.Pupil => PupilHome,
            AccountType.Teacher or AccountType.Supervisor => TeacherHome,
            AccountType.Administrator or AccountType.AdministratorWithoutAdding => AdminHome,
            _ => FamilyHome,
        };

    public static void Open(string sceneName) => Transition.LoadLevel(sceneName);

    /// <summary>Opens a scene whose back button returns to the current scene.</summary>
    public static void OpenWithReturn(string sceneName)
    {
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (Stage.Current.SceneName, sceneName);
        Open(sceneName);
    }
}
