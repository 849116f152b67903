/*
 * Maps ids of first-grade questions to lambdas that build them on demand: tracing numbers, tens
 * and ones, weekdays and parts of the day. The weekday entries go through EachDay, which calls a
 * builder once for each index of the days array and groups the results as variants. Builders turn
 * an index plus an offset into a name with Day, or into a pair with Days. The days array is
 * declared after the section, which works because only the lambdas read it, after static fields
 * have been set.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    static readonly Section Grade1 = new()
    {
        // Writing numbers
        [5800, Trace] = () => Simple("q5800", [], correct: "2!Line", wrong: []),
        [5801, Trace] = () => Simple("q5801", [], correct: "0!Line", wrong: []),
        [5802, Trace] = () => Simple("q5802", [], correct: "3!Line", wrong: []),
        [5803, Trace] = () => Simple("q5803", [], correct: "5!Line", wrong: []),
        [5804, Trace] = () => Simple("q5804", [], correct: "6!Line", wrong: []),
        [5805, Trace] = () => Simple("q5805", [], correct: "7!Line", wrong: []),
        [5806, Trace] = () => Simple("q5806", [], correct: "9!Line", wrong: []),
        [5807, Trace] = () => Simple("q5807", [], correct: "4!Line", wrong: []),
        [5808, Trace] = () => Simple("q5808", [], correct: "1!Line", wrong: []),
        [5809, Trace] = () => Simple("q5809", [], correct: "10!Line", wrong: []),
        [5815, Trace] = () => Simple("q5815", [], correct: "8!Line", wrong: []),

        // Tens and ones
        [5434, Choose] = () => Simple("q5434", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#"), Is("#@x0@*10#")],
            correct: "##@x3@ + @x0@", wrong: ["##@x1@ + @x0@", "##@x0@ + @x1@", "##@x1@ + @x4@"]),

        // Days of the week
        [6325, Choose] = () => Simple("q6325", [],
            correct: Word("1st_Friday"), wrong: [Word("1st_Saturday"), Word("1st_Sunday"), Word("1st_Monday"), Word("1st_Tuesday"), Word("1st_Wednesday")],
            picture: 3061),
        [6326, Either] = () => Simple("q6326", [L(0, 5)], correct: "##@l@x0@@", wrong: ["##@l5@"],
            picture: 3060, labels: Words("1st", "Sunday Monday Tuesday Wednesday Thuresday Friday")),
        [6327, Choose] = () => EachDay(
            day => Simple("q6327", [], correct: Days(day, day + 1), wrong: [Days(day, day + 2), Days(day + 1, day + 3), Days(day + 3, day)])),
        [6328, Choose] = () => EachDay(day => Simple("q6328", [],
                correct: Days(day - 1, day + 1), wrong: [Days(day - 1, day + 2), Days(day - 2, day + 1), Days(day + 1, day + 2)], labels: [Day(day)])),
        [6329, Choose] = () => EachDay(
            day => Simple("q6329", [L(2, 7).Counted("q6329_1", "q6329_2", "q6329_3"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+2#"),
                    Is("(@x0@+3)%7"), Is("(@x0@+4)%7")],
                correct: "##@l9@", wrong: ["##@l10@", "##@l11@", "##@l12@", "##@l13@", "##@l14@"],
                picture: 3062, labels: [.. Enumerable.Range(day, 9).Select(Day), .. Enumerable.Range(0, 6).Select(i => $"##@l@x{i}@@")])),
        [6330, Choose] = () => EachDay(day => Simple("q6330", [], correct: Day(day + 1), wrong: [Day(day + 3), Day(day + 4), Day(day + 5)],
                picture: 3063, labels: [Day(day), Day(day + 2)])),
        [6331, Choose] = () => Variants(
            Simple("q6331_1", [L(9, 11)], correct: "##@l11@", wrong: ["##@l2@", "##@l3@", "##@l4@", "##@l5@", "##@l6@"],
                picture: 3064,
                labels: ["##", .. Words("1st", "Saturday Sunday Monday Tuesday Wednesday Thuresday Friday Saturday Friday Saturday"), "##@l@x0@@"]),
            Simple("q6331_2", [L(2, 7)], correct: "##@l10@", wrong: ["##@l1@", "##@l7@", "##@l9@"],
                picture: 3064,
                labels: ["##", .. Words("1st", "Saturday Sunday Monday Tuesday Wednesday Thuresday Friday Saturday"), Word("q6331_4"), "##@l@x0@@"])),

        // Parts of the day
        [6384, Choose] = () => PartOfDay("q6384", 0, picture: 3091),
        [6385, Choose] = () => PartOfDay("q6385", 1, picture: 3091),
        [6386, Choose] = () => PartOfDay("q6386", 2, picture: 3091, other: "Noon"),
        [6387, Choose] = () => PartOfDay("q6387", 0, picture: 3092),
        [6388, Fill] = () => Boxes("q6388", 967, [], answers: ["##3", "##1", "##2"]),
        [6389, Fill] = () => Boxes("q6389", 968, [], answers: ["##2", "##1", "##4", "##3"]),
        [6390, Fill] = () => Boxes("q6390", 969, [], answers: ["##3", "##1", "##4", "##2"]),
        [6391, Fill] = () => Boxes("q6391", 970, [], answers: ["##2", "##4", "##5", "##3", "##1"]),
    };

    // ---- days of the week

    static readonly string[] days = ["1st_Saturday", "1st_Sunday", "1st_Monday", "1st_Tuesday", "1st_Wednesday", "1st_Thuresday", "1st_Friday"];
    /// <summary>Numbers below 0 and above 6 are days of the weeks before and after.</summary>
    static string Day(int day) => Word(days[(day + days.Length) % days.Length]);
    /// <summary>
    /// Puts two day names on separate lines and drops the first two characters of the second, so
    /// that only the first keeps its leading pair, the place where the literal answers carry their
    /// ##. Both indexes go through Day and may leave the week: Days(6, 7) gives Friday and then
    /// Saturday, since (7 + 7) % 7 is 0.
    /// </summary>
    static string Days(int one, int other) => Day(one) + "\n" + Day(other)[2..];
    /// <summary>
    /// Calls the builder with 0 to 6, Saturday to Friday, and makes one variant from each result.
    /// Builders may add offsets freely within what Day can wrap, which is -7 and up: for day 0,
    /// question 6328 asks for Days(-1, 1), and that becomes Friday and Sunday around Saturday.
    /// </summary>
    static MultiQuestions EachDay(Func<int, Question> about) => Variants([.. Enumerable.Range(0, days.Length).Select(about)]);

    /// <summary>Morning, afternoon, evening or something else.</summary>
    static SimpleQuestion PartOfDay(string text, int right, int picture, string other = "NothingTrue") => Simple(text, [L(9, 11)],
        correct: $"##@l{right}@", wrong: [.. Enumerable.Range(0, 4).Where(part => part != right).Select(part => $"##@l{part}@")],
        picture: picture, labels: Words("Grade_1", $"Morning Afternoon Evening {other}"));
}
