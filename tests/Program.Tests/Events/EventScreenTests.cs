using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class EventScreenTests : CompetitionTest
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everybody_finds_the_way_through_the_events(bool arabic)
    {
        Language.Choose(arabic);
        var (over, running) = arabic ? ("ماراثون الرياضيات", "أسبوع الأرقام") : ("Maths marathon", "Number week");
        Begin("salma", AccountType.Pupil, EventsStudnt.Scene);
        Look("events");
        Click(running);
        Look("event-running");
        Click("CloseBtn");
        Click(over);
        Look("event-over");
        Click("Certificate");
        Look("certificate-class");
        Click("Close");
        Click("EventPupils");
        Look("event-pupils");
        Click("Certificate");
        Look("certificate-pupil");
        Click("Close");
        Click("EventClasses");
        window.Click(stage.Find<Board>()!.All<Runtime.Button>(shownOnly: true).First(row => row is { Interactable: true, Name: "Line" }));
        window.Pass(1);
        Look("event-class");

        Begin("huda", AccountType.Teacher, Events.Scene);
        Look("events-staff");
        Click("Add");
        Look("event-editor");
        Click("CloseBtn");
        Click(over);
        Look("event-staff");
    }

    [AvaloniaFact]
    public void Every_home_leads_to_events_and_leaderboards()
    {
        Begin("salma", AccountType.Pupil, StudentGUIScene.Name);
        Look("home-pupil");
        foreach (var (way, scene) in new[] { ("Events", EventsStudnt.Scene), ("LeaderBoard", PointsLeaderBoardGUI.Scene), ("Level", StudentsLevelsScoreboard.Scene) })
        {
            window.Click(Shown(way));
            Arrive(scene);
            window.Click(Shown("BackBtn"));
            Arrive(StudentGUIScene.Name);
        }
        window.Click(Shown("Practise"));
        Arrive(UnitsScene.Name);
        Look("units");
        window.Click(Shown("LeaderBoard"));
        Arrive(PointsLeaderBoardGUI.Scene);
        window.Click(Shown("BackBtn"));
        Arrive(UnitsScene.Name);

        Begin("rania", AccountType.Supervisor, TeacherGUI.Scene);
        Look("home-staff");
        window.Click(Shown("LeaderBoard"));
        Arrive(PointsLeaderBoardGUI.Scene);
        window.Click(Shown("BackBtn"));
        Arrive(TeacherGUI.Scene);
        window.Click(Shown("Events"));
        Arrive(Events.Scene);

        Begin("admin", AccountType.Administrator, AdminStudentsGUI.Scene);
        Look("home-admin");
        window.Click(Shown("Events"));
        Arrive(Events.Scene);
        Assert.Null(stage.Find("Add")); // administrators look, and leave events to those who teach
    }
}
