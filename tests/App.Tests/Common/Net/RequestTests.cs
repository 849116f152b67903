/*
 * Checks how Request turns replies into rows, texts or messages, and when it withholds a callback,
 * a password or a session token. The tests set the reply and status of the fake server first, then
 * send through SendRequest, which waits for the callback. Where a callback must not come, they
 * start the request directly and let time pass instead. The signed-in user and the session outlast
 * a single request, so the order of the steps within a test matters.
 */
namespace Vantoq.App.Tests;

public class RequestTests : NetTest
{
    const string Field = Separators.Field,
        Row = Separators.Row;

    /// <summary>
    /// Joins fields with commas and rows with slashes, so that empty fields stay visible in the
    /// result. A result of "old" means that the row which the list held before is still there.
    /// </summary>
    string ReadRows(string reply, bool dropsEmptyFields = false)
    {
        server.Reply = _ => reply;
        SendRequest(callback => new Request(AnyEndpoint) { DropsEmptyFields = dropsEmptyFields }.ReadRows(rows, callback, "Loaded."));
        return string.Join("/", rows.Select(row => string.Join(",", row)));
    }

    /// <summary>
    /// In the second case the empty rows at the start, middle and end vanish, while the empty
    /// fields stay: "a,,c/d,". A line break doesn't separate rows. The word "terror" contains
    /// "error", which is enough to make the reply a failure.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData(Row + "a" + Field + Field + "c" + Row + Row + "d" + Field + Row, "a,,c/d,")]
    [InlineData("one\nrow", "one\nrow")]
    [InlineData("a terror here", "old")]
    [InlineData("<html>Please sign in</html>", "old")]
    public void Rows_replace_the_callers_list_unless_the_reply_is_a_failure(string reply, string expected) =>
        Assert.Equal(expected, ReadRows(reply));

    /// <summary>On a slow connection, one user can give up waiting, and another user can sign in on the same screen.</summary>
    [Fact]
    public void The_next_user_gets_no_reply_to_a_request_of_the_previous_user()
    {
        var isCallbackCalled = false;
        // Started without SendRequest, so the request is still open when the user is cleared on
        // the next line.
        new Request(AnyEndpoint).ReadText(_ => isCallbackCalled = true);
        CurrentUser.Clear();
        for (int i = 0; i < 5; i++) // several requests, because their replies can arrive before the first one's
            SendRequest(new Request(AnyEndpoint).ReadText);
        Assert.False(isCallbackCalled);
    }

    /// <summary>
    /// Leaving out empty fields moves the later ones forward: "c" goes from index 2 to index 1.
    /// Callers that read fields by position need the default.
    /// </summary>
    [Fact]
    public void Empty_fields_of_rows_can_be_left_out() => Assert.Equal("a,c", ReadRows("a" + Field + Field + "c", dropsEmptyFields: true));

    /// <summary>
    /// Upper and lower case make no difference, and "error" outweighs "success": the third reply
    /// contains both and is reported as an error.
    /// </summary>
    [Theory]
    [InlineData("SUCCESS", "successfully added!")]
    [InlineData("1 row", "Error: Could not add")]
    [InlineData("success, but an Error", "error: success, but an Error")]
    public void A_command_has_succeeded_only_if_the_reply_contains_success(string reply, string message)
    {
        server.Reply = _ => reply;
        Assert.Equal(message, SendRequest(callback => new Request(AnyEndpoint).Execute(ChangeMessages.Add, callback)));
    }

    [Fact]
    public void A_failed_connection_is_reported_as_an_error_message()
    {
        server.StatusCode = 500;
        server.Reply = _ => "a page";
        Assert.Equal("error: a page", SendRequest(callback => new Request(AnyEndpoint).ReadText(callback)));
        // With ReportsConnectionError the message names the status, not the body of the page as in
        // the call before.
        Assert.Equal(
            "error: HTTP 500",
            SendRequest(callback => new Request(AnyEndpoint) { ReportsConnectionError = true }.ReadText(callback))
        );
        // Back to 200, so that the next failure can come only from the broken connection and not
        // from the status.
        server.StatusCode = 200;
        server.HangsUpHalfway = true;
        Assert.StartsWith("error: ", SendRequest(callback => new Request(AnyEndpoint).ReadText(callback)));
        server.Reply = _ => null;
        // The null reply leaves the request waiting, and the short limit keeps the test from
        // waiting long for its timeout.
        Http.RequestTimeout = TimeSpan.FromMilliseconds(100);
        Assert.Equal(
            "error: Request timeout",
            SendRequest(callback => new Request(AnyEndpoint) { ReportsConnectionError = true }.ReadText(callback))
        );
        Assert.Contains("error", SendRequest(callback => new Request(AnyEndpoint) { BaseAddress = "" }.ReadText(callback)));
    }

    [Fact]
    public void The_callback_of_a_request_isnt_called_after_its_scene_has_ended()
    {
        var callbackCount = 0;
        new Request(AnyEndpoint).ReadText(_ => callbackCount++);
        // Makes sure that the request is running on the stage; otherwise the change of scene would
        // have nothing to end.
        Assert.NotNull(stage.Find<AS_CoroutineCaller>());
        stage.ShowScene(new SceneObject("Next"));
        // The server must have received the request before the frames are counted, or the callback
        // could be missing merely because nothing was sent.
        stage.WaitUntil(() => server.Requests.Count == 1);
        // Gives the reply at least 50 ms and 50 frames to arrive, so that a late callback would be
        // noticed.
        for (int i = 0; i < 50; i++)
        {
            Thread.Sleep(1);
            stage.RunFrame();
        }
        Assert.Equal(0, callbackCount);
    }

    [Fact]
    public void A_password_that_is_no_longer_valid_is_sent_only_once()
    {
        (server.NewSessionToken, server.Reply) = ("secret", _ => "3!1!");
        SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "1234", "", callback));
        (server.NewSessionToken, server.Reply) = ("", script => script == SignInEndpoints.SignIn.Name ? "-3" : "error: session");
        // The session is now refused, and so is the stored password. The first request tries to
        // sign in again and gets -3; the other two must not repeat the attempt.
        for (int i = 0; i < 3; i++)
            SendRequest(new Request(AnyEndpoint).ReadText);
        // Two sign-ins: the successful one at the start and a single attempt with the stored
        // password.
        Assert.Equal(2, server.Requests.Count(call => call.Script == SignInEndpoints.SignIn.Name));
        (server.NewSessionToken, server.Reply) = ("another", _ => "3!1!");
        SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "5678", "", callback)); // signs in again, because later tests need a session
    }

    [Fact]
    public void The_session_token_is_sent_only_to_the_server_that_has_issued_it()
    {
        server.NewSessionToken = "secret";
        server.Reply = _ => "40!4!2";
        SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "pass", "1", callback));
        // No new token is issued from here on, so a token in the next request can only be the one
        // kept from the login.
        server.NewSessionToken = "";
        SendRequest(callback => new Request(AnyEndpoint).ReadText(callback));
        using var otherServer = new FakeServer();
        SendRequest(callback => new Request(AnyEndpoint) { BaseAddress = otherServer.Address }.ReadText(callback));
        // The login itself carries no token, since it is what obtains one. The request after it
        // carries "secret".
        Assert.Equal([null, "secret"], server.Requests.Select(request => request.SessionToken));
        Assert.Null(Assert.Single(otherServer.Requests).SessionToken);
    }

    [Fact]
    public void Passwords_stay_out_of_the_log()
    {
        var logLines = new List<string>();
        void AddLine(LogLevel level, string line) => logLines.Add(line);
        Log.OnWrite += AddLine;
        string encrypted = AesEncryption.Encrypt("my password"),
            longerEncrypted = AesEncryption.Encrypt("a much longer password"),
            hash = AS_Methods.Hash("my password");
        // The reply repeats the encrypted and hashed forms, so they could get into the log through
        // the reply as well as through the posted fields. Two lengths of encrypted text are
        // covered.
        server.Reply = _ => $"Error {encrypted} {longerEncrypted} {hash}";
        SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "my password", "1", callback));
        // Removes the handler from the shared event, so that later tests don't write into this
        // list.
        Log.OnWrite -= AddLine;
        // Proves that something of the reply was logged; with an empty log the next check would
        // pass without testing anything.
        Assert.Contains(logLines, line => line.Contains("Error"));
        Assert.DoesNotContain(logLines, line => line.Contains(encrypted) || line.Contains(longerEncrypted) || line.Contains(hash));
    }
}
