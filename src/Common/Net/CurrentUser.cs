namespace Vantoq.Common;

/// <summary>The user who is signed in, and the pupil who practises. Signing in sets these values, and signing out clears them.</summary>
public static class CurrentUser
{
    /// <summary>
    /// The user's account record. It has no fields while nobody is signed in, and none for pupils, whose data is in <see cref="Pupil"/>.
    /// </summary>
    public static AS_AccountInfo Account { get; } = new();

    /// <summary>The id of the user's account. Pupils have no account record, so their id comes from <see cref="Pupil"/>.</summary>
    public static string AccountId => Account.fields.Count > 0 ? Account.Id : Pupil.AccountId;
    public static string Country => IsPupil ? Pupil.Country : Account["country"] ?? "";

    // ---- account type and rights

    /// <summary>The number of the user's <see cref="AccountType"/> as text, for requests; empty while nobody is signed in.</summary>
    public static string AccountTypeNumber { get; set; } = "";
    public static AccountType? Type => int.TryParse(AccountTypeNumber, NumberText.Culture, out var type) ? (AccountType)type : null;

    /// <summary>Whether the user is a pupil of a school or a child of a family.</summary>
    public static bool IsPupil => Type is AccountType.Child or AccountType.Pupil;
    public static bool IsSchoolPupil => Type == AccountType.Pupil;
    public static bool IsTeacher => Type is AccountType.Teacher or AccountType.Supervisor;

    /// <summary>Whether practices earn points. Parents can earn points for the child whose home screen they have opened.</summary>
    public static bool CanCollectPoints => IsPupil || Type == AccountType.Family && !IsBrowsingLessons;

    /// <summary>
    /// Whether the user belongs to the people who maintain questions and texts. They can sign in during maintenance and with any version of the
    /// program, and they have the tools for questions.
    /// </summary>
    public static bool IsStaff => ChecksQuestions || ChecksContent;

    /// <summary>Whether the user checks questions. In this user's practices, all questions of a lesson are asked, also unpublished ones.</summary>
    public static bool ChecksQuestions { get; set; }

    /// <summary>Whether the user is in the settings' list of people who check texts and pictures.</summary>
    public static bool ChecksContent { get; set; }

    /// <summary>Whether the account has no password, because its owner signs in only through Facebook or Apple.</summary>
    public static bool HasNoPassword => Account["password"] is PasswordPlaceholders.Facebook or PasswordPlaceholders.Apple;

    /// <summary>Whether the user can sign in through Facebook. The account can have a password, too.</summary>
    public static bool HasFacebookLogin { get; set; }

    // ---- the school of a teacher, supervisor or administrator

    public static string SchoolId { get; set; } = "";
    public static string SchoolName { get; set; } = "";
    public static string SchoolLogo { get; set; } = "";

    // ---- the pupil who practises

    /// <summary>
    /// The data of the pupil who is signed in, or of the child whose home screen the parents have opened. The first row is a <see cref="PupilRow"/>.
    /// </summary>
    public static ReplyRows PupilReply { get; set; } = [];

    /// <summary>The pupil who practises. If no pupil practises, all columns of this row are empty.</summary>
    public static PupilRow Pupil => new(PupilReply.FirstOrDefault([]));

    /// <summary>The id of the account for which results are saved: that of the pupil who practises or, if no pupil does, the user's own.</summary>
    public static string PupilId { get; set; } = "";

    /// <summary>The grade whose lessons are shown: the grade of the pupil who practises. If no pupil practises, the user chooses the grade.</summary>
    public static string Grade { get; set; } = "";

    /// <summary>Whether parents have opened the home screen of one of their children.</summary>
    public static bool IsViewingChild
    {
        get;
        set
        {
            if (field != value)
                SwitchCount++;
            field = value;
        }
    }

    /// <summary>Whether parents are looking at lessons for themselves, so that results belong to no child.</summary>
    public static bool IsBrowsingLessons { get; set; }

    /// <summary>
    /// A counter that increases when the user changes, and when parents open or leave a child's home screen. <see cref="PerUser{T}"/> resets its
    /// value when the counter has changed.
    /// </summary>
    internal static int SwitchCount { get; private set; }

    /// <summary>Clears all values when a user signs out, so that the next user doesn't see them.</summary>
    public static void Clear()
    {
        SwitchCount++;
        Account.fields.Clear();
        PupilReply = [];
        AccountTypeNumber = SchoolId = SchoolName = SchoolLogo = PupilId = Grade = "";
        ChecksQuestions = ChecksContent = IsViewingChild = IsBrowsingLessons = HasFacebookLogin = false;
        SchoolsFeaturesSettings.SetDefaults();
    }
}
