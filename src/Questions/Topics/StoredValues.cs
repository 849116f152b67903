using System.Numerics;

namespace Vantoq.Questions.Topics;

/// <summary>
/// Writes the values of a question's instance to a list of texts, or reads them from such a list. A question lists its values once for both:
/// <c>stored.Number(ref hour).Numbers(x, 5).ScreenLetter()</c>. Additional values at the end, such as the variant's number, are ignored.
/// </summary>
public sealed class StoredValues
{
    readonly Question question;
    readonly Queue<string>? unreadTexts;
    public List<string> Texts { get; } = [];

    /// <summary>Creates an object that collects the question's values in "Texts".</summary>
    public StoredValues(Question question) => this.question = question;

    /// <summary>Creates an object that restores the question's values from the stored texts.</summary>
    public StoredValues(Question question, IEnumerable<string> storedTexts)
        : this(question) => unreadTexts = new(storedTexts);

    public bool IsReading => unreadTexts != null;
    string NextText =>
        unreadTexts!.TryDequeue(out var value) ? value : throw new FormatException($"{question} needs more values than were stored.");

    /// <summary>Stores or restores a text.</summary>
    public StoredValues Text(ref string text)
    {
        if (IsReading)
            text = NextText;
        else
            Texts.Add(text);
        return this;
    }

    /// <summary>Stores or restores a number.</summary>
    public StoredValues Number<T>(ref T number)
        where T : struct, INumber<T>
    {
        if (IsReading)
            number = ParseNumber<T>(NextText);
        else
            Texts.Add(FormatNumber(number));
        return this;
    }

    /// <summary>Stores a value that is computed from others, for people who read the stored values. Restoring an instance skips this value.</summary>
    public StoredValues ComputedValue(FormattedText value)
    {
        if (IsReading)
            _ = NextText;
        else
            Texts.Add($"{value}");
        return this;
    }

    /// <summary>Stores or restores several numbers. Without a count, all numbers up to the next text are read.</summary>
    public StoredValues Numbers<T>(List<T> numbers, int? count = null)
        where T : struct, INumber<T>
    {
        if (!IsReading)
        {
            Texts.AddRange(numbers.Select(FormatNumber));
            return this;
        }
        numbers.Clear();
        while (count != null ? numbers.Count < count : unreadTexts!.TryPeek(out var next) && NumberText.TryParse(next, out _))
            numbers.Add(ParseNumber<T>(NextText));
        return this;
    }

    /// <summary>Stores or restores the count of a list and then its numbers.</summary>
    public StoredValues NumbersWithCount<T>(List<T> numbers)
        where T : struct, INumber<T>
    {
        var count = numbers.Count;
        return Number(ref count).Numbers(numbers, count);
    }

    /// <summary>Stores or restores the count of a list and then its texts.</summary>
    public StoredValues TextsWithCount(List<string> texts)
    {
        var count = texts.Count;
        Number(ref count);
        if (!IsReading)
        {
            Texts.AddRange(texts);
            return this;
        }
        texts.Clear();
        while (texts.Count < count)
            texts.Add(NextText);
        return this;
    }

    /// <summary>Stores or restores the indices of the three wrong answers that the instance offers.</summary>
    public StoredValues WrongAnswerIndices() =>
        Number(ref question.rndFromChoicesMethod1).Number(ref question.rndFromChoicesMethod2).Number(ref question.rndFromChoicesMethod3);

    /// <summary>Stores or restores the screen letter, which tells what the question shows (<see cref="Question.questionState"/>).</summary>
    public StoredValues ScreenLetter() => Text(ref question.questionState);

    static string FormatNumber<T>(T number)
        where T : struct, INumber<T> =>
        number is float single ? NumberText.Format(single) : NumberText.Format(double.CreateChecked(number));

    /// <summary>
    /// Parses a stored number. Throws for infinity and NaN, which any client can have sent, and with which calculations might never end.
    /// </summary>
    static T ParseNumber<T>(string text)
        where T : struct, INumber<T> =>
        T.Parse(text, System.Globalization.NumberStyles.Float, NumberText.Culture) is var number && T.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number.");
}
