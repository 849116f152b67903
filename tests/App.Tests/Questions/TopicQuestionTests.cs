/*
 * Runs topic questions through being drawn, shown, stored and restored, and pins the answers that
 * given stored numbers must lead to. Classes with a parameterless constructor are found by
 * reflection and joined with the handwritten samples in questionsByName. The tests look up a name
 * there and get a new object from its factory, so no numbers pass from one question object to
 * another except as stored values. GeneratedQuestion.Create draws the numbers, or restores them if
 * it gets stored values. Language, term tables and preferences are static; Dispose resets the last
 * two.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Vantoq.Questions.Topics;

namespace Vantoq.App.Tests;

public sealed class TopicQuestionTests : IDisposable
{
    /// <summary>
    /// xUnit creates an object of this class for each test case, so this runs after each one.
    /// Without it, the tables that the last test reads from its temporary folder would stay in use
    /// for the tests after it.
    /// </summary>
    public void Dispose()
    {
        Terms.UseTables(null);
        Preferences.Reset();
    }

    /// <summary>
    /// The ball samples share this list, and the last test also writes its entries as text keys. A
    /// colour added here therefore gets its text there as well.
    /// </summary>
    static readonly List<string> ballColours = ["yellow2_1", "blue2_1", "pink2_1"];

    /// <summary>
    /// answerMethod decides how pupils answer: the samples pass 1 for choosing, 2 for comparing and
    /// 3 for typing. It also decides what pictureNumber refers to: the last test expects 1078 to be
    /// looked up as a picture for a chosen answer, but 419 as a widget for a typed one.
    /// </summary>
    static Possibilities CreateBallQuestion(string key, int pictureNumber, int answerMethod, int named = 1, int others = 1) =>
        new(key, pictureNumber, new Limitation(1, 9), 18, 0, 3, ballColours, answerMethod, named, others, null);

    static readonly List<string> shapes = ["square", "triangle", "octagon", "circle"];

    /// <summary>
    /// Only the key of the question changes between the samples. The names of the shapes and the
    /// last text keep the prefix q3267, so the question q3269 uses texts of q3267 as well.
    /// </summary>
    static Questions.Topics.Ratio CreateRatioQuestion(string key, int widgetNumber, int answerMethod) =>
        new(key, widgetNumber, shapes, shapes.ConvertAll(shape => $"q3267_{shape}"), answerMethod, 4, 30, "q3267_1", null);

    /// <summary>
    /// The rows take the texts _1 to _4 of the prefix, and _5 is passed separately. The prefix is a
    /// parameter of its own because a question can borrow the texts of another one: q2627 uses
    /// those of q2625. The sample in colours calls the constructor itself, as its rows are colour
    /// names and its last argument is true.
    /// </summary>
    static Diagrams CreateDiagramQuestion(string key, int pictureNumber, string rowTermPrefix, int kind) =>
        new(
            key,
            pictureNumber,
            1,
            new Limitation(2, 7),
            [$"{rowTermPrefix}_1", $"{rowTermPrefix}_2", $"{rowTermPrefix}_3", $"{rowTermPrefix}_4"],
            kind,
            $"{rowTermPrefix}_5",
            false
        );

    /// <summary>
    /// These names are passed twice to a question, once between the headings of its table and once
    /// alone as the things that are counted. Keeping them in one list makes sure that both places
    /// agree.
    /// </summary>
    static readonly List<string> transport = ["Airplane", "Train", "Ship"],
        vegetables = ["Pepper", "Zucchini", "Eggplant", "Potato"];

    /// <summary>
    /// The dictionary holds the sentences for all kinds, whichever one is asked for, so the samples
    /// differ only in their key and kind. The sample "Data" calls a constructor without sentences
    /// instead.
    /// </summary>
    static Data CreateStatementQuestion(string key, int kind) =>
        new(
            key,
            4,
            new Limitation(2, 10),
            2711,
            ["Favorite Vegetables1", .. vegetables, "Key34"],
            vegetables,
            new()
            {
                ["num"] = "q5928_num",
                ["more"] = "q5928_more",
                ["less"] = "q5928_less",
            },
            kind
        );

    /// <summary>
    /// Keeps the size of the plot the same for the samples, so that only the sort of question
    /// differs. "Stems sentence" has other numbers and another last argument and calls the
    /// constructor itself.
    /// </summary>
    static LeaveAndPaperChartQuestions CreateStemPlotQuestion(string key, LeaveAndPaperChartQuestions.QusType kind) =>
        new(key, 20, 2, 5, kind, "true-less");

    /// <summary>
    /// All texts are derived from the key, so a key used here needs the texts _1 to _6. The last
    /// argument is the layout letter, which comes first in the stored values of this class, as in
    /// "H!4!6!3!8!2!4".
    /// </summary>
    static Signal_frequency CreateTallyQuestion(string key, int columns, bool increase) =>
        new(
            key,
            columns,
            4,
            new Limitation(2, 9),
            1229,
            $"{key}_6",
            [$"{key}_2", $"{key}_3", $"{key}_4", $"{key}_5"],
            $"{key}_1",
            increase,
            "H"
        );

    /// <summary>Questions of the classes whose constructors have parameters. The other classes are found by reflection.</summary>
    static readonly Dictionary<string, Func<TopicQuestion>> samples = new()
    {
        ["Possibilities chosen"] = () => CreateBallQuestion("q2571", 1078, answerMethod: 1),
        ["Possibilities typed"] = () => CreateBallQuestion("q2572", 419, answerMethod: 3),
        ["Possibilities compared"] = () => CreateBallQuestion("q2573", 1078, answerMethod: 2, named: 2),
        ["powerPlaceCircleFillBlank typed"] = () =>
            new powerPlaceCircleFillBlank("q4596_1", "768", 2, 1, 2, 1, [new(2, 9), new(2, 9)], [new(2, 6), new(2, 6)]),
        ["powerPlaceCircleFillBlank chosen"] = () =>
            new powerPlaceCircleFillBlank("q4603", "2185", 3, 2, 1, 2, null, [new(2, 5), new(2, 5), new(2, 5)]),
        ["NumberAnalysisByPower"] = () => new NumberAnalysisByPower("q3901", 609, isBig: false),
        ["PowerToStandardPrabfa"] = () =>
            new PowerToStandardPrabfa(
                new Limitation(-13, -1),
                new Limitation(2, 9),
                "TFPrefab_343Q",
                "TFPrefab_343A",
                "q2195",
                2,
                1,
                4,
                3,
                2
            ),
        ["PowerToStandardWithValQus"] = () =>
            new PowerToStandardWithValQus(new Limitation(2, 10), new Limitation(2, 8), "B", "", "q3888_1"),
        ["SquareRootForPowerAddition"] = () => new SquareRootForPowerAddition("q3902"),
        ["CubeRootForPowerAddition"] = () => new CubeRootForPowerAddition("q4226", isHard: true),
        ["Ratio of groups"] = () => CreateRatioQuestion("q3267", 488, 1),
        ["Ratio to the whole"] = () => CreateRatioQuestion("q3269", 487, 3),
        ["SpecifyPercentageColoring"] = () => new SpecifyPercentageColoring("678", "1805", 100, "q4014", 2, "q4014_1", "q4014_1", true),
        ["ShapesColoredPartsPercentage"] = () => new ShapesColoredPartsPercentage("qImg_1783", "q3967", "%", "F4AAC7", 10),
        ["ChoosingModelU7L4"] = () =>
            new ChoosingModelU7L4(
                new Limitation(11, 45),
                "*",
                "q4119",
                1,
                ["q4119_1", "q4119_2", "q4119_3"],
                ["q4119_11", "q4119_12", "q4119_13"],
                null
            ),
        ["Class5Unit7L2"] = () => new Class5Unit7L2(new Limitation(1, 9), new Limitation(1, 9), "q4072", "1843"),
        ["AnalyticalFormulaNumberDecimal"] = () => new AnalyticalFormulaNumberDecimal("q3860", "596"),
        ["Decimals447 chosen"] = () => new Decimals447(null, null, -1, -1, null, -1, false, false),
        ["Decimals447 typed"] = () => new Decimals447("q4112", null, -1, 701, null, 4, true, false),
        ["CounterClass3Unit1Lesson1"] = () => new CounterClass3Unit1Lesson1(true, 1),
        ["ForkClass3Unit1Lesson1"] = () => new ForkClass3Unit1Lesson1(true, 2),
        ["Class3Unit1Lesson2"] = () => new Class3Unit1Lesson2("q5544", "qImg_2551"),
        ["Fraction_coloring"] = () => new Fraction_coloring(9, "q2513", "qImg_1039", 0, new Limitation(3, 10), 3),
        ["coloring_FractionClass"] = () =>
            new coloring_FractionClass(7, "q4223_4", "qImg_1899", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
        ["Prefab_Fraction_coloring"] = () =>
            new Prefab_Fraction_coloring(10, "q2514", "TFPrefab_415Q", "TFPrefab_415A", 0, new Limitation(3, 11), 3),
        ["Fraction_coloring_Prefab"] = () => new Fraction_coloring_Prefab(2, 10, "ALL", "q3846", "585", 5, false),
        ["Compare_Fractions_coloring sign"] = () => new Compare_Fractions_coloring(2, 10, "Even", "q3851", "1728", 2, 1, true, true),
        ["Compare_Fractions_coloring typed"] = () => new Compare_Fractions_coloring(2, 10, "ALL", "q3850", "592", 1, 6, true, false),
        ["Fraction417"] = () => new Fraction417("q3825", "1722"),
        ["FractionSubtraction_addition chosen"] = () => new FractionSubtraction_addition("q3826", "-", "1723", 1, 3),
        ["FractionSubtraction_addition typed"] = () => new FractionSubtraction_addition("q3830_3", "+", "574", 2, 2),
        ["FractionAddition"] = () => new FractionAddition("q3836_12", "-", "577"),
        ["Hide_show_pic"] = () => new Hide_show_pic(20, "q2436", "qImg_1005", new Limitation(20, 21)),
        ["Hide_show_pic1"] = () => new Hide_show_pic1(4, "q2470", "TFPrefab_405Q", "TFPrefab_405A", 2, new Limitation(2, 5), 0),
        ["EquivalentFractions"] = () => new EquivalentFractions(2, 10, "ALL", "q3856", "594"),
        ["AddSameFractionsWithDrawing"] = () => new AddSameFractionsWithDrawing(2, 10, "ALL", "q3857", "595", 1, 2, 1),
        ["Setting_line"] = () => new Setting_line("q2482", "TFPrefab_407Q", "TFPrefab_407A", 2),
        ["Lesson7Q3"] = () => new Lesson7Q3("q2494", "TFPrefab_414Q", "TFPrefab_414A"),
        ["Lesson7Q5"] = () => new Lesson7Q5("q2519", "TFPrefab_472Q", "TFPrefab_472A"),
        ["sort_Setting_line"] = () => new sort_Setting_line("q2515", "TFPrefab_416Q", "TFPrefab_416A", 7, 2),
        ["Lesson6Q2 typed"] = () =>
            new Lesson6Q2("q2486", "TFPrefab_411Q", "TFPrefab_411A", new Limitation(10, 11), "G", 8, 2, 1, false, false),
        ["Lesson6Q2 chosen"] = () => new Lesson6Q2("q2488", "qImg_1017", null, new Limitation(10, 11), "A", 8, 2, 2, false, true),
        ["Lesson6Q6"] = () => new Lesson6Q6("q2490", "qImg_1019"),
        ["Lesson6Q7"] = () => new Lesson6Q7("q2491", "qImg_1021"),
        ["Lesson5Q6"] = () => new Lesson5Q6("q3855", "qImg_1731"),
        ["Circular_sector colour"] = () =>
            new Circular_sector("q2597", 1094, new Limitation(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 3, 1),
        ["Circular_sector number"] = () =>
            new Circular_sector("q2598", 1094, new Limitation(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 2, 2),
        ["Probabilitys kind"] = () =>
            new Probabilitys("q3242", 1511, 8, ["qus_5", "qus_10", "qus_25", "qus_50"], ["a103_d", "a103_e", "a103_a", "a103_b"], 1),
        ["Probabilitys order"] = () =>
            new Probabilitys("q3243", 1515, 10, ["6-8-4-26-a", "6-8-4-26-b", "6-8-4-26-c"], ["red2", "blue2", "green2"], 2),
        ["ColorBottles"] = () => new ColorBottles("qImg_1776", "q3955_2", "", "", false, true),
        ["Divisions quotient"] = () => new Divisions(new Limitation(2, 10), "q2115", "qImg_858", 2, "product", 1, "no"),
        ["Divisions rounded up"] = () => new Divisions(new Limitation(3, 10), "q2119", "qImg_860", 0, "product", 1, "yes"),
        ["Division_yes_no"] = () => new Division_yes_no(new Limitation(3, 10), "q2215", "qImg_915", 1, "no"),
        ["Patterns_Coloring"] = () => new Patterns_Coloring("q4177", "1883", 2, new Limitation(6, 21, multiPlayer: 2), false),
        ["RepetitionImgAlgebraic"] = () => new RepetitionImgAlgebraic(new Limitation(1, 6), new Limitation(0, 7), "q4049", "1826"),
        ["TimeAndDecades"] = () => new TimeAndDecades("q4275", 1200),
        ["ClockHandsFall"] = () => new ClockHandsFall("q4276", 1200),
        ["WriteTimeUsingDigitalClock"] = () => new WriteTimeUsingDigitalClock("q6510", 3180, 1011, true),
        ["WrongClockArrowsQuestion"] = () => new WrongClockArrowsQuestion("q6503", 3179, ["q6503_3", "q6503_1", "q6503_2", "q6503_4"]),
        ["ConverHoursNum"] = () => new ConverHoursNum("q4279", 1200),
        ["MeasureTime3 with fractions"] = () => new MeasureTime3("q4337", 1, "q69_1"),
        ["MeasureTime3 backwards"] = () => new MeasureTime3("q4341", 5, "qImg_2086"),
        ["TimeAndDecades3407 drawn"] = () => new TimeAndDecades3407(-1, -1, 0, "", true, -1, 0, 0),
        ["TimeAndDecades3407 fixed"] = () => new TimeAndDecades3407(1, 25, 5, "q2784", false, -1, 0, 0),
        ["Probability_scale balls"] = () =>
            new Probability_scale(
                "q2783",
                1224,
                new Limitation(8, 19, multiPlayer: 2),
                3,
                ["q2783_1", "q2783_2", "q2783_3"],
                ["6-8-4-26-a", "6-8-4-26-b", "6-8-4-26-c"],
                0,
                0
            ),
        ["Probability_scale fraction"] = () => new Probability_scale("q2788", 1226, new Limitation(2, 11), 1, null, null, 0, 0),
        ["Probability_scale factors"] = () => new Probability_scale("q2794", 1227, new Limitation(3, 9), 8, null, null, 0, 2),
        ["ArrangeItemsQuestion chosen"] = () => new ArrangeItemsQuestion("q4888", 2299, new Limitation(1, 7), 6, "Load/qus4888"),
        ["ArrangeItemsQuestion circled"] = () =>
            new ArrangeItemsQuestion("q5054", 822, new Limitation(1, 5), 4, 2, ["q5054_1", "q5054_2", "q5054_3", "q5054_4"]),
        ["Lesson1Q25"] = () => new Lesson1Q25("q4335", "746", [.. Enumerable.Range(1, 8).Select(i => $"q4335_{i}")]),
        ["Lesson4Q6"] = () =>
            new Lesson4Q6(
                "q2681",
                1164,
                new[,,]
                {
                    {
                        { 4, 7 },
                        { 1, 0 },
                    },
                    {
                        { 1, 1 },
                        { 3, 0 },
                    },
                    {
                        { 6, 6 },
                        { 2, 0 },
                    },
                },
                3
            ),
        ["Eng812"] = () => new Eng812(2),
        ["Eng816"] = () => new Eng816(2),
        ["Eng834"] = () => new Eng834(1),
        ["DrawShapeByRotation"] = () =>
            new DrawShapeByRotation(
                "q5694",
                4,
                DrawShapeByRotation.DrawMode.spin90ClockWise,
                null,
                true,
                true,
                true,
                false,
                DrawShapeByRotation.SpecficShape.quadrilateral
            ),
        ["ZoomQuestions drawn"] = () =>
            new ZoomQuestions("q6047", 5, 2, null, true, false, true, ZoomQuestions.SpecficShape.pentagon, true),
        ["ZoomQuestions chosen"] = () =>
            new ZoomQuestions(
                "q6054",
                3,
                2,
                [
                    [2, 2, 2, 4, 5, 2, 1, 1],
                    [5, 3, 8, 3, 6, 1, 9, 1],
                ],
                null,
                true,
                false,
                false,
                false,
                true,
                ZoomQuestions.AnswerWay.findScaleNum
            ),
        ["NumbeLinePercentage"] = () => new NumbeLinePercentage("1807", "q4016_2", 1, true),
        ["Diagrams"] = () => CreateDiagramQuestion("q2627", 1129, "q2625", 6),
        ["Diagrams in colours"] = () =>
            new Diagrams("q2633", 1130, 1, new Limitation(2, 7), ["blue11", "red11", "green11", "yellow11"], 3, "q2632_1", true),
        ["Diagrams typed"] = () => CreateDiagramQuestion("q2636", 425, "q2629", 9),
        ["FrequencyInsights"] = () =>
            new FrequencyInsights("q5892", 3, new Limitation(2, 11), 2683, ["Means of transportation", .. transport], transport, 2),
        ["Data"] = () => new Data("q5928", 4, new Limitation(2, 10), 2711, ["Favorite Vegetables1", .. vegetables, "Key34"], vegetables, 3),
        ["Data of so many"] = () => CreateStatementQuestion("q5929", 2),
        ["Data of one thing"] = () => CreateStatementQuestion("q5930", 3),
        ["Data of the most"] = () => CreateStatementQuestion("q5930", 1),
        ["Signals"] = () => new Signals("q2643", 426, 2, 4, new Limitation(2, 11), "q2643_1", ["q2643_2", "q2643_3", "q2643_4", "q2643_5"]),
        ["Tabel_frequency"] = () =>
            new Tabel_frequency(
                "q5859",
                3,
                20,
                new Limitation(2, 10),
                0,
                930,
                ["Favorite animal", "Cow", "Rabbit", "Dog"],
                ["Cow", "Rabbit", "Dog"],
                -1
            ),
        ["Stems below"] = () => CreateStemPlotQuestion("q6297_1", LeaveAndPaperChartQuestions.QusType.LessThan),
        ["Stems range"] = () => CreateStemPlotQuestion("q6297_3", LeaveAndPaperChartQuestions.QusType.Range),
        ["Stems median"] = () => CreateStemPlotQuestion("q6298_4", LeaveAndPaperChartQuestions.QusType.Median),
        ["Stems value"] = () => CreateStemPlotQuestion("q6300", LeaveAndPaperChartQuestions.QusType.GetNumberOfChart),
        ["Stems sentence"] = () =>
            new LeaveAndPaperChartQuestions("q6299", 18, 3, 6, LeaveAndPaperChartQuestions.QusType.CorrectOrWrong, "false"),
        ["Signal_frequency"] = () => CreateTallyQuestion("q2781", 41, increase: false),
        ["Signal_frequency growing"] = () => CreateTallyQuestion("q2809", 43, increase: true),
        ["Signal_frequency of things"] = () =>
            new Signal_frequency("q2804", 42, 4, new Limitation(1, 7), 1230, "q2804_1", ["freq 5", "freq 6", "freq 7", "freq 8"], 14, "H"),
        ["Probability"] = () => new Probability("q2619", "qImg_1125", 1, 10, 1, "q2619_2", 2, "q2619_3", 2, "q2619_4", 5, "q2619_5", []),
        ["Lesson5_1_u12"] = () => new Lesson5_1_u12("q2640", 1132, new Limitation(3, 6), 4, ["pink1", "blue1", "yellow1", "green1"]),
    };
    /// <summary>
    /// A new class with a public parameterless constructor is tested without any change here; one
    /// whose constructors all have parameters needs an entry in samples. This field must stay below
    /// samples, because static fields are initialized in the order of the text and Concat would
    /// otherwise get null. The names must be unique: two classes with the same short name, or a
    /// sample named like a class found by reflection, make ToDictionary throw, and then every test
    /// of this class fails.
    /// </summary>
    static readonly Dictionary<string, Func<TopicQuestion>> questionsByName = typeof(TopicQuestion)
        .Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(TopicQuestion)) && !type.IsAbstract && type.GetConstructor([]) != null)
        .ToDictionary(type => type.Name, type => (Func<TopicQuestion>)(() => (TopicQuestion)Activator.CreateInstance(type)!))
        .Concat(samples)
        .ToDictionary();
    /// <summary>
    /// Passes names instead of factories, because the test runner can show a string and select a
    /// single case by it.
    /// </summary>
    public static TheoryData<string> QuestionNames => [.. questionsByName.Keys];

    /// <summary>
    /// Each call creates a new question whose numbers aren't drawn yet. An unknown name throws a
    /// KeyNotFoundException.
    /// </summary>
    public static TopicQuestion CreateQuestion(string name) => questionsByName[name]();

    /// <summary>
    /// The lists are joined into strings on purpose: a record compares its members with their own
    /// Equals, and two lists with the same entries wouldn't be equal.
    /// </summary>
    sealed record ShownQuestion(string Text, string RightAnswer, string Choices, string AdditionalContent, string StoredValues)
    {
        /// <summary>
        /// The choices are sorted, so their places don't count here. The additional content and the
        /// stored values keep their order, which has to be the same after restoring.
        /// </summary>
        public static ShownQuestion From(GeneratedQuestion question) =>
            new(
                question.Text,
                question.RightAnswer,
                string.Join('|', question.Choices.Order()),
                string.Join('|', question.AdditionalContent),
                string.Join('!', question.StoredValues)
            );
    }

    /// <summary>
    /// Runs on Avalonia's headless UI thread, because showing a question can create controls, and
    /// these belong to that thread.
    /// </summary>
    [AvaloniaTheory, MemberData(nameof(QuestionNames))]
    public void Stored_questions_are_restored_with_the_same_numbers_and_choices(string name)
    {
        var shown = questionsByName[name]();
        // showing a question mustn't change its number of variants, because exercises count the variants before
        Assert.Equal(questionsByName[name]().numofstates, GeneratedQuestion.Create(shown).Question.numofstates);
        // Goes through the variants ten times, counted from 1. With three variants that makes 30
        // passes with the variants 1, 2, 3, 1 and so on. The count is read once, before the loop.
        for (int i = 0, variantCount = shown.numofstates; i < 10 * variantCount; i++)
        {
            // The drawn question and the restored one come from separate calls of the factory.
            // They have only the variant and the stored values in common, so a number that the
            // question forgets to store is drawn again and shows up as a difference sooner or
            // later.
            var question = GeneratedQuestion.Create(questionsByName[name](), i % variantCount + 1);
            Assert.Equal(
                ShownQuestion.From(question),
                ShownQuestion.From(GeneratedQuestion.Create(questionsByName[name](), i % variantCount + 1, question.StoredValues))
            );
        }
    }

    [AvaloniaTheory, MemberData(nameof(QuestionNames))]
    public void Questions_with_texts_and_pictures_have_no_faults(string name)
    {
        // Questions that lack a text or a picture are left out here, as they aren't ready to be
        // shown; the last test covers how they are recognized. The seed depends only on the length
        // of the name, so the 20 instances are the same in each run and a failure can be repeated.
        if (ReadyQuestions.FindMissingContent(questionsByName[name]).Count == 0)
            Assert.Empty(RandomSource.RunWithSeed(name.Length, () => ContentCheck.FindFaults(questionsByName[name], instanceCount: 20)));
    }

    /// <summary>Each question is restored from values as practices store them with their answers. The last value is the variant.</summary>
    [AvaloniaTheory]
    [InlineData("statistics1", "90!90!90!90!90!0!2!4!A!1", "90", "95|100|105")]
    [InlineData("statistics5", "0!1!2!B!1!1!1!1!1!1!1!1", "1", "2|6|3")]
    [InlineData("statistics5", "0!1!2!B!15!20!21!11!29!12!13!2", "15", "11|12|13")]
    [InlineData(
        "Fraction416",
        "5!7!3!B!1",
        @"\frac{ \ \ 5 \ }{ \ \ 7 \ }",
        @"\frac{ \ \ 7 \ }{ \ \ 7 \ }|\frac{ \ \ 5 \ }{ \ \ 5 \ }|\frac{ \ \ 6 \ }{ \ \ 9 \ }"
    )]
    [InlineData("Possibilities chosen", "A!12!3!2!4!6!1!0!1", @"\frac{1}{6}", @"\frac{2}{6}|\frac{1}{7}|\frac{2}{7}")]
    [InlineData("Probability_scale factors", "A!12!6!divides!6!2!3!4!5!6!7!1", "0.67", "")]
    [InlineData("ArrangeItemsQuestion chosen", "5!3!A!6!4!2!0!5!1!3!1", "sixth", "seventh|eighth|fifth")]
    [InlineData("ArrangeItemsQuestion circled", "3!0!C!4!1!2!3!0!1", "3", "")]
    [InlineData("Possibilities typed", "C!9!3!1!2!6!1!2!1", "2!3", "")]
    [InlineData("CubeRootForPowerAddition", "4!B!1!1", "5", "4|6|15")]
    [InlineData("PowerToStandardWithValQus", "3!3!x!27!x!B!1", "3 × 3 × 3 = 27", "3 × 3 × 3 = 81|3 × 3 = 9|3 × 3 × 3 × 3 = 81")]
    [InlineData("Equations735", "24!4!A!4", "4x = 24\n x = 6", "x ÷ 24 = 4\n x = 96|24x = 4\n x = 6|2x = 24\n x = 48")]
    [InlineData("Equations739", "144!112!12!9!7!3!A!2", "The same number", "Medium pizza|Small pizza|Large pizza")]
    [InlineData("proportion5", "1!3!4!6!8!B!1", "Yes", "No")]
    [InlineData("Decimals427", "0.47!3!A!1", "0.07", "0.7|0.007|7")]
    [InlineData("Decimals469", "13.45!B!2", "13.5", "13.4|13.3|13")]
    [InlineData("Decimals447 typed", "!1!0!0!0!1!1!0!A!1", "1.35!1!35!100", "")]
    [InlineData("CounterClass3Unit1Lesson1", "A!3!0!2!4!1", "4203", "4023|423|4230")]
    [InlineData("Devide1", "0!1!2!5!A!4", "15 ÷ 3 = 5\n5 × 3 = 15", "15 ÷ 3 = 6\n5 × 3 = 15|15 ÷ 3 = 4\n5 × 3 = 15|15 ÷ 3 = 5\n5 × 3 = 16")]
    [InlineData("Divisions rounded up", "4!26!2!6!B!1", "7", "8|9|6")]
    [InlineData("Patterns1", "15!18!21!4!3!B!1", "24", "27|30|21")]
    [InlineData("Lesson3_1", "10!4!3!C!1!1", "3!10!3!4!30!12!42", "")]
    [InlineData(
        "Eng877",
        "0!1!1!4!4!8!A!3",
        "A'(10, 1), B'(9, 4)\nC'(6, 8)",
        "A'(10, 1), B'(6, 8)\nC'(9, 4)|A'(11, 1), B'(9, 4)\nC'(6, 8)|A'(10, 1), B'(10, 4)\nC'(6, 8)"
    )]
    [InlineData("Shifting1", "0!3!A!8!1!2!12!4!5!1", "4 units right", "5 units right\n1 unit down|6 units left\n2 units down|1 unit down")]
    [InlineData("Eng812", "2!1!2!A!3", "Right", "Wrong")]
    [InlineData("Eng838", "8!8!11.3!45!45!90!3!B!3", "Isosceles\nRight-angled", "Isosceles\nAcute|Equilateral\nObtuse|Scalene\nAcute")]
    [InlineData("Lcm", "3!5!1", "30, 60, 90", "30, 60, 90, 120|15, 30, 45|90")]
    [InlineData("Ratio to the whole", "D!20!2!4!4!6!2!8!4!1!0!2!3!1", "3!2!10", "")]
    [InlineData("Possibilities compared", "A!9!3!4!1!4!2!0!2!1", "Yes", "No")]
    [InlineData("TimeAndDecades125", "2!10!-117!A!1", "02 : 10", "02 : 15|02 : 02|03 : 10")]
    [InlineData("TimeAndDecades3202", "3!45!B!1", "02 : 45", "03 : 45|03 : 40|02 : 40")]
    [InlineData("TimeAndDecades3205", "7!36!C!1", "06!36", "")]
    [InlineData("TimeAndDecades3405", "1!1!q2779_2!A!2", "January", "November|October|March")]
    [InlineData("MeasureTime1", "10!50!0!0!0!1!2!A!1", "12:35 a.m.", "12:20 a.m.|12:30 a.m.|12:05 a.m.")]
    [InlineData("MeasureTime1", "3!25!7!40!0!1!2!A!2", "4:15", "4:07|4:00|3:45")]
    [InlineData("MeasureTime2", "6!10!7!40!B!0!1!2!1", "13:30", "12:22|13:15|12:00")]
    [InlineData(
        "TimeAndDecades3407 fixed",
        "4!1!1!25!B!2",
        "3 weeks and 3 days",
        "3 weeks and 4 days|4 weeks and 3 days|4 weeks and 2 days"
    )]
    [InlineData("Measure928", "2300!5!145!A!3", "<", "=|>|None of these")]
    [InlineData("Measure9311", "1!50!600!200!100!20!0!1!2!A!1", "150 g", "650 g|151 g|153 g")]
    [InlineData("Measure94", "1!0!1!2!0!A!2!2!4!2!6!4!2!4!3", "36", "30|14|43")]
    [InlineData("Lesson1Q25", "G!8!1.6!0.25!3.2!2!2!2!2!2!3!0!1!2!1", "5.05", "")]
    [InlineData("statistics6", "0!1!2!A!10!17!12!13!16!11!15!15!1", "14", "15|16|13")]
    [InlineData("statistics9", "0!1!2!A!80!99!85!90!1", "19", "14|9|5")]
    [InlineData("Statistics107", "2!5!7!1!A!4!3!4", "6", "7|8|9")]
    [InlineData("Statistics110", "0!2!1!2!3!3!5!1!6!2!A!2", "2.8", "3.8|1.8|4.8")]
    [InlineData("Data4", "4!1!3!2!5!3!9!A!1", "9", "3|8|10")]
    [InlineData("DataProcessing3", "11!8!4!A!1", "15.1", "347|23|20.1")]
    [InlineData("Diagrams", "A!4!5!2!7!3!4!q2625_1!q2625_2!q2625_3!q2625_4!3!0!2!2!1", "Dana", "Hind|Rami|Sami")]
    [InlineData("Signal_frequency growing", "H!4!6!3!8!2!4!q2809_5!q2809_3!3!1!1", "6!4!8!5", "")]
    [InlineData(
        "Stems median",
        "2!3!4!5!5!5!5!5!21!22!23!24!25!31!32!33!34!35!42!42!43!44!45!51!52!53!54!55!4!4!20!30!A!1",
        "38.5",
        "37.5|39.5|40.5"
    )]
    [InlineData("HowManyNumbers", "C!!3!4!7!5!3!10 - 20!21 - 30!31 - 40!1", "4!7!5", "")]
    [InlineData("U10Lesson1Q11", "A!3!3!5!1!3!4!3!3!1", "3", "0|4|1")]
    [InlineData("Lesson5Q28", "1!2!0!10!3!1!A!1", "11", "12|13|14")]
    public void Stored_numbers_lead_to_the_same_right_and_wrong_answers(
        string name,
        string storedValues,
        string rightAnswer,
        string wrongAnswers
    )
    {
        // The expected answers are English texts, such as "4 units right", and the language is a
        // static setting that another test may have changed.
        Language.SetLanguage(isArabic: false);
        string[] values = storedValues.Split('!');
        // The variant is split off the end because Create takes it as a number of its own.
        // "24!4!A!4" becomes variant 4 with the values 24, 4 and A, and the answer is 4x = 24 with
        // x = 24 ÷ 4 = 6. In "Probability_scale factors" the numbers 2 to 7 are tested for
        // dividing 12; 2, 3, 4 and 6 do, so the answer is 4 of 6, or 0.67.
        var question = GeneratedQuestion.Create(questionsByName[name](), int.Parse(values[^1]), [.. values[..^1]]);
        // The right answer is the first entry of answers, so the wrong ones start at the second.
        // They are compared in the order in which the question computed them, not in the order of
        // the choices on the screen. For 80, 99, 85 and 90 the range is 99 - 80 = 19, and the
        // wrong answers 14 and 9 are the distances of 99 from 85 and 90. The condition of
        // TakeWhile doesn't depend on the entry: it keeps all of them or, if the question offers
        // no choices, none, so typed questions expect an empty text.
        Assert.Equal(
            (rightAnswer, wrongAnswers),
            (question.RightAnswer, string.Join('|', question.Question.answers.Skip(1).TakeWhile(_ => question.Choices.Count > 0)))
        );
    }

    /// <summary>
    /// An amount is drawn anew each time, so the rule is tried on 200 of them. The right answer is
    /// written as a formula, and a whole number of dinars would have no \frac in it.
    /// </summary>
    [AvaloniaFact]
    public void Amounts_of_money_to_write_as_fractions_are_never_whole_dinars() =>
        Assert.All(Enumerable.Range(0, 200), _ =>
            Assert.Contains("frac", GeneratedQuestion.Create(questionsByName["Decimals447 chosen"]()).RightAnswer)
        );

    /// <summary>Pupils draw the moved figure on squared paper, so the right answer is the list of its corners.</summary>
    [AvaloniaTheory]
    [InlineData("Reflecting1", "C!3!1!3!-4!1!-2!2!4!0!1", "-3,1 -3,-4 -1,-2 -2,4")]
    [InlineData("Reflect1", "C!1!4!4!6!2!8!0!5!0!3", "4,1 6,4 8,2 5,0")]
    [InlineData("EngShift2", "C!1!2!1!5!3!6!4!1!0!2", "9,2 8,5 6,5 7,2")] // values that another program has stored
    [InlineData("Shifting2", "C!2!4!3!4!1!0!4!-1!5!3!1", "-3,1 -2,1 -1,-4 -4,-3")]
    [InlineData("Shifting2", "C!2!4!3!4!1!0!4!-1!5!3!2", "-3,4 -2,4 -1,-1 -4,0")]
    [InlineData("DrawShapeByRotation", "C!8!1!4!3!3!3!-1!1!-2!1", "4,-1 3,-3 -1,-3 -2,-1")]
    [InlineData("ZoomQuestions drawn", "C!12!5!2!5!4!7!4!6!3!6!2!9!1!1", "1,3 1,7 5,7 3,5 3,3")]
    public void Right_answers_have_the_corners_of_the_moved_figure(string name, string storedValues, string corners)
    {
        // The variant stands at the end here too, and it can change what the same numbers mean.
        // Both rows of "Shifting2" store the same figure with 5 and 3: variant 1 moves it 5 to the
        // left and 3 down, variant 2 only 5 to the left.
        string[] values = storedValues.Split('!');
        // The order of the corners counts, not just the set of them. "Reflecting1" stores the
        // corners 3,1 and 3,-4 and 1,-2 and 2,4; reflected in the y-axis, each x changes its sign.
        // "DrawShapeByRotation" turns the figure by 90 degrees clockwise, which takes x,y to y,-x,
        // so 1,4 becomes 4,-1 and 3,3 becomes 3,-3.
        Assert.Equal(
            corners,
            string.Join(
                ' ',
                GeneratedQuestion.Create(questionsByName[name](), int.Parse(values[^1]), [.. values[..^1]]).Question.answerValue
            )
        );
    }

    /// <summary>A question looks for its texts only when it is shown. If one were missing, pupils would see its key, such as "[q2571]".</summary>
    [AvaloniaFact]
    public void Questions_without_their_texts_or_pictures_arent_ready()
    {
        // The content is written to a folder of its own, so the result doesn't depend on the texts
        // and pictures that really exist.
        var folder = Directory.CreateTempSubdirectory("vantoq-topics");
        try
        {
            // Writes an Arabic and an English text for each key. Each call overwrites the same
            // file, so only the keys of the latest call exist.
            void WriteTexts(params string[] keys) =>
                File.WriteAllText(
                    Path.Combine(folder.CreateSubdirectory("topics").FullName, "Trial.json"),
                    JsonSerializer.Serialize(new { texts = keys.ToDictionary(key => key, _ => new { ar = "نص", en = "text" }) })
                );
            // Without any keys the file is valid but holds no texts, so each text that a question
            // uses has to be reported as missing.
            WriteTexts();
            Terms.UseTables(ContentTables.ReadAll(folder.FullName));
            Assert.Contains("q84", ReadyQuestions.FindMissingContent(questionsByName["statistics1"]));
            // Superset takes the expected part first: these three keys must be among the missing
            // ones, and others may be missing too.
            Assert.Superset(
                new HashSet<string> { "q90_1", "q90_4", "mode" },
                ReadyQuestions.FindMissingContent(questionsByName["statistics5"]).ToHashSet()
            );

            // Lists all texts that the two ball questions use, so that nothing but the picture or
            // the widget is left to report. If one of these questions gets another text, its key
            // has to be added here.
            WriteTexts(["q2571", "q2572", "ListComma", .. ballColours]);
            // The tables have to be read again, because the ones in use were read before the file
            // changed.
            Terms.UseTables(ContentTables.ReadAll(folder.FullName));
            // Compares the whole list, so a text reported by mistake fails as well. The two
            // questions differ in what they lack: the chosen answer needs a picture, the typed one
            // a widget.
            Assert.Equal(["picture 1078"], ReadyQuestions.FindMissingContent(questionsByName["Possibilities chosen"]));
            Assert.Equal(["widget 419"], ReadyQuestions.FindMissingContent(questionsByName["Possibilities typed"]));
        }
        finally
        {
            // Runs even if an assertion fails. The folder isn't empty, so it can only be deleted
            // with its contents.
            folder.Delete(recursive: true);
        }
    }
}
