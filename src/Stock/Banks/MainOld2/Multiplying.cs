/*
 * Sets questions on times tables, products with round numbers, estimates and story problems, each
 * built by a lambda stored under its number and answer modes. Entries give the formulas inline or
 * pass through one of three helpers that fix the right answer and its distractors. SlipsOfPlace
 * and ProductOfSums take their variables from the entry, while Product brings its own, so a change
 * to its ranges reaches 994, 995, 996 and 998 together. Division facts multiply two drawn factors
 * and show the product, so the quotient comes out whole. Entries are grouped by topic and not by
 * number, so look them up by number.
 */
namespace Vantoq.Stock;

/// <summary>Grades 3 and 4: multiplication and division facts, multiplying.</summary>
public sealed partial class MainOld2
{
    static readonly Section Multiplying = new()
    {
        // Equal groups
        [1012, Choose, Write] = () => Simple("q1012",
            [L(2, 6).Counted("q1012_two", "q1012_more", "q1012_over10"), L(2, 5).Counted("q1012_two", "q1012_more", "q1012_over10")],
            correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@+2#"], picture: 428, labels: ["#@x0@*@x1@#"], repeatPicture: true),
        [1013, Choose, Write] = () => Simple("q1013",
            [L(2, 5).Counted("q1013_two", "q1013_more", "q1013_over10"), L(2, 5), Is("@x0@*@x1@").Counted("q1013_two", "q1013_more", "q1013_over10")],
            correct: "#@x1@#", wrong: ["#@x1@-1#", "#@x1@+1#", "#@x1@+2#"], picture: 791, labels: ["#@x0@*@x1@#"], repeatPicture: true),

        // Facts of multiplication
        [1001, Fill] = () => Boxes("q1001", widget: 22, [L(3, 8), L(3, 8)], answers: ["#@x0@#", "#@x0@#"],
            labels: ["#@x1@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x1@#"]),
        [1002, Fill] = () => Boxes("q1002", widget: 24, [L(2, 8), L(2, 8)],
            answers: ["#@x0@ * @x1@#", "#@x1@#"], labels: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#", "#@x0@#"]),
        [1003, Fill] = () => Boxes("q1003", widget: 26, [L(2, 8), L(2, 9)], answers: ["#@x1@#", "#@x1@#"],
            labels: ["#@x0@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x0@#"]),
        [1004, Fill] = () => Boxes("q1004", widget: 28, [L(2, 8), L(2, 8)],
            answers: ["#@x1@#", "#@x0@*@x1@#"], labels: ["#@x0@ * @x1@#", "#@x0@#", "#@x0@#", "#@x1@#"]),
        [1005, Choose] = () => Simple("q1005", [L(2, 7), L(2, 7)],
            correct: "##@x0@ × @x1@ = @l0@", wrong: ["##@x0@ × @x0@ = @l1@", "##@x0@ × @l1@ = @x1@", "##@x1@ × @x1@ = @x0@"],
            labels: ["#@x0@*@x1@#", "#@x0@*@x1@+@x1@#"]),
        [1006, Choose, Write] = () => Simple("q1006", [L(2, 7), L(3, 7)],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@ * @x1@#", "#@x0@ + @x1@#"], picture: 425, labels: ["#@x0@ * @x1@#"]),

        // Facts of multiplication and division together
        [1007, Fill] = () => Boxes("q1007", widget: 30, [L(2, 10), L(2, 10)], answers: ["#@x0@#", "#@x0@*@x1@#", "#@x0@*@x1@#", "#@x1@#"],
            labels: ["#@x1@#", "#@x0@#", "#@x1@#", "#@x0@#", "#@x0@*@x1@#"]),
        [1008, Fill] = () => Boxes("q1008", widget: 32, [L(2, 10), L(2, 10)], answers: ["#@x1@#", "#@x0@*@x1@#", "#@x0@*@x1@#", "#@x0@#"],
            labels: ["#@x0@#", "#@x1@#", "#@x0@#", "#@x1@#", "#@x0@*@x1@#"]),
        [1009, Fill] = () => Boxes("q1009", widget: 34, [L(2, 10), L(2, 10)], answers: ["#@x0@#"], labels: ["#@x0@*@x1@#", "#@x1@#"]),
        [1010, Fill] = () => Boxes("q1010", widget: 36, [L(2, 10), L(2, 10)], answers: ["#@x1@#"], labels: ["#@x0@#", "#@x0@*@x1@#"]),
        [1011, Fill] = () => Boxes("q1011", widget: 38, [L(2, 10), L(2, 10)], answers: ["#@x0@#"], labels: ["#@x0@*@x1@#", "#@x1@#"]),
        [1014, Choose, Write] = () => Simple("q1014", [L(2, 5), L(1, 10), L(6, 8), L(1, 10), L(8, 10), L(2, 10)],
            correct: "#@x5@#", wrong: ["#@x5@+1#", "#@x5@+2#", "#@x5@-2#"],
            picture: 430, labels: ["#@x0@#", "#@x1@#", "#@x0@*@x1@#", "#@x2@#", "#@x3@#", "#@x2@*@x3@#", "#@x4@#", "#@x5@*@x4@#"]),

        // Multiplying by tens, hundreds and thousands
        [961, Choose, Write] = () => SlipsOfPlace("q961", [L(2, 10), Decimals(4000, 10000, upTo: 2, step: 1000)]),
        [962, Choose, Write] = () => SlipsOfPlace("q962", [L(7, 12), L(200, 1000, 100)], picture: 383),
        [963, Choose, Write] = () => SlipsOfPlace("q963", [L(2, 10).Counted("q963_1", "q963_2", "q963_3"), L(400, 1000, 100)], picture: 384),
        [964, Choose, Write] = () => SlipsOfPlace("q964", [L(2, 10).Counted("q964_1", "q964_2", "q964_3"), L(300, 600, 100)], picture: 385),
        [967, Choose, Write] = () => SlipsOfPlace("q967", [L(20, 61, 10), L(15, 41, 5)], picture: 386),
        [968, Choose] = () => Compare("q968", [L(2, 7), Decimals(4000, 7000, upTo: 2, step: 1000), Is("@x0@ * @x1@")], "=",
            picture: 2647, labels: ["#@x2@#", "##@x1@ × @x0@"]),
        [969, Choose] = () => Compare("q968", [L(5, 10), Decimals(4000, 9000, upTo: 1, step: 1000), Is("(@x0@ * @x1@)/10")], ">",
            picture: 2647, labels: ["#@x2@#", "##@x1@ × @x0@"]),
        [970, Fill] = () => Boxes("q970", widget: 16, [Decimals(4000, 8000, upTo: 2, step: 1000), L(3, 10)],
            answers: ["@x1@"], labels: ["@x0@", "@x1@ * @x0@"]),

        // Estimating a product
        [985, Write, Either] = () => Simple("q985", [L(2, 9), L(200, 900, 100), L(10, 50)],
            correct: "#@x1@ * @x0@#", wrong: ["#(@x1@ + 100) * @x0@#"], labels: ["@x0@", "@x1@ + @x2@"]),
        [986, Write, Either] = () => Simple("q986", [L(2, 9), L(200, 900, 100), L(50, 100)],
            correct: "#(@x1@ + 100) * @x0@#", wrong: ["#@x1@ * @x0@#"], labels: ["@x0@", "@x1@ + @x2@"]),
        [987, Choose, Write] = () => Simple("q987", [L(40, 100, 10), L(10, 31, 10), L(1, 5), L(7, 10)],
            correct: "#@x0@ * (@x1@ + 10)#", wrong: ["#@x1@ * (@x0@ + 10)#", "#(@x0@ + 10) * (@x1@ + 10)#", "#@x1@ * @x0@#"],
            picture: 387, labels: ["@x0@ + @x2@", "@x1@ + @x3@"]),
        [988, Choose, Write] = () => Simple("q988", [L(30, 60, 10), L(30, 80, 10), L(1, 4), L(1, 4)],
            correct: "#@x1@ * @x0@#", wrong: ["#@x1@ * (@x0@ + 10)#", "#(@x0@ + 10) * (@x1@ + 10)#", "#@x0@ * (@x1@ + 10)#"],
            picture: 388, labels: ["@x0@ + @x2@", "@x1@ + @x3@"]),
        [989, Choose, Write] = () => Simple("q989", [L(40, 100, 10), L(20, 51, 10), L(7, 10), L(7, 10)],
            correct: "#(@x0@ + 10) * (@x1@ + 10)#", wrong: ["#@x1@ * (@x0@ + 10)#", "#@x1@ * @x0@#", "#@x0@ * (@x1@ + 10)#"],
            labels: ["@x0@ + @x2@", "@x1@ + @x3@"]),
        [990, Write, Choose] = () => Simple("q990", [L(3, 9), L(400, 900, 100), L(10, 50)],
            correct: "#@x1@ * @x0@#", wrong: ["#(@x1@ + 100) * @x0@#", "@l2@", "@l3@"],
            picture: 389, labels: ["@x0@", "@x1@ + @x2@", "(@x1@ * @x0@)-(@x1@ * @x0@)%1000", "((@x1@ + 100) * @x0@)-((@x1@ + 100) * @x0@)%1000 + 1000"]),
        [991, Write, Either] = () => Simple("q991", [L(3, 9), L(200, 900, 100), L(50, 100)],
            correct: "#(@x1@ + 100) * @x0@#", wrong: ["#@x1@ * @x0@#"], picture: 390, labels: ["@x0@", "@x1@ + @x2@"]),
        [992, Fill] = () => Boxes("q992", widget: 18, [L(2, 9), L(200, 900, 100), L(10, 50)], answers: ["@x0@"], labels: ["@x1@ + @x2@", "@x0@ * @x1@"]),
        [993, Fill] = () => Boxes("q993", widget: 20, [L(2, 9), L(200, 900, 100), L(50, 100)],
            answers: ["@x0@"], labels: ["@x1@ + @x2@", "@x0@ * (@x1@ + 100)"]),

        // Multiplying by a one-digit number
        [994, Choose, Write] = () => Product("q994"),
        [995, Choose, Write] = () => Product("q995", picture: 391),
        [996, Choose, Write] = () => Product("q996", picture: 392),
        [998, Choose, Write] = () => Product("q998"),
        [1000, Choose, Write] = () => Simple("q1000", [L(3, 9), L(200, 800)],
            correct: "#@x0@ * @x1@ * 2#", wrong: ["#@x1@ * (@x0@ + 1) * 2#", "#@x1@ * @x0@#", "#(@x1@+1) * @x0@ * 2#"], picture: 394),
        [997, Choose, Write] = () => Simple("q997", [L(3, 9), L(30, 70)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x1@ * (@x0@ + 1)#", "#@x1@ * (@x0@ - 1)#", "#(@x1@+1) * @x0@#", "#@x1@ * @x0@ - 2#", "#@x1@ * @x0@ + 3#"]),
        [999, Choose, Write] = () => Simple("q999", [L(3, 10), L(100, 999)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x1@ * (@x0@ + 1)#", "#@x1@ * (@x0@ - 1)#", "#(@x1@+1) * @x0@#", "#@x1@ * @x0@ - 2#", "#@x1@ * @x0@ + 3#"],
            picture: 393),

        // Multiplying two-digit numbers
        [1082, Choose, Write] = () => ProductOfSums("q1082", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)]),
        [1083, Choose, Write] = () => ProductOfSums("q1083", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)], picture: 377),
        [1084, Choose, Write] = () => ProductOfSums("q1084", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)], picture: 378),
        [1085, Choose, Write] = () => ProductOfSums("q1085", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)], picture: 379),
        [1086, Choose, Write] = () => ProductOfSums("q1086", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)], picture: 380),
        [1087, Choose, Write] = () => ProductOfSums("q1087", [L(40, 80, 10), L(1, 10), L(10, 50, 10), L(1, 10)], picture: 381),
        [1088, Choose, Write] = () => ProductOfSums("q1088", [L(60, 100, 10), L(1, 10), L(10, 30, 10), L(1, 10)], picture: 382),

        // Stories that ask for a product
        [1109, Choose, Write] = () => Simple("q1109", [L(15, 40), L(1, 10), L(40, 80), L(1, 10)],
            correct: "#@l0@ * @l1@#", wrong: ["#(@l1@ + 1)* @l0@#", "#@l1@ * (@l0@ - 1)#", "#@l1@ * (@l0@ + 1)#"],
            picture: 408, labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1110, Choose, Write] = () => Simple("q1110", [L(3, 10), L(3, 10), L(3, 10)],
            correct: "#@x0@ * @x1@ * 52#", wrong: ["#@x0@ * @x1@ * 51#", "#@x0@ * @x1@ * 53#", "#@x0@ * @x1@ * 54#"], picture: 409),
        [1111, Choose, Write] = () => Simple("q1111", [L(20, 40, 10), L(3, 10), L(20, 40, 10), L(3, 10), L(10, 30, 10), L(3, 10)],
            correct: "#(@l0@ + @l1@) * @l2@#", wrong: ["#(@l0@ * @l1@) * @l2@#", "#(@l0@ + @l1@) * @l2@ + 2#",
                "#(@l0@ + @l1@) * @l2@ + 3#", "#(@l0@ + @l1@) * @l2@ - 1#", "#(@l0@ + @l1@) * @l2@ - 2#"],
            picture: 410, labels: ["@x0@ + @x1@", "@x2@ + @x3@", "@x4@ + @x5@"]),
        [1112, Choose, Write] = () => Simple("q1112", [L(11, 30), L(3, 10)],
            correct: "#@l0@ * 90#", wrong: ["#@l0@ * 75#", "#@l0@ * 105#", "#@l0@ * 60#", "#@l0@ * 120#", "#@l0@ * 80#"],
            picture: 411, labels: ["@x0@ + @x1@"]),
        [1113, Choose, Write] = () => Simple("q1113", [L(3, 10), L(110, 250, 10), L(3, 10)],
            correct: "#@l0@ * @l1@ * 2#", wrong: ["#@l0@ * @l1@#", "#@l0@ * @l1@ * 2 + 1#", "#@l0@ * @l1@ + 1#"],
            picture: 412, labels: ["@x0@", "@x2@ + @x1@"]),
        [1114, Choose, Write] = () => Simple("q1114", [L(60, 100, 10), L(3, 10), L(30, 70, 10), L(3, 10)],
            correct: "#@l0@ * @l1@#", wrong: ["#@l0@ * @l1@ + 1#", "#@l0@ * @l1@ + 2#", "#@l0@ * @l1@ + 3#", "#@l0@ * @l1@ - 1#", "#@l0@ * @l1@ - 2#"],
            picture: 413, labels: ["@x0@ + @x1@", "@x2@ + @x3@"]),
        [1115, Choose, Write] = () => Simple("q1115", [L(3, 10), L(3, 10), L(10, 40, 10), L(3, 10)],
            correct: "#(@l0@ + @l1@) * @l2@#", wrong: ["#(@l0@ + @l1@) * @l2@ + 1#", "#(@l0@ + @l1@) * @l2@ + 2#",
                "#(@l0@ + @l1@) * @l2@ + 3#", "#(@l0@ + @l1@) * @l2@ - 1#", "#(@l0@ + @l1@) * @l2@ - 2#"],
            picture: 414, labels: ["@x0@", "@x1@", "@x2@ + @x3@"]),
        [1116, Choose, Write] = () => Simple("q1116", [L(11, 40), L(11, 40)],
            correct: "#@x0@ * @x1@ * 2#", wrong: ["#@x0@ * @x1@#", "#@x0@ + @x1@#", "#(@x0@ + @x1@) * 2#"], picture: 415),
        [1117, Choose, Write] = () => Simple("q1117", [L(11, 20), L(11, 20), L(11, 40)],
            correct: "#(@x0@ + @x1@) * @x2@#", wrong: ["#(@x0@ * @x1@) * @x2@#", "#(@x0@ + @x1@) + @x2@#", "#(@x0@ + @x1@) * @x2@ + 3#"], picture: 416),
        [1118, Choose, Write] = () => Simple("q1118", [L(3, 10)],
            correct: "#@x0@ * 61#", wrong: ["#@x0@ * 60#", "#@x0@ * 62#", "#(@x0@-1) * 61#"], picture: 417),
        [1119, Choose, Write] = () => Simple("q1119", [L(3, 10), L(11, 40)],
            correct: "#@x0@ * @x1@ * 7#", wrong: ["#@x0@ * @x1@#", "#@x0@ * @x1@ * 5#", "#(@x0@ + @x1@) * 7#"], picture: 418),
    };

    /// <summary>The product of both variables, among its neighbour and products with a zero too many or too few.</summary>
    static SimpleQuestion SlipsOfPlace(string text, Variables vars, int picture = 0) =>
        Simple(text, vars, correct: "#@x0@ * @x1@#", wrong: ["#@x0@ * @x1@ * 10#", "#@x0@ * @x1@ / 10#", "#@x0@ * @x1@ / 100#", "#(@x0@ + 1) * @x1@#"],
            picture: picture);

    /// <summary>The product of both variables, among products of their neighbours.</summary>
    static SimpleQuestion Product(string text, int picture = 0) =>
        Simple(text, [L(3, 9), L(200, 800)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x1@ * (@x0@ + 1)#", "#@x1@ * (@x0@ - 1)#", "#(@x1@+1) * @x0@#"], picture: picture);

    /// <summary>Two-digit numbers made of tens and ones, multiplied.</summary>
    static SimpleQuestion ProductOfSums(string text, Variables vars, int picture = 0) =>
        Simple(text, vars, correct: "#@l0@ * @l1@#", wrong: ["#(@l1@ + 1)* @l0@#", "#@l1@ * (@l0@ - 1)#", "#@l1@ * (@l0@ + 1)#"],
            picture: picture, labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]);
}
