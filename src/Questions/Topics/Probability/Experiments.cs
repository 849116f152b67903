namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows blue and purple bottles in two experiments, and asks whether their ratio is the same. The random values x are the blue and the purple
/// bottles of the first experiment, then those of the second.
/// </summary>
public sealed class ColorBottles(string imgName, string qus, string title1, string title2, bool isAnswerTrue, bool useTitles)
    : TopicQuestion
{
    protected override void DrawValues()
    {
        double first = DrawInteger(1, 2),
            second = 3 - first;
        x =
            isAnswerTrue ? [first, 2 * first, second, 2 * second]
            : DrawInteger(0, 1) == 1 ? [first, 2 * first, second, 3]
            : [first, 2 * first + 1, second, 2 * second];
    }

    protected override void StoreValues(StoredValues stored) =>
        stored
            .Numbers(x, 4)
            .ComputedValue(imgName)
            .ComputedValue(qus)
            .ComputedValue(isAnswerTrue ? 1 : 0)
            .ComputedValue(useTitles ? 1 : 0)
            .ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(qus);
        ShowPicture(new LetteredFigureColumn([CreateBottlesFigure(0), CreateBottlesFigure(2)], ["1", "2"]));
        SetDescription("q3955_shown", x[0], x[1], x[2], x[3]);
        SetYesNoAnswers(x[0] * x[3] == x[1] * x[2]);
    }

    CountableThingsFigure CreateBottlesFigure(int firstIndex) =>
        new(["bottle"], [(int)x[firstIndex], (int)x[firstIndex + 1]], ["blue", "purple"], 7);
}

/// <summary>Shows four statements about random events, and asks which event is certain (variant 1) or impossible (variant 2).</summary>
public sealed class Lesson1Q13() : TopicQuestion(variants: 2)
{
    const string Key = "q2532_";
    static readonly string[] letters = ["A", "B", "C", "D"];
    List<string> statements = [];
    List<int> order = [];

    protected override void DrawValues()
    {
        x = [DrawInteger(3, 10), DrawInteger(20, 50), DrawInteger(20, 50)];
        (statements, order) = ([Key + "3", Key + "4", Key + "5", Key + "6"], DrawDistinctIntegers(4, 0, 3).ConvertAll(i => (int)i));
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.ScreenLetter().Numbers(x, 3).TextsWithCount(statements).NumbersWithCount(order);

    protected override void Show()
    {
        var shownStatements = order.ConvertAll(i => statements[i]);
        var rightIndex = shownStatements.IndexOf(Key + (Variant == 1 ? "6" : "5"));
        SetQuestionText(
            Key + NumberText.Format(Variant),
            [.. shownStatements.Select(key => (FormattedText)Terms.Format(key, x.ConvertAll(NumberText.Format)))]
        );
        SetAnswers(letters[rightIndex], [.. letters.Where((_, index) => index != rightIndex)]);
    }
}
