/*
 * Builds one confirmation popup and reports the answer through a callback. Ask sorts the exams
 * into those with hidden marks, those still open and those without an end; Named turns the first
 * two groups into lines, and the last decides whether a tick is offered. Cancelling only closes
 * the popup, and yes isn't called.
 */
using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Asks before teachers are blocked who leave something to others: marks that they haven't announced, and exams that are still open.
/// </summary>
static class LeavingTeachers
{
    /// <param name="yes">Gets the exams that shall end now.</param>
    public static void Ask(string who, IReadOnlyList<ExamLeftBehindRow> exams, Action<IReadOnlyList<ExamLeftBehindRow>> yes)
    {
        List<ExamLeftBehindRow> endless = [.. exams.Where(exam => exam.HasNoEnd)];
        var ends = Tick("LeavesEndNow").With(tick => tick.SetQuietly(true));
        // Declared before it is built because the button handlers capture the variable; they read
        // it only when clicked.
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "stop_pop",
                null,
                [
                    Words(Terms.Filled("stop_pop1", who)),
                    .. Named("LeavesMarks", exams.Where(exam => exam.HasHiddenMarks)),
                    .. Named("LeavesOpen", exams.Where(exam => exam.IsOpen)),
                    Words("LeavesToSchool", colour: Colours.Faint),
                    .. endless.Count == 0 ? [] : new SceneObject[] { ends },
                    MainButton(
                        "Block",
                        () =>
                        {
                            // The callback gets the endless exams if the tick is on, otherwise an
                            // empty list, which still means that blocking was confirmed.
                            Close(popup);
                            yes(ends.On ? endless : []);
                        },
                        Colours.Red
                    ),
                    SecondButton("Cancel", () => Close(popup)).AsWayOut(),
                ]
            )
        );
    }

    /// <summary>
    /// An empty group gives no line at all. Exams that share a name are listed once.
    /// </summary>
    static SceneObject[] Named(string term, IEnumerable<ExamLeftBehindRow> exams) =>
        Names(exams) is { Length: > 0 } names ? [Words(Terms.Filled(term, names))] : [];

    static string Names(IEnumerable<ExamLeftBehindRow> exams) => FewNames.Of(exams.Select(exam => exam.Name).Distinct());
}
