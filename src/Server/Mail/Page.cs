using System.Net;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>A small page for a browser. It runs no script and loads nothing, and whatever stands in it is escaped.</summary>
sealed class Page(MailWords words, bool english)
{
    const string Look = """
        body { margin: 0; background: #FFF8EE; color: #3D4D65; font: 1.15rem/1.6 system-ui, "Segoe UI", "Noto Sans Arabic", sans-serif }
        main { max-width: 26rem; margin: 8vh auto; padding: 1.5rem 2rem 2rem; background: #FFFFFF; border-radius: 1.2rem }
        h1 { font-size: 1.6rem; margin: .5rem 0 } label { display: block; margin: 1.2rem 0 }
        input { box-sizing: border-box; width: 100%; margin-top: .3rem; padding: .8rem; font: inherit; border: 2px solid #D5DCE5; border-radius: .8rem }
        button { width: 100%; padding: .9rem; font: inherit; font-weight: bold; color: #FFFFFF; background: #0779AC; border: 0; border-radius: 2rem }
        [role=alert] { color: #E73A33 }
        """;
    readonly List<string> parts = [];
    string title = "",
        onward = "";

    string Word(string key) => WebUtility.HtmlEncode(words.Text(key, english));

    public Page Title(string key)
    {
        parts.Add($"<h1>{title = Word(key)}</h1>");
        return this;
    }

    public Page Line(string key, string name = "")
    {
        parts.Add($"<p>{WebUtility.HtmlEncode(words.TextWithName(key, english, name))}</p>");
        return this;
    }

    /// <summary>Adds a form with a button and, if any are named, fields for passwords. It is sent to the address of the page itself.</summary>
    public Page Form(string button, string problem = "", params (string Name, string Words)[] passwords)
    {
        var fields = passwords.Select(field =>
            $"<label>{Word(field.Words)}<input type=\"password\" name=\"{field.Name}\" autocomplete=\"new-password\" maxlength=\"100\" required></label>"
        );
        var alert = problem == "" ? "" : $"<p role=\"alert\">{Word(problem)}</p>";
        parts.Add($"<form method=\"post\">{string.Concat(fields)}{alert}<button>{Word(button)}</button></form>");
        return this;
    }

    /// <summary>Redirects the browser to another address, with a link for browsers that don't follow by themselves.</summary>
    public Page Onward(string link, string address)
    {
        onward = $"<meta http-equiv=\"refresh\" content=\"0;url={WebUtility.HtmlEncode(address)}\">";
        parts.Add($"<p><a href=\"{WebUtility.HtmlEncode(address)}\">{Word(link)}</a></p>");
        return this;
    }

    public Task Send(HttpContext http, CancellationToken cancellation)
    {
        var headers = http.Response.Headers;
        http.Response.ContentType = "text/html; charset=utf-8";
        headers.CacheControl = "no-store";
        headers.ContentSecurityPolicy =
            "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'; base-uri 'none'";
        headers["Referrer-Policy"] = "no-referrer"; // the address is a secret
        headers.XContentTypeOptions = "nosniff";
        return http.Response.WriteAsync($"{this}", cancellation);
    }

    public override string ToString() =>
        $"""
            <!DOCTYPE html>
            <html {MailWords.Language(english)}>
            <head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">{onward}<title>{title}</title><style>{Look}</style></head>
            <body><main>{string.Join("\n", parts)}</main></body>
            </html>
            """;
}
