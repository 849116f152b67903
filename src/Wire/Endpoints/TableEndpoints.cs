namespace Vantoq.Wire;

/// <summary>The server's scripts for reading and writing rows of tables. The server only allows certain tables, columns and conditions.</summary>
public static class TableEndpoints
{
    public static readonly Endpoint Read = new("generalget", "tableName columns cond"),
        Add = new("generaladd", "tableName columns vals", writes: true),
        Edit = new("generaledit", "tableName id columns vals", writes: true),
        Delete = new("generaldelete", "tableName id", writes: true);
}
