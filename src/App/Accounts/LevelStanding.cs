namespace Vantoq.App;

/// <summary>Where a pupil stands in the group of a level: about to rise, to stay or to fall.</summary>
public enum LevelStanding { Rising, Staying, Falling }

public static class Levels
{
    /// <summary>
    /// Up and down say how many rise and fall in a full group; in a smaller or larger one their shares are rounded up.
    /// </summary>
    public static LevelStanding Standing(int rank, int up, int down, int groupSize, int fullSize)
    {
        if (groupSize != fullSize && fullSize > 0) (up, down) = (Share(up), Share(down));
        return rank <= up ? LevelStanding.Rising : rank > groupSize - down ? LevelStanding.Falling : LevelStanding.Staying;

        int Share(int places) => (int)Math.Ceiling((double)places / fullSize * groupSize);
    }

    public static string Icon(LevelStanding standing) => standing switch { LevelStanding.Rising => "rise", LevelStanding.Falling => "fall", _ => "medal" };
    public static string Colour(LevelStanding standing) => standing switch { LevelStanding.Rising => "#00BA00", LevelStanding.Falling => "#FF4141", _ => "#AAB2B9" };
}

/// <summary>
/// A pupil's row in replies about points: 0 the pupil, 3 points, 4 rank in the country, 6 rank in the grade, 7 rank in the class,
/// 8 the period, 10 level@full size@up@down, 11 rank in the level's group, 12 the rank before, 13 the group's size.
/// </summary>
public sealed class PointsRow(List<string> row)
{
    const string NoLevel = "0@-1@-1@-1";
    public string this[int column] => row.ElementAtOrDefault(column) ?? "";
    public string Points => this[3] == "-1" ? "0" : this[3];
    public int Period => Number(this[8]);
    public bool HasLevel => this[13] != "" && this[10] != NoLevel;
    public int Level => Number(Part(0));
    public string LevelRank => this[11];
    /// <summary>Without points in this period the pupil would fall.</summary>
    public LevelStanding Standing => this[3] == "-1" ? LevelStanding.Falling : Levels.Standing(Number(this[11]), Number(Part(2)), Number(Part(3)), Number(this[13]), Number(Part(1)));

    string Part(int index) => this[10].Split('@').ElementAtOrDefault(index) ?? "";
    internal static int Number(string text) => int.TryParse(text, NumberText.Culture, out var number) ? number : 0;
}
