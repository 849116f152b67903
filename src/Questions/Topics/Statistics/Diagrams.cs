namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks about a picture graph with four rows. The parameter "question" chooses what to ask for: the row with the most or the fewest things (1), the
/// row with a given number (2), the difference of two rows (3), the sum of all rows (4) or of two rows (5), the row with a given number more or less
/// than another row (6), the number in one row (7), or the numbers in all rows (8), also after three rows have grown (9).
/// </summary>
public sealed class Diagrams(
    string qus_nember,
    int pic_number,
    int first_obj,
    Limitation xlim,
    List<string> label,
    int question,
    string table_name,
    bool color
) : TopicQuestion
{
    /// <summary>The keys of the texts that name the rows.</summary>
    readonly List<string> names = [];

    /// <summary>The question's random choices: the indices of rows, whether it asks for more (1) or fewer (2), and by how much rows grow.</summary>
    List<int> choices = [];

    bool IsTypedInRows => question >= 8;

    /// <summary>The largest number of pictures in a row. Some wrong answers are the total of full rows.</summary>
    const int MaxPicturesPerRow = 9;

    protected override void DrawValues()
    {
        x = DrawUntil(() => DrawMany(4, () => xlim.getNo(null)), counts => counts.Distinct().Count() == 4);
        names.Clear();
        names.AddRange(DrawDistinctIntegers(4, 0, 3).Select(i => label[(int)i]));
        choices = DrawDistinctIntegers(3, 0, 3).ConvertAll(row => (int)row);
        if (question is 1 or 3 or 6)
            choices[question == 1 ? 0 : 2] = DrawInteger(1, 2);
        if (question == 9)
            choices.AddRange(
                DrawUntil(() => DrawMany(3, () => DrawInteger(2, 7)), growths => growths.Sum() <= 10).Select(growths => (int)growths)
            );
    }

    protected override void StoreValues(StoredValues stored)
    {
        stored.ScreenLetter().NumbersWithCount(x).TextsWithCount(names).NumbersWithCount(choices);
        if (!stored.IsReading)
            return;
        for (int row = 0; row < names.Count; row++)
            names[row] = ForeignAnswerConverter.FindKeyOfWord(names[row], label);
        // results stored by other programs list only the rows that the question names, or the sum if it asks for all rows
        if (choices.Count < 3)
            choices = question is 4 or 8 ? [0, 1, 2] : [.. choices, .. Enumerable.Range(0, 4).Except(choices).Take(3 - choices.Count)];
    }

    protected override void Show()
    {
        SetLabels([.. names.Select((_, row) => NameOf(row)), Translate(table_name)]);
        if (!IsTypedInRows)
            ShowPicture(pic_number, new(Colours: color ? names.ConvertAll(name => name.TrimEnd('1').ToLowerInvariant()) : null));
        int row = choices[0],
            otherRow = choices[1];
        var (greaterRow, smallerRow) = x[row] > x[otherRow] ? (row, otherRow) : (otherRow, row);
        var (isMore, total) = (choices[2] == 1, x.Sum());
        switch (question)
        {
            case 1:
                SetQuestionText(qus_nember, Translate(row == 1 ? "highest" : "lowest"));
                AnswerRow(x.IndexOf(row == 1 ? x.Max() : x.Min()));
                break;
            case 2:
                SetQuestionText(qus_nember, NumberWords.Spell(x[row]));
                AnswerRow(row);
                break;
            case 3:
                var difference = x[greaterRow] - x[smallerRow];
                SetQuestionText(
                    qus_nember,
                    Translate(isMore ? "increase" : "decrease"),
                    NameOf(isMore ? greaterRow : smallerRow),
                    NameOf(isMore ? smallerRow : greaterRow)
                );
                SetAnswers(difference, difference + 1, x[row] + x[otherRow], x[otherRow] + x[choices[2]] + 1);
                break;
            case 4:
                SetQuestionText(qus_nember);
                SetAnswers(total, 4 * MaxPicturesPerRow, total + x[0], total + x[2]);
                break;
            case 5:
                var sum = x[row] + x[otherRow];
                SetQuestionText(qus_nember, NameOf(row), NameOf(otherRow));
                SetAnswers(sum, 2 * MaxPicturesPerRow, sum - 1, sum + 2);
                break;
            case 6:
                SetQuestionText(
                    qus_nember,
                    Translate(isMore ? "increase" : "decrease"),
                    NameOf(isMore ? greaterRow : smallerRow),
                    x[greaterRow] - x[smallerRow]
                );
                AnswerRow(isMore ? smallerRow : greaterRow);
                break;
            case 7:
                SetQuestionText(qus_nember, NameOf(row));
                SetAnswers(x[row], [.. x.Where(count => count != x[row]).Select(count => (FormattedText)count)]);
                break;
            default:
                var growth = question == 9 ? choices[3..] : [0, 0, 0];
                SetQuestionText(
                    qus_nember,
                    [.. growth.Zip(choices, (increase, row) => new[] { increase, NameOf(row) }).SelectMany(part => part), growth.Sum()]
                );
                SetBoxAnswers(
                    pic_number,
                    [.. x.Select((count, row) => (FormattedText)(count + (choices.IndexOf(row, 0, 3) is >= 0 and var i ? growth[i] : 0)))]
                );
                questionState = "D";
                break;
        }
    }

    FormattedText NameOf(int row) => Terms.TryGet(names[row]) ?? names[row]; // results stored by other programs can have the names themselves instead of their keys

    void AnswerRow(int rightRow) => SetAnswers(NameOf(rightRow), [.. Enumerable.Range(0, 4).Where(row => row != rightRow).Select(NameOf)]);
}
