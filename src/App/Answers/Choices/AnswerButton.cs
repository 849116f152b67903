using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>How a choice is written. Its text is the answer in every form, also where a picture stands for it.</summary>
public enum ChoiceForm { Plain, EasternDigits, Formula, Picture }

/// <summary>What a choice button shows, and its looks: open, chosen, right with a check mark, wrong with a cross.</summary>
public sealed partial class AnswerButton : Component, ISharedWidget
{
    static readonly VerdictLook open = new(Colours.Blue, Colours.Blue, Colours.Card), chosen = new("#FFFFFF", Colours.Blue, Colours.Blue),
        right = new("#FFFFFF", Colours.Green, Colours.Green), wrong = VerdictLook.Of(Verdict.Wrong);

    public Text btnTxt = null!, indianText = null!;
    public FormulaText texText = null!;
    public Picture btnIcon = null!;
    public SceneObject wrongIcon = null!, rightIcon = null!;
    public bool isChosen;

    public Button btnImage => Object.Need<Button>();

    /// <summary>The choice as answers name it.</summary>
    public string Choice { get; private set; } = "";

    /// <summary>Puts a choice on the button, open and ready to be pressed.</summary>
    public void Offer(string choice, ChoiceForm form)
    {
        Choice = choice;
        btnTxt.Value = indianText.Value = ArabicFixerTool.IsShaped(choice) ? ArabicFixer.UnFix(choice).Replace('\n', ' ') : Listed().Replace(choice, ", "); // so that long texts wrap anew
        texText.Value = form == ChoiceForm.Formula ? choice : "";
        btnIcon.Source = form == ChoiceForm.Picture ? "icons/figure-" + (choice is "cube" or "square" or "triangle" ? choice : "circle") : "";
        (btnTxt.Active, indianText.Active, texText.Active, btnIcon.Active) = (form == ChoiceForm.Plain, form == ChoiceForm.EasternDigits, form == ChoiceForm.Formula, form == ChoiceForm.Picture);
        (btnImage.Active, btnImage.Interactable) = (true, true);
        setToDefault();
    }

    /// <summary>Rows of numbers come without blanks.</summary>
    [GeneratedRegex(@"(?<=\d),(?=-?\d)")]
    private static partial Regex Listed();

    public void setToDefault()
    {
        isChosen = false;
        Wear(open);
    }
    public void setChosing()
    {
        if (!isChosen) Wear(chosen);
        isChosen = true;
    }
    public void removeChosing()
    {
        if (isChosen) Wear(open);
        isChosen = false;
    }
    public void ToggleChosing() { if (isChosen) removeChosing(); else setChosing(); }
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

    void Wear(VerdictLook look)
    {
        (btnImage.Colour, btnImage.Border) = (look.Ground, look.Edge);
        btnTxt.Colour = indianText.Colour = texText.Colour = btnIcon.Colour = look.Ink;
        rightIcon.Active = wrongIcon.Active = false;
    }

    public void ToNeutral()
    {
        setToDefault();
        Choice = btnTxt.Value = indianText.Value = texText.Value = "";
    }
}

/// <summary>Arranges the choice buttons: two beside each other, or each on a line of its own where the choices are long.</summary>
public sealed partial class AnswerButtonsGUI : Component, ISharedWidget
{
    public const double Width = 1024;
    const double Gap = 24, Half = 210, Line = 150;
    /// <summary>Questions name letter sizes for small buttons; these are larger.</summary>
    const double LetterScale = 1.35, FractionScale = 1.3;
    const double LineHeight = 1.5, FractionHeight = 2.5, Air = 20;

    public List<Button> buttons = [];
    public Grid buttonsGrid = null!;
    IEnumerable<AnswerButton> Faces => buttons.Select(button => button.Need<AnswerButton>());

    public void resetButtonsTransform()
    {
        if (TheMain.theMainObj is { stateOfQuestionsScreen: not "H", roundedGreyLine: { } line }) line.Active = true;
        (buttonsGrid.Columns, buttonsGrid.Cell) = (2, ((Width - Gap) / 2, Half));
    }
    public void SetThreeInARow() => (buttonsGrid.Columns, buttonsGrid.Cell) = (3, ((Width - 2 * Gap) / 3, Half));
    public void setButtonInHorizontal()
    {
        if (TheMain.theMainObj.roundedGreyLine is { } line) line.Active = false;
        (buttonsGrid.Columns, buttonsGrid.Cell) = (1, (Width, Line));
    }
    public void ToNeutral() => resetButtonsTransform();

    public void changeFontSize(double newSize)
    {
        newSize *= LetterScale;
        var (scale, height) = Faces.Any(face => face.texText.Value.Contains("frac")) ? (FractionScale, FractionHeight) : (1, LineHeight);
        foreach (var face in Faces)
        {
            face.btnTxt.LargestSize = face.indianText.LargestSize = newSize; // long words become smaller by themselves
            face.texText.FontSize = Math.Min(newSize * scale, (buttonsGrid.Cell.Y - Air) / height);
        }
    }
    public void makeFontBold(bool makeBold) { foreach (var face in Faces) face.btnTxt.Bold = face.indianText.Bold = face.texText.Bold = makeBold; }

    /// <summary>The four buttons, hidden until a question offers choices. They report to the exercise that they are made for.</summary>
    public static SceneObject Make(TheMain main)
    {
        var gui = new AnswerButtonsGUI { buttonsGrid = new Grid { FitHeight = true, From = Side.FirstCell, Align = Align.Centre, Spacing = (Gap, Gap) } };
        gui.buttons = [main.button1 = Choice("button1"), main.button2 = Choice("button2"), main.button3 = Choice("button3"), main.button4 = Choice("button4")];
        main.buttonsGUI = new SceneObject("buttonsGUI") { Size = (Width, 0), Components = [gui.buttonsGrid, gui], Children = gui.buttons };
        gui.resetButtonsTransform();
        gui.changeFontSize(Sizes.Text);
        return main.buttonsGUI;

        Button Choice(string name)
        {
            var part = new AnswerButton();
            var button = new Button(name) { Radius = Sizes.Radius, Active = false, FadesWhenOff = false, Components = [part] };
            button.Pressed.Add(() => main.chooseButtons(button));
            button.Add(part.btnTxt = ChoiceText());
            button.Add(part.btnIcon = new Picture { At = Place.Fill(30, 20, 30, 20), TakesClicks = false, Active = false });
            button.Add(part.indianText = ChoiceText());
            button.Add(part.texText = new FormulaText { At = Place.Fill(46, 10, 46, 10), Bold = true });
            button.Add(part.rightIcon = VerdictBadge.Make(Verdict.Right).Hide());
            button.Add(part.wrongIcon = VerdictBadge.Make(Verdict.Wrong).Hide());
            part.setToDefault();
            return button;
        }
        static Text ChoiceText() => new() { At = Place.Fill(46, 10, 46, 10), Bold = true, Script = Script.RightToLeft };
    }
}
