/*
 * Plays whole competitions in a headless window, against a test school whose time stands still
 * until a test moves it. One test creates an event as a teacher, sends practices before, during
 * and after it, and checks leaderboards and certificates for the teacher and for pupils. The other
 * compares the rises and falls marked on the level screen with the levels the server reports a
 * week later. Order matters in both: time has to be moved between the steps, and a sign-in decides
 * who the current user is for what follows.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Whole competitions, from their first day to their results.</summary>
public sealed class CompetitionWorkflowTests : CompetitionTest
{
    DateTime now = new(2026, 3, 11, 9, 30, 0); // a Wednesday

    /// <summary>
    /// The lambda captures the field itself and not its present value, so each later assignment to
    /// now reaches the school without opening it again.
    /// </summary>
    public override async ValueTask InitializeAsync() => school = await School.Open(clock: () => now);

    IEnumerable<Text> ShownTexts => stage.Root.FindAll<Text>(shownOnly: true);

    /// <summary>
    /// A part of a shown text is enough, so a longer sentence on a certificate still matches the
    /// expected words.
    /// </summary>
    bool IsTextShown(string text) => ShownTexts.Any(shownText => shownText.Value.Contains(text));

    [AvaloniaFact]
    public void Two_classes_compete_in_an_event_and_get_their_certificates()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Events);
        Click("Add");
        window.Type(stage.Root.FindAll<InputField>(shownOnly: true).Last(field => field.Name == "name"), "سباق الجمع");
        Click("AddNew");
        // The first AddNew only brings up the request to choose a class. The editor keeps the
        // typed name, so the second AddNew can save the event.
        Assert.True(IsTextShown("اختر شعبة"));
        Click("classes");
        Click("الصف الرابع - أ");
        Click("الصف الرابع - ب");
        Click("PickerDone");
        Click("AddNew");
        Assert.True(IsTextShown("سباق الجمع"));

        // practices before the start and after the end don't count
        void SendPractice(string pupil, int rightCount)
        {
            school.SignIn(pupil);
            school.SendPracticeResult(rightCount, questionCount: 10);
        }
        SendPractice("salma", 10);
        // The event begins within this hour: the practice at 9:30 stays out of the results, those
        // at 10:30 count.
        now = now.AddHours(1);
        SendPractice("salma", 9);
        foreach (var (pupil, rightCount) in new[] { ("bilal", 6), ("amal", 8), ("anas", 5), ("hala", 0) })
            SendPractice(pupil, rightCount);
        // A week later the event is over. If this last practice counted, anas would have 5 + 9 =
        // 14 points instead of 5.
        now = now.AddDays(7);
        SendPractice("anas", 9);

        SignInAndOpen("huda", AccountType.Teacher, Screens.Events);
        Click("سباق الجمع");
        // A class has the sum of its pupils' points: 9 of salma and 6 of bilal make 15, 8 of amal
        // and 5 of anas make 13. The 0 of hala changes neither sum.
        Assert.Equal(
            [("الصف الرابع - أ", 1, "15"), ("الصف الرابع - ب", 2, "13")],
            TopLeaderboard.Entries.Select(entry => (entry.Name, entry.Place, entry.Points))
        );
        foreach (var (entryIndex, title, awardText) in new[] { (0, "شهادة تهنئة", "المركز الأول"), (1, "شهادة تهنئة", "المركز الثاني") })
        {
            TopLeaderboard.Entries[entryIndex].OnShowCertificate!();
            window.RunFor(1);
            Assert.True(
                IsTextShown(title)
                    && IsTextShown(awardText)
                    && IsTextShown("سباق الجمع")
                    && IsTextShown(TopLeaderboard.Entries[entryIndex].Name)
            );
            // Without closing, this certificate's texts could satisfy the checks of the next turn.
            Click("Close");
        }

        (string Pupil, string Title, string AwardText)[] certificates =
        [
            ("salma", "شهادة تميّز", "المركز الأول"),
            ("anas", "شهادة", "المركز الرابع"),
            ("hala", "أحسنت المحاولة", "شاركت في فعالية"),
        ];
        // One case for each kind of award: salma is first with 9 points, anas is fourth with 5,
        // and hala has no points and therefore no place, so her certificate speaks of taking part.
        foreach (var (pupil, title, awardText) in certificates)
        {
            SignInAndOpen(pupil, AccountType.Pupil, Screens.EventsOfPupil);
            Click("سباق الجمع");
            Click("EventPupils");
            // hala's 0 points give her no row here, which is why the certificate check below
            // appends OwnEntry to the entries.
            Assert.Equal(["9", "8", "6", "5"], TopLeaderboard.Entries.Select(entry => entry.Points));
            Assert.Single(
                TopLeaderboard
                    .FindAll<Button>(shownOnly: true)
                    .Where(row => row.Name is "Line" or "Own")
                    .Select(row => row.Height)
                    .Distinct()
            );
            // pupils see only their own award
            Assert.Equal(
                [CurrentUser.Pupil.Name],
                TopLeaderboard
                    .Entries.Append(TopLeaderboard.OwnEntry)
                    .Where(entry => entry?.OnShowCertificate != null)
                    .Select(entry => entry!.Name)
                    .Distinct()
            );
            Click("Certificate");
            Assert.True(IsTextShown(title) && IsTextShown(awardText) && IsTextShown(CurrentUser.Pupil.Name));
        }
    }

    /// <summary>
    /// Takes the last board in the tree, because a sheet opened over the event can bring a second
    /// one.
    /// </summary>
    Leaderboard TopLeaderboard => stage.Root.FindAll<Leaderboard>(shownOnly: true).Last();

    [AvaloniaFact]
    public void Pupils_rise_and_fall_after_the_week_as_the_level_screen_has_announced()
    {
        for (int week = 0; week < 2; week++)
        {
            // The levels are read before the pupils sign in, since ReadLevelsByPupil leaves huda
            // signed in.
            var (levelsBefore, announcedChanges) = (ReadLevelsByPupil(), new Dictionary<string, int>());
            foreach (var pupil in new[] { "salma", "bilal", "amal", "hala" })
            {
                SignInAndOpen(pupil, AccountType.Pupil, Screens.Levels);
                // Pupils in the same group see the same names. The indexer overwrites an entry
                // that is already there, where Add would throw.
                foreach (var entry in TopLeaderboard.Entries.Where(entry => !entry.IsDivider))
                    announcedChanges[entry.Name] = entry.Marker.Icon switch
                    {
                        "rise" => 1,
                        "fall" => -1,
                        _ => 0,
                    };
            }
            // Makes sure that the comparison below has something to prove: somebody rises in both
            // weeks, somebody stays in the first and somebody falls in the second.
            Assert.Contains(1, announcedChanges.Values);
            Assert.Contains(week == 0 ? 0 : -1, announcedChanges.Values);

            // Ends the week, so the announced changes take effect. A pupil on level 3 who was
            // marked "fall" must now be on level 2.
            now = now.AddDays(7);
            var levelsAfter = ReadLevelsByPupil();
            Assert.All(announcedChanges, change => Assert.Equal(levelsBefore[change.Key] + change.Value, levelsAfter[change.Key]));
            // four pupils earn points in the new week, the others none
            foreach (var (pupil, rightCount) in new[] { ("salma", 9), ("amal", 7), ("hala", 5), ("anas", 6) })
            {
                school.SignIn(pupil);
                school.SendPracticeResult(rightCount, questionCount: 10);
            }
        }
    }

    Dictionary<string, int> ReadLevelsByPupil()
    {
        // The request is a teacher's, so this changes the current user; callers have to sign in
        // again before they act as a pupil.
        school.SignIn("huda", AccountType.Teacher);
        List<List<string>> rows = [];
        // The call fills rows, which is read as soon as SendRequest returns. Names become keys
        // below, so two pupils with the same name would make ToDictionary throw.
        school.SendRequest(callback =>
            LessonController.tryToGetTeacherStudentsInfo(CurrentUser.Account, CurrentUser.Account["id"]!, "all", "now", rows, callback)
        );
        // rows of pupils have more than 16 fields; the reply's other rows are shorter
        return rows.Where(row => row.Count > 16)
            .Select(row => new TaughtPupilRow(row))
            .ToDictionary(pupil => pupil.Name, pupil => pupil.CompetitionLevel);
    }
}
