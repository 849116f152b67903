namespace Vantoq.Wire;

/// <summary>
/// A child of the family that is signed in. The reply's first row is the family's own account (<see cref="PupilEndpoints.Children"/>).
/// </summary>
public sealed class ChildRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>The server sends this text in the password column of a child without a password.</summary>
    public const string NoPassword = "NULL";

    public bool IsFamilyAccount => Grade == "0";
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public bool HasPassword => TextAt(2) is not ("" or NoPassword);
    public string Grade => TextAt(3);
    public int Avatar => NumberAt(4);

    /// <summary>The id of the child's class at school; empty if the child is in none.</summary>
    public string ClassId => TextAt(5);
    public string Username => TextAt(6);
}
