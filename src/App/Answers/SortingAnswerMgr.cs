namespace Vantoq.App;

/// <summary>On the root of a list to sort: the value and the text of every item, in the order first shown.</summary>
public partial class SortingAnswerMgr : Component
{
    public List<double> value = [];
    public List<string> TextUI = [];
}
