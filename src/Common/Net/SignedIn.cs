namespace Vantoq.Common;

/// <summary>Who is signed in, and which pupil practises. Signing in fills these values, and signing out clears all of them.</summary>
public static class SignedIn
{
    /// <summary>The record has no fields while nobody is signed in, and for pupils, who have no account record.</summary>
    public static AS_AccountInfo Account { get; } = new();

    /// <summary>Pupils have no account record; the account's id is in their own row.</summary>
    public static string AccountId => Account.fields.Count > 0 ? Account.Id : Pupil.Account;
    public static string Country => IsPupil ? Pupil.Country : Account["country"] ?? "";

    // ---- the kind of user

    /// <summary>The number of the <see cref="AccountType"/>, as requests carry it; empty while nobody is signed in.</summary>
    public static string TypeNumber { get; set; } = "";
    public static AccountType? Type => int.TryParse(TypeNumber, NumberText.Culture, out var type) ? (AccountType)type : null;

    /// <summary>A pupil of a school, or a child of a family.</summary>
    public static bool IsPupil => Type is AccountType.Child or AccountType.Pupil;
    public static bool IsSchoolPupil => Type == AccountType.Pupil;
    public static bool IsTeacher => Type is AccountType.Teacher or AccountType.Supervisor;

    /// <summary>Parents collect points for the child whose home they have opened.</summary>
    public static bool CollectsPoints => IsPupil || Type == AccountType.Family && !IsOnTour;

    /// <summary>Staff tries out the program: it gets in during maintenance and with any version, and sees the tools for questions.</summary>
    public static bool IsStaff => ChecksQuestions || ChecksContent;
    public static bool ChecksQuestions { get; set; }
    public static bool ChecksContent { get; set; }

    /// <summary>The account belongs to somebody who signs in through an external service.</summary>
    public static bool HasNoPassword => Account["password"] is NoPassword.OfFacebook or NoPassword.OfApple;

    /// <summary>The user can sign in through Facebook, with or without a password here.</summary>
    public static bool HasFacebook { get; set; }

    // ---- the school of a teacher, supervisor or administrator

    public static string SchoolId { get; set; } = "";
    public static string SchoolName { get; set; } = "";
    public static string SchoolLogo { get; set; } = "";

    // ---- who practises

    /// <summary>What the server told about the pupil who is signed in, or whose home the family has opened.</summary>
    public static ReplyRows PupilRows { get; set; } = [];

    /// <summary>Has empty columns while there is no pupil.</summary>
    public static PupilRow Pupil => new(PupilRows.FirstOrDefault([]));

    /// <summary>The pupil to whom results belong.</summary>
    public static string PupilId { get; set; } = "";

    /// <summary>The pupil's own grade, or the one whose lessons the user has chosen to see.</summary>
    public static string Grade { get; set; } = "";

    /// <summary>A family has opened the home of one of its children.</summary>
    public static bool IsAtChildsHome
    {
        get;
        set
        {
            if (field != value)
                SwitchCount++;
            field = value;
        }
    }

    /// <summary>Parents look at the lessons themselves, and their results belong to no child.</summary>
    public static bool IsOnTour { get; set; }

    /// <summary>Grows with each sign-in, and whenever a family opens a child's home or leaves it (see <see cref="PerUser{T}"/>).</summary>
    internal static int SwitchCount { get; private set; }

    /// <summary>Clears everything, so that nothing of one user reaches the next.</summary>
    public static void Forget()
    {
        SwitchCount++;
        Account.fields.Clear();
        PupilRows = [];
        TypeNumber = SchoolId = SchoolName = SchoolLogo = PupilId = Grade = "";
        ChecksQuestions = ChecksContent = IsAtChildsHome = IsOnTour = HasFacebook = false;
        SchoolsFeaturesSettings.SetDefaults();
    }
}
