using System.Diagnostics;
using Avalonia.Rendering.Composition;
using Vantoq.Questions.Topics;
using Vantoq.Stock;

namespace Vantoq.Bench;

/// <summary>Practises questions of the whole stock, as far as they need no picture, in a real window.</summary>
sealed class ExerciseBench : Measurement
{
    /// <summary>So many questions are shown once before anything is measured, since each caches what it showed last. Then they come again and again.</summary>
    const int WarmUp = 800,
        Questions = 4000;
    const string Sample = "اشترت ليلى @x0@ دفترًا لصفها ووزعتها على صديقاتها بالتساوي. كم دفترًا أخذت كل واحدة منهن؟";
    public override string Name => "exercise";
    public override string What =>
        "from one question to the next one painted, and memory that stays behind; topics: only those with a class of their own";

    protected override void Measure(string[] options) => Windows.Run(ViewApplication.Builder, async () =>
        {
            var stage = new Stage();
            var view = new StageView(stage) { RunsFrames = false };
            var window = await Windows.Open(view);
            var compositor = ElementComposition.GetElementVisual(window)!.Compositor;
            var stock = new WholeStock(Ready(onlyTopics: options.Contains("topics")));
            stage.Show(ExerciseScene.Make(stock), Screens.Exercise);
            stage.Frame();

            var taken = new List<double>();
            var memory = new List<double>();
            for (int i = 0; i < WarmUp + Questions; i++)
            {
                if (i >= WarmUp && i % 100 == 0)
                    memory.Add(GC.GetTotalMemory(forceFullCollection: true) / 1e6);
                var watch = Stopwatch.StartNew();
                stock.GoOn();
                stage.Frame();
                view.Refresh();
                await compositor.RequestCompositionBatchCommitAsync().Rendered;
                if (i >= WarmUp)
                    taken.Add(watch.Elapsed.TotalMilliseconds);
            }
            taken.Sort();
            Tell("next question painted, median", taken[Questions / 2], "ms", atMost: 50);
            Tell("next question painted, 99 of 100", taken[Questions * 99 / 100], "ms", atMost: 50);
            // caches fill and are emptied again, so the lowest of each half tells what stays
            Tell(
                "memory more after 1,000 questions",
                (memory[(memory.Count / 2)..].Min() - memory[..(memory.Count / 2)].Min()) / (Questions / 2) * 1000,
                "MB",
                atMost: 1
            );
            window.Close();
        });

    /// <summary>One question after the other, without marks.</summary>
    sealed class WholeStock(List<int> numbers) : ExerciseSceneMode
    {
        readonly PracticeRun run = new(WarmUp + Questions);
        public override ExerciseRun Run => run;

        public override void Begin()
        {
            Main.initQuestions(true, numbers.Select(NumberText.Of));
            var all = numbers
                .SelectMany(number =>
                    Enumerable
                        .Range(1, Main.allQuestionsDictionary[number].numofstates)
                        .Select(state => new QuestionInstance($"{number}_{state}", "", Difficulty.Easy))
                )
                .ToList();
            run.Take(all.Where((_, i) => i % (all.Count / WarmUp + 1) == 0));
        }

        public override void GoOn()
        {
            Main.ClearScreen();
            var (number, state) = QuestionInstance.Read(run.Next()!);
            Main.ShowNew(number, state);
        }
    }

    /// <summary>The numbers of questions that need no picture. Where a text is still to be written, a sample stands in for it.</summary>
    static List<int> Ready(bool onlyTopics)
    {
        QuestionStock.Banks = Banks.All;
        var texts = ContentTables.Read(Content.Folder);
        List<int> numbers = [];
        foreach (var number in Banks.All.SelectMany(bank => bank.AnswerTypes.Keys))
        {
            var build = QuestionStock.Builder(number)!;
            if (onlyTopics && build().GetClassQuestion() is not TopicQuestion)
                continue;
            var missing = ReadyQuestions.Missing(build);
            if (missing.Exists(thing => thing.StartsWith("picture ") || thing.StartsWith("widget ")))
                continue;
            foreach (var key in missing)
                texts.Texts.TryAdd(
                    key,
                    key.Contains('_') ? new($"كلمة {texts.Texts.Count}", $"word {texts.Texts.Count}") : new(Sample, Sample)
                );
            numbers.Add(number);
        }
        Terms.Use(texts);
        ReadyQuestions.Forget();
        return numbers;
    }
}
