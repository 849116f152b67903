namespace Vantoq.Bench;

/// <summary>How soon a pupil sees what the finger does, drawn without a graphics card.</summary>
sealed class AnsweringBench : Measurement
{
    const double Limit = 33;
    public override string Name => "answering";
    public override string What =>
        "from a finger's touch or movement to the drawn answer, on squared paper with 441 points and on number lines";

    sealed class Bank : IQuestionBank
    {
        public QuestionTable Table { get; } = [];
        public IReadOnlyList<QuestionTable> Templates => [Table];
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = new Dictionary<int, string>();
    }

    protected override void Measure(string[] options)
    {
        AvaloniaTextEngine.Start();
        var bank = new Bank();
        bank.Table.Add(1, () => With(13, new DrawwithShiftingShapeAnswerProperties("center", -10, 20, ShapeType.fivePoints)));
        bank.Table.Add(2, () => With(14, new NumberLineAnswerProperties(-10, 10, 1, "a", false, false, false)));
        QuestionStock.Banks = [bank];

        var stage = new Stage();
        using var painted = new PaintedStage(stage);
        stage.Show(ExerciseScene.Make(), Screens.Exercise);
        var main = TheMain.theMainObj;
        stage.Frame();
        main.CanvasForLoading.Object.Active = false; // there is no server to ask for questions

        var touches = 0;
        main.ShowAlone(1, 1, method: 13);
        Time(
            "a corner of a figure tapped among 441 points",
            () =>
            {
                main.choosePoints(new(touches % 6 == 5 ? "Change" : "Default", NumberText.Of(touches++ * 7 % 21 - 10), "3"));
                Paint();
            },
            limit: Limit
        );
        main.ShowAlone(2, 1, method: 14);
        var line = main.AnsParents!.Find<NumberLine>()!;
        Time(
            "a pin moved by a mark",
            () =>
            {
                line.Dragged!(touches++ % 20);
                Paint();
            },
            limit: Limit
        );
        painted.Save(options);

        void Paint()
        {
            stage.Frame();
            painted.Paint();
        }
    }

    static SimpleQuestion With(int method, AnswerProperties settings)
    {
        var question = new SimpleQuestion("", 0, 1, [], "1", "2", "3", "4", "", "");
        question.setAnswerProperties(method, settings);
        return question;
    }
}
