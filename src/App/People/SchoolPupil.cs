namespace Vantoq.App;

/// <summary>A pupil of a school, as pickers show it, with the level of mastery that groups pupils.</summary>
public sealed record SchoolPupil(string Id, string Name, SchoolClass Class, string LevelName = "", int Avatar = 0)
{
    /// <summary>For a list or a <see cref="PickField{T}"/> of pupils.</summary>
    public static ListPlan<SchoolPupil> Plan => new()
    {
        Term = "Pupils", Row = row => new(row.Name, row.Class.FullName, BadgeInfoMgr.AvatarPicture(row.Avatar)), EmptyTerm = "NoPupils",
        EmptyThing = "pupil", Searched = row => row.Name,
        Filters = [new("AllClasses", row => row.Class.FullName) { Order = row => row.Class.Order }, new("AllLevels", row => row.LevelName)],
    };
}
