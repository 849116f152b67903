/*
 * Checks that questions can be solved from what is shown to pupils alone. Each key in the table of
 * solutions is a test case: it selects the question to generate and the small calculation that
 * solves it. The question's text and pictures are read into one object, with the drawings replayed
 * on a recording canvas, and the calculation gets nothing but that object. Its result is then
 * compared with the question's own right answer, as a rounded number or as exact text.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>
/// Solves questions only with what pupils see on the English screen, and compares the results with the right answers. "Eng838/2" means the second
/// variant of the question "Eng838".
/// </summary>
public sealed partial class AnswersFromScreensTests : IDisposable
{
    /// <summary>
    /// xUnit creates and disposes one instance per test case, so the preferences are reset after
    /// each question name, not after each of its 20 rounds.
    /// </summary>
    public void Dispose() => Preferences.Reset();

    static AnswersFromScreensTests() => RuntimeHelpers.RunClassConstructor(typeof(TheMain).TypeHandle); // this registers the pictures and widgets

    /// <summary>What pupils see of a question: its text, the numbers in the text, and everything that is drawn in its pictures.</summary>
    sealed record VisibleContent(string Text, double[] Numbers, RecordingCanvas Picture)
    {
        /// <summary>
        /// Numbers count from 0 in the order in which they stand in the text. Numbers in the
        /// picture are not among them, and an index beyond the last number throws.
        /// </summary>
        public double this[int index] => Numbers[index];
        /// <summary>
        /// The order is the order of drawing, on which solutions that use an index depend. The
        /// texts are read again at each access.
        /// </summary>
        public double[] NumbersInPicture => [.. Picture.Texts.SelectMany(NumbersIn)];

        public int ImageCount(string imageName) => Picture.Images.Count(image => image.EndsWith(imageName));

        /// <summary>
        /// The cast comes before the division, because dividing two counts as integers would give 0
        /// for each share below 1. Three of four cells in the colour give 0.75. Colours match only
        /// if their strings are equal.
        /// </summary>
        public double ShareOf(string colour, List<string> colours) => (double)colours.Count(other => other == colour) / colours.Count;

        /// <summary>The time that the hands of the clock show, such as "04!35".</summary>
        public string ClockTime =>
            $"{(Math.Round((Picture.ClockHandAngles[1] - Picture.ClockHandAngles[0] / 12) / 30) + 11) % 12 + 1:00}!{Math.Round(Picture.ClockHandAngles[0] / 6):00}";

        /// <summary>
        /// Finds the column of the date in the drawn calendar and reads the weekday at its head, so
        /// it depends on the order in which the texts were drawn.
        /// </summary>
        public string WeekdayOf(double date)
        {
            // Texts and boxes are paired by index, so the canvas has to record both in the same
            // order.
            List<(string Text, double X)> positionedTexts =
            [
                .. Picture.Texts.Zip(Picture.TextBoxes, (text, textBox) => (text, textBox.Middle.X)),
            ];
            // The search runs from the end, so that an equal text drawn earlier is not taken for
            // the date.
            var column = positionedTexts.FindLast(item => item.Text == $"{date}").X;
            // the picture's first text is the name of the month, and the first text in each column is the weekday
            var weekday = positionedTexts.Skip(1).First(item => item.X == column).Text;
            // The drawn weekday may be shortened: "Mon" gives "Monday". Single throws if the text
            // fits no day or several, as "T" would.
            return Enum.GetNames<DayOfWeek>().Single(name => name.StartsWith(weekday, StringComparison.Ordinal));
        }
    }

    /// <summary>
    /// A solution returns either a double, which is compared as a number, or a string, which has to
    /// equal the answer exactly. Counts therefore need a cast to double, as a boxed int would be
    /// compared with the answer's string. In strings, "!" separates the boxes of an answer: for 17
    /// and 5, "Division12" gives "2!3", the remainder and then the quotient. For clocks, angle 0
    /// belongs to the minute hand: 210 and 137.5 degrees give 35 minutes and (137.5 - 17.5) / 30 =
    /// 4 hours.
    /// </summary>
    static readonly Dictionary<string, Func<VisibleContent, object>> solutions = new()
    {
        // questions with all numbers in their text
        ["Division"] = content => Math.Floor(content[0] / content[1]),
        ["Div1"] = content => Math.Ceiling(content[0] / content[1]),
        ["Equations736"] = content => content[0] / content[1],
        ["proportion4"] = content => content[1] / content[0] * content[2],
        ["Eng839"] = content => 90 - content[0],
        ["Lcm"] = content =>
            string.Join(
                ", ",
                Enumerable.Range(1, (int)content[2] - 1).Where(number => number % content[0] == 0 && number % content[1] == 0)
            ),
        ["Decimals635"] = content =>
            content[0] < content[1] ? "<"
            : content[0] > content[1] ? ">"
            : "=",
        ["Division12"] = content => $"{content[0] % content[1]}!{Math.Floor(content[0] / content[1])}",
        // questions with formulas in their text
        ["Fraction425"] = content => content[0] / content[1] + content[2] / content[3],
        ["Fraction436"] = content => content[0] / content[1],
        ["Fraction437"] = content => (content[2] + content[3] / content[4]) / (content[0] / content[1]),
        ["Decimals436"] = content => content[0] + content[1] / content[2],
        // questions about things or colours in their picture
        ["Decimals447 chosen"] = content =>
            content.Picture.Texts.Sum(text => text.EndsWith("JD") ? NumbersIn(text)[0] : NumbersIn(text).Sum() / 100),
        ["EquationBasedOnImage"] = content =>
            $"{FormatTerm(content.ImageCount("orange"), "m")} + {FormatTerm(content.ImageCount("strawberry"), "n")}",
        ["Possibilities typed"] = content =>
            content.ShareOf(
                content.Text.Contains("yellow") ? Colours.Yellow
                    : content.Text.Contains("blue") ? Colours.Blue
                    : Colours.Pink,
                content.Picture.EllipseColours
            ),
        ["Fraction_coloring"] = content => content.ShareOf(Colours.Orange, content.Picture.CellColours),
        ["ShapesColoredPartsPercentage"] = content => Math.Floor(100 * content.ShareOf(Colours.Pink, content.Picture.CellColours)),
        ["Statistics101"] = content => (double)content.Picture.EllipseColours.Count,
        // questions with numbers in their picture, except "Eng838/2", which has them in its text
        ["statistics2"] = content => content.NumbersInPicture.Average(),
        ["statistics9"] = content => content.NumbersInPicture.Max() - content.NumbersInPicture.Min(),
        ["Measure4"] = content => 2 * content.NumbersInPicture.Sum(),
        ["Eng838/2"] = content =>
            $"{(content.Numbers[..3].Distinct().Count() == 3 ? "Scalene" : "Isosceles")}\n{(content.Numbers[3..6].Max() switch { > 90 => "Obtuse", 90 => "Right-angled", _ => "Acute" })}",
        ["Eng825/2"] = content => 180 - content.NumbersInPicture.Sum(),
        ["TimeAndDecades3408"] = content => $"{content.NumbersInPicture.Max() - content[0]} days",
        ["Equations744/2"] = content =>
            $"{content.NumbersInPicture[1]} + x = {content.NumbersInPicture[0]}, {content.NumbersInPicture[0] - content.NumbersInPicture[1]}",
        ["TimeAndDecades115/6"] = content => content.WeekdayOf(content[0]),
        // questions with a clock
        ["TimeAndDecades126"] = content => content.ClockTime,
        ["TimeAndDecades3102"] = content => content.ClockTime,
    };

    /// <summary>
    /// A single thing is written without its count: 1 gives "m", while 3 gives "3m".
    /// </summary>
    static string FormatTerm(int count, string letter) => count == 1 ? letter : $"{count}{letter}";

    public static TheoryData<string> SolvedQuestions => [.. solutions.Keys];

    /// <summary>
    /// One round checks only one generated question, so each name gets 20 of them.
    /// </summary>
    [AvaloniaTheory, MemberData(nameof(SolvedQuestions))]
    public void Right_answers_follow_from_what_pupils_can_see(string name)
    {
        // The solutions search for English words such as "yellow" and return English ones such as
        // "days", so the language has to be set before the question is created.
        Language.SetLanguage(isArabic: false);
        for (int i = 0; i < 20; i++)
        {
            // Only a name with exactly one slash matches the pattern: "Eng838/2" becomes topic
            // "Eng838" and variant 2.
            var question = name.Split('/') is [var topic, var variant]
                ? GeneratedQuestion.Create(TopicQuestionTests.CreateQuestion(topic), int.Parse(variant))
                : GeneratedQuestion.Create(TopicQuestionTests.CreateQuestion(name));
            var expected = solutions[name](ReadScreen(question));
            // Rounding both sides to 9 places hides the tiny differences of floating-point
            // arithmetic. The right answer is parsed only if a number is expected, so "3!4" counts
            // as 0.75 there, but stays text otherwise.
            var rightAnswer = expected is double ? (object)Math.Round(ValueOf(question.RightAnswer), 9) : question.RightAnswer;
            Assert.Equal(expected is double number ? Math.Round(number, 9) : expected, rightAnswer);
        }
    }

    /// <summary>
    /// The stored values fix the figure, so this case doesn't depend on chance.
    /// </summary>
    [AvaloniaFact]
    public void A_corner_inside_its_figure_has_a_letter()
    {
        var dart = GeneratedQuestion.Create(
            TopicQuestionTests.CreateQuestion("Eng8722"),
            storedValues: ["2", "3", "4", "5", "6", "1", "4", "3", "A"]
        );
        // The pattern matches only texts of exactly one character, so longer labels are ignored.
        // Sorting makes the drawing order irrelevant, but a missing or repeated letter still
        // fails.
        Assert.Equal(["A", "B", "C", "D"], ReadScreen(dart).Picture.Texts.Where(text => text is ['A' or 'B' or 'C' or 'D']).Order());
    }

    static VisibleContent ReadScreen(GeneratedQuestion question)
    {
        var (area, canvas) = (new SceneObject(), new RecordingCanvas());
        // This has to run before the loop below, which draws the pictures that it put into the
        // area.
        question.Question.prepareUI(area);
        // A question without such a figure gives null, and nothing is drawn. Otherwise the
        // figure's texts come before those of the area's pictures, which sets the order of the
        // numbers in the picture.
        QuestionPicture.CreateFigureForWidget(question.Question.WidgetNumber, question.Question.PictureValues)?.Draw(canvas);
        foreach (var picture in area.Children.OfType<Picture>())
            picture.Drawing?.Draw(canvas, picture.Size);
        return new(question.Text, NumbersIn(question.Text), canvas);
    }

    /// <summary>Reads the value of an answer: a number, a fraction (also one in two boxes, "3!4"), or a mixed number.</summary>
    static double ValueOf(string answer) =>
        NumbersIn(answer) switch
        {
            [var whole] => whole,
            [var numerator, var denominator] => numerator / denominator,
            [var whole, var numerator, var denominator] => whole + numerator / denominator,
            _ => throw new FormatException(answer),
        };

    /// <summary>
    /// Signs are not read, so "-3" gives 3. A text without digits gives an empty array.
    /// </summary>
    static double[] NumbersIn(string text) =>
        [.. NumberPattern().Matches(text).Select(match => double.Parse(match.Value, NumberText.Culture))];

    /// <summary>
    /// A point belongs to the number only if a digit follows, so "12." at the end of a sentence is
    /// read as 12.
    /// </summary>
    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex NumberPattern();
}
