/*
 * Builds Grade 2 questions on hundreds, tens and ones: composing a number from its digits, naming
 * a place, and reading or writing numbers. An entry's lambda draws the parts, and Is adds a value
 * computed from those drawn before it. Answers and labels then refer to draws and computed values
 * alike by their position in the list. Many wrong answers are the right number with two digits
 * exchanged, and Variants groups questions whose right answer changes with the numbers shown.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    static readonly Section Grade2NumbersTo999 = new()
    {
        // Hundreds and tens
        [3337, Choose] = () => new FormQuestions(Template("q3337", [L(1, 8)], "@x0@", ["@x0@ * 1000", "@x0@ * 10000", "@x0@ * 10"], picture: 1624)),
        [3338, Choose] = () => new FormQuestions(Template("q3338", [L(2, 8)], "@x0@ * 10", ["@x0@ * 1000", "@x0@", "@x0@ * 100"], picture: 1624)),

        // Hundreds, tens and ones
        [3339, Write] = () => new FormQuestions(Template("q3339", [L(1, 7), L(1, 6), L(1, 6)], "(@x0@ * 100)+(@x1@ * 10)+@x2@",
            ["(@x0@ * 10)+(@x1@ * 100)+@x2@", "@x0@+@x1@+@x2@", "(@x0@ * 100)+(@x1@ * 10)+(@x2@ * 10)"], picture: 1625)),
        [3342, Write] = () => new FormQuestions(Template("q3342", [L(1, 10), L(1, 9), L(1, 4)], "(@x2@ * 100)+(@x1@ * 10)+@x0@",
            ["(@x2@ * 10)+(@x1@ * 100)+@x0@", "@x0@+@x1@+@x2@", "(@x2@ * 100)+(@x1@ * 10)+(@x0@ * 10)"], picture: 1626)),
        [3379, Choose] = () => Variants(
            Simple("q3379_1", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), Is("@x0@+@x1@+@x2@")],
                correct: Word("q3379_equal"), wrong: [Word("q3379_upToTen"), Word("q3379_upToHundred"), Word("q3379_all")]),
            Simple("q3379_1", [L(100, 1000, 100), L(10, 50, 10), L(5, 10), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")],
                correct: Word("q3379_upToTen"), wrong: [Word("q3379_equal"), Word("q3379_upToHundred"), Word("q3379_all")]),
            Simple("q3379_1", [L(100, 500, 100), L(50, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), Is("(@x0@/10)+(@x1@*10)+@x2@")],
                correct: Word("q3379_upToHundred"), wrong: [Word("q3379_equal"), Word("q3379_upToTen"), Word("q3379_all")])),

        // Place value
        [3345, Choose, Write] = () => Simple("q3345", [L(100, 900, 100), L(10, 90, 10), L(1, 10), Is("@x0@+@x1@+@x2@")],
            correct: "@x1@/10", wrong: ["@x0@/100", "@x2@", "@x1@/10 + 1"], picture: 1627),
        [3346, Choose] = () => Simple("q3346", [L(4, 10), Is("@x0@*2")],
            correct: "(@x0@*100)+(@x0@*10)", wrong: ["((@x0@)*100)+@x0@", "((@x0@-1)*100)+(@x0@-1)", "((@x0@-1)*100)+((@x0@-1)*10)"]),
        [3347, Write] = () => new ForkQuestions(Template("q3347", [L(1, 6), L(1, 6), L(1, 6)], "(@x0@)+(@x1@*10)+(@x2@*100)",
            ["(@x0@)+(@x1@*10)+(@x2@*100)+1", "(@x0@)+(@x1@*10)+(@x2@*100)+2", "(@x0@)+(@x1@*10)+(@x2@*100)+3"], picture: 1628)),

        // Reading and writing numbers
        [3315, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3315", [L(100), L(20, 60, 10), L(6, 10), Is("@x0@ + @x1@ + @x2@"),
                Is("@x0@ + (@x1@ / 10) + (@x2@ * 10)"), Is("(@x0@ / 10) + (@x1@ * 10) + @x2@"), Is("(@x0@ / 100) + @x1@ + (@x2@ * 100)")],
            "@x3@", ["@x4@", "@x5@", "@x6@"], picture: 1620)),
        [3316, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3316",
            [L(100, 300, 100), L(30, 60, 10), L(6, 10), Is("@x0@ + @x1@ + @x2@"), Is("@x0@ + (@x1@ / 10) + (@x2@ * 10)"),
                Is("(@x0@ / 10) + (@x1@ * 10) + @x2@"), Is("(@x0@ / 100) + @x1@ + (@x2@ * 100)")],
            "@x3@", ["@x4@", "@x5@", "@x6@"])),
        [3317, Write] = () => Simple("q3317", [L(150, 800).InWords()], correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ + 2", "@x0@ + 3"]),
        [3348, Write] = () => Simple("q3348", [L(1, 10), L(1, 10), L(1, 10)],
            correct: "(@x0@)+(@x1@*10)+(@x2@*100)", wrong: ["(@x0@)+(@x1@*10)+(@x2@*100)+1", "(@x0@)+(@x1@*10)+(@x2@*100)+2", "(@x0@)+(@x1@*10)+(@x2@*100)+3"],
            picture: 1629, labels: ["@x0@", "@x1@", "@x2@"]),
        [3351, Write] = () => new ForkQuestions(Template("q3351", [L(1, 9), L(1, 9), L(1, 9)], "(@x0@)+(@x1@*10)+(@x2@*100)",
            ["(@x0@)+(@x1@*10)+(@x2@*100)+1", "(@x0@)+(@x1@*10)+(@x2@*100)+2", "(@x0@)+(@x1@*10)+(@x2@*100)+3"], picture: 1630)),
        [3352, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3352",
            [L(100, 500, 100), L(10, 90, 10), L(5, 9), Is("@x0@+@x1@+@x2@"), Is("(@x0@*10)+@x1@+@x2@"),
                Is("@x0@+@x1@+(@x2@*10)"), Is("(@x0@/100)+@x1@+(@x2@*100)")],
            "@x3@", ["@x4@", "@x5@", "@x6@"])),
        [3353, Choose] = () => Variants(
            Simple("q3353_1", [L(100, 1000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"), Is("@x0@+@x1@")],
                correct: Word("childName1"), wrong: [Word("childName2"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 1631, labels: ["$@x2@", "$@x3@", Word("childName1"), Word("childName2")]),
            Simple("q3353_1", [L(100, 1000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"), Is("@x0@+@x1@")],
                correct: Word("childName2"), wrong: [Word("childName1"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 1631, labels: ["$@x3@", "$@x2@", Word("childName1"), Word("childName2")])),
    };
}
