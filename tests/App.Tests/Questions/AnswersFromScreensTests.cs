using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>One question of each shape is solved from what its English screen shows, without a look at the numbers that it was made with. "/2" is its second variant.</summary>
public sealed partial class AnswersFromScreensTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    static AnswersFromScreensTests() => RuntimeHelpers.RunClassConstructor(typeof(TheMain).TypeHandle); // this registers the pictures and widgets

    /// <summary>The numbers of the text, in their order, and what the pictures below it are drawn with.</summary>
    sealed record Screen(string Text, double[] Numbers, RecordingCanvas Picture)
    {
        public double this[int place] => Numbers[place];
        public double[] Written => [.. Picture.Texts.SelectMany(NumbersIn)];

        public int Images(string thing) => Picture.Images.Count(image => image.EndsWith(thing));

        public double Share(string colour, List<string> things) => (double)things.Count(other => other == colour) / things.Count;

        /// <summary>The time that the clock's hands show. The hour hand moves on with the minutes.</summary>
        public string Time =>
            $"{(Math.Round((Picture.Hands[1] - Picture.Hands[0] / 12) / 30) + 11) % 12 + 1:00}!{Math.Round(Picture.Hands[0] / 6):00}";

        public string Weekday(double date)
        {
            List<(string Text, double X)> written = [.. Picture.Texts.Zip(Picture.Places, (text, place) => (text, place.Middle.X))];
            var column = written.FindLast(one => one.Text == $"{date}").X;
            var day = written.Skip(1).First(one => one.X == column).Text; // below the month's name
            return Enum.GetNames<DayOfWeek>().Single(name => name.StartsWith(day, StringComparison.Ordinal));
        }
    }

    static readonly Dictionary<string, Func<Screen, object>> solutions = new()
    {
        // texts
        ["Division"] = s => Math.Floor(s[0] / s[1]),
        ["Div1"] = s => Math.Ceiling(s[0] / s[1]),
        ["Equations736"] = s => s[0] / s[1],
        ["proportion4"] = s => s[1] / s[0] * s[2],
        ["Eng839"] = s => 90 - s[0],
        ["Lcm"] = s => string.Join(", ", Enumerable.Range(1, (int)s[2] - 1).Where(n => n % s[0] == 0 && n % s[1] == 0)),
        ["Decimals635"] = s =>
            s[0] < s[1] ? "<"
            : s[0] > s[1] ? ">"
            : "=",
        ["Division12"] = s => $"{s[0] % s[1]}!{Math.Floor(s[0] / s[1])}",
        // formulas in the text
        ["Fraction425"] = s => s[0] / s[1] + s[2] / s[3],
        ["Fraction436"] = s => s[0] / s[1],
        ["Fraction437"] = s => (s[2] + s[3] / s[4]) / (s[0] / s[1]),
        ["Decimals436"] = s => s[0] + s[1] / s[2],
        // things in the picture
        ["Decimals447 chosen"] = s => s.Picture.Texts.Sum(text => text.EndsWith("JD") ? NumbersIn(text)[0] : NumbersIn(text).Sum() / 100),
        ["EquationBasedOnImage"] = s => $"{Times(s.Images("orange"), "m")} + {Times(s.Images("strawberry"), "n")}",
        ["Possibilities typed"] = s =>
            s.Share(
                s.Text.Contains("yellow") ? Colours.Yellow
                    : s.Text.Contains("blue") ? Colours.Blue
                    : Colours.Pink,
                s.Picture.Balls
            ),
        ["Fraction_coloring"] = s => s.Share(Colours.Orange, s.Picture.Parts),
        ["ShapesColoredPartsPercentage"] = s => Math.Floor(100 * s.Share(Colours.Pink, s.Picture.Parts)),
        ["Statistics101"] = s => (double)s.Picture.Balls.Count,
        // texts in the picture
        ["statistics2"] = s => s.Written.Average(),
        ["statistics9"] = s => s.Written.Max() - s.Written.Min(),
        ["Measure4"] = s => 2 * s.Written.Sum(),
        ["Eng838/2"] = s =>
            $"{(s.Numbers[..3].Distinct().Count() == 3 ? "Scalene" : "Isosceles")}\n{(s.Numbers[3..6].Max() switch { > 90 => "Obtuse", 90 => "Right-angled", _ => "Acute" })}",
        ["Eng825/2"] = s => 180 - s.Written.Sum(),
        ["TimeAndDecades3408"] = s => $"{s.Written.Max() - s[0]} days",
        ["Equations744/2"] = s => $"{s.Written[1]} + x = {s.Written[0]}, {s.Written[0] - s.Written[1]}",
        ["TimeAndDecades115/6"] = s => s.Weekday(s[0]),
        // clocks
        ["TimeAndDecades126"] = s => s.Time,
        ["TimeAndDecades3102"] = s => s.Time,
    };

    static string Times(int count, string letter) => count == 1 ? letter : $"{count}{letter}";

    public static TheoryData<string> Solved => [.. solutions.Keys];

    [AvaloniaTheory, MemberData(nameof(Solved))]
    public void Right_answers_follow_from_what_is_shown(string name)
    {
        Language.Choose(arabic: false);
        for (int i = 0; i < 20; i++)
        {
            var drawn = name.Split('/') is [var topic, var variant]
                ? GeneratedQuestion.Of(TopicQuestionTests.Make(topic), int.Parse(variant))
                : GeneratedQuestion.Of(TopicQuestionTests.Make(name));
            var expected = solutions[name](Read(drawn));
            var right = expected is double ? (object)Math.Round(ValueOf(drawn.RightAnswer), 9) : drawn.RightAnswer;
            Assert.Equal(expected is double number ? Math.Round(number, 9) : expected, right);
        }
    }

    [AvaloniaFact]
    public void A_corner_in_the_middle_of_its_figure_keeps_its_letter()
    {
        var dart = GeneratedQuestion.Of(TopicQuestionTests.Make("Eng8722"), stored: ["2", "3", "4", "5", "6", "1", "4", "3", "A"]);
        Assert.Equal(["A", "B", "C", "D"], Read(dart).Picture.Texts.Where(text => text is ['A' or 'B' or 'C' or 'D']).Order());
    }

    static Screen Read(GeneratedQuestion drawn)
    {
        var (area, canvas) = (new SceneObject(), new RecordingCanvas());
        drawn.Question.prepareUI(area);
        QuestionPicture.OfWidget(drawn.Question.WidgetNumber, drawn.Question.PictureValues)?.Draw(canvas);
        foreach (var picture in area.Children.OfType<Picture>())
            picture.Drawing?.Draw(canvas, picture.Size);
        return new(drawn.Text, NumbersIn(drawn.Text), canvas);
    }

    /// <summary>A number, a fraction (also in two boxes), or a mixed number.</summary>
    static double ValueOf(string answer) =>
        NumbersIn(answer) switch
        {
            [var whole] => whole,
            [var above, var below] => above / below,
            [var whole, var above, var below] => whole + above / below,
            _ => throw new FormatException(answer),
        };

    static double[] NumbersIn(string text) => [.. Number().Matches(text).Select(match => double.Parse(match.Value, NumberText.Culture))];

    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex Number();
}
