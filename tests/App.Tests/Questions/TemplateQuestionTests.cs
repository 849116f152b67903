namespace Vantoq.App.Tests;

public sealed class TemplateQuestionTests : IDisposable
{
    sealed class Choices : FatherOfTheAnswer
    {
        public override bool NeedsDistinctNumbers => true;
    }

    public void Dispose()
    {
        Preferences.Reset();
        Terms.Use(null);
    }

    static Limitation L(int min, int max, int step = 1) => new(min, max, multiPlayer: step);

    static List<Limitation> Two => [L(2, 12), L(2, 12)];
    static Limitation Counted
    {
        get
        {
            var l = L(1, 200);
            l.setCountableTexts("two", "few", "many", false, "hundred", "one");
            return l;
        }
    }

    /// <summary>A question of each kind, as the banks write them.</summary>
    static readonly Dictionary<string, Func<Question>> kinds = new()
    {
        ["sum"] = () =>
            new SimpleQuestion("@x0@ + @x1@ = ?", 2, 1, Two, "#@x0@+@x1@#", "#@x0@*@x1@#", "#@x0@-@x1@#", "#@x0@+1#", "#@x0@#", ""),
        ["decimals"] = () =>
            new SimpleQuestion(
                "@x0@ / @x1@",
                3,
                1,
                [new LimitationDecimal(11, 99, 1, 2, 1, false), L(3, 9), new LimitationLabel("@x0@*@x1@")],
                "#@x0@/@x1@#",
                "@x2@",
                "#@x2@/10#",
                "#@x0@/@x1@+0.1#",
                "",
                ""
            ),
        ["labels"] = () =>
            new SimpleQuestion("@l1@ of @x0@", 2, 1, Two, "##@l0@", "##@l1@", "##0", "##1", "", "", labels: ["#@x0@+@x1@#", "#@x0@##AZ"]),
        ["chosen label"] = () =>
            new SimpleQuestion(
                "@l0@",
                1,
                1,
                [L(1, 4)],
                "##@l@x0@@",
                "##a",
                "##b",
                "##c",
                "",
                "",
                labels: ["##@l@x0@@", "##first", "##second", "##third"]
            ),
        ["equation"] = () =>
            new SimpleQuestion(
                "@x0@ + z = @x1@",
                2,
                1,
                Two,
                "z = #@x1@-@x0@#",
                "z = #@x0@+@x1@#",
                "z = #@x0@-@x1@#",
                "(@x0@,@x1@)",
                "(@x1@,@x0@)",
                ""
            ),
        ["yes or no"] = () => new SimpleQuestion("@x0@ < @x1@?", 2, 1, Two, "##yes", "##no", "##no", "##no", "##no", "##no"),
        ["widget"] = () => new SimpleQuestion("@x0@", 2, 3, Two, "@x0@", "@x1@", "@x0@+@x1@", ".", ".", ".", qusPrefabNum: 10),
        ["shading"] = () =>
            new SimpleQuestion("@x0@ of @x1@", 2, 1, [L(1, 5), L(6, 9)], "@x0@", "@x1@", "##a", "##b", "", "", stateLim: "@x0@"),
        ["picture apart"] = () =>
            new SimpleQuestion("@x0@", 1, 1, [L(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", imageNumber: 7, imagesCount: -2),
        ["scattered"] = () =>
        {
            var q = new SimpleQuestion("@x0@ @x1@", 2, 1, [L(1, 5), L(50, 90)], "@x0@", "@x1@", "##a", "##b", "", "");
            q.setScattering(new Scattering(q.variablesLimitations, [0, 1]));
            return q;
        },
        ["relation"] = () =>
        {
            var q = new SimpleQuestion("@x0@", 2, 2, Two, "@b0@*@b1@=@x0@*@x1@", "@x0@!@x1@+0", ".", ".", ".", ".", qusPrefabNum: 7);
            q.setRelativeQus(true);
            return q;
        },
        ["added"] = () =>
        {
            var first = L(2, 9);
            return new SimpleQuestion(
                "@x0@ < @x1@",
                2,
                1,
                [new LimitationAdditional(1, 5, 0, 0, 1, false, [first]), first],
                "@x0@-@x1@",
                "@x0@",
                "@x1@",
                "##a",
                "",
                ""
            );
        },
        ["counted"] = () => new SimpleQuestion("@x0@ @c0@", 1, 1, [Counted], "@x0@", "@x0@+1", "@x0@+2", "@x0@+3", "", ""),
        ["groups"] = () =>
            new SimpleQuestion2(
                new("@x0@", 0, 1, [], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "")
                {
                    Groups =
                    [
                        [L(1, 5)],
                        [L(10, 50), L(3, 4)],
                        [L(100, 500)],
                    ],
                }
            ),
        ["formula"] = () =>
            new TexSimpleQuestion(
                new(
                    @"\frac{@x0@}{@x1@}",
                    2,
                    1,
                    Two,
                    @"##\frac{@x0@}{@x1@}",
                    "##1",
                    "##2",
                    "##3",
                    "",
                    "",
                    labels: [@"##(\frac{@x0@}{@x1@}) simply"]
                )
            ),
        ["formula groups"] = () =>
            new TexSimpleQuestion2(
                new("@x0@", 0, 1, [], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "")
                {
                    Groups =
                    [
                        [L(1, 5)],
                        [L(10, 50)],
                    ],
                }
            ),
        ["fixed layout"] = () =>
            new SimpleQuestionNewState(
                new("@x0@", 1, 1, [L(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", 0, 0, null, false, 0, 10, "", ""),
                "G"
            ),
        ["formula, fixed layout"] = () =>
            new TexSimpleQuestionNewState(
                new("@x0@", 1, 1, [L(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", 0, 0, null, false, 0, -1, "", ""),
                "E"
            ),
        ["marked digit"] = () => new SymbolicValue(),
        ["variants"] = () => new MultiQuestions([new SymbolicValue(), kinds!["sum"]()]),
    };
    public static TheoryData<string> Kinds => [.. kinds.Keys];

    sealed record Showing(string Text, string Correct, string Second, string Choices, string Stored);

    static Showing Show(Question question)
    {
        question.fixAnswerWay(new Choices());
        question.prepareUI(null);
        var stored = string.Join('!', question.getValues());
        var text = question.getQuestion();
        if (question is SimpleQuestion template)
            text += template.questionText;
        question.getAnswer();
        question.checkAnswer();
        string[] choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        return new(text, question.theCorrectAnswer, question.theSecondCorrectAnswer, string.Join('|', choices.Order()), stored);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_stored_instance_comes_back_in_another_object(string kind)
    {
        Question question = kinds[kind](),
            other = kinds[kind]();
        for (int i = 0; i < 100; i++)
        {
            foreach (var q in new[] { question, other })
                q.setState(Math.Min(2, q.numofstates));
            question.GetClassQuestion().getLimitations();
            var shown = Show(question.GetClassQuestion());
            other.GetClassQuestion().getLimitations();
            Show(other.GetClassQuestion());
            other.GetClassQuestion().setValues(shown.Stored.Split('!'));
            Assert.Equal(shown, Show(other.GetClassQuestion()));
            Assert.DoesNotMatch("@[xl]", shown.Text + shown.Correct + shown.Choices);
        }
    }

    [Theory, MemberData(nameof(Kinds))]
    public void The_right_answer_is_offered_once(string kind)
    {
        var question = kinds[kind]();
        if (question is SimpleQuestion { qusPrefabNum: >= 0 })
            return; // answered in a widget
        for (int i = 0; i < 200; i++)
        {
            question.GetClassQuestion().getLimitations();
            var shown = Show(question.GetClassQuestion());
            var choices = shown.Choices.Split('|').Where(c => c != "").ToList();
            Assert.Single(choices, shown.Correct);
            var numbers = choices.Select(NumberText.Read).Where(n => n != null).ToList();
            Assert.Equal(numbers.Count, numbers.Distinct().Count());
        }
    }

    /// <summary>Numbers within a text stay as they are. A computed wrong answer is changed if it equals the right one.</summary>
    [Theory]
    [InlineData("##@x0@ is prime", "##@x0@ is not prime", "4 is not prime|4 is prime")]
    [InlineData("##Figure 1", "##Figure 2", "Figure 1|Figure 2")]
    [InlineData("#@x0@# cm", "#@x0@*1# cm", "4 cm|5 cm")]
    [InlineData("##@l0@", "##@l1@", "#4|7")]
    public void A_choice_between_two(string right, string wrong, string choices)
    {
        var question = new SimpleQuestion(
            "",
            2,
            1,
            [L(4, 4), L(0, 0)],
            right,
            wrong,
            wrong,
            wrong,
            wrong,
            wrong,
            labels: ["#@x@x1@@", "##7"]
        );
        question.getLimitations();
        Assert.Equal(choices, Show(question).Choices.Trim('|'));
    }

    [Fact]
    public void Signs_between_two_numbers_stand_in_their_order()
    {
        var question = new SimpleQuestion("5 ◻ 6", 0, 1, [], "##<", "##=", "##>", "##none of these", "", "");
        Assert.Equal(["<", "=", ">", "none of these"], GeneratedQuestion.Of(question).Choices);
    }

    [Theory]
    [InlineData("Shape C", "Shape B", "Shape D", "Shape A", "Shape A|Shape B|Shape C|Shape D")]
    [InlineData("d", "c", "b", "a", "a|b|c|d")]
    public void Choices_that_are_named_by_letters_stand_in_their_order(string right, string one, string two, string three, string choices)
    {
        var question = new SimpleQuestion("", 0, 1, [], $"##{right}", $"##{one}", $"##{two}", $"##{three}", "", "");
        question.getLimitations();
        Assert.Equal(choices, Show(question).Choices);
    }

    [Theory]
    [InlineData(1, "one")]
    [InlineData(2, "two")]
    [InlineData(3, "3 few")]
    [InlineData(13, "13 many")]
    [InlineData(102, "102 hundred")]
    [InlineData(110, "110 few")]
    [InlineData(0, "0 hundred")]
    [InlineData(1.5, "1.5 many")]
    [InlineData(104.5, "104.5 many")]
    public void Nouns_follow_the_count(double count, string text)
    {
        var question = (SimpleQuestion)kinds["counted"]();
        question.setValues(["0", "1", "2", "B", "", "", "1", NumberText.Of(count)]);
        question.prepareUI(null);
        Assert.Equal(text, question.questionText);
    }

    [Theory]
    [InlineData("sum", "B", "9", "7!2")]
    [InlineData("widget", "C", "7!2!9", "7!2")]
    [InlineData("relation", "C", "7!2", "7!2")]
    [InlineData("shading", "C", "7", "7!2")]
    [InlineData("picture apart", "D", "7", "7")]
    [InlineData("fixed layout", "G", "7!8!14!6", "7")]
    public void Layout_and_correct_answer(string kind, string state, string correct, string values)
    {
        var question = kinds[kind]();
        question.setValues([.. $"0!1!2!A!{(kind == "shading" ? values : "!")}!{values.Split('!').Length}!{values}".Split('!')]);
        var shown = Show(question);
        Assert.Equal((state, correct), (shown.Stored.Split('!')[3], shown.Correct));
    }

    [Fact]
    public void A_picture_in_a_text_stays_on_the_line_of_the_word_before_it()
    {
        var question = kinds["sum"]();
        question.picInQuestion(["ball", "hat"], "things");
        Assert.Equal("<sprite name=\"things/ball\"> and\u00A0<sprite name=\"things/hat\">", question.setPicInQuestion("@p0@ and @p1@"));
    }

    [Fact]
    public void Every_group_has_its_turn()
    {
        var question = (SimpleQuestion2)kinds["groups"]();
        for (int round = 0; round < 20; round++)
            Assert.Equal(
                [0, 1, 2],
                Enumerable
                    .Range(0, 3)
                    .Select(_ =>
                    {
                        question.getLimitations();
                        return question.indexOfLimitationGroup;
                    })
                    .Order()
            );
    }

    [Fact]
    public void A_template_that_cannot_be_satisfied_names_its_question()
    {
        Question[] impossible =
        [
            new SimpleQuestion("", 1, 1, [L(1, 2, step: 3)], "@x0@", "##a", "##b", "##c", "", ""),
            new SimpleQuestion("", 1, 1, [L(1, 9)], "@x0@", "##a", "##b", "", "", ""),
            new FractionQuestion(
                "",
                0,
                1,
                [],
                [
                    [L(0, 0), L(1, 2, step: 3), L(5, 9)],
                ],
                [],
                "@f0@",
                "a",
                "b",
                "c",
                "",
                "",
                0,
                0,
                null
            ),
            new FracAndSimpleSortingQuestions(
                new("", 0, 1, null, "00", ".", ".", ".", ".", ".", 0, 0)
                {
                    Fractions =
                    [
                        [L(0, 0), L(1, 2, step: 3), L(5, 9)],
                    ],
                }
            ),
        ];
        Assert.All(impossible, question =>
        {
            question.Name = "4711";
            Assert.Contains("4711", Assert.Throws<NothingFitsException>(question.getLimitations).Message);
        });
    }

    [Fact]
    public void A_report_changes_the_stored_layout()
    {
        new TheMain { exercise = new Replay([], seconds: 0, "0/0") }.TakeOver();
        var question = kinds["groups"]();
        question.getLimitations();
        question.prepareUI(null);
        question.EditSetValuesOnReview(true, "E");
        question.setValues([.. question.getValues()]);
        Assert.Equal("E", question.getValues()[4]);
    }

    [Fact]
    public void Expressions_are_put_in_order()
    {
        var question = kinds["sum"]();
        question.setValues("0!1!2!B!!!2!3!-5".Split('!'));
        question.setOrderedOperations(["@x0@", "@x1@", "@x0@"], [], 1, ignoreSign: true);
        question.doOrdering();
        Assert.Equal([3, 3, 5], question.orderedOperationsValues);
        Assert.Equal([0, 2, 1], question.orderedOperationsIndicis);
    }

    [Fact]
    public void Two_choices_never_say_the_same()
    {
        var question = new SimpleQuestion("", 2, 1, [new(1, 5), new(1, 5)], "##@x0@ m", "##@x1@ m", "##8 m", "##9 m", "", "");
        question.fixAnswerWay(new TexSingleChoice());
        for (int i = 0; i < 50; i++)
            Assert.Equal(4, GeneratedQuestion.Of(question).Choices.Distinct().Count());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Fractions_of_one_value_are_choices_only_where_the_form_counts(bool formCounts)
    {
        var question = new SimpleQuestion(
            "",
            1,
            1,
            [new(2, 7)],
            @"##\frac{1}{2}",
            @"##\frac{@x0@}{4}",
            @"##\frac{7}{8}",
            @"##\frac{1}{9}",
            "",
            ""
        )
        {
            formCounts = formCounts,
        };
        question.fixAnswerWay(new TexSingleChoice());
        Assert.Equal(formCounts, Enumerable.Range(0, 60).Any(_ => GeneratedQuestion.Of(question).Choices.Contains(@"\frac{2}{4}")));
    }

    [Fact]
    public void Among_hundreds_a_choice_that_has_to_differ_is_a_hundred()
    {
        var question = new SimpleQuestion(
            "",
            2,
            1,
            [new(1, 5), new(1, 5)],
            "#@x0@*100#",
            "#@x1@*100#",
            "#@x0@*@x1@*100#",
            "#@x0@*200#",
            "",
            ""
        );
        question.fixAnswerWay(new SingleChoice());
        for (int i = 0; i < 50; i++)
            Assert.All(GeneratedQuestion.Of(question).Choices, choice => Assert.EndsWith("00", choice));
    }
}
