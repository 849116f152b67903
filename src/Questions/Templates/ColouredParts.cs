namespace Vantoq.Questions;

/// <summary>
/// Asks which decimal the coloured parts of a shape represent. The parts have one colour or several colours. For each colour, a variable holds the
/// number of its parts. The answer choices can be written in words. With several colours, colorGroupNum selects the group of colours.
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
    static readonly string[][] colourPalettes =
    [
        ["#0779AC", "#F4AAC7", "#A6529A", "#E73A33"],
        ["#69727A", "#B89CCA", "#F4AAC7", "#F8D039"],
        ["#F8D039", "#EE7231", "#E73A33", "#0779AC"],
    ];

    public override PictureOptions PictureOptions =>
        isMoreThanOneColor
            ? new(
                CountPerKind: [.. limIndecies!.Select(index => (int)variables[index])],
                Colours: colourPalettes[colorGroupNum],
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

/// <summary>Shows a spinner with coloured sectors. For each colour, a variable holds the number of sectors.</summary>
public class Circular_sectorSimpleQuestion2(Template template, List<int>? countVarIndex)
    : NumberOfShapesSimpleQuestion(template, countVarIndex);

/// <summary>Shows a number line with letters above some of its marks. The picture reads their positions from the question's variables.</summary>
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
