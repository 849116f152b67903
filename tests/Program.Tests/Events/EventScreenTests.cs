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
        var (over, running) = arabic ? ("ماراثون الرياضيات", "أسبوع الأعداد") : ("Maths marathon", "Number week");
        Begin("salma", AccountType.Pupil, Screens.EventsOfPupil);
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
        window.Click(stage.Find<Board>()!.All<Button>(shownOnly: true).First(row => row is { Interactable: true, Name: "Line" }));
        window.Pass(1);
        Look("event-class");

        Begin("huda", AccountType.Teacher, Screens.Events);
        Look("events-staff");
        Click("Add");
        Look("event-editor");
        Click("CloseBtn");
        Click(over);
        Look("event-staff");
    }

    [AvaloniaFact]
    public void An_event_that_somebody_else_has_deleted_leaves_the_list()
    {
        Begin("rania", AccountType.Supervisor, Screens.Events);
        school.Change("DELETE FROM event_classes WHERE event_id = 2; DELETE FROM events WHERE id = 2");
        Click("أسبوع الأعداد");
        Look("event-gone");
        Click("Ok");
        Assert.DoesNotContain(stage.Find<Listing<SchoolEvent>>()!.Shown, one => one.Id == "2");
    }

    /// <summary>A teacher ticks all events and stops them.</summary>
    [AvaloniaFact]
    public void Whoever_stops_events_leaves_those_of_others_as_they_are()
    {
        Begin("huda", AccountType.Teacher, Screens.Events);
        var events = stage.Find<Listing<SchoolEvent>>()!;
        events.Picked = events.Items;
        window.Settle();
        Click("EventStatus_NotActive");
        Click("EventStatus_NotActive");
        Assert.All(events.Items, one => Assert.Equal(one.Row.Author != SignedIn.AccountId, one.Row.IsActive));
    }

    [AvaloniaFact]
    public void Classes_of_any_size_compete()
    {
        school.Change(
            """
            UPDATE events SET starts = datetime(ends, '-20 days') WHERE id = 1;
            DELETE FROM event_classes WHERE event_id = 1;
            INSERT INTO classes (id, school_id, grade, name, english_name) VALUES (101, 1, 4, 'س', 'none'), (102, 1, 4, 'ص', 'one'), (103, 1, 4, 'ع', 'many');
            INSERT INTO event_classes SELECT 1, id FROM classes WHERE id > 100;
            UPDATE pupils SET class_id = 102 WHERE id = (SELECT id FROM accounts WHERE username = 'salma');
            UPDATE memberships SET class_id = 102 WHERE pupil_id = (SELECT id FROM accounts WHERE username = 'salma'); -- during the event, too
            WITH RECURSIVE n(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM n WHERE n < 200)
            INSERT INTO accounts (id, type, display_name, school_id, created) SELECT 5000 + n, 3, 'عبد الرحمن محمد عبد العزيز الهاشمي ' || n, 1, '2026-01-01 00:00:00' FROM n;
            INSERT INTO pupils (id, grade, class_id) SELECT id, 4, 103 FROM accounts WHERE id > 5000;
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT id, 1, 4, 10 * (id % 10), 10, id % 10, 10 - id % 10, 60, id % 10, 0, (SELECT starts FROM events WHERE id = 1), id, class_id FROM pupils WHERE id > 5000;
            """
        );
        Begin("salma", AccountType.Pupil, Screens.EventsOfPupil);
        Click("ماراثون الرياضيات");
        Assert.Equal([(1, "900"), (0, "0"), (0, "0")], Lines);
        Look("event-sizes");
        Click("EventPupils");
        Assert.Equal([.. Enumerable.Repeat((1, "9"), 20), .. Enumerable.Repeat((21, "8"), 20), .. Enumerable.Repeat((41, "7"), 10)], Lines);
        Assert.Equal((0, "0"), (Board.Own!.Place, Board.Own.Value));
        Look("event-sizes-pupils");
        foreach (var (group, pupils) in new[] { ("ع", 200), ("ص", 1), ("س", 0) })
        {
            Click("EventClasses");
            Board.Lines.Single(line => line.Name.EndsWith(group)).Open!();
            window.Until(() => Shown("Sheet").Find("Class") != null);
            Assert.Equal(pupils, Board.Lines.Count);
            Look($"event-sizes-{pupils}");
            Click("CloseBtn");
        }
    }

    Board Board => stage.Root.All<Board>(shownOnly: true).Last();
    IEnumerable<(int, string)> Lines => Board.Lines.Select(line => (line.Place, line.Value));

    [AvaloniaFact]
    public void Every_home_leads_to_events_and_leaderboards()
    {
        Begin("salma", AccountType.Pupil, Screens.PupilHome);
        Look("home-pupil");
        (string, string)[] ways = [("Events", Screens.EventsOfPupil), ("LeaderBoard", Screens.Leaderboard), ("Level", Screens.Levels)];
        foreach (var (way, scene) in ways)
        {
            window.Click(Shown(way));
            Arrive(scene);
            window.Click(Shown("BackBtn"));
            Arrive(Screens.PupilHome);
        }
        window.Click(Shown("Practise"));
        Arrive(Screens.Units);
        Look("units");
        window.Click(Shown("LeaderBoard"));
        Arrive(Screens.Leaderboard);
        window.Click(Shown("BackBtn"));
        Arrive(Screens.Units);

        Begin("rania", AccountType.Supervisor, Screens.TeacherHome);
        Look("home-staff");
        window.Click(Shown("LeaderBoard"));
        Arrive(Screens.Leaderboard);
        window.Click(Shown("BackBtn"));
        Arrive(Screens.TeacherHome);
        window.Click(Shown("Events"));
        Arrive(Screens.Events);

        Begin("admin", AccountType.Administrator, Screens.AdminHome);
        Look("home-admin");
        window.Click(Shown("Events"));
        Arrive(Screens.Events);
        Assert.Null(stage.Find("Add")); // administrators can look at events, but not add any
    }
}
