namespace Vantoq.Questions;

// Template questions that choose their labels, or what their picture shows. Variables are named by their numbers, beginning with 0.

/// <summary>A variable picks the list of labels.</summary>
public class LabelSimpleQuestion(Template template, int index, List<List<string>> AllLabels) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        labels = AllLabels[(int)variables[index]];
        base.prepareUI(textQuestion);
    }
}

public class LabelSimpleQuestion2(Template template, int index, List<List<string>> AllLabels)
    : LabelSimpleQuestion(template, index, AllLabels);

public class LabelTexSimpleQuestion(Template template, int index, List<List<string>> AllLabels)
    : LabelSimpleQuestion(template, index, AllLabels);

/// <summary>One variable picks the labels, one the picture.</summary>
public class ImageChangerLabelSimpleQuestion(Template template, int IndexLabel, List<List<string>> AllLabels, int indexPic)
    : LabelSimpleQuestion(template, IndexLabel, AllLabels)
{
    public override PictureChoice PictureChoice => new(Variant: (int)variables[indexPic]);
}

public class ImageLabelListSimpleQuestion(Template template, int indexLabel, List<List<string>> AllLabels, int IndexPic)
    : ImageChangerLabelSimpleQuestion(template, indexLabel, AllLabels, IndexPic);

/// <summary>
/// Equal groups: a variable picks the picture of a group, and with it how many are in one; another says how many groups there are.
/// The labels write this as a sum and a product; the first one is right.
/// </summary>
public class ImageChangerLabelRepetSimpleQuestion(
    Template template,
    int IndexPicLabel,
    List<List<string>> AllLabels,
    int index,
    bool useRowCount
) : SimpleQuestion(template)
{
    int Count => (int)variables[index];
    int Variant => (int)variables[IndexPicLabel];
    int InARow => Count == 4 ? 2 : 3;
    public override PictureChoice PictureChoice => new(Count, useRowCount ? InARow : null, Variant);

    public override void prepareUI(SceneObject? textQuestion)
    {
        var each = int.Parse(doOperatorAndFillVarsSpical(AllLabels[Variant][0]), NumberText.Culture);
        labels = [returnString(each, Count), returnString(each + 1, Count), returnString(each, Count + 1), returnString(each, Count + 2)];
        base.prepareUI(textQuestion);
    }

    /// <summary>3+3 = 6, and below it 2 × 3 = 6.</summary>
    public static string returnString(int num, int count) =>
        $"##{string.Join('+', Enumerable.Repeat(num, count))} = {count * num}\n{count} × {num} = {count * num}";
}

public class ImageChangerLabelRepetSimpleQuestion2(
    Template template,
    int IndexPicLabel,
    List<List<string>> AllLabels,
    int index,
    bool useRowCount
) : ImageChangerLabelRepetSimpleQuestion(template, IndexPicLabel, AllLabels, index, useRowCount);

/// <summary>The picture shows as many things as a variable ("0") or a label ("l0") says, and so many in a row.</summary>
public class GridItemRepeaterSimpleQuestion(Template template, string index, string RowCount) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(CountOf(index), CountOf(RowCount) is > 0 and var row ? row : null);
}

public class GridItemRepeaterSimpleQuestion2(Template template, string index, string RowCount)
    : GridItemRepeaterSimpleQuestion(template, index, RowCount);

/// <summary>The picture holds counters to colour, as many as a variable says.</summary>
public class ColorImgSimpleQuestion(Template template, int countVarIndex) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(countVarIndex < 0 ? 0 : (int)variables[countVarIndex]);
}

/// <summary>Shows only as many parts of the picture as a variable says.</summary>
public class SimpleQuestionShowHiddenParts(Template template, int Index) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(Convert.ToInt32(variables[Index]));
}

// The picture shows groups of things: ones, tens and hundreds, or boxes of eggs. Each variable says how many there are in its group.

public class ForkQuestions(Template template, string newState = "") : SimpleQuestionNewState(template, newState)
{
    public override PictureChoice PictureChoice => new(Counts: variables.ConvertAll(count => (int)Math.Ceiling(count)));
}

public class FormQuestions(Template template, string newState = "") : ForkQuestions(template, newState);

public class FormQuestions2(Template template, string newState = "") : ForkQuestions(template, newState);

/// <summary>Two kitchen scales; variables say where their hands point.</summary>
public class weightChangeSimpleQuestion(Template template, int index1, int index2) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(Counts: [Convert.ToInt32(variables[index1]), Convert.ToInt32(variables[index2])]);
}
