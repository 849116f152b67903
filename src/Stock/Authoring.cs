namespace Vantoq.Stock;

/// <summary>
/// Functions with which question banks define questions. A definition has the question's number and its answer methods (<see cref="AnswerMethods"/>):
/// <code>[1218, Choose, Write] = () => Simple("q1218", [L(100000, 400000), L(10000, 50000)], correct: "#@x0@ - @x1@#", wrong: [...]),</code>
/// Texts are given by their keys. In formulas, "@x0@" is the first variable and "@l0@" the first label; an expression between two # is computed.
/// </summary>
public static class Authoring
{
    // ---- variables

    /// <summary>A random integer that is a multiple of the step. The minimum is included, the maximum excluded.</summary>
    public static Limitation L(int minimum, int maximum, int step = 1) => new(minimum, maximum, multiPlayer: step);

    /// <summary>A random integer without the digit 0, except for the zeros of the step: with the step 10, 2340 is possible, but 2040 isn't.</summary>
    public static Limitation Filled(int minimum, int maximum, int step) => new LimitationFilled(minimum, maximum, step);

    /// <summary>A constant integer.</summary>
    public static Limitation L(int constant) => new(constant, constant);

    /// <summary>A random decimal. Its range is given without the decimal point: with two places, 125 is 1.25.</summary>
    public static Limitation Decimal(int minimum, int maximum, int places, int step = 1) => new(minimum, maximum, places, places, step);

    /// <summary>A random decimal with a random number of decimal places, between "from" and "upTo".</summary>
    public static Limitation Decimals(int minimum, int maximum, int upTo, int step = 1, int from = 0) =>
        new(minimum, maximum, from, upTo + 1, step, domin: true);

    /// <summary>A random decimal that doesn't end in 0.</summary>
    public static Limitation FullDecimal(int minimum, int maximum, int places, int step = 1) =>
        new LimitationDecimal(minimum, maximum, places, places, step, domin: false);

    /// <summary>A constant decimal.</summary>
    public static Limitation L(double constant) => new LimitationFixed(constant);

    public static Limitation Prime(int minimum, int maximum) => new LimitationPrime(minimum, maximum, 0, 0, 1, domin: false);

    /// <summary>A variable that a formula computes from the variables before it: "digit(@x0@ * @x1@, 100)" or "round(@x0@ / 8, 0.1)".</summary>
    public static Limitation Is(string formula) => new LimitationLabel(formula);

    /// <summary>
    /// Makes the tag "##Round(0.01)" in a variable's formula round halves away from zero. By default, halves are rounded to the even neighbour.
    /// </summary>
    public static Limitation RoundedUp(this Limitation formula)
    {
        formula.setRoundRule(MidpointRounding.AwayFromZero);
        return formula;
    }

    /// <summary>Alternative groups of variables. Each instance of the question uses one group.</summary>
    public static Variables OneOf(params Variables[] groups) => new(groups);

    /// <summary>Alternative rows of constant numbers. Each instance of the question uses one row.</summary>
    public static Variables OneOf(params double[][] rows) => new(rows.Select(row => Variables.Of([.. row.Select(L)])));

    /// <summary>
    /// Adds a counted noun to a variable, for the placeholder "@c0@". The noun has three forms: for 2, for 3 to 10 (also 103 to 110, and so on), and
    /// for all other numbers. If the number is 1 or 2, the noun replaces it, unless <paramref name="alwaysNumber"/> is set.
    /// </summary>
    public static Limitation Counted(this Limitation variable, string two, string few, string many, bool alwaysNumber = false)
    {
        variable.setCountableTexts(Term(two), Term(few), Term(many), alwaysNumber, "", "");
        return variable;
    }

    /// <summary>
    /// Adds a counted noun with two forms: for 3 to 10 (also 103 to 110, and so on), and for all other numbers. Suitable for variables above 2.
    /// </summary>
    public static Limitation Counted(this Limitation variable, string few, string many) => variable.Counted(many, few, many);

    /// <summary>Marks a variable that the question's text writes in words, with the placeholder "@J0@" or "@j0@".</summary>
    public static Limitation InWords(this Limitation variable)
    {
        variable.setWord(variable);
        return variable;
    }

    // ---- texts

    public static string Term(string key) => Terms.Get(key);

    /// <summary>A text as an answer or a label. The prefix "##" prevents its evaluation as a formula.</summary>
    public static string Word(string key) => "##" + Term(key);

    /// <summary>
    /// Several texts as answers or labels: <c>Words("q6551", "1 name1")</c> has the texts with the keys "q6551_1" and "q6551_name1".
    /// </summary>
    public static string[] Words(string keyPrefix, string keySuffixes) =>
        [.. keySuffixes.Split(' ').Select(name => Word($"{keyPrefix}_{name}"))];

    /// <summary>Formulas for the values of consecutive variables: <c>0..3</c> means the first three variables.</summary>
    public static string[] Values(Range variables) =>
        [.. Enumerable.Range(0, variables.End.Value).Skip(variables.Start.Value).Select(i => $"##@x{i}@")];

    public static string Yes => Word("yes");
    public static string No => Word("no");
    public static string Neither => Word("nothing");

    /// <summary>A formula for the digit of a number at a place value: 1000 for the thousands digit.</summary>
    public static string Digit(string number, int placeValue) => $"#(({number})%{placeValue * 10}-({number})%{placeValue})/{placeValue}#";

    /// <summary>A formula for the value of a digit: 300 for the hundreds digit of 1345.</summary>
    public static string Value(string number, int placeValue) => $"#({number})%{placeValue * 10}-({number})%{placeValue}#";

    /// <summary>Formulas for an arithmetic sequence, beginning with "start".</summary>
    public static string[] Steps(string start, int step, int count) =>
        [.. Enumerable.Range(0, count).Select(i => $"#{start}+({NumberText.Format(step * i)})#")];

    // ---- questions

    /// <summary>
    /// A question with one right answer, which is a number or a text. With a single wrong answer, pupils choose between two answers.
    /// </summary>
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
    /// The data of a template question, for question classes without their own function here:
    /// <c>new ColorImgSimpleQuestion(Template("q5633", vars, correct, wrong), 2)</c>.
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
        string[] wrongAnswers = hasChoices ? FillWrongAnswers(wrong) : wrong;
        string WrongAnswerAt(int i) =>
            i < wrongAnswers.Length ? wrongAnswers[i]
            : hasChoices ? ""
            : ".";
        return new(
            Term(text),
            vars.Count,
            boxes,
            [.. vars],
            correct,
            WrongAnswerAt(0),
            WrongAnswerAt(1),
            WrongAnswerAt(2),
            WrongAnswerAt(3),
            WrongAnswerAt(4),
            picture,
            picture > 0 ? 1 : 0,
            labels?.ToList(),
            repeatPicture,
            0,
            widget,
            stateLim: shades ? "@x0@" : ""
        )
        {
            LimitationGroups = vars.Groups,
            FractionLimitations = [.. fractions ?? []],
            Rules = [.. rules ?? []],
        };
    }

    /// <summary>Repeats a single wrong answer five times. Questions recognise by this that pupils choose between two answers.</summary>
    static string[] FillWrongAnswers(string[] wrong) => wrong.Length == 1 ? [.. Enumerable.Repeat(wrong[0], 5)] : wrong;

    /// <summary>
    /// Asks for several values at once. Each answer choice lists a word and a value for all of them. By default, there are three values, and the
    /// wrong choices assign them to the words in other orders.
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
        string ChoiceText(string[] values) => "##" + string.Join(comma, words.Zip(values, (word, value) => $"{Term(word)} {value}"));
        return Simple(text, vars, ChoiceText(values), [.. wrong.Select(ChoiceText)], picture, labels);
    }

    /// <summary>A question that asks for the comparison sign between two numbers.</summary>
    public static SimpleQuestion Compare(string text, Variables vars, string sign, int picture = 0, string[]? labels = null)
    {
        var otherSigns = new[] { "<", ">", "=" }.Where(other => other != sign).Select(other => "##" + other);
        return Simple(text, vars, "##" + sign, [.. otherSigns, Neither], picture, labels);
    }

    /// <summary>A question that asks whether a statement is correct or wrong.</summary>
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

    /// <summary>A question with a widget that has a box for each answer.</summary>
    public static SimpleQuestion Boxes(
        string text,
        int widget,
        Variables vars,
        string[] answers,
        string[]? labels = null,
        int picture = 0,
        bool repeatPicture = false
    ) => new(Template(text, vars, answers[0], answers[1..], picture, labels, repeatPicture, widget: widget, boxes: answers.Length));

    /// <summary>
    /// A question with answer boxes that accepts all answers for which a condition is true: "(@b0@/@b1@)=(@x0@/@x1@)". "example" is one right answer.
    /// </summary>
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

    /// <summary>A condition for three neighbouring boxes, the first with the given index: two numbers in either order, and their sum.</summary>
    public static string SumIn(int firstBoxIndex, string first, string second) =>
        $"(@b{firstBoxIndex}@={first})or(@b{firstBoxIndex}@={second})!(@b{firstBoxIndex + 1}@={first})or(@b{firstBoxIndex + 1}@={second})!@b{firstBoxIndex}@+@b{firstBoxIndex + 1}@={first}+{second}!@b{firstBoxIndex + 2}@={first}+{second}";

    /// <summary>
    /// Requires answers in the form of the right answer, such as lowest terms. Equal fractions in another form are wrong, and can be among the
    /// choices.
    /// </summary>
    public static T InThisForm<T>(this T question)
        where T : Question
    {
        foreach (var subQuestion in question.getMultiQuestionList() ?? [question])
            subQuestion.requiresExactForm = true;
        return question;
    }

    /// <summary>Requires a decimal as the answer. In other questions, 1/8 is accepted for 0.125.</summary>
    public static T AsDecimal<T>(this T question)
        where T : Question
    {
        foreach (var subQuestion in question.getMultiQuestionList() ?? [question])
            subQuestion.requiresDecimal = true;
        return question;
    }

    /// <summary>
    /// Requires the terms of a sum or the factors of a product in the order of the right answer. In other questions, pupils can swap them.
    /// </summary>
    public static T InThisOrder<T>(this T question)
        where T : Question
    {
        foreach (var subQuestion in question.getMultiQuestionList() ?? [question])
            subQuestion.requiresOrder = true;
        return question;
    }

    /// <summary>
    /// Treats empty answer boxes as 0 if another box is filled, for example for numbers of coins or minutes, or for the tens in 608 = 600 + 8. If
    /// pupils circle pictures, circling none is an answer, too. In other questions, an empty box is a missing answer.
    /// </summary>
    public static T WithEmptyForNone<T>(this T question)
        where T : Question
    {
        foreach (var subQuestion in question.getMultiQuestionList() ?? [question])
            subQuestion.treatsEmptyAsZero = true;
        return question;
    }

    /// <summary>
    /// The pupil shades parts of a picture. The right answer is the number of parts to shade. The first variable is the picture's number, the second
    /// one its number of parts. With inRows, "@x2@" rows must have "@x3@" shaded parts each, in the same columns; for pictures from 10000 on, in any
    /// columns.
    /// </summary>
    public static SimpleQuestion ShadedPart(string text, Variables vars, string correct, string[]? labels = null, bool inRows = false) =>
        // "##S" tells ShadingTask that the shaded parts must be in rows
        new(Template(text, vars, correct, inRows ? [".", ".", ".", ".", "##S"] : [], labels: labels, shades: true));

    /// <summary>
    /// The pupil fills the columns of a picture up to the given heights. The first variable is the picture's number. "above" is the number of a
    /// second picture.
    /// </summary>
    public static SimpleQuestion ShadedColumns(string text, Variables vars, string[] heights, string[]? labels = null, int above = 0) =>
        new(Template(text, vars, heights[0], heights[1..], above, labels, widget: 0, boxes: heights.Length, shades: true));

    /// <summary>
    /// Lets the answers of a chart question refer to values by rank: "max_0" is the name of the greatest value, "min_1" the name of the second
    /// smallest. Minus signs are ignored.
    /// </summary>
    public static T Ranked<T>(this T question, string[] values, string[] names)
        where T : Question
    {
        question.setOrderedOperations([.. values], names.Index().ToDictionary(), 1, ignoreSign: true);
        return question;
    }

    /// <summary>Shuffles the ranges of the variables at the given indices before each draw.</summary>
    public static T Shuffled<T>(this T question, params int[] variables)
        where T : SimpleQuestion
    {
        question.setScattering(new Scattering(question.variablesLimitations, variables));
        return question;
    }

    /// <summary>Shuffles the ranges of pairs of variables before each draw. A pair is given by two indices, such as "1 11".</summary>
    public static T ShuffledInPairs<T>(this T question, params string[] pairs)
        where T : SimpleQuestion
    {
        question.setScattering(new CouplesScattering(question.variablesLimitations, pairs));
        return question;
    }

    /// <summary>Adds settings for an answer method, such as the number line on which the pupil marks a point.</summary>
    public static T On<T>(this T question, int answerMethodId, AnswerProperties properties)
        where T : Question
    {
        question.setAnswerProperties(answerMethodId, properties);
        return question;
    }

    /// <summary>
    /// A number line for <see cref="On"/>. "labels" says which ticks have labels: "a" all, "e" those with even numbers, "o" those with odd numbers, or a
    /// list such as "2,5". "point" is the index of the variable with the number to mark. On a line of fractions, "to" is their denominator, and with
    /// "endLabel" the last label is one such as "1 = 4/4".
    /// </summary>
    public static NumberLineAnswerProperties Line(
        double from,
        double to,
        double step,
        string labels,
        int point = 1,
        bool decimals = false,
        bool fractions = false,
        bool endLabel = false
    ) => new((float)from, (float)to, (float)step, labels, endLabel, decimals, fractions, point, isRandomEnd: false);

    /// <summary>Several questions with the same question number. Each instance is one of them.</summary>
    public static MultiQuestions Variants(params Question[] questions) => new([.. questions]);

    /// <summary>
    /// Adds small pictures to the question's text, for pupils who are learning to read. "@p0@" is the placeholder of the first picture.
    /// </summary>
    public static T Pictured<T>(this T question, params string[] things)
        where T : Question
    {
        foreach (var subQuestion in question.getMultiQuestionList() ?? [question])
            subQuestion.picInQuestion([.. things], "things");
        return question;
    }

    /// <summary>Sets a description of the question's picture, for people who read questions as text.</summary>
    public static T About<T>(this T question, string description)
        where T : Question
    {
        question.setQusDiscription(description);
        return question;
    }

    // ---- charts

    /// <summary>An axis of a chart: the text key of its title, its first and last number, and the distance between two labelled numbers.</summary>
    public readonly record struct Axis(string Title, int From, int To, int Step = 1);

    /// <summary>The data of a graph with one line.</summary>
    public static List<List<string>> OneLine(Axis horizontal, Axis vertical, string title = "") =>
        CreateGraph("1", horizontal, vertical, title, "", "");

    /// <summary>The data of a graph with two lines and a legend. The first half of the points belongs to the first line.</summary>
    public static List<List<string>> TwoLines(
        Axis horizontal,
        Axis vertical,
        string firstLineKey,
        string secondLineKey,
        string title = ""
    ) => CreateGraph("2", horizontal, vertical, title, firstLineKey, secondLineKey);

    /// <summary>The data of a graph with lettered points and without lines.</summary>
    public static List<List<string>> LetteredPoints(Axis horizontal, Axis vertical) => CreateGraph("3", horizontal, vertical, "", "", "");

    static List<List<string>> CreateGraph(string kind, Axis horizontal, Axis vertical, params string[] titles) =>
        [
            [kind],
            [TitleText(horizontal.Title), TitleText(vertical.Title), .. titles.Select(TitleText)],
            ["10"],
            [.. new[] { horizontal, vertical }.Select(axis => NumberText.Format((axis.To - axis.From) / axis.Step))],
            [
                .. new[] { horizontal.From, horizontal.To - horizontal.From, vertical.From, vertical.To - vertical.From }.Select(
                    NumberText.Format
                ),
            ],
        ];

    static string TitleText(string key) => key == "" ? "" : Word(key);

    /// <summary>
    /// The data of a bar chart. Each group has one bar for each of the "sorts". "parts" is the number of divisions of the vertical axis.
    /// </summary>
    public static List<List<string>> Bars(
        string horizontalTitle,
        string verticalTitle,
        string[] groups,
        string[] sorts,
        int parts,
        string to,
        string from = "0",
        string title = "",
        bool withValues = false
    ) =>
        [
            [TitleText(horizontalTitle), TitleText(verticalTitle), TitleText(title)],
            [.. groups],
            [.. sorts],
            [NumberText.Format(groups.Length), NumberText.Format(parts)],
            [from, to],
            withValues ? ["1"] : [],
        ];

    /// <summary>The data of a pie chart: the names of its slices, the number of its colour scheme (1 to 6), and the unit after each value.</summary>
    public static List<List<string>> Slices(string[] names, int colours, string unit = "") =>
        [
            [.. names],
            [NumberText.Format(colours)],
            unit == "" ? [] : [unit],
        ];

    // ---- questions about sorting numbers

    public const bool Rising = true,
        Falling = false;

    /// <summary>
    /// The pupil sorts all variables. If the number of items is given, only the last variables are sorted, which must be greater than the others.
    /// </summary>
    public static AscendingAndDeAscendingQuestions Sort(string text, bool rising, int widget, Limitation[] vars, int items = 0)
    {
        var ranks = Enumerable.Range(0, vars.Length).Skip(items == 0 ? 0 : vars.Length - items).ToList();
        var labels = ranks.ConvertAll(i => $"#@x{i}@#");
        if (!rising)
            ranks.Reverse();
        string RankAt(int position) => position < ranks.Count ? ranks[position].ToString("00") : ".";
        return new AscendingAndDeAscendingQuestions(
            new(
                Term(text),
                vars.Length,
                ranks.Count,
                [.. vars],
                RankAt(0),
                RankAt(1),
                RankAt(2),
                RankAt(3),
                RankAt(4),
                RankAt(5),
                labels: labels,
                qusPrefabNum: widget
            )
        );
    }

    /// <summary>
    /// The pupil sorts some of the variables, whose indices are in <paramref name="items"/>. The items are shown as numbers, or with the given texts.
    /// <paramref name="ranks"/> is the right order: 0 is the smallest item.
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
        string[] rankTexts = [.. ranks.Select(rank => rank.ToString("00"))];
        return new(
            Template(text, vars, rankTexts[0], rankTexts[1..], picture, labels, widget: widget, boxes: rankTexts.Length),
            [.. items],
            words?.ToList()
        );
    }

    // ---- fractions

    /// <summary>A random fraction for the placeholder "@f0@". Each part is a number, a range (<c>1..4</c> means 1, 2 or 3) or a variable.</summary>
    public static List<Limitation> F(Part whole, Part numerator, Part denominator) =>
        [whole.Variable, numerator.Variable, denominator.Variable];

    /// <summary>The definition of a fraction's whole part, numerator or denominator.</summary>
    public readonly record struct Part(Limitation Variable)
    {
        public static implicit operator Part(int constant) => new(L(constant));

        public static implicit operator Part(Range range) => new(L(range.Start.Value, range.End.Value));

        public static implicit operator Part(Limitation variable) => new(variable);
    }

    /// <summary>
    /// A rule that one part of a fraction is greater than another one. A part is given as "0,2": the denominator (2) of the first fraction (0).
    /// </summary>
    public static Rules Greater(string greaterPart, string smallerPart) => new(greaterPart, smallerPart, Rules.VarRules.Greater);

    /// <summary>A rule that the second fraction can be subtracted from the first one without a negative result.</summary>
    public static Rules Differ => new(Rules.VarRules.Subtract);

    /// <summary>
    /// A question with random fractions. Answers are formulas with steps, separated by commas; "@r0@" is the result of the first step. With
    /// <paramref name="simplified"/>, random fractions are in lowest terms. With <paramref name="asTexts"/>, wrong answers may have the right value.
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
        var wrongAnswers = FillWrongAnswers(wrong);
        string WrongAnswerAt(int i) => i < wrongAnswers.Length ? wrongAnswers[i] : "";
        return new FractionQuestion(
            Term(text),
            vars?.Length ?? 0,
            1,
            [.. vars ?? []],
            [.. fractions],
            [.. rules ?? []],
            correct,
            WrongAnswerAt(0),
            WrongAnswerAt(1),
            WrongAnswerAt(2),
            WrongAnswerAt(3),
            WrongAnswerAt(4),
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

    /// <summary>
    /// A question about fractions and decimals that its picture or text shows as labels: <c>"#@f0@ show @f0@#"</c> is the first fraction, and
    /// <c>"#@f0@ fractodic @f0@#"</c> the same as a decimal. Wrong answers may have the right value.
    /// </summary>
    public static FractionQuestion2 ShownFractions(
        string text,
        string correct,
        string[] wrong,
        List<Limitation>[] fractions,
        int picture = 0,
        string[]? labels = null,
        int widget = -1,
        int boxes = 1
    ) =>
        new(Template(text, [], correct, wrong, picture, labels, widget: widget, boxes: boxes, fractions: fractions), limitDigits: true)
        {
            mustSimplify = true,
        };

    /// <summary>
    /// A question with random fractions, whose answers can be expressions with any number of operators: <c>"#(@f0@ + @f1@) / 2#"</c>.
    /// </summary>
    public static AngouriFractionQuestion AnyFraction(
        string text,
        List<Limitation>[] fractions,
        string correct,
        string[] wrong,
        int picture = 0
    ) => new(Template(text, [], correct, wrong, picture, fractions: fractions));

    // ---- tables of numbers or fractions

    /// <summary>Marks a table cell that the pupil fills in. The parameter is the right answer.</summary>
    public static string Box(string content) => BoxMarker + content;

    const char BoxMarker = '\u25A1';

    /// <summary>
    /// A question with a table of two or three columns and up to four rows. The pupil fills in cells marked with <see cref="Box"/>, or chooses an
    /// answer.
    /// </summary>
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
        const int maxBodyRows = 4,
            headerRowCount = 2;
        // the address of a cell is its row, counted from the title, and its column, such as "2,0"
        var cells = rows.SelectMany(
            (row, rowIndex) => row.Select((cell, columnIndex) => (cell, name: $"{rowIndex + headerRowCount},{columnIndex}"))
        );
        string[] boxes = [.. cells.Where(entry => entry.cell.StartsWith(BoxMarker)).Select(entry => entry.name)];
        string[] answers = boxes.Length > 0 ? boxes : [correct, .. wrong ?? []];
        string AnswerAt(int i) =>
            i < answers.Length ? answers[i]
            : boxes.Length > 0 ? "."
            : "";
        var body = Enumerable
            .Range(0, maxBodyRows)
            .Select(rowIndex => rows.ElementAtOrDefault(rowIndex)?.Select(cell => cell.TrimStart(BoxMarker)).ToList() ?? []);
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
                AnswerAt(0),
                AnswerAt(1),
                AnswerAt(2),
                AnswerAt(3),
                AnswerAt(4),
                AnswerAt(5)
            )
            {
                FractionLimitations = [.. fractions],
            },
            table,
            boxes.Length > 0
        )
        {
            FromRight = fromRight,
        };
    }
}
