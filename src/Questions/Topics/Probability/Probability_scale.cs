namespace Vantoq.Questions.Topics;

/// <summary>
/// The probability of an event is marked on a line from 0 to 1: to draw one kind of things (with names of pictures), a number on a card (event 1 to 3), or a
/// fraction itself (number_object 1). There is an even number of things, so that the line has a middle: it reads 0.5.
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
    int objects,
        number;

    /// <summary>What is to happen: a kind's name, or what the number on the card must be.</summary>
    string what = "";

    protected override void Draw()
    {
        objects = (int)Until(() => xlim.getNo(null), number => number % 2 == 0);
        if (label != null)
        {
            // more names than pictures: the last one is impossible
            List<double> cuts = [0, .. Different(pic_name!.Count - 1, 1, objects - 1).Order(), objects];
            (number, what, x) = (0, One(label), [.. cuts.Skip(1).Zip(cuts, (to, from) => to - from), 0]);
        }
        else if (number_object == 1)
            (number, what, x) = (Between(1, objects - 1), "", []);
        else
        {
            x = [.. Enumerable.Range(Between(1, objects - 1), objects)];
            what = qus_number switch
            {
                1 => One("even", "odd"),
                2 => "divides",
                _ => One("equal", "greater_than", "less_then"),
            };
            number =
                qus_number == 2
                    ? Between(xlim.minInt, xlim.minInt + objects - 1) * Between(3, 10)
                    : Between(xlim.minInt, xlim.minInt + objects + 1);
        }
    }

    protected override void Store(StoredValues stored) => stored.Letter().Number(ref number).Number(ref objects).Text(ref what).Counted(x);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        propertiesHolder[AnswerMethods.MarkOnLine] = new NumberLineAnswerProperties(0, objects, 1, $"{objects / 2}", false, false, true)
        {
            showsDecimals = true,
        };
        base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        if (label != null)
        {
            Ask(qus, Word(what));
            Picture(
                pic_name![0].Contains("sector")
                    ? new SpinnerFigure([.. x.Take(3).Select(count => (int)count)], sectorColours)
                    : new SortsFigure(["circle"], [.. x.Take(3).Select(count => (int)count)], colours, 6)
            );
            Likely(x[label.IndexOf(what)]);
        }
        else if (number_object == 1)
        {
            Ask(qus, Frac(number, objects));
            Likely(number);
        }
        else
        {
            Ask($"{qus}_{what}", number);
            Picture(new NumberCardsFigure(x));
            Likely(x.Count(IsFavourable));
        }
    }

    /// <summary>The right answer is a probability in hundredths, as the line names its marks.</summary>
    void Likely(double favourable) => Answer(Math.Round(favourable / objects, 2));

    bool IsFavourable(double card) =>
        what switch
        {
            "even" => card % 2 == 0,
            "odd" => card % 2 == 1,
            "divides" => number % card == 0,
            "equal" => card == number,
            "greater_than" => card > number,
            _ => card < number,
        };
}
