namespace Vantoq.Questions.Topics;

/// <summary>Shapes are sorted into a table, up to four sorts of them, and one is missing, which x names. Of which sort is it?</summary>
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
    readonly List<string> sorts = [answer, answer1, answer2, answer3];

    /// <summary>The sort of each thing, one after another.</summary>
    readonly List<int> things =
    [
        .. new[] { num_shapes, num_shapes1, num_shapes2, num_shapes3 }.SelectMany((count, sort) => Enumerable.Repeat(sort, count)),
    ];

    protected override void Draw() => x = [Between(0, number_object - 1)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var sort = things[(int)x[0]];
        Ask(qus);
        Picture(NumberIn(pic_number));
        Answer(Word(sorts[sort]), [.. sorts.Where((_, i) => i != sort).Select(other => (Phrase)Word(other))]);
    }
}
