namespace Vantoq.Questions;

/// <summary>
/// Data to sort into a frequency table: numbers that fall into classes, or things of a few kinds, which the text names or
/// the table shows.
/// </summary>
public class FrequencyTableQuestion : Question
{
    public readonly int number_of_rows,
        number_of_elemant,
        max,
        min,
        Continuous_Discrete_data,
        whole_Decimal,
        TextOrImage = -1;
    public readonly string qus,
        title_of_first_column,
        repeatName;
    public readonly string? Table_title;

    /// <summary>One name for each kind of things; none for numbers.</summary>
    public readonly List<string> Img = [];

    /// <summary>How many belong to each row.</summary>
    public List<string> chr = [];
    public List<string> label = [],
        Images_name = [];

    /// <summary>The drawn numbers, with blanks between them.</summary>
    public string numbers = "";

    FrequencyTableQuestion(
        int rows,
        string qus,
        string? title,
        string firstColumn,
        List<string>? label,
        int elements,
        string repeatName,
        string questionState
    )
    {
        (number_of_rows, this.qus, Table_title, title_of_first_column, number_of_elemant) = (rows, qus, title, firstColumn, elements);
        (this.repeatName, this.questionState) = (repeatName, questionState == "" ? "D" : questionState);
        (this.label, questionTextWithoutEdit, globalLabels) = ([.. label ?? []], qus, label);
        // the table looks them up only when it is shown, but ReadyQuestions has to hear of them
        foreach (var key in new[] { qus, title, firstColumn, repeatName }.Concat(this.label))
            if (key is { } term && term.Trim() != "")
                Terms.TryGet(term);
    }

    /// <summary>Numbers between two bounds, in continuous classes (1) or discrete ones (2), whole (1) or with a decimal place.</summary>
    public FrequencyTableQuestion(
        int number_of_rows,
        string qus,
        string? Table_title,
        string title_of_first_column,
        List<string>? label,
        int max,
        int Continuous_Discrete_data,
        int min,
        int number_of_elemant,
        int whole_Decimal,
        string repeatName,
        string questionState
    )
        : this(number_of_rows, qus, Table_title, title_of_first_column, label, number_of_elemant, repeatName, questionState) =>
        (this.max, this.Continuous_Discrete_data, this.min, this.whole_Decimal) = (max, Continuous_Discrete_data, min, whole_Decimal);

    /// <summary>Things of some kinds, shown as pictures (1) or named in the text (0).</summary>
    public FrequencyTableQuestion(
        int number_of_rows,
        string qus,
        string? Table_title,
        string title_of_first_column,
        List<string> label,
        List<string> Img,
        int number_of_elemant,
        int TextOrImage,
        string repeatName,
        string questionState
    )
        : this(number_of_rows, qus, Table_title, title_of_first_column, label, number_of_elemant, repeatName, questionState) =>
        (this.Img, this.TextOrImage) = ([.. Img], TextOrImage);

    // ---- an instance: drawn, stored, restored

    public override void getLimitations()
    {
        var counts = Chance.Draw(
            () => Enumerable.Range(0, number_of_rows).Select(_ => Chance.Integer(1, number_of_elemant / 2)).ToList(),
            counts => counts.Sum() == number_of_elemant,
            $"{this}"
        );
        List<int> rows = [.. counts.SelectMany((count, row) => Enumerable.Repeat(row, count))];
        Chance.Shuffle(rows);
        (chr, Images_name, numbers) = (counts.ConvertAll(count => NumberText.Of(count)), [], "");
        if (Img.Count > 0)
            Images_name = rows.ConvertAll(row => Img[row]);
        else
        {
            label =
            [
                .. Enumerable
                    .Range(0, number_of_rows)
                    .Select(Class)
                    .Select(c => IsContinuous ? $"{c.From} < h ≤ {c.To}" : $"{c.From} - {c.To}"),
            ];
            numbers = string.Join(' ', rows.Select(row => NumberText.Of(NumberIn(Class(row)))));
        }
    }

    bool IsContinuous => Continuous_Discrete_data == 1;

    (int From, int To) Class(int row)
    {
        var width = (max - min) / number_of_rows;
        var from = min + row * (IsContinuous ? width : width + 1);
        return (from, from + width);
    }

    /// <summary>The lower bound of a continuous class belongs to the class below.</summary>
    double NumberIn((int From, int To) bounds)
    {
        var parts = whole_Decimal == 1 ? 1 : 10;
        return Chance.Integer((IsContinuous ? bounds.From + 1 : bounds.From) * parts, bounds.To * parts + 1) / (double)parts;
    }

    public override List<string> getValues() => [questionState, numbers, .. Counted(chr), .. Counted(label), .. Counted(Images_name)];

    static IEnumerable<string> Counted(List<string> list) => list.Prepend(NumberText.Of(list.Count));

    public override void setValues(string[] values)
    {
        var stored = new Queue<string>(values);
        (questionState, numbers) = (stored.Dequeue(), stored.Dequeue());
        (chr, label, Images_name) = (List(), List(), List());
        List<string> List() => [.. Enumerable.Range(0, int.Parse(stored.Dequeue(), NumberText.Culture)).Select(_ => stored.Dequeue())];
    }

    // ---- on the screen

    /// <summary>The frequencies, row by row.</summary>
    public override IReadOnlyList<double> Values => chr.ConvertAll(count => double.Parse(count, NumberText.Culture));
    public override IEnumerable<string?> AlsoShown => TextOrImage == 1 ? Images_name : [];

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        propertiesHolder[AnswerMethods.Tally] = new FrequencyTableProperties(
            Table_title ?? "",
            title_of_first_column,
            number_of_rows,
            label,
            TextOrImage == 1 ? Images_name : [],
            repeatName,
            questionState
        );
        base.fixAnswerWay(answerWay);
    }

    public override void prepareUI(SceneObject? textQuestion) => (answers, answerNum) = ([.. chr, .. chr], 2 * number_of_rows);

    public override void checkAnswer() => theCorrectAnswer = string.Join('!', answers);

    public override string ShownText
    {
        get
        {
            var comma = Language.IsArabic ? "، " : ", ";
            // a name of two words on two lines would be counted twice
            var names = TextOrImage == 0 ? Images_name.Select(name => DisplayOrder.Unbroken(Terms.Get(name))) : [];
            var listed = string.Join(comma, numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            List<string> values = [NumberText.Of(number_of_elemant), listed, NumberText.Of(number_of_rows), string.Join(comma, names)];
            return Terms.Filled(qus, values);
        }
    }

    // ---- the definition as text

    public override string getQuestionString(bool withTextAndImage) =>
        string.Join(
            '#',
            base.getQuestionString(withTextAndImage),
            number_of_rows,
            qus,
            Table_title,
            Table_title,
            OnOneLine(string.Concat(label.Select(row => $"({row})"))).Replace("\t", ""),
            title_of_first_column,
            min,
            max,
            number_of_elemant,
            Continuous_Discrete_data,
            whole_Decimal,
            TextOrImage
        );

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);
}
