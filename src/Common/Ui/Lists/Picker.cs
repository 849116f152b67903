using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>An entry of a form that holds any number of things: it names them, and opens the list in which they are ticked.</summary>
public sealed class PickField<T> : Button, IEntry
    where T : class
{
    /// <summary>How many things it names, where their names fit into its line; otherwise it counts them.</summary>
    const int Named = 3,
        LongestNames = 50;
    readonly ListPlan<T> plan;
    readonly Text words;
    IReadOnlyList<T> picked = [];

    public PickField(string name, string titleTerm, ListPlan<T> plan)
        : base(name)
    {
        this.plan = plan;
        this.AsField().Size = (0, Sizes.Field);
        words = Add(Label("", align: Side.AtStart).Placed(Side.Fill(24, 0, 90)).With(text => (text.LargestSize, text.Wraps) = (40, false)));
        Add(Icon("next", Colours.Faint).Placed(Side.End(24, 44, 44)));
        Pressed.Add(() =>
            Popup.Show(IsReadOnly ? Picks(titleTerm, plan, Picked) : Picker(titleTerm, plan, Items, Picked, now => Picked = now))
        );
        Picked = [];
    }

    /// <summary>It only shows what is picked.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>What there is to pick from.</summary>
    public IReadOnlyList<T> Items { get; set; } = [];
    public Listeners Chosen { get; } = new();
    public IReadOnlyList<T> Picked
    {
        get => picked;
        set
        {
            picked = value;
            words.Value = value.Count switch
            {
                0 => Localised.Words("PickNone"),
                > Named when value.Count == Items.Count => Localised.Words("PickAll"),
                <= Named when string.Join(", ", value.Select(NameOf)).Length <= LongestNames => Side.Joined(value.Select(NameOf)),
                _ => Terms.Filled("ListPicked", NumberText.Of(value.Count)),
            };
            words.Colour = value.Count == 0 ? Colours.Faint : Colours.Text;
            Chosen.Raise();
        }
    }

    string NameOf(T item) => plan.Row(item).Name;

    public string State => string.Join(',', picked.Select(item => NumberText.Of(Items.ToList().IndexOf(item))));
}

public static partial class Parts
{
    /// <summary>Everything that was picked, to look at.</summary>
    public static Picture Picks<T>(string titleTerm, ListPlan<T> plan, IReadOnlyList<T> picked)
        where T : class
    {
        SceneObject sheet = null!;
        var list = new Listing<T>(plan);
        list.Show(picked);
        return (Picture)(sheet = Sheet(titleTerm, () => Close(sheet), list, MainButton("Close", () => Close(sheet))));
    }

    /// <summary>A popup in which any number of rows are ticked; only its main button hands them over.</summary>
    public static Picture Picker<T>(
        string titleTerm,
        ListPlan<T> plan,
        IReadOnlyList<T> items,
        IReadOnlyList<T> picked,
        Action<IReadOnlyList<T>> done
    )
        where T : class
    {
        SceneObject sheet = null!;
        var list = new Listing<T>(plan with { Picks = true });
        list.Show(items);
        list.Picked = picked;
        return (Picture)(sheet = Sheet(titleTerm, () => Close(sheet), list, MainButton("PickerDone", Finish)));

        void Finish()
        {
            Close(sheet);
            done(list.Picked);
        }
    }
}
