/*
 * Stands in for the server's address, so that a test can break the traffic at a chosen script. A
 * background loop accepts requests and starts a handler for each, which records the script's name
 * and then answers the request itself, forwards it and passes the reply back, or forwards it and
 * drops the reply. Tests can switch the two script names while the proxy runs, and a request is
 * judged by the names set when its handler compares them.
 */
using System.Collections.Concurrent;
using System.Net;

namespace Vantoq.Program.Tests;

/// <summary>A proxy between the program and the server, which can keep a script's requests from the server, or lose the server's replies.</summary>
sealed class InterceptingProxy : IDisposable
{
    readonly HttpListener listener;
    readonly HttpClient client = new();
    readonly string serverAddress;

    public string Address { get; }

    /// <summary>The name of a script whose requests don't reach the server: the proxy answers them itself, with "success".</summary>
    public string InterceptedScript { get; set; } = "";

    /// <summary>The name of a script whose requests the server carries out, but whose replies are lost.</summary>
    public string ScriptWithLostReplies { get; set; } = "";
    /// <summary>
    /// Handlers can add names at the same time as a test counts them, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> receivedScripts = [];

    /// <summary>
    /// Intercepted requests and those with lost replies count too, because the name is recorded
    /// before either is handled.
    /// </summary>
    public int CountRequests(Endpoint endpoint) => receivedScripts.Count(script => script == endpoint.Name);

    public InterceptingProxy(string server)
    {
        // PathAndQuery begins with a slash, so one kept here would be doubled.
        this.serverAddress = server.TrimEnd('/');
        listener = FakeServer.Listen(out var proxyAddress);
        Address = proxyAddress.TrimEnd('/');
        Task.Run(AcceptRequests);
    }

    async Task AcceptRequests()
    {
        while (listener.IsListening)
            try
            {
                // The handler isn't awaited, so a slow reply doesn't hold up the next request.
                _ = HandleRequest(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
    }

    async Task HandleRequest(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        // "/a/save.php?x=1" gives "save".
        var script = Path.GetFileNameWithoutExtension(request.Url!.AbsolutePath);
        receivedScripts.Enqueue(script);
        if (script == InterceptedScript)
        {
            response.Close("success"u8.ToArray(), willBlock: true);
            return;
        }
        using var requestBody = new MemoryStream();
        await request.InputStream.CopyToAsync(requestBody);
        using var forwardedRequest = new HttpRequestMessage(new(request.HttpMethod), serverAddress + request.Url.PathAndQuery)
        {
            Content = new ByteArrayContent(requestBody.ToArray()),
        };
        // These three belong to a single connection or are set anew for the forwarded request.
        // Content headers such as Content-Type are refused by the request's own collection and go
        // to the content instead.
        foreach (var headerName in request.Headers.AllKeys.Except(["Host", "Content-Length", "Connection"]))
            if (!forwardedRequest.Headers.TryAddWithoutValidation(headerName!, request.Headers[headerName]))
                forwardedRequest.Content.Headers.TryAddWithoutValidation(headerName!, request.Headers[headerName]);
        using var serverReply = await client.SendAsync(forwardedRequest);
        if (script == ScriptWithLostReplies)
        {
            // The server has already replied by now, so its work is done when the program sees the
            // connection break.
            response.Abort();
            return;
        }
        response.StatusCode = (int)serverReply.StatusCode;
        if (serverReply.Headers.TryGetValues(Separators.SessionHeader, out var session))
            response.Headers[Separators.SessionHeader] = session.First();
        response.Close(await serverReply.Content.ReadAsByteArrayAsync(), willBlock: true);
    }

    public void Dispose()
    {
        // Makes the pending GetContextAsync throw, which ends the accepting loop.
        listener.Close();
        client.Dispose();
    }
}
