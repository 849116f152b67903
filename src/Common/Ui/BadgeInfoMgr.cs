using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// The pupil's badge, with avatar, name, points, ranks and level. If points and ranks have grown since the pupil last saw them, an animation counts
/// them up.
/// </summary>
public sealed class BadgeInfoMgr : Component
{
    const string PointsKey = "_TotalPointsBadge",
        GradeRankKey = "_GradeRankBadge",
        ClassRankKey = "_ClassRankBadge";

    /// <summary>The illustrations for the avatars, in the order of the avatar numbers.</summary>
    public static readonly string[] Avatars = "lion rabbit cat owl panda turtle dolphin butterfly elephant giraffe frog bee".Split(' ');

    public string studentID = "";
    public Picture avatar = null!,
        levelBox = null!,
        levelTrendIcon = null!;
    public Jewel jewel = null!;
    public Text studentName = null!,
        studentGradeAndClass = null!,
        points = null!,
        gradeRank = null!,
        classRank = null!,
        levelRank = null!;

    /// <summary>A note for the names of pupils who are no longer at the school, or an empty text.</summary>
    public static string LeftSchoolNote(bool hasLeft) => hasLeft ? Terms.Get("HasLeft") : "";

    public static string AvatarIllustration(int avatarNumber) => Avatars[(avatarNumber % Avatars.Length + Avatars.Length) % Avatars.Length];

    public static string GradeName(string grade) => Terms.GradeName(grade);

    public void setAvatar(int number) => avatar.ImageName = "things/" + AvatarIllustration(number);

    // a name that contains "Perant" is replaced by the text "Current user"
    public void setStudentName(string name) => studentName.Value = name.Contains("Perant") ? Terms.Get("CurrentUser") : name;

    public void setGradeAndClass(string text) => studentGradeAndClass.Value = text;

    public void setPoints(string value) => points.Value = value;

    public void setGradeRank(string value) => ShowRank(gradeRank, value);

    public void setClassRank(string value) => ShowRank(classRank, value);

    /// <summary>Shows a rank, or hides it if it is 0. A pupil who isn't in a class, for example, has the rank 0 in the class.</summary>
    static void ShowRank(Text rank, string value) => (rank.Value, rank.Parent!.Active) = (value, value is not ("" or "0"));

    public void ShowPointsAndRanks(PointsRow row)
    {
        studentID = row.PupilId;
        setPoints(row.Points);
        setGradeRank(CurrentUser.IsSchoolPupil ? row.RankInGrade : row.RankInCountry);
        setClassRank(row.RankInClass);
        levelBox.Active = SchoolsFeaturesSettings.HasLevels && row.HasLevel;
        if (levelBox.Active)
            ShowLevel(row);
        if (ReplyRow.ParseInteger(CurrentUser.IsSchoolPupil ? row.RankInClass : row.RankInCountry) is 1 or 2 or 3)
            Preferences.Set(studentID + "_InTopThree", "1");
    }

    /// <summary>
    /// Shows the level's jewel, the pupil's rank in the group that competes on this level, and an arrow if the pupil is about to rise or fall.
    /// </summary>
    void ShowLevel(PointsRow row)
    {
        var standing = Levels.StandingOf(row);
        jewel.ShowLevel(row.Level, row.LevelColour);
        levelRank.Value = row.HasPoints ? row.RankInLevel : "–";
        levelTrendIcon.ImageName = "icons/" + Levels.IconOf(standing);
        levelTrendIcon.Colour = Levels.ColourOf(standing);
        levelTrendIcon.Active = standing != LevelStanding.Staying;
    }

    static void OpenLevelsScreen()
    {
        SceneTransitionsMgr.clearVars();
        Screens.OpenWithReturn(Screens.Levels);
    }

    // ---- animation of points and ranks

    public void checkForAnimations()
    {
        if (NumberText.TryParse(points.Value, out _))
            StartTask(AnimateChangedValues());
    }

    IEnumerable<Wait> AnimateChangedValues()
    {
        (Text Text, string Key, int MinimumRise)[] values =
        [
            (points, PointsKey, 1),
            (gradeRank, GradeRankKey, 2),
            (classRank, ClassRankKey, 2),
        ];
        foreach (var (text, key, minimumRise) in values)
        {
            int lastSeenValue = Preferences.GetNumber(studentID + key),
                currentValue = ReplyRow.ParseInteger(text.Value);
            if (currentValue - lastSeenValue >= minimumRise)
                foreach (var wait in AnimateNumber(text, lastSeenValue, currentValue))
                    yield return wait;
            Preferences.Set(studentID + key, currentValue);
        }
    }

    public static IEnumerable<Wait> AnimateNumber(Text text, int startValue, int endValue)
    {
        const int stepCount = 30;
        for (int i = 0; i <= stepCount; i++)
        {
            text.Value = NumberText.Format(startValue + (endValue - startValue) * i / stepCount);
            yield return Wait.Seconds(1.0 / stepCount);
        }
    }

    /// <summary>
    /// The key of the preference for the last period whose leaderboard a pupil has seen. The key contains the pupil's id, because several pupils may
    /// share a computer.
    /// </summary>
    public static string SeenPeriodKey(string pupilId) => "LeaderBoardID_" + pupilId;

    /// <summary>The key of the preference that says whether a pupil's home screen has announced a new period.</summary>
    public static string AnnouncedPeriodKey(string pupilId) => "ShowedLeaderResetBullet_" + pupilId;

    /// <summary>Deletes the saved points and ranks of the last period, because a new period has begun.</summary>
    public static void ForgetPointsAndRanks(string pupilId)
    {
        foreach (var key in new[] { PointsKey, GradeRankKey, ClassRankKey, "_TotalPointsLeaderBoard", "_RankLeaderBoard", "_InTopThree" })
            Preferences.Delete(pupilId + key);
    }

    /// <summary>Deletes the saved points and ranks if a new period has begun. Each screen does this only once for a period.</summary>
    public static void ForgetRanksOfOldPeriod(int currentPeriod, string screenKey)
    {
        var (seenPeriod, handledPeriodKey) = (
            Preferences.GetNumber(SeenPeriodKey(CurrentUser.PupilId)),
            $"{screenKey}_{CurrentUser.PupilId}"
        );
        if (seenPeriod == 0 || currentPeriod <= seenPeriod || Preferences.GetNumber(handledPeriodKey) == currentPeriod)
            return;
        ForgetPointsAndRanks(CurrentUser.PupilId);
        Preferences.Set(handledPeriodKey, currentPeriod);
    }

    // ---- creating the badge

    public static Picture Create(out BadgeInfoMgr badge)
    {
        var newBadge = badge = new BadgeInfoMgr();
        newBadge.levelBox = CreateValueBox(newBadge.jewel = new Jewel(64), "RankInLevel", out newBadge.levelRank, onPress: OpenLevelsScreen)
            .Hide();
        newBadge.levelTrendIcon = newBadge.levelBox.Add(Icon("rise").WithPlacement(LayoutDirection.AtEnd(12, 40, 40, 26)));
        return new Picture("Badge")
        {
            Size = (0, 330),
            AcceptsClicks = false,
            Components = [newBadge],
            Children =
            [
                new Picture
                {
                    Placement = LayoutDirection.AtStart(34, 150, 150, 66),
                    Colour = Colours.PaleBlue,
                    CornerRadius = 75,
                    AcceptsClicks = false,
                    Children =
                    [
                        newBadge.avatar = new Picture("avatar") { Placement = Placement.Fill(20, 20, 20, 20), AcceptsClicks = false },
                    ],
                },
                newBadge.studentName = Label("", 52, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(214, 224, 34, 30))
                    .Configure(label => label.MaxFontSize = 52),
                newBadge.studentGradeAndClass = Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(214, 160, 34, 106))
                    .Configure(label => label.MaxFontSize = Sizes.SmallFontSize),
                CreateValueRow(
                    CreateValueBox("star", Colours.Orange, "Points", out newBadge.points),
                    CreateValueBox("people", Colours.Blue, "RankInClass", out newBadge.classRank),
                    CreateValueBox("trophy", Colours.Purple, "RankInGrade", out newBadge.gradeRank),
                    newBadge.levelBox
                ),
            ],
        }.WithCardStyle();
    }

    /// <summary>
    /// The row of boxes for points and ranks. The width of a box is limited: a new pupil has only one, which would otherwise fill the row.
    /// </summary>
    static SceneObject CreateValueRow(params SceneObject[] boxes) =>
        new("Values")
        {
            Placement = Placement.Fill(34, 16, 34, 182),
            Components =
            [
                new Row
                {
                    Spacing = (16, 0),
                    IsReversed = Language.IsArabic,
                    Align = LayoutDirection.AlignStart,
                    MaxChildWidth = 310,
                },
            ],
            Children = boxes,
        };

    static Picture CreateValueBox(string icon, string colour, string term, out Text valueText) =>
        CreateValueBox(Icon(icon, colour, 48), term, out valueText);

    static Picture CreateValueBox(SceneObject picture, string term, out Text valueText, Action? onPress = null) =>
        new Button(term)
        {
            Size = (0, 110),
            Colour = Colours.FieldBackground,
            CornerRadius = 26,
            Interactable = onPress != null,
            FadesWhenDisabled = false,
            OnPress = onPress ?? (() => { }),
            Children =
            [
                picture.WithPlacement(LayoutDirection.AtStart(44 - picture.Size.X / 2, picture.Size.X, picture.Size.Y, 26)),
                valueText = Label("", 46, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(82, 60, 8, 4))
                    .Configure(label => label.MaxFontSize = 46),
                TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(16, 6, 8, 70))
                    .Configure(label => label.MaxFontSize = Sizes.SmallFontSize),
            ],
        };
}
