using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// A form that covers the screen. The inputs scroll, and the button that saves stays visible below them. Before unsaved changes are discarded, the
/// user is asked.
/// </summary>
public sealed class FullScreenForm : Component, IHasUnsavedChanges
{
    Action onSave = null!;
    ScrollView inputArea = null!;
    string initialState = "";
    bool isMarkedAsChanged;

    public static Picture Create(TermOrLiteral title, string saveTerm, Action onSave, params SceneObject[] inputs)
    {
        var form = new FullScreenForm { onSave = onSave, inputArea = ScrollableList("Entries") };
        form.inputArea.Content.Add(Card(inputs));
        return FullScreenPopup(title, form.ConfirmAndClose, form.inputArea, PrimaryButton(saveTerm, form.Save))
            .Configure(popup => popup.Attach(form));
    }

    protected override void OnStart()
    {
        initialState = CaptureState();
        SubmitOnEnter(inputArea, Save);
    }

    /// <summary>Scrolls by 0 in each frame. This corrects the position when inputs have disappeared and the form is scrolled too far down.</summary>
    protected override void OnFrame() => inputArea.ScrollBy(0);

    /// <summary>Treats the form as changed although the user hasn't edited anything, because it opened with values that aren't saved yet.</summary>
    public void MarkAsChanged() => isMarkedAsChanged = true;

    /// <summary>How far the form is scrolled down, in canvas units.</summary>
    public double ScrollPosition => inputArea.Content.Position.Y;

    /// <summary>Scrolls a reopened form to where the user left it.</summary>
    /// <param name="focusedButton">The button with which the user left the form; it gets the focus.</param>
    public void RestorePosition(double scrollPosition, SceneObject focusedButton)
    {
        Owner.GetRequired<Popup>().initialFocus = focusedButton;
        StartTask(ScrollTo(scrollPosition));
    }

    IEnumerable<Wait> ScrollTo(double scrollPosition)
    {
        yield return Wait.Frame; // waits until the layout has calculated the heights of the inputs
        inputArea.ScrollBy(scrollPosition - ScrollPosition);
    }

    string CaptureState() =>
        string.Join(
            '\n',
            [
                .. Owner.FindAll<InputField>().Where(field => field.Interactable).Select(field => field.Value),
                .. Owner.FindAll<Dropdown>().Select(dropdown => NumberText.Format(dropdown.SelectedIndex)),
                .. Owner.FindAll<Toggle>().Where(toggle => toggle.Get<ShowHidePassword>() == null).Select(toggle => $"{toggle.IsOn}"),
                .. Owner.FindAll<IFormInput>().Select(input => input.ValueAsText),
            ]
        );

    void Save()
    {
        if (Validator.ValidateAll(inputArea))
            onSave();
    }

    public bool HasUnsavedChanges => isMarkedAsChanged || CaptureState() != initialState;

    void ConfirmAndClose()
    {
        if (HasUnsavedChanges)
            ConfirmLeaving(() => Close(Owner));
        else
            Close(Owner);
    }
}

/// <summary>A form or screen that can have unsaved changes, and warns the user before they are lost.</summary>
public interface IHasUnsavedChanges
{
    bool HasUnsavedChanges { get; }
}

/// <summary>An input of a form that isn't a text field, a dropdown or a check box, such as a date.</summary>
public interface IFormInput
{
    /// <summary>The input's current value as text. The form compares it with the value at the beginning to find unsaved changes.</summary>
    string ValueAsText { get; }
}

public static partial class Widgets
{
    public static void ConfirmLeaving(Action onLeave) =>
        Popup.Show(ConfirmationPopup("FormLeaveTitle", "FormLeaveText", "FormLeave", onLeave, "FormStay", colour: Colours.Red));

    /// <summary>Whether the screen has unsaved changes. If so, the user is asked whether to discard them.</summary>
    public static bool AskAboutUnsavedChanges(Stage stage, Action onLeave)
    {
        if (!stage.Root.FindAll<IHasUnsavedChanges>(shownOnly: true).Any(form => form.HasUnsavedChanges))
            return false;
        if (stage.Find("FormLeave") == null)
            ConfirmLeaving(onLeave);
        return true;
    }

    /// <summary>A popup that covers the screen, with a title, a close button, content that fills the height, and buttons below it.</summary>
    public static Picture FullScreenPopup(TermOrLiteral title, Action onClose, SceneObject content, params SceneObject[] buttons)
    {
        var header = Header(title);
        header.Add(
            IconButton("close", onClose)
                .AsCancel()
                .Configure(button => button.Name = "CloseBtn")
                .WithPlacement(LayoutDirection.AtStart(Sizes.Margin, Sizes.TouchTarget, Sizes.TouchTarget))
        );
        var body = new SceneObject("Room")
        {
            Placement = Placement.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.HeaderHeight),
            Components = [new FillColumn(content) { Spacing = (0, 24) }],
            Children = [content, .. buttons],
        };
        return new Picture("Sheet")
        {
            Placement = Placement.Fill(),
            Colour = Colours.Background,
            ExtendsToWindowEdges = true,
            Children = [header, body],
            Components =
            [
                new Popup { destroyTime = .2 },
                new CanvasGroup(),
                new Animator { Animations = { ["Open"] = Motion.Fade(.2, 1, fromOpacity: 0), ["Close"] = Motion.Fade(.2, 0) } },
            ],
        };
    }
}
