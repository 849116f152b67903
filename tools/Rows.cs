namespace Vantoq.Tools;

/// <summary>
/// Stores an answered example of each question variant for the tests, and names those that the program reads differently by now. Their numbers never
/// change; for questions that are named on the command line, what is right is written anew.
/// </summary>
sealed class Rows : Tool
{
    const int UsualDraws = 100;
    public override string Name => "rows";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "stores a row of each new variant for the tests, and lists those that mean something else by now; for questions that are named, accepts it";

    public override bool Run(ToolOptions options)
    {
        Language.Choose(arabic: false);
        var named = options.Arguments.Count > 0 ? QuestionNames.Numbers(options.Arguments).ToHashSet() : [];
        var stored = File.Exists(StoredRow.FilePath) ? File.ReadLines(StoredRow.FilePath) : [];
        var rows = stored.Select(StoredRow.Read).ToDictionary(row => row.Place);
        int added = 0,
            changed = 0,
            waiting = 0;
        foreach (var number in QuestionNames.Numbers([]).Where(ReadyQuestions.Contains))
        {
            var entry = QuestionStock.Builder(number)!();
            for (int state = 1; state <= entry.numofstates; state++)
            {
                if (!rows.TryGetValue((number, state), out var known))
                {
                    rows[(number, state)] = Telling(number, entry, state, options.Draws ?? UsualDraws);
                    added++;
                    continue;
                }
                var isNamed = named.Contains(number);
                var now = isNamed ? StoredRow.Of(number, entry, state, known.Values.Split('!')) : known.Today(entry);
                if (now == known)
                    continue;
                var detail = now.Right == known.Right ? ", with other numbers on the screen" : "";
                Console.WriteLine($"{known.Variant}: {known.Right} → {now.Right}{detail}");
                changed++;
                if (isNamed)
                    rows[now.Place] = now;
                else
                    waiting++;
            }
        }
        File.WriteAllText(StoredRow.FilePath, string.Concat(rows.OrderBy(row => row.Key).Select(row => $"{row.Value}\n")));
        Console.WriteLine($"{rows.Count} rows, {added} of them new, {changed} with another meaning.");
        if (waiting > 0)
            Console.WriteLine(
                "Put variables and variants back as they were. Only if old answers are still as right as before, name these questions behind \"rows\"."
            );
        return waiting == 0;
    }

    /// <summary>Of several instances the one with the fewest equal numbers: between equal ones, the tests wouldn't notice an exchange.</summary>
    static StoredRow Telling(int number, Question entry, int state, int draws)
    {
        var telling = Chance.WithSeed(number, () =>
            Enumerable
                .Range(0, draws)
                .Select(_ => GeneratedQuestion.Of(entry, state))
                .MaxBy(drawn => (drawn.Variables.Distinct().Count(), drawn.Stored.Distinct().Count()))!
        );
        return StoredRow.Of(number, QuestionStock.Builder(number)!(), state, telling.Stored);
    }
}
