namespace Vantoq.Questions;

/// <summary>
/// A field for an answer, or for a part of one. It keeps out the characters that join stored answers, and digits and signs
/// of other keyboards become those that marking reads. Long numbers take smaller letters.
/// </summary>
public sealed class AnswerBox : Component, ISharedWidget
{
    public const double Width = 170,
        Height = 112,
        MarkedLetters = 46,
        EasyLetters = 40,
        SmallestLetters = 30;
    const double LargestLetters = 56,
        Margins = 22,
        LetterWidth = .6;

    SceneObject rightIcon = null!,
        wrongIcon = null!;
    InputField Field => Object.Need<InputField>();

    public static InputField Make(string name = "Field", double width = Width, double height = Height)
    {
        var box = new AnswerBox { rightIcon = VerdictBadge.Make(Verdict.Right, 46), wrongIcon = VerdictBadge.Make(Verdict.Wrong, 46) };
        var field = new InputField(name)
        {
            Size = (width, height),
            Radius = 24,
            BorderWidth = 4,
            Bold = true,
            Align = Align.Centre,
            MaxLength = 40,
            Filter = (_, _, typed) => AnswerText.Typed(typed),
            Components = [box],
            Children = [box.rightIcon, box.wrongIcon],
        };
        field.Edited.Add(box.FitLetters);
        field.Entered.Add(() => IQuestionScreen.Current?.GoOnFrom(field));
        box.Reset();
        return field;
    }

    /// <summary>In written arithmetic a box holds one digit, and typing goes on in the next.</summary>
    public static void TakeDigit(InputField box)
    {
        (box.MaxLength, box.SelectsAllOnFocus) = (1, true);
        box.Edited.Add(() =>
        {
            if (box.Value != "" && IQuestionScreen.Current is { IsReplay: false } screen)
                screen.FocusEmptyBox(after: box);
        });
    }

    /// <summary>Lets pupils type "8:15" for a time in two boxes: the colon takes them to the second one.</summary>
    public static void GoOnAtColon(InputField box) =>
        box.Edited.Add(() =>
        {
            if (box.Value is not [.. var hours, ':'] || IQuestionScreen.Current is not { IsReplay: false } screen)
                return;
            box.SetQuietly(hours);
            screen.FocusEmptyBox(after: box);
        });

    /// <summary>A long number is grouped like those around it, unless the pupil has done so with commas.</summary>
    public void Group()
    {
        if (!Field.Value.Contains(','))
            Field.SetQuietly(NumberText.Grouped(Field.Value));
        FitLetters();
    }

    public void Show(Verdict verdict)
    {
        var look = VerdictLook.Of(verdict);
        (Field.TextColour, Field.Border, Field.Colour) = (look.Ink, look.Edge, look.Background);
        (rightIcon.Active, wrongIcon.Active) = (verdict == Verdict.Right, verdict == Verdict.Wrong);
    }

    public void Reset()
    {
        Field.Interactable = true;
        Object.RemoveTab();
        Show(Verdict.Open);
        FitLetters();
    }

    public static double WidthFor(int characters, double letters) => characters * letters * LetterWidth + Margins;

    /// <summary>
    /// Fits the letters into the box. «200 سم» runs from right to left. An empty box isn't measured, because that would lay out the whole question.
    /// </summary>
    public void FitLetters()
    {
        Field.RightToLeft = LanguageManager.hasArabicCharacters(Field.Value);
        Field.FontSize =
            Field.Value == ""
                ? LargestLetters
                : Math.Clamp((Field.Width - Margins) / Field.Value.Length / LetterWidth, SmallestLetters, LargestLetters);
    }
}

public static class AnswerBoxes
{
    public static string Typed(this InputField field) => AnswerText.Clean(field.Value);

    /// <summary>Colours an answer's field, but not one that was left empty. It can't be changed any more.</summary>
    public static void Mark(this InputField field, Verdict verdict)
    {
        field.Need<AnswerBox>().Group();
        field.Need<AnswerBox>().Show(verdict);
        field.Interactable = false;
    }
}
