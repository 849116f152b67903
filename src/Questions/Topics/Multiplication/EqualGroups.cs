namespace Vantoq.Questions.Topics;

/// <summary>Equal groups of things; the variant says which things, and how many are in a group.</summary>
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
        Answer(
            Sentence(Groups, Each),
            Sentence(Groups, Each + 1),
            Sentence(Groups, Each + 2),
            Sentence(Groups, Each - 1),
            Sentence(Groups + 1, Each + 1),
            Sentence(Groups + 1, Each)
        );
    }

    static Phrase Sentence(double groups, double each) =>
        Word("groupsOf").Replace("@x0@", NumberText.Of(groups)).Replace("@x1@", NumberText.Of(each));
}

/// <summary>Which product describes the groups? All are true.</summary>
public sealed class multibly2() : EqualGroups(SmallGroups)
{
    protected override void Show()
    {
        AskFor("q114");
        Answer(
            Fact(Groups, Each),
            Fact(Groups, Each + 1),
            Fact(Groups, Each - 1),
            Fact(Groups + 1, Each),
            Fact(Groups + 1, Each + 1),
            Fact(Groups - 1, Each)
        );

        static Phrase Fact(double groups, double each) => Times(groups, each, groups * each);
    }
}

/// <summary>How many are there in all?</summary>
public sealed class multibly3()
    : EqualGroups(("orange", 3, 4), ("banana", 3, 4), ("crayon", 5, 3), ("shoe", 2, 5), ("ball", 4, 3), ("bee", 3, 4))
{
    protected override void Show()
    {
        var all = Groups * Each;
        AskFor($"q115_{Variant}");
        Answer(all, all + Each, all - Each, all + 1, all - 1, all + 2 * Each);
    }
}

/// <summary>Which fact of a times table do the groups show?</summary>
public abstract class TableFact(int table, int most, params string[] things)
    : EqualGroups([.. things.Select(thing => (thing, table, most))])
{
    protected override int Fewest => 1; // 1 × 3 belongs to the table, too

    protected override void Show()
    {
        AskFor("q121");
        var others = Enumerable
            .Range(1, 6)
            .Where(groups => groups != Groups)
            .Select(groups => Times(groups, table, groups * table))
            .ToArray();
        Answer(Times(Groups, table, Groups * table), others);
    }
}

public sealed class multibly5() : TableFact(2, 6, "cherry", "shoe", "sock", "bicycle", "duck", "glasses", "bird", "candy", "lemon");

public sealed class multibly6() : TableFact(5, 4, "star", "flower", "pencil", "crayon", "button", "coin");

public sealed class multibly7() : TableFact(3, 6, "apple", "ball", "leaf", "kite", "bee", "cookie");

public sealed class multibly8() : TableFact(4, 4, "car", "cat", "chair", "egg", "cupcake", "key");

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
        Answer(
            Pair(Groups, Each),
            Pair(Groups + 1, Each),
            Pair(Groups - 1, Each),
            Pair(Groups, Each + 1),
            Pair(Groups, Each - 1),
            Pair(Groups + 1, Each + 1)
        );

        static Phrase Pair(double groups, double each) => $"{groups * each} ÷ {each} = {groups}\n{groups} × {each} = {groups * each}";
    }
}
