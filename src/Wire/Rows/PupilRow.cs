namespace Vantoq.Wire;

/// <summary>The pupil who has signed in (<see cref="SignInEndpoints.PupilInformation"/>).</summary>
public sealed class PupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Account => Text(1);
    public string Name => Text(2);
    public string Grade => Text(4);
    public int Avatar => Number(5);
    public string Username => Text(7);

    /// <summary>"-1" for a child that practises at home.</summary>
    public string School => Text(8);
    public string ClassName => Text(9);
    public string SchoolName => Text(10);
    public string LogoAddress => Text(11);
    public string Country => Text(12);
    public string Class => Text(13);

    /// <summary>Whether the server says that this account doesn't look after questions. Settings of the pupil's computer can't change that.</summary>
    public bool IsNoStaff => Text(14) == "0";
}
