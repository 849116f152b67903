namespace Vantoq.Wire;

/// <summary>Who makes and changes events. The server decides by these rules, and the program offers by them what can be done.</summary>
public static class EventRights
{
    /// <param name="teachersMay">Some schools leave events to their supervisors.</param>
    public static bool MayAdd(AccountType? type, bool teachersMay) =>
        type == AccountType.Supervisor || type == AccountType.Teacher && teachersMay;

    /// <param name="isAuthorsOnly">Nobody but its author may change it, whatever the school says.</param>
    public static bool MayChange(AccountType? type, bool isAuthor, bool isAuthorsOnly, bool teachersMay) =>
        isAuthorsOnly ? isAuthor : type == AccountType.Supervisor || type == AccountType.Teacher && isAuthor && teachersMay;
}
