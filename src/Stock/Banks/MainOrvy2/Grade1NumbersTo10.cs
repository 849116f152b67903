using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Grade1NumbersTo10 = new()
    {
        // Counting to 10
        [4772, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q4772", [L(1, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2258), countVarIndex: 0),
        [4773, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q4773", [L(1, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2259), countVarIndex: 0),
        [4774, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q4774", [L(1, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2260), countVarIndex: 0),
        [4781, Choose] = () => new FruitCountSimpleQuestion(Template("q4781", [L(2, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2287), countVarIndex: 0),
        [4791, Choose] = () => new FruitCountSimpleQuestion(Template("q4791", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2264, boxes: 3), countVarIndex: 0),
        [4792, Choose] = () => new FruitCountSimpleQuestion(Template("q4792", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2265, boxes: 3), countVarIndex: 0),
        [4793, Choose] = () => new FruitCountSimpleQuestion(Template("q4793", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2266, boxes: 3), countVarIndex: 0),
        [4794, Choose] = () => new FruitCountSimpleQuestion(Template("q4794", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2267, boxes: 3), countVarIndex: 0),
        [4795, Choose] = () => new FruitCountSimpleQuestion(Template("q4795", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2268, boxes: 3), countVarIndex: 0),
        [4796, Choose] = () => new FruitCountSimpleQuestion(Template("q4796", [L(6, 9)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2269, boxes: 3), countVarIndex: 0),
        [4797, Choose] = () => new FruitCountSimpleQuestion(Template("q4797", [L(6, 9)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@-1#"],
            picture: 2270), countVarIndex: 0),
        [4798, Choose] = () => new FruitCountSimpleQuestion(Template("q4798", [L(6, 9)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@-1#"],
            picture: 2271), countVarIndex: 0),
        [4799, Shade] = () => ShadedPart("q4799", [L(106), L(9, 11), L(6, 9)], correct: "#@x2@#"),
        [4821, Choose, Write] = () => Variants(
            Simple("q4821_1", [L(9)], correct: "#@x0@#", wrong: ["##4", "##5", "##8"], picture: 2275),
            Simple("q4821_2", [L(10)], correct: "#@x0@#", wrong: ["##4", "##5", "##9"], picture: 2276)),
        [4822, Choose] = () => new FruitCountSimpleQuestion(Template("q4822", [L(9, 11)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2277, boxes: 3), countVarIndex: 0),
        [4823, Choose] = () => new FruitCountSimpleQuestion(Template("q4823", [L(9, 11)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2278, boxes: 3), countVarIndex: 0),
        [4824, Choose] = () => new FruitCountSimpleQuestion(Template("q4824", [L(9, 11)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2279, boxes: 3), countVarIndex: 0),
        [4825, Choose] = () => new FruitCountSimpleQuestion(Template("q4825", [L(9, 11)], "#@x0@#", ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"],
            picture: 2280, boxes: 3), countVarIndex: 0),
        [4826, Choose] = () => new FruitCountSimpleQuestion(Template("q4826", [L(9, 11)], "##@x0@", ["#@x0@+1#", "#@x0@-2#", "#@x0@-1#"],
            picture: 2281), countVarIndex: 0),
        [4827, Choose] = () => new FruitCountSimpleQuestion(Template("q4827", [L(9, 11)], "##@x0@", ["#@x0@+1#", "#@x0@-2#", "#@x0@-1#"],
            picture: 2282), countVarIndex: 0),
        [4834, Shade] = () => Variants(
            ShadedPart("q4834_1", [L(106), L(10, 13), L(9, 11)], correct: "#@x2@#"),
            ShadedPart("q4834_2", [L(106), L(10, 13), L(9, 11)], correct: "#@x2@#")),
        [4836, Choose] = () => new FruitCountSimpleQuestion(Template("q4836", [L(1, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2288), countVarIndex: 0),
        [5055, Circle] = () => new FruitCountSimpleQuestion(Template("q5055", [L(0, 8)], "##@x0@", [],
            labels: [.. Words("numbers", "1_1 2_1 3_1 4_1 5_1 6_1 7_1 8_1 9_1 10_1"), "##@l@x0@@"], widget: 823), countVarIndex: 0),
        [5056, Circle] = () => new FruitCountSimpleQuestion(Template("q5056", [L(0, 8)], "##@x0@", [],
            labels: [.. Words("numbers", "1_1 2_1 3_1 4_1 5_1 6_1 7_1 8_1 9_1 10_1"), "##@l@x0@@"], widget: 824), countVarIndex: 0),
        [5246, Choose] = () => new FruitCountSimpleQuestion(Template("q5246", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2222), countVarIndex: 0),
        [5247, Choose] = () => new FruitCountSimpleQuestion(Template("q5247", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2258), countVarIndex: 0),
        [5248, Choose] = () => new FruitCountSimpleQuestion(Template("q5248", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2259), countVarIndex: 0),
        [5249, Choose] = () => new FruitCountSimpleQuestion(Template("q5249", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2260), countVarIndex: 0),
        [5250, Choose] = () => new FruitCountSimpleQuestion(Template("q5250", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2288), countVarIndex: 0),
        [5251, Choose] = () => new FruitCountSimpleQuestion(Template("q5251", [L(0)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2287), countVarIndex: 0),
        [5256, Shade] = () =>
        {
            // Holds what the three variants of 5256 have in common, so they differ only in picture
            // and word keys. The list order matters: the picture number is x0, the whole is x1 and
            // the part is x2, which is also the answer. The whole starts at 5 and the part's range
            // ends at 5, so the part can't exceed the whole. Counted takes its words in the order
            // two, few, one, and the same order is used for the parameters here.
            SimpleQuestion Ask(int picture, string two, string few, string one) => ShadedPart("q5256", [L(picture), L(5, 7), L(1, 5).Counted(two, few, one)],
                correct: "#@x2@#");
            // The three questions are built before Variants receives them, so one call of the
            // entry does the work for all of them. The keys run in threes from q5256_1 to q5256_9,
            // in the order two, few, one for each picture. The picture numbers are not a run: 108
            // is absent, so they can't be replaced by a simple count from 106.
            return Variants(Ask(106, "q5256_1", "q5256_2", "q5256_3"), Ask(107, "q5256_4", "q5256_5", "q5256_6"), Ask(109, "q5256_7", "q5256_8", "q5256_9"));
        },

        // First, second, third
        [4835, Either] = () => Simple("q4835", [L(3, 10), Is("@x0@-1+10"), Is("@x0@+1+10")], correct: "##@l22@", wrong: ["##@l23@"],
            labels: ["##", .. Words("q4835", "1 2 3 4 5 6 7 8 9 10 1 2 3 4 5 6 7 8 9 10"), "##@l@x0@@", "##@l@x1@@", "##@l@x2@@"]),
        [4888, Choose] = () => new ArrangeItemsQuestion(qus_number: "q4888", pic_number: 2299, ItemsNumber: L(1, 7), NumOfItems: 6, spriteName: "Load/qus4888"),
        [4889, Choose] = () => new ArrangeItemsQuestion(qus_number: "q4889", pic_number: 2300, ItemsNumber: L(1, 8), NumOfItems: 7, spriteName: "Load/qus4889"),
        [5050, Circle] = () => new ArrangeItemsQuestion(qus_number: "q5050", Prefabnumber: 821,
            ItemsNumber: L(1, 8), NumOfItems: 7, ImageOrTextQus: 2, TextOfnumber: null),
        [5054, Circle] = () => new ArrangeItemsQuestion(qus_number: "q5054", Prefabnumber: 822, ItemsNumber: L(1, 5),
            NumOfItems: 4, ImageOrTextQus: 2, TextOfnumber: ["q5054_1", "q5054_2", "q5054_3", "q5054_4"]),
    };
}
