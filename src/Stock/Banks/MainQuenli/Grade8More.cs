namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 8, units with few questions.</summary>
    static readonly Section Grade8More = new()
    {
        // Using the theorem
        [5158, Either] = () => Variants(
            Simple("q5158", OneOf([5, 6, 2, 3], [4, 5, 1, 2], [6, 7, 2, 4], [5, 8, 3, 4]), correct: Word("childName1"), wrong: [Word("childName2")], picture: 2388, labels: ["#@x0@+@x2@# km"]),
            Simple("q5158", OneOf([6, 7, 3, 4], [7, 6, 2, 3], [8, 9, 4, 5], [7, 9, 5, 3]), correct: Word("childName2"), wrong: [Word("childName1")], picture: 2388, labels: ["#@x0@+@x2@# km"])),
        [5159, ChooseFormula] = () => Simple("q5159",
            [L(1, 6), Is("#@x0@*@x0@ + @x0@*@x0@#"), Is("#@x0@*@x0@ + @x1@#"), Is("#@x0@*@x0@+@x2@#"), Is("#@x3@^(1/2)#"), Is("#@x2@+1#"), Is("#@x4@+1#")],
            correct: "##OA = \\sqrt{@x1@}, OB = \\sqrt{@x2@}, OC = @x4@", wrong: ["##OA = \\sqrt{@x1@}, OB = \\sqrt{@x5@}, OC = @x4@",
                "##OA = \\sqrt{@x1@}, OB = \\sqrt{@x2@}, OC = @x6@", "##OA = \\sqrt{@x1@}, OB = \\sqrt{@x5@}, OC = @x6@"],
            picture: 2389, labels: ["##A", "##B", "##C", "##@x0@", "##@x0@", "##@x0@", "##@x0@"]),
    };
}
