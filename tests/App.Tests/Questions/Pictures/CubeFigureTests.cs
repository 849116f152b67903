/*
 * Checks the views of solids made of cubes and the figures that ThreeDShapeDrawer creates from
 * them. FormatView writes a view as text, with # for a visible square and . for a gap, so that the
 * tests can compare it with a short string. The other tests only calculate, while the last one
 * puts eight figures into a scene, shows it in a window and saves the picture.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class CubeFigureTests
{
    /// <summary>
    /// The solid must have at least one visible square, because Max throws on an empty sequence.
    /// Max also sets the width: the front view of 310/110 has two columns, not three, because
    /// nothing stands at the last place. Rows count upwards from 0, so they are reversed to put the
    /// top one first.
    /// </summary>
    static string FormatView(CubeSolid solid, CubeView view)
    {
        var squares = solid.FindVisibleSquares(view);
        return string.Join('/', Enumerable.Range(0, squares.Max(square => square.Row) + 1).Reverse().Select(FormatRow));

        string FormatRow(int rowIndex) =>
            string.Concat(
                Enumerable
                    .Range(0, squares.Max(square => square.Column) + 1)
                    .Select(column => squares.Contains((column, rowIndex)) ? '#' : '.')
            );
    }

    /// <summary>
    /// In the front view, a column is as high as the largest digit at its place: 310/110 gives 3
    /// and 1. In the side view, it is as high as the largest digit of a group, with the last group
    /// on the left: 1, then 3.
    /// </summary>
    [Theory]
    [InlineData("310/110", CubeView.Front, "#./#./##")]
    [InlineData("310/110", CubeView.Top, "##/##")]
    [InlineData("310/110", CubeView.Side, ".#/.#/##")]
    [InlineData("20/01", CubeView.Top, "#./.#")]
    public void Solids_can_be_viewed_from_three_sides(string heights, CubeView view, string expected) =>
        Assert.Equal(expected, FormatView(CubeSolid.FromHeights(heights.Split('/')), view));

    /// <summary>
    /// Nine cubes are a full layer of the block, so the front view loses a row or a column. Four
    /// cubes taken from the front leave it whole, because the cubes behind them still fill the
    /// squares.
    /// </summary>
    [Theory]
    [InlineData(CubeView.Top, 9, "###/###")]
    [InlineData(CubeView.Side, 9, "##/##/##")]
    [InlineData(CubeView.Front, 4, "###/###/###")]
    public void Cubes_are_removed_from_the_given_side_first(CubeView side, int removed, string frontView)
    {
        var solid = CubeSolid.FromBlock(3, 3, 3, removed, side);
        Assert.Equal((27 - removed, frontView), (solid.Count, FormatView(solid, CubeView.Front)));
    }

    /// <summary>If two views were the same, a question about them could offer two right pictures.</summary>
    [Fact]
    public void Solids_in_questions_can_be_told_apart_by_their_views()
    {
        var views = CubeGrid.Solids.Select(solid => Enum.GetValues<CubeView>().Select(view => FormatView(solid, view)).ToList()).ToList();
        Assert.All(views, viewsOfSolid => Assert.Equal(3, viewsOfSolid.Distinct().Count()));
        Assert.Equal(CubeGrid.Solids.Length, views.Select(viewsOfSolid => string.Join(' ', viewsOfSolid)).Distinct().Count());
    }

    /// <summary>The wall has seven cubes, numbered from 0, in rows of three. The top row has only cube 6, so cube 4 has no cube 7 above it.</summary>
    [Theory]
    [InlineData(1, 7, new[] { 7 })]
    [InlineData(2, 7, new[] { 8 })]
    [InlineData(2, 8, new[] { 7 })]
    [InlineData(3, 7, new[] { 7, 8 })]
    [InlineData(4, 7, new int[0])]
    public void Wrong_walls_have_additional_cubes_at_one_place(int code, int cubeAbove, int[] expectedCubes) =>
        Assert.Equal(expectedCubes, ThreeDShapeDrawer.FindAddedCubes(code, cubeAbove, Enumerable.Range(0, 7).ToHashSet()));

    [AvaloniaFact]
    public void Cube_figures_are_drawn_as_choices()
    {
        List<Figure> figures =
        [
            .. ThreeDShapeDrawer.CreateBlocksWithRemovedCubes([3, 4, 5, 2], ["Top", "Top", "Side", "Top"], "3*3*3", true),
            .. ThreeDShapeDrawer.CreateWalls(4, 7, ["Front", "Front", "Front", "Front"], "3*3*3", [8, 9, 10], true),
        ];
        Assert.Equal(8, figures.Count);
        var scene = new Picture("Canvas") { Colour = "#FFFFFF" };
        // The figures stand in two columns, and y falls from row to row: figure 5 is at (20 + 540,
        // -20 - 2 * 490) = (560, -1000).
        foreach (var (figure, i) in figures.Select((figure, i) => (figure, i)))
            scene.Add(
                Figure
                    .CreateWidget(figure)
                    .WithPlacement(Placement.AnchoredAt((0, 1), (0, 1), (20 + i % 2 * 540, -20 - i / 2 * 490), figure.Size))
            );
        TestWindow.Show(scene).SavePicture("cube-figures");
    }
}
