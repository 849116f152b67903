namespace Vantoq.Questions.Topics;

/// <summary>A story about a division, which the text with this key tells. x holds the divisor and the dividend.</summary>
public abstract class DivisionStory(string key) : TopicQuestion
{
    protected string Key => key;
    protected double By => x[0];
    protected double All => x[1];
    protected double Quotient => Math.Floor(All / By);
    protected double Rest => All % By;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Rest).Also(Quotient).Letter();

    protected override void Show() => Ask(key, By, All, Rest, Quotient);
}

/// <summary>How many full days, books or the like are there? The remainder is small and doesn't count.</summary>
public abstract class SmallRemainder(string key, int least = 3, int more = 3) : DivisionStory(key)
{
    protected override void Draw()
    {
        var by = Between(least, 9);
        x = [by, by * Between(least, 9) + Between(1, Math.Max(1, (by - 3) / 2))];
    }

    protected override void Show()
    {
        base.Show();
        Answer(Quotient, Quotient + 2, Quotient + more, Quotient - 1);
    }
}

public sealed class Division() : SmallRemainder("q2084");

public sealed class Division1() : SmallRemainder("q2088", 4);

public sealed class Division2() : SmallRemainder("q2089");

public sealed class Division3() : SmallRemainder("q2090", more: 1);

/// <summary>How many boats, shelves or the like are needed? A remainder needs one more.</summary>
public abstract class RoundedUp(string key) : DivisionStory(key)
{
    protected override void Draw()
    {
        var by = Between(3, 9);
        x = [by, Between(2 * by, 99)];
    }

    protected double Needed => Math.Ceiling(All / By);
    protected virtual double OneWrongAnswer => Quotient + 3;

    protected override void Show()
    {
        base.Show();
        Answer(Needed, Quotient + 2, OneWrongAnswer, Quotient - 1);
    }
}

public sealed class Div() : RoundedUp("q2101");

public sealed class Colors() : RoundedUp("q2440_boxes");

/// <summary>Such a story in which the division seldom comes out even.</summary>
public abstract class MostlyRoundedUp(string key) : RoundedUp(key)
{
    protected override void Draw()
    {
        int by = Between(3, 9),
            all = Between(10 * by, 99);
        x = [by, all % by == 0 ? Between(10, 99) : all];
    }
}

public sealed class Div1() : MostlyRoundedUp("q2104");

public sealed class Div2() : MostlyRoundedUp("q2105")
{
    protected override double OneWrongAnswer => All;
}

public sealed class Div3() : MostlyRoundedUp("q2112")
{
    protected override double OneWrongAnswer => Needed - 1;
}

/// <summary>The pupil types the remainder and the quotient.</summary>
public abstract class QuotientAndRest(string key, int from, int to) : DivisionStory(key)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () => Between(2, 9) is var by ? [by, Between(from * by, to == 0 ? 99 : to * by - 1)] : [],
            n => n[1] % n[0] != 0
        );

    protected override void Show()
    {
        Ask(Key, By, All);
        Label(All, By, Word(Key + "_2"), Word(Key + "_1"));
        Boxes(334, Rest, Quotient);
    }
}

public sealed class Division5() : QuotientAndRest("q2100", 10, 0);

public sealed class Division12() : QuotientAndRest("q2132", 2, 10);

/// <summary>
/// The dividend has a quotient of one digit ("greater" 1), of two (2) or any (0); a remainder is left ("rest" 1), or none (2).
/// Asked is the quotient ("product"), perhaps rounded up, or the remainder ("mod").
/// </summary>
public sealed class Divisions(Limitation xLimParm, string qus, string imgName, int greater, string answer, int rest, string Round_the_rest)
    : DivisionStory(qus)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () =>
            {
                var by = (int)xLimParm.getNo(null);
                return [by, Between(greater == 2 ? 10 * by : 2 * by, greater == 1 ? 10 * by - 1 : 99)];
            },
            n =>
                rest switch
                {
                    1 => n[1] % n[0] != 0,
                    2 => n[1] % n[0] == 0,
                    _ => true,
                }
        );

    protected override void Show()
    {
        base.Show();
        var found = answer == "mod" ? Rest : Quotient;
        var more = rest == 1 && Round_the_rest == "yes" ? 1 : 0;
        Answer(found + more, found + 2, found + 3, found + 1 - more);
    }
}

/// <summary>Does a division leave a remainder ("with_rest" yes), or none?</summary>
public sealed class Division_yes_no(Limitation xLimParm, string qus, string imgName, int greater, string with_rest) : DivisionStory(qus)
{
    protected override void Draw()
    {
        var by = (int)xLimParm.getNo(null);
        var quotient = greater == 1 ? Between(2, 9) : Between(10, 99 / by);
        x = [by, Math.Min(99, by * quotient + (Between(1, 2) == 1 ? 0 : Between(1, by - 1)))]; // half of them leave none
    }

    protected override void Show()
    {
        base.Show();
        AnswerWhether(Rest != 0 == (with_rest == "yes"));
    }
}
