namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 1, units with few questions.</summary>
    static readonly Section Grade1More = new()
    {
        // Adding through ten
        [4907, Choose] = () => Simple("q4907", [L(6, 10), L(6, 10), Is("#@x0@+@x1@#"), Is("#@x2@%10#"), Is("#@x3@+1#"), L(1)],
            correct: Word("q4907_1"), wrong: [Word("q4907_2"), Word("q4907_3"), Word("q4907_4")], picture: 2313),
    };
}
