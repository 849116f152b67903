namespace Vantoq.Questions;

/// <summary>The pupil shades parts of a picture by touching them (answer method 10).</summary>
public sealed class GraphicShadingMethod : DrawnAnswer
{
    FractionsGraphicsMgr pupilsPicture = null!;
    static ShadingTask CurrentTask => ShadingTask.ForQuestion(Question);

    /// <summary>Makes the pupil's picture for the prefix "shadingQ_", and the right answer's picture for "shadingA_".</summary>
    static FractionsGraphicsMgr MakePicture(string namePrefix) =>
        SceneTemplates.Create(namePrefix + Question.graphicShadingState).GetRequired<FractionsGraphicsMgr>();

    protected override void BuildWidget() => AnswerArea.Add((pupilsPicture = MakePicture("shadingQ_")).Owner);

    protected override string Answer
    {
        get => CurrentTask.ToStored(pupilsPicture.ShadedParts);
        set => pupilsPicture.Shade(CurrentTask.ParseStored(value, pupilsPicture.btnChilds.Count));
    }

    /// <summary>
    /// The shading part by part. For a right answer, <see cref="Answer"/> can have only the numbers of rows and of parts in each row. If an exam
    /// restored the picture from these numbers, the shaded parts would move, and so tell the pupil that the answer is right.
    /// </summary>
    protected override string RestorableAnswer => CurrentTask.FormatPartByPart(pupilsPicture.ShadedParts);

    /// <summary>The text for a picture without shading. A new picture is made to count its parts, because the pupil's may not exist yet.</summary>
    public override string getNoAnswerString() => CurrentTask.ToStored(MakePicture("shadingQ_").ShadedParts);

    public override string getStuAnswerForDB() => Answer;

    protected override bool IsRight(string answer, string correctAnswer) =>
        CurrentTask.IsRight(CurrentTask.ParseStored(answer, pupilsPicture.btnChilds.Count));

    /// <summary>Marks the picture. After a wrong answer, an example of a right one is shown beside or below it.</summary>
    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        pupilsPicture.Mark(isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        var example = MakePicture("shadingA_");
        AnswerArea.Add(example.Owner);
        example.Shade(CurrentTask.MakeExample(example.btnChilds.Count));
        example.Mark(Verdict.Right);
        SideBySide.Arrange(pupilsPicture.Owner, example.Owner);
    }
}
