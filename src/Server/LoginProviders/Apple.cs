using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Vantoq.Server;

/// <summary>Sign-in with Apple, which exchanges the browser's code for a signed token that identifies the person.</summary>
sealed class Apple(AppleSettings settings, string serverAddress, HttpClient httpClient)
    : LoginProviderClient(LoginProvider.Apple, serverAddress, httpClient)
{
    const string AppleUrl = "https://appleid.apple.com";
    static readonly JsonWebTokenHandler tokenHandler = new();
    readonly SigningCredentials signingCredentials = new(LoadKey(settings), SecurityAlgorithms.EcdsaSha256);

    static ECDsaSecurityKey LoadKey(AppleSettings settings)
    {
        var key = ECDsa.Create();
        key.ImportFromPem(settings.PrivateKey);
        return new(key) { KeyId = settings.KeyId };
    }

    /// <summary>Returns the address of Apple's sign-in page. Apple sends names and email addresses only in the response mode "form_post".</summary>
    public override string BuildSignInUrl(string state, string nonce) =>
        BuildUrl(
            $"{AppleUrl}/auth/authorize",
            ("client_id", settings.ClientId),
            ("redirect_uri", RedirectUrl),
            ("state", state),
            ("nonce", nonce),
            ("response_type", "code"),
            ("response_mode", "form_post"),
            ("scope", "name email")
        );

    public override async Task<ProviderAccount> Identify(IFormCollection callbackFields, string nonce, CancellationToken cancellation)
    {
        var form = new FormUrlEncodedContent([
            new("client_id", settings.ClientId),
            new("client_secret", CreateClientSecret()),
            new("code", callbackFields["code"].ToString()),
            new("grant_type", "authorization_code"),
            new("redirect_uri", RedirectUrl),
        ]);
        var reply = await Send(new(HttpMethod.Post, $"{AppleUrl}/auth/token") { Content = form }, cancellation).ConfigureAwait(false);
        var idToken = await ReadVerifiedToken(TextOf(reply, "id_token"), cancellation).ConfigureAwait(false);
        if (ClaimOf(idToken, "nonce") != nonce)
            throw new LoginProviderException("Apple's answer belongs to another question.");
        var email = ClaimOf(idToken, "email_verified").Equals("true", StringComparison.OrdinalIgnoreCase) ? ClaimOf(idToken, "email") : "";
        return ClaimOf(idToken, "sub") is { Length: > 0 } id
            ? new(Provider, id, FirstNameOf(callbackFields["user"].ToString()), email)
            : throw new LoginProviderException("Apple names nobody.");
    }

    /// <summary>Reads a token, and checks that Apple has signed it for this school and that it hasn't expired.</summary>
    async Task<JsonWebToken> ReadVerifiedToken(string token, CancellationToken cancellation)
    {
        var keys = await Send(new(HttpMethod.Get, $"{AppleUrl}/auth/keys"), cancellation).ConfigureAwait(false);
        var validationParameters = new TokenValidationParameters
        {
            ValidIssuer = AppleUrl,
            ValidAudience = settings.ClientId,
            ValidAlgorithms = [SecurityAlgorithms.RsaSha256],
            IssuerSigningKeys = new JsonWebKeySet(keys.GetRawText()).GetSigningKeys(),
            ClockSkew = TimeSpan.FromMinutes(1),
        };
        var validation = await tokenHandler.ValidateTokenAsync(token, validationParameters).ConfigureAwait(false);
        return validation.IsValid
            ? (JsonWebToken)validation.SecurityToken
            : throw new LoginProviderException($"Apple's answer can't be believed: {validation.Exception.GetType().Name}.");
    }

    static string ClaimOf(JsonWebToken token, string name) => token.TryGetClaim(name, out var claim) ? claim.Value : "";

    /// <summary>Creates the token that Apple expects in place of a fixed client secret. It is valid for five minutes.</summary>
    string CreateClientSecret() =>
        tokenHandler.CreateToken(
            new SecurityTokenDescriptor
            {
                Issuer = settings.TeamId,
                Audience = AppleUrl,
                Claims = new Dictionary<string, object> { ["sub"] = settings.ClientId },
                IssuedAt = DateTime.UtcNow,
                Expires = DateTime.UtcNow.AddMinutes(5),
                SigningCredentials = signingCredentials,
            }
        );

    /// <summary>
    /// Returns the first name from the JSON that Apple sends with a person's first sign-in, or "". The name isn't signed, but people may call
    /// themselves what they like.
    /// </summary>
    static string FirstNameOf(string userJson)
    {
        if (userJson == "")
            return "";
        try
        {
            return JsonDocument.Parse(userJson).RootElement is var root && root.TryGetProperty("name", out var name)
                ? TextOf(name, "firstName")
                : "";
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return "";
        }
    }
}
