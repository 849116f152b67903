using System.Text.RegularExpressions;

namespace Vantoq.Questions;

// Which wrong answers an instance offers, and the order of its choices.
public abstract partial class Question
{
    /// <summary>The wrong answers of the instance, and which three of them it offers.</summary>
    public List<string> choicesMethod = [];
    public int rndFromChoicesMethod1,
        rndFromChoicesMethod2,
        rndFromChoicesMethod3;

    protected string[] WrongFormulas => [answer0, answer1, answer2, answer3, answer4];

    /// <summary>One wrong answer stands in all places: the pupil chooses between two.</summary>
    protected bool IsBetweenTwo => WrongFormulas.Distinct().Count() == 1;

    /// <summary>Draws three among the wrong answers that are written.</summary>
    protected void ChooseWrongAnswers(IReadOnlyList<string> formulas)
    {
        List<int> written = [.. Enumerable.Range(0, formulas.Count).Where(i => formulas[i] != "")];
        if (written.Count == 0)
            written = [0, 1, 2]; // the answer is drawn or typed only
        if (written.Count < 3)
            throw new NothingFitsException($"four choices need three wrong answers, not {written.Count}.");
        Chance.Shuffle(written);
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (written[0], written[1], written[2]);
    }

    protected List<string> WithWrongAnswers(string right) =>
        [right, choicesMethod[rndFromChoicesMethod1], choicesMethod[rndFromChoicesMethod2], choicesMethod[rndFromChoicesMethod3]];

    /// <summary>The offered choices before they are shuffled, in an order that is the same in every language.</summary>
    public List<string> WrittenChoices { get; private set; } = [];

    /// <summary>Offers up to four choices in random order, but for those whose order says something: yes before no, "both" and "none of these" last.</summary>
    protected void Offer(params List<string> choices)
    {
        WrittenChoices = [.. choices];
        Chance.Shuffle(choices);
        if (NameLetters(choices.FindAll(choice => PlaceOf(choice, isOneOfTwo: false) < 0)))
            choices.Sort(string.CompareOrdinal);
        choices = Signs.All(choices.Contains)
            ? [.. Signs, .. choices.Except(Signs)]
            : [.. choices.OrderBy(choice => PlaceOf(choice, isOneOfTwo: choices.Count == 2))];
        PutSidesFirst(choices);
        OrderAsInPicture(choices);
        string Choice(int i) => choices.ElementAtOrDefault(i) ?? "";
        (solution1, solution2, solution3, solution4) = (Choice(0), Choice(1), Choice(2), Choice(3));
    }

    /// <summary>"a" and "b", or "Shape A" and "Shape B": they stand as the text or the picture lists them.</summary>
    static bool NameLetters(List<string> choices) =>
        choices.All(choice => choice is ([_] or [.., ' ', _]) && char.IsAsciiLetter(choice[^1]))
        && choices.DistinctBy(choice => choice[..^1]).Count() == 1;

    /// <summary>Draws the instance again while two choices say the same. After some tries they stay, so that the question's writers see them.</summary>
    public void AvoidEqualChoices()
    {
        for (int tries = 20; tries > 0 && AnswerWay is { NeedsDistinctNumbers: true } && HasEqualChoices(); tries--)
            getLimitations();
    }

    bool HasEqualChoices()
    {
        prepareUI(null);
        getAnswer();
        List<string> offered = [.. new[] { solution1, solution2, solution3, solution4 }.Where(choice => choice is not ("" or "."))];
        return offered.Distinct().Count() < offered.Count || ComparesValues && offered.Select(ValueOf).Distinct().Count() < offered.Count;
    }

    /// <summary>Choices that are equal in value aren't offered together, unless the form counts.</summary>
    protected virtual bool ComparesValues => false;

    /// <summary>What two choices are compared by: their value, so that 5/30 is 1/6, or their text if it has letters.</summary>
    static object ValueOf(string choice) => ChoiceNumber.Read(choice) is { } number && !number.Around.Any(char.IsLetter) ? number : choice;

    protected static readonly string[] Signs = ["<", "=", ">"];

    /// <summary>
    /// Choices are sorted by this place. Shuffled ones have -1, the letters of figures come before them, and words such as "none of these" after
    /// them. Among more than two choices, only words that speak of the other choices have a place.
    /// </summary>
    int PlaceOf(string choice, bool isOneOfTwo)
    {
        if (choice is [>= 'A' and <= 'Z' and var name])
            return name - 'Z' - 1; // figures in a picture
        if (choice.Contains('\\') || !choice.Any(char.IsLetter))
            return -1;
        return isOneOfTwo || Terms.InEnglish(choice).Any(OfTheOthers().IsMatch) ? Terms.PlaceOf(choice, Name) : -1;
    }

    [GeneratedRegex(
        "^(yes|no|both|neither|none|all of these|all numbers|every number|infinitely many|another|equal|they are (all )?equal|(the )?same|there is none|(we|you) can't)\\b",
        RegexOptions.IgnoreCase
    )]
    private static partial Regex OfTheOthers();

    /// <summary>The left side and the right one stand beside each other, each on its own side, for those who learn to tell them.</summary>
    static void PutSidesFirst(List<string> choices)
    {
        if (Find("left") is not { } left || Find("right") is not { } right)
            return;
        string[] sides = Language.IsArabic ? [right, left] : [left, right];
        choices.RemoveAll(sides.Contains);
        choices.InsertRange(0, sides);

        string? Find(string side) =>
            choices.Find(choice => Terms.InEnglish(choice).Any(text => Regex.IsMatch(text, $@"^(the )?{side}\b", RegexOptions.IgnoreCase)));
    }

    /// <summary>Two children who speak in the picture are named by the first labels. They are offered in the order in which they stand there.</summary>
    void OrderAsInPicture(List<string> choices)
    {
        if (Labels.Count < 2 || PictureNumber < 0 || Terms.Picture(PictureNumber)?.GetProperty("kind").GetString() != "pupils")
            return;
        int first = choices.IndexOf(Labels[0]),
            second = choices.IndexOf(Labels[1]);
        if (second >= 0 && first > second)
            (choices[first], choices[second]) = (choices[second], choices[first]);
    }
}
