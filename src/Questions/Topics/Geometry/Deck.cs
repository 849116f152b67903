namespace Vantoq.Questions.Topics;

/// <summary>Deals items in random order, and none twice before all were dealt.</summary>
sealed class Deck<T>(IReadOnlyList<T> all)
{
    readonly Queue<T> left = [];

    public T Deal()
    {
        if (left.Count == 0)
        {
            List<T> shuffled = [.. all];
            Chance.Shuffle(shuffled);
            shuffled.ForEach(left.Enqueue);
        }
        return left.Dequeue();
    }
}
