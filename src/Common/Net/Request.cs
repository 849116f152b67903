global using Field = (string Name, string? Value);
global using ReplyRows = System.Collections.Generic.List<System.Collections.Generic.List<string>>;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Sends a request to the server, reads the reply, and calls the callback with a message. If the message contains "error", in upper or lower case,
/// the request has failed. A request is repeated automatically only after the session has expired; otherwise the user decides whether to repeat it
/// (see <see cref="ErrorProvider"/>).
/// <code>new Request(QuestionEndpoints.QuestionsOfUnit, ("unitid", unit)).ReadRows(results, callback, "Loaded.");</code>
/// </summary>
public sealed class Request(Endpoint endpoint, params Field[] fields)
{
    readonly List<KeyValuePair<string, string>> encodedFields =
    [
        .. fields.Select(field => KeyValuePair.Create(field.Name, EncodeValue(endpoint, field))),
    ];

    /// <summary>The base address of the server's scripts; null for the usual server.</summary>
    public string? BaseAddress { get; init; }

    /// <summary>A message for the log, written before the request is sent.</summary>
    public string StartMessage { get; init; } = "";

    /// <summary>
    /// Whether the message for a failed connection contains the connection's error. If not, the message contains the reply, which is mostly empty.
    /// </summary>
    public bool ReportsConnectionError { get; init; }

    /// <summary>Whether empty fields are removed from the reply's rows, so that later fields have lower indices.</summary>
    public bool DropsEmptyFields { get; init; }

    /// <summary>
    /// Creates the message for a failed request from the kind of failure and its text. Null for the usual message, "error: " and the text.
    /// </summary>
    public Func<FailureKind, string, string>? FormatFailure { get; init; }
    public bool UsesGetMethod { get; init; }

    /// <summary>A copy of a sign-in request in which one field has another value. It has only the settings that sign-in requests have.</summary>
    internal Request WithField(Field newField) =>
        new(endpoint, [.. fields.Select(field => field.Name == newField.Name ? newField : field)])
        {
            BaseAddress = BaseAddress,
            FormatFailure = FormatFailure,
        };

    /// <summary>
    /// An id by which the server recognises a repeated request, so that it doesn't execute the request twice (<see cref="UserAction"/>).
    /// </summary>
    string requestId = "";

    public enum FailureKind
    {
        Connection,
        Server,
    }

    const string SessionExpiredReply = "error: " + RefusalReasons.NotSignedIn;

    /// <summary>
    /// Sends the request and replaces the content of <paramref name="results"/> by the reply's rows. A failed request leaves the list unchanged.
    /// </summary>
    public void ReadRows(ReplyRows results, Action<string>? callback, string successMessage)
    {
        if (results == null)
        {
            WriteLog(LogLevel.Warning, "Parameter 'results' must be initialized before calling this function so that we can write on it.");
            return;
        }
        ReadReply(callback, reply =>
        {
            SplitRows(reply, results, DropsEmptyFields);
            return successMessage;
        });
    }

    internal static void SplitRows(string reply, ReplyRows rows, bool dropEmptyFields = false)
    {
        var options = dropEmptyFields ? StringSplitOptions.RemoveEmptyEntries : StringSplitOptions.None;
        rows.Clear();
        foreach (var row in reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries))
            rows.Add([.. row.Replace(Separators.WordJoiner, "").Split(Separators.Field, options)]);
    }

    /// <summary>Sends a request that changes data. It has succeeded if the reply contains "success".</summary>
    public void Execute(ChangeMessages messages, Action<string>? callback, Func<string, string>? onRefusal = null) =>
        ReadReply(callback, reply =>
        {
            var isDone = ContainsIgnoringCase(reply, "success");
            WriteLog(isDone ? LogLevel.Message : LogLevel.Warning, $"{(isDone ? messages.Success : messages.RefusalLogText)}\n{reply}");
            return isDone ? messages.Success : onRefusal?.Invoke(reply) ?? messages.Refusal;
        });

    /// <summary>Sends the request and calls the callback with the unchanged reply.</summary>
    public void ReadText(Action<string>? callback) => ReadReply(callback, reply => reply);

    /// <summary>Sends the request. If it succeeds, <paramref name="readMessage"/> reads the reply and returns the message for the callback.</summary>
    public void ReadReply(Action<string>? callback, Func<string, string> readMessage)
    {
        var baseAddress = BaseAddress ?? AS_Credentials.phpScriptsLocation;
        var action = UserAction.Current;
        if (endpoint.RunsOnce)
            requestId = action.CreateRequestId(encodedFields);
        if (baseAddress != "")
        {
            RunCoroutine(
                message => action.Continue(() => callback?.Invoke(message)),
                report => SendAndReport(baseAddress, readMessage, report)
            );
            return;
        }
        WriteLog(LogLevel.Error, "PHP Scripts Location not set..! Please load the Setup scene located in ../AccountSystem/Setup/");
        ReportFailure(FailureMessage(FailureKind.Connection, "PHP Scripts Location unknown"), callback);
    }

    /// <summary>
    /// Reports an error without sending a request. The callback runs in the next frame, because the callback of a real request never runs immediately
    /// either.
    /// </summary>
    public static void ReportFailure(string message, Action<string>? callback)
    {
        RunCoroutine(callback, ReportNextFrame);
        IEnumerable<Wait> ReportNextFrame(Action<string> report)
        {
            yield return Wait.Frame;
            report(message);
        }
    }

    static void RunCoroutine(Action<string>? callback, Func<Action<string>, IEnumerable<Wait>> createCoroutine)
    {
        var coroutineOwner = AS_CoroutineCaller.Create();
        coroutineOwner.StartTask(createCoroutine(Report));

        void Report(string message)
        {
            AS_Methods.Destroy(coroutineOwner);
            callback?.Invoke(message);
        }
    }

    IEnumerable<Wait> SendAndReport(string baseAddress, Func<string, string> readMessage, Action<string> report)
    {
        if (StartMessage != "")
            WriteLog(LogLevel.Message, StartMessage);
        var switchCount = CurrentUser.SwitchCount;
        var replyTask = Send(baseAddress);
        yield return Wait.For(replyTask);
        if (replyTask.Result.Body == SessionExpiredReply && Session.SignInRequestFor(baseAddress) is { } signInRequest)
        {
            // the session has expired on the server: sign in again and repeat the request, so that a pupil's results aren't lost
            yield return Wait.For(replyTask = signInRequest.Send(baseAddress));
            Session.SaveToken(replyTask.Result, baseAddress, signInRequest);
            // the password was changed elsewhere; don't send the old one again, since the server limits wrong passwords
            if (replyTask.Result.Body == AS_Login.WrongPassword)
                Session.ReplaceSignInRequest(null);
            if (replyTask.Result.IsSuccess)
                yield return Wait.For(replyTask = Send(baseAddress));
        }
        if (switchCount == CurrentUser.SwitchCount) // replies for a former user are ignored
            report(ProcessReply(replyTask.Result, baseAddress, readMessage));
    }

    Task<HttpReply> Send(string baseAddress)
    {
        var address = $"{baseAddress}/{endpoint.Name}.php?&requiredForMobile={RandomSource.NextInteger(0, int.MaxValue)}";
        WriteLog(LogLevel.Message, "Awaiting response from: " + address);
        return UsesGetMethod ? Http.Get(address) : Http.Post(address, encodedFields, HeadersFor(baseAddress));
    }

    /// <summary>
    /// URL-encodes a field's value, because the server expects most fields encoded twice: here, and again when the form is sent. The endpoint names
    /// the exceptions.
    /// </summary>
    static string EncodeValue(Endpoint endpoint, Field field) =>
        endpoint.IsEncodedTwice(field.Name) ? Escape(field.Value ?? "") : field.Value ?? "";

    static string Escape(string text)
    {
        const string reservedCharacters = "!\"#$%&'+,/:;<=>?@[\\]^`{|}";
        var result = new StringBuilder();
        foreach (var byteValue in Encoding.UTF8.GetBytes(text))
            if (byteValue == ' ')
                result.Append('+');
            else if (byteValue is < 32 or > 126 || reservedCharacters.Contains((char)byteValue))
                result.Append('%').Append(byteValue.ToString("x2"));
            else
                result.Append((char)byteValue);
        return result.ToString();
    }

    /// <summary>The HTTP headers for a request. "Accept-Language" tells the server in which language to return names.</summary>
    IEnumerable<KeyValuePair<string, string>> HeadersFor(string baseAddress) =>
        [
            new("Accept-Language", Language.IsArabic ? "ar" : "en"),
            new(Separators.ComputerHeader, ComputerIdentity.Secret),
            new(Separators.RequestIdHeader, requestId),
            .. Session.HeaderFor(baseAddress),
        ];

    string ProcessReply(HttpReply reply, string baseAddress, Func<string, string> readMessage)
    {
        if (!reply.IsSuccess)
        {
            var error = reply.Error != "" ? reply.Error : $"HTTP {reply.Status}";
            WriteLog(LogLevel.Error, "WWW Error:\n" + error);
            return FailureMessage(FailureKind.Connection, ReportsConnectionError ? error : reply.Body);
        }
        // an HTML page comes from a proxy or from the login page of a public network, not from the server
        var body = reply.Body.TrimStart().StartsWith('<') ? "error page: " + reply.Body : reply.Body;
        if (AS_ErrorHandling.IsAnError(body))
        {
            WriteLog(LogLevel.Error, "PHP/MySQL Error:\n" + body);
            if (body == SessionExpiredReply)
                Session.MarkAsLost(baseAddress);
            return FailureMessage(FailureKind.Server, body);
        }
        Session.SaveToken(reply, baseAddress, this);
        try
        {
            return readMessage(body);
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            // the reply is incomplete or comes from another program; without a message the screen would wait forever
            Log.Error($"The reply of {endpoint.Name} could not be read.", e);
            return FailureMessage(FailureKind.Server, "unreadable reply");
        }
    }

    string FailureMessage(FailureKind kind, string text) => FormatFailure?.Invoke(kind, text) ?? "error: " + text;

    internal static bool ContainsIgnoringCase(string reply, string word) => reply.Contains(word, StringComparison.OrdinalIgnoreCase);

    void WriteLog(LogLevel level, string text) => AS_Methods.Log(endpoint.Name, level, text);
}
