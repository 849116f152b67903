global using ReplyRows = System.Collections.Generic.List<System.Collections.Generic.List<string>>;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantoq.Tests;

/// <summary>Answers the program's requests as a test wants, and records them.</summary>
sealed class TinyServer : IDisposable
{
    readonly HttpListener listener;
    readonly List<Call> calls = [];
    public string Address { get; }
    public Func<string, string?> Reply { get; set; } = _ => "";

    /// <summary>Sent instead of a text, if set.</summary>
    public byte[]? File { get; set; }

    /// <summary>Sends only half of the reply and hangs up.</summary>
    public bool CutsOff { get; set; }
    public int Status { get; set; } = 200;
    public string NewSession { get; set; } = "";

    public record Call(string Script, string Query, string Body, string? Session)
    {
        /// <summary>"name=value" in order, as the scripts read them; "°" marks those that they decode once only.</summary>
        public string Fields(string expected) =>
            string.Join(
                "&",
                Body.Split('&', StringSplitOptions.RemoveEmptyEntries)
                    .Select(pair =>
                    {
                        var (name, value) = (pair.Split('=')[0], WebUtility.UrlDecode(pair.Split('=')[1]));
                        return expected.Split('&').Any(f => f.StartsWith(name + "°="))
                            ? $"{name}°={value}"
                            : $"{name}={WebUtility.UrlDecode(value)}";
                    })
            );
    }

    /// <summary>A copy of the requests so far, as more can arrive at any time.</summary>
    public IReadOnlyList<Call> Calls
    {
        get
        {
            lock (calls)
                return [.. calls];
        }
    }

    public void ForgetCalls()
    {
        lock (calls)
            calls.Clear();
    }

    public TinyServer()
    {
        listener = Listen(out var address);
        Address = address + "school/app";
        Task.Run(Serve);
    }

    /// <summary>Listens on a free port, which another program can take before the listener does.</summary>
    public static HttpListener Listen(out string address, int tries = 10)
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
        catch (HttpListenerException) when (tries > 1)
        {
            return Listen(out address, tries - 1);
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
            lock (calls)
                calls.Add(new(script, request.Url.Query, reader.ReadToEnd(), request.Headers["X-Session"]));
            if (Reply(script) is not { } text)
                continue; // this request is never answered
            var body = File ?? Encoding.UTF8.GetBytes(text);
            var response = context.Response;
            (response.StatusCode, response.ContentLength64) = (Status, body.Length);
            if (NewSession != "")
                response.Headers["X-Session"] = NewSession;
            response.OutputStream.Write(body, 0, CutsOff ? body.Length / 2 : body.Length);
            if (CutsOff)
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

/// <summary>A stage and a tiny server; requests run as in the program, frame by frame.</summary>
public abstract class NetTest : IDisposable
{
    private protected readonly TinyServer server = new();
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
        SignedIn.Forget(); // an earlier test may have signed somebody in
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        AS_Credentials.phpScriptsLocation = server.Address;
        stage.Show(new SceneObject("Scene"));
    }

    public virtual void Dispose()
    {
        server.Dispose();
        Http.RequestTimeout = TimeSpan.FromSeconds(20);
    }

    /// <summary>Sends a request, and returns what its callback gets.</summary>
    protected string Ask(Action<Action<string>> request)
    {
        string? message = null;
        request(text => message = text);
        Assert.Null(message); // the callback must not run during the call itself
        stage.Until(() => message != null);
        return message!;
    }
}
