namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>Grade 9, coordinate geometry.</summary>
    static readonly Section Grade9CoordinateGeometry = new()
    {
        // Distance and midpoint
        [5638, ChooseFormula] = () => Variants(
            Simple("q5638", [L(-6, 10), Is("4 + @x0@"), L(-6, 10), Is("3 + @x2@")], correct: "##5", wrong: ["##10", "##\\sqrt{7}", "##7"],
                labels: ["##$\\bf G$ (@x0@,@x2@) , $\\bf H$ (@x1@,@x3@)"], formulas: true),
            Simple("q5638", [L(-6, 10), Is("8 + @x0@"), L(-6, 10), Is("6 + @x2@")], correct: "##10", wrong: ["##14", "##\\sqrt{14}", "##100"],
                labels: ["##$\\bf Q$ (@x0@,@x2@) , $\\bf P$ (@x1@,@x3@)"], formulas: true),
            Simple("q5638", [L(-6, 10), Is("12 + @x0@"), L(-6, 10), Is("5 + @x2@")], correct: "##13", wrong: ["##169", "##\\sqrt{17}", "##17"],
                labels: ["##$\\bf Q$ (@x0@,@x2@) , $\\bf P$ (@x1@,@x3@)"], formulas: true),
            Simple("q5638_1", [L(0, 3), Is("4 + @x0@"), L(0, 3), Is("3 + @x2@")], correct: "##5", wrong: ["##10", "##\\sqrt{7}", "##7"],
                labels: ["##$\\bf G$ (@x0@,@x2@) , $\\bf H$ (@x1@,@x3@)"], formulas: true)),
        [5639, ChooseFormula] = () => Variants(
            Simple("q5639", [L(1, 10, 2), L(-4, -1), Is("@x0@ - @x1@"), Is("@x0@ - @x2@")], correct: "#@x0@/2#", wrong: ["#@x0@#", "#@x0@*2#", "#@x0@ * -1#"],
                labels: ["##\\overline{AB}"], formulas: true),
            Simple("q5639", [L(1, 10, 2), L(1, 8), Is("@x0@ - @x1@"), Is("@x0@ - @x2@")], correct: "#@x0@/2#", wrong: ["#@x0@#", "#@x0@*2#", "#@x0@ * -1#"],
                labels: ["##\\overline{AB}"], formulas: true)),
        [5640, ChooseFormula] = () => Variants(
            Simple("q5640", [L(1, 10, 2), L(-6, -1), Is("@x0@ - @x1@"), Is("@x0@ - @x2@"), L(1, 10, 2), L(-6, -1), Is("@x4@ - @x5@"), Is("@x4@ - @x6@")],
                correct: "##$\\bf M$ (@l3@,@l4@)", wrong: ["##$\\bf M$ (@l3@,@x4@)", "##$\\bf M$ (@x0@,@l4@)", "##$\\bf M$ (@x0@,@x4@)"],
                labels: ["##$\\bf M$", "##\\overline{CD}", "##$\\bf C$ (@x2@,@x7@) , $\\bf D$ (@x3@,@x6@)", "#@x0@/2#", "#@x4@/2#"], formulas: true),
            Simple("q5640", [L(-6, -1, 2), L(4, 8), Is("@x0@ - @x1@"), Is("@x0@ - @x2@"), L(-6, -1, 2), L(4, 8), Is("@x4@ - @x5@"), Is("@x4@ - @x6@")],
                correct: "##$\\bf M$ (@l3@,@l4@)", wrong: ["##$\\bf M$ (@l3@,@x4@)", "##$\\bf M$ (@x0@,@l4@)", "##$\\bf M$ (@x0@,@x4@)"],
                labels: ["##$\\bf M$", "##\\overline{CD}", "##$\\bf C$ (@x2@,@x7@) , $\\bf D$ (@x3@,@x6@)", "#@x0@/2#", "#@x4@/2#"], formulas: true)),
        [5641, ChooseFormula] = () => Variants(
            Simple("q5641", [L(1, 10, 2), L(-6, -1), Is("@x0@ - @x1@"), Is("@x0@ - @x2@"), L(1, 10, 2), L(-6, -1), Is("@x4@ - @x5@"), Is("@x4@ - @x6@"),
                Is("#@x0@/2#"), Is("#@x4@/2#")], correct: "##$\\bf P$ (@x3@,@x7@)", wrong: ["##$\\bf P$ (@x2@,@x7@)", "##$\\bf P$ (@x3@,@x6@)",
                "##$\\bf P$ (@x2@,@x6@)"], labels: ["##$\\bf M$ (@x8@,@x9@)", "##\\overline{QP}", "##$\\bf Q$ (@x2@,@x6@)", "##$\\bf P$ "], formulas: true),
            Simple("q5641", [L(-6, -1, 2), L(4, 8), Is("@x0@ - @x1@"), Is("@x0@ - @x2@"), L(-6, -1, 2), L(4, 8), Is("@x4@ - @x5@"), Is("@x4@ - @x6@"),
                Is("#@x0@/2#"), Is("#@x4@/2#")], correct: "##$\\bf P$ (@x3@,@x7@)", wrong: ["##$\\bf P$ (@x2@,@x7@)", "##$\\bf P$ (@x3@,@x6@)",
                "##$\\bf P$ (@x2@,@x6@)"], labels: ["##$\\bf M$ (@x8@,@x9@)", "##\\overline{QP}", "##$\\bf Q$ (@x2@,@x6@)", "##$\\bf P$ "], formulas: true)),
        [5642, ChooseFormula] = () => Simple("q5642", [L(2, 4), L(1, 5), Is("@x0@ + 1"), L(1, 8)], correct: "#@l5@#", wrong: ["#@l5@ *  -1#", "#@x1@ + @x3@#",
            "#@x2@ * (@x1@ + @x3@)#"], picture: 2611, labels: ["##$@x0@x + @x1@$", "##$@x2@x - @x3@$", "##$\\bf M$", "##\\overline{AB}", "##\\overline{MB}",
            "#@x2@ * (@x1@ + @x3@) - @x3@#"], formulas: true),
        [5646, ChooseFormula] = () => Simple("q5646", [L(1, 3), L(2, 5, 2), L(-3, 5, 2), Is("@x0@ * @x2@ + @x1@"), L(1, 5, 2), Is("@x2@ + @x4@"),
            Is("@x0@ * @x5@ + @x1@"), Is("@x6@ - ((@x0@ * -1) * @x5@)"), L(1, 4), Is("@x5@ + @x8@"), Is("(@x0@ * -1) * @x9@ + @x7@"), L(1, 4),
            Is("@x5@ - @x11@"), Is("(@x0@ * -1) * @x12@ + @x7@")], correct: "\\sqrt{#((@x5@ - @x2@)*(@x5@ - @x2@)) + ((@x6@ - @x3@)*(@x6@ - @x3@))#}",
            wrong: ["\\sqrt{#((@x5@ - @x2@)*(@x5@ - @x2@))#}", "#((@x5@ - @x2@)*(@x5@ - @x2@)) + ((@x6@ - @x3@)*(@x6@ - @x3@)) * -1#",
            "#((@x5@ - @x2@)*(@x5@ - @x2@)) + ((@x6@ - @x3@)*(@x6@ - @x3@))#"], labels: ["##(@x2@,@x3@)", "##(@x9@,@x10@)", "##(@x12@,@x13@)"],
            formulas: true),
        [5647, ChooseFormula] = () => Variants(
            Simple("q5647", [L(4), L(3), L(5), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ - @x5@*@x1@")], correct: "#@x3@#", wrong: ["#@x3@*-1#",
                "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##(@x4@,@x5@)", "@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ = #@x6@ * -1#"], formulas: true),
            Simple("q5647", [L(-12), L(5), L(13), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ - @x5@*@x1@")], correct: "#@x3@#",
                wrong: ["#@x3@*-1#", "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##(@x4@,@x5@)", "@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ = #@x6@ * -1#"],
                formulas: true),
            Simple("q5647", [L(8), L(6), L(10), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ + @x5@*@x1@")], correct: "#@x3@#", wrong: ["#@x3@*-1#",
                "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##(@x4@,@x5@)", "@x0@$\\large \\bf x$ - @x1@$\\large \\bf y$ = #@x6@ * -1#"], formulas: true)),
        [5648, ChooseFormula] = () => Variants(
            Simple("q5648", [L(4), L(3), L(5), L(1, 5), L(2, 5), L(2, 5), Is("((@x5@) - (@x0@*@x4@))/@x1@"), Is("#@x3@*@x2@ - @x4@*@x0@ - @x6@*@x1@##Round")],
                correct: "#@x3@#", wrong: ["#@x3@*-1#", "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ - @x5@ = 0",
                "@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ = #@x7@ * -1#"], formulas: true),
            Simple("q5648", [L(-8), L(6), L(10), L(1, 5), L(2, 5), L(2, 5), Is("((@x5@) - (@x0@*@x4@))/@x1@"), Is("@x3@*@x2@ - @x4@*@x0@ - @x6@*@x1@")],
                correct: "#@x3@#", wrong: ["#@x3@*-1#", "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ - @x5@ = 0",
                "@x0@$\\large \\bf x$ + @x1@$\\large \\bf y$ = #@x7@ * -1#"], formulas: true),
            Simple("q5648", [L(12), L(5), L(13), L(1, 5), L(-2, 5), L(2, 5), Is("((@x5@) - (@x0@*@x4@))/(@x1@*-1)"), Is("@x3@*@x2@ - @x4@*@x0@ + @x6@*@x1@")],
                correct: "#@x3@#", wrong: ["#@x3@*-1#", "#@x3@*2#", "\\sqrt{#@x3@#}"], labels: ["##@x0@$\\large \\bf x$ - @x1@$\\large \\bf y$ - @x5@ = 0",
                "@x0@$\\large \\bf x$ - @x1@$\\large \\bf y$ = #@x7@ * -1#"], formulas: true)),
        [5682, ChooseFormula] = () => Variants(
            Simple("q5682", [L(-6, -3)], correct: "##5", wrong: ["##6", "##4", "##-4"], labels: ["##@x0@ + 1", "##@x0@ + 2", "##@x0@ + 3", "##@x0@ + 4",
                "##@x0@ + 5", "##@x0@ + 6", "##@x0@ + 7", "##@x0@ + 8", "##\\overline{$AC$}"], formulas: true),
            Simple("q5682", [L(-6, -3)], correct: "##4", wrong: ["##5", "##6", "##-4"], labels: ["##@x0@ + 1", "##@x0@ + 2", "##@x0@ + 3", "##@x0@ + 4",
                "##@x0@ + 5", "##@x0@ + 6", "##@x0@ + 7", "##@x0@ + 8", "##\\overline{$BD$}"], formulas: true),
            Simple("q5682", [L(-6, -3)], correct: "##3", wrong: ["##5", "##6", "##-4"], labels: ["##@x0@ + 1", "##@x0@ + 2", "##@x0@ + 3", "##@x0@ + 4",
                "##@x0@ + 5", "##@x0@ + 6", "##@x0@ + 7", "##@x0@ + 8", "##\\overline{$AB$}"], formulas: true)),

        // Figures on the axes
        [5685, ChooseFormula] = () => Variants(
            Simple("q5685", [], correct: "##$\\large \\bf G$ ($\\large \\bf a$,0)", wrong: ["##$\\large \\bf G$ ($\\large \\bf -a$,0)",
                "##$\\large \\bf G$ ($\\large \\bf a$,$\\large \\bf a$)", "##$\\large \\bf G$ (0,0)"], picture: 2614, labels: ["##$\\large \\bf G$"],
                formulas: true),
            Simple("q5685", [L(2, 5)], correct: "##$\\large \\bf C$ (@x0@$\\large \\bf a$,0)", wrong: ["##$\\large \\bf C$ (-@x0@$\\large \\bf a$,0)",
                "##$\\large \\bf C$ ($\\large \\bf a$,$\\large \\bf b$)", "##$\\large \\bf C$ ($\\large \\bf a$,0)"], picture: 2615,
                labels: ["##$\\large \\bf C$", "##$\\large \\bf B$ (-@x0@$\\large \\bf a$,0)"], formulas: true)),
        [5686, ChooseFormula] = () => Variants(
            Simple("q5686", [], correct: "##$\\large \\bf P$ ($\\large \\bf a$,$\\large \\bf a$)", wrong: ["##$\\large \\bf P$ ($\\large \\bf a$,0)",
                "##$\\large \\bf P$ ($\\large \\bf -a$,0)", "##$\\large \\bf P$ (0,0)"], picture: 2616, labels: ["##$\\large \\bf P$"], formulas: true),
            Simple("q5686", [], correct: "##$\\large \\bf C$ ($\\large \\bf c$,$\\large \\bf a$)",
                wrong: ["##$\\large \\bf C$ (2$\\large \\bf c$,$\\large \\bf a$)", "##$\\large \\bf C$ (\\frac{c}{2},$\\large \\bf a$)",
                "##$\\large \\bf C$ ($\\large \\bf a$,$\\large \\bf c$)"], picture: 2617, labels: ["##$\\large \\bf C$"], formulas: true)),
        [5687, ChooseFormula] = () => Variants(
            Simple("q5687", [], correct: "##$R$ ($\\large \\bf a+b$,$\\large \\bf c$)", wrong: ["##$R$ ($\\large \\bf a$,$\\large \\bf c$)",
                "##$R$ ($\\large \\bf b$,$\\large \\bf c$)", "##$R$ ($\\large \\bf a+b$,$\\large \\bf c+a$)"], picture: 2618, labels: ["##$R$"],
                formulas: true),
            Simple("q5687", [], correct: "##$\\large \\bf K$ (3$\\large \\bf c$,$\\large \\bf a$)",
                wrong: ["##$\\large \\bf K$ (2$\\large \\bf c$,$\\large \\bf a$)", "##$\\large \\bf K$ ($\\large \\bf c$,$\\large \\bf a$)",
                "##$\\large \\bf K$ ($\\large \\bf c$,3$\\large \\bf c$)"], picture: 2619, labels: ["##$\\large \\bf K$"], formulas: true)),
        [5688, ChooseFormula] = () => Variants(
            Simple("q5688", [L(-2, 5), L(-2, 5), L(2, 5), Is("@x0@ + @x2@"), Is("@x1@ + @x2@")], correct: Word("square"), wrong: [Word("rectangle"),
                Word("triangle"), Word("Rhombus")], labels: ["##\\square$\\large \\bf ABCD$",
                "##$A$ (@x0@,@x1@),$\\large \\bf B$ (@x0@,@x4@),$\\large \\bf C$ (@x3@,@x1@),$\\large \\bf D$ (@x3@,@x4@)"], formulas: true),
            Simple("q5688", [L(-2, 5), L(-2, 5), L(2, 5), Is("@x0@ + @x2@"), Is("@x1@ + @x2@+2")], correct: Word("rectangle"), wrong: [Word("square"),
                Word("triangle"), Word("Rhombus")], labels: ["##\\square$\\large \\bf ABCD$",
                "##$\\large \\bf A$ (@x0@,@x1@),$\\large \\bf B$ (@x0@,@x4@),$\\large \\bf C$ (@x3@,@x1@),$\\large \\bf D$ (@x3@,@x4@)"], formulas: true)),
    };
}
