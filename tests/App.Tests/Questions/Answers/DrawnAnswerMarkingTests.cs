/*
 * Checks the marking of drawn answers on plain texts, without opening an exercise. Points, lines
 * and half-planes are parsed from texts and compared with the right answer. Number lines are
 * checked in two parts: the ranges that a series of touches leaves behind, and the scale that
 * turns a mark into a value, a label or a long tick. The tests share no state.
 */
namespace Vantoq.App.Tests;

/// <summary>Tests how drawn answers are marked, without a screen. The drawings are given as texts.</summary>
public class DrawnAnswerMarkingTests
{
    /// <summary>
    /// The extra points in the row with eight points lie on the sides and change nothing, while 2,2
    /// lies inside the square and spoils the figure. The first corner must not be repeated at the
    /// end. An empty answer has no points and is wrong.
    /// </summary>
    [Theory]
    [InlineData("1,1 1,3 3,3 3,1", "3,3 3,1 1,1 1,3", true)]
    [InlineData("1,1 1,3 3,3 3,1", "1,3 1,1 3,1 3,3", true)]
    [InlineData("1,1 1,3 3,3 3,1", "1,1 3,3 1,3 3,1", false)]
    [InlineData("1,1 1,3 3,3 3,1", "1,1 1,3 3,3", false)]
    [InlineData("1,1 1,3 3,3 3,1", "1,1 1,3 3,3 3,1 1,1", false)]
    [InlineData("1,1 4,1 5,3 3,5 1,3", "1,1 1,3 5,3 3,5 4,1", false)] // each corner fits one of the two directions, but no direction fits all corners
    [InlineData("1,1 1,3 3,3 3,1", "2,1 3,1 3,2 3,3 2,3 1,3 1,2 1,1", true)]
    [InlineData("1,1 1,3 3,3 3,1", "1,1 1,3 3,3 2,2 3,1", false)]
    [InlineData("1,1 1,3 3,3 3,1", "", false)]
    public void Corners_of_a_figure_must_be_drawn_in_order_in_either_direction(string corners, string drawnAnswer, bool isRight) =>
        Assert.Equal(isRight, GridGeometry.IsSamePolygon(GridGeometry.ParsePoints(drawnAnswer), GridGeometry.ParsePoints(corners)));

    /// <summary>
    /// 0,1 and 2,5 lie on y = 2x + 1, and so do 1,3 and 3,7, but 0,2 and 2,6 lie on the parallel y
    /// = 2x + 2. The same point twice fixes no line and is wrong.
    /// </summary>
    [Theory]
    [InlineData("0,1!2,5", "1,3!3,7", true)]
    [InlineData("0,0!3,1", "6,2!3,1", true)]
    [InlineData("2,0!2,5", "2,7!2,1", true)]
    [InlineData("2,0!2,5", "3,0!3,5", false)]
    [InlineData("0,1!2,5", "1,3!1,3", false)]
    [InlineData("0,1!2,5", "1,3", false)]
    [InlineData("0,1!2,5", "0,2!2,6", false)]
    public void A_line_can_be_drawn_through_any_two_of_its_points(string rightLine, string drawnAnswer, bool isRight) =>
        Assert.Equal(isRight, GridGeometry.IsSameLine(GridGeometry.ParsePoints(drawnAnswer), GridGeometry.ParsePoints(rightLine)));

    /// <summary>
    /// The right answer gives slope, intercept, side and style; after "none", the second number is
    /// the x of a vertical line. The drawn answer has two points instead: 0,2 and 9,5 give the
    /// slope 3/9, which has to match the rounded 0.3333.
    /// </summary>
    [Theory]
    [InlineData("0.5!1!l!d", "0,1,4,3!l!d", true)]
    [InlineData("0.5!0!l!d", "1,1,3,3!l!d", false)] // the line y = x is drawn, but y = x/2 is right
    [InlineData("0.3333!2!r!s", "0,2,9,5!r!s", true)]
    [InlineData("none!3!r!S", "3,0,3,5!r!s", true)]
    [InlineData("none!3!r!s", "3,0,4,5!r!s", false)]
    [InlineData("0!4!l!s", "1,4,7,4!l!s", true)]
    [InlineData("0!4!l!s", "1,4,7,4!r!s", false)]
    [InlineData("0!4!l!s", "1,4,7,4!l!d", false)]
    [InlineData("0!4!l!s", "1,4,1,4!l!s", false)]
    [InlineData("0!4!l!s", "1,4!!s", false)]
    [InlineData("0!4!l!s", "!!s", false)]
    public void A_half_plane_needs_the_right_line_style_and_side(string rightAnswer, string drawnAnswer, bool isRight)
    {
        Assert.Equal(isRight, HalfPlane.Parse(drawnAnswer).IsSameAs(HalfPlane.ParseCorrectAnswer(rightAnswer)));
        // Writing the parsed answer gives the same text again, even if points or the side are
        // missing, so an unfinished drawing can be stored and restored.
        Assert.Equal(drawnAnswer, HalfPlane.Parse(drawnAnswer).ToString());
    }

    /// <summary>
    /// A touch is given by a mark of the number line: 0 is minus infinity, 1 to 9 are the values 2 to 10, and 10 is plus infinity. "3-5" drags from
    /// mark 3 to mark 5.
    /// </summary>
    [Theory]
    [InlineData(1, "0 4", "O,-inf!C,5")]
    [InlineData(1, "0 4 4", "O,-inf!O,5")]
    [InlineData(1, "4 0 0 4.1", "O,-inf!O,5")] // an infinite end is always open
    [InlineData(1, "6 2", "C,3!C,7")]
    [InlineData(1, "2-6", "C,3!C,7")]
    [InlineData(1, "2 2-10", "C,3!O,+inf")]
    [InlineData(1, "2 2 10", "O,3!O,+inf")] // the second touch opens the first end, before the other end is set
    [InlineData(1, "4 4 4", "")]
    [InlineData(1, "10 10", "")]
    [InlineData(1, "2 6 6 6-7", "C,3!O,8")]
    [InlineData(1, "4", "C,5")]
    [InlineData(1, "2 6 8", "C,3!C,7")]
    [InlineData(1, "2 5.6 5.6", "C,3!O,7")] // a second touch at the same place opens the end
    [InlineData(1, "2 6 4.2 8 9", "C,9!C,10")]
    [InlineData(1, "4 5 4.5", "")]
    [InlineData(2, "6 9 0 2", "O,-inf!C,3!C,7!C,10")]
    [InlineData(2, "1 3 7", "C,2!C,4!C,8")]
    [InlineData(2, "3 5 1 7", "C,4!C,6")]
    [InlineData(2, "3 5 7 4", "C,4!C,6")]
    public void Touching_a_number_line_draws_ranges(int maxRanges, string touches, string drawnAnswer)
    {
        // The index is the mark. The empty texts at both ends turn into -inf and +inf.
        string[] values = ["", "2", "3", "4", "5", "6", "7", "8", "9", "10", ""];
        var ranges = new DrawnRanges(values, maxRanges);
        foreach (var positions in touches.Split(' ').Select(touch => touch.Split('-')))
        {
            // A touch without a hyphen has one part, so it begins and ends at the same place. In
            // "2 5.6 5.6", both later touches snap to mark 6, which stands for 7.
            ranges.BeginTouch(double.Parse(positions[0], NumberText.Culture));
            ranges.EndTouch(double.Parse(positions[^1], NumberText.Culture));
        }
        Assert.Equal(drawnAnswer, ranges.Text);
        Assert.Equal(drawnAnswer, new DrawnRanges(values, maxRanges) { Text = drawnAnswer }.Text);
    }

    [Theory]
    [InlineData(0, 10, 1, "", false, 7, "7", "7")]
    [InlineData(-9, 9, 1, "e", false, 0, "-9", "-9.0")]
    [InlineData(.3f, .4f, .01f, "a", false, 5, "0.35", "0.35")]
    [InlineData(0, .02f, .001f, "0,10,20", false, 13, "0.013", "0.013")]
    [InlineData(0, 3, 1, "", true, 1, "0.33", "0.3333")]
    [InlineData(0, 4, 1, "", true, 3, "0.75", "0.750")]
    public void Each_mark_of_a_number_line_stands_for_a_value(
        float start,
        float end,
        float step,
        string labels,
        bool isFraction,
        int mark,
        string value,
        string rightAnswer
    )
    {
        var scale = NumberScale.FromSettings(new(start, end, step, labels, false, false, isFraction));
        // The next mark must be wrong, so the tolerance that accepts 0.33 for 0.3333 has to stay
        // smaller than one step.
        Assert.Equal((value, true, false), (scale.ValueAt(mark), scale.IsRight(mark, rightAnswer), scale.IsRight(mark + 1, rightAnswer)));
        // 0.33 times 3 is only 0.99, yet the position must be exactly mark 1.
        Assert.Equal((double)mark, scale.PositionOf(value));
    }

    [Theory]
    [InlineData(false, @"0||\frac{2}{4}||1")]
    [InlineData(true, "0||0.5||1")]
    public void The_middle_of_a_number_line_is_labelled_with_a_fraction_or_a_decimal(bool showsDecimals, string labels)
    {
        var scale = NumberScale.FromSettings(new(0, 4, 1, "2", false, false, true) { showsDecimals = showsDecimals });
        // Marks without a label give empty texts, hence the double bars. The fraction at mark 2 of
        // 4 isn't reduced.
        Assert.Equal(labels, string.Join('|', scale.Labels));
    }

    /// <summary>
    /// Labels ten marks apart get a long tick halfway. Labels three marks apart have no mark
    /// halfway, and without labels only the ends are long.
    /// </summary>
    [Theory]
    [InlineData(20, "10", "0 5 10 15 20")]
    [InlineData(18, "3,6,9,12,15", "0 3 6 9 12 15 18")]
    [InlineData(8, "", "0 8")]
    public void Long_ticks_help_to_count_between_labels(int partCount, string labels, string longTicks)
    {
        var labelledTicks = NumberScale.ParseLabelledTicks(labels, partCount);
        Assert.Equal(
            longTicks,
            string.Join(' ', Enumerable.Range(0, partCount + 1).Where(mark => NumberLineDrawing.IsLongTick(mark, labelledTicks)))
        );
    }

    [Fact]
    public void In_older_settings_the_numbers_of_labelled_ticks_are_doubled()
    {
        Assert.Equal([0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20], NumberScale.FromSettings(new(0, 50, 2, 1, 0, false)).LabelledTicks);
        var scale = NumberScale.FromSettings(new(0, 50, 5, 1, 0, false));
        // Mark 20 stands for 1000, which is 20 times the 50 in the settings.
        Assert.Equal("0 5 10 20 of 1000", $"{string.Join(' ', scale.LabelledTicks)} of {scale.ValueAt(20)}");
    }
}
