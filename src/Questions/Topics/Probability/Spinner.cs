namespace Vantoq.Questions.Topics;

/// <summary>
/// A spinner of eight numbered sectors in four colours. How likely is a colour (1), an odd, even, greater or smaller number (2),
/// or a colour with an odd or even number (3)? The fraction is chosen, or ("answer_type" 3) typed.
/// </summary>
public sealed class Circular_sector(
    string qus_number,
    int img_number,
    Limitation xlmit,
    int number_of_parts,
    int first_object,
    int number_objects,
    List<string> label,
    int answer_type,
    int colorORnumber,
    int Even_oddORnum
) : TopicQuestion
{
    const int Sectors = 8,
        Runs = 4,
        IsEven = 1,
        IsGreater = 1;
    int first;
    List<int> colours = [],
        sizes = [],
        asked = [];
    (int Colour, int Number, int Parity, int Comparison) Asked => (asked[0], asked[1], asked[2], asked[3]);

    protected override void Draw()
    {
        first = Between(1, 6);
        sizes = Until(() => Several(Runs, () => xlmit.getNo(null)), sizes => sizes.Sum() == Sectors).ConvertAll(size => (int)size);
        colours = Different(Runs, 0, label.Count - 1).ConvertAll(colour => (int)colour);
        asked = [Between(0, label.Count - 1), Between(first - 1, first + 9), Between(1, 2), Between(1, 2)];
    }

    protected override void Store(StoredValues stored) =>
        stored.Letter().Number(ref first).Also(first).Also(Sectors).Numbers(colours, Runs).Counted(sizes).Counted(asked);

    protected override void Show()
    {
        x = [first, .. colours, .. sizes];
        Ask(
            colorORnumber == 1 ? qus_number : $"{qus_number}_{(Even_oddORnum == 1 ? Asked.Parity : Asked.Comparison)}",
            Word(label[Asked.Colour]),
            Asked.Number
        );
        Picture(
            new SpinnerFigure(sizes, colours.ConvertAll(colour => label[colour].TrimEnd('1', '2')), [.. Enumerable.Range(first, Sectors)])
        );

        var count = sizes
            .SelectMany((size, run) => Enumerable.Repeat(colours[run], size))
            .Where((colour, sector) => IsAsked(colour, first + sector))
            .Count();
        var (above, below) = count == Sectors ? (Sectors, Sectors) : Reduced(count, Sectors);
        if (answer_type == 3)
        {
            Boxes(img_number, above, below);
            OrWhere($"@b0@/@b1@={above}/{below}");
        }
        else if (count == 0)
            Answer(0, 1, Frac(1, 2), Frac(1, 3));
        else
            AnswerNearFraction(above, below);
    }

    bool IsAsked(int colour, int number) =>
        (colorORnumber == 2 || colour == Asked.Colour)
        && (colorORnumber == 1 || (Even_oddORnum == 1 ? number % 2 == 0 == (Asked.Parity == IsEven) : Compares(number)));

    bool Compares(int number) => Asked.Comparison == IsGreater ? number > Asked.Number : number < Asked.Number;
}
