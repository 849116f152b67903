using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>
/// Answers the school's server in place of Facebook and Apple, and checks its requests. Also acts as the browser of a person who signs in there.
/// </summary>
sealed class FakeLoginProviders : HttpMessageHandler
{
    const string Apple = "https://appleid.apple.com",
        AppleTeam = "TEAM",
        AppleService = "org.example.school",
        FacebookSecret = "facebook's secret";
    readonly ECDsa schoolKey = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    readonly RSA appleKey = RSA.Create(2048),
        forgersKey = RSA.Create(2048);

    /// <summary>The codes with which browsers have returned to the school's server, each with what it stands for.</summary>
    readonly Dictionary<string, (string Person, string Nonce, string RedirectAddress)> codes = [];

    /// <summary>The person who signs in at Facebook or Apple.</summary>
    public (string Id, string Name, string Email) Person { get; set; } = ("1001", "Dana", "dana@example.org");

    /// <summary>Called with each of Apple's tokens before it is signed, so that tests can forge it.</summary>
    public Action<SecurityTokenDescriptor> OnTokenCreated { get; set; } = _ => { };
    public bool SignsWithForgersKey { get; set; }

    /// <summary>Creates the settings for a school's server with this public address.</summary>
    public LoginProviderSettings CreateSettings(string serverAddress = "https://school.example.org") =>
        new()
        {
            ServerAddress = serverAddress + SchoolServer.BasePath,
            HttpHandler = this,
            Facebook = new("4711", FacebookSecret),
            Apple = new(AppleService, AppleTeam, "KEY", schoolKey.ExportPkcs8PrivateKeyPem()),
        };

    // ---- the browser

    /// <summary>
    /// Opens a page of the school's server, signs in at the provider to which it leads, and returns the address where the browser ends. If the server
    /// shows an error, returns the page's text instead.
    /// </summary>
    /// <param name="serverAddress">The server's real address, because in tests it isn't at its public address.</param>
    /// <param name="agrees">Whether the person allows the provider to sign them in.</param>
    public async Task<string> SignInWithBrowser(string page, string serverAddress, bool agrees = true)
    {
        using var browser = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false });
        using var firstReply = await browser.GetAsync(serverAddress + new Uri(page).PathAndQuery);
        if (firstReply.Headers.Location is not { } providerPage)
            return await firstReply.Content.ReadAsStringAsync();
        var query = QueryHelpers.ParseQuery(providerPage.Query);
        var redirectAddress = query["redirect_uri"].ToString();
        var fields = new Dictionary<string, string>
        {
            ["state"] = query["state"].ToString(),
            [agrees ? "code" : "error"] = agrees
                ? CreateCode(query.GetValueOrDefault("nonce").ToString(), redirectAddress)
                : "access_denied",
        };
        var target = serverAddress + new Uri(redirectAddress).AbsolutePath;
        if (providerPage.Host != "appleid.apple.com")
            return await ReadRedirect(browser.GetAsync(QueryHelpers.AddQueryString(target, fields!)));
        Assert.Equal("form_post", query["response_mode"].ToString());
        fields["user"] = $$"""{"name":{"firstName":"{{Person.Name}}","lastName":"X"},"email":"{{Person.Email}}"}""";
        return await ReadRedirect(browser.PostAsync(target, new FormUrlEncodedContent(fields)));
    }

    static async Task<string> ReadRedirect(Task<HttpResponseMessage> request)
    {
        using var reply = await request;
        var page = await reply.Content.ReadAsStringAsync();
        return page.Split("content=\"0;url=") is [_, var afterRedirect] ? WebUtility.HtmlDecode(afterRedirect.Split('"')[0]) : page;
    }

    string CreateCode(string nonce, string redirectAddress)
    {
        var code = Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
        codes[code] = (Person.Id, nonce, redirectAddress);
        return code;
    }

    // ---- what the school's server asks

    static string FacebookProofOf(string token) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(FacebookSecret), Encoding.UTF8.GetBytes(token)));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        var fields = QueryHelpers.ParseQuery(
            request.Content == null ? request.RequestUri!.Query : await request.Content.ReadAsStringAsync(cancellation)
        );
        string Field(string name) => fields.GetValueOrDefault(name).ToString();
        var reply = request.RequestUri!.GetLeftPart(UriPartial.Path) switch
        {
            "https://graph.facebook.com/oauth/access_token"
                when Field("client_id") == "4711"
                    && Field("client_secret") == FacebookSecret
                    && RedeemCode(Field("code"), Field("redirect_uri")) is var (id, _) =>
                $$"""{"access_token":"key of {{id}}","token_type":"bearer"}""",
            "https://graph.facebook.com/me" when Field("appsecret_proof") == FacebookProofOf(Field("access_token")) =>
                $$"""{"id":"{{Field("access_token")["key of ".Length..]}}","first_name":"{{Person.Name}}","last_name":"X"{{(Person.Email == "" ? "" : $",\"email\":\"{Person.Email}\"")}}}""",
            Apple + "/auth/token"
                when await IsSignedBySchool(Field("client_secret"))
                    && Field("client_id") == AppleService
                    && RedeemCode(Field("code"), Field("redirect_uri")) is var (id, nonce) =>
                $$"""{"access_token":"x","id_token":"{{CreateIdToken(id, nonce)}}"}""",
            Apple + "/auth/keys" => PublicKeysJson(),
            _ => null,
        };
        return new(reply == null ? HttpStatusCode.BadRequest : HttpStatusCode.OK)
        {
            Content = new StringContent(reply ?? """{"error":"invalid"}"""),
        };
    }

    /// <summary>Returns what a code stands for. Each code is valid once, and only with the address to which the browser was redirected.</summary>
    (string Person, string Nonce)? RedeemCode(string code, string redirectAddress) =>
        codes.Remove(code, out var entry) && entry.RedirectAddress == redirectAddress ? (entry.Person, entry.Nonce) : null;

    async Task<bool> IsSignedBySchool(string token) =>
        (
            await new JsonWebTokenHandler().ValidateTokenAsync(
                token,
                new()
                {
                    ValidIssuer = AppleTeam,
                    ValidAudience = Apple,
                    IssuerSigningKey = new ECDsaSecurityKey(schoolKey) { KeyId = "KEY" },
                    ValidAlgorithms = ["ES256"],
                }
            )
        ).IsValid
        && new JsonWebToken(token).Subject == AppleService;

    string CreateIdToken(string id, string nonce)
    {
        var token = new SecurityTokenDescriptor
        {
            Issuer = Apple,
            Audience = AppleService,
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
            SigningCredentials = new(new RsaSecurityKey(SignsWithForgersKey ? forgersKey : appleKey) { KeyId = "A" }, "RS256"),
        };
        OnTokenCreated(token);
        return new JsonWebTokenHandler().CreateToken(token);
    }

    string PublicKeysJson()
    {
        var publicKey = appleKey.ExportParameters(includePrivateParameters: false);
        return $$"""{"keys":[{"kty":"RSA","kid":"A","use":"sig","alg":"RS256","n":"{{Base64UrlEncoder.Encode(publicKey.Modulus)}}","e":"{{Base64UrlEncoder.Encode(publicKey.Exponent)}}"}]}""";
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var disposable in new IDisposable[] { schoolKey, appleKey, forgersKey })
            disposable.Dispose();
        base.Dispose(disposing);
    }
}
