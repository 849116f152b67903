/*
 * Opens a pupil's home screen with prepared replies and checks which notification marks are
 * active; event notices and the first name are checked by direct calls. Open signs in pupil 12,
 * sets the replies, with Notices building the one for period and exams, and returns when two
 * answers have reached the screen. What one visit leaves behind affects the next, so the visits in
 * the first test depend on their order. Dispose resets the static sign-in data and school
 * settings.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>The notifications on a pupil's home screen.</summary>
public class HomeTests : NetTest
{
    /// <summary>
    /// Two tables share one reply, each opened by a row with its name. With 3 exams, the rows 1 to
    /// 3 stand between the two names; with 0 the second name follows at once. The period is the
    /// ninth field of the last row.
    /// </summary>
    string Notices(int period, int exams) =>
        string.Join(
            Separators.Row,
            [
                "Notification_Data",
                .. Enumerable.Range(1, exams).Select(i => $"{i}{Separators.Field}Exam"),
                "User_LeaderBoard_Data",
                string.Join(Separators.Field, "12", "Salma", "3", "40", "9", "5", "2", "1", period, "1", "2@20@5@5", "4", "6", "18"),
            ]
        );

    StudentGUI Open(int period, int exams = 0, string level = "Amber@2")
    {
        List<string> pupil = ["12", "12", "Salma", "", "4", "3", "0", "salma", "2", "A", "", "", "1", "7"];
        SignedIn.PupilRows = [pupil];
        (SignedIn.TypeNumber, SchoolsFeaturesSettings.AllowLevels) = ("3", "1");
        server.Reply = script =>
            script switch
            {
                "getstudentinfo" => string.Join(Separators.Field, pupil), // other data would make her another pupil for the program
                "GetStudentPointsAndLevel" => string.Join(Separators.Field, "8", "40", "9", level, "6", "5@5", "18", "4", "20", "4"),
                _ => Notices(period, exams),
            };
        foreach (var scene in new[] { Screens.ExamsOfPupil, Screens.Levels, Screens.Leaderboard })
            stage.Scenes[scene] = () => new SceneObject();
        stage.Show(StudentGUIScene.Make(), Screens.PupilHome);
        var home = stage.Find<StudentGUI>()!;
        stage.Until(() => home.levelBox.Active && home.badgeInfoMgr.gradeRank.Value != ""); // two answers, in either order
        return home;
    }

    public override void Dispose()
    {
        SignedIn.PupilRows = [];
        SignedIn.TypeNumber = "";
        SchoolsFeaturesSettings.SetDefaults();
        base.Dispose();
    }

    [AvaloniaFact]
    public void A_new_period_is_told_once_and_its_level_until_somebody_looks()
    {
        Assert.False(Open(7).levelsNotification.Active); // the very first visit
        Assert.True(Open(7).levelsNotification.Active);
        Preferences.Set("LevelNotificationSeen_12", 1);
        Assert.False(Open(7).levelsNotification.Active);

        // Period 8 brings the level mark back although the preference was set during period 7.
        var home = Open(8, exams: 3);
        Assert.True(home.levelsNotification.Active && home.LeaderBoardNotification.Active);
        Assert.Equal("3", home.Notification.Find<Text>()!.Value);
        // On the second visit in period 8 the leaderboard's mark is gone, while the level's stays
        // because nobody has looked.
        home = Open(8);
        Assert.True(home.levelsNotification.Active);
        Assert.False(home.LeaderBoardNotification.Active || home.Notification.Active);
        Assert.False(Open(9, level: "nodata@1").levelsNotification.Active);
    }

    /// <summary>
    /// The stored text has event numbers before the # and their seen flags after it, in the same
    /// order. In the first case the count of 3 includes event 5, which is over, besides 7 and 9. In
    /// the third, x is dropped and 9, which has no flag, gets 0.
    /// </summary>
    [Theory]
    [InlineData("5,7#1,0", 3, "5,7,9#1,0,0")] // 5 is gone, 7 wasn't seen, 9 is new
    [InlineData("7,9#1,1", 0, "7,9#1,1")]
    [InlineData("7,x,9#1", 1, "7,9#1,0")]
    [InlineData("", 2, "7,9#0,0")]
    public void Events_count_until_they_were_seen(string before, int count, string after)
    {
        Preferences.Set(EventNotices.KeyOf("12"), before);
        Assert.Equal(count, EventNotices.Count("12", ["7", "9"]));
        Assert.Equal(after, Preferences.Text("NotificationEvent_school_12"));
        EventNotices.See("12", ["9", "11"]); // event 11 has begun since the home was opened
        // Neither 7, which is over by now, nor 11, which no earlier count has stored, may count
        // after the look.
        Assert.Equal(0, EventNotices.Count("12", ["9", "11"]));
    }

    /// <summary>
    /// Usually the first word is enough, but words such as Abdul take the next one along, and ABD
    /// AL takes RAHMAN as a third. A single word or an empty name comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("سلمى إبراهيم", "سلمى")]
    [InlineData("عبد الرحمن الشمري", "عبد الرحمن")]
    [InlineData("ابو بكر الشمري", "ابو بكر")]
    [InlineData("Abdul Rahman Shammari", "Abdul Rahman")]
    [InlineData("ABD AL RAHMAN SHAMMARI", "ABD AL RAHMAN")]
    [InlineData("Salma", "Salma")]
    [InlineData("", "")]
    public void A_pupil_is_greeted_by_the_whole_first_name(string name, string first) => Assert.Equal(first, StudentGUI.FirstNameOf(name));
}
