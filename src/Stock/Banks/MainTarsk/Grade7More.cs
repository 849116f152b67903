namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 7, units with few questions.</summary>
    static readonly Section Grade7More = new()
    {
        // Ratio and proportion
        [5326, Either] = () => Simple("q5326", [L(2, 6), L(7, 15), L(2, 5), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: Yes, wrong: [No], labels: ["##\\frac{@x0@}{@x1@} \\ \\ \\ \\ \\frac{@x3@}{@x4@}"]),
        [5327, Either] = () => Simple("q5327", [L(7, 20), L(2, 6), L(2, 4), L(4, 6), Is("@x0@*@x2@"), Is("@x1@*@x3@")],
            correct: No, wrong: [Yes], labels: ["##\\frac{@x4@}{@x5@} \\ \\ \\ \\ \\frac{@x0@}{@x1@}"]),
        [5328, Write, ChooseFormula] = () => Simple("q5328", [L(2, 8), L(10, 16), L(2, 5), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "#@x0@#", wrong: ["#@x0@+2#", "#@x0@+5#", "#@x0@-1#"], labels: ["##\\frac{@x3@}{@x4@} = \\frac{a}{@x1@}"]),
        [5329, Write, ChooseFormula] = () => Simple("q5329", [L(5, 8), L(2, 5), L(5, 14), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "#@x4@#", wrong: ["#@x4@+2#", "#@x4@+5#", "#@x4@-1#"], labels: ["##\\frac{@x0@}{@x1@} = \\frac{@x3@}{y}"]),
        [5330, ChooseFormula] = () => Simple("q5330", [L(2, 7), L(3, 8), Is("@x0@*@x1@"), Is("@x1@+1"), Is("@x1@+2"), Is("@x1@-1")],
            correct: "##\\frac{1}{@x1@}", wrong: ["##\\frac{1}{@x3@}", "##\\frac{1}{@x4@}", "##\\frac{1}{@x5@}"],
            labels: ["##\\frac{d}{@x0@} = \\frac{1}{@x2@}"]),
        [5331, ChooseFormula] = () => Simple("q5331", [L(2, 8), L(2, 6), L(2, 5), Is("@x0@*@x1@*@x2@"), Is("@x2@+1"), Is("@x2@+2"), Is("@x2@+3")],
            correct: "##\\frac{1}{@x2@}", wrong: ["##\\frac{1}{@x4@}", "##\\frac{1}{@x5@}", "##\\frac{1}{@x6@}"],
            labels: ["##\\frac{@x0@}{b} = \\frac{@x3@}{@x1@}"]),

        // Sharing in a ratio
        [5332, Choose] = () => Simple("q5332",
            [L(210, 400, 10), L(1, 4), L(4, 7), Is("(@x1@+@x2@)*@x0@"), Is("@x0@*@x1@"), Is("@x0@*@x2@"), Is("@x0@*(@x1@+1)"), Is("@x0@*(@x2@+1)")],
            correct: "##@x4@ " + Term("q5332_Zafel") + "\n##@x5@ " + Term("q5332_Ormik"),
            wrong: ["##@x4@ " + Term("q5332_Ormik") + "\n##@x5@ " + Term("q5332_Zafel"),
                "##@x6@ " + Term("q5332_Zafel") + "\n##@x7@ " + Term("q5332_Ormik"), "##@x7@ " + Term("q5332_Ormik") + "\n##@x6@ " + Term("q5332_Zafel")],
            picture: 2454, labels: ["##@x1@:@x2@"]),
        [5333, Choose] = () => Simple("q5333",
            [L(100, 300, 10), L(1, 5), L(5, 9), Is("(@x1@+@x2@)*@x0@"), Is("@x0@*@x1@"), Is("@x0@*@x2@"), Is("@x0@*(@x1@+1)"), Is("@x0@*(@x2@+1)")],
            correct: "##" + Term("q5333_Tessin") + " @x4@\n##" + Term("q5333_Brovi") + " @x5@",
            wrong: ["##" + Term("q5333_Brovi") + " @x4@\n##" + Term("q5333_Tessin") + " @x5@",
                "##" + Term("q5333_Tessin") + " @x6@\n##" + Term("q5333_Brovi") + " @x7@",
                "##" + Term("q5333_Brovi") + " @x6@\n##" + Term("q5333_Tessin") + " @x7@"],
            picture: 2455, labels: ["##@x1@:@x2@"]),
    };
}
