using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>A grid of pictures of which the pupil circles some. Answers name the pictures by their numbers, counted from 0.</summary>
public sealed class imageChoiceAnswerMgr : Component, IQuestionFigure, IDragBegin, IDragMove, IDragEnd
{
    const double Width = 1000,
        Gap = 24,
        MaxCellHeight = 330,
        MaxTextCardHeight = 220,
        DragMargin = 40;

    List<JsonElement> pictureDefinitions = [];
    bool isOrdered;
    Vec cellSize;

    /// <summary>The buttons with the pictures, in the order of the pictures' numbers.</summary>
    public readonly List<Button> buttons2 = [];

    /// <summary>The points that the finger has passed while drawing a ring around a picture.</summary>
    readonly List<Vec> ringPoints = [];

    /// <summary>The numbers of the circled pictures, in the order in which they were circled.</summary>
    public readonly List<int> AnswerStudnt = [];

    /// <summary>
    /// How many pictures the pupil should circle. If it is 1, circling a picture removes the circle from the picture that was circled before.
    /// </summary>
    public int answerNum;

    /// <summary>
    /// Makes the grid from its entry in the content, such as <c>{"kind":"circle","pictures":[…],"row":3,"ordered":"yes"}</c>: "row" is the number of
    /// columns, and with "ordered" the pictures are never shuffled.
    /// </summary>
    public static SceneObject Make(JsonElement definition, bool forRightAnswer)
    {
        var grid = new imageChoiceAnswerMgr
        {
            pictureDefinitions = [.. definition.GetProperty("pictures").EnumerateArray()],
            isOrdered = definition.TryGetProperty("ordered", out _),
        };
        var columnCount =
            definition.TryGetProperty("row", out var columnCountElement) ? columnCountElement.GetInt32()
            : grid.pictureDefinitions.Count is 3 or > 4 ? 3
            : 2;
        var (width, framePadding) = ((Width + Gap) / columnCount - Gap, forRightAnswer ? Gap : 0);
        grid.cellSize = (
            width,
            grid.pictureDefinitions.All(IsTextCard) ? Math.Min(MaxTextCardHeight, width * .8) : Math.Min(MaxCellHeight, width * 1.4)
        );
        var cells = new SceneObject("pictures")
        {
            Placement = Placement.Fill(framePadding, framePadding, framePadding, framePadding),
            Components =
            [
                new Grid
                {
                    Columns = columnCount,
                    CellSize = grid.cellSize,
                    Spacing = (Gap, Gap),
                    FirstCorner = LayoutDirection.FirstCellCorner,
                    Align = Align.Centre,
                },
            ],
        };
        for (int i = 0; i < grid.pictureDefinitions.Count; i++)
            grid.buttons2.Add(cells.Add(grid.MakeCell(i)));
        var colours = VerdictColours.For(Verdict.Right);
        return new Picture("circling")
        {
            Size = (
                Width + 2 * framePadding,
                (grid.pictureDefinitions.Count + columnCount - 1) / columnCount * (grid.cellSize.Y + Gap) - Gap + 2 * framePadding
            ),
            AcceptsClicks = false,
            Colour = forRightAnswer ? colours.Background : "",
            BorderColour = forRightAnswer ? colours.Border : "",
            CornerRadius = Sizes.CornerRadius,
            Components = [grid],
            Children =
            [
                new("labels"),
                new Picture("paper") { Placement = Placement.Fill(-DragMargin, -DragMargin, -DragMargin, -DragMargin), Colour = "" },
                cells,
            ],
        };
    }

    /// <summary>Whether a picture is only a card with a single line of text.</summary>
    static bool IsTextCard(JsonElement picture) =>
        picture.TryGetProperty("kind", out var kind)
        && kind.GetString() == "card"
        && picture.TryGetProperty("lines", out var lines)
        && lines.GetArrayLength() == 1;

    double CellPadding => Math.Min(pictureDefinitions.All(IsTextCard) ? 20 : 44, cellSize.X * .17);

    Button MakeCell(int number) =>
        new($"picture{number}")
        {
            Colour = Colours.CardBackground,
            BorderColour = Colours.Outline,
            CornerRadius = Sizes.CornerRadius,
            FadesWhenDisabled = false,
            OnPress = () => OnButtonClick(number),
            Children =
            [
                new Picture("drawing")
                {
                    Placement = Placement.Fill(CellPadding, CellPadding, CellPadding, CellPadding),
                    Colour = "",
                    AcceptsClicks = false,
                },
                new Picture("circle")
                {
                    Placement = Placement.Fill(10, 10, 10, 10),
                    Colour = "",
                    AcceptsClicks = false,
                    Active = false,
                },
            ],
        };

    public void Show(PictureValues values)
    {
        foreach (var (button, definition) in buttons2.Zip(pictureDefinitions))
            ((Picture)button.FindChild("drawing")!).Drawing = QuestionPicture.CreateFigure(definition, values);
    }

    /// <summary>Adds a number to each picture, because solutions speak of "the third picture". Cards with text get no numbers.</summary>
    public void AddNumbers(SceneObject gridCopy)
    {
        if (pictureDefinitions.All(IsTextCard))
            return;
        for (int i = 0; i < buttons2.Count; i++)
            gridCopy
                .Find(buttons2[i].Name)!
                .Add(
                    Widgets
                        .CounterBadge($"{i + 1}", Colours.Blue)
                        .WithPlacement(Placement.AnchoredAt((0, 1), (.5, .5), (20, -20), (64, 64)))
                );
    }

    /// <summary>
    /// Shuffles the pictures on the screen, unless their order is fixed. Each keeps its number, so stored answers mean the same picture in any order.
    /// </summary>
    public void ShufflePictures()
    {
        if (isOrdered)
            return;
        List<Button> shuffled = [.. buttons2];
        RandomSource.Shuffle(shuffled);
        foreach (var button in shuffled)
            button.MakeLastChild();
    }

    /// <summary>Circles a picture, or removes its circle.</summary>
    public void OnButtonClick(int buttonIndex)
    {
        if (AnswerStudnt.Contains(buttonIndex))
            RemoveCircle(buttonIndex);
        else
        {
            if (answerNum == 1 && AnswerStudnt is [var circledPicture])
                RemoveCircle(circledPicture);
            AnswerStudnt.Add(buttonIndex);
            DrawCircle(buttonIndex, Colours.Blue);
        }
    }

    // ---- circling a picture by drawing a ring around it

    public void OnDragBegin(Pointer pointer) => ringPoints.Clear();

    public void OnDragMove(Pointer pointer) => ringPoints.Add(pointer.Position);

    /// <summary>
    /// Circles the picture in the middle of the drawn ring, or removes its circle if it has one. The ring may begin on another picture.
    /// </summary>
    public void OnDragEnd(Pointer pointer)
    {
        Vec middle = (MiddleOf(ringPoints.Select(point => point.X)), MiddleOf(ringPoints.Select(point => point.Y)));
        buttons2.Find(button => button.ContainsScreenPoint(middle))?.Press();
    }

    static double MiddleOf(IEnumerable<double> coordinates) => (coordinates.Min() + coordinates.Max()) / 2;

    void RemoveCircle(int number)
    {
        AnswerStudnt.Remove(number);
        buttons2[number].FindChild("circle")!.Active = false;
    }

    void DrawCircle(int number, string colour)
    {
        var circle = (Picture)buttons2[number].FindChild("circle")!;
        (circle.Active, circle.Drawing) = (true, new Ring(colour));
    }

    public void Mark(int number, Verdict verdict)
    {
        DrawCircle(number, VerdictColours.For(verdict).Border);
        buttons2[number].FindChild("verdict")?.Destroy();
        buttons2[number].Add(VerdictBadge.Make(verdict)).Name = "verdict";
    }

    /// <summary>Locks the pictures: circles can't be added or removed any more.</summary>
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
