namespace Vantoq.Questions;

/// <summary>
/// The definition of a template question in a bank: a text with placeholders, the ranges of its variables, the formulas of its answers, and its
/// picture. Some question classes need further parameters: <c>new ColorImgSimpleQuestion(template, countVarIndex: 2)</c>.
/// </summary>
/// <param name="firstAnswer">The formula of the right answer. The other answers are wrong ones, or the right answers for further boxes.</param>
/// <param name="imagesCount">1 or more shows the picture, 0 hides it, -1 also omits the labels, -2 shows it and changes the stored screen letter to "D".</param>
/// <param name="repeatImg">Whether the picture is repeated. The last label is the number of repetitions.</param>
/// <param name="qusPrefabNum">The number of the widget with the answer boxes; negative if there is none.</param>
/// <param name="stateLim">If this text contains "@", the pupil shades a picture.</param>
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
