/*
 * Builds the Grade 8 question on compound solids, keyed by question number and answer mode. Its
 * lambda returns three variants, each with its own picture; formulas refer to earlier values by
 * position, so entries in a value list can't be reordered alone.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    static readonly Section Grade8 = new()
    {
        // Compound solids
        [6165, Choose] = () => Variants(
            Simple("q6165", [L(2, 5), L(3, 6), FullDecimal(15, 50, 1, 5), L(3.14),
                    Is("#@x0@*@x0@*@x2@*@x3@/3##Round(0.01)").RoundedUp(), Is("#@x0@*@x2@*@x3@/3##Round(0.01)").RoundedUp(),
                    Is("#@x0@*@x0@*@x1@*@x3@##Round(0.01)").RoundedUp(), Is("#@x0@*@x1@*@x3@##Round(0.01)").RoundedUp()],
                correct: "#@x4@+@x6@#", wrong: ["#@x4@+@x7@#", "#@x5@+@x6@#", "#@x5@+@x7@#"],
                picture: 2940, labels: ["##@x2@ m", "##@x1@ m", "##@x0@ m", "##\\pi \\approx @x3@"]),
            Simple("q6165_2", [L(6, 10), L(4, 7), L(10, 20, 2), L(3.14),
                    Is("#@x1@*@x1@*@x0@*@x3@/3##Round(0.01)").RoundedUp(), Is("#@x1@*@x0@*@x3@/3##Round(0.01)").RoundedUp(),
                    Is("#@x1@*@x1@*@x2@*@x3@/3##Round(0.01)").RoundedUp(), Is("#@x1@*@x2@*@x3@/3##Round(0.01)").RoundedUp()],
                correct: "#@x4@+@x6@#", wrong: ["#@x4@+@x7@#", "#@x5@+@x6@#", "#@x5@+@x7@#"],
                picture: 2941, labels: ["##@x0@ cm", "##@x1@ cm", "##@x2@ cm", "##\\pi \\approx @x3@"]),
            Simple("q6165_1", [L(8, 11), FullDecimal(15, 40, 1, 5), Is("#@x1@+0.5#"), Is("#@x1@*2#"),
                    Is("#@x2@*@x1@*(@x0@-@x3@)/3##Round(0.01)").RoundedUp(), Is("#@x2@*@x1@*@x3@##Round(0.01)").RoundedUp(),
                    Is("#@x2@*@x2@*(@x0@-@x3@)/3##Round(0.01)").RoundedUp(), Is("#@x2@*@x1@*@x0@##Round(0.01)").RoundedUp()],
                correct: "#@x4@+@x5@#", wrong: ["#@x4@+@x7@#", "#@x5@+@x6@#", "#@x6@+@x7@#"],
                picture: 2942, labels: ["##@x0@ m", "##@x2@ m", "##@x1@ m", "##@x3@ m"])),
    };
}
