/*
 * Breaks Arabic sample texts into lines with TextArabicLinesFix and checks that no word is lost or
 * moved. Beside each result the canvas shows the unconverted sample as right-to-left text, and the
 * saved picture lets both be compared by eye.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class LineBreakTests
{
    static readonly string[] samples =
    [
        "اشترى أحمد 12 دفتر أوراق بسعر 3.50 JD للدفتر الواحد. كم دينارًا دفع ثمنًا للأوراق كلها؟",
        "أجد ناتج 25 + 17 - (3 × 4) = ، ثم أقارنه بالعدد (30) باستعمال < أو > أو =.",
        "طول القطعة الأولى 120 cm، وطول القطعة الثانية 85 cm. كم يزيد طول الأولى على طول الثانية بالسنتيمتر؟\nأكتب الإجابة في المستطيل.",
        "في الزوج المرتب (3, -5) الإحداثي الأول هو 3 والثاني -5، ونسبة النجاح 85% من 40 طالبًا.",
        "أكتب عدد العشرات، ثم أقارن بين العشرات وبين المئات في العددين، وأقرأ عشرات الألوف ومئات الألوف.",
    ];

    [AvaloniaFact]
    public void Arabic_lines_are_broken_where_they_fit_and_run_from_top_to_bottom()
    {
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        var main = new TheMain();
        for (int i = 0; i < samples.Length; i++)
        {
            var fixedText = scene.Add(
                new Text
                {
                    Placement = Placement.Top(60 + i * 540, 700, 500, -190),
                    FontSize = 46,
                    Align = Align.Right,
                }
            );
            fixedText.Attach(new TextArabicLinesFix()).FixLines(ArabicFixer.Fix(samples[i], true, false));
            scene.Add(
                new Text(samples[i])
                {
                    Placement = Placement.Top(60 + i * 540, 330, 500, 370),
                    FontSize = 36,
                    Align = Align.Right,
                    Direction = TextDirection.RightToLeft,
                    Colour = "#0779AC",
                }
            );
            // LineStarts must keep one entry for each line of the broken text.
            Assert.Equal(fixedText.Value.Split('\n').Length, fixedText.LineStarts.Count);
            var singleLine = string.Join(' ', Enumerable.Reverse(fixedText.Value.Split('\n')));
            var originalOrder = ArabicFixer.UnFix(singleLine).Replace('\u00A0', ' ');
            // The sample's own line break became a space in the joined line, so it is compared as
            // one.
            Assert.Equal(samples[i].Replace('\n', ' '), originalOrder);
        }
        TestWindow.Show(scene).SavePicture("wrapped-arabic");
    }
}
