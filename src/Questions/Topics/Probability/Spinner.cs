/*
 * Draws a spinner and an event, counts the sectors that belong to the event, and turns the count
 * into a fraction of eight. The colours and their sector counts are parallel lists: together they
 * give the sectors in order, and the numbers run on from firstNumber. Show passes these lists to
 * the figure and walks through them in the same order to count, so picture and answer agree.
 * IsAsked decides for each sector whether it belongs to the event.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for a probability on a spinner with eight numbered sectors in four colours: of a colour (colorORnumber 1), of an odd, even, greater or
/// smaller number (2), or of a colour with an odd or even number (3). The pupil chooses the fraction, or types it (answer_type 3).
/// </summary>
public sealed class Circular_sector(
    string qus_number,
    int img_number,
    Limitation xlmit,
    int number_of_parts,
    int first_object,
    int number_objects,
    List<string> label,
    int answer_type,
    int colorORnumber,
    int Even_oddORnum
) : TopicQuestion
{
    /// <summary>
    /// The values 1 for parity and comparison also end up in the key of the question's text, so
    /// they must match the texts.
    /// </summary>
    const int SectorCount = 8,
        ColourCount = 4,
        EvenParity = 1,
        GreaterComparison = 1;
    int firstNumber;
    List<int> colours = [],
        sectorCounts = [],
        askedValues = [];
    (int Colour, int Number, int Parity, int Comparison) AskedEvent => (askedValues[0], askedValues[1], askedValues[2], askedValues[3]);

    protected override void DrawValues()
    {
        firstNumber = DrawInteger(1, 6);
        sectorCounts = DrawUntil(() => DrawMany(ColourCount, () => xlmit.getNo(null)), sizes => sizes.Sum() == SectorCount)
            .ConvertAll(size => (int)size);
        colours = DrawDistinctIntegers(ColourCount, 0, label.Count - 1).ConvertAll(colour => (int)colour);
        // All four values are drawn, whichever the question uses, in the order in which AskedEvent
        // reads them. The colour may be missing from the spinner, and the number may lie outside
        // it: sectors 3 to 10 go with a number from 2 to 12, so a count of 0 or 8 is possible.
        askedValues =
        [
            DrawInteger(0, label.Count - 1),
            DrawInteger(firstNumber - 1, firstNumber + 9),
            DrawInteger(1, 2),
            DrawInteger(1, 2),
        ];
    }

    protected override void StoreValues(StoredValues stored) =>
        stored
            .ScreenLetter()
            .Number(ref firstNumber)
            .ComputedValue(firstNumber)
            .ComputedValue(SectorCount)
            .Numbers(colours, ColourCount)
            .NumbersWithCount(sectorCounts)
            .NumbersWithCount(askedValues);

    protected override void Show()
    {
        x = [firstNumber, .. colours, .. sectorCounts];
        SetQuestionText(
            colorORnumber == 1 ? qus_number : $"{qus_number}_{(Even_oddORnum == 1 ? AskedEvent.Parity : AskedEvent.Comparison)}",
            Translate(label[AskedEvent.Colour]),
            AskedEvent.Number
        );
        ShowPicture(
            new SpinnerFigure(
                sectorCounts,
                colours.ConvertAll(colour => label[colour].TrimEnd('1', '2')),
                [.. Enumerable.Range(firstNumber, SectorCount)]
            )
        );

        // Colours 4, 0, 2, 5 with sizes 3, 1, 2, 2 expand to 4, 4, 4, 0, 2, 2, 5, 5. If
        // firstNumber is 3, colour 4 has the numbers 3, 4 and 5, so "colour 4 and even" gives a
        // count of 1.
        var count = sectorCounts
            .SelectMany((size, colourIndex) => Enumerable.Repeat(colours[colourIndex], size))
            .Where((colour, sector) => IsAsked(colour, firstNumber + sector))
            .Count();
        // A certain event stays 8/8 instead of being reduced to 1/1.
        var (numerator, denominator) = count == SectorCount ? (SectorCount, SectorCount) : ReduceFraction(count, SectorCount);
        if (answer_type == 3)
        {
            SetBoxAnswers(img_number, numerator, denominator);
            AlsoAcceptIf($"@b0@/@b1@={numerator}/{denominator}");
        }
        else if (count == 0)
            SetAnswers(0, 1, FractionTex(1, 2), FractionTex(1, 3));
        else
            SetFractionAnswers(numerator, denominator);
    }

    /// <summary>
    /// Each half of the condition is switched off by the question type that doesn't ask for it;
    /// type 3 needs both. The parity test compares two truth values, so it holds for an even number
    /// when even is asked and for an odd one when odd is asked.
    /// </summary>
    bool IsAsked(int colour, int number) =>
        (colorORnumber == 2 || colour == AskedEvent.Colour)
        && (colorORnumber == 1 || (Even_oddORnum == 1 ? number % 2 == 0 == (AskedEvent.Parity == EvenParity) : MatchesComparison(number)));

    bool MatchesComparison(int number) =>
        AskedEvent.Comparison == GreaterComparison ? number > AskedEvent.Number : number < AskedEvent.Number;
}
