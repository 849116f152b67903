/*
 * Checks how TheMain.initQuestions merges the tables of several question banks: a class question
 * beats a template, and otherwise the earlier bank wins. The banks note in Built which factories
 * ran, so the test can tell a question that was built from one that was only listed.
 */
namespace Vantoq.App.Tests;

public class RegistryTests
{
    sealed class Asked(string by) : Question
    {
        public string By => by;
    }

    sealed class Bank(string name, int[] classes, int[] templates, int[] shown) : IQuestionBank
    {
        public List<int> Built { get; } = [];
        public IReadOnlyList<QuestionTable> ClassQuestions => [Table("class", classes)];
        public IReadOnlyList<QuestionTable> Templates => [Table("template", templates)];
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = shown.ToDictionary(n => n, _ => name);

        QuestionTable Table(string kind, int[] numbers)
        {
            var table = new QuestionTable();
            // A factory notes its number when it is called, so filling the table leaves Built
            // empty.
            foreach (var number in numbers)
                table[number] = () =>
                {
                    Built.Add(number);
                    return new Asked($"{name} {kind}");
                };
            return table;
        }
    }

    [Fact]
    public void Class_questions_win_then_the_earlier_bank_and_only_what_is_asked_for_is_built()
    {
        // Number 2 is a template of A but a class question of B, so B wins although A comes first.
        // Number 3 is a template in both, so A wins.
        Bank first = new("A", [1], [2, 3], [1, 2, 3]),
            second = new("B", [2], [1, 3, 4], [3, 4]);
        QuestionStock.Banks = [first, second];
        var main = new TheMain();

        main.initQuestions(useFilter: false, null);
        Assert.Equal(
            ["1 A class", "2 B class", "3 A template", "4 B template"],
            main.allQuestionsDictionary.OrderBy(q => q.Key).Select(q => $"{q.Key} {((Asked)q.Value).By}")
        );
        Assert.Equal(["A", "A", "A", "B"], main.questionsAnswersTypes.OrderBy(q => q.Key).Select(q => q.Value));

        first.Built.Clear();
        second.Built.Clear();
        // Only "2" selects a question, and it is built once although it stands here twice. "03"
        // and "4_1" don't count as 3 and 4.
        main.initQuestions(useFilter: true, ["2", "2", "03", "4_1", "99", "x"]);
        Assert.Equal([2], main.allQuestionsDictionary.Keys);
        // The filter leaves the answer types alone: all four numbers keep theirs.
        Assert.Equal((0, 1, 4), (first.Built.Count, second.Built.Count, main.questionsAnswersTypes.Count));
        Assert.Equal("Question 2", main.allQuestionsDictionary[2].ToString());
        QuestionStock.Banks = [];
    }
}
