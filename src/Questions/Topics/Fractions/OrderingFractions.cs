namespace Vantoq.Questions.Topics;

/// <summary>Three fractions of different denominators: x holds the denominators, then the numerators.</summary>
public abstract class ThreeFractions(string key, string widget, params int[] belows) : TopicQuestion
{
    protected string Key => key;
    protected int Widget { get; } = NumberIn(widget);

    protected double Value(int at) => x[at + 3] / x[at];

    protected string Written(int at) => Frac(x[at + 3], x[at]);

    /// <summary>A fraction wall with the strips of all denominators, so that it doesn't tell which ones to use.</summary>
    private protected StripsFigure Wall => new([.. belows.Select(below => new StripsFigure.Strip(below, Named: true))]);

    protected IEnumerable<int> Ascending => Enumerable.Range(0, 3).OrderBy(Value);

    protected override void Draw() =>
        x = Until(
            () =>
            {
                List<int> all = [.. belows];
                Chance.Shuffle(all);
                return (List<double>)[all[0], all[1], all[2], .. all.Take(3).Select(below => (double)Between(1, below - 1))];
            },
            n => Enumerable.Range(0, 3).Select(at => n[at + 3] / n[at]).Distinct().Count() == 3
        );

    protected StoredValues StoreFractions(StoredValues stored) => stored.Also(x.ElementAtOrDefault(2)).Numbers(x, 6);

    protected void StoreQuotients(StoredValues stored)
    {
        stored.Also(3);
        for (int at = 0; at < 3; at++)
            stored.Also((float)Value(at));
    }
}

/// <summary>The three fractions are typed in ascending or descending order.</summary>
public abstract class OrderedFractions(string key, string widget, params int[] belows) : ThreeFractions(key, widget, belows)
{
    protected string direction = "ascending";

    protected override void Draw()
    {
        base.Draw();
        direction = One("ascending", "descending");
    }

    protected void AskForOrder()
    {
        List<int> order = [.. direction == "ascending" ? Ascending : Ascending.Reverse()];
        Ask(Key, Word(direction), Written(0), Written(1), Written(2));
        Label(direction == "ascending" ? "<" : ">");
        Boxes(Widget, [.. order.SelectMany(at => new Phrase[] { x[at + 3], x[at] })]);
    }
}

/// <summary>Three fractions to put in order, with the help of a fraction wall.</summary>
public sealed class Lesson7Q3(string qus_number, string prefQ_number, string prefA_number)
    : OrderedFractions(qus_number, prefQ_number, 2, 3, 4, 5, 8, 10)
{
    protected override void Store(StoredValues stored)
    {
        StoreFractions(stored).Text(ref direction).Also(0).Also("False").Also(direction == "descending" ? 1 : 2).Letter();
        StoreQuotients(stored);
    }

    protected override void Show()
    {
        AskForOrder();
        Picture(Wall);
        questionState = "D";
    }
}

/// <summary>Three fractions to put in order, with the help of a shaded strip for each ("setting_pic" 2) or of the widget's number lines.</summary>
public sealed class sort_Setting_line(string qus_number, string prefQ_number, string prefA_number, int x1, int setting_pic)
    : OrderedFractions(qus_number, prefQ_number, [.. Enumerable.Range(2, 9).Where(below => below != x1)])
{
    protected override void Store(StoredValues stored)
    {
        StoreFractions(stored).Text(ref direction).Letter();
        StoreQuotients(stored);
    }

    protected override void Show()
    {
        AskForOrder();
        if (setting_pic == 2)
            Picture(new StripsFigure([Strip(0), Strip(1), Strip(2)]));
        questionState = "G";

        StripsFigure.Strip Strip(int at) => new((int)x[at], Shaded: (int)x[at + 3]);
    }
}

/// <summary>The pupil types any fraction that lies between two others.</summary>
public sealed class Lesson7Q5(string qus_number, string prefQ_number, string prefA_number)
    : ThreeFractions(qus_number, prefQ_number, 2, 3, 4, 5, 8, 10)
{
    protected override void Store(StoredValues stored)
    {
        StoreFractions(stored).Also(0).Also("False").Also(0).Letter();
        StoreQuotients(stored);
    }

    protected override void Show()
    {
        List<int> order = [.. Ascending];
        var (least, middle, greatest) = (order[0], order[1], order[2]);
        Ask(Key, Written(least), Written(greatest));
        Picture(Wall);
        Boxes(Widget, x[middle + 3], x[middle]);
        OrWhere($"@b0@/@b1@ < {x[greatest + 3]}/{x[greatest]}!@b0@/@b1@ > {x[least + 3]}/{x[least]}");
        questionState = "C";
    }
}
