/*
 * Supplies seventh-grade questions on statistics and probability, keyed by question number and way
 * of answering. Where a question has several versions, Variants groups them, usually keeping the
 * picture and moving the deciding values or changing the text key. The data questions never sort
 * their values: the number bands fix which positions hold the extremes or quartiles, and the
 * formulas name those positions directly. Changing a band or the order of a list can therefore
 * make the stated answer wrong without any error. Graph choice and most probability answers are
 * fixed, so they depend on the text and picture they stand with.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk2
{
    static readonly Section Grade7 = new()
    {
        // The mean
        [6567, Choose] = () => Variants(
            Simple("q6567", [L(45, 50), L(10, 20), L(2, 10), L(35, 45), L(25, 35), L(10, 20), L(35, 45), L(20, 25), Is("(@x3@+@x6@)/2"),
                    Is("(@x1@+@x5@)/2"), Is("@x8@-@x9@"), Is("(@x0@+@x4@)/2"), Is("@x11@-@x9@"), Is("(@x7@+@x2@)/2"), Is("@x8@-@x13@"), Is("@x11@-@x13@")],
                correct: "##@x10@", wrong: ["##@x12@", "##@x14@", "##@x15@"],
                picture: 3216, labels: [.. Words("q6567", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)]),
            Simple("q6567", [L(10, 20), L(10, 20), L(35, 45), L(20, 25), L(25, 35), L(45, 50), L(35, 45), L(2, 10), Is("(@x2@+@x6@)/2"),
                    Is("(@x0@+@x1@)/2"), Is("@x8@-@x9@"), Is("(@x5@+@x4@)/2"), Is("@x11@-@x9@"), Is("(@x7@+@x3@)/2"), Is("@x8@-@x13@"), Is("@x11@-@x13@")],
                correct: "##@x10@", wrong: ["##@x12@", "##@x14@", "##@x15@"],
                picture: 3216, labels: [.. Words("q6567", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)])),

        // Median, mode and range
        [6551, Choose] = () => Variants(
            Simple("q6551",
                [L(16, 25), L(6, 15), L(6, 15), L(6, 15), L(1, 6), L(6, 15), L(6, 15), L(6, 15), Is("@x0@-@x4@"), Is("@x8@+2"), Is("@x8@+4"), Is("@x8@-2")],
                correct: "##@x8@", wrong: ["##@x9@", "##@x10@", "##@x11@"],
                picture: 3216, labels: [.. Words("q6551", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)]),
            Simple("q6551",
                [L(6, 15), L(16, 25), L(6, 15), L(6, 15), L(6, 15), L(1, 6), L(6, 15), L(6, 15), Is("@x1@-@x5@"), Is("@x8@+2"), Is("@x8@+4"), Is("@x8@-2")],
                correct: "##@x8@", wrong: ["##@x9@", "##@x10@", "##@x11@"],
                picture: 3216, labels: [.. Words("q6551", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)]),
            Simple("q6551",
                [L(6, 15), L(6, 15), L(16, 25), L(6, 15), L(6, 15), L(6, 15), L(1, 6), L(6, 15), Is("@x2@-@x6@"), Is("@x8@+2"), Is("@x8@+4"), Is("@x8@-2")],
                correct: "##@x8@", wrong: ["##@x9@", "##@x10@", "##@x11@"],
                picture: 3216, labels: [.. Words("q6551", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)]),
            Simple("q6551",
                [L(6, 15), L(6, 15), L(6, 15), L(16, 25), L(6, 15), L(6, 15), L(6, 15), L(1, 6), Is("@x3@-@x7@"), Is("@x8@+2"), Is("@x8@+4"), Is("@x8@-2")],
                correct: "##@x8@", wrong: ["##@x9@", "##@x10@", "##@x11@"],
                picture: 3216, labels: [.. Words("q6551", "1 2 3 name1 name2 name3 name4 name5 name6 name7 name8"), .. Values(0..8)])),
        [6568, Choose] = () => Variants(
            Simple("q6568", [L(30, 50), L(30, 50), L(30, 50), L(30, 50), L(50, 70), L(30, 50), L(10, 20),
                    L(30, 50), L(30, 50), L(30, 50), Is("@x4@-@x6@"), Is("@x10@+2"), Is("@x10@+4"), Is("@x10@-2")],
                correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 3225, labels: [Word("q6568_1"), .. Values(0..10)]),
            Simple("q6568", [L(30, 50), L(30, 50), L(10, 20), L(30, 50), L(30, 50), L(30, 50), L(30, 50),
                    L(30, 50), L(50, 70), L(30, 50), Is("@x8@-@x2@"), Is("@x10@+2"), Is("@x10@+4"), Is("@x10@-2")],
                correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 3225, labels: [Word("q6568_1"), .. Values(0..10)])),
        [6569, Choose] = () => Variants(
            Simple("q6569", [L(60, 70), L(10, 20), L(50, 60), L(10, 20), L(40, 50), L(30, 40), L(40, 50),
                    L(30, 40), L(20, 30), L(60, 70), Is("@x2@-@x8@"), Is("@x10@+2"), Is("@x10@+4"), Is("@x10@-2")],
                correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 3225, labels: [Word("q6569_1"), .. Values(0..10)]),
            Simple("q6569", [L(20, 30), L(10, 20), L(40, 50), L(10, 20), L(40, 50), L(30, 40), L(50, 60),
                    L(30, 40), L(60, 70), L(60, 70), Is("@x6@-@x0@"), Is("@x10@+2"), Is("@x10@+4"), Is("@x10@-2")],
                correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 3225, labels: [Word("q6569_1"), .. Values(0..10)]),
            Simple("q6569", [L(40, 50), L(10, 20), L(40, 50), L(10, 20), L(20, 30), L(30, 40), L(60, 70),
                    L(30, 40), L(60, 70), L(50, 60), Is("@x9@-@x4@"), Is("@x10@+2"), Is("@x10@+4"), Is("@x10@-2")],
                correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 3225, labels: [Word("q6569_1"), .. Values(0..10)])),

        // Dots, stems and leaves
        [6570, Choose] = () => Variants(
            Simple("q6570", OneOf([[12, 12, 15, 22, 23, 23, 24, 24, 24, 25, 25, 26, 27, 29, 30, 32, 35, 37, 41, 44]]),
                correct: "##44", wrong: ["##12", "##12, 44", Word("q6570_no")], picture: 3226),
            Simple("q6570", OneOf([[12, 23, 23, 23, 24, 26, 26, 26, 27, 27, 28, 29, 29, 29, 32, 34, 37, 37, 42, 47]]),
                correct: "##12, 47", wrong: ["##12", "##47", Word("q6570_no")], picture: 3226),
            Simple("q6570", OneOf([[14, 15, 16, 20, 22, 22, 23, 24, 24, 24, 25, 27, 28, 28, 31, 32, 32, 35, 40, 42]]),
                correct: Word("q6570_no"), wrong: ["##14", "##42", "##14, 42"], picture: 3226)),
        [6571, Choose] = () => Simple("q6571",
            [L(0, 2), L(2, 4), L(4, 9), L(0, 2), L(2, 8), L(0, 4), L(4, 6), L(6, 9), L(0, 2), L(2, 6), Is("@x9@"), L(6, 9), Is("@x11@+1"), L(0, 10)],
            correct: Word("q6571_no"), wrong: ["##5@x0@", "##9@x13@", "##5@x0@, 9@x13@"], picture: 3227),

        // Choosing a graph
        [6575, Choose] = () => Simple("q6575", [],
            correct: Word("graphsLines"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("circularSectors"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6576, Choose] = () => Simple("q6576", [],
            correct: Word("circularSectors"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("graphsLines"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6577, Choose] = () => Simple("q6577", [],
            correct: Word("iterativeChart"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("graphsLines"), Word("stemAndLeaf"), Word("dotPlot")]),
        [6578, Choose] = () => Simple("q6578", [],
            correct: Word("iterativeChart"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("graphsLines"), Word("stemAndLeaf"), Word("dotPlot")]),
        [6579, Choose] = () => Simple("q6579", [],
            correct: Word("graphsLines"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("dotPlot")]),
        [6580, Choose] = () => Simple("q6580", [],
            correct: Word("circularSectors"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("dotPlot")]),
        [6581, Choose] = () => Simple("q6581", [],
            correct: Word("iterativeChart"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("dotPlot")]),
        [6582, Choose] = () => Simple("q6582", [],
            correct: Word("circularSectors"),
            wrong: [Word("graphsLines"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6583, Choose] = () => Simple("q6583", [],
            correct: Word("dotPlot"), wrong: [Word("graphsLines"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6584, Choose] = () => Simple("q6584", [],
            correct: Word("graphsLines"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("doubleBeamBox"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6585, Choose] = () => Simple("q6585", [],
            correct: Word("doubleBeamBox"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("graphsLines"), Word("stemAndLeaf"), Word("iterativeChart")]),
        [6586, Choose] = () => Simple("q6586", [],
            correct: Word("iterativeChart"),
            wrong: [Word("representationByPictures"), Word("barCharts"), Word("graphsLines"), Word("stemAndLeaf"), Word("dotPlot")]),

        // Probability
        [6635, Choose] = () => Variants(
            Simple("q6635_1", [], correct: "##15", wrong: ["##12", "##9", "##6"], picture: 3287),
            Simple("q6635_2", [], correct: "##12", wrong: ["##15", "##9", "##6"], picture: 3287),
            Simple("q6635_3", [], correct: "##9", wrong: ["##12", "##15", "##6"], picture: 3287),
            Simple("q6635_4", [], correct: "##6", wrong: ["##12", "##9", "##15"], picture: 3287)),
        [6636, Choose] = () => Variants(
            Simple("q6636_1", [], correct: "##10", wrong: ["##8", "##6", "##4"], picture: 3288),
            Simple("q6636_2", [], correct: "##8", wrong: ["##10", "##6", "##4"], picture: 3288),
            Simple("q6636_3", [], correct: "##6", wrong: ["##10", "##8", "##4"], picture: 3288),
            Simple("q6636_4", [], correct: "##4", wrong: ["##10", "##8", "##6"], picture: 3288)),
        [6637, Choose] = () => Variants(
            Simple("q6637_1", [], correct: "##20", wrong: ["##16", "##12", "##8"], picture: 3289),
            Simple("q6637_2", [], correct: "##16", wrong: ["##20", "##12", "##8"], picture: 3289),
            Simple("q6637_3", [], correct: "##12", wrong: ["##16", "##20", "##8"], picture: 3289),
            Simple("q6637_4", [], correct: "##8", wrong: ["##16", "##12", "##20"], picture: 3289)),
        [6644, ChooseFormula] = () => Variants(
            Simple("q6644_1", [L(3, 7), Is("(@x0@-1)*(@x0@-1)"), Is("(@x0@-2)*(@x0@-2)"), Is("(@x0@+1)*(@x0@+1)"), Is("(@x0@)*(@x0@)")],
                correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"],
                picture: 3291,
                labels: ["##(\\frac{@x1@}{36}) simply", "##(\\frac{@x2@}{36}) simply", "##(\\frac{@x3@}{36}) simply", "##(\\frac{@x4@}{36}) simply"]),
            Simple("q6644_2", [L(3, 7), Is("(@x0@-1)*(@x0@-1)"), Is("(@x0@-2)*(@x0@-2)"), Is("(@x0@+1)*(@x0@+1)"), Is("(@x0@)*(@x0@)")],
                correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"],
                picture: 3291, labels: ["##(\\frac{9}{36}) simply", "##(\\frac{27}{36}) simply", "##(\\frac{12}{36}) simply", "##(\\frac{18}{36}) simply"])),
        [6646, ChooseFormula] = () => Variants(
            Simple("q6646_1", [], correct: "##\\frac{1}{4}", wrong: ["##\\frac{1}{3}", "##\\frac{1}{2}", "##\\frac{3}{4}"], picture: 3293),
            Simple("q6646_2", [], correct: "##\\frac{1}{2}", wrong: ["##\\frac{1}{3}", "##\\frac{1}{4}", "##\\frac{3}{4}"], picture: 3293),
            Simple("q6646_3", [], correct: "##\\frac{3}{4}", wrong: ["##\\frac{1}{3}", "##\\frac{1}{4}", "##\\frac{1}{2}"], picture: 3293),
            Simple("q6646_4", [], correct: "##\\frac{1}{4}", wrong: ["##\\frac{1}{3}", "##\\frac{3}{4}", "##\\frac{1}{2}"], picture: 3293)),
        [6647, ChooseFormula] = () => Variants(
            Simple("q6647_1", [], correct: "##\\frac{7}{8}", wrong: ["##\\frac{3}{8}", "##\\frac{1}{8}", "##\\frac{5}{8}"], picture: 3294),
            Simple("q6647_2", [], correct: "##\\frac{3}{8}", wrong: ["##\\frac{1}{8}", "##\\frac{7}{8}", "##\\frac{5}{8}"], picture: 3294),
            Simple("q6647_3", [], correct: "##\\frac{1}{8}", wrong: ["##\\frac{3}{8}", "##\\frac{7}{8}", "##\\frac{5}{8}"], picture: 3294)),
    };
}
