using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>Sign-in with Facebook, which exchanges the browser's code for an access token. With that token, the person's profile is read.</summary>
sealed class Facebook(FacebookSettings settings, string serverAddress, HttpClient httpClient)
    : LoginProviderClient(LoginProvider.Facebook, serverAddress, httpClient)
{
    const string FacebookUrl = "https://www.facebook.com",
        GraphUrl = "https://graph.facebook.com";

    public override string BuildSignInUrl(string state, string nonce) =>
        BuildUrl(
            $"{FacebookUrl}/dialog/oauth",
            ("client_id", settings.AppId),
            ("redirect_uri", RedirectUrl),
            ("state", state),
            ("response_type", "code"),
            ("scope", "public_profile,email")
        );

    public override async Task<ProviderAccount> Identify(IFormCollection callbackFields, string nonce, CancellationToken cancellation)
    {
        var tokenUrl = BuildUrl(
            $"{GraphUrl}/oauth/access_token",
            ("client_id", settings.AppId),
            ("client_secret", settings.AppSecret),
            ("redirect_uri", RedirectUrl),
            ("code", callbackFields["code"].ToString())
        );
        var reply = await Send(new(HttpMethod.Get, tokenUrl), cancellation).ConfigureAwait(false);
        var accessToken = TextOf(reply, "access_token");
        // proves to Facebook that the token is used by the server for which it was issued
        var proof = HMACSHA256.HashData(Encoding.UTF8.GetBytes(settings.AppSecret), Encoding.UTF8.GetBytes(accessToken));
        var profileUrl = BuildUrl(
            $"{GraphUrl}/me",
            ("fields", "id,first_name,last_name,email"),
            ("access_token", accessToken),
            ("appsecret_proof", Convert.ToHexStringLower(proof))
        );
        var profile = await Send(new(HttpMethod.Get, profileUrl), cancellation).ConfigureAwait(false);
        return TextOf(profile, "id") is { Length: > 0 } id
            ? new(Provider, id, TextOf(profile, "first_name"), TextOf(profile, "email"))
            : throw new LoginProviderException("Facebook names nobody.");
    }
}
