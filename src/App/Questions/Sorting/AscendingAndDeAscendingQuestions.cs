namespace Vantoq.App;

/// <summary>Drawn numbers to put in order. Without a list of the items, the key names ranks among all variables.</summary>
public class AscendingAndDeAscendingQuestions : SortingQuestion
{
    /// <summary>How each item is written.</summary>
    public readonly List<string> strings;

    public AscendingAndDeAscendingQuestions(Template template, List<int>? Index = null, List<string>? strings = null, string newState = "C")
        : base(template, Index, newState)
        => this.strings = [.. strings ?? this.Index.ConvertAll(i => $"##@x{i}@")];

    /// <summary>Numbers that stand in the wanted order already are drawn anew.</summary>
    public override void getLimitations()
    {
        const int tries = 20; // some questions draw nothing
        for (int i = 0; i < tries; i++)
        {
            base.getLimitations();
            if (Index.Count > 0 || !variables.TakeLast(key.Count).SequenceEqual(key.Select(rank => variables.Order().ElementAtOrDefault(rank)))) return;
        }
    }

    protected override List<double> Ranked => Index.Count > 0 ? valuesInt : variables;
    protected override List<(double, string)> Items() => Index.Count > 0
        ? [.. Index.Zip(strings).Take(answerNum).Select(item => (variables[item.First], doOperatorAndFillVarsSpical(item.Second)))]
        : [.. key.Take(answerNum).Select(i => (variables[i], NumberText.Of(variables[i])))];
}
