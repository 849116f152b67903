/*
 * Prints questions for reading on the console. Run takes one of two paths: if only lessons are
 * named, List writes a line for each question of a lesson; otherwise Print writes some instances
 * of each question in both languages, followed by the faults of its content. The second Print lays
 * out one instance, with Places and Formula supplying the placeholder values. Language and random
 * source are shared state, which the first Print sets before it builds a question.
 */
using System.Text.RegularExpressions;

namespace Vantoq.Tools;

/// <summary>Shows questions as text: what pupils read, what can be chosen, what is right, and what is wrong with it.</summary>
sealed partial class Draw : Tool
{
    public const string Command = "draw";
    const int Instances = 3;
    public override string Name => Command;
    public override string Usage => "QUESTIONS";
    public override string Description => "shows instances in both languages, names what is still to be written and what is faulty";

    public override bool Run(ToolOptions options)
    {
        // All is true for an empty list, so the count keeps a call without arguments from being
        // taken for a list of lessons.
        if (options.Arguments.All(LessonQuestions.IsLesson) && options.Arguments.Count > 0)
            return options.Arguments.TrueForAll(List);
        var numbers = QuestionNames.Numbers(options.Arguments);
        var good = true;
        // An exception ends only its own question: it is printed as a fault, and the loop goes on
        // with the next number.
        foreach (var number in numbers)
            try
            {
                good &= Print(number, options);
            }
            catch (Exception e)
            {
                Console.WriteLine("FAULT " + QuestionCheck.Told(e));
                good = false;
            }
        Console.WriteLine($"\nThe same instances again: --seed {options.Seed}");
        return good;
    }

    /// <summary>A lesson's questions by difficulty, a line for each.</summary>
    static bool List(string lesson)
    {
        Console.WriteLine($"{lesson} in {LessonQuestions.UnitOf(lesson)}: {Terms.Get(lesson)}");
        var (asked, good) = (new HashSet<int>(), true);
        foreach (var (difficulty, number) in LessonQuestions.Of(lesson))
        {
            var text =
                QuestionStock.Builder(number) is not { } build ? "there is no such question"
                : ReadyQuestions.Contains(number) ? GeneratedQuestion.Of(build()).Text.ReplaceLineEndings(" ").Replace(@"\ ", "")
                : "still to be written";
            Console.WriteLine($"  {difficulty, -8} {number, 5}  {QuestionFiles.Of(number), -38} {text}");
            if (asked.Add(number))
                continue;
            Console.WriteLine($"FAULT {lesson} has question {number} twice");
            good = false;
        }
        return good;
    }

    static bool Print(int number, ToolOptions options)
    {
        var build = QuestionStock.Builder(number)!;
        Console.WriteLine($"\n===== {QuestionNames.Trial.NameOf(number)}  {QuestionFiles.Of(number)}");
        var missing = ReadyQuestions.Missing(build);
        if (missing.Count > 0)
            Console.WriteLine("To be written: " + string.Join(", ", missing));
        foreach (var arabic in new[] { true, false })
        {
            Language.Choose(arabic);
            Chance.Seed(options.Seed); // the same instances in both languages
            var question = build();
            // States count from 1. A question with two states and the usual three instances is
            // printed six times per language, twelve times in all.
            for (int state = 1; state <= question.numofstates; state++)
            for (int i = 0; i < (options.Draws ?? Instances); i++)
                Print(GeneratedQuestion.Of(question, state), question.numofstates > 1 ? $"variant {state}: " : "");
        }
        // Missing content doesn't stop this check, so a question can show both kinds of trouble;
        // either makes the result false.
        var faults = QuestionNames.Trial.HasOwnWords(number) ? ContentCheck.Of(build) : [];
        foreach (var fault in faults)
            Console.WriteLine("FAULT " + fault);
        return missing.Count + faults.Count == 0;
    }

    static void Print(GeneratedQuestion drawn, string variant)
    {
        Console.WriteLine($"\n{variant}{drawn.Text}");
        if (drawn.Labels.Count > 0)
            Console.WriteLine("  labels  " + string.Join(" | ", drawn.Labels.Select((label, i) => $"{{{i}}} {label}")));
        // A null entry is printed as [ ], so 3 and null give "3 | [ ]"; with nothing to show, the
        // joined text is empty and the line is left out.
        if (string.Join(" | ", drawn.Shown.Select(thing => thing ?? "[ ]")) is { } shown && shown.Trim() != "")
            Console.WriteLine("  shown   " + shown);
        if (Terms.Widget(drawn.Question.WidgetNumber) is { } widget)
            Console.WriteLine("  widget  " + widget.GetRawText().ReplaceLineEndings(" "));
        if (Terms.Picture(drawn.Question.PictureNumber) is { } picture)
            Console.WriteLine("  picture " + WhiteSpace().Replace(picture.GetRawText(), " "));
        if (Places(drawn.Question).ToList() is { Count: > 0 } places)
            Console.WriteLine("  places  " + string.Join(" | ", places));
        if (drawn.Question.OffersChoices)
            Console.WriteLine("  choices " + string.Join(" | ", drawn.Choices));
        Console.WriteLine("  right   " + drawn.RightAnswer);
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace();

    /// <summary>The placeholders that texts and solutions can use (variables, fractions, drawn numbers), with their values.</summary>
    static IEnumerable<string> Places(Question question)
    {
        var named = new[] { 'x', 'f' }
            .SelectMany(kind =>
                Enumerable.Range(0, 40).Select(i => (Place: $"@{kind}{i}@", Formula: kind == 'x' ? Formula(question, i) : ""))
            )
            .Select(one => (one.Place, one.Formula, Value: question.Filled(one.Place)))
            .Where(one => one.Value != one.Place)
            .Select(one => $"{one.Place} {one.Value}{one.Formula}")
            .ToList();
        var drawn = question.Values.Select((value, i) => $"@v{i}@ {NumberText.Of(value)}");
        // A SimpleQuestion with three values and three named placeholders lists just the names;
        // with four values the drawn numbers follow too.
        return question is SimpleQuestion && question.Values.Count <= named.Count ? named : named.Concat(drawn);
    }

    /// <summary>
    /// Places asks for indexes up to 39, so ElementAtOrDefault is needed where the list is shorter;
    /// without a LimitationLabel the text is empty.
    /// </summary>
    static string Formula(Question question, int variable) =>
        question is SimpleQuestion simple && simple.variablesLimitations.ElementAtOrDefault(variable) is LimitationLabel computed
            ? $" = {computed.label}"
            : "";
}
