using Vantoq.Questions.Topics;
using static Vantoq.Questions.AnswerMethods;
using static Vantoq.Stock.Authoring;

namespace Vantoq.Tools;

/// <summary>
/// A question bank that gives temporary numbers to questions outside of the real banks, so that the tools can show them. Their names are
/// - a topic class, with its constructor's arguments ("-" is null) and the ids of answer methods, if needed: <c>statistics5</c>,
///   <c>Possibilities:q2571:1078:1..9:18:0:3:yellow2_1,blue2_1,pink2_1:1:1:1:-@6</c>;
/// - the questions that a lesson's set defines itself, or one of them: <c>S1_C2_U1_L1</c>, <c>S1_C2_U1_L1:1434</c>.
/// </summary>
sealed class TrialBank : IQuestionBank
{
    const int FirstNumber = 1_000_000;
    const string CombinedSetName = "Combined";
    readonly QuestionTable table = [];
    readonly Dictionary<int, string> answerMethodIds = [],
        namesByNumber = [];

    public IReadOnlyList<QuestionTable> ClassQuestions => [table];
    public IReadOnlyDictionary<int, string> AnswerTypes => answerMethodIds;

    /// <summary>The numbers of all topic classes that have a constructor without parameters.</summary>
    public IReadOnlyList<int> TopicsWithoutArguments =>
        field ??= [
            .. typeof(TopicQuestion)
                .Assembly.GetTypes()
                .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(TopicQuestion)) && type.GetConstructor([]) != null)
                .Select(type => TryAddQuestion(type.Name)!.Value),
        ];

    /// <summary>
    /// Whether the question has texts and pictures of its own. The questions of <see cref="TryAddSet"/> use those of a bank's question, which may not
    /// match.
    /// </summary>
    public bool HasOwnContent(int number) => !NameOf(number).StartsWith("S1_") && !NameOf(number).StartsWith(CombinedSetName);

    public string NameOf(int number) => namesByNumber.GetValueOrDefault(number, NumberText.Format(number));

    /// <summary>An example of each template class that no bank uses yet, by the class's name.</summary>
    static readonly Dictionary<string, Func<Question>> templateExamples = new()
    {
        [nameof(AngouriFractionQuestion)] = () =>
            AnyFraction(
                "halfway",
                [F(0, 1..3, 3), F(0, 1..4, 4)],
                correct: "#(@f0@ + @f1@) / 2#",
                wrong: ["#@f0@ + @f1@#", "#(@f0@ + @f1@) / 4#", "#@f0@ + @f1@ / 2#"]
            ),
    };

    public int? TryAddQuestion(string name)
    {
        if (templateExamples.TryGetValue(name, out var createExample))
            return AddToTable(name, createExample, $"{ChooseFormula}");
        var parts = name.Split('@')[0].Split(':');
        if (typeof(TopicQuestion).Assembly.GetType($"{typeof(TopicQuestion).Namespace}.{parts[0]}") is not { IsAbstract: false } type)
            return null;
        var constructor = type.GetConstructors()
            .FirstOrDefault(c =>
                c.GetParameters().Length >= parts.Length - 1
                && c.GetParameters().Skip(parts.Length - 1).All(p => p.IsOptional)
                && c.GetParameters().Zip(parts.Skip(1)).All(p => CanConvert(p.Second, p.First.ParameterType))
            );
        if (constructor == null)
            return null;
        Question CreateQuestion() =>
            (Question)
                constructor.Invoke([
                    .. constructor
                        .GetParameters()
                        .Select((p, i) => i + 1 < parts.Length ? ParseArgument(parts[i + 1], p.ParameterType) : p.DefaultValue),
                ]);
        return AddToTable(name, CreateQuestion, name.Split('@') is [_, var ids] ? ids : DefaultMethodId(CreateQuestion));
    }

    /// <summary>
    /// Adds the questions that a lesson's set defines itself, or one of them, and returns their numbers; null if there is no such set. The set
    /// "Combined" contains the older questions.
    /// </summary>
    public IEnumerable<int>? TryAddSet(string name)
    {
        var (setName, requestedNumber) = name.Split(':') is [var setText, var numberText] ? (setText, numberText) : (name, "");
        var questionSet =
            setName == CombinedSetName
                ? new MainOrvy().Combined
                : LessonsGeneralMgr.Lessons.Values.FirstOrDefault(lesson => lesson.Name == setName);
        var requestedQuestions = questionSet?.OwnQuestions.Where(question => requestedNumber == "" || requestedNumber == $"{question.Key}");
        return requestedQuestions
            ?.Select(question =>
                AddToTable($"{setName}:{question.Key}", () => questionSet!.Build(question.Key), question.Value.AnswerMethodIds)
            )
            .ToList();
    }

    int AddToTable(string name, Func<Question> build, string methodIds)
    {
        var number = FirstNumber + table.Count;
        table.Add(number, build);
        answerMethodIds.Add(number, methodIds);
        namesByNumber.Add(number, name);
        return number;
    }

    /// <summary>Whether an argument can be converted to a parameter's type. This distinguishes constructors with equally many parameters.</summary>
    static bool CanConvert(string text, Type type) =>
        type == typeof(bool) ? bool.TryParse(text, out _) : type != typeof(int) || int.TryParse(text, out _);

    /// <summary>Returns the id of the answer method: choosing an answer (1), or filling boxes (11) if the question offers no choices.</summary>
    static string DefaultMethodId(Func<Question> build)
    {
        try
        {
            return GeneratedQuestion.Create(build()).Choices.Count > 0 ? "1" : "11";
        }
        catch (Exception)
        {
            return "1"; // the tool shows the error when it draws the question itself
        }
    }

    static object? ParseArgument(string text, Type type) =>
        type switch
        {
            _ when text == "-" => null,
            _ when type == typeof(Limitation) => text.Split("..") is [var minimum, var maximum]
                ? new Limitation(int.Parse(minimum), int.Parse(maximum))
                : new Limitation(int.Parse(text), int.Parse(text)),
            { IsEnum: true } => Enum.Parse(type, text),
            _ when type == typeof(List<Limitation>) => text.Split(',')
                .Select(item => (Limitation)ParseArgument(item, typeof(Limitation))!)
                .ToList(),
            _ when type == typeof(List<string>) => text.Split(',').ToList(),
            _ when type == typeof(string[]) => text.Split(','),
            _ when type == typeof(int[,,]) => ParseTable(text),
            _ when type == typeof(List<int>) => text.Split(',').Select(int.Parse).ToList(),
            _ => Convert.ChangeType(text, type, NumberText.Culture),
        };

    /// <summary>Parses figures, each with two sides and a height, such as "4,1,7;1,3,1".</summary>
    static int[,,] ParseTable(string text)
    {
        var rows = text.Split(';').Select(row => row.Split(',').Select(int.Parse).ToArray()).ToArray();
        var table = new int[rows.Length, 2, 2];
        for (int i = 0; i < rows.Length; i++)
            (table[i, 0, 0], table[i, 1, 0], table[i, 0, 1]) = (rows[i][0], rows[i][1], rows[i][2]);
        return table;
    }
}
