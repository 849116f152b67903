/*
 * Runs question classes that control their own picture or widget, both through the whole exercise
 * screen and through GeneratedQuestion alone. Each sample pairs texts and JSON descriptions with a
 * factory for the question. The screen test sets the language, installs copied content tables,
 * registers the sample in the bank and only then starts the exercise, because the texts are looked
 * up when the question is created. The remaining tests check answers, labels and the order of
 * choices without a window. The base class supplies the bank, the list of questions and
 * StartExercise.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>Tests the classes of questions that decide themselves what their picture or widget shows.</summary>
public sealed class PictureQuestionTests : ExerciseTest
{
    /// <summary>
    /// CreateQuestion receives the question's text in the current language and builds a new object
    /// at every call, so tests don't share drawn numbers. Picture and Widget hold JSON, and a
    /// sample defines only those that its question needs.
    /// </summary>
    sealed record Sample(
        string AnswerMethod,
        string Arabic,
        string English,
        Func<string, Question> CreateQuestion,
        string Picture = "",
        string Widget = ""
    );

    /// <summary>
    /// Equal bounds permit only that one value, so the pictures and answers of such a fraction are
    /// the same in every run.
    /// </summary>
    static List<Limitation> FixedFraction(int whole, int numerator, int denominator) =>
        [new(whole, whole), new(numerator, numerator), new(denominator, denominator)];

    /// <summary>
    /// Reads the current language when it is called. It may therefore be used only within a
    /// sample's factory, which runs after the test has chosen the language. The leading ## keeps
    /// the name from being calculated as a formula.
    /// </summary>
    static string ViewName(string arabic, string english) => "##" + ArabicFixer.Fix(Language.IsArabic ? arabic : english, true, false);

    /// <summary>
    /// The key serves as the question's number in the bank and in the name of the saved picture.
    /// Questions refer to their picture or widget by the number 9, the entry that the screen test
    /// fills, so a new sample has to use 9 too. Pictures read drawn numbers as x0, x1 and so on.
    /// The parts of fractions are counted through in the order whole, numerator, denominator: with
    /// three fractions, x1 and x2 belong to the first, x4 and x5 to the second, x7 and x8 to the
    /// third.
    /// </summary>
    static readonly Dictionary<int, Sample> samples = new()
    {
        [4954] = new(
            "1",
            "كم تفاحة في الصورة؟",
            "How many apples are there?",
            text => new GridItemRepeaterSimpleQuestion(
                new(text, 2, 1, [new(7, 7), new(4, 4)], "#@l0@#", "#@l0@+1#", "#@l0@-1#", "#@l0@+2#", "", "", 9, 1, ["#@x0@+3#"]),
                "l0",
                "1"
            ),
            """{"kind":"count","thing":"apple"}"""
        ),
        [6809] = new(
            "1",
            "أيّ جملتين تصفان الصورة؟",
            "Which number sentences match the picture?",
            text => new ImageChangerLabelRepetSimpleQuestion(
                new(text, 2, 1, [new(1, 1), new(4, 4)], "##@l0@", "##@l1@", "##@l2@", "##@l3@", "", "", 9, 1),
                0,
                [
                    ["2"],
                    ["3"],
                ],
                1,
                true
            ),
            """{"kind":"switch","pictures":[{"kind":"groups","thing":"apple","each":2},{"kind":"groups","thing":"banana","each":3}]}"""
        ),
        [5633] = new(
            "5",
            "ألوّن الدوائر لأطرح: 10 + @x1@ − @x4@",
            "Colour the counters to subtract: 10 + @x1@ − @x4@",
            text => new ColorImgSimpleQuestion(
                new(
                    text,
                    6,
                    1,
                    [
                        new(10, 11),
                        new(2, 7),
                        new LimitationLabel("@x0@+@x1@"),
                        new(1, 4),
                        new LimitationLabel("@x1@+@x3@"),
                        new LimitationLabel("@x2@-@x4@"),
                    ],
                    "##@x5@",
                    "#@x0@#",
                    "#@x2@#",
                    "#@x5@-2#",
                    "",
                    "",
                    9,
                    1,
                    ["##@x2@ - @x4@ ="]
                ),
                2
            ),
            """{"kind":"counters"}"""
        ),
        [4261] = new(
            "20",
            "أرتّب الكسور من الأكبر إلى الأصغر.",
            "Put the fractions in order, largest first.",
            text => new FracAndSimpleSortingQuestions(
                new(text, 0, 3, [], "02", "01", "00", ".", ".", ".", 9, 1, qusPrefabNum: 9)
                {
                    FractionLimitations = [FixedFraction(0, 3, 7), FixedFraction(0, 5, 6), FixedFraction(0, 1, 8)],
                }
            ),
            """{"kind":"fraction","shapes":[{"shape":"circle","parts":"x2","shaded":"x1","text":"\\frac{{x1}}{{x2}}"},{"shape":"circle","parts":"x5","shaded":"x4","text":"\\frac{{x4}}{{x5}}"},{"shape":"circle","parts":"x8","shaded":"x7","text":"\\frac{{x7}}{{x8}}"}]}""",
            """{"kind":"sort"}"""
        ),
        [4271] = new(
            "20",
            "أرتّب الكسور من الأصغر إلى الأكبر.",
            "Put the fractions in order, smallest first.",
            text => new FracAndSimpleSortingQuestions(
                new(text, 0, 3, [], "00", "01", "02", ".", ".", ".", 9, 1, qusPrefabNum: 9)
                {
                    FractionLimitations = [FixedFraction(0, 3, 7), FixedFraction(0, 5, 6), FixedFraction(0, 1, 10)],
                }
            ),
            """{"kind":"stack","pictures":[{"kind":"line","from":0,"to":1,"step":"1/x2","labels":"fractions"},{"kind":"line","from":0,"to":1,"step":"1/x5","labels":"fractions"},{"kind":"line","from":0,"to":1,"step":"1/x8","labels":"fractions"}]}""",
            """{"kind":"sort"}"""
        ),
        [6689] = new(
            "11",
            "أكتب العدد @l0@ في صورة عدد كسري بأبسط صورة.",
            "Write @l0@ as a mixed number in its simplest form.",
            text => new FractionQuestion2(
                new(
                    text,
                    0,
                    3,
                    [],
                    "#@f0@ simply @f0@,r0 mixfrac r0#",
                    ".",
                    ".",
                    ".",
                    ".",
                    ".",
                    labels: ["#@f0@ fractodic @f0@#"],
                    qusPrefabNum: 9
                )
                {
                    FractionLimitations = [FixedFraction(4, 6, 10)],
                }
            ),
            Widget: "\"{0} = [] []/[]\""
        ),
        [149] = new(
            "5",
            "نوزّع التفاح على @x0@ أطباق. كم تفاحة في كل طبق؟",
            "The apples are shared out on @x0@ plates. How many are on each plate?",
            text => new DuplicateObjectSimpleQuestion(
                new(
                    text,
                    2,
                    1,
                    [new(4, 4), new(3, 3)],
                    "#@l0@ / @x0@#",
                    "#@l0@ / @x0@ + 1#",
                    "#@l0@ / @x0@ + 2#",
                    "#@l0@ / @x0@ - 1#",
                    "",
                    "",
                    9,
                    1,
                    ["#@x0@ * @x1@#"]
                ),
                ["l0"]
            ),
            """{"kind":"sorts","things":["apple"]}"""
        ),
        [6373] = new(
            "21",
            "أحوّط الفاكهة التي في الصورة.",
            "Circle the fruit in the picture.",
            text => new ImageChangerListSimpleQuestion2(
                new(text, 2, 1, [], "#@x1@#", ".", ".", ".", ".", ".", 9, 1, qusPrefabNum: 9)
                {
                    LimitationGroups =
                    [
                        [new(0, 0), new(1, 1)],
                    ],
                },
                0
            ),
            """{"kind":"switch","pictures":[{"kind":"count","thing":"banana","number":3},{"kind":"count","thing":"apple","number":3}]}""",
            """{"kind":"circle","pictures":[{"kind":"count","thing":"apple","number":1},{"kind":"count","thing":"banana","number":1}]}"""
        ),
        [6783] = new("6", "أيّ مقدار يساوي @l0@؟", "Which expression equals @l0@?", text => new LabelTexSimpleQuestion(
            new(text, 1, 1, [new(1, 1)], "##@l1@", "##@l2@", "##@l3@", "##@l4@", "", "", 0, 0),
            0,
            [
                [],
                ["##(4x - 5)(4x + 5)", "##16x^2 - 25", "##4x^2 - 20", "##16x - 25", "##16x^2 + 25"],
            ]
        )),
        [6501] = new(
            "6",
            "ما الكسر الذي يمثّل الدائرة الحمراء؟",
            "Which fraction of the counters is red?",
            text => new NumberOfShapesSimpleQuestion2(
                new(text, 3, 1, [], @"##\frac{1}{5}", @"##\frac{1}{4}", @"##\frac{4}{5}", @"##\frac{1}{6}", "", "", 9, 1, null)
                {
                    LimitationGroups =
                    [
                        [new(4, 4), new(5, 5), new(1, 1)],
                    ],
                },
                [2, 0]
            ),
            """{"kind":"sorts","things":["circle"]}"""
        ),
        [6552] = new(
            "21",
            "أحوّط الشكل الذي أراه من الأعلى.",
            "Circle what you see from the top.",
            text => new SimpleQuestionCubeGrid(
                new(text, 1, 1, [new(2, 2)], "##0", ".", ".", ".", ".", ".", 0, 0, ["##@x0@"], false, 0, 9),
                0,
                "Top!Front!Side"
            ),
            Widget: WidgetWithQuestionsFigures
        ),
        [6554] = new(
            "21",
            "أحوّط المجسّم الذي له هذه المناظر.",
            "Circle the solid with these views.",
            text => new SimpleQuestion2CubeGrid(
                new(
                    text,
                    4,
                    1,
                    [],
                    "#@x3@#",
                    ".",
                    ".",
                    ".",
                    ".",
                    ".",
                    0,
                    0,
                    [ViewName("من الأمام", "Front"), ViewName("من الأعلى", "Top"), ViewName("من الجانب", "Side")],
                    false,
                    0,
                    9
                )
                {
                    LimitationGroups =
                    [
                        [new(1, 1), new(3, 3), new(5, 5), new(1, 1)],
                    ],
                },
                [0, 1, 2],
                3,
                "Front!Top!Side"
            ),
            Widget: WidgetWithQuestionsFigures
        ),
        [4057] = new(
            "1",
            "ما العدد العشري الذي يمثّل الحديقة؟",
            "Which decimal shows the garden?",
            text => new ShapesColoredPartsDecimalCount(
                new(text, 2, 1, [new(30, 30), new(45, 45)], "#@x1@/100#", "#@x0@/100#", "#@x1@/10#", "#@x1@#", "", "", 9, 1),
                "",
                0,
                true,
                true,
                [0, 1],
                Language.IsArabic ? ["##ملعب", "##حديقة"] : ["##playground", "##garden"]
            ),
            """{"kind":"fraction","shape":"grid","columns":10,"rows":10}"""
        ),
        [5398] = new(
            "6",
            "ما احتمال أن يقف المؤشر على الأزرق؟",
            "What is the probability that it stops on blue?",
            text => new Circular_sectorSimpleQuestion2(
                new(
                    text,
                    2,
                    1,
                    [new(2, 2), new(2, 2)],
                    "##@l1@",
                    "##@l2@",
                    "##@l3@",
                    "##@l4@",
                    "",
                    "",
                    9,
                    1,
                    [
                        "##@x1@",
                        @"##(\frac{@l0@}{4}) simply",
                        @"##(\frac{@l0@+1}{4}) simply",
                        @"##(\frac{@l0@-1}{4}) simply",
                        @"##(\frac{@l0@+2}{4}) simply",
                    ]
                ),
                [0, 1]
            ),
            """{"kind":"spinner","colours":["yellow","blue"],"sectors":["x0",3,4,5]}"""
        ),
        [6690] = new(
            "6",
            "ما الكسر الذي يمثّل الجزء الملوّن؟",
            "Which fraction is shaded?",
            text => new SimpleQuestionShowHiddenParts(
                new(
                    text,
                    2,
                    1,
                    [new(7, 7), new(3, 3)],
                    @"##\frac{@x1@}{@x0@}",
                    @"##\frac{@x0@}{@x1@}",
                    @"##\frac{4}{7}",
                    @"##\frac{3}{8}",
                    "",
                    "",
                    9,
                    1,
                    null,
                    false
                ),
                1
            ),
            """{"kind":"fraction","shape":"circle","parts":"x0"}"""
        ),
    };
    /// <summary>
    /// The pictures carry only a number from 0 to 2 and no description of a shape, so the question
    /// object has to supply three figures. Both samples with solids share this widget.
    /// </summary>
    const string WidgetWithQuestionsFigures =
        """{"kind":"circle","pictures":[{"kind":"own","number":0},{"kind":"own","number":1},{"kind":"own","number":2}]}""";

    /// <summary>
    /// Every sample appears twice, once for Arabic and once for English, so a new entry in the
    /// dictionary is tested in both without further changes.
    /// </summary>
    public static TheoryData<int, bool> Questions => new(samples.Keys.SelectMany(number => new[] { (number, true), (number, false) }));

    /// <summary>
    /// Finds faults that show only on the finished screen, such as those caused by the direction of
    /// the script or the length of a text. No answer is checked here.
    /// </summary>
    [AvaloniaTheory]
    [MemberData(nameof(Questions))]
    public void Questions_with_pictures_are_shown_without_layout_faults(int number, bool isArabic)
    {
        // The language comes first, because the sample's factory and the lookup of its text both
        // depend on it.
        Language.SetLanguage(isArabic);
        // The tables are created anew for each case, as the test writes its own text, picture and
        // widget into them.
        var (sample, tables) = (samples[number], ContentCopies.Create());
        tables.Texts["q"] = new(sample.Arabic, sample.English);
        // Only a sample that defines a picture replaces entry 9. The same holds for the widget
        // below.
        if (sample.Picture != "")
            tables.Pictures[9] = JsonDocument.Parse(sample.Picture).RootElement;
        if (sample.Widget != "")
            tables.Widgets[9] = JsonDocument.Parse(sample.Widget).RootElement;
        // Must precede StartExercise, since the question's text "q" exists only in these tables.
        Terms.UseTables(tables);
        // The factory is stored and not called here. The text is looked up when the exercise
        // creates the question, by which time language and tables are in place.
        bank.Add(number, sample.AnswerMethod, () => sample.CreateQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        // Adding a question to the bank doesn't put it into the exercise. It also has to be listed
        // before the exercise starts.
        listedQuestions.Add((number, 1));
        var window = StartExercise();
        // The picture is saved before the check, so it is available even if the assertion fails.
        window.SavePicture($"question-{number}-{Language.CurrentName}");
        ScreenLayout.AssertNoFaults(window);
    }

    [Fact]
    public void Each_part_of_a_mixed_number_has_its_own_box()
    {
        var question = (FractionQuestion2)samples[6689].CreateQuestion("@l0@");
        // 4 6/10 is simplified to 4 3/5, and its three parts are joined by "!" to match the three
        // boxes of the widget. The label shows the same number as the decimal 4.6. The tuple is
        // evaluated from left to right, so questionText is read only after Create has filled it
        // in.
        Assert.Equal(("4!3!5", "4.6"), (GeneratedQuestion.Create(question).RightAnswer, question.questionText));
    }

    [Fact]
    public void Labels_can_contain_results_and_drawn_numbers()
    {
        // f0 is 1/5 and f1 is the whole number 100, so the product is 20. f0 takes up x0 to x2,
        // which makes x3 the whole part of f1, and the second label therefore shows 100. The text
        // after the closing mark is appended to the result.
        var question = new FractionQuestion2(
            new("@l0@", 0, 1, [], @"#@f0@ * @f1@# \%", "a", "b", "c", "", "", labels: [@"#@f0@ * @f1@## \%", @"##@x3@^\circ"])
            {
                FractionLimitations = [FixedFraction(0, 1, 5), FixedFraction(100, 0, 1)],
            }
        );
        Assert.Equal(@"20 \%", GeneratedQuestion.Create(question).RightAnswer);
        Assert.Equal([@"20 \%", @"100^\circ"], question.convertedlabels);
    }

    /// <summary>
    /// With the flag for choices set, a choice is first evaluated and then used as the key of a
    /// text. As x0 is fixed at 0, "##k@x0@" becomes "k0", and the choice shown is the text stored
    /// under that key.
    /// </summary>
    [Fact]
    public void Choices_can_be_given_by_the_keys_of_texts()
    {
        var tables = ContentCopies.Create();
        foreach (var key in new[] { "k0", "k1", "k2", "k3" })
            tables.Texts[key] = new(key + " بالعربية", key + " in English");
        // The keys k0 to k3 exist only in these tables, so they have to be installed before the
        // question is generated.
        Terms.UseTables(tables);
        var question = GeneratedQuestion.Create(
            new PicSwapQus(
                new("", 1, 1, [new(0, 0)], "##k@x0@", "##k1", "##k2", "##k3", "", "", 0, 0),
                0,
                getTerminChoice: true,
                getTerminInLabel: false,
                -1
            )
        );
        Assert.Equal(Terms.Get("k0"), question.RightAnswer);
        // k3 is the last wrong answer given, so this shows that wrong answers are looked up by
        // their keys as well as the right one.
        Assert.Contains(Terms.Get("k3"), question.Choices);
    }

    /// <summary>
    /// A pupil compares the choices with the names in the picture, so names that occur in both
    /// should stand in the same order.
    /// </summary>
    [Fact]
    public void Names_of_children_are_offered_in_the_order_of_the_picture()
    {
        var tables = ContentCopies.Create();
        // The placeholders {0} and {1} are filled from the question's labels, so Salma stands at
        // the girl and Omar at the boy.
        const string pictureJson = """{"kind":"pupils","who":["girl","boy"],"names":["{0}","{1}"],"say":["5","6"]}""";
        tables.Pictures[9] = JsonDocument.Parse(pictureJson).RootElement;
        Terms.UseTables(tables);
        // The right answer is Omar and the first wrong one Salma, the reverse of the labels.
        // Choices left in the order of the answers would therefore fail the test.
        var question = new SimpleQuestion("", 0, 1, [], "##Omar", "##Salma", "##Both", "##None", "", "", 9, 1, ["##Salma", "##Omar"]);
        // The filter ignores where "Both" and "None" stand and compares only the two names. Twenty
        // rounds make it very unlikely that a random order passes by luck.
        for (int i = 0; i < 20; i++)
            Assert.Equal(["Salma", "Omar"], GeneratedQuestion.Create(question).Choices.Where(choice => choice is "Salma" or "Omar"));
    }

    /// <summary>
    /// A choice such as "Both" makes sense only after the choices it refers to, so it has to be
    /// last even though the others are shuffled.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_choice_that_refers_to_the_others_stands_last(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        (tables.Texts["q_1"], tables.Texts["q_2"], tables.Texts["q_3"], tables.Texts["q_4"]) = (
            new("كلاهما", "Both"),
            new("قلم", "Pen"),
            new("كتاب", "Book"),
            new("مسطرة", "Ruler")
        );
        Terms.UseTables(tables);
        // "Both" is given as the first wrong answer, not the last, so its place at the end can't
        // simply follow from the order of the arguments.
        var question = new SimpleQuestion(
            "",
            0,
            1,
            [],
            "##" + Terms.Get("q_2"),
            "##" + Terms.Get("q_1"),
            "##" + Terms.Get("q_3"),
            "##" + Terms.Get("q_4"),
            "",
            ""
        );
        // The same question object is generated a hundred times. That is enough for the right
        // answer to reach each of its possible places with near certainty.
        var choiceLists = Enumerable.Range(0, 100).Select(_ => GeneratedQuestion.Create(question).Choices).ToList();
        // The right answer must turn up at all of the first three places and never at the fourth.
        // This guards against a change that keeps the last choice fixed by no longer shuffling at
        // all.
        Assert.Equal([0, 1, 2], choiceLists.Select(choices => choices.IndexOf(Terms.Get("q_2"))).Distinct().Order());
        Assert.All(choiceLists, choices => Assert.Equal(Terms.Get("q_1"), choices[^1]));
    }
}
