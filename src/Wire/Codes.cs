namespace Vantoq.Wire;

public enum AccountType
{
    Family = 1,
    Child,
    Pupil,
    Teacher,
    Supervisor,
    Administrator,
    AdministratorWithoutAdding,
}

/// <summary>The services through which families can sign in without a password.</summary>
public enum LoginProvider
{
    Facebook = 1,
    Apple,
}

/// <summary>What an account's record says in place of a password, if its owner signs in only through Facebook or Apple.</summary>
public static class NoPassword
{
    public const string OfFacebook = "FBUSER",
        OfApple = "oAuthUSER";
}

/// <summary>What boards say in place of a name that isn't for their reader.</summary>
public static class NoName
{
    public const string ForReader = "–";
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

/// <summary>How hard a question is, and how far a pupil has come.</summary>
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
