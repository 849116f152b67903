/*
 * Holds two matching sets of enlargement questions, keyed by question number and way of answering.
 * Questions 6267 to 6274 ask for the scale factor, and 6275 to 6282 ask whether the image grows or
 * shrinks, using the same pictures 3022 to 3029 in the same order. Swapping a picture therefore
 * means checking both questions that use it: 6267 and 6275 share 3022, for instance, and both
 * treat it as a reduction. The MainTarsk constructor passes the table to Bank, and a question is
 * built only when its lambda runs.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// The first label carries the smaller length throughout, so direction comes from the picture
    /// and the answer is fixed to match it. Two lengths are made by multiplying both parts of the
    /// factor by x2: in 6267, 3, 7 and 4 give labels 12 and 28 and the factor 3/7. A prime and a
    /// smaller number share no divisor, so that fraction is already in lowest terms. In 6274 the
    /// lengths are consecutive, such as 4 and 5, which also cannot be reduced. Questions 6271 and
    /// 6273 both show 6 and 18 for x0 = 6 and x1 = 3, but answer 1/3 and 3.
    /// </summary>
    static readonly Section Grade7TransformationsAndSimilarity = new()
    {
        // Enlargement
        [6267, ChooseFormula] = () => Simple("q6267", [L(2, 5), Prime(5, 10), L(2, 7), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x0@}{@x4@}", "##\\frac{@x3@}{@x1@}"],
            picture: 3022, labels: ["##@x3@", "##@x4@"]),
        [6268, ChooseFormula] = () => Simple("q6268", [Prime(5, 10), L(2, 5), L(2, 7), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x0@}{@x4@}", "##\\frac{@x3@}{@x1@}"],
            picture: 3023, labels: ["##@x4@", "##@x3@"]),
        [6269, ChooseFormula] = () => Simple("q6269", [Prime(5, 10), L(2, 5), L(2, 7), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x0@}{@x4@}", "##\\frac{@x3@}{@x1@}"],
            picture: 3024, labels: ["##@x4@", "##@x3@"]),
        [6270, ChooseFormula] = () => Simple("q6270", [L(2, 5), Prime(5, 10), L(2, 7), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x0@}{@x4@}", "##\\frac{@x3@}{@x1@}"],
            picture: 3025, labels: ["##@x3@", "##@x4@"]),
        [6271, ChooseFormula] = () => Simple("q6271", [L(3, 10), L(2, 6), Is("@x0@*@x1@")],
            correct: "##\\frac{1}{@x1@}", wrong: ["##@x1@", "##\\frac{1}{@x2@}", "##1"], picture: 3026, labels: ["##@x0@", "##@x2@"]),
        [6272, ChooseFormula] = () => Simple("q6272", [Prime(5, 10), L(2, 5), L(2, 7), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x0@}{@x4@}", "##\\frac{@x3@}{@x1@}"],
            picture: 3027, labels: ["##@x4@", "##@x3@"]),
        [6273, ChooseFormula] = () => Simple("q6273", [L(3, 10), L(2, 6), Is("@x0@*@x1@")],
            correct: "##@x1@", wrong: ["##\\frac{1}{@x1@}", "##\\frac{1}{@x2@}", "##1"], picture: 3028, labels: ["##@x0@", "##@x2@"]),
        [6274, ChooseFormula] = () => Simple("q6274", [L(2, 7), Is("@x0@+1"), Is("@x0@*@x1@")],
            correct: "##\\frac{@x0@}{@x1@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{1}{@x2@}", "##1"],
            picture: 3029, labels: ["##@x0@", "##@x1@"]),
        [6275, Either] = () => Simple("q6275", [L(5, 10), L(11, 20)], correct: Word("decreaseImage"), wrong: [Word("increaseImage")],
            picture: 3022, labels: ["##@x0@", "##@x1@"]),
        [6276, Either] = () => Simple("q6276", [L(5, 10), L(11, 20)], correct: Word("increaseImage"), wrong: [Word("decreaseImage")],
            picture: 3023, labels: ["##@x0@", "##@x1@"]),
        [6277, Either] = () => Simple("q6277", [L(4, 7), L(7, 10)], correct: Word("increaseImage"), wrong: [Word("decreaseImage")],
            picture: 3024, labels: ["##@x0@", "##@x1@"]),
        [6278, Either] = () => Simple("q6278", [L(5, 10), L(11, 20)], correct: Word("decreaseImage"), wrong: [Word("increaseImage")],
            picture: 3025, labels: ["##@x0@", "##@x1@"]),
        [6279, Either] = () => Simple("q6279", [L(5, 10), L(11, 20)], correct: Word("decreaseImage"), wrong: [Word("increaseImage")],
            picture: 3026, labels: ["##@x0@", "##@x1@"]),
        [6280, Either] = () => Simple("q6280", [L(5, 10), L(11, 20)], correct: Word("increaseImage"), wrong: [Word("decreaseImage")],
            picture: 3027, labels: ["##@x0@", "##@x1@"]),
        [6281, Either] = () => Simple("q6281", [L(5, 10), L(11, 20)], correct: Word("increaseImage"), wrong: [Word("decreaseImage")],
            picture: 3028, labels: ["##@x0@", "##@x1@"]),
        [6282, Either] = () => Simple("q6282", [L(2, 10), Is("@x0@+1")], correct: Word("decreaseImage"), wrong: [Word("increaseImage")],
            picture: 3029, labels: ["##@x0@", "##@x1@"]),
    };
}
