namespace Vantoq.Questions;

// Template questions whose picture or widget shows as many things as were drawn. Variables are named by their numbers.

public class FruitCountSimpleQuestion(Template template, int countVarIndex) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new((int)variables[countVarIndex]);
}

/// <summary>Things in rows and columns.</summary>
public class ImageGridRepeaterSimpleQuestion(Template template, int rowNum, int columnNum) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new((int)variables[rowNum] * (int)variables[columnNum], Row: (int)variables[columnNum]);
}

/// <summary>Several sorts of things, each as often as a variable says.</summary>
public class NumberOfShapesSimpleQuestion(Template template, List<int>? countVarIndex) : SimpleQuestion(template)
{
    protected IReadOnlyList<int> Counts => [.. (countVarIndex ?? []).Select(index => (int)variables[index])];
    public override PictureChoice PictureChoice => new(Counts: Counts);
}

public class NumberOfShapesSimpleQuestion2(Template template, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex);

/// <summary>Several sorts of things. Only the first sorts are shown, as many as another variable says.</summary>
public class NumberShapesSimpleQuestion(Template template, List<int>? countVarIndex, int Number)
    : NumberOfShapesSimpleQuestion(template, countVarIndex)
{
    public override PictureChoice PictureChoice => new(Counts: [.. Counts.Take((int)variables[Number])]);
}

/// <summary>Several sorts of things; another variable picks the picture.</summary>
public class ShapeAddAndChangeSimpleQuestion(Template template, int Index, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex)
{
    public override PictureChoice PictureChoice => new(Variant: Convert.ToInt32(variables[Index]), Counts: Counts);
}

public class ShapeObjectIdentifierSimpleQuestion(Template template, int countVarIndex1, int countVarIndex2)
    : NumberOfShapesSimpleQuestion(template, [countVarIndex1, countVarIndex2]);

public class ShapeObjectIdentifierSimpleQuestion2(Template template, int countVarIndex1, int countVarIndex2)
    : ShapeObjectIdentifierSimpleQuestion(template, countVarIndex1, countVarIndex2);

public class NumberLineAndAdditionSimpleQuestion(Template template, int countVarIndex1, int countVarIndex2)
    : ShapeObjectIdentifierSimpleQuestion(template, countVarIndex1, countVarIndex2);

/// <summary>Coins: the first variables say how many there are of each kind.</summary>
public class CoinsTotalQuestion(Template template, int varCountToUse) : SimpleQuestion(template)
{
    public override PictureChoice PictureChoice => new(Counts: [.. variables.Take(varCountToUse).Select(Convert.ToInt32)]);
}

/// <summary>Things to be shared out. Their numbers are variables ("2") or labels ("l0").</summary>
public class DuplicateObjectSimpleQuestion(Template template, List<string>? VarIndexString) : SimpleQuestion(template)
{
    public DuplicateObjectSimpleQuestion(Template template, List<int>? countVarIndex)
        : this(template, countVarIndex?.ConvertAll(index => index.ToString(NumberText.Culture))) { }

    public override PictureChoice PictureChoice => new(Counts: [.. (VarIndexString ?? []).Select(CountOf)]);
}

public class DuplicateObjectSimpleQuestion2 : DuplicateObjectSimpleQuestion
{
    public DuplicateObjectSimpleQuestion2(Template template, List<string>? VarIndexString)
        : base(template, VarIndexString) { }

    public DuplicateObjectSimpleQuestion2(Template template, List<int>? countVarIndex)
        : base(template, countVarIndex) { }
}
