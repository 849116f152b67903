using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// Finds faults in the texts, pictures and widgets of a question, by drawing it many times in both languages and reading
/// what its pupil would see. What it can't find is whether a picture makes sense.
/// </summary>
public static partial class ContentCheck
{
    const int DrawsToRead = 40;

    /// <summary>Each mistake once, however many numbers, variants and languages show it.</summary>
    public static List<string> Of(Func<Question> build, int draws = 200) =>
        [
            .. Findings(build, draws)
                .GroupBy(finding => Drawn().Replace(finding.Fault, ""))
                .Select(same =>
                    $"{same.First().Where}: {same.First().Fault}{(same.Count() is var count && count > 1 ? $" (and {count - 1} more like it)" : "")}"
                ),
        ];

    /// <summary>What differs between two draws: numbers, and quoted texts with numbers in them.</summary>
    [GeneratedRegex("\"[^\"]*[0-9][^\"]*\"|[0-9]+")]
    private static partial Regex Drawn();

    static List<(string Where, string Fault)> Findings(Func<Question> build, int draws)
    {
        var findings = new List<(string, string)>();
        var before = Language.IsArabic;
        foreach (var arabic in new[] { true, false })
        {
            Language.Choose(arabic);
            var question = build();
            for (int state = 1; state <= question.numofstates; state++)
            {
                var where = (question.numofstates > 1 ? $"variant {state}, " : "") + (arabic ? "Arabic" : "English");
                findings.AddRange(Faults(question, state, draws).Distinct().Select(fault => (where, fault)));
            }
        }
        Language.Choose(before);
        return findings;
    }

    /// <summary>Looks through each way to answer, because some questions ask otherwise when the answer is typed.</summary>
    static IEnumerable<string> Faults(Question question, int state, int draws) =>
        question
            .ways.DefaultIfEmpty()
            .SelectMany(way => Faults(question, state, (draws + question.ways.Count) / Math.Max(1, question.ways.Count), way));

    static List<string> Faults(Question question, int state, int draws, int way)
    {
        var (drawn, screens, pictures) = (new List<GeneratedQuestion>(), new List<string>(), new List<string>());
        for (int i = 0; i < draws; i++)
        {
            drawn.Add(GeneratedQuestion.Of(question, state, way: way));
            screens.Add(QuestionFingerprint.Of(drawn[i].Question, drawn[i].Choices)); // the next draw changes the question
            pictures.AddRange(WrongPicture(drawn[i].Question));
        }
        return
        [
            .. pictures,
            .. drawn.SelectMany(Unfilled),
            .. drawn.Take(DrawsToRead).SelectMany(Worded),
            .. drawn.SelectMany(WrongChoices),
            .. drawn.SelectMany(ForbiddenCharacters),
            .. drawn.SelectMany(WrittenOnes),
            .. drawn.SelectMany(TooLong),
            .. StrayNumbers(drawn[^1].Question),
            .. DifferentAnswers(drawn, screens),
            .. question.numofstates > 1 ? [] : KnownAnswer(drawn, screens),
            .. GivenAway(drawn),
            .. WrongBoxes(drawn[^1]),
            .. WrongForm(drawn[^1]),
            .. WrongMeasures(drawn[^1], way),
            .. drawn.Take(DrawsToRead).SelectMany(q => WrongOrder(q).Concat(WrongNumbers(q, way))),
        ];
    }

    /// <summary>Some values can't be drawn: half a thing, a thirteenth hour. Others contradict the drawing.</summary>
    static IEnumerable<string> WrongPicture(Question question)
    {
        try
        {
            Figure?[] shown =
            [
                question.OwnFigure,
                question.PictureNumber < 0 ? null : QuestionPicture.Draw(question.PictureNumber, question.PictureValues),
                QuestionPicture.OfWidget(question.WidgetNumber, question.PictureValues),
            ];
            return [.. shown.OfType<Figure>().SelectMany(FigureCheck.Of)];
        }
        catch (FormatException e)
        {
            return [e.Message];
        }
    }

    static IEnumerable<string> Unfilled(GeneratedQuestion q)
    {
        foreach (var text in q.Choices.Append(q.Text).Append(q.RightAnswer).Concat(q.Labels))
            if (text.Contains('@'))
                yield return $"\"{Start(text)}\" holds an unfilled place";
    }

    static IEnumerable<string> Worded(GeneratedQuestion q)
    {
        foreach (var advice in Wording.Faults(q.Text))
            yield return $"{advice}: \"{Start(q.Text)}\"";
        if (q.Question.HasLetteredPoint && Wording.HasArticleForLetter(q.Question.getQuestionText()))
            yield return "the article \"A\" would become a point's letter: begin otherwise";
    }

    static IEnumerable<string> WrongChoices(GeneratedQuestion q)
    {
        if (q.Choices.Count == 0 || !q.Question.OffersChoices)
            yield break;
        // equal numbers do no harm: the question draws anew until the choices that it offers differ
        var areWords = !q.Choices.Any(choice => NumberText.TryRead(choice, out _));
        if (areWords && q.Choices.Distinct().Count() < q.Choices.Count)
            yield return $"equal choices: {string.Join(" | ", q.Choices)}";
        if (!q.Choices.Contains(q.RightAnswer))
            yield return $"\"{q.RightAnswer}\" is not among the choices";
    }

    /// <summary>These characters separate answers and records when they are stored.</summary>
    static IEnumerable<string> ForbiddenCharacters(GeneratedQuestion q)
    {
        foreach (var word in q.Choices.Concat(q.Labels))
            if (word.IndexOfAny(['!', '?', '#', '$']) is var i and >= 0)
                yield return $"\"{word}\" holds \"{word[i]}\""
                    + (word[i] == '#' ? ": only the first place between two # is worked out, and none behind ##" : "");
    }

    static IEnumerable<string> WrittenOnes(GeneratedQuestion q) =>
        q
            .Choices.Concat(q.Labels)
            .Append(q.Text)
            .Where(text => One().IsMatch(text))
            .Select(text => $"\"{Start(text)}\" has a 1 before a letter: 1x is x");

    [GeneratedRegex(@"(?<![\w.,^/{}\\])1[a-z](?![a-z])")]
    private static partial Regex One();

    /// <summary>Two instances that look the same must have the same answer; otherwise the screen doesn't say everything.</summary>
    static IEnumerable<string> DifferentAnswers(List<GeneratedQuestion> drawn, List<string> screens)
    {
        if (drawn[0].Question is SimpleQuestion { relativeQus: true } or SimpleQuestion { qusPrefabNum: 0 })
            yield break; // a condition or a drawn line has many right answers
        foreach (var same in drawn.Zip(screens).GroupBy(pair => pair.Second, pair => pair.First))
            if (same.Select(q => q.RightAnswer).Distinct().Take(2).ToArray() is [var one, var other])
            {
                yield return $"the same screen has the answers {one} and {other}: \"{Start(same.Key)}\"";
                yield break;
            }
    }

    /// <summary>
    /// Finds questions whose answer is the same whatever is drawn. 0, 1 and powers of ten are allowed, because questions can be about them: n ÷ n, digits
    /// in hundreds.
    /// </summary>
    static IEnumerable<string> KnownAnswer(List<GeneratedQuestion> drawn, List<string> screens)
    {
        const int many = 8;
        if (drawn[0].Question is SimpleQuestion { relativeQus: true })
            yield break; // the answer is one example of many
        if (drawn[0].Question.answers.Distinct().Count() < 3)
            yield break; // there are at most two answers to choose from
        if (screens.Distinct().Take(many).Count() < many || drawn.Select(q => q.RightAnswer).Distinct().Take(2).ToList() is not [var only])
            yield break;
        if (ChoiceNumber.Read(only) is { Around: "" or "%" } && only.Trim('0', '.', '-') is not ("" or "1"))
            yield return $"whatever is drawn, the answer is {only}";
    }

    /// <summary>A label on the screen that is always the right answer.</summary>
    static IEnumerable<string> GivenAway(List<GeneratedQuestion> drawn)
    {
        if (drawn.Select(q => q.RightAnswer).Distinct().Count() < 3)
            yield break;
        var shown = $"{QuestionFingerprint.EntryOf(drawn[0].Question)} {drawn[0].Question.getQuestionText()}";
        for (int i = 0; i < drawn.Min(q => q.Labels.Count); i++)
            if ((shown.Contains($"{{{i}}}") || shown.Contains($"@l{i}@")) && drawn.All(q => q.Labels[i] == q.RightAnswer))
                yield return $"label {i} is on the screen, and it is the right answer";
    }

    static IEnumerable<string> WrongBoxes(GeneratedQuestion q)
    {
        var number = q.Question.WidgetNumber;
        if (number < 0 || Terms.Widget(number) is not { } widget)
            yield break;
        var answers = q.RightAnswer.Split('!');
        if (!q.IsRight(q.RightAnswer))
            yield return $"{q.RightAnswer} isn't accepted in the boxes";
        if (Widget.Notation(widget) is { } notation && !notation.Contains("[..."))
        {
            var boxes = Regex.Count(notation, @"\[\d*\]");
            if (boxes != answers.Length)
                yield return $"widget {number} has {boxes} boxes for {answers.Length} answers";
        }
        if (widget.ValueKind == JsonValueKind.Object && widget.TryGetProperty("pictures", out var pictures))
            foreach (var answer in answers)
                if (!int.TryParse(answer, out var picture) || picture < 0 || picture >= pictures.GetArrayLength())
                    yield return $"widget {number} has no picture \"{answer}\"";
    }

    /// <summary>
    /// Where the text asks for a form, doubling numerator and denominator must make the answer wrong: the fraction is equal, but not in its simplest
    /// form, and has another denominator.
    /// </summary>
    static IEnumerable<string> WrongForm(GeneratedQuestion q)
    {
        if (!AsksForForm().IsMatch(q.Text))
            yield break;
        string[] answers = [.. q.RightAnswer.Split('!')];
        if (BoxNumbers.Of(q.Question).Together.FirstOrDefault() is not { } fraction || fraction[^1] >= answers.Length)
            yield break;
        foreach (var box in fraction[^2..])
            if (int.TryParse(answers[box], out var part))
                answers[box] = NumberText.Of(2 * part);
        if (q.IsRight(string.Join('!', answers)))
            yield return $"the text asks for a form, and {string.Join('!', answers)} is right as well: add InThisForm, or a condition";
    }

    [GeneratedRegex(@"simplest|simplify|expanded form|with (the )?denominator|denominator is|أبسط صورة|دون تبسيط|التحليلية|مقامه|مقام كل")]
    private static partial Regex AsksForForm();

    /// <summary>
    /// Unless the text names an order, 3 × 5 must be as right as 5 × 3. In a family of facts, one that is turned round would repeat another, so all are
    /// turned round together.
    /// </summary>
    static IEnumerable<string> WrongOrder(GeneratedQuestion q)
    {
        if (BoxNumbers.NotationOf(q.Question) is not { } notation)
            yield break;
        string[] right = [.. q.RightAnswer.Split('!')];
        List<(int[] One, int[] Other)> exchanges =
        [
            .. BoxNumbers.ExchangesIn(notation).Where(pair => pair.One.Concat(pair.Other).Max() < right.Length),
        ];
        var namesOrder = NamesOrder().IsMatch(q.Text);
        var isAnyRight = q.IsRight(string.Join('!', exchanges.Aggregate(right, BoxMarking.Exchanged)));
        var others = exchanges.Select(pair => BoxMarking.Exchanged(right, pair)).Where(other => !other.SequenceEqual(right));
        foreach (var other in others.Select(other => string.Join('!', other)))
            if (q.IsRight(other))
            {
                if (namesOrder)
                    yield return $"the text names an order, and {other} is right as well: add InThisOrder";
            }
            else if (!namesOrder && !isAnyRight)
                yield return $"{other} is refused for {q.RightAnswer}, and the text names no order";
    }

    [GeneratedRegex(@"\border\b|[Ss]wap|by the number of|tens \+ ones|ترتيب|أضرب عدد |عشرات \+ آحاد")]
    private static partial Regex NamesOrder();

    static bool IsTyped(int way) =>
        AnswerMethods.All.GetValueOrDefault(way)?.Invoke() is TextBoxAnswerMethod or (TextBoxPrefabAnswer and not SortingAnswer);

    /// <summary>
    /// Pupils may write a unit or a thing behind the number, as their teachers ask them to: "3 red balls" must be as right as 3. Where several units
    /// would be right, the text has to name the one that it asks for.
    /// </summary>
    static IEnumerable<string> WrongMeasures(GeneratedQuestion q, int way)
    {
        if (!IsTyped(way))
            yield break;
        string[] right = [.. q.RightAnswer.Split('!')];
        var rows = right.Select((_, box) => BoxNumbers.RowOf(q.Question, box));
        string[] texts = [q.Question.ShownText, .. q.Labels, q.Question.getQusDiscription(), .. rows];
        List<string> shown = [.. Measures.In(string.Join('\n', texts))];
        for (int i = 0; i < right.Length; i++)
        {
            var number = AnswerText.AsTyped(right[i].Split(@"\ \ \")[0]);
            bool Takes(string words) => q.IsRight(string.Join('!', [.. right[..i], $"{number} {words}", .. right[(i + 1)..]]));
            if (!Takes("red balls"))
            {
                yield return Ratio.TryRead(number, out _)
                    ? $"{number} red balls is refused"
                    : $"\"{number}\" can't be typed: the right answer is a number alone, and the text names its unit";
                continue;
            }
            List<string> taken = [.. shown.Where(Takes)];
            if (taken.Count > 1 && number != "0") // 0% is 0
                yield return $"{number} is right in {string.Join(" and in ", taken)}: name the measure that is asked for";
            if (taken.Count == 0 && Measures.Behind(@"\bnumber of ", q.Text).Any())
                yield return $"{number} is right without its measure only: ask \"How many\" of it";
            var measured = Measured().Match(q.Text);
            if (measured.Success && !taken.Exists(name => measured.Groups[1].Value != "area" || name.EndsWith('²')))
                yield return $"{number} is right without a measure only: name the one that is asked for";
        }
    }

    /// <summary>Both languages ask for the same, so one is enough.</summary>
    [GeneratedRegex(
        @"What (?:is|are) (?:the|its) (?:(?!and )[\w-]+ ){0,4}(area|volume|perimeter|length|mass|price|cost|temperature|age|angle)s?\b(?!.*(?:squares|units|cubes))"
    )]
    private static partial Regex Measured();

    /// <summary>1/8 is right for 0.125, unless the text asks for a decimal, as it has to where the screen shows that fraction.</summary>
    static IEnumerable<string> WrongNumbers(GeneratedQuestion q, int way)
    {
        if (!IsTyped(way))
            yield break;
        string[] right = [.. q.RightAnswer.Split('!')];
        var look = $"{q.Text} {string.Join(' ', q.Labels)}";
        for (int i = 0; i < right.Length; i++)
        {
            if (!Ratio.TryRead(right[i].Split(@"\ \ \")[0], out var value) || value.IsWhole)
                continue;
            var (above, below) = (NumberText.Of(value.Above), NumberText.Of(value.Below));
            var other = right[i].Contains('/') ? value.Decimal ?? right[i] : $"{above}/{below}";
            if (AnswerText.IsTask(other, look))
                continue;
            if (!q.IsRight(string.Join('!', [.. right[..i], other, .. right[(i + 1)..]])))
            {
                if (!NamesDecimal().IsMatch(q.Text))
                    yield return $"{other} is refused for {right[i]}, and the text names no form";
            }
            else if (AsksForDecimal().IsMatch(q.Text) || look.Contains($"{{{above}}}{{{below}}}"))
                yield return $"{other} is right for {right[i]}: ask for a decimal, and add AsDecimal";
        }
    }

    [GeneratedRegex("decimal|power|عشري|قوى")]
    private static partial Regex NamesDecimal();

    [GeneratedRegex(@"\b(as|[Ww]hich|[Ww]rite|into) (an? |two )?(fractions? and (an? )?)?decimals?\b")]
    private static partial Regex AsksForDecimal();

    /// <summary>Finds texts that need too many lines, estimated from the number of characters that a line of the smallest letters holds.</summary>
    static IEnumerable<string> TooLong(GeneratedQuestion q)
    {
        const int charactersInLine = 38,
            room = 12,
            roomAboveFigure = 6;
        var hasFigure = q.Question.WidgetNumber >= 0 || q.Question.PictureNumber >= 0;
        var lines = TexNotation()
            .Replace(q.Text, "")
            .Split('\n')
            .Sum(line => Math.Max(1, (line.Length + charactersInLine - 1) / charactersInLine));
        var most = hasFigure ? roomAboveFigure : room;
        if (lines > most)
            yield return $"the text needs {lines} lines, and there is room for {most}";
    }

    [GeneratedRegex(@"\\[a-z]*| (?= )|[{}]")]
    private static partial Regex TexNotation();

    /// <summary>A number below a term is a label that was only worked out for an answer, which no longer names it.</summary>
    static IEnumerable<string> StrayNumbers(Question question)
    {
        var lines = QuestionFingerprint.OnPlainCard(question).ToLookup(line => NumberText.TryRead(line, out _));
        return lines[false].Any(line => line.Contains('^')) ? lines[true].Select(number => $"the card shows {number} below the term") : [];
    }

    static string Start(string text) => text.Length > 80 ? text[..80] + "…" : text;
}
