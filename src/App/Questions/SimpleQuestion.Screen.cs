/*
 * Puts a question on the screen. Show first fills the answer area with widgets if there is a
 * prefab number, then adds pictures to the question area; both ways use ShowLabels and ShowFigures
 * and leave the object made last in imageOpj. The texts must be filled before, since
 * convertedlabels supplies the label fields and sometimes the number of pictures. showImageForExam
 * goes its own way, without widgets or custom positions.
 */
namespace Vantoq.App;

public partial class SimpleQuestion
{
    static readonly Vec PictureCell = (220, 220), NarrowPictureCell = (150, 220);
    const int MostWidePictures = 12;

    void Show(SceneObject textQuestion)
    {
        if (qusPrefabNum >= 0 && TheMain.theMainObj.AnsParents is { } answerArea) ShowWidgets(answerArea);
        if (ShowsPicture) ShowPictures(textQuestion, editImagePos);
    }

    /// <summary>The widget of the question, and a hidden one for the answers.</summary>
    void ShowWidgets(SceneObject answerArea)
    {
        answerArea.DestroyChildren();
        answerArea.Active = true;
        foreach (var part in "QA")
        {
            imageOpj = answerArea.Add(Resources.Make($"TFPrefab_{qusPrefabNum}{part}"));
            ShowLabels(imageOpj);
            ShowFigures(imageOpj);
        }
        imageOpj!.Active = false;
    }

    void ShowPictures(SceneObject textQuestion, Action<SceneObject> place)
    {
        // The last label can say how many copies to make: "14" gives 14 pictures, in narrow cells.
        var count = repeatImg && convertedlabels.Count > 0 && !isCustomPos ? int.Parse(convertedlabels[^1]) : 1;
        if (textQuestion.Get<Grid>() is { } grid)
        {
            grid.Enabled = repeatImg;
            (grid.Cell, grid.Spacing) = (count > MostWidePictures ? NarrowPictureCell : PictureCell, (20, 20));
        }
        for (int i = 0; i < count; i++) place(imageOpj = textQuestion.Add(Resources.Make($"qImg_{imageNumber}")));
        ShowFigures(textQuestion);
        if (imageOpj != null) ShowLabels(imageOpj);
    }

    void ShowFigures(SceneObject below) { foreach (var figure in below.All<IQuestionFigure>()) figure.Show(this); }

    /// <summary>The fields for labels are the children of the first child, in order.</summary>
    void ShowLabels(SceneObject picture)
    {
        if (picture.Children is not [var fields, ..]) return;
        // Zip stops at the shorter list, so surplus fields or labels are passed over.
        foreach (var (field, label) in fields.Children.Zip(convertedlabels))
            if (field.Find<FormulaText>() is { } text) text.Value = replaceMinusForIOS(label);
    }

    public override void editImagePos(SceneObject img)
    {
        if (useNewUi) return;
        img.Position = (0, 0);
        if (!isCustomPos || TheMain.theMainObj.AnsParents is not { } answerArea || img.Parent is not { } questionArea) return;
        // posX and posY count from an anchor in the answer area, so the picture is placed there
        // and then returns to its parent, which had to be read before this move.
        answerArea.Add(img);
        img.AnchorMin = img.AnchorMax = (.5, 0);
        img.Position = (posX, posY);
        img.Move(questionArea, keepPlaceOnScreen: true);
    }

    /// <summary>Text and picture without the answers.</summary>
    public override void showImageForExam(SceneObject? textQuestion, bool getImage)
    {
        // Labels are left out only when a picture is wanted and imagesCount is -1.
        FillTexts(withLabels: !getImage || imagesCount != -1);
        SetState();
        if (getImage && ShowsPicture && textQuestion != null) ShowPictures(textQuestion, picture => picture.Position = (0, 0));
    }
}
