using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>
/// The pupil's badge: avatar, name, points, ranks and level. Its owner hands it the values; points and ranks that have grown
/// since the badge was last seen are counted up, one after the other.
/// </summary>
public sealed class BadgeInfoMgr : Component
{
    const string PointsKey = "_TotalPointsBadge",
        GradeKey = "_GradeRankBadge",
        ClassKey = "_ClassRankBadge";

    /// <summary>Friendly animals, in the order of the avatar numbers.</summary>
    public static readonly string[] Avatars = "lion rabbit cat owl panda turtle dolphin butterfly elephant giraffe frog bee".Split(' ');

    public string studentID = "";
    public Picture avatar = null!,
        levelBox = null!,
        levelIcon = null!;
    public Jewel jewel = null!;
    public Text studentName = null!,
        studentGradeAndClass = null!,
        points = null!,
        gradeRank = null!,
        classRank = null!,
        levelRank = null!;

    /// <summary>A note beside the names of pupils who are no longer at the school.</summary>
    public static string HasLeft(bool hasLeft) => hasLeft ? Terms.Get("HasLeft") : "";

    public static string AvatarPicture(int number) => Avatars[(number % Avatars.Length + Avatars.Length) % Avatars.Length];

    public static string GradeName(string grade) => Terms.Grade(grade);

    public void setAvatar(int number) => avatar.Source = "things/" + AvatarPicture(number);

    public void setStudentName(string name) => studentName.Value = name.Contains("Perant") ? Terms.Get("CurrentUser") : name;

    public void setGradeAndClass(string text) => studentGradeAndClass.Value = text;

    public void setPoints(string value) => points.Value = value;

    public void setGradeRank(string value) => ShowRank(gradeRank, value);

    public void setClassRank(string value) => ShowRank(classRank, value);

    /// <summary>A rank of 0 is hidden: a pupil without a class, for example, has no rank there.</summary>
    static void ShowRank(Text rank, string value) => (rank.Value, rank.Parent!.Active) = (value, value is not ("" or "0"));

    public void Show(PointsRow row)
    {
        studentID = row.Pupil;
        setPoints(row.Points);
        setGradeRank(SignedIn.IsSchoolPupil ? row.RankInGrade : row.RankInCountry);
        setClassRank(row.RankInClass);
        levelBox.Active = SchoolsFeaturesSettings.HasLevels && row.HasLevel;
        if (levelBox.Active)
            ShowLevel(row);
        if (ReplyRow.Whole(SignedIn.IsSchoolPupil ? row.RankInClass : row.RankInCountry) is 1 or 2 or 3)
            Preferences.Set(studentID + "_InTopThree", "1");
    }

    /// <summary>The jewel, the place among those who compete, and an arrow for who is about to rise or fall. Without points there is no place.</summary>
    void ShowLevel(PointsRow row)
    {
        var standing = Levels.Standing(row);
        jewel.Show(row.Level, row.LevelColour);
        levelRank.Value = row.HasPoints ? row.RankInLevel : "–";
        levelIcon.Source = "icons/" + Levels.Icon(standing);
        levelIcon.Colour = Levels.Colour(standing);
        levelIcon.Active = standing != LevelStanding.Staying;
    }

    static void ToLevelsLeaderboardScene()
    {
        SceneTransitionsMgr.clearVars();
        Screens.Visit(Screens.Levels);
    }

    // ---- counting up

    public void checkForAnimations()
    {
        if (NumberText.TryRead(points.Value, out _))
            Run(CountUp());
    }

    IEnumerable<Wait> CountUp()
    {
        (Text Text, string Key, int Least)[] values = [(points, PointsKey, 1), (gradeRank, GradeKey, 2), (classRank, ClassKey, 2)];
        foreach (var (text, key, least) in values)
        {
            int old = Preferences.Number(studentID + key),
                now = ReplyRow.Whole(text.Value);
            if (now - old >= least)
                foreach (var wait in Count(text, old, now))
                    yield return wait;
            Preferences.Set(studentID + key, now);
        }
    }

    public static IEnumerable<Wait> Count(Text text, int from, int to)
    {
        const int steps = 30;
        for (int i = 0; i <= steps; i++)
        {
            text.Value = NumberText.Of(from + (to - from) * i / steps);
            yield return Wait.Seconds(1.0 / steps);
        }
    }

    /// <summary>
    /// The preference with the period whose leaderboard a pupil has seen last. Several pupils may share a computer, and each hears how the week has
    /// ended.
    /// </summary>
    public static string KnownPeriod(string pupil) => "LeaderBoardID_" + pupil;

    /// <summary>The preference that says whether the home has told the pupil of a new period.</summary>
    public static string ToldOfPeriod(string pupil) => "ShowedLeaderResetBullet_" + pupil;

    /// <summary>Forgets the points and ranks of the last period, because a new one has begun.</summary>
    public static void Forget(string studentId)
    {
        foreach (var key in new[] { PointsKey, GradeKey, ClassKey, "_TotalPointsLeaderBoard", "_RankLeaderBoard", "_InTopThree" })
            Preferences.Delete(studentId + key);
    }

    /// <summary>Each screen notices a new period once.</summary>
    public static void ForgetWhenPeriodIsNew(int period, string screenKey)
    {
        var (known, noticed) = (Preferences.Number(KnownPeriod(SignedIn.PupilId)), $"{screenKey}_{SignedIn.PupilId}");
        if (known == 0 || period <= known || Preferences.Number(noticed) == period)
            return;
        Forget(SignedIn.PupilId);
        Preferences.Set(noticed, period);
    }

    // ---- look

    public static Picture Make(out BadgeInfoMgr badge)
    {
        var b = badge = new BadgeInfoMgr();
        b.levelBox = Value(b.jewel = new Jewel(64), "RankInLevel", out b.levelRank, press: ToLevelsLeaderboardScene).Hide();
        b.levelIcon = b.levelBox.Add(Icon("rise").Placed(Side.End(12, 40, 40, 26)));
        return new Picture("Badge")
        {
            Size = (0, 330),
            TakesClicks = false,
            Components = [b],
            Children =
            [
                new Picture
                {
                    At = Side.Start(34, 150, 150, 66),
                    Colour = Colours.PaleBlue,
                    Radius = 75,
                    TakesClicks = false,
                    Children = [b.avatar = new Picture("avatar") { At = Place.Fill(20, 20, 20, 20), TakesClicks = false }],
                },
                b.studentName = Label("", 52, bold: true, align: Side.AtStart)
                    .Placed(Side.Fill(214, 224, 34, 30))
                    .With(t => t.LargestSize = 52),
                b.studentGradeAndClass = Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                    .Placed(Side.Fill(214, 160, 34, 106))
                    .With(t => t.LargestSize = Sizes.SmallText),
                Values(
                    Value("star", Colours.Orange, "Points", out b.points),
                    Value("people", Colours.Blue, "RankInClass", out b.classRank),
                    Value("trophy", Colours.Purple, "RankInGrade", out b.gradeRank),
                    b.levelBox
                ),
            ],
        }.AsCard();
    }

    /// <summary>New pupils have points only, which would look like an empty field if they took the whole width.</summary>
    static SceneObject Values(params SceneObject[] values) =>
        new("Values")
        {
            At = Place.Fill(34, 16, 34, 182),
            Components =
            [
                new Row
                {
                    Spacing = (16, 0),
                    Reverse = Language.IsArabic,
                    Align = Side.AtStart,
                    WidestChild = 310,
                },
            ],
            Children = values,
        };

    static Picture Value(string icon, string colour, string term, out Text value) => Value(Icon(icon, colour, 48), term, out value);

    static Picture Value(SceneObject sign, string term, out Text value, Action? press = null) =>
        new Button(term)
        {
            Size = (0, 110),
            Colour = Colours.Field,
            Radius = 26,
            Interactable = press != null,
            FadesWhenOff = false,
            OnPress = press ?? (() => { }),
            Children =
            [
                sign.Placed(Side.Start(44 - sign.Size.X / 2, sign.Size.X, sign.Size.Y, 26)),
                value = Label("", 46, bold: true, align: Side.AtStart).Placed(Side.Fill(82, 60, 8, 4)).With(t => t.LargestSize = 46),
                Words(term, Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                    .Placed(Side.Fill(16, 6, 8, 70))
                    .With(t => t.LargestSize = Sizes.SmallText),
            ],
        };
}
