using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Asks before accounts or classes are switched on or off; one is called by its name, several are counted.</summary>
static class Activation
{
    /// <summary>Two people can have one name, but not one user name.</summary>
    public static string DisplayName(string name, string username) => name == "" ? username : $"{name} ({username})";

    static string Who(IReadOnlyList<string> names, string countTerm) =>
        names.Count == 1 ? names[0] : CountableText.Of(countTerm, names.Count);

    public static void Ask(bool on, IReadOnlyList<string> names, string countTerm, bool areClasses, Action yes)
    {
        var (title, text) = (on, areClasses) switch
        {
            (true, false) => ("add_pop", "add_pop1"),
            (false, false) => ("stop_pop", "stop_pop1"),
            (true, true) => ("activateClasses", "activateClass"),
            (false, true) => ("Deactivation_Grades", "DeactivateClass"),
        };
        Popup.Show(
            Question(
                title,
                Terms.Filled(text, Who(names, countTerm)),
                on ? "Activate" : "Block",
                yes,
                colour: on ? Colours.Blue : Colours.Red
            )
        );
    }

    /// <summary>Says why some of them can't be switched on or off, with their names.</summary>
    public static void Refuse(string titleTerm, string textTerm, IEnumerable<string> names) =>
        Popup.Show(
            Message(
                titleTerm,
                $"{Terms.Get(textTerm)}\n<b>{NameSummary.Of(names.Select(DisplayOrder.Unbroken))}</b>",
                Illustration("lock", 170)
            )
        );

    /// <summary>The states that a list can be filtered by.</summary>
    public static ListFilter<T> Filter<T>(Func<T, bool> isActive, string noneActiveTerm, string noneBlockedTerm) =>
        new("AllStates", item => Localised.Words(isActive(item) ? "ActiveState" : "BlockedState"))
        {
            Always = [Localised.Words("BlockedState"), Localised.Words("ActiveState")],
            NoneTerm = option => option == Localised.Words("ActiveState") ? noneActiveTerm : noneBlockedTerm,
        };
}
