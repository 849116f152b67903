namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows a table of shapes of up to four kinds. One shape is missing, and the question asks of which kind it is. The random value x is the index of
/// the missing shape.
/// </summary>
public sealed class Probability(
    string qus,
    string pic_number,
    int object_place,
    int number_object,
    int num_shapes,
    string answer,
    int num_shapes1,
    string answer1,
    int num_shapes2,
    string answer2,
    int num_shapes3,
    string answer3,
    List<string> label
) : TopicQuestion
{
    readonly List<string> kinds = [answer, answer1, answer2, answer3];

    /// <summary>For each shape in the table, the index of its kind.</summary>
    readonly List<int> shapeKinds =
    [
        .. new[] { num_shapes, num_shapes1, num_shapes2, num_shapes3 }.SelectMany((count, kind) => Enumerable.Repeat(kind, count)),
    ];

    protected override void DrawValues() => x = [DrawInteger(0, number_object - 1)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        var kind = shapeKinds[(int)x[0]];
        SetQuestionText(qus);
        ShowPicture(NumberInName(pic_number));
        SetAnswers(Translate(kinds[kind]), [.. kinds.Where((_, i) => i != kind).Select(other => (FormattedText)Translate(other))]);
    }
}
