namespace Vantoq.Wire;

/// <summary>The pupil who is signed in (<see cref="SignInEndpoints.PupilInformation"/>).</summary>
public sealed class PupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string AccountId => TextAt(1);
    public string Name => TextAt(2);
    public string Grade => TextAt(4);
    public int Avatar => NumberAt(5);
    public string Username => TextAt(7);

    /// <summary>The id of the pupil's school; "-1" for a child that practises at home.</summary>
    public string SchoolId => TextAt(8);
    public string ClassName => TextAt(9);
    public string SchoolName => TextAt(10);
    public string SchoolLogoAddress => TextAt(11);
    public string Country => TextAt(12);
    public string ClassId => TextAt(13);

    /// <summary>Whether the server says that this account doesn't belong to the people who maintain the questions.</summary>
    public bool IsNotStaff => TextAt(14) == "0";
}
