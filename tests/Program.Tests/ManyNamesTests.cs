/*
 * Fills the list of exams with hundreds of copies, picks them all and tries to stop them, then
 * checks that the message about them can still be closed.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>After some years, a school has hundreds of pupils, classes and exams, and some messages list their names.</summary>
public sealed class ManyNamesTests() : SchoolScreenTest("many-names")
{
    [AvaloniaFact]
    public void A_message_that_names_hundreds_of_exams_can_be_closed()
    {
        // The recursion counts from 1 to 300, and each number is joined with the exam of the
        // lowest id, which gives the copies "Exam 1" to "Exam 300".
        school.ExecuteSql(
            """
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 300)
            INSERT INTO exams (account_id, school_id, status, name, grade, starts, ends, settings)
                SELECT account_id, school_id, 3, 'Exam ' || i, grade, starts, ends, settings FROM n JOIN exams ON id = (SELECT min(id) FROM exams)
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exams = FindList<Exams.Item>();
        exams.PickedItems = exams.Items;
        ClickButton("ExamStop", "not-stopped");
        ClickButton("Ok");
        Assert.Null(stage.Find("Popup"));
    }
}
