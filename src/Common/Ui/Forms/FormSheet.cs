using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>
/// A form over the whole screen. Its entries scroll, its main button stays in sight below them and works once every entry is right.
/// Whoever leaves it with changes is asked first.
/// </summary>
public sealed class FormSheet : Component, IUnsaved
{
    Action save = null!;
    ScrollView entries = null!;
    string atFirst = "";
    bool isChanged;

    public static Picture Make(TermOrName title, string saveTerm, Action save, params SceneObject[] entries)
    {
        var form = new FormSheet { save = save, entries = List("Entries") };
        form.entries.Content.Add(Card(entries));
        return Sheet(title, form.Leave, form.entries, MainButton(saveTerm, form.Save)).With(sheet => sheet.Attach(form));
    }

    protected override void Start()
    {
        atFirst = Snapshot();
        SubmitOnEnter(entries, Save);
    }

    /// <summary>Where entries disappear, the form may be scrolled too far down: scrolling by 0 brings it back into its bounds.</summary>
    protected override void Frame() => entries.ScrollBy(0);

    /// <summary>Counts the form as changed at once, because it begins with something that hasn't been saved yet.</summary>
    public void TakeAsChanged() => isChanged = true;

    /// <summary>How far down the user is.</summary>
    public double Place => entries.Content.Position.Y;

    /// <summary>Shows a form that is opened anew as the user has left it.</summary>
    /// <param name="pressed">The button with which the user has left the form.</param>
    public void GoBackTo(double place, SceneObject pressed)
    {
        Object.Need<Popup>().startsAt = pressed;
        Run(GoTo(place));
    }

    IEnumerable<Wait> GoTo(double place)
    {
        yield return Wait.Frame; // the entries get their heights first
        entries.ScrollBy(place - Place);
    }

    string Snapshot() =>
        string.Join(
            '\n',
            [
                .. Object.All<InputField>().Where(field => field.Interactable).Select(field => field.Value),
                .. Object.All<Dropdown>().Select(choice => NumberText.Of(choice.Index)),
                .. Object.All<Toggle>().Where(tick => tick.Get<ShowHidePassword>() == null).Select(tick => $"{tick.On}"),
                .. Object.All<IEntry>().Select(entry => entry.State),
            ]
        );

    void Save()
    {
        if (Validator.AllValid(entries))
            save();
    }

    public bool IsUnsaved => isChanged || Snapshot() != atFirst;

    void Leave()
    {
        if (IsUnsaved)
            AskToLeave(() => Close(Object));
        else
            Close(Object);
    }
}

/// <summary>A form or another screen that asks before its user's changes are lost.</summary>
public interface IUnsaved
{
    bool IsUnsaved { get; }
}

/// <summary>An entry of a form that isn't a field or a choice.</summary>
public interface IEntry
{
    /// <summary>A text that changes whenever the user chooses something else; by it the form notices unsaved changes.</summary>
    string State { get; }
}

public static partial class Parts
{
    public static void AskToLeave(Action leave) =>
        Popup.Show(Question("FormLeaveTitle", "FormLeaveText", "FormLeave", leave, "FormStay", colour: Colours.Red));

    /// <summary>Whether there are unsaved changes on the screen. If so, the user is asked before the window closes.</summary>
    public static bool HoldsUnsaved(Stage stage, Action close)
    {
        if (!stage.Root.All<IUnsaved>(shownOnly: true).Any(one => one.IsUnsaved))
            return false;
        if (stage.Find("FormLeave") == null)
            AskToLeave(close);
        return true;
    }

    /// <summary>A popup as large as the screen: a title with the way out, something that takes the whole room, and buttons below it.</summary>
    public static Picture Sheet(TermOrName title, Action leave, SceneObject content, params SceneObject[] buttons)
    {
        var header = Header(title);
        header.Add(
            IconButton("close", leave)
                .AsCancel()
                .With(button => button.Name = "CloseBtn")
                .Placed(Side.Start(Sizes.Margin, Sizes.Touch, Sizes.Touch))
        );
        var room = new SceneObject("Room")
        {
            At = Place.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.Header),
            Components = [new FillColumn(content) { Spacing = (0, 24) }],
            Children = [content, .. buttons],
        };
        return new Picture("Sheet")
        {
            At = Place.Fill(),
            Colour = Colours.Background,
            FillsWindow = true,
            Children = [header, room],
            Components =
            [
                new Popup { destroyTime = .2 },
                new CanvasGroup(),
                new Animator { States = { ["Open"] = Motion.Fade(.2, 1, from: 0), ["Close"] = Motion.Fade(.2, 0) } },
            ],
        };
    }
}
