namespace Vantoq.Questions.Topics;

// Circles that overlap: what belongs to one thing, to another, or to both?

/// <summary>What a horse and a crocodile do and have.</summary>
public sealed class Statistics104() : TopicQuestion(variants: 3)
{
    protected override void Draw() => x = [];

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask($"q287_{Variant}");
        Picture(
            new VennFigure(
                [Word("horse"), Word("crocodile")],
                [
                    [Word("jumb"), Word("q287d")],
                    [Word("sleep"), Word("haveLegs")],
                    [Word("q287c"), Word("eggs")],
                ]
            )
        );
        string[] choices = Variant switch
        {
            1 => ["haveLegs", "jumb", "eggs", "q287c"],
            2 => ["eggs", "jumb", "sleep", "haveLegs"],
            _ => ["jumb", "eggs", "q287c", "haveLegs"],
        };
        Answer(Word(choices[0]), [.. choices[1..].Select(choice => (Phrase)Word(choice))]);
    }
}

/// <summary>Which of ten children play table tennis, swim, or play volleyball?</summary>
public sealed class Statistics105() : TopicQuestion(variants: 6)
{
    protected override void Draw() => x = [];

    protected override void Store(StoredValues stored) => stored.Letter();

    protected override void Show()
    {
        Ask($"q288_{Variant}");
        Picture(
            new VennFigure(
                [Word("bingBong"), Word("swimming"), Word("valleyBall")],
                [Names(1, 2), Names(5, 6), Names(9, 10), Names(3), Names(8), Names(7), Names(4)]
            )
        );
        switch (Variant)
        {
            case 1:
                Answer(Both(9, 10), Both(5, 6), Both(1, 2), Both(4));
                break;
            case 2:
                Answer(Both(1, 2), Both(5, 6), Both(9, 10), Both(4));
                break;
            case 3:
                Answer(Both(7), Both(5, 6), Both(8), Both(3));
                break;
            case 4:
                Answer(Both(3), Both(8, 6), Both(4), Both(1, 2));
                break;
            case 5:
                Answer(1, 2, 3, 4);
                break;
            default:
                Answer(4, 5, 2, 1);
                break;
        }
    }

    static List<string> Names(params int[] children) => [.. children.Select(child => Word($"childName{child}"))];

    static Phrase Both(params int[] children) => Listed(Names(children));
}
