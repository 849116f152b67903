/*
 * Builds one question on estimating the difference of two decimals, with a variant for each of
 * three rounding cases, and gives it to the rest of the class as a section entry that makes the
 * question when called.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    static readonly Section Grade5 = new()
    {
        // Estimating with decimals
        [6562, Choose, Write] = () => Variants(
            Simple("q6562_1", [L(28, 38), Decimal(5, 10, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x0@+@x1@+@x2@+@x3@"),
                    L(20, 27), Decimal(5, 10, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x5@+@x6@+@x7@+@x8@")],
                correct: "#(@x0@+1)-(@x5@+1)#", wrong: ["#@x4@-@x9@#", "#@x0@-@x1@-@x5@-@x6@#", "#@x0@-@x5@+1#"],
                picture: 1744, labels: ["##@x4@", "##-", "##@x9@"]),
            Simple("q6562_2", [L(28, 38), Decimal(1, 5, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x0@+@x1@+@x2@+@x3@"),
                    L(20, 27), Decimal(5, 10, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x5@+@x6@+@x7@+@x8@")],
                correct: "#(@x0@)-(@x5@+1)#", wrong: ["#@x4@-@x9@#", "#@x0@-@x1@-@x5@-@x6@#", "#@x0@-@x5@#"],
                picture: 1744, labels: ["##@x4@", "##-", "##@x9@"]),
            Simple("q6562_3", [L(28, 38), Decimal(5, 10, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x0@+@x1@+@x2@+@x3@"),
                    L(20, 27), Decimal(1, 5, 1), Decimal(1, 9, 2), Decimal(1, 10, 3), Is("@x5@+@x6@+@x7@+@x8@")],
                correct: "#(@x0@+1)-(@x5@)#", wrong: ["#@x4@-@x9@#", "#@x0@-@x1@-@x5@-@x6@#", "#@x0@-@x5@#"],
                picture: 1744, labels: ["##@x4@", "##-", "##@x9@"])),
    };
}
