/*
 * Carries a sign-in through two requests of the browser, which share nothing but the visit kept in
 * `school.Outside`. The first checks the program's port and hash, stores a visit under a new state
 * and redirects to the service's page. The second comes from the service with that state, takes
 * the visit out again, asks the service who the person is and sends the browser on to the
 * program's port with a code. Both run through `Answer`, which applies the limit on sign-ins and
 * turns a failure into a page.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantoq.Server;

/// <summary>Redirects a browser from the program to Facebook or Apple, and from there back to the program.</summary>
sealed class OutsidePages(SchoolState school, Exchanges exchanges, MailWords words, Action<string> log)
{
    const string Base = SchoolServer.BasePath + "/outside/{service}";

    public void Map(IEndpointRouteBuilder web)
    {
        web.MapGet(Base + "/{language}", (RequestDelegate)Begin);
        // A service may bring its answer in the query of a GET or in the form of a POST;
        // `LeadBack` reads both into the same kind of collection.
        web.MapMethods(Base, ["GET", "POST"], (RequestDelegate)End);
    }

    Task Begin(HttpContext http) => Answer(http, english: http.Request.RouteValues["language"] is "en", _ => LeadThere(http));

    Task LeadThere(HttpContext http)
    {
        var query = http.Request.Query;
        var hash = query["hash"].ToString();
        var isHash = hash.Length == 64 && hash.All(char.IsAsciiHexDigitUpper);
        // Ports from 1024 to 65535 pass. The hash must be 64 upper-case hex digits, the form in
        // which `OutsideVisits` writes a SHA-256: it compares the texts exactly, so a lower-case
        // hash would never match.
        if (!ushort.TryParse(query["port"], out var port) || port < 1024 || !isHash)
            throw new Refusal("no program waits");
        var service = Service(http);
        var visit = new OutsideVisit(service.Kind, port, hash, http.Request.RouteValues["language"] is "en");
        http.Response.Redirect(service.SignInPage(school.Outside.Begin(visit, school.Now()), visit.Nonce));
        return Task.CompletedTask;
    }

    /// <summary>
    /// The language is known only once the visit is found, so a failure here is shown in Arabic.
    /// </summary>
    Task End(HttpContext http) => Answer(http, english: false, patience => LeadBack(http, patience));

    async Task LeadBack(HttpContext http, CancellationToken patience)
    {
        var answer = HttpMethods.IsPost(http.Request.Method)
            ? await Body.Form(await Body.Read(http, Body.Small, patience).ConfigureAwait(false)).ConfigureAwait(false)
            : new FormCollection(http.Request.Query.ToDictionary());
        var service = Service(http);
        // `End` removes the state even if the service then doesn't match, so reloading the page is
        // refused.
        if (school.Outside.End(answer["state"].ToString(), school.Now()) is not { } visit || visit.Service != service.Kind)
            throw new Refusal("no program waits");
        // the program is also told if nobody was signed in, so that it doesn't wait any longer
        var code = await WhoIs(service, answer, visit, patience).ConfigureAwait(false) is { } person
            ? school.Outside.Name(visit, person, school.Now())
            : "";
        await new Page(words, visit.IsEnglish)
            .Title("OutsideTitle")
            .Onward("BackToProgram", $"http://127.0.0.1:{visit.Port}/{visit.SecretHash}?code={code}")
            .Send(http, patience)
            .ConfigureAwait(false);
    }

    async Task<OutsidePerson?> WhoIs(OutsideService service, IFormCollection answer, OutsideVisit visit, CancellationToken patience)
    {
        if (answer["code"].ToString() == "")
            return null;
        try
        {
            var person = await service.WhoIs(answer, visit.Nonce, patience).ConfigureAwait(false);
            return PeoplesText.Name(person.Name) == null ? person with { Name = words.Say("Nameless", visit.IsEnglish) } : person;
        }
        catch (Exception e) when (e is OutsideException or HttpRequestException or OperationCanceledException)
        {
            log($"Somebody couldn't sign in through {service.Kind}. {e.Message}");
            return null;
        }
    }

    OutsideService Service(HttpContext http) =>
        school.OutsideServices.Find((string)http.Request.RouteValues["service"]!) ?? throw new Refusal($"{Reasons.NoSuch} service");

    /// <summary>
    /// Each sign-in passes this limit twice, on its way out and on its way back.
    /// </summary>
    async Task Answer(HttpContext http, bool english, Func<CancellationToken, Task> work)
    {
        var failure = await exchanges
            .Try(http, "outside", patience =>
                school.Limits.OutsideSignIns.LetsThrough(Sender.PlaceOf(http), school.Now())
                    ? work(patience)
                    : throw new Refusal($"too many sign-ins, {Reasons.Later}")
            )
            .ConfigureAwait(false);
        if (failure != null)
            await new Page(words, english).Title("OutsideTitle").Line("OutsideOver").Send(http, http.RequestAborted).ConfigureAwait(false);
    }
}
