/*
 * Builds multiple-choice and yes/no questions on chance, where the right answer follows from the
 * variant and the few numbers held in x. Each class draws x in DrawValues, passes it on in
 * StoreValues, and builds text, picture and answers from it in Show, so x must be filled before
 * Show runs. Most pictures and answers are fixed for their variant. The spinner and the row of
 * letters are drawn, so their right answers are worked out from the drawn values.
 */
namespace Vantoq.Questions.Topics;

// Questions about the results of random experiments: which are possible, most frequent or equally likely.

/// <summary>
/// Asks for the possible results, or the most likely one, with coins, a die, a spinner, cards or balls. The random value x chooses the spinner.
/// </summary>
public sealed class statistics10() : TopicQuestion(variants: 5)
{
    /// <summary>
    /// Show relies on the order of the sectors: the largest number comes first, and if two share
    /// the lead, they are the first two. The numbers of each spinner add up to 8.
    /// </summary>
    static readonly (List<int> Sectors, List<string> Colours)[] spinners =
    [
        ([5, 2, 1], ["blue", "green", "yellow"]),
        ([3, 3, 2], ["yellow", "red", "blue"]),
        ([4, 2, 2], ["red", "yellow", "blue"]),
        ([5, 2, 1], ["blue", "green", "red"]),
        ([4, 3, 1], ["yellow", "red", "green"]),
    ];

    /// <summary>
    /// Only variant 3 draws: a position in spinners counted from 1, so the upper bound must equal
    /// the number of spinners. The other variants put in 1, which keeps x at the one number that
    /// StoreValues passes.
    /// </summary>
    protected override void DrawValues() => x = [Variant == 3 ? DrawInteger(1, 5) : 1];

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().Numbers(x, 1);

    protected override void Show()
    {
        SetQuestionText($"q103_{Variant}");
        switch (Variant)
        {
            case 1:
                ShowPicture(new MoneyFigure([25, 50, 25, 10, 25, 5]));
                SetAnswers(Translate("a103_a"), [.. "bcdef".Select(letter => (FormattedText)Translate($"a103_{letter}"))]);
                break;
            case 2:
                ShowPicture(new IllustrationRowFigure(["dice"]));
                SetAnswers("1, 2, 3, 4, 5, 6", "2, 3, 6", "1, 2, 3, 5, 6", "2, 3, 4, 5, 6", "1, 2, 3, 4, 5", "1, 3, 4, 5, 6");
                break;
            case 3:
                var (sectors, colours) = spinners[(int)x[0] - 1];
                ShowPicture(new SpinnerFigure(sectors, colours));
                // The order matters to rightIndex below: index 0 is the first colour alone, and
                // index 3 is the first two colours together.
                List<List<string>> sets =
                [
                    [colours[0]],
                    [colours[1]],
                    [colours[2]],
                    [colours[0], colours[1]],
                    [colours[0], colours[2]],
                    [colours[1], colours[2]],
                ];
                // Sectors 3, 3, 2 have two leaders, so the answer is set 3, yellow and red.
                // Sectors 5, 2, 1 have one, so it is set 0, blue. The five other sets become the
                // wrong answers.
                var rightIndex = sectors[0] == sectors[1] ? 3 : 0;
                SetAnswers(ColourNames(sets[rightIndex]), [.. sets.Where((_, i) => i != rightIndex).Select(ColourNames)]);
                break;
            case 4:
                ShowPicture(
                    new TableFigure(
                        [
                            ["1", "2", "3", "4"],
                        ],
                        "none"
                    )
                );
                SetAnswers("1, 2, 3, 4", "2, 3, 4", "1, 2, 3", "1, 3, 4", "1, 2, 4", "1, 2");
                break;
            default:
                ShowPicture(new CountableThingsFigure(["circle"], [2, 1, 3], ["red", "blue", "green"], 6));
                SetAnswers(
                    ColourNames(["red", "blue", "green"]),
                    ColourNames(["red", "blue"]),
                    ColourNames(["red", "green"]),
                    ColourNames(["blue", "green"]),
                    ColourNames(["green"]),
                    ColourNames(["red", "blue", "yellow"])
                );
                break;
        }
    }

    static FormattedText ColourNames(List<string> colours) => JoinWithCommas(colours.Select(colour => Translate($"colour_{colour}")));
}

/// <summary>Shows seven letters, each an A, a B or a C, and asks for the mode.</summary>
public sealed class statistics12 : TopicQuestion
{
    static readonly string[] letters = ["A", "B", "C"];
    double lastLetter,
        mode;

    protected override void DrawValues()
    {
        // Among seven letters of three kinds, one occurs at least three times. If two are equally
        // frequent, MaxBy takes the one that appears first.
        x = DrawMany(7, () => DrawInteger(1, 3));
        (lastLetter, mode) = (x[6], x.GroupBy(letter => letter).MaxBy(letter => letter.Count())!.Key);
        // For example, 1, 1, 1, 2, 2, 2, 3 has mode 1; index 3 becomes 1, which gives four against
        // two. If all seven are equal, FindIndex returns -1 and nothing changes.
        if (x.FindIndex(letter => letter != mode) is >= 0 and var otherIndex)
            x[otherIndex] = mode; // one of the other letters is replaced by the most frequent letter, so that no other letter is equally frequent
    }

    /// <summary>
    /// The mode is stored along with the letters because Show reads it and doesn't count again.
    /// </summary>
    protected override void StoreValues(StoredValues stored) =>
        stored.WrongAnswerIndices().Number(ref lastLetter).Number(ref mode).ScreenLetter().Numbers(x, 7);

    protected override void Show()
    {
        SetQuestionText("q108");
        ShowPicture(new TableFigure([x.ConvertAll(letter => letters[(int)letter - 1])], "none"));
        var rightAnswer = letters[(int)mode - 1];
        // There are five wrong answers: the two other letters, and the three pairs, which can't be
        // right because the draw leaves a single mode.
        SetAnswers(
            rightAnswer,
            [.. letters.Where(name => name != rightAnswer).Concat(["A, B", "A, C", "B, C"]).Select(name => (FormattedText)name)]
        );
    }
}

/// <summary>Asks whether the possible results of a random experiment are equally likely.</summary>
public sealed class statistics13() : TopicQuestion(variants: 8)
{
    /// <summary>
    /// The ranges don't overlap, so in variant 5 the first number is greater than the second, and
    /// its answer can stay fixed. Unused places hold 0, which keeps x at two numbers.
    /// </summary>
    protected override void DrawValues() => x = [Variant == 5 ? DrawInteger(500, 799) : 0, Variant is 5 or 6 ? DrawInteger(200, 499) : 0];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        // Variant 6 draws only the second number, so the 0 before it is left out and the drawn
        // number becomes the first value for the text.
        SetQuestionText($"q703_{Variant}", [.. Variant == 6 ? x[1..] : x]);
        if (Variant != 7)
            ShowPicture(
                Variant switch
                {
                    1 => new SpinnerFigure([6, 2], ["red", "blue"]),
                    2 => new IllustrationRowFigure(["dice"]),
                    3 => new SpinnerFigure([2, 2, 2, 2], ["red", "blue", "yellow", "green"]),
                    4 => new CountableThingsFigure(["circle"], [3, 3, 3], ["red", "blue", "green"], 9),
                    5 or 6 => new IllustrationRowFigure(["ticket"]),
                    _ => new SpinnerFigure([5, 2, 1], ["yellow", "red", "blue"]),
                }
            );
        // Variants 1 and 5 have unequal parts, such as sectors of 6 and 2, so they take false; 2,
        // 3, 4 and 6 take true.
        if (Variant is 7)
            SetYesNoAnswers(true);
        else if (Variant is 8)
            SetYesNoAnswers(false, "correct", "wrong");
        else
            SetYesNoAnswers(Variant is not (1 or 5), "q703_Equal", "q703_NotEqual");
    }
}
