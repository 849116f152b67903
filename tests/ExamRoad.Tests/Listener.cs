/*
 * Passes a program's requests on to the real server and counts them, so that a test can break the
 * connection at a chosen script. The constructor opens a local address and starts Serve, which
 * hands each request to Pass. Pass notes the script's name, then answers "success" itself,
 * forwards the request and drops the answer, or forwards both. Tests switch between these through
 * HeldBack and Unanswered while it runs.
 */
using System.Collections.Concurrent;
using System.Net;

namespace Vantoq.Program.Tests;

/// <summary>Stands between program and server, and can answer a script's requests in the server's place.</summary>
sealed class Listener : IDisposable
{
    readonly HttpListener listener;
    readonly HttpClient client = new();
    readonly string server;

    public string Address { get; }
    public string HeldBack { get; set; } = "";

    /// <summary>The server does what this script asks, and its answers are lost on the way.</summary>
    public string Unanswered { get; set; } = "";
    readonly ConcurrentQueue<string> heard = [];

    public int TimesHeard(Endpoint endpoint) => heard.Count(script => script == endpoint.Name);

    public Listener(string server)
    {
        this.server = server.TrimEnd('/');
        listener = TinyServer.Listen(out var address);
        Address = address.TrimEnd('/');
        Task.Run(Serve);
    }

    async Task Serve()
    {
        while (listener.IsListening)
            try
            {
                // Not awaited, so a slow answer to one request doesn't hold up the next. This is
                // also why the names go into a concurrent queue.
                _ = Pass(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                // Dispose closes the listener while this loop waits for a request. The wait then
                // throws, and that ends the loop.
                return;
            }
    }

    async Task Pass(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        // The path "/getdbinfo.php" becomes "getdbinfo", so HeldBack and Unanswered must be set
        // without the ending.
        var script = Path.GetFileNameWithoutExtension(request.Url!.AbsolutePath);
        heard.Enqueue(script);
        if (script == HeldBack)
        {
            response.Close("success"u8.ToArray(), willBlock: true);
            return;
        }
        using var body = new MemoryStream();
        await request.InputStream.CopyToAsync(body);
        using var onward = new HttpRequestMessage(new(request.HttpMethod), server + request.Url.PathAndQuery)
        {
            Content = new ByteArrayContent(body.ToArray()),
        };
        // The three names left out belong to a single connection, and HttpClient sets them anew.
        // Headers such as Content-Type are refused by the request and go to its content instead.
        foreach (var name in request.Headers.AllKeys.Except(["Host", "Content-Length", "Connection"]))
            if (!onward.Headers.TryAddWithoutValidation(name!, request.Headers[name]))
                onward.Content.Headers.TryAddWithoutValidation(name!, request.Headers[name]);
        using var answer = await client.SendAsync(onward);
        // Checked only after the server has answered, so its work is done although the program
        // sees a broken connection.
        if (script == Unanswered)
        {
            response.Abort();
            return;
        }
        response.StatusCode = (int)answer.StatusCode;
        if (answer.Headers.TryGetValues(Separators.SessionHeader, out var session))
            response.Headers[Separators.SessionHeader] = session.First();
        response.Close(await answer.Content.ReadAsByteArrayAsync(), willBlock: true);
    }

    public void Dispose()
    {
        listener.Close();
        client.Dispose();
    }
}
