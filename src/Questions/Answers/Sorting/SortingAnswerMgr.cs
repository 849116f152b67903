namespace Vantoq.Questions;

/// <summary>
/// The items that the pupil sorts, in the order in which they are first shown. Each has a value, which is its name in stored answers, and a text.
/// </summary>
public sealed class SortingAnswerMgr : Component
{
    /// <summary>The items' values, and the texts that the pupil sees.</summary>
    public List<double> value = [];
    public List<string> TextUI = [];
    public List<string> Names => value.ConvertAll(NumberText.Format);

    /// <summary>
    /// Converts a stored answer, which has the items' names, to a list of their indices. An unknown name gets one of the items that are left over.
    /// </summary>
    public List<int> RestoreOrder(IReadOnlyList<string> storedNames)
    {
        var names = Names;
        List<int> unusedIndices = [.. Enumerable.Range(0, names.Count)];
        var itemIndices = names
            .Select(
                (_, position) => position < storedNames.Count ? TakeUnusedIndex(itemIndex => names[itemIndex] == storedNames[position]) : -1
            )
            .ToList();
        return itemIndices.ConvertAll(itemIndex => itemIndex >= 0 ? itemIndex : TakeUnusedIndex(_ => true));

        int TakeUnusedIndex(Predicate<int> matches)
        {
            var index = unusedIndices.FindIndex(matches);
            if (index < 0)
                return -1;
            var itemIndex = unusedIndices[index];
            unusedIndices.RemoveAt(index);
            return itemIndex;
        }
    }
}
