namespace Vantoq.Common;

/// <summary>The program's scenes by name, and the way to them. The functions that make them are listed in the Desktop project.</summary>
public static class Screens
{
    public const string Opening = "MainScene",
        Features = "FeaturesScene",
        SignIn = "LoginScene";

    // homes
    public const string PupilHome = "StudentGUIScene",
        ChildHome = "ChildGUIScene",
        FamilyHome = "StudentEnterScene",
        TeacherHome = "TeacherGUIScene",
        AdminHome = "AdminScene";

    // lessons and practising
    public const string ChooseGrade = "TourScene",
        Units = "UnitsScene",
        Lessons = "LessonsScene",
        Exercise = "ExerciseScene",
        SchoolLessons = "SchoolLessonsScene";

    // exams, events, points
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

    // people
    public const string Children = "StudentsScene",
        PupilsOfTeacher = "TeacherStudentsScene",
        Classes = "AdminClassesScene",
        Pupils = "AdminStudentsScene",
        Teachers = "AdminTeachersScene",
        Supervisors = "AdminSupervisorsScene",
        HelpMessages = "HelpMessagesScene";

    // for those who look after the program
    public const string Tools = "ToolsScene",
        ReportedQuestions = "ReportedQuestionsScene",
        AccountSystem = "AccountScene",
        SmallPractice = "Page1";

    /// <summary>Where the home button of every screen leads.</summary>
    public static string Home =>
        SignedIn.Type switch
        {
            AccountType.Child => ChildHome,
            AccountType.Pupil => PupilHome,
            AccountType.Teacher or AccountType.Supervisor => TeacherHome,
            AccountType.Administrator or AccountType.AdministratorWithoutAdding => AdminHome,
            _ => FamilyHome,
        };

    public static void Open(string scene) => Transition.LoadLevel(scene);

    /// <summary>Opens a scene whose way back leads to the one on show.</summary>
    public static void Visit(string scene)
    {
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (Stage.Current.SceneName, scene);
        Open(scene);
    }
}
