using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Pupils revise lessons of their choice, with as many questions as they like.</summary>
public static class CreateExGUI
{
    const int UsualCount = 10,
        MostQuestions = 100;

    public static void Open(ErrorProvider panel) =>
        UnitsToPick.Ask(panel, SignedIn.Grade, rows => Show(panel, rows.Where(UnitsToPick.IsOpen)));

    static void Show(ErrorProvider panel, IEnumerable<UnitLessonRow> lessons)
    {
        var picker = new LessonPicker();
        picker.Show(UnitsToPick.Of(lessons));
        var numOfQus = Entry("numOfQus")
            .Taking(AllowedCharacters.Whole)
            .With(field => (field.Value, field.SelectsAllOnFocus) = (NumberText.Of(UsualCount), true));
        var line = MessageLine();
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                "ReviseLessons",
                () => Close(sheet),
                new SceneObject("Lessons")
                {
                    Components = [new FillColumn(picker) { Spacing = (0, 20) }],
                    Children = [Words("RevisionText", colour: Colours.Faint), picker],
                },
                Named("QuestionCount", numOfQus),
                line,
                MainButton("LetsGo", startRevExam),
                QuietButton("EarlierRevisions", () => ShowEarlier("EarlierRevisions", PracticeType.Revision)),
                QuietButton("EarlierTrials", () => ShowEarlier("EarlierTrials", PracticeType.QuestionCheck))
                    .With(trials => trials.Active = SignedIn.ChecksQuestions)
            )
        );

        void startRevExam()
        {
            var problem =
                picker.Picked.Count == 0 ? "atleastonelesson"
                : numOfQus.Value == "" ? "fillquscount"
                : ReplyRow.Whole(numOfQus.Value) is < 1 or > MostQuestions ? "fillquscountbyint"
                : "";
            if (problem != "")
                line.Need<MessageLine>().Show(problem);
            else
                ExerciseSceneMode.Open(Practice.Revision(string.Join(',', picker.Picked), ReplyRow.Whole(numOfQus.Value)));
        }
        void ShowEarlier(string term, PracticeType type) =>
            new PracticeReport(panel, Screens.Units).Open(Localised.Words(term), (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    SignedIn.Account,
                    SignedIn.PupilId,
                    "0",
                    NumberText.Of((int)type),
                    SignedIn.Grade,
                    practices,
                    callback
                )
            );
    }
}
