namespace Vantoq.Questions;

/// <summary>
/// What a bank says about a template question: a text with places to fill, how its variables are drawn, the formulas of its answers, and what it shows.
/// Kinds of questions add what is their own: <c>new ColorImgSimpleQuestion(template, countVarIndex: 2)</c>.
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
    /// <summary>Each instance draws its variables from one of these groups.</summary>
    public List<List<Limitation>> Groups { get; init; } = [];

    /// <summary>Whole part, numerator and denominator of each fraction, and the rules that tie them together.</summary>
    public List<List<Limitation>> Fractions { get; init; } = [];
    public List<Rules> Rules { get; init; } = [];
}
