namespace Vantoq.Wire;

/// <summary>A pupil's own points, ranks and level, which several replies bring in their section "User_LeaderBoard_Data".</summary>
public sealed class PointsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Pupil => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);

    /// <summary>Without points in this period a pupil falls in its level.</summary>
    public bool HasPoints => Text(3) != "-1";
    public string Points => HasPoints ? Text(3) : "0";

    // ranks are empty or "0" where the pupil has none
    public string RankInCountry => Text(4);
    public string RankInSchool => Text(5);
    public string RankInGrade => Text(6);
    public string RankInClass => Text(7);

    public int Period => Number(8);
    public bool IsSchoolPupil => Flag(9);

    public bool HasLevel => Text(13) != "" && Text(10) != "0@-1@-1@-1";
    public int Level => LevelPart(0);
    public string LevelColour => ColourOf(Text(14));
    public LevelRule Rule => new(LevelPart(0), LevelPart(1), LevelPart(2), LevelPart(3));
    public string RankInLevel => Text(11);
    public string RankInLevelBefore => Text(12);
    public int GroupSize => Number(13);

    /// <summary>On the leaderboard, in place of the level's ranks: everything earned so far.</summary>
    public string TotalPoints => Text(11);

    int LevelPart(int part) => Text(10).Split('@') is var parts && part < parts.Length ? Whole(parts[part]) : 0;
}
