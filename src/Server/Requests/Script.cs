namespace Vantoq.Server;

/// <summary>One operation of the program: the form that it sends, who may send it, and what answers.</summary>
sealed record Script(Form Form, Rule Who, Func<Request, Reply> Answer)
{
    static readonly Dictionary<string, Script> all = new Script[][]
    {
        SignIn.Scripts,
        OutsideSignIn.Scripts,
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
        Notices.Scripts,
        Notes.Scripts,
        Tools.Scripts,
        GeneralReads.Scripts,
        GeneralWrites.Scripts,
    }
        .SelectMany(area => area)
        .ToDictionary(script => script.Form.Name);

    public static IReadOnlyCollection<Script> All => all.Values;

    public static Script Find(string name) => all.GetValueOrDefault(name) ?? throw new Refusal(Reasons.NotAvailable);
}

/// <summary>A request that isn't answered. The text reaches the program behind "error: ", and nothing was changed.</summary>
sealed class Refusal(string reason) : Exception(reason);
