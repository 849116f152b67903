namespace Vantoq.Questions;

/// <summary>
/// Some equal parts of a shape are coloured: which decimal are they? One colour covers as many parts as a variable says, or each of several colours,
/// whose names are written like labels. The numbers to choose from can be written in words.
/// </summary>
public class ShapesColoredPartsDecimalCount(
    Template template,
    string color,
    int partsToColorLimIndex,
    bool isAnswerInWords,
    bool isMoreThanOneColor,
    List<int>? limIndecies = null,
    List<string>? titles = null,
    int colorGroupNum = 0
) : SimpleQuestion(template)
{
    static readonly string[][] palettes =
    [
        ["#0779AC", "#F4AAC7", "#A6529A", "#E73A33"],
        ["#69727A", "#B89CCA", "#F4AAC7", "#F8D039"],
        ["#F8D039", "#EE7231", "#E73A33", "#0779AC"],
    ];

    public override PictureChoice PictureChoice =>
        isMoreThanOneColor
            ? new(
                Counts: [.. limIndecies!.Select(index => (int)variables[index])],
                Colours: palettes[colorGroupNum],
                Names: titles?.ConvertAll(doOperatorAndFillVarsSpical)
            )
            : new((int)variables[partsToColorLimIndex], Colours: ["#" + color.TrimStart('#')]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        if (isAnswerInWords)
            WriteAnswersInWords();
    }
}

/// <summary>A spinner: each variable says how many sectors have its colour.</summary>
public class Circular_sectorSimpleQuestion2(Template template, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex);

/// <summary>A number line with letters above some of its marks. Its picture finds them among the variables.</summary>
public class ProbabilityUsingNumberLineTexSimpleQuestion : TexSimpleQuestion
{
    public ProbabilityUsingNumberLineTexSimpleQuestion(
        Template template,
        List<int> startAndEndIndecies,
        List<int> lettersIndecies,
        List<string> letters
    )
        : base(template) { }
}
