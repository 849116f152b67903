namespace Vantoq.Questions;

public abstract partial class Question
{
    /// <summary>The question's number, such as "1930", or "1930_2" for its second variant. It identifies the question in error messages.</summary>
    public string Name { get; set; } = "";

    public override string ToString() => Name != "" ? $"Question {Name}" : $"{GetType().Name} \"{OnOneLine(questionTextWithoutEdit)}\"";

    /// <summary>Draws an instance's random values. If no valid values are found, the exception's message names the question.</summary>
    protected void DrawInstance(Action drawValues)
    {
        try
        {
            drawValues();
        }
        catch (NoValidValueException e)
        {
            throw new NoValidValueException($"{this}: {e.Message}");
        }
    }

    protected static string OnOneLine(string text) => text.Replace("\r", "").Replace("\n", "");

    /// <summary>Truncates a number's text to the given decimal places, without rounding.</summary>
    public virtual string TruncateToNDecimalPlaces(string number, int decimalPlaces) =>
        FormulaNotation.TruncateDecimals(number, decimalPlaces);

    /// <summary>Evaluates the expressions in "operations" and sorts them by their values, in ascending order.</summary>
    public void doOrdering()
    {
        if (ordering == 0)
            return;
        var ordered = operations
            .Select(
                (expression, index) =>
                {
                    doOperatorAndFillVars(expression, out var value);
                    return (Value: ignoreSign ? Math.Abs(value) : value, Place: index);
                }
            )
            .OrderBy(operation => operation.Value)
            .ToList();
        (orderedOperationsValues, orderedOperationsIndicis) = (
            [.. ordered.Select(operation => operation.Value)],
            [.. ordered.Select(operation => operation.Place)]
        );
    }

    /// <summary>
    /// Replaces picture placeholders ("@p0@") in the text by picture tags. A no-break space keeps each picture on the line of the word before it.
    /// </summary>
    public string setPicInQuestion(string text)
    {
        if (picName == "")
            return text;
        for (int i = 0; i < ImgName.Count; i++)
            text = text.Replace($" @p{i}@", $"\u00A0@p{i}@").Replace($"@p{i}@", $"<sprite name=\"{picName}/{ImgName[i]}\">");
        return text;
    }

    /// <summary>
    /// Replaces picture placeholders ("@p0@") by words, for lists and tools. The words for the picture "coin-5" have the text key "picture_coin-5".
    /// Placeholders of pictures without such a text are removed.
    /// </summary>
    public string ReplacePicturesByWords(string text)
    {
        for (int i = 0; i < ImgName.Count; i++)
            text =
                $"picture_{ImgName[i]}" is var key && Terms.IsTranslated(key)
                    ? text.Replace($"@p{i}@", Terms.Get(key))
                    : text.Replace($"@p{i}@ ", "");
        return text;
    }

    // ---- the question's definition as text, for tools

    /// <summary>Returns the question's definition as one line, so that two questions can be compared.</summary>
    public virtual string getQuestionString(bool withTextAndImage) =>
        OnOneLine(
            string.Concat(
                new[] { trueAnswer, answer0, answer1, answer2, answer3 }.Where(formula => formula != "").Select(formula => formula + "#")
            ) + answer4
        );

    public virtual string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    public virtual string getQuestionImageAndI2Text() => "";

    /// <summary>Describes the question under Arabic headings: its text, the range of each variable, the answers, and the picture.</summary>
    public virtual string getAIQuestion()
    {
        if (questionTextWithoutEdit == "")
            return "No TEXT";
        var choices = string.Join(" \n ", new[] { trueAnswer, answer0, answer1, answer2, answer3, answer4 }.Select(InsertLabelFormulas));
        var correctAnswerText = theCorrectAnswer == "" ? InsertLabelFormulas(trueAnswer) : theCorrectAnswer;
        return $"{InsertLabelFormulas(ReplacePicturesByWords(questionTextWithoutEdit))}{DescribeVariables(globalLimitations ?? [])}\n--- الخيارات: \n{choices} \n الخيار {correctAnswerText} هو الإجابة الصحيحة---\n :الوصف {getQusDiscription()}";
    }

    protected static string DescribeVariables(IEnumerable<Limitation> variables) =>
        "\n \n متغيرات السؤال: \n" + string.Concat(variables.Select((variable, i) => DescribeVariable(i, variable)));

    string InsertLabelFormulas(string text)
    {
        for (int i = 0; i < globalLabels?.Count; i++)
            text = text.Replace($"@l{i}@", "\n" + globalLabels[i]);
        return text;
    }

    static string DescribeVariable(int index, Limitation limitation) =>
        limitation switch
        {
            LimitationLabel formula => $"@x{index}@ ={formula.label.Replace("#", "")}\n",
            LimitationFixed { num: var number } => $"@x{index}@ : رقم ثابت = {NumberText.Format(number)}\n",
            { minFracCount: not 0 } or { maxFracCount: not 0 } =>
                $"@x{index}@ : رقم من {limitation.minInt} إلى {limitation.maxInt} مع تحريك خانة الكسر العشر بعدد خانات من {limitation.minFracCount} إلى {limitation.maxFracCount} \n",
            _ => $"@x{index}@ : رقم من {limitation.minInt} إلى {limitation.maxInt} ومن مضاعفات العدد {limitation.multiPlayer} \n",
        };

    /// <summary>Identifies the question on the screen, for messages to the support team.</summary>
    public static string Get_data() => IQuestionScreen.Current?.Reference ?? "";
}
