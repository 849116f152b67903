namespace Vantoq.Questions;

// Template questions whose picture shows a random number of things. A parameter such as countVarIndex is the index of a variable that holds this
// number.

public class FruitCountSimpleQuestion(Template template, int countVarIndex) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new((int)variables[countVarIndex]);
}

/// <summary>Shows things in rows and columns. The parameters are the indices of the variables that hold the two numbers.</summary>
public class ImageGridRepeaterSimpleQuestion(Template template, int rowNum, int columnNum) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions =>
        new((int)variables[rowNum] * (int)variables[columnNum], RowLength: (int)variables[columnNum]);
}

/// <summary>Shows several kinds of things. For each kind, a variable holds the number of things.</summary>
public class NumberOfShapesSimpleQuestion(Template template, List<int>? countVarIndex) : SimpleQuestion(template)
{
    protected IReadOnlyList<int> Counts => [.. (countVarIndex ?? []).Select(index => (int)variables[index])];
    public override PictureOptions PictureOptions => new(CountPerKind: Counts);
}

public class NumberOfShapesSimpleQuestion2(Template template, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex);

/// <summary>
/// Shows several kinds of things, but only the first ones of these kinds. The variable with the index "Number" holds how many kinds are shown.
/// </summary>
public class NumberShapesSimpleQuestion(Template template, List<int>? countVarIndex, int Number)
    : NumberOfShapesSimpleQuestion(template, countVarIndex)
{
    public override PictureOptions PictureOptions => new(CountPerKind: [.. Counts.Take((int)variables[Number])]);
}

/// <summary>Shows several kinds of things in one of several pictures. The variable with the index "Index" selects the picture.</summary>
public class ShapeAddAndChangeSimpleQuestion(Template template, int Index, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex)
{
    public override PictureOptions PictureOptions => new(PictureIndex: Convert.ToInt32(variables[Index]), CountPerKind: Counts);
}

public class ShapeObjectIdentifierSimpleQuestion(Template template, int countVarIndex1, int countVarIndex2)
    : NumberOfShapesSimpleQuestion(template, [countVarIndex1, countVarIndex2]);

public class ShapeObjectIdentifierSimpleQuestion2(Template template, int countVarIndex1, int countVarIndex2)
    : ShapeObjectIdentifierSimpleQuestion(template, countVarIndex1, countVarIndex2);

public class NumberLineAndAdditionSimpleQuestion(Template template, int countVarIndex1, int countVarIndex2)
    : ShapeObjectIdentifierSimpleQuestion(template, countVarIndex1, countVarIndex2);

/// <summary>Shows coins. The first variables hold the number of coins of each kind.</summary>
public class CoinsTotalQuestion(Template template, int varCountToUse) : SimpleQuestion(template)
{
    public override PictureOptions PictureOptions => new(CountPerKind: [.. variables.Take(varCountToUse).Select(Convert.ToInt32)]);
}

/// <summary>
/// Shows things to share equally, or equal groups of things. VarIndexString tells where each number of things or groups comes from: "2" is the
/// variable with index 2, "l0" the first label.
/// </summary>
public class DuplicateObjectSimpleQuestion(Template template, List<string>? VarIndexString) : SimpleQuestion(template)
{
    public DuplicateObjectSimpleQuestion(Template template, List<int>? countVarIndex)
        : this(template, countVarIndex?.ConvertAll(index => index.ToString(NumberText.Culture))) { }

    public override PictureOptions PictureOptions => new(CountPerKind: [.. (VarIndexString ?? []).Select(CountOf)]);
}

public class DuplicateObjectSimpleQuestion2 : DuplicateObjectSimpleQuestion
{
    public DuplicateObjectSimpleQuestion2(Template template, List<string>? VarIndexString)
        : base(template, VarIndexString) { }

    public DuplicateObjectSimpleQuestion2(Template template, List<int>? countVarIndex)
        : base(template, countVarIndex) { }
}
