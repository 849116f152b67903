namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions with a picture of equal groups. Each variant has its own kind of things and its own group size. x holds the number of
/// groups.
/// </summary>
public abstract class EqualGroups(params (string Thing, int GroupSize, int MaxGroups)[] variants) : TopicQuestion(variants.Length)
{
    protected static readonly (string, int, int)[] SmallGroups =
    [
        ("apple", 3, 3),
        ("star", 3, 3),
        ("pencil", 5, 3),
        ("cherry", 2, 5),
        ("car", 4, 3),
        ("flower", 3, 3),
        ("fish", 3, 3),
        ("egg", 3, 3),
    ];

    protected virtual int MinGroups => 2;

    protected override void DrawValues() => x = [DrawInteger(MinGroups, variants[Variant - 1].MaxGroups)];

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().Numbers(x, 1);

    protected double GroupCount => x[0];
    protected int GroupSize => variants[Variant - 1].GroupSize;

    protected void SetTextAndPicture(string key)
    {
        SetQuestionText(key, GroupCount, GroupSize);
        ShowPicture(new EqualGroupsFigure(variants[Variant - 1].Thing, (int)GroupCount, GroupSize, ""));
    }

    protected static FormattedText EquationText(double groupCount, double groupSize, double product) =>
        $"{groupCount} × {groupSize} = {product}";
}

/// <summary>Asks which sentence describes a picture of equal groups, such as "3 groups of 4".</summary>
public sealed class multibly1() : EqualGroups(SmallGroups)
{
    protected override void Show()
    {
        SetTextAndPicture("q113");
        int[] wrongGroupSizes = GroupSize switch // keep this order: stored answers refer to wrong answers by their index
        {
            2 => [5, 4, 3],
            3 => [2, 4, 5],
            4 => [5, 2, 3],
            _ => [2, 4, 3],
        };
        SetAnswers(
            GroupsText(GroupCount, GroupSize),
            [
                .. wrongGroupSizes.Select(groupSize => GroupsText(GroupCount, groupSize)),
                GroupsText(GroupCount + 1, 2),
                GroupsText(GroupCount + 1, 3),
            ]
        );
    }

    static FormattedText GroupsText(double groupCount, double groupSize) =>
        Translate("groupsOf").Replace("@x0@", NumberText.Format(groupCount)).Replace("@x1@", NumberText.Format(groupSize));
}

/// <summary>Asks which product describes a picture of equal groups. Wrong answers have a wrong factor or a wrong result.</summary>
public sealed class multibly2() : EqualGroups(SmallGroups)
{
    protected override void Show()
    {
        SetTextAndPicture("q114");
        var total = GroupCount * GroupSize;
        int[] wrongGroupSizes = GroupSize switch
        {
            2 => [3, 4, 4, 3],
            3 => [4, 2, 4, 2],
            4 => [3, 2, 2, 3],
            _ => [4, 2, 4, 3],
        };
        SetAnswers(
            EquationText(GroupCount, GroupSize, total),
            EquationText(GroupCount, wrongGroupSizes[0], total),
            EquationText(GroupCount, wrongGroupSizes[1], total),
            EquationText(GroupCount + 1, GroupSize, total),
            EquationText(GroupCount, GroupSize, GroupCount * wrongGroupSizes[2]),
            EquationText(GroupCount, GroupSize, GroupCount * wrongGroupSizes[3])
        );
    }
}

/// <summary>Asks for the total number of things in equal groups.</summary>
public sealed class multibly3()
    : EqualGroups(("orange", 3, 4), ("banana", 3, 4), ("crayon", 5, 3), ("shoe", 2, 5), ("ball", 4, 3), ("bee", 3, 4))
{
    protected override void Show()
    {
        var (groupCount, total) = (GroupCount, GroupCount * GroupSize);
        SetTextAndPicture($"q115_{Variant}");
        SetAnswers(
            total,
            Variant switch
            {
                1 => [groupCount, 2 * groupCount, 4 * groupCount, 5 * groupCount, 6 * groupCount],
                2 => [total - 3, total + 3, total + 9, 5 * groupCount, total + 6],
                3 => [groupCount, total + 5, total - 5, total + 10, 6 * groupCount],
                4 => [groupCount, 5 * groupCount, 4 * groupCount, 3 * groupCount, 6 * groupCount],
                5 => [groupCount, total + 4, 2 * groupCount, total + 12, total + 8],
                _ => [groupCount, 2 * groupCount, total + 3, total + 9, total + 6],
            }
        );
    }
}

/// <summary>
/// Asks which equation of a times table a picture represents, such as 3 × 5 = 15. wrongFactors has a word such as "23456" for each number of groups.
/// Its digits are the first factors of the wrong answers. Their order must not change, because stored answers refer to wrong answers by their index.
/// </summary>
public abstract class TimesTableQuestion(int factor, string wrongFactors, params (string Thing, int MaxGroups)[] variants)
    : EqualGroups([.. variants.Select(variant => (variant.Thing, factor, variant.MaxGroups))])
{
    protected override int MinGroups => factor == 2 ? 2 : 1; // one group is possible, except for factor 2: 1 × 3 belongs to the times table, too

    protected override void Show()
    {
        SetTextAndPicture("q121");
        SetAnswers(ProductText(GroupCount), [.. wrongFactors.Split(' ')[(int)GroupCount - 1].Select(digit => ProductText(digit - '0'))]);

        FormattedText ProductText(double groupCount) => EquationText(groupCount, factor, groupCount * factor);
    }
}

public sealed class multibly5()
    : TimesTableQuestion(
        2,
        "23456 13456 12456 12356 12346 12354",
        ("cherry", 6),
        ("shoe", 4),
        ("sock", 6),
        ("bicycle", 4),
        ("duck", 4),
        ("glasses", 3),
        ("bird", 4),
        ("candy", 6),
        ("lemon", 6)
    );

public sealed class multibly6()
    : TimesTableQuestion(
        5,
        "23456 13456 12456 13256",
        ("star", 3),
        ("flower", 4),
        ("pencil", 3),
        ("crayon", 3),
        ("button", 4),
        ("coin", 4)
    );

public sealed class multibly7()
    : TimesTableQuestion(
        3,
        "23456 13456 21456 23156 23416 23415",
        ("apple", 4),
        ("ball", 3),
        ("leaf", 6),
        ("kite", 3),
        ("bee", 6),
        ("cookie", 6)
    );

public sealed class multibly8()
    : TimesTableQuestion(4, "23456 13456 21456 23156", ("car", 4), ("cat", 4), ("chair", 3), ("egg", 4), ("cupcake", 4), ("key", 4));

/// <summary>Asks which division a picture of equal groups represents, and which product checks its result.</summary>
public sealed class Devide1()
    : EqualGroups(
        ("cherry", 2, 5),
        ("shoe", 2, 5),
        ("sock", 2, 5),
        ("apple", 3, 5),
        ("ball", 3, 5),
        ("star", 5, 3),
        ("crayon", 5, 3),
        ("egg", 4, 3),
        ("candy", 4, 3)
    )
{
    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        SetTextAndPicture("q166");
        var total = GroupCount * GroupSize;
        SetAnswers(
            DivisionAndProductText(GroupCount, GroupSize, total),
            DivisionAndProductText(GroupCount + 1, GroupSize, total),
            DivisionAndProductText(GroupCount - 1, GroupSize, total),
            DivisionAndProductText(GroupCount, GroupSize, total + 1),
            DivisionAndProductText(GroupCount, GroupSize, total - 1),
            DivisionAndProductText(GroupCount, GroupSize + 1, total)
        );

        FormattedText DivisionAndProductText(double quotient, double groupSize, double product) =>
            $"{total} ÷ {GroupSize} = {quotient}\n{GroupCount} × {groupSize} = {product}";
    }
}
