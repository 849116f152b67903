namespace Vantoq.Questions.Topics;

/// <summary>Equal groups of things. Each variant has its thing, the number of things in a group, and the most groups. x holds the number of groups.</summary>
public abstract class EqualGroups(params (string Thing, int Each, int Most)[] variants) : TopicQuestion(variants.Length)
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

    protected virtual int Fewest => 2;

    protected override void Draw() => x = [Between(Fewest, variants[Variant - 1].Most)];

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, 1);

    protected double Groups => x[0];
    protected int Each => variants[Variant - 1].Each;

    protected void AskFor(string key)
    {
        Ask(key, Groups, Each);
        Picture(new GroupsFigure(variants[Variant - 1].Thing, (int)Groups, Each, ""));
    }

    protected static Phrase Times(double groups, double each, double product) => $"{groups} × {each} = {product}";
}

/// <summary>Which sentence describes the groups?</summary>
public sealed class multibly1() : EqualGroups(SmallGroups)
{
    protected override void Show()
    {
        AskFor("q113");
        int[] others = Each switch // wrong sizes of a group; stored rows pick them by their places, so their order must stay
        {
            2 => [5, 4, 3],
            3 => [2, 4, 5],
            4 => [5, 2, 3],
            _ => [2, 4, 3],
        };
        Answer(
            Sentence(Groups, Each),
            [.. others.Select(each => Sentence(Groups, each)), Sentence(Groups + 1, 2), Sentence(Groups + 1, 3)]
        );
    }

    static Phrase Sentence(double groups, double each) =>
        Word("groupsOf").Replace("@x0@", NumberText.Of(groups)).Replace("@x1@", NumberText.Of(each));
}

/// <summary>Which product describes the groups? Wrong answers have another factor or another result.</summary>
public sealed class multibly2() : EqualGroups(SmallGroups)
{
    protected override void Show()
    {
        AskFor("q114");
        var all = Groups * Each;
        int[] sizes = Each switch
        {
            2 => [3, 4, 4, 3],
            3 => [4, 2, 4, 2],
            4 => [3, 2, 2, 3],
            _ => [4, 2, 4, 3],
        };
        Answer(
            Times(Groups, Each, all),
            Times(Groups, sizes[0], all),
            Times(Groups, sizes[1], all),
            Times(Groups + 1, Each, all),
            Times(Groups, Each, Groups * sizes[2]),
            Times(Groups, Each, Groups * sizes[3])
        );
    }
}

/// <summary>How many things are there in all?</summary>
public sealed class multibly3()
    : EqualGroups(("orange", 3, 4), ("banana", 3, 4), ("crayon", 5, 3), ("shoe", 2, 5), ("ball", 4, 3), ("bee", 3, 4))
{
    protected override void Show()
    {
        var (groups, all) = (Groups, Groups * Each);
        AskFor($"q115_{Variant}");
        Answer(
            all,
            Variant switch
            {
                1 => [groups, 2 * groups, 4 * groups, 5 * groups, 6 * groups],
                2 => [all - 3, all + 3, all + 9, 5 * groups, all + 6],
                3 => [groups, all + 5, all - 5, all + 10, 6 * groups],
                4 => [groups, 5 * groups, 4 * groups, 3 * groups, 6 * groups],
                5 => [groups, all + 4, 2 * groups, all + 12, all + 8],
                _ => [groups, 2 * groups, all + 3, all + 9, all + 6],
            }
        );
    }
}

/// <summary>
/// Which fact of a times table do the groups show, such as 3 × 5 = 15? "others" has a word for each number of groups: the first factors of the wrong
/// answers. Stored rows pick these by their places, so their order must stay.
/// </summary>
public abstract class TableFact(int table, string others, params (string Thing, int Most)[] variants)
    : EqualGroups([.. variants.Select(variant => (variant.Thing, table, variant.Most))])
{
    protected override int Fewest => table == 2 ? 2 : 1; // a single group shows 1 × 3, which belongs to the table, too

    protected override void Show()
    {
        AskFor("q121");
        Answer(Fact(Groups), [.. others.Split(' ')[(int)Groups - 1].Select(digit => Fact(digit - '0'))]);

        Phrase Fact(double groups) => Times(groups, table, groups * table);
    }
}

public sealed class multibly5()
    : TableFact(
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
    : TableFact(5, "23456 13456 12456 13256", ("star", 3), ("flower", 4), ("pencil", 3), ("crayon", 3), ("button", 4), ("coin", 4));

public sealed class multibly7()
    : TableFact(3, "23456 13456 21456 23156 23416 23415", ("apple", 4), ("ball", 3), ("leaf", 6), ("kite", 3), ("bee", 6), ("cookie", 6));

public sealed class multibly8()
    : TableFact(4, "23456 13456 21456 23156", ("car", 4), ("cat", 4), ("chair", 3), ("egg", 4), ("cupcake", 4), ("key", 4));

/// <summary>Which division do the groups show, and which product checks it?</summary>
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
    protected override void Store(StoredValues stored) => stored.Picks().Numbers(x, 1).Letter();

    protected override void Show()
    {
        AskFor("q166");
        var all = Groups * Each;
        Answer(
            Pair(Groups, Each, all),
            Pair(Groups + 1, Each, all),
            Pair(Groups - 1, Each, all),
            Pair(Groups, Each, all + 1),
            Pair(Groups, Each, all - 1),
            Pair(Groups, Each + 1, all)
        );

        Phrase Pair(double quotient, double each, double product) => $"{all} ÷ {Each} = {quotient}\n{Groups} × {each} = {product}";
    }
}
