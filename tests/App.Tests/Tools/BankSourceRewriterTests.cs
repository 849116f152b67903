/*
 * Feeds a small piece of question bank source to the rewriter and checks the code it returns.
 * CreateQuestionBlocks gives each registered question a block with the statements it depends on,
 * and CreateSharedFunctions turns the lists named in the constructor into functions that the
 * blocks call instead. Indentation is mostly ignored in the comparisons.
 */
namespace Vantoq.App.Tests;

public sealed class BankSourceRewriterTests
{
    /// <summary>
    /// Holds what can mislead a simple splitter: a semicolon in a comment and in a string, two
    /// statements on one line, one statement over two lines, and a string with the name of a
    /// variable. The names l and qs get a second value halfway, and q2 is made of two other
    /// questions.
    /// </summary>
    const string Source = """
        Hashtable questions = new Hashtable();
        // the first; with a list that others use, too
        string qs = getTranslatedTerm("q1");
        Limitation l = new Limitation(1, 10, 0, 0, 1, false); List<Limitation> both = new List<Limitation>();
        both.Add(l);
        l.setCountableTexts("a;b", "c", "d", true, "", "");
        SimpleQuestion q1 = new SimpleQuestion(qs, 1, 1, both,
            "@x0@", "both", "", "", "", "", 0, 0, null);
        l = new LimitationLabel("@x0@+1");
        List<Limitation> own = new List<Limitation>();
        own.Add(l);
        SimpleQuestion q2_1 = new SimpleQuestion(qs, 1, 1, own, "1", "2", "", "", "", "", 0, 0, null);
        qs = getTranslatedTerm("q2_2");
        SimpleQuestion q2_2 = new SimpleQuestion(qs, 1, 1, both, "1", "2", "", "", "", "", 0, 0, null);
        List<Question> multiQuestions = new List<Question>();
        multiQuestions.Add(q2_1);
        multiQuestions.Add(q2_2);
        MultiQuestions q2 = new MultiQuestions(multiQuestions);
        questions.Add(1, q1);
        questions.Add(2, q2);
        return questions;
        """;

    [Fact]
    public void Each_question_gets_a_block_with_all_that_it_needs()
    {
        // The text before the first "if" is element 0, so the indexes match the question numbers.
        var blocks = new BankSourceRewriter(Source).CreateQuestionBlocks().Split("\t\tif ");
        // The call on l comes after l was added to the list, but it changes an object in that list
        // and so belongs to the block.
        Assert.Equal(
            """
            (!useFilter || qNumbers.Contains("1"))
            {
            // the first; with a list that others use, too
            string qs = getTranslatedTerm("q1");
            Limitation l = new Limitation(1, 10, 0, 0, 1, false);
            List<Limitation> both = new List<Limitation>();
            both.Add(l);
            l.setCountableTexts("a;b", "c", "d", true, "", "");
            SimpleQuestion q1 = new SimpleQuestion(qs, 1, 1, both,
            "@x0@", "both", "", "", "", "", 0, 0, null);
            questions.Add(1, q1);
            }
            """.ReplaceLineEndings("\n"),
            TrimLines(blocks[1])
        );
        // the second question's block repeats the definitions from the first question that it needs
        Assert.Contains("Limitation l = new Limitation(1, 10, 0, 0, 1, false);", blocks[2]);
        // The block has already declared l, so its second value is assigned without a type.
        Assert.Contains("\t\t\tl = new LimitationLabel(", blocks[2]);
        Assert.DoesNotContain("q1 =", blocks[2]);
    }

    [Fact]
    public void A_shared_list_becomes_a_function()
    {
        var rewriter = new BankSourceRewriter(Source, "both", "l"); // "both" becomes a function, but "l" doesn't, because the source assigns it two values
        // The function needs its own l, because it can't see the variables of the blocks.
        Assert.StartsWith(
            "static List<Limitation> get_both()\n{\nLimitation l = new Limitation(",
            TrimLines(rewriter.CreateSharedFunctions())
        );
        Assert.EndsWith("return both;\n}", TrimLines(rewriter.CreateSharedFunctions()));
        var blocks = rewriter.CreateQuestionBlocks();
        Assert.Contains("new SimpleQuestion(qs, 1, 1, get_both(),", blocks);
        // The name inside quotation marks is a text and stays, while the argument above became a
        // call.
        Assert.Contains("\"@x0@\", \"both\",", blocks);
        Assert.DoesNotContain("both.Add", blocks);
    }

    /// <summary>
    /// The constructor itself throws. The spaces around the number keep it from being found inside
    /// a longer one.
    /// </summary>
    [Fact]
    public void The_error_names_a_question_number_that_is_registered_twice() =>
        Assert.Contains(" 2 ", Assert.Throws<FormatException>(() => new BankSourceRewriter(Source + "questions.Add(2, q1);")).Message);

    static string TrimLines(string text) => string.Join('\n', text.Split('\n').Select(line => line.Trim())).Trim();
}
