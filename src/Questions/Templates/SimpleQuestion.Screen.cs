namespace Vantoq.Questions;

public partial class SimpleQuestion
{
    static readonly Vec PictureCell = (220, 220),
        NarrowPictureCell = (150, 220);
    const int MostWidePictures = 12;

    void Show(SceneObject textQuestion)
    {
        if (Widget.Show(this, textQuestion) is { } widget)
            imageOpj = widget;
        if (PictureNumber >= 0)
            ShowPictures(textQuestion, editImagePos);
    }

    void ShowPictures(SceneObject textQuestion, Action<SceneObject> place)
    {
        var count = repeatImg && convertedlabels.Count > 0 ? int.Parse(convertedlabels[^1]) : 1;
        if (textQuestion.Get<Grid>() is { } grid)
        {
            grid.Enabled = repeatImg;
            (grid.Cell, grid.Spacing) = (count > MostWidePictures ? NarrowPictureCell : PictureCell, (20, 20));
        }
        for (int i = 0; i < count; i++)
            place(imageOpj = textQuestion.Add(Resources.Make($"qImg_{imageNumber}")));
        foreach (var figure in textQuestion.All<IQuestionFigure>())
            figure.Show(PictureValues);
        if (imageOpj != null)
            Widget.ShowLabels(imageOpj, this, convertedlabels);
    }

    public override void editImagePos(SceneObject img) => img.Position = (0, 0);

    /// <summary>Text and picture without the answers.</summary>
    public override void showImageForExam(SceneObject? textQuestion, bool getImage)
    {
        FillTexts(withLabels: !getImage || imagesCount != -1);
        SetState();
        if (getImage && PictureNumber >= 0 && textQuestion != null)
            ShowPictures(textQuestion, picture => picture.Position = (0, 0));
    }
}
