using System.Diagnostics;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Sends requests to the school's server as the program does, and records how long the replies take.</summary>
sealed class ServerClient(string address, HttpClient http)
{
    static readonly HttpClient sharedHttp = new(new SocketsHttpHandler { MaxConnectionsPerServer = 200 });
    public readonly List<double> ResponseTimes = [];
    public string Id { get; private set; } = "";

    /// <summary>
    /// A number that rises with each practice result that this client sends. Each result contains it, because the server takes two equal results for
    /// one that was sent twice.
    /// </summary>
    public int SentResultCount { get; set; }
    public string Session { get; set; } = "";

    /// <summary>Signs in over connections that all clients share, so that opening connections hardly adds to the measured times.</summary>
    public static async Task<ServerClient> SignIn(string address, string userName)
    {
        var client = new ServerClient(address, sharedHttp);
        await client.SignIn(userName);
        return client;
    }

    public async Task SignIn(string userName) =>
        Id = (await SendTimed("checklogin", ("username", userName), ("passwordEncrypted", AesEncryption.Encrypt("1234")))).Split('!')[0];

    public async Task<string> SendTimed(string script, params (string Name, string Value)[] fields)
    {
        var start = Stopwatch.GetTimestamp();
        var reply = await Send(script, fields);
        ResponseTimes.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        return reply;
    }

    public async Task<string> Send(string script, params (string Name, string Value)[] fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{script}.php")
        {
            Content = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value))),
            Headers = { { Separators.SessionHeader, Session } },
        };
        using var reply = await http.SendAsync(request);
        if (reply.Headers.TryGetValues(Separators.SessionHeader, out var sessions))
            Session = sessions.Single();
        var body = await reply.Content.ReadAsStringAsync();
        return body.Contains("error") ? throw new InvalidOperationException($"{script}: {body}") : body;
    }

    public static List<string[]> ParseRows(string reply) => [.. reply.Split(Separators.Row).Select(row => row.Split(Separators.Field))];
}
