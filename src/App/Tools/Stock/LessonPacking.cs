using System.Text;
using System.Text.Json;

namespace Vantoq.App;

/// <summary>Packs the current drawings of a lesson into an archive, together with the illustrations that they use.</summary>
public static class LessonPacking
{
    /// <summary>
    /// The kinds of drawing: the beginning of their names, their section in the archive, and the function that finds their content by number.
    /// </summary>
    static readonly (string NamePrefix, string Section, Func<int, JsonElement?> FindEntry)[] drawingKinds =
    [
        ("qImg_", "pictures", Terms.FindPicture),
        ("TFPrefab_", "widgets", Terms.FindWidget),
        ("Shading_", "shadings", Terms.FindShading),
    ];

    public static void Pack(string folder, string lesson, IEnumerable<string> drawings)
    {
        var entriesBySection = drawingKinds.ToDictionary(
            kind => kind.Section,
            kind => FindEntries(drawings, kind.NamePrefix, kind.FindEntry)
        );
        Dictionary<string, byte[]> files = new()
        {
            [LessonArchive.VersionFile] = Encoding.ASCII.GetBytes(ProgramVersion.Installed),
            [LessonArchive.DrawingsFile] = ToJson(entriesBySection),
        };
        var texts = entriesBySection.Values.SelectMany(section => section.Values).OfType<JsonElement>().SelectMany(TextsIn);
        foreach (var illustrationName in texts.Where(CouldBeIllustrationName).Distinct())
            if (Content.FilePath("pictures", LessonArchive.PicturesFolder, illustrationName + ".svg") is var file && File.Exists(file))
                files[$"{LessonArchive.PicturesFolder}/{illustrationName}.svg"] = File.ReadAllBytes(file);
        Directory.CreateDirectory(folder);
        LessonArchive.Pack(Path.Combine(folder, lesson + LessonArchive.FileExtension), files);
    }

    static Dictionary<string, JsonElement?> FindEntries(
        IEnumerable<string> drawings,
        string namePrefix,
        Func<int, JsonElement?> findEntry
    ) =>
        drawings
            .Where(name => name.StartsWith(namePrefix, StringComparison.Ordinal))
            .Select(name => name[namePrefix.Length..])
            .ToDictionary(number => number, number => findEntry(int.Parse(number, NumberText.Culture)));

    static byte[] ToJson(Dictionary<string, Dictionary<string, JsonElement?>> entriesBySection)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream))
        {
            writer.WriteStartObject();
            foreach (var (section, drawings) in entriesBySection)
            {
                writer.WriteStartObject(section);
                foreach (var (number, entry) in drawings)
                {
                    if (entry is not { } json)
                        continue; // a drawing without content is left out of the archive
                    writer.WritePropertyName(number);
                    json.WriteTo(writer);
                }
                writer.WriteEndObject();
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    static IEnumerable<string> TextsIn(JsonElement entry) =>
        entry.ValueKind switch
        {
            JsonValueKind.String => [entry.GetString()!],
            JsonValueKind.Array => entry.EnumerateArray().SelectMany(TextsIn),
            JsonValueKind.Object => entry.EnumerateObject().SelectMany(property => TextsIn(property.Value)),
            _ => [],
        };

    static bool CouldBeIllustrationName(string text) =>
        text.All(character => char.IsAsciiLetterLower(character) || char.IsAsciiDigit(character) || character == '-');
}
