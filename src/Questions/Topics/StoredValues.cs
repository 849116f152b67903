using System.Numerics;

namespace Vantoq.Questions.Topics;

/// <summary>
/// What is stored of an instance. A question names its values once, in their order: <c>stored.Number(ref hour).Numbers(x, 5).Letter()</c>;
/// they are then written, or read back. What stands behind them is left alone: stored rows go on with the state, those of exams with more.
/// </summary>
public sealed class StoredValues
{
    readonly Question question;
    readonly Queue<string>? read;
    public List<string> Texts { get; } = [];

    /// <summary>To be written.</summary>
    public StoredValues(Question question) => this.question = question;

    /// <summary>To be read back.</summary>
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

    /// <summary>Worked out anew when the question comes back, and stored only for those who read the rows.</summary>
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

    /// <summary>Their number stands before them.</summary>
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

    /// <summary>Anybody can have sent them, and who divides by what is no number comes to no end.</summary>
    static T Read<T>(string text)
        where T : struct, INumber<T> =>
        T.Parse(text, System.Globalization.NumberStyles.Float, NumberText.Culture) is var number && T.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number.");
}
