/*
 * Turns names from the command line into question numbers. Of tries the possible meanings in a
 * fixed order, from a plain number to a content file, and calls itself for the lessons of a unit.
 * Numbers joins the results without duplicates, and ReadyNumbers keeps those that can be shown. To
 * find the questions of a content file, candidates are built one by one while the shared
 * Terms.Asked points to a set that receives their text keys.
 */
using System.Text.Json;

namespace Vantoq.Tools;

/// <summary>The questions of the stock, by what their writers call them.</summary>
static class QuestionNames
{
    /// <summary>Questions that no bank asks for yet. Their numbers come after those of all banks.</summary>
    public static readonly TrialBank Trial = new();
    static IEnumerable<int> All => Banks.All.SelectMany(bank => bank.AnswerTypes.Keys).Distinct().Order();

    /// <summary>Without names, the whole stock.</summary>
    public static List<int> Numbers(IReadOnlyCollection<string> names) => [.. names.Count == 0 ? All : names.SelectMany(Of).Distinct()];

    /// <summary>The questions of these names that can be shown and answered already.</summary>
    public static List<int> ReadyNumbers(IReadOnlyCollection<string> names)
    {
        var (main, numbers) = (TheMain.theMainObj, Numbers(names));
        main.initQuestions(useFilter: true, []);
        var (ready, waiting) = (new List<int>(), new List<int>());
        // Both tests must pass for a number to count as ready. Each list keeps the order in which
        // the questions were named.
        foreach (var number in numbers)
            (ReadyQuestions.Contains(number) && main.MethodsFor(number).Count > 0 ? ready : waiting).Add(number);
        if (waiting.Count > 0)
            Console.WriteLine($"Not ready yet ({Draw.Command} says why): {string.Join(' ', waiting.Select(Trial.NameOf))}");
        return ready;
    }

    static IEnumerable<int> Of(string name)
    {
        if (int.TryParse(name, out var number))
            return QuestionStock.Builder(number) != null ? [number] : throw new UsageException($"There is no question {number}.");
        // Both ends belong to the range and gaps are skipped: 1440-1450 gives the existing numbers
        // among these eleven. A reversed range such as 1450-1440 matches nothing and throws.
        if (name.Split('-') is [var first, var last] && int.TryParse(first, out var from) && int.TryParse(last, out var to))
            return All.Where(n => n >= from && n <= to).ToList() is { Count: > 0 } range
                ? range
                : throw new UsageException($"There are no questions from {from} to {to}.");
        if (Banks.All.FirstOrDefault(bank => bank.GetType().Name == name) is { } wanted)
            return wanted.AnswerTypes.Keys.Order();
        if (LessonQuestions.IsLesson(name))
            return LessonQuestions.Of(name).Select(question => question.Number);
        if (LessonQuestions.IsUnit(name))
            return LessonQuestions.LessonsOf(name).SelectMany(Of);
        if (Trial.TryAdd(name) is { } topic)
            return [topic];
        if (Trial.TryAddForms(name) is { } forms)
            return forms;
        // A name that has a file in both folders means the one in banks, because that folder is
        // tried first.
        foreach (var folder in new[] { "banks", "topics" })
            if (Content.File(folder, name + ".json") is var file && File.Exists(file))
                return WithTextsOf(file, folder == "topics" ? Trial.Plain : All);
        throw new UsageException(
            $"\"{name}\" is neither a question's number nor a lesson nor a lesson's set nor a bank nor a file in content/banks or content/topics nor a class in src/Questions/Topics."
        );
    }

    /// <summary>The questions whose texts lie in this file, also those that share the text of another one.</summary>
    static IEnumerable<int> WithTextsOf(string file, IEnumerable<int> among)
    {
        using var content = JsonDocument.Parse(
            File.ReadAllText(file),
            new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
        );
        var keys = content.RootElement.GetProperty("texts").EnumerateObject().Select(text => text.Name).ToHashSet();
        // One common key is enough. Each candidate is built once to learn its keys, so a file in
        // banks costs a build of every question in the stock.
        return [.. among.Where(number => TextsOf(number).Overlaps(keys))];
    }

    static HashSet<string> TextsOf(int number)
    {
        var asked = new HashSet<string>();
        // This is shared state, so it must be null again before other questions are built, or
        // their keys would land in this set too. A failure before the first key is passed on;
        // after that, the keys collected so far are the result.
        Terms.Asked = asked;
        try
        {
            GeneratedQuestion.Of(QuestionStock.Builder(number)!());
        }
        catch (Exception) when (asked.Count > 0) { } // a question that isn't written yet can fail later on
        finally
        {
            Terms.Asked = null;
        }
        return asked;
    }
}
