/*
 * Tests how TheMain.initQuestions picks questions from the banks in QuestionStock.Banks when
 * several offer the same number. TestBank holds tables of functions that note each number they are
 * called for, and TracedQuestion remembers its bank and table. The test first loads everything to
 * see which source wins, then loads with a filter to see which questions are really created.
 */
namespace Vantoq.App.Tests;

public class QuestionStockTests
{
    sealed class TracedQuestion(string source) : Question
    {
        public string Source => source;
    }

    sealed class TestBank(string name, int[] classNumbers, int[] templateNumbers, int[] numbersWithAnswerType) : IQuestionBank
    {
        public List<int> CreatedNumbers { get; } = [];
        /// <summary>
        /// The table is built anew on each access, but CreatedNumbers is one list for the whole
        /// bank, so no call is lost.
        /// </summary>
        public IReadOnlyList<QuestionTable> ClassQuestions => [CreateTable("class", classNumbers)];
        public IReadOnlyList<QuestionTable> Templates => [CreateTable("template", templateNumbers)];
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = numbersWithAnswerType.ToDictionary(number => number, _ => name);

        QuestionTable CreateTable(string kind, int[] numbers)
        {
            var table = new QuestionTable();
            foreach (var number in numbers)
                table[number] = () =>
                {
                    // The number is noted when the function is called, not when the table is
                    // built.
                    CreatedNumbers.Add(number);
                    return new TracedQuestion($"{name} {kind}");
                };
            return table;
        }
    }

    [Fact]
    public void Class_questions_come_before_templates_and_only_requested_questions_are_created()
    {
        // Number 2 is a template in A but a class question in B, and B wins. Number 3 is a
        // template in both, so the first bank wins.
        TestBank first = new("A", [1], [2, 3], [1, 2, 3]),
            second = new("B", [2], [1, 3, 4], [3, 4]);
        QuestionStock.Banks = [first, second];
        var main = new TheMain();

        main.initQuestions(useFilter: false, null);
        Assert.Equal(
            ["1 A class", "2 B class", "3 A template", "4 B template"],
            main.allQuestionsDictionary.OrderBy(question => question.Key)
                .Select(question => $"{question.Key} {((TracedQuestion)question.Value).Source}")
        );
        // Answer types go by the order of the banks alone: question 2 comes from B, but its type
        // from A.
        Assert.Equal(["A", "A", "A", "B"], main.questionsAnswersTypes.OrderBy(question => question.Key).Select(question => question.Value));

        first.CreatedNumbers.Clear();
        second.CreatedNumbers.Clear();
        // Only "2" counts, and just once. "03" and "4_1" aren't read as 3 and 4, and unknown
        // numbers or words are skipped without an error. The answer types aren't filtered and stay
        // at four.
        main.initQuestions(useFilter: true, ["2", "2", "03", "4_1", "99", "x"]);
        Assert.Equal([2], main.allQuestionsDictionary.Keys);
        Assert.Equal((0, 1, 4), (first.CreatedNumbers.Count, second.CreatedNumbers.Count, main.questionsAnswersTypes.Count));
        Assert.Equal("Question 2", main.allQuestionsDictionary[2].ToString());
        // Banks is static and would otherwise keep the test banks.
        QuestionStock.Banks = [];
    }
}
