/*
 * Builds questions whose right answer is the word for sure, maybe or impossible. The shared base
 * class turns a short word into the right answer and the remaining words into the wrong ones. Each
 * question class draws its numbers into x and picks the word in Show: the first from the variant
 * alone, the second by comparing the drawn ball counts.
 */
namespace Vantoq.Questions.Topics;

// Questions that ask whether something is certain, possible or impossible.

public abstract class LikelihoodWords(int variants) : TopicQuestion(variants)
{
    static readonly List<string> words = ["q291_sure", "q291_maybe", "q291_impossible", "nothing"];

    /// <summary>
    /// rightWord is the part after "q291_". It must match an entry of words, or all four entries
    /// would become wrong answers.
    /// </summary>
    protected void AnswerLikelihood(string rightWord) =>
        SetAnswers(
            Translate($"q291_{rightWord}"),
            [.. words.Where(word => word != $"q291_{rightWord}").Select(word => (FormattedText)Translate(word))]
        );
}

/// <summary>Asks whether something is certain, possible or impossible, with the weather, a calendar or a die.</summary>
public sealed class Statistics106() : LikelihoodWords(6)
{
    protected override void DrawValues()
    {
        // Variant 6 draws above the six faces of a die and is answered with impossible; variants 4
        // and 5 stay within 1 to 6 and are answered with maybe.
        var first =
            Variant <= 3 ? DrawInteger(10, 20)
            : Variant == 6 ? DrawInteger(7, 10)
            : DrawInteger(1, 6);
        x =
        [
            first,
            Variant switch
            {
                1 => DrawInteger(1, 10),
                2 or 3 => first + 1,
                _ => 0,
            },
        ];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q291_{Variant}");
        ShowPicture(
            new IllustrationRowFigure([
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

/// <summary>Asks whether it is certain, possible or impossible that a ball taken out of a bag has a given colour.</summary>
public sealed class Lesson5_1_u12(string qus_number, int img_number, Limitation xlmit, int number_objects, List<string> label)
    : LikelihoodWords(1)
{
    int distribution,
        colour,
        total,
        lastCount;

    protected override void DrawValues()
    {
        (distribution, colour, total) = (DrawInteger(1, 3), DrawInteger(0, label.Count - 1), (int)xlmit.getNo(null));
        // colour is an index into x, so number_objects must be at least label.Count.
        x = [.. new double[number_objects]];
        // In one of three cases, all balls have the colour that the question asks for.
        if (distribution == 1)
        {
            x[colour] = total;
            return;
        }
        // Each draw leaves at least one ball, so no range is empty and the last colour gets one or
        // more. With 10 balls and a first draw of 4, the second range is 0 to 5.
        for (int i = 0; i < number_objects - 1; i++)
            x[i] = lastCount = DrawInteger(0, total - (int)x.Sum() - 1);
        x[^1] = total - x.Sum();
    }

    protected override void StoreValues(StoredValues stored) =>
        stored
            .ScreenLetter()
            .Number(ref distribution)
            .Number(ref colour)
            .Number(ref total)
            .Number(ref lastCount)
            .NumbersWithCount(x)
            .ComputedValue(img_number);

    protected override void Show()
    {
        SetQuestionText(qus_number, Translate(label[colour]));
        ShowPicture(
            new CountableThingsFigure(["circle"], x.ConvertAll(count => (int)count), label.ConvertAll(key => key.TrimEnd('1', '2')), 5)
        );
        // The counts decide, not distribution: uneven draws can also leave the asked colour with
        // no balls or with all of them.
        AnswerLikelihood(
            x[colour] == 0 ? "impossible"
            : x[colour] == total ? "sure"
            : "maybe"
        );
    }
}
