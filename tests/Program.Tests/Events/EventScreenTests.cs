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
}
