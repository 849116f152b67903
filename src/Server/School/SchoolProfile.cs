namespace Vantoq.Server;

/// <summary>Features that a school can switch off.</summary>
public enum SchoolFeature
{
    Events,
    TeachersEditEvents,
    Levels,
    Solutions,
    Preparation,
    RemedialExams,
    TeachersCloseLessons,
    SupervisorsCloseLessons,
    TeachersSeeUserNames,
    Help,
}

/// <summary>What the server tells programs about itself and its school. It comes from the settings, which are read at each start.</summary>
public sealed record SchoolProfile
{
    /// <summary>A notice for people who sign in while the server is under maintenance; empty at other times.</summary>
    public string MaintenanceNotice { get; init; } = "";

    /// <summary>The phone number for support; null to use the number in the database.</summary>
    public string? SupportNumber { get; init; }

    /// <summary>The path of the school's logo; null to use the logo in the database.</summary>
    public string? LogoFile { get; init; }
    public IReadOnlyList<SchoolFeature> DisabledFeatures { get; init; } = [];

    internal void Apply(Database db)
    {
        bool IsEnabled(SchoolFeature feature) => !DisabledFeatures.Contains(feature);
        db.Execute(
            $"""
            UPDATE schools SET events = {IsEnabled(SchoolFeature.Events)}, teachers_edit_events = {IsEnabled(
                SchoolFeature.TeachersEditEvents
            )},
                levels = {IsEnabled(SchoolFeature.Levels)}, solution_steps = {IsEnabled(SchoolFeature.Solutions)},
                preparation = {IsEnabled(SchoolFeature.Preparation)}, remedial_exams = {IsEnabled(SchoolFeature.RemedialExams)},
                teachers_close_lessons = {IsEnabled(SchoolFeature.TeachersCloseLessons)},
                supervisors_close_lessons = {IsEnabled(SchoolFeature.SupervisorsCloseLessons)},
                teachers_see_user_names = {IsEnabled(SchoolFeature.TeachersSeeUserNames)}
            """
        );
    }
}
