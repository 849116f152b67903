namespace Vantoq.App.Topics;

/// <summary>A known part and a whole are shown: which equation leads to the missing part?</summary>
public sealed class Class5Unit7L2(Limitation LimPartONE, Limitation LimPartTwo, string qus_number, string pic) : TopicQuestion
{
    string letter = "a";

    protected override void Draw()
    {
        x = Until<List<double>>(() => [LimPartONE.getNo(null), LimPartTwo.getNo(null)], parts => parts[0] != parts[1]);
        letter = $"{(char)('a' + Between(0, 5))}";
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Text(ref letter).Letter();

    /// <summary>Longer for more, but there is always room for the letter or number.</summary>
    static double Wide(double part) => part + 2;

    protected override void Show()
    {
        var (missing, known, whole) = (x[0], x[1], x[0] + x[1]);
        Ask(qus_number, letter);
        Label(letter);
        Picture(new WholeFigure(NumberText.Of(whole), [letter, NumberText.Of(known)], [Wide(missing), Wide(known)]));
        Answer(
            $"{letter} + {known} = {whole}, {letter} = {missing}",
            $"{letter} + {known} = {missing}, {letter} = {whole}",
            $"{letter} + {whole} = {missing}, {letter} = {known}",
            $"{letter} - {missing} = {whole}, {letter} = {known}"
        );
    }
}
