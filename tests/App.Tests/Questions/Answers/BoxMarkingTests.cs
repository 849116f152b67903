/*
 * Checks the marking of answers that are spread over several boxes. BoxMarking judges the boxes
 * against given right answers, in order or in any order, while BoxConditions judges them by
 * formulas. BoxGrouping reads the widget's notation and tells BoxMarking which boxes form one
 * number and which may change places. FormatVerdict turns each outcome into a short text, so one
 * expected string covers the boxes and the whole answer.
 */
namespace Vantoq.App.Tests;

/// <summary>
/// In answers, "!" separates boxes, so "!" alone means two empty ones; in conditions it separates
/// conditions. FormatVerdict uses the first letter of each Verdict name, so renaming a Verdict
/// member can break the expected texts.
/// </summary>
public class BoxMarkingTests
{
    /// <summary>Formats a verdict as text: a letter for each box (R right, W wrong, O open), and the verdict on the whole answer.</summary>
    static string FormatVerdict((bool IsRight, Verdict[] Boxes) verdict) =>
        string.Concat(verdict.Boxes.Select(box => box.ToString()[0])) + (verdict.IsRight ? " right" : " wrong");

    /// <summary>
    /// One open or wrong box makes the whole answer wrong: 9!!7 for 9!5!8 gives ROW. A box without
    /// a right answer to compare with is wrong too, as 9!5 against 9 shows.
    /// </summary>
    [Theory]
    [InlineData("9!05", "9!5", "RR right")]
    [InlineData("9!!7", "9!5!8", "ROW wrong")]
    [InlineData("!", "9!5", "OO wrong")]
    [InlineData("5!9", "9!5", "WW wrong")]
    [InlineData("٩!3/4", "9!3/4", "RR right")]
    [InlineData("9!abc", "9!0", "RW wrong")]
    [InlineData("9!5", "9", "RW wrong")]
    public void Boxes_are_marked_in_order(string typedAnswer, string rightAnswer, string expected) =>
        Assert.Equal(expected, FormatVerdict(BoxMarking.JudgeInOrder(typedAnswer.Split('!'), rightAnswer.Split('!'))));

    /// <summary>
    /// Each right value can be used once. For 2!5, the answer 2!2 gives RW, because the first box
    /// has used up the 2.
    /// </summary>
    [Theory]
    [InlineData("5!3", "3!5", "RR right")]
    [InlineData("3!3", "3!3", "RR right")]
    [InlineData("2!2", "2!5", "RW wrong")]
    [InlineData("5.0!٢", "2!5", "RR right")]
    [InlineData("abc!1", "0!1", "WR wrong")]
    [InlineData("!1", "0!1", "OR wrong")]
    public void Boxes_are_marked_in_any_order(string typedAnswer, string rightAnswer, string expected) =>
        Assert.Equal(expected, FormatVerdict(BoxMarking.JudgeInAnyOrder(typedAnswer.Split('!'), rightAnswer.Split('!'))));

    /// <summary>The widget's notation says which boxes together are one number.</summary>
    [Theory]
    [InlineData("[]/[]", "1!2", "4!8", "RR right", "WW wrong")]
    [InlineData("[]/[]", "1!8", "4!8", "WR wrong", "WR wrong")]
    [InlineData("[]/[]", "1!0", "4!8", "WW wrong", "WW wrong")]
    [InlineData("[]/[]", "0.5!1", "1!2", "WW wrong", "WW wrong")]
    [InlineData("{0} = [] []/[]", "2!1!2", "2!3!6", "RRR right", "RWW wrong")]
    [InlineData("{0} = [] []/[]", "0!5!2", "2!3!6", "WWW wrong", "WWW wrong")]
    [InlineData("[2] + [1], []/[]", "7!5!1!2", "7!5!2!4", "RRRR right", "RRWW wrong")]
    [InlineData("[] : []", "1!2", "2!4", "WW wrong", "WW wrong")]
    public void Equal_fractions_are_right_unless_a_certain_form_is_required(
        string notation,
        string typedAnswer,
        string rightAnswer,
        string expected,
        string expectedIfFormCounts
    )
    {
        // A group is compared by its value: 1!2 in []/[] is right for 4!8. In [] []/[] the whole
        // number belongs to the group, so 2 1/2 matches 2 3/6, but 0 5/2 doesn't, although it is
        // also 2.5. [] : [] forms no fraction, so its boxes are compared singly.
        List<int[]> boxGroups = [.. BoxGrouping.FindBoxGroups(notation)];
        string MarkBoxes(bool requiresForm) =>
            FormatVerdict(BoxMarking.JudgeInOrder(typedAnswer.Split('!'), rightAnswer.Split('!'), new(boxGroups, requiresForm)));
        // The same entry is judged twice, first by value and then with the exact form required,
        // where 1/2 no longer passes for 4/8.
        Assert.Equal((expected, expectedIfFormCounts), (MarkBoxes(false), MarkBoxes(true)));
    }

    /// <summary>Digits, the numbers of a difference, and numbers that belong to a given factor may not change places.</summary>
    [Theory]
    [InlineData("{0} = [] + []", "8!30", "30!8", "RR right")]
    [InlineData("{0} = [] + []", "8!8", "30!8", "WR wrong")]
    [InlineData("{0} = [] + []", "8!", "30!8", "RO wrong")]
    [InlineData("{0} =\n[3] + [2]\n+ [1]", "5!0.9!0.002", "0.002!5!0.9", "RRR right")]
    [InlineData("[] × [] = []", "5!4!20", "4!5!20", "RRR right")]
    [InlineData("[] × [] = []", "20!5!4", "4!5!20", "WRW wrong")]
    [InlineData("{0} × {1} = [] × [] + [] × [] = [] + [] = []", "3!4!10!4!12!40!52", "4!10!4!3!40!12!52", "RRRRRRR right")]
    [InlineData("{0} × {1} = [] × [] + [] × [] = [] + [] = []", "4!4!10!4!16!40!56", "4!10!4!4!40!16!56", "RRRRRRR right")]
    [InlineData("{0} = []^[] × []^[]", "5!1!2!3", "2!3!5!1", "RRRR right")]
    [InlineData("{0} = []^[] × []^[]", "3!2!5!1", "2!3!5!1", "WWRR wrong")]
    [InlineData("{0} = [] + []/[] + []/[]", "6!2!1000!7!10", "6!7!10!2!1000", "RRRRR right")]
    [InlineData("[] − [] + []", "2!9!5", "9!5!2", "WWW wrong")]
    [InlineData("[] ÷ []", "3!6", "6!3", "WW wrong")]
    [InlineData("{1} × [] + []", "2!3", "3!2", "WW wrong")]
    [InlineData("[][] × [] = {0}", "4!2!5", "5!2!4", "WRW wrong")]
    [InlineData("{0}[]\n+ []{1}\n---\n{2}", "4!5", "5!4", "WW wrong")]
    public void Parts_of_a_sum_or_a_product_may_change_places(string notation, string typedAnswer, string rightAnswer, string expected) =>
        Assert.Equal(
            expected,
            FormatVerdict(
                BoxMarking.JudgeInOrder(
                    typedAnswer.Split('!'),
                    rightAnswer.Split('!'),
                    new([.. BoxGrouping.FindBoxGroups(notation)]) { ExchangeableBoxes = [.. BoxGrouping.FindExchangeableBoxes(notation)] }
                )
            )
        );

    /// <summary>
    /// The two boxes of a fraction move together: 6!9!2!3 is right, but 2!9!6!3 mixes the pairs. In
    /// 2!3!2!3 the first fraction uses up 2/3, and the second can't stand for 6/9, because the
    /// exact form is required.
    /// </summary>
    [Theory]
    [InlineData("6!9!2!3", "RRRR right")]
    [InlineData("2!3!6!9", "RRRR right")]
    [InlineData("2!9!6!3", "WWWW wrong")]
    [InlineData("2!3!2!3", "RRWW wrong")]
    public void Fractions_in_two_boxes_are_marked_in_any_order(string typedAnswer, string expected) =>
        Assert.Equal(
            expected,
            FormatVerdict(
                BoxMarking.JudgeInAnyOrder(
                    typedAnswer.Split('!'),
                    ["2", "3", "6", "9"],
                    new([.. BoxGrouping.FindBoxGroups("[]/[] = []/[]")], RequiresExactForm: true)
                )
            )
        );

    [Theory]
    [InlineData("@b0@ >= 11!@b0@ <= 12!@b0@isInt", "12", "R right")]
    [InlineData("@b0@ >= 11!@b0@ <= 12!@b0@isInt", "11.5", "W wrong")]
    [InlineData("@b0@ * @b1@ = 24", "8!3", "RR right")]
    [InlineData("@b0@=4", "24/6", "W wrong")]
    [InlineData("@b0@=4", "0=0or0", "W wrong")]
    [InlineData("@b0@=4", "4or@b0@", "W wrong")]
    [InlineData("(@b0@/@b1@)=(7/3)", "14!6", "RR right")]
    [InlineData("(@b0@/@b1@)=(7/3)", "7!0", "WW wrong")]
    [InlineData("@b0@*3=1", "0.333333333333333", "W wrong")]
    [InlineData("ModZero,@b0@,10", "120", "R right")]
    [InlineData("ModZero,(3*1)/(2*2),(@b0@/@b1@)", "1!4", "RR right")]
    [InlineData("ModNotZero, 7, @b0@!@b0@> 0!@b0@ isInt", "2", "R right")]
    [InlineData("12 % @b0@ = 0!@b0@>1", "5", "W wrong")]
    [InlineData("(@b1@+@b0@=10)or(@b2@+@b0@=10)", "4!1!6", "RRR right")]
    [InlineData("@b0@=2or@b0@=3 and @b0@ > 5", "2", "R right")]
    [InlineData("@b0@<>@b1@", "3!3.0", "WW wrong")]
    [InlineData("not @b0@=@b1@! not @b0@=9", "3!4", "RR right")]
    [InlineData("(@b0@.IndexOf(2)%2) = 1!@b0@.IndexOf(0)-@b0@.IndexOf(1) = -1", "345", "R right")]
    [InlineData("@b0@.IndexOf(4)=0", "345", "W wrong")]
    [InlineData("@b0@/2isNotInt!@b0@>-1!@b0@<10", "7", "R right")]
    [InlineData("@b0@ + Abs(@b0@) = 0", "-3", "R right")]
    [InlineData("@b0@=1!@b1@=@b2@!@b2@=3!", "1!!3", "ROR wrong")]
    [InlineData("@b0@=1!@b0@isInt!", "1", "R right")]
    [InlineData("@b0@+@xb1@=7", "3!4", "RR right")]
    [InlineData("@b0@ is even", "2", "W wrong")]
    [InlineData("@b0@>2!@b0@<3", "5/2", "R right")]
    [InlineData("@b0@>2!@b0@<3", "٢ 1/2", "R right")]
    [InlineData("@b0@>2!@b0@<3!@b0@isInt", "2 1/2", "W wrong")]
    [InlineData("@b0@=2.5", "5/0", "W wrong")]
    [InlineData("@b0@=2.28!NotWritten,@b0@,2.280", "2.28", "R right")]
    [InlineData("@b0@=2.28!NotWritten,@b0@,2.280", "2.280", "W wrong")]
    [InlineData("@b0@/@b1@=3/6!not (@b0@=3 and @b1@=6)", "1!2", "RR right")]
    [InlineData("@b0@/@b1@=3/6!not (@b0@=3 and @b1@=6)", "3!6", "WW wrong")]
    public void Boxes_are_marked_by_conditions(string conditions, string typedAnswer, string expected) =>
        Assert.Equal(expected, FormatVerdict(BoxConditions.Judge(conditions, typedAnswer.Split('!'))));
}
