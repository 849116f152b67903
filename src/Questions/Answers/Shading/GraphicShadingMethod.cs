namespace Vantoq.Questions;

/// <summary>The pupil shades parts of a picture by touching them (method 10).</summary>
public sealed class GraphicShadingMethod : DrawnAnswer
{
    FractionsGraphicsMgr pupils = null!;
    static ShadingTask Task => ShadingTask.Of(Question);

    static FractionsGraphicsMgr Make(string family) => Resources.Make(family + Question.graphicShadingState).Need<FractionsGraphicsMgr>();

    protected override void Build() => Area.Add((pupils = Make("shadingQ_")).Object);

    protected override string Answer
    {
        get => Task.Stored(pupils.Shaded);
        set => pupils.Shade(Task.Read(value, pupils.btnChilds.Count));
    }

    /// <summary>
    /// Keeps exactly the parts that the pupil shaded. Some right answers are stored as numbers only: an exam would shade other parts for them, and so
    /// give away that they are right.
    /// </summary>
    protected override string Drawing => Task.PartByPart(pupils.Shaded);

    /// <summary>This is also needed before the question has its picture, so it makes one.</summary>
    public override string getNoAnswerString() => Task.Stored(Make("shadingQ_").Shaded);

    public override string getStuAnswerForDB() => Answer;

    protected override bool IsRight(string answer, string correct) => Task.IsRight(Task.Read(answer, pupils.btnChilds.Count));

    /// <summary>Shows a right example beside a wrong answer.</summary>
    protected override void ShowMarked(string correct, bool isRight)
    {
        pupils.Mark(isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        var example = Make("shadingA_");
        Area.Add(example.Object);
        example.Shade(Task.Example(example.btnChilds.Count));
        example.Mark(Verdict.Right);
        SideBySide.Arrange(pupils.Object, example.Object);
    }
}
