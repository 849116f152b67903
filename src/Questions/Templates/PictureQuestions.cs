namespace Vantoq.Questions;

// Template questions whose variables select the labels or the picture's content. Parameters such as "index" are indices of these variables.

/// <summary>A question with several lists of labels. The variable at "index" selects the list.</summary>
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

/// <summary>A question with several lists of labels and several pictures. One variable selects the labels, another one the picture.</summary>
public class ImageChangerLabelSimpleQuestion(Template template, int IndexLabel, List<List<string>> AllLabels, int indexPic)
    : LabelSimpleQuestion(template, IndexLabel, AllLabels)
{
    public override PictureOptions PictureOptions => new(PictureIndex: (int)variables[indexPic]);
}

public class ImageLabelListSimpleQuestion(Template template, int indexLabel, List<List<string>> AllLabels, int IndexPic)
    : ImageChangerLabelSimpleQuestion(template, indexLabel, AllLabels, IndexPic);

/// <summary>
/// Shows equal groups of things. One variable selects the picture of a group, and thereby the group's size. Another variable holds the number of
/// groups. The four labels are the equations to choose from, each as a sum and as a product. The first label is the right one.
/// </summary>
public class ImageChangerLabelRepetSimpleQuestion(
    Template template,
    int IndexPicLabel,
    List<List<string>> AllLabels,
    int index,
    bool useRowCount
) : SimpleQuestion(template)
{
    int GroupCount => (int)variables[index];
    int PictureIndex => (int)variables[IndexPicLabel];
    int GroupsPerRow => GroupCount == 4 ? 2 : 3;
    public override PictureOptions PictureOptions => new(GroupCount, useRowCount ? GroupsPerRow : null, PictureIndex);

    public override void prepareUI(SceneObject? textQuestion)
    {
        var groupSize = int.Parse(doOperatorAndFillVarsSpical(AllLabels[PictureIndex][0]), NumberText.Culture);
        labels =
        [
            returnString(groupSize, GroupCount),
            returnString(groupSize + 1, GroupCount),
            returnString(groupSize, GroupCount + 1),
            returnString(groupSize, GroupCount + 2),
        ];
        base.prepareUI(textQuestion);
    }

    /// <summary>Returns a sum of equal numbers and, on a second line, the same as a product: "3+3 = 6" and "2 × 3 = 6".</summary>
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

/// <summary>
/// Shows things in rows. "index" and "RowCount" tell where the number of things and the length of a row come from: "0" is the first variable, "l0"
/// the first label.
/// </summary>
public class GridItemRepeaterSimpleQuestion(Template template, string index, string RowCount) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new(CountOf(index), CountOf(RowCount) is > 0 and var rowLength ? rowLength : null);
}

public class GridItemRepeaterSimpleQuestion2(Template template, string index, string RowCount)
    : GridItemRepeaterSimpleQuestion(template, index, RowCount);

/// <summary>Shows two groups of counters that the pupil can colour. A variable holds the number of counters in each group.</summary>
public class ColorImgSimpleQuestion(Template template, int countVarIndex) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new(countVarIndex < 0 ? 0 : (int)variables[countVarIndex]);
}

/// <summary>Shows a shape of which some parts are shaded. A variable holds the number of shaded parts.</summary>
public class SimpleQuestionShowHiddenParts(Template template, int Index) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new(Convert.ToInt32(variables[Index]));
}

// Questions with groups of things, such as ones, tens and hundreds, or baskets of apples. The variables hold the numbers that the picture shows.

public class ForkQuestions(Template template, string newState = "") : SimpleQuestionNewState(template, newState)
{
    public override PictureOptions PictureOptions => new(CountPerKind: variables.ConvertAll(count => (int)Math.Ceiling(count)));
}

public class FormQuestions(Template template, string newState = "") : ForkQuestions(template, newState);

public class FormQuestions2(Template template, string newState = "") : ForkQuestions(template, newState);

/// <summary>
/// Shows two kitchen scales. Two variables hold the marks at which the scales' hands point: on a scale with the marks 0, 100, 200 …, 2 means 200.
/// </summary>
public class weightChangeSimpleQuestion(Template template, int index1, int index2) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions =>
        new(CountPerKind: [Convert.ToInt32(variables[index1]), Convert.ToInt32(variables[index2])]);
}
