using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>Somebody whom Facebook or Apple has identified. Name and mail address may be missing.</summary>
sealed record ProviderAccount(LoginProvider Service, string Id, string Name, string Email);

/// <summary>Asks a service with accounts of its own, such as Facebook, who somebody is.</summary>
abstract class LoginProviderClient(LoginProvider kind, string serverAddress, HttpClient web)
{
    public LoginProvider Kind => kind;

    /// <summary>Where the service sends browsers back to; it takes only the address that it was told when it was set up.</summary>
    protected string RedirectAddress { get; } = $"{serverAddress}/outside/{kind}".ToLowerInvariant();

    /// <summary>The service's own sign-in page. The browser brings the state back from there, and the service signs the nonce.</summary>
    public abstract string SignInPage(string state, string nonce);

    /// <summary>Asks the service whose code a browser has brought.</summary>
    public abstract Task<ProviderAccount> WhoIs(IFormCollection answer, string nonce, CancellationToken cancellation);

    protected static string Address(string page, params (string Name, string Value)[] query) =>
        QueryHelpers.AddQueryString(page, query.Select(one => KeyValuePair.Create(one.Name, (string?)one.Value)));

    protected async Task<JsonElement> Ask(HttpRequestMessage question, CancellationToken cancellation)
    {
        using var request = question;
        using var reply = await web.SendAsync(request, cancellation).ConfigureAwait(false);
        var text = await reply.Content.ReadAsStringAsync(cancellation).ConfigureAwait(false);
        // the log doesn't get the reply's text, which can hold the secret or the code
        if (!reply.IsSuccessStatusCode)
            throw new LoginProviderException($"{kind} answers with status {(int)reply.StatusCode}.");
        try
        {
            return JsonDocument.Parse(text).RootElement.Clone();
        }
        catch (JsonException e)
        {
            throw new LoginProviderException($"{kind} answers something else than it should.", e);
        }
    }

    protected static string Text(JsonElement from, string name) =>
        from.ValueKind == JsonValueKind.Object && from.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String
            ? value.GetString()!
            : "";
}

/// <summary>A service refused, or its answer can't be believed. The message goes into the log.</summary>
sealed class LoginProviderException(string message, Exception? cause = null) : Exception(message, cause);
