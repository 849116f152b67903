using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantoq.Server;

/// <summary>Redirects a browser from the program to Facebook or Apple, and from there back to the program.</summary>
sealed class LoginProviderPages(SchoolState school, RequestHandler handler, MailWords words, Action<string> log)
{
    const string Base = SchoolServer.BasePath + "/outside/{service}";

    public void Map(IEndpointRouteBuilder web)
    {
        web.MapGet(Base + "/{language}", (RequestDelegate)Begin);
        web.MapMethods(Base, ["GET", "POST"], (RequestDelegate)End);
    }

    Task Begin(HttpContext http) => Answer(http, english: http.Request.RouteValues["language"] is "en", _ => LeadThere(http));

    Task LeadThere(HttpContext http)
    {
        var query = http.Request.Query;
        var hash = query["hash"].ToString();
        var isHash = hash.Length == 64 && hash.All(char.IsAsciiHexDigitUpper);
        if (!ushort.TryParse(query["port"], out var port) || port < 1024 || !isHash)
            throw new Refusal("no program waits");
        var service = Service(http);
        var login = new PendingLogin(service.Kind, port, hash, http.Request.RouteValues["language"] is "en");
        http.Response.Redirect(service.SignInPage(school.PendingLogins.Begin(login, school.Now()), login.Nonce));
        return Task.CompletedTask;
    }

    Task End(HttpContext http) => Answer(http, english: false, cancellation => LeadBack(http, cancellation));

    async Task LeadBack(HttpContext http, CancellationToken cancellation)
    {
        var answer = HttpMethods.IsPost(http.Request.Method)
            ? await Body.Form(await Body.Read(http, Body.Small, cancellation).ConfigureAwait(false)).ConfigureAwait(false)
            : new FormCollection(http.Request.Query.ToDictionary());
        var service = Service(http);
        if (school.PendingLogins.End(answer["state"].ToString(), school.Now()) is not { } login || login.Service != service.Kind)
            throw new Refusal("no program waits");
        // the program is also told if nobody was signed in, so that it doesn't wait any longer
        var code = await WhoIs(service, answer, login, cancellation).ConfigureAwait(false) is { } person
            ? school.PendingLogins.Complete(login, person, school.Now())
            : "";
        await new Page(words, login.IsEnglish)
            .Title("OutsideTitle")
            .Onward("BackToProgram", $"http://127.0.0.1:{login.Port}/{login.SecretHash}?code={code}")
            .Send(http, cancellation)
            .ConfigureAwait(false);
    }

    async Task<ProviderAccount?> WhoIs(
        LoginProviderClient service,
        IFormCollection answer,
        PendingLogin login,
        CancellationToken cancellation
    )
    {
        if (answer["code"].ToString() == "")
            return null;
        try
        {
            var person = await service.WhoIs(answer, login.Nonce, cancellation).ConfigureAwait(false);
            return UserText.Name(person.Name) == null ? person with { Name = words.Text("Nameless", login.IsEnglish) } : person;
        }
        catch (Exception e) when (e is LoginProviderException or HttpRequestException or OperationCanceledException)
        {
            log($"Somebody couldn't sign in through {service.Kind}. {e.Message}");
            return null;
        }
    }

    LoginProviderClient Service(HttpContext http) =>
        school.LoginProviders.Find((string)http.Request.RouteValues["service"]!) ?? throw new Refusal($"{Reasons.NoSuch} service");

    async Task Answer(HttpContext http, bool english, Func<CancellationToken, Task> work)
    {
        var failure = await handler
            .Try(http, "outside", cancellation =>
                school.Limits.ProviderSignIns.LetsThrough(Sender.ClientAddressOf(http), school.Now())
                    ? work(cancellation)
                    : throw new Refusal($"too many sign-ins, {Reasons.Later}")
            )
            .ConfigureAwait(false);
        if (failure != null)
            await new Page(words, english).Title("OutsideTitle").Line("OutsideOver").Send(http, http.RequestAborted).ConfigureAwait(false);
    }
}
