namespace Vantoq.Bench;

/// <summary>A component such as the program's own: refers to parts inside and outside of what gets copied.</summary>
sealed class StudentRow : Component
{
    public Text Name = null!,
        Mark = null!;
    public SceneObject Screen = null!;
    public List<Text> Texts = [];
    public int Number;

    public void Open() => Mark.Value = "opened " + Number;

    /// <summary>Five objects.</summary>
    public static Button Make(SceneObject screen, int number)
    {
        var row = new StudentRow { Screen = screen, Number = number };
        var made = new Button("StudentRow")
        {
            Size = (0, 110),
            Components = [row],
            Children =
            [
                row.Name = new Text("الطالب")
                {
                    At = Place.Fill(200, 0, 40),
                    Align = Align.Right,
                    Direction = TextDirection.RightToLeft,
                },
                row.Mark = new Text(number + "%") { At = Place.Centre(-400, 0, 160, 110), Bold = true },
                new Button("info")
                {
                    At = Place.Centre(-250, 0, 90, 90),
                    Colour = "#0779AC",
                    OnPress = row.Open,
                    Children = [new Text("i") { At = Place.Fill() }],
                },
            ],
        };
        row.Texts = [row.Name, row.Mark];
        return made;
    }

    public static SceneObject List(int rows)
    {
        var list = new SceneObject { Size = (1125, 2000), Components = [new Column { ChildHeight = false, Spacing = (0, 10) }] };
        for (int i = 0; i < rows; i++)
            list.Add(Make(list, i));
        return list;
    }
}

sealed class SceneBench : Measurement
{
    public override string Name => "scene";
    public override string What => "building, arranging and copying objects without a window";

    protected override void Measure(string[] options)
    {
        Time("500 objects built and arranged", () => Places(StudentRow.List(100)), 20, limit: 2);
        var list = StudentRow.List(100);
        Time("clone of 500 objects", () => list.Clone(), 20);
        Time(
            "500 objects put on a stage and started",
            () =>
            {
                var stage = new Stage();
                stage.Show(StudentRow.List(100));
                stage.Frame();
            },
            20
        );

        Time("5,000 rows built and arranged as 25,000 objects", () => Places(StudentRow.List(5000)));
        var long5000 = StudentRow.List(5000);
        Places(long5000);
        Time("one of 5,000 rows made higher", () =>
        {
            long5000.Children[10].Height++;
            _ = long5000.Children[4999].Position;
        });
        Time("a colour changed in one of 5,000 rows", () =>
        {
            long5000.Children[10].Find<Text>()!.Colour += " ";
            _ = long5000.Children[4999].Position;
        });
        Time("5,000 rows in a list that makes only those in sight", () =>
        {
            var rows = new VirtualList<StudentRow>
            {
                Size = (1125, 2000),
                Template = () => StudentRow.Make(list, 0),
                Bind = (o, item, i) => o.Need<StudentRow>().Mark.Value = i + "%",
            };
            rows.Replace(Enumerable.Range(0, 5000).Select(i => new StudentRow { Number = i }));
            rows.Settle();
        });

        Time("size, 12 stretched levels down", Nested(12, hasLayouts: false), 10_000);
        Time("size, 8 layouts in one another", Nested(8, hasLayouts: true), 10_000);
        Time("size after a change, 8 layouts in one another", Nested(8, hasLayouts: true, change: true), 1000);
    }

    /// <summary>Reads where every object is, so that all of them have to be placed.</summary>
    static double Places(SceneObject root) => root.All<SceneObject>().Sum(o => o.Position.Y + o.Size.X);

    static Action Nested(int levels, bool hasLayouts, bool change = false)
    {
        var root = new SceneObject { Size = (1125, 2000) };
        var leaf = root;
        for (int i = 0; i < levels; i++)
            leaf = leaf.Add(
                new SceneObject { At = Place.Fill(2, 2, 2, 2), Components = hasLayouts ? [new Column { ChildHeight = false }] : [] }
            );
        return () =>
        {
            if (change)
                root.Width = 2000 - root.Width;
            _ = leaf.Size;
        };
    }
}
