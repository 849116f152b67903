/*
 * Tests questions in which pupils count data and fill a table with tallies and numbers. Most tests
 * open one of three questions in a headless window through StartQuestion, and FillTable then
 * enters the counts with the plus buttons and the number boxes. Answers are texts joined by "!",
 * with the tallies of all rows first and the numbers of all rows after them. The last two tests
 * need no window: they check the sorting of numbers into classes and the marking itself.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class FrequencyTableTests : AnswerTest
{
    static readonly Dictionary<string, BilingualText> texts = new()
    {
        ["q3281"] = new(
            "سألت المعلمة @x0@ طلاب عن فاكهتهم المفضلة، فأجابوا: @x3@. أنظّم الإجابات في الجدول.",
            "A teacher asked @x0@ pupils for their favourite fruit. They said: @x3@. Complete the table."
        ),
        ["q2710"] = new("أعدّ الفواكه، ثم أكمل الجدول.", "Count the fruit. Then complete the table."),
        ["q2706"] = new(
            "هذه أطوال @x0@ نبتة بالسنتيمترات: @x1@. أنظّمها في الجدول.",
            "These are the heights of @x0@ plants in centimetres: @x1@. Complete the table."
        ),
        ["favFruit"] = new("الفاكهة المفضلة", "Favourite fruit"),
        ["fruit"] = new("الفاكهة", "Fruit"),
        ["theTotal"] = new("المجموع", "Total"),
        ["heights"] = new("أطوال النباتات", "Heights of plants"),
        ["h"] = new("الطول h", "Height h"),
        ["apple"] = new("تفاح أحمر", "red apple"),
        ["banana"] = new("موز", "banana"),
        ["orange"] = new("برتقال", "orange"),
        ["grapes"] = new("عنب", "grapes"),
    };
    /// <summary>
    /// These names are keys of the texts above, so both have to be changed together.
    /// </summary>
    static readonly List<string> fruit = ["apple", "banana", "orange", "grapes"];
    /// <summary>
    /// Each entry creates a new question, so tests don't share one. The first two count names from
    /// a list; the third has no list and sorts heights into classes.
    /// </summary>
    static readonly Dictionary<int, Func<Question>> questions = new()
    {
        [3281] = () => new FrequencyTableQuestion(4, "q3281", "favFruit", "fruit", fruit, fruit, 10, 0, "theTotal", "D"),
        [2710] = () => new FrequencyTableQuestion(4, "q2710", "favFruit", "fruit", fruit, fruit, 12, 1, "", "H"),
        [2706] = () => new FrequencyTableQuestion(6, "q2706", "heights", "h", null, 30, 1, 15, 18, 1, "", "D"),
    };

    [AvaloniaTheory]
    [InlineData(3281, true)]
    [InlineData(3281, false)]
    [InlineData(2710, true)]
    [InlineData(2710, false)]
    [InlineData(2706, true)]
    [InlineData(2706, false)]
    public void Data_can_be_counted_in_a_frequency_table(int number, bool isArabic)
    {
        var window = StartQuestion(number, isArabic);
        var pictureName = $"method-19-{number}-{Language.CurrentName}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        Assert.False(main.currentAnswer!.getResult());

        ShowQuestionAgain(); // restarts the random numbers, so that the colours are the same when the question is shown again
        window.RunFrames();
        // a wrong answer: one tally too many in the first row, and no number in the second row
        FillTable(window, isRight: false);
        window.SavePicture(pictureName + "-2-answered");
        // Read before the check, to prove further down that the marked table stays as it was.
        var storedAnswer = main.currentAnswer.getStudentAnswer();
        AssertUnchangedAfterLeaving(window);
        var markedAnswer = CheckAnswer();
        Assert.Equal((false, markedAnswer), (markedAnswer.IsRight, CheckAnswer()));
        window.SavePicture(pictureName + "-3-wrong");
        // Calls the table directly instead of clicking, so the table itself has to refuse the
        // tally.
        FrequencyTable.add(0);
        Assert.Equal(storedAnswer, main.currentAnswer.getStudentAnswer()); // a marked table can't be changed
        ShowMarkedAnswer(markedAnswer.Answer, "0");
        window.SavePicture(pictureName + "-4-replayed");

        // Empties the table and lifts the lock of the marked answer for a second attempt.
        ShowWithAnswer(NoAnswer.Text);
        window.RunFrames();
        FillTable(window, isRight: true);
        Assert.True(main.currentAnswer.getResult());
        Assert.Equal((true, main.currentQuestion!.theCorrectAnswer), CheckAnswer());
        window.SavePicture(pictureName + "-5-right");
    }

    [AvaloniaFact]
    public void A_name_of_two_words_stays_on_one_line()
    {
        StartQuestion(3281, isArabic: false);
        // The space inside the name has to become a no-break space, or the line could break
        // between the two words.
        Assert.Contains("red\u00A0apple", main.currentQuestion!.ShownText);
    }

    [AvaloniaFact]
    public void A_number_may_begin_with_0_in_exams_and_replays_too()
    {
        StartQuestion(3281, isArabic: false);
        // Only the last number gets a 0 in front, such as "04" for 4; the tallies stay as they
        // are.
        string[] rightAnswer = main.currentQuestion!.theCorrectAnswer.Split('!'),
            givenAnswer = [.. rightAnswer[..^1], "0" + rightAnswer[^1]];
        main.currentAnswer!.setStudentAnswer(string.Join('!', givenAnswer));
        Assert.True(main.currentAnswer.getResult());
        ShowMarkedAnswer(main.currentAnswer.getStuAnswerForDB(), "1");
        // These boxes show the right numbers beside wrong ones, so none may be visible when the
        // answer is right.
        Assert.DoesNotContain(FrequencyTable.InputField2, rightNumber => rightNumber.Active);
    }

    [AvaloniaFact]
    public void Enter_in_the_last_box_doesnt_check_the_table_before_it_has_tallies()
    {
        var window = StartQuestion(3281, isArabic: false);
        // The first four parts are the tallies and are skipped. The numbers are typed without
        // naming a box, so each Enter has to lead on to the next one.
        foreach (var number in main.currentQuestion!.theCorrectAnswer.Split('!')[4..])
        {
            window.Type(number);
            PressEnter();
        }
        // One tally in one row is enough to allow the check, although the table is still wrong.
        // Even then, the first Enter doesn't end the question, but the second does.
        FrequencyTable.add(0);
        PressEnter();
        Assert.False(FrequencyTable.end);
        PressEnter();
        Assert.True(FrequencyTable.end);

        void PressEnter()
        {
            window.RunFor(1);
            window.Press(Avalonia.Input.PhysicalKey.Enter);
        }
    }

    Avalonia.Controls.Window StartQuestion(int number, bool isArabic)
    {
        // The texts have to be in place before the exercise starts, since the question takes its
        // names and headings from them.
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        foreach (var (key, text) in texts)
            tables.Texts[key] = text;
        Terms.UseTables(tables);
        bank.Add(number, "19", questions[number]);
        listedQuestions.Add((number, 1));
        return StartExercise();
    }

    FrequencyTablesMgr FrequencyTable => main.AnsParents!.Children[0].GetRequired<FrequencyTablesMgr>();

    void FillTable(Avalonia.Controls.Window window, bool isRight)
    {
        string[] rightAnswer = main.currentQuestion!.theCorrectAnswer.Split('!');
        // Each row has two parts in the answer, so four rows give eight parts.
        for (int row = 0; row < rightAnswer.Length / 2; row++)
        {
            var plusButton = FrequencyTable.Owner.FindAll<Button>().Where(button => button.Name == "plus").ElementAt(row);
            // A wrong table gets one tally too many in row 0. If the right count is 3, the button
            // is clicked four times.
            for (int i = int.Parse(rightAnswer[row]) + (isRight || row > 0 ? 0 : 1); i > 0; i--)
            {
                window.Click(plusButton);
                window.RunFor(.3);
            }
            // In a wrong table, the number of row 1 stays empty. The tally count can be typed as
            // the number because both are the same in a right answer.
            if (isRight || row != 1)
                window.Type(FrequencyTable.InputField1[row], rightAnswer[row]);
        }
    }

    /// <summary>A number on the border between two classes is counted in only one of them.</summary>
    [Theory]
    [InlineData(1, " < h ≤ ")]
    [InlineData(2, " - ")]
    public void Each_number_is_counted_in_exactly_one_class(int labelKind, string separator)
    {
        var question = new FrequencyTableQuestion(4, "q2706", "heights", "h", null, 40, labelKind, 20, 40, 1, "", "D");
        // No exercise is started here, so the test has to make the question create its numbers,
        // class names and counts before it reads them.
        question.getLimitations();
        int[] numbers = [.. question.numbers.Split(' ').Select(int.Parse)];
        // With "20 < h ≤ 25", the lower border belongs to the class before, so counting starts at
        // 21. With " - ", both borders belong to the class. A name that doesn't split into two
        // borders counts 0.
        var expectedCounts = question.label.Select(name =>
            name.Split(separator) is [var from, var to]
                ? numbers.Count(number => number >= int.Parse(from) + (labelKind == 1 ? 1 : 0) && number <= int.Parse(to))
                : 0
        );
        Assert.Equal(question.Values, expectedCounts.Select(count => (double)count));
    }

    /// <summary>
    /// The right answer holds the tallies 4 and 2, then the numbers 4 and 2. Leading zeros and
    /// Arabic digits are accepted, while letters or an empty box are wrong and must not cause an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("4 2", "4 2", true)]
    [InlineData("4 2", "04 ٢", true)]
    [InlineData("4 3", "4 2", false)]
    [InlineData("4 2", "4 abc", false)]
    [InlineData("4 2", "4 ", false)]
    public void Tallies_and_numbers_must_match_the_data(string tallies, string numbers, bool isRight) =>
        Assert.Equal(
            isRight,
            FrequencyMarking.Compare([.. tallies.Split(' ').Select(int.Parse)], numbers.Split(' '), ["4", "2", "4", "2"]).IsRight
        );
}
