namespace Vantoq.App;

/// <summary>A pupil of a school, for pickers. The level of mastery is used to filter pupils.</summary>
public sealed record SchoolPupil(string Id, string Name, SchoolClass Class, string LevelName = "", int Avatar = 0, int Level = 0)
{
    /// <summary>The largest number of pupils that lists show at once on this computer; null for no limit.</summary>
    public static int? MaxShownCount
    {
        get => Preferences.Has(MaxShownKey) ? Preferences.GetNumber(MaxShownKey) : null;
        set
        {
            if (value is { } maximum)
                Preferences.Set(MaxShownKey, maximum);
            else
                Preferences.Delete(MaxShownKey);
        }
    }
    const string MaxShownKey = "STD_COUNT_TO_DISPLAY";

    /// <summary>Defines how a list or a <see cref="PickField{T}"/> shows pupils.</summary>
    public static ListDefinition<SchoolPupil> ListDefinition =>
        new()
        {
            Term = "Pupils",
            ContentOf = row => new(row.Name, row.Class.FullName, BadgeInfoMgr.AvatarIllustration(row.Avatar)),
            EmptyListTerm = "NoPupils",
            EmptyListIllustration = "pupil",
            SearchTextOf = row => row.Name,
            Filters =
            [
                new("AllClasses", row => row.Class.FullName) { SortKeyOf = row => row.Class.SortKey },
                new("AllMasteries", row => row.LevelName) { SortKeyOf = row => row.Level },
            ],
        };
}
