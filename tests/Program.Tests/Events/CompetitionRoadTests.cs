/*
 * Plays competitions through by moving a clock: the school asks the field now for the time, and
 * the tests set it forward by hours or weeks. Between these jumps pupils practise through
 * school.Practise, and the screens opened with Begin show the results on the Board. One test
 * follows an event from its making to its certificates, the other compares the signs on the levels
 * screen with the levels after the week has ended. Each practice counts at the time that now has
 * at that moment, so the order of jumps and practices decides the results.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Whole competitions, from their first day to their results.</summary>
public sealed class CompetitionRoadTests : CompetitionTest
{
    DateTime now = new(2026, 3, 11, 9, 30, 0); // a Wednesday

    /// <summary>
    /// The function reads the field at each call, so assigning to now moves the time of a school
    /// that is already open.
    /// </summary>
    public override async ValueTask InitializeAsync() => school = await School.Open(now: () => now);

    IEnumerable<Text> Texts => stage.Root.All<Text>(shownOnly: true);

    bool Says(string text) => Texts.Any(one => one.Value.Contains(text));

    [AvaloniaFact]
    public void Two_classes_compete_in_an_event_that_their_teacher_has_made()
    {
        Begin("huda", AccountType.Teacher, Screens.Events);
        Click("Add");
        window.Type(stage.Root.All<InputField>(shownOnly: true).Last(field => field.Name == "name"), "سباق الجمع");
        // Without a class the event isn't made, and a message asks for one. The same button works
        // once classes are picked.
        Click("AddNew");
        Assert.True(Says("اختر شعبة"));
        Click("classes");
        Click("الصف الرابع - أ");
        Click("الصف الرابع - ب");
        Click("PickerDone");
        Click("AddNew");
        Assert.True(Says("سباق الجمع"));

        // practices before the start and after the end don't count
        void Practise(string pupil, int right)
        {
            school.SignIn(pupil);
            school.Practise(right, of: 10);
        }
        // Comes before the event's start and would add 10 to the class if it counted.
        Practise("salma", 10);
        now = now.AddHours(1);
        Practise("salma", 9);
        foreach (var (pupil, right) in new[] { ("bilal", 6), ("amal", 8), ("anas", 5), ("hala", 0) })
            Practise(pupil, right);
        // A week later the event is over, so Anas keeps his 5 in spite of the new 9.
        now = now.AddDays(7);
        Practise("anas", 9);

        Begin("huda", AccountType.Teacher, Screens.Events);
        Click("سباق الجمع");
        // Salma's 9 and Bilal's 6 make 15, Amal's 8 and Anas's 5 make 13. Hala's 0 changes neither
        // sum, and a practice outside the event's time would.
        Assert.Equal(
            [("الصف الرابع - أ", 1, "15"), ("الصف الرابع - ب", 2, "13")],
            Board.Lines.Select(line => (line.Name, line.Place, line.Value))
        );
        foreach (var (line, title, place) in new[] { (0, "شهادة تهنئة", "المركز الأول"), (1, "شهادة تهنئة", "المركز الثاني") })
        {
            Board.Lines[line].Award!();
            window.Pass(1);
            Assert.True(Says(title) && Says(place) && Says("سباق الجمع") && Says(Board.Lines[line].Name));
            Click("Close");
        }

        (string Pupil, string Title, string Place)[] certificates =
        [
            ("salma", "شهادة تميّز", "المركز الأول"),
            ("anas", "شهادة", "المركز الرابع"),
            ("hala", "أحسنت المحاولة", "شاركت في فعالية"),
        ];
        foreach (var (pupil, title, place) in certificates)
        {
            Begin(pupil, AccountType.Pupil, Screens.EventsOfPupil);
            Click("سباق الجمع");
            Click("EventPupils");
            // Hala has practised without a right answer, so there is no line with 0 among these,
            // though she still gets a certificate.
            Assert.Equal(["9", "8", "6", "5"], Board.Lines.Select(line => line.Value));
            Assert.Single(
                Board.All<Button>(shownOnly: true).Where(row => row.Name is "Line" or "Own").Select(row => row.Height).Distinct()
            );
            // pupils see only their own award
            Assert.Equal(
                [SignedIn.Pupil.Name],
                Board.Lines.Append(Board.Own).Where(line => line?.Award != null).Select(line => line!.Name).Distinct()
            );
            Click("Certificate");
            Assert.True(Says(title) && Says(place) && Says(SignedIn.Pupil.Name));
        }
    }

    Board Board => stage.Root.All<Board>(shownOnly: true).Last();

    [AvaloniaFact]
    public void Two_weeks_bring_pupils_up_and_down_as_their_screens_have_said()
    {
        for (int week = 0; week < 2; week++)
        {
            // The levels are read before the pupils sign in, since reading them signs in the
            // teacher. The signs are collected by name from several pupils' screens.
            var (before, said) = (LevelsOfPupils(), new Dictionary<string, int>());
            foreach (var pupil in new[] { "salma", "bilal", "amal", "hala" })
            {
                Begin(pupil, AccountType.Pupil, Screens.Levels);
                foreach (var line in Board.Lines.Where(line => !line.IsLimit))
                    said[line.Name] = line.Sign.Icon switch
                    {
                        "rise" => 1,
                        "fall" => -1,
                        _ => 0,
                    };
            }
            Assert.Contains(1, said.Values);
            // Makes sure that the week has more to check than rises: somebody who stays in the
            // first week, somebody who falls in the second.
            Assert.Contains(week == 0 ? 0 : -1, said.Values);

            now = now.AddDays(7);
            var after = LevelsOfPupils();
            // A pupil at level 3 whose sign was "fall" must now be at level 2. The practices below
            // come after this check and so count for the next week.
            Assert.All(said, one => Assert.Equal(before[one.Key] + one.Value, after[one.Key]));
            // a few earn something in the new week, the others nothing
            foreach (var (pupil, right) in new[] { ("salma", 9), ("amal", 7), ("hala", 5), ("anas", 6) })
            {
                school.SignIn(pupil);
                school.Practise(right, of: 10);
            }
        }
    }

    Dictionary<string, int> LevelsOfPupils()
    {
        school.SignIn("huda", AccountType.Teacher);
        List<List<string>> rows = [];
        school.Ask(callback =>
            LessonController.tryToGetTeacherStudentsInfo(SignedIn.Account, SignedIn.Account["id"]!, "all", "now", rows, callback)
        );
        // Shorter rows are left out before they are read as pupils. The names serve as keys and
        // have to differ, or ToDictionary throws.
        return rows.Where(row => row.Count > 16)
            .Select(row => new TaughtPupilRow(row))
            .ToDictionary(pupil => pupil.Name, pupil => pupil.Level);
    }
}
