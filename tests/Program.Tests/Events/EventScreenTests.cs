/*
 * Walks pupils, teachers, supervisors and administrators through the event screens and checks each
 * screen on the way. Most tests sign in on a chosen scene, click objects by name or visible text
 * and compare what the lists and leaderboards then hold. Where a situation can't be reached by
 * clicking, such as a deleted event or a class of 200 pupils, SQL changes the school's data
 * directly. The time of that SQL matters: before the sign-in it prepares what the screen loads,
 * after it the open screen is out of date.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class EventScreenTests : CompetitionTest
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_and_teachers_can_open_events_certificates_and_results(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        // Events are clicked by their visible names, so the names have to follow the language set
        // above.
        var (pastEvent, runningEvent) = isArabic ? ("ماراثون الرياضيات", "أسبوع الأعداد") : ("Maths marathon", "Number week");
        SignInAndOpen("salma", AccountType.Pupil, Screens.EventsOfPupil);
        CheckScreen("events");
        Click(runningEvent);
        CheckScreen("event-running");
        Click("CloseBtn");
        Click(pastEvent);
        CheckScreen("event-over");
        Click("Certificate");
        CheckScreen("certificate-class");
        Click("Close");
        Click("EventPupils");
        CheckScreen("event-pupils");
        Click("Certificate");
        CheckScreen("certificate-pupil");
        Click("Close");
        Click("EventClasses");
        // Not every row can be opened, so this takes the first one that reacts to clicks, which
        // leads to the pupils of that class.
        window.Click(stage.Find<Leaderboard>()!.FindAll<Button>(shownOnly: true).First(row => row is { Interactable: true, Name: "Line" }));
        window.RunFor(1);
        CheckScreen("event-class");

        SignInAndOpen("huda", AccountType.Teacher, Screens.Events);
        CheckScreen("events-staff");
        Click("Add");
        CheckScreen("event-editor");
        Click("CloseBtn");
        Click(pastEvent);
        CheckScreen("event-staff");
    }

    [AvaloniaFact]
    public void An_event_that_somebody_else_has_deleted_leaves_the_list()
    {
        SignInAndOpen("rania", AccountType.Supervisor, Screens.Events);
        // Runs after the list has loaded, so the list still shows the event when it is clicked.
        // Deleted before the sign-in, it would never appear and the message couldn't be tested.
        school.ExecuteSql("DELETE FROM event_classes WHERE event_id = 2; DELETE FROM events WHERE id = 2");
        Click("أسبوع الأعداد");
        CheckScreen("event-gone");
        Click("Ok");
        // The list has to drop the event by itself once the message is closed; the test doesn't
        // open the screen again.
        Assert.DoesNotContain(stage.Find<SearchableList<SchoolEvent>>()!.ShownItems, schoolEvent => schoolEvent.Id == "2");
    }

    /// <summary>A teacher ticks all events in the list and stops them. The events of other teachers go on.</summary>
    [AvaloniaFact]
    public void Teachers_who_stop_all_events_stop_only_their_own()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Events);
        var events = stage.Find<SearchableList<SchoolEvent>>()!;
        // Picks the events of other teachers too, as these are the ones that must survive.
        events.PickedItems = events.Items;
        window.RunFrames();
        Click("EventStatus_NotActive");
        Click("EventStatus_NotActive");
        // One comparison covers both sides: an event by huda must be inactive, an event by anybody
        // else active. It therefore also needs the others' events to be active beforehand.
        Assert.All(events.Items, schoolEvent => Assert.Equal(schoolEvent.Row.AuthorId != CurrentUser.AccountId, schoolEvent.Row.IsActive));
    }

    [AvaloniaFact]
    public void Classes_without_pupils_with_one_and_with_hundreds_can_compete()
    {
        // Event 1 gets three classes: 101 without pupils, 102 with salma alone and 103 with 200
        // pupils, whose ids run from 5001 to 5200. Each of the 200 practises once, at the start of
        // the event, and gets id % 10 points, so each value from 0 to 9 occurs 20 times. Pupil
        // 5007, for example, has 7 points. salma's membership is changed along with her class, so
        // that she counts for class 102 during the event.
        school.ExecuteSql(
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
        SignInAndOpen("salma", AccountType.Pupil, Screens.EventsOfPupil);
        Click("ماراثون الرياضيات");
        // 20 pupils for each value from 0 to 9 make 20 × 45 = 900 points. Classes without points
        // get place 0, which means no place, rather than sharing the second.
        Assert.Equal([(1, "900"), (0, "0"), (0, "0")], PlacesAndValues);
        CheckScreen("event-sizes");
        Click("EventPupils");
        // Equal points share a place and the next place skips them: after 20 pupils on place 1
        // comes place 21, then 41. The list ends after 50 entries, in the middle of those with 7
        // points.
        Assert.Equal(
            [.. Enumerable.Repeat((1, "9"), 20), .. Enumerable.Repeat((21, "8"), 20), .. Enumerable.Repeat((41, "7"), 10)],
            PlacesAndValues
        );
        // salma is not among the 50, but her own entry is there all the same, without a place.
        Assert.Equal((0, "0"), (TopLeaderboard.OwnEntry!.Place, TopLeaderboard.OwnEntry.Points));
        CheckScreen("event-sizes-pupils");
        foreach (var (className, pupilCount) in new[] { ("ع", 200), ("ص", 1), ("س", 0) })
        {
            Click("EventClasses");
            // Names end with the letter of the class. Single throws if the letter fits no entry or
            // several.
            TopLeaderboard.Entries.Single(entry => entry.Name.EndsWith(className)).OnOpen!();
            // The sheet may open before its pupils have arrived, so the test waits for its content
            // before it counts.
            window.WaitUntil(() => FindShown("Sheet").Find("Class") != null);
            // Unlike the list of all pupils, the list of one class isn't cut at 50, and it
            // includes pupils without points.
            Assert.Equal(pupilCount, TopLeaderboard.Entries.Count);
            CheckScreen($"event-sizes-{pupilCount}");
            Click("CloseBtn");
        }
    }

    /// <summary>
    /// The sheet of a class lies over the event with a board of its own; the last one shown is the
    /// one on top.
    /// </summary>
    Leaderboard TopLeaderboard => stage.Root.FindAll<Leaderboard>(shownOnly: true).Last();
    IEnumerable<(int, string)> PlacesAndValues => TopLeaderboard.Entries.Select(entry => (entry.Place, entry.Points));

    [AvaloniaFact]
    public void Every_home_screen_leads_to_events_and_leaderboards()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome);
        CheckScreen("home-pupil");
        (string, string)[] buttonsAndScenes =
        [
            ("Events", Screens.EventsOfPupil),
            ("LeaderBoard", Screens.Leaderboard),
            ("Level", Screens.Levels),
        ];
        // Each turn has to end on the home screen, because the next button is looked up there.
        foreach (var (buttonName, scene) in buttonsAndScenes)
        {
            window.Click(FindShown(buttonName));
            WaitForScene(scene);
            window.Click(FindShown("BackBtn"));
            WaitForScene(Screens.PupilHome);
        }
        window.Click(FindShown("Practise"));
        WaitForScene(Screens.Units);
        CheckScreen("units");
        // The same leaderboard is now opened from the units, and its back button has to return
        // there and not to the home screen as before.
        window.Click(FindShown("LeaderBoard"));
        WaitForScene(Screens.Leaderboard);
        window.Click(FindShown("BackBtn"));
        WaitForScene(Screens.Units);

        // Staff reach the same leaderboard scene from another home screen, so its back button must
        // lead to that one.
        SignInAndOpen("rania", AccountType.Supervisor, Screens.TeacherHome);
        CheckScreen("home-staff");
        window.Click(FindShown("LeaderBoard"));
        WaitForScene(Screens.Leaderboard);
        window.Click(FindShown("BackBtn"));
        WaitForScene(Screens.TeacherHome);
        window.Click(FindShown("Events"));
        WaitForScene(Screens.Events);

        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome);
        CheckScreen("home-admin");
        window.Click(FindShown("Events"));
        WaitForScene(Screens.Events);
        Assert.Null(stage.Find("Add")); // administrators can look at events, but not add any
    }
}
