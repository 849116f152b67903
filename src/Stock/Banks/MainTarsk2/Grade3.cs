/*
 * Builds pictogram questions in which a count of symbols is multiplied by what one symbol is
 * worth. Each table entry calls its helper once per day or fruit, and all versions share one
 * picture and differ in the text key and in which count is asked for.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk2
{
    /// <summary>
    /// Positions start at 0 but text keys at 1, so day 2 reads x2 and uses q6587_3. With x2 = 6 the
    /// answer is 60, against 50, 70 and 40. For fruit, a count of 5 gives 10, against 12, 8 and 14.
    /// The fruit range of four matches the four positions in countVarIndex.
    /// </summary>
    static readonly Section Grade3 = new()
    {
        // Pictograms
        [6587, Choose] = () => Variants([.. Enumerable.Range(0, 5).Select(BooksBorrowed)]),
        [6606, Choose] = () => Variants([.. Enumerable.Range(0, 4).Select(FavouriteFruit)]),
    };

    /// <summary>Each book of the graph stands for ten.</summary>
    static NumberOfShapesSimpleQuestion BooksBorrowed(int day) =>
        new(Template($"q6587_{day + 1}", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], $"#@x{day}@*10#",
            [$"#(@x{day}@-1)*10#", $"#(@x{day}@+1)*10#", $"#(@x{day}@-2)*10#"],
            picture: 3231,
            labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"), Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]),
            countVarIndex: [0, 1, 2, 3, 4]);

    /// <summary>Each fruit of the graph stands for two pupils.</summary>
    static NumberOfShapesSimpleQuestion FavouriteFruit(int fruit) =>
        new(Template($"q6606_1_{fruit + 1}", [L(2, 9), L(2, 9), L(2, 9), L(2, 9), L(2, 9)], $"#@x{fruit}@*2#",
            [$"#@x{fruit}@*2+2#", $"#@x{fruit}@*2-2#", $"#@x{fruit}@*2+4#"], picture: 3245, labels: Words("q6606", "3 4 5 6 1 2")),
            countVarIndex: [0, 1, 2, 3]);
}
