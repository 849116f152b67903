namespace Vantoq.Wire;

/// <summary>Reads and writes of rows, within the closed list that the server knows.</summary>
public static class TableEndpoints
{
    public static readonly Endpoint Read = new("generalget", "tableName columns cond"),
        Add = new("generaladd", "tableName columns vals", writes: true),
        Edit = new("generaledit", "tableName id columns vals", writes: true),
        Delete = new("generaldelete", "tableName id", writes: true);
}
