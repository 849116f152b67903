/*
 * Turns a text into a builder of questions, and lends such questions a number. NamedQuestion.Of
 * picks the builder by number, or finds the class and a fitting constructor by reflection; Value
 * converts the parts between the colons when the builder runs. TrialBank then stores the builder
 * and its ways under a fresh number, so that it can stand beside the other banks.
 */
using Vantoq.App.Topics;

namespace Vantoq.Bench;

/// <summary>
/// Questions for tools: by number, or a topic class that no bank asks for yet, with what its constructor takes, and perhaps ways to answer:
/// <c>2571</c>, <c>statistics5</c>, <c>Possibilities:q2571:1078:1..9:18:0:3:yellow2_1,blue2_1,pink2_1:1:1:1:-@6</c>. "-" stands for nothing.
/// </summary>
sealed record NamedQuestion(string Name, Func<Question> Build, string Ways)
{
    public static NamedQuestion? Of(string name)
    {
        if (int.TryParse(name, out var number)) return ReadyQuestions.Builder(number) is { } build ? new(name, build, "") : null;
        var (parts, ways) = (name.Split('@')[0].Split(':'), name.Split('@') is [_, var ids] ? ids : "1");
        if (typeof(TopicQuestion).Assembly.GetType($"{typeof(TopicQuestion).Namespace}.{parts[0]}") is not { } type || type.IsAbstract) return null;
        // A constructor fits if it takes at least the values given and the rest of its parameters
        // are optional, so a bare class name needs one that can do without arguments.
        var maker = type.GetConstructors().FirstOrDefault(c => c.GetParameters().Length >= parts.Length - 1 && c.GetParameters().Skip(parts.Length - 1).All(p => p.IsOptional));
        return maker == null ? null : new(name, () => (Question)maker.Invoke([.. maker.GetParameters().Select((p, i) => i + 1 < parts.Length ? Value(parts[i + 1], p.ParameterType) : p.DefaultValue)]), ways);
    }

    /// <summary>
    /// "1..9" becomes Limitation(1, 9), and "5" becomes Limitation(5, 5).
    /// </summary>
    static object? Value(string text, Type type) => type switch
    {
        _ when text == "-" => null,
        _ when type == typeof(Limitation) => text.Split("..") is [var least, var most] ? new Limitation(int.Parse(least), int.Parse(most)) : new Limitation(int.Parse(text), int.Parse(text)),
        _ when type == typeof(List<string>) => text.Split(',').ToList(),
        _ when type == typeof(string[]) => text.Split(','),
        _ when type == typeof(List<int>) => text.Split(',').Select(int.Parse).ToList(),
        _ => Convert.ChangeType(text, type, NumberText.Culture),
    };

}

/// <summary>Gives such questions numbers, so that the exercise can show them.</summary>
sealed class TrialBank : IQuestionBank
{
    public const int First = 1_000_000;
    readonly QuestionTable table = [];
    readonly Dictionary<int, string> ways = [];

    public IReadOnlyList<QuestionTable> ClassQuestions => [table];
    public IReadOnlyDictionary<int, string> AnswerTypes => ways;
    public int Add(NamedQuestion question)
    {
        // Nothing is removed from the table, so its count gives the next free number: 1000000,
        // then 1000001.
        var number = First + table.Count;
        table.Add(number, question.Build);
        ways.Add(number, question.Ways);
        return number;
    }
}
