/*
 * Shows one of two fixed Venn diagrams and asks a question about it chosen by Variant. Nothing is
 * drawn at random, so x stays empty and only the screen letter is stored. The right answers are
 * written out by hand rather than derived from the diagram, so a change to a diagram's groups
 * needs a matching change to the answers.
 */
namespace Vantoq.Questions.Topics;

// Questions about Venn diagrams, whose circles overlap where something belongs to several groups.

/// <summary>Asks about a Venn diagram of what horses and crocodiles do and have.</summary>
public sealed class Statistics104() : TopicQuestion(variants: 3)
{
    protected override void DrawValues() => x = [];

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q287_{Variant}");
        ShowPicture(
            new VennFigure(
                [Translate("horse"), Translate("crocodile")],
                [
                    [Translate("jumb"), Translate("q287d")],
                    [Translate("sleep"), Translate("haveLegs")],
                    [Translate("q287c"), Translate("eggs")],
                ]
            )
        );
        // The first choice is the right one. The other entry of its group in the diagram is left
        // out of the choices: variant 1 expects "haveLegs" and doesn't offer "sleep".
        string[] choices = Variant switch
        {
            1 => ["haveLegs", "jumb", "eggs", "q287c"],
            2 => ["eggs", "jumb", "sleep", "haveLegs"],
            _ => ["jumb", "eggs", "q287c", "haveLegs"],
        };
        SetAnswers(Translate(choices[0]), [.. choices[1..].Select(choice => (FormattedText)Translate(choice))]);
    }
}

/// <summary>Asks about a Venn diagram of ten children who play table tennis, swim or play volleyball.</summary>
public sealed class Statistics105() : TopicQuestion(variants: 6)
{
    protected override void DrawValues() => x = [];

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q288_{Variant}");
        // The seven groups place each of the children 1 to 10 exactly once.
        ShowPicture(
            new VennFigure(
                [Translate("bingBong"), Translate("swimming"), Translate("valleyBall")],
                [Names(1, 2), Names(5, 6), Names(9, 10), Names(3), Names(8), Names(7), Names(4)]
            )
        );
        // Variants 1 to 4 are answered with names, and their right answer is one complete group of
        // the diagram, such as children 9 and 10. Variants 5 and 6 are answered with a number.
        switch (Variant)
        {
            case 1:
                SetAnswers(JoinedNames(9, 10), JoinedNames(5, 6), JoinedNames(1, 2), JoinedNames(4));
                break;
            case 2:
                SetAnswers(JoinedNames(1, 2), JoinedNames(5, 6), JoinedNames(9, 10), JoinedNames(4));
                break;
            case 3:
                SetAnswers(JoinedNames(7), JoinedNames(5, 6), JoinedNames(8), JoinedNames(3));
                break;
            case 4:
                SetAnswers(JoinedNames(3), JoinedNames(8, 6), JoinedNames(4), JoinedNames(1, 2));
                break;
            case 5:
                SetAnswers(1, 2, 3, 4);
                break;
            default:
                SetAnswers(4, 5, 2, 1);
                break;
        }
    }

    /// <summary>
    /// Supplies names to the diagram and, through JoinedNames, to the answers, so a child has the
    /// same name in both.
    /// </summary>
    static List<string> Names(params int[] children) => [.. children.Select(child => Translate($"childName{child}"))];

    static FormattedText JoinedNames(params int[] children) => JoinWithCommas(Names(children));
}
