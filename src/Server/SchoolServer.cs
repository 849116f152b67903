using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Vantoq.Server;

/// <summary>
/// Answers the program's requests from a database of its own. It listens on this machine only, unless it runs by itself for a whole school.
/// Set the keys of <see cref="AesEncryption"/> first: passwords are stored in the form in which they travel.
/// </summary>
public sealed class SchoolServer : IAsyncDisposable
{
    public const string BasePath = "/school/app";
    /// <summary>A long exam with all its answers takes some hundred thousand bytes.</summary>
    const int LargestBody = 2 << 20;

    readonly WebApplication web;
    readonly SchoolState school;
    readonly Action<string> log;
    readonly string files;

    /// <summary>The base address of all scripts, for programs on this computer.</summary>
    public string Address { get; private set; } = "";

    /// <summary>What was found damaged at the start: the key of the text that tells people, and where it lies now.</summary>
    public (string TextKey, string File)? SetAside { get; private init; }

    /// <param name="dataFolder">Where the database lies; a new one is filled with the demonstration school.</param>
    /// <param name="contentFolder">The program's content, with the curriculum and the demonstration school.</param>
    /// <param name="port">0 takes a free one.</param>
    /// <param name="log">Hears of failures, never of what people wrote.</param>
    /// <param name="now">The clock; tests set it.</param>
    /// <param name="hosting">For a server that runs by itself.</param>
    public static async Task<SchoolServer> Start(string dataFolder, string contentFolder, int port = 0, Action<string>? log = null, Func<DateTime>? now = null, Hosting? hosting = null)
    {
        hosting ??= new();
        var hears = log ?? (_ => { });
        log = text => Tell(hears, text);
        var files = Path.Combine(contentFolder, "school", "files");
        var file = new SchoolFile(dataFolder, contentFolder, log, now ??= () => DateTime.Now, hosting);
        var school = new SchoolState(new(file.Open()), files, now, new(hosting.QuestionStaff), log);
        var server = new SchoolServer(school, files, hosting, port, log) { SetAside = file.SetAside };
        try { await server.web.StartAsync().ConfigureAwait(false); }
        catch (Exception e)
        {
            await server.DisposeAsync().ConfigureAwait(false);
            if (e is SocketException) throw new IOException($"The server can't listen at {hosting.Address}, port {port}. {e.Message}.", e);
            throw;
        }
        server.Address = server.web.Urls.First() + BasePath;
        return server;
    }

    SchoolServer(SchoolState school, string files, Hosting hosting, int port, Action<string> log)
    {
        (this.school, this.files, this.log) = (school, files, log);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(hosting.Address, port, listening => { if (hosting.Encryption is { } encryption) listening.UseHttps(encryption); });
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = null;
        });
        builder.Services.AddRoutingCore();
        // the program that hosts this server answers the system's signals itself
        builder.Services.AddSingleton<IHostLifetime, HostedElsewhere>();
        web = builder.Build();
        web.MapMethods(BasePath + "/{script}.php", ["GET", "POST"], (RequestDelegate)Answer);
        web.MapGet(BasePath + "/files/{name}", (RequestDelegate)SendFile);
    }

    /// <summary>A log that can't be written, on a full disk say, must not cost a reply.</summary>
    static void Tell(Action<string> hears, string text)
    {
        try { hears(text); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Every reply is a text with status 200: callers lose the text of any other.</summary>
    async Task Answer(HttpContext http)
    {
        var name = (string)http.Request.RouteValues["script"]!;
        string reply;
        try
        {
            var script = Script.Find(name);
            reply = await Run(http, script, await ReadForm(http).ConfigureAwait(false)).ConfigureAwait(false);
        }
        catch (Refusal refusal)
        {
            reply = "error: " + refusal.Message;
            if (!school.Refusals.LetsThrough($"{http.Connection.RemoteIpAddress}", school.Now())) await Task.Delay(1000, http.RequestAborted).ConfigureAwait(false);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidDataException or BadHttpRequestException) { reply = "error: not understood"; }
        catch (Exception e) when (!http.RequestAborted.IsCancellationRequested)
        {
            log($"{name}: {e}");
            reply = "error: the server failed";
        }
        http.Response.ContentType = "text/plain; charset=utf-8";
        await http.Response.WriteAsync(reply).ConfigureAwait(false);
    }

    async Task<string> Run(HttpContext http, Script script, IFormCollection? form)
    {
        var sender = Sender.Of(http, BasePath);
        var (reply, asked) = await school.Do(script.Form.Writes, db =>
        {
            var request = new Request(school, db, script, form, sender);
            if (!script.Who(request)) throw new Refusal(request.Caller == null ? "session" : "not allowed");
            return (script.Answer(request).ToString(), request);
        }).ConfigureAwait(false);
        if (asked.NewSession is { } session) http.Response.Headers[Separators.SessionHeader] = session;
        if (asked.Caller is { } caller && Sessions.IsToBeNoted(caller, asked.Now))
            await school.Do(writes: true, db => Sessions.Note(db, sender.Token, asked.Now)).ConfigureAwait(false);
        return reply;
    }

    /// <summary>A body that is too large is read to its end and dropped, or the sender would never see the answer.</summary>
    static async Task<IFormCollection?> ReadForm(HttpContext http)
    {
        if (http.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true) return null;
        var body = new MemoryStream();
        var buffer = new byte[81920];
        long length = 0;
        for (int read; (read = await http.Request.Body.ReadAsync(buffer, http.RequestAborted).ConfigureAwait(false)) > 0; length += read)
        {
            if (length > 32 * LargestBody) http.Abort();
            if (length + read <= LargestBody) body.Write(buffer, 0, read);
        }
        if (length > LargestBody) throw new Refusal("too much text");
        body.Position = 0;
        http.Request.Body = body;
        return await http.Request.ReadFormAsync(new FormOptions { ValueCountLimit = 100, ValueLengthLimit = LargestBody }).ConfigureAwait(false);
    }

    async Task SendFile(HttpContext http)
    {
        var name = (string)http.Request.RouteValues["name"]!;
        var file = Path.Combine(files, name);
        if (Path.GetFileName(name) != name || name.StartsWith('.') || !File.Exists(file)) http.Response.StatusCode = StatusCodes.Status404NotFound;
        else await http.Response.SendFileAsync(file).ConfigureAwait(false);
    }

    public async ValueTask DisposeAsync()
    {
        await web.StopAsync().ConfigureAwait(false);
        await web.DisposeAsync().ConfigureAwait(false);
        school.Dispose();
    }

    sealed class HostedElsewhere : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
