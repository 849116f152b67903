global using Field = (string Name, string? Value);
global using ReplyRows = System.Collections.Generic.List<System.Collections.Generic.List<string>>;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// One exchange with the server: posts fields to an endpoint, reads the reply and tells the caller one message.
/// A message that contains "error", in any letter case, is a failure; screens test for nothing else. Nothing is tried again here:
/// that is for the user to decide (see <see cref="ErrorProvider"/>).
/// <code>new Request(QuestionEndpoints.OfUnit, ("unitid", unit)) { Base = phpScriptsLocation }.Rows(results, callback, "Loaded.");</code>
/// </summary>
public sealed class Request(Endpoint endpoint, params Field[] fields)
{
    readonly List<KeyValuePair<string, string>> sent = [.. fields.Select(field => KeyValuePair.Create(field.Name, Sent(endpoint, field)))];

    /// <summary>Where the scripts lie, if not at the usual place.</summary>
    public string? Base { get; init; }

    /// <summary>What the log says before the request.</summary>
    public string Opening { get; init; } = "";

    /// <summary>When the connection fails, the message names the fault instead of the (mostly empty) reply.</summary>
    public bool NamesFault { get; init; }

    /// <summary>Some scripts' rows are read without their empty fields, so that later ones move up.</summary>
    public bool DropsEmptyFields { get; init; }

    /// <summary>Makes the message of a failure from its kind and text, where it isn't "error: " and the text.</summary>
    public Func<Failure, string, string>? OnFailure { get; init; }
    public bool IsDownload { get; init; }

    /// <summary>The same request with another value.</summary>
    internal Request With(Field changed) =>
        new(endpoint, [.. fields.Select(field => field.Name == changed.Name ? changed : field)]) { Base = Base, OnFailure = OnFailure };

    /// <summary>By this number the server recognises a request that it has had before (see <see cref="Press"/>).</summary>
    string number = "";

    public enum Failure
    {
        Connection,
        Server,
    }

    const string NoSession = "error: " + Reasons.NotSignedIn;

    /// <summary>Fills the caller's list with the reply's rows. A failure leaves it as it was.</summary>
    public void Rows(ReplyRows results, Action<string>? callback, string success)
    {
        if (results == null)
        {
            Note(LogLevel.Warning, "Parameter 'results' must be initialized before calling this function so that we can write on it.");
            return;
        }
        Read(callback, reply =>
        {
            Split(reply, results, DropsEmptyFields);
            return success;
        });
    }

    internal static void Split(string reply, ReplyRows results, bool dropEmptyFields = false)
    {
        var dropped = dropEmptyFields ? StringSplitOptions.RemoveEmptyEntries : StringSplitOptions.None;
        results.Clear();
        foreach (var row in reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries))
            results.Add([.. row.Replace(Separators.Joiner, "").Split(Separators.Field, dropped)]);
    }

    /// <summary>Does something on the server, which confirms it with "success".</summary>
    public void Do(Command command, Action<string>? callback, Func<string, string>? refusal = null) => Read(callback, reply =>
        {
            var done = Says(reply, "success");
            Note(done ? LogLevel.Message : LogLevel.Warning, $"{(done ? command.Done : command.RefusedNote)}\n{reply}");
            return done ? command.Done : refusal?.Invoke(reply) ?? command.Refused;
        });

    /// <summary>Hands the reply on as it came.</summary>
    public void Text(Action<string>? callback) => Read(callback, reply => reply);

    /// <summary>The general form: makes the caller's message from a reply that is no failure.</summary>
    public void Read(Action<string>? callback, Func<string, string> read)
    {
        var place = Base ?? AS_Credentials.phpScriptsLocation;
        var press = Press.Current;
        if (endpoint.IsDoneOnce)
            number = press.NextNumber(sent);
        if (place != "")
        {
            OnHost(message => press.GoOn(() => callback?.Invoke(message)), tell => Steps(place, read, tell));
            return;
        }
        Note(LogLevel.Error, "PHP Scripts Location not set..! Please load the Setup scene located in ../AccountSystem/Setup/");
        Refuse(Failed(Failure.Connection, "PHP Scripts Location unknown"), callback);
    }

    /// <summary>Reports a failure without sending a request: in the next frame, because a callback never runs inside the call that asked.</summary>
    public static void Refuse(string message, Action<string>? callback)
    {
        OnHost(callback, Soon);
        IEnumerable<Wait> Soon(Action<string> tell)
        {
            yield return Wait.Frame;
            tell(message);
        }
    }

    static void OnHost(Action<string>? callback, Func<Action<string>, IEnumerable<Wait>> steps)
    {
        var host = AS_CoroutineCaller.Create();
        host.Run(steps(Tell));

        void Tell(string message)
        {
            AS_Methods.Destroy(host);
            callback?.Invoke(message);
        }
    }

    IEnumerable<Wait> Steps(string place, Func<string, string> read, Action<string> tell)
    {
        if (Opening != "")
            Note(LogLevel.Message, Opening);
        var switchCount = SignedIn.SwitchCount;
        var exchange = Send(place);
        yield return Wait.For(exchange);
        if (exchange.Result.Body == NoSession && Session.SignInAt(place) is { } signIn)
        {
            // a session that ended on the server must not cost a pupil the practice that is being sent
            yield return Wait.For(exchange = signIn.Send(place));
            Session.Keep(exchange.Result, place, signIn);
            // the password has been changed elsewhere: lists that ask every few seconds would use up the tries of whoever types the new one
            if (exchange.Result.Body == AS_Login.WrongPassword)
                Session.SignInAgainWith(null);
            if (exchange.Result.IsSuccess)
                yield return Wait.For(exchange = Send(place));
        }
        if (switchCount == SignedIn.SwitchCount) // a reply that comes after the user has changed is dropped
            tell(MessageOf(exchange.Result, place, read));
    }

    Task<HttpReply> Send(string place)
    {
        var address = $"{place}/{endpoint.Name}.php?&requiredForMobile={Chance.Integer(0, int.MaxValue)}";
        Note(LogLevel.Message, "Awaiting response from: " + address);
        return IsDownload ? Http.Get(address) : Http.Post(address, sent, Headers(place));
    }

    /// <summary>The server's scripts decode most fields a second time, so these are escaped twice.</summary>
    static string Sent(Endpoint endpoint, Field field) =>
        endpoint.IsEscapedTwice(field.Name) ? Escape(field.Value ?? "") : field.Value ?? "";

    static string Escape(string text)
    {
        const string reserved = "!\"#$%&'+,/:;<=>?@[\\]^`{|}";
        var result = new StringBuilder();
        foreach (var b in Encoding.UTF8.GetBytes(text))
            if (b == ' ')
                result.Append('+');
            else if (b is < 32 or > 126 || reserved.Contains((char)b))
                result.Append('%').Append(b.ToString("x2"));
            else
                result.Append((char)b);
        return result.ToString();
    }

    /// <summary>The language is sent because the server has some names in both.</summary>
    IEnumerable<KeyValuePair<string, string>> Headers(string place) =>
        [
            new("Accept-Language", Language.IsArabic ? "ar" : "en"),
            new(Separators.ComputerHeader, ThisComputer.Proof),
            new(Separators.NumberHeader, number),
            .. Session.HeaderFor(place),
        ];

    string MessageOf(HttpReply reply, string place, Func<string, string> read)
    {
        if (!reply.IsSuccess)
        {
            var fault = reply.Error != "" ? reply.Error : $"HTTP {reply.Status}";
            Note(LogLevel.Error, "WWW Error:\n" + fault);
            return Failed(Failure.Connection, NamesFault ? fault : reply.Body);
        }
        // networks that want a sign-in first, and proxies, answer with HTML pages of their own
        var body = reply.Body.TrimStart().StartsWith('<') ? "error page: " + reply.Body : reply.Body;
        if (AS_ErrorHandling.IsAnError(body))
        {
            Note(LogLevel.Error, "PHP/MySQL Error:\n" + body);
            if (body == NoSession)
                Session.Lose(place);
            return Failed(Failure.Server, body);
        }
        Session.Keep(reply, place, this);
        try
        {
            return read(body);
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            // a reply that was cut off or isn't ours must reach the user as a failure, not leave the screen waiting
            Log.Error($"The reply of {endpoint.Name} could not be read.", e);
            return Failed(Failure.Server, "unreadable reply");
        }
    }

    string Failed(Failure kind, string text) => OnFailure?.Invoke(kind, text) ?? "error: " + text;

    internal static bool Says(string reply, string word) => reply.Contains(word, StringComparison.OrdinalIgnoreCase);

    void Note(LogLevel level, string text) => AS_Methods.Log(endpoint.Name, level, text);
}
