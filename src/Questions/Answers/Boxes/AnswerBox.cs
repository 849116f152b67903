namespace Vantoq.Questions;

/// <summary>
/// An input field for an answer, or for a part of an answer. It changes typed Arabic digits to Latin ones, and refuses characters such as "!" that
/// separate the parts of stored answers. Long texts get a smaller font.
/// </summary>
public sealed class AnswerBox : Component, ISharedWidget
{
    public const double Width = 170,
        Height = 112,
        MarkedFontSize = 46,
        ComfortableFontSize = 40,
        MinFontSize = 30;
    const double MaxFontSize = 56,
        SideMargins = 22,
        LetterWidthRatio = .6;

    SceneObject rightIcon = null!,
        wrongIcon = null!;
    InputField Field => Owner.GetRequired<InputField>();

    public static InputField Make(string name = "Field", double width = Width, double height = Height)
    {
        var box = new AnswerBox { rightIcon = VerdictBadge.Make(Verdict.Right, 46), wrongIcon = VerdictBadge.Make(Verdict.Wrong, 46) };
        var field = new InputField(name)
        {
            Size = (width, height),
            CornerRadius = 24,
            BorderWidth = 4,
            IsBold = true,
            Align = Align.Centre,
            MaxLength = 40,
            Filter = (_, _, typed) => AnswerText.NormaliseCharacter(typed),
            Components = [box],
            Children = [box.rightIcon, box.wrongIcon],
        };
        field.TextChanged.Add(box.FitFontSize);
        field.EnterPressed.Add(() => IQuestionScreen.Current?.AdvanceFrom(field));
        box.Reset();
        return field;
    }

    /// <summary>Makes a box of written arithmetic hold a single digit. After the digit is typed, the next empty box gets the focus.</summary>
    public static void LimitToOneDigit(InputField box)
    {
        (box.MaxLength, box.SelectsAllOnFocus) = (1, true);
        box.TextChanged.Add(() =>
        {
            if (box.Value != "" && IQuestionScreen.Current is { IsReplay: false } screen)
                screen.FocusEmptyBox(previousBox: box);
        });
    }

    /// <summary>
    /// Moves the focus to the next empty box when a colon is typed, so that pupils can type "8:15" into the boxes for hours and minutes.
    /// </summary>
    public static void MoveFocusAtColon(InputField box) =>
        box.TextChanged.Add(() =>
        {
            if (box.Value is not [.. var hours, ':'] || IQuestionScreen.Current is not { IsReplay: false } screen)
                return;
            box.SetWithoutNotifying(hours);
            screen.FocusEmptyBox(previousBox: box);
        });

    /// <summary>
    /// Shows a long typed number such as "34500000" as "34 500 000", like the numbers in the question. A number with typed commas stays unchanged.
    /// </summary>
    public void GroupDigits()
    {
        if (!Field.Value.Contains(','))
            Field.SetWithoutNotifying(NumberText.GroupDigits(Field.Value));
        FitFontSize();
    }

    public void ShowVerdict(Verdict verdict)
    {
        var colours = VerdictColours.For(verdict);
        (Field.TextColour, Field.BorderColour, Field.Colour) = (colours.Text, colours.Border, colours.Background);
        (rightIcon.Active, wrongIcon.Active) = (verdict == Verdict.Right, verdict == Verdict.Wrong);
    }

    public void Reset()
    {
        Field.Interactable = true;
        Owner.RemoveTab();
        ShowVerdict(Verdict.Open);
        FitFontSize();
    }

    public static double WidthFor(int characterCount, double fontSize) => characterCount * fontSize * LetterWidthRatio + SideMargins;

    /// <summary>
    /// Chooses the font size with which the text fits into the box. An empty box isn't measured, because reading its width would lay out the whole
    /// question.
    /// </summary>
    public void FitFontSize()
    {
        Field.IsRightToLeft = LanguageManager.hasArabicCharacters(Field.Value);
        Field.FontSize =
            Field.Value == ""
                ? MaxFontSize
                : Math.Clamp((Field.Width - SideMargins) / Field.Value.Length / LetterWidthRatio, MinFontSize, MaxFontSize);
    }
}

public static class AnswerBoxExtensions
{
    public static string TypedText(this InputField field) => AnswerText.Clean(field.Value);

    /// <summary>
    /// Shows whether the answer in the field is right, and locks the field. With the verdict "Open", the field keeps its neutral colours.
    /// </summary>
    public static void Mark(this InputField field, Verdict verdict)
    {
        field.GetRequired<AnswerBox>().GroupDigits();
        field.GetRequired<AnswerBox>().ShowVerdict(verdict);
        field.Interactable = false;
    }
}
