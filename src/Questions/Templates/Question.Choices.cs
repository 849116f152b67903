using System.Text.RegularExpressions;

namespace Vantoq.Questions;

// This part of the class selects the wrong answers of an instance and sorts the answer choices.
public abstract partial class Question
{
    /// <summary>The wrong answers of the current question. If the pupil types into several boxes, the right answers of all boxes but the first.</summary>
    public List<string> choicesMethod = [];

    /// <summary>The indices of the three wrong answers that the current instance offers.</summary>
    public int rndFromChoicesMethod1,
        rndFromChoicesMethod2,
        rndFromChoicesMethod3;

    protected string[] WrongFormulas => [answer0, answer1, answer2, answer3, answer4];

    /// <summary>Whether the pupil chooses between two answers only. Such questions repeat the same wrong answer in all five fields.</summary>
    protected bool HasTwoChoices => WrongFormulas.Distinct().Count() == 1;

    /// <summary>Randomly selects three of the wrong answers that aren't empty.</summary>
    protected void PickWrongAnswers(IReadOnlyList<string> formulas)
    {
        List<int> nonEmptyIndices = [.. Enumerable.Range(0, formulas.Count).Where(i => formulas[i] != "")];
        if (nonEmptyIndices.Count == 0)
            nonEmptyIndices = [0, 1, 2]; // a question without wrong answers has no choices to offer, so any indices will do
        if (nonEmptyIndices.Count < 3)
            throw new NoValidValueException($"four choices need three wrong answers, not {nonEmptyIndices.Count}.");
        RandomSource.Shuffle(nonEmptyIndices);
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (
            nonEmptyIndices[0],
            nonEmptyIndices[1],
            nonEmptyIndices[2]
        );
    }

    protected List<string> WithWrongAnswers(string rightAnswer) =>
        [rightAnswer, choicesMethod[rndFromChoicesMethod1], choicesMethod[rndFromChoicesMethod2], choicesMethod[rndFromChoicesMethod3]];

    /// <summary>The answer choices before shuffling. Their order is the same in every language.</summary>
    public List<string> UnshuffledChoices { get; private set; } = [];

    /// <summary>
    /// Offers up to four choices in random order. Some choices have a fixed place: "yes" before "no", "both" and "none of these" last.
    /// </summary>
    protected void SetShuffledChoices(params List<string> choices)
    {
        UnshuffledChoices = [.. choices];
        RandomSource.Shuffle(choices);
        if (AreLetterNames(choices.FindAll(choice => SortPositionOf(choice, isOneOfTwo: false) < 0)))
            choices.Sort(string.CompareOrdinal);
        choices = ComparisonSigns.All(choices.Contains)
            ? [.. ComparisonSigns, .. choices.Except(ComparisonSigns)]
            : [.. choices.OrderBy(choice => SortPositionOf(choice, isOneOfTwo: choices.Count == 2))];
        PutLeftAndRightFirst(choices);
        OrderAsInPicture(choices);
        string ChoiceAt(int i) => choices.ElementAtOrDefault(i) ?? "";
        (solution1, solution2, solution3, solution4) = (ChoiceAt(0), ChoiceAt(1), ChoiceAt(2), ChoiceAt(3));
    }

    /// <summary>
    /// Whether all choices end with a letter and are otherwise equal, such as "Shape A" and "Shape B". Such choices are sorted by their letters.
    /// </summary>
    static bool AreLetterNames(List<string> choices) =>
        choices.All(choice => choice is ([_] or [.., ' ', _]) && char.IsAsciiLetter(choice[^1]))
        && choices.DistinctBy(choice => choice[..^1]).Count() == 1;

    /// <summary>
    /// Draws new values while two answer choices are equal, at most 20 times. If they are still equal then, the question is shown with equal choices.
    /// Does nothing for answer methods that don't need different choices.
    /// </summary>
    public void RedrawWhileChoicesEqual()
    {
        for (int triesLeft = 20; triesLeft > 0 && AnswerWay is { NeedsDistinctNumbers: true } && HasEqualChoices(); triesLeft--)
            getLimitations();
    }

    /// <summary>Whether two of the choices are equal. To find out, fills the question's texts and choices anew.</summary>
    bool HasEqualChoices()
    {
        prepareUI(null);
        getAnswer();
        List<string> offeredChoices = [.. new[] { solution1, solution2, solution3, solution4 }.Where(choice => choice is not ("" or "."))];
        return offeredChoices.Distinct().Count() < offeredChoices.Count
            || ComparesChoicesByValue && offeredChoices.Select(ComparisonKeyOf).Distinct().Count() < offeredChoices.Count;
    }

    /// <summary>Whether two choices with the same value, such as 1/2 and 2/4, count as equal.</summary>
    protected virtual bool ComparesChoicesByValue => false;

    /// <summary>
    /// The key for comparing two choices: the number, so that 5/30 equals 1/6, or the whole text if it has letters or several numbers.
    /// </summary>
    static object ComparisonKeyOf(string choice) =>
        ChoiceNumber.Parse(choice) is { } number && !number.SurroundingText.Any(char.IsLetter) ? number : choice;

    protected static readonly string[] ComparisonSigns = ["<", "=", ">"];

    /// <summary>
    /// Returns the sort key of an answer choice. Letters of figures, such as "A", have the smallest keys. Shuffled choices have the key -1. Words
    /// with a fixed place, such as "none of these", have greater keys. Among three or four choices, only words that match FixedPlaceChoicePattern
    /// have a fixed place.
    /// </summary>
    int SortPositionOf(string choice, bool isOneOfTwo)
    {
        if (choice is [>= 'A' and <= 'Z' and var letter])
            return letter - 'Z' - 1; // "A" to "Z" become -26 to -1, so that letters of figures come first and in order
        if (choice.Contains('\\') || !choice.Any(char.IsLetter))
            return -1;
        return isOneOfTwo || Terms.EnglishTextsOf(choice).Any(FixedPlaceChoicePattern().IsMatch) ? Terms.ChoiceOrderOf(choice, Name) : -1;
    }

    /// <summary>Matches the beginning of choices that have a fixed place even among three or four, such as "yes" and "none".</summary>
    [GeneratedRegex(
        "^(yes|no|both|neither|none|all of these|all numbers|every number|infinitely many|another|equal|they are (all )?equal|(the )?same|there is none|(we|you) can't)\\b",
        RegexOptions.IgnoreCase
    )]
    private static partial Regex FixedPlaceChoicePattern();

    /// <summary>Puts the choices "left" and "right" first, each on its own side of the screen, for pupils who still learn the two words.</summary>
    static void PutLeftAndRightFirst(List<string> choices)
    {
        if (FindSide("left") is not { } left || FindSide("right") is not { } right)
            return;
        string[] sides = Language.IsArabic ? [right, left] : [left, right];
        choices.RemoveAll(sides.Contains);
        choices.InsertRange(0, sides);

        string? FindSide(string side) =>
            choices.Find(choice =>
                Terms.EnglishTextsOf(choice).Any(text => Regex.IsMatch(text, $@"^(the )?{side}\b", RegexOptions.IgnoreCase))
            );
    }

    /// <summary>Sorts the names of two children as the children stand in the picture. The first two labels are their names.</summary>
    void OrderAsInPicture(List<string> choices)
    {
        if (Labels.Count < 2 || PictureNumber < 0 || Terms.FindPicture(PictureNumber)?.GetProperty("kind").GetString() != "pupils")
            return;
        int firstIndex = choices.IndexOf(Labels[0]),
            secondIndex = choices.IndexOf(Labels[1]);
        if (secondIndex >= 0 && firstIndex > secondIndex)
            (choices[firstIndex], choices[secondIndex]) = (choices[secondIndex], choices[firstIndex]);
    }
}
