using System.Diagnostics;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>Takes requests in, and answers them. Whoever sends more than others, or more slowly, only waits for himself.</summary>
sealed class RequestHandler(SchoolState school, Action<string> log)
{
    /// <summary>Programs have given up by then.</summary>
    static readonly TimeSpan longest = TimeSpan.FromSeconds(30);

    /// <summary>Those who share an address, and aren't signed in, share this many places.</summary>
    const int AnonymousConcurrency = 16;
    readonly FairQueues queues = new();
    readonly AccountQueues queuesOfSessions = new(school);

    /// <summary>Every reply is a text with status 200: callers lose the text of any other.</summary>
    public async Task Answer(HttpContext http)
    {
        var name = (string)http.Request.RouteValues["script"]!;
        var failure = await Try(http, name, cancellation => AnswerInTurn(http, Script.Find(name), cancellation)).ConfigureAwait(false);
        if (failure != null)
            await Send(http, "error: " + failure, http.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>Runs the work. Returns the error for the client, or null if there is none or nobody waits for it any more.</summary>
    public async Task<string?> Try(HttpContext http, string name, Func<CancellationToken, Task> work)
    {
        using var cancellation = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted);
        cancellation.CancelAfter(longest);
        try
        {
            await work(cancellation.Token).ConfigureAwait(false);
            return null;
        }
        catch (Refusal refusal)
        {
            return refusal.Message;
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidDataException or BadHttpRequestException)
        {
            return "not understood";
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
            http.Abort(); // nobody waits any more
            return null;
        }
        catch (Exception e)
        {
            log($"{name}: {e}");
            return e is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL } ? Reasons.DiskIsFull : Reasons.ServerFailed;
        }
    }

    async Task AnswerInTurn(HttpContext http, Script script, CancellationToken cancellation)
    {
        var sender = Sender.Of(http, SchoolServer.BasePath);
        var queue = await queuesOfSessions.Of(sender).ConfigureAwait(false);
        // a session that has ended: the program signs in anew once it reads that
        var refusal = sender.Token == "" ? Reasons.TooMuch : Reasons.NotSignedIn;
        // without a session the body is read before the request gets a place: a slow one would keep out all who share the address
        var body = queue == null ? await Body.Read(http, Body.Small, cancellation, refusal).ConfigureAwait(false) : null;

        using var turn = await queues
            .Enter(queue?.Name ?? sender.ClientAddress, queue?.Concurrency ?? AnonymousConcurrency, cancellation)
            .ConfigureAwait(false);
        if (queue != null && !school.Limits.TakesFrom(queue, Body.Length(http), school.Now()))
            throw new Refusal($"{Reasons.TooMuch}, {Reasons.Later}");
        var isLarge = queue != null && Body.Length(http) > Body.Small;
        using var room = isLarge ? await queues.Enter(queue!.Shared("large bodies"), 64, cancellation).ConfigureAwait(false) : null;
        body ??= await Body.Read(http, Body.Large, cancellation).ConfigureAwait(false);
        await Send(http, await Work(http, script, body, sender, queue, cancellation).ConfigureAwait(false), cancellation)
            .ConfigureAwait(false);
    }

    /// <summary>A place for a request of somebody who isn't signed in.</summary>
    public Task<IDisposable> EnterAnonymously(HttpContext http, CancellationToken cancellation) =>
        queues.Enter(Sender.ClientAddressOf(http), AnonymousConcurrency, cancellation);

    /// <summary>
    /// Long requests, and those of an account that has kept the server busy, share a few places, so that others' short requests fit in between. All families
    /// together take up at most half of the connections that read.
    /// </summary>
    async Task<string> Work(
        HttpContext http,
        Script script,
        MemoryStream body,
        Sender sender,
        AccountQueue? queue,
        CancellationToken cancellation
    )
    {
        var isLong = queue != null && (body.Length > Body.Small || !school.Limits.Busy.LetsThrough(queue.Name, school.Now(), amount: 0));
        using var turn =
            isLong ? await queues.Enter(queue!.Shared("long work"), 2, cancellation).ConfigureAwait(false)
            : queue?.Families != null
                ? await queues.Enter(queue.Shared("work"), ConnectionPool.MostReaders / 2, cancellation).ConfigureAwait(false)
            : null;
        return await Run(http, script, body, sender, queue?.Name, cancellation).ConfigureAwait(false);
    }

    async Task<string> Run(
        HttpContext http,
        Script script,
        MemoryStream body,
        Sender sender,
        string? account,
        CancellationToken cancellation
    )
    {
        var form = await Body.Form(body).ConfigureAwait(false);
        var (reply, asked) = await school.Do(script.Endpoint.Writes, AnswerTimed, cancellation).ConfigureAwait(false);
        if (asked.NewSession is { } session)
            http.Response.Headers[Separators.SessionHeader] = session;
        foreach (var email in asked.Emails)
            school.Mailing!.Post(email);
        if (asked.Caller is { } caller && Sessions.IsLastUseOld(caller, asked.Now))
            await school.Do(writes: true, db => Sessions.SaveLastUse(db, sender.Token, asked.Now)).ConfigureAwait(false);
        return reply;

        (string Reply, Request Asked) AnswerTimed(Database db, RequestPasswords passwords)
        {
            var request = new Request(school, db, script, form, sender, passwords);
            // only the script's own time counts for the account: on a busy computer everybody waits long before it
            var start = Stopwatch.GetTimestamp();
            try
            {
                return (IdempotentReplies.Once(request, script.Endpoint, () => Answer(script, request)), request);
            }
            finally
            {
                if (account != null)
                    school.Limits.Busy.LetsThrough(account, request.Now, (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }
    }

    static string Answer(Script script, Request request)
    {
        script.Who.Check(request);
        return script.Answer(request).ToString();
    }

    static Task Send(HttpContext http, string reply, CancellationToken cancellation)
    {
        http.Response.ContentType = "text/plain; charset=utf-8";
        return http.Response.WriteAsync(reply, cancellation);
    }
}
