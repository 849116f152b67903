using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;

namespace Vantoq.Server;

/// <summary>What a request sends. It lies in memory until it is answered, so its size has an end, and all large ones together have one.</summary>
static class Body
{
    /// <summary>A sign-in, a registration or a note fits in, so that is all that strangers may send.</summary>
    public const int Small = 1 << 16;

    /// <summary>A long exam with all its answers takes some hundred thousand bytes.</summary>
    public const int Large = 1 << 20;

    /// <summary>What is known before it comes, and no more than is kept.</summary>
    public static long Length(HttpContext http) =>
        Math.Min(Large, http.Request.ContentLength ?? (http.Request.Headers.TransferEncoding.Count > 0 ? Large : 0));

    /// <summary>One that is too large is read on and dropped, or the sender would never see the answer.</summary>
    /// <param name="refusal">What its sender hears then.</param>
    public static async Task<MemoryStream> Read(HttpContext http, int largest, CancellationToken patience, string refusal = Reasons.TooMuch)
    {
        var body = new MemoryStream((int)Math.Min(largest, Length(http)));
        if (http.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true)
            return body;
        var buffer = new byte[16384];
        long length = 0;
        for (int read; (read = await http.Request.Body.ReadAsync(buffer, patience).ConfigureAwait(false)) > 0; length += read)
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

    /// <summary>Its fields. Programs write UTF-8, whatever else a request may say.</summary>
    public static async Task<IFormCollection> Form(MemoryStream body)
    {
        using var reader = new FormReader(body, Encoding.UTF8) { ValueCountLimit = 100, ValueLengthLimit = Large };
        return new FormCollection(await reader.ReadFormAsync().ConfigureAwait(false));
    }
}
