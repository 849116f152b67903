/*
 * Shows the pupil's home screen for a given period, number of exams and level, and checks its
 * marks; the stored event flags and the first name are tested without a screen. OpenHomeScreen
 * signs in pupil 12, prepares the server's replies, using FormatNotificationReply for the
 * notifications, and waits until the answers are visible. The program remembers earlier visits
 * between these calls, so the steps of the first test can't be reordered. Dispose clears the
 * static user data and school settings that OpenHomeScreen has set.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>The notifications and the greeting on a pupil's home screen.</summary>
public class PupilHomeTests : NetTest
{
    /// <summary>
    /// The rows for the exams stand between the two table names, numbered from 1; an examCount of 0
    /// leaves none. The period's number is the ninth field of the leaderboard row.
    /// </summary>
    string FormatNotificationReply(int periodId, int examCount) =>
        string.Join(
            Separators.Row,
            [
                "Notification_Data",
                .. Enumerable.Range(1, examCount).Select(i => $"{i}{Separators.Field}Exam"),
                "User_LeaderBoard_Data",
                string.Join(Separators.Field, "12", "Salma", "3", "40", "9", "5", "2", "1", periodId, "1", "2@20@5@5", "4", "6", "18"),
            ]
        );

    StudentGUI OpenHomeScreen(int periodId, int examCount = 0, string level = "Amber@2")
    {
        List<string> pupil = ["12", "12", "Salma", "", "4", "3", "0", "salma", "2", "A", "", "", "1", "7"];
        CurrentUser.PupilReply = [pupil];
        (CurrentUser.AccountTypeNumber, SchoolsFeaturesSettings.AllowLevels) = ("3", "1");
        server.Reply = script =>
            script switch
            {
                "getstudentinfo" => string.Join(Separators.Field, pupil), // the program would take other data for another pupil's
                "GetStudentPointsAndLevel" => string.Join(Separators.Field, "8", "40", "9", level, "6", "5@5", "18", "4", "20", "4"),
                _ => FormatNotificationReply(periodId, examCount),
            };
        foreach (var scene in new[] { Screens.ExamsOfPupil, Screens.Levels, Screens.Leaderboard })
            stage.Scenes[scene] = () => new SceneObject();
        stage.ShowScene(StudentGUIScene.Create(), Screens.PupilHome);
        var home = stage.Find<StudentGUI>()!;
        stage.WaitUntil(() => home.levelBox.Active && home.badgeInfoMgr.gradeRank.Value != ""); // waits for two replies, which can arrive in either order
        return home;
    }

    public override void Dispose()
    {
        CurrentUser.PupilReply = [];
        CurrentUser.AccountTypeNumber = "";
        SchoolsFeaturesSettings.SetDefaults();
        base.Dispose();
    }

    [AvaloniaFact]
    public void A_new_period_is_announced_once_and_new_levels_until_the_pupil_has_seen_them()
    {
        Assert.False(OpenHomeScreen(7).levelsNotification.Active); // a pupil's first visit
        Assert.True(OpenHomeScreen(7).levelsNotification.Active);
        // Records the levels as seen without opening their screen, and the mark stays away for the
        // rest of period 7.
        Preferences.Set("LevelNotificationSeen_12", 1);
        Assert.False(OpenHomeScreen(7).levelsNotification.Active);

        // A new period makes the levels unseen again and also announces the leaderboard. The
        // number on the third mark is the count of exam rows.
        var home = OpenHomeScreen(8, examCount: 3);
        Assert.True(home.levelsNotification.Active && home.LeaderBoardNotification.Active);
        Assert.Equal("3", home.Notification.Find<Text>()!.Value);
        // The same period again, now without exams: the leaderboard was announced on the visit
        // before, but the levels are still unseen.
        home = OpenHomeScreen(8);
        Assert.True(home.levelsNotification.Active);
        Assert.False(home.LeaderBoardNotification.Active || home.Notification.Active);
        // Period 9 is new and would mark the levels, but with nodata as the level there is nothing
        // to announce.
        Assert.False(OpenHomeScreen(9, level: "nodata@1").levelsNotification.Active);
    }

    /// <summary>
    /// Event numbers stand before the # and a flag for each after it, 1 for seen. The first case
    /// gives 3 because event 5, which is over, counts along with 7 and 9. In the third case x is
    /// left out, and 9 gets 0 because its flag is missing.
    /// </summary>
    [Theory]
    [InlineData("5,7#1,0", 3, "5,7,9#1,0,0")] // event 5 is over, the pupil hasn't seen event 7 yet, and event 9 is new
    [InlineData("7,9#1,1", 0, "7,9#1,1")]
    [InlineData("7,x,9#1", 1, "7,9#1,0")]
    [InlineData("", 2, "7,9#0,0")]
    public void Events_count_as_new_until_the_pupil_has_seen_them(string storedBefore, int newCount, string storedAfter)
    {
        Preferences.Set(SeenEvents.PreferenceKey("12"), storedBefore);
        Assert.Equal(newCount, SeenEvents.CountNewEvents("12", ["7", "9"]));
        // The key is written out here, so a change in how PreferenceKey builds it, which would
        // lose the flags already stored, fails the test.
        Assert.Equal(storedAfter, Preferences.GetText("NotificationEvent_school_12"));
        SeenEvents.MarkAsSeen("12", ["9", "11"]); // event 11 has begun since the home was opened
        // Marking also settles events that the count before didn't know, such as 11, and 7 no
        // longer counts though it has ended.
        Assert.Equal(0, SeenEvents.CountNewEvents("12", ["9", "11"]));
    }

    /// <summary>
    /// The name is cut after the first word unless that word needs the next to be complete: Abdul
    /// keeps Rahman, and ABD AL keeps RAHMAN. With one word or none, nothing is cut.
    /// </summary>
    [Theory]
    [InlineData("سلمى إبراهيم", "سلمى")]
    [InlineData("عبد الرحمن الشمري", "عبد الرحمن")]
    [InlineData("ابو بكر الشمري", "ابو بكر")]
    [InlineData("Abdul Rahman Shammari", "Abdul Rahman")]
    [InlineData("ABD AL RAHMAN SHAMMARI", "ABD AL RAHMAN")]
    [InlineData("Salma", "Salma")]
    [InlineData("", "")]
    public void A_pupil_is_greeted_by_the_whole_first_name(string fullName, string firstName) =>
        Assert.Equal(firstName, StudentGUI.FirstNameOf(fullName));
}
