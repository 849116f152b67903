/*
 * Checks clock questions, from the arithmetic of the hands up to whole exercises in a headless
 * window. The first tests pass plain numbers to TimeVerdict and ClockMgr. Others build a question
 * with CreateClockQuestion and compare what GeneratedQuestion makes of it. The window tests call
 * AddQuestion, then StartExercise, move the hands with TurnHand or click, and read
 * main.currentAnswer. Times are written as hour!minute!period, with a for morning and p for
 * evening. The language, the tables and main are shared state, so they must be set before a
 * question is made.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ClockAnswerTests : AnswerTest
{
    /// <summary>
    /// Parts are compared as numbers, so 03 equals 3 and the Arabic digit ٣ counts as 3, while an
    /// empty part or an x is wrong. If the right answer names no period, as in 3!5, the pupil's p
    /// is accepted.
    /// </summary>
    [Theory]
    [InlineData("3!5!a", "3!5!a", true, true, true)]
    [InlineData("03!5!p", "3!05!a", true, true, false)]
    [InlineData("3!5!p", "3!5", true, true, true)]
    [InlineData("4!5!p", "3!15", false, false, true)]
    [InlineData("!!p", "12!0!p", false, false, true)]
    [InlineData("٣!x!p", "3!0!p", true, false, true)]
    public void Times_are_marked_part_by_part(
        string typedTime,
        string rightAnswer,
        bool isHourRight,
        bool isMinuteRight,
        bool isPeriodRight
    ) => Assert.Equal(new TimeVerdict(isHourRight, isMinuteRight, isPeriodRight), TimeVerdict.Compare(typedTime, rightAnswer));

    /// <summary>
    /// A minute takes 6 degrees, and the result is the nearest multiple of the step. An angle of 45
    /// is 7.5 minutes, halfway between 5 and 10, and gives 10; 44 is 7.3 and gives 5. Negative
    /// angles count back from the hour, so -6 is minute 59.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(7, 1, 1)]
    [InlineData(-6, 1, 59)]
    [InlineData(45, 5, 10)]
    [InlineData(44, 5, 5)]
    [InlineData(-10, 5, 0)]
    public void The_minute_hand_snaps_to_the_marks_of_the_dial(double angle, int step, int minute) =>
        Assert.Equal(minute, ClockMgr.MinuteAt(angle, step));

    /// <summary>
    /// The hour hand takes 30 degrees an hour and half a degree a minute, so at 3:30 it stands at
    /// 90 + 15 = 105. Choosing the nearest exact position would not pass: 180 with 45 minutes is
    /// closer to 5:45 (172.5) than to 6:45 (202.5), yet must give 6.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 12)]
    [InlineData(-30, 0, 11)]
    [InlineData(105, 30, 3)]
    [InlineData(10, 50, 12)]
    [InlineData(-5, 50, 11)]
    [InlineData(180, 45, 6)] // the hand points exactly at the 6, which also means 6:45
    [InlineData(202, 45, 6)] // the correct position of the hand at 6:45
    [InlineData(196, 0, 6)] // between 6 and 7, because the pupil may set the minutes to half past six later
    [InlineData(174, 0, 6)]
    public void The_hour_that_the_hour_hand_shows_depends_on_the_minutes(double angle, int minute, int hour) =>
        Assert.Equal(hour, ClockMgr.HourAt(angle, minute));

    /// <summary>
    /// Fills the five places for wrong answers when a test gives none. Where choices are expected
    /// all the same, as in "between clocks, chosen", the clock question makes them itself.
    /// </summary>
    static readonly string[] unusedAnswers = [".", ".", ".", ".", "."];

    static ClockSimpleQuestion CreateClockQuestion(
        string text,
        int[] values,
        ClockAnswerProperties properties,
        string rightAnswer = "a",
        string[]? wrongAnswers = null,
        int widgetNumber = -1,
        string[]? labels = null,
        int pictureNumber = 0
    )
    {
        wrongAnswers ??= unusedAnswers;
        return new(
            new(
                text,
                values.Length,
                1,
                [.. values.Select(value => new Limitation(value, value))],
                rightAnswer,
                wrongAnswers[0],
                wrongAnswers[1],
                wrongAnswers[2],
                wrongAnswers[3],
                wrongAnswers[4],
                pictureNumber,
                pictureNumber > 0 ? 1 : 0,
                labels?.ToList(),
                qusPrefabNum: widgetNumber
            ),
            properties
        );
    }

    /// <summary>
    /// Settings for a clock whose hands the pupil moves. With movableHands "1" the hour hand stays
    /// fixed, and minuteStep is the number of minutes between the places where the minute hand can
    /// stop.
    /// </summary>
    static ClockAnswerProperties CreateHandSettings(bool isPastHour = true, string movableHands = "", int minuteStep = 1) =>
        new(true, isPastHour, movableHands, minuteStep, -1);

    /// <summary>Pupils read a time, set a clock, find the time between two clocks, or say whether a clock is right.</summary>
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
    public void Questions_about_times_have_the_expected_texts_and_answers(
        string questionKind,
        string text,
        string rightAnswer,
        string choices = ""
    )
    {
        Language.SetLanguage(isArabic: false);
        main = new TheMain();
        main.BecomeCurrent();
        // Values list the hours first, then the minutes: [4, 4, 10, 45] is 4:10 and 4:45, which
        // are 35 minutes apart. Times before the hour come in two forms. In "told before", 12 and
        // 40 are the clock's time, and the text turns them into 20 minutes to one. In the last
        // three kinds the values are the spoken ones: 20 minutes to four is 3:40, and a quarter to
        // six is 5:45, 95 minutes after 4:10.
        var (question, answerMethod) = questionKind switch
        {
            "told" => (CreateClockQuestion("It is @t1@ past @t0@.", [3, 15], CreateHandSettings()), 17),
            "told before" => (CreateClockQuestion("It is @t1@ to @t0@.", [12, 40], CreateHandSettings(isPastHour: false)), 17),
            "morning" => (CreateClockQuestion("Set 7:05.", [7, 5], new("a.m", true, false)), 17),
            "evening in digits" => (CreateClockQuestion("Which time?", [7, 5], new("p", true, true)), 17),
            "passed" => (CreateClockQuestion("From @x0@:@x1@ to @x2@:@x3@.", [2, 7, 15, 10], new(false)), 17),
            "between clocks" => (CreateClockQuestion("How long?", [4, 4, 10, 45], new(false, true, true, true, "a.m")), 5),
            "between clocks, chosen" => (CreateClockQuestion("How long?", [4, 4, 10, 45], new(false, true, true, "a.m")), 1),
            "told on two clocks" => (
                CreateClockQuestion(
                    "From @t1@ past @t0@ to @t3@ to @t2@.",
                    [4, 6, 10, 15],
                    new(true, true, false, "", false, false, true, false)
                ),
                5
            ),
            "read from hands" => (CreateClockQuestion("Read it.", [4, 20], new(false, true, false, true, false, false)), 1),
            _ => (
                CreateClockQuestion(
                    "It is @t1@ to @t0@.",
                    [4, 20],
                    new(true, true, false, true, true, true),
                    "##Right",
                    ["##Wrong", "##Wrong", "##Wrong", "##Wrong", "##Wrong"]
                ),
                8
            ),
        };
        // The answer method is set before the question is generated, because the result depends on
        // it: the same two times give 35 with method 5, but "35 minutes" and a set of choices with
        // method 1.
        main.currentAnswer = main.answersTypes[answerMethod];
        question.fixAnswerWay(main.currentAnswer);
        var generated = GeneratedQuestion.Create(question);
        Assert.Equal((text, rightAnswer), (generated.Text, generated.RightAnswer));
        // Sorting makes the comparison independent of the order in which the choices are offered.
        // Only methods 1 and 8 are compared by their choices here.
        Assert.Equal(choices, answerMethod is 1 or 8 ? string.Join('|', generated.Choices.Order()) : "");
        Assert.Equal(generated.RightAnswer, GeneratedQuestion.Create(question, 1, generated.StoredValues).RightAnswer);
    }

    /// <summary>Some questions ask whether a clock is right. In their second variant, the clock shows a wrong time.</summary>
    [AvaloniaTheory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(30)]
    public void A_wrong_clock_shows_another_time(int minute)
    {
        var question = CreateClockQuestion("It is @t1@ past @t0@.", [4, minute], new(true, true, true, true, true, true));
        question.numofstates = 2;
        // A minute is 6 degrees, so 15 minutes puts the minute hand, the first recorded angle, at
        // 90. The second variant only has to differ from that, whatever wrong time it shows.
        Assert.Equal(
            (minute * 6, false),
            (Math.Round(DrawVariant(1).ClockHandAngles[0]), Math.Round(DrawVariant(2).ClockHandAngles[0]) == minute * 6)
        );

        RecordingCanvas DrawVariant(int variant)
        {
            // A new canvas for each variant keeps index 0 on that variant's own minute hand. The
            // picture can be found only after prepareUI has filled the area.
            var (area, canvas) = (new SceneObject(), new RecordingCanvas());
            GeneratedQuestion.Create(question, variant).Question.prepareUI(area);
            area.Find<Picture>()!.Drawing!.Draw(canvas, default);
            return canvas;
        }
    }

    /// <summary>
    /// The stored values, which other programs can read: 4 for the number of hours and minutes, the hours, the minutes, the 4 numbers in the text, no
    /// picture (0), no widget (-1), and the layout.
    /// </summary>
    [Fact]
    public void Stored_times_are_restored()
    {
        // The drawn values follow the order of the ranges, hours first (2, 7, 15, 5), while the
        // numbers in the text follow the order of reading (2, 15, 7, 5).
        const string storedValues = "4!2!7!15!5!2!15!7!5!0!-1!B";
        var question = CreateClockQuestion("From @x0@:@x1@ to @x2@:@x3@.", [2, 7, 15, 5], new(false));
        Assert.Equal(storedValues, string.Join('!', GeneratedQuestion.Create(question).StoredValues));
        // These ranges allow only the number 1, so the expected text can appear only if the stored
        // values replace newly drawn ones.
        Assert.Equal(
            "From 02:15 to 07:05.",
            GeneratedQuestion
                .Create(CreateClockQuestion("From @x0@:@x1@ to @x2@:@x3@.", [1, 1, 1, 1], new(false)), 1, [.. storedValues.Split('!')])
                .Text
        );
    }

    /// <summary>
    /// Call this before StartExercise. The bank receives a function, not a finished question, and
    /// the text is looked up through TheMain.theMainObj when that function runs. The language and
    /// the table with "q" must be in place by then.
    /// </summary>
    void AddQuestion(bool isArabic, string arabicText, string englishText, int answerMethod, Func<string, Question> createQuestion)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new(arabicText, englishText);
        Terms.UseTables(tables);
        bank.Add(1, $"{answerMethod}", () => createQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listedQuestions.Add((1, 1));
    }

    ClockParentHelper AnswerClock => main.AnsParents!.Find<ClockParentHelper>()!;

    /// <summary>Drags a hand of the clock to another angle. The distance share is 1 at the end of the hand, and less nearer to the centre.</summary>
    static void TurnHand(Window window, ClockMgr clock, bool isMinuteHand, double toAngle, double distanceShare = 1)
    {
        var dial = clock.Owner;
        // Scales a point of the figure to the real width of the dial. The sign of y changes
        // because the figure and the drag count it in opposite directions.
        Vec PositionAt(double angle) =>
            ClockFigure.PointAt(angle, (isMinuteHand ? ClockFigure.KnobDistance : ClockFigure.HourHandLength) * distanceShare)
            * (dial.Width / new ClockFigure(0, 0).Size.X)
            * (1, -1);
        // The drag has to begin where the hand stands now. The hour hand's angle also needs the
        // minutes: at 3:15 it is 97.5, not 90.
        var startPosition = PositionAt(
            isMinuteHand ? ClockFigure.MinuteAngleOf(clock.minAnswer) : ClockFigure.HourAngleOf(clock.hourAnswer, clock.minAnswer)
        );
        window.DragAlong(dial, [startPosition, PositionAt(toAngle)]);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_can_set_the_hands_of_a_clock(bool isArabic)
    {
        AddQuestion(isArabic, "أضبط عقارب الساعة لتشير إلى الساعة @t0@ و@t1@.", "Set the clock to @t1@ past @t0@.", 17, text =>
            CreateClockQuestion(text, [3, 20], CreateHandSettings())
        );
        var window = StartExercise();
        var pictureName = $"clock-{Language.CurrentName}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal("12!0!p", main.currentAnswer!.getNoAnswerString());
        Assert.Equal("12!0!p", main.currentAnswer.getStudentAnswer());

        var clock = AnswerClock.Owner.Find<ClockMgr>()!;
        window.Click(clock.Owner, (150, -60)); // a click on the dial doesn't move the hands
        Assert.Equal("12!0!p", main.currentAnswer.getStudentAnswer());
        // Each result depends on the drag before it. At 0 minutes, 32 degrees is one o'clock; then
        // 92 degrees sets 15 minutes; finally 92 lies between the marks for 3:00 (90) and 3:15
        // (97.5) and gives 3.
        TurnHand(window, clock, isMinuteHand: false, toAngle: 32);
        TurnHand(window, clock, isMinuteHand: true, toAngle: 92, distanceShare: .4); // takes the minute hand near the centre, beside the hour hand
        TurnHand(window, clock, isMinuteHand: false, toAngle: 92); // releases the hour hand between two marks
        Assert.Equal("3!15!p", main.currentAnswer.getStudentAnswer());
        window.SavePicture(pictureName + "-2-answered");
        AssertUnchangedAfterLeaving(window);
        Assert.Equal((false, "3!15!p"), CheckAnswer());
        Assert.Equal((false, "3!15!p"), CheckAnswer());
        window.SavePicture(pictureName + "-3-wrong");
        // The solution's clock comes after the pupil's. The pupil's clock was left at 3:15, so
        // finding 3:20 shows that this is the other one.
        var solution = main.AnsParents!.FindAll<ClockMgr>().Last();
        Assert.Equal((3, 20), (solution.hourAnswer, solution.minAnswer));
        ShowMarkedAnswer("NoAnswer", "0");
        window.SavePicture(pictureName + "-4-replayed-empty");
        ShowMarkedAnswer("3!20!p", "1");
        Assert.True(main.currentAnswer.getResult());
        window.SavePicture(pictureName + "-5-right");
    }

    [AvaloniaTheory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Pupils_can_choose_between_morning_and_evening(bool isArabic, bool isDigital)
    {
        AddQuestion(
            isArabic,
            isDigital ? "أكتب الوقت الذي تشير إليه الساعة." : "أضبط عقارب الساعة، ثم أختار الفترة.",
            isDigital ? "Write the time, then choose morning or evening." : "Set the clock.",
            17,
            text => CreateClockQuestion(text, [7, 5], new("p", true, isDigital))
        );
        var window = StartExercise();
        var pictureName = isDigital ? "clock-digits" : "clock-evening";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        var canvas = new RecordingCanvas();
        main.textQuestion!.Find<Picture>()!.Drawing!.Draw(canvas, default);
        Assert.Contains(canvas.Images, image => image.EndsWith("moon"));
        Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer());
        window.Click(AnswerClock.Owner.FindAll<Toggle>().First());
        if (isDigital)
        {
            // The typed texts hold an Arabic digit and signs that aren't digits. Only the numbers
            // 7 and 5 may reach the answer.
            foreach (var (box, typed) in AnswerClock.Owner.FindAll<InputField>().Zip(["٧:", "5!"]))
                window.Type(box, typed);
            window.Press(PhysicalKey.Enter);
            Assert.True(AnswerClock.Owner.FindAll<Toggle>().First().Interactable); // Enter doesn't mark the answer, because the program can't tell whether the pupil has chosen morning or evening
        }
        AssertUnchangedAfterLeaving(window);
        // Typed times are padded to two digits, while hands that weren't moved still read 12!0. In
        // the digital case the hour and minute are right, so the wrong period alone makes the
        // answer wrong.
        var expected = isDigital ? "07!05!a" : "12!0!a";
        Assert.Equal(expected, main.currentAnswer.getStudentAnswer());
        Assert.Equal((false, expected), CheckAnswer());
        window.SavePicture(pictureName + "-2-wrong");
        ShowMarkedAnswer("7!5!p", "1");
        Assert.True(main.currentAnswer.getResult());
        window.SavePicture(pictureName + "-3-right");
    }

    [AvaloniaFact]
    public void Only_the_minute_hand_moves_in_steps_of_five()
    {
        // The labels and the right answer both pick x3 and x1 from the values, so the time asked
        // for is 7:20.
        AddQuestion(false, "", "Show the time of the alarm clock: @l0@:@l1@.", 17, text =>
            CreateClockQuestion(
                text,
                [1, 20, 25, 7],
                CreateHandSettings(movableHands: "1", minuteStep: 5),
                "##@x3@!@x1@",
                labels: ["#@x3@#", "#@x1@#"]
            )
        );
        var window = StartExercise();
        var clock = AnswerClock.Owner.Find<ClockMgr>()!;
        // The drag begins on the hour hand, but that hand is fixed, so the minute hand follows:
        // 122 / 6 is 20.3, and the nearest step of five is 20. The hour stays at 7.
        TurnHand(window, clock, isMinuteHand: false, toAngle: 122);
        Assert.Equal("7!20!p", main.currentAnswer!.getStudentAnswer());
        Assert.True(CheckAnswer().IsRight);
    }

    [AvaloniaFact]
    public void A_question_of_any_kind_can_hold_settings_for_a_clock()
    {
        AddQuestion(false, "", "School begins at eight. Set the clock.", 17, text =>
        {
            // The question has no values to draw, so its right time is written out after ##. It
            // names no period, and therefore 8!0!p is right.
            var question = new SimpleQuestion(text, 0, 1, [], "##8!0", ".", ".", ".", ".", ".");
            question.setAnswerProperties(17, new ClockAnswerProperties(true) { showArrows = "0", showNumbers = false });
            return question;
        });
        var window = StartExercise();
        window.SavePicture("clock-without-figures");
        TurnHand(window, AnswerClock.Owner.Find<ClockMgr>()!, isMinuteHand: false, toAngle: 242);
        Assert.Equal((true, "8!0!p"), CheckAnswer());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_clocks_are_read_in_the_direction_of_the_language(bool isArabic)
    {
        AddQuestion(isArabic, "كم دقيقة مرّت بين الوقتين؟", "How many minutes passed between the two times?", 1, text =>
            CreateClockQuestion(text, [4, 4, 10, 45], new(false, true, true, "a.m"))
        );
        var window = StartExercise();
        window.SavePicture($"clock-two-{Language.CurrentName}");
        ScreenLayout.AssertNoFaults(window);
        var canvas = new RecordingCanvas();
        main.textQuestion!.FindAll<Picture>().Single(picture => picture.Drawing != null).Drawing!.Draw(canvas, default);
        // Texts and boxes are paired by their position in the two lists. Both times are in the
        // morning, so their captions are equal and are told apart only by the order of drawing,
        // the earlier time first.
        var captions = canvas.Texts.Zip(canvas.TextBoxes).Where(text => text.First == TextLocaliser.Translate("TimeMorning")).ToList();
        Assert.Equal(isArabic, captions[0].Second.Middle.X > captions[1].Second.Middle.X); // the earlier time stands where reading begins
    }
}
