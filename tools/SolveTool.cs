using System.Text.Json;
using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>
/// Saves pictures of questions without their answers, for somebody who solves them from the pictures alone. <see cref="MarkTool"/> then marks the
/// answers.
/// </summary>
sealed class SolveTool : Tool
{
    const int Columns = 4,
        QuestionsPerPage = 8;

    /// <summary>Says how to write the answers that <see cref="MarkTool"/> reads.</summary>
    public const string AnswersHint = """
        Write the answers into FOLDER/answers.json, such as {"1": "36", "2": "#3", "3": "12!5"}:
        a typed answer, the third choice in reading order, and two boxes. "mark FOLDER" then marks them.
        """;
    public override string Name => "solve";
    public override string Usage => "FOLDER 40 QUESTIONS";
    public override string Description => "saves forty of the questions without their answers, for somebody to solve";

    /// <summary>A saved question with all that is needed to show it again and to mark its answer. "State" is the question's variant.</summary>
    public sealed record AnswerKey(int Number, int State, int Method, bool Arabic, string[] Values, string[] Choices);

    public override bool Run(ToolOptions options)
    {
        var (folder, remaining) = options.SplitOffFolder();
        if (remaining is not [var countText, .. var questionNames] || !int.TryParse(countText, out var count))
            throw new UsageException("Say how many questions there should be.");
        RandomSource.Seed(options.Seed);
        var screens = new QuestionScreens();
        var numbers = QuestionFinder.FindReadyNumbers(questionNames);
        RandomSource.Shuffle(numbers);
        var savedQuestions = new Dictionary<int, AnswerKey>();
        var screenshots = new List<(string, Bitmap)>();
        var questionNumbers = numbers.Take(count).SelectMany(number => Enumerable.Repeat(number, options.DrawCount ?? 1));
        foreach (var (number, i) in questionNumbers.Select((number, i) => (number, i + 1)))
        {
            var isArabic = i % 2 == 1;
            var main = screens.OpenExerciseScreen(isArabic);
            var variant = RandomSource.NextInteger(1, QuestionStock.FindBuilder(number)!().numofstates + 1);
            main.ShowSingleQuestion(number, variant);
            var question = main.currentQuestion!;
            savedQuestions[i] = new(
                number,
                variant,
                main.selectedAnswer,
                isArabic,
                [.. question.getValues(), $"{variant}"],
                ChoicesInReadingOrder(main)
            );
            screenshots.Add(($"{i}", screens.TakeScreenshot()));
        }
        foreach (var (page, i) in screenshots.Chunk(QuestionsPerPage).Select((page, i) => (page, i + 1)))
            QuestionScreens.SaveSheet(Path.Combine(folder, $"page-{i:00}.png"), [.. page], Columns);
        File.WriteAllText(KeyFilePath(folder), JsonSerializer.Serialize(savedQuestions));
        Console.WriteLine($"{savedQuestions.Count} questions in {folder}\n{AnswersHint}");
        return true;
    }

    public static string KeyFilePath(string folder) => folder.TrimEnd('/') + ".key.json";

    /// <summary>Returns the visible choices from top to bottom, and each line in the reading direction of the language.</summary>
    static string[] ChoicesInReadingOrder(TheMain main) =>
        [
            .. main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true)
                .OrderByDescending(button => Math.Round(button.Owner.ToScreen((0, 0)).Y))
                .ThenBy(button => button.Owner.ToScreen((0, 0)).X * (Language.IsArabic ? -1 : 1))
                .Select(button => button.Choice),
        ];
}

/// <summary>Marks the answers to questions that <see cref="SolveTool"/> has saved.</summary>
sealed class MarkTool : Tool
{
    public override string Name => "mark";
    public override string Usage => "FOLDER";
    public override string Description => "marks the answers in FOLDER/answers.json to such questions";

    public override bool Run(ToolOptions options)
    {
        var (folder, _) = options.SplitOffFolder();
        var savedQuestions = ReadJsonFile<Dictionary<int, SolveTool.AnswerKey>>(SolveTool.KeyFilePath(folder));
        var answers = ReadJsonFile<Dictionary<int, string>>(Path.Combine(folder, "answers.json"));
        var screens = new QuestionScreens();
        var rightCount = 0;
        foreach (var (i, savedQuestion) in savedQuestions)
        {
            var main = screens.OpenExerciseScreen(savedQuestion.Arabic);
            main.ShowSingleQuestion(savedQuestion.Number, savedQuestion.State, savedQuestion.Values, savedQuestion.Method);
            var answer = answers.GetValueOrDefault(i, "");
            if (answer is ['#', var digit] && savedQuestion.Choices.ElementAtOrDefault(digit - '1') is { } choice)
                main.buttonsGUI!.FindAll<AnswerButton>().FirstOrDefault(button => button.Choice == choice)?.setChosing(); // the choice is missing if the question has changed since
            else
                EnterAnswer(main.currentAnswer!, answer);
            if (main.currentAnswer!.getResult())
                rightCount++;
            else
                Console.WriteLine(
                    $"{i} (question {savedQuestion.Number}, {(savedQuestion.Arabic ? "Arabic" : "English")}): \"{answer}\", right is \"{main.currentQuestion!.theCorrectAnswer}\""
                );
        }
        Console.WriteLine($"{rightCount} of {savedQuestions.Count} solved");
        return rightCount == savedQuestions.Count;
    }

    static T ReadJsonFile<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file))!;
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            throw new UsageException($"{file} can't be read: {JsonMistake.MessageOf(e)}\n{SolveTool.AnswersHint}");
        }
    }

    /// <summary>Enters an answer. If pupils tap or draw, the solver may have described the answer in words, which can't be entered.</summary>
    static void EnterAnswer(FatherOfTheAnswer answerMethod, string answer)
    {
        try
        {
            answerMethod.setStudentAnswer(answer);
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException) { } // the question stays without an answer
    }
}
