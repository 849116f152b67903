using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class SortingListTests
{
    /// <summary>The list has four places, each 140 below the last.</summary>
    [AvaloniaTheory]
    [InlineData("d", 0, 140, "a b d c")]
    [InlineData("a", 0, -290, "c b a d")]
    [InlineData("d", 0, 560, "d b c a")] // a little above the first place
    [InlineData("a", 0, -560, "d b c a")]
    [InlineData("b", 0, 40, "a b c d")]
    [InlineData("a", 900, -140, "a b c d")] // beside the list
    [InlineData("d", 0, 900, "a b c d")]
    public void An_item_changes_places_with_the_one_it_is_dropped_on(string item, double right, double up, string order)
    {
        var list = ArrangeItemsControl.Make().Placed(Place.Centre(0, 0, 0, 0));
        var window = TestWindow.Show(new Picture("Canvas") { Children = [list] });
        string[] names = ["a", "b", "c", "d"];
        var arranged = list.Need<ArrangeItemsControl>();
        arranged.Bind(names.Select((name, i) => (i, name)));
        window.Settle();
        window.Drag(arranged.Items[names.IndexOf(item)].Object, by: (right, up));
        Assert.Equal(order, string.Join(' ', arranged.Items.Select(shown => names[shown.Item])));
    }
}
