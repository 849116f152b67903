namespace Vantoq.Questions.Topics;

/// <summary>
/// The pupil marks a probability on a number line from 0 to 1: that of drawing a certain kind of thing, that of drawing a card with a certain number,
/// or a given fraction. The number of things is even, so that the line has a tick at 0.5.
/// </summary>
public sealed class Probability_scale(
    string qus,
    int pic_number,
    Limitation xlim,
    int number_object,
    List<string>? label,
    List<string>? pic_name,
    int first_obj,
    int qus_number
) : TopicQuestion
{
    static readonly List<string> colours = ["red", "blue", "green"],
        sectorColours = ["yellow", "pink", "black"];
    int objectCount,
        number;

    /// <summary>The event: the name of the kind to draw, or the condition for the number on the card, such as "even".</summary>
    string eventName = "";

    protected override void DrawValues()
    {
        objectCount = (int)DrawUntil(() => xlim.getNo(null), number => number % 2 == 0);
        if (label != null)
        {
            // the last name stands for a kind that doesn't occur among the things, so that drawing this kind is impossible
            List<double> boundaries = [0, .. DrawDistinctIntegers(pic_name!.Count - 1, 1, objectCount - 1).Order(), objectCount];
            (number, eventName, x) = (0, PickOne(label), [.. boundaries.Skip(1).Zip(boundaries, (end, start) => end - start), 0]);
        }
        else if (number_object == 1)
            (number, eventName, x) = (DrawInteger(1, objectCount - 1), "", []);
        else
        {
            x = [.. Enumerable.Range(DrawInteger(1, objectCount - 1), objectCount)];
            eventName = qus_number switch
            {
                1 => PickOne("even", "odd"),
                2 => "divides",
                _ => PickOne("equal", "greater_than", "less_then"),
            };
            number =
                qus_number == 2
                    ? DrawInteger(xlim.minInt, xlim.minInt + objectCount - 1) * DrawInteger(3, 10)
                    : DrawInteger(xlim.minInt, xlim.minInt + objectCount + 1);
        }
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.ScreenLetter().Number(ref number).Number(ref objectCount).Text(ref eventName).NumbersWithCount(x);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        propertiesHolder[AnswerMethods.MarkOnLine] = new NumberLineAnswerProperties(
            0,
            objectCount,
            1,
            $"{objectCount / 2}",
            false,
            false,
            true
        )
        {
            showsDecimals = true,
        };
        base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        if (label != null)
        {
            SetQuestionText(qus, Translate(eventName));
            ShowPicture(
                pic_name![0].Contains("sector")
                    ? new SpinnerFigure([.. x.Take(3).Select(count => (int)count)], sectorColours)
                    : new CountableThingsFigure(["circle"], [.. x.Take(3).Select(count => (int)count)], colours, 6)
            );
            SetProbability(x[label.IndexOf(eventName)]);
        }
        else if (number_object == 1)
        {
            SetQuestionText(qus, FractionTex(number, objectCount));
            SetProbability(number);
        }
        else
        {
            SetQuestionText($"{qus}_{eventName}", number);
            ShowPicture(new NumberCardsFigure(x));
            SetProbability(x.Count(IsFavourable));
        }
    }

    /// <summary>Sets the right answer: the probability, rounded to two decimal places like the numbers on the line.</summary>
    void SetProbability(double favourable) => SetAnswers(Math.Round(favourable / objectCount, 2));

    bool IsFavourable(double card) =>
        eventName switch
        {
            "even" => card % 2 == 0,
            "odd" => card % 2 == 1,
            "divides" => number % card == 0,
            "equal" => card == number,
            "greater_than" => card > number,
            _ => card < number,
        };
}
