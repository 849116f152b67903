/*
 * Drags one item of a four-item list and compares the resulting order, which shows that the
 * dragged item swaps places with the one it lands on and the others stay put.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class SortingListTests
{
    /// <summary>The list has four items, at distances of 140.</summary>
    [AvaloniaTheory]
    [InlineData("d", 0, 140, "a b d c")]
    [InlineData("a", 0, -290, "c b a d")]
    [InlineData("d", 0, 560, "d b c a")] // dropped a little above the first item
    [InlineData("a", 0, -560, "d b c a")]
    [InlineData("b", 0, 40, "a b c d")]
    [InlineData("a", 900, -140, "a b c d")] // dropped beside the list
    [InlineData("d", 0, 900, "a b c d")]
    public void An_item_changes_places_with_the_one_it_is_dropped_on(string item, double offsetX, double offsetY, string expectedOrder)
    {
        // Positive offsets point upwards: "d" moved by 140 lands on "c", while "a" moved by -290
        // lands near "c", two places down. A move of 40 stays within the item's own place.
        var list = ArrangeItemsControl.Make().WithPlacement(Placement.Centre(0, 0, 0, 0));
        var window = TestWindow.Show(new Picture("Canvas") { Children = [list] });
        string[] names = ["a", "b", "c", "d"];
        var control = list.GetRequired<ArrangeItemsControl>();
        control.ShowItems(names.Select((name, i) => (i, name)));
        window.RunFrames();
        window.Drag(control.Items[names.IndexOf(item)].Owner, offset: (offsetX, offsetY));
        Assert.Equal(expectedOrder, string.Join(' ', control.Items.Select(arrangedItem => names[arrangedItem.ItemNumber])));
    }
}
