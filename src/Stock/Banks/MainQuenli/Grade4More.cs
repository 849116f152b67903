using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 4, units with few questions.</summary>
    static readonly Section Grade4More = new()
    {
        // Bar charts
        [3707, Either] = () => Variants(
            new BarQuestions(Template("q3707", [L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50)], Yes, [No],
                labels: Values(0..9)),
                barList: Bars("q3707_x", "q3707_y", groups: Words("q3707", "x1 x2 x3"),
                    sorts: Words("q3707", "x1 x2 x3"), parts: 7, to: "350", title: "q3707_t"),
                checkLimInLabels: false),
            new BarQuestions(Template("q3707",
                [L(1, 7), L(0), L(0), L(0), L(1, 7), L(0), L(0), L(0), L(1, 7), Is("#@x0@*46#"), Is("#@x4@*46#"), Is("#@x8@*46#")], No, [Yes],
                labels: ["#@x9@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x10@#", "#@x5@#", "#@x6@#", "#@x7@#", "#@x11@#"]),
                barList: Bars("q3707_x", "q3707_y", groups: Words("q3707", "x1 x2 x3"),
                    sorts: Words("q3707", "x1 x2 x3"), parts: 7, to: "322", title: "q3707_t"),
                checkLimInLabels: true)),

        // Equations
        [4250, Choose] = () => new EquationBasedOnImage(),
        [6808, Choose] = () => new EquationBasedOnImageSolvedOneOrange(),
    };
}
