using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The popup in which pupils start a revision: they pick lessons and enter the number of questions.</summary>
public static class CreateExGUI
{
    const int DefaultQuestionCount = 10,
        MaxQuestionCount = 100;

    public static void Open(ErrorProvider panel) =>
        LessonPickerData.RequestLessons(panel, CurrentUser.Grade, rows => Show(panel, rows.Where(LessonPickerData.CanPick)));

    static void Show(ErrorProvider panel, IEnumerable<UnitLessonRow> lessons)
    {
        var picker = new LessonPicker();
        picker.ShowUnits(LessonPickerData.CreateUnits(lessons));
        var numOfQus = TextInput("numOfQus")
            .Accepting(AllowedCharacters.WholeNumber)
            .Configure(field => (field.Value, field.SelectsAllOnFocus) = (NumberText.Format(DefaultQuestionCount), true));
        var messageLine = MessageLine();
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
                WithLabel("QuestionCount", numOfQus),
                messageLine,
                PrimaryButton("LetsGo", startRevExam),
                TextButton("EarlierRevisions", () => ShowHistory("EarlierRevisions", PracticeType.Revision)),
                TextButton("EarlierTrials", () => ShowHistory("EarlierTrials", PracticeType.QuestionCheck))
                    .Configure(button => button.Active = CurrentUser.ChecksQuestions)
            )
        );

        void startRevExam()
        {
            var problem =
                picker.PickedLessonIds.Count == 0 ? "atleastonelesson"
                : numOfQus.Value == "" ? "fillquscount"
                : ReplyRow.ParseInteger(numOfQus.Value) is < 1 or > MaxQuestionCount ? "fillquscountbyint"
                : "";
            if (problem != "")
                messageLine.GetRequired<MessageLine>().Show(problem);
            else
                ExerciseSceneMode.Open(
                    Practice.ForRevision(string.Join(',', picker.PickedLessonIds), ReplyRow.ParseInteger(numOfQus.Value))
                );
        }
        void ShowHistory(string term, PracticeType type) =>
            new PracticeReport(panel, Screens.Units).Open(TextLocaliser.Translate(term), (practices, callback) =>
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
