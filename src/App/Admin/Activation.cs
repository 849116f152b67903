using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Popups and a filter for activating and blocking accounts and classes.</summary>
static class Activation
{
    /// <summary>The name of a person with the user name, because two people can have the same name, but not the same user name.</summary>
    public static string FormatDisplayName(string name, string username) => name == "" ? username : $"{name} ({username})";

    static string FormatNameOrCount(IReadOnlyList<string> names, string countTerm) =>
        names.Count == 1 ? names[0] : CountableText.Format(countTerm, names.Count);

    public static void Confirm(bool activate, IReadOnlyList<string> names, string countTerm, bool areClasses, Action onConfirmed)
    {
        var (titleTerm, textTerm) = (activate, areClasses) switch
        {
            (true, false) => ("add_pop", "add_pop1"),
            (false, false) => ("stop_pop", "stop_pop1"),
            (true, true) => ("activateClasses", "activateClass"),
            (false, true) => ("Deactivation_Grades", "DeactivateClass"),
        };
        Popup.Show(
            ConfirmationPopup(
                titleTerm,
                Terms.Format(textTerm, FormatNameOrCount(names, countTerm)),
                activate ? "Activate" : "Block",
                onConfirmed,
                colour: activate ? Colours.Blue : Colours.Red
            )
        );
    }

    /// <summary>Shows a popup that says why some accounts or classes can't be activated or blocked, with their names.</summary>
    public static void ShowRefusal(string titleTerm, string textTerm, IEnumerable<string> names) =>
        Popup.Show(
            MessagePopup(
                titleTerm,
                $"{Terms.Get(textTerm)}\n<b>{NameSummary.JoinWithCommas(names.Select(DisplayOrder.WithNoBreakSpaces))}</b>",
                Illustration("lock", 170)
            )
        );

    /// <summary>Creates a filter for the active and the blocked items of a list.</summary>
    public static ListFilter<T> CreateStateFilter<T>(Func<T, bool> isActive, string noneActiveTerm, string noneBlockedTerm) =>
        new("AllStates", item => TextLocaliser.Translate(isActive(item) ? "ActiveState" : "BlockedState"))
        {
            FixedOptions = [TextLocaliser.Translate("BlockedState"), TextLocaliser.Translate("ActiveState")],
            NothingFoundTermOf = option => option == TextLocaliser.Translate("ActiveState") ? noneActiveTerm : noneBlockedTerm,
        };
}
