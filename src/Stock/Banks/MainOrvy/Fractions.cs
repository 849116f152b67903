/*
 * Catalogues fraction questions by number, pairing each number with its answer form or forms and a
 * lambda that builds the question. Filling the section runs the indexer assignments and stores the
 * delegates; constructors and Variants run only when a lambda is invoked. Entries with two
 * wordings or pictures hand both ready-made questions to Variants, so both are constructed on each
 * call. The numbers all recur in Grade3Fractions, where some entries differ in form or in a
 * chained call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// When editing an entry, compare its twin in Grade3Fractions: there 2470, 2471 and 2482 use
    /// FillWhere instead of Fill, and 2420, 2421, 2422 and 2483 chain InThisForm. In the
    /// fraction-colouring entries the arguments move together. A fourth argument of 1 goes with a
    /// null list and a final 1, while 0 goes with a list and a final 2 or 3. The leading number
    /// also follows the list: 9 stands with L(3, 10) and 10 with L(3, 11), so widening one means
    /// changing the other.
    /// </summary>
    static readonly Section Fractions = new()
    {
        [2391, ChooseFormula] = () => new Fraction_coloring(8, "q2391", "qImg_987", 1, null, 1),
        [2392, Fill] = () => new Prefab_Fraction_coloring(8, "q2392", "TFPrefab_381Q", "TFPrefab_381A", 1, null, 1),
        [2398, ChooseFormula] = () => new Fraction_coloring(9, "q2398", "qImg_991", 1, null, 1),
        [2399, Fill] = () => new Prefab_Fraction_coloring(9, "q2399", "TFPrefab_382Q", "TFPrefab_382A", 1, null, 1),
        [2400, ChooseFormula] = () => new Fraction_coloring(7, "q2400", "qImg_992", 1, null, 1),
        [2404, Fill] = () => new Prefab_Fraction_coloring(7, "q2404", "TFPrefab_383Q", "TFPrefab_383A", 1, null, 1),
        [2405, ChooseFormula] = () => new Fraction_coloring(8, "q2405", "qImg_993", 1, null, 1),
        [2406, Fill] = () => new Prefab_Fraction_coloring(8, "q2406", "TFPrefab_384Q", "TFPrefab_384A", 1, null, 1),
        [2410, ChooseFormula] = () => Variants(new Fraction_coloring(9, "q2410_1", "qImg_994", 0, L(3, 10), 3), new Fraction_coloring(9, "q2410_2",
            "qImg_1240", 0, L(3, 10), 3)),
        [2411, Fill] = () => Variants(new Prefab_Fraction_coloring(9, "q2411_1", "TFPrefab_385Q", "TFPrefab_385A", 0, L(3, 10), 3),
            new Prefab_Fraction_coloring(9, "q2411_2", "TFPrefab_443Q", "TFPrefab_443A", 0, L(3, 10), 3)),
        [2412, ChooseFormula] = () => Variants(new Fraction_coloring(9, "q2412_1", "qImg_995", 0, L(3, 10), 3), new Fraction_coloring(9, "q2412_2",
            "qImg_1241", 0, L(3, 10), 3)),
        [2413, Fill] = () => Variants(new Prefab_Fraction_coloring(9, "q2413_1", "TFPrefab_386Q", "TFPrefab_386A", 0, L(3, 10), 3),
            new Prefab_Fraction_coloring(9, "q2413_2", "TFPrefab_444Q", "TFPrefab_444A", 0, L(3, 10), 3)),
        [2414, ChooseFormula] = () => Variants(new Fraction_coloring(9, "q2414_1", "qImg_996", 0, L(3, 10), 3), new Fraction_coloring(9, "q2414_2",
            "qImg_1242", 0, L(3, 10), 3)),
        [2415, Fill] = () => Variants(new Prefab_Fraction_coloring(10, "q2415_1", "TFPrefab_387Q", "TFPrefab_387A", 0, L(3, 11), 3),
            new Prefab_Fraction_coloring(10, "q2415_2", "TFPrefab_445Q", "TFPrefab_445A", 0, L(3, 11), 3)),
        [2420, Fill] = () => new Prefab_Fraction_coloring(9, "q2420", "TFPrefab_388Q", "TFPrefab_388A", 0, L(3, 10), 2),
        [2421, Fill] = () => new Prefab_Fraction_coloring(9, "q2421", "TFPrefab_389Q", "TFPrefab_389A", 0, L(3, 10), 2),
        [2422, Fill] = () => new Prefab_Fraction_coloring(9, "q2422", "TFPrefab_390Q", "TFPrefab_390A", 0, L(3, 10), 2),
        [2436, Choose, Write] = () => new Hide_show_pic(20, "q2436", "qImg_1005", L(20)),
        [2437, Choose, Write] = () => new Hide_show_pic(25, "q2437", "qImg_1006", L(25)),
        [2470, Fill] = () => new Hide_show_pic1(4, "q2470", "TFPrefab_405Q", "TFPrefab_405A", 2, L(2, 5), 0),
        [2471, Fill] = () => new Hide_show_pic1(4, "q2471", "TFPrefab_406Q", "TFPrefab_406A", 3, L(4), 1),
        [2472, Choose] = () => new Shading(),
        [2482, Fill] = () => new Setting_line("q2482", "TFPrefab_407Q", "TFPrefab_407A", 2),
        [2483, Fill] = () => new Setting_line("q2483", "TFPrefab_408Q", "TFPrefab_408A", 1),
        [2485, Choose] = () => new Lesson5Q8(),
        [2486, Fill] = () => new Lesson6Q2("q2486", "TFPrefab_411Q", "TFPrefab_411A", L(10), "G", 8, 2, 1, false, false),
        [2487, Fill] = () => new Lesson6Q2("q2487", "TFPrefab_412Q", "TFPrefab_412A", L(8), "G", 2, 8, 1, false, false),
        [2488, Choose] = () => new Lesson6Q2("q2488", "qImg_1017", null, L(10), "A", 8, 2, 2, false, true),
        [2489, Choose] = () => new Lesson6Q2("q2489", "qImg_1018", null, L(8), "A", 2, 8, 2, false, false),
        [2490, Choose] = () => new Lesson6Q6("q2490", "qImg_1019"),
        [2491, Choose] = () => new Lesson6Q7("q2491", "qImg_1021"),
        [2492, Fill] = () => new sort_Setting_line("q2492", "TFPrefab_413Q", "TFPrefab_413A", 7, 1),
        [2494, Fill] = () => new Lesson7Q3("q2494", "TFPrefab_414Q", "TFPrefab_414A"),
        [2513, ChooseFormula] = () => new Fraction_coloring(9, "q2513", "qImg_1039", 0, L(3, 10), 3),
        [2514, Fill] = () => new Prefab_Fraction_coloring(10, "q2514", "TFPrefab_415Q", "TFPrefab_415A", 0, L(3, 11), 3),
        [2515, Fill] = () => new sort_Setting_line("q2515", "TFPrefab_416Q", "TFPrefab_416A", 7, 2),
        [2519, FillWhere] = () => new Lesson7Q5("q2519", "TFPrefab_472Q", "TFPrefab_472A"),
    };
}
