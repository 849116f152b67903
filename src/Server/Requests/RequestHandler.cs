using System.Diagnostics;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>Answers requests. Its queues keep a client that sends many or slow requests from delaying others.</summary>
sealed class RequestHandler(SchoolState school, Action<string> log)
{
    /// <summary>How long a request may take, with all its waiting. Programs don't wait longer than this.</summary>
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(30);

    /// <summary>How many requests without a session run at once for one network address.</summary>
    const int AnonymousConcurrency = 16;
    readonly FairQueues queues = new();
    readonly AccountQueueCache accountQueues = new(school);

    /// <summary>Answers a request. Errors are also sent with status 200, since programs take any other status for a failed connection.</summary>
    public async Task HandleRequest(HttpContext http)
    {
        var scriptName = (string)http.Request.RouteValues["script"]!;
        var failure = await RunAndGetError(http, scriptName, cancellation => ReadAndAnswer(http, Script.Find(scriptName), cancellation))
            .ConfigureAwait(false);
        if (failure != null)
            await Send(http, "error: " + failure, http.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>Runs an action. Returns the error for the client, or null if there is none or the client no longer waits.</summary>
    public async Task<string?> RunAndGetError(HttpContext http, string requestName, Func<CancellationToken, Task> action)
    {
        using var cancellation = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted);
        cancellation.CancelAfter(timeout);
        try
        {
            await action(cancellation.Token).ConfigureAwait(false);
            return null;
        }
        catch (RequestRefusedException refusal)
        {
            return refusal.Message;
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidDataException or BadHttpRequestException)
        {
            return "not understood";
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
            http.Abort(); // closes the connection, since the client no longer waits
            return null;
        }
        catch (Exception e)
        {
            log($"{requestName}: {e}");
            return e is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL }
                ? RefusalReasons.DiskIsFull
                : RefusalReasons.ServerFailed;
        }
    }

    async Task ReadAndAnswer(HttpContext http, Script script, CancellationToken cancellation)
    {
        var metadata = RequestMetadata.FromHttp(http, SchoolServer.BasePath);
        var queue = await accountQueues.Find(metadata).ConfigureAwait(false);
        // a program whose session has ended gets the error "not signed in" even for a body that is too large, so that it signs in again
        var tooLargeError = metadata.SessionToken == "" ? RefusalReasons.TooMuchText : RefusalReasons.NotSignedIn;
        // without a session, the body is read before the request takes a place in the queue: a slow upload would block all others from the same
        // network address
        var body =
            queue == null
                ? await RequestBody.Read(http, RequestBody.MaxSmallBytes, cancellation, tooLargeError).ConfigureAwait(false)
                : null;

        using var queuePlace = await queues
            .Enter(queue?.Name ?? metadata.ClientAddress, queue?.Concurrency ?? AnonymousConcurrency, cancellation)
            .ConfigureAwait(false);
        if (queue != null && !school.Limits.TryAcceptBytes(queue, RequestBody.AnnouncedLengthOf(http), school.Now()))
            throw new RequestRefusedException($"{RefusalReasons.TooMuchText}, {RefusalReasons.TryAgainLater}");
        var isLarge = queue != null && RequestBody.AnnouncedLengthOf(http) > RequestBody.MaxSmallBytes;
        using var largeBodyPlace = isLarge
            ? await queues.Enter(queue!.QueueNameFor("large bodies"), 64, cancellation).ConfigureAwait(false)
            : null;
        body ??= await RequestBody.Read(http, RequestBody.MaxBytes, cancellation).ConfigureAwait(false);
        await Send(http, await AnswerWhenFree(http, script, body, metadata, queue, cancellation).ConfigureAwait(false), cancellation)
            .ConfigureAwait(false);
    }

    /// <summary>Waits for a place in the queue in which requests without a session wait. Each network address has such a queue.</summary>
    public Task<IDisposable> EnterAnonymousQueue(HttpContext http, CancellationToken cancellation) =>
        queues.Enter(RequestMetadata.ClientAddressOf(http), AnonymousConcurrency, cancellation);

    /// <summary>
    /// Answers a request as soon as its queue allows. Long requests, and requests of accounts that have kept the server busy, wait in a queue of
    /// their own, so that short requests don't wait for them. The short requests of all families use at most half of the connections that read.
    /// </summary>
    async Task<string> AnswerWhenFree(
        HttpContext http,
        Script script,
        MemoryStream body,
        RequestMetadata metadata,
        AccountQueue? queue,
        CancellationToken cancellation
    )
    {
        // the amount 0 counts nothing, and only asks whether the limit is reached
        var isLong =
            queue != null
            && (body.Length > RequestBody.MaxSmallBytes || !school.Limits.WorkMilliseconds.TryAcquire(queue.Name, school.Now(), amount: 0));
        using var workQueuePlace =
            isLong ? await queues.Enter(queue!.QueueNameFor("long work"), 2, cancellation).ConfigureAwait(false)
            : queue?.FamilyQueueName != null
                ? await queues.Enter(queue.QueueNameFor("work"), ConnectionPool.MaxReaders / 2, cancellation).ConfigureAwait(false)
            : null;
        return await RunScript(http, script, body, metadata, queue?.Name, cancellation).ConfigureAwait(false);
    }

    async Task<string> RunScript(
        HttpContext http,
        Script script,
        MemoryStream body,
        RequestMetadata metadata,
        string? queueName,
        CancellationToken cancellation
    )
    {
        var form = await RequestBody.ParseForm(body).ConfigureAwait(false);
        var (reply, answeredRequest) = await school
            .UseDatabase(script.Endpoint.Writes, AnswerAndMeasure, cancellation)
            .ConfigureAwait(false);
        if (answeredRequest.NewSessionToken is { } sessionToken)
            http.Response.Headers[Separators.SessionHeader] = sessionToken;
        foreach (var email in answeredRequest.Emails)
            school.Mailing!.Enqueue(email);
        if (answeredRequest.Caller is { } caller && Sessions.IsLastUseOld(caller, answeredRequest.Now))
            await school
                .UseDatabase(writes: true, db => Sessions.SaveLastUse(db, metadata.SessionToken, answeredRequest.Now))
                .ConfigureAwait(false);
        return reply;

        (string Reply, Request Request) AnswerAndMeasure(Database db, RequestPasswords passwords)
        {
            var request = new Request(school, db, script, form, metadata, passwords);
            // only the script's own running time counts for the account, not the time that the request has waited before
            var start = Stopwatch.GetTimestamp();
            try
            {
                return (IdempotentReplies.GetOrCreate(request, script.Endpoint, () => CheckAccessAndAnswer(script, request)), request);
            }
            finally
            {
                if (queueName != null)
                    school.Limits.WorkMilliseconds.TryAcquire(
                        queueName,
                        request.Now,
                        (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds
                    );
            }
        }
    }

    static string CheckAccessAndAnswer(Script script, Request request)
    {
        script.AccessRule.Enforce(request);
        return script.Answer(request).ToString();
    }

    static Task Send(HttpContext http, string reply, CancellationToken cancellation)
    {
        http.Response.ContentType = "text/plain; charset=utf-8";
        return http.Response.WriteAsync(reply, cancellation);
    }
}
