/*
 * Reads the SVG pictures of the content and small hand-written paths, and checks the size or
 * bounds that come out. The path cases feed SvgPathReader directly, so a wrong number points at
 * one rule of the path syntax, while the content test goes through VectorPicture with complete
 * files.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class VectorPictureTests
{
    [AvaloniaFact]
    public void Every_svg_file_of_the_content_can_be_read()
    {
        foreach (var file in Directory.GetFiles(Content.FilePath("pictures"), "*.svg", SearchOption.AllDirectories))
            Assert.True(new VectorPicture(File.ReadAllBytes(file)).Size.Width > 0, file);
    }

    /// <summary>
    /// Numbers need no separator where the syntax is clear without it. In "0110 0" the arc's two
    /// flags are 0 and 1, followed by the end point 10 0, which gives a half circle of radius 5
    /// above its ends.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("M1,2 4 2v3H1z", "1 2 3 3")]
    [InlineData("m1 2 3 0m.5.5-1-1", "1 1.5 3.5 1")]
    [InlineData("M0 0C0 0 9 0 9 9s0 9 9 9", "0 0 18 18")]
    [InlineData("M0 9V0s9 0 9 9", "0 0 9 9")] // after a line, a smooth curve has no control point to mirror
    [InlineData("M0 5a5 5 0 0110 0", "0 0 10 5")]
    public void Svg_paths_have_the_right_bounds(string data, string expectedBounds)
    {
        var bounds = SvgPathReader.Read(data).Bounds;
        Assert.Equal(expectedBounds, string.Join(' ', new[] { bounds.X, bounds.Y, bounds.Width, bounds.Height }.Select(NumberText.Format)));
    }

    [AvaloniaTheory]
    [InlineData("M1")]
    [InlineData("M1 1z5")]
    [InlineData("M1 1Q2 2 3 3")]
    [InlineData("M1 1L.")]
    public void Invalid_svg_paths_are_refused(string data) => Assert.Throws<FormatException>(() => SvgPathReader.Read(data));
}
