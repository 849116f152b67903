namespace Vantoq.Questions;

/// <summary>Drawn numbers to put in order. Without a list of the items, the key names ranks among all variables.</summary>
public class AscendingAndDeAscendingQuestions : SortingQuestion
{
    /// <summary>How each item is written.</summary>
    public readonly List<string> strings;

    public AscendingAndDeAscendingQuestions(Template template, List<int>? Index = null, List<string>? strings = null, string newState = "C")
        : base(template, Index, newState) => this.strings = [.. strings ?? this.Index.ConvertAll(i => $"##@x{i}@")];

    List<int> Places => Index.Count > 0 ? Index : key;

    /// <summary>Equal numbers are drawn anew, and so are those that stand in the wanted order already.</summary>
    public override void getLimitations() =>
        DrawUntil(() =>
        {
            base.getLimitations();
            if (ways.Contains(AnswerMethods.Fill))
                Scatter();
            var items = Places.ConvertAll(place => variables[place]);
            return AreDifferent(items)
                && (Index.Count > 0 || !items.SequenceEqual(key.Select(rank => variables.Order().ElementAtOrDefault(rank))));
        });

    /// <summary>Shuffles the numbers in the text, so that the smallest isn't always the third one. Items to drag are shuffled when they are shown.</summary>
    void Scatter()
    {
        var numbers = Places.ConvertAll(place => variables[place]);
        Chance.Shuffle(numbers);
        foreach (var (place, number) in Places.Zip(numbers))
            variables[place] = number;
    }

    protected override List<double> Ranked => Index.Count > 0 ? valuesInt : variables;

    protected override List<(double, string)> Items() =>
        Index.Count > 0
            ? [.. Index.Zip(strings).Take(answerNum).Select(item => (variables[item.First], doOperatorAndFillVarsSpical(item.Second)))]
            : [.. key.Take(answerNum).Select(i => (variables[i], NumberText.Of(variables[i])))];
}
