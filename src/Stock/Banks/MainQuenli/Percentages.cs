/*
 * Offers one percentage question, id 3967, as eight variants that share a text key but each bring
 * their own picture.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// Picture key, hex string and last number change together from variant to variant, as in
    /// qImg_1782 with 0779AC and 12.
    /// </summary>
    static readonly Section Percentages = new()
    {
        [3967, Choose] = () => Variants(new ShapesColoredPartsPercentage("qImg_1782", "q3967", "%", "0779AC", 12),
            new ShapesColoredPartsPercentage("qImg_1783", "q3967", "%", "F4AAC7", 10), new ShapesColoredPartsPercentage("qImg_1784", "q3967", "%", "A6529A",
            5), new ShapesColoredPartsPercentage("qImg_1785", "q3967", "%", "B89CCA", 4), new ShapesColoredPartsPercentage("qImg_1786", "q3967", "%",
            "69727A", 25), new ShapesColoredPartsPercentage("qImg_1787", "q3967", "%", "F8D039", 12), new ShapesColoredPartsPercentage("qImg_1788", "q3967",
            "%", "E73A33", 4), new ShapesColoredPartsPercentage("qImg_1789", "q3967", "%", "EE7231", 10)),
    };
}
