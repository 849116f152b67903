/*
 * Defines seven lessons on mixed numbers and fraction arithmetic, with the generated questions
 * built through Fraction. An F holds a whole part, a numerator and a denominator, and these also
 * count as plain values, three per fraction: f0 covers x0 to x2, f1 covers x3 to x5, and so on. Is
 * expressions use those positions to tie later fractions to earlier ones. An answer is a chain of
 * steps separated by commas, where r0 is the result of the first step and r1 of the second. Adding
 * or moving an F renumbers all that follow it.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Later fractions are often prepared mistakes. In 1975, x0 = 2, f1 = 1 1/3 and f2 = 2 1/6 add
    /// up to 3 1/2; f3 adds the numerators unconverted to give 3 2/6, and f4 also adds the
    /// denominators to give 3 2/9. In 1987, f2 is a multiple of the denominator of f1, so the
    /// product is whole: 2, 3 and 1 make 9 * 1 1/3 = 12 when x3 is 1. In 2006, f1 turns f0 upside
    /// down, 7/4 becoming 4/7. In 2015, f3 has a numerator one too high: 2 1/3 divided by 4 is
    /// 7/12, against 8/12.
    /// </summary>
    static LessonSet[] Grade5Unit4 =>
    [
        new("S1_C5_U4_L1", 314, [2021, 2022, 2023, 2024, 2025, 2026, 2027])
        {
            // The correct answer rewrites the mixed number f0 as an improper fraction: 2 4/9
            // becomes 22/9, because 2 * 9 + 4 = 22. The same operand stands on both sides of
            // impfrac, as no second number is involved. The wrong answers convert a different
            // number, f1, or first add f2 and then convert the result r0. In f3, x10 is that
            // fraction's own numerator, so the denominator is always 3 less: 7 gives 7/4. Starting
            // the numerator at 5 keeps the denominator at 2 or more and the fraction above one.
            [2022, ChooseFormula] = () => Fraction("q2022", [F(2..4, L(4, 9, 2), L(9, 25, 3)), F(1, 1..3, 5..9), F(1, 1, 2..4), F(0, 5..13, Is("#@x10@-3#"))],
                correct: "#@f0@ impfrac @f0@#", wrong: ["#@f1@ impfrac @f1@#", "#@f1@ + @f2@,r0 impfrac r0#", "#@f0@ + @f2@,r0 impfrac r0#"], picture: 816),
            [2023, ChooseFormula] = () => Fraction("q2023", [F(1..4, 1..10, 10..51), F(4..6, 1..10, 10..30), F(1..3, 0, 1), F(0, 8..25, 1..6)],
                correct: "#@f0@ impfrac @f0@#", wrong: ["#@f0@ + @f0@,r0 - @f2@,r1 impfrac r1#", "#@f0@ + @f2@,r0 impfrac r0#", "#@f1@ impfrac @f1@#"],
                picture: 817),
            [2026, ChooseFormula] = () => Fraction("q2026", [F(10..23, 3..10, 10..22), F(3..8, 1..7, 8..13), F(4..7, 0, 1)],
                correct: "#@f0@ impfrac @f0@#", wrong: ["#@f1@ impfrac @f1@#", "#@f1@ + @f2@,r0 impfrac r0#", "#@f0@ + @f2@,r0 impfrac r0#"], picture: 819),
        },
        new("S1_C5_U4_L2", 315, [1972, 1973, 1974, 1975, 1976, 1977, 1978])
        {
            [1972, ChooseFormula] = () => Fraction("q1972", [F(2..4, 2..4, 1..5), F(1..6, 1, Is("#@x3@*@x0@#")), F(2..6, 1, Is("#@x6@*@x5@#")),
                    F(Is("#@x3@+@x6@#"), 2, Is("#@x8@+@x5@#")), F(Is("#@x3@+@x6@#"), 2, Is("#@x8@#")), F(Is("#@x3@+@x6@#"), 1, Is("#@x8@#"))],
                correct: "#@f1@ + @f2@#", wrong: ["#@f3@ mixfrac @f3@,r0 simply r0#", "#@f4@ mixfrac @f4@,r0 simply r0#", "#@f5@ mixfrac @f5@,r0 simply r0#"],
                picture: 787),
            [1975, ChooseFormula] = () => Fraction("q1975", [F(2..5, 0, 1), F(1..5, 1, 2..6), F(1..5, 1, Is("#@x5@*@x0@#")),
                    F(Is("#@x3@+@x6@#"), 2, Is("#@x5@*@x0@#")), F(Is("#@x3@+@x6@#"), 2, Is("#@x5@+(@x5@*@x0@)#")), F(Is("#@x3@+@x6@#"), 1, Is("#@x5@*@x0@#"))],
                correct: "#@f1@ + @f2@#", wrong: ["#@f3@ mixfrac @f3@#", "#@f4@ mixfrac @f4@#", "#@f5@ mixfrac @f5@#"]),
            [1977, ChooseFormula] = () => Fraction("q1977", [F(2..5, 1..5, 1), F(1..5, 1..5, Is("#@x1@+@x4@#")), F(1..7, 0, 1),
                    F(Is("#@x3@+@x6@#"), 2, Is("#@x5@*@x0@#")), F(Is("#@x3@+@x6@#"), 2, Is("#@x5@+(@x5@*@x0@)#")), F(Is("#@x3@+@x6@-1#"), 1, Is("#@x5@#"))],
                correct: "#@f1@ + @f2@#", wrong: ["#@f3@ mixfrac @f3@#", "#@f4@ mixfrac @f4@#", "#@f5@ mixfrac @f5@#"], picture: 789),
        },
        new("S1_C5_U4_L3", 316, [1980, 1981, 1982, 1983, 1984, 1985, 2113])
        {
            [1980, ChooseFormula] = () => Fraction("q1980",
                [F(1..5, 2..6, 2..5), F(Is("#@x0@+@x2@#"), 0, 1), F(Is("#@x0@#"), Is("#@x0@#"), Is("#(@x0@+@x1@)*@x2@#")),
                    F(Is("#(@x2@-1)#"), Is("#(@x3@-@x0@)#"), Is("#@x8@#")), F(Is("#(@x2@-1)#"), Is("#(@x3@-@x7@)#"), Is("#(@x8@-@x7@)#"))],
                correct: "#@f1@ - @f2@,r0 simply r0#",
                wrong: ["#@f1@ + @f2@,r0 simply r0#", "#@f3@ mixfrac @f3@,r0 simply r0#", "#@f4@ mixfrac @f4@,r0 simply r0#"]),
        },
        new("S1_C5_U4_L4", 317, [1986, 1987, 1988, 1989, 1990, 1991, 1992, 1994])
        {
            [1987, ChooseFormula] = () => Fraction("q1987", [F(1..6, 2..6, 1..4), F(1..4, Is("#(@x2@)#"), Is("#(@x0@)+(@x2@)#")),
                    F(Is("#(((@x0@)+(@x2@))*@x1@)#"), 0, 1), F(Is("#(@x1@+@x2@)#"), 0, 1), F(Is("#(@x2@)*(@x1@)#"), 0, 1)],
                correct: "#@f2@ * @f1@#", wrong: ["#@f2@ * @f1@,@f2@ + r0#", "#@f2@ * @f1@,@f3@ + r0#", "#@f2@ mixfrac @f2@#"], picture: 796),
            [1989, ChooseFormula] = () => Fraction("q1989", [F(2..7, 0, 1), F(1..7, 1..5, Is("#(@x4@*@x0@)+1#")), F(Is("#@x4@+@x0@#"), 0, 1), F(0, 1, 2..5)],
                correct: "#@f1@ * @f2@,r0 mixfrac r0#",
                wrong: ["#@f1@ * @f2@,r0 + @f3@,r1 mixfrac r1#", "#@f1@ + @f3@,r0 + @f2@,r1 mixfrac r1#", "#@f1@ + @f2@,r0 - @f3@,r1 mixfrac r1#"],
                picture: 797),
            [1990, ChooseFormula] = () => Fraction("q1990", [F(1..4, 1..4, 2..4), F(Is("#(((@x0@)+(@x2@))*@x1@)#"), 0, 1),
                F(1..4, Is("#(@x2@)#"), Is("#(@x0@)+(@x2@)#")), F(Is("#(@x1@+@x2@)#"), 0, 1), F(Is("#(@x2@)*(@x1@)#"), 0, 1)],
                correct: "#@f2@ * @f1@#", wrong: ["#@f2@ * @f1@,@f1@ + r0#", "#@f2@ * @f1@,@f3@ + r0#", "#@f3@ * @f4@#"],
                picture: 798),
            [1991, ChooseFormula] = () => Fraction("q1991", [F(1..4, 1..6, 3..7), F(0, Is("#(@x0@)#"), Is("#(@x0@)+(@x2@)#")),
                    F(Is("#(((@x0@)+(@x2@))*@x2@)#"), 0, 1), F(Is("#(@x1@)#"), 0, 1), F(Is("#(@x2@)*(@x1@)#"), 0, 1)],
                correct: "#@f2@ * @f1@#", wrong: ["#@f2@ * @f1@,@f2@ - r0#", "#@f2@ * @f1@,@f3@ + r0#", "#@f2@ mixfrac @f2@#"], picture: 799),
            [1992, ChooseFormula] = () => Fraction("q1992", [F(1..4, 1..6, 3..7), F(0, Is("#(@x0@)#"), Is("#(@x0@)+(@x2@)#")),
                    F(Is("#(((@x0@)+(@x2@))*@x2@)#"), 0, 1), F(Is("#(@x1@+@x2@)#"), 0, 1), F(Is("#(@x2@)*(@x1@)#"), 0, 1)],
                correct: "#@f2@ * @f1@#", wrong: ["#@f2@ * @f1@,@f2@ - r0#", "#@f2@ * @f1@,@f3@ + r0#", "#@f2@ mixfrac @f2@#"], picture: 786),
        },
        new("S1_C5_U4_L5", 318, [1993, 1995, 1996, 1997, 1998, 1999, 2000, 2001, 2002, 2003, 2004])
        {
            [1993, ChooseFormula] = () => Fraction("q1993",
                [F(1..5, 1..6, 2..5), F(0, 1, 2..6), F(0, L(2, 6, 2), Is("#(@x5@*@x0@)#")), F(0, Is("#(@x5@*@x0@)#"), Is("#(@x5@*@x0@)+1#")), F(1, 0, 1)],
                correct: "#@f1@ + @f2@,r0 * @f3@#", wrong: ["#@f1@ + @f2@#", "#@f4@ - @f3@#", "#@f1@ * @f1@#"]),
            [2001, ChooseFormula] = () => Fraction("q2001", [F(1..4, 1, 3..5), F(0, Is("#(@x0@+5)*(@x1@)#"), Is("#(@x0@+2)*(@x2@)#")),
                    F(0, Is("#(@x0@)*(@x2@)#"), Is("#(@x0@+5)*(@x2@-1)#")), F(0, Is("#(@x0@)*(@x2@)#"), Is("#(@x0@+5)*(@x2@+1)#")), F(1, 0, 1)],
                correct: "#@f1@ * @f2@,r0 * @f3@#", wrong: ["#@f1@ * @f2@#", "#@f2@ * @f3@#", "#@f1@ * @f2@,r0 * @f3@,@f4@ - r1#"]),
            [2004, ChooseFormula] = () => Fraction("q2004", [F(1..4, 1..3, 3..6), F(0, Is("#(@x0@+5)*(@x1@)#"), Is("#(@x0@+3)*(@x2@)#")),
                    F(0, Is("#(@x0@)*(@x2@)#"), Is("#(@x0@+5)*(@x2@)#")), F(0, Is("#(@x0@+3)*(@x1@)#"), Is("#(@x0@)*(@x2@+2)#")), F(1, 0, 1)],
                correct: "#@f1@ * @f2@,r0 * @f3@#", wrong: ["#@f4@ * @f2@#", "#@f4@ + @f3@#", "#@f1@ * @f2@,r0 * @f3@,@f4@ - r1#"]),
        },
        new("S1_C5_U4_L6", 319, [2005, 2006, 2007, 2008, 2009, 2010, 2011, 2012, 2013, 2028])
        {
            [2006, ChooseFormula] = () => Fraction("q2006", [F(0, 5..10, 2..5), F(0, Is("#@x2@#"), Is("#@x1@#")), F(0, Is("#@x2@#"), Is("#@x2@#")),
                F(Is("#@x2@#"), 1, Is("#@x1@#"))],
                correct: "#@f1@ impfrac @f1@#", wrong: ["#@f0@ impfrac @f0@#", "#@f2@ impfrac @f2@#", "#@f3@ mixfrac @f3@#"]),
        },
        new("S1_C5_U4_L7", 320, [2014, 2015, 2016, 2017, 2018, 2019, 2020])
        {
            [2015, ChooseFormula] = () => Fraction("q2015",
                [F(1..5, 6..9, 0..2), F(1..7, 1..3, Is("#@x0@+(@x4@)#")), F(Is("#@x1@-(@x2@*@x0@)#"), 0, 1), F(0, Is("#@x3@*@x5@+@x4@+1#"), Is("#@x6@*@x5@#")),
                    F(Is("#@x3@#"), Is("#@x4@#"), Is("#@x6@*@x5@#")), F(0, Is("#@x3@*@x4@#"), Is("#@x6@*@x5@#"))],
                correct: "#@f1@ / @f2@,r0 simply r0#", wrong: ["#@f5@ simply @f5@#", "#@f4@ mixfrac @f4@#", "#@f3@ mixfrac @f3@#"], picture: 811),
            [2016, ChooseFormula] = () => Fraction("q2016", [F(1, 2..6, L(2, 5, 2)), F(0, 1, Is("#(@x1@)#")),
                    F(Is("#(@x1@+(@x2@-1))#"), 0, 1), F(0, Is("#((@x6@))#"), Is("#((@x5@))#")), F(0, Is("#((@x5@))#"), Is("#((@x6@))#"))],
                correct: "#@f1@ / @f2@#", wrong: ["#@f2@ / @f1@#", "#@f3@ impfrac @f3@#", "#@f4@ impfrac @f4@#"], picture: 812),
            [2017, ChooseFormula] = () => Fraction("q2017",
                [F(1..5, 6..9, 0..2), F(1..7, 1..3, Is("#@x0@+(@x4@)#")), F(Is("#@x1@-(@x2@*@x0@)#"), 0, 1), F(0, Is("#@x3@*@x5@+@x4@+1#"), Is("#@x6@*@x5@#")),
                    F(Is("#@x3@#"), Is("#@x4@#"), Is("#@x6@*@x5@#")), F(0, Is("#@x3@*@x4@#"), Is("#@x6@*@x5@#"))],
                correct: "#@f1@ / @f2@,r0 simply r0#", wrong: ["#@f5@ simply @f5@#", "#@f4@ mixfrac @f4@#", "#@f3@ mixfrac @f3@#"]),
            [2019, ChooseFormula] = () => Fraction("q2019",
                [F(1..5, 6..9, 0..2), F(1..7, 1..3, Is("#@x0@+(@x4@)#")), F(0, 1, 2..6), F(0, Is("#@x3@*@x5@+@x4@+1#"), Is("#@x8@*@x5@#")),
                    F(Is("#@x3@#"), Is("#@x4@#"), Is("#@x8@*@x5@#")), F(0, Is("#@x3@*@x4@#"), Is("#@x8@*@x5@#"))],
                correct: "#@f1@ * @f2@,r0 simply r0#", wrong: ["#@f5@ simply @f5@#", "#@f4@ mixfrac @f4@#", "#@f3@ mixfrac @f3@#"], picture: 814),
        },
    ];
}
