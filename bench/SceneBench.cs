/*
 * Times the handling of scene objects: building, arranging, cloning, starting them on a stage, and
 * reading sizes after changes. StudentRow supplies rows of five objects, and CreateList puts them
 * into a column. ReadPositions asks for positions and sizes, which makes the layouts do their
 * work; the benchmarks that change a long list read its last row's position for the same reason.
 * CreateNestedReader builds deep trees instead of long ones.
 */
namespace Vantoq.Bench;

/// <summary>A typical component of the program. It refers to its own object's children and to an object outside of them.</summary>
sealed class StudentRow : Component
{
    public Text Name = null!,
        Mark = null!;
    /// <summary>
    /// In a list made by CreateList this is the list itself, which lies outside the row's own
    /// objects.
    /// </summary>
    public SceneObject Screen = null!;
    public List<Text> Texts = [];
    public int Number;

    public void Open() => Mark.Value = "opened " + Number;

    /// <summary>Creates a row of a list. The row consists of five scene objects.</summary>
    public static Button Create(SceneObject screenObject, int number)
    {
        // The component exists before its objects, because the initialiser below stores the texts
        // in it and binds its Open to the inner button.
        var row = new StudentRow { Screen = screenObject, Number = number };
        var button = new Button("StudentRow")
        {
            Size = (0, 110),
            Components = [row],
            Children =
            [
                row.Name = new Text("الطالب")
                {
                    Placement = Placement.Fill(200, 0, 40),
                    Align = Align.Right,
                    Direction = TextDirection.RightToLeft,
                },
                row.Mark = new Text(number + "%") { Placement = Placement.Centre(-400, 0, 160, 110), IsBold = true },
                new Button("info")
                {
                    Placement = Placement.Centre(-250, 0, 90, 90),
                    Colour = "#0779AC",
                    OnPress = row.Open,
                    Children = [new Text("i") { Placement = Placement.Fill() }],
                },
            ],
        };
        // Filled last, since Name and Mark are set while the button is being built.
        row.Texts = [row.Name, row.Mark];
        return button;
    }

    public static SceneObject CreateList(int rowCount)
    {
        var list = new SceneObject { Size = (1125, 2000), Components = [new Column { ChildrenFitContent = false, Spacing = (0, 10) }] };
        for (int i = 0; i < rowCount; i++)
            list.Add(Create(list, i));
        return list;
    }
}

sealed class SceneBench : Measurement
{
    public override string Name => "scene";
    public override string Description => "building, arranging and copying objects without a window";

    protected override void Measure(string[] options)
    {
        // The list is made inside the action, so a run can't profit from positions worked out
        // before. 100 rows of 5 objects make the 500.
        MeasureTime("500 objects built and arranged", () => ReadPositions(StudentRow.CreateList(100)), 20, limitMilliseconds: 2);
        var shortList = StudentRow.CreateList(100);
        MeasureTime("clone of 500 objects", () => shortList.Clone(), 20);
        MeasureTime(
            "500 objects put on a stage and started",
            () =>
            {
                var stage = new Stage();
                stage.ShowScene(StudentRow.CreateList(100));
                stage.RunFrame();
            },
            20
        );

        MeasureTime("5,000 rows built and arranged as 25,000 objects", () => ReadPositions(StudentRow.CreateList(5000)));
        var longList = StudentRow.CreateList(5000);
        // Arranges the list once before the timing, so that the next two measurements start from a
        // finished layout and show the cost of one change.
        ReadPositions(longList);
        MeasureTime("one of 5,000 rows made higher", () =>
        {
            // Row 10 grows by 1 in each run, which moves the rows below it, so the last row's
            // position has to be worked out again.
            longList.Children[10].Height++;
            _ = longList.Children[4999].Position;
        });
        MeasureTime("a colour changed in one of 5,000 rows", () =>
        {
            // The added space makes the colour text differ from the last run's. The same position
            // is read as above, so the two figures can be compared.
            longList.Children[10].Find<Text>()!.Colour += " ";
            _ = longList.Children[4999].Position;
        });
        MeasureTime("5,000 rows in a list that makes only those in sight", () =>
        {
            var rows = new VirtualList<StudentRow>
            {
                Size = (1125, 2000),
                CreateRow = () => StudentRow.Create(shortList, 0),
                FillRow = (row, item, i) => row.GetRequired<StudentRow>().Mark.Value = i + "%",
            };
            // Here the rows are plain data: they have a number but no scene objects, which come
            // from CreateRow.
            rows.Replace(Enumerable.Range(0, 5000).Select(i => new StudentRow { Number = i }));
            rows.UpdateVisibleRows();
        });

        MeasureTime("size, 12 stretched levels down", CreateNestedReader(12, hasLayouts: false), 10_000);
        MeasureTime("size, 8 layouts in one another", CreateNestedReader(8, hasLayouts: true), 10_000);
        MeasureTime("size after a change, 8 layouts in one another", CreateNestedReader(8, hasLayouts: true, changesWidth: true), 1000);
    }

    /// <summary>Reads the position and size of every object, which forces all layouts to arrange their children.</summary>
    static double ReadPositions(SceneObject root) =>
        root.FindAll<SceneObject>().Sum(sceneObject => sceneObject.Position.Y + sceneObject.Size.X);

    /// <summary>Creates objects that are nested in each other, and returns an action that reads the innermost object's size.</summary>
    static Action CreateNestedReader(int levelCount, bool hasLayouts, bool changesWidth = false)
    {
        var root = new SceneObject { Size = (1125, 2000) };
        var leaf = root;
        for (int i = 0; i < levelCount; i++)
            leaf = leaf.Add(
                new SceneObject
                {
                    Placement = Placement.Fill(2, 2, 2, 2),
                    Components = hasLayouts ? [new Column { ChildrenFitContent = false }] : [],
                }
            );
        return () =>
        {
            // The width swings between 1125 and 2000 - 1125 = 875, so each run really changes it.
            if (changesWidth)
                root.Width = 2000 - root.Width;
            _ = leaf.Size;
        };
    }
}
