/*
 * Fetches the lessons of the user's grade and, once the reply is there, builds a popup around a
 * lesson picker and a number field. The start button reads both at the moment of the press, and
 * either shows a message or opens the exercise with the picked lessons. Two further buttons open
 * lists of earlier practices through the same loading panel.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The popup in which pupils start a revision: they pick lessons and enter the number of questions.</summary>
public static class CreateExGUI
{
    const int DefaultQuestionCount = 10,
        MaxQuestionCount = 100;

    public static void Open(ErrorProvider loadingPanel) =>
        LessonPickerData.RequestLessons(loadingPanel, CurrentUser.Grade, rows => Show(loadingPanel, rows.Where(LessonPickerData.CanPick)));

    /// <summary>
    /// Runs only after the reply has arrived, with lessons that CanPick has let through: published
    /// ones, or for staff unpublished ones too.
    /// </summary>
    static void Show(ErrorProvider loadingPanel, IEnumerable<UnitLessonRow> lessons)
    {
        var picker = new LessonPicker();
        picker.ShowUnits(LessonPickerData.CreateUnits(lessons));
        var numOfQus = TextInput("numOfQus")
            .Accepting(AllowedCharacters.WholeNumber)
            .Configure(field => (field.Value, field.SelectsAllOnFocus) = (NumberText.Format(DefaultQuestionCount), true));
        var messageLine = MessageLine();
        // Declared before it is assigned because the close action captures the variable; it reads
        // the popup only when it runs.
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                "ReviseLessons",
                () => Close(popup),
                new SceneObject("Lessons")
                {
                    Components = [new FillColumn(picker) { Spacing = (0, 20) }],
                    Children = [TranslatedText("RevisionText", colour: Colours.Muted), picker],
                },
                LabelledInput("QuestionCount", numOfQus),
                messageLine,
                PrimaryButton("LetsGo", startRevExam),
                TextButton("EarlierRevisions", () => ShowHistory("EarlierRevisions", PracticeType.Revision)),
                TextButton("EarlierTrials", () => ShowHistory("EarlierTrials", PracticeType.QuestionCheck))
                    .Configure(button => button.Active = CurrentUser.ChecksQuestions)
            )
        );

        // starts the revision, or shows a message if no lesson is picked or the number of questions is invalid
        void startRevExam()
        {
            // The first failing check decides the term, so an empty field gets its own message
            // before it would be parsed. Both limits are allowed: 1 and 100 pass, 0 and 101 give
            // "fillquscountbyint"; an empty term means that the practice can start.
            var problemTerm =
                picker.PickedLessonIds.Count == 0 ? "atleastonelesson"
                : numOfQus.Value == "" ? "fillquscount"
                : ReplyRow.ParseInteger(numOfQus.Value) is < 1 or > MaxQuestionCount ? "fillquscountbyint"
                : "";
            if (problemTerm != "")
                messageLine.GetRequired<MessageLine>().Show(problemTerm);
            else
                ExerciseSceneMode.Open(
                    Practice.ForRevision(string.Join(',', picker.PickedLessonIds), ReplyRow.ParseInteger(numOfQus.Value))
                );
        }
        // The two lists differ only in title and type, which is sent as the enum's number.
        void ShowHistory(string term, PracticeType type) =>
            new PracticeReport(loadingPanel, Screens.Units).Open(TextLocaliser.Translate(term), (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    CurrentUser.Account,
                    CurrentUser.PupilId,
                    "0",
                    NumberText.Format((int)type),
                    CurrentUser.Grade,
                    practices,
                    callback
                )
            );
    }
}
