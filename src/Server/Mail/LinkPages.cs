/*
 * Serves the pages that links in emails open, where somebody confirms an address or sets a new
 * password. HandleRequest runs SendPage through the request handler, and SendPage reads the form
 * and has CreatePage look up the token and build the page while it has the database. A GET only
 * shows a form; the form posts back to the same address, and only that POST changes anything.
 * Every failure that the request handler reports ends in the same "LinkOver" page.
 */
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>The pages behind links in emails. The browser has no session: the token in the link says whose account it is.</summary>
sealed class LinkPages(SchoolState school, RequestHandler requestHandler, MailTexts texts)
{
    public const string Route = SchoolServer.BasePath + "/links/{language}/{token}";

    /// <summary>
    /// Has to match Route, so the server's address must already include SchoolServer.BasePath.
    /// </summary>
    public static string UrlOf(string server, bool isEnglish, string token) => $"{server}/links/{(isEnglish ? "en" : "ar")}/{token}";

    static readonly Script viewScript = new(new("links"), AllowedCallers.Anyone, _ => ""),
        submitScript = new(new("links", "password° repeated°", writes: true), AllowedCallers.Anyone, _ => "");

    public async Task HandleRequest(HttpContext http)
    {
        // Every language other than "en" gives the Arabic page, so an unknown one isn't an error.
        var isEnglish = http.Request.RouteValues["language"] is "en";
        var failure = await requestHandler
            .RunAndGetError(http, "links", cancellation => SendPage(http, isEnglish, cancellation))
            .ConfigureAwait(false);
        if (failure != null)
            await new HtmlPage(texts, isEnglish)
                .AddTitle("LinkOverTitle")
                .AddLine("LinkOver")
                .Send(http, http.RequestAborted)
                .ConfigureAwait(false);
    }

    async Task SendPage(HttpContext http, bool isEnglish, CancellationToken cancellation)
    {
        var token = (string)http.Request.RouteValues["token"]!;
        // The body is read before a place in the queue is taken, so a slow sender doesn't occupy
        // one.
        var body = await RequestBody.Read(http, RequestBody.MaxSmallBytes, cancellation).ConfigureAwait(false);
        using var queuePlace = await requestHandler.EnterAnonymousQueue(http, cancellation).ConfigureAwait(false);
        var form = await RequestBody.ParseForm(body).ConfigureAwait(false);
        var script = HttpMethods.IsPost(http.Request.Method) ? submitScript : viewScript;
        // The session token is blanked so that a browser that is signed in to some account still
        // acts only for the token's account.
        var metadata = RequestMetadata.FromHttp(http, SchoolServer.BasePath) with { SessionToken = "", IsEnglish = isEnglish };
        var page = await school
            .UseDatabase(
                script.Endpoint.Writes,
                (db, passwords) => CreatePage(new(school, db, script, form, metadata, passwords), token),
                cancellation
            )
            .ConfigureAwait(false);
        // Sent only after the database work has ended, so a slow browser doesn't hold the database
        // and no success is shown too early.
        await page.Send(http, cancellation).ConfigureAwait(false);
    }

    /// <summary>Returns the page for a link. Email scanners open links, too, so nothing is changed before somebody presses a button.</summary>
    HtmlPage CreatePage(Request r, string token)
    {
        var link = MailLinks.Find(r, token) ?? throw new RequestRefusedException($"{RefusalReasons.NotFound} link");
        var page = new HtmlPage(texts, r.IsEnglish);
        // Every kind except Address gets the password page, so a new LinkKind needs a case here
        // and in StorePassword.
        return link.Kind == LinkKind.Address ? FillAddressPage(r, link, page) : FillPasswordPage(r, link, page);
    }

    static HtmlPage FillAddressPage(Request r, MailLink link, HtmlPage page)
    {
        page.AddTitle("AddressTitle");
        return r.Writes
            ? page.AddLine(AccountEmails.Confirm(r, link) ? "AddressConfirmed" : "AddressTaken")
            : page.AddLine("ForAccount", link.Username).AddLine("IsYourAddress", link.Email).AddForm("Confirm");
    }

    static HtmlPage FillPasswordPage(Request r, MailLink link, HtmlPage page)
    {
        // The names of LinkKind are parts of text keys: Password gives "PasswordTitle" and
        // "PasswordChanged". Renaming one breaks the lookup.
        page.AddTitle($"{link.Kind}Title");
        // An empty key means "stored" only for a POST; on a GET nothing was tried, hence the
        // second check of r.Writes below.
        var problemKey = r.Writes ? StorePassword(r, link) : "";
        return r.Writes && problemKey == ""
            ? page.AddLine($"{link.Kind}Changed")
            : page.AddLine("ForAccount", link.Username)
                .AddForm("Save", problemKey, ("password", "NewPassword"), ("repeated", "RepeatPassword"));
    }

    /// <summary>Stores the new password. Returns the key of a text that says what is wrong with it, or "" if it was stored.</summary>
    static string StorePassword(Request r, MailLink link)
    {
        var password = r.TextOf("password");
        // Compared first, so "abc" with an empty repetition gives "Different", and "Empty" means
        // that both fields were empty.
        if (password != r.TextOf("repeated"))
            return "Different";
        if (password == "")
            return "Empty";
        // Only the sign-in password has a minimum length; a parents' password just can't be empty.
        if (link.Kind == LinkKind.Password && PasswordRule.IsTooShort(password))
            return "TooShort";
        var encryptedPassword = AesEncryption.Encrypt(password);
        if (!Passwords.IsStorable(encryptedPassword))
            return "CantBeStored";
        if (link.Kind == LinkKind.Password)
            Passwords.Change(r, link.AccountId, encryptedPassword);
        else
            Passwords.ChangeParentsPassword(r, link.AccountId, encryptedPassword);
        return "";
    }
}
