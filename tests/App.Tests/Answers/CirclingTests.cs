/*
 * Taps pictures in a choice grid and compares the positions it keeps in AnswerStudnt, then checks
 * on bare numbers which choices ChoiceAnswer accepts.
 */
using System.Text.Json;

namespace Vantoq.App.Tests;

public class CirclingTests
{
    /// <summary>
    /// More taps than toCircle aren't cut off when it is 2: "0 2 3" keeps all three.
    /// </summary>
    [Theory]
    [InlineData(1, "0 2", "2")] // the circle moves
    [InlineData(2, "0 2 3", "0 2 3")]
    [InlineData(2, "0 2 0", "2")] // a stray tap is taken back
    public void Taps_circle_pictures(int toCircle, string taps, string circled)
    {
        var grid = imageChoiceAnswerMgr
            .Make(
                JsonDocument.Parse("""{"pictures":[{"kind":"card"},{"kind":"card"},{"kind":"card"},{"kind":"card"}]}""").RootElement,
                forRightAnswer: false
            )
            .Need<imageChoiceAnswerMgr>();
        // Set before the first tap, because it decides whether a tap moves the circle or adds one.
        grid.answerNum = toCircle;
        foreach (var tap in taps.Split(' '))
            grid.buttons2[int.Parse(tap)].Press();
        Assert.Equal(circled, string.Join(' ', grid.AnswerStudnt));
    }

    /// <summary>
    /// The right ones are 0 and 3. "3 0" passes, so order doesn't count; the empty text becomes an
    /// empty list and is wrong.
    /// </summary>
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
