namespace Vantoq.App.Tests;

public sealed class TemplateQuestionTests : IDisposable
{
    /// <summary>
    /// Asks for choices whose numbers differ, without bringing in a real answer widget.
    /// The_right_answer_is_offered_exactly_once relies on this when it compares the choices as
    /// numbers.
    /// </summary>
    sealed class ChoiceAnswer : FatherOfTheAnswer
    {
        public override bool NeedsDistinctNumbers => true;
    }

    public void Dispose()
    {
        Preferences.Reset();
        Terms.UseTables(null);
    }

    /// <summary>
    /// The step admits only its multiples, so Range(1, 2, step: 3) has no valid value; the test
    /// about impossible templates uses exactly that.
    /// </summary>
    static Limitation Range(int min, int max, int step = 1) => new(min, max, multiPlayer: step);

    /// <summary>
    /// Each use creates new limitations, so two questions never share these objects.
    /// </summary>
    static List<Limitation> TwoRanges => [Range(2, 12), Range(2, 12)];
    static Limitation CountableNoun
    {
        get
        {
            // The tests may go beyond this range: Nouns_follow_their_number stores 0 and 1.5, and
            // restoring doesn't draw.
            var limitation = Range(1, 200);
            // The texts are the forms for 2, for few, for many, for round hundreds and for 1, in
            // the order that setCountableTexts takes them. Nouns_follow_their_number shows which
            // count gets which form.
            limitation.setCountableTexts("two", "few", "many", false, "hundred", "one");
            return limitation;
        }
    }

    /// <summary>One question of each kind, written as in the question banks.</summary>
    static readonly Dictionary<string, Func<Question>> kinds = new()
    {
        ["sum"] = () =>
            new SimpleQuestion("@x0@ + @x1@ = ?", 2, 1, TwoRanges, "#@x0@+@x1@#", "#@x0@*@x1@#", "#@x0@-@x1@#", "#@x0@+1#", "#@x0@#", ""),
        ["decimals"] = () =>
            new SimpleQuestion(
                "@x0@ / @x1@",
                3,
                1,
                [new LimitationDecimal(11, 99, 1, 2, 1, false), Range(3, 9), new LimitationLabel("@x0@*@x1@")],
                "#@x0@/@x1@#",
                "@x2@",
                "#@x2@/10#",
                "#@x0@/@x1@+0.1#",
                "",
                ""
            ),
        ["labels"] = () =>
            new SimpleQuestion(
                "@l1@ of @x0@",
                2,
                1,
                TwoRanges,
                "##@l0@",
                "##@l1@",
                "##0",
                "##1",
                "",
                "",
                labels: ["#@x0@+@x1@#", "#@x0@##AZ"]
            ),
        ["chosen label"] = () =>
            new SimpleQuestion(
                "@l0@",
                1,
                1,
                [Range(1, 4)],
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
                TwoRanges,
                "z = #@x1@-@x0@#",
                "z = #@x0@+@x1@#",
                "z = #@x0@-@x1@#",
                "(@x0@,@x1@)",
                "(@x1@,@x0@)",
                ""
            ),
        ["yes or no"] = () => new SimpleQuestion("@x0@ < @x1@?", 2, 1, TwoRanges, "##yes", "##no", "##no", "##no", "##no", "##no"),
        ["widget"] = () => new SimpleQuestion("@x0@", 2, 3, TwoRanges, "@x0@", "@x1@", "@x0@+@x1@", ".", ".", ".", qusPrefabNum: 10),
        ["shading"] = () =>
            new SimpleQuestion("@x0@ of @x1@", 2, 1, [Range(1, 5), Range(6, 9)], "@x0@", "@x1@", "##a", "##b", "", "", stateLim: "@x0@"),
        ["picture apart"] = () =>
            new SimpleQuestion("@x0@", 1, 1, [Range(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", imageNumber: 7, imagesCount: -2),
        ["scattered"] = () =>
        {
            var q = new SimpleQuestion("@x0@ @x1@", 2, 1, [Range(1, 5), Range(50, 90)], "@x0@", "@x1@", "##a", "##b", "", "");
            // The scattering needs the question's own limitations, so it can be set only after the
            // constructor has run.
            q.setScattering(new Scattering(q.variablesLimitations, [0, 1]));
            return q;
        },
        ["relation"] = () =>
        {
            var q = new SimpleQuestion("@x0@", 2, 2, TwoRanges, "@b0@*@b1@=@x0@*@x1@", "@x0@!@x1@+0", ".", ".", ".", ".", qusPrefabNum: 7);
            q.setRelativeQus(true);
            return q;
        },
        ["added"] = () =>
        {
            var first = Range(2, 9);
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
        ["counted"] = () => new SimpleQuestion("@x0@ @c0@", 1, 1, [CountableNoun], "@x0@", "@x0@+1", "@x0@+2", "@x0@+3", "", ""),
        ["groups"] = () =>
            new SimpleQuestion2(
                new("@x0@", 0, 1, [], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "")
                {
                    LimitationGroups =
                    [
                        [Range(1, 5)],
                        [Range(10, 50), Range(3, 4)],
                        [Range(100, 500)],
                    ],
                }
            ),
        ["formula"] = () =>
            new TexSimpleQuestion(
                new(
                    @"\frac{@x0@}{@x1@}",
                    2,
                    1,
                    TwoRanges,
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
                    LimitationGroups =
                    [
                        [Range(1, 5)],
                        [Range(10, 50)],
                    ],
                }
            ),
        ["fixed layout"] = () =>
            new SimpleQuestionNewState(
                new("@x0@", 1, 1, [Range(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", 0, 0, null, false, 0, 10, "", ""),
                "G"
            ),
        ["formula, fixed layout"] = () =>
            new TexSimpleQuestionNewState(
                new("@x0@", 1, 1, [Range(1, 9)], "@x0@", "@x0@+1", "@x0@*2", "@x0@-1", "", "", 0, 0, null, false, 0, -1, "", ""),
                "E"
            ),
        ["marked digit"] = () => new SymbolicValue(),
        ["variants"] = () => new MultiQuestions([new SymbolicValue(), kinds!["sum"]()]),
    };
    /// <summary>
    /// The theories get only the names, so each test case creates its own question from the
    /// factory.
    /// </summary>
    public static TheoryData<string> Kinds => [.. kinds.Keys];

    /// <summary>
    /// Being a record, it compares by value, so one Assert.Equal covers the text, both right
    /// answers, the choices and the stored values.
    /// </summary>
    sealed record ShownQuestion(string Text, string RightAnswer, string SecondRightAnswer, string Choices, string StoredValues);

    /// <summary>
    /// The numbers must have been drawn or restored before the call. The answer way comes first
    /// because the choices depend on it, and prepareUI comes before getValues so that the stored
    /// values describe the question as it was shown. No scene is needed: prepareUI gets null.
    /// </summary>
    static ShownQuestion ShowAndCheck(Question question)
    {
        question.fixAnswerWay(new ChoiceAnswer());
        question.prepareUI(null);
        var storedValues = string.Join('!', question.getValues());
        var text = question.getQuestion();
        // A template also keeps a text in questionText, so both are joined and a placeholder left
        // in either one is found.
        if (question is SimpleQuestion template)
            text += template.questionText;
        question.getAnswer();
        question.checkAnswer();
        // Sorting makes the result independent of the places of the choices. Unused choices are
        // empty and come first, as in "||4 cm|5 cm".
        string[] choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        return new(text, question.theCorrectAnswer, question.theSecondCorrectAnswer, string.Join('|', choices.Order()), storedValues);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Stored_questions_are_restored_with_the_same_numbers_and_choices(string kind)
    {
        // Two objects of the same kind: the second may learn the numbers of the first only through
        // the stored values.
        Question question = kinds[kind](),
            restoredQuestion = kinds[kind]();
        for (int i = 0; i < 100; i++)
        {
            // Takes the second variant where there is one. For "variants", GetClassQuestion then
            // returns the question of that variant, which is why the calls below go through it.
            foreach (var q in new[] { question, restoredQuestion })
                q.setState(Math.Min(2, q.numofstates));
            question.GetClassQuestion().getLimitations();
            var shown = ShowAndCheck(question.GetClassQuestion());
            // The second question is first drawn and shown with numbers of its own. Whatever
            // setValues failed to replace would then show up as a difference, which a question
            // fresh from its factory might hide.
            restoredQuestion.GetClassQuestion().getLimitations();
            ShowAndCheck(restoredQuestion.GetClassQuestion());
            restoredQuestion.GetClassQuestion().setValues(shown.StoredValues.Split('!'));
            Assert.Equal(shown, ShowAndCheck(restoredQuestion.GetClassQuestion()));
            Assert.DoesNotMatch("@[xl]", shown.Text + shown.RightAnswer + shown.Choices);
        }
    }

    [Theory, MemberData(nameof(Kinds))]
    public void The_right_answer_is_offered_exactly_once(string kind)
    {
        var question = kinds[kind]();
        if (question is SimpleQuestion { qusPrefabNum: >= 0 })
            return; // questions with a widget have no choices
        for (int i = 0; i < 200; i++)
        {
            question.GetClassQuestion().getLimitations();
            var shown = ShowAndCheck(question.GetClassQuestion());
            var choices = shown.Choices.Split('|').Where(choice => choice != "").ToList();
            // Succeeds only if exactly one choice equals the right answer, so both a missing and a
            // repeated one fail.
            Assert.Single(choices, shown.RightAnswer);
            // Choices that aren't numbers give null and are left out. The others are compared by
            // value, because two different texts can stand for the same number.
            var numbers = choices.Select(NumberText.ParseOrNull).Where(number => number != null).ToList();
            Assert.Equal(numbers.Count, numbers.Distinct().Count());
        }
    }

    /// <summary>A computed wrong answer gets another number if it equals the right answer. Numbers within other texts aren't changed.</summary>
    [Theory]
    [InlineData("##@x0@ is prime", "##@x0@ is not prime", "4 is not prime|4 is prime")]
    [InlineData("##Figure 1", "##Figure 2", "Figure 1|Figure 2")]
    [InlineData("#@x0@# cm", "#@x0@*1# cm", "4 cm|5 cm")]
    [InlineData("##@l0@", "##@l1@", "#4|7")]
    public void Questions_can_have_only_two_choices(string rightAnswer, string wrongAnswer, string choices)
    {
        var question = new SimpleQuestion(
            "",
            2,
            1,
            [Range(4, 4), Range(0, 0)],
            rightAnswer,
            wrongAnswer,
            wrongAnswer,
            wrongAnswer,
            wrongAnswer,
            wrongAnswer,
            labels: ["#@x@x1@@", "##7"]
        );
        question.getLimitations();
        // Trimming removes the bars that the empty choices leave at the front.
        Assert.Equal(choices, ShowAndCheck(question).Choices.Trim('|'));
    }

    [Fact]
    public void Comparison_signs_always_have_the_same_order()
    {
        var question = new SimpleQuestion("5 ◻ 6", 0, 1, [], "##<", "##=", "##>", "##none of these", "", "");
        // Choices are compared as a list here, not sorted as in ShowAndCheck, so their order
        // counts.
        Assert.Equal(["<", "=", ">", "none of these"], GeneratedQuestion.Create(question).Choices);
    }

    [Theory]
    [InlineData("Shape C", "Shape B", "Shape D", "Shape A", "Shape A|Shape B|Shape C|Shape D")]
    [InlineData("d", "c", "b", "a", "a|b|c|d")]
    public void Choices_with_letters_stand_in_alphabetical_order(
        string rightAnswer,
        string firstWrong,
        string secondWrong,
        string thirdWrong,
        string choices
    )
    {
        var question = new SimpleQuestion(
            "",
            0,
            1,
            [],
            $"##{rightAnswer}",
            $"##{firstWrong}",
            $"##{secondWrong}",
            $"##{thirdWrong}",
            "",
            ""
        );
        question.getLimitations();
        Assert.Equal(choices, ShowAndCheck(question).Choices);
    }

    /// <summary>
    /// The form follows the last two digits: 102 ends in 02 and takes the form of the hundreds,
    /// like 0, while 110 ends in 10 and takes the one for few, like 3. 13 takes the form for many,
    /// and so does a number that isn't whole, even 1.5 or 104.5. For 1 and 2 the noun stands alone
    /// without its number.
    /// </summary>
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
    public void Nouns_follow_their_number(double count, string text)
    {
        var question = (SimpleQuestion)kinds["counted"]();
        // After the layout letter come two empty places, the count of variables, here 1, and then
        // the variable itself.
        question.setValues(["0", "1", "2", "B", "", "", "1", NumberText.Format(count)]);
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
    public void The_layout_and_the_right_answer_follow_from_the_template(
        string kind,
        string screenLetter,
        string rightAnswer,
        string values
    )
    {
        var question = kinds[kind]();
        // Builds stored values by hand. For "sum" this gives 0, 1, 2, A, two empty places, the
        // count 2, then 7 and 2. "shading" has its 7 and 2 in the two places that are empty for
        // the other kinds. The letter A is wrong for all of these kinds on purpose: the question
        // has to replace it with the letter that its template requires.
        question.setValues([.. $"0!1!2!A!{(kind == "shading" ? values : "!")}!{values.Split('!').Length}!{values}".Split('!')]);
        var shown = ShowAndCheck(question);
        // With 7 and 2, "sum" gives 7 + 2 = 9. A widget with three answers lists them all,
        // "7!2!9".
        Assert.Equal((screenLetter, rightAnswer), (shown.StoredValues.Split('!')[3], shown.RightAnswer));
    }

    [Fact]
    public void Pictures_in_a_text_stay_on_the_line_of_the_word_before_them()
    {
        var question = kinds["sum"]();
        question.picInQuestion(["ball", "hat"], "things");
        // The space before the second picture becomes a no-break space, so the picture can't start
        // a line without its word. The space after the first picture stays as it is.
        Assert.Equal("<sprite name=\"things/ball\"> and\u00A0<sprite name=\"things/hat\">", question.setPicInQuestion("@p0@ and @p1@"));
    }

    [Fact]
    public void Each_group_of_limitations_is_used_equally_often()
    {
        var question = (SimpleQuestion2)kinds["groups"]();
        // Three draws in a row must use each of the three groups once, in whatever order.
        // Independent random draws would manage that in only 6 of 27 rounds, so the question has
        // to remember which groups it has used.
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
    public void The_error_about_an_impossible_template_names_its_question()
    {
        // The first, third and fourth templates have a range from 1 to 2 that would need a
        // multiple of 3; in the last two it belongs to the numerator of a fraction. The second
        // template leaves its third wrong answer empty.
        Question[] impossible =
        [
            new SimpleQuestion("", 1, 1, [Range(1, 2, step: 3)], "@x0@", "##a", "##b", "##c", "", ""),
            new SimpleQuestion("", 1, 1, [Range(1, 9)], "@x0@", "##a", "##b", "", "", ""),
            new FractionQuestion(
                "",
                0,
                1,
                [],
                [
                    [Range(0, 0), Range(1, 2, step: 3), Range(5, 9)],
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
                    FractionLimitations =
                    [
                        [Range(0, 0), Range(1, 2, step: 3), Range(5, 9)],
                    ],
                }
            ),
        ];
        Assert.All(impossible, question =>
        {
            // The name has to be set before the draw, because the message of the exception is
            // checked for it.
            question.Name = "4711";
            Assert.Contains("4711", Assert.Throws<NoValidValueException>(question.getLimitations).Message);
        });
    }

    [Fact]
    public void Replays_can_change_the_stored_layout()
    {
        // The layout is changed while a replay is the exercise of the current TheMain.
        new TheMain { exercise = new Replay([], practiceSeconds: 0, "0/0") }.BecomeCurrent();
        var question = kinds["groups"]();
        question.getLimitations();
        question.prepareUI(null);
        question.EditSetValuesOnReview(true, "E");
        // The question gets a copy of its own stored values, as a replay would restore them, and
        // must then use the letter E in place of the stored one.
        question.setValues([.. question.getValues()]);
        // Templates with groups keep the layout letter at index 4, not at 3 as the other templates
        // in these tests do.
        Assert.Equal("E", question.getValues()[4]);
    }

    [Fact]
    public void Expressions_are_sorted_by_their_values()
    {
        var question = kinds["sum"]();
        question.setValues("0!1!2!B!!!2!3!-5".Split('!'));
        question.setOrderedOperations(["@x0@", "@x1@", "@x0@"], [], 1, ignoreSign: true);
        question.doOrdering();
        // Without their signs the three expressions are 3, 5 and 3. Sorted, they come from the
        // places 0, 2 and 1; the two equal values keep the order in which they were given.
        Assert.Equal([3, 3, 5], question.orderedOperationsValues);
        Assert.Equal([0, 2, 1], question.orderedOperationsIndicis);
    }

    [Fact]
    public void Choices_never_have_the_same_text()
    {
        var question = new SimpleQuestion("", 2, 1, [new(1, 5), new(1, 5)], "##@x0@ m", "##@x1@ m", "##8 m", "##9 m", "", "");
        question.fixAnswerWay(new TexSingleChoice());
        for (int i = 0; i < 50; i++)
            Assert.Equal(4, GeneratedQuestion.Create(question).Choices.Distinct().Count());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Equal_fractions_are_offered_only_if_the_question_asks_for_a_form(bool requiresForm)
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
            requiresExactForm = requiresForm,
        };
        question.fixAnswerWay(new TexSingleChoice());
        Assert.Equal(requiresForm, Enumerable.Range(0, 60).Any(_ => GeneratedQuestion.Create(question).Choices.Contains(@"\frac{2}{4}")));
    }

    [Fact]
    public void Changed_choices_between_hundreds_are_hundreds_too()
    {
        // The formulas often agree: if both numbers are 1, they give 100, 100, 100 and 200. The
        // numbers that replace the repeated ones must be hundreds too, or they would give
        // themselves away.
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
            Assert.All(GeneratedQuestion.Create(question).Choices, choice => Assert.EndsWith("00", choice));
    }
}
