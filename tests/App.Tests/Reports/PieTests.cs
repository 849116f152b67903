/*
 * Draws pies onto a canvas that records its texts and checks which slices keep their number when
 * thin slices lie close together.
 */
namespace Vantoq.App.Tests;

public class PieTests
{
    /// <summary>The first and the last slice are neighbours, too.</summary>
    [Theory]
    [InlineData("2 48 50", "2% 48% 50%")]
    [InlineData("48 1 2 49", "48% 49%")]
    [InlineData("1 49 48 2", "49% 48%")]
    [InlineData("5 5 90", "5% 5% 90%")]
    public void A_thin_slice_has_its_number_unless_another_one_is_near(string shares, string numbers)
    {
        var pie = new PieChart
        {
            ShowsNames = false,
            HasLegend = false,
            ShowsValues = true,
            Suffix = "%",
            LabelsApart = 18,
        };
        foreach (var share in shares.Split(' '))
            pie.Add(share, "#0779AC", double.Parse(share));
        var canvas = new SketchedCanvas();
        ((IDrawing)pie).Draw(canvas, (300, 300));
        // Left-out numbers may be recorded as empty texts, so these are skipped. In "1 49 48 2"
        // the middles of the 1 and the 2 are 1.5% of the circle apart across the start, and both
        // numbers are missing.
        Assert.Equal(numbers, string.Join(' ', canvas.Texts.Where(text => text != "")));
    }
}
