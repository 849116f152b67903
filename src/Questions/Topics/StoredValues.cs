using System.Numerics;

namespace Vantoq.Questions.Topics;

/// <summary>
/// What is stored of an instance. A question names its values once, in their order: <c>stored.Number(ref hour).Numbers(x, 5).Letter()</c>; they are
/// then written, or read back. Further values in the row are ignored, such as the state, and what exams add.
/// </summary>
public sealed class StoredValues
{
    readonly Question question;
    readonly Queue<string>? read;
    public List<string> Texts { get; } = [];

    /// <summary>Collects the values that will be stored.</summary>
    public StoredValues(Question question) => this.question = question;

    /// <summary>Reads the values back from a stored row.</summary>
    public StoredValues(Question question, IEnumerable<string> stored)
        : this(question) => read = new(stored);

    public bool IsRead => read != null;
    string Next => read!.TryDequeue(out var value) ? value : throw new FormatException($"{question} needs more values than were stored.");

    public StoredValues Text(ref string text)
    {
        if (IsRead)
            text = Next;
        else
            Texts.Add(text);
        return this;
    }

    public StoredValues Number<T>(ref T number)
        where T : struct, INumber<T>
    {
        if (IsRead)
            number = Read<T>(Next);
        else
            Texts.Add(Written(number));
        return this;
    }

    /// <summary>A value that is worked out again when the question comes back. It is stored only for people who read the rows.</summary>
    public StoredValues Also(Phrase result)
    {
        if (IsRead)
            _ = Next;
        else
            Texts.Add($"{result}");
        return this;
    }

    /// <summary>A row of numbers. Without a length it ends where no number follows.</summary>
    public StoredValues Numbers<T>(List<T> row, int? count = null)
        where T : struct, INumber<T>
    {
        if (!IsRead)
        {
            Texts.AddRange(row.Select(Written));
            return this;
        }
        row.Clear();
        while (count != null ? row.Count < count : read!.TryPeek(out var next) && NumberText.TryRead(next, out _))
            row.Add(Read<T>(Next));
        return this;
    }

    /// <summary>A list of numbers with its length before it.</summary>
    public StoredValues Counted<T>(List<T> row)
        where T : struct, INumber<T>
    {
        var count = row.Count;
        return Number(ref count).Numbers(row, count);
    }

    public StoredValues CountedTexts(List<string> row)
    {
        var count = row.Count;
        Number(ref count);
        if (!IsRead)
        {
            Texts.AddRange(row);
            return this;
        }
        row.Clear();
        while (row.Count < count)
            row.Add(Next);
        return this;
    }

    /// <summary>Which three of the five wrong answers are offered.</summary>
    public StoredValues Picks() =>
        Number(ref question.rndFromChoicesMethod1).Number(ref question.rndFromChoicesMethod2).Number(ref question.rndFromChoicesMethod3);

    /// <summary>The letter of the screen layout.</summary>
    public StoredValues Letter() => Text(ref question.questionState);

    static string Written<T>(T number)
        where T : struct, INumber<T> => number is float single ? NumberText.Of(single) : NumberText.Of(double.CreateChecked(number));

    /// <summary>Refuses infinity and NaN: anybody can have sent the row, and calculations with such numbers may never end.</summary>
    static T Read<T>(string text)
        where T : struct, INumber<T> =>
        T.Parse(text, System.Globalization.NumberStyles.Float, NumberText.Culture) is var number && T.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number.");
}
