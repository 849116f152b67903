using Vantoq.Stock;

namespace Vantoq.Desktop;

/// <summary>Puts the program's scenes on a stage, and the first of them on show.</summary>
static class Scenes
{
    public static Stage Open()
    {
        QuestionStock.Banks = Banks.All;
        var stage = new Stage();
        stage.Scenes[LoginScene.Name] = LoginScene.Make;
        stage.Scenes[StudentGUIScene.Name] = stage.Scenes[StudentGUIScene.ChildName] = StudentGUIScene.Make;
        stage.Scenes[StudentEnterGUI.Scene] = StudentEnterGUI.Make;
        stage.Scenes[StudentsGui.Scene] = () => new StudentsGui().Make();
        stage.Scenes[TeacherGUI.Scene] = TeacherGUI.Make;
        stage.Scenes[TeacherStudentsGui.Scene] = () => new TeacherStudentsGui().Make();
        stage.Scenes[AdminStudentsGUI.Scene] = AdminStudentsGUI.Make;
        stage.Scenes[AdminClassesList.Scene] = () => new AdminClassesList().Make();
        stage.Scenes[AdminStudentsList.Scene] = () => new AdminStudentsList().Make();
        stage.Scenes[AdminUsersList.TeachersScene] = () => new AdminUsersList(areTeachers: true).Make();
        stage.Scenes[AdminUsersList.SupervisorsScene] = () => new AdminUsersList(areTeachers: false).Make();
        stage.Scenes[UnitsFilterGui.Scene] = UnitsFilterGui.Make;
        stage.Scenes[SchoolUnitsAndLessonsGUI.Scene] = SchoolUnitsAndLessonsGUI.Make;
        stage.Scenes[UnitsScene.Name] = UnitsScene.Make;
        stage.Scenes[LessonsScene.Name] = LessonsScene.Make;
        stage.Scenes[Exercise.Scene] = ExerciseScene.Make;
        stage.Scenes[Exams.Scene] = () => new Exams().Make();
        stage.Scenes[RapportsExam.Scene] = () => new RapportsExam().Make();
        stage.Scenes[ExamStudentsRapport.Scene] = () => new ExamStudentsRapport().Make();
        stage.Scenes[StatisticalReportExam.Scene] = () => new StatisticalReportExam().Make();
        stage.Scenes[ChildrenLessonsGUI.Name] = () => new ChildrenLessonsGUI().Make();
        stage.Scenes[StudentsLessonPrepareSceneGUI.Name] = () => new StudentsLessonPrepareSceneGUI().Make();
        stage.Scenes[ExamStudntList.Scene] = () => new ExamStudntList().Make();
        stage.Scenes[Events.Scene] = () => new Events().Make();
        stage.Scenes[EventsStudnt.Scene] = () => new EventsStudnt().Make();
        stage.Scenes[PointsLeaderBoardGUI.Scene] = PointsLeaderBoardGUI.Make;
        stage.Scenes[StudentsLevelsScoreboard.Scene] = StudentsLevelsScoreboard.Make;
        stage.Scenes[StudentDashboardReportGUI.Scene] = () => new StudentDashboardReportGUI().Make();
        stage.Scenes[SchoolDashboardReportGUI.Scene] = () => new SchoolDashboardReportGUI().Make();
        stage.Scenes[ToolsScene.Name] = ToolsScene.Make;
        stage.Scenes[ReportedQuestions.Scene] = () => new ReportedQuestions().Make();
        stage.Scenes["Widgets"] = WidgetScene.Arabic;
        stage.Scenes["WidgetsInEnglish"] = WidgetScene.English;

        var first = Settings.Text("FirstScene", LoginScene.Name);
        stage.Show(stage.Scenes[first](), first);
        return stage;
    }
}
