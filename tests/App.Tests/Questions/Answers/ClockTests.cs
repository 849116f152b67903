/*
 * Checks how times are marked, how clock hands turn angles into times, and how clock questions are
 * generated, stored and answered. Clock builds a question with fixed numbers, and
 * GeneratedQuestion.Of turns it into text, right answer and choices. For the tests with a window,
 * Ask registers the question, Start opens the exercise, Turn or clicks change the answer, and
 * Marked or Replay leads to the result in main.currentAnswer. Ask also sets the shared language
 * and tables, so it has to run before Start.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ClockTests : AnswerTest
{
    /// <summary>
    /// The three results are independent: in 03!5!p against 3!05!a only the period is wrong, since
    /// leading zeros don't count. A missing number is wrong even against 0, but a period missing
    /// from the right answer makes that part right.
    /// </summary>
    [Theory]
    [InlineData("3!5!a", "3!5!a", true, true, true)]
    [InlineData("03!5!p", "3!05!a", true, true, false)]
    [InlineData("3!5!p", "3!5", true, true, true)]
    [InlineData("4!5!p", "3!15", false, false, true)]
    [InlineData("!!p", "12!0!p", false, false, true)]
    [InlineData("٣!x!p", "3!0!p", true, false, true)]
    public void Times_are_marked_part_by_part(string given, string right, bool hour, bool minute, bool period) =>
        Assert.Equal(new TimeVerdict(hour, minute, period), TimeVerdict.Of(given, right));

    /// <summary>
    /// The angle is divided by 6 and taken to the nearest mark. With steps of five, -10 degrees is
    /// -1.7 minutes, which is nearer to 0 than to -5, so the result is 0 and not 55.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(7, 1, 1)]
    [InlineData(-6, 1, 59)]
    [InlineData(45, 5, 10)]
    [InlineData(44, 5, 5)]
    [InlineData(-10, 5, 0)]
    public void The_minute_hand_stops_at_marks(double angle, int step, int minute) => Assert.Equal(minute, ClockMgr.MinuteAt(angle, step));

    /// <summary>
    /// The minutes shift the range of angles that belongs to an hour. At 50 minutes the hand stands
    /// at -5 for 11:50 and at 25 for 12:50, and an angle of 10 already counts as 12. At 0 minutes,
    /// 196 still gives 6, although the mark of the 7 (210) is nearer than that of the 6 (180).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 12)]
    [InlineData(-30, 0, 11)]
    [InlineData(105, 30, 3)]
    [InlineData(10, 50, 12)]
    [InlineData(-5, 50, 11)]
    [InlineData(180, 45, 6)] // at the figure
    [InlineData(202, 45, 6)] // where the hand stands at a quarter to seven
    [InlineData(196, 0, 6)] // between two figures, and half past comes later
    [InlineData(174, 0, 6)]
    public void The_hour_hand_goes_on_with_the_minutes(double angle, int minute, int hour) =>
        Assert.Equal(hour, ClockMgr.HourAt(angle, minute));

    /// <summary>
    /// Five entries, because Clock reads others[0] to others[4] without checking the length.
    /// </summary>
    static readonly string[] unused = [".", ".", ".", ".", "."];

    /// <summary>
    /// Lower and upper limit are the same number, so each draw gives exactly the passed values, and
    /// a test can name the whole text and answer in advance. The picture count is 1 only when a
    /// picture number above 0 is given.
    /// </summary>
    static ClockSimpleQuestion Clock(
        string text,
        int[] values,
        ClockAnswerProperties properties,
        string right = "a",
        string[]? others = null,
        int widget = -1,
        string[]? labels = null,
        int picture = 0
    )
    {
        others ??= unused;
        return new(
            new(
                text,
                values.Length,
                1,
                [.. values.Select(value => new Limitation(value, value))],
                right,
                others[0],
                others[1],
                others[2],
                others[3],
                others[4],
                picture,
                picture > 0 ? 1 : 0,
                labels?.ToList(),
                qusPrefabNum: widget
            ),
            properties
        );
    }

    /// <summary>
    /// Pass after as false for times told before the hour, such as 20 minutes to one. The value "1"
    /// for hands leaves only the minute hand movable.
    /// </summary>
    static ClockAnswerProperties Set(bool after = true, string hands = "", int step = 1) => new(true, after, hands, step, -1);

    /// <summary>As the banks define these questions: pupils read a time, set a clock, or find the time between two clocks.</summary>
    [Theory]
    [InlineData("told", "It is a quarter past three.", "3!15")]
    [InlineData("told before", "It is 20 minutes to one.", "12!40")]
    [InlineData("morning", "Set 7:05.", "7!5!a")]
    [InlineData("evening in digits", "Which time?", "7!5!p")]
    [InlineData("passed", "From 02:15 to 07:10.", "4!55")]
    [InlineData("between clocks", "How long?", "35")]
    [InlineData("between clocks, chosen", "How long?", "35 minutes", "25 minutes|30 minutes|35 minutes|40 minutes")]
    [InlineData("told on two clocks", "From 10 minutes past four to a quarter to six.", "95")]
    [InlineData(
        "read from hands",
        "Read it.",
        "3 hours and 40 minutes",
        "2 hours and 40 minutes|3 hours and 40 minutes|4 hours and 20 minutes|5 hours and 20 minutes"
    )]
    [InlineData("is it right", "It is 20 minutes to four.", "Right", "Right|Wrong")]
    public void Questions_about_times(string kind, string text, string right, string choices = "")
    {
        // The expected texts are English, so the language is chosen before a question is made.
        Language.Choose(arabic: false);
        main = new TheMain();
        main.TakeOver();
        // With two clocks, both hours come before both minutes: [2, 7, 15, 10] runs from 2:15 to
        // 7:10, which is 4 hours and 55 minutes. In "told before" the values are the time on the
        // clock, 12:40. In "read from hands" and "is it right" they are the spoken numbers, so 4
        // and 20 mean 20 minutes to four, or 3:40.
        var (question, way) = kind switch
        {
            "told" => (Clock("It is @t1@ past @t0@.", [3, 15], Set()), 17),
            "told before" => (Clock("It is @t1@ to @t0@.", [12, 40], Set(after: false)), 17),
            "morning" => (Clock("Set 7:05.", [7, 5], new("a.m", true, false)), 17),
            "evening in digits" => (Clock("Which time?", [7, 5], new("p", true, true)), 17),
            "passed" => (Clock("From @x0@:@x1@ to @x2@:@x3@.", [2, 7, 15, 10], new(false)), 17),
            "between clocks" => (Clock("How long?", [4, 4, 10, 45], new(false, true, true, true, "a.m")), 5),
            "between clocks, chosen" => (Clock("How long?", [4, 4, 10, 45], new(false, true, true, "a.m")), 1),
            "told on two clocks" => (
                Clock("From @t1@ past @t0@ to @t3@ to @t2@.", [4, 6, 10, 15], new(true, true, false, "", false, false, true, false)),
                5
            ),
            "read from hands" => (Clock("Read it.", [4, 20], new(false, true, false, true, false, false)), 1),
            _ => (
                Clock(
                    "It is @t1@ to @t0@.",
                    [4, 20],
                    new(true, true, false, true, true, true),
                    "##Right",
                    ["##Wrong", "##Wrong", "##Wrong", "##Wrong", "##Wrong"]
                ),
                8
            ),
        };
        main.currentAnswer = main.answersTypes[way];
        // The question is fitted to its answer method before it is generated. The two kinds
        // "between clocks" share their times, but one expects the bare number 35 and the other
        // four choices with the word minutes.
        question.fixAnswerWay(main.currentAnswer);
        var drawn = GeneratedQuestion.Of(question);
        Assert.Equal((text, right), (drawn.Text, drawn.RightAnswer));
        Assert.Equal(choices, way is 1 or 8 ? string.Join('|', drawn.Choices.Order()) : "");
        // A question made again from its stored values must keep its right answer, or a stored
        // exercise would be marked against another time.
        Assert.Equal(drawn.RightAnswer, GeneratedQuestion.Of(question, 1, drawn.Stored).RightAnswer);
    }

    /// <summary>Some questions ask whether a clock is right, and show a wrong one.</summary>
    [AvaloniaTheory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(30)]
    public void A_wrong_clock_shows_another_time(int minute)
    {
        var question = Clock("It is @t1@ past @t0@.", [4, minute], new(true, true, true, true, true, true));
        // Two states make it possible to ask for state 2, in which the clock is wrong.
        question.numofstates = 2;
        // The first recorded hand is the minute hand, at 6 degrees a minute: 30 minutes is 180.
        // Angles are rounded before they are compared, because they are calculated as fractions.
        Assert.Equal((minute * 6, false), (Math.Round(Shown(1).Hands[0]), Math.Round(Shown(2).Hands[0]) == minute * 6));

        RecordingCanvas Shown(int state)
        {
            var (area, canvas) = (new SceneObject(), new RecordingCanvas());
            GeneratedQuestion.Of(question, state).Question.prepareUI(area);
            area.Find<Picture>()!.Drawing!.Draw(canvas, default);
            return canvas;
        }
    }

    /// <summary>As other programs of the school store them: both times, the numbers of the text, no picture, no widget, the layout.</summary>
    [Fact]
    public void Stored_times()
    {
        // After the leading 4 come the drawn values, hours before minutes (2, 7, 15, 5), and then
        // the same numbers as the text shows them (2, 15, 7, 5).
        const string stored = "4!2!7!15!5!2!15!7!5!0!-1!B";
        var question = Clock("From @x0@:@x1@ to @x2@:@x3@.", [2, 7, 15, 5], new(false));
        Assert.Equal(stored, string.Join('!', GeneratedQuestion.Of(question).Stored));
        // The limits of this second question would give 01:01 twice, so the text proves that the
        // stored numbers are used.
        Assert.Equal(
            "From 02:15 to 07:05.",
            GeneratedQuestion.Of(Clock("From @x0@:@x1@ to @x2@:@x3@.", [1, 1, 1, 1], new(false)), 1, [.. stored.Split('!')]).Text
        );
    }

    /// <summary>
    /// The text is looked up inside the function given to the bank, so it depends on the language,
    /// the tables and TheMain.theMainObj at the time the question is made, not at the time of this
    /// call.
    /// </summary>
    void Ask(bool arabic, string inArabic, string inEnglish, int way, Func<string, Question> make)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        tables.Texts["q"] = new(inArabic, inEnglish);
        Terms.Use(tables);
        bank.Add(1, $"{way}", () => make(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listed.Add((1, 1));
    }

    /// <summary>
    /// Searches main.AnsParents on each use, so tests needn't hold on to an object from before the
    /// pupil left the question.
    /// </summary>
    ClockParentHelper Pupils => main.AnsParents!.Find<ClockParentHelper>()!;

    /// <summary>Takes a hand by its end, or nearer to the middle, and leads it to another place on the dial.</summary>
    static void Turn(Window window, ClockMgr clock, bool minute, double toAngle, double part = 1)
    {
        var face = clock.Object;
        // Converts from the figure's units to the size of the face on the screen, and turns y
        // round because it runs the other way there.
        Vec On(double angle) =>
            ClockFigure.On(angle, (minute ? ClockFigure.MinuteReach : ClockFigure.HourReach) * part)
            * (face.Width / new ClockFigure(0, 0).Size.X)
            * (1, -1);
        // Begins at the hand's present place, which is calculated from the clock's own answer. A
        // fixed starting point would miss the hand after an earlier turn.
        var from = On(minute ? ClockFigure.MinuteAngle(clock.minAnswer) : ClockFigure.HourAngle(clock.hourAnswer, clock.minAnswer));
        window.DragAlong(face, [from, On(toAngle)]);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Hands_are_set_to_a_told_time(bool arabic)
    {
        Ask(arabic, "أضبط عقارب الساعة لتشير إلى الساعة @t0@ و@t1@.", "Set the clock to @t1@ past @t0@.", 17, text =>
            Clock(text, [3, 20], Set())
        );
        var window = Start();
        var name = $"clock-{Language.Current}";
        window.Save(name + "-1-open");
        Looks.AreFine(window);
        Assert.Equal("12!0!p", main.currentAnswer!.getNoAnswerString());
        Assert.Equal("12!0!p", main.currentAnswer.getStudentAnswer());

        var clock = Pupils.Object.Find<ClockMgr>()!;
        window.Click(clock.Object, (150, -60)); // a tap moves nothing
        Assert.Equal("12!0!p", main.currentAnswer.getStudentAnswer());
        // The drags lead to 1:00, then 1:15, then 3:15. The last angle, 92, is short of the exact
        // place for 3:15, which is 97.5, but still gives 3. The question asks for 3:20, so this
        // answer is meant to be wrong.
        Turn(window, clock, minute: false, toAngle: 32);
        Turn(window, clock, minute: true, toAngle: 92, part: .4); // beside the other hand's end
        Turn(window, clock, minute: false, toAngle: 92); // let go between two marks
        Assert.Equal("3!15!p", main.currentAnswer.getStudentAnswer());
        window.Save(name + "-2-answered");
        LeaveAndComeBack(window);
        Assert.Equal((false, "3!15!p"), Marked());
        Assert.Equal((false, "3!15!p"), Marked());
        window.Save(name + "-3-wrong");
        // The last clock is the solution. The pupil's own clock still says 3:15 after two wrong
        // answers.
        var solution = main.AnsParents!.All<ClockMgr>().Last();
        Assert.Equal((3, 20), (solution.hourAnswer, solution.minAnswer));
        Replay("NoAnswer", "0");
        window.Save(name + "-4-replayed-empty");
        Replay("3!20!p", "1");
        Assert.True(main.currentAnswer.getResult());
        window.Save(name + "-5-right");
    }

    [AvaloniaTheory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Morning_and_evening(bool arabic, bool digital)
    {
        Ask(
            arabic,
            digital ? "أكتب الوقت الذي تشير إليه الساعة." : "أضبط عقارب الساعة، ثم أختار الفترة.",
            digital ? "Write the time, then choose morning or evening." : "Set the clock.",
            17,
            text => Clock(text, [7, 5], new("p", true, digital))
        );
        var window = Start();
        var name = digital ? "clock-digits" : "clock-evening";
        window.Save(name + "-1-open");
        Looks.AreFine(window);
        var canvas = new RecordingCanvas();
        main.textQuestion!.Find<Picture>()!.Drawing!.Draw(canvas, default);
        Assert.Contains(canvas.Images, image => image.EndsWith("moon"));
        Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer());
        // The first toggle stands for morning, while the question's time is in the evening.
        window.Click(Pupils.Object.All<Toggle>().First());
        if (digital)
        {
            // Signs such as the colon must be dropped and the Arabic digit read as 7, which leaves
            // 07!05 as the answer.
            foreach (var (box, typed) in Pupils.Object.All<InputField>().Zip(["٧:", "5!"]))
                window.Type(box, typed);
            window.Press(PhysicalKey.Enter);
            Assert.True(Pupils.Object.All<Toggle>().First().Interactable); // Enter doesn't mark the answer before morning or evening is chosen
        }
        LeaveAndComeBack(window);
        var expected = digital ? "07!05!a" : "12!0!a";
        Assert.Equal(expected, main.currentAnswer.getStudentAnswer());
        Assert.Equal((false, expected), Marked());
        window.Save(name + "-2-wrong");
        // The replayed time has no leading zeros and is still right, unlike the padded form that
        // typing produces.
        Replay("7!5!p", "1");
        Assert.True(main.currentAnswer.getResult());
        window.Save(name + "-3-right");
    }

    [AvaloniaFact]
    public void Only_the_minute_hand_moves_in_steps_of_five()
    {
        // The text's labels and the right answer take 7 from x3 and 20 from x1.
        Ask(false, "", "Show the time of the alarm clock: @l0@:@l1@.", 17, text =>
            Clock(text, [1, 20, 25, 7], Set(hands: "1", step: 5), "##@x3@!@x1@", labels: ["#@x3@#", "#@x1@#"])
        );
        var window = Start();
        var clock = Pupils.Object.Find<ClockMgr>()!;
        // Although the drag starts at the hour hand, the fixed hour stays at 7 and the minute hand
        // moves: 122 degrees is 20.3 minutes, which becomes 20 in steps of five.
        Turn(window, clock, minute: false, toAngle: 122);
        Assert.Equal("7!20!p", main.currentAnswer!.getStudentAnswer());
        Assert.True(Marked().IsRight);
    }

    [AvaloniaFact]
    public void A_question_of_any_kind_can_hold_settings_for_a_clock()
    {
        Ask(false, "", "School begins at eight. Set the clock.", 17, text =>
        {
            // A plain question without numbers. The answer after ## gives no period, so the p that
            // the pupil's clock adds does no harm.
            var question = new SimpleQuestion(text, 0, 1, [], "##8!0", ".", ".", ".", ".", ".");
            // The settings belong to method 17, which is also the method under which Ask registers
            // this question.
            question.setAnswerProperties(17, new ClockAnswerProperties(true) { showArrows = "0", showNumbers = false });
            return question;
        });
        var window = Start();
        window.Save("clock-without-figures");
        // The mark of the 8 is at 240 degrees, so 242 gives eight o'clock.
        Turn(window, Pupils.Object.Find<ClockMgr>()!, minute: false, toAngle: 242);
        Assert.Equal((true, "8!0!p"), Marked());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_clocks_are_read_in_the_direction_of_the_language(bool arabic)
    {
        Ask(arabic, "كم دقيقة مرّت بين الوقتين؟", "How many minutes passed between the two times?", 1, text =>
            Clock(text, [4, 4, 10, 45], new(false, true, true, "a.m"))
        );
        var window = Start();
        window.Save($"clock-two-{Language.Current}");
        Looks.AreFine(window);
        var canvas = new RecordingCanvas();
        // Single requires that one picture alone has a drawing, so both clocks are recorded on the
        // same canvas and their places can be compared.
        main.textQuestion!.All<Picture>().Single(picture => picture.Drawing != null).Drawing!.Draw(canvas, default);
        // Both captions have the same words, so only the order in which they were drawn tells them
        // apart, with the earlier time first.
        var above = canvas.Texts.Zip(canvas.Places).Where(text => text.First == Localised.Words("TimeMorning")).ToList();
        Assert.Equal(arabic, above[0].Second.Middle.X > above[1].Second.Middle.X); // the earlier time stands where reading begins
    }
}
