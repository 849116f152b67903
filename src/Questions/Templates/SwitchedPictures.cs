namespace Vantoq.Questions;

// Template questions with several pictures, of which a variable selects one. Index parameters are indices of the question's variables.

public class ImageChangerSimpleQuestion(Template template, int Index) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new(PictureIndex: Convert.ToInt32(variables[Index]));
}

public class ImageChangerSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

public class ImageHideSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

public class ImageChangerListSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

/// <summary>A question with several pictures. One variable selects the picture, another one its colour.</summary>
public class ImageColoringListSimpleQuestion2(Template template, int listIndex, int ColorIndex) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions =>
        new(
            PictureIndex: Convert.ToInt32(variables[listIndex]),
            Colours: [NamedColours.DefaultNames[Convert.ToInt32(variables[ColorIndex])]]
        );
}

public class ImageColoring2ListSimpleQuestion2(Template template, int Index, int ColorIndex)
    : ImageColoringListSimpleQuestion2(template, Index, ColorIndex);

/// <summary>A question with several pictures, each with its own labels. One variable selects both.</summary>
public class ImageChangerLabelSimpleQuestion2(Template template, List<List<string>> AllLabels, int Index)
    : ImageChangerLabelSimpleQuestion(template, Index, AllLabels, Index);

public class WriterPrefabImgChangerLabelSimpleQ2(Template template, List<List<string>> AllLabels, int Index)
    : ImageChangerLabelSimpleQuestion2(template, AllLabels, Index);

// Question banks use the names of these classes. The classes need no code, because SimpleQuestion already writes the labels into picture and widget.
public class WriterPrefabSimpleQuestion(Template template) : SimpleQuestion(template);

public class WriterPrefabSimpleQuestion2(Template template) : SimpleQuestion(template);

public class WriterPrefabLabelSimpleQuestion(Template template, int index, List<List<string>> AllLabels)
    : LabelTexSimpleQuestion(template, index, AllLabels);

/// <summary>
/// A question with text keys that have to be translated. With getTerminChoice, its answers are text keys. With getTerminInLabel, its label at
/// IndexLabel is a text key.
/// </summary>
public class PicSwapQus(Template template, int Index, bool getTerminChoice, bool getTerminInLabel, int IndexLabel)
    : ImageChangerSimpleQuestion(template, Index)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        if (getTerminChoice)
            answers = answers.ConvertAll(Terms.Get);
        if (!getTerminInLabel || IndexLabel == -1)
            return;
        var key = convertedlabels[IndexLabel];
        convertedlabels[IndexLabel] = Terms.Get(key);
        questionText = questionText.Replace(key, convertedlabels[IndexLabel]);
    }
}

/// <summary>
/// A question about steps on a number line. One variable holds the number of steps, another one the position where they begin.
/// </summary>
public class NumberLinePointSimpleQuestion(Template template, int index, int ShapeCount) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new((int)variables[ShapeCount], PictureIndex: (int)variables[index]);
}
