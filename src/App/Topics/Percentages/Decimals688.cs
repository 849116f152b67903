namespace Vantoq.App.Topics;

/// <summary>So many of a hundred, as a percentage; the second variant may ask for the others.</summary>
public sealed class Decimals688() : TopicQuestion(variants: 2)
{
    protected override void Draw() => x = [One(Between(3, 8), Between(11, 89)), Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var (named, others) = (x[0], x[1] == 2 && Variant == 2);
        var right = others ? 100 - named : named;
        Ask(x[1] == 1 ? "q120_1" : $"q120_2_{Variant}");
        Answer($"{right}%", $"{right * 10}%", $"{right / 10}%", right == 50 ? "5.5%" : $"{100 - right}%");
    }
}
