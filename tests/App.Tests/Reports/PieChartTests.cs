/*
 * Draws pie charts onto a recording canvas and checks which labels appear and where they stand,
 * without comparing pixels.
 */
namespace Vantoq.App.Tests;

public class PieChartTests
{
    /// <summary>The first and the last slice are neighbours, too.</summary>
    [Theory]
    [InlineData("2 48 50", "2% 48% 50%")]
    [InlineData("48 1 2 49", "48% 49%")]
    [InlineData("1 49 48 2", "49% 48%")]
    [InlineData("5 5 90", "5% 5% 90%")]
    public void A_thin_slice_shows_its_number_unless_it_is_beside_another_thin_one(string shares, string shownLabels)
    {
        // The limit of 18 degrees is 5% of the circle, and a slice of exactly 5% still counts as
        // wide enough. Names and legend are off, so the recorded texts are just the values.
        var pie = new PieChart
        {
            ShowsNames = false,
            HasLegend = false,
            ShowsValues = true,
            Suffix = "%",
            MinLabelAngle = 18,
        };
        foreach (var share in shares.Split(' '))
            pie.Add(share, "#0779AC", double.Parse(share));
        var canvas = new RecordingCanvas();
        ((IDrawing)pie).Draw(canvas, (300, 300));
        Assert.Equal(shownLabels, string.Join(' ', canvas.Texts.Where(text => text != "")));
    }

    [Fact]
    public void Names_of_two_narrow_slices_at_the_top_stand_side_by_side()
    {
        var pie = new PieChart { FontSize = 40 };
        foreach (var (name, share) in new[] { ("Photography", 5), ("Drawing", 90), ("Cycling", 5) })
            pie.Add(name, "#0779AC", share);
        var canvas = new RecordingCanvas();
        ((IDrawing)pie).Draw(canvas, (900, 700));
        // Texts and TextBoxes are matched by index, so a name that was not drawn gives -1 and
        // ElementAt throws.
        double CentreOf(string name) => canvas.TextBoxes.ElementAt(canvas.Texts.IndexOf(name)).Middle.X;
        // Two centred names clear each other once their centres are more than half their joint
        // width apart.
        Assert.True(CentreOf("Photography") - CentreOf("Cycling") > canvas.MeasureText("PhotographyCycling", 40, isBold: true).X / 2);
    }
}
