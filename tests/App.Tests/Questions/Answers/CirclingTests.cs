using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class CirclingTests
{
    [Theory]
    [InlineData(1, "0 2", "2")] // the circle moves
    [InlineData(2, "0 2 3", "0 2 3")]
    [InlineData(2, "0 2 0", "2")] // a stray tap is taken back
    public void Taps_circle_pictures(int toCircle, string taps, string circled)
    {
        var grid = Make();
        grid.answerNum = toCircle;
        foreach (var tap in taps.Split(' '))
            grid.buttons2[int.Parse(tap)].Press();
        Assert.Equal(circled, string.Join(' ', grid.AnswerStudnt));
    }

    static imageChoiceAnswerMgr Make() =>
        imageChoiceAnswerMgr
            .Make(
                JsonDocument.Parse("""{"pictures":[{"kind":"card"},{"kind":"card"},{"kind":"card"},{"kind":"card"}]}""").RootElement,
                forRightAnswer: false
            )
            .Need<imageChoiceAnswerMgr>();

    [Fact]
    public void Solutions_number_the_pictures()
    {
        var grid = Make();
        var shown = grid.Object.Clone();
        grid.Number(shown);
        Assert.Equal("1 2 3 4", string.Join(' ', shown.All<Text>().Select(text => text.Value)));
    }

    [AvaloniaTheory]
    [InlineData(150, 100, 0)] // within its frame
    [InlineData(290, 110, 180)] // from the picture beside it
    [InlineData(200, 190, 90)] // from above its frame
    public void A_ring_circles_the_picture_in_its_middle(double across, double high, int from)
    {
        var grid = Make();
        var window = TestWindow.Show(new Picture("Canvas") { Children = [grid.Object.Placed(Place.Centre(0, 0, 1000, 700))] });
        window.DragAlong(grid.buttons2[0], [.. Enumerable.Range(0, 25).Select(i => ((Vec)(1, 0)).Turned(from + i * 15) * (across, high))]);
        Assert.Equal([0], grid.AnswerStudnt);
    }

    [Theory]
    [InlineData("3 0", true)]
    [InlineData("0", false)]
    [InlineData("0 1 3", false)]
    [InlineData("", false)]
    public void All_the_right_ones_and_no_other(string circled, bool right) =>
        Assert.Equal(
            right,
            ChoiceAnswer.IsRight<int>([.. circled.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], [0, 3])
        );
}
