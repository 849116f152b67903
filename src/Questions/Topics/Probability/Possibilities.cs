namespace Vantoq.Questions.Topics;

/// <summary>
/// One of several coloured things is drawn: how likely is a colour? The answer is chosen (1) or typed (3) as a fraction, or says whether two colours are
/// equally likely (2). "with_without" 1 asks for the named colours, 2 for the others. A colour that isn't there can be asked for, too.
/// </summary>
public sealed class Possibilities(
    string qus_number,
    int img_number,
    Limitation xlmit,
    int number_of_parts,
    int first_object,
    int number_objects,
    List<string> label,
    int answer_type,
    int color,
    int with_without,
    string? Color_not_found
) : TopicQuestion
{
    /// <summary>The colours that the text names. The drawn numbers say how many things have each colour.</summary>
    List<int> named = [];
    int sum;

    protected override void Draw()
    {
        x = Until(() => Several(number_objects, () => xlmit.getNo(null)), counts => counts.Sum() < number_of_parts);
        (sum, named) = ((int)x.Sum(), Different(color, 0, label.Count - 1).ConvertAll(i => (int)i));
    }

    protected override void Store(StoredValues stored) => stored.Letter().Number(ref sum).Counted(x).Counted(named);

    protected override void Show()
    {
        double first = x[named[0]],
            second = color == 2 ? x[named[1]] : 0;
        Ask(qus_number, [.. Color_not_found != null ? [Word(Color_not_found)] : named.Select(i => (Phrase)Word(label[i])), first, second]);
        if (answer_type != 3)
            Picture(img_number);
        if (Color_not_found != null)
        {
            Answer(0, Frac(first + 1, sum), Frac(first, sum + 1), Frac(first + 1, sum + 1));
            return;
        }
        if (answer_type == 2)
        {
            AnswerWhether(first == second);
            return;
        }

        var those = answer_type == 3 && with_without == 1 ? first : first + second;
        var (above, below) = Reduced(with_without == 1 || answer_type == 3 && color == 2 ? those : sum - those, sum);
        if (answer_type == 3)
        {
            Boxes(img_number, above, below);
            OrWhere($"@b0@/@b1@={above}/{below}");
        }
        else
            AnswerNearFraction(above, below);
    }
}
