using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class FrequencyTableTests : AnswerTest
{
    static readonly Dictionary<string, Term> texts = new()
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
    static readonly List<string> fruit = ["apple", "banana", "orange", "grapes"];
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
    public void Data_are_counted_into_a_table(int number, bool arabic)
    {
        var window = Ask(number, arabic);
        var picture = $"method-19-{number}-{Language.Current}";
        window.Save(picture + "-1-open");
        Looks.AreFine(window);
        Assert.False(main.currentAnswer!.getResult());

        Rebuild(); // with the same random colours as later
        window.Settle();
        // a mark too many in the first row, nothing typed in the second one
        Count(window, right: false);
        window.Save(picture + "-2-answered");
        var kept = main.currentAnswer.getStudentAnswer();
        LeaveAndComeBack(window);
        var given = Marked();
        Assert.Equal((false, given), (given.IsRight, Marked()));
        window.Save(picture + "-3-wrong");
        Table.add(0);
        Assert.Equal(kept, main.currentAnswer.getStudentAnswer()); // a marked table can't be changed
        Replay(given.Answer, "0");
        window.Save(picture + "-4-replayed");

        Return(NoAnswer.Text);
        window.Settle();
        Count(window, right: true);
        Assert.True(main.currentAnswer.getResult());
        Assert.Equal((true, main.currentQuestion!.theCorrectAnswer), Marked());
        window.Save(picture + "-5-right");
    }

    [AvaloniaFact]
    public void A_name_of_two_words_stays_on_one_line()
    {
        Ask(3281, arabic: false);
        Assert.Contains("red\u00A0apple", main.currentQuestion!.ShownText);
    }

    [AvaloniaFact]
    public void A_number_may_begin_with_0_in_exams_and_replays_too()
    {
        Ask(3281, arabic: false);
        string[] right = main.currentQuestion!.theCorrectAnswer.Split('!'),
            given = [.. right[..^1], "0" + right[^1]];
        main.currentAnswer!.setStudentAnswer(string.Join('!', given));
        Assert.True(main.currentAnswer.getResult());
        Replay(main.currentAnswer.getStuAnswerForDB(), "1");
        Assert.DoesNotContain(Table.InputField2, rightNumber => rightNumber.Active);
    }

    [AvaloniaFact]
    public void Enter_behind_the_last_number_asks_for_the_marks_before_it_checks()
    {
        var window = Ask(3281, arabic: false);
        foreach (var number in main.currentQuestion!.theCorrectAnswer.Split('!')[4..])
        {
            window.Type(number);
            Enter();
        }
        Table.add(0);
        Enter();
        Assert.False(Table.end);
        Enter();
        Assert.True(Table.end);

        void Enter()
        {
            window.Pass(1);
            window.Press(Avalonia.Input.PhysicalKey.Enter);
        }
    }

    Avalonia.Controls.Window Ask(int number, bool arabic)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        foreach (var (key, text) in texts)
            tables.Texts[key] = text;
        Terms.Use(tables);
        bank.Add(number, "19", questions[number]);
        listed.Add((number, 1));
        return Start();
    }

    FrequencyTablesMgr Table => main.AnsParents!.Children[0].Need<FrequencyTablesMgr>();

    void Count(Avalonia.Controls.Window window, bool right)
    {
        string[] correct = main.currentQuestion!.theCorrectAnswer.Split('!');
        for (int row = 0; row < correct.Length / 2; row++)
        {
            var plus = Table.Object.All<Button>().Where(button => button.Name == "plus").ElementAt(row);
            for (int i = int.Parse(correct[row]) + (right || row > 0 ? 0 : 1); i > 0; i--)
            {
                window.Click(plus);
                window.Pass(.3);
            }
            if (right || row != 1)
                window.Type(Table.InputField1[row], correct[row]);
        }
    }

    /// <summary>A number at the end of a class isn't counted in the next class, too.</summary>
    [Theory]
    [InlineData(1, " < h ≤ ")]
    [InlineData(2, " - ")]
    public void Each_number_is_counted_in_the_class_that_holds_it(int kind, string between)
    {
        var question = new FrequencyTableQuestion(4, "q2706", "heights", "h", null, 40, kind, 20, 40, 1, "", "D");
        question.getLimitations();
        int[] numbers = [.. question.numbers.Split(' ').Select(int.Parse)];
        var held = question.label.Select(name =>
            name.Split(between) is [var from, var to]
                ? numbers.Count(number => number >= int.Parse(from) + (kind == 1 ? 1 : 0) && number <= int.Parse(to))
                : 0
        );
        Assert.Equal(question.Values, held.Select(count => (double)count));
    }

    [Theory]
    [InlineData("4 2", "4 2", true)]
    [InlineData("4 2", "04 ٢", true)]
    [InlineData("4 3", "4 2", false)]
    [InlineData("4 2", "4 abc", false)]
    [InlineData("4 2", "4 ", false)]
    public void Marks_and_numbers_must_agree_with_the_data(string marks, string numbers, bool right) =>
        Assert.Equal(right, FrequencyMarking.Of([.. marks.Split(' ').Select(int.Parse)], numbers.Split(' '), ["4", "2", "4", "2"]).IsRight);
}
