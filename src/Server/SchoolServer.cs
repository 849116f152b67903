using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Vantoq.Server;

/// <summary>
/// Answers the program's requests from a database of its own. It listens on this machine only, unless it runs by itself for a whole school.
/// Set the keys of <see cref="AesEncryption"/> first: passwords travel under them. What is stored of one is its hash.
/// </summary>
public sealed class SchoolServer : IAsyncDisposable
{
    public const string BasePath = "/school/app";

    readonly WebApplication web;
    readonly SchoolState school;

    /// <summary>The base address of all scripts, for programs on this computer.</summary>
    public string Address { get; private set; } = "";

    /// <summary>What was found damaged at the start: the key of the text that tells people, and where it lies now.</summary>
    public (string TextKey, string File)? SetAside { get; private init; }

    /// <param name="dataFolder">Where the database lies; a new one is filled with the demonstration school.</param>
    /// <param name="contentFolder">The program's content, with the curriculum and the demonstration school.</param>
    /// <param name="port">0 takes a free one.</param>
    /// <param name="log">Called with each failure. The texts never hold what people wrote.</param>
    /// <param name="now">The clock; tests set it.</param>
    /// <param name="hosting">For a server that runs by itself.</param>
    public static async Task<SchoolServer> Start(
        string dataFolder,
        string contentFolder,
        int port = 0,
        Action<string>? log = null,
        Func<DateTime>? now = null,
        Hosting? hosting = null
    )
    {
        hosting ??= new();
        var hears = log ?? (_ => { });
        log = text => Tell(hears, text);
        NeedPort(hosting.Address, port);
        var files = new SchoolFiles(Path.Combine(contentFolder, "school", "files"), LessonArchives.In(dataFolder), hosting.Profile.Logo);
        var database = new SchoolDatabase(dataFolder, contentFolder, log, now ??= () => SchoolClock.Now, hosting);
        var words = new MailWords(new SchoolContent(Path.Combine(contentFolder, "school"), "").MailTexts);
        var connections = new ConnectionPool(database.Open());
        var school = new SchoolState(
            connections,
            files,
            new(Path.Combine(contentFolder, "school", "solutions")),
            new(LessonArchives.In(dataFolder), log),
            hosting.Profile,
            now,
            new(hosting.QuestionStaff),
            log,
            hosting.Mail is { } mail ? new(mail, words, log) : null
        )
        {
            LoginProviders = new(hosting.LoginProviders),
        };
        var server = new SchoolServer(school, words, hosting, port, log) { SetAside = database.SetAside };
        try
        {
            await server.web.StartAsync().ConfigureAwait(false);
        }
        catch
        {
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
        server.Address = server.web.Urls.First() + BasePath;
        if (school.Mailing is { Address: "" } mailing)
            mailing.Address = server.Address;
        return server;
    }

    /// <summary>Asked before the school is opened: a newer server would bring it up to date under an older one that still runs.</summary>
    static void NeedPort(IPAddress address, int port)
    {
        try
        {
            using var listener = new TcpListener(address, port);
            listener.Start();
        }
        catch (SocketException e)
        {
            var hint =
                e.SocketErrorCode == SocketError.AddressAlreadyInUse
                    ? " Perhaps the school's server runs already: end that one first."
                    : "";
            throw new IOException($"The server can't listen at {address}, port {port}. {e.Message}.{hint}", e);
        }
    }

    SchoolServer(SchoolState school, MailWords words, Hosting hosting, int port, Action<string> log)
    {
        this.school = school;
        var connectionLimit = new ConnectionLimit(most: 1000);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Listen(hosting.Address, port, Prepare);
                kestrel.AddServerHeader = false;
                kestrel.Limits.MaxRequestBodySize = null;
                kestrel.Limits.MaxRequestBufferSize = Body.Small;
            })
            .UseSockets(sockets => sockets.MaxReadBufferSize = Body.Small);
        builder.Services.AddRoutingCore();
        // the program that hosts this server answers the system's signals itself
        builder.Services.AddSingleton<IHostLifetime, HostedElsewhere>();
        web = builder.Build();
        var handler = new RequestHandler(school, log);
        web.MapMethods(BasePath + "/{script}.php", ["GET", "POST"], (RequestDelegate)handler.Answer);
        web.MapMethods(LinkPages.Route, ["GET", "POST"], (RequestDelegate)new LinkPages(school, handler, words).Answer);
        new LoginProviderPages(school, handler, words, log).Map(web);
        web.MapGet(BasePath + "/files/{name}", (RequestDelegate)SendFile);

        void Prepare(ListenOptions listening)
        {
            listening.Protocols = HttpProtocols.Http1; // HTTP/2 lets a single connection hold many large bodies
            listening.Use(next => connection => connectionLimit.Keep(connection, next));
            if (hosting.Encryption is { } encryption)
                listening.UseHttps(encryption);
        }
    }

    /// <summary>A log that can't be written, on a full disk say, must not cost a reply.</summary>
    static void Tell(Action<string> hears, string text)
    {
        try
        {
            hears(text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    async Task SendFile(HttpContext http)
    {
        if (school.Files.Find((string)http.Request.RouteValues["name"]!) is { } file)
            await http.Response.SendFileAsync(file).ConfigureAwait(false);
        else
            http.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    /// <summary>Away from the caller's thread: a closing window's thread waits for this, and the web server would wait for that thread.</summary>
    public ValueTask DisposeAsync() => new(Task.Run(Close));

    async Task Close()
    {
        await web.StopAsync().ConfigureAwait(false);
        await web.DisposeAsync().ConfigureAwait(false);
        if (school.Mailing is { } mailing)
            await mailing.DisposeAsync().ConfigureAwait(false);
        school.Dispose();
    }

    sealed class HostedElsewhere : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
