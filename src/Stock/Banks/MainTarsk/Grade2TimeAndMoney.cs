/*
 * Builds Grade 2 questions on months, quarter hours, coins and dinars. The calendar entries pass
 * the facts of one month to Month, which turns them into six questions on the same picture, using
 * the two name arrays for neighbouring months and days. The other entries draw numbers or use
 * fixed answers directly.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// The month facts must agree with each other and follow on: April starts on 2 and has 30 days,
    /// and (2 + 30) % 7 = 4 starts May. In 4315, x0 starts at 4 and steps by 2, which keeps 100 - 5
    /// * x0 divisible by 10; x0 = 6 gives 7. The six variants of 4314 cover every pair of the four
    /// draws, so their lists must stay in the same order.
    /// </summary>
    static readonly Section Grade2TimeAndMoney = new()
    {
        // Months and the calendar
        [4302, Choose] = () => Month(1, picture: 1979, days: 31, fridays: 5, firstDay: 3),
        [4303, Choose] = () => Month(2, picture: 1980, days: 28, fridays: 4, firstDay: 6),
        [4304, Choose] = () => Month(3, picture: 1981, days: 31, fridays: 4, firstDay: 6),
        [4305, Choose] = () => Month(4, picture: 1982, days: 30, fridays: 4, firstDay: 2),
        [4306, Choose] = () => Month(5, picture: 1983, days: 31, fridays: 5, firstDay: 4),
        [4307, Choose] = () => Month(6, picture: 1984, days: 30, fridays: 4, firstDay: 0),
        [4308, Choose] = () => Month(8, picture: 1985, days: 31, fridays: 5, firstDay: 5),
        [4309, Choose] = () => Month(9, picture: 1986, days: 30, fridays: 4, firstDay: 1),
        [4310, Choose] = () => Month(10, picture: 1987, days: 31, fridays: 5, firstDay: 3),
        [4311, Choose] = () => Month(11, picture: 1988, days: 30, fridays: 4, firstDay: 6),
        [4312, Choose] = () => Month(12, picture: 1989, days: 31, fridays: 4, firstDay: 1),

        // Quarter hours
        [4313, Choose] = () => Simple("q4313", [L(15, 26, 5), L(40, 60, 5)],
            correct: "#@x1@-@x0@#", wrong: ["#@x1@-@x0@+5#", "#@x1@-@x0@+10#", "#@x1@-@x0@+15#"]),
        [4316, Choose] = () => Variants(
            Simple("q4316_1", [], correct: "30", wrong: ["45", "15", "25"]),
            Simple("q4316_2", [], correct: "45", wrong: ["30", "15", "25"]),
            Simple("q4316_3", [], correct: "15", wrong: ["30", "45", "25"]),
            Simple("q4316_4", [], correct: "15", wrong: ["30", "45", "25"]),
            Simple("q4316_5", [], correct: "30", wrong: ["15", "45", "25"])),

        // Coins
        [4315, Choose, Write] = () => Simple("q4315", [L(4, 9, 2)],
            correct: "#(100-(@x0@*5))/10#", wrong: ["#(100-(@x0@*5))/10+1#", "#(100-(@x0@*5))/10-1#", "#(100-(@x0@*5))/10-2#"], picture: 1846),

        // Dinars
        [4314, Fill] = () => Variants(
            Boxes("q4314_1", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x1@#"], picture: 1990),
            Boxes("q4314_2", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x2@#"], picture: 1990),
            Boxes("q4314_3", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x3@#"], picture: 1990),
            Boxes("q4314_4", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x1@+@x2@#"], picture: 1990),
            Boxes("q4314_5", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x1@+@x3@#"], picture: 1990),
            Boxes("q4314_6", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x2@+@x3@#"], picture: 1990)),
    };

    /// <summary>
    /// The table above is initialized before this array, which works because its lambdas call Month
    /// only later; a direct call there would find null. Entries are keys passed to Word, in
    /// calendar order.
    /// </summary>
    static readonly string[] months =
        ["January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November", "December"];
    /// <summary>
    /// Starts with Sunday so that firstDay can be used as an index.
    /// </summary>
    static readonly string[] weekdays = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];

    /// <summary>Questions about the calendar of a month. Weekdays count from Sunday, which is 0.</summary>
    static MultiQuestions Month(int month, int picture, int days, int fridays, int firstDay)
    {
        // Adding 11 turns the 1-based month into an index and keeps the sum positive for steps
        // down to -2: January with -2 gives 10, November.
        string Name(int later) => Word(months[(month + later + 11) % 12]);
        // The previous day is asked for as 6 later, since a step of -1 would give a negative index
        // when firstDay is 0.
        string Weekday(int later) => Word(weekdays[(firstDay + later) % 7]);
        // Days must be 28 to 31, so that removing it from that range leaves exactly three wrong
        // answers; 30 leaves 28, 29 and 31. Fridays must be 4 or 5, because 9 - fridays then gives
        // the other one.
        return Variants(
            Simple("q4302_1", [], correct: Name(0), wrong: [Name(1), Name(-1), Name(2)], picture: picture),
            Simple("q4302_2", [], correct: $"{days}",
                wrong: [.. Enumerable.Range(28, 4).Where(other => other != days).Select(other => $"{other}")], picture: picture),
            Simple("q4302_3", [], correct: Name(-1), wrong: [Name(1), Name(-2), Name(2)], picture: picture),
            Simple("q4302_4", [], correct: Name(1), wrong: [Name(-1), Name(2), Name(-2)], picture: picture),
            Simple("q4302_5", [], correct: $"{fridays}", wrong: [$"{9 - fridays}", "3", "6"], picture: picture),
            Simple("q4302_6", [], correct: Weekday(0), wrong: [Weekday(1), Weekday(6), Weekday(2)], picture: picture));
    }
}
