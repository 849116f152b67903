namespace Vantoq.App.Topics;

/// <summary>Messages on five days as a bar chart: how many were there on average?</summary>
public sealed class statistics1 : TopicQuestion
{
    protected override void Draw() => x = Several(5, () => Multiple(10, 10, 90));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 5).Picks().Letter();

    protected override void Show()
    {
        var mean = x.Average();
        Ask("q84");
        Picture(new BarsFigure([.. new[] { "friday", "saturday", "sunday", "monday", "tuesday" }.Select(Word)], x));
        Answer(mean, mean + 5, mean - 5, mean + 10, mean - 10, mean + 15);
    }
}
