using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Says what stands on the screen beside a question's text, its picture and the boxes to fill in, for people who read questions as text. Values that
/// differ from instance to instance appear under their names: "@x0@", "@l0@".
/// </summary>
static partial class PictureDescription
{
    public static string Of(Question question)
    {
        var picture =
            Terms.Picture(question.PictureNumber) is { } drawn ? Picture(drawn)
            : question.OwnFigure is { } figure ? Sketched(figure)
            : question.OwnTable is { } rows ? Table(rows)
            : "";
        var widget = Terms.Widget(question.WidgetNumber) is { } boxes ? Widget(boxes) : "";
        return WithLabels(question.globalLabels is { Count: > 0 } formulas ? formulas : question.Labels, Joined("\n", [picture, widget]));
    }

    /// <summary>A label stands there as the formula that makes it.</summary>
    static string WithLabels(IReadOnlyList<string> labels, string text)
    {
        var all = Joined(Terms.Get("ListComma"), labels.Select((_, i) => $"@l{i}@"));
        return LabelName().Replace(text.Replace(AllLabels, all), FormulaOf);

        string FormulaOf(Match name) =>
            labels.ElementAtOrDefault(int.Parse(name.Groups[1].Value, NumberText.Culture))?.Replace("#", "").Trim() ?? name.Value;
    }

    /// <summary>The place of all labels, which cards and tags without texts of their own show.</summary>
    const string AllLabels = "@labels@";

    static string Widget(JsonElement widget)
    {
        if (widget.ValueKind == JsonValueKind.String)
            return Terms.Get("Shown_boxes").Replace("{boxes}", Named(widget.GetString()!));
        if (widget.TryGetProperty("pictures", out var pictures))
            return Several(Terms.Get("Shown_circle_these"), pictures);
        return widget.TryGetProperty("boxes", out var boxes) ? Joined("\n", [Picture(widget.GetProperty("picture")), Widget(boxes)]) : "";
    }

    /// <summary>Drawings that only illustrate have no words.</summary>
    static string Picture(JsonElement entry) => Picture(entry, entry.GetProperty("kind").GetString()!);

    static string Picture(JsonElement entry, string kind)
    {
        if (kind == "fraction" && entry.TryGetProperty("shapes", out var shapes))
            return Joined(" / ", shapes.EnumerateArray().Select(shape => Picture(shape, kind)));
        var term = $"Shown_{kind}";
        var words = Terms.IsWritten(term) ? Sentence(term, name => Told(entry, name)) : "";
        return entry.TryGetProperty("pictures", out var pictures) ? Several(words, pictures) : words;
    }

    static string Several(string words, JsonElement pictures) =>
        Joined(": ", [words, Joined(" / ", pictures.EnumerateArray().Select(Picture))]);

    /// <summary>Describes a figure that has no entry: it is drawn on a canvas that records what can be counted or read there.</summary>
    static string Sketched(Figure figure)
    {
        var canvas = new RecordingCanvas();
        figure.Draw(canvas);
        List<string> colours = [.. canvas.Balls.Concat(canvas.Parts).Select(NamedColours.NameOf).OfType<string>()];
        return Sentence("Shown_sketch", name => name switch
            {
                "things" => Counted(canvas.Images.Select(image => Path.GetFileName(image))),
                "colours" => colours.TrueForAll(colour => colour == "white") ? "" : Counted(colours),
                _ => Joined(Terms.Get("ListComma"), canvas.Texts),
            });
    }

    static string Table(IEnumerable<IEnumerable<string?>> rows) =>
        Sentence("Shown_table", _ => Joined(" / ", rows.Select(row => Joined(Terms.Get("ListComma"), row.Select(cell => cell ?? "[]")))));

    static string Counted(IEnumerable<string> names) =>
        Joined(Terms.Get("ListComma"), names.GroupBy(name => name).Select(alike => $"{alike.Key} × {alike.Count()}"));

    static string Sentence(string term, Func<string, string> told) =>
        Joined(Terms.Get("ListComma"), Terms.Get(term).Split('|').Select(part => Filled(part, told)));

    /// <summary>Fills a part of the sentence. It is left out where the picture lacks what it tells.</summary>
    static string Filled(string part, Func<string, string> told)
    {
        var needs = Need().Matches(part).ToDictionary(need => need.Value, need => told(need.Groups[1].Value));
        return needs.ContainsValue("") ? "" : needs.Aggregate(part, (text, need) => text.Replace(need.Key, need.Value));
    }

    static string Told(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out var value) ? Said(value, name)
        : name is "lines" or "tags" ? AllLabels
        : "";

    static string Said(JsonElement value, string name = "") =>
        value.ValueKind switch
        {
            JsonValueKind.Array when name is "corners" or "at" => Joined(
                " ",
                value.EnumerateArray().Select(part => Said(part)).Chunk(2).Select(place => $"({string.Join(", ", place)})")
            ),
            JsonValueKind.String => Named(value.GetString()!),
            JsonValueKind.Array => Joined(
                value.EnumerateArray().Any(part => part.ValueKind == JsonValueKind.Array) ? " / " : Terms.Get("ListComma"),
                value.EnumerateArray().Select(part => Said(part))
            ),
            JsonValueKind.Object when value.TryGetProperty(Language.IsArabic ? "ar" : "en", out var text) => Named(text.GetString()!),
            JsonValueKind.Object => Joined(" ", value.EnumerateObject().Select(Property)),
            _ => value.GetRawText(),
        };

    /// <summary>Angles and sides are named by their capital letters. An angle without a text is a right one.</summary>
    static string Property(JsonProperty part) =>
        part.Name.All(char.IsLower)
            ? Said(part.Value, part.Name)
            : $"{part.Name} = {(Said(part.Value) is { Length: > 0 } text ? text : "90°")}";

    static string Joined(string between, IEnumerable<string> parts) => string.Join(between, parts.Where(part => part != ""));

    /// <summary>"{0}" and "l0" are labels, "{x0}" and "x0" variables, "&lt;key&gt;" a term.</summary>
    static string Named(string text)
    {
        text = Term().Replace(text, key => Terms.Get(key.Groups[1].Value));
        return Value().Replace(Label().Replace(text, "@l$1@"), "@$1$2@");
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Need();

    [GeneratedRegex(@"@l(\d+)@")]
    private static partial Regex LabelName();

    [GeneratedRegex(@"<([^<>\s]+)>")]
    private static partial Regex Term();

    [GeneratedRegex(@"(?<!\\frac|\}|\^)\{(\d+)\}")]
    private static partial Regex Label();

    [GeneratedRegex(@"(?<![\w@])\{?([xl])(\d+)\}?(?!\w)")]
    private static partial Regex Value();
}
