/*
 * Lets somebody solve questions from pictures alone and then marks the answers. Solve picks and
 * shows random questions, saves their screens as numbered pages, and writes a key file with what
 * is needed to show each of them again. Mark reads this file together with answers.json, restores
 * each question from its key, enters the answer and asks the program for the result. The numbers
 * above the pictures connect both steps: they are the keys in both JSON files.
 */
using System.Text.Json;
using Avalonia.Media.Imaging;

namespace Vantoq.Tools;

/// <summary>
/// Blind solving: saves ready questions without their answers. Whoever sees only the pictures writes FOLDER/answers.json
/// ({"1": "36", "2": "#3", "3": "12!5"}: a typed answer, the third choice in reading order, two boxes), and <see cref="Mark"/> has the program mark them.
/// </summary>
sealed class Solve : Tool
{
    const int InARow = 4,
        OnAPage = 8;
    public override string Name => "solve";
    public override string Usage => "FOLDER 40 QUESTIONS";
    public override string Description => "saves forty of the questions without their answers, for somebody to solve";

    /// <summary>
    /// Mark reads this record back from JSON. Values ends with the state, after the question's own
    /// values, and Choices keeps the reading order that an answer such as "#3" refers to.
    /// </summary>
    public sealed record Key(int Number, int State, int Method, bool Arabic, string[] Values, string[] Choices);

    public override bool Run(ToolOptions options)
    {
        var (folder, others) = options.FolderFirst();
        if (others is not [var many, .. var named] || !int.TryParse(many, out var count))
            throw new UsageException("Say how many questions there should be.");
        // Seeding comes before the shuffle, so the seed also decides which questions are picked,
        // not only their numbers.
        Chance.Seed(options.Seed);
        var screens = new QuestionScreens();
        var numbers = QuestionNames.ReadyNumbers(named);
        Chance.Shuffle(numbers);
        var keys = new Dictionary<int, Key>();
        var shown = new List<(string, Bitmap)>();
        // The count limits questions, not pictures: 40 questions with --draws 3 give up to 120
        // pictures, the three of a question in a row.
        var asked = numbers.Take(count).SelectMany(number => Enumerable.Repeat(number, options.Draws ?? 1));
        foreach (var (number, i) in asked.Select((number, i) => (number, i + 1)))
        {
            // The languages alternate, beginning with Arabic for picture 1.
            var arabic = i % 2 == 1;
            var main = screens.Open(arabic);
            var state = Chance.Integer(1, QuestionStock.Builder(number)!().numofstates + 1);
            main.ShowAlone(number, state);
            var question = main.currentQuestion!;
            keys[i] = new(number, state, main.selectedAnswer, arabic, [.. question.getValues(), $"{state}"], Choices(main));
            shown.Add(($"{i}", screens.Capture()));
        }
        foreach (var (page, i) in shown.Chunk(OnAPage).Select((page, i) => (page, i + 1)))
            QuestionScreens.Save(Path.Combine(folder, $"page-{i:00}.png"), [.. page], InARow);
        File.WriteAllText(KeyFile(folder), JsonSerializer.Serialize(keys));
        Console.WriteLine($"{keys.Count} questions in {folder}");
        return true;
    }

    /// <summary>
    /// The key lies beside the folder, not in it, so the folder can be handed over without the
    /// answers: both "out" and "out/" give "out.key.json".
    /// </summary>
    public static string KeyFile(string folder) => folder.TrimEnd('/') + ".key.json";

    /// <summary>In reading order of the language.</summary>
    static string[] Choices(TheMain main) =>
        [
            .. main.buttonsGUI!.All<AnswerButton>(shownOnly: true)
                .OrderByDescending(face => Math.Round(face.Object.ToScreen((0, 0)).Y))
                .ThenBy(face => face.Object.ToScreen((0, 0)).X * (Language.IsArabic ? -1 : 1))
                .Select(face => face.Choice),
        ];
}

/// <summary>Marks the answers to questions that <see cref="Solve"/> has saved.</summary>
sealed class Mark : Tool
{
    public override string Name => "mark";
    public override string Usage => "FOLDER";
    public override string Description => "marks the answers in FOLDER/answers.json to such questions";

    public override bool Run(ToolOptions options)
    {
        var (folder, _) = options.FolderFirst();
        var keys = JsonSerializer.Deserialize<Dictionary<int, Solve.Key>>(File.ReadAllText(Solve.KeyFile(folder)))!;
        var answers = JsonSerializer.Deserialize<Dictionary<int, string>>(File.ReadAllText(Path.Combine(folder, "answers.json")))!;
        var screens = new QuestionScreens();
        var solved = 0;
        foreach (var (i, key) in keys)
        {
            var main = screens.Open(key.Arabic);
            // The stored values and method bring back the instance in the picture, so no seed is
            // needed here.
            main.ShowAlone(key.Number, key.State, key.Values, key.Method);
            // A question that answers.json leaves out gets an empty answer.
            var answer = answers.GetValueOrDefault(i, "");
            // For "#3", '3' - '1' is 2, the index of the third choice. Only one character may
            // follow the sign, so this reaches nine choices at most; "#10", or a place without a
            // choice, is entered as typed text instead. The button is found by its choice, not by
            // its place.
            if (answer is ['#', var place] && key.Choices.ElementAtOrDefault(place - '1') is { } choice)
                main.buttonsGUI!.All<AnswerButton>().FirstOrDefault(face => face.Choice == choice)?.setChosing(); // a question changed since may offer others
            else
                Give(main.currentAnswer!, answer);
            if (main.currentAnswer!.getResult())
                solved++;
            else
                Console.WriteLine(
                    $"{i} (question {key.Number}, {(key.Arabic ? "Arabic" : "English")}): \"{answer}\", right is \"{main.currentQuestion!.theCorrectAnswer}\""
                );
        }
        Console.WriteLine($"{solved} of {keys.Count} solved");
        // A single unsolved question makes the tool return false, and with it the exit code 1.
        return solved == keys.Count;
    }

    /// <summary>Enters an answer. Where a pupil taps, draws or circles, it may be described in words, which only people can judge.</summary>
    static void Give(FatherOfTheAnswer to, string answer)
    {
        try
        {
            // Only these two kinds of exception are taken as an unreadable answer; any other ends
            // the marking.
            to.setStudentAnswer(answer);
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException) { } // it stays without an answer
    }
}
