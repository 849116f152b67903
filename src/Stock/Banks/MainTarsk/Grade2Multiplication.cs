namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// In the number sentences, ! separates conditions that must hold together. With x0 = 4 in a
    /// times-2 entry, boxes 4, 2, 8 and 2, 4, 8 both pass, while 4, 4, 8 fails because b0 must
    /// differ from b1. The draw must therefore not equal the fixed factor, or no filling could
    /// pass; the times-3 entries draw 4 or 2, never 3. Equal groups use three values for three
    /// boxes: x0 = 5 gives 5, 2, 10. In the shading entries the first two lists stay out of the
    /// answer, which is x2 * x3, so 4 and 5 give 20.
    /// </summary>
    static readonly Section Grade2Multiplication = new()
    {
        // Equal groups
        [3691, Fill] = () => new ForkQuestions(Template("q3691", [L(2, 7)], "@x0@", ["2", "@x0@*2"], picture: 1676, widget: 545, boxes: 3)).InThisOrder(),
        [3695, Fill] = () => new ForkQuestions(Template("q3695", [L(2, 9)], "@x0@", ["2", "@x0@*2"], picture: 1677, widget: 545, boxes: 3)).InThisOrder(),
        [3697, Fill] = () => new ForkQuestions(Template("q3697", [L(2, 5)], "@x0@", ["5", "@x0@*5"], picture: 1678, widget: 545, boxes: 3)).InThisOrder(),
        [3716, Fill] = () => new ForkQuestions(Template("q3716", [L(2, 7)], "@x0@", ["3", "@x0@*3"], picture: 1681, widget: 545, boxes: 3)).InThisOrder(),

        // Rows and columns
        [2250, Shade] = () => ShadedPart("q2250", [L(10001), L(25), L(3, 6), L(2, 6)], correct: "#@x2@ * @x3@#"),
        [2251, Shade] = () => ShadedPart("q2251", [L(21), L(15), L(2, 4), L(2, 6)], correct: "#@x2@ * @x3@#", inRows: true),
        [2252, Shade] = () => ShadedPart("q2252", [L(22), L(10), L(2), L(2, 6)], correct: "#@x2@ * @x3@#", inRows: true),
        [3873, Shade] = () => ShadedPart("q3873", [L(10002, 10006), L(25), L(1, 6), L(4)], correct: "#@x2@ * @x3@#"),
        [3874, Shade] = () => ShadedPart("q3874", [L(10002, 10006), L(25), L(1, 6), L(3)], correct: "#@x2@ * @x3@#"),
        [3875, Shade] = () => ShadedPart("q3875", [L(10002, 10006), L(25), L(1, 6), L(5)], correct: "#@x2@ * @x3@#"),
        [3876, Shade] = () => ShadedPart("q3876", [L(10002, 10006), L(25), L(1, 6), L(2)], correct: "#@x2@ * @x3@#"),
        [3890, Shade] = () => ShadedPart("q3890", [L(10002, 10006), L(25), L(2, 6), L(2, 6)], correct: "#@x2@ * @x3@#"),

        // Multiplying by 2
        [3814, FillWhere] = () => new FormQuestions2(Template("q3814", OneOf([L(3, 9)]), "(@b0@=@x0@)or(@b0@=2)!(@b1@=@x0@)or(@b1@=2)!@b0@<>@b1@!@b2@=(@x0@*2)",
            ["@x0@!2!@x0@*2"], picture: 1711, widget: 568, boxes: 3)),
        [3817, FillWhere] = () => new FormQuestions2(Template("q3817", OneOf([L(3, 7)]), "(@b0@=@x0@)or(@b0@=2)!(@b1@=@x0@)or(@b1@=2)!@b0@<>@b1@!@b2@=(@x0@*2)",
            ["@x0@!2!@x0@*2"], picture: 1714, widget: 568, boxes: 3)),
        [3818, FillWhere] = () => new FormQuestions2(Template("q3818", OneOf([L(3, 10)]),
            "(@b0@=@x0@)or(@b0@=2)!(@b1@=@x0@)or(@b1@=2)!@b0@<>@b1@!@b2@=(@x0@*2)", ["@x0@!2!@x0@*2"],
            picture: 1715, widget: 568, boxes: 3)),
        [3819, FillWhere] = () => new FormQuestions(Template("q3819", [L(3, 9)], "(@b0@=@x0@)or(@b0@=2)!(@b1@=@x0@)or(@b1@=2)!@b0@<>@b1@!@b2@=(@x0@*2)",
            ["@x0@!2!@x0@*2"], picture: 1716, widget: 568, boxes: 3)),
        [3820, FillWhere] = () => new FormQuestions(Template("q3820", [L(3, 9)], "(@b0@=@x0@)or(@b0@=2)!(@b1@=@x0@)or(@b1@=2)!@b0@<>@b1@!@b2@=(@x0@*2)",
            ["@x0@!2!@x0@*2"], picture: 1717, widget: 568, boxes: 3)),

        // Multiplying by 5
        [3815, FillWhere] = () => new FormQuestions(Template("q3815", [L(2, 5)], "(@b0@=@x0@)or(@b0@=5)!(@b1@=@x0@)or(@b1@=5)!@b0@<>@b1@!@b2@=(@x0@*5)",
            ["@x0@!5!@x0@*5"], picture: 1712, widget: 568, boxes: 3)),
        [3864, FillWhere] = () => new FormQuestions(Template("q3864", [L(2, 5)], "(@b0@=@x0@)or(@b0@=5)!(@b1@=@x0@)or(@b1@=5)!@b0@<>@b1@!@b2@=(@x0@*5)",
            ["@x0@!5!@x0@*5"], picture: 1733, widget: 568, boxes: 3)),
        [3865, FillWhere] = () => new FormQuestions(Template("q3865", [L(2, 5)], "(@b0@=@x0@)or(@b0@=5)!(@b1@=@x0@)or(@b1@=5)!@b0@<>@b1@!@b2@=(@x0@*5)",
            ["@x0@!5!@x0@*5"], picture: 1734, widget: 568, boxes: 3)),

        // Multiplying by 3
        [3816, FillWhere] = () => new FormQuestions2(Template("q3816", OneOf([L(4)], [L(2)]),
            "(@b0@=@x0@)or(@b0@=3)!(@b1@=@x0@)or(@b1@=3)!@b0@<>@b1@!@b2@=(@x0@*3)", ["@x0@!3!@x0@*3"],
            picture: 1713, widget: 568, boxes: 3)),
        [3866, FillWhere] = () => new FormQuestions2(Template("q3866", OneOf([L(4)], [L(2)]),
            "(@b0@=@x0@)or(@b0@=3)!(@b1@=@x0@)or(@b1@=3)!@b0@<>@b1@!@b2@=(@x0@*3)", ["@x0@!3!@x0@*3"],
            picture: 1735, widget: 568, boxes: 3)),
        [3867, FillWhere] = () => new FormQuestions2(Template("q3867", OneOf([L(4)], [L(2)]),
            "(@b0@=@x0@)or(@b0@=3)!(@b1@=@x0@)or(@b1@=3)!@b0@<>@b1@!@b2@=(@x0@*3)", ["@x0@!3!@x0@*3"],
            picture: 1736, widget: 568, boxes: 3)),

        // Multiplying by 4
        [3868, FillWhere] = () => new FormQuestions(Template("q3868", [L(2, 4)], "(@b0@=@x0@)or(@b0@=4)!(@b1@=@x0@)or(@b1@=4)!@b0@<>@b1@!@b2@=(@x0@*4)",
            ["@x0@!4!@x0@*4"], picture: 1737, widget: 568, boxes: 3)),
        [3869, FillWhere] = () => new FormQuestions2(Template("q3869", OneOf([L(2, 4)], [L(5)]),
            "(@b0@=@x0@)or(@b0@=4)!(@b1@=@x0@)or(@b1@=4)!@b0@<>@b1@!@b2@=(@x0@*4)", ["@x0@!4!@x0@*4"],
            picture: 1738, widget: 568, boxes: 3)),
    };
}
