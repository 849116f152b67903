/*
 * Builds a stage for the program: it hands over the question banks, registers a maker for each
 * scene under its name in Screens, then runs one maker and shows the result. Registering creates
 * no scene, because the entries are delegates that run only when called. The order matters: the
 * first scene is looked up among the entries, so they must be in place before it is chosen.
 */
using Vantoq.Stock;

namespace Vantoq.Desktop;

/// <summary>Puts the program's scenes on a stage, and the first of them on show.</summary>
public static class Scenes
{
    public static Stage Open()
    {
        // The banks are set before the first scene is made below, so that they are there whichever
        // scene that turns out to be.
        QuestionStock.Banks = Banks.All;
        var stage = new Stage();
        stage.Scenes[Screens.Opening] = MainSceneGui.Make;
        stage.Scenes[Screens.Features] = FeaturesScene.Make;
        stage.Scenes[Screens.SignIn] = LoginScene.Make;
        // Two names share one maker, so a change to StudentGUIScene.Make reaches both homes.
        stage.Scenes[Screens.PupilHome] = stage.Scenes[Screens.ChildHome] = StudentGUIScene.Make;
        stage.Scenes[Screens.FamilyHome] = StudentEnterGUI.Make;
        // The lambda creates a new object at each call, so nothing kept in its fields carries over
        // from an earlier showing.
        stage.Scenes[Screens.Children] = () => new StudentsGui().Make();
        stage.Scenes[Screens.TeacherHome] = TeacherGUI.Make;
        stage.Scenes[Screens.PupilsOfTeacher] = () => new TeacherStudentsGui().Make();
        stage.Scenes[Screens.AdminHome] = AdminStudentsGUI.Make;
        stage.Scenes[Screens.Classes] = () => new AdminClassesList().Make();
        stage.Scenes[Screens.Pupils] = () => new AdminStudentsList().Make();
        stage.Scenes[Screens.Teachers] = () => new AdminUsersList(areTeachers: true).Make();
        stage.Scenes[Screens.Supervisors] = () => new AdminUsersList(areTeachers: false).Make();
        stage.Scenes[Screens.HelpMessages] = () => new HelpMessages().Make();
        stage.Scenes[Screens.ChooseGrade] = UnitsFilterGui.Make;
        stage.Scenes[Screens.SchoolLessons] = SchoolUnitsAndLessonsGUI.Make;
        stage.Scenes[Screens.Units] = UnitsScene.Make;
        stage.Scenes[Screens.Lessons] = LessonsScene.Make;
        stage.Scenes[Screens.Exercise] = ExerciseScene.Make;
        stage.Scenes[Screens.Exams] = () => new Exams().Make();
        stage.Scenes[Screens.ExamReport] = () => new RapportsExam().Make();
        stage.Scenes[Screens.PupilsOfExam] = () => new ExamStudentsRapport().Make();
        stage.Scenes[Screens.LessonReport] = () => new ChildrenLessonsGUI().Make();
        stage.Scenes[Screens.PreparationReport] = () => new StudentsLessonPrepareSceneGUI().Make();
        stage.Scenes[Screens.ExamsOfPupil] = () => new ExamStudntList().Make();
        stage.Scenes[Screens.Events] = () => new Events().Make();
        stage.Scenes[Screens.EventsOfPupil] = () => new EventsStudnt().Make();
        stage.Scenes[Screens.Leaderboard] = PointsLeaderBoardGUI.Make;
        stage.Scenes[Screens.Levels] = StudentsLevelsScoreboard.Make;
        stage.Scenes[Screens.PupilDashboard] = () => new StudentDashboardReportGUI().Make();
        stage.Scenes[Screens.SchoolDashboard] = () => new SchoolDashboardReportGUI().Make();
        stage.Scenes[Screens.Tools] = ToolsScene.Make;
        stage.Scenes[Screens.ReportedQuestions] = () => new ReportedQuestions().Make();
        stage.Scenes[Screens.SmallPractice] = Page1.Make;
        stage.Scenes[Screens.AccountSystem] = AS_CanvasUI.Make;

        var first = Settings.Text("FirstScene", MainSceneGui.IsForNewcomers ? Screens.Opening : Screens.SignIn);
        // The name must be one registered above, also when it comes from the settings, because its
        // maker is called here directly.
        stage.Show(stage.Scenes[first](), first);
        return stage;
    }
}
