using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>Pictures of which the pupil circles some. The number of a picture is its place, counted from 0.</summary>
public sealed class imageChoiceAnswerMgr : Component, IQuestionFigure, IDragBegin, IDrag, IDragEnd
{
    const double Width = 1000,
        Gap = 24,
        HighestCell = 330,
        HighestText = 220,
        Beside = 40;

    List<JsonElement> pictures = [];
    bool isOrdered;
    Vec cell;
    public readonly List<Button> buttons2 = [];

    /// <summary>The way of a finger that draws a ring around a picture.</summary>
    readonly List<Vec> ring = [];

    /// <summary>The circled pictures, in the order in which they were circled.</summary>
    public readonly List<int> AnswerStudnt = [];

    /// <summary>How many are to be circled. Where it is one, a new circle takes the place of the old one.</summary>
    public int answerNum;

    /// <summary>
    /// Written as <c>{"kind":"circle","pictures":[…]}</c>, with an entry for each picture, "row" where their number in a row matters, and "ordered" where
    /// their order does. The right answer has a frame.
    /// </summary>
    public static SceneObject Make(JsonElement written, bool forRightAnswer)
    {
        var grid = new imageChoiceAnswerMgr
        {
            pictures = [.. written.GetProperty("pictures").EnumerateArray()],
            isOrdered = written.TryGetProperty("ordered", out _),
        };
        var columns =
            written.TryGetProperty("row", out var row) ? row.GetInt32()
            : grid.pictures.Count is 3 or > 4 ? 3
            : 2;
        var (width, frame) = ((Width + Gap) / columns - Gap, forRightAnswer ? Gap : 0);
        grid.cell = (width, grid.pictures.All(IsText) ? Math.Min(HighestText, width * .8) : Math.Min(HighestCell, width * 1.4));
        var cells = new SceneObject("pictures")
        {
            At = Place.Fill(frame, frame, frame, frame),
            Components =
            [
                new Grid
                {
                    Columns = columns,
                    Cell = grid.cell,
                    Spacing = (Gap, Gap),
                    From = Side.FirstCell,
                    Align = Align.Centre,
                },
            ],
        };
        for (int i = 0; i < grid.pictures.Count; i++)
            grid.buttons2.Add(cells.Add(grid.Cell(i)));
        var look = VerdictLook.Of(Verdict.Right);
        return new Picture("circling")
        {
            Size = (Width + 2 * frame, (grid.pictures.Count + columns - 1) / columns * (grid.cell.Y + Gap) - Gap + 2 * frame),
            TakesClicks = false,
            Colour = forRightAnswer ? look.Background : "",
            Border = forRightAnswer ? look.Edge : "",
            Radius = Sizes.Radius,
            Components = [grid],
            Children = [new("labels"), new Picture("paper") { At = Place.Fill(-Beside, -Beside, -Beside, -Beside), Colour = "" }, cells],
        };
    }

    /// <summary>The picture is nothing but a card with a line of text.</summary>
    static bool IsText(JsonElement picture) =>
        picture.TryGetProperty("kind", out var kind)
        && kind.GetString() == "card"
        && picture.TryGetProperty("lines", out var lines)
        && lines.GetArrayLength() == 1;

    double Air => Math.Min(pictures.All(IsText) ? 20 : 44, cell.X * .17);

    Button Cell(int number) =>
        new($"picture{number}")
        {
            Colour = Colours.Card,
            Border = Colours.Line,
            Radius = Sizes.Radius,
            FadesWhenOff = false,
            OnPress = () => OnButtonClick(number),
            Children =
            [
                new Picture("drawing")
                {
                    At = Place.Fill(Air, Air, Air, Air),
                    Colour = "",
                    TakesClicks = false,
                },
                new Picture("circle")
                {
                    At = Place.Fill(10, 10, 10, 10),
                    Colour = "",
                    TakesClicks = false,
                    Active = false,
                },
            ],
        };

    public void Show(PictureValues values)
    {
        foreach (var (button, written) in buttons2.Zip(pictures))
            ((Picture)button.Child("drawing")!).Drawing = QuestionPicture.Draw(written, values);
    }

    /// <summary>Writes its number on each picture, because solutions speak of "the third picture". Cards with a text need none.</summary>
    public void Number(SceneObject copy)
    {
        if (pictures.All(IsText))
            return;
        for (int i = 0; i < buttons2.Count; i++)
            copy.Find(buttons2[i].Name)!
                .Add(Parts.Badge($"{i + 1}", Colours.Blue).Placed(Place.Held((0, 1), (.5, .5), (20, -20), (64, 64))));
    }

    /// <summary>Shuffles the pictures on the screen. Each keeps its number, so that stored answers mean the same picture in any order.</summary>
    public void Mix()
    {
        if (isOrdered)
            return;
        List<Button> order = [.. buttons2];
        Chance.Shuffle(order);
        foreach (var button in order)
            button.PutLast();
    }

    /// <summary>Circles a picture, or takes its circle away.</summary>
    public void OnButtonClick(int buttonIndex)
    {
        if (AnswerStudnt.Contains(buttonIndex))
            Free(buttonIndex);
        else
        {
            if (answerNum == 1 && AnswerStudnt is [var other])
                Free(other);
            AnswerStudnt.Add(buttonIndex);
            Circle(buttonIndex, Colours.Blue);
        }
    }

    // ---- a ring drawn by hand

    public void DragBegin(Pointer pointer) => ring.Clear();

    public void Drag(Pointer pointer) => ring.Add(pointer.Position);

    /// <summary>Circles the picture in the middle of the ring, also where the ring begins beside it or on another one.</summary>
    public void DragEnd(Pointer pointer)
    {
        Vec middle = (Middle(ring.Select(point => point.X)), Middle(ring.Select(point => point.Y)));
        buttons2.Find(button => button.Covers(middle))?.Press();
    }

    static double Middle(IEnumerable<double> along) => (along.Min() + along.Max()) / 2;

    void Free(int number)
    {
        AnswerStudnt.Remove(number);
        buttons2[number].Child("circle")!.Active = false;
    }

    void Circle(int number, string colour)
    {
        var circle = (Picture)buttons2[number].Child("circle")!;
        (circle.Active, circle.Drawing) = (true, new Ring(colour));
    }

    public void Mark(int number, Verdict verdict)
    {
        Circle(number, VerdictLook.Of(verdict).Edge);
        buttons2[number].Child("verdict")?.Destroy();
        buttons2[number].Add(VerdictBadge.Make(verdict)).Name = "verdict";
    }

    /// <summary>Nothing can be circled any more.</summary>
    public void HideBottn()
    {
        foreach (var button in buttons2)
            button.Interactable = false;
    }

    sealed class Ring(string colour) : IDrawing
    {
        const double Thickness = 12;

        public void Draw(ICanvas canvas, Vec size) =>
            canvas.Ellipse(size * .5, (size - (Thickness, Thickness)) * .5, "", colour, Thickness);
    }
}
