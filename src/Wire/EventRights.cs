namespace Vantoq.Wire;

/// <summary>
/// Decides who may create and change events. The server enforces these rules, and the program hides the buttons that a user may not press.
/// </summary>
public static class EventRights
{
    /// <param name="teachersMayEdit">Whether the school allows its teachers to create and change events. Supervisors may always create events.</param>
    public static bool MayAdd(AccountType? type, bool teachersMayEdit) =>
        type == AccountType.Supervisor || type == AccountType.Teacher && teachersMayEdit;

    /// <param name="isOnlyEditableByAuthor">
    /// Whether the event's author has reserved all changes. This overrides the school's setting for teachers.
    /// </param>
    public static bool MayChange(AccountType? type, bool isAuthor, bool isOnlyEditableByAuthor, bool teachersMayEdit) =>
        isOnlyEditableByAuthor ? isAuthor : type == AccountType.Supervisor || type == AccountType.Teacher && isAuthor && teachersMayEdit;
}
