using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>Grade 6, units with few questions.</summary>
    static readonly Section Grade6More = new()
    {
        // Opposite numbers
        [3, Choose] = () => new OpositeNumbersLine(),
        [4, ChooseSeveral, ChoosePictures] = () => new NumbersLineWithTwoAnswer(),
        [890, Choose, Write] = () => Simple("q890", [L(-20, 0)], correct: "#@x0@ * -1#", wrong: ["#@x0@#", "#(@x0@+1) * -1#", "#(@x0@+1)#"]),
        [891, Either, Write] = () => Simple("q891", [L(1, 10)], correct: "#@x0@ * -1#", wrong: ["#@x0@#"]),

        // Comparing integers
        [8, Choose] = () => new LargerSmallerinNumbersLine(),
    };
}
