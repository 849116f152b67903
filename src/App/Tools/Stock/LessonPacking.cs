using System.Text;
using System.Text.Json;

namespace Vantoq.App;

/// <summary>Puts a lesson's drawings into an archive as they are written now, together with the things that they show.</summary>
public static class LessonPacking
{
    /// <summary>How a drawing's name begins, and the part of the content's files in which it stands.</summary>
    static readonly (string Family, string Part, Func<int, JsonElement?> Entry)[] kinds =
    [
        ("qImg_", "pictures", Terms.Picture),
        ("TFPrefab_", "widgets", Terms.Widget),
        ("Shading_", "shadings", Terms.Shading),
    ];

    public static void Pack(string folder, string lesson, IEnumerable<string> drawings)
    {
        var entries = kinds.ToDictionary(kind => kind.Part, kind => Entries(drawings, kind.Family, kind.Entry));
        Dictionary<string, byte[]> files = new()
        {
            [LessonArchive.MadeFor] = Encoding.ASCII.GetBytes(ProgramVersion.Installed),
            [LessonArchive.Drawings] = Written(entries),
        };
        var words = entries.Values.SelectMany(part => part.Values).OfType<JsonElement>().SelectMany(WordsIn);
        foreach (var thing in words.Where(IsName).Distinct())
            if (Content.File("pictures", LessonArchive.Things, thing + ".svg") is var file && File.Exists(file))
                files[$"{LessonArchive.Things}/{thing}.svg"] = File.ReadAllBytes(file);
        Directory.CreateDirectory(folder);
        LessonArchive.Pack(Path.Combine(folder, lesson + LessonArchive.Ending), files);
    }

    static Dictionary<string, JsonElement?> Entries(IEnumerable<string> drawings, string family, Func<int, JsonElement?> entry) =>
        drawings
            .Where(name => name.StartsWith(family, StringComparison.Ordinal))
            .Select(name => name[family.Length..])
            .ToDictionary(number => number, number => entry(int.Parse(number, NumberText.Culture)));

    static byte[] Written(Dictionary<string, Dictionary<string, JsonElement?>> entries)
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text))
        {
            writer.WriteStartObject();
            foreach (var (part, drawings) in entries)
            {
                writer.WriteStartObject(part);
                foreach (var (number, entry) in drawings)
                {
                    if (entry is not { } written)
                        continue; // nobody has drawn it yet
                    writer.WritePropertyName(number);
                    written.WriteTo(writer);
                }
                writer.WriteEndObject();
            }
            writer.WriteEndObject();
        }
        return text.ToArray();
    }

    static IEnumerable<string> WordsIn(JsonElement entry) =>
        entry.ValueKind switch
        {
            JsonValueKind.String => [entry.GetString()!],
            JsonValueKind.Array => entry.EnumerateArray().SelectMany(WordsIn),
            JsonValueKind.Object => entry.EnumerateObject().SelectMany(part => WordsIn(part.Value)),
            _ => [],
        };

    static bool IsName(string word) => word.All(sign => char.IsAsciiLetterLower(sign) || char.IsAsciiDigit(sign) || sign == '-');
}
