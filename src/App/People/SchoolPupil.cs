namespace Vantoq.App;

/// <summary>A pupil of a school, as pickers show it, with the level of mastery that groups pupils.</summary>
public sealed record SchoolPupil(string Id, string Name, SchoolClass Class, string LevelName = "", int Avatar = 0, int Level = 0)
{
    /// <summary>The most pupils that an administrator wants to see at once on this computer; everybody, if nothing is set.</summary>
    public static int? MostShown
    {
        get => Preferences.Has(MostKey) ? Preferences.Number(MostKey) : null;
        set
        {
            if (value is { } most)
                Preferences.Set(MostKey, most);
            else
                Preferences.Delete(MostKey);
        }
    }
    const string MostKey = "STD_COUNT_TO_DISPLAY";

    /// <summary>For a list or a <see cref="PickField{T}"/> of pupils.</summary>
    public static ListPlan<SchoolPupil> Plan =>
        new()
        {
            Term = "Pupils",
            Row = row => new(row.Name, row.Class.FullName, BadgeInfoMgr.AvatarPicture(row.Avatar)),
            EmptyTerm = "NoPupils",
            EmptyIllustration = "pupil",
            SearchText = row => row.Name,
            Filters =
            [
                new("AllClasses", row => row.Class.FullName) { Order = row => row.Class.Order },
                new("AllMasteries", row => row.LevelName) { Order = row => row.Level },
            ],
        };
}
