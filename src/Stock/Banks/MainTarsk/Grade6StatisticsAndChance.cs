/*
 * Defines grade 6 pie chart questions, from reading off the largest or equal slices to working out
 * totals from angles and percentages. Each entry is a lambda that, when invoked, builds several
 * PieScript variants and passes them to Variants. A PieScript combines a Template, which holds the
 * draws and answers, with Slices, which names the sectors; the leading draws belong to those names
 * in order. Draws after the slice values serve only the answer formulas. Entries whose variants
 * differ in little wrap the construction in a local Ask function.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Slice values and answers must move together. In q3166 the range L(10, 17) sits at the
    /// position of the correct word, above the other ranges; in q3187 the answer is the slice of
    /// 50, and in q3188 the one of 25. Entries with a unit use category 1 and must fill the circle:
    /// q3190 takes its fourth angle as 360 minus the rest, so 90, 30 and 90 leave 150. In q3218_1,
    /// 20% for 60 items gives a total of 300, so a 10% slice is 30; the last slice is what remains
    /// of 100.
    /// </summary>
    static readonly Section Grade6StatisticsAndChance = new()
    {
        // Pie charts
        [3166, Choose] = () => Variants(
            new PieScript(Template("q3166", [L(10, 17), L(1, 7), L(4, 7), L(1, 7)], Word("q3166_photo"),
                [Word("q3166_draw"), Word("q3166_mountain"), Word("q3166_bike")]),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0),
            new PieScript(Template("q3166", [L(1, 7), L(10, 17), L(4, 7), L(1, 7)], Word("q3166_draw"),
                [Word("q3166_photo"), Word("q3166_mountain"), Word("q3166_bike")]),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0),
            new PieScript(Template("q3166", [L(4, 7), L(1, 7), L(10, 17), L(1, 7)], Word("q3166_mountain"),
                [Word("q3166_photo"), Word("q3166_draw"), Word("q3166_bike")]),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0),
            new PieScript(Template("q3166", [L(1, 7), L(4, 7), L(1, 7), L(10, 17)], Word("q3166_bike"),
                [Word("q3166_photo"), Word("q3166_draw"), Word("q3166_mountain")]),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0)),
        [3168, Choose] = () =>
        {
            // Builds one variant of the equal slices question. Text and slice names are fixed, so
            // the caller supplies the draws, the right pair and the other pairs. The draws must
            // follow the order photo, draw, mountain, bike, because nothing but position links a
            // value to its name. The parameter has the type Variables so that callers can write
            // the draws as a bracketed list. The slice names come from the q3166 words, so
            // changing those words changes this question too.
            PieScript Ask(Variables vars, string correct, string[] wrong) => new PieScript(Template("q3168", vars, correct, wrong),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0);
            // Four slices form six pairs, and each variant makes a different pair equal, with the
            // other five as wrong options. The equal slices use the same one-value draw, such as
            // L(6) and L(6) for photo and draw, since two separate ranges could give different
            // numbers. The remaining two ranges must avoid that value and each other, or a second
            // pair would also be right: in the first variant they are 10 or more and below 5, so
            // neither can meet 6 or the other.
            return Variants(
                Ask([L(6), L(6), L(10, 15), L(1, 4)], Word("q3168_photoDraw"),
                    [Word("q3168_photoMountain"), Word("q3168_drawBike"), Word("q3168_photoBike"), Word("q3168_drawMountain"), Word("q3168_mountainBike")]),
                Ask([L(3), L(6, 9), L(3), L(11, 15)], Word("q3168_photoMountain"),
                    [Word("q3168_photoDraw"), Word("q3168_drawBike"), Word("q3168_photoBike"), Word("q3168_drawMountain"), Word("q3168_mountainBike")]),
                Ask([L(1, 3), L(5), L(9, 13), L(5)], Word("q3168_drawBike"),
                    [Word("q3168_photoDraw"), Word("q3168_photoMountain"), Word("q3168_photoBike"), Word("q3168_drawMountain"), Word("q3168_mountainBike")]),
                Ask([L(10), L(1, 4), L(4, 7), L(10)], Word("q3168_photoBike"),
                    [Word("q3168_photoDraw"), Word("q3168_photoMountain"), Word("q3168_drawBike"), Word("q3168_drawMountain"), Word("q3168_mountainBike")]),
                Ask([L(10, 13), L(2), L(2), L(6, 9)], Word("q3168_drawMountain"),
                    [Word("q3168_photoDraw"), Word("q3168_photoMountain"), Word("q3168_drawBike"), Word("q3168_photoBike"), Word("q3168_mountainBike")]),
                Ask([L(1, 3), L(4, 6), L(8), L(8)], Word("q3168_mountainBike"),
                    [Word("q3168_photoDraw"), Word("q3168_photoMountain"), Word("q3168_drawBike"), Word("q3168_photoBike"), Word("q3168_drawMountain")]));
        },
        [3169, Choose] = () =>
        {
            PieScript Ask(string text, string correct, string[] wrong) => new PieScript(Template(text, [L(50), L(25), L(13), L(12)], correct, wrong),
                pieList: Slices(Words("q3166", "photo draw mountain bike"), colours: 1), category: 0);
            return Variants(
                Ask("q3169_1", "#@x0@#%", ["#@x1@#%", "#100#%", "#12.5#%"]),
                Ask("q3169_2", "#@x1@#%", ["#@x0@#%", "#100#%", "#12.5#%"]),
                Ask("q3169_3", "#12.5#%", ["#@x0@#%", "#@x1@#%", "#100#%"]),
                Ask("q3169_4", "#12.5#%", ["#@x0@#%", "#100#%", "#@x1@#%"]));
        },
        [3187, Choose] = () => Variants(
            new PieScript(Template("q3187", [L(50), L(25), L(13), L(12)], Word("q3187_dog"), [Word("q3187_cat"), Word("q3187_lion"), Word("q3187_turtle")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3187", [L(25), L(50), L(13), L(12)], Word("q3187_cat"), [Word("q3187_dog"), Word("q3187_lion"), Word("q3187_turtle")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3187", [L(13), L(12), L(50), L(25)], Word("q3187_lion"), [Word("q3187_dog"), Word("q3187_cat"), Word("q3187_turtle")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3187", [L(25), L(12), L(13), L(50)], Word("q3187_turtle"), [Word("q3187_dog"), Word("q3187_cat"), Word("q3187_lion")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0)),
        [3188, Choose] = () => Variants(
            new PieScript(Template("q3188", [L(50), L(25), L(13), L(12)], Word("q3187_cat"), [Word("q3187_dog"), Word("q3187_turtle"), Word("q3187_lion")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3188", [L(13), L(50), L(25), L(12)], Word("q3187_lion"), [Word("q3187_dog"), Word("q3187_turtle"), Word("q3187_cat")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3188", [L(13), L(12), L(50), L(25)], Word("q3187_turtle"), [Word("q3187_dog"), Word("q3187_lion"), Word("q3187_cat")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0),
            new PieScript(Template("q3188", [L(25), L(12), L(13), L(50)], Word("q3187_dog"), [Word("q3187_turtle"), Word("q3187_lion"), Word("q3187_cat")]),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0)),
        [3189, Choose] = () =>
        {
            // Builds one variant on a fixed chart of the q3187 animals, here in the order dog 25,
            // cat 12, lion 13 and turtle 50. The values add up to 100 but are arranged differently
            // from the chart in question 3169, so options cannot be copied from there by position.
            PieScript Ask(string text, string correct, string[] wrong) => new PieScript(Template(text, [L(25), L(12), L(13), L(50)], correct, wrong),
                pieList: Slices(Words("q3187", "dog cat lion turtle"), colours: 2), category: 0);
            // The answers run in slice order: 25 for the first, 12.5 for the second and third,
            // whose draws are 12 and 13, and 50 for the fourth. Each wrong list holds 100 and the
            // two of 25, 12.5 and 50 that are not correct. No option refers to a draw, so changing
            // or reordering the values in Ask leaves these strings as they are, and they have to
            // be edited by hand to keep matching the chart.
            return Variants(
                Ask("q3189_1", "#25#%", ["#50#%", "#100#%", "#12.5#%"]),
                Ask("q3189_2", "#12.5#%", ["#50#%", "#100#%", "#25#%"]),
                Ask("q3189_3", "#12.5#%", ["#50#%", "#100#%", "#25#%"]),
                Ask("q3189_4", "#50#%", ["#12.5#%", "#100#%", "#25#%"]));
        },
        [3190, Choose, Write] = () => Variants(
            new PieScript(Template("q3190_1", [L(90), L(30, 61, 30), L(90), Is("360-(@x0@+@x1@+@x2@)"), L(3, 25, 3)], "#360 / @x0@ * @x4@#",
                ["#360 / @x1@ * @x4@#", "#360 / @x0@ * (@x4@ - 1)#", "#360 / @x0@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3190", "a b c d"), colours: 3, unit: "°"), category: 1),
            new PieScript(Template("q3190_2", [L(90), L(30, 61, 30), L(90), Is("360-(@x0@+@x1@+@x2@)"), L(4, 17, 2)], "#360 / @x1@ * @x4@#",
                ["#360 / @x0@ * @x4@#", "#360 / @x0@ * (@x4@ - 1)#", "#360 / @x0@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3190", "a b c d"), colours: 3, unit: "°"), category: 1),
            new PieScript(Template("q3190_3", [L(90), L(30, 61, 30), L(90), Is("360-(@x0@+@x1@+@x2@)"), L(3, 25, 3)], "#360 / @x2@ * @x4@#",
                ["#360 / @x1@ * @x4@#", "#360 / @x0@ * (@x4@ - 1)#", "#360 / @x0@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3190", "a b c d"), colours: 3, unit: "°"), category: 1),
            new PieScript(Template("q3190_4", [L(90), L(45), L(45), L(180), L(4, 41, 4)], "#360 / @x3@ * @x4@#",
                ["#360 / @x3@ * (@x4@ + 1)#", "#360 / @x0@ * @x4@#", "#360 / @x0@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3190", "a b c d"), colours: 3, unit: "°"), category: 1)),
        [3204, Choose, Write] = () => Variants(
            new PieScript(Template("q3204_1", [L(90), L(30, 61, 30), Is("360-(@x0@+@x1@)"), L(12, 28, 3)], "#360 / @x0@ * @x3@#",
                ["#360 / @x1@ * @x3@#", "#360 / @x0@ * (@x3@ - 1)#", "#360 / @x0@ * (@x3@ + 1)#"]),
                pieList: Slices(Words("q3204", "third fourth fifth"), colours: 4, unit: "°"), category: 1),
            new PieScript(Template("q3204_2", [L(90), L(30, 61, 30), Is("360-(@x0@+@x1@)"), L(12, 19, 2)], "#360 / @x1@ * @x3@#",
                ["#360 / @x0@ * @x3@#", "#360 / @x0@ * (@x3@ - 1)#", "#360 / @x1@ * (@x3@ + 1)#"]),
                pieList: Slices(Words("q3204", "third fourth fifth"), colours: 4, unit: "°"), category: 1),
            new PieScript(Template("q3204_3", [L(90), L(90), L(180), L(12, 29, 2)], "#360 / @x2@ * @x3@#",
                ["#360 / @x0@ * @x3@#", "#360 / @x0@ * (@x3@ - 1)#", "#360 / @x2@ * (@x3@ + 1)#"]),
                pieList: Slices(Words("q3204", "third fourth fifth"), colours: 4, unit: "°"), category: 1)),
        [3206, Choose, Write] = () => Variants(
            new PieScript(Template("q3206_1", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"), L(24, 61, 6)], "#360 / @x0@ * @x4@#",
                ["#360 / @x0@ * (@x4@ + 2)#", "#360 / @x0@ * (@x4@ - 1)#", "#360 / @x0@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3206", "black blue purple green"), colours: 6, unit: "°"), category: 1),
            new PieScript(Template("q3206_2", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"), L(24, 61, 6)], "#360 / @x1@ * @x4@#",
                ["#360 / @x1@ * (@x4@ + 2)#", "#360 / @x1@ * (@x4@ - 1)#", "#360 / @x1@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3206", "black blue purple green"), colours: 6, unit: "°"), category: 1),
            new PieScript(Template("q3206_3", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"), L(24, 61, 6)], "#360 / @x2@ * @x4@#",
                ["#360 / @x2@ * (@x4@ + 2)#", "#360 / @x2@ * (@x4@ - 1)#", "#360 / @x2@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3206", "black blue purple green"), colours: 6, unit: "°"), category: 1),
            new PieScript(Template("q3206_4", [L(45), L(90), L(135), L(90), L(20, 60, 2)], "#360 / @x3@ * @x4@#",
                ["#360 / @x3@ * (@x4@ + 2)#", "#360 / @x3@ * (@x4@ - 1)#", "#360 / @x3@ * (@x4@ + 1)#"]),
                pieList: Slices(Words("q3206", "black blue purple green"), colours: 6, unit: "°"), category: 1)),
        [3218, Write] = () => Variants(
            new PieScript(Template("q3218_1",
                [L(10, 31, 10), L(10, 31, 10), L(10, 16), L(10, 20), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x1@ * @x5@")],
                "#(@x6@ * 100) / @x1@ * @x0@ / 100#",
                ["#(@x6@ * 100) / @x1@ * @x0@ / 100 + 2#", "#(@x6@ * 100) / @x1@ * @x0@ / 100 - 2#", "#(@x6@ * 100) / @x1@ * @x0@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1),
            new PieScript(Template("q3218_2",
                [L(10, 31, 10), L(10, 16), L(10, 31, 10), L(10, 20), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x2@ * @x5@")],
                "#(@x6@ * 100) / @x2@ * @x0@ / 100#",
                ["#(@x6@ * 100) / @x2@ * @x0@ / 100 + 2#", "#(@x6@ * 100) / @x2@ * @x0@ / 100 - 2#", "#(@x6@ * 100) / @x2@ * @x0@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1),
            new PieScript(Template("q3218_3",
                [L(10, 16), L(10, 31, 10), L(10, 31, 10), L(10, 20), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x2@ * @x5@")],
                "#(@x6@ * 100) / @x2@ * @x1@ / 100#",
                ["#(@x6@ * 100) / @x2@ * @x1@ / 100 + 2#", "#(@x6@ * 100) / @x2@ * @x1@ / 100 - 2#", "#(@x6@ * 100) / @x2@ * @x1@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1),
            new PieScript(Template("q3218_4",
                [L(10, 31, 10), L(10, 16), L(10, 20), L(10, 31, 10), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x3@ * @x5@")],
                "#(@x6@ * 100) / @x3@ * @x0@ / 100#",
                ["#(@x6@ * 100) / @x3@ * @x0@ / 100 + 2#", "#(@x6@ * 100) / @x3@ * @x0@ / 100 - 2#", "#(@x6@ * 100) / @x3@ * @x0@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1),
            new PieScript(Template("q3218_5",
                [L(10, 16), L(10, 31, 10), L(10, 20), L(10, 31, 10), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x3@ * @x5@")],
                "#(@x6@ * 100) / @x3@ * @x1@ / 100#",
                ["#(@x6@ * 100) / @x3@ * @x1@ / 100 + 2#", "#(@x6@ * 100) / @x3@ * @x1@ / 100 - 2#", "#(@x6@ * 100) / @x3@ * @x1@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1),
            new PieScript(Template("q3218_6",
                [L(10, 20), L(10, 16), L(10, 31, 10), L(10, 31, 10), Is("100 - (@x0@+@x1@+@x2@+@x3@)"), L(2, 4), Is("@x3@ * @x5@")],
                "#(@x6@ * 100) / @x3@ * @x2@ / 100#",
                ["#(@x6@ * 100) / @x3@ * @x2@ / 100 + 2#", "#(@x6@ * 100) / @x3@ * @x2@ / 100 - 2#", "#(@x6@ * 100) / @x3@ * @x2@ / 100 + 4#"]),
                pieList: Slices(Words("q3218", "a b c d e"), colours: 2, unit: "%"), category: 1)),
    };
}
