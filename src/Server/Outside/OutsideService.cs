using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>Whom a service has named. It may know neither a name nor an address.</summary>
sealed record OutsidePerson(OutsideKind Service, string Id, string Name, string Email);

/// <summary>A service that knows people by itself, and tells this server who they are.</summary>
abstract class OutsideService(OutsideKind kind, string serverAddress, HttpClient web)
{
    public OutsideKind Kind => kind;

    /// <summary>Where the service sends browsers back to; it takes only the address that it was told when it was set up.</summary>
    protected string Answered { get; } = $"{serverAddress}/outside/{kind}".ToLowerInvariant();

    /// <summary>The service's own page. It hands the state back, and what it signs holds the nonce.</summary>
    public abstract string SignInPage(string state, string nonce);

    /// <summary>Asks the service itself whom the code that a browser has brought stands for.</summary>
    public abstract Task<OutsidePerson> WhoIs(IFormCollection answer, string nonce, CancellationToken patience);

    protected static string Address(string page, params (string Name, string Value)[] query) =>
        QueryHelpers.AddQueryString(page, query.Select(one => KeyValuePair.Create(one.Name, (string?)one.Value)));

    protected async Task<JsonElement> Ask(HttpRequestMessage question, CancellationToken patience)
    {
        using var request = question;
        using var reply = await web.SendAsync(request, patience).ConfigureAwait(false);
        var text = await reply.Content.ReadAsStringAsync(patience).ConfigureAwait(false);
        // what it answers can hold the secret or the code
        if (!reply.IsSuccessStatusCode)
            throw new OutsideException($"{kind} answers with status {(int)reply.StatusCode}.");
        try
        {
            return JsonDocument.Parse(text).RootElement.Clone();
        }
        catch (JsonException e)
        {
            throw new OutsideException($"{kind} answers something else than it should.", e);
        }
    }

    protected static string Text(JsonElement from, string name) =>
        from.ValueKind == JsonValueKind.Object && from.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String
            ? value.GetString()!
            : "";
}

/// <summary>A service said no, or something that can't be believed. The log hears why.</summary>
sealed class OutsideException(string message, Exception? cause = null) : Exception(message, cause);
