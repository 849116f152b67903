namespace Vantoq.Questions.Topics;

/// <summary>The greatest (first variant) or the smallest of four decimals.</summary>
public abstract class ExtremeDecimal(string key) : TopicQuestion(variants: 2)
{
    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Also(Variant).Letter();

    protected double Right => Variant == 2 ? x.Min() : x.Max();

    protected override void Show()
    {
        Ask(key, [Word(Variant == 2 ? "smallest" : "Bigger"), .. x.Select(number => (Phrase)number)]);
        Answer(Right, [.. x.Where(number => number != Right).Select(number => (Phrase)number)]);
    }

    /// <summary>Four different decimals with one or two places and the same whole part, so that the places decide.</summary>
    protected static List<double> Near(int whole) =>
        Different(4, 2, 98).ConvertAll(places => places < 10 ? whole + places / 10 : whole + places / 100);
}

public sealed class Decimals454() : ExtremeDecimal("q268")
{
    protected override void Draw() => x = Until(() => Near(Between(0, 3)), numbers => numbers.Distinct().Count() == 4);
}

/// <summary>Which sign belongs between two decimals?</summary>
public sealed class Decimals455 : TopicQuestion
{
    protected override void Draw() => x = Several(2, () => Between(2, 19) + One(Between(2, 9) / 10.0, Between(10, 98) / 100.0));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q269", x[0], x[1]);
        AnswerSign(x[0], x[1]);
    }
}

/// <summary>Which decimal lies between two others? x holds the upper one, the lower one and the right answer.</summary>
public sealed class Decimals6115() : TopicQuestion(variants: 2)
{
    protected override void Draw()
    {
        var (upper, gap) = Variant == 1 ? (Between(10, 99) * 10, 10) : (Between(100, 999), Between(20, 39));
        x = [upper / 1000.0, (upper - gap) / 1000.0, (upper - gap + (Variant == 1 ? Between(3, 7) : Between(10, 19))) / 1000.0];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        Ask("q85", x[1], x[0]);
        Answer(x[2], x[2] * 10, x[2] / 10, x[2] * 100);
    }
}

/// <summary>Bread has starch and fibre: of which is there more, or less? x holds both amounts, then 0 to ask for more or 1 for less.</summary>
public sealed class Decimals634 : TopicQuestion
{
    protected override void Draw()
    {
        var (more, less) = Until(
            () => (Between(21, 80), Between(11, 49)),
            grams => grams.Item2 < grams.Item1 && grams.Item1 + grams.Item2 < 100
        );
        x = [more / 100.0, less / 100.0, Between(0, 1)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask(x[2] == 0 ? "q102_more" : "q102_less", x[0], x[1]);
        AnswerWhether(x[2] == 0, "carbohydrates", "Dietaryfiber");
    }
}

/// <summary>Which sign belongs between two decimals below 1 with the same number of decimal places?</summary>
public sealed class Decimals635 : TopicQuestion
{
    protected override void Draw()
    {
        var parts = One(100, 1000);
        x = Several(2, () => Between(parts / 10, parts - 1) / (double)parts);
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q104");
        AnswerSign(x[0], x[1]);
    }
}

/// <summary>Who of four children has the least (first variant) or the most?</summary>
public sealed class Decimals636() : TopicQuestion(variants: 2)
{
    protected override void Draw() => x = Different(4, 11, 99).ConvertAll(hundredths => Between(1, 2) + hundredths / 100);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    protected override void Show()
    {
        var names = Enumerable.Range(1, 4).Select(i => Word($"pupil{i}")).ToList();
        var right = x.IndexOf(Variant == 1 ? x.Min() : x.Max());
        Ask($"q105_{Variant}");
        Picture(new TableFigure([names, x.ConvertAll(litres => $"{NumberText.Of(litres)} L")], "row"));
        Answer(names[right], [.. names.Where((_, i) => i != right).Select(name => (Phrase)name)]);
    }
}

/// <summary>Four decimals with the same number of decimal places.</summary>
public sealed class Decimals637() : ExtremeDecimal("q541")
{
    protected override void Draw()
    {
        var places = One(100, 1000);
        x = Different(4, places / 10, places - 1).ConvertAll(digits => Between(1, 9) + digits / places);
    }
}
