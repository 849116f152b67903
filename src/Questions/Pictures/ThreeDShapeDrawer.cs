namespace Vantoq.Questions;

/// <summary>
/// Creates the cube figures of questions: first the figure that the question asks about, then one to choose from for each further view
/// ("Side", "Front", "Top"). The size of a figure is a text such as "3*2*4": the numbers of cubes to the side, to the front and upwards.
/// </summary>
public static class ThreeDShapeDrawer
{
    /// <summary>
    /// Creates a block of cubes for each view, from which that view's number of cubes is
    /// removed ("ShapeCount"). In the first block, the next cube to remove can be red.
    /// </summary>
    public static List<Figure> CreateBlocksWithRemovedCubes(
        IReadOnlyList<int> ShapeCount,
        IReadOnlyList<string> Views,
        string cube_SxFxT,
        bool ColoringCube
    )
    {
        var size = ParseSize(cube_SxFxT);
        return
        [
            .. Views
                .Zip(ShapeCount, (view, removedCount) =>
                    CubeSolid
                        .CreateBlockCubes(Enum.Parse<CubeView>(view), size[0], size[1], size[2])
                        .Skip(Math.Max(0, removedCount))
                        .ToList()
                )
                .Select((remaining, i) => new CubesFigure(new(remaining), ColoringCube && i == 0 ? remaining[0] : null, CubeColours.Red)),
        ];
    }

    /// <summary>
    /// Creates a wall of cubes, in which one cube can be blue, and the walls to choose from. A code says which
    /// cubes are added to each wall to choose from: the cube above the blue one, a neighbour of that cube, or both.
    /// "item" is the index of the blue cube, "NumberOfItems" the number of cubes in the wall, and "countVar" holds the codes plus this number.
    /// </summary>
    public static List<Figure> CreateWalls(
        int item,
        int NumberOfItems,
        IReadOnlyList<string> Views,
        string cube_SxFxT,
        IReadOnlyList<int> countVar,
        bool ColoringCube
    )
    {
        int RowLengthFor(string view) => ParseSize(cube_SxFxT)[(int)Enum.Parse<SizeIndex>(view)];
        var wall = Enumerable.Range(0, NumberOfItems).ToHashSet();
        return
        [
            CreateWall(wall, RowLengthFor(Views[0]), ColoringCube ? item : null),
            .. Views
                .Skip(1)
                .Zip(countVar, (view, code) =>
                    CreateWall([.. wall, .. FindAddedCubes(code - NumberOfItems, item + RowLengthFor(view), wall)], RowLengthFor(view))
                ),
        ];
    }

    /// <summary>For each view, the position of its row length in a size such as "3*2*4": 0, 1 or 2.</summary>
    enum SizeIndex
    {
        Side,
        Front,
        Top,
    }

    static int[] ParseSize(string text) => [.. text.Split('*').Select(number => int.Parse(number, NumberText.Culture))];

    /// <summary>
    /// The cubes that a code adds to a wall: 1 the cube above the blue one, 2 a neighbour of that cube, 3 both. The
    /// neighbour comes before that cube in the row, or after it if the place before is taken.
    /// </summary>
    public static int[] FindAddedCubes(int code, int cubeAbove, IReadOnlySet<int> wall)
    {
        var neighbour = wall.Contains(cubeAbove - 1) ? cubeAbove + 1 : cubeAbove - 1;
        return code switch
        {
            1 => [cubeAbove],
            2 => [neighbour],
            3 => [cubeAbove, neighbour],
            _ => [],
        };
    }

    static CubesFigure CreateWall(IEnumerable<int> cubes, int rowLength, int? markedCube = null)
    {
        (int, int, int) PositionOf(int cube) => (cube % rowLength, 0, cube / rowLength);
        return new(new(cubes.Select(PositionOf)), markedCube is { } cube ? PositionOf(cube) : null, CubeColours.Blue);
    }
}
