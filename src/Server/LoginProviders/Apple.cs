using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Vantoq.Server;

/// <summary>Sign-in with Apple, which answers the browser's code with a signed token that says who somebody is.</summary>
sealed class Apple(AppleSettings settings, string serverAddress, HttpClient web)
    : LoginProviderClient(LoginProvider.Apple, serverAddress, web)
{
    const string Pages = "https://appleid.apple.com";
    static readonly JsonWebTokenHandler tokens = new();
    readonly SigningCredentials signature = new(KeyOf(settings), SecurityAlgorithms.EcdsaSha256);

    static ECDsaSecurityKey KeyOf(AppleSettings settings)
    {
        var key = ECDsa.Create();
        key.ImportFromPem(settings.Key);
        return new(key) { KeyId = settings.KeyId };
    }

    /// <summary>Apple posts its answer as a form when names and addresses are asked for, too.</summary>
    public override string SignInPage(string state, string nonce) =>
        Address(
            $"{Pages}/auth/authorize",
            ("client_id", settings.Id),
            ("redirect_uri", RedirectAddress),
            ("state", state),
            ("nonce", nonce),
            ("response_type", "code"),
            ("response_mode", "form_post"),
            ("scope", "name email")
        );

    public override async Task<ProviderAccount> WhoIs(IFormCollection answer, string nonce, CancellationToken cancellation)
    {
        var form = new FormUrlEncodedContent([
            new("client_id", settings.Id),
            new("client_secret", Secret()),
            new("code", answer["code"].ToString()),
            new("grant_type", "authorization_code"),
            new("redirect_uri", RedirectAddress),
        ]);
        var reply = await Ask(new(HttpMethod.Post, $"{Pages}/auth/token") { Content = form }, cancellation).ConfigureAwait(false);
        var said = await Read(Text(reply, "id_token"), cancellation).ConfigureAwait(false);
        if (Claim(said, "nonce") != nonce)
            throw new LoginProviderException("Apple's answer belongs to another question.");
        var email = Claim(said, "email_verified").Equals("true", StringComparison.OrdinalIgnoreCase) ? Claim(said, "email") : "";
        return Claim(said, "sub") is { Length: > 0 } id
            ? new(Kind, id, NameIn(answer["user"].ToString()), email)
            : throw new LoginProviderException("Apple names nobody.");
    }

    /// <summary>Believes only what Apple has signed for this school, a moment ago.</summary>
    async Task<JsonWebToken> Read(string token, CancellationToken cancellation)
    {
        var keys = await Ask(new(HttpMethod.Get, $"{Pages}/auth/keys"), cancellation).ConfigureAwait(false);
        var expected = new TokenValidationParameters
        {
            ValidIssuer = Pages,
            ValidAudience = settings.Id,
            ValidAlgorithms = [SecurityAlgorithms.RsaSha256],
            IssuerSigningKeys = new JsonWebKeySet(keys.GetRawText()).GetSigningKeys(),
            ClockSkew = TimeSpan.FromMinutes(1),
        };
        var read = await tokens.ValidateTokenAsync(token, expected).ConfigureAwait(false);
        return read.IsValid
            ? (JsonWebToken)read.SecurityToken
            : throw new LoginProviderException($"Apple's answer can't be believed: {read.Exception.GetType().Name}.");
    }

    static string Claim(JsonWebToken token, string name) => token.TryGetClaim(name, out var claim) ? claim.Value : "";

    /// <summary>Apple wants a freshly signed token in place of a fixed secret.</summary>
    string Secret() =>
        tokens.CreateToken(
            new SecurityTokenDescriptor
            {
                Issuer = settings.Team,
                Audience = Pages,
                Claims = new Dictionary<string, object> { ["sub"] = settings.Id },
                IssuedAt = DateTime.UtcNow,
                Expires = DateTime.UtcNow.AddMinutes(5),
                SigningCredentials = signature,
            }
        );

    /// <summary>The name comes only with somebody's first sign-in, and unsigned. That does no harm: people may be called what they like.</summary>
    static string NameIn(string user)
    {
        if (user == "")
            return "";
        try
        {
            return JsonDocument.Parse(user).RootElement is var all && all.TryGetProperty("name", out var name)
                ? Text(name, "firstName")
                : "";
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return "";
        }
    }
}
