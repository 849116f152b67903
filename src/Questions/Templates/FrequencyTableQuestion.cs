namespace Vantoq.Questions;

/// <summary>
/// The pupil sorts data into a frequency table. The data are either numbers, which are counted by class interval, or things of a few kinds. The
/// things are named in the question's text or shown as pictures.
/// </summary>
public class FrequencyTableQuestion : Question
{
    /// <summary>
    /// The numbers of table rows and of data (number_of_elemant), the range of the data, and codes for their kind, which the constructors explain.
    /// </summary>
    public readonly int number_of_rows,
        number_of_elemant,
        max,
        min,
        Continuous_Discrete_data,
        whole_Decimal,
        TextOrImage = -1;

    /// <summary>The text keys of the question, of the heading above the row names, and of the heading above the numbers (repeatName).</summary>
    public readonly string qus,
        title_of_first_column,
        repeatName;
    public readonly string? Table_title;

    /// <summary>The names of the kinds of things. The list is empty if the data are numbers.</summary>
    public readonly List<string> Img = [];

    /// <summary>The right frequency of each table row, as text.</summary>
    public List<string> chr = [];

    /// <summary>The names of the table rows, and the names of all things to sort, in random order.</summary>
    public List<string> label = [],
        Images_name = [];

    /// <summary>The random data, separated by blanks: "12 7 15".</summary>
    public string numbers = "";

    FrequencyTableQuestion(
        int rowCount,
        string qus,
        string? title,
        string firstColumnTitle,
        List<string>? label,
        int elementCount,
        string repeatName,
        string questionState
    )
    {
        (number_of_rows, this.qus, Table_title, title_of_first_column, number_of_elemant) = (
            rowCount,
            qus,
            title,
            firstColumnTitle,
            elementCount
        );
        (this.repeatName, this.questionState) = (repeatName, questionState == "" ? "D" : questionState);
        (this.label, questionTextWithoutEdit, globalLabels) = ([.. label ?? []], qus, label);
        // look up all text keys now, because ReadyQuestions records lookups to find missing texts
        foreach (var key in new[] { qus, title, firstColumnTitle, repeatName }.Concat(this.label))
            if (key is { } term && term.Trim() != "")
                Terms.TryGet(term);
    }

    /// <summary>
    /// A question about numbers from min to max. Continuous_Discrete_data: 1 for continuous classes, 2 for discrete ones. whole_Decimal: 1 for
    /// integers.
    /// </summary>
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

    /// <summary>A question about things of several kinds. TextOrImage: 1 shows them as pictures, 0 names them in the question's text.</summary>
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

    // ---- drawing, storing and restoring an instance

    public override void getLimitations()
    {
        var counts = RandomSource.GenerateUntilValid(
            () => Enumerable.Range(0, number_of_rows).Select(_ => RandomSource.NextInteger(1, number_of_elemant / 2)).ToList(),
            counts => counts.Sum() == number_of_elemant,
            $"{this}"
        );
        List<int> rowOfEachItem = [.. counts.SelectMany((count, row) => Enumerable.Repeat(row, count))];
        RandomSource.Shuffle(rowOfEachItem);
        (chr, Images_name, numbers) = (counts.ConvertAll(count => NumberText.Format(count)), [], "");
        if (Img.Count > 0)
            Images_name = rowOfEachItem.ConvertAll(row => Img[row]);
        else
        {
            label =
            [
                .. Enumerable
                    .Range(0, number_of_rows)
                    .Select(ClassInterval)
                    .Select(interval => IsContinuous ? $"{interval.From} < h ≤ {interval.To}" : $"{interval.From} - {interval.To}"),
            ];
            numbers = string.Join(' ', rowOfEachItem.Select(row => NumberText.Format(DrawNumberIn(ClassInterval(row)))));
        }
    }

    bool IsContinuous => Continuous_Discrete_data == 1;

    (int From, int To) ClassInterval(int row)
    {
        var width = (max - min) / number_of_rows;
        var from = min + row * (IsContinuous ? width : width + 1);
        return (from, from + width);
    }

    /// <summary>
    /// Draws a number in a class interval. The lower bound of a continuous class is excluded, because it belongs to the class below.
    /// </summary>
    double DrawNumberIn((int From, int To) interval)
    {
        var stepsPerUnit = whole_Decimal == 1 ? 1 : 10;
        return RandomSource.NextInteger((IsContinuous ? interval.From + 1 : interval.From) * stepsPerUnit, interval.To * stepsPerUnit + 1)
            / (double)stepsPerUnit;
    }

    public override List<string> getValues() => [questionState, numbers, .. WithCount(chr), .. WithCount(label), .. WithCount(Images_name)];

    static IEnumerable<string> WithCount(List<string> list) => list.Prepend(NumberText.Format(list.Count));

    public override void setValues(string[] values)
    {
        var remainingValues = new Queue<string>(values);
        (questionState, numbers) = (remainingValues.Dequeue(), remainingValues.Dequeue());
        (chr, label, Images_name) = (ReadList(), ReadList(), ReadList());
        List<string> ReadList() =>
            [.. Enumerable.Range(0, int.Parse(remainingValues.Dequeue(), NumberText.Culture)).Select(_ => remainingValues.Dequeue())];
    }

    // ---- display and marking

    /// <summary>The right frequencies, one for each table row.</summary>
    public override IReadOnlyList<double> Values => chr.ConvertAll(count => double.Parse(count, NumberText.Culture));
    public override IEnumerable<string?> AdditionalContent => TextOrImage == 1 ? Images_name : [];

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
            // no-break spaces keep a name of two words on one line, or pupils would count it twice
            var names = TextOrImage == 0 ? Images_name.Select(name => DisplayOrder.WithNoBreakSpaces(Terms.Get(name))) : [];
            var numberList = string.Join(comma, numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            List<string> values =
            [
                NumberText.Format(number_of_elemant),
                numberList,
                NumberText.Format(number_of_rows),
                string.Join(comma, names),
            ];
            return Terms.Format(qus, values);
        }
    }

    // ---- the question's definition as text, for tools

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
