namespace Vantoq.Questions;

/// <summary>
/// The items that the pupil sorts, in the order in which they are first shown. Each has a value, which is its name in stored answers, and a text.
/// </summary>
public sealed class SortingAnswerMgr : Component
{
    public List<double> value = [];
    public List<string> TextUI = [];
    public List<string> Names => value.ConvertAll(NumberText.Format);

    /// <summary>
    /// Converts a stored answer, which has the items' names, to a list of their indices. An unknown name gets one of the items that are left over.
    /// </summary>
    public List<int> RestoreOrder(IReadOnlyList<string> storedNames)
    {
        var names = Names;
        List<int> unusedItems = [.. Enumerable.Range(0, names.Count)];
        var items = names
            .Select((_, position) => position < storedNames.Count ? TakeItem(item => names[item] == storedNames[position]) : -1)
            .ToList();
        return items.ConvertAll(item => item >= 0 ? item : TakeItem(_ => true));

        int TakeItem(Predicate<int> matches)
        {
            var index = unusedItems.FindIndex(matches);
            if (index < 0)
                return -1;
            var item = unusedItems[index];
            unusedItems.RemoveAt(index);
            return item;
        }
    }
}
