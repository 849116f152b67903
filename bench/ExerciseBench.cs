using System.Diagnostics;
using Avalonia.Rendering.Composition;
using Vantoq.Questions.Topics;
using Vantoq.Stock;

namespace Vantoq.Bench;

/// <summary>Measures how fast questions of the whole stock follow each other in a real window, and how much memory they leave behind.</summary>
sealed class ExerciseBench : Measurement
{
    /// <summary>
    /// The number of questions that are shown once before the measurement, because each question caches what it has shown. The measured questions are
    /// the same ones again.
    /// </summary>
    const int WarmUpCount = 800,
        QuestionCount = 4000;
    const string SampleText = "اشترت ليلى @x0@ دفترًا لصفها ووزعتها على صديقاتها بالتساوي. كم دفترًا أخذت كل واحدة منهن؟";
    public override string Name => "exercise";
    public override string Description =>
        "from one question to the next one painted, and memory that stays behind; topics: only those with a class of their own";

    protected override void Measure(string[] options) => MeasurementWindow.RunApplication(ViewApplication.Builder, async () =>
        {
            var stage = new Stage();
            var view = new StageView(stage) { RunsFrames = false };
            var window = await MeasurementWindow.Open(view);
            var compositor = ElementComposition.GetElementVisual(window)!.Compositor;
            var stockMode = new WholeStockMode(FindReadyNumbers(onlyTopics: options.Contains("topics")));
            stage.ShowScene(ExerciseScene.Make(stockMode), Screens.Exercise);
            stage.RunFrame();

            var durations = new List<double>();
            var usedMegabytes = new List<double>();
            for (int i = 0; i < WarmUpCount + QuestionCount; i++)
            {
                if (i >= WarmUpCount && i % 100 == 0)
                    usedMegabytes.Add(GC.GetTotalMemory(forceFullCollection: true) / 1e6);
                var watch = Stopwatch.StartNew();
                stockMode.OnMainButton();
                stage.RunFrame();
                view.Refresh();
                await compositor.RequestCompositionBatchCommitAsync().Rendered;
                if (i >= WarmUpCount)
                    durations.Add(watch.Elapsed.TotalMilliseconds);
            }
            durations.Sort();
            PrintResult("next question painted, median", durations[QuestionCount / 2], "ms", atMost: 50);
            PrintResult("next question painted, 99 of 100", durations[QuestionCount * 99 / 100], "ms", atMost: 50);
            // caches grow and are cleared again, so the lowest value of each half shows how much memory stays in use
            PrintResult(
                "memory more after 1,000 questions",
                (usedMegabytes[(usedMegabytes.Count / 2)..].Min() - usedMegabytes[..(usedMegabytes.Count / 2)].Min())
                    / (QuestionCount / 2)
                    * 1000,
                "MB",
                atMost: 1
            );
            window.Close();
        });

    /// <summary>A mode of the exercise screen that shows one question after the other, without marking answers.</summary>
    sealed class WholeStockMode(List<int> numbers) : ExerciseSceneMode
    {
        readonly PracticeAttempt attempt = new(WarmUpCount + QuestionCount);
        public override ExerciseProgress Progress => attempt;

        public override void Begin()
        {
            QuestionScreen.initQuestions(true, numbers.Select(NumberText.Format));
            var variants = numbers
                .SelectMany(questionNumber =>
                    Enumerable
                        .Range(1, QuestionScreen.allQuestionsDictionary[questionNumber].numofstates)
                        .Select(variant => new QuestionVariant($"{questionNumber}_{variant}", "", Difficulty.Easy))
                )
                .ToList();
            attempt.SetQuestions(variants.Where((_, i) => i % (variants.Count / WarmUpCount + 1) == 0));
        }

        public override void OnMainButton()
        {
            QuestionScreen.ClearScreen();
            var (number, variant) = QuestionVariant.ParseId(attempt.MoveToNext()!);
            QuestionScreen.ShowNewQuestion(number, variant);
        }
    }

    /// <summary>Returns the numbers of the questions whose pictures aren't missing. A missing text is replaced by a sample.</summary>
    static List<int> FindReadyNumbers(bool onlyTopics)
    {
        QuestionStock.Banks = Banks.All;
        var tables = ContentTables.ReadAll(Content.Folder);
        List<int> numbers = [];
        foreach (var number in Banks.All.SelectMany(bank => bank.AnswerTypes.Keys))
        {
            var build = QuestionStock.FindBuilder(number)!;
            if (onlyTopics && build().GetClassQuestion() is not TopicQuestion)
                continue;
            var missing = ReadyQuestions.FindMissingContent(build);
            if (missing.Exists(content => content.StartsWith("picture ") || content.StartsWith("widget ")))
                continue;
            foreach (var key in missing)
                tables.Texts.TryAdd(
                    key,
                    key.Contains('_') ? new($"كلمة {tables.Texts.Count}", $"word {tables.Texts.Count}") : new(SampleText, SampleText)
                );
            numbers.Add(number);
        }
        Terms.UseTables(tables);
        ReadyQuestions.ClearCache();
        return numbers;
    }
}
