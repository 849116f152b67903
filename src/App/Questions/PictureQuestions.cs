/*
 * Builds template questions whose drawn variables decide the labels, the picture or both. Some
 * classes put a list of labels in place in prepareUI before calling the base method; others
 * override PictureChoice, which is worked out from the current variables at each reading. Both
 * need the variables first, as DrawnQuestion.Of sees to by calling getLimitations or setValues
 * ahead of prepareUI. Where SimpleQuestion and SimpleQuestion2 need the same behaviour, the longer
 * parts are shared through EqualGroups and the static methods of GridItemRepeaterSimpleQuestion.
 */
namespace Vantoq.App;

// Template questions that choose their labels, or what their picture shows. Numbers of variables begin with 0.

/// <summary>A variable picks the list of labels.</summary>
public class LabelSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int index, List<List<string>> AllLabels, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// The value of the variable is a place in AllLabels, counted from 0: a 2 picks the third list.
    /// The limitations must keep it below the number of lists, or the lookup throws.
    /// </summary>
    public override void prepareUI(SceneObject? textQuestion)
    {
        // This has to come before the base call, so that the base method works with the picked
        // list and not with the one given at construction.
        this.labels = AllLabels[(int)variables[index]];
        base.prepareUI(textQuestion);
    }
}

/// <summary>The same with groups of limitations.</summary>
public class LabelSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int index, List<List<string>> AllLabels, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// Repeats the method of LabelSimpleQuestion, because this class descends from SimpleQuestion2
    /// and can't inherit it. A change to one belongs in the other, too.
    /// </summary>
    public override void prepareUI(SceneObject? textQuestion)
    {
        // The cast drops decimals, so 1.9 would pick the second list, as 1 does.
        this.labels = AllLabels[(int)variables[index]];
        base.prepareUI(textQuestion);
    }
}

/// <summary>Labels with formulas in the text.</summary>
public class LabelTexSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int index, List<List<string>> AllLabels, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : LabelSimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, index, AllLabels, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// Only this flag differs from the parent class; prepareUI still picks the labels there.
    /// </summary>
    public override bool IsFormulaText => true;
}

/// <summary>One variable picks the labels, one the picture.</summary>
public class ImageChangerLabelSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int IndexLabel, List<List<string>> AllLabels, int indexPic, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : LabelSimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, IndexLabel, AllLabels, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// Given by name, since the first place of PictureChoice is a count and this picture sets none.
    /// Labels and picture vary independently unless both indexes name the same variable or the
    /// limitations tie the two.
    /// </summary>
    public override PictureChoice PictureChoice => new(Variant: (int)variables[indexPic]);
}

/// <summary>The same under the name that some questions use.</summary>
public class ImageLabelListSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int indexLabel, List<List<string>> AllLabels, int IndexPic, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : ImageChangerLabelSimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, indexLabel, AllLabels, IndexPic, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim);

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
    /// <summary>
    /// Made anew at each reading, which costs little: it holds the question and two numbers of
    /// variables. The values are looked up through the question, so they follow a new draw without
    /// any resetting.
    /// </summary>
    EqualGroups Groups => new(this, IndexPicLabel, index);
    public override PictureChoice PictureChoice => Groups.Picture(useRowCount);

    public override void prepareUI(SceneObject? textQuestion)
    {
        // Groups.Labels needs the variables, which are drawn by now, and the base method needs the
        // finished labels, so this stands between the two. Labels given to the constructor are
        // overwritten.
        this.labels = Groups.Labels(AllLabels);
        base.prepareUI(textQuestion);
    }
    /// <summary>3+3 = 6, and below it 2 × 3 = 6.</summary>
    public static string returnString(int num, int count) => $"##{string.Join('+', Enumerable.Repeat(num, count))} = {count * num}\n{count} × {num} = {count * num}";
}

/// <summary>The same with groups of limitations.</summary>
public class ImageChangerLabelRepetSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    int IndexPicLabel, List<List<string>> AllLabels, int index, bool useRowCount, List<string>? labels = null, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// EqualGroups takes a SimpleQuestion, which a SimpleQuestion2 is as well, so both classes
    /// count and label their groups in the same way.
    /// </summary>
    EqualGroups Groups => new(this, IndexPicLabel, index);
    public override PictureChoice PictureChoice => Groups.Picture(useRowCount);

    public override void prepareUI(SceneObject? textQuestion)
    {
        // Set ahead of the base call for the same reason as in
        // ImageChangerLabelRepetSimpleQuestion.
        this.labels = Groups.Labels(AllLabels);
        base.prepareUI(textQuestion);
    }
}

/// <summary>
/// The rules that both classes of equal groups share. The picture variable does two things: it is
/// the variant of the picture and the place of the list in AllLabels that tells how many things one
/// group holds. The lists must therefore stand in the order of the variants, or the labels would
/// count something other than the picture shows.
/// </summary>
readonly record struct EqualGroups(SimpleQuestion Question, int PictureVariable, int CountVariable)
{
    int Count => (int)Question.variables[CountVariable];
    int Variant => (int)Question.variables[PictureVariable];

    /// <summary>
    /// With ownRows, four groups stand two to a row, as 2 and 2 instead of 3 and 1. Other numbers
    /// get three to a row, so 5 groups make 3 and 2. Without ownRows the row length stays null.
    /// </summary>
    public PictureChoice Picture(bool ownRows) => new(Count, ownRows ? Count == 4 ? 2 : 3 : null, Variant);
    public List<string> Labels(List<List<string>> all)
    {
        // Of the picked list only the first entry is read. It can hold placeholders for variables,
        // which are filled in before parsing; the result must be a whole number, or int.Parse
        // throws.
        var each = int.Parse(Question.doOperatorAndFillVarsSpical(all[Variant][0]), NumberText.Culture);
        // The right label must stay first. With 3 in each of 2 groups it says 3+3 = 6; the wrong
        // ones have one more in each group, 4+4 = 8, one group more, 3+3+3 = 9, and two groups
        // more, 3+3+3+3 = 12. Totals can coincide, as 12 does twice for 3 groups of 3, but the
        // sums are still written differently.
        return [Label(each, Count), Label(each + 1, Count), Label(each, Count + 1), Label(each, Count + 2)];
    }
    static string Label(int each, int count) => ImageChangerLabelRepetSimpleQuestion.returnString(each, count);
}

/// <summary>The picture shows as many things as a variable ("0") or a label ("l0") says, and so many in a row.</summary>
public class GridItemRepeaterSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, string index, string RowCount, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => Repeated(this, index, RowCount);

    /// <summary>
    /// Static, so that the class built on SimpleQuestion2 can use it, too. A row length of 0 or
    /// less becomes null, which also covers a rowCount that names nothing; the count itself is
    /// passed on as it is, even when 0.
    /// </summary>
    public static PictureChoice Repeated(SimpleQuestion question, string index, string rowCount)
        => new(ReturnNum(question, index), ReturnNum(question, rowCount) is > 0 and var row ? row : null);
    /// <summary>What names neither is 0.</summary>
    public static int ReturnNum(SimpleQuestion question, string index)
    {
        // An "l" in either case marks a label: "l0" and "L0" read the first label, "0" the first
        // variable.
        var ofLabel = index.Contains('l', StringComparison.OrdinalIgnoreCase);
        if (!int.TryParse(index.Replace("l", "", StringComparison.OrdinalIgnoreCase), NumberText.Culture, out var number)) return 0;
        // A label is read from convertedlabels, so it must be filled in by then and hold nothing
        // but a whole number, or parsing throws. A variable only needs to be drawn, and loses its
        // decimals. A number beyond the end of either list throws.
        return ofLabel ? int.Parse(question.convertedlabels[number], NumberText.Culture) : (int)question.variables[number];
    }
}

/// <summary>The same with groups of limitations.</summary>
public class GridItemRepeaterSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, string index, string RowCount, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => GridItemRepeaterSimpleQuestion.Repeated(this, index, RowCount);
}

/// <summary>The picture holds counters to colour, as many as a variable says.</summary>
public class ColorImgSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, int countVarIndex, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// A negative index stands for no variable and gives a count of 0, where a lookup would throw.
    /// </summary>
    public override PictureChoice PictureChoice => new(countVarIndex < 0 ? 0 : (int)variables[countVarIndex]);
}
