using System.Diagnostics;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Somebody who speaks to the school's server as the program does, and notes how long the answers take.</summary>
sealed class Visitor(string address, HttpClient http)
{
    static readonly HttpClient shared = new(new SocketsHttpHandler { MaxConnectionsPerServer = 200 });
    public readonly List<double> Waits = [];
    public string Id { get; private set; } = "";

    /// <summary>How many results were sent. Each gets different numbers, since the server takes equal results for one that was sent twice.</summary>
    public int Results { get; set; }
    public string Session { get; set; } = "";

    /// <summary>Signs in over connections that all visitors share, so that little of the measured time is the network's.</summary>
    public static async Task<Visitor> SignIn(string address, string name)
    {
        var visitor = new Visitor(address, shared);
        await visitor.SignIn(name);
        return visitor;
    }

    public async Task SignIn(string name) =>
        Id = (await Timed("checklogin", ("username", name), ("passwordEncrypted", AesEncryption.Encrypt("1234")))).Split('!')[0];

    public async Task<string> Timed(string script, params (string Name, string Value)[] fields)
    {
        var start = Stopwatch.GetTimestamp();
        var reply = await Ask(script, fields);
        Waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        return reply;
    }

    public async Task<string> Ask(string script, params (string Name, string Value)[] fields)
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

    public static List<string[]> Rows(string reply) => [.. reply.Split(Separators.Row).Select(row => row.Split(Separators.Field))];
}
