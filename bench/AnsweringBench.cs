/*
 * Calls the answer handlers of the exercise scene directly, and times each call together with the
 * frame and the painting that follow it. The bank made here holds two questions, one answered on
 * squared paper and one on a number line, and it is set as the only bank before the scene is
 * shown. Each question is opened by its number and then touched again and again.
 */
namespace Vantoq.Bench;

/// <summary>Measures how soon a pupil sees the effect of a touch on the answer. Everything is drawn without a graphics card.</summary>
sealed class AnsweringBench : Measurement
{
    // with 33 ms for each frame, a window shows 30 frames a second
    const double FrameLimitMilliseconds = 33;
    public override string Name => "answering";
    public override string Description =>
        "from a finger's touch or movement to the drawn answer, on squared paper with 441 points and on number lines";

    sealed class TestBank : IQuestionBank
    {
        public QuestionTable Table { get; } = [];
        public IReadOnlyList<QuestionTable> Templates => [Table];
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = new Dictionary<int, string>();
    }

    protected override void Measure(string[] options)
    {
        AvaloniaTextEngine.Start();
        var bank = new TestBank();
        bank.Table.Add(1, () => CreateQuestion(13, new DrawwithShiftingShapeAnswerProperties("center", -10, 20, ShapeType.fivePoints)));
        bank.Table.Add(2, () => CreateQuestion(14, new NumberLineAnswerProperties(-10, 10, 1, "a", false, false, false)));
        QuestionStock.Banks = [bank];

        var stage = new Stage();
        using var paintedStage = new PaintedStage(stage);
        stage.ShowScene(ExerciseScene.Make(), Screens.Exercise);
        var main = TheMain.theMainObj;
        stage.RunFrame();
        main.CanvasForLoading.Owner.Active = false; // without a server, the loading panel would stay open

        var touchCount = 0;
        main.ShowSingleQuestion(1, 1, methodId: 13);
        MeasureTime(
            "a corner of a figure tapped among 441 points",
            () =>
            {
                // The count goes up only after both uses, so they see the same number. The first
                // value repeats as -10, -3, 4, and each sixth touch sends Change: touch 5 gives 5
                // * 7 % 21 - 10 = 4.
                main.choosePoints(new(touchCount % 6 == 5 ? "Change" : "Default", NumberText.Format(touchCount++ * 7 % 21 - 10), "3"));
                RunFrameAndPaint();
            },
            limitMilliseconds: FrameLimitMilliseconds
        );
        main.ShowSingleQuestion(2, 1, methodId: 14);
        // Looked up only now, because the number line belongs to the answer of question 2.
        var numberLine = main.AnsParents!.Find<NumberLine>()!;
        MeasureTime(
            "a pin moved by a mark",
            () =>
            {
                // The count runs on from the first measurement, and the remainder keeps the
                // argument between 0 and 19.
                numberLine.OnDrag!(touchCount++ % 20);
                RunFrameAndPaint();
            },
            limitMilliseconds: FrameLimitMilliseconds
        );
        paintedStage.Save(options);

        void RunFrameAndPaint()
        {
            stage.RunFrame();
            paintedStage.Paint();
        }
    }

    static SimpleQuestion CreateQuestion(int methodId, AnswerProperties properties)
    {
        var question = new SimpleQuestion("", 0, 1, [], "1", "2", "3", "4", "", "");
        question.setAnswerProperties(methodId, properties);
        return question;
    }
}
