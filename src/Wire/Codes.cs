namespace Vantoq.Wire;

public enum AccountType
{
    Family = 1,

    /// <summary>A child of a family, who practises at home.</summary>
    Child,

    /// <summary>A pupil of a school.</summary>
    Pupil,
    Teacher,
    Supervisor,
    Administrator,

    /// <summary>An administrator who can see all of the school's data, but can't change them.</summary>
    AdministratorWithoutAdding,
}

/// <summary>The external services through which families can sign in without a password.</summary>
public enum LoginProvider
{
    Facebook = 1,
    Apple,
}

/// <summary>
/// The texts that the server sends instead of a password for accounts without one, whose owners sign in only through Facebook or Apple.
/// </summary>
public static class PasswordPlaceholders
{
    public const string Facebook = "FBUSER",
        Apple = "oAuthUSER";
}

/// <summary>The text that leaderboards show instead of a name that the reader may not see.</summary>
public static class HiddenName
{
    public const string Placeholder = "–";
}

public enum PracticeType
{
    Lesson = 1,
    Revision,
    Exam,
    QuestionCheck,
    Preparation,
}

public enum PublishState
{
    Hidden = -1,
    ComingSoon = 0,
    Published = 1,
}

/// <summary>The difficulty of a question, and also the level of mastery that a pupil has reached.</summary>
public enum Mastery
{
    Basic = 1,
    Partial,
    Full,
    Advanced,
}

public enum ExamStatus
{
    Active = 1,
    Stopped,
    Draft,
}
