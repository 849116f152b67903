namespace Vantoq.App;

/// <summary>Drawn numbers to put in order. Without a list of the items, the key names ranks among all variables.</summary>
public class AscendingAndDeAscendingQuestions : SortingQuestion
{
    /// <summary>How each item is written.</summary>
    public readonly List<string> strings;

    public AscendingAndDeAscendingQuestions(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
        string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
        List<string>? ascendingList, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, List<int>? Index, List<string>? strings, bool useTexDraw, string newState)
        : base(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
            imageNumber, imagesCount, ascendingList, repeatImg, qusPrefabsloc, qusPrefabNum, Index, useTexDraw, newState)
        => this.strings = [.. strings ?? this.Index.ConvertAll(i => $"##@x{i}@")];

    protected override List<double> Ranked => Index.Count > 0 ? valuesInt : variables;
    protected override List<(double, string)> Items() => Index.Count > 0
        ? [.. Index.Zip(strings).Take(answerNum).Select(item => (variables[item.First], doOperatorAndFillVarsSpical(item.Second)))]
        : [.. key.Take(answerNum).Select(i => (variables[i], NumberText.Of(variables[i])))];
}
