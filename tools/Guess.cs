/*
 * Measures how often simple guessing rules find the right answer among four choices. Run draws the
 * variants of each ready question and passes the same draws to all rules; a Rule gathers its hits
 * in Try and turns them into a percentage. RankOf and IsLongest judge a single draw, with null
 * meaning that the rule doesn't apply. The run succeeds if no rule exceeds 35 percent.
 */
namespace Vantoq.Tools;

/// <summary>Answers questions with four choices by rules of thumb, as pupils do who don't know the answer. None of them should be worth much more than chance.</summary>
sealed class Guess : Tool
{
    const int UsualDraws = 40,
        Most = 35;
    /// <summary>
    /// The index is the number of choices smaller than the right one, as RankOf counts them, so the
    /// order of the names matters.
    /// </summary>
    static readonly string[] ranks = ["smallest number", "second smallest", "second largest", "largest number"];
    public override string Name => "guess";
    public override string Takes => "QUESTIONS";
    public override string What =>
        "says how often the second smallest, the longest or the first of four choices is the right one, and names questions where a rank is always right";

    /// <summary>What a rule says about the choices of one instance; nothing where it doesn't apply.</summary>
    sealed class Rule(string name, Func<DrawnQuestion, bool?> isRight)
    {
        double share;
        int variants;
        readonly List<string> always = [];
        public double Percent => variants == 0 ? 0 : 100 * share / variants;

        /// <summary>
        /// Each variant weighs the same, however many draws the rule applied to: 30 usable draws
        /// with 15 hits add 0.5. A variant counts as always right only if the rule applied to every
        /// draw and was right each time.
        /// </summary>
        public void Try(string variant, List<DrawnQuestion> drawn)
        {
            List<bool> tried = [.. drawn.Select(isRight).OfType<bool>()];
            if (tried.Count == 0)
                return;
            variants++;
            share += tried.Average(right => right ? 1 : 0);
            if (tried.Count == drawn.Count && tried.All(right => right))
                always.Add(variant);
        }

        public override string ToString() => $"{name, -18} {Percent, 3:0} of 100 in {variants} variants";

        public string? Always => always.Count > 0 ? $"Always the {name} ({always.Count}): {string.Join(' ', always)}" : null;
    }

    public override bool Run(Wishes wishes)
    {
        Chance.Seed(wishes.Seed);
        Rule[] byRank = [.. ranks.Select((name, rank) => new Rule(name, drawn => RankOf(drawn) is { } found ? found == rank : null))];
        Rule[] others =
        [
            new("longest text", IsLongest),
            .. Enumerable
                .Range(0, 4)
                .Select(place => new Rule($"button {place + 1}", drawn => drawn.Choices.IndexOf(drawn.RightAnswer) == place)),
        ];
        foreach (var number in QuestionNames.Numbers(wishes.Words).Where(ReadyQuestions.Contains))
        {
            var entry = QuestionStock.Builder(number)!();
            for (int state = 1; state <= entry.numofstates; state++)
            {
                // The filter comes after drawing, so fewer than the requested draws may remain;
                // ToList makes all rules judge the same ones.
                var drawn = Enumerable
                    .Range(0, wishes.Draws ?? UsualDraws)
                    .Select(_ => DrawnQuestion.Of(entry, state))
                    .Where(drawn => drawn.Question.OffersChoices && drawn.Choices.Count == 4)
                    .ToList();
                if (drawn.Count > 0)
                    foreach (var rule in byRank.Concat(others))
                        rule.Try(entry.numofstates > 1 ? $"{number}_{state}" : $"{number}", drawn);
            }
        }
        foreach (var rule in byRank.Concat(others))
            Console.WriteLine(rule);
        foreach (var line in byRank.Select(rule => rule.Always).OfType<string>())
            Console.WriteLine("\n" + line);
        return byRank.Concat(others).All(rule => rule.Percent <= Most);
    }

    /// <summary>How many of the numbers to choose from are smaller than the right one.</summary>
    static int? RankOf(DrawnQuestion drawn)
    {
        // With the choices 5, 8, 2 and 11 and the right answer 8, two are smaller, which is rank
        // 2, "second largest". Unreadable or equal numbers leave no clear rank.
        var numbers = drawn.Choices.ConvertAll(ChoiceNumber.Read);
        if (numbers.Any(number => number == null) || numbers.Distinct().Count() < numbers.Count)
            return null;
        if (ChoiceNumber.Read(drawn.RightAnswer) is not { } right)
            return null;
        return numbers.Count(number => number!.Value.Value.CompareTo(right.Value) < 0);
    }

    /// <summary>
    /// A tie for the greatest length gives null: lengths 3, 5, 5 and 2 say nothing.
    /// </summary>
    static bool? IsLongest(DrawnQuestion drawn)
    {
        var longest = drawn.Choices.Max(choice => choice.Length);
        return drawn.Choices.Count(choice => choice.Length == longest) == 1 ? drawn.RightAnswer.Length == longest : null;
    }
}
