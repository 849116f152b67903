namespace Vantoq.Questions;

/// <summary>
/// Cube figures that a question's drawn numbers change: the first one is asked about, the others are there to choose from, one for each
/// further name of a view ("Side", "Front", "Top"). Sizes are written as "3*2*4": cubes to the side, to the front and upwards.
/// </summary>
public static class ThreeDShapeDrawer
{
    /// <summary>A full block without its first cubes, as many as the count for its view says. In the first figure the next cube to go can be red.</summary>
    public static List<Figure> Removing(IReadOnlyList<int> ShapeCount, IReadOnlyList<string> Views, string cube_SxFxT, bool ColoringCube)
    {
        var size = Size(cube_SxFxT);
        return
        [
            .. Views
                .Zip(ShapeCount, (view, removed) =>
                    CubeSolid.BlockFrom(Enum.Parse<CubeView>(view), size[0], size[1], size[2]).Skip(Math.Max(0, removed)).ToList()
                )
                .Select((left, i) => new CubesFigure(new(left), ColoringCube && i == 0 ? left[0] : null, CubePaint.Red)),
        ];
    }

    /// <summary>
    /// A wall of cubes, row upon row, of which one can be blue. The walls to choose from have more cubes around the one above the blue one:
    /// by their code that cube, one beside it, or both.
    /// </summary>
    public static List<Figure> Building(
        int item,
        int NumberOfItems,
        IReadOnlyList<string> Views,
        string cube_SxFxT,
        IReadOnlyList<int> countVar,
        bool ColoringCube
    )
    {
        int RowOf(string view) => Size(cube_SxFxT)[(int)Enum.Parse<Place>(view)];
        var wall = Enumerable.Range(0, NumberOfItems).ToHashSet();
        return
        [
            Wall(wall, RowOf(Views[0]), ColoringCube ? item : null),
            .. Views
                .Skip(1)
                .Zip(countVar, (view, code) => Wall([.. wall, .. Added(code - NumberOfItems, item + RowOf(view), wall)], RowOf(view))),
        ];
    }

    /// <summary>The views, in the order of the numbers in a size such as "3*2*4".</summary>
    enum Place
    {
        Side,
        Front,
        Top,
    }

    static int[] Size(string text) => [.. text.Split('*').Select(number => int.Parse(number, NumberText.Culture))];

    /// <summary>
    /// The cubes that a code adds to the wall: the one above the blue cube, its neighbour, or both. The neighbour is the next cube of the row, or the
    /// one before where that is still missing.
    /// </summary>
    public static int[] Added(int code, int above, IReadOnlySet<int> wall)
    {
        var neighbour = wall.Contains(above - 1) ? above + 1 : above - 1;
        return code switch
        {
            1 => [above],
            2 => [neighbour],
            3 => [above, neighbour],
            _ => [],
        };
    }

    static CubesFigure Wall(IEnumerable<int> cubes, int row, int? marked = null)
    {
        (int, int, int) At(int cube) => (cube % row, 0, cube / row);
        return new(new(cubes.Select(At)), marked is { } cube ? At(cube) : null, CubePaint.Blue);
    }
}
