using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Grade4Decimals = new()
    {
        // Tenths
        [3809, ShadeColumns] = () => ShadedColumns("q3809", [L(49), L(1, 10)], heights: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3810, ShadeColumns] = () => ShadedColumns("q3810", [L(49), L(1, 10)], heights: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3811, Choose] = () => Tenths("q3811", 3344),
        [3812, ShadeColumns] = () => ShadedColumns("q3812", [L(49), L(1, 10)], heights: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3813, Choose] = () => Tenths("q3813", 3349),
        [3821, ShadeColumns] = () => ShadedColumns("q3821", [L(49), L(2, 10)], heights: ["#10-@x1@#"]),
        [3822, Choose] = () => Tenths("q3822", 3352),

        // Decimal places
        [4142, Either] = () =>
        {
            // Hundredths fills x0 to x3, so the additions here are x4 (one tenth less), x5 (new
            // hundredths) and x6 (their sum with the ones). Only x5 depends on the parameter; the
            // hundredths of x3 come from 1..5 in both variants. With 3, 0.4 and 0.02, x3 is 3.42
            // and x4 is 0.3; an x5 of 0.07 then makes x6 3.37.
            static SimpleQuestion Ask(Range hundredths, string correct, string wrong) => Simple("q4142",
                [.. Hundredths(1..9, 1..5, 1..5), Is("@x1@-0.1"), Decimal(hundredths.Start.Value, hundredths.End.Value, 2), Is("@x0@+@x4@+@x5@")], correct,
                [wrong], labels: ["##@x4@"]);
            // The range of hundredths decides the answer. 3.42 rounds to 3.4, and so does 3.37,
            // hence Yes for 5..9; with 0.03 the second number is 3.33, which rounds to 3.3, hence
            // No for 1..5. Moving the border away from 5 would make the fixed answers wrong.
            return Variants(Ask(5..9, Yes, No), Ask(1..5, No, Yes));
        },
        [4143, Choose, Write] = () => Variants(
            Rounded("q4143", Hundredths(1..9, 1..9, 5..9), 1743, "@x0@+@x1@+0.1", "@x0@+@x1@", "@x0@", "@x0@+1"),
            Rounded("q4143", Hundredths(1..9, 1..9, 1..5), 1743, "@x0@+@x1@", "@x0@+@x1@+0.1", "@x0@", "@x0@+1")),
        [4375, Fill] = () => Variants(
            Boxes("q4375", 601, [.. Digits(1..10, 1..10, 0, 1..10)],
                answers: ["##@x0@", "#(@x4@+@x5@+@x6@)*1000#", "##1000"], labels: ["##@x0@ + @x4@ + @x6@"]),
            Boxes("q4375", 601, [.. Digits(1..10, 0, 1..10, 1..10)],
                answers: ["##@x0@", "#(@x4@+@x5@+@x6@)*1000#", "##1000"], labels: ["##@x0@ + @x5@ + @x6@"]),
            Boxes("q4375", 602, [.. Digits(0, 1..10, 1..10, 1..10)],
                answers: ["#(@x4@+@x5@+@x6@)*1000#", "#1000#"], labels: ["##@x4@ + @x5@ + @x6@"]),
            Boxes("q4375", 601, [L(10, 41, 10), L(1, 10), L(1, 10), L(0), Is("(@x2@/1000)"), Is("(@x3@/100)"), Is("(@x3@/10)"), Is("@x0@+@x1@+(@x2@/1000)")],
                answers: ["#@x0@+@x1@#", "##@x2@", "#1000#"], labels: ["##@x0@ + @x1@ + @x4@"])).InThisForm(),
        [4376, FillWhere] = () => BoxesWhere("q4376", 601, boxes: 3,
            [L(10, 41, 10), L(1, 10), L(1, 10), L(0), Is("(@x2@/10)"), Is("(@x3@/100)"),
                Is("(@x3@/1000)"), Is("@x0@+@x1@+(@x2@/10)"), Is("(@x2@/10)"), Is("@x0@+@x1@")],
            condition: "##@b0@=@x9@!(@b1@/@b2@)=@x8@!(@b2@=10)or(@b2@=100)or(@b2@=1000)!@b0@isInt!@b1@isInt", example: "##@x9@!@x2@!10",
            labels: ["##@x0@ + @x1@ + @x4@"]),

        // Fractions and decimals
        [4378, Choose, Write] = () => new Decimals438().AsDecimal(),

        // Comparing decimals
        [4122, Choose] = () => Variants(
            WhoseIs("q4122", 0, [4, 2, 0, 6]),
            WhoseIs("q4122", 0, [0, 2, 4, 6]),
            WhoseIs("q4122", 0, [6, 2, 4, 0]),
            WhoseIs("q4122", 0, [6, 0, 4, 2])),
        [4123, Choose] = () => Variants(
            WhoseIs("q4123", 2, [4, 0, 2, 6]),
            WhoseIs("q4123", 2, [2, 0, 4, 6]),
            WhoseIs("q4123", 2, [6, 0, 4, 2]),
            WhoseIs("q4123", 2, [6, 2, 4, 0])),
        [4124, Order] = () =>
        {
            // An item is the index of a variable, and its word is the name in the table row where
            // that variable stands, found with the same FirstName offset that InTable uses. For
            // rows 4, 6, 0, 2 the item 0 stands in row 2 and gets word q4122_15. Each item must
            // occur in rows: IndexOf would otherwise give -1 and pick word 12, a table head.
            static AscendingAndDeAscendingQuestions Ask(int[] rows, int[] items) => Sort("q4124", 705, FourApart, [0, 1, 2, 3], items,
                words: [.. items.Select(item => Word($"q4122_{FirstName + Array.IndexOf(rows, item)}"))], InTable("q4122", rows), picture: 1860);
            // In the first two variants the items follow the order of the table, so an item's
            // position equals its row. The third lists them differently, and there the lookup by
            // row matters: its first item, 6, belongs to the second row.
            return Variants(Ask([4, 0, 2, 6], [4, 0, 2, 6]), Ask([6, 0, 4, 2], [6, 0, 4, 2]), Ask([4, 6, 0, 2], [6, 0, 4, 2]));
        },
        [4125, Order] = () => Variants(
            Sort("q4125", 682, AboveFirst(4), [0, 1, 2, 3], items: [4, 0, 2, 6]),
            Sort("q4125", 682, AboveFirst(4), [0, 1, 2, 3], items: [6, 4, 2, 0])),
        [4126, Order] = () => Variants(
            Sort("q4126", 681, AboveFirst(4), [3, 2, 1, 0], items: [4, 0, 2, 6]),
            Sort("q4126", 681, AboveFirst(4), [3, 2, 1, 0], items: [6, 4, 2, 0])),
        [4127, Order] = () => Variants(
            Sort("q4127", 679, Apart(1610, 1700, 1770, 1840, 1895, 2001), [0, 1, 2, 3, 4], items: [8, 4, 0, 2, 6]),
            Sort("q4127", 679, Apart(1610, 1700, 1770, 1840, 1895, 2001), [0, 1, 2, 3, 4], items: [6, 4, 2, 8, 0])),
        [4128, Order] = () => Variants(
            Sort("q4128", 680, AboveFirst(5), [4, 3, 2, 1, 0], items: [8, 4, 0, 2, 6]),
            Sort("q4128", 680, AboveFirst(5), [4, 3, 2, 1, 0], items: [6, 4, 2, 8, 0])),
        [4129, Either] = () => Variants(
            Simple("q4129_1", [L(2, 10), Is("@x0@*10"), Is("@x0@/10")], correct: No, wrong: [Yes], labels: ["##@x1@ > @x0@", "##@x2@0 > @x2@"]),
            Simple("q4129_2", [L(2, 10), Is("@x0@*10"), Is("@x0@/10")], correct: Yes, wrong: [No], labels: ["##@x1@ > @x0@", "##@x2@0 = @x2@"])),
        [4130, Choose] = () =>
        {
            // Shows the variables at positions left and right and expects the sign between them.
            // The sign is taken on trust from the caller and not worked out from the values, so it
            // must hold for whatever the variables can become. The wrong answers are the opposite
            // sign, the equals sign and Neither.
            static SimpleQuestion Ask(int number, Variables vars, char sign, int left, int right) => Simple($"q4130_{number}", vars,
                correct: $"##{sign}", wrong: [sign == '>' ? "##<" : "##>", "##=", Neither],
                picture: 1863, labels: [$"##@x{left}@", $"##@x{right}@"]);
            // Calls vars twice so that the two variants have variable lists of their own, and
            // shows the second pair swapped with the sign turned round. It uses up two text
            // numbers, number and number + 1, which is why the calls to it go up in steps of two.
            static SimpleQuestion[] BothWays(int number, Func<Variables> vars, int greater, int less) =>
                [Ask(number, vars(), '>', greater, less), Ask(number + 1, vars(), '<', less, greater)];
            // In the first set the numbers share their ones, as in 7.32 > 7.05. In the second the
            // greater one has more ones but fewer hundredths, as in 12.05 > 8.64. In the third a
            // few hundredths are added to the same number, as in 2.48 > 2.46. The positions given
            // as greater and less must follow any change to the lists, since Hundredths alone
            // takes up the first four.
            return Variants(
                [.. BothWays(1, () => [L(2, 41), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x1@"), Is("@x0@+@x2@")], greater: 4, less: 3),
                    .. BothWays(3, () => [L(10, 26), L(2, 10), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x2@"), Is("@x1@+@x3@")], greater: 4, less: 5),
                    .. BothWays(5, () => [.. Hundredths(0..4, 1..10, 1..7), Decimal(1, 4, 2), Is("@x3@+@x4@")], greater: 5, less: 3)]);
        },
        [4131, FillWhere] = () => Variants(HundredthsFirst("q4131_1", '>'), HundredthsFirst("q4131_2", '<')),
        [4132, FillWhere] = () => Variants(TenthsFirst("q4132_1", '>'), TenthsFirst("q4132_2", '<')),
        [4133, FillWhere] = () => Variants(
            BoxesWhere("q4133_1", 707, boxes: 1, [FullDecimal(100, 1000, 2), L(0.1), Is("@x0@-@x1@")],
                condition: "##@x0@>@b0@!@b0@isNotInt", example: "##@x2@", labels: ["##@x0@", "##>"]),
            BoxesWhere("q4133_2", 707, boxes: 1, [FullDecimal(100, 1000, 2), L(0.1), Is("@x0@+@x1@")],
                condition: "##@x0@<@b0@!@b0@isNotInt", example: "##@x2@", labels: ["##@x0@", "##<"]),
            BoxesWhere("q4133_3", 707, boxes: 1, [FullDecimal(100, 1000, 2), FullDecimal(1, 20, 2), Is("@x0@")],
                condition: "##@x0@=@b0@!@b0@isNotInt!NotWritten,@b0@,@x0@0", example: "##@x2@", labels: ["##@x0@0", "##="])).AsDecimal(),
        [4134, Order] = () => Variants(SortTable("q4134", 908, [4, 0, 2, 6]), SortTable("q4134", 908, [6, 0, 4, 2])),
        [4135, Either] = () => Variants(
            Simple("q4135_1", [L(2, 10), L(2, 10), Is("@x0@+(@x1@/100)"), L(2, 10), Is("@x0@+(@x3@/10)")], correct: No, wrong: [Yes]),
            Simple("q4135_2", [L(2, 10), L(2, 10), Is("@x0@+(@x1@/100)"), L(2, 10), Is("@x0@+(@x3@/10)")], correct: Yes, wrong: [No])),
        [4136, Either] = () =>
        {
            // The two numbers are read from positions 4 and 5 whatever the list, so each list must
            // put them there. The right and wrong arguments are endings of the q1310 words, not
            // positions of variables.
            static SimpleQuestion Ask(Variables vars, char sign, int right, int wrong) => Simple("q4136", vars,
                correct: Word($"q1310_{right}"), wrong: [Word($"q1310_{wrong}")], picture: 1862, labels: ["##@x4@", $"##{sign}", "##@x5@"]);
            // The sign passed in must be the true relation between x4 and x5. The first variant
            // shows it and expects word 1; the second shows the opposite sign on a fresh list and
            // expects word 2. A sign other than '<' would be turned into '<', so only '<' and '>'
            // make sense here.
            static SimpleQuestion[] RightAndWrong(Func<Variables> vars, char sign) =>
                [Ask(vars(), sign, right: 1, wrong: 2), Ask(vars(), sign == '<' ? '>' : '<', right: 2, wrong: 1)];
            // Examples of the four sets: 3.73 < 32.3 (digits moved a place), 4.25 < 4.52 (tenths
            // and hundredths exchanged, the larger digit being a sum so that it stays larger),
            // 34.07 > 24.07 (ten less) and 125.6 > 12.58 (ten times as much against a few
            // hundredths more). In the first set x2 enters neither number, but it keeps them at
            // positions 4 and 5.
            return Variants(
                [.. RightAndWrong(() => [L(2, 10), L(6, 10), L(2, 10), L(1, 6), Is("@x0@+(@x1@/10)+(@x0@/100)"), Is("(@x0@*10)+@x3@+(@x0@/10)")], '<'),
                    .. RightAndWrong(() => [L(1, 10), L(1, 5), L(1, 5), Is("@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x3@/100)"), Is("@x0@+(@x3@/10)+(@x1@/100)")],
                        '<'),
                    .. RightAndWrong(() => [L(20, 60), Is("@x0@-10"), FullDecimal(1, 10, 2), FullDecimal(1, 10, 2), Is("@x0@+@x2@+@x3@"), Is("@x1@+@x2@+@x3@")],
                        '>'),
                    .. RightAndWrong(() => [L(10, 20), FullDecimal(1, 10, 1), FullDecimal(1, 7, 2),
                            FullDecimal(1, 4, 2), Is("(@x0@+@x1@+@x2@)*10"), Is("(@x0@+@x1@+@x2@+@x3@)")],
                        '>')]);
        },
        [4137, Order] = () => Variants(SortTable("q4137", 705, [4, 0, 2, 6]), SortTable("q4137", 705, [6, 0, 4, 2])),
        [4138, Order] = () => Variants(
            Sort("q4138", 679, Climbing(10..401, 1..51, 5), [0, 1, 2, 3, 4], items: [8, 4, 0, 2, 6]),
            Sort("q4138", 679, Climbing(10..401, 1..51, 5), [0, 1, 2, 3, 4], items: [6, 4, 2, 8, 0])),
        [4139, Order] = () => Variants(
            Sort("q4139", 680, Climbing(10..401, 1..91, 5), [4, 3, 2, 1, 0], items: [8, 4, 0, 2, 6]),
            Sort("q4139", 680, Climbing(10..401, 1..91, 5), [4, 3, 2, 1, 0], items: [6, 4, 2, 8, 0])),

        // Rounding decimals
        [4144, Choose, Write] = () => Variants(
            Rounded("q4144", Hundredths(1..4, 5..9, 1..9), 1874, "@x0@+1", "@x0@+@x1@+0.1", "@x0@+@x1@", "@x0@"),
            Rounded("q4144", Hundredths(1..3, 1..5, 1..9), 1874, "@x0@", "@x0@+@x1@", "@x0@+@x1@+0.1", "@x0@+1")),
        [4145, Either] = () => Variants(
            Simple("q4145", [L(1, 3), Decimal(5, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@"), Decimal(8, 10, 1), Decimal(5, 9, 2), Is("(@x0@-1)+@x4@+@x5@")],
                correct: Word("q4145_12"), wrong: [Word("q4145_11")], labels: ["##@x0@", "##@x3@", "##@x6@"]),
            Simple("q4145", [L(1, 3), Decimal(8, 10, 1), Decimal(5, 9, 2), Is("(@x0@-1)+@x1@+@x2@"), Decimal(5, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x4@+@x5@")],
                correct: Word("q4145_11"), wrong: [Word("q4145_12")], labels: ["##@x0@", "##@x3@", "##@x6@"])),
        [4146, Choose] = () =>
        {
            // Builds four lengths whose tenths grow from one to the next: x3 (C), x6 (B), x9 (D)
            // and x12 (A). The hundredths of C and B come from 1..5 and round down, those of D and
            // A from 5..9 and round up. For example, C 1.32, B 1.43, D 1.67 and A 1.76 round to
            // 1.3, 1.4, 1.7 and 1.8, so a rounded value points to one letter.
            SimpleQuestion Ask(string correct, string[] wrong, string label) => Simple("q4146", [L(1), Decimal(1, 6, 1), Decimal(1, 5, 2),
                    Is("@x0@+@x1@+@x2@"), Decimal(1, 2, 1), Decimal(1, 5, 2), Is("@x0@+(@x1@+@x4@)+@x5@"), Decimal(1, 3, 1), Decimal(5, 9, 2),
                    Is("@x0@+(@x1@+@x4@+@x7@)+@x8@"), Decimal(1, 2, 1), Decimal(5, 9, 2), Is("@x0@+(@x1@+@x4@+@x7@+@x10@)+@x11@")],
                correct, wrong,
                picture: 1860,
                labels: [Word("q4146_11"), Word("q4146_12"), "##A", "##@x12@ m", "##B", "##@x6@ m", "##C", "##@x3@ m", "##D", "##@x9@ m", label]);
            // The label is the rounded value to look for. For C and B it is just the ones and
            // tenths, while D and A need 0.1 more because they round up: 1.67 gives 1.6 + 0.1. The
            // letters are bound to the variables in Ask, so a change there must be matched in
            // these formulas.
            return Variants(
                Ask(correct: "##C", wrong: ["##B", "##A", "##D"], label: "#@x0@+@x1@#"),
                Ask(correct: "##B", wrong: ["##A", "##C", "##D"], label: "#@x0@+(@x1@+@x4@)#"),
                Ask(correct: "##D", wrong: ["##A", "##C", "##B"], label: "#@x0@+(@x1@+@x4@+@x7@)+0.1#"),
                Ask(correct: "##A", wrong: ["##D", "##C", "##B"], label: "#@x0@+(@x1@+@x4@+@x7@+@x10@)+0.1#"));
        },
        [4147, Fill] = () => Boxes("q4147", 710, Hundredths(1..9, 1..9, 1..9), answers: ["#@x0@#", "#@x0@+1#"], labels: ["##@x3@"]),
        [4148, Choose] = () => Variants(
            Rounded("q4148", Hundredths(1..9, 1..5, 1..9), 1743, "@x0@", "@x0@+1", "@x0@+@x1@", "@x0@+@x1@+0.1"),
            Rounded("q4148", Hundredths(1..9, 5..9, 1..9), 1743, "@x0@+1", "@x0@", "@x0@+@x1@", "@x0@+@x1@+0.1")),
        [4149, Choose, Write] = () =>
        {
            // The line runs from start to start + 2, and x0 is drawn from the same span, so that
            // x0 plus some tenths falls on it. With x0 = 3 and x1 = 0.2 the number is 3.2: the
            // answer is 3, and the wrong ones are 4, 2 and 3.3.
            static NumberLineSimpleQuestion Ask(int start, Range tenths, string correct, string wrong) => new(Template("q4149",
                [L(start, start + 2), FullDecimal(tenths.Start.Value, tenths.End.Value, 1), Is("@x0@+@x1@")], correct, [wrong, "#@x0@-1#", "#@x0@+@x1@+0.1#"],
                picture: 1743, labels: ["##@x2@"]), Line(start, start + 2, 0.1, "0,10,20", point: 2, decimals: true));
            // Few tenths leave the ones as they are, so x0 is right and x0 + 1 is the tempting
            // neighbour.
            static NumberLineSimpleQuestion Down(int start) => Ask(start, 1..5, "#@x0@#", "#@x0@+1#");
            // The same two formulas change places: 3.7 rounds to 4, and 3 becomes the wrong
            // neighbour. The range starts at 6, away from the halfway case.
            static NumberLineSimpleQuestion Up(int start) => Ask(start, 6..10, "#@x0@+1#", "#@x0@#");
            // Both directions are asked on both lines, 2 to 4 and 3 to 5, so neither the line nor
            // its start gives the direction away.
            return Variants(Down(3), Up(3), Up(2), Down(2));
        },
    };

    /// <summary>Tenths in a picture, named in words.</summary>
    static MultiQuestions Tenths(string text, int picture)
    {
        SimpleQuestion Of(int tenths) => Simple(text, [L(tenths), Is("#@x0@/10#"), Is("#(@x0@+1)/10#"), Is("#@x0@/100#")],
            correct: "##@w1@", wrong: ["##@w2@", "##@w3@", "##@w0@"], picture);
        // The digits are small enough for the wrong answer with one tenth more to stay below one:
        // for 3 it is 0.4.
        return Variants(Of(2), Of(1), Of(3));
    }

    /// <summary>Ones, tenths and hundredths, and their sum.</summary>
    static Variables Hundredths(Range ones, Range tenths, Range hundredths) => [L(ones.Start.Value, ones.End.Value),
        Decimal(tenths.Start.Value, tenths.End.Value, 1), Decimal(hundredths.Start.Value, hundredths.End.Value, 2), Is("@x0@+@x1@+@x2@")];

    /// <summary>Asks pupils to round a number made of <see cref="Hundredths"/>.</summary>
    static SimpleQuestion Rounded(string text, Variables vars, int picture, string correct, params string[] wrong) =>
        Simple(text, vars, $"#{correct}#", [.. wrong.Select(formula => $"#{formula}#")], picture, labels: ["##@x3@"]);

    // Numbers to compare are the variables 0, 2, 4 and so on.

    /// <summary>Each number lies between two bounds of its own, in hundredths.</summary>
    static Variables Apart(params int[] bounds) => [FullDecimal(bounds[0], bounds[1], 2),
        .. Enumerable.Range(1, bounds.Length - 2).SelectMany(i => new[] { FullDecimal(bounds[i], bounds[i + 1], 2), Is($"@x{2 * i - 1}@") })];
    /// <summary>
    /// Gives x0, x2, x4 and x6 in rising order, since each has its own stretch: 1.10 to 1.80, 1.80
    /// to 2.30, 2.30 to 2.70 and 2.70 to 3.50. The whole number is added at the end, as x7, so that
    /// it does not shift the positions used by the tables. Being a property with a body, it makes a
    /// new list at each use.
    /// </summary>
    static Variables FourApart => [.. Apart(110, 180, 230, 270, 350), L(200, 401)];
    /// <summary>Each number is so many hundredths greater than the one before it.</summary>
    static Variables Climbing(Range first, Range step, int numbers) => [FullDecimal(first.Start.Value, first.End.Value, 2),
        .. Enumerable.Range(1, numbers - 1).SelectMany(i => new[] { FullDecimal(step.Start.Value, step.End.Value, 2), Is($"@x{2 * i - 2}@+@x{2 * i - 1}@") })];
    /// <summary>Each number is greater than the first one.</summary>
    static Variables AboveFirst(int numbers) => [FullDecimal(1610, 2000, 2),
        .. Enumerable.Range(1, numbers - 1).SelectMany(i => new[] { FullDecimal(1, 91, 2), Is($"@x0@+@x{2 * i - 1}@") })];

    /// <summary>A table with two heads, and a name and a variable in each row.</summary>
    static string[] InTable(string words, int[] rows) => [Word($"{words}_11"), Word($"{words}_12"),
        .. rows.Index().SelectMany(row => new[] { Word($"{words}_{FirstName + row.Index}"), $"#@x{row.Item}@#" })];
    /// <summary>
    /// Words 11 and 12 are the table heads, so the names begin at 13 and a table of four rows uses
    /// 13 to 16. The lookup of words in question 4124 relies on the same number.
    /// </summary>
    const int FirstName = 13;
    /// <summary>
    /// The array rows serves both as the order of the table and as the items to sort, so the two
    /// agree. Climbing makes the numbers rise by 0.10 or more: 1.50 with steps of 0.20, 0.35 and
    /// 0.10 gives 1.50, 1.70, 2.05 and 2.15 in x0, x2, x4 and x6. The whole number lands at x7, as
    /// in FourApart. The text needs words ending in 11 to 16 for four rows.
    /// </summary>
    static AscendingAndDeAscendingQuestions SortTable(string text, int widget, int[] rows) =>
        Sort(text, widget, [.. Climbing(110..200, 10..71, 4), L(200, 401)], [0, 1, 2, 3], rows, labels: InTable(text, rows), picture: 1860);
    /// <summary>In whose row does this variable stand?</summary>
    static SimpleQuestion WhoseIs(string text, int variable, int[] rows)
    {
        // For rows 4, 2, 0, 6 and variable 0 the row is 2, so the answer is label 6. The variable
        // must be in rows; otherwise the index is -1 and the answer becomes label 0, a table head.
        var right = NameAt(Array.IndexOf(rows, variable));
        // Starts from all four rows in a fixed mixed order and drops the right one, which leaves
        // three wrong names. This needs a table of exactly four rows. The table words come from
        // q4122 whatever the text, so the questions that call this share their names.
        return Simple(text, FourApart, right, [.. new[] { 1, 3, 0, 2 }.Select(NameAt).Where(name => name != right)], picture: 1860, InTable("q4122", rows));
        // InTable puts two heads first and then a name and a number for each row, so names stand
        // at labels 2, 4, 6 and 8.
        static string NameAt(int row) => $"##@l{2 * row + 2}@";
    }

    /// <summary>A digit is missing on both sides of a sign: on the right the tenths, on the left the hundredths or the tenths.</summary>
    static SimpleQuestion HundredthsFirst(string text, char sign) =>
        MissingDigits(text, sign, "(@b0@/100)+@x0@", example: "##(@x1@*100)!(@x3@*10)", "##@x0@", "## ");
    /// <summary>
    /// The left number shows "0.", a box and its hundredths digit, which x1*100 turns from 0.04
    /// into 4. With x0 = 0.7, x1 = 0.04, x3 = 0.3 and x4 = 0.06 the pupil sees 0._4 &gt; 0._6, and
    /// the example 7 and 3 gives 0.74 &gt; 0.36.
    /// </summary>
    static SimpleQuestion TenthsFirst(string text, char sign) =>
        MissingDigits(text, sign, "(@b0@/10)+@x1@", example: "##@x0@*10!@x3@*10", "##0.", "#@x1@*100#");
    /// <summary>
    /// Lays out the right-hand number itself, with box 1 as the tenths and x4 as the known
    /// hundredths. The left-hand side comes from the caller in two forms that must describe the
    /// same number: a formula with box 0 for the condition, and two labels for the display.
    /// </summary>
    static SimpleQuestion MissingDigits(string text, char sign, string left, string example, params string[] shown)
    {
        // One tenths part from the upper half and one from the lower half, so that the example
        // answer has a clear difference in tenths, which a hundredths digit cannot overturn.
        var (many, few) = (FullDecimal(5, 10, 1), FullDecimal(1, 5, 1));
        // Gives the larger tenths to the side the sign favours, so the example fulfils the
        // condition: for '<' it can be 0.34 < 0.76. A sign other than '>' is treated as '<'.
        var (first, second) = sign == '>' ? (many, few) : (few, many);
        // The condition accepts other digits than the example, as long as the comparison holds.
        // The limits above -1 and below 10, with isInt, keep a box to one digit; without them 12
        // in a tenths box would count as 1.2 and could pass.
        return BoxesWhere(text, 706, boxes: 2, [first, FullDecimal(1, 9, 2), Is("@x0@+@x1@"), second, FullDecimal(1, 9, 2), Is("@x3@+@x4@")],
            condition: $"##({left}){sign}((@b1@/10)+@x4@)!@b0@isInt!@b1@isInt!@b0@>-1!@b1@>-1!@b0@<10!@b1@<10", example,
            [.. shown, $"##{sign}", "##0.", "#@x4@*100#"]);
    }
}
