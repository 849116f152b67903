namespace Vantoq.Questions.Topics;

// How likely is it? Sure, possible or impossible.

public abstract class LikelihoodWords(int variants) : TopicQuestion(variants)
{
    static readonly List<string> words = ["q291_sure", "q291_maybe", "q291_impossible", "nothing"];

    protected void AnswerLikelihood(string right) =>
        Answer(Word($"q291_{right}"), [.. words.Where(word => word != $"q291_{right}").Select(word => (Phrase)Word(word))]);
}

/// <summary>How likely are days of a calendar, and numbers on a die?</summary>
public sealed class Statistics106() : LikelihoodWords(6)
{
    protected override void Draw()
    {
        var first =
            Variant <= 3 ? Between(10, 20)
            : Variant == 6 ? Between(7, 10)
            : Between(1, 6);
        x =
        [
            first,
            Variant switch
            {
                1 => Between(1, 10),
                2 or 3 => first + 1,
                _ => 0,
            },
        ];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask($"q291_{Variant}");
        Picture(
            new SceneFigure([
                Variant switch
                {
                    1 => "rain",
                    2 or 3 => "calendar",
                    _ => "dice",
                },
            ])
        );
        AnswerLikelihood(
            Variant switch
            {
                2 => "sure",
                3 or 6 => "impossible",
                _ => "maybe",
            }
        );
    }
}

/// <summary>A ball is taken out of a bag: how likely has it the named colour?</summary>
public sealed class Lesson5_1_u12(string qus_number, int img_number, Limitation xlmit, int number_objects, List<string> label)
    : LikelihoodWords(1)
{
    int way,
        colour,
        total,
        last;

    protected override void Draw()
    {
        (way, colour, total) = (Between(1, 3), Between(0, label.Count - 1), (int)xlmit.getNo(null));
        x = [.. new double[number_objects]];
        if (way == 1)
        {
            x[colour] = total;
            return;
        }
        for (int i = 0; i < number_objects - 1; i++)
            x[i] = last = Between(0, total - (int)x.Sum() - 1);
        x[^1] = total - x.Sum();
    }

    protected override void Store(StoredValues stored) =>
        stored.Letter().Number(ref way).Number(ref colour).Number(ref total).Number(ref last).Counted(x).Also(img_number);

    protected override void Show()
    {
        Ask(qus_number, Word(label[colour]));
        Picture(new SortsFigure(["circle"], x.ConvertAll(count => (int)count), label.ConvertAll(key => key.TrimEnd('1', '2')), 5));
        AnswerLikelihood(
            x[colour] == 0 ? "impossible"
            : x[colour] == total ? "sure"
            : "maybe"
        );
    }
}
