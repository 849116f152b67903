/*
 * Creates the stage that Program.OpenWindow puts into the StageWindow. By then the preparation
 * task has ended, so the preferences are open before a scene is built. CreateStage sets the
 * question banks, maps the names in Screens to delegates that build scenes, and finally builds and
 * shows one of them; the others wait until their delegate is called.
 */
using Vantoq.Stock;

namespace Vantoq.Desktop;

/// <summary>Creates the program's stage, with all scenes by name, and shows the first scene.</summary>
public static class StageFactory
{
    public static Stage CreateStage()
    {
        QuestionStock.Banks = Banks.All;
        var stage = new Stage();
        stage.Scenes[Screens.Start] = MainSceneGui.Create;
        stage.Scenes[Screens.Features] = FeaturesScene.Create;
        stage.Scenes[Screens.SignIn] = LoginScene.Create;
        // Both names get the same delegate, so the two homes are built by the same code.
        stage.Scenes[Screens.PupilHome] = stage.Scenes[Screens.ChildHome] = StudentGUIScene.Create;
        stage.Scenes[Screens.FamilyHome] = StudentEnterGUI.Create;
        stage.Scenes[Screens.Children] = () => new StudentsGui().Create();
        stage.Scenes[Screens.TeacherHome] = TeacherGUI.Create;
        stage.Scenes[Screens.PupilsOfTeacher] = () => new TeacherStudentsGui().Create();
        stage.Scenes[Screens.AdminHome] = AdminStudentsGUI.Create;
        stage.Scenes[Screens.Classes] = () => new AdminClassesList().Create();
        stage.Scenes[Screens.Pupils] = () => new AdminStudentsList().Create();
        // Teachers and supervisors share one class; only the flag, fixed here for each name, tells
        // the two lists apart.
        stage.Scenes[Screens.Teachers] = () => new AdminUsersList(areTeachers: true).Create();
        stage.Scenes[Screens.Supervisors] = () => new AdminUsersList(areTeachers: false).Create();
        stage.Scenes[Screens.HelpMessages] = () => new HelpMessages().Create();
        // These builders are named Make instead of Create, but are registered and called in the
        // same way.
        stage.Scenes[Screens.ChooseGrade] = UnitsFilterGui.Make;
        stage.Scenes[Screens.SchoolLessons] = SchoolUnitsAndLessonsGUI.Make;
        stage.Scenes[Screens.Units] = UnitsScene.Make;
        stage.Scenes[Screens.Lessons] = LessonsScene.Make;
        stage.Scenes[Screens.Exercise] = ExerciseScene.Make;
        stage.Scenes[Screens.Exams] = () => new Exams().Create();
        stage.Scenes[Screens.ExamReport] = () => new RapportsExam().Create();
        stage.Scenes[Screens.PupilsOfExam] = () => new ExamStudentsRapport().Create();
        stage.Scenes[Screens.LessonReport] = () => new ChildrenLessonsGUI().Create();
        stage.Scenes[Screens.PreparationReport] = () => new StudentsLessonPrepareSceneGUI().Create();
        stage.Scenes[Screens.ExamsOfPupil] = () => new ExamStudntList().Create();
        stage.Scenes[Screens.Events] = () => new Events().Create();
        stage.Scenes[Screens.EventsOfPupil] = () => new EventsStudnt().Create();
        stage.Scenes[Screens.Leaderboard] = PointsLeaderBoardGUI.Create;
        stage.Scenes[Screens.Levels] = StudentsLevelsScoreboard.Create;
        stage.Scenes[Screens.PupilDashboard] = () => new StudentDashboardReportGUI().Create();
        stage.Scenes[Screens.SchoolDashboard] = () => new SchoolDashboardReportGUI().Create();
        stage.Scenes[Screens.Tools] = ToolsScene.Create;
        stage.Scenes[Screens.ReportedQuestions] = () => new ReportedQuestions().Create();
        stage.Scenes[Screens.SmallPractice] = Page1.Create;
        stage.Scenes[Screens.AccountSystem] = AS_CanvasUI.Create;

        // The setting FirstScene goes before the built-in choice, which is Start for newcomers and
        // SignIn for other users.
        var firstScene = Settings.GetText("FirstScene", MainSceneGui.IsForNewcomers ? Screens.Start : Screens.SignIn);
        // Builds the scene through its registered delegate, so the name has to match an entry
        // above; the stage gets the name along with the scene.
        stage.ShowScene(stage.Scenes[firstScene](), firstScene);
        return stage;
    }
}
