using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>What a choice button shows, and its looks: open, chosen, right with a check mark, wrong with a cross.</summary>
public sealed partial class AnswerButton : Component, ISharedWidget
{
    static readonly VerdictLook open = new(Colours.Blue, Colours.Blue, Colours.Card),
        chosen = new("#FFFFFF", Colours.Blue, Colours.Blue),
        right = new("#FFFFFF", VerdictLook.Of(Verdict.Right).Ink, VerdictLook.Of(Verdict.Right).Ink),
        wrong = VerdictLook.Of(Verdict.Wrong);

    /// <summary>Three names for one and the same text.</summary>
    public Text btnTxt = null!,
        indianText = null!,
        texText = null!;
    public Picture btnIcon = null!;
    public SceneObject wrongIcon = null!,
        rightIcon = null!;
    public bool isChosen;

    public Button btnImage => Object.Need<Button>();

    /// <summary>The choice as answers name it.</summary>
    public string Choice { get; private set; } = "";

    /// <summary>Puts a choice on the button, open and ready to be pressed. Its text is the answer also where a picture stands for it.</summary>
    public void Offer(string choice, bool asPicture = false)
    {
        Choice = choice;
        btnTxt.Value = NumberText.Grouped(UnitFactor().Replace(choice, "")).Trim();
        btnIcon.Source = asPicture ? "icons/figure-" + (choice is "cube" or "square" or "triangle" ? choice : "circle") : "";
        (btnTxt.Active, btnIcon.Active) = (!asPicture, asPicture);
        (btnImage.Active, btnImage.Interactable) = (true, true);
        setToDefault();
    }

    /// <summary>A factor of 1 isn't written before a letter: "-1x" is "-x".</summary>
    [GeneratedRegex(@"(?<![\d.,/}\p{L}])1(?=[a-z](?!\p{L}))")]
    private static partial Regex UnitFactor();

    public void setToDefault()
    {
        isChosen = false;
        Object.RemoveTab();
        Wear(open);
    }

    public void setChosing()
    {
        if (!isChosen)
            Wear(chosen);
        isChosen = true;
    }

    public void removeChosing()
    {
        if (isChosen)
            Wear(open);
        isChosen = false;
    }

    public void ToggleChosing()
    {
        if (isChosen)
            removeChosing();
        else
            setChosing();
    }

    public void displayRight()
    {
        Wear(right);
        rightIcon.Active = true;
    }

    public void displayChoosedWrongButton()
    {
        Wear(wrong);
        wrongIcon.Active = true;
    }

    /// <summary>The choice is a single sign, such as "&lt;", which is smaller than a letter. If all choices are signs, they get larger letters.</summary>
    public bool IsSign => Choice is [var sign] && !char.IsLetterOrDigit(sign);
    public double FontSize
    {
        set => btnTxt.FontSize = value;
    }

    /// <summary>How many times larger the choice could be in this room, if no line wraps.</summary>
    public double Fits(Vec room)
    {
        if (btnIcon.Active)
            return 1;
        var size = btnTxt.Unwrapped;
        return Math.Min(room.X / size.X, room.Y / size.Y);
    }

    /// <summary>How high the choice is where its lines wrap.</summary>
    public double HeightIn(double width) => btnTxt.DesiredSize(width).Y;

    void Wear(VerdictLook look)
    {
        (btnImage.Colour, btnImage.Border) = (look.Background, look.Edge);
        btnTxt.Colour = btnIcon.Colour = look.Ink;
        rightIcon.Active = wrongIcon.Active = false;
    }

    public void Reset()
    {
        setToDefault();
        Choice = btnTxt.Value = "";
    }
}

/// <summary>Arranges the choice buttons: side by side, or one below the other where the choices are long. All have letters of one size.</summary>
public sealed class AnswerButtonsGUI : Component
{
    public const double Width = Stage.CanvasWidth - 2 * Sizes.Margin;
    const double Gap = 24,
        Height = 190,
        LongHeight = 140,
        Letters = 60,
        SmallestBeside = 46,
        SmallestLetters = 36;
    static readonly Vec edge = (40, 22);

    public List<Button> buttons = [];
    public Grid buttonsGrid = null!;

    public void Arrange()
    {
        List<AnswerButton> faces = [.. buttons.Where(button => button.Active).Select(button => button.Need<AnswerButton>())];
        if (faces.Count == 0)
            return;
        var largest = faces.TrueForAll(face => face.IsSign) ? 1.5 * Letters : Letters;
        var letters = LettersIn(faces.Count == 3 ? 3 : 2, Height);
        if (letters < SmallestBeside)
            letters = LettersIn(1, LongHeight);
        foreach (var face in faces)
            face.FontSize = Math.Max(letters, SmallestLetters);
        if (letters < SmallestLetters)
            buttonsGrid.Cell = (Width, Math.Max(LongHeight, faces.Max(face => face.HeightIn(Width - edge.X * 2)) + edge.Y));

        double LettersIn(int inARow, double height)
        {
            (buttonsGrid.Columns, buttonsGrid.Cell) = (inARow, ((Width + Gap) / inARow - Gap, height));
            foreach (var face in faces)
                face.FontSize = largest;
            return Math.Floor(largest * Math.Min(1, faces.Min(face => face.Fits(buttonsGrid.Cell - edge * 2))));
        }
    }

    /// <summary>Four buttons, hidden until a question offers choices.</summary>
    public static SceneObject Make(Action<Button> pressed)
    {
        var gui = new AnswerButtonsGUI
        {
            buttonsGrid = new Grid
            {
                FitHeight = true,
                From = Side.FirstCell,
                Align = Align.Centre,
                Spacing = (Gap, Gap),
            },
        };
        gui.buttons = [Choice("button1"), Choice("button2"), Choice("button3"), Choice("button4")];
        return new("buttonsGUI")
        {
            Size = (Width, 0),
            Components = [gui.buttonsGrid, gui],
            Children = gui.buttons,
        };

        Button Choice(string name)
        {
            var part = new AnswerButton();
            var button = new Button(name)
            {
                Radius = Sizes.Radius,
                Active = false,
                FadesWhenOff = false,
                Components = [part],
            };
            button.Pressed.Add(() => pressed(button));
            button.Add(
                part.btnTxt =
                    part.indianText =
                    part.texText =
                        new Text
                        {
                            At = Place.Fill(edge.X, edge.Y, edge.X, edge.Y),
                            Bold = true,
                            Direction = TextDirection.RightToLeft,
                        }
            );
            button.Add(
                part.btnIcon = new Picture
                {
                    At = Place.Fill(30, 20, 30, 20),
                    TakesClicks = false,
                    Active = false,
                }
            );
            button.Add(part.rightIcon = VerdictBadge.Make(Verdict.Right).Hide());
            button.Add(part.wrongIcon = VerdictBadge.Make(Verdict.Wrong).Hide());
            part.setToDefault();
            return button;
        }
    }
}
