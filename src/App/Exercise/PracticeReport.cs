using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>What somebody did before: a list of practices or attempts, each of which opens question by question.</summary>
public sealed class PracticeReport(ErrorProvider panel, string scene, bool isExam = false)
{
    /// <param name="ask">Asks for the practices, newest first.</param>
    public void Open(string title, Action<ReplyRows, Action<string>> ask)
    {
        ReplyRows rows = [];
        panel.Send(told => ask(rows, told), () =>
        {
            if (rows.Count == 1) { ShowAnswers(rows[0]); return; }
            SceneObject sheet = null!;
            var list = new Listing<List<string>>(new()
            {
                Term = "Practices", KeepsOrder = true, EmptyTerm = "NoPractices", EmptyThing = "notebook",
                Row = row => new(ExamWords.Moment(Times.Read(row[0])), row[5], "notebook"),
                Columns = [new("ResultRight", row => $"{row[3]}/{row[2]}") { Width = 190 }], Open = ShowAnswers,
            });
            list.Show(rows);
            sheet = Popup.Show(Sheet(title, () => Close(sheet), list));
        });
    }

    void ShowAnswers(List<string> practice)
    {
        ReplyRows answers = [];
        panel.Send(told => ExerciseController.TryToGetExerciseDetalis(LoginManager.accountInfo, practice[6], answers, told),
            () => Exercise.Open(new Replay(answers.FindAll(row => row[0] != "").ConvertAll(WithoutMarks), practice), scene));
    }
    /// <summary>An exam's values are followed by the mark, the flag and the state once more.</summary>
    List<string> WithoutMarks(List<string> row) => isExam ? [.. row[..2], string.Join('!', row[2].Split('!')[..^3]), .. row[3..]] : row;
}
