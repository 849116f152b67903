/*
 * Builds a school's profile from four configuration values, each passed through its own check. The
 * first value that fails ends the reading with a FormatException whose message names the setting,
 * so there is never a half-read profile. The logo is checked on disk, but only its full path goes
 * into the profile.
 */
using System.Text.RegularExpressions;
using Microsoft.Extensions.Configuration;

namespace Vantoq.Server;

/// <summary>Reads what a school says about itself, and refuses what programs couldn't show.</summary>
static partial class ProfileSettings
{
    public static readonly string[] Names = ["Maintenance", "SupportNumber", "Logo", "SwitchedOff"];
    /// <summary>
    /// The notice is limited in characters, the logo in bytes.
    /// </summary>
    const int LongestNotice = 300,
        LargestLogo = 1_000_000;

    /// <param name="folder">Where the logo lies, if its whole path isn't named.</param>
    public static SchoolProfile Read(IConfiguration values, string folder) =>
        new()
        {
            Maintenance = Notice(values["Maintenance"]?.Trim() ?? ""),
            SupportNumber = values["SupportNumber"] is { } number ? Phone(number) : null,
            Logo = values["Logo"] is { Length: > 0 } logo ? Picture(Path.GetFullPath(Path.Combine(folder, logo))) : null,
            SwitchedOff = [.. WordsOf(values.GetSection("SwitchedOff")).Select(Feature)],
        };

    /// <summary>The notice during maintenance. With "1", programs show words of their own.</summary>
    static string Notice(string text) =>
        text.ToLowerInvariant() is "0" or "false" ? ""
        : text.Length <= LongestNotice ? text
        : throw new FormatException($"Maintenance has {text.Length} letters, but people can read {LongestNotice} at most.");

    /// <summary>
    /// Spaces and hyphens are dropped before the check, and the shortened number is returned: "+962
    /// 6500-1234" becomes "+96265001234". The "is var" part always matches and only names the
    /// result. A setting that is there but empty gives an empty text, whereas Read gives null for
    /// one that is absent.
    /// </summary>
    static string Phone(string text) =>
        string.Concat(text.Where(sign => sign is not (' ' or '-'))) is var number && Number().IsMatch(number)
            ? number
            : throw new FormatException($"SupportNumber is \"{text}\", but must be a phone number such as +96265001234.");

    /// <summary>
    /// The anchors \A and \z cover the whole text; with $ instead, a line break at the end would
    /// pass. The outer question mark lets the empty text through.
    /// </summary>
    [GeneratedRegex(@"\A(\+?[0-9]{3,15})?\z")]
    private static partial Regex Number();

    static string Picture(string file)
    {
        if (!File.Exists(file))
            throw new FormatException($"Logo is {file}, but there is no such file.");
        if (new FileInfo(file).Length > LargestLogo)
            throw new FormatException($"Logo is {file}, but such a picture may have {LargestLogo / 1_000_000} MB at most.");
        using var stream = File.OpenRead(file);
        // The tuple reads the first byte, then the second. ReadByte gives -1 at the end of a file,
        // so an empty or one-byte file matches neither pattern and is refused.
        return (stream.ReadByte(), stream.ReadByte()) is (0x89, 'P') or (0xFF, 0xD8)
            ? file
            : throw new FormatException($"Logo is {file}, but must be a PNG or JPEG picture.");
    }

    /// <summary>Written with commas or as a list.</summary>
    static IEnumerable<string> WordsOf(IConfigurationSection list) =>
        (list.Value?.Split(',') ?? list.GetChildren().Select(word => word.Value ?? ""))
            .Select(word => word.Trim())
            .Where(word => word != "");

    /// <summary>
    /// Enum.TryParse also accepts numbers, so "0" could pass as a feature; the digit check refuses
    /// it, and IsDefined refuses values without a name. Reading name[0] needs a text that isn't
    /// empty, which WordsOf ensures by dropping empty words.
    /// </summary>
    static SchoolFeature Feature(string name) =>
        Enum.TryParse<SchoolFeature>(name, ignoreCase: true, out var feature) && Enum.IsDefined(feature) && !char.IsDigit(name[0])
            ? feature
            : throw new FormatException(
                $"SwitchedOff names \"{name}\", but a school can only do without {string.Join(", ", Enum.GetNames<SchoolFeature>())}."
            );
}
