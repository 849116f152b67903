namespace Vantoq.Program.Tests;

/// <summary>Program and server understand each other: every request of the program, sent to the real server by all kinds of people.</summary>
public sealed class OperationRoadTests
{
    /// <summary>The server refuses these to everybody here, because nobody has begun the exam in the request.</summary>
    static readonly string[] forNobody = ["generaledit"];

    /// <summary>These come last, because they delete the people whom the other requests are about.</summary>
    static readonly string[] last = ["deletestudent", "deletAccount"];

    [Fact]
    public async Task The_server_understands_every_operation()
    {
        List<(string Script, string Reply)> refusals = [];
        HashSet<string> asked = [],
            allowed = [];
        void Hear(LogLevel level, string line)
        {
            if (line.Split(": PHP/MySQL Error:\n") is [var script, var reply])
                refusals.Add((script, reply));
        }
        Log.Written += Hear;
        try
        {
            foreach (var (name, about) in new[] { ("salma", "salma"), ("ali", "noor"), ("huda", "salma"), ("admin", "salma") })
            {
                await using var school = await School.Open(questionStaff: "huda");
                school.SignIn(about);
                var pupil = SignedIn.Pupil.Id;
                string IdOf(string username) =>
                    school.Ask(callback => AS_MySQLFieldMethods.TryToLogin(username, "1234", "", callback)).Split('!')[0];
                var teacher = IdOf("huda");
                var account = IdOf(name);
                var me = new AS_AccountInfo();
                school.Ask(callback => AS_MySQLFieldMethods.TryToDownload(me, int.Parse(account), callback));
                SignedIn.PupilRows =
                [
                    [pupil, account],
                ];
                var operations = Operation.All(me, pupil, teacher, school: "1");
                foreach (var (script, _, call) in operations.OrderBy(operation => Array.IndexOf(last, operation.Script)))
                {
                    school.Ask(call);
                    asked.Add(script);
                    if (refusals.LastOrDefault() != (script, "error: not allowed"))
                        allowed.Add(script);
                }
            }
        }
        finally
        {
            Log.Written -= Hear;
        }

        string[] misunderstandings = ["is no ", "not understood", "the server failed", "error: session"];
        Assert.DoesNotContain(refusals, refusal => misunderstandings.Any(refusal.Reply.Contains));
        Assert.Equal(forNobody, asked.Except(allowed));
    }
}
