namespace Vantoq.Questions.Topics;

/// <summary>
/// A picture graph with four rows. It asks for the row with the most or the fewest (1), with so many (2) or so many more than another (6); for the
/// difference of two rows (3), for all (4), for two together (5), for one (7); or for every row (8), also after some have grown (9).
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
    /// <summary>Keys of the rows' names.</summary>
    readonly List<string> names = [];

    /// <summary>Which rows are asked about, and how.</summary>
    List<int> picked = [];

    bool IsTypedInRows => question >= 8;

    /// <summary>How many things a row has room for.</summary>
    const int Room = 9;

    protected override void Draw()
    {
        x = Until(() => Several(4, () => xlim.getNo(null)), counts => counts.Distinct().Count() == 4);
        names.Clear();
        names.AddRange(Different(4, 0, 3).Select(i => label[(int)i]));
        picked = Different(3, 0, 3).ConvertAll(row => (int)row);
        if (question is 1 or 3 or 6)
            picked[question == 1 ? 0 : 2] = Between(1, 2);
        if (question == 9)
            picked.AddRange(Until(() => Several(3, () => Between(2, 7)), more => more.Sum() <= 10).Select(more => (int)more));
    }

    protected override void Store(StoredValues stored)
    {
        stored.Letter().Counted(x).CountedTexts(names).Counted(picked);
        if (!stored.IsRead)
            return;
        for (int row = 0; row < names.Count; row++)
            names[row] = ForeignValues.KeyOf(names[row], label);
        // stored rows of other programs pick only as many as the question names, and one that asks for all has their sum there
        if (picked.Count < 3)
            picked = question is 4 or 8 ? [0, 1, 2] : [.. picked, .. Enumerable.Range(0, 4).Except(picked).Take(3 - picked.Count)];
    }

    protected override void Show()
    {
        Label([.. names.Select((_, row) => NameOf(row)), Word(table_name)]);
        if (!IsTypedInRows)
            Picture(pic_number, new(Colours: color ? names.ConvertAll(name => name.TrimEnd('1').ToLowerInvariant()) : null));
        int row = picked[0],
            other = picked[1];
        var (more, fewer) = x[row] > x[other] ? (row, other) : (other, row);
        var (isMore, total) = (picked[2] == 1, x.Sum());
        switch (question)
        {
            case 1:
                Ask(qus_nember, Word(row == 1 ? "highest" : "lowest"));
                AnswerRow(x.IndexOf(row == 1 ? x.Max() : x.Min()));
                break;
            case 2:
                Ask(qus_nember, NumberWords.Of(x[row]));
                AnswerRow(row);
                break;
            case 3:
                var difference = x[more] - x[fewer];
                Ask(qus_nember, Word(isMore ? "increase" : "decrease"), NameOf(isMore ? more : fewer), NameOf(isMore ? fewer : more));
                Answer(difference, difference + 1, x[row] + x[other], x[other] + x[picked[2]] + 1);
                break;
            case 4:
                Ask(qus_nember);
                Answer(total, 4 * Room, total + x[0], total + x[2]);
                break;
            case 5:
                var both = x[row] + x[other];
                Ask(qus_nember, NameOf(row), NameOf(other));
                Answer(both, 2 * Room, both - 1, both + 2);
                break;
            case 6:
                Ask(qus_nember, Word(isMore ? "increase" : "decrease"), NameOf(isMore ? more : fewer), x[more] - x[fewer]);
                AnswerRow(isMore ? fewer : more);
                break;
            case 7:
                Ask(qus_nember, NameOf(row));
                Answer(x[row], [.. x.Where(count => count != x[row]).Select(count => (Phrase)count)]);
                break;
            default:
                var grown = question == 9 ? picked[3..] : [0, 0, 0];
                Ask(qus_nember, [.. grown.Zip(picked, (by, row) => new[] { by, NameOf(row) }).SelectMany(part => part), grown.Sum()]);
                Boxes(
                    pic_number,
                    [.. x.Select((count, row) => (Phrase)(count + (picked.IndexOf(row, 0, 3) is >= 0 and var i ? grown[i] : 0)))]
                );
                questionState = "D";
                break;
        }
    }

    Phrase NameOf(int row) => Terms.TryGet(names[row]) ?? names[row]; // stored rows of other programs may hold words instead of keys

    void AnswerRow(int right) => Answer(NameOf(right), [.. Enumerable.Range(0, 4).Where(row => row != right).Select(NameOf)]);
}
