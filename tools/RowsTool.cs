namespace Vantoq.Tools;

/// <summary>
/// Stores an instance of each question variant with its right answer, for the tests, and lists the stored instances that have another answer or show
/// other numbers today. An instance's stored values never change. Its right answer is replaced only if the command line names the question.
/// </summary>
sealed class RowsTool : Tool
{
    const int DefaultDrawCount = 100;
    public override string Name => "rows";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "stores a row of each new variant for the tests, and lists those that mean something else by now; for questions that are named, accepts it";

    public override bool Run(ToolOptions options)
    {
        Language.SetLanguage(isArabic: false);
        var namedNumbers = options.Arguments.Count > 0 ? QuestionFinder.FindNumbers(options.Arguments).ToHashSet() : [];
        var storedLines = File.Exists(StoredRow.FilePath) ? File.ReadLines(StoredRow.FilePath) : [];
        var rows = storedLines.Select(StoredRow.Parse).ToDictionary(row => row.ParsedId);
        int addedCount = 0,
            changedCount = 0,
            unacceptedCount = 0;
        foreach (var number in QuestionFinder.FindNumbers([]).Where(ReadyQuestions.Contains))
        {
            var question = QuestionStock.FindBuilder(number)!();
            for (int variant = 1; variant <= question.numofstates; variant++)
            {
                if (!rows.TryGetValue((number, variant), out var storedRow))
                {
                    rows[(number, variant)] = CreateRow(number, question, variant, options.DrawCount ?? DefaultDrawCount);
                    addedCount++;
                    continue;
                }
                var isNamed = namedNumbers.Contains(number);
                var currentRow = isNamed
                    ? StoredRow.FromValues(number, question, variant, storedRow.Values.Split('!'))
                    : storedRow.Reread(question);
                if (currentRow == storedRow)
                    continue;
                var detail = currentRow.RightAnswer == storedRow.RightAnswer ? ", with other numbers on the screen" : "";
                Console.WriteLine($"{storedRow.VariantId}: {storedRow.RightAnswer} → {currentRow.RightAnswer}{detail}");
                changedCount++;
                if (isNamed)
                    rows[currentRow.ParsedId] = currentRow;
                else
                    unacceptedCount++;
            }
        }
        File.WriteAllText(StoredRow.FilePath, string.Concat(rows.OrderBy(row => row.Key).Select(row => $"{row.Value}\n")));
        Console.WriteLine($"{rows.Count} rows, {addedCount} of them new, {changedCount} with another meaning.");
        if (unacceptedCount > 0)
            Console.WriteLine(
                "Put variables and variants back as they were. Only if old answers are still as right as before, name these questions behind \"rows\"."
            );
        return unacceptedCount == 0;
    }

    /// <summary>Creates a row from the instance with the fewest equal numbers. Tests can't notice when two equal numbers are exchanged.</summary>
    static StoredRow CreateRow(int number, Question question, int variant, int drawCount)
    {
        var bestInstance = RandomSource.RunWithSeed(number, () =>
            Enumerable
                .Range(0, drawCount)
                .Select(_ => GeneratedQuestion.Create(question, variant))
                .MaxBy(instance => (instance.Variables.Distinct().Count(), instance.StoredValues.Distinct().Count()))!
        );
        return StoredRow.FromValues(number, QuestionStock.FindBuilder(number)!(), variant, bestInstance.StoredValues);
    }
}
