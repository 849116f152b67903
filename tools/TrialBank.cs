using Vantoq.Questions.Topics;
using static Vantoq.Questions.AnswerMethods;
using static Vantoq.Stock.Authoring;

namespace Vantoq.Tools;

/// <summary>
/// Gives numbers to topic classes that no bank asks for yet, so that they can be looked at. They are named with what their constructor
/// takes, and perhaps ways to answer: <c>statistics5</c>, <c>Possibilities:q2571:1078:1..9:18:0:3:yellow2_1,blue2_1,pink2_1:1:1:1:-@6</c>. "-" stands for nothing.
/// What a lesson's set asks in a form of its own gets numbers, too: <c>S1_C2_U7_L1</c>, or one of them, <c>S1_C2_U7_L1:145</c>.
/// </summary>
sealed class TrialBank : IQuestionBank
{
    const int First = 1_000_000;
    const string Combined = "Combined";
    readonly QuestionTable table = [];
    readonly Dictionary<int, string> ways = [],
        names = [];

    public IReadOnlyList<QuestionTable> ClassQuestions => [table];
    public IReadOnlyDictionary<int, string> AnswerTypes => ways;

    /// <summary>All topic classes whose constructor needs no arguments.</summary>
    public IReadOnlyList<int> Plain =>
        field ??= [
            .. typeof(TopicQuestion)
                .Assembly.GetTypes()
                .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(TopicQuestion)) && type.GetConstructor([]) != null)
                .Select(type => TryAdd(type.Name)!.Value),
        ];

    /// <summary>
    /// False for what <see cref="TryAddForms"/> adds: it borrows the bank's texts and pictures, which needn't suit it, since pupils meet the bank's question.
    /// </summary>
    public bool HasOwnWords(int number) => !NameOf(number).StartsWith("S1_") && !NameOf(number).StartsWith(Combined);

    public string NameOf(int number) => names.GetValueOrDefault(number, NumberText.Of(number));

    /// <summary>Kinds of template questions that no bank asks for yet, with an example.</summary>
    static readonly Dictionary<string, Func<Question>> kinds = new()
    {
        [nameof(AngouriFractionQuestion)] = () =>
            AnyFraction(
                "halfway",
                [F(0, 1..3, 3), F(0, 1..4, 4)],
                correct: "#(@f0@ + @f1@) / 2#",
                wrong: ["#@f0@ + @f1@#", "#(@f0@ + @f1@) / 4#", "#@f0@ + @f1@ / 2#"]
            ),
    };

    public int? TryAdd(string name)
    {
        if (kinds.TryGetValue(name, out var example))
            return Add(name, example, $"{ChooseFormula}");
        var parts = name.Split('@')[0].Split(':');
        if (typeof(TopicQuestion).Assembly.GetType($"{typeof(TopicQuestion).Namespace}.{parts[0]}") is not { IsAbstract: false } type)
            return null;
        var maker = type.GetConstructors()
            .FirstOrDefault(c =>
                c.GetParameters().Length >= parts.Length - 1
                && c.GetParameters().Skip(parts.Length - 1).All(p => p.IsOptional)
                && c.GetParameters().Zip(parts.Skip(1)).All(p => Suits(p.Second, p.First.ParameterType))
            );
        if (maker == null)
            return null;
        Question Make() =>
            (Question)
                maker.Invoke([
                    .. maker.GetParameters().Select((p, i) => i + 1 < parts.Length ? Value(parts[i + 1], p.ParameterType) : p.DefaultValue),
                ]);
        return Add(name, Make, name.Split('@') is [_, var ids] ? ids : UsualWay(Make));
    }

    /// <summary>The forms of a lesson's set, or of the older questions in one table.</summary>
    public IEnumerable<int>? TryAddForms(string name)
    {
        var (set, wanted) = name.Split(':') is [var first, var number] ? (first, number) : (name, "");
        var forms =
            set == Combined ? new MainOrvy().Combined : LessonsGeneralMgr.Lessons.Values.FirstOrDefault(lesson => lesson.Name == set);
        var wantedForms = forms?.Own.Where(form => wanted == "" || wanted == $"{form.Key}");
        return wantedForms?.Select(form => Add($"{set}:{form.Key}", () => forms!.Build(form.Key), form.Value.Ways)).ToList();
    }

    int Add(string name, Func<Question> build, string by)
    {
        var number = First + table.Count;
        table.Add(number, build);
        ways.Add(number, by);
        names.Add(number, name);
        return number;
    }

    /// <summary>Tells apart constructors that take as many things.</summary>
    static bool Suits(string text, Type type) =>
        type == typeof(bool) ? bool.TryParse(text, out _) : type != typeof(int) || int.TryParse(text, out _);

    /// <summary>Choosing, or boxes where there is nothing to choose from.</summary>
    static string UsualWay(Func<Question> build)
    {
        try
        {
            return GeneratedQuestion.Of(build()).Choices.Count > 0 ? "1" : "11";
        }
        catch (Exception)
        {
            return "1"; // whoever asked for it will see why it can't be drawn
        }
    }

    static object? Value(string text, Type type) =>
        type switch
        {
            _ when text == "-" => null,
            _ when type == typeof(Limitation) => text.Split("..") is [var least, var most]
                ? new Limitation(int.Parse(least), int.Parse(most))
                : new Limitation(int.Parse(text), int.Parse(text)),
            { IsEnum: true } => Enum.Parse(type, text),
            _ when type == typeof(List<Limitation>) => text.Split(',')
                .Select(part => (Limitation)Value(part, typeof(Limitation))!)
                .ToList(),
            _ when type == typeof(List<string>) => text.Split(',').ToList(),
            _ when type == typeof(string[]) => text.Split(','),
            _ when type == typeof(int[,,]) => Table(text),
            _ when type == typeof(List<int>) => text.Split(',').Select(int.Parse).ToList(),
            _ => Convert.ChangeType(text, type, NumberText.Culture),
        };

    /// <summary>Figures with two sides and a height: "4,1,7;1,3,1".</summary>
    static int[,,] Table(string text)
    {
        var rows = text.Split(';').Select(row => row.Split(',').Select(int.Parse).ToArray()).ToArray();
        var table = new int[rows.Length, 2, 2];
        for (int i = 0; i < rows.Length; i++)
            (table[i, 0, 0], table[i, 1, 0], table[i, 0, 1]) = (rows[i][0], rows[i][1], rows[i][2]);
        return table;
    }
}
