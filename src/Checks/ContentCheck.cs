using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// Finds faults in a question's texts, pictures and widgets. It creates many instances with random values in both languages, and checks what a
/// pupil would see. It can't tell whether a picture makes sense.
/// </summary>
public static partial class ContentCheck
{
    /// <summary>The number of instances whose wording, order of boxes and forms of numbers are checked.</summary>
    const int WordingSampleCount = 40;

    /// <summary>Returns the question's faults. A fault that occurs with several random values, variants or languages is listed once.</summary>
    public static List<string> FindFaults(Func<Question> createQuestion, int instanceCount = 200) =>
        [
            .. FindInBothLanguages(createQuestion, instanceCount)
                .GroupBy(finding => RandomValuePattern().Replace(finding.Fault, ""))
                .Select(equalFindings =>
                    $"{equalFindings.First().Location}: {equalFindings.First().Fault}{(equalFindings.Count() is var count && count > 1 ? $" (and {count - 1} more like it)" : "")}"
                ),
        ];

    /// <summary>Matches the parts of a fault's message that can differ between instances: numbers, and quoted texts that contain numbers.</summary>
    [GeneratedRegex("\"[^\"]*[0-9][^\"]*\"|[0-9]+")]
    private static partial Regex RandomValuePattern();

    static List<(string Location, string Fault)> FindInBothLanguages(Func<Question> createQuestion, int instanceCount)
    {
        var (findings, textKeys) = (new List<(string, string)>(), new HashSet<string>());
        var wasArabic = Language.IsArabic;
        Terms.RequestedKeys = textKeys;
        foreach (var isArabic in new[] { true, false })
        {
            Language.SetLanguage(isArabic);
            var question = createQuestion();
            for (int variant = 1; variant <= question.numofstates; variant++)
            {
                var location = (question.numofstates > 1 ? $"variant {variant}, " : "") + (isArabic ? "Arabic" : "English");
                findings.AddRange(FindInVariant(question, variant, instanceCount).Distinct().Select(fault => (location, fault)));
            }
        }
        Language.SetLanguage(wasArabic);
        Terms.RequestedKeys = null;
        return [.. findings, .. FindDifferentPlaces(textKeys).Select(fault => ("both languages", fault))];
    }

    /// <summary>Finds texts that show other values in English than in Arabic, so that they don't ask the same.</summary>
    static IEnumerable<string> FindDifferentPlaces(IEnumerable<string> textKeys) =>
        from key in textKeys
        let places = Terms.TranslationsOf(key).Select(PlacesIn).Distinct().ToList()
        where places.Count > 1
        select $"\"{key}\" has the places \"{places[0]}\" in Arabic, but \"{places[1]}\" in English";

    /// <summary>The text's places for values, such as "@l0@ @x1@". "@J1@" and "@j1@" show the same value as "@x1@", but in words.</summary>
    static string PlacesIn(string text) =>
        string.Join(
            ' ',
            ValuePlacePattern().Matches(text.Replace("@J", "@x").Replace("@j", "@x")).Select(place => place.Value).Distinct().Order()
        );

    /// <summary>Matches places for values. Nouns, such as "@c0@", aren't among them, because a language may write them out.</summary>
    [GeneratedRegex(@"@[flvx]\d+@")]
    private static partial Regex ValuePlacePattern();

    /// <summary>Checks a variant with each of its answer methods, because a question's text can depend on the method.</summary>
    static IEnumerable<string> FindInVariant(Question question, int variant, int instanceCount) =>
        question
            .answerMethodIds.DefaultIfEmpty()
            .SelectMany(answerMethodId =>
                FindInVariant(
                    question,
                    variant,
                    (instanceCount + question.answerMethodIds.Count) / Math.Max(1, question.answerMethodIds.Count),
                    answerMethodId
                )
            );

    static List<string> FindInVariant(Question question, int variant, int instanceCount, int answerMethodId)
    {
        var (instances, screenFingerprints, pictures) = (new List<GeneratedQuestion>(), new List<string>(), new List<string>());
        for (int i = 0; i < instanceCount; i++)
        {
            instances.Add(GeneratedQuestion.Create(question, variant, answerMethodId: answerMethodId));
            screenFingerprints.Add(QuestionFingerprint.Compute(instances[i].Question, instances[i].Choices)); // computed now, because creating the next instance changes the question
            pictures.AddRange(FindWrongPictures(instances[i].Question));
        }
        return
        [
            .. pictures,
            .. instances.SelectMany(FindUnfilledPlaceholders),
            .. instances.Take(WordingSampleCount).SelectMany(FindBadWording),
            .. instances.SelectMany(FindWrongChoices),
            .. instances.SelectMany(FindForbiddenCharacters),
            .. instances.SelectMany(FindOnesBeforeLetters),
            .. instances.SelectMany(FindTooLongTexts),
            .. FindStrayNumbers(instances[^1].Question),
            .. FindAmbiguousScreens(instances, screenFingerprints),
            .. question.numofstates > 1 ? [] : FindConstantAnswer(instances, screenFingerprints),
            .. FindLabelsThatAnswer(instances),
            .. FindWrongBoxes(instances[^1]),
            .. FindUncheckedForm(instances[^1]),
            .. FindWrongUnits(instances[^1], answerMethodId),
            .. instances
                .Take(WordingSampleCount)
                .SelectMany(instance => FindWrongOrder(instance).Concat(FindWrongNumberForms(instance, answerMethodId))),
        ];
    }

    /// <summary>Finds values that a picture can't show, such as a thirteenth hour, and pictures that contradict their labels.</summary>
    static IEnumerable<string> FindWrongPictures(Question question)
    {
        try
        {
            Figure?[] figures =
            [
                question.OwnFigure,
                question.PictureNumber < 0 ? null : QuestionPicture.CreateFigure(question.PictureNumber, question.PictureValues),
                QuestionPicture.CreateFigureForWidget(question.WidgetNumber, question.PictureValues),
            ];
            return [.. figures.OfType<Figure>().SelectMany(FigureCheck.FindFaults)];
        }
        catch (FormatException e)
        {
            return [e.Message];
        }
    }

    static IEnumerable<string> FindUnfilledPlaceholders(GeneratedQuestion instance)
    {
        foreach (var text in instance.Choices.Append(instance.Text).Append(instance.RightAnswer).Concat(instance.Labels))
            if (text.Contains('@'))
                yield return $"\"{Shorten(text)}\" holds an unfilled place";
    }

    static IEnumerable<string> FindBadWording(GeneratedQuestion instance)
    {
        foreach (var advice in WordingCheck.FindAdvice(instance.Text))
            yield return $"{advice}: \"{Shorten(instance.Text)}\"";
        if (instance.Question.HasLetteredPoint && WordingCheck.HasArticleA(instance.Question.getQuestionText()))
            yield return "the article \"A\" would become a point's letter: begin otherwise";
    }

    static IEnumerable<string> FindWrongChoices(GeneratedQuestion instance)
    {
        if (instance.Choices.Count == 0 || !instance.Question.OffersChoices)
            yield break;
        // only words are compared: if a question gets equal numbers as choices, it draws new ones before pupils see them
        var areWords = !instance.Choices.Any(choice => NumberText.TryParse(choice, out _));
        if (areWords && instance.Choices.Distinct().Count() < instance.Choices.Count)
            yield return $"equal choices: {string.Join(" | ", instance.Choices)}";
        if (!instance.Choices.Contains(instance.RightAnswer))
            yield return $"\"{instance.RightAnswer}\" is not among the choices";
    }

    /// <summary>
    /// Finds choices and labels with characters that mustn't be there: "!", "?" and "$" separate stored values, and "#" encloses a formula that
    /// should have been replaced by its result.
    /// </summary>
    static IEnumerable<string> FindForbiddenCharacters(GeneratedQuestion instance)
    {
        foreach (var text in instance.Choices.Concat(instance.Labels))
            if (text.IndexOfAny(['!', '?', '#', '$']) is var i and >= 0)
                yield return $"\"{text}\" holds \"{text[i]}\""
                    + (text[i] == '#' ? ": only the first place between two # is worked out, and none behind ##" : "");
    }

    static IEnumerable<string> FindOnesBeforeLetters(GeneratedQuestion instance) =>
        instance
            .Choices.Concat(instance.Labels)
            .Append(instance.Text)
            .Where(text => OneBeforeLetterPattern().IsMatch(text))
            .Select(text => $"\"{Shorten(text)}\" has a 1 before a letter: 1x is x");

    /// <summary>Matches a term such as "1x".</summary>
    [GeneratedRegex(@"(?<![\w.,^/{}\\])1[a-z](?![a-z])")]
    private static partial Regex OneBeforeLetterPattern();

    /// <summary>Finds instances that look the same on the screen but have different answers, so that pupils can't know the right one.</summary>
    static IEnumerable<string> FindAmbiguousScreens(List<GeneratedQuestion> instances, List<string> screenFingerprints)
    {
        if (instances[0].Question is SimpleQuestion { relativeQus: true } or SimpleQuestion { qusPrefabNum: 0 })
            yield break; // no check for questions with many right answers, where pupils have to meet a condition or draw a line
        foreach (var sameScreen in instances.Zip(screenFingerprints).GroupBy(pair => pair.Second, pair => pair.First))
            if (sameScreen.Select(instance => instance.RightAnswer).Distinct().Take(2).ToArray() is [var firstAnswer, var secondAnswer])
            {
                yield return $"the same screen has the answers {firstAnswer} and {secondAnswer}: \"{Shorten(sameScreen.Key)}\"";
                yield break;
            }
    }

    /// <summary>
    /// Finds questions whose answer is always the same number, whatever their random values are. 0, 1 and powers of ten are allowed, because some
    /// questions are about them, such as n ÷ n.
    /// </summary>
    static IEnumerable<string> FindConstantAnswer(List<GeneratedQuestion> instances, List<string> screenFingerprints)
    {
        const int minDifferentScreens = 8;
        if (instances[0].Question is SimpleQuestion { relativeQus: true })
            yield break; // no check for questions with many right answers, of which only one is stored
        if (instances[0].Question.answers.Distinct().Count() < 3)
            yield break; // no check for questions that offer at most two answers
        if (
            screenFingerprints.Distinct().Take(minDifferentScreens).Count() < minDifferentScreens
            || instances.Select(instance => instance.RightAnswer).Distinct().Take(2).ToList() is not [var onlyAnswer]
        )
            yield break;
        if (ChoiceNumber.Parse(onlyAnswer) is { SurroundingText: "" or "%" } && onlyAnswer.Trim('0', '.', '-') is not ("" or "1"))
            yield return $"whatever is drawn, the answer is {onlyAnswer}";
    }

    /// <summary>Finds labels that pupils see, and that are always the right answer.</summary>
    static IEnumerable<string> FindLabelsThatAnswer(List<GeneratedQuestion> instances)
    {
        if (instances.Select(instance => instance.RightAnswer).Distinct().Count() < 3)
            yield break;
        // "{0}" in a picture and "@l0@" in a text are placeholders for label 0
        var visibleText = $"{QuestionFingerprint.PictureAndWidgetEntry(instances[0].Question)} {instances[0].Question.getQuestionText()}";
        for (int i = 0; i < instances.Min(instance => instance.Labels.Count); i++)
            if (
                (visibleText.Contains($"{{{i}}}") || visibleText.Contains($"@l{i}@"))
                && instances.All(instance => instance.Labels[i] == instance.RightAnswer)
            )
                yield return $"label {i} is on the screen, and it is the right answer";
    }

    /// <summary>Checks whether a widget accepts the right answer, and has a box (or a picture to choose) for each of the answer's parts.</summary>
    static IEnumerable<string> FindWrongBoxes(GeneratedQuestion instance)
    {
        var widgetNumber = instance.Question.WidgetNumber;
        if (widgetNumber < 0 || Terms.FindWidget(widgetNumber) is not { } widget)
            yield break;
        var answers = instance.RightAnswer.Split('!');
        if (!instance.IsRight(instance.RightAnswer))
            yield return $"{instance.RightAnswer} isn't accepted in the boxes";
        // counts the boxes, which are written as "[]"; "[...]" stands for as many boxes as the answer has parts, so nothing is checked then
        if (Widget.NotationOf(widget) is { } notation && !notation.Contains("[..."))
        {
            var boxCount = Regex.Count(notation, @"\[\d*\]");
            if (boxCount != answers.Length)
                yield return $"widget {widgetNumber} has {boxCount} boxes for {answers.Length} answers";
        }
        if (widget.ValueKind == JsonValueKind.Object && widget.TryGetProperty("pictures", out var pictures))
            foreach (var answer in answers)
                if (!int.TryParse(answer, out var pictureIndex) || pictureIndex < 0 || pictureIndex >= pictures.GetArrayLength())
                    yield return $"widget {widgetNumber} has no picture \"{answer}\"";
    }

    /// <summary>
    /// If the text asks for a certain form of a fraction, such as the simplest one, another form must be wrong. This doubles the right answer's
    /// numerator and denominator, and reports a fault if the result is accepted.
    /// </summary>
    static IEnumerable<string> FindUncheckedForm(GeneratedQuestion instance)
    {
        if (!AsksForFormPattern().IsMatch(instance.Text))
            yield break;
        string[] answers = [.. instance.RightAnswer.Split('!')];
        if (
            BoxGrouping.ForQuestion(instance.Question).BoxGroups.FirstOrDefault() is not { } fractionBoxIndexes
            || fractionBoxIndexes[^1] >= answers.Length
        )
            yield break;
        foreach (var boxIndex in fractionBoxIndexes[^2..])
            if (int.TryParse(answers[boxIndex], out var number))
                answers[boxIndex] = NumberText.Format(2 * number);
        if (instance.IsRight(string.Join('!', answers)))
            yield return $"the text asks for a form, and {string.Join('!', answers)} is right as well: add InThisForm, or a condition";
    }

    /// <summary>Matches question texts that ask for a certain form of a number, such as the simplest form of a fraction.</summary>
    [GeneratedRegex(@"simplest|simplify|expanded form|with (the )?denominator|denominator is|أبسط صورة|دون تبسيط|التحليلية|مقامه|مقام كل")]
    private static partial Regex AsksForFormPattern();

    /// <summary>
    /// Checks in which order boxes can be filled: for 3 × 5, 5 × 3 must be accepted, but refused if the text asks for an order. In a family of facts,
    /// one exchange alone would repeat another fact, so it is enough if all exchanges together are accepted.
    /// </summary>
    static IEnumerable<string> FindWrongOrder(GeneratedQuestion instance)
    {
        if (BoxGrouping.NotationOf(instance.Question) is not { } notation)
            yield break;
        string[] rightAnswers = [.. instance.RightAnswer.Split('!')];
        List<(int[] First, int[] Second)> exchanges =
        [
            .. BoxGrouping.FindExchangeableBoxes(notation).Where(pair => pair.First.Concat(pair.Second).Max() < rightAnswers.Length),
        ];
        var namesOrder = NamesOrderPattern().IsMatch(instance.Text);
        var isAnyOrderRight = instance.IsRight(string.Join('!', exchanges.Aggregate(rightAnswers, BoxMarking.Exchange)));
        var exchangedAnswers = exchanges
            .Select(pair => BoxMarking.Exchange(rightAnswers, pair))
            .Where(exchanged => !exchanged.SequenceEqual(rightAnswers));
        foreach (var exchanged in exchangedAnswers.Select(exchanged => string.Join('!', exchanged)))
            if (instance.IsRight(exchanged))
            {
                if (namesOrder)
                    yield return $"the text names an order, and {exchanged} is right as well: add InThisOrder";
            }
            else if (!namesOrder && !isAnyOrderRight)
                yield return $"{exchanged} is refused for {instance.RightAnswer}, and the text names no order";
    }

    /// <summary>Matches question texts that say in which order pupils have to fill the boxes.</summary>
    [GeneratedRegex(@"\border\b|[Ss]wap|by the number of|tens \+ ones|ترتيب|أضرب عدد |عشرات \+ آحاد")]
    private static partial Regex NamesOrderPattern();

    /// <summary>Whether pupils type the answer with this answer method.</summary>
    static bool IsTyped(int answerMethodId) =>
        AnswerMethods.Factories.GetValueOrDefault(answerMethodId)?.Invoke()
            is TextBoxAnswerMethod
                or (TextBoxPrefabAnswer and not SortingAnswer);

    /// <summary>
    /// Pupils may write a unit or a noun behind a number, so "3 red balls" must be accepted like "3". If several units on the screen would be
    /// accepted, the text has to name the right one.
    /// </summary>
    static IEnumerable<string> FindWrongUnits(GeneratedQuestion instance, int answerMethodId)
    {
        if (!IsTyped(answerMethodId))
            yield break;
        string[] rightAnswers = [.. instance.RightAnswer.Split('!')];
        var textsBesideBoxes = rightAnswers.Select((_, boxIndex) => BoxGrouping.TextBesideBox(instance.Question, boxIndex));
        string[] texts = [instance.Question.ShownText, .. instance.Labels, instance.Question.getQusDiscription(), .. textsBesideBoxes];
        List<string> unitNames = [.. UnitFinder.FindUnitNames(string.Join('\n', texts))];
        for (int i = 0; i < rightAnswers.Length; i++)
        {
            // a unit may follow the number, as in "5\ \ \ cm"
            var number = AnswerText.AsTyped(rightAnswers[i].Split(@"\ \ \")[0]);
            bool IsAcceptedWith(string words) =>
                instance.IsRight(string.Join('!', [.. rightAnswers[..i], $"{number} {words}", .. rightAnswers[(i + 1)..]]));
            if (!IsAcceptedWith("red balls"))
            {
                yield return Ratio.TryParse(number, out _)
                    ? $"{number} red balls is refused"
                    : $"\"{number}\" can't be typed: the right answer is a number alone, and the text names its unit";
                continue;
            }
            List<string> acceptedUnits = [.. unitNames.Where(IsAcceptedWith)];
            if (acceptedUnits.Count > 1 && number != "0") // 0 needs no unit, because it is the same in all units
                yield return $"{number} is right in {string.Join(" and in ", acceptedUnits)}: name the measure that is asked for";
            if (acceptedUnits.Count == 0 && UnitFinder.FindUnitsAfter(@"\bnumber of ", instance.Text).Any())
                yield return $"{number} is right without its measure only: ask \"How many\" of it";
            List<string> namedMeasures =
            [
                .. UnitFinder.FindUnitNames(string.Join('\n', MeasureWithoutNumberPattern().Matches(instance.Text))),
            ];
            if (acceptedUnits is [var acceptedUnit] && namedMeasures.Count > 0 && !namedMeasures.Contains(acceptedUnit))
                yield return $"{number} {acceptedUnit} is right, and {number} {namedMeasures[0]} is refused: ask \"How many\" of the right measure";
            var quantity = QuantityPattern().Match(instance.Text);
            if (quantity.Success && !acceptedUnits.Exists(name => quantity.Groups[1].Value != "area" || name.EndsWith('²')))
                yield return $"{number} is right without a measure only: name the one that is asked for";
        }
    }

    /// <summary>Matches measures that have no number, such as the one that a question asks for: "How many metres", "Answer in metres".</summary>
    [GeneratedRegex(
        @"(?<=ow many |كم )\w+|(?<![\d}] ?)\b\w*(?:met(?:re|er)|gram|lit(?:re|er)|dinar|piastre|متر|أمتار|غرام|لتر|دينار|دنانير|قرش|قروش)\w*"
    )]
    private static partial Regex MeasureWithoutNumberPattern();

    /// <summary>
    /// Matches questions for a quantity with a unit, such as "What is the area". English is enough, because the Arabic text asks for the same.
    /// </summary>
    [GeneratedRegex(
        @"What (?:is|are) (?:the|its) (?:(?!and )[\w-]+ ){0,4}(area|volume|perimeter|length|mass|price|cost|temperature|age|angle)s?\b(?!.*(?:squares|units|cubes))"
    )]
    private static partial Regex QuantityPattern();

    /// <summary>
    /// Checks that a fraction is accepted for a decimal (1/8 for 0.125) and the reverse, and that it is refused if the text asks for a decimal.
    /// </summary>
    static IEnumerable<string> FindWrongNumberForms(GeneratedQuestion instance, int answerMethodId)
    {
        if (!IsTyped(answerMethodId))
            yield break;
        string[] rightAnswers = [.. instance.RightAnswer.Split('!')];
        var visibleText = $"{instance.Text} {string.Join(' ', instance.Labels)}";
        for (int i = 0; i < rightAnswers.Length; i++)
        {
            // a unit may follow the number, as in "5\ \ \ cm"
            if (!Ratio.TryParse(rightAnswers[i].Split(@"\ \ \")[0], out var value) || value.IsWhole)
                continue;
            var (numerator, denominator) = (NumberText.Format(value.Numerator), NumberText.Format(value.Denominator));
            var otherForm = rightAnswers[i].Contains('/') ? value.DecimalText ?? rightAnswers[i] : $"{numerator}/{denominator}";
            if (AnswerText.RepeatsQuestion(otherForm, visibleText))
                continue;
            if (!instance.IsRight(string.Join('!', [.. rightAnswers[..i], otherForm, .. rightAnswers[(i + 1)..]])))
            {
                if (!NamesDecimalPattern().IsMatch(instance.Text))
                    yield return $"{otherForm} is refused for {rightAnswers[i]}, and the text names no form";
            }
            else if (AsksForDecimalPattern().IsMatch(instance.Text) || visibleText.Contains($"{{{numerator}}}{{{denominator}}}"))
                yield return $"{otherForm} is right for {rightAnswers[i]}: ask for a decimal, and add AsDecimal";
        }
    }

    /// <summary>Matches question texts that mention decimals or powers.</summary>
    [GeneratedRegex("decimal|power|عشري|قوى")]
    private static partial Regex NamesDecimalPattern();

    /// <summary>Matches question texts that ask for a decimal, such as "Write as a decimal".</summary>
    [GeneratedRegex(@"\b(as|[Ww]hich|[Ww]rite|into) (an? |two )?(fractions? and (an? )?)?decimals?\b")]
    private static partial Regex AsksForDecimalPattern();

    /// <summary>Finds texts with too many lines. The number of lines is estimated from the number of characters.</summary>
    static IEnumerable<string> FindTooLongTexts(GeneratedQuestion instance)
    {
        const int charactersPerLine = 38,
            maxLines = 12,
            maxLinesAboveFigure = 6;
        var hasFigure = instance.Question.WidgetNumber >= 0 || instance.Question.PictureNumber >= 0;
        var lineCount = TexNotationPattern()
            .Replace(instance.Text, "")
            .Split('\n')
            .Sum(line => Math.Max(1, (line.Length + charactersPerLine - 1) / charactersPerLine));
        var allowedLines = hasFigure ? maxLinesAboveFigure : maxLines;
        if (lineCount > allowedLines)
            yield return $"the text needs {lineCount} lines, and there is room for {allowedLines}";
    }

    /// <summary>Matches parts of TeX formulas that need no space on the screen: commands, braces and repeated spaces.</summary>
    [GeneratedRegex(@"\\[a-z]*| (?= )|[{}]")]
    private static partial Regex TexNotationPattern();

    /// <summary>Finds numbers that a picture of the kind "card" shows by mistake below an expression such as "x^2".</summary>
    static IEnumerable<string> FindStrayNumbers(Question question)
    {
        var labelsByIsNumber = QuestionFingerprint.PlainCardLabels(question).ToLookup(label => NumberText.TryParse(label, out _));
        return labelsByIsNumber[false].Any(label => label.Contains('^'))
            ? labelsByIsNumber[true].Select(number => $"the card shows {number} below the term")
            : [];
    }

    static string Shorten(string text) => text.Length > 80 ? text[..80] + "…" : text;
}
