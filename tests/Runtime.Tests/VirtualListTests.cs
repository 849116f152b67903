/*
 * Checks a list that makes row objects only for what is visible and reuses them while it scrolls.
 * CreateList builds a list whose callbacks count how often a row is created and filled, and the
 * tests compare these counts with the rows' texts and positions. The list is 1000 high and a row
 * 100, so ten rows fit. Content positions run downwards as negative Y, so row n starts at -100 * n
 * while no row is expanded. Most results are read after the stage has run a frame.
 */
namespace Vantoq.Runtime.Tests;

public class VirtualListTests
{
    sealed class Item(int number)
    {
        public int Number = number;
        /// <summary>
        /// Goes from 0 to 1 and sets the row's height in RowHeightOf: 0 gives 100, 0.5 gives 250
        /// and 1 gives 400.
        /// </summary>
        public double ExpandedShare;
    }

    readonly Stage stage = new();
    /// <summary>
    /// Incremented by CreateRow and FillRow. Low numbers prove that rows are reused and not
    /// rewritten without need.
    /// </summary>
    int createdRowCount,
        filledRowCount;

    VirtualList<Item> CreateList(int count, Action<Item, Item>? onItemMoved = null)
    {
        var list = new VirtualList<Item>
        {
            Size = (1000, 1000),
            RowHeight = 100,
            RowHeightOf = i => 100 + 300 * i.ExpandedShare,
            CreateRow = () =>
            {
                createdRowCount++;
                // The grip must stay the row's first child, because DragRow finds it as
                // Children[0].
                return new Text { Children = [new SceneObject("grip") { Components = [new RowDragHandle()] }] };
            },
            OnItemMoved = onItemMoved,
            FillRow = (row, item, index) =>
            {
                // The index is the position among the items that pass the filter, so the text
                // shows both where a row stands and which item it holds.
                filledRowCount++;
                ((Text)row).Value = $"{index}: {NumberText.Format(item.Number)}";
            },
        };
        list.Replace(Enumerable.Range(0, count).Select(n => new Item(n)));
        return list;
    }

    static string FormatFirstRows(VirtualList<Item> list) => string.Join(", ", list.Rows.Take(3).Select(r => ((Text)r.Object).Value));

    [Fact]
    public void A_list_of_five_thousand_items_creates_only_the_visible_rows()
    {
        var list = CreateList(5000);
        stage.ShowScene(new SceneObject { Children = [list] });
        stage.RunFrame();
        Assert.Equal(("0: 0, 1: 1, 2: 2", 500_000), (FormatFirstRows(list), list.Content.Height));
        for (int i = 0; i < 100; i++)
        {
            // A hundred steps of 70 make 7000, exactly 70 rows. In between, an offset such as 70
            // shows parts of eleven rows, which is why slightly more than ten may be created.
            list.ScrollBy(70);
            stage.RunFrame();
        }
        Assert.Equal("70: 70, 71: 71, 72: 72", FormatFirstRows(list));
        Assert.InRange(createdRowCount, 10, 12);
        Assert.InRange(filledRowCount, 80, 85); // each item was written into a row only once, when it became visible
        // Position 0 is the end of the list. The rows are checked without another frame, so they
        // must follow at once; the last one starts at -4999 * 100.
        list.VerticalPosition = 0;
        Assert.Equal(4999, list.Rows.Last().Item.Number);
        Assert.Equal(-499_900, list.Rows.Last().Object.Position.Y);
    }

    [Fact]
    public void Items_can_be_added_and_removed_while_a_filter_hides_others()
    {
        var changeCount = 0;
        var list = CreateList(20);
        // Added after CreateList has filled the list, so that first Replace isn't counted.
        list.ItemsChanged.Add(() => changeCount++);
        list.Filter = i => i.Number % 5 == 0;
        Assert.Equal(("0: 0, 1: 5, 2: 10", 20, 4), (FormatFirstRows(list), list.Items.Count, list.FilteredItems.Count));
        var row = list.Rows.First().Object;
        // -5 % 5 is 0 in C#, so the new item passes the filter.
        list.Insert(0, new Item(-5));
        Assert.Equal("0: -5, 1: 0, 2: 5", FormatFirstRows(list));
        Assert.Same(row, list.Rows.ElementAt(1).Object); // the row has moved together with its item
        list.RemoveAt(1);
        // Items counts the hidden items too: after the removal it starts -5, 1, 2, 3, 4, 5, so
        // index 5 is the item 5. The list can't notice a changed field, hence RefillRows.
        list.Items[5].Number = 50;
        list.RefillRows();
        Assert.Equal("0: -5, 1: 50, 2: 10", FormatFirstRows(list));
        list.Filter = null;
        // The two changes are the insertion and the removal. Setting the filter and refilling rows
        // don't count as changes of the items.
        Assert.Equal((20, 2), (list.FilteredItems.Count, changeCount));
        list.Clear();
        Assert.Empty(list.Rows);
        Assert.Equal(0, list.Content.Height);
    }

    [Fact]
    public void A_row_expands_smoothly_without_being_filled_again()
    {
        var list = CreateList(30);
        stage.ShowScene(new SceneObject { Children = [list] });
        stage.RunFrame();
        var previousFilledRowCount = filledRowCount;
        var item = list.Items[1];
        // Changes the height in each step and has the rows measured again, which moves the rows
        // below without writing their texts.
        new Motion(.2, _ => share =>
            {
                item.ExpandedShare = share;
                list.RemeasureRows();
            }).Play(list);
        stage.RunFrame(.1);
        // Halfway the share is 0.5, so row 1 is 250 high and row 2 starts at -(100 + 250).
        Assert.Equal(-350, list.Rows.ElementAt(2).Object.Position.Y, 6);
        stage.RunFrame(.1);
        Assert.Equal((400, -500), (list.Rows.ElementAt(1).Object.Height, list.Rows.ElementAt(2).Object.Position.Y));
        Assert.Equal(previousFilledRowCount, filledRowCount);
    }

    [Fact]
    public void Rows_can_be_dragged_to_other_positions()
    {
        List<(int Item, int ReplacedItem)> moves = [];
        var list = CreateList(12, (item, replacedItem) => moves.Add((item.Number, replacedItem.Number)));
        stage.ShowScene(new SceneObject { Children = [list] });
        list.Placement = Placement.Top(100, 1000, 1000);
        stage.RunFrame();

        DragRow(1, 5); // to the position of row 5
        Assert.Equal([0, 2, 3, 4, 5, 1, 6], list.Items.Take(7).Select(item => item.Number));
        Assert.Equal("5: 1", ((Text)list.Rows.ElementAt(5).Object).Value);
        DragRow(5, 0);
        DragRow(2, 2);
        // Dropping a row where it was taken reports no move. The second pair is (1, 0) because
        // item 1, then at index 5, took the place of item 0.
        Assert.Equal([(1, 5), (1, 0)], moves);
        DragRow(9, 7);
        Assert.Equal(0, list.Content.Position.Y); // the list doesn't scroll just because a row is grabbed at the list's edge

        // Drags in ten steps, with a frame after each. Y points up, so moving from row 1 to row 5
        // takes steps of (1 - 5) * 10 = -40, together -400 or four rows. Movement and Position are
        // changed together to keep the pointer consistent.
        void DragRow(int fromIndex, int toIndex)
        {
            var grip = list.Rows.ElementAt(fromIndex).Object.Children[0];
            var pointer = stage.Pointer;
            pointer.Position = grip.ToScreen((0, 0));
            var dragHandle = grip.GetRequired<RowDragHandle>();
            dragHandle.OnDragBegin(pointer);
            for (int i = 0; i < 10; i++)
            {
                pointer.Movement = (0, (fromIndex - toIndex) * 10);
                pointer.Position += pointer.Movement;
                dragHandle.OnDragMove(pointer);
                stage.RunFrame(1 / 60.0);
            }
            dragHandle.OnDragEnd(pointer);
        }
    }

    sealed class StartableScreen : Component
    {
        public bool HasStarted;

        protected internal override void OnStart() => HasStarted = true;
    }

    [Fact]
    public void The_first_frame_of_a_list_is_reported_after_its_screen_has_started()
    {
        var (list, screen, screenStates) = (CreateList(0), new StartableScreen(), new List<bool>());
        list.FirstFrameStarted.Add(() => screenStates.Add(screen.HasStarted));
        // The list comes before the screen among the children, so starting and reporting in one
        // pass over the tree would report too early. The second frame shows that the event comes
        // only once, and an empty list reports it too.
        stage.ShowScene(new SceneObject { Children = [list, new SceneObject { Components = [screen] }] });
        stage.RunFrame();
        stage.RunFrame();
        Assert.Equal([true], screenStates);
    }
}
