/*
 * Writes out questions so that a person can judge them, and returns whether they were free of
 * faults. Arguments that are all lessons lead to PrintLesson, which gives an outline; anything
 * else is resolved to question numbers for PrintQuestion. That method sets the current language
 * and the seed, builds the question and hands each generated instance to PrintInstance, then adds
 * the results of ContentCheck. Each fault is printed after the word FAULT, and one is enough for a
 * false result, as is missing content.
 */
using System.Text.RegularExpressions;

namespace Vantoq.Tools;

/// <summary>Prints questions: their texts, choices and right answers, and the faults that the checks find in them.</summary>
sealed partial class DrawTool : Tool
{
    public const string CommandName = "draw";
    const int DefaultInstanceCount = 3;
    public override string Name => CommandName;
    public override string Usage => "QUESTIONS";
    public override string Description => "shows instances in both languages, names what is still to be written and what is faulty";

    public override bool Run(ToolOptions options)
    {
        if (options.Arguments.All(LessonQuestions.IsLesson) && options.Arguments.Count > 0)
            return options.Arguments.TrueForAll(PrintLesson);
        var numbers = QuestionFinder.FindNumbers(options.Arguments);
        var isFaultless = true;
        foreach (var number in numbers)
            try
            {
                // The operator &= evaluates its right side even when the flag is already false, so
                // later questions are still printed.
                isFaultless &= PrintQuestion(number, options);
            }
            catch (Exception e)
            {
                Console.WriteLine("FAULT " + QuestionCheck.MessageOf(e));
                isFaultless = false;
            }
        Console.WriteLine($"\nThe same instances again: --seed {options.Seed}");
        return isFaultless;
    }

    /// <summary>Prints a lesson's questions by difficulty, one per line. Returns false if the lesson contains a question twice.</summary>
    static bool PrintLesson(string lessonName)
    {
        Console.WriteLine($"{lessonName} in {LessonQuestions.UnitOf(lessonName)}: {Terms.Get(lessonName)}");
        var (printedNumbers, isFaultless) = (new HashSet<int>(), true);
        foreach (var (difficulty, number) in LessonQuestions.QuestionsOf(lessonName))
        {
            // The order of the cases matters: a number without a builder can't be built, and one
            // that isn't ready is listed without being drawn.
            var text =
                QuestionStock.FindBuilder(number) is not { } build ? "there is no such question"
                : ReadyQuestions.Contains(number) ? GeneratedQuestion.Create(build()).Text.ReplaceLineEndings(" ").Replace(@"\ ", "")
                : "still to be written";
            Console.WriteLine($"  {difficulty, -8} {number, 5}  {QuestionFiles.FileOf(number), -38} {text}");
            if (printedNumbers.Add(number))
                continue;
            Console.WriteLine($"FAULT {lessonName} has question {number} twice");
            isFaultless = false;
        }
        return isFaultless;
    }

    static bool PrintQuestion(int number, ToolOptions options)
    {
        var build = QuestionStock.FindBuilder(number)!;
        Console.WriteLine($"\n===== {QuestionFinder.TrialQuestions.NameOf(number)}  {QuestionFiles.FileOf(number)}");
        // Missing content is announced, but the instances are still printed; it counts against the
        // result at the end.
        var missing = ReadyQuestions.FindMissingContent(build);
        if (missing.Count > 0)
            Console.WriteLine("To be written: " + string.Join(", ", missing));
        foreach (var isArabic in new[] { true, false })
        {
            // Language and seed are set before the question is built, so a random choice made
            // while building also repeats in the second language.
            Language.SetLanguage(isArabic);
            RandomSource.Seed(options.Seed); // the same seed gives the same instances in both languages
            var question = build();
            for (int variant = 1; variant <= question.numofstates; variant++)
            for (int i = 0; i < (options.DrawCount ?? DefaultInstanceCount); i++)
                PrintInstance(GeneratedQuestion.Create(question, variant), question.numofstates > 1 ? $"variant {variant}: " : "");
        }
        var faults = QuestionFinder.TrialQuestions.HasOwnContent(number) ? ContentCheck.FindFaults(build) : [];
        foreach (var fault in faults)
            Console.WriteLine("FAULT " + fault);
        return missing.Count + faults.Count == 0;
    }

    static void PrintInstance(GeneratedQuestion instance, string variantHeading)
    {
        Console.WriteLine($"\n{variantHeading}{instance.Text}");
        if (instance.Labels.Count > 0)
            Console.WriteLine("  labels  " + string.Join(" | ", instance.Labels.Select((label, i) => $"{{{i}}} {label}")));
        // Join never returns null, so the pattern only serves to name the text; the Trim test does
        // the filtering.
        if (
            string.Join(" | ", instance.AdditionalContent.Select(item => item ?? "[ ]")) is { } visibleContent
            && visibleContent.Trim() != ""
        )
            Console.WriteLine("  shown   " + visibleContent);
        if (Terms.FindWidget(instance.Question.WidgetNumber) is { } widget)
            Console.WriteLine("  widget  " + widget.GetRawText().ReplaceLineEndings(" "));
        if (Terms.FindPicture(instance.Question.PictureNumber) is { } picture)
            Console.WriteLine("  picture " + WhiteSpacePattern().Replace(picture.GetRawText(), " "));
        if (FormatPlaceholders(instance.Question).ToList() is { Count: > 0 } placeholders)
            Console.WriteLine("  places  " + string.Join(" | ", placeholders));
        if (instance.Question.OffersChoices)
            Console.WriteLine("  choices " + string.Join(" | ", instance.Choices));
        Console.WriteLine("  right   " + instance.RightAnswer);
    }

    /// <summary>
    /// Runs of white space, line breaks included, shrink to one space, so the raw JSON of a picture
    /// fits on one line.
    /// </summary>
    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpacePattern();

    /// <summary>
    /// Lists the placeholders that texts and solutions can contain, with their values: variables (@x0@), fractions (@f0@) and drawn numbers (@v0@).
    /// </summary>
    static IEnumerable<string> FormatPlaceholders(Question question)
    {
        var namedPlaceholders = new[] { 'x', 'f' }
            .SelectMany(letter =>
                Enumerable.Range(0, 40).Select(i => (Place: $"@{letter}{i}@", Formula: letter == 'x' ? FormulaOf(question, i) : ""))
            )
            .Select(placeholder => (placeholder.Place, placeholder.Formula, Value: question.FillPlaceholders(placeholder.Place)))
            .Where(placeholder => placeholder.Value != placeholder.Place)
            .Select(placeholder => $"{placeholder.Place} {placeholder.Value}{placeholder.Formula}")
            .ToList();
        var drawnValues = question.Values.Select((value, i) => $"@v{i}@ {NumberText.Format(value)}");
        // Drawn numbers are left out for a SimpleQuestion unless there are more of them than named
        // placeholders; other questions get both lists.
        return question is SimpleQuestion && question.Values.Count <= namedPlaceholders.Count
            ? namedPlaceholders
            : namedPlaceholders.Concat(drawnValues);
    }

    /// <summary>
    /// An index past the end of the limitations, or one whose entry is another kind of limitation,
    /// gives an empty text instead of an exception.
    /// </summary>
    static string FormulaOf(Question question, int variableIndex) =>
        question is SimpleQuestion simple && simple.variablesLimitations.ElementAtOrDefault(variableIndex) is LimitationLabel formula
            ? $" = {formula.label}"
            : "";
}
