using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade5Decimals = new()
    {
        // Thousandths
        [73, Choose, Write] = () => Simple("q73", [L(3, 9)], correct: "@x0@ / 1000", wrong: ["@x0@ / 100", "@x0@ / 10", "@x0@"], picture: 1),
        [74, Choose, Write] = () => Simple("q74", [L(1000), L(100, 450, 10)],
            correct: "#(@x0@ - @x1@) / 1000#0",
            wrong: ["#(@x0@ - @x1@) / 100#", "#(@x0@ - @x1@) / 10#", "#(@x0@ - @x1@)#", "#(@x0@ - @x1@) / 100000#", "#(@x0@ - @x1@) / 10000#"], picture: 2),
        [78, ChooseFormula] = () => Fraction("q78", [F(Decimal(30, 60, 3), 0, 1), F(0, 1, 10)],
            correct: "#@f0@ dictofrc @f0@#", wrong: ["#@f0@ dictofrc @f0@,@r0@ / @f1@,@r1@ delzeroz @r0@#",
                "#@f0@ dictofrc @f0@,@r0@ / @f1@,@r1@ / @f1@,@r2@ delzeroz @r1@,@r3@ impfrac @r1@#", "#@f0@ dictofrc @f0@,@r0@ * @f1@,@r1@ delzeroz @r1@#"],
            vars: [L(1000)]),
        [79, Choose, Write] = () => new Decimals619(),
        [80, Choose, Write] = () => new Decimals6110(),
        [85, Choose] = () => new Decimals6115(),

        // Fractions and decimals
        [86, Choose, Write] = () => new Decimals624().AsDecimal(),
        [92, Choose, Write] = () => new Decimals625().AsDecimal(),
        [95, ChooseFormula] = () => new Decimals629(),
        [537, ChooseFormula] = () => Fraction("q537", [F(FullDecimal(10000, 20000, 3, 125), 0, 1), F(0..0, 1, 10)],
            correct: "#@f0@ dictofrc @f0@,@r0@ simply @r0@#",
            wrong: ["#@f0@ dictofrc @f0@#", "#@f0@ dictofrc @f0@,@r0@ / @f1@,@r1@ delzeroz @r1@#", "", "#@f0@ dictofrc @f0@,@r0@ * @f1@#"], asTexts: true),
        [538, ChooseFormula] = () => Fraction("q537", [F(FullDecimal(20, 70, 3), 0, 1), F(0..0, 1, 10)],
            correct: "#@f0@ dictofrc @f0@,@r0@ simply @r0@#",
            wrong: ["#@f0@ dictofrc @f0@#", "#@f0@ dictofrc @f0@,@r0@ / @f1@,@r1@ delzeroz @r1@#", "", "#@f0@ dictofrc @f0@,@r0@ * @f1@#"], asTexts: true),
        [539, ChooseFormula] = () => Fraction("q539", [F(FullDecimal(10000, 20000, 3, 125), 0, 1), F(0..0, 1, 10), F(FullDecimal(125, 125, 3), 0, 1)],
            correct: "#@f0@ dictofrc @f0@,@r0@ simply @r0@#",
            wrong: ["#@f0@ dictofrc @f0@#", "#@f0@ + @f2@,@r0@ dictofrc @f0@,@r1@ simply @r0@#", "", "#@f0@ dictofrc @f0@,@r0@ * @f1@#"],
            picture: 1088, asTexts: true),

        // Comparing decimals
        [102, Either] = () => new Decimals634(),
        [104, Choose] = () => new Decimals635(),
        [105, Choose] = () => new Decimals636(),
        [541, Choose, Write] = () => new Decimals637(),

        // Rounding decimals
        [106, Choose, Write] = () => new Decimals644(),
        [566, Choose, Write] = () => new Decimals6410(),

        // Adding and subtracting decimals
        [109, Choose, Write] = () => Simple("q109", [Decimal(90000, 100000, 3), Decimal(4000, 9000, 2)],
            correct: "@x0@ + @x1@", wrong: ["(@x0@ + @x1@)/10", "(@x0@ + @x1@+0.1)/10", "@x0@ + @x1@+0.1"]),
        [110, Choose, Write] = () => Simple("q109", [Decimal(9000, 10000, 3), Decimal(400, 900, 2)],
            correct: "@x0@ + @x1@", wrong: ["(@x0@ + @x1@)/10", "(@x0@ + @x1@+0.1)/10", "@x0@ + @x1@+0.1"]),
        [111, Choose, Write] = () => Simple("q111", [Decimal(60000, 100000, 3), Decimal(4000, 6000, 2)],
            correct: "@x0@ - @x1@", wrong: ["(@x0@ - @x1@-0.1)/10", "(@x0@ - @x1@)-0.1", "", "(@x0@ - @x1@)/10"]),
        [112, Choose, Write] = () => Simple("q111", [Decimal(6000, 10000, 3), Decimal(400, 600, 2)],
            correct: "@x0@ - @x1@", wrong: ["(@x0@ - @x1@-0.1)/10", "(@x0@ - @x1@)-0.1", "", "(@x0@ - @x1@)/10"]),
        [567, Choose] = () => Simple("q567",
            [Decimal(3000, 9999, 3), Decimal(3000, 9999, 2), Decimal(2000, 9999, 2)],
            correct: "#@x0@ + @x1@ + @x2@# g",
            wrong: ["#@x0@ + @x1@# g", "#@x1@+ @x2@# g", "#@x0@/10 + @x1@# g", "#@x0@ + @x1@/10+ @x2@# g", "#@x0@*10 + @x1@+ @x2@# g"], picture: 1087),

        // Estimating with decimals
        [20, Choose, Write] = () => new Decimals611(),
        [117, Choose, Write] = () => new Decimals664(),

        // Working with 100 and 1000
        [118, Choose, Write] = () => Simple("q118", OneOf([Decimal(100, 100000, 3), L(100)], [Decimal(100, 100000, 3), L(1000)]),
            correct: "@x0@ * @x1@", wrong: ["(@x0@*10) * @x1@", "@x0@ * (@x1@*10)", "(@x0@/10) * @x1@", "@x0@ * (@x1@/10)", "(@x0@*100) * @x1@"]),
        [119, Choose, Write] = () => Simple("q119", [Decimal(10000, 100000, 1), Decimals(1000, 1000, from: 1, upTo: 1)],
            correct: "@x0@ / @x1@", wrong: ["(@x0@*10) / @x1@", "@x0@ / (@x1@*10)", "@x0@/ (@x1@*100)", "(@x0@*100) / @x1@"]),
        [546, Choose, Write] = () => Simple("q546", OneOf([Decimal(20, 90, 2), L(100)], [Decimal(20, 90, 2), L(1000)]),
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*@x1@*10#", "#@x0@*@x1@*100#", "#@x0@*@x1@/10#"], picture: 165),
        [554, Fill] = () => Boxes("q554", 4, OneOf([L(1000, 8000), L(100)], [L(1000, 8000), L(1000)]), answers: ["@x1@"], labels: ["@x0@", "@x0@/@x1@"]),

        // Percentages
        [120, Choose] = () => new Decimals688(),
        [547, Choose] = () => Simple("q547", [L(20, 50)],
            correct: "#@x0@#%", wrong: ["#100-@x0@#%", "#@x0@+2#%", "#@x0@/100#%", "#@x0@/10#%", "#@x0@-2#%"], picture: 1083),
        [559, Choose] = () => new TableFractionQuestion(Template("q559", [], "@f0@%", ["@f1@%", "@f2@%", "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#%"],
            fractions: [F(30..33, 0, 1), F(25..30, 0, 1), F(23..25, 0, 1), F(100, 0, 1), F(10, 0, 1)]),
            textsTable: [[""], [Term("favoritesubject"), Term("numberofstudents")], [Term("football"), "@f0@"],
                [Term("running"), "@f1@"], [Term("basketball"), "@f2@"], [Term("swimming"), "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#"]],
            inTextBoxs: false),
        [560, Choose] = () => new TableFractionQuestion(Template("q560", [], "@f1@%", ["@f0@%", "@f2@%", "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#%"],
            fractions: [F(30..33, 0, 1), F(25..30, 0, 1), F(23..25, 0, 1), F(100, 0, 1), F(10, 0, 1)]),
            textsTable: [[""], [Term("favoritesubject"), Term("numberofstudents")], [Term("football"), "@f0@"],
                [Term("running"), "@f1@"], [Term("basketball"), "@f2@"], [Term("swimming"), "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#"]],
            inTextBoxs: false),
        [561, Choose] = () => new TableFractionQuestion(Template("q561", [], "@f2@%", ["@f1@%", "@f0@%", "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#%"],
            fractions: [F(30..33, 0, 1), F(25..30, 0, 1), F(23..25, 0, 1), F(100, 0, 1), F(10, 0, 1)]),
            textsTable: [[""], [Term("favoritesubject"), Term("numberofstudents")], [Term("football"), "@f0@"],
                [Term("running"), "@f1@"], [Term("basketball"), "@f2@"], [Term("swimming"), "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#"]],
            inTextBoxs: false),
        [562, Choose] = () => new TableFractionQuestion(Template("q562", [], "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#%", ["@f0@%", "@f1@%", "@f2@%"],
            fractions: [F(30..33, 0, 1), F(25..30, 0, 1), F(23..25, 0, 1), F(100, 0, 1), F(10, 0, 1)]),
            textsTable: [[""], [Term("favoritesubject"), Term("numberofstudents")], [Term("football"), "@f0@"],
                [Term("running"), "@f1@"], [Term("basketball"), "@f2@"], [Term("swimming"), "#@f3@ - @f0@,@r0@ - @f1@,@r1@ - @f2@#"]],
            inTextBoxs: false),
        [591, ChooseFormula] = () => Fraction("q591", [F(25, 0, 1), F(0, 25, 100), F(0, 25, 100), F(0, 25, 1000)],
            correct: "#@f3@ fractodic @f1@#", wrong: ["#@f2@ simply @f1@#", "@f1@", "@f0@\\%"], asTexts: true),
        [592, ChooseFormula] = () => Fraction("q591", [F(50, 0, 1000), F(0, 50, 1000), F(0, 50, 100), F(0, 50, 100)],
            correct: "@f1@", wrong: ["#@f3@ fractodic @f1@#", "#@f2@ simply @f1@#", "@f0@\\%"], asTexts: true),
        [593, ChooseFormula] = () => Fraction("q591", [F(75, 0, 100), F(0, 75, 100), F(0, 50, 100), F(0, 75, 100)],
            correct: "#@f2@ simply @f1@#", wrong: ["#@f3@ fractodic @f1@#", "@f1@", "@f0@\\%"], asTexts: true),
    };
}
