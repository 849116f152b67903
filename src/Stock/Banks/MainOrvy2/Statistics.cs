/*
 * Statistics questions that put a few everyday categories into a frequency table or chart and ask
 * about the counts. Each entry is a lambda that creates a new question object when called, taking
 * its counts from a range such as L(2, 10). Several ids share one picture and differ only in the
 * closing number and the allowed ways of answering.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// The number after the id must match the length of the second name list. The first list holds
    /// a heading, then those same names in the same order, and for Data the key entries last: two
    /// keys with three categories, one key with four. In FrequencyInsights and Data the closing
    /// number is 3 where Write is allowed, and 1 or 2 where only Choose is. Entries sharing a
    /// picture, such as 5925, 5926 and 5927 on 2710, repeat identical lists, so change them
    /// together.
    /// </summary>
    static readonly Section Statistics = new()
    {
        [5853, Fill] = () => new Tabel_frequency("q5853", 3, 20, L(2, 10), 0, 929, ["Favorite sport", "Football", "shuttlecock", "Basketball"], ["Football",
            "shuttlecock", "Basketball"], -1),
        [5859, Fill] = () => new Tabel_frequency("q5859", 3, 20, L(2, 10), 0, 930, ["Favorite animal", "Cow", "Rabbit", "Dog"], ["Cow", "Rabbit", "Dog"], -1),
        [5860, Choose, Write] = () => new FrequencyInsights("q5860", 3, L(2, 11), 2683, ["Means of transportation", "Airplane", "Train", "Ship"], ["Airplane",
            "Train", "Ship"], 3),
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
    };
}
