using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Describes a question's picture and answer boxes in words, for people who read questions as text. Random values appear as placeholders,
/// such as "@x0@", and labels as their formulas.
/// </summary>
static partial class PictureDescription
{
    public static string Describe(Question question)
    {
        var picture =
            Terms.FindPicture(question.PictureNumber) is { } pictureEntry ? DescribePicture(pictureEntry)
            : question.OwnFigure is { } figure ? DescribeDrawing(figure)
            : question.TableRows is { } rows ? DescribeTable(rows)
            : "";
        var widget = Terms.FindWidget(question.WidgetNumber) is { } widgetEntry ? DescribeWidget(widgetEntry) : "";
        return InsertLabelFormulas(
            question.globalLabels is { Count: > 0 } formulas ? formulas : question.Labels,
            JoinNonEmpty("\n", [picture, widget])
        );
    }

    /// <summary>Replaces label placeholders ("@l0@") by the formulas of the labels.</summary>
    static string InsertLabelFormulas(IReadOnlyList<string> labels, string text)
    {
        var allLabels = JoinNonEmpty(Terms.Get("ListComma"), labels.Select((_, i) => $"@l{i}@"));
        return LabelPlaceholderPattern().Replace(text.Replace(AllLabelsPlaceholder, allLabels), FormulaOf);

        string FormulaOf(Match placeholder) =>
            labels.ElementAtOrDefault(int.Parse(placeholder.Groups[1].Value, NumberText.Culture))?.Replace("#", "").Trim()
            ?? placeholder.Value;
    }

    /// <summary>Placeholder for all of the question's labels. Pictures of cards and tags show them if they have no texts of their own.</summary>
    const string AllLabelsPlaceholder = "@labels@";

    static string DescribeWidget(JsonElement widget)
    {
        if (widget.ValueKind == JsonValueKind.String)
            return Terms.Get("Shown_boxes").Replace("{boxes}", ReplaceReferences(widget.GetString()!));
        if (widget.TryGetProperty("pictures", out var pictures))
            return DescribeEach(Terms.Get("Shown_circle_these"), pictures);
        return widget.TryGetProperty("boxes", out var boxes)
            ? JoinNonEmpty("\n", [DescribePicture(widget.GetProperty("picture")), DescribeWidget(boxes)])
            : "";
    }

    /// <summary>Describes the picture with this JSON entry. The result is empty for kinds without a text "Shown_…", such as decoration.</summary>
    static string DescribePicture(JsonElement entry) => DescribePicture(entry, entry.GetProperty("kind").GetString()!);

    static string DescribePicture(JsonElement entry, string kind)
    {
        if (kind == "fraction" && entry.TryGetProperty("shapes", out var shapes))
            return JoinNonEmpty(" / ", shapes.EnumerateArray().Select(shape => DescribePicture(shape, kind)));
        var term = $"Shown_{kind}";
        var description = Terms.IsTranslated(term) ? FillSentence(term, name => PropertyText(entry, name)) : "";
        return entry.TryGetProperty("pictures", out var pictures) ? DescribeEach(description, pictures) : description;
    }

    static string DescribeEach(string introduction, JsonElement pictures) =>
        JoinNonEmpty(": ", [introduction, JoinNonEmpty(" / ", pictures.EnumerateArray().Select(DescribePicture))]);

    /// <summary>Describes a figure without a JSON entry. The figure is drawn on a canvas that records its images, colours and texts.</summary>
    static string DescribeDrawing(Figure figure)
    {
        var canvas = new RecordingCanvas();
        figure.Draw(canvas);
        List<string> colours = [.. canvas.EllipseColours.Concat(canvas.CellColours).Select(NamedColours.NameOf).OfType<string>()];
        return FillSentence("Shown_sketch", name => name switch
            {
                "things" => CountNames(canvas.Images.Select(image => Path.GetFileName(image))),
                "colours" => colours.TrueForAll(colour => colour == "white") ? "" : CountNames(colours),
                _ => JoinNonEmpty(Terms.Get("ListComma"), canvas.Texts),
            });
    }

    static string DescribeTable(IEnumerable<IEnumerable<string?>> rows) =>
        FillSentence("Shown_table", _ =>
            JoinNonEmpty(" / ", rows.Select(row => JoinNonEmpty(Terms.Get("ListComma"), row.Select(cell => cell ?? "[]"))))
        );

    static string CountNames(IEnumerable<string> names) =>
        JoinNonEmpty(Terms.Get("ListComma"), names.GroupBy(name => name).Select(equalNames => $"{equalNames.Key} × {equalNames.Count()}"));

    static string FillSentence(string term, Func<string, string> valueOf) =>
        JoinNonEmpty(Terms.Get("ListComma"), Terms.Get(term).Split('|').Select(part => FillSentencePart(part, valueOf)));

    /// <summary>Fills the placeholders in a part of a sentence. Returns an empty text if the picture has no value for one of them.</summary>
    static string FillSentencePart(string part, Func<string, string> valueOf)
    {
        var valuesByPlaceholder = PlaceholderPattern()
            .Matches(part)
            .ToDictionary(placeholder => placeholder.Value, placeholder => valueOf(placeholder.Groups[1].Value));
        return valuesByPlaceholder.ContainsValue("")
            ? ""
            : valuesByPlaceholder.Aggregate(part, (text, placeholder) => text.Replace(placeholder.Key, placeholder.Value));
    }

    static string PropertyText(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out var value) ? ValueText(value, name)
        : name is "lines" or "tags" ? AllLabelsPlaceholder
        : "";

    static string ValueText(JsonElement value, string name = "") =>
        value.ValueKind switch
        {
            JsonValueKind.Array when name is "corners" or "at" => JoinNonEmpty(
                " ",
                value.EnumerateArray().Select(part => ValueText(part)).Chunk(2).Select(point => $"({string.Join(", ", point)})")
            ),
            JsonValueKind.String => ReplaceReferences(value.GetString()!),
            JsonValueKind.Array => JoinNonEmpty(
                value.EnumerateArray().Any(part => part.ValueKind == JsonValueKind.Array) ? " / " : Terms.Get("ListComma"),
                value.EnumerateArray().Select(part => ValueText(part))
            ),
            JsonValueKind.Object when value.TryGetProperty(Language.IsArabic ? "ar" : "en", out var text) => ReplaceReferences(
                text.GetString()!
            ),
            JsonValueKind.Object => JoinNonEmpty(" ", value.EnumerateObject().Select(LetteredPropertyText)),
            _ => value.GetRawText(),
        };

    /// <summary>
    /// Describes a JSON property of a figure. Names with capital letters are angles or sides: "AB = 5 cm". Without a value, they are right angles.
    /// </summary>
    static string LetteredPropertyText(JsonProperty property) =>
        property.Name.All(char.IsLower)
            ? ValueText(property.Value, property.Name)
            : $"{property.Name} = {(ValueText(property.Value) is { Length: > 0 } text ? text : "90°")}";

    static string JoinNonEmpty(string separator, IEnumerable<string> parts) => string.Join(separator, parts.Where(part => part != ""));

    /// <summary>
    /// Replaces references in a picture's text: "{0}" and "l0" by "@l0@" (a label), "{x0}" and "x0" by "@x0@" (a variable), "&lt;key&gt;" by its
    /// text.
    /// </summary>
    static string ReplaceReferences(string text)
    {
        text = TermPattern().Replace(text, match => Terms.Get(match.Groups[1].Value));
        return VariableReferencePattern().Replace(LabelReferencePattern().Replace(text, "@l$1@"), "@$1$2@");
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex PlaceholderPattern();

    [GeneratedRegex(@"@l(\d+)@")]
    private static partial Regex LabelPlaceholderPattern();

    [GeneratedRegex(@"<([^<>\s]+)>")]
    private static partial Regex TermPattern();

    [GeneratedRegex(@"(?<!\\frac|\}|\^)\{(\d+)\}")]
    private static partial Regex LabelReferencePattern();

    [GeneratedRegex(@"(?<![\w@])\{?([xl])(\d+)\}?(?!\w)")]
    private static partial Regex VariableReferencePattern();
}
