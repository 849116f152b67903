using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>A person whom Facebook or Apple has identified. Name and email address may be empty.</summary>
sealed record ProviderAccount(LoginProvider Provider, string Id, string Name, string Email);

/// <summary>Asks a login provider, such as Facebook, who somebody is.</summary>
abstract class LoginProviderClient(LoginProvider provider, string serverAddress, HttpClient httpClient)
{
    public LoginProvider Provider => provider;

    /// <summary>
    /// The address to which the provider sends browsers back. It must be the same as in the provider's own settings for this server.
    /// </summary>
    protected string RedirectUrl { get; } = $"{serverAddress}/outside/{provider}".ToLowerInvariant();

    /// <summary>
    /// Returns the address of the provider's sign-in page. After the sign-in, the browser brings the state back to this server. Apple's signed
    /// answer also contains the nonce; Facebook doesn't use it.
    /// </summary>
    public abstract string BuildSignInUrl(string state, string nonce);

    /// <summary>Sends the provider the code that a browser has brought back, and returns the person who has signed in.</summary>
    public abstract Task<ProviderAccount> Identify(IFormCollection callbackFields, string nonce, CancellationToken cancellation);

    protected static string BuildUrl(string page, params (string Name, string Value)[] query) =>
        QueryHelpers.AddQueryString(page, query.Select(parameter => KeyValuePair.Create(parameter.Name, (string?)parameter.Value)));

    protected async Task<JsonElement> Send(HttpRequestMessage message, CancellationToken cancellation)
    {
        using var request = message;
        using var reply = await httpClient.SendAsync(request, cancellation).ConfigureAwait(false);
        var text = await reply.Content.ReadAsStringAsync(cancellation).ConfigureAwait(false);
        // the reply's text isn't logged, since it can hold the secret or the code
        if (!reply.IsSuccessStatusCode)
            throw new LoginProviderException($"{provider} answers with status {(int)reply.StatusCode}.");
        try
        {
            return JsonDocument.Parse(text).RootElement.Clone();
        }
        catch (JsonException e)
        {
            throw new LoginProviderException($"{provider} answers something else than it should.", e);
        }
    }

    protected static string TextOf(JsonElement json, string name) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String
            ? value.GetString()!
            : "";
}

/// <summary>Thrown when a provider refuses a request, or its answer can't be trusted. The message is written into the log.</summary>
sealed class LoginProviderException(string message, Exception? cause = null) : Exception(message, cause);
