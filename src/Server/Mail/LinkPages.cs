using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>Opens mailed links in a browser. Whoever comes has no session: the link alone says who it is.</summary>
sealed class LinkPages(SchoolState school, RequestHandler handler, MailWords words)
{
    public const string Route = SchoolServer.BasePath + "/links/{language}/{token}";

    public static string Address(string server, bool english, string token) => $"{server}/links/{(english ? "en" : "ar")}/{token}";

    static readonly Script opened = new(new("links"), Who.Open, _ => ""),
        sent = new(new("links", "password° repeated°", writes: true), Who.Open, _ => "");

    public async Task Answer(HttpContext http)
    {
        var english = http.Request.RouteValues["language"] is "en";
        var failure = await handler.Try(http, "links", cancellation => Show(http, english, cancellation)).ConfigureAwait(false);
        if (failure != null)
            await new Page(words, english).Title("LinkOverTitle").Line("LinkOver").Send(http, http.RequestAborted).ConfigureAwait(false);
    }

    async Task Show(HttpContext http, bool english, CancellationToken cancellation)
    {
        var token = (string)http.Request.RouteValues["token"]!;
        var body = await Body.Read(http, Body.Small, cancellation).ConfigureAwait(false);
        using var turn = await handler.EnterAnonymously(http, cancellation).ConfigureAwait(false);
        var form = await Body.Form(body).ConfigureAwait(false);
        var script = HttpMethods.IsPost(http.Request.Method) ? sent : opened;
        var sender = Sender.Of(http, SchoolServer.BasePath) with { Token = "", IsEnglish = english };
        var page = await school
            .Do(script.Endpoint.Writes, (db, passwords) => Open(new(school, db, script, form, sender, passwords), token), cancellation)
            .ConfigureAwait(false);
        await page.Send(http, cancellation).ConfigureAwait(false);
    }

    /// <summary>Programs that look through mails open links, too, so only a pressed button changes anything.</summary>
    Page Open(Request r, string token)
    {
        var link = MailLinks.Find(r, token) ?? throw new Refusal($"{Reasons.NoSuch} link");
        var page = new Page(words, r.English);
        return link.Kind == LinkKind.Address ? AddressPage(r, link, page) : PasswordPage(r, link, page);
    }

    static Page AddressPage(Request r, MailLink link, Page page)
    {
        page.Title("AddressTitle");
        return r.Writes
            ? page.Line(AccountEmails.Confirm(r, link) ? "AddressConfirmed" : "AddressTaken")
            : page.Line("ForAccount", link.Username).Line("IsYourAddress", link.Email).Form("Confirm");
    }

    static Page PasswordPage(Request r, MailLink link, Page page)
    {
        page.Title($"{link.Kind}Title");
        var problem = r.Writes ? TakePassword(r, link) : "";
        return r.Writes && problem == ""
            ? page.Line($"{link.Kind}Changed")
            : page.Line("ForAccount", link.Username).Form("Save", problem, ("password", "NewPassword"), ("repeated", "RepeatPassword"));
    }

    /// <summary>Stores the new password. Returns the key of a text that says what is wrong with it, or "".</summary>
    static string TakePassword(Request r, MailLink link)
    {
        var password = r.Text("password");
        if (password != r.Text("repeated"))
            return "Different";
        if (password == "")
            return "Empty";
        var cipher = AesEncryption.Encrypt(password);
        if (!Passwords.IsStorable(cipher))
            return "CantBeStored";
        if (link.Kind == LinkKind.Password)
            Passwords.Change(r, link.Account, cipher);
        else
            Passwords.ChangeParents(r, link.Account, cipher);
        return "";
    }
}
