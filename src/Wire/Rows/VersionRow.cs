namespace Vantoq.Wire;

/// <summary>The server's version and features, which programs read before anybody signs in (<see cref="SignInEndpoints.NewestVersion"/>).</summary>
public sealed class VersionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string NewestVersion => TextAt(0);
    public bool IsUnderMaintenance => FlagAt(1);
    public string MaintenanceMessage => TextAt(2);
    public bool HidesHelp => FlagAt(4);
    public string FontAddress => TextAt(6);
    public string FontVersion => TextAt(7);
    public bool CanSendMail => FlagAt(8);
    public string SchoolName => TextAt(9);
    public bool IsDemo => FlagAt(10);

    /// <summary>The base address of the server's pages that lead to the sign-in at Facebook or Apple.</summary>
    public string LoginServicesAddress => TextAt(11);

    /// <summary>The external services through which users can sign in, joined by commas: "Facebook,Apple".</summary>
    public string LoginServices => TextAt(12);
}
