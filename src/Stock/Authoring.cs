namespace Vantoq.Stock;

/// <summary>
/// Functions with which banks define questions. Each question is listed under its number and the ways to answer it (<see cref="AnswerMethods"/>):
/// <code>[1218, Choose, Write] = () => Simple("q1218", [L(100000, 400000), L(10000, 50000)], correct: "#@x0@ - @x1@#", wrong: [...]),</code>
/// Texts are named by their keys. In formulas, "@x0@" is the first variable and "@l0@" the first label; what stands between two # is computed.
/// </summary>
public static class Authoring
{
    // ---- variables

    /// <summary>A whole number: the minimum included, the maximum excluded, multiples of the step only.</summary>
    public static Limitation L(int minimum, int maximum, int step = 1) => new(minimum, maximum, multiPlayer: step);

    /// <summary>A whole number without zeros, except those of the step: 2340 with the step 10, but not 2040. So no place is missing in its expanded form.</summary>
    public static Limitation Filled(int minimum, int maximum, int step) => new LimitationFilled(minimum, maximum, step);

    /// <summary>Always the same number.</summary>
    public static Limitation L(int constant) => new(constant, constant);

    /// <summary>Draws a whole number and sets the decimal point before its last places: with two places, 125 is 1.25.</summary>
    public static Limitation Decimal(int minimum, int maximum, int places, int step = 1) => new(minimum, maximum, places, places, step);

    /// <summary>A decimal whose number of places is drawn, too: from none up to the given one.</summary>
    public static Limitation Decimals(int minimum, int maximum, int upTo, int step = 1, int from = 0) =>
        new(minimum, maximum, from, upTo + 1, step, domin: true);

    /// <summary>A decimal that doesn't end in 0.</summary>
    public static Limitation FullDecimal(int minimum, int maximum, int places, int step = 1) =>
        new LimitationDecimal(minimum, maximum, places, places, step, domin: false);

    /// <summary>Always the same decimal.</summary>
    public static Limitation L(double constant) => new LimitationFixed(constant);

    public static Limitation Prime(int minimum, int maximum) => new LimitationPrime(minimum, maximum, 0, 0, 1, domin: false);

    /// <summary>Computed from the variables before it, with the functions that solutions use: "digit(@x0@ * @x1@, 100)", "round(@x0@ / 8, 0.1)".</summary>
    public static Limitation Is(string formula) => new LimitationLabel(formula);

    /// <summary>"##Round(0.01)" in this formula rounds halves away from zero, as the function "round" does, and not to the nearest even number.</summary>
    public static Limitation RoundedUp(this Limitation formula)
    {
        formula.setRoundRule(MidpointRounding.AwayFromZero);
        return formula;
    }

    /// <summary>Each time the question is drawn, it uses one of these groups of variables.</summary>
    public static Variables OneOf(params Variables[] groups) => new(groups);

    /// <summary>Each time the question is drawn, it uses one of these rows of numbers.</summary>
    public static Variables OneOf(params double[][] rows) => new(rows.Select(row => Variables.Of([.. row.Select(L)])));

    /// <summary>
    /// The noun "@c0@" in the form that belongs to the number: for 2, for 3 to 10, and for all others. For 1 and 2, the noun replaces the number unless
    /// <paramref name="alwaysNumber"/> is set.
    /// </summary>
    public static Limitation Counted(this Limitation variable, string two, string few, string many, bool alwaysNumber = false)
    {
        variable.setCountableTexts(Term(two), Term(few), Term(many), alwaysNumber, "", "");
        return variable;
    }

    /// <summary>For numbers above 2, after which the noun has only two forms.</summary>
    public static Limitation Counted(this Limitation variable, string few, string many) => variable.Counted(many, few, many);

    /// <summary>The text writes the number in words: "@J0@" or "@j0@".</summary>
    public static Limitation InWords(this Limitation variable)
    {
        variable.setWord(variable);
        return variable;
    }

    // ---- texts

    public static string Term(string key) => Terms.Get(key);

    /// <summary>A word as an answer or a label: nothing in it is computed.</summary>
    public static string Word(string key) => "##" + Term(key);

    /// <summary>Several words of a question: <c>Words("q6551", "1 2 name1")</c>.</summary>
    public static string[] Words(string question, string names) => [.. names.Split(' ').Select(name => Word($"{question}_{name}"))];

    /// <summary>The values of the variables in a row: <c>0..3</c> stands for the first three.</summary>
    public static string[] Values(Range variables) =>
        [.. Enumerable.Range(0, variables.End.Value).Skip(variables.Start.Value).Select(i => $"##@x{i}@")];

    public static string Yes => Word("yes");
    public static string No => Word("no");
    public static string Neither => Word("nothing");

    /// <summary>The digit of a number at a place: 1000 for its thousands.</summary>
    public static string Digit(string number, int place) => $"#(({number})%{place * 10}-({number})%{place})/{place}#";

    /// <summary>The value of the digit at a place: 300 for the hundreds of 1345.</summary>
    public static string Value(string number, int place) => $"#({number})%{place * 10}-({number})%{place}#";

    /// <summary>A number and those that follow it at equal steps.</summary>
    public static string[] Steps(string start, int step, int count) =>
        [.. Enumerable.Range(0, count).Select(i => $"#{start}+({NumberText.Of(step * i)})#")];

    // ---- questions

    /// <summary>A question with one answer, a number or a word. With a single wrong answer, pupils choose between two.</summary>
    public static SimpleQuestion Simple(
        string text,
        Variables vars,
        string correct,
        string[] wrong,
        int picture = 0,
        string[]? labels = null,
        bool repeatPicture = false
    ) => new(Template(text, vars, correct, wrong, picture, labels, repeatPicture));

    /// <summary>
    /// The data of a question, for kinds that have no function here: <c>new ColorImgSimpleQuestion(Template("q5633", vars, correct, wrong), 2)</c>.
    /// </summary>
    public static Template Template(
        string text,
        Variables vars,
        string correct,
        string[] wrong,
        int picture = 0,
        string[]? labels = null,
        bool repeatPicture = false,
        int widget = -1,
        int boxes = 1,
        bool shades = false,
        List<Limitation>[]? fractions = null,
        Rules[]? rules = null
    )
    {
        var hasChoices = widget < 0 && wrong.Length > 0;
        string[] others = hasChoices ? Wrongs(wrong) : wrong;
        string Wrong(int i) =>
            i < others.Length ? others[i]
            : hasChoices ? ""
            : ".";
        return new(
            Term(text),
            vars.Count,
            boxes,
            [.. vars],
            correct,
            Wrong(0),
            Wrong(1),
            Wrong(2),
            Wrong(3),
            Wrong(4),
            picture,
            picture > 0 ? 1 : 0,
            labels?.ToList(),
            repeatPicture,
            0,
            widget,
            stateLim: shades ? "@x0@" : ""
        )
        {
            Groups = vars.Groups,
            Fractions = [.. fractions ?? []],
            Rules = [.. rules ?? []],
        };
    }

    /// <summary>A single wrong answer fills all five places, which makes a choice between two.</summary>
    static string[] Wrongs(string[] wrong) => wrong.Length == 1 ? [.. Enumerable.Repeat(wrong[0], 5)] : wrong;

    /// <summary>
    /// Asks for several values at once: each choice lists them all, each with its word. By default, the wrong choices are three values with their words
    /// mixed up.
    /// </summary>
    public static SimpleQuestion Each(
        string text,
        Variables vars,
        string[] words,
        string[] values,
        string[][]? wrong = null,
        int picture = 0,
        string[]? labels = null
    )
    {
        wrong ??=
        [
            [values[0], values[2], values[1]],
            [values[1], values[0], values[2]],
            [values[1], values[2], values[0]],
            [values[2], values[0], values[1]],
            [values[2], values[1], values[0]],
        ];
        var comma = Language.IsArabic ? "، " : ", ";
        string Choice(string[] values) => "##" + string.Join(comma, words.Zip(values, (word, value) => $"{Term(word)} {value}"));
        return Simple(text, vars, Choice(values), [.. wrong.Select(Choice)], picture, labels);
    }

    /// <summary>Which sign belongs between two numbers?</summary>
    public static SimpleQuestion Compare(string text, Variables vars, string sign, int picture = 0, string[]? labels = null)
    {
        var others = new[] { "<", ">", "=" }.Where(other => other != sign).Select(other => "##" + other);
        return Simple(text, vars, "##" + sign, [.. others, Neither], picture, labels);
    }

    /// <summary>Is what the screen says correct or wrong?</summary>
    public static SimpleQuestion IsTrue(
        string text,
        Variables vars,
        bool answer,
        int picture = 0,
        string[]? labels = null,
        bool repeatPicture = false
    )
    {
        var (correct, wrong) = (Word("correct"), Word("wrong"));
        return Simple(text, vars, answer ? correct : wrong, [answer ? wrong : correct], picture, labels, repeatPicture);
    }

    /// <summary>A widget with a box for each answer.</summary>
    public static SimpleQuestion Boxes(
        string text,
        int widget,
        Variables vars,
        string[] answers,
        string[]? labels = null,
        int picture = 0,
        bool repeatPicture = false
    ) => new(Template(text, vars, answers[0], answers[1..], picture, labels, repeatPicture, widget: widget, boxes: answers.Length));

    /// <summary>Boxes that take every answer for which a condition holds: "(@b0@/@b1@)=(@x0@/@x1@)". The example is one such answer.</summary>
    public static SimpleQuestion BoxesWhere(
        string text,
        int widget,
        int boxes,
        Variables vars,
        string condition,
        string example,
        string[]? labels = null,
        int picture = 0
    ) => new(Template(text, vars, condition, [example], picture, labels, widget: widget, boxes: boxes));

    /// <summary>A condition for three boxes, beginning with the given one: two numbers in either order, and their sum.</summary>
    public static string SumIn(int box, string one, string other) =>
        $"(@b{box}@={one})or(@b{box}@={other})!(@b{box + 1}@={one})or(@b{box + 1}@={other})!@b{box}@+@b{box + 1}@={one}+{other}!@b{box + 2}@={one}+{other}";

    /// <summary>For texts that ask for lowest terms or a certain denominator: equal fractions in another form are wrong, and can be among the choices.</summary>
    public static T InThisForm<T>(this T question)
        where T : Question
    {
        foreach (var each in question.getMultiQuestionList() ?? [question])
            each.formCounts = true;
        return question;
    }

    /// <summary>For texts that ask for a decimal. In other questions, 1/8 is as right as 0.125.</summary>
    public static T AsDecimal<T>(this T question)
        where T : Question
    {
        foreach (var each in question.getMultiQuestionList() ?? [question])
            each.asDecimal = true;
        return question;
    }

    /// <summary>For texts that ask for an order, as in "Swap the two numbers". In other questions, the numbers of a sum or a product can be swapped.</summary>
    public static T InThisOrder<T>(this T question)
        where T : Question
    {
        foreach (var each in question.getMultiQuestionList() ?? [question])
            each.orderCounts = true;
        return question;
    }

    /// <summary>
    /// What stays empty means 0: for coins, hours and minutes, for the tens in 608 = 600 + 8, or for pictures to circle if the text doesn't say how many.
    /// In other questions, it means that an answer is missing.
    /// </summary>
    public static T WithEmptyForNone<T>(this T question)
        where T : Question
    {
        foreach (var each in question.getMultiQuestionList() ?? [question])
            each.emptyIsNone = true;
        return question;
    }

    /// <summary>
    /// Parts of a picture are to be shaded, and the correct answer says how many. The first variable is the picture's number, the second one says how many
    /// parts it has. In rows, each of "@x2@" rows has "@x3@" of them, exactly below one another; in pictures from 10000 on they lie anywhere in their rows.
    /// </summary>
    public static SimpleQuestion ShadedPart(string text, Variables vars, string correct, string[]? labels = null, bool inRows = false) =>
        new(Template(text, vars, correct, inRows ? [".", ".", ".", ".", "##S"] : [], labels: labels, shades: true)); // "##S" tells ShadingTask that the parts lie in rows

    /// <summary>The columns of a picture are to be filled, each up to its height. The first variable is the picture's number. Another picture may stand above them.</summary>
    public static SimpleQuestion ShadedColumns(string text, Variables vars, string[] heights, string[]? labels = null, int above = 0) =>
        new(Template(text, vars, heights[0], heights[1..], above, labels, widget: 0, boxes: heights.Length, shades: true));

    /// <summary>Answers name values by their rank: "max_0" is the name of the greatest, "min_1" that of the second least.</summary>
    public static T Ranked<T>(this T question, string[] values, string[] names)
        where T : Question
    {
        question.setOrderedOperations([.. values], names.Index().ToDictionary(), 1, ignoreSign: true);
        return question;
    }

    /// <summary>Shuffles these variables before each draw.</summary>
    public static T Shuffled<T>(this T question, params int[] variables)
        where T : SimpleQuestion
    {
        question.setScattering(new Scattering(question.variablesLimitations, variables));
        return question;
    }

    /// <summary>Shuffles these pairs of variables, such as "1 11" and "3 13", before each draw.</summary>
    public static T ShuffledInPairs<T>(this T question, params string[] pairs)
        where T : SimpleQuestion
    {
        question.setScattering(new CouplesScattering(question.variablesLimitations, pairs));
        return question;
    }

    /// <summary>Settings of a way to answer, such as the number line on which a point is marked, or the axes on which a shape is moved.</summary>
    public static T On<T>(this T question, int way, AnswerProperties properties)
        where T : Question
    {
        question.setAnswerProperties(way, properties);
        return question;
    }

    /// <summary>Several questions under one number. Each time, one of them is asked.</summary>
    public static MultiQuestions Variants(params Question[] questions) => new([.. questions]);

    /// <summary>Small pictures of things in the text, for those who are learning to read: "@p0@" is the first one.</summary>
    public static T Pictured<T>(this T question, params string[] things)
        where T : Question
    {
        foreach (var each in question.getMultiQuestionList() ?? [question])
            each.picInQuestion([.. things], "things");
        return question;
    }

    /// <summary>A description of what the screen shows, for people who read the questions as text.</summary>
    public static T About<T>(this T question, string description)
        where T : Question
    {
        question.setQusDiscription(description);
        return question;
    }

    // ---- charts

    /// <summary>An axis: the key of its title, its first and its last number, and how far one number is from the next.</summary>
    public readonly record struct Axis(string Title, int From, int To, int Step = 1);

    /// <summary>The points lie on a line.</summary>
    public static List<List<string>> OneLine(Axis across, Axis up, string title = "") => Graph("1", across, up, title, "", "");

    /// <summary>The first half of the points lies on one line, the second on another. A legend has their names.</summary>
    public static List<List<string>> TwoLines(Axis across, Axis up, string first, string second, string title = "") =>
        Graph("2", across, up, title, first, second);

    /// <summary>The points have letters, and no line.</summary>
    public static List<List<string>> LetteredPoints(Axis across, Axis up) => Graph("3", across, up, "", "", "");

    static List<List<string>> Graph(string kind, Axis across, Axis up, params string[] titles) =>
        [
            [kind],
            [Title(across.Title), Title(up.Title), .. titles.Select(Title)],
            ["10"],
            [.. new[] { across, up }.Select(axis => NumberText.Of((axis.To - axis.From) / axis.Step))],
            [.. new[] { across.From, across.To - across.From, up.From, up.To - up.From }.Select(NumberText.Of)],
        ];

    static string Title(string key) => key == "" ? "" : Word(key);

    /// <summary>A chart with groups of bars, one bar for each sort. The vertical axis has the given number of parts, between two numbers or formulas.</summary>
    public static List<List<string>> Bars(
        string across,
        string up,
        string[] groups,
        string[] sorts,
        int parts,
        string to,
        string from = "0",
        string title = "",
        bool withValues = false
    ) =>
        [
            [Title(across), Title(up), Title(title)],
            [.. groups],
            [.. sorts],
            [NumberText.Of(groups.Length), NumberText.Of(parts)],
            [from, to],
            withValues ? ["1"] : [],
        ];

    /// <summary>A pie chart: the names of its slices, the number of one of six colour schemes, and the unit behind each value.</summary>
    public static List<List<string>> Slices(string[] names, int colours, string unit = "") =>
        [
            [.. names],
            [NumberText.Of(colours)],
            unit == "" ? [] : [unit],
        ];

    // ---- putting numbers in order

    public const bool Rising = true,
        Falling = false;

    /// <summary>Pupils put all variables in order, or only the last ones if a number of items is given.</summary>
    public static AscendingAndDeAscendingQuestions Sort(string text, bool rising, int widget, Limitation[] vars, int items = 0)
    {
        var ranks = Enumerable.Range(0, vars.Length).Skip(items == 0 ? 0 : vars.Length - items).ToList();
        var labels = ranks.ConvertAll(i => $"#@x{i}@#");
        if (!rising)
            ranks.Reverse();
        string Rank(int place) => place < ranks.Count ? ranks[place].ToString("00") : ".";
        return new AscendingAndDeAscendingQuestions(
            new(
                Term(text),
                vars.Length,
                ranks.Count,
                [.. vars],
                Rank(0),
                Rank(1),
                Rank(2),
                Rank(3),
                Rank(4),
                Rank(5),
                labels: labels,
                qusPrefabNum: widget
            )
        );
    }

    /// <summary>
    /// Pupils put some of the variables in order. They are first shown in the order of <paramref name="items"/>, as words or as numbers.
    /// The ranks say which belongs at each place: 0 is the smallest.
    /// </summary>
    public static AscendingAndDeAscendingQuestions Sort(
        string text,
        int widget,
        Variables vars,
        int[] ranks,
        int[] items,
        string[]? words = null,
        string[]? labels = null,
        int picture = 0
    )
    {
        string[] key = [.. ranks.Select(rank => rank.ToString("00"))];
        return new(Template(text, vars, key[0], key[1..], picture, labels, widget: widget, boxes: key.Length), [.. items], words?.ToList());
    }

    // ---- fractions

    /// <summary>A fraction "@f0@": its whole part, numerator and denominator, each a number, a range (<c>1..4</c> draws 1, 2 or 3) or a variable.</summary>
    public static List<Limitation> F(Part whole, Part numerator, Part denominator) =>
        [whole.Variable, numerator.Variable, denominator.Variable];

    public readonly record struct Part(Limitation Variable)
    {
        public static implicit operator Part(int constant) => new(L(constant));

        public static implicit operator Part(Range range) => new(L(range.Start.Value, range.End.Value));

        public static implicit operator Part(Limitation variable) => new(variable);
    }

    /// <summary>One part of a fraction is greater than another: "0,2" names the denominator of the first fraction.</summary>
    public static Rules Greater(string index, string other) => new(index, other, Rules.VarRules.Greater);

    /// <summary>The difference of the first two fractions is a proper fraction, and not below 0.</summary>
    public static Rules Differ => new(Rules.VarRules.Subtract);

    /// <summary>
    /// Answers are fraction formulas: steps between commas, "@r0@" being the result of the first. If <paramref name="simplified"/>, drawn fractions are
    /// shown in lowest terms. If <paramref name="asTexts"/>, wrong answers may equal the right one in another form.
    /// </summary>
    public static FractionQuestion Fraction(
        string text,
        List<Limitation>[] fractions,
        string correct,
        string[] wrong,
        int picture = 0,
        string[]? labels = null,
        Rules[]? rules = null,
        bool simplified = false,
        bool asTexts = false,
        Limitation[]? vars = null
    )
    {
        var others = Wrongs(wrong);
        string Wrong(int i) => i < others.Length ? others[i] : "";
        return new FractionQuestion(
            Term(text),
            vars?.Length ?? 0,
            1,
            [.. vars ?? []],
            [.. fractions],
            [.. rules ?? []],
            correct,
            Wrong(0),
            Wrong(1),
            Wrong(2),
            Wrong(3),
            Wrong(4),
            picture,
            picture > 0 ? 1 : 0,
            labels?.ToList()
        )
        {
            mustSimplifyQusNumbers = simplified,
            mustSimplify = asTexts,
            ignoreDomIfOne = true,
        };
    }

    /// <summary>Answers are expressions of any length with fractions: <c>"#(@f0@ + @f1@) / 2#"</c>.</summary>
    public static AngouriFractionQuestion AnyFraction(
        string text,
        List<Limitation>[] fractions,
        string correct,
        string[] wrong,
        int picture = 0
    ) => new(Template(text, [], correct, wrong, picture, fractions: fractions));

    // ---- tables of numbers or fractions

    /// <summary>A cell that the pupil fills in.</summary>
    public static string Box(string content) => BoxMark + content;

    const char BoxMark = '\u25A1';

    /// <summary>Two or three columns and up to four rows. Either cells are marked with <see cref="Box"/>, or the answers are given.</summary>
    public static TableFractionQuestion Table(
        string text,
        List<Limitation>[] fractions,
        string[] heads,
        string[][] rows,
        string correct = "",
        string[]? wrong = null,
        string title = "",
        Limitation[]? vars = null,
        bool fromRight = false
    )
    {
        const int bodyRows = 4,
            rowsAbove = 2;
        // a box is named by its row, counted from the title, and its column
        var cells = rows.SelectMany((row, r) => row.Select((cell, c) => (cell, name: $"{r + rowsAbove},{c}")));
        string[] boxes = [.. cells.Where(c => c.cell.StartsWith(BoxMark)).Select(c => c.name)];
        string[] answers = boxes.Length > 0 ? boxes : [correct, .. wrong ?? []];
        string Answer(int i) =>
            i < answers.Length ? answers[i]
            : boxes.Length > 0 ? "."
            : "";
        var body = Enumerable
            .Range(0, bodyRows)
            .Select(r => rows.ElementAtOrDefault(r)?.Select(cell => cell.TrimStart(BoxMark)).ToList() ?? []);
        List<List<string>> table =
        [
            [title],
            [.. heads],
            .. body,
        ];
        return new TableFractionQuestion(
            new(
                Term(text),
                vars?.Length ?? 0,
                Math.Max(1, boxes.Length),
                [.. vars ?? []],
                Answer(0),
                Answer(1),
                Answer(2),
                Answer(3),
                Answer(4),
                Answer(5)
            )
            {
                Fractions = [.. fractions],
            },
            table,
            boxes.Length > 0
        )
        {
            FromRight = fromRight,
        };
    }
}
