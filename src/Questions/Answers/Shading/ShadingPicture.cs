namespace Vantoq.Questions;

/// <summary>
/// Pictures to shade by their number: "shadingQ_" for the pupil, "shadingA_" for what is right. Content has an entry for those that need
/// a certain look; for all others the question says how many parts there are.
/// </summary>
public static class ShadingPicture
{
    static readonly string[] families = ["shadingQ_", "shadingA_"];
    const int MostSlices = 12;

    public static SceneObject? Template(string name)
    {
        if (Array.Find(families, name.StartsWith) is not { } family || !int.TryParse(name.AsSpan(family.Length), out var number))
            return null;
        if (IQuestionScreen.Current?.Question is not { } question)
            return null;
        return Terms.Shading(number) is { } written ? Written(new(written, question.PictureValues)) : Usual(question);
    }

    static SceneObject Written(PictureEntry entry)
    {
        if (entry.Kind == "columns")
            return ColumnRepresentationMgr.Make(entry);
        var across = entry.Whole("columns", ShadingTask.RowLength, 20);
        return FractionsGraphicsMgr.Make(
            entry.Kind,
            entry.Has("rows") ? across * entry.Whole("rows", 1, 20) : entry.Whole("parts", most: 100),
            across
        );
    }

    /// <summary>A circle cut into parts, or so many cells that they form a full rectangle; for columns one of ten cells.</summary>
    static SceneObject Usual(Question question)
    {
        if (IQuestionScreen.Current!.AnswerMethod is ColumnRepresentationShadingMethod)
            return ColumnRepresentationMgr.Make([""], [10], "", 1);
        var parts = int.Parse(question.deNominatorForGraphicShading, NumberText.Culture);
        if (ShadingTask.Of(question).Arrangement != Arrangement.Anywhere)
            return FractionsGraphicsMgr.Make("dots", parts, ShadingTask.RowLength);
        var across = Enumerable.Range(1, parts).First(across => parts % across == 0 && across * across >= parts);
        return parts <= MostSlices || across == parts
            ? FractionsGraphicsMgr.Make("circle", parts, 0)
            : FractionsGraphicsMgr.Make("grid", parts, across); // one long row has no room for fingers
    }
}
