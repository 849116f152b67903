using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>Reads the bodies of requests. They lie in memory until they are answered, so there is a limit for each, and one for all large ones together.</summary>
static class Body
{
    /// <summary>A sign-in, a registration or a message for support fits in, so that is all that strangers may send.</summary>
    public const int Small = 1 << 16;

    /// <summary>A long exam with all its answers takes some hundred thousand bytes.</summary>
    public const int Large = 1 << 20;

    /// <summary>The length that a request announces, but no more than <see cref="Large"/>, which also stands for an unknown length.</summary>
    public static long Length(HttpContext http) =>
        Math.Min(Large, http.Request.ContentLength ?? (http.Request.Headers.TransferEncoding.Count > 0 ? Large : 0));

    /// <summary>One that is too large is read on and dropped, or the sender would never see the answer.</summary>
    /// <param name="refusal">The error for a body that is too large.</param>
    public static async Task<MemoryStream> Read(
        HttpContext http,
        int largest,
        CancellationToken cancellation,
        string refusal = Reasons.TooMuch
    )
    {
        var body = new MemoryStream((int)Math.Min(largest, Length(http)));
        if (http.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true)
            return body;
        var buffer = new byte[16384];
        long length = 0;
        for (int read; (read = await http.Request.Body.ReadAsync(buffer, cancellation).ConfigureAwait(false)) > 0; length += read)
        {
            if (length > 32 * largest)
                http.Abort();
            if (length + read <= largest)
                body.Write(buffer, 0, read);
        }
        if (length > largest)
            throw new Refusal(refusal);
        body.Position = 0;
        return body;
    }

    /// <summary>The form fields in a body. Programs write UTF-8, whatever else a request may say.</summary>
    public static async Task<IFormCollection> Form(MemoryStream body)
    {
        using var reader = new FormReader(body, Encoding.UTF8) { ValueCountLimit = 100, ValueLengthLimit = Large };
        return new FormCollection(await reader.ReadFormAsync().ConfigureAwait(false));
    }
}
