global using ReplyRows = System.Collections.Generic.List<System.Collections.Generic.List<string>>;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantoq.Tests;

/// <summary>A server that gives the replies that a test chooses, and records the program's requests.</summary>
sealed class FakeServer : IDisposable
{
    readonly HttpListener listener;
    readonly List<ReceivedRequest> requests = [];
    public string Address { get; }

    /// <summary>Returns the reply to a request for a script. If it is null, the server never answers.</summary>
    public Func<string, string?> Reply { get; set; } = _ => "";

    /// <summary>The content of a file that the server sends instead of each text; null if it sends texts.</summary>
    public byte[]? ReplyBytes { get; set; }

    /// <summary>Whether the server sends only half of each reply and then closes the connection.</summary>
    public bool HangsUpHalfway { get; set; }
    public int StatusCode { get; set; } = 200;
    public string NewSessionToken { get; set; } = "";

    public record ReceivedRequest(string Script, string Query, string Body, string? SessionToken)
    {
        /// <summary>The posted fields in their order, decoded as the scripts do it, such as "id=7&amp;token°=t+".</summary>
        /// <param name="expectedFields">Fields marked with "°" here are URL-decoded once, the others twice.</param>
        public string DecodeFields(string expectedFields) =>
            string.Join(
                "&",
                Body.Split('&', StringSplitOptions.RemoveEmptyEntries)
                    .Select(pair =>
                    {
                        var (name, value) = (pair.Split('=')[0], WebUtility.UrlDecode(pair.Split('=')[1]));
                        return expectedFields.Split('&').Any(field => field.StartsWith(name + "°="))
                            ? $"{name}°={value}"
                            : $"{name}={WebUtility.UrlDecode(value)}";
                    })
            );
    }

    /// <summary>The requests so far. This is a copy, because more requests can arrive at any time.</summary>
    public IReadOnlyList<ReceivedRequest> Requests
    {
        get
        {
            lock (requests)
                return [.. requests];
        }
    }

    public void ClearRequests()
    {
        lock (requests)
            requests.Clear();
    }

    public FakeServer()
    {
        listener = Listen(out var address);
        Address = address + "school/app";
        Task.Run(Serve);
    }

    /// <summary>Starts a listener on a free port. Tries again if another program takes the port first.</summary>
    public static HttpListener Listen(out string address, int attempts = 10)
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        var listener = new HttpListener { Prefixes = { address } };
        try
        {
            listener.Start();
            return listener;
        }
        catch (HttpListenerException) when (attempts > 1)
        {
            return Listen(out address, attempts - 1);
        }
    }

    async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            var request = context.Request;
            using var reader = new StreamReader(request.InputStream);
            var script = Path.GetFileNameWithoutExtension(request.Url!.AbsolutePath);
            lock (requests)
                requests.Add(new(script, request.Url.Query, reader.ReadToEnd(), request.Headers["X-Session"]));
            if (Reply(script) is not { } text)
                continue; // this request is never answered
            var body = ReplyBytes ?? Encoding.UTF8.GetBytes(text);
            var response = context.Response;
            (response.StatusCode, response.ContentLength64) = (StatusCode, body.Length);
            if (NewSessionToken != "")
                response.Headers["X-Session"] = NewSessionToken;
            response.OutputStream.Write(body, 0, HangsUpHalfway ? body.Length / 2 : body.Length);
            if (HangsUpHalfway)
            {
                response.OutputStream.Flush();
                response.Abort();
            }
            else
                response.Close();
        }
    }

    public void Dispose() => listener.Close();
}

/// <summary>The base class of tests that send requests to a fake server. As in the program, callbacks run in the frames of a stage.</summary>
public abstract class NetTest : IDisposable
{
    private protected readonly FakeServer server = new();
    protected readonly Stage stage = new();
    protected readonly AS_AccountInfo me = new()
    {
        fields =
        [
            new("id", "3"),
            new("username", "ali"),
            new("password", "c+=="),
            new("email", "a@b.jo"),
            new("displayname", "Ali"),
            new("internalpass", ""),
            new("avatar", "2"),
            new("phonenumber", "07"),
            new("country", "1"),
            new("isactive", "1"),
        ],
    };
    protected static readonly Endpoint AnyEndpoint = new("any");
    protected readonly ReplyRows rows =
    [
        ["old"],
    ];

    protected NetTest()
    {
        Preferences.Reset();
        CurrentUser.Clear(); // an earlier test may have signed somebody in
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        AS_Credentials.phpScriptsLocation = server.Address;
        stage.ShowScene(new SceneObject("Scene"));
    }

    public virtual void Dispose()
    {
        server.Dispose();
        Http.RequestTimeout = TimeSpan.FromSeconds(20);
    }

    /// <summary>Sends a request, waits for the reply, and returns what the request's callback gets.</summary>
    protected string SendRequest(Action<Action<string>> request)
    {
        string? reply = null;
        request(text => reply = text);
        Assert.Null(reply); // the callback must not run during the call itself
        stage.WaitUntil(() => reply != null);
        return reply!;
    }
}
