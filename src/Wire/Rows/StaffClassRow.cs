namespace Vantoq.Wire;

/// <summary>One person of the staff with one of the classes that they follow, if any (<see cref="AdministrationEndpoints.Person"/>).</summary>
public sealed class StaffClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Username => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);

    /// <summary>Empty for somebody without a class.</summary>
    public string Class => Text(4);
}
