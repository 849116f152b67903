namespace Vantoq.Wire;

/// <summary>A child of the family that has signed in; the first row is the account itself (<see cref="PupilEndpoints.Children"/>).</summary>
public sealed class ChildRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>Stands for the password of a child that has none.</summary>
    public const string NoPassword = "NULL";

    public bool IsAccount => Grade == "0";
    public string Id => Text(0);
    public string Name => Text(1);
    public bool HasPassword => Text(2) is not ("" or NoPassword);
    public string Grade => Text(3);
    public int Avatar => Number(4);

    /// <summary>The school's class, if the child is in one.</summary>
    public string Class => Text(5);
    public string Username => Text(6);
}
