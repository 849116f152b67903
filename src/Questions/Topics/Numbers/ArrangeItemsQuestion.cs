/*
 * Puts animals in a random row and asks about one of them in either of two ways, depending on the
 * constructor. DrawValues picks the animal, shuffles the row and looks up the animal's position.
 * Show then asks for that position by name, or names it and expects the animal there to be
 * circled.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Shows a row of animals. The pupil chooses the position of an animal ("third"), or circles the animal at a position.</summary>
public sealed class ArrangeItemsQuestion : TopicQuestion
{
    /// <summary>
    /// The values in x are indices into this array, so itemCount can be at most 7.
    /// </summary>
    static readonly string[] animals = ["cat", "duck", "rabbit", "cow", "horse", "bird", "sheep"];
    readonly string textKey;
    /// <summary>
    /// A value of -1 means that the pupil chooses a position name, and 0 or more that the pupil
    /// circles an animal.
    /// </summary>
    readonly int widgetNumber = -1,
        itemCount;
    readonly Limitation animalNumberLimitation;
    readonly List<string> positionKeys = [];
    int positionIndex,
        animalIndex;

    public ArrangeItemsQuestion(string qus_number, int pic_number, Limitation ItemsNumber, int NumOfItems, string spriteName) =>
        (textKey, animalNumberLimitation, itemCount) = (qus_number, ItemsNumber, NumOfItems);

    /// <summary>
    /// Creates a question in which the pupil circles an animal. TextOfnumber: text keys for the positions, if they have special names.
    /// </summary>
    public ArrangeItemsQuestion(
        string qus_number,
        int Prefabnumber,
        Limitation ItemsNumber,
        int NumOfItems,
        int ImageOrTextQus,
        List<string>? TextOfnumber
    ) =>
        (textKey, widgetNumber, animalNumberLimitation, itemCount, positionKeys) = (
            qus_number,
            Prefabnumber,
            ItemsNumber,
            NumOfItems,
            TextOfnumber ?? []
        );

    /// <summary>
    /// The limitation counts animals from 1. Its number must lie between 1 and itemCount, or the
    /// animal is missing from the row and positionIndex becomes -1. Example: 3 gives animalIndex 2,
    /// the rabbit, and x = [1, 2, 0] puts it at positionIndex 1.
    /// </summary>
    protected override void DrawValues()
    {
        (animalIndex, x) = ((int)animalNumberLimitation.getNo(null) - 1, DrawDistinctIntegers(itemCount, 0, itemCount - 1));
        positionIndex = x.IndexOf(animalIndex);
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.Number(ref positionIndex).Number(ref animalIndex).ScreenLetter().NumbersWithCount(x);

    protected override void Show()
    {
        List<string> animalNames = x.ConvertAll(animal => animals[(int)animal]);
        if (widgetNumber >= 0)
        {
            SetQuestionText(textKey, PositionName(positionIndex));
            ShowPicture(-1, new(OwnFigures: animalNames.ConvertAll(animal => (Figure)new IllustrationRowFigure([animal]))));
            SetBoxAnswers(widgetNumber, positionIndex);
            return;
        }
        SetQuestionText(textKey, $"<sprite name=\"things/{animals[animalIndex]}\">");
        ShowPicture(new IllustrationRowFigure(animalNames));
        // The first position has none before it, so it takes the one four places on, which keeps
        // the answers distinct. Wrong positions may lie beyond the end of the row.
        SetAnswers(
            PositionName(positionIndex),
            PositionName(positionIndex + 1),
            PositionName(positionIndex + 2),
            PositionName(positionIndex > 0 ? positionIndex - 1 : positionIndex + 3)
        );
    }

    /// <summary>
    /// Special names need a key for each position in the row. Without them, index 1 uses the key
    /// numbers_2.
    /// </summary>
    FormattedText PositionName(int index) => Translate(positionKeys.Count > 0 ? positionKeys[index] : $"numbers_{index + 1}");
}
