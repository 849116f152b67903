namespace Vantoq.Questions.Topics;

/// <summary>A number of four digits is shown in parts. Wrong answers have the same digits in other places.</summary>
public abstract class DigitsOfPicture : TopicQuestion
{
    protected static List<string> Places => [.. new[] { "thousands", "hundreds", "tens", "ones" }.Select(Word)];

    /// <summary>The digits of the number, from the thousands to the ones.</summary>
    protected abstract List<int> Digits { get; }

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 4);

    protected void AskFor(string key, Figure figure)
    {
        Ask(key);
        Picture(figure);
        var (k, h, t, o) = (Digits[0], Digits[1], Digits[2], Digits[3]);
        List<double> numbers = [Number(k, h, t, o)];
        double[] wrong =
            Digits.Count(digit => digit == 0) == 2
                ? [Number(o, t, h, k), Number(h, k, t, o), Number(k, h, o, t)]
                : [Number(k, t, h, o), Number(t, k, h, o), Number(k, h, o, t)];
        foreach (var number in wrong)
        {
            var other = number;
            while (numbers.Contains(other))
                other++; // equal digits have changed places
            numbers.Add(other);
        }
        Answer(numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    static double Number(int k, int h, int t, int o) => 1000 * k + 100 * h + 10 * t + o;
}

/// <summary>The number is shown with base-ten blocks.</summary>
public sealed class BoxesClass3Unit1Lesson1 : DigitsOfPicture
{
    protected override void Draw() => x = [Between(1, 2), Between(1, 5), Between(1, 3), Between(1, 6)];

    protected override List<int> Digits => x.ConvertAll(digit => (int)digit);

    protected override void Show() => AskFor("q1644", new BlocksFigure(Digits[0], Digits[1], Digits[2], Digits[3]));
}

/// <summary>The number is shown with beads on the rods of a counting frame. x holds its digits, beginning with the ones.</summary>
public abstract class BeadsQuestion(string key, int most, int zeros) : DigitsOfPicture
{
    protected override void Draw()
    {
        x = Several(4, () => Between(1, most));
        foreach (var place in Different(zeros, 0, 2))
            x[(int)place] = 0; // never the thousands
    }

    protected override List<int> Digits => [(int)x[3], (int)x[2], (int)x[1], (int)x[0]];

    protected override void Show() => AskFor(key, new BeadsFigure(Digits, Places));
}

public sealed class CounterClass3Unit1Lesson1(bool includeZeros, int numberOfZeros)
    : BeadsQuestion("q1645", 9, includeZeros ? numberOfZeros : 0);

public sealed class ForkClass3Unit1Lesson1(bool includeZeros, int numberOfZeros)
    : BeadsQuestion("q1654", 5, includeZeros ? numberOfZeros : 0);

public sealed class Class3Unit1Lesson2(string qusid, string pic) : BeadsQuestion(qusid, 9, 0);
