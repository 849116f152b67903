using System.Text.RegularExpressions;
using Microsoft.Extensions.Configuration;

namespace Vantoq.Server;

/// <summary>Reads the settings that describe the school, and throws for values that programs couldn't show.</summary>
static partial class ProfileSettingsReader
{
    public static readonly string[] Names = ["Maintenance", "SupportNumber", "Logo", "SwitchedOff"];
    const int MaxNoticeLength = 300,
        MaxLogoBytes = 1_000_000;

    /// <param name="folder">The folder in which a relative path to the logo begins.</param>
    public static SchoolProfile Read(IConfiguration configuration, string folder) =>
        new()
        {
            MaintenanceNotice = ParseNotice(configuration["Maintenance"]?.Trim() ?? ""),
            SupportNumber = configuration["SupportNumber"] is { } number ? ParsePhoneNumber(number) : null,
            LogoFile = configuration["Logo"] is { Length: > 0 } logo ? CheckLogo(Path.GetFullPath(Path.Combine(folder, logo))) : null,
            DisabledFeatures = [.. ReadWords(configuration.GetSection("SwitchedOff")).Select(ParseFeature)],
        };

    /// <summary>Returns the notice during maintenance; empty for "0" and "false". For "1", programs show a text of their own.</summary>
    static string ParseNotice(string text) =>
        text.ToLowerInvariant() is "0" or "false" ? ""
        : text.Length <= MaxNoticeLength ? text
        : throw new FormatException($"Maintenance has {text.Length} letters, but people can read {MaxNoticeLength} at most.");

    static string ParsePhoneNumber(string text) =>
        string.Concat(text.Where(character => character is not (' ' or '-'))) is var number && PhoneNumberPattern().IsMatch(number)
            ? number
            : throw new FormatException($"SupportNumber is \"{text}\", but must be a phone number such as +96265001234.");

    /// <summary>A phone number such as +96265001234 or 911, or an empty text.</summary>
    [GeneratedRegex(@"\A(\+?[0-9]{3,15})?\z")]
    private static partial Regex PhoneNumberPattern();

    static string CheckLogo(string file)
    {
        if (!File.Exists(file))
            throw new FormatException($"Logo is {file}, but there is no such file.");
        if (new FileInfo(file).Length > MaxLogoBytes)
            throw new FormatException($"Logo is {file}, but such a picture may have {MaxLogoBytes / 1_000_000} MB at most.");
        using var stream = File.OpenRead(file);
        // the first two bytes of a PNG and of a JPEG file
        return (stream.ReadByte(), stream.ReadByte()) is (0x89, 'P') or (0xFF, 0xD8)
            ? file
            : throw new FormatException($"Logo is {file}, but must be a PNG or JPEG picture.");
    }

    /// <summary>Returns the words of a setting, which is a text with commas or a JSON list.</summary>
    static IEnumerable<string> ReadWords(IConfigurationSection setting) =>
        (setting.Value?.Split(',') ?? setting.GetChildren().Select(word => word.Value ?? ""))
            .Select(word => word.Trim())
            .Where(word => word != "");

    static SchoolFeature ParseFeature(string name) =>
        Enum.TryParse<SchoolFeature>(name, ignoreCase: true, out var feature) && Enum.IsDefined(feature) && !char.IsDigit(name[0])
            ? feature
            : throw new FormatException(
                $"SwitchedOff names \"{name}\", but a school can only do without {string.Join(", ", Enum.GetNames<SchoolFeature>())}."
            );
}
