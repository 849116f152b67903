namespace Vantoq.App.Tests;

public class RequestTests : NetTest
{
    const string F = Separators.Field,
        R = Separators.Row;

    string Rows(string reply, bool dropEmpty = false)
    {
        server.Reply = _ => reply;
        Ask(callback => new Request(AnyEndpoint) { DropsEmptyFields = dropEmpty }.Rows(rows, callback, "Loaded."));
        return string.Join("/", rows.Select(row => string.Join(",", row)));
    }

    [Theory]
    [InlineData("", "")]
    [InlineData(R + "a" + F + F + "c" + R + R + "d" + F + R, "a,,c/d,")]
    [InlineData("one\nrow", "one\nrow")]
    [InlineData("a terror here", "old")]
    [InlineData("<html>Please sign in</html>", "old")]
    public void Rows_replace_the_callers_list_unless_the_reply_is_a_failure(string reply, string expected) =>
        Assert.Equal(expected, Rows(reply));

    /// <summary>On a slow line somebody gives up, and another one signs in on the same screen.</summary>
    [Fact]
    public void The_next_user_hears_no_answer_to_the_last_one()
    {
        var isHeard = false;
        new Request(AnyEndpoint).Text(_ => isHeard = true);
        SignedIn.Forget();
        for (int i = 0; i < 5; i++) // several requests, because one answer can overtake another
            Ask(new Request(AnyEndpoint).Text);
        Assert.False(isHeard);
    }

    [Fact]
    public void Some_rows_come_without_empty_fields() => Assert.Equal("a,c", Rows("a" + F + F + "c", dropEmpty: true));

    [Theory]
    [InlineData("SUCCESS", "successfully added!")]
    [InlineData("1 row", "Error: Could not add")]
    [InlineData("success, but an Error", "error: success, but an Error")]
    public void Commands_want_the_word_success(string reply, string message)
    {
        server.Reply = _ => reply;
        Assert.Equal(message, Ask(callback => new Request(AnyEndpoint).Do(Command.Add, callback)));
    }

    [Fact]
    public void A_failed_connection_is_a_message_too()
    {
        server.Status = 500;
        server.Reply = _ => "a page";
        Assert.Equal("error: a page", Ask(callback => new Request(AnyEndpoint).Text(callback)));
        Assert.Equal("error: HTTP 500", Ask(callback => new Request(AnyEndpoint) { NamesFault = true }.Text(callback)));
        server.Status = 200;
        server.CutsOff = true;
        Assert.StartsWith("error: ", Ask(callback => new Request(AnyEndpoint).Text(callback)));
        server.Reply = _ => null;
        Http.RequestTimeout = TimeSpan.FromMilliseconds(100);
        Assert.Equal("error: Request timeout", Ask(callback => new Request(AnyEndpoint) { NamesFault = true }.Text(callback)));
        Assert.Contains("error", Ask(callback => new Request(AnyEndpoint) { Base = "" }.Text(callback)));
    }

    [Fact]
    public void A_request_ends_with_its_scene()
    {
        var calls = 0;
        new Request(AnyEndpoint).Text(_ => calls++);
        Assert.NotNull(stage.Find<AS_CoroutineCaller>());
        stage.Show(new SceneObject("Next"));
        stage.Until(() => server.Calls.Count == 1);
        for (int i = 0; i < 50; i++)
        {
            Thread.Sleep(1);
            stage.Frame();
        }
        Assert.Equal(0, calls);
    }

    [Fact]
    public void A_password_that_is_no_longer_right_is_tried_once()
    {
        (server.NewSession, server.Reply) = ("secret", _ => "3!1!");
        Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", "1234", "", callback));
        (server.NewSession, server.Reply) = ("", script => script == SignInEndpoints.SignIn.Name ? "-3" : "error: session");
        for (int i = 0; i < 3; i++)
            Ask(new Request(AnyEndpoint).Text);
        Assert.Equal(2, server.Calls.Count(call => call.Script == SignInEndpoints.SignIn.Name));
        (server.NewSession, server.Reply) = ("another", _ => "3!1!");
        Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", "5678", "", callback)); // signs in again, because later tests need a session
    }

    [Fact]
    public void The_session_of_the_login_goes_back_to_that_server_only()
    {
        server.NewSession = "secret";
        server.Reply = _ => "40!4!2";
        Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", "pass", "1", callback));
        server.NewSession = "";
        Ask(callback => new Request(AnyEndpoint).Text(callback));
        using var other = new TinyServer();
        Ask(callback => new Request(AnyEndpoint) { Base = other.Address }.Text(callback));
        Assert.Equal([null, "secret"], server.Calls.Select(c => c.Session));
        Assert.Null(Assert.Single(other.Calls).Session);
    }

    [Fact]
    public void Passwords_stay_out_of_the_log()
    {
        var log = new List<string>();
        void Keep(LogLevel level, string line) => log.Add(line);
        Log.Written += Keep;
        string cipher = AesEncryption.Encrypt("my password"),
            longer = AesEncryption.Encrypt("a much longer password"),
            hash = AS_Methods.Hash("my password");
        server.Reply = _ => $"Error {cipher} {longer} {hash}";
        Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", "my password", "1", callback));
        Log.Written -= Keep;
        Assert.Contains(log, line => line.Contains("Error"));
        Assert.DoesNotContain(log, line => line.Contains(cipher) || line.Contains(longer) || line.Contains(hash));
    }
}
