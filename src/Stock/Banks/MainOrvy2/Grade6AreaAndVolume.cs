/*
 * Supplies grade 6 geometry exercises on quadrilateral angles, compound areas, trapeziums and
 * volume, stored as lambdas that build a question when invoked. Measurements are generated so that
 * the figure fits together: a last angle is what remains of 360, and a longer side is a shorter
 * one plus a positive length. Questions asking for a missing side start from that side and
 * multiply to get the area shown, so dividing back returns the starting value. Labels are a bare
 * list with no slot names, so their order has to match the picture they are used with, and
 * reordering them would put measurements in the wrong places.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Some traced cases: 4300 turns a reflex angle of 320 into 40, then with x2 = 110 and a right
    /// angle gets 360 - (40 + 110 + 90) = 120. In 4326 the outer sides x3 and x5 extend the
    /// cut-out's x0 and x1, so 7 × 13 - 3 × 8 = 67 stays positive. In 4297, x0 = 4, x1 = 8 and x3 =
    /// 10 give 4 × 0.5 × 18 = 36. Variants in 4320 and 4321 that use M, N, O, L, P put them in the
    /// label slots of A, B, C, D, E, so renaming a label means renaming it in the answer options
    /// too.
    /// </summary>
    static readonly Section Grade6AreaAndVolume = new()
    {
        // Angles of quadrilaterals
        [4298, Choose, Write] = () => Simple("q4298", [L(115, 131, 5), L(40, 51, 5), L(135, 146, 5), Is("360-(@x0@+@x1@+@x2@)"), Is("@x0@+@x1@-180")],
            correct: "#@x3@#", wrong: ["#370 - (@x0@ + @x1@ + @x2@)#", "#180 - @x1@#", "#340 - (@x0@ + @x1@ + @x2@)#"],
            picture: 1976, labels: ["#@x1@#", "#@x0@#", "#@x2@#", "##X"]),
        [4299, Choose, Write] = () => Simple("q4299", [L(105, 121, 5), Is("180-@x0@"), L(130, 161, 5), Is("360-(@x1@+@x2@+90)")],
            correct: "#@x3@#", wrong: ["#360 - (@x0@ + @x2@)#", "#180 - @x0@#", "#360 - (@x1@+@x2@)#"], picture: 1977, labels: ["##X", "#@x2@#", "#@x0@#"]),
        [4300, Choose, Write] = () => Simple("q4300", [L(310, 331), Is("360-@x0@"), L(100, 131), Is("360-(@x1@+@x2@+90)")],
            correct: "#@x3@#", wrong: ["#360 - (@x2@ + 90)#", "#360 - @x0@#", "#360 - (@x1@+@x2@)#"], picture: 1978, labels: ["#@x0@#", "#@x2@#", "##X"]),
        [4317, Fill] = () => Boxes("q4317", 744, [L(40, 61, 5), L(120, 136, 5), L(120, 141, 5), Is("360-(@x0@+@x1@+@x2@)"), Is("180-@x3@")],
            answers: ["#@x2@#", "#@x3@#"], labels: ["##b", "##a", "#@x0@#", "#@x1@#", "#@x4@#", "## b " + Term("q4317_1"), "## a " + Term("q4317_1")]),
        [4318, Fill] = () => Boxes("q4318", 745,
            [L(60, 66, 5), L(55, 76, 5), Is("180-@x0@-@x1@"), Is("180-@x1@"), L(35, 41, 5), L(105, 111, 5), Is("360-@x3@-@x4@-@x5@")],
            answers: ["#@x3@#", "#@x1@#", "#@x0@#"],
            labels: ["##z", "##y", "##x", "#@x2@#", "#@x4@#", "#@x5@#", "#@x6@#",
                "## x " + Term("q4317_1"), "## y " + Term("q4317_1"), "## z " + Term("q4317_1")]),

        // Area of compound shapes
        [4324, Choose, Write] = () => Simple("q4324", [L(2, 6), L(2, 6), Is("@x0@+@x1@"), L(2, 6), Is("@x2@+@x3@")],
            correct: "#(@x2@*@x4@)+(@x2@*@x0@)#",
            wrong: ["#(2*(@x2@+@x4@))+(@x2@*@x0@)#", "#(@x2@*@x4@)+(0.5*@x2@*@x0@)#", "#(2*(@x2@+@x4@))+(2*(@x2@+@x2@)*@x0@)#"],
            picture: 1995, labels: ["#@x2@# cm", "#@x4@# cm", "#@x0@# cm"]),
        [4325, Choose, Write] = () => Simple("q4325", [L(1, 4), Is("@x0@*3"), L(1, 4), Is("@x1@+@x2@")],
            correct: "#(@x1@*@x3@)-(@x0@*@x0@)#", wrong: ["#(@x1@*@x3@)+(@x0@*@x0@)#", "#(0.5*@x1@*@x3@)-(@x0@*@x0@)#", "#(@x1@*@x3@)+(4*@x0@)#"],
            picture: 1996, labels: ["#@x1@# cm", "#@x3@# cm", "#@x0@# cm", "#@x0@# cm"]),
        [4326, Choose, Write] = () => Simple("q4326", [L(2, 6), L(8, 13, 2), L(2, 7), Is("@x0@+@x2@"), L(2, 11), Is("@x1@+@x4@")],
            correct: "#(@x3@*@x5@)-(@x0@*@x1@)#", wrong: ["#(@x3@*@x5@)+(@x0@*@x1@)#", "#@x3@*@x5@#", "#(2*(@x3@+@x5@))-(0.5*@x0@*@x1@)#"],
            picture: 1997, labels: ["#@x0@# cm", "#@x1@# cm", "#@x3@# cm", "#@x5@# cm"]),
        [4327, Choose, Write] = () => Simple("q4327", [L(8, 16), L(2, 6), Is("@x0@ + @x1@"), Is("@x2@ * @x0@")],
            correct: "##@x0@", wrong: ["#@x0@/2#", "#@x0@*2#", "#@x3@-@x2@#"],
            picture: 1998, labels: ["##x cm", "#@x2@# cm", "##A = @x3@ cm²"]),
        [4328, Choose, Write] = () => Simple("q4328", [Decimal(2, 9, 1), Decimal(2, 6, 1), Is("@x0@ + @x1@"), Is("@x2@ * @x0@")],
            correct: "#@x0@#", wrong: ["#2*(@x0@+@x2@)#", "#@x3@#", "#@x3@*2#"], picture: 1999, labels: ["## h ", "#@x2@# km", "#@x3@# km"]),
        [4329, Choose, Write] = () => Simple("q4329", [Decimal(2, 9, 1), Decimal(11, 31, 1, 10), Is("@x1@ * @x0@")],
            correct: "#@x2@#", wrong: ["#@x2@*2#", "#2 * (@x0@+@x1@)#", "#@x2@/2#"], picture: 2000, labels: ["#@x1@# cm", "#@x0@# cm"]),
        [4330, Either] = () => Variants(
            IsTrue("q4330_1", [L(2, 6), Is("@x0@+1"), Decimal(2, 6, 1), Is("@x0@-@x2@"), Is("@x3@*@x1@"), Is("@x3@*@x0@")], answer: true,
                picture: 2001, labels: ["#@x1@# cm", "#@x3@# cm", "#@x0@# cm", "## A = b × h ", "##A = @x1@ × @x3@ = @x4@"]),
            IsTrue("q4330_2", [L(2, 6), Is("@x0@+1"), Decimal(2, 6, 1), Is("@x0@-@x2@"), Is("@x3@*@x1@"), Is("@x3@*@x0@")], answer: false,
                picture: 2001, labels: ["#@x1@# cm", "#@x3@# cm", "#@x0@# cm", "## A = b × h ", "##A = @x0@ × @x3@ = @x5@"])),

        // Area of a trapezium
        [4297, Choose, Write] = () => Simple("q4297", [L(2, 8), L(8, 13), L(1, 6), Is("@x2@+@x1@")],
            correct: "#@x0@*0.5*(@x1@+@x3@)#", wrong: ["#@x0@*(@x1@+@x3@)#", "#0.5*(@x1@+@x3@)#", "#@x0@*0.5*(@x1@*@x3@)##DF"],
            picture: 1160, labels: ["#@x1@# cm", "#@x3@# cm", "#@x0@# cm", "#@x0@*0.5*(@x1@+@x3@)#"]),
        [4320, Choose] = () => Variants(
            Simple("q4320_1", [L(35, 61, 5)], correct: "##ABCD, ABCE", wrong: ["##ABCD, CDE", "##ABCD, DCAB", "##BCDA, ACBD"],
                picture: 1992, labels: ["##A", "##B", "##C", "##D", "##E", "##@x0@"]),
            Simple("q4320_2", [L(35, 61, 5)], correct: "##MNOL, MNOP", wrong: ["##MNOL, LOP", "##MNOL, OLNM", "##PLMN, MNOL"],
                picture: 1992, labels: ["##M", "##N", "##O", "##L", "##P", "##@x0@"]),
            Simple("q4320_3", [L(35, 61, 5)], correct: "##ABCD, CDAB", wrong: ["##ABCD, DCAB", "##DABC, BDAC", "##BCDA, ACBD"],
                picture: 1992, labels: ["##A", "##B", "##C", "##D", "##E", "##@x0@"]),
            Simple("q4320_4", [L(35, 61, 5)], correct: "##MNOL, OLMN", wrong: ["##MNOL, LOMN", "##LMNO, NLMO", "##NOLM, MONL"],
                picture: 1992, labels: ["##M", "##N", "##O", "##L", "##P", "##@x0@"])),
        [4321, Choose] = () => Variants(
            Simple("q4321_1", [L(35, 61, 5)], correct: "##AB, DC", wrong: ["##BC, CE", "##CD, CE", "##AD, CE"],
                picture: 1992, labels: ["##A", "##B", "##C", "##D", "##E", "##@x0@"]),
            Simple("q4321_2", [L(35, 61, 5)], correct: "##MN, LO", wrong: ["##NO, OP", "##LO, OP", "##ML, OP"],
                picture: 1992, labels: ["##M", "##N", "##O", "##L", "##P", "##@x0@"])),
        [4322, Choose, Write] = () => Simple("q4322", [L(35, 61, 5)], correct: "##@x0@", wrong: ["#180-@x0@#", "#@x0@+10#", "#@x0@-10#"],
            picture: 1992, labels: ["##A", "##B", "##C", "##D", "##E", "##@x0@"]),
        [4323, Choose, Write] = () => Simple("q4323", [L(4, 9), Is("@x0@ + 0.5"), L(10, 31, 10), Is("@x1@ * @x2@")],
            correct: "##@x2@", wrong: ["#@x2@/2#", "#@x2@*2#", "#@x3@-@x1@#"], picture: 1994, labels: ["#@x1@# m", "#@x3@# m"]),

        // Volume and surface area
        [4301, Choose, Write] = () => Simple("q4301", [L(2, 7), L(2, 5), Is("@x0@+@x1@"), L(1, 4), Is("@x3@ + 0.5")],
            correct: "#@x0@*@x2@*@x4@#", wrong: ["#(@x2@+@x0@)*@x4@#", "#@x0@*@x2@*@x4@*2#", "#@x0@*@x2@*@x4@/2##DF"],
            picture: 1210, labels: ["#@x0@# m", "#@x4@# m", "#@x2@# m", "#@x0@*@x2@*@x4@# m^3"]),
    };
}
