namespace Vantoq.Questions;

// Template questions that pick one of several pictures. Variables are named by their numbers.

public class ImageChangerSimpleQuestion(Template template, int Index) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(Variant: Convert.ToInt32(variables[Index]));
}

public class ImageChangerSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

public class ImageHideSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

public class ImageChangerListSimpleQuestion2(Template template, int Index) : ImageChangerSimpleQuestion(template, Index);

/// <summary>One variable picks the picture, another one its colour.</summary>
public class ImageColoringListSimpleQuestion2(Template template, int listIndex, int ColorIndex) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice =>
        new(Variant: Convert.ToInt32(variables[listIndex]), Colours: [NamedColours.Usual[Convert.ToInt32(variables[ColorIndex])]]);
}

public class ImageColoring2ListSimpleQuestion2(Template template, int Index, int ColorIndex)
    : ImageColoringListSimpleQuestion2(template, Index, ColorIndex);

/// <summary>One variable picks the picture and its labels.</summary>
public class ImageChangerLabelSimpleQuestion2(Template template, List<List<string>> AllLabels, int Index)
    : ImageChangerLabelSimpleQuestion(template, Index, AllLabels, Index);

public class WriterPrefabImgChangerLabelSimpleQ2(Template template, List<List<string>> AllLabels, int Index)
    : ImageChangerLabelSimpleQuestion2(template, AllLabels, Index);

// Names that banks use. These questions need no code of their own: every question writes its labels into the picture and the widget.
public class WriterPrefabSimpleQuestion(Template template) : SimpleQuestion(template);

public class WriterPrefabSimpleQuestion2(Template template) : SimpleQuestion(template);

public class WriterPrefabLabelSimpleQuestion(Template template, int index, List<List<string>> AllLabels)
    : LabelTexSimpleQuestion(template, index, AllLabels);

/// <summary>The choices ("getTerminChoice") or a label in the text ("getTerminInLabel") are keys of texts.</summary>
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

/// <summary>Points side by side on a number line. One variable says how many, another one where they begin.</summary>
public class NumberLinePointSimpleQuestion(Template template, int index, int ShapeCount) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new((int)variables[ShapeCount], Variant: (int)variables[index]);
}
