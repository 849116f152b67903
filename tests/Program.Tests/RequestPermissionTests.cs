namespace Vantoq.Program.Tests;

/// <summary>Sends each of the program's requests to the real server, as a pupil, a parent, a teacher and an administrator.</summary>
public sealed class RequestPermissionTests
{
    /// <summary>Scripts that the server refuses to everybody in this test, because nobody has begun the exam that the request names.</summary>
    static readonly string[] alwaysRefused = ["generaledit"];

    /// <summary>Scripts that are called last, because they delete the people to whom the other requests refer.</summary>
    static readonly string[] sentLast = ["deletestudent", "deletAccount"];

    [Fact]
    public async Task The_server_understands_every_request_and_allows_it_to_somebody()
    {
        List<(string Script, string Reply)> refusals = [];
        HashSet<string> sentScripts = [],
            allowedScripts = [];
        void CollectRefusal(LogLevel level, string logLine)
        {
            if (logLine.Split(": PHP/MySQL Error:\n") is [var script, var reply])
                refusals.Add((script, reply));
        }
        Log.OnWrite += CollectRefusal;
        try
        {
            foreach (var (username, pupilName) in new[] { ("salma", "salma"), ("ali", "noor"), ("huda", "salma"), ("admin", "salma") })
            {
                await using var school = await School.Open(questionStaff: "huda");
                school.SignIn(pupilName);
                var pupilId = CurrentUser.Pupil.Id;
                string IdOf(string username) =>
                    school.SendRequest(callback => AS_MySQLFieldMethods.TryToLogin(username, "1234", "", callback)).Split('!')[0];
                var teacherId = IdOf("huda");
                var accountId = IdOf(username);
                var account = new AS_AccountInfo();
                school.SendRequest(callback => AS_MySQLFieldMethods.TryToDownload(account, int.Parse(accountId), callback));
                CurrentUser.PupilReply =
                [
                    [pupilId, accountId],
                ];
                var operations = Operation.CreateAll(account, pupilId, teacherId, schoolId: "1");
                foreach (var (script, _, call) in operations.OrderBy(operation => Array.IndexOf(sentLast, operation.Script)))
                {
                    school.SendRequest(call);
                    sentScripts.Add(script);
                    if (refusals.LastOrDefault() != (script, "error: not allowed"))
                        allowedScripts.Add(script);
                }
            }
        }
        finally
        {
            Log.OnWrite -= CollectRefusal;
        }

        string[] misunderstandings = ["is no ", "not understood", "the server failed", "error: session"];
        Assert.DoesNotContain(refusals, refusal => misunderstandings.Any(refusal.Reply.Contains));
        Assert.Equal(alwaysRefused, sentScripts.Except(allowedScripts));
    }
}
