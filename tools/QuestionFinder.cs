using System.Text.Json;

namespace Vantoq.Tools;

/// <summary>Finds the questions that are named on the command line, such as by number, lesson, bank or file.</summary>
static class QuestionFinder
{
    /// <summary>Questions that no real bank contains. Their numbers are higher than those of all banks.</summary>
    public static readonly TrialBank TrialQuestions = new();
    static IEnumerable<int> StockNumbers => Banks.All.SelectMany(bank => bank.AnswerTypes.Keys).Distinct().Order();

    /// <summary>Returns the numbers of the named questions; without names, those of the whole stock.</summary>
    public static List<int> FindNumbers(IReadOnlyCollection<string> names) =>
        [.. names.Count == 0 ? StockNumbers : names.SelectMany(FindByName).Distinct()];

    /// <summary>Returns the named questions that can be shown and answered already, and prints the numbers of the others.</summary>
    public static List<int> FindReadyNumbers(IReadOnlyCollection<string> names)
    {
        var (main, numbers) = (TheMain.theMainObj, FindNumbers(names));
        main.initQuestions(useFilter: true, []);
        var (ready, notReady) = (new List<int>(), new List<int>());
        foreach (var number in numbers)
            (ReadyQuestions.Contains(number) && main.MethodsFor(number).Count > 0 ? ready : notReady).Add(number);
        if (notReady.Count > 0)
            Console.WriteLine(
                $"Not ready yet ({DrawTool.CommandName} says why): {string.Join(' ', notReady.Select(TrialQuestions.NameOf))}"
            );
        return ready;
    }

    static IEnumerable<int> FindByName(string name)
    {
        if (int.TryParse(name, out var number))
            return QuestionStock.FindBuilder(number) != null ? [number] : throw new UsageException($"There is no question {number}.");
        if (
            name.Split('-') is [var firstText, var lastText]
            && int.TryParse(firstText, out var firstNumber)
            && int.TryParse(lastText, out var lastNumber)
        )
            return StockNumbers.Where(n => n >= firstNumber && n <= lastNumber).ToList() is { Count: > 0 } range
                ? range
                : throw new UsageException($"There are no questions from {firstNumber} to {lastNumber}.");
        if (Banks.All.FirstOrDefault(bank => bank.GetType().Name == name) is { } namedBank)
            return namedBank.AnswerTypes.Keys.Order();
        if (LessonQuestions.IsLesson(name))
            return LessonQuestions.QuestionsOf(name).SelectMany(question => FindByName($"{question.Number}"));
        if (LessonQuestions.IsUnit(name))
            return LessonQuestions.LessonsOf(name).SelectMany(FindByName);
        if (TrialQuestions.TryAddQuestion(name) is { } topicNumber)
            return [topicNumber];
        if (TrialQuestions.TryAddSet(name) is { } setNumbers)
            return setNumbers;
        foreach (var folder in new[] { "banks", "topics" })
            if (Content.FilePath(folder, name + ".json") is var file && File.Exists(file))
                return FindByTextFile(file, folder == "topics" ? TrialQuestions.TopicsWithoutArguments : StockNumbers);
        throw new UsageException(
            $"\"{name}\" is neither a question's number nor a lesson nor a lesson's set nor a bank nor a file in content/banks or content/topics nor a class in src/Questions/Topics."
        );
    }

    /// <summary>Returns the questions that use a text from this file, even if the text was written for another question.</summary>
    static IEnumerable<int> FindByTextFile(string file, IEnumerable<int> candidates)
    {
        using var content = JsonDocument.Parse(
            File.ReadAllText(file),
            new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
        );
        var keys = content.RootElement.GetProperty("texts").EnumerateObject().Select(text => text.Name).ToHashSet();
        return [.. candidates.Where(number => TextKeysOf(number).Overlaps(keys))];
    }

    static HashSet<string> TextKeysOf(int number)
    {
        var requestedKeys = new HashSet<string>();
        Terms.RequestedKeys = requestedKeys;
        try
        {
            GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!());
        }
        catch (Exception) when (requestedKeys.Count > 0) { } // an unfinished question can fail after it has requested its texts
        finally
        {
            Terms.RequestedKeys = null;
        }
        return requestedKeys;
    }
}
