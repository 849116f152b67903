namespace Vantoq.Runtime.Tests;

public class VirtualListTests
{
    sealed class Item(int number)
    {
        public int Number = number;
        public double Open;
    }

    readonly Stage stage = new();
    int made,
        bound;

    VirtualList<Item> List(int count, Action<Item, Item>? moved = null)
    {
        var list = new VirtualList<Item>
        {
            Size = (1000, 1000),
            RowHeight = 100,
            HeightOf = i => 100 + 300 * i.Open,
            Template = () =>
            {
                made++;
                return new Text { Children = [new SceneObject("grip") { Components = [new RowGrip()] }] };
            },
            Moved = moved,
            Bind = (row, item, index) =>
            {
                bound++;
                ((Text)row).Value = $"{index}: {NumberText.Of(item.Number)}";
            },
        };
        list.Replace(Enumerable.Range(0, count).Select(n => new Item(n)));
        return list;
    }

    static string Shown(VirtualList<Item> list) => string.Join(", ", list.Rows.Take(3).Select(r => ((Text)r.Object).Value));

    [Fact]
    public void Five_thousand_items_need_no_more_rows_than_fit()
    {
        var list = List(5000);
        stage.Show(new SceneObject { Children = [list] });
        stage.Frame();
        Assert.Equal(("0: 0, 1: 1, 2: 2", 500_000), (Shown(list), list.Content.Height));
        for (int i = 0; i < 100; i++)
        {
            list.ScrollBy(70);
            stage.Frame();
        }
        Assert.Equal("70: 70, 71: 71, 72: 72", Shown(list));
        Assert.InRange(made, 10, 12);
        Assert.InRange(bound, 80, 85); // each row was bound to its item only once, when it became visible
        list.VerticalPosition = 0;
        Assert.Equal(4999, list.Rows.Last().Item.Number);
        Assert.Equal(-499_900, list.Rows.Last().Object.Position.Y);
    }

    [Fact]
    public void Items_come_and_go_while_a_filter_keeps_all_of_them()
    {
        var updates = 0;
        var list = List(20);
        list.Updated.Add(() => updates++);
        list.Filter = i => i.Number % 5 == 0;
        Assert.Equal(("0: 0, 1: 5, 2: 10", 20, 4), (Shown(list), list.Items.Count, list.Filtered.Count));
        var row = list.Rows.First().Object;
        list.Insert(0, new Item(-5));
        Assert.Equal("0: -5, 1: 0, 2: 5", Shown(list));
        Assert.Same(row, list.Rows.ElementAt(1).Object); // the row has moved together with its item
        list.RemoveAt(1);
        list.Items[5].Number = 50;
        list.Refresh();
        Assert.Equal("0: -5, 1: 50, 2: 10", Shown(list));
        list.Filter = null;
        Assert.Equal((20, 2), (list.Filtered.Count, updates));
        list.Clear();
        Assert.Empty(list.Rows);
        Assert.Equal(0, list.Content.Height);
    }

    [Fact]
    public void A_row_opens_smoothly_without_being_filled_again()
    {
        var list = List(30);
        stage.Show(new SceneObject { Children = [list] });
        stage.Frame();
        var before = bound;
        var item = list.Items[1];
        new Motion(.2, _ => share =>
            {
                item.Open = share;
                list.Resize();
            }).Play(list);
        stage.Frame(.1);
        Assert.Equal(-350, list.Rows.ElementAt(2).Object.Position.Y, 6);
        stage.Frame(.1);
        Assert.Equal((400, -500), (list.Rows.ElementAt(1).Object.Height, list.Rows.ElementAt(2).Object.Position.Y));
        Assert.Equal(before, bound);
    }

    [Fact]
    public void Rows_are_dragged_to_other_places()
    {
        List<(int Item, int StoodThere)> moves = [];
        var list = List(12, (item, other) => moves.Add((item.Number, other.Number)));
        stage.Show(new SceneObject { Children = [list] });
        list.At = Place.Top(100, 1000, 1000);
        stage.Frame();

        Grab(1, 5); // to the place of row 5
        Assert.Equal([0, 2, 3, 4, 5, 1, 6], list.Items.Take(7).Select(item => item.Number));
        Assert.Equal("5: 1", ((Text)list.Rows.ElementAt(5).Object).Value);
        Grab(5, 0);
        Grab(2, 2);
        Assert.Equal([(1, 5), (1, 0)], moves);
        Grab(9, 7);
        Assert.Equal(0, list.Content.Position.Y); // the list doesn't scroll just because a row is grabbed at the list's edge

        void Grab(int row, int to)
        {
            var grip = list.Rows.ElementAt(row).Object.Children[0];
            var pointer = stage.Pointer;
            pointer.Position = grip.ToScreen((0, 0));
            var drag = grip.Need<RowGrip>();
            drag.DragBegin(pointer);
            for (int i = 0; i < 10; i++)
            {
                pointer.Step = (0, (row - to) * 10);
                pointer.Position += pointer.Step;
                drag.Drag(pointer);
                stage.Frame(1 / 60.0);
            }
            drag.DragEnd(pointer);
        }
    }

    sealed class Screen : Component
    {
        public bool IsUp;

        protected internal override void Start() => IsUp = true;
    }

    [Fact]
    public void A_list_is_ready_after_its_screen_has_started()
    {
        var (list, screen, ready) = (List(0), new Screen(), new List<bool>());
        list.Ready.Add(() => ready.Add(screen.IsUp));
        stage.Show(new SceneObject { Children = [list, new SceneObject { Components = [screen] }] });
        stage.Frame();
        stage.Frame();
        Assert.Equal([true], ready);
    }
}
