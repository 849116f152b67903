namespace Vantoq.Questions;

public abstract partial class Question
{
    /// <summary>The question's number, for messages.</summary>
    public string Name { get; set; } = "";

    public override string ToString() => Name != "" ? $"Question {Name}" : $"{GetType().Name} \"{OnOneLine(questionTextWithoutEdit)}\"";

    /// <summary>Draws an instance. When nothing fits, the error names the question.</summary>
    protected void DrawInstance(Action draw)
    {
        try
        {
            draw();
        }
        catch (NothingFitsException e)
        {
            throw new NothingFitsException($"{this}: {e.Message}");
        }
    }

    protected static string OnOneLine(string text) => text.Replace("\r", "").Replace("\n", "");

    /// <summary>Cuts a number's text to so many decimal places, without rounding.</summary>
    public virtual string TruncateToNDecimalPlaces(string number, int decimalPlaces) => FormulaNotation.Cut(number, decimalPlaces);

    /// <summary>Puts the expressions in ascending order of their values.</summary>
    public void doOrdering()
    {
        if (ordering == 0)
            return;
        var ordered = operations
            .Select(
                (expression, place) =>
                {
                    doOperatorAndFillVars(expression, out var value);
                    return (Value: ignoreSign ? Math.Abs(value) : value, Place: place);
                }
            )
            .OrderBy(o => o.Value)
            .ToList();
        (orderedOperationsValues, orderedOperationsIndicis) = ([.. ordered.Select(o => o.Value)], [.. ordered.Select(o => o.Place)]);
    }

    /// <summary>Puts the question's pictures into its text. Each stays on the line of the word before it.</summary>
    public string setPicInQuestion(string text)
    {
        if (picName == "")
            return text;
        for (int i = 0; i < ImgName.Count; i++)
            text = text.Replace($" @p{i}@", $"\u00A0@p{i}@").Replace($"@p{i}@", $"<sprite name=\"{picName}/{ImgName[i]}\">");
        return text;
    }

    /// <summary>Puts words in place of the pictures, for lists and tools: "picture_coin-5" says what the coin is. Others only stand beside their word.</summary>
    public string PicturesInWords(string text)
    {
        for (int i = 0; i < ImgName.Count; i++)
            text =
                $"picture_{ImgName[i]}" is var word && Terms.IsWritten(word)
                    ? text.Replace($"@p{i}@", Terms.Get(word))
                    : text.Replace($"@p{i}@ ", "");
        return text;
    }

    // ---- the definition as text, for tools

    /// <summary>The definition as a text, by which two questions can be compared.</summary>
    public virtual string getQuestionString(bool withTextAndImage) =>
        OnOneLine(
            string.Concat(new[] { trueAnswer, answer0, answer1, answer2, answer3 }.Where(a => a != "").Select(a => a + "#")) + answer4
        );

    public virtual string getQuestionWithOutImageAndI2Text() => getQuestionString(false);

    public virtual string getQuestionImageAndI2Text() => "";

    /// <summary>The question in plain Arabic: its text, what each variable can be, and the answers.</summary>
    public virtual string getAIQuestion()
    {
        if (questionTextWithoutEdit == "")
            return "No TEXT";
        var choices = string.Join(" \n ", new[] { trueAnswer, answer0, answer1, answer2, answer3, answer4 }.Select(WithLabels));
        var correct = theCorrectAnswer == "" ? WithLabels(trueAnswer) : theCorrectAnswer;
        return $"{WithLabels(PicturesInWords(questionTextWithoutEdit))}{Described(globalLimitations ?? [])}\n--- الخيارات: \n{choices} \n الخيار {correct} هو الإجابة الصحيحة---\n :الوصف {getQusDiscription()}";
    }

    protected static string Described(IEnumerable<Limitation> variables) =>
        "\n \n متغيرات السؤال: \n" + string.Concat(variables.Select((variable, i) => Describe(i, variable)));

    string WithLabels(string text)
    {
        for (int i = 0; i < globalLabels?.Count; i++)
            text = text.Replace($"@l{i}@", "\n" + globalLabels[i]);
        return text;
    }

    static string Describe(int i, Limitation limitation) =>
        limitation switch
        {
            LimitationLabel formula => $"@x{i}@ ={formula.label.Replace("#", "")}\n",
            LimitationFixed { num: var number } => $"@x{i}@ : رقم ثابت = {NumberText.Of(number)}\n",
            { minFracCount: not 0 } or { maxFracCount: not 0 } =>
                $"@x{i}@ : رقم من {limitation.minInt} إلى {limitation.maxInt} مع تحريك خانة الكسر العشر بعدد خانات من {limitation.minFracCount} إلى {limitation.maxFracCount} \n",
            _ => $"@x{i}@ : رقم من {limitation.minInt} إلى {limitation.maxInt} ومن مضاعفات العدد {limitation.multiPlayer} \n",
        };

    /// <summary>What is on the screen, for a message to the support team.</summary>
    public static string Get_data() => IQuestionScreen.Current?.Reference ?? "";
}
