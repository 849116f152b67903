/*
 * x[0] decides whether the line keeps rising, which is also the reply, and x[1] is the minute
 * after which it may stay flat.
 */
namespace Vantoq.App.Topics;

/// <summary>Pages read in so many minutes: is it a proportional relation? Some stop reading.</summary>
public sealed class proportion7 : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 2), Between(3, 5)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var goesOn = x[0] == 1;
        Ask("q347");
        // With a stop at 4 the pages run 0, 1, 2, 3, 4, 4, 4, 4, 4. The stop is at most 5, so the
        // flat part shows before minute 8.
        Picture(
            new LineGraphFigure(
                [.. Enumerable.Range(0, 9).Select(minute => new Vec(minute, goesOn ? minute : Math.Min(minute, x[1])))],
                1,
                1,
                Word("q347_minutes"),
                Word("q347_pages")
            )
        );
        AnswerWhether(goesOn);
    }
}
