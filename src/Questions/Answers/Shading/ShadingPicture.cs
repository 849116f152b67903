namespace Vantoq.Questions;

/// <summary>
/// Makes the pictures that pupils shade, by names such as "shadingQ_12" for the pupil's picture and "shadingA_12" for the right answer's. Some
/// numbers have an entry in the content; for other numbers, a default picture is made, such as a circle.
/// </summary>
public static class ShadingPicture
{
    static readonly string[] namePrefixes = ["shadingQ_", "shadingA_"];
    const int MaxSlices = 12;

    public static SceneObject? MakeByName(string name)
    {
        if (
            Array.Find(namePrefixes, name.StartsWith) is not { } namePrefix
            || !int.TryParse(name.AsSpan(namePrefix.Length), out var number)
        )
            return null;
        if (IQuestionScreen.Current?.Question is not { } question)
            return null;
        return Terms.FindShading(number) is { } definition
            ? MakeFromContent(new(definition, question.PictureValues))
            : MakeDefault(question);
    }

    static SceneObject MakeFromContent(PictureEntry entry)
    {
        if (entry.Kind == "columns")
            return ColumnRepresentationMgr.Make(entry);
        var columns = entry.GetInteger("columns", ShadingTask.PictureRowLength, 20);
        return FractionsGraphicsMgr.Make(
            entry.Kind,
            entry.Has("rows") ? columns * entry.GetInteger("rows", 1, 20) : entry.GetInteger("parts", maximum: 100),
            columns
        );
    }

    /// <summary>
    /// Makes a picture that has no entry in the content: a circle of slices, a rectangle of cells, rows of dots, or a single column of ten cells.
    /// </summary>
    static SceneObject MakeDefault(Question question)
    {
        if (IQuestionScreen.Current!.AnswerMethod is ColumnRepresentationShadingMethod)
            return ColumnRepresentationMgr.Make([""], [10], "", 1);
        var partCount = int.Parse(question.deNominatorForGraphicShading, NumberText.Culture);
        if (ShadingTask.ForQuestion(question).Arrangement != Arrangement.Anywhere)
            return FractionsGraphicsMgr.Make("dots", partCount, ShadingTask.PictureRowLength);
        var columns = Enumerable.Range(1, partCount).First(columns => partCount % columns == 0 && columns * columns >= partCount);
        return partCount <= MaxSlices || columns == partCount
            ? FractionsGraphicsMgr.Make("circle", partCount, 0)
            : FractionsGraphicsMgr.Make("grid", partCount, columns); // several rows of cells, because in a single long row the cells would be too small for fingers
    }
}
