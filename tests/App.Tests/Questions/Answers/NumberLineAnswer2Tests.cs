using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class NumberLineAnswer2Tests : AnswerTest
{
    [AvaloniaTheory]
    [InlineData(false, 1, "0.3", 4, "0.4", 3, "0.3")]
    [InlineData(false, 2, "0.6", 6, "1.2", 3, "0.6")]
    [InlineData(true, 4, @"\frac{ 3 }{ 4 }", 1, "0.25", 3, "0.75")]
    [InlineData(true, 3, @"\frac{1}{3}", 2, "0.67", 1, "0.33")] // no decimal is exactly a third
    public void A_mark_is_compared_with_a_number_or_a_fraction(
        bool ofFractions,
        int end,
        string correct,
        int wrongMark,
        string wrong,
        int rightMark,
        string right
    )
    {
        Language.Choose(arabic: false);
        bank.Add(1, "14", () => Asking(correct));
        listed.Add((1, 1));
        var window = Start(1700);
        main.answersTypes[14] = new NumberLineAnswer2
        {
            end = end,
            isNormalfracture = ofFractions,
            whatToShow = "all",
        };
        Rebuild();
        Assert.Equal((false, main.currentAnswer!.getNoAnswerString()), Marked());

        Rebuild();
        Tap(window, wrongMark);
        Assert.Equal((false, wrong), Marked());
        window.Save($"second-line-{end}");
        Return(wrong);
        Assert.Equal((false, wrong), Marked());

        Rebuild();
        Tap(window, rightMark);
        Assert.Equal((true, right), Marked());
    }

    static SimpleQuestion Asking(string correct)
    {
        var question = new SimpleQuestion("Mark the number on the line.", 1, 1, [new(1, 1)], "##" + correct, ".", ".", ".", ".", ".");
        question.setAnswerProperties(14, new NumberLineAnswerProperties(0, 1, 1, "", false, false, false));
        return question;
    }

    void Tap(Avalonia.Controls.Window window, int mark)
    {
        window.Settle();
        var line = main.AnsParents!.Find<NumberLine>()!;
        window.Click(line.Object, (line.Sketch.X(mark) - line.Object.Width / 2, 0));
    }
}
