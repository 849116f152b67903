using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantoq.Server;

/// <summary>Redirects a browser from the program to Facebook or Apple, and from there back to the program.</summary>
sealed class LoginProviderPages(SchoolState school, RequestHandler requestHandler, MailTexts texts, Action<string> log)
{
    const string BaseRoute = SchoolServer.BasePath + "/outside/{service}";

    public void MapRoutes(IEndpointRouteBuilder web)
    {
        web.MapGet(BaseRoute + "/{language}", (RequestDelegate)StartSignIn);
        web.MapMethods(BaseRoute, ["GET", "POST"], (RequestDelegate)FinishSignIn);
    }

    Task StartSignIn(HttpContext http) =>
        RunOrShowError(http, isEnglish: http.Request.RouteValues["language"] is "en", _ => RedirectToProvider(http));

    Task RedirectToProvider(HttpContext http)
    {
        var query = http.Request.Query;
        var secretHash = query["hash"].ToString();
        var isValidHash = secretHash.Length == 64 && secretHash.All(char.IsAsciiHexDigitUpper);
        if (!ushort.TryParse(query["port"], out var port) || port < 1024 || !isValidHash)
            throw new RequestRefusedException("no program waits");
        var client = FindRequestedProvider(http);
        var login = new PendingLogin(client.Provider, port, secretHash, http.Request.RouteValues["language"] is "en");
        http.Response.Redirect(client.BuildSignInUrl(school.PendingLogins.Start(login, school.Now()), login.Nonce));
        return Task.CompletedTask;
    }

    Task FinishSignIn(HttpContext http) => RunOrShowError(http, isEnglish: false, cancellation => RedirectToProgram(http, cancellation));

    async Task RedirectToProgram(HttpContext http, CancellationToken cancellation)
    {
        var callbackFields = HttpMethods.IsPost(http.Request.Method)
            ? await RequestBody
                .ParseForm(await RequestBody.Read(http, RequestBody.MaxSmallBytes, cancellation).ConfigureAwait(false))
                .ConfigureAwait(false)
            : new FormCollection(http.Request.Query.ToDictionary());
        var client = FindRequestedProvider(http);
        if (
            school.PendingLogins.TakeByState(callbackFields["state"].ToString(), school.Now()) is not { } login
            || login.Provider != client.Provider
        )
            throw new RequestRefusedException("no program waits");
        // if nobody was signed in, the program gets an empty code, so that it doesn't go on waiting
        var code = await IdentifyOrNull(client, callbackFields, login, cancellation).ConfigureAwait(false) is { } person
            ? school.PendingLogins.Complete(login, person, school.Now())
            : "";
        await new HtmlPage(texts, login.IsEnglish)
            .AddTitle("OutsideTitle")
            .AddRedirect("BackToProgram", $"http://127.0.0.1:{login.Port}/{login.SecretHash}?code={code}")
            .Send(http, cancellation)
            .ConfigureAwait(false);
    }

    async Task<ProviderAccount?> IdentifyOrNull(
        LoginProviderClient client,
        IFormCollection callbackFields,
        PendingLogin login,
        CancellationToken cancellation
    )
    {
        if (callbackFields["code"].ToString() == "")
            return null;
        try
        {
            var person = await client.Identify(callbackFields, login.Nonce, cancellation).ConfigureAwait(false);
            return UserText.CleanName(person.Name) == null ? person with { Name = texts.TextOf("Nameless", login.IsEnglish) } : person;
        }
        catch (Exception e) when (e is LoginProviderException or HttpRequestException or OperationCanceledException)
        {
            log($"Somebody couldn't sign in through {client.Provider}. {e.Message}");
            return null;
        }
    }

    LoginProviderClient FindRequestedProvider(HttpContext http) =>
        school.LoginProviders.Find((string)http.Request.RouteValues["service"]!)
        ?? throw new RequestRefusedException($"{RefusalReasons.NotFound} service");

    async Task RunOrShowError(HttpContext http, bool isEnglish, Func<CancellationToken, Task> action)
    {
        var failure = await requestHandler
            .RunAndGetError(http, "outside", cancellation =>
                school.Limits.ProviderSignIns.TryAcquire(RequestMetadata.ClientAddressOf(http), school.Now())
                    ? action(cancellation)
                    : throw new RequestRefusedException($"too many sign-ins, {RefusalReasons.TryAgainLater}")
            )
            .ConfigureAwait(false);
        if (failure != null)
            await new HtmlPage(texts, isEnglish)
                .AddTitle("OutsideTitle")
                .AddLine("OutsideOver")
                .Send(http, http.RequestAborted)
                .ConfigureAwait(false);
    }
}
