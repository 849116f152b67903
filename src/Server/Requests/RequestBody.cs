using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>
/// Reads the bodies of requests. Bodies are held in memory, so their size is limited, and so is the number of large bodies at the same time.
/// </summary>
static class RequestBody
{
    /// <summary>The largest body from clients that aren't signed in: 64 KB, enough for a registration or a message for support.</summary>
    public const int MaxSmallBytes = 1 << 16;

    /// <summary>The largest body that is accepted: 1 MB. A long exam with all its answers takes some hundred thousand bytes.</summary>
    public const int MaxBytes = 1 << 20;

    /// <summary>
    /// Returns the body's length according to the request's headers, at most <see cref="MaxBytes"/>. An unknown length counts as
    /// <see cref="MaxBytes"/>, too.
    /// </summary>
    public static long AnnouncedLengthOf(HttpContext http) =>
        Math.Min(MaxBytes, http.Request.ContentLength ?? (http.Request.Headers.TransferEncoding.Count > 0 ? MaxBytes : 0));

    /// <summary>
    /// Reads a request's body. If it is too large, the rest is still read and dropped, since clients read the error only after sending everything.
    /// </summary>
    /// <param name="tooLargeError">The error for a body that is too large.</param>
    public static async Task<MemoryStream> Read(
        HttpContext http,
        int maxBytes,
        CancellationToken cancellation,
        string tooLargeError = RefusalReasons.TooMuchText
    )
    {
        var body = new MemoryStream((int)Math.Min(maxBytes, AnnouncedLengthOf(http)));
        if (http.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true)
            return body;
        var buffer = new byte[16384];
        long totalLength = 0;
        for (
            int chunkLength;
            (chunkLength = await http.Request.Body.ReadAsync(buffer, cancellation).ConfigureAwait(false)) > 0;
            totalLength += chunkLength
        )
        {
            // a client that goes on sending far too much is cut off
            if (totalLength > 32 * maxBytes)
                http.Abort();
            if (totalLength + chunkLength <= maxBytes)
                body.Write(buffer, 0, chunkLength);
        }
        if (totalLength > maxBytes)
            throw new RequestRefusedException(tooLargeError);
        body.Position = 0;
        return body;
    }

    /// <summary>Reads the form fields in a body, always as UTF-8, whatever the request's headers say.</summary>
    public static async Task<IFormCollection> ParseForm(MemoryStream body)
    {
        using var reader = new FormReader(body, Encoding.UTF8) { ValueCountLimit = 100, ValueLengthLimit = MaxBytes };
        return new FormCollection(await reader.ReadFormAsync().ConfigureAwait(false));
    }
}
