/*
 * Checks the answer in which pupils circle pictures: tapping, drawing a ring, numbering in
 * solutions, and marking. The tests that need pictures build four fresh cards with CreatePictures,
 * so no circle carries over, and those that circle something read the choice from AnswerStudnt as
 * indexes from 0. Marking is tested without pictures, through ChoiceAnswer.IsRight.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class CirclingTests
{
    /// <summary>
    /// With two right pictures, three taps can still leave three circles, so the number of right
    /// pictures is no upper limit there.
    /// </summary>
    [Theory]
    [InlineData(1, "0 2", "2")] // only one picture is right, so the circle moves to the last one
    [InlineData(2, "0 2 3", "0 2 3")]
    [InlineData(2, "0 2 0", "2")] // a second tap on a picture removes its circle
    public void Tapped_pictures_are_circled(int rightCount, string taps, string circledPictures)
    {
        var pictures = CreatePictures();
        pictures.answerNum = rightCount;
        foreach (var tap in taps.Split(' '))
            pictures.buttons2[int.Parse(tap)].Press();
        Assert.Equal(circledPictures, string.Join(' ', pictures.AnswerStudnt));
    }

    static imageChoiceAnswerMgr CreatePictures() =>
        imageChoiceAnswerMgr
            .Make(
                JsonDocument.Parse("""{"pictures":[{"kind":"card"},{"kind":"card"},{"kind":"card"},{"kind":"card"}]}""").RootElement,
                forRightAnswer: false
            )
            .GetRequired<imageChoiceAnswerMgr>();

    [Fact]
    public void Pictures_are_numbered_in_solutions()
    {
        var pictures = CreatePictures();
        var copy = pictures.Owner.Clone();
        // The numbers go on the clone and begin at 1, although the pictures' indexes begin at 0.
        pictures.AddNumbers(copy);
        Assert.Equal("1 2 3 4", string.Join(' ', copy.FindAll<Text>().Select(text => text.Value)));
    }

    [AvaloniaTheory]
    [InlineData(150, 100, 0)] // the whole ring is within the picture's frame
    [InlineData(290, 110, 180)] // the ring begins on the picture beside it
    [InlineData(200, 190, 90)] // the ring begins above the picture's frame
    public void A_drawn_ring_selects_the_picture_at_its_centre(double radiusX, double radiusY, int startAngle)
    {
        var pictures = CreatePictures();
        var window = TestWindow.Show(
            new Picture("Canvas") { Children = [pictures.Owner.WithPlacement(Placement.Centre(0, 0, 1000, 700))] }
        );
        // Steps of 15 degrees over 25 points make a full turn, so the ring closes. Radii of 290
        // and 110 with a start at 180 put the first point at (-290, 0) from the centre.
        window.DragAlong(
            pictures.buttons2[0],
            [.. Enumerable.Range(0, 25).Select(i => ((Vec)(1, 0)).Rotated(startAngle + i * 15) * (radiusX, radiusY))]
        );
        Assert.Equal([0], pictures.AnswerStudnt);
    }

    /// <summary>
    /// The order of the circles doesn't matter. An empty string becomes an empty list, because
    /// empty entries are removed before parsing.
    /// </summary>
    [Theory]
    [InlineData("3 0", true)]
    [InlineData("0", false)]
    [InlineData("0 1 3", false)]
    [InlineData("", false)]
    public void An_answer_is_right_if_it_has_all_right_pictures_and_no_others(string circledPictures, bool isRight) =>
        Assert.Equal(
            isRight,
            ChoiceAnswer.IsRight<int>([.. circledPictures.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], [0, 3])
        );
}
