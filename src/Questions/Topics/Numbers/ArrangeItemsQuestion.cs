namespace Vantoq.Questions.Topics;

/// <summary>Animals stand in a row. In which place is one of them? Or its place is named, and the animal that stands there is circled.</summary>
public sealed class ArrangeItemsQuestion : TopicQuestion
{
    static readonly string[] animals = ["cat", "duck", "rabbit", "cow", "horse", "bird", "sheep"];
    readonly string question;
    readonly int widget = -1,
        items;
    readonly Limitation which;
    readonly List<string> places = [];
    int place,
        animal;

    public ArrangeItemsQuestion(string qus_number, int pic_number, Limitation ItemsNumber, int NumOfItems, string spriteName) =>
        (question, which, items) = (qus_number, ItemsNumber, NumOfItems);

    /// <summary>For questions in which the animal is circled. The places can have names of their own.</summary>
    public ArrangeItemsQuestion(
        string qus_number,
        int Prefabnumber,
        Limitation ItemsNumber,
        int NumOfItems,
        int ImageOrTextQus,
        List<string>? TextOfnumber
    ) => (question, widget, which, items, places) = (qus_number, Prefabnumber, ItemsNumber, NumOfItems, TextOfnumber ?? []);

    protected override void Draw()
    {
        (animal, x) = ((int)which.getNo(null) - 1, Different(items, 0, items - 1));
        place = x.IndexOf(animal);
    }

    protected override void Store(StoredValues stored) => stored.Number(ref place).Number(ref animal).Letter().Counted(x);

    protected override void Show()
    {
        List<string> row = x.ConvertAll(animal => animals[(int)animal]);
        if (widget >= 0)
        {
            Ask(question, PlaceName(place));
            Picture(-1, new(Figures: row.ConvertAll(animal => (Figure)new SceneFigure([animal]))));
            Boxes(widget, place);
            return;
        }
        Ask(question, $"<sprite name=\"things/{animals[animal]}\">");
        Picture(new SceneFigure(row));
        Answer(PlaceName(place), PlaceName(place + 1), PlaceName(place + 2), PlaceName(place > 0 ? place - 1 : place + 3));
    }

    Phrase PlaceName(int place) => Word(places.Count > 0 ? places[place] : $"numbers_{place + 1}");
}
