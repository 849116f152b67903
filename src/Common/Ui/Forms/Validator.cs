using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Checks the value of an input, and shows a message below the input if it can't be saved.</summary>
public abstract class Validator : Component
{
    const string ErrorColour = "#AB2017";

    const double WarningSeconds = 4;
    SceneTask? hideTask;

    /// <summary>Until when a warning stays visible, in seconds since the stage was started.</summary>
    double warningEndSeconds;

    /// <summary>The text below the input that shows messages. The text is hidden while there is no message.</summary>
    public Text? GuiMessage;

    /// <summary>Seconds until a message disappears. With 0 the message stays.</summary>
    public double guiMessageTime = 15;
    public bool isFieldOk = true;

    /// <summary>Checks the input's value. Returns the term of an error message, or null if the value can be saved.</summary>
    protected abstract string? FindProblem();

    /// <summary>Checks the input's value and shows what is wrong. The result is in <see cref="isFieldOk"/>.</summary>
    public void check()
    {
        var problemTerm = FindProblem();
        isFieldOk = problemTerm == null;
        warningEndSeconds = 0;
        if (problemTerm != null)
            ShowMessage(problemTerm);
        else
            HideMessage();
    }

    /// <summary>Shows a message below the input. Forms also use this for errors that the server finds, such as a name that is taken.</summary>
    public void ShowMessage(string term)
    {
        if (GuiMessage == null)
            return;
        warningEndSeconds = 0;
        (GuiMessage.Value, GuiMessage.Active) = (TextLocaliser.Translate(term), true);
        if (guiMessageTime > 0)
            HideMessageAfter(guiMessageTime);
    }

    void HideMessageAfter(double seconds)
    {
        hideTask?.Stop();
        if (Owner.IsShown)
            hideTask = StartTask(HideLater());
        IEnumerable<Wait> HideLater()
        {
            yield return Wait.Seconds(seconds);
            GuiMessage!.Active = false;
        }
    }

    /// <summary>Explains why a typed character was removed. The message stays for some seconds, even if the user goes on typing.</summary>
    public void ShowWarning(string term)
    {
        ShowMessage(term);
        warningEndSeconds = ElapsedSeconds + WarningSeconds;
    }

    double ElapsedSeconds => Owner.Stage?.ElapsedSeconds ?? 0;

    /// <summary>Hides the message after the user has corrected the input. A warning stays until its time is over.</summary>
    protected void HideMessage()
    {
        if (GuiMessage is not { Active: true })
            return;
        if (warningEndSeconds > ElapsedSeconds)
            HideMessageAfter(warningEndSeconds - ElapsedSeconds);
        else
            GuiMessage.Active = false;
    }

    /// <summary>Checks all inputs of a form, and moves the focus to the first input with an error.</summary>
    public static bool ValidateAll(SceneObject form)
    {
        List<Validator> validators = [.. form.FindAll<Validator>(shownOnly: true)];
        foreach (var validator in validators)
            validator.check();
        if (validators.Find(validator => !validator.isFieldOk) is not { } firstInvalid)
            return true;
        firstInvalid.Owner.RequestFocus();
        firstInvalid.Owner.FindClosest<ScrollView>()?.ScrollIntoView(firstInvalid.Owner);
        return false;
    }

    internal static Text CreateMessageLine() => Label("", Sizes.SmallFontSize, ErrorColour, align: LayoutDirection.AlignStart).Hide();
}

/// <summary>Requires a choice in a dropdown. The first option means that nothing is chosen.</summary>
public sealed class RequiredChoiceValidator : Validator
{
    protected override void OnWake() => Owner.GetRequired<Dropdown>().SelectionChanged.Add(HideMessage);

    protected override string? FindProblem() => Owner.GetRequired<Dropdown>().SelectedIndex > 0 ? null : "FieldNeeded";
}

/// <summary>Requires that something is picked. The message disappears as soon as the user has picked something.</summary>
public sealed class RequiredPicksValidator(string problemTerm) : Validator
{
    protected override void OnFrame()
    {
        if (!isFieldOk && FindProblem() == null)
            check();
    }

    protected override string? FindProblem() => ((IFormInput)Owner).ValueAsText == "" ? problemTerm : null;
}

public static partial class Widgets
{
    /// <summary>An input of a form with its label above it and error messages below it. The validator is a component of the input.</summary>
    public static SceneObject FormField(string term, SceneObject input)
    {
        var validator = input.Find<Validator>();
        var label = validator is RequiredChoiceValidator or RequiredPicksValidator or CheckField { isRequired: true }
            ? Label(
                $"{TextLocaliser.Translate(term)} <color={Colours.ForText(Colours.Red)}>*</color>",
                Sizes.SmallFontSize,
                Colours.Muted,
                align: LayoutDirection.AlignStart
            )
            : TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart);
        var row = new SceneObject(input.Name + "Row")
        {
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 8) }],
            Children = [label, input],
        };
        if (validator != null)
            validator.GuiMessage = row.Add(Validator.CreateMessageLine());
        return row;
    }

    /// <summary>
    /// Short inputs with labels, side by side. They are aligned at the top, so that a message below one input doesn't move the others.
    /// </summary>
    public static SceneObject FieldsSideBySide(params SceneObject[] fields) =>
        new("Row")
        {
            Components = [LayoutDirection.Row(Sizes.Spacing, fitsHeight: true)],
            Children = [.. fields.Select(field => field.Configure(childField => childField.Pivot = (.5, 1)))],
        };

    public static T WithValidator<T>(this T input, Validator validator)
        where T : SceneObject => input.Configure(createdInput => createdInput.Attach(validator));

    public static InputField Required(this InputField field) => field.WithValidator(new CheckField { isRequired = true });

    public static Dropdown Required(this Dropdown dropdown) => dropdown.WithValidator(new RequiredChoiceValidator());

    public static T Required<T>(this T picker, string problemTerm)
        where T : SceneObject, IFormInput => picker.WithValidator(new RequiredPicksValidator(problemTerm));
}
