namespace Vantoq.Server;

/// <summary>What a school can do without.</summary>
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

/// <summary>What the server tells programs about itself and its school. It is read at each start, so what is no longer said doesn't hold any longer.</summary>
public sealed record SchoolProfile
{
    /// <summary>Those who sign in read this while the server is being worked on. Empty otherwise.</summary>
    public string Maintenance { get; init; } = "";

    /// <summary>Whom people call for help.</summary>
    public string? SupportNumber { get; init; }

    /// <summary>The file with the school's picture.</summary>
    public string? Logo { get; init; }
    public IReadOnlyList<SchoolFeature> SwitchedOff { get; init; } = [];

    internal void Apply(Database db)
    {
        bool Has(SchoolFeature feature) => !SwitchedOff.Contains(feature);
        db.Run(
            $"""
            UPDATE schools SET events = {Has(SchoolFeature.Events)}, teachers_edit_events = {Has(SchoolFeature.TeachersEditEvents)},
                levels = {Has(SchoolFeature.Levels)}, solution_steps = {Has(SchoolFeature.Solutions)},
                preparation = {Has(SchoolFeature.Preparation)}, remedial_exams = {Has(SchoolFeature.RemedialExams)},
                teachers_close_lessons = {Has(SchoolFeature.TeachersCloseLessons)},
                supervisors_close_lessons = {Has(SchoolFeature.SupervisorsCloseLessons)},
                teachers_see_user_names = {Has(SchoolFeature.TeachersSeeUserNames)}
            """
        );
    }
}
