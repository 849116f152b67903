using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>An input of a form for any number of items. It shows what is picked, and opens a list in which the user ticks items.</summary>
public sealed class PickField<T> : Button, IFormInput
    where T : class
{
    /// <summary>
    /// The limits up to which picked items are shown by name: their number, and the length of all names together. Beyond them, the field shows only
    /// how many are picked, or that all are.
    /// </summary>
    const int MaxNames = 3,
        MaxNamesLength = 50;
    readonly ListDefinition<T> definition;
    readonly Text summary;
    IReadOnlyList<T> pickedItems = [];

    public PickField(string name, string titleTerm, ListDefinition<T> definition)
        : base(name)
    {
        this.definition = definition;
        this.WithFieldStyle().Size = (0, Sizes.FieldHeight);
        summary = Add(
            Label("", align: LayoutDirection.AlignStart)
                .WithPlacement(LayoutDirection.Fill(24, 0, 90))
                .Configure(text => (text.MaxFontSize, text.Wraps) = (40, false))
        );
        Add(Icon("next", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(24, 44, 44)));
        Pressed.Add(() =>
            Popup.Show(
                IsReadOnly
                    ? PickedItemsPopup(titleTerm, definition, PickedItems)
                    : PickerPopup(titleTerm, definition, Items, PickedItems, newItems => PickedItems = newItems)
            )
        );
        PickedItems = [];
    }

    /// <summary>True: the user can see what is picked, but not change it.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>The items from which the user can pick.</summary>
    public IReadOnlyList<T> Items { get; set; } = [];
    public Listeners Changed { get; } = new();
    public IReadOnlyList<T> PickedItems
    {
        get => pickedItems;
        set
        {
            pickedItems = value;
            summary.Value = value.Count switch
            {
                0 => TextLocaliser.Translate("PickNone"),
                > MaxNames when value.Count == Items.Count => TextLocaliser.Translate("PickAll"),
                <= MaxNames when string.Join(", ", value.Select(NameOf)).Length <= MaxNamesLength => LayoutDirection.JoinTexts(
                    value.Select(NameOf)
                ),
                _ => Terms.Format("ListPicked", NumberText.Format(value.Count)),
            };
            summary.Colour = value.Count == 0 ? Colours.Muted : Colours.Text;
            Changed.Notify();
        }
    }

    string NameOf(T item) => definition.ContentOf(item).Name;

    public string ValueAsText => string.Join(',', pickedItems.Select(item => NumberText.Format(Items.ToList().IndexOf(item))));
}

public static partial class Widgets
{
    public static Picture PickedItemsPopup<T>(string titleTerm, ListDefinition<T> definition, IReadOnlyList<T> pickedItems)
        where T : class
    {
        SceneObject popup = null!;
        var list = new SearchableList<T>(definition);
        list.ShowItems(pickedItems);
        return (Picture)(popup = FullScreenPopup(titleTerm, () => Close(popup), list, PrimaryButton("Close", () => Close(popup))));
    }

    /// <summary>
    /// A popup with a list in which the user ticks any number of items. Its main button passes them to <paramref name="onPicked"/>.
    /// </summary>
    public static Picture PickerPopup<T>(
        string titleTerm,
        ListDefinition<T> definition,
        IReadOnlyList<T> items,
        IReadOnlyList<T> pickedItems,
        Action<IReadOnlyList<T>> onPicked
    )
        where T : class
    {
        SceneObject popup = null!;
        var list = new SearchableList<T>(definition with { IsForPicking = true });
        list.ShowItems(items);
        list.PickedItems = pickedItems;
        return (Picture)(popup = FullScreenPopup(titleTerm, () => Close(popup), list, PrimaryButton("PickerDone", CloseAndReturnPicks)));

        void CloseAndReturnPicks()
        {
            Close(popup);
            onPicked(list.PickedItems);
        }
    }
}
