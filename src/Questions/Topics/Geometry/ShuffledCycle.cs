namespace Vantoq.Questions.Topics;

/// <summary>Returns items in random order. No item is repeated before all items were returned.</summary>
sealed class ShuffledCycle<T>(IReadOnlyList<T> allItems)
{
    readonly Queue<T> remainingItems = [];

    public T TakeNext()
    {
        if (remainingItems.Count == 0)
        {
            List<T> shuffled = [.. allItems];
            RandomSource.Shuffle(shuffled);
            shuffled.ForEach(remainingItems.Enqueue);
        }
        return remainingItems.Dequeue();
    }
}
