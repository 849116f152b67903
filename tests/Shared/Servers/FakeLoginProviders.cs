using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>Stands in for Facebook and Apple when browsers and the school's server send requests to them, and is as strict as they are.</summary>
sealed class FakeLoginProviders : HttpMessageHandler
{
    const string Apple = "https://appleid.apple.com",
        Team = "TEAM",
        Service = "org.example.school",
        Secret = "facebook's secret";
    readonly ECDsa schoolsKey = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    readonly RSA key = RSA.Create(2048),
        other = RSA.Create(2048);
    readonly Dictionary<string, (string Person, string Nonce, string Back)> codes = [];

    /// <summary>The person who signs in at the service.</summary>
    public (string Id, string Name, string Email) Person { get; set; } = ("1001", "Dana", "dana@example.org");

    /// <summary>Changes Apple's token before it is signed, for tests with forged tokens.</summary>
    public Action<SecurityTokenDescriptor> Changes { get; set; } = _ => { };
    public bool SignsWithOtherKey { get; set; }

    /// <summary>The settings of a school's server with this public address.</summary>
    public LoginProviderSettings Settings(string server = "https://school.example.org") =>
        new()
        {
            ServerAddress = server + SchoolServer.BasePath,
            HttpHandler = this,
            Facebook = new("4711", Secret),
            Apple = new(Service, Team, "KEY", schoolsKey.ExportPkcs8PrivateKeyPem()),
        };

    // ---- the browser

    /// <summary>Acts as the browser: opens the page, signs in at the service, and returns the final address. In tests, the server isn't at its public address.</summary>
    public async Task<string> Browse(string page, string server, bool agrees = true)
    {
        using var browser = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false });
        using var begun = await browser.GetAsync(server + new Uri(page).PathAndQuery);
        if (begun.Headers.Location is not { } dialog)
            return await begun.Content.ReadAsStringAsync();
        var asked = QueryHelpers.ParseQuery(dialog.Query);
        var back = asked["redirect_uri"].ToString();
        var answer = new Dictionary<string, string>
        {
            ["state"] = asked["state"].ToString(),
            [agrees ? "code" : "error"] = agrees ? Code(asked.GetValueOrDefault("nonce").ToString(), back) : "access_denied",
        };
        var place = server + new Uri(back).AbsolutePath;
        if (dialog.Host != "appleid.apple.com")
            return await Led(browser.GetAsync(QueryHelpers.AddQueryString(place, answer!)));
        Assert.Equal("form_post", asked["response_mode"].ToString());
        answer["user"] = $$"""{"name":{"firstName":"{{Person.Name}}","lastName":"X"},"email":"{{Person.Email}}"}""";
        return await Led(browser.PostAsync(place, new FormUrlEncodedContent(answer)));
    }

    static async Task<string> Led(Task<HttpResponseMessage> asked)
    {
        using var reply = await asked;
        var page = await reply.Content.ReadAsStringAsync();
        return page.Split("content=\"0;url=") is [_, var rest] ? WebUtility.HtmlDecode(rest.Split('"')[0]) : page;
    }

    string Code(string nonce, string back)
    {
        var code = Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
        codes[code] = (Person.Id, nonce, back);
        return code;
    }

    // ---- what the school's server asks

    static string ProofOf(string token) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(Secret), Encoding.UTF8.GetBytes(token)));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var sent = QueryHelpers.ParseQuery(
            request.Content == null ? request.RequestUri!.Query : await request.Content.ReadAsStringAsync(stop)
        );
        string Of(string name) => sent.GetValueOrDefault(name).ToString();
        var reply = request.RequestUri!.GetLeftPart(UriPartial.Path) switch
        {
            "https://graph.facebook.com/oauth/access_token"
                when Of("client_id") == "4711" && Of("client_secret") == Secret && Take(Of("code"), Of("redirect_uri")) is var (id, _) =>
                $$"""{"access_token":"key of {{id}}","token_type":"bearer"}""",
            "https://graph.facebook.com/me" when Of("appsecret_proof") == ProofOf(Of("access_token")) =>
                $$"""{"id":"{{Of("access_token")["key of ".Length..]}}","first_name":"{{Person.Name}}","last_name":"X"{{(Person.Email == "" ? "" : $",\"email\":\"{Person.Email}\"")}}}""",
            Apple + "/auth/token"
                when await IsSchool(Of("client_secret"))
                    && Of("client_id") == Service
                    && Take(Of("code"), Of("redirect_uri")) is var (id, nonce) =>
                $$"""{"access_token":"x","id_token":"{{Signed(id, nonce)}}"}""",
            Apple + "/auth/keys" => Keys(),
            _ => null,
        };
        return new(reply == null ? HttpStatusCode.BadRequest : HttpStatusCode.OK)
        {
            Content = new StringContent(reply ?? """{"error":"invalid"}"""),
        };
    }

    /// <summary>Each code counts once, and only for the address that the browser was led to.</summary>
    (string Person, string Nonce)? Take(string code, string back) =>
        codes.Remove(code, out var found) && found.Back == back ? (found.Person, found.Nonce) : null;

    async Task<bool> IsSchool(string secret) =>
        (
            await new JsonWebTokenHandler().ValidateTokenAsync(
                secret,
                new()
                {
                    ValidIssuer = Team,
                    ValidAudience = Apple,
                    IssuerSigningKey = new ECDsaSecurityKey(schoolsKey) { KeyId = "KEY" },
                    ValidAlgorithms = ["ES256"],
                }
            )
        ).IsValid
        && new JsonWebToken(secret).Subject == Service;

    string Signed(string id, string nonce)
    {
        var token = new SecurityTokenDescriptor
        {
            Issuer = Apple,
            Audience = Service,
            IssuedAt = DateTime.UtcNow,
            NotBefore = DateTime.UtcNow,
            Expires = DateTime.UtcNow.AddMinutes(10),
            Claims = new Dictionary<string, object>
            {
                ["sub"] = id,
                ["nonce"] = nonce,
                ["email"] = Person.Email,
                ["email_verified"] = "true",
            },
            SigningCredentials = new(new RsaSecurityKey(SignsWithOtherKey ? other : key) { KeyId = "A" }, "RS256"),
        };
        Changes(token);
        return new JsonWebTokenHandler().CreateToken(token);
    }

    string Keys()
    {
        var shown = key.ExportParameters(includePrivateParameters: false);
        return $$"""{"keys":[{"kty":"RSA","kid":"A","use":"sig","alg":"RS256","n":"{{Base64UrlEncoder.Encode(shown.Modulus)}}","e":"{{Base64UrlEncoder.Encode(shown.Exponent)}}"}]}""";
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var one in new IDisposable[] { schoolsKey, key, other })
            one.Dispose();
        base.Dispose(disposing);
    }
}
