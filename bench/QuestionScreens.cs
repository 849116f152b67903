/*
 * Draws exercise questions in a headless window, for people to look at or to solve.
 * QuestionScreens holds one stage and window: Numbers turns names into question numbers, Open
 * builds the scene for a language, the caller shows a question on it, and Capture and Save make
 * the pictures. Its constructor must run before Numbers, because both set TheMain.Banks.
 * QuestionSheets writes the right answers above the pictures. BlindSolving keeps them out and
 * writes a key file, from which BlindMarking shows the same questions again and marks the answers.
 */
using System.Text.Json;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Vantoq.Stock;

namespace Vantoq.Bench;

/// <summary>Question screens as pupils meet them, drawn without a screen or a server.</summary>
sealed class QuestionScreens
{
    const double Height = 2000;
    readonly Stage stage = new();
    readonly StageView view;
    readonly Window window;

    /// <summary>Shows nothing by itself.</summary>
    sealed class Waiting : Exercise
    {
        public override ExerciseRun Run { get; } = new PracticeRun(10);
        public override void Begin() => Main.progress.Begin(Run.Count);
    }

    public QuestionScreens()
    {
        // Skia draws for real here, since a captured frame needs pixels. No main loop is started,
        // so Settle has to run the waiting jobs itself.
        ViewApplication.Builder.UseSkia().UseHarfBuzz().UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false }).SetupWithoutStarting();
        TheMain.Banks = Banks.All;
        view = new StageView(stage) { RunsFrames = false, CanvasHeight = Height };
        window = new Window { Width = Stage.CanvasWidth / 2, Height = Height / 2, Content = view };
        window.Show();
    }

    /// <summary>Screens are built for one language.</summary>
    public TheMain Open(bool arabic)
    {
        // The language has to be set before the scene is made. The main object is read after
        // Settle, when the new scene has run its first frames.
        Language.Choose(arabic);
        stage.Show(ExerciseScene.Make(new Waiting()));
        Settle();
        TheMain.theMainObj.CanvasForLoading.Object.Active = false;
        return TheMain.theMainObj;
    }
    public void Settle()
    {
        // Jobs, frames and refreshes can set off one another, so they take turns four times, which
        // moves the stage on by 4 × .3 = 1.2.
        for (int i = 0; i < 4; i++)
        {
            Avalonia.Threading.Dispatcher.UIThread.RunJobs();
            stage.Frame(.3); // what moves comes to rest
            view.Refresh();
        }
        window.UpdateLayout();
    }
    public Bitmap Capture()
    {
        Settle();
        return window.CaptureRenderedFrame()!;
    }

    /// <summary>Several screens in one picture, each with a line above it.</summary>
    public static void Save(string file, List<(string Line, Bitmap Screen)> screens, int inARow)
    {
        const int line = 36, gap = 8;
        int width = (int)Stage.CanvasWidth / 2 + gap, height = (int)Height / 2 + line + gap;
        // The number of rows is rounded up: 9 screens with 4 in a row need (9 + 3) / 4 = 3 rows.
        // Fewer screens than a row holds make a narrower sheet.
        using var sheet = new RenderTargetBitmap(new PixelSize(width * Math.Min(inARow, screens.Count), height * ((screens.Count + inARow - 1) / inARow)));
        // The inner block closes the canvas before the sheet is saved, because the drawing is
        // complete only then.
        using (var canvas = sheet.CreateDrawingContext())
        {
            canvas.FillRectangle(Avalonia.Media.Brushes.White, new Rect(sheet.Size));
            for (int i = 0; i < screens.Count; i++)
            {
                var (text, screen) = screens[i];
                // With 4 in a row, screen 5 lands in column 1 of row 1, all counted from 0.
                Point corner = new(i % inARow * width, i / inARow * height);
                canvas.DrawText(new FormattedText(text, NumberText.Culture, FlowDirection.LeftToRight, new Typeface(FontFamily.Default), 24, Avalonia.Media.Brushes.Black), corner);
                canvas.DrawImage(screen, new Rect(corner + new Point(0, line), screen.Size));
            }
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        sheet.Save(file, PngBitmapEncoderOptions.Default);
    }

    /// <summary>Numbers, topic classes, or the name of a content file: the questions whose texts it holds, if they are ready and there is a way to answer them.</summary>
    public static List<int> Numbers(IEnumerable<string> named)
    {
        // The trial bank joins the others before the names are read; the questions are initialised
        // after that, when it has been filled.
        var trial = new TrialBank();
        TheMain.Banks = [.. Banks.All, trial];
        var main = new TheMain();
        main.TakeOver();
        // A number is taken as it is, a name that fits a topic class gets a number from the trial
        // bank, and whatever is left is read as a content file.
        List<int> numbers = [.. named.SelectMany(name => int.TryParse(name, out var number) ? [number] : NamedQuestion.Of(name) is { } topic ? [trial.Add(topic)] : InFile(name))];
        main.initQuestions(true, []);
        return numbers.FindAll(number => ReadyQuestions.Contains(number) && main.MethodsFor(number).Count > 0);
    }
    static IEnumerable<int> InFile(string name)
    {
        using var file = JsonDocument.Parse(File.ReadAllText(Content.File("banks", name + ".json")));
        var keys = file.RootElement.GetProperty("texts").EnumerateObject().Select(text => text.Name).ToHashSet();
        // A text with the key q2571 selects question 2571, if a bank lists that number.
        return [.. TheMain.Banks.SelectMany(bank => bank.AnswerTypes.Keys).Where(number => keys.Contains($"q{number}"))];
    }
}

/// <summary>For those who write questions: <c>dotnet run --project bench -- sheet FOLDER MainOld2/EstimatingAndDividing</c> or with numbers.</summary>
sealed class QuestionSheets : Measurement
{
    const int Questions = 4;
    public override string Name => "sheet";
    public override string What => "no speed: saves questions as pupils see them, both languages, right answer above";

    protected override void Measure(string[] options)
    {
        if (options is not [var folder, .. var named]) { Console.WriteLine("Name a folder, and numbers or content files."); return; }
        var screens = new QuestionScreens();
        foreach (var (numbers, page) in QuestionScreens.Numbers(named).Chunk(Questions).Select((chunk, i) => (chunk, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            // Arabic comes first, and a row holds as many screens as the page has numbers, so a
            // question's English screen stands below its Arabic one.
            foreach (var arabic in new[] { true, false })
            {
                var main = screens.Open(arabic);
                foreach (var number in numbers)
                {
                    // The state is drawn anew for each language, so the two screens of a question
                    // can differ in more than the language.
                    var state = Chance.Integer(1, (ReadyQuestions.Builder(number)!().numofstates) + 1);
                    main.ShowAlone(number, state);
                    shown.Add(($"{number}: {DrawnQuestion.AsWritten(main.currentQuestion!.theCorrectAnswer)}", screens.Capture()));
                }
            }
            var file = Path.Combine(folder, $"{page:00}.png");
            QuestionScreens.Save(file, shown, numbers.Length);
            Console.WriteLine($"{file}: {string.Join(' ', numbers)}");
        }
    }
}

/// <summary>
/// Blind solving: <c>solve FOLDER 40 7</c> saves forty ready questions, drawn by the seed 7, without answers; whoever sees only the
/// pictures writes FOLDER/answers.json ({"1": "36", "2": "#3", "3": "12!5"}: a typed answer, the third choice in reading order, two boxes),
/// and <c>mark FOLDER</c> has the program mark them.
/// </summary>
sealed class BlindSolving : Measurement
{
    const int InARow = 4, OnAPage = 8;
    public override string Name => "solve";
    public override string What => "no speed: saves questions without their answers, for somebody to solve";

    /// <summary>
    /// What marking needs to show the same question again. Values ends with the state, and Choices
    /// keeps the reading order by which an answer such as #3 counts.
    /// </summary>
    public sealed record Key(int Number, int State, int Method, bool Arabic, string[] Values, string[] Choices);

    /// <summary>
    /// Folder, count and seed are required. Names after them limit the choice; without names, the
    /// numbers of the standing banks are taken.
    /// </summary>
    protected override void Measure(string[] options)
    {
        var (folder, count) = (options[0], int.Parse(options[1], NumberText.Culture));
        // The seed is set before anything is drawn, and the banks' numbers are sorted before they
        // are shuffled, so that the same seed picks the same questions from the same banks.
        Chance.Seed(int.Parse(options[2], NumberText.Culture));
        var screens = new QuestionScreens();
        var numbers = QuestionScreens.Numbers(options.Length > 3 ? options[3..] : [.. Banks.All.SelectMany(bank => bank.AnswerTypes.Keys).Order().Select(number => $"{number}")]);
        Chance.Shuffle(numbers);
        var keys = new Dictionary<int, Key>();
        var shown = new List<(string, Bitmap)>();
        foreach (var (number, i) in numbers.Take(count).Select((number, i) => (number, i + 1)))
        {
            var arabic = i % 2 == 1;
            var main = screens.Open(arabic);
            var state = Chance.Integer(1, ReadyQuestions.Builder(number)!().numofstates + 1);
            main.ShowAlone(number, state);
            var question = main.currentQuestion!;
            keys[i] = new(number, state, main.selectedAnswer, arabic, [.. question.getValues(), $"{state}"], Choices(main));
            shown.Add(($"{i}", screens.Capture()));
        }
        foreach (var (page, i) in shown.Chunk(OnAPage).Select((page, i) => (page, i + 1))) QuestionScreens.Save(Path.Combine(folder, $"page-{i:00}.png"), [.. page], InARow);
        File.WriteAllText(KeyFile(folder), JsonSerializer.Serialize(keys));
        Console.WriteLine($"{keys.Count} questions in {folder}");
    }
    /// <summary>
    /// The key lies beside the folder and not in it, so the folder can be handed over without the
    /// answers. FOLDER and FOLDER/ both give FOLDER.key.json.
    /// </summary>
    public static string KeyFile(string folder) => folder.TrimEnd('/') + ".key.json";
    /// <summary>In reading order of the language.</summary>
    static string[] Choices(TheMain main) => [.. main.buttonsGUI!.All<AnswerButton>(shownOnly: true)
        .OrderByDescending(face => Math.Round(face.Object.ToScreen((0, 0)).Y)).ThenBy(face => face.Object.ToScreen((0, 0)).X * (Language.IsArabic ? -1 : 1)).Select(face => face.Choice)];
}

sealed class BlindMarking : Measurement
{
    public override string Name => "mark";
    public override string What => "no speed: marks the answers to such questions";

    protected override void Measure(string[] options)
    {
        var keys = JsonSerializer.Deserialize<Dictionary<int, BlindSolving.Key>>(File.ReadAllText(BlindSolving.KeyFile(options[0])))!;
        var answers = JsonSerializer.Deserialize<Dictionary<int, string>>(File.ReadAllText(Path.Combine(options[0], "answers.json")))!;
        var screens = new QuestionScreens();
        var solved = 0;
        foreach (var (i, key) in keys)
        {
            var main = screens.Open(key.Arabic);
            // The stored values and method bring back the question that was in the picture,
            // instead of drawing a new one.
            main.ShowAlone(key.Number, key.State, key.Values, key.Method);
            var answer = answers.GetValueOrDefault(i, "");
            // "#3" gives '3' - '1' = 2, the index of the third stored choice. If there is no
            // choice at that place, the text is marked as it was written.
            if (answer is ['#', var place] && key.Choices.ElementAtOrDefault(place - '1') is { } choice) answer = choice;
            main.currentAnswer!.setStudentAnswer(answer);
            if (main.currentAnswer.getResult()) solved++;
            else Console.WriteLine($"{i} (question {key.Number}, {(key.Arabic ? "Arabic" : "English")}): \"{answer}\", right is \"{DrawnQuestion.AsWritten(main.currentQuestion!.theCorrectAnswer)}\"");
        }
        Console.WriteLine($"{solved} of {keys.Count} solved");
    }
}
