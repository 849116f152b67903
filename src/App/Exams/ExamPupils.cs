/*
 * Requests an exam's results and shows them as a filterable list of pupils below three summary
 * figures. Open sends the request and builds the sheet in the callback, from the rows that the
 * request was given to fill. From a pupil's menu, the author can open the answers, if there are
 * any, or grant another attempt.
 */
using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>Who has taken an exam and who hasn't, with marks and answers. Somebody can get one more try.</summary>
static class ExamPupils
{
    static AS_AccountInfo Me => LoginManager.accountInfo;

    public static void Open(ErrorProvider panel, ExamRow exam, string scene)
    {
        // Shared by the request and the callback, so it must be read only inside the callback.
        ReplyRows rows = [];
        panel.Send(told => ExamController.ExamStudentsRapport(Me, exam.Id, exam.ForPicked, rows, told), () =>
        {
            SceneObject sheet = null!;
            // A pupil who hasn't taken the exam shows a dash as the mark, with -1 as the number
            // behind it, which keeps it apart from a real mark of 0.
            var list = new Listing<ExamPupilRow>(new()
            {
                Term = "Pupils", EmptyTerm = "NoPupils", EmptyThing = "pupil", Searched = pupil => pupil.Name,
                Row = pupil => new(pupil.Name, pupil.ClassName, BadgeInfoMgr.AvatarPicture(pupil.Avatar), pupil.WasTaken ? "" : Terms.Get("ExamNotTaken")),
                Columns = [new("ExamAttempts", pupil => NumberText.Of(pupil.Attempts)) { Width = 170 },
                    new("ExamMark", pupil => pupil.WasTaken ? NumberText.Of(pupil.Mark) : "–", pupil => pupil.WasTaken ? pupil.Mark : -1) { Width = 130 }],
                Filters = [new("AllStates", StateOf), new("AllClasses", pupil => pupil.ClassName)],
                Menu = pupil => [
                    .. pupil.WasTaken ? [new MenuEntry("ExamHerAnswers", () => ShowAnswers(pupil))] : Array.Empty<MenuEntry>(),
                    new("ExamOneMoreTry", () => panel.Send(told => ExamController.AddOneMoreTryForUser(exam.Id, pupil.Id, told),
                        () => Popup.Show(Message("ExamOneMoreTry", Terms.Filled("AddTrySuccess", pupil.Name), Thing("gift", 170)))))],
            });
            list.Show(rows.Select(row => new ExamPupilRow(row)));
            // The figures are calculated once, after Show has filled the list. Granting another
            // attempt doesn't recalculate them.
            var taken = list.Items.Count(pupil => pupil.WasTaken);
            // DefaultIfEmpty adds a single 0 if nobody has taken the exam, because Average throws
            // on an empty list. Marks of 7, 8 and 8 give 7.7.
            var marks = list.Items.Where(pupil => pupil.WasTaken).Select(pupil => pupil.Mark).DefaultIfEmpty().ToList();
            sheet = Popup.Show(Sheet(exam.Name, () => Close(sheet),
                new SceneObject("Content") { Components = [new Stack(list) { Spacing = (0, 20) }], Children = [
                Beside(Figure("ExamTookIt", NumberText.Of(taken), Colours.Green),
                    Figure("ExamNotTaken", NumberText.Of(list.Items.Count - taken), Colours.Orange),
                    Figure("AverageMark", NumberText.Of(Math.Round(marks.Average(), 1)))), list] }));
        });
        void ShowAnswers(ExamPupilRow pupil)
            => new PracticeReport(panel, scene, isExam: true).Open(pupil.Name, (answers, told) =>
                ExamController.TryToGetExamAttempts(Me, pupil.Id, exam.Id, answers, told));
    }
    /// <summary>
    /// The result is translated text, which serves as the option in the filter of states.
    /// </summary>
    static string StateOf(ExamPupilRow pupil) => Terms.Get(pupil.WasTaken ? "ExamTaken" : "ExamNotTaken");
}
