namespace Vantoq.Wire;

/// <summary>What the server says of itself before anybody signs in (<see cref="SignInEndpoints.NewestVersion"/>).</summary>
public sealed class VersionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Newest => Text(0);
    public bool IsMaintained => Flag(1);
    public string MaintenanceMessage => Text(2);
    public bool HidesHelp => Flag(4);
    public string FontAddress => Text(6);
    public string FontVersion => Text(7);
    public bool HasMail => Flag(8);
    public string SchoolName => Text(9);
    public bool IsDemo => Flag(10);

    /// <summary>The base address of sign-ins through Facebook and Apple, and the names of those that are set up.</summary>
    public string ServicesAddress => Text(11);
    public string Services => Text(12);
}
