using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>Knows whether an entry may be saved as it stands, and tells the user below it what is wrong.</summary>
public abstract class Validator : Component
{
    const string Bad = "#AB2017";

    /// <summary>In seconds.</summary>
    const double ReadingTime = 4;
    SceneTask? clearing;

    /// <summary>The stage's time until which a warning stays.</summary>
    double readUntil;

    /// <summary>The line below the entry; hidden while there is nothing to say.</summary>
    public Text? GuiMessage;

    /// <summary>Seconds until a message goes; 0 keeps it.</summary>
    public double guiMessageTime = 15;
    public bool isFieldOk = true;

    /// <summary>The term of what keeps the entry from being saved, if anything does.</summary>
    protected abstract string? Problem();

    /// <summary>Looks at the entry before it is saved; <see cref="isFieldOk"/> says how it went.</summary>
    public void check()
    {
        var problem = Problem();
        isFieldOk = problem == null;
        readUntil = 0;
        if (problem != null)
            Say(problem);
        else
            Hush();
    }

    /// <summary>Shows a message below the entry. The server can find something wrong, too, such as a name that is taken.</summary>
    public void Say(string term)
    {
        if (GuiMessage == null)
            return;
        readUntil = 0;
        (GuiMessage.Value, GuiMessage.Active) = (Localised.Words(term), true);
        if (guiMessageTime > 0)
            ClearIn(guiMessageTime);
    }

    void ClearIn(double seconds)
    {
        clearing?.Stop();
        if (Object.IsShown)
            clearing = Run(Clear());
        IEnumerable<Wait> Clear()
        {
            yield return Wait.Seconds(seconds);
            GuiMessage!.Active = false;
        }
    }

    /// <summary>Says why something that was typed has vanished. The message stays long enough to be read, however fast the user types on.</summary>
    public void Warn(string term)
    {
        Say(term);
        readUntil = Now + ReadingTime;
    }

    double Now => Object.Stage?.Time ?? 0;

    /// <summary>Hides the message, because the user has changed what was wrong.</summary>
    protected void Hush()
    {
        if (GuiMessage is not { Active: true })
            return;
        if (readUntil > Now)
            ClearIn(readUntil - Now);
        else
            GuiMessage.Active = false;
    }

    /// <summary>Checks everything in a form, and leads to the first entry that isn't right.</summary>
    public static bool AllValid(SceneObject form)
    {
        List<Validator> checks = [.. form.All<Validator>(shownOnly: true)];
        foreach (var one in checks)
            one.check();
        if (checks.Find(one => !one.isFieldOk) is not { } first)
            return true;
        first.Object.TakeFocus();
        first.Object.Closest<ScrollView>()?.BringIntoSight(first.Object);
        return false;
    }

    internal static Text Line() => Label("", Sizes.SmallText, Bad, align: Side.AtStart).Hide();
}

/// <summary>Demands a choice: the first option of the dropdown stands for none.</summary>
public sealed class CheckChoice : Validator
{
    protected override void Wake() => Object.Need<Dropdown>().Chosen.Add(Hush);

    protected override string? Problem() => Object.Need<Dropdown>().Index > 0 ? null : "FieldNeeded";
}

/// <summary>Demands that something is picked. The message goes as soon as that is done.</summary>
public sealed class CheckPicked(string problemTerm) : Validator
{
    protected override void Frame()
    {
        if (!isFieldOk && Problem() == null)
            check();
    }

    protected override string? Problem() => ((IEntry)Object).State == "" ? problemTerm : null;
}

public static partial class Parts
{
    /// <summary>An entry of a form: its name above it, and below it what is wrong with it. Checks are components of the entry itself.</summary>
    public static SceneObject Field(string term, SceneObject entry)
    {
        var check = entry.Find<Validator>();
        var words = check is CheckChoice or CheckPicked or CheckField { isRequired: true }
            ? Label(
                $"{Localised.Words(term)} <color={Colours.Ink(Colours.Red)}>*</color>",
                Sizes.SmallText,
                Colours.Faint,
                align: Side.AtStart
            )
            : Words(term, Sizes.SmallText, Colours.Faint, align: Side.AtStart);
        var row = new SceneObject(entry.Name + "Row")
        {
            Components = [new Column { FitHeight = true, Spacing = (0, 8) }],
            Children = [words, entry],
        };
        if (check != null)
            check.GuiMessage = row.Add(Validator.Line());
        return row;
    }

    /// <summary>Short entries side by side, with their names. A message below one moves what follows, and leaves its neighbours where they are.</summary>
    public static SceneObject FieldsBeside(params SceneObject[] fields) =>
        new("Row")
        {
            Components = [Side.Row(Sizes.Gap, fitsHeight: true)],
            Children = [.. fields.Select(field => field.With(f => f.Pivot = (.5, 1)))],
        };

    /// <summary>Checks the entry while it is filled and before it is saved.</summary>
    public static T Validated<T>(this T entry, Validator check)
        where T : SceneObject => entry.With(e => e.Attach(check));

    public static InputField Required(this InputField field) => field.Validated(new CheckField { isRequired = true });

    public static Dropdown Required(this Dropdown choice) => choice.Validated(new CheckChoice());

    public static T Required<T>(this T picks, string problemTerm)
        where T : SceneObject, IEntry => picks.Validated(new CheckPicked(problemTerm));
}
