using Vantoq.Questions.Topics;
using Chart = Vantoq.Questions.Topics.Chart;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade6CoordinatesAndCircles = new()
    {
        // The coordinate plane
        [5, Choose] = () => new Chart(),
        [805, Choose] = () => Simple("q805", [], correct: "(4,3)", wrong: ["(3,4)", "(4,-3)", "(3,-4)"], picture: 326),
        [806, Choose] = () => Simple("q806", [], correct: "(2,2)", wrong: ["(2,-2)", "(-2,2)", "(-2,-2)"], picture: 326),
        [807, Choose] = () => Simple("q807", [], correct: "(2,-4)", wrong: ["(2,4)", "(-2,4)", "(-2,-4)"], picture: 326),
        [808, Choose] = () => Simple("q808", [], correct: "(0,4)", wrong: ["(4,0)", "(0,-4)", "(-4,0)"], picture: 326),
        [809, Choose] = () => Simple("q809", [], correct: "(-4,-2)", wrong: ["(-2,-4)", "(-4,2)", "(2,-4)"], picture: 326),
        [810, Choose] = () => InQuadrants("q810", "(@x0@,@x1@)", ["(@x2@,@x3@)", "(@x4@,@x5@)", "(@x6@,@x7@)"]),
        [811, Choose] = () => InQuadrants("q811", "(@x2@,@x3@)", ["(@x0@,@x1@)", "(@x4@,@x5@)", "(@x6@,@x7@)"]),
        [812, Choose] = () => InQuadrants("q812", "(@x4@,@x5@)", ["(@x0@,@x1@)", "(@x2@,@x3@)", "(@x6@,@x7@)"]),
        [813, Choose] = () => InQuadrants("q813", "(@x6@,@x7@)", ["(@x0@,@x1@)", "(@x2@,@x3@)", "(@x4@,@x5@)"]),
        [814, Choose] = () => InQuadrants("q814", Word("secondAxis"), [Word("firstAxis"), Word("thirdAxis"), Word("fourthAxis")]),
        [815, Choose] = () => InQuadrants("q815", Word("fourthAxis"), [Word("firstAxis"), Word("thirdAxis"), Word("secondAxis")]),
        [817, Choose] = () => TwoPoints("q817", "(@x0@,@x1@)", ["(@x0@ + 1,@x1@ + 1)", "(@x2@,@x3@)", "(@x2@ - 1,@x3@ - 1)"]),
        [818, Choose] = () => TwoPoints("q818", "(@x2@,@x3@)", ["(@x0@,@x1@)", "(@x0@ + 1,@x1@ + 1)", "(@x2@ + 1,@x3@ + 1)"]),
        [819, Choose] = () => Simple("q819", [L(0), L(0), L(3, 8), L(3, 8)],
            correct: "(@x0@ - @x2@,@x1@ + @x3@)", wrong: ["(@x0@ - @x2@,@x1@ - @x3@)", "(@x0@ + @x2@,@x1@ + @x3@)", "(@x0@ + @x2@,@x1@ - @x3@)"]),
        [820, Choose] = () => Simple("q820", [L(0), L(0), L(3, 8), L(3, 8)],
            correct: "(@x0@ + @x3@,@x1@ - @x2@)", wrong: ["(@x0@ - @x3@,@x1@ - @x2@)", "(@x0@ + @x3@,@x1@ + @x2@)", "(@x0@ - @x3@,@x1@ + @x2@)"]),
        [821, Choose] = () => Simple("q821", [L(-3, 4), L(-3, 4), L(3, 8), L(3, 8)],
            correct: "(@x0@ - @x2@,@x1@ - @x3@)", wrong: ["(@x0@ - @x2@,@x1@ + @x3@)", "(@x0@ + @x2@,@x1@ + @x3@)", "(@x0@ + @x2@,@x1@ - @x3@)"]),
        [822, Choose] = () => Simple("q822", [L(-6, 0), L(1, 6), L(-6, -3), L(-6, 0), L(-3, 0), L(-6, 0), L(1, 6), L(1, 6)],
            correct: "(@x0@,@x1@)", wrong: ["(@x2@,@x3@)", "(@x4@,@x5@)", "(@x6@,@x7@)"]),
        [823, MoveShape] = () => new DrawShape(),

        // Translation
        [590, MoveShape] = () => new chartTest1(),
        [596, MoveShape] = () => new EngShift2(),
        [824, Choose] = () => Simple("q824", [L(3, 7), L(3, 7), L(-2, 7), L(-6, 7)],
            correct: "(@x2@ - @x0@,@x3@ + @x1@)", wrong: ["(@x2@ - @x0@,@x3@ - @x1@)", "(@x2@ + @x0@,@x3@ + @x1@)", "(@x2@ + @x0@,@x3@ - @x1@)"]),
        [825, Choose] = () => Simple("q825", [L(3, 6), L(0, 6), L(0, 3), L(0, 6), L(0, 6), L(-6, 0), L(3, 7), L(3, 7)],
            correct: "(@x0@ - @x6@,@x1@ - @x7@), (@x2@ - @x6@,@x3@ - @x7@), (@x4@ - @x6@,@x5@ - @x7@)",
            wrong: ["(@x0@ + @x6@,@x1@ + @x7@), (@x2@ + @x6@,@x3@ + @x7@), (@x4@ + @x6@,@x5@ + @x7@)",
                "(@x0@ - @x6@,@x1@ + @x7@), (@x2@ - @x6@,@x3@ + @x7@), (@x4@ - @x6@,@x5@ + @x7@)",
                "(@x0@ + @x6@,@x1@ - @x7@), (@x2@ + @x6@,@x3@ - @x7@), (@x4@ + @x6@,@x5@ - @x7@)"]),
        [826, Choose] = () => Simple("q826", [L(0, 6), L(0, 6), L(-6, 0), L(0, 6), L(0, 6), L(-6, 0), L(3, 9), L(3, 9), L(3, 9), L(3, 9)],
            correct: "(@x0@ - @x6@ + @x8@,@x1@ + @x7@ + @x9@), (@x2@ - @x6@ + @x8@,@x3@ + @x7@ + @x9@), (@x4@ - @x6@ + @x8@,@x5@ + @x7@ + @x9@)",
            wrong: ["(@x0@ - @x6@ + @x8@,@x1@ - @x7@ + @x9@), (@x2@ - @x6@ + @x8@,@x3@ - @x7@ + @x9@), (@x4@ - @x6@ + @x8@,@x5@ - @x7@ + @x9@)",
                "(@x0@ + @x6@ + @x8@,@x1@ - @x7@ + @x9@), (@x2@ + @x6@ + @x8@,@x3@ - @x7@ + @x9@), (@x4@ + @x6@ + @x8@,@x5@ - @x7@ + @x9@)",
                "(@x0@ + @x6@ + @x8@,@x1@ + @x7@ + @x9@), (@x2@ + @x6@ + @x8@,@x3@ + @x7@ + @x9@), (@x4@ + @x6@ + @x8@,@x5@ + @x7@ + @x9@)"]),
        [832, Choose] = () => new Shifting1(),
        [850, MoveShape] = () => new Shifting2(),

        // Reflection
        [45, Choose] = () => new Eng8722(),
        [869, Choose] = () => Simple("q869", [L(-6, -3), L(-6, -3), L(-3, 0), L(-6, -3), L(-6, -3), L(-3, 0)],
            correct: "(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)", wrong: ["(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)",
                "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [871, Choose] = () => Simple("q871", [L(-6, -3), L(-6, -3), L(-3, 0), L(-6, -3), L(-6, -3), L(-3, 0)],
            correct: "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", wrong: ["(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)",
                "(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [872, Choose] = () => Simple("q872", [L(-6, -3), L(1, 4), L(-3, 0), L(4, 7), L(-3, 0), L(1, 4)],
            correct: "(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)", wrong: ["(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)",
                "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [873, Choose] = () => Simple("q873", [L(-6, -3), L(1, 4), L(-3, 0), L(4, 7), L(-3, 0), L(1, 4)],
            correct: "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", wrong: ["(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)",
                "(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [874, Choose] = () => Simple("q872", [L(4, 7), L(-3, 0), L(1, 4), L(-6, -3), L(1, 4), L(-3, 0)],
            correct: "(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)", wrong: ["(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)",
                "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [875, Choose] = () => Simple("q873", [L(4, 7), L(-3, 0), L(1, 4), L(-6, -3), L(1, 4), L(-3, 0)],
            correct: "(@x0@,0 - @x1@),(@x2@,0 - @x3@),(@x4@,0 - @x5@)", wrong: ["(0 - @x0@,@x1@),(0 - @x2@,@x3@),(0 - @x4@,@x5@)",
                "(1 - @x0@,@x1@),(1 - @x2@,@x3@),(1 - @x4@,@x5@)", "(@x0@,1 - @x1@),(@x2@,1 - @x3@),(@x4@,1 - @x5@)"]),
        [876, Either] = () => Simple("q876", [L(-6, 0), L(1, 7)],
            correct: "## " + Term("q876_y"), wrong: ["## " + Term("q876_x")], labels: ["@x0@", "@x1@", "@x0@ * -1"]),
        [877, Either] = () => Simple("q877", [L(1, 7), L(-6, 0)],
            correct: "## " + Term("q876_x"), wrong: ["## " + Term("q876_y")], labels: ["@x0@", "@x1@", "@x1@ * -1"]),
        [879, Either] = () => Simple("q879", [], correct: "1", wrong: ["3"], picture: 347),
        [888, Choose] = () => Simple("q888", [L(-6, -3), L(-6, -3), L(-3, 0), L(-6, -3), L(-6, -3), L(-3, 0)],
            correct: "(0 - @x0@,0 - @x1@),(0 - @x2@,0 - @x3@),(0 - @x4@,0 - @x5@)", wrong: ["(0 - @x0@,1 - @x1@),(0 - @x2@,1 - @x3@),(0 - @x4@,1 - @x5@)",
                "(1 - @x0@,0 - @x1@),(1 - @x2@,0 - @x3@),(1 - @x4@,0 - @x5@)", "(1 - @x0@,1 - @x1@),(1 - @x2@,1 - @x3@),(1 - @x4@,1 - @x5@)"]),
        [889, MoveShape] = () => new Reflecting1(),

        // Parts of a circle
        [352, DrawCircle] = () => new chartTest(),
        [852, Choose] = () => Simple("q852", [L(16, 31, 2)],
            correct: "#@x0@ / 2# mm", wrong: ["#@x0@ * 2# mm", "#@x0@ / 2 - 2# mm", "#@x0@ * 2 + 2# mm"], picture: 334, labels: ["#@x0@# mm"]),
        [853, Choose] = () => Simple("q853", [L(6, 21, 2)],
            correct: "#@x0@ * 2# km", wrong: ["#@x0@ / 2# km", "#@x0@ / 2 - 2# km", "#@x0@ * 2 + 2# km"], picture: 335, labels: ["#@x0@# km"]),
        [854, Choose] = () => Simple("q854", [L(6, 21, 2)],
            correct: "## " + Term("radius"), wrong: ["## " + Term("chord"), "## " + Term("diameter"), "## " + Term("sector")], picture: 336),
        [855, Choose] = () => Simple("q854", [L(6, 21, 2)],
            correct: "## " + Term("chord"), wrong: ["## " + Term("radius"), "## " + Term("diameter"), "## " + Term("sector")], picture: 337),
        [856, Choose] = () => Simple("q854", [L(6, 21, 2)],
            correct: "## " + Term("bigArc"), wrong: ["## " + Term("radius"), "## " + Term("smallArc"), "## " + Term("sector")], picture: 338),
        [857, Choose] = () => Simple("q854", [L(6, 21, 2)],
            correct: "## " + Term("chord"), wrong: ["## " + Term("radius"), "## " + Term("diameter"), "## " + Term("sector")], picture: 339),
        [858, Choose] = () => Simple("q858", [L(6, 21, 2)],
            correct: "## " + Term("sector"), wrong: ["## " + Term("radius"), "## " + Term("smallArc"), "## " + Term("bigArc")], picture: 340),
        [859, Choose] = () => Simple("q858", [L(6, 21, 2)],
            correct: "## " + Term("bigArc"), wrong: ["## " + Term("radius"), "## " + Term("smallArc"), "## " + Term("sector")], picture: 341),
        [860, Choose] = () => Simple("q860", [L(6, 21, 2)], correct: "##CD", wrong: ["##AB", "##CE", "##AE"], picture: 342),
        [861, Choose] = () => Simple("q861", [L(6, 21, 2)], correct: "##CE", wrong: ["##AB", "##CD", "##AE"], picture: 342),
        [862, Choose] = () => Simple("q862", [L(6, 21, 2)], correct: "##AC", wrong: ["##CE", "##CD", "##DE"], picture: 342),
        [863, Choose] = () => Simple("q860", [L(6, 21, 2)], correct: "##GH", wrong: ["##HM", "##HJ", "##JK"], picture: 343),
        [864, Choose] = () => Simple("q861", [L(6, 21, 2)], correct: "##HM", wrong: ["##GH", "##HJ", "##JK"], picture: 343),
        [865, Choose] = () => Simple("q862", [L(6, 21, 2)], correct: "##JM", wrong: ["##HM", "##GH", "##KM"], picture: 343),
        [866, Choose] = () => Simple("q866", [L(6, 15, 2)],
            correct: "#@x0@ * 2# cm", wrong: ["#@x0@ / 2# cm", "#@x0@ / 2 - 2# cm", "#@x0@ * 2 + 2# cm"], picture: 344, labels: ["#@x0@# cm"]),
        [867, Choose] = () => Simple("q866", [L(6, 15, 2)],
            correct: "#@x0@ * 2# cm", wrong: ["#@x0@ / 2# cm", "#@x0@ / 2 - 2# cm", "#@x0@ * 2 + 2# cm"], picture: 345, labels: ["#@x0@# cm"]),
        [868, Choose] = () => Simple("q868", [L(12, 30, 2)],
            correct: "#@x0@ / 2# cm", wrong: ["#@x0@ * 2# cm", "#@x0@ / 2 - 2# cm", "#@x0@ * 2 + 2# cm"], picture: 346, labels: ["#@x0@# cm"]),
    };

    /// <summary>A point in each quadrant, in their order.</summary>
    static ChartQuestions InQuadrants(string text, string correct, string[] wrong) =>
        Points(text, [L(1, 5), L(1, 5), L(-4, 0), L(1, 5), L(-4, 0), L(-4, 0), L(1, 5), L(-4, 0)], correct, wrong);
    static ChartQuestions TwoPoints(string text, string correct, string[] wrong) => Points(text, [L(0, 4), L(-3, 3), L(-4, -1), L(-3, 4)], correct, wrong);
    static ChartQuestions Points(string text, Variables places, string correct, string[] wrong) =>
        new(Template(text, places, correct, wrong, labels: [.. Enumerable.Range(0, places.Count).Select(i => $"@x{i}@")]),
            chartList: LetteredPoints(new("q569_x", -5, 5), new("q569_y", -5, 5)));
}
