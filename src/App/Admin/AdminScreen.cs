using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the administrator's lists share: who may add, what adding looks like, and what the server refuses.</summary>
public abstract class AdminScreen<T> : ListScreen<T>
    where T : class
{
    protected override string Home => Screens.AdminHome;
    protected static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>The key of the text for administrators who may only look.</summary>
    protected abstract string NoPermissionTerm { get; }
    protected abstract void Edit(T? item);

    public void Add()
    {
        if (AdminStudentsGUI.MayChange)
            Edit(null);
        else
            Popup.Show(Message("NoPermission", NoPermissionTerm, Illustration("lock", 170)));
    }

    /// <summary>Sends a change; afterwards the form is closed and the list read anew.</summary>
    protected void Save(SceneObject form, Action<Action<string>> request, InputField name, string taken, string takenTerm) =>
        panel.Send(
            request,
            () =>
            {
                Close(form);
                LoadAfterSaving();
            },
            refused: message =>
            {
                if (!message.Contains(taken))
                    return false;
                name.Need<CheckField>().Say(takenTerm);
                name.TakeFocus();
                return true;
            }
        );

    /// <summary>Changes items without a form, and reads the list anew.</summary>
    protected void Change(IReadOnlyList<T> items, Action<Action<string>> request) => panel.Send(request, () => LoadAfter(items));

    protected const string NameTaken = "Error username not available";

    protected static IReadOnlyList<BulkAction<T>> OnAndOff(Action<IReadOnlyList<T>, bool> set) =>
        AdminStudentsGUI.MayChange
            ? [new("Activate", items => set(items, true)), new("Block", items => set(items, false), Colours.Red)]
            : [];
}
