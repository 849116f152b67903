using System.Net;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>A small page for a browser. It runs no script and loads no other files, and all texts in it are escaped.</summary>
sealed class HtmlPage(MailTexts texts, bool isEnglish)
{
    const string StyleSheet = """
        body { margin: 0; background: #FFF8EE; color: #3D4D65; font: 1.15rem/1.6 system-ui, "Segoe UI", "Noto Sans Arabic", sans-serif }
        main { max-width: 26rem; margin: 8vh auto; padding: 1.5rem 2rem 2rem; background: #FFFFFF; border-radius: 1.2rem }
        h1 { font-size: 1.6rem; margin: .5rem 0 } label { display: block; margin: 1.2rem 0 }
        input { box-sizing: border-box; width: 100%; margin-top: .3rem; padding: .8rem; font: inherit; border: 2px solid #D5DCE5; border-radius: .8rem }
        button { width: 100%; padding: .9rem; font: inherit; font-weight: bold; color: #FFFFFF; background: #0779AC; border: 0; border-radius: 2rem }
        [role=alert] { color: #E73A33 }
        """;
    readonly List<string> elements = [];
    string title = "",
        redirectTag = "";

    string EncodedTextOf(string key) => WebUtility.HtmlEncode(texts.TextOf(key, isEnglish));

    public HtmlPage AddTitle(string key)
    {
        elements.Add($"<h1>{title = EncodedTextOf(key)}</h1>");
        return this;
    }

    public HtmlPage AddLine(string key, string name = "")
    {
        elements.Add($"<p>{WebUtility.HtmlEncode(texts.TextWithName(key, isEnglish, name))}</p>");
        return this;
    }

    /// <summary>Adds a form with a button and, if any are given, password fields. The browser sends the form to the page's own address.</summary>
    public HtmlPage AddForm(string buttonKey, string problemKey = "", params (string Name, string LabelKey)[] passwords)
    {
        var fields = passwords.Select(field =>
            $"<label>{EncodedTextOf(field.LabelKey)}<input type=\"password\" name=\"{field.Name}\" autocomplete=\"new-password\" maxlength=\"100\" required></label>"
        );
        var alert = problemKey == "" ? "" : $"<p role=\"alert\">{EncodedTextOf(problemKey)}</p>";
        elements.Add($"<form method=\"post\">{string.Concat(fields)}{alert}<button>{EncodedTextOf(buttonKey)}</button></form>");
        return this;
    }

    /// <summary>Redirects the browser to another address, with a link for browsers that don't follow by themselves.</summary>
    public HtmlPage AddRedirect(string linkTextKey, string address)
    {
        redirectTag = $"<meta http-equiv=\"refresh\" content=\"0;url={WebUtility.HtmlEncode(address)}\">";
        elements.Add($"<p><a href=\"{WebUtility.HtmlEncode(address)}\">{EncodedTextOf(linkTextKey)}</a></p>");
        return this;
    }

    public Task Send(HttpContext http, CancellationToken cancellation)
    {
        var headers = http.Response.Headers;
        http.Response.ContentType = "text/html; charset=utf-8";
        headers.CacheControl = "no-store";
        headers.ContentSecurityPolicy =
            "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'; base-uri 'none'";
        headers["Referrer-Policy"] = "no-referrer"; // other sites mustn't get the page's address, which holds a secret token
        headers.XContentTypeOptions = "nosniff";
        return http.Response.WriteAsync($"{this}", cancellation);
    }

    public override string ToString() =>
        $"""
            <!DOCTYPE html>
            <html {MailTexts.LanguageAttributes(isEnglish)}>
            <head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">{redirectTag}<title>{title}</title><style>{StyleSheet}</style></head>
            <body><main>{string.Join("\n", elements)}</main></body>
            </html>
            """;
}
