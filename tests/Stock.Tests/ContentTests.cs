using System.Text.Json;
using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;
using SkiaSharp;
using static Vantoq.Questions.AnswerMethods;
using static Vantoq.Stock.Authoring;

namespace Vantoq.Tests;

/// <summary>Tests of the questions' texts and pictures, and of the checks that find writers' mistakes in them.</summary>
public sealed class ContentTests : WholeStockTest
{
    /// <summary>
    /// How often each variant of a question is drawn with new numbers. The writers' tool draws more: <c>dotnet run --project tools -- check</c>.
    /// </summary>
    const int DrawCount = 6;

    /// <summary>
    /// A question is ready if it has all of its texts, pictures and widgets. Pupils never get the others, so this test leaves them out.
    /// </summary>
    [AvaloniaFact]
    public void Questions_that_are_ready_can_be_read_and_answered()
    {
        List<int> ready = [.. ReadyQuestions.Numbers];
        TestContext.Current.SendDiagnosticMessage($"{ready.Count} of {Banks.All.Sum(bank => bank.AnswerTypes.Count)} questions are ready.");
        var faults = ready
            .SelectMany(number =>
                RandomSource
                    .RunWithSeed(number, () => ContentCheck.FindFaults(QuestionStock.FindBuilder(number)!, DrawCount))
                    .Select(fault => $"{number}, {fault}")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static IEnumerable<JsonNode> LessonsWithQuestions =>
        Directory
            .GetFiles(Content.FilePath("school", "curriculum"))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray())
            .SelectMany(unit => unit!["lessons"]!.AsArray())
            .OfType<JsonNode>()
            .Where(lesson => lesson["questions"] != null);

    static IEnumerable<int> ReadyQuestionsOf(JsonNode lesson) =>
        lesson["questions"]!
            .AsObject()
            .SelectMany(group => group.Value!.AsArray())
            .Select(number => (int)number!)
            .Where(ReadyQuestions.Contains);

    /// <summary>A lesson with fewer questions would repeat them too often.</summary>
    [Fact]
    public void Published_lessons_have_at_least_four_questions()
    {
        var lessons = LessonsWithQuestions.Where(lesson => lesson["state"] == null).ToList();
        Assert.NotEmpty(lessons);
        Assert.DoesNotContain(lessons, lesson => ReadyQuestionsOf(lesson).Count() < 4);
    }

    /// <summary>After a wrong answer, pupils can read how the question is solved.</summary>
    [Fact]
    public void Each_variant_of_a_lessons_question_has_a_solution()
    {
        var variants = LessonsWithQuestions
            .SelectMany(ReadyQuestionsOf)
            .Distinct()
            .SelectMany(number =>
                Enumerable.Range(1, QuestionStock.FindBuilder(number)!().numofstates).Select(variant => (number, variant))
            );
        var solutions = WorkedSolutions.Read(Directory.GetFiles(Content.FilePath("school", "solutions")));
        Assert.Empty(variants.Except(solutions.Select(solution => (solution.QuestionId, solution.Variant))));
    }

    /// <summary>
    /// If all times of a question are multiples of five minutes, the minute hand that pupils set must move in steps of five minutes, so that it can't
    /// stop beside the right place.
    /// </summary>
    [Fact]
    public void Minute_hands_stop_at_the_minutes_that_are_asked_for()
    {
        var clocks =
            from bank in Banks.All
            from entry in bank.AnswerTypes
            where entry.Value.Split(',').Contains($"{SetClock}")
            let question = QuestionStock.FindBuilder(entry.Key)!()
            from variant in Enumerable.Range(1, question.numofstates)
            let drawn = Enumerable.Range(0, 20).Select(_ => GeneratedQuestion.Create(question, variant, answerMethodId: SetClock)).ToList()
            let step = drawn.TrueForAll(question => int.Parse(question.RightAnswer.Split('!')[1]) % 5 == 0) ? 5 : 1
            where ((ITimeQuestion)drawn[0].Question).properties.movingMultiplayerForMinArrow != step
            select $"{entry.Key}, variant {variant}: {step}";
        Assert.Empty(clocks);
    }

    /// <summary>
    /// The file answers.json has right and wrong answers for the past practices of the demonstration school. They must still fit the questions.
    /// </summary>
    [Fact]
    public void Recorded_answers_fit_their_questions()
    {
        var faults = new List<string>();
        var recorded = JsonNode.Parse(File.ReadAllText(Path.Combine(Content.Folder, "school", "answers.json")))!;
        foreach (var (number, answers) in recorded.AsObject())
        foreach (var answer in answers!.AsArray())
        {
            string[] values = ((string)answer!["values"]!).Split('!');
            var (right, wrong) = ((string)answer["right"]!, (string)answer["wrong"]!);
            var drawn = GeneratedQuestion.Create(
                QuestionStock.FindBuilder(int.Parse(number))!(),
                int.Parse(values[^1]),
                [.. values[..^1]],
                (int)answer["method"]!
            );
            if (drawn.RightAnswer != right || wrong == right || (int)answer["method"]! is 1 or 8 && !drawn.Choices.Contains(wrong))
                faults.Add($"{number}: {answer.ToJsonString()}, not {drawn.RightAnswer}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// The question's number, its stored values with the variant at the end, the typed answer, and whether it is right. Equal values are right, and
    /// so is any order unless the text asks for one, but not the same number as in the text.
    /// </summary>
    [Theory]
    [InlineData(2194, "0!2!4!C!!!3!3!3!5!1", "3!3!3!3!5", true)] // stored when both factors could be equal
    [InlineData(2392, "4!8!G!1!1", "1!2", true)]
    [InlineData(2392, "4!8!G!1!1", "5!8", false)]
    [InlineData(2470, "1!2!C!1", "3!6", true)]
    [InlineData(2470, "1!2!C!1", "1!2", false)]
    [InlineData(1576, "4!0!3!C!!!6!6!20!300!9000!40000!400000!1", "400000!40000!9000!300!20!6", true)]
    [InlineData(4933, "4!0!3!C!!!4!8!2!28!20!1", "8!20", true)]
    [InlineData(5015, "2!3!0!C!!!4!8!3!38!30!1", "8!30", false)]
    [InlineData(1893, "2!3!0!C!!!2!3!8!1", "3!8!24", false)]
    [InlineData(2455, "0!1!2!B!!!1!43!1", "43/100", false)]
    [InlineData(3901, "3!1!1!C!6!1", "3!2!2!3!5!1", false)]
    [InlineData(3856, "10!5!0!4!2!C!1", "2!5!4!10", true)]
    [InlineData(3856, "10!5!0!4!2!C!1", "2!5!2!5", false)]
    [InlineData(4133, "4!0!3!C!!!3!6.04!0.04!6.04!3", "6.04", true)]
    [InlineData(4133, "4!0!3!C!!!3!6.04!0.04!6.04!3", "6.040", false)]
    [InlineData(4109, "4!0!3!C!!!3!6!2!6.2!1", "6!2!10", false)]
    [InlineData(5136, "1!2!0!C!!!5!3!7!4!6!10!1", "4!6!6!4", true)]
    [InlineData(5154, "4!0!3!C!!!5!7!6!13!14!15!1", "6!7!13", true)]
    [InlineData(5154, "4!0!3!C!!!5!7!6!13!14!15!1", "13!6!7", false)]
    [InlineData(5690, "2!0!1!C!!!4!3!1!30!10!1", "1!3!4!10!30!40", true)]
    [InlineData(5690, "2!0!1!C!!!4!3!1!30!10!1", "3!3!4!30!10!40", false)]
    [InlineData(6718, "1!4!3!C!!!4!1!20!400!421!1", "1!20!400", true)]
    public void Typed_answers_are_marked_right_or_wrong(int number, string stored, string typed, bool isRight)
    {
        string[] values = stored.Split('!');
        Assert.Equal(
            isRight,
            GeneratedQuestion.Create(QuestionStock.FindBuilder(number)!(), int.Parse(values[^1]), [.. values[..^1]]).IsRight(typed)
        );
    }

    /// <summary>A letter that is in none of the program's fonts would appear as an empty box, unless the computer has a font with it.</summary>
    [Fact]
    public void The_programs_fonts_have_every_letter_of_its_texts()
    {
        string[] Files(string folder, string kind) =>
            Directory.GetFiles(Path.Combine(Content.Folder, folder), kind, SearchOption.AllDirectories);
        List<SKFont> fonts = [.. Files("fonts", "*.ttf").Select(file => new SKFont(SKTypeface.FromFile(file)))];
        var missing = Files("", "*.json")
            .SelectMany(file =>
                File.ReadAllText(file)
                    .EnumerateRunes()
                    .Distinct()
                    .Where(letter => letter.Value >= ' ' && !fonts.Exists(font => font.ContainsGlyph(letter.Value)))
                    .Select(letter => $"{Path.GetFileName(file)}: {letter}")
            );
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("A pupil marks point A. What is its number?", true)]
    [InlineData("Which number is at point A?", false)]
    public void The_article_A_in_a_text_about_a_point_A_is_found(string text, bool isWrong) =>
        Assert.Equal(isWrong, WordingCheck.HasArticleA(text));

    /// <summary>
    /// A question's text, a label in its picture, and a part of the message that the check has to give; null if there is no mistake.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("@x0@ + @x1@ = ?", "", null)]
    [InlineData("@x0@ + … = ?", "{x1}", null)]
    [InlineData("@x0@ + … = ?", "", "the same screen has the answers")]
    [InlineData("@x0@ + @x1@ + @x2@ = ?", "", "unfilled place")]
    [InlineData("@x0@ + @x1@ = ?", "{0}", "it is the right answer")]
    [InlineData("@x0@ + @x1@ = ?\n…\n…\n…\n…\n…\n…", "", "there is room for 6")]
    [InlineData("أجد ناتج @x0@ − @x1@.", "", "a line of its own")]
    [InlineData("ما الناتج؟\n@x0@ − @x1@", "", null)]
    [InlineData("هل العدد @x0@ زوجي أم فردي؟", "", "yes or no")]
    [InlineData("كم عدد الكتب @x0@؟", "", "ما عدد")]
    [InlineData("اكتب العدد @x0@.", "", "first person")]
    [InlineData("عدد الكتب @x0@ ، وعدد الدفاتر @x1@. ما عددها كلها؟", "", "no blank")]
    [InlineData("مع سامي @x0@ كتابًا. كم كتابًا معه؟", "", "count a plural")]
    [InlineData("في المزرعة 105 شجرة، وقُطعت منها @x0@. كم شجرة بقيت؟", "", "count a plural")]
    [InlineData("Add @x0@ and @x1@", "", "ends with a mark")]
    [InlineData("Number OF pupils: @x0@.", "", "mark of formulas")]
    [InlineData("@x0@y + @x1@ = ?", "", "1x is x")]
    [InlineData("@x0@ children have a kite each. How many kites is that?", "", "there is no 1 of a thing")]
    public void Typical_mistakes_of_writers_are_found(string text, string label, string? finding)
    {
        var findings = FindFaults(text, new { kind = "card", lines = new[] { label } });
        if (finding == null)
            Assert.Empty(findings);
        else
            Assert.Single(findings, f => f.Contains(finding)); // a mistake is reported once, and not for each draw
    }

    [AvaloniaFact]
    public void Pictures_that_only_some_values_fit_are_found() =>
        Assert.Single(
            FindFaults(
                "@x0@ + @x1@ = ?",
                new
                {
                    kind = "count",
                    thing = "apple",
                    number = "x0/2",
                }
            ),
            f => f.Contains("\"number\" can't be") && f.Contains(".5")
        );

    [AvaloniaFact]
    public void Texts_that_show_other_values_in_English_are_found() =>
        Assert.Single(
            FindFaults("@x0@ + @J1@ = ?", new { kind = "card", lines = new[] { "{x0} + {x1}" } }, english: "@x1@ + @x1@ = ?"),
            f => f.Contains("\"@x0@ @x1@\" in Arabic, but \"@x1@\" in English")
        );

    /// <summary>A picture, and a part of the message that the check has to give; null if there is no mistake. {x0} is a number from 1 to 8.</summary>
    [AvaloniaTheory]
    [InlineData("""{ "kind": "scene", "things": ["pupil", "unicorn"] }""", "there is no drawing \"things/unicorn\"")]
    [InlineData("""{ "kind": "rectangle", "widht": "{x0} cm", "height": "30 cm" }""", "\"rectangle\" has no \"widht\"")]
    [InlineData("""{ "kind": "clock", "hour": 3, "minutes": 30, "tool": "pencil" }""", "\"clock\" has no \"minutes\"")]
    [InlineData(
        """{ "kind": "switch", "by": 0, "pictures": [{ "kind": "clock", "hour": 3, "minutes": 30 }] }""",
        "\"clock\" has no \"minutes\""
    )]
    [InlineData(
        """{ "kind": "lines", "points": { "A": [0, 0], "B": [4, 0], "C": [-1, 3] }, "lines": ["BAC"], "angles": { "BAC": "6{x0}°" } }""",
        "is drawn as one of 108°"
    )]
    [InlineData(
        """{ "kind": "lines", "points": { "A": [0, 0], "B": [4, 0], "C": [1, 3] }, "lines": ["BAC"], "angles": { "BAC": "6{x0}°" } }""",
        null
    )]
    [InlineData("""{ "kind": "rectangle", "width": "{x0} cm", "height": "30 cm" }""", null)] // no mistake, because rectangles are always drawn with the right proportions
    [InlineData("""{ "kind": "rectangle", "width": "30 cm", "height": "{x0} cm" }""", null)]
    [InlineData("""{ "kind": "outline", "corners": [0, 0, 0, 2, 5, 2, 5, 0], "sides": ["20 cm", "{x0} cm"] }""", "drawn clearly shorter")]
    [InlineData("""{ "kind": "outline", "corners": [0, 0, 0, 2, 5, 2, 5, 0], "sides": ["{x0} cm", "20 cm"] }""", null)]
    public void Pictures_with_mistakes_in_their_entries_are_found(string picture, string? finding)
    {
        var findings = FindFaults("@x0@ + @x1@ = ?", JsonNode.Parse(picture)!);
        if (finding == null)
            Assert.Empty(findings);
        else
            Assert.Single(findings, f => f.Contains(finding));
    }

    /// <summary>An answer that is always the same is a mistake, unless it is 0, 1 or a power of ten: a question can be about these numbers.</summary>
    [AvaloniaTheory]
    [InlineData("7", true)]
    [InlineData("@x0@/@x0@", false)]
    public void Answers_that_never_change_are_found(string answer, bool isWrong) =>
        Assert.Equal(isWrong, FindFaults("@x0@ + @x1@ = ?", new { kind = "none" }, answer).Exists(f => f.Contains("whatever is drawn")));

    [AvaloniaFact]
    public void A_unit_in_an_answer_that_pupils_type_is_found()
    {
        var question = (SimpleQuestion)Banks.Build(1012);
        question.trueAnswer += " JD";
        question.answerMethodIds = [Write];
        Assert.Contains(ContentCheck.FindFaults(() => question, 3), fault => fault.Contains("can't be typed"));
    }

    /// <summary>Question 4109 asks for a mixed number in its simplest form, so the marking has to require this form, too.</summary>
    [AvaloniaFact]
    public void A_form_that_the_text_asks_for_but_the_marking_ignores_is_found()
    {
        static Question CreateQuestion(bool requiresForm)
        {
            var question = Banks.Build(4109);
            question.requiresExactForm = requiresForm;
            return question;
        }
        Assert.Empty(ContentCheck.FindFaults(() => CreateQuestion(true), 3));
        Assert.Contains(ContentCheck.FindFaults(() => CreateQuestion(false), 3), fault => fault.Contains("asks for a form"));
    }

    /// <summary>Runs the content check on a question that adds two numbers from 1 to 8, and returns the mistakes that it finds.</summary>
    static List<string> FindFaults(string text, object picture, string answer = "@x0@+@x1@", string? english = null)
    {
        var folder = Directory.CreateTempSubdirectory("vantoq-content");
        try
        {
            var content = new
            {
                texts = new { sum = new { ar = text, en = english ?? text } },
                pictures = new Dictionary<int, object> { [7] = picture },
            };
            File.WriteAllText(
                Path.Combine(folder.CreateSubdirectory("banks/Trial").FullName, "Sums.json"),
                JsonSerializer.Serialize(content)
            );
            Terms.UseTables(ContentTables.ReadAll(folder.FullName));
            // the seed is fixed, because some mistakes appear only with certain numbers
            return RandomSource.RunWithSeed(1, () =>
                ContentCheck.FindFaults(() =>
                    Simple(
                        "sum",
                        [L(1, 9), L(1, 9)],
                        correct: $"#{answer}#",
                        wrong: [$"#{answer}+1#", $"#{answer}+2#", $"#{answer}+3#"],
                        picture: 7,
                        labels: ["#@x0@+@x1@#"]
                    )
                )
            );
        }
        finally
        {
            Terms.UseTables(null);
            folder.Delete(recursive: true);
        }
    }

    [AvaloniaTheory]
    [InlineData(344, "شكل مقسّم إلى أجزاء متساوية (circle)، عددها 10، الملوّن منها: 4")]
    [InlineData(644, "جدول: A، B، C، D / 30°، 120°، 90°، 180°")]
    [InlineData(2841, "أشياء (tractor، truck) عليها: @x0@ t @x1@ kg، @x3@/1000+@x0@ t")]
    [InlineData(4269, "مجموعات من الصور (bird)، عدد المجموعات: 4، في كل منها: @x0@\nللإكمال: 4*@x0@ ÷ 4 = []")]
    public void Questions_written_as_text_describe_what_the_screen_shows(int number, string description)
    {
        Language.SetLanguage(isArabic: true);
        Assert.EndsWith($":الوصف {description}", QuestionTexts.CreateReviewTable([number])[2][2]);
    }

    /// <summary>
    /// The description of a question's picture must name its values, such as the shaded parts, the masses on scales, or the cells of a table.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(3967, @"عددها 12، الملوّن منها: [369]$")]
    [InlineData(18, @"x و\d+ kg في جهة، و\d+ kg في الأخرى$")]
    [InlineData(4597, @"مكتوب: \d × \d")]
    [InlineData(2380, @"جدول: الثمن بالدنانير، عدد الكرات / \d، \d / \[\]، \d+$")]
    [InlineData(2391, @"الأجزاء الملوّنة: \w+ × \d+(، \w+ × \d+)?$")]
    [InlineData(113, @"الصور: \w+ × \d+$")]
    [InlineData(277, @"المكتوب: \d+ m، \d+ m$")]
    public void Questions_that_have_their_own_class_are_described_with_their_values(int number, string description)
    {
        Language.SetLanguage(isArabic: true);
        Assert.Matches(description, QuestionTexts.CreateReviewTable([number])[2][2]);
    }

    [AvaloniaFact]
    public void Every_kind_of_picture_has_a_description_unless_it_only_illustrates()
    {
        var kinds = QuestionStock
            .Banks.SelectMany(bank => bank.AnswerTypes.Keys)
            .Select(number => QuestionStock.FindBuilder(number)!().PictureNumber)
            .Select(Terms.FindPicture)
            .OfType<JsonElement>()
            .Select(entry => entry.GetProperty("kind").GetString()!)
            .Distinct();
        Assert.All(kinds.Except(["scene", "path", "own", "none"]), kind => Assert.True(Terms.IsTranslated($"Shown_{kind}"), kind));
    }
}
