using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>A button with one of the choices. Its colours show whether the choice is chosen, and after marking, whether it is right.</summary>
public sealed partial class AnswerButton : Component, ISharedWidget
{
    static readonly VerdictColours openColours = new(Colours.Blue, Colours.Blue, Colours.CardBackground),
        chosenColours = new("#FFFFFF", Colours.Blue, Colours.Blue),
        rightColours = new("#FFFFFF", VerdictColours.For(Verdict.Right).Text, VerdictColours.For(Verdict.Right).Text),
        wrongColours = VerdictColours.For(Verdict.Wrong);

    /// <summary>The text on the button. All three fields refer to the same object.</summary>
    public Text btnTxt = null!,
        indianText = null!,
        texText = null!;
    public Picture btnIcon = null!;
    public SceneObject wrongIcon = null!,
        rightIcon = null!;
    public bool isChosen;

    /// <summary>The button itself, not only its picture.</summary>
    public Button btnImage => Owner.GetRequired<Button>();

    /// <summary>The choice as a text. For a choice shown as a picture, this is the picture's name, such as "cube".</summary>
    public string Choice { get; private set; } = "";

    /// <summary>Shows a choice on the button, as a text or as a picture, and lets the pupil press the button.</summary>
    public void ShowChoice(string choice, bool asPicture = false)
    {
        Choice = choice;
        btnTxt.Value = NumberText.GroupDigits(FactorOnePattern().Replace(choice, "")).Trim();
        btnIcon.ImageName = asPicture ? "icons/figure-" + (choice is "cube" or "square" or "triangle" ? choice : "circle") : "";
        (btnTxt.Active, btnIcon.Active) = (!asPicture, asPicture);
        (btnImage.Active, btnImage.Interactable) = (true, true);
        setToDefault();
    }

    /// <summary>Matches the 1 in a text such as "-1x", which the button shows as "-x".</summary>
    [GeneratedRegex(@"(?<![\d.,/}\p{L}])1(?=[a-z](?!\p{L}))")]
    private static partial Regex FactorOnePattern();

    public void setToDefault()
    {
        isChosen = false;
        Owner.RemoveTab();
        ApplyColours(openColours);
    }

    public void setChosing()
    {
        if (!isChosen)
            ApplyColours(chosenColours);
        isChosen = true;
    }

    public void removeChosing()
    {
        if (isChosen)
            ApplyColours(openColours);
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
        ApplyColours(rightColours);
        rightIcon.Active = true;
    }

    public void displayChoosedWrongButton()
    {
        ApplyColours(wrongColours);
        wrongIcon.Active = true;
    }

    /// <summary>The font size of the choices. A single symbol such as "&lt;" gets a larger one.</summary>
    public double FontSize
    {
        set => btnTxt.FontSize = Choice is [var character] && !char.IsLetterOrDigit(character) ? 1.5 * value : value;
    }

    /// <summary>The factor by which the choice can be enlarged to fill the space without wrapping; less than 1 if the choice must shrink.</summary>
    public double ScaleToFit(Vec space)
    {
        if (btnIcon.Active)
            return 1;
        var size = btnTxt.UnwrappedSize;
        return Math.Min(space.X / size.X, space.Y / size.Y);
    }

    /// <summary>The height of the choice's text when its lines wrap at this width.</summary>
    public double HeightAtWidth(double width) => btnTxt.DesiredSize(width).Y;

    void ApplyColours(VerdictColours colours)
    {
        (btnImage.Colour, btnImage.BorderColour) = (colours.Background, colours.Border);
        btnTxt.Colour = btnIcon.Colour = colours.Text;
        rightIcon.Active = wrongIcon.Active = false;
    }

    public void Reset()
    {
        setToDefault();
        Choice = btnTxt.Value = "";
    }
}

/// <summary>Lays out the choice buttons: side by side, or one below the other if the choices are long. All texts get the same font size.</summary>
public sealed class AnswerButtonsGUI : Component
{
    public const double Width = Stage.CanvasWidth - 2 * Sizes.Margin;
    const double Gap = 24,
        ButtonHeight = 190,
        FullWidthButtonHeight = 140,
        NormalFontSize = 60,
        MinSideBySideFontSize = 46,
        MinFontSize = 36;
    static readonly Vec padding = (40, 22);

    public List<Button> buttons = [];
    public Grid buttonsGrid = null!;

    public void Arrange()
    {
        List<AnswerButton> answerButtons = [.. buttons.Where(button => button.Active).Select(button => button.GetRequired<AnswerButton>())];
        if (answerButtons.Count == 0)
            return;
        var fontSize = FitFontSize(answerButtons.Count == 3 ? 3 : 2, ButtonHeight);
        if (fontSize < MinSideBySideFontSize)
            fontSize = FitFontSize(1, FullWidthButtonHeight);
        foreach (var answerButton in answerButtons)
            answerButton.FontSize = Math.Max(fontSize, MinFontSize);
        if (fontSize < MinFontSize)
            buttonsGrid.CellSize = (
                Width,
                Math.Max(
                    FullWidthButtonHeight,
                    answerButtons.Max(answerButton => answerButton.HeightAtWidth(Width - padding.X * 2)) + padding.Y
                )
            );

        double FitFontSize(int columns, double buttonHeight)
        {
            (buttonsGrid.Columns, buttonsGrid.CellSize) = (columns, ((Width + Gap) / columns - Gap, buttonHeight));
            foreach (var answerButton in answerButtons)
                answerButton.FontSize = NormalFontSize;
            return Math.Floor(
                NormalFontSize * Math.Min(1, answerButtons.Min(answerButton => answerButton.ScaleToFit(buttonsGrid.CellSize - padding * 2)))
            );
        }
    }

    /// <summary>Makes the four choice buttons. They are hidden until a question offers choices.</summary>
    public static SceneObject Make(Action<Button> onPress)
    {
        var gui = new AnswerButtonsGUI
        {
            buttonsGrid = new Grid
            {
                FitsHeightToChildren = true,
                FirstCorner = LayoutDirection.FirstCellCorner,
                Align = Align.Centre,
                Spacing = (Gap, Gap),
            },
        };
        gui.buttons = [MakeButton("button1"), MakeButton("button2"), MakeButton("button3"), MakeButton("button4")];
        return new("buttonsGUI")
        {
            Size = (Width, 0),
            Components = [gui.buttonsGrid, gui],
            Children = gui.buttons,
        };

        Button MakeButton(string name)
        {
            var answerButton = new AnswerButton();
            var button = new Button(name)
            {
                CornerRadius = Sizes.CornerRadius,
                Active = false,
                FadesWhenDisabled = false,
                Components = [answerButton],
            };
            button.Pressed.Add(() => onPress(button));
            button.Add(
                answerButton.btnTxt =
                    answerButton.indianText =
                    answerButton.texText =
                        new Text
                        {
                            Placement = Placement.Fill(padding.X, padding.Y, padding.X, padding.Y),
                            IsBold = true,
                            Direction = TextDirection.RightToLeft,
                        }
            );
            button.Add(
                answerButton.btnIcon = new Picture
                {
                    Placement = Placement.Fill(30, 20, 30, 20),
                    AcceptsClicks = false,
                    Active = false,
                }
            );
            button.Add(answerButton.rightIcon = VerdictBadge.Make(Verdict.Right).Hide());
            button.Add(answerButton.wrongIcon = VerdictBadge.Make(Verdict.Wrong).Hide());
            answerButton.setToDefault();
            return button;
        }
    }
}
