using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>Sign-in with Facebook, which answers the browser's code with an access token. With that token the profile is read.</summary>
sealed class Facebook(FacebookSettings settings, string serverAddress, HttpClient web)
    : LoginProviderClient(LoginProvider.Facebook, serverAddress, web)
{
    const string Pages = "https://www.facebook.com",
        Data = "https://graph.facebook.com";

    public override string SignInPage(string state, string nonce) =>
        Address(
            $"{Pages}/dialog/oauth",
            ("client_id", settings.Id),
            ("redirect_uri", RedirectAddress),
            ("state", state),
            ("response_type", "code"),
            ("scope", "public_profile,email")
        );

    public override async Task<ProviderAccount> WhoIs(IFormCollection answer, string nonce, CancellationToken cancellation)
    {
        var keyAddress = Address(
            $"{Data}/oauth/access_token",
            ("client_id", settings.Id),
            ("client_secret", settings.Secret),
            ("redirect_uri", RedirectAddress),
            ("code", answer["code"].ToString())
        );
        var reply = await Ask(new(HttpMethod.Get, keyAddress), cancellation).ConfigureAwait(false);
        var key = Text(reply, "access_token");
        // this proof shows that the token is used by the server that it was given to
        var proof = HMACSHA256.HashData(Encoding.UTF8.GetBytes(settings.Secret), Encoding.UTF8.GetBytes(key));
        var profileAddress = Address(
            $"{Data}/me",
            ("fields", "id,first_name,last_name,email"),
            ("access_token", key),
            ("appsecret_proof", Convert.ToHexStringLower(proof))
        );
        var profile = await Ask(new(HttpMethod.Get, profileAddress), cancellation).ConfigureAwait(false);
        return Text(profile, "id") is { Length: > 0 } id
            ? new(Kind, id, Text(profile, "first_name"), Text(profile, "email"))
            : throw new LoginProviderException("Facebook names nobody.");
    }
}
