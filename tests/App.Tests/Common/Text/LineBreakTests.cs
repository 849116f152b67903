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
    public void Broken_lines_fit_and_read_from_the_top()
    {
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        var main = new TheMain();
        for (int i = 0; i < samples.Length; i++)
        {
            var plain = scene.Add(
                new Text
                {
                    At = Place.Top(60 + i * 540, 700, 500, -190),
                    FontSize = 46,
                    Align = Align.Right,
                }
            );
            plain.Attach(new TextArabicLinesFix()).FixLines(ArabicFixer.Fix(samples[i], true, false));
            scene.Add(
                new Text(samples[i])
                {
                    At = Place.Top(60 + i * 540, 330, 500, 370),
                    FontSize = 36,
                    Align = Align.Right,
                    Direction = TextDirection.RightToLeft,
                    Colour = "#0779AC",
                }
            );
            Assert.Equal(plain.Value.Split('\n').Length, plain.LineStarts.Count);
            var onOneLine = string.Join(' ', Enumerable.Reverse(plain.Value.Split('\n')));
            var read = ArabicFixer.UnFix(onOneLine).Replace('\u00A0', ' ');
            Assert.Equal(samples[i].Replace('\n', ' '), read);
        }
        TestWindow.Show(scene).Save("wrapped-arabic");
    }
}
