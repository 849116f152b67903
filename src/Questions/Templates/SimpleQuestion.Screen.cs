/*
 * Puts a question's widget and pictures into the scene, for the exercise and for exams. Both paths
 * fill the texts first, because the picture count and the picture's labels come from
 * convertedlabels.
 */
namespace Vantoq.Questions;

public partial class SimpleQuestion
{
    static readonly Vec PictureCellSize = (220, 220),
        NarrowPictureCellSize = (150, 220);
    const int MaxCountForWideCells = 12;

    void ShowWidgetAndPictures(SceneObject textQuestion)
    {
        if (Widget.Show(this, textQuestion) is { } widget)
            imageOpj = widget;
        if (PictureNumber >= 0)
            ShowPictures(textQuestion, editImagePos);
    }

    void ShowPictures(SceneObject textQuestion, Action<SceneObject> positionPicture)
    {
        // The last label must be an integer: "3" gives three copies, and other text throws a
        // FormatException.
        var count = repeatImg && convertedlabels.Count > 0 ? int.Parse(convertedlabels[^1]) : 1;
        if (textQuestion.Get<Grid>() is { } grid)
        {
            // 12 copies still get cells 220 wide; 13 get 150.
            grid.Enabled = repeatImg;
            (grid.CellSize, grid.Spacing) = (count > MaxCountForWideCells ? NarrowPictureCellSize : PictureCellSize, (20, 20));
        }
        for (int i = 0; i < count; i++)
            positionPicture(imageOpj = textQuestion.Add(SceneTemplates.Create($"qImg_{imageNumber}")));
        foreach (var figure in textQuestion.FindAll<IQuestionFigure>())
            figure.Show(PictureValues);
        // After several copies, imageOpj is the last one, so only that copy is passed on for
        // labels.
        if (imageOpj != null)
            Widget.ShowLabels(imageOpj, this, convertedlabels);
    }

    public override void editImagePos(SceneObject picture) => picture.Position = (0, 0);

    /// <summary>Fills the question's text and, if requested, shows its picture, without the answers.</summary>
    public override void showImageForExam(SceneObject? textQuestion, bool showsPicture)
    {
        FillTexts(withLabels: !showsPicture || imagesCount != -1);
        // Needs the filled labels, because it copies them to answerValue if qusPrefabNum is -2.
        SetScreenLetterAndShading();
        // The fixed position bypasses overrides of editImagePos.
        if (showsPicture && PictureNumber >= 0 && textQuestion != null)
            ShowPictures(textQuestion, picture => picture.Position = (0, 0));
    }
}
