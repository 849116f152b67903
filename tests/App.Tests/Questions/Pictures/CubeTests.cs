/*
 * Tests what CubeSolid shows from its three sides and which cubes ThreeDShapeDrawer takes away or
 * adds for the pictures to choose from. Seen turns a side into rows of # and . from the top down,
 * and the tests about solids compare these strings. The drawing test needs the headless window,
 * the others only calculate.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class CubeTests
{
    /// <summary>
    /// The outermost squares decide how many rows and columns are written, so empty places beyond
    /// them leave no dots, and a solid without cubes would make Max throw.
    /// </summary>
    static string Seen(CubeSolid solid, CubeView view)
    {
        var squares = solid.Seen(view);
        return string.Join('/', Enumerable.Range(0, squares.Max(s => s.Up) + 1).Reverse().Select(Row));

        // Squares are looked up as (across, up). For 20/01 from the top they are (0, 1) and (1,
        // 0), which gives "#." for row 1 and ".#" for row 0.
        string Row(int up) =>
            string.Concat(Enumerable.Range(0, squares.Max(s => s.Across) + 1).Select(x => squares.Contains((x, up)) ? '#' : '.'));
    }

    /// <summary>
    /// The first group of digits is the upper row of the top view, and the right column of the side
    /// view. A digit only changes the height, so 310/110 is a plain "##/##" from the top.
    /// </summary>
    [Theory]
    [InlineData("310/110", CubeView.Front, "#./#./##")]
    [InlineData("310/110", CubeView.Top, "##/##")]
    [InlineData("310/110", CubeView.Side, ".#/.#/##")]
    [InlineData("20/01", CubeView.Top, "#./.#")]
    public void A_solid_is_seen_from_three_sides(string heights, CubeView view, string expected) =>
        Assert.Equal(expected, Seen(CubeSolid.Piled(heights.Split('/')), view));

    /// <summary>
    /// The front view alone can't show cubes missing from the front layer, as the third case
    /// proves, so the number of cubes is compared too: 27 - 4 = 23.
    /// </summary>
    [Theory]
    [InlineData(CubeView.Top, 9, "###/###")]
    [InlineData(CubeView.Side, 9, "##/##/##")]
    [InlineData(CubeView.Front, 4, "###/###/###")]
    public void Cubes_are_taken_from_one_side_first(CubeView from, int removed, string front)
    {
        var solid = CubeSolid.Block(3, 3, 3, removed, from);
        Assert.Equal((27 - removed, front), (solid.Count, Seen(solid, CubeView.Front)));
    }

    /// <summary>Otherwise two pictures would be right.</summary>
    [Fact]
    public void Solids_of_questions_can_be_told_apart()
    {
        var views = CubeGrid.Solids.Select(solid => Enum.GetValues<CubeView>().Select(view => Seen(solid, view)).ToList()).ToList();
        // The first check compares the three sides within one solid, the second compares whole
        // solids. Two solids may share one side, as long as the three sides together differ.
        Assert.All(views, sides => Assert.Equal(3, sides.Distinct().Count()));
        Assert.Equal(CubeGrid.Solids.Length, views.Select(sides => string.Join(' ', sides)).Distinct().Count());
    }

    /// <summary>Seven cubes stand in rows of three, so the last row has one, and cube 4 has nothing above it.</summary>
    [Theory]
    [InlineData(1, 7, new[] { 7 })]
    [InlineData(2, 7, new[] { 8 })]
    [InlineData(2, 8, new[] { 7 })]
    [InlineData(3, 7, new[] { 7, 8 })]
    [InlineData(4, 7, new int[0])]
    public void Walls_to_choose_from_grow_around_one_place(int code, int above, int[] added) =>
        Assert.Equal(added, ThreeDShapeDrawer.Added(code, above, Enumerable.Range(0, 7).ToHashSet()));

    [AvaloniaFact]
    public void Cube_figures_to_choose_from_are_drawn()
    {
        List<Figure> figures =
        [
            .. ThreeDShapeDrawer.Removing([3, 4, 5, 2], ["Top", "Top", "Side", "Top"], "3*3*3", true),
            .. ThreeDShapeDrawer.Building(4, 7, ["Front", "Front", "Front", "Front"], "3*3*3", [8, 9, 10], true),
        ];
        Assert.Equal(8, figures.Count);
        var scene = new Picture("Canvas") { Colour = "#FFFFFF" };
        foreach (var (figure, i) in figures.Select((figure, i) => (figure, i)))
            scene.Add(Figure.Shown(figure).Placed(Place.Held((0, 1), (0, 1), (20 + i % 2 * 540, -20 - i / 2 * 490), figure.Size)));
        TestWindow.Show(scene).Save("cube-figures");
    }
}
