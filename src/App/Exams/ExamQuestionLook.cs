using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>A question as pupils will see it. It can be tried, drawn anew, and kept with the numbers on show.</summary>
static class ExamQuestionLook
{
    /// <param name="keep">Takes the question over with its numbers; nobody keeps it where there is nothing to change.</param>
    public static void Open(ExamPick pick, Action<ExamPick>? keep = null)
    {
        SceneObject sheet = null!;
        var room = ExerciseScene.MakePreview(out var main);
        SceneObject[] buttons = [
            Beside([SecondButton("ExamDrawAnew", Draw), .. keep == null ? [] : new[] { SecondButton("ExamKeepNumbers", Keep) }]),
                MainButton("Close", () => Close(sheet)).AsWayOut()];
        sheet = Popup.Show(Sheet(ExamStock.Find(pick.Number)?.Lesson ?? "ExamLook", () => Close(sheet), room, buttons));
        room.Attach(new FirstFrame(() => Show(pick.Values == "" ? null : pick.Values.Split('!'))));

        void Draw()
        {
            var states = main.allQuestionsDictionary[pick.Number].numofstates;
            main.ShowAlone(pick.Number, Chance.Integer(1, states + 1));
        }
        void Show(string[]? values) => main.ShowAlone(pick.Number, values == null ? 1 : ReplyRow.Whole(values[^1]), values);
        void Keep()
        {
            var question = main.currentQuestion!;
            Close(sheet);
            keep!(pick with { Values = string.Join('!', [.. question.getValues(), NumberText.Of(question.getState())]) });
        }
    }

    /// <summary>The question area has its size once it has been laid out.</summary>
    sealed class FirstFrame(Action then) : Component
    {
        bool isDone;
        protected override void Frame()
        {
            if (isDone) return;
            isDone = true;
            then();
        }
    }
}
