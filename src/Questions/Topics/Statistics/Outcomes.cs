namespace Vantoq.Questions.Topics;

// What can come out, what comes out most often, and what is equally likely.

/// <summary>Coins, a die, spinners, cards and balls: the likeliest result, or all that are possible. x picks the spinner.</summary>
public sealed class statistics10() : TopicQuestion(variants: 5)
{
    static readonly (List<int> Sectors, List<string> Colours)[] spinners =
    [
        ([5, 2, 1], ["blue", "green", "yellow"]),
        ([3, 3, 2], ["yellow", "red", "blue"]),
        ([4, 2, 2], ["red", "yellow", "blue"]),
        ([5, 2, 1], ["blue", "green", "red"]),
        ([4, 3, 1], ["yellow", "red", "green"]),
    ];

    protected override void Draw() => x = [Variant == 3 ? Between(1, 5) : 1];

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, 1);

    protected override void Show()
    {
        Ask($"q103_{Variant}");
        switch (Variant)
        {
            case 1:
                Picture(new MoneyFigure([25, 50, 25, 10, 25, 5]));
                Answer(Word("a103_a"), [.. "bcdef".Select(letter => (Phrase)Word($"a103_{letter}"))]);
                break;
            case 2:
                Picture(new SceneFigure(["dice"]));
                Answer("1, 2, 3, 4, 5, 6", "2, 3, 6", "1, 2, 3, 5, 6", "2, 3, 4, 5, 6", "1, 2, 3, 4, 5", "1, 3, 4, 5, 6");
                break;
            case 3:
                var (sectors, colours) = spinners[(int)x[0] - 1];
                Picture(new SpinnerFigure(sectors, colours));
                List<List<string>> sets =
                [
                    [colours[0]],
                    [colours[1]],
                    [colours[2]],
                    [colours[0], colours[1]],
                    [colours[0], colours[2]],
                    [colours[1], colours[2]],
                ];
                var right = sectors[0] == sectors[1] ? 3 : 0;
                Answer(Named(sets[right]), [.. sets.Where((_, i) => i != right).Select(Named)]);
                break;
            case 4:
                Picture(
                    new TableFigure(
                        [
                            ["1", "2", "3", "4"],
                        ],
                        "none"
                    )
                );
                Answer("1, 2, 3, 4", "2, 3, 4", "1, 2, 3", "1, 3, 4", "1, 2, 4", "1, 2");
                break;
            default:
                Picture(new SortsFigure(["circle"], [2, 1, 3], ["red", "blue", "green"], 6));
                Answer(
                    Named(["red", "blue", "green"]),
                    Named(["red", "blue"]),
                    Named(["red", "green"]),
                    Named(["blue", "green"]),
                    Named(["green"]),
                    Named(["red", "blue", "yellow"])
                );
                break;
        }
    }

    static Phrase Named(List<string> colours) => Listed(colours.Select(colour => Word($"colour_{colour}")));
}

/// <summary>Seven things of three sorts: which sort is the mode?</summary>
public sealed class statistics12 : TopicQuestion
{
    static readonly string[] names = ["A", "B", "C"];
    double last,
        most;

    protected override void Draw()
    {
        x = Several(7, () => Between(1, 3));
        (last, most) = (x[6], x.GroupBy(sort => sort).MaxBy(sort => sort.Count())!.Key);
        if (x.FindIndex(sort => sort != most) is >= 0 and var other)
            x[other] = most; // now no other sort is as frequent
    }

    protected override void Store(StoredValues stored) => stored.Picks().Number(ref last).Number(ref most).Letter().Numbers(x, 7);

    protected override void Show()
    {
        Ask("q108");
        Picture(new TableFigure([x.ConvertAll(sort => names[(int)sort - 1])], "none"));
        var right = names[(int)most - 1];
        Answer(right, [.. names.Where(name => name != right).Concat(["A, B", "A, C", "B, C"]).Select(name => (Phrase)name)]);
    }
}

/// <summary>Are these results equally likely?</summary>
public sealed class statistics13() : TopicQuestion(variants: 8)
{
    protected override void Draw() => x = [Variant == 5 ? Between(500, 799) : 0, Variant is 5 or 6 ? Between(200, 499) : 0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask($"q703_{Variant}", [.. Variant == 6 ? x[1..] : x]);
        if (Variant != 7)
            Picture(
                Variant switch
                {
                    1 => new SpinnerFigure([6, 2], ["red", "blue"]),
                    2 => new SceneFigure(["dice"]),
                    3 => new SpinnerFigure([2, 2, 2, 2], ["red", "blue", "yellow", "green"]),
                    4 => new SortsFigure(["circle"], [3, 3, 3], ["red", "blue", "green"], 9),
                    5 or 6 => new SceneFigure(["ticket"]),
                    _ => new SpinnerFigure([5, 2, 1], ["yellow", "red", "blue"]),
                }
            );
        if (Variant is 7)
            AnswerWhether(true);
        else if (Variant is 8)
            AnswerWhether(false, "correct", "wrong");
        else
            AnswerWhether(Variant is not (1 or 5), "q703_Equal", "q703_NotEqual");
    }
}
