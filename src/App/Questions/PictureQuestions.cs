namespace Vantoq.App;

// Template questions that choose their labels, or what their picture shows. Numbers of variables begin with 0.

/// <summary>A variable picks the list of labels.</summary>
public class LabelSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int index, List<List<string>> AllLabels, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        this.labels = AllLabels[(int)variables[index]];
        base.prepareUI(textQuestion);
    }
}

/// <summary>The same with formulas in its text.</summary>
public class LabelTexSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int index, List<List<string>> AllLabels, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : LabelSimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, index, AllLabels, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override string getQuestion() => AsFormula();
    public override string OriginalText() => OriginalFormula();
}

/// <summary>One variable picks the labels, one the picture.</summary>
public class ImageChangerLabelSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int IndexLabel, List<List<string>> AllLabels, int indexPic, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : LabelSimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, IndexLabel, AllLabels, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => new(Variant: (int)variables[indexPic]);
}

/// <summary>
/// Equal groups: a variable picks the picture of a group, and with it how many are in one; another says how many groups there are.
/// The labels write this as a sum and a product; the first one is right.
/// </summary>
public class ImageChangerLabelRepetSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int IndexPicLabel, List<List<string>> AllLabels, int index, bool useRowCount, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    int Groups => (int)variables[index];
    public override PictureChoice PictureChoice => new(Groups, useRowCount ? Groups == 4 ? 2 : 3 : null, (int)variables[IndexPicLabel]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        var each = int.Parse(doOperatorAndFillVarsSpical(AllLabels[(int)variables[IndexPicLabel]][0]), NumberText.Culture);
        this.labels = [returnString(each, Groups), returnString(each + 1, Groups), returnString(each, Groups + 1), returnString(each, Groups + 2)];
        base.prepareUI(textQuestion);
    }
    /// <summary>3+3 = 6, and below it 2 × 3 = 6.</summary>
    public static string returnString(int num, int count) => $"##{string.Join('+', Enumerable.Repeat(num, count))} = {count * num}\n{count} × {num} = {count * num}";
}

/// <summary>The picture shows as many things as a variable ("0") or a label ("l0") says, and so many in a row.</summary>
public class GridItemRepeaterSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, string index, string RowCount, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => new(ReturnNum(index), ReturnNum(RowCount) is > 0 and var row ? row : null);

    /// <summary>What names neither is 0.</summary>
    public int ReturnNum(string index)
    {
        var ofLabel = index.Contains('l', StringComparison.OrdinalIgnoreCase);
        if (!int.TryParse(index.Replace("l", "", StringComparison.OrdinalIgnoreCase), NumberText.Culture, out var number)) return 0;
        return ofLabel ? int.Parse(convertedlabels[number], NumberText.Culture) : (int)variables[number];
    }
}

/// <summary>The picture holds counters to colour, as many as a variable says.</summary>
public class ColorImgSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, int countVarIndex, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => new(countVarIndex < 0 ? 0 : (int)variables[countVarIndex]);
}
