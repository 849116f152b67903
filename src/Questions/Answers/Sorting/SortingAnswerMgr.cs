namespace Vantoq.Questions;

/// <summary>
/// The items to sort, on the root of their list. The question says what they are, in the order first shown:
/// the value of each, by which answers name it, and its text.
/// </summary>
public sealed class SortingAnswerMgr : Component
{
    public List<double> value = [];
    public List<string> TextUI = [];
    public List<string> Names => value.ConvertAll(NumberText.Of);

    /// <summary>
    /// The items, by their numbers, in an order that was stored by names. Equal values take turns; places that name no item
    /// get what is left over, in the order first shown.
    /// </summary>
    public List<int> Restored(IReadOnlyList<string> stored)
    {
        var names = Names;
        List<int> left = [.. Enumerable.Range(0, names.Count)];
        var order = names.Select((_, place) => place < stored.Count ? Take(item => names[item] == stored[place]) : -1).ToList();
        return order.ConvertAll(item => item >= 0 ? item : Take(_ => true));

        int Take(Predicate<int> fits)
        {
            var found = left.FindIndex(fits);
            if (found < 0)
                return -1;
            var item = left[found];
            left.RemoveAt(found);
            return item;
        }
    }
}
