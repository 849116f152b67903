namespace Vantoq.Server;

/// <summary>What the server does at an endpoint: who may call it, and what answers.</summary>
sealed record Script(Endpoint Endpoint, AccessRule Who, Func<Request, Reply> Answer)
{
    static readonly Dictionary<string, Script> all = new Script[][]
    {
        SignIn.Scripts,
        ProviderSignIn.Scripts,
        Accounts.Scripts,
        Pupils.Scripts,
        Administration.Scripts,
        Curriculum.Scripts,
        Questions.Scripts,
        Practices.Scripts,
        Levels.Scripts,
        Leaderboards.Scripts,
        Events.Scripts,
        Exams.Scripts,
        ExamQuestions.Scripts,
        ExamsOfPupils.Scripts,
        ExamReports.Scripts,
        TeachersReports.Scripts,
        LessonReports.Scripts,
        PupilDashboard.Scripts,
        SchoolDashboard.Scripts,
        Notifications.Scripts,
        SupportMessages.Scripts,
        Tools.Scripts,
        GeneralReads.Scripts,
        GeneralWrites.Scripts,
    }
        .SelectMany(area => area)
        .ToDictionary(script => script.Endpoint.Name);

    public static IReadOnlyCollection<Script> All => all.Values;

    public static Script Find(string name) => all.GetValueOrDefault(name) ?? throw new Refusal(Reasons.NotAvailable);
}

/// <summary>A request that isn't answered. The text reaches the program behind "error: ", and nothing was changed.</summary>
sealed class Refusal(string reason) : Exception(reason);
