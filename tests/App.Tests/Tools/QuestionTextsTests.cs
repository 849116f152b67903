/*
 * Checks that commas inside an exported question text become Arabic ones, so the line has a single
 * separating comma.
 */
namespace Vantoq.App.Tests;

public class QuestionTextsTests
{
    [Fact]
    public void Each_line_has_one_comma_between_a_question_and_its_text()
    {
        var path = Path.GetTempFileName();
        QuestionTexts.ExportToCSV(new Dictionary<string, string> { ["1586_2"] = "5, 6, 7" }, path);
        Assert.Equal(["qusID_State,QusText", "'1586_2','5، 6، 7'"], File.ReadAllLines(path));
        File.Delete(path);
    }
}
