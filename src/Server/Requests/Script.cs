namespace Vantoq.Server;

/// <summary>A script: the endpoint at which it is called, who may call it, and the method that answers.</summary>
sealed record Script(Endpoint Endpoint, AccessRule AccessRule, Func<Request, Reply> Answer)
{
    static readonly Dictionary<string, Script> scriptsByName = new Script[][]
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

    public static IReadOnlyCollection<Script> All => scriptsByName.Values;

    public static Script Find(string name) =>
        scriptsByName.GetValueOrDefault(name) ?? throw new RequestRefusedException(RefusalReasons.NotAvailable);
}

/// <summary>Thrown to refuse a request. The program receives the text after "error: ", and the request's changes are undone.</summary>
sealed class RequestRefusedException(string reason) : Exception(reason);
