using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The base class of the administrator's lists: checks who may add items, and saves changes.</summary>
public abstract class AdminScreen<T> : ListScreen<T>
    where T : class
{
    protected override string ReturnScene => Screens.AdminHome;
    protected static AS_AccountInfo Me => CurrentUser.Account;

    /// <summary>The key of the text for administrators who may see the list but not change it.</summary>
    protected abstract string NoPermissionTerm { get; }
    protected abstract void ShowForm(T? item);

    public void Add()
    {
        if (AdminStudentsGUI.CanEdit)
            ShowForm(null);
        else
            Popup.Show(MessagePopup("NoPermission", NoPermissionTerm, Illustration("lock", 170)));
    }

    /// <summary>
    /// Saves a form; then closes the form and reloads the list. If the server says that the name is taken, the name's field shows that.
    /// </summary>
    protected void Save(
        SceneObject form,
        Action<Action<string>> request,
        InputField nameInput,
        string nameTakenError,
        string nameTakenTerm
    ) =>
        loadingPanel.Send(
            request,
            () =>
            {
                Close(form);
                ReloadAfterSaving();
            },
            handleRefusal: message =>
            {
                if (!message.Contains(nameTakenError))
                    return false;
                nameInput.GetRequired<CheckField>().ShowMessage(nameTakenTerm);
                nameInput.RequestFocus();
                return true;
            }
        );

    /// <summary>Sends a change that needs no form, and reloads the list.</summary>
    protected void SendChange(IReadOnlyList<T> items, Action<Action<string>> request) =>
        loadingPanel.Send(request, () => ReloadAfterAction(items));

    protected const string UsernameTakenError = "Error username not available";

    protected static IReadOnlyList<BulkAction<T>> CreateActivationActions(Action<IReadOnlyList<T>, bool> setActive) =>
        AdminStudentsGUI.CanEdit
            ? [new("Activate", items => setActive(items, true)), new("Block", items => setActive(items, false), Colours.Red)]
            : [];
}
