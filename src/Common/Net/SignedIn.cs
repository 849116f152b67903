namespace Vantoq.Common;

/// <summary>Who uses the program, and for whom. Everybody asks here; signing in fills it, and signing out clears it whole.</summary>
public static class SignedIn
{
    /// <summary>It has no fields while nobody is signed in, and for pupils, who have no account record.</summary>
    public static AS_AccountInfo Account { get; } = new();

    /// <summary>Pupils' id of an account stands in their own row.</summary>
    public static string AccountId => Account.fields.Count > 0 ? Account.Id : Pupil.Account;
    public static string Country => IsPupil ? Pupil.Country : Account["country"] ?? "";

    // ---- what they are

    /// <summary>The number of the <see cref="AccountType"/>, as requests carry it; empty while nobody is signed in.</summary>
    public static string TypeNumber { get; set; } = "";
    public static AccountType? Type => int.TryParse(TypeNumber, NumberText.Culture, out var type) ? (AccountType)type : null;

    /// <summary>At a school or in a family.</summary>
    public static bool IsPupil => Type is AccountType.Child or AccountType.Pupil;
    public static bool IsSchoolPupil => Type == AccountType.Pupil;
    public static bool IsTeacher => Type is AccountType.Teacher or AccountType.Supervisor;

    /// <summary>Parents do for the child whose home they have opened.</summary>
    public static bool CollectsPoints => IsPupil || Type == AccountType.Family && !IsOnTour;

    /// <summary>They try out the program: they go past the gate of versions and maintenance, and see the tools for questions.</summary>
    public static bool IsStaff => ChecksQuestions || ChecksContent;
    public static bool ChecksQuestions { get; set; }
    public static bool ChecksContent { get; set; }

    /// <summary>They come through another service.</summary>
    public static bool HasNoPassword => Account["password"] is NoPassword.OfFacebook or NoPassword.OfApple;

    /// <summary>Also those who have a password can come through it.</summary>
    public static bool HasFacebook { get; set; }

    // ---- the school of a teacher, supervisor or administrator

    public static string SchoolId { get; set; } = "";
    public static string SchoolName { get; set; } = "";
    public static string SchoolLogo { get; set; } = "";

    // ---- who practises

    /// <summary>What the server told about the pupil who is signed in, or whose home the family has opened.</summary>
    public static ReplyRows PupilRows { get; set; } = [];

    /// <summary>With empty columns while there is none.</summary>
    public static PupilRow Pupil => new(PupilRows.FirstOrDefault([]));

    /// <summary>To whom results belong.</summary>
    public static string PupilId { get; set; } = "";

    /// <summary>The pupil's own, or the one whose lessons somebody has chosen to see.</summary>
    public static string Grade { get; set; } = "";

    /// <summary>A family has opened the home of one of its children.</summary>
    public static bool IsAtChildsHome
    {
        get;
        set
        {
            if (field != value)
                Turn++;
            field = value;
        }
    }

    /// <summary>Parents look around; what they practise is nobody's result.</summary>
    public static bool IsOnTour { get; set; }

    /// <summary>Another one begins with each sign-in, and whenever a family opens a child's home or leaves it (see <see cref="OfUser{T}"/>).</summary>
    internal static int Turn { get; private set; }

    /// <summary>Nothing of one user may reach the next.</summary>
    public static void Forget()
    {
        Turn++;
        Account.fields.Clear();
        PupilRows = [];
        TypeNumber = SchoolId = SchoolName = SchoolLogo = PupilId = Grade = "";
        ChecksQuestions = ChecksContent = IsAtChildsHome = IsOnTour = HasFacebook = false;
        SchoolsFeaturesSettings.SetDefaults();
    }
}
