using Vantoq.App.Topics;
using Data = Vantoq.App.Topics.Data;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 1, data.</summary>
    static readonly Section Grade1Data = new()
    {
        // Sorting
        [5714, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5714", OneOf([0, 0, 5, 3], [1, 1, 3, 4], [2, 0, 3, 5], [3, 0, 1, 5], [4, 1, 3,
            4], [5, 0, 3, 5]), "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 905, boxes: 3), Index: 0),
        [5715, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5715", OneOf([0, 0, 3], [1, 1, 2], [2, 0, 5], [3, 0, 2], [4, 0, 2], [5, 3, 5]),
            "#@x1@#", ["#@x2@#"], widget: 906, boxes: 2), Index: 0),
        [5718, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5718", OneOf([0, 0, 5], [1, 1, 3], [2, 2, 4], [3, 0, 4], [4, 1, 2], [5, 0, 3]),
            "#@x1@#", ["#@x2@#"], widget: 907, boxes: 2), Index: 0),
        [5725, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5725", OneOf([0, 0, 5], [1, 1, 3], [2, 2, 4], [3, 0, 4], [4, 1, 3], [5, 0, 5]),
            "#@x1@#", ["#@x2@#"], widget: 909, boxes: 2), Index: 0),
        [5726, Circle] = () => new ImageColoringListSimpleQuestion2(Template("q5726", OneOf([L(0), L(2), L(0, 4)], [L(1), L(3), L(0, 4)], [L(2), L(0), L(0,
            4)], [L(3), L(1), L(0, 4)], [L(4), L(3), L(0, 4)], [L(5), L(0), L(0, 4)]), "#@x1@#", [], labels: ["##q5726_@x2@"], widget: 910), listIndex: 0,
            ColorIndex: 2),
        [5727, Choose] = () => Variants(
            Simple("q5727_1", [L(6, 13), L(2, 6), Is("@x1@+@x0@"), Is("@x1@+1")], correct: "##@l1@", wrong: ["##@l0@", "##@l2@", "##@l3@"], picture: 2634,
                labels: [Word("q5727_11"), Word("q5727_12"), Word("q5727_13"), Word("q5727_14")]),
            Simple("q5727_2", [L(6, 13), L(2, 6), Is("@x1@+@x0@"), Is("@x1@+1")], correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 2635,
                labels: [Word("q5727_11"), Word("q5727_12"), Word("q5727_13"), Word("q5727_14")])),
        [5728, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5728", OneOf([0, 1, 5], [1, 2, 3], [2, 1, 2], [3, 0, 4], [4, 2, 4], [5, 2, 5]),
            "#@x1@#", ["#@x2@#"], widget: 911, boxes: 2), Index: 0),
        [5729, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5729", OneOf([0, 1, 5], [1, 2, 3], [2, 1, 2], [3, 0, 4], [4, 2, 4], [5, 2, 5]),
            "#@x1@#", ["#@x2@#"], widget: 912, boxes: 2), Index: 0),
        [5730, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q5730_1", OneOf([0, 1, 5], [1, 2, 3], [2, 1, 2], [3, 0, 4], [4, 2, 4], [5, 2, 5]), "#@x1@#",
                ["#@x2@#"], widget: 913, boxes: 2), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q5730_2", OneOf([0, 1, 5], [1, 2, 3], [2, 1, 2], [3, 0, 4], [4, 2, 4], [5, 2, 5]), "#@x1@#",
                ["#@x2@#"], widget: 914, boxes: 2), Index: 0)),
        [5731, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5731", OneOf([0, 0, 3], [1, 1, 4], [2, 1, 2], [3, 2, 4], [4, 0, 4], [5, 1, 3]),
            "#@x1@#", ["#@x2@#"], widget: 915, boxes: 2), Index: 0),
        [5732, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q5732", OneOf([0, 0, 3], [1, 1, 4], [2, 0, 2], [3, 1, 3], [4, 3, 4], [5, 2, 5]),
            "#@x1@#", ["#@x2@#"], widget: 916, boxes: 2), Index: 0),
        [5933, Circle] = () => new ImageColoring2ListSimpleQuestion2(Template("q5933", OneOf([0, 0, 3, 5, 6], [1, 2, 3, 5, 7], [2, 0, 2, 4, 6], [3, 1, 2, 4,
            5]), "#@x1@#", ["#@x2@#", "#@x3@#", "#@x4@#"], labels: ["##"], widget: 934, boxes: 4), Index: 0, ColorIndex: 2),
        [5934, Circle] = () => new ImageColoring2ListSimpleQuestion2(Template("q5934", OneOf([0, 1, 2, 4, 7], [1, 0, 1, 4, 6], [2, 1, 3, 5, 7], [3, 0, 3, 6,
            7]), "#@x1@#", ["#@x2@#", "#@x3@#", "#@x4@#"], labels: ["##"], widget: 935, boxes: 4), Index: 0, ColorIndex: 2),

        // Tables
        [5853, Fill] = () => new Tabel_frequency("q5853", 3, 20, L(2, 10), 0, 929, ["Favorite sport", "Football", "shuttlecock", "Basketball"], ["Football",
            "shuttlecock", "Basketball"], -1),
        [5859, Fill] = () => new Tabel_frequency("q5859", 3, 20, L(2, 10), 0, 930, ["Favorite animal", "Cow", "Rabbit", "Dog"], ["Cow", "Rabbit", "Dog"], -1),
        [5860, Choose, Write] = () => new FrequencyInsights("q5860", 3, L(2, 11), 2683, ["Means of transportation", "Airplane", "Train", "Ship"], ["Airplane",
            "Train", "Ship"], 3),
        [5881, Fill] = () => Boxes("q5881", 933, [L(2, 10), L(3, 10), L(3, 10)], answers: ["##@x0@", "##@x1@", "##@x2@"], labels: ["##", Word("Vegetables"),
            Word("Number"), "##@x0@", "##@x1@", "##@x2@", Word("Shopping List"), Word("Tomatoes"), Word("Onions"), Word("Zucchini")]),
        [5891, Choose] = () => new FrequencyInsights("q5891", 3, L(2, 11), 2683, ["Means of transportation", "Airplane", "Train", "Ship"], ["Airplane",
            "Train", "Ship"], 1),
        [5892, Choose] = () => new FrequencyInsights("q5892", 3, L(2, 11), 2683, ["Means of transportation", "Airplane", "Train", "Ship"], ["Airplane",
            "Train", "Ship"], 2),
        [5895, Choose, Write] = () => new FrequencyInsights("q5895", 3, L(2, 11), 2699, ["Fruits", "Bananas", "Watermelons", "Berries"], ["Bananas",
            "Watermelons", "Berries"], 3),
        [5896, Choose] = () => new FrequencyInsights("q5896", 3, L(2, 11), 2699, ["Fruits", "Bananas", "Watermelons", "Berries"], ["Bananas", "Watermelons",
            "Berries"], 1),
        [5897, Choose] = () => new FrequencyInsights("q5897", 3, L(2, 11), 2699, ["Fruits", "Bananas", "Watermelons", "Berries"], ["Bananas", "Watermelons",
            "Berries"], 2),

        // Picture graphs
        [5908, Either] = () => new NumberOfShapesSimpleQuestion(Template("q5908", [L(0), L(3, 7), L(2, 9), L(2, 9), L(2, 9)], Word("q5908_2"),
            [Word("q5908_1")], picture: 2706, labels: [Word("Animals"), Word("Favorite"), Word("Horse"), Word("Giraffe"), Word("Tiger"), "#@x2@#", "#@x3@#",
            "#@x4@#", Word("Favorite Animals"), Word("Horse"), Word("Giraffe"), Word("Tiger"), Word("key1"), Word("key3")]), countVarIndex: [2, 3, 4]),
        [5921, Choose, Write] = () => new Data("q5921", 3, L(2, 10), 2707, ["Favorite sport", "Swimming1", "Basketball1", "Football1", "key1", "key3"],
            ["Swimming1", "Basketball1", "Football1"], 3),
        [5922, Choose, Write] = () => new Data("q5922", 3, L(2, 10), 2708, ["Favorite Food", "Chicken1", "Meat1", "Vegetables1", "key1", "key3"], ["Chicken1",
            "Meat1", "Vegetables1"], 3),
        [5923, Choose] = () => new Data("q5923", 3, L(2, 10), 2708, ["Favorite Food", "Chicken1", "Meat1", "Vegetables1", "key1", "key3"], ["Chicken1",
            "Meat1", "Vegetables1"], 1),
        [5924, Choose] = () => new Data("q5924", 3, L(2, 10), 2709, ["Preferred water bodies", "sea", "river", "pool", "key1", "key2"], ["sea", "river",
            "pool"], 1),
        [5925, Choose, Write] = () => new Data("q5925", 4, L(2, 10), 2710, ["Favorite Animals11", "Duck1", "Rabbit1", "Horse1", "Cat1", "Key33"], ["Duck1",
            "Rabbit1", "Horse1", "Cat1"], 3),
        [5926, Choose] = () => new Data("q5926", 4, L(2, 10), 2710, ["Favorite Animals11", "Duck1", "Rabbit1", "Horse1", "Cat1", "Key33"], ["Duck1",
            "Rabbit1", "Horse1", "Cat1"], 1),
        [5927, Choose] = () => new Data("q5927", 4, L(2, 10), 2710, ["Favorite Animals11", "Duck1", "Rabbit1", "Horse1", "Cat1", "Key33"], ["Duck1",
            "Rabbit1", "Horse1", "Cat1"], 2),
        [5928, Choose, Write] = () => new Data("q5928", 4, L(2, 10), 2711, ["Favorite Vegetables1", "Pepper", "Zucchini", "Eggplant", "Potato", "Key34"],
            ["Pepper", "Zucchini", "Eggplant", "Potato"], 3),

        // Bar charts
        [5875, ShadeColumns] = () => new Tabel_frequency(qus: "q5875", number_object: 3, NumItems: -1, xlimt: L(3, 8), pic: 2685, prefibe: 0,
            labels: ["Favorite tropical fruit", "Pineapple", "mango", "guava", "key1", "key2"], imgName: ["Pineapple", "mango", "guava"], Figure_number: 118),
        [5902, ShadeColumns] = () => ShadedPart("q5902", [L(119), L(8), L(2, 9), L(2, 9), L(2, 9)], part: "@x0@", whole: "@x1@", answers: ["##@x2@", "##@x3@",
            "##@x4@", "0", "0", "0"], picture: 2700, labels: [Word("Animals"), Word("Favorite"), Word("Horse"), Word("Giraffe"), Word("Tiger"), "#@x2@#",
            "#@x3@#", "#@x4@#", Word("Favorite Animals"), Word("Horse"), Word("Giraffe"), Word("Tiger"), Word("key1"), Word("key3")]),
        [5905, ShadeColumns] = () => ShadedPart("q5905", OneOf([L(120), L(8), L(6, 9), L(2, 5), L(5, 7)], [L(120), L(8), L(2, 5), L(4, 7), L(6, 9)], [L(120),
            L(8), L(4, 7), L(6, 9), L(2, 5)]), part: "@x0@", whole: "@x1@", answers: ["##@x2@", "##@x3@", "##@x4@", "0", "0", "0"], picture: 2703,
            labels: [Word("color"), Word("Favorite1"), Word("Blue11"), Word("Yellow11"), Word("Violet11"), "#@x2@#", "#@x3@#", "#@x4@#",
            Word("Favorite color"), Word("Blue11"), Word("Yellow11"), Word("Violet11"), Word("key1"), Word("key2")]),
        [5906, ShadeColumns] = () => ShadedPart("q5906", OneOf([L(121), L(8), L(6, 9), L(2, 5), L(5, 7), L(2, 9), L(2, 5)], [L(121), L(2, 9), L(2, 5), L(4,
            7), L(6, 9), L(1, 4), L(3, 7)], [L(121), L(4, 9), L(4, 7), L(6, 9), L(2, 5), L(1, 9), L(6, 8)]), part: "@x0@", whole: "@x1@", answers: ["##@x2@",
            "##@x3@", "##@x4@", "##@x5@", "##@x6@", "0"], picture: 2704, labels: [Word("Animals11"), Word("number"), "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#",
            "#@x6@#", Word("key1"), Word("key3")]),
        [5907, ShadeColumns] = () => ShadedPart("q5907", OneOf([L(122), L(8), L(6, 9), L(2, 5), L(5, 7), L(5, 9)], [L(122), L(2, 9), L(2, 5), L(4, 7), L(6,
            9), L(2, 5)], [L(122), L(4, 9), L(4, 7), L(6, 9), L(2, 5), L(1, 9)]), part: "@x0@", whole: "@x1@", answers: ["##@x2@", "##@x3@", "##@x4@",
            "##@x5@", "0", "0"], picture: 2705, labels: [Word("Means of transportation"), Word("number"), "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#",
            Word("Means of transportation"), Word("key1"), Word("key2")]),
        [5932, Either] = () => Variants(
            Simple("q5932_1", [L(2, 7), L(2, 7), L(7, 11)], correct: Word("correct"), wrong: [Word("wrong")], picture: 2712, labels: [Word("Favorite sport"),
                Word("Football"), Word("shuttlecock"), Word("Basketball"), "#@x0@#", "#@x1@#", "#@x2@#"]),
            Simple("q5932_2", [L(2, 7), L(7, 11), L(2, 7)], correct: Word("correct"), wrong: [Word("wrong")], picture: 2712, labels: [Word("Favorite sport"),
                Word("Football"), Word("shuttlecock"), Word("Basketball"), "#@x0@#", "#@x1@#", "#@x2@#"]),
            Simple("q5932_3", [L(7, 11), L(2, 7), L(2, 7)], correct: Word("wrong"), wrong: [Word("correct")], picture: 2712, labels: [Word("Favorite sport"),
                Word("Football"), Word("shuttlecock"), Word("Basketball"), "#@x0@#", "#@x1@#", "#@x2@#"]),
            Simple("q5932_3", [L(7, 11), L(2, 7), L(2, 7)], correct: Word("wrong"), wrong: [Word("correct")], picture: 2712, labels: [Word("Favorite sport"),
                Word("Football"), Word("shuttlecock"), Word("Basketball"), "#@x0@#", "#@x1@#", "#@x2@#"])),
    };
}
