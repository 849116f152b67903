namespace Vantoq.Wire;

/// <summary>
/// A teacher or supervisor and one of his classes (<see cref="AdministrationEndpoints.StaffMember"/>). Somebody with three classes has three rows.
/// </summary>
public sealed class StaffClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Username => TextAt(0);
    public string Name => TextAt(1);
    public int Avatar => NumberAt(2);

    /// <summary>The id of the class; empty for a teacher or supervisor without a class.</summary>
    public string ClassId => TextAt(4);
}
