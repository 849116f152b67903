namespace Vantoq.Wire;

/// <summary>A pupil's own points, ranks and level. Several replies contain this row in their section "User_LeaderBoard_Data".</summary>
public sealed class PointsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string PupilId => TextAt(0);
    public string Name => TextAt(1);
    public int Avatar => NumberAt(2);

    /// <summary>Whether the pupil has earned points in the week that the reply is about. If not, the server sends "-1".</summary>
    public bool HasPoints => TextAt(3) != "-1";
    public string Points => HasPoints ? TextAt(3) : "0";

    // the ranks are empty or "0" for a pupil without a rank; the first one is among all pupils of the same grade in the country
    public string RankInCountry => TextAt(4);
    public string RankInSchool => TextAt(5);
    public string RankInGrade => TextAt(6);
    public string RankInClass => TextAt(7);

    public int PeriodId => NumberAt(8);
    public bool IsSchoolPupil => FlagAt(9);

    public bool HasLevel => TextAt(13) != "" && TextAt(10) != "0@-1@-1@-1";
    public int Level => LevelPartAt(0);
    public string LevelColour => ParseColour(TextAt(14));
    public LevelRule Rule => new(LevelPartAt(0), LevelPartAt(1), LevelPartAt(2), LevelPartAt(3));
    public string RankInLevel => TextAt(11);
    public string PreviousRankInLevel => TextAt(12);
    public int GroupSize => NumberAt(13);

    /// <summary>
    /// All points that the pupil has ever earned. Only the leaderboard's reply has them, in the column where other replies have the rank in the
    /// level.
    /// </summary>
    public string TotalPoints => TextAt(11);

    // column 10 holds the level's number, the size of a full group, and how many members rise and fall, such as "4@20@3@2"
    int LevelPartAt(int index) => TextAt(10).Split('@') is var parts && index < parts.Length ? ParseInteger(parts[index]) : 0;
}
