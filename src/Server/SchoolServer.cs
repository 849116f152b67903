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
/// The school's server, which answers programs from a database of its own. By default, only programs on this computer can reach it. Set the keys of
/// <see cref="AesEncryption"/> first, since programs send passwords encrypted with them.
/// </summary>
public sealed class SchoolServer : IAsyncDisposable
{
    public const string BasePath = "/school/app";

    readonly WebApplication webApplication;
    readonly SchoolState school;

    /// <summary>The base address of all scripts, for programs on this computer.</summary>
    public string Address { get; private set; } = "";

    /// <summary>
    /// If data was found damaged at the start: the key of the text that tells the user, and the path of the file that this text names.
    /// </summary>
    public (string TextKey, string File)? DamageNotice { get; private init; }

    /// <param name="dataFolder">The folder of the database. If there is none, it is created, by default with the demonstration school.</param>
    /// <param name="contentFolder">The folder with the program's content, such as the curriculum and the demonstration school.</param>
    /// <param name="port">The port to listen at; 0 for any free one.</param>
    /// <param name="log">Called with messages for the log, mostly about failures. They never contain what people have written.</param>
    /// <param name="getTime">Returns the current time; tests replace it.</param>
    /// <param name="options">The options of a stand-alone server; null for a server inside a program.</param>
    public static async Task<SchoolServer> Start(
        string dataFolder,
        string contentFolder,
        int port = 0,
        Action<string>? log = null,
        Func<DateTime>? getTime = null,
        ServerOptions? options = null
    )
    {
        options ??= new();
        var writeLog = log ?? (_ => { });
        log = text => LogSafely(writeLog, text);
        RequireFreePort(options.ListenAddress, port);
        var files = new SchoolFiles(
            Path.Combine(contentFolder, "school", "files"),
            LessonArchives.FolderIn(dataFolder),
            options.Profile.LogoFile
        );
        var database = new SchoolDatabase(dataFolder, contentFolder, log, getTime ??= () => SchoolClock.Now, options);
        var mailTexts = new MailTexts(new SchoolContent(Path.Combine(contentFolder, "school"), "").MailTexts);
        var connections = new ConnectionPool(database.Open());
        var school = new SchoolState(
            connections,
            files,
            new(Path.Combine(contentFolder, "school", "solutions")),
            new(LessonArchives.FolderIn(dataFolder), log),
            options.Profile,
            getTime,
            new(options.QuestionStaff),
            log,
            options.Mail is { } mailSettings ? new(mailSettings, mailTexts, log) : null
        )
        {
            LoginProviders = new(options.LoginProviders),
        };
        var server = new SchoolServer(school, mailTexts, options, port, log) { DamageNotice = database.DamageNotice };
        try
        {
            await server.webApplication.StartAsync().ConfigureAwait(false);
        }
        catch
        {
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
        server.Address = server.webApplication.Urls.First() + BasePath;
        if (school.Mailing is { ServerUrl: "" } mailing)
            mailing.ServerUrl = server.Address;
        return server;
    }

    /// <summary>
    /// Throws if the port is in use. This is checked before the database is opened, since a newer server would migrate it while an older one is
    /// still running.
    /// </summary>
    static void RequireFreePort(IPAddress address, int port)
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

    SchoolServer(SchoolState school, MailTexts mailTexts, ServerOptions options, int port, Action<string> log)
    {
        this.school = school;
        var connectionLimit = new ConnectionLimit(maxPerAddress: 1000);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Listen(options.ListenAddress, port, ConfigureListener);
                kestrel.AddServerHeader = false;
                // RequestBody limits the size instead: it reads a body that is too large to its end, so that the client gets the error
                kestrel.Limits.MaxRequestBodySize = null;
                kestrel.Limits.MaxRequestBufferSize = RequestBody.MaxSmallBytes;
            })
            .UseSockets(sockets => sockets.MaxReadBufferSize = RequestBody.MaxSmallBytes);
        builder.Services.AddRoutingCore();
        // keeps the web server from reacting to Ctrl+C and other signals: the program around this server decides when to stop
        builder.Services.AddSingleton<IHostLifetime, ExternalHostLifetime>();
        webApplication = builder.Build();
        var requestHandler = new RequestHandler(school, log);
        webApplication.MapMethods(BasePath + "/{script}.php", ["GET", "POST"], (RequestDelegate)requestHandler.HandleRequest);
        webApplication.MapMethods(
            LinkPages.Route,
            ["GET", "POST"],
            (RequestDelegate)new LinkPages(school, requestHandler, mailTexts).HandleRequest
        );
        new LoginProviderPages(school, requestHandler, mailTexts, log).MapRoutes(webApplication);
        webApplication.MapGet(BasePath + "/files/{name}", (RequestDelegate)SendFile);

        void ConfigureListener(ListenOptions listenOptions)
        {
            listenOptions.Protocols = HttpProtocols.Http1; // over HTTP/2, one connection could send many large bodies at once
            listenOptions.Use(next => connection => connectionLimit.Handle(connection, next));
            if (options.HttpsOptions is { } httpsOptions)
                listenOptions.UseHttps(httpsOptions);
        }
    }

    /// <summary>Writes to the log. If that fails, such as on a full disk, requests are still answered.</summary>
    static void LogSafely(Action<string> writeLog, string text)
    {
        try
        {
            writeLog(text);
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

    /// <summary>
    /// Stops the server on another thread. A closing program blocks its own thread until the server has stopped, so stopping mustn't need that
    /// thread.
    /// </summary>
    public ValueTask DisposeAsync() => new(Task.Run(StopServer));

    async Task StopServer()
    {
        await webApplication.StopAsync().ConfigureAwait(false);
        await webApplication.DisposeAsync().ConfigureAwait(false);
        if (school.Mailing is { } mailing)
            await mailing.DisposeAsync().ConfigureAwait(false);
        school.Dispose();
    }

    sealed class ExternalHostLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
