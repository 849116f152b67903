namespace Vantoq.Questions;

/// <summary>
/// The definition of a template question in a bank: a text with placeholders, the ranges of its variables, the formulas of its answers, and its
/// picture. Some question classes need further parameters: <c>new ColorImgSimpleQuestion(template, countVarIndex: 2)</c>.
/// </summary>
public sealed record Template(
    string text,
    int variablesCount,
    int answersCount,
    List<Limitation>? variablesLimitations,
    string firstAnswer,
    string answer0,
    string answer1,
    string answer2,
    string answer3,
    string answer4,
    int imageNumber = 0,
    int imagesCount = 0,
    List<string>? labels = null,
    bool repeatImg = false,
    int qusPrefabsloc = 0,
    int qusPrefabNum = -1,
    string stateLim = "",
    string stateCountLim = ""
)
{
    /// <summary>Alternative groups of limitations for the variables. Each instance uses one group.</summary>
    public List<List<Limitation>> LimitationGroups { get; init; } = [];

    /// <summary>For each fraction, the limitations of its whole part, its numerator and its denominator.</summary>
    public List<List<Limitation>> FractionLimitations { get; init; } = [];

    /// <summary>Rules between the parts of fractions, such as "greater than".</summary>
    public List<Rules> Rules { get; init; } = [];
}
