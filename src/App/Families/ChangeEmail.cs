/*
 * Collects a new address and the account's password, lets the server change the address, and
 * passes the accepted address to the caller. Open creates the component, and CreatePopup builds
 * the panel and attaches the component to it, which makes that panel the Owner that is closed
 * later. SaveEmail, run by the button or the Enter key, checks the input locally before it sends
 * anything. Known refusals appear in the message line and leave the popup open.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup for changing a family's e-mail address. It requires the account's password, if there is one, because links for new passwords are sent to
/// this address.
/// </summary>
public sealed class ChangeEmail : Component
{
    readonly InputField newEmailInput = TextInput("newEmail"),
        passwordInput = TextInput("currentPassword");
    /// <summary>
    /// This and messageLine are null until CreatePopup fills them, so SaveEmail must not run
    /// earlier.
    /// </summary>
    ErrorProvider loadingPanel = null!;
    MessageLine messageLine = null!;
    Action<string> onChanged = _ => { };

    /// <param name="onChanged">Gets the new address.</param>
    public static void Open(Action<string> onChanged) => Popup.Show(new ChangeEmail { onChanged = onChanged }.CreatePopup());

    Picture CreatePopup()
    {
        var overlay = PopupLoadingPanel(out loadingPanel);
        var messageText = MessageLine();
        messageLine = messageText.GetRequired<MessageLine>();
        return PopupPanel(
                "ChangeEmail",
                Illustration("envelope", 150),
                FormField("HelpEmail", newEmailInput),
                FormField("AccountPassword", PasswordInput(passwordInput)).Configure(field => field.Active = !CurrentUser.HasNoPassword),
                messageText,
                PrimaryButton("Save", SaveEmail),
                SecondaryButton("Cancel", () => Close(Owner)).AsCancel(),
                overlay
            )
            .Configure(popup => popup.Attach(this));
    }

    protected override void OnStart() => SubmitOnEnter(Owner, SaveEmail);

    void SaveEmail()
    {
        var newEmail = newEmailInput.Value.Trim();
        if (!AS_Login.IsEmail(newEmail))
            messageLine.Show("Invalid email..!");
        else if (passwordInput.Value == "" && !CurrentUser.HasNoPassword)
            messageLine.Show("Password can not be empty!");
        else
            loadingPanel.Send(
                callback => ObjectDictionaryMethods.TryToChangeEmail(CurrentUser.Account, newEmail, passwordInput.Value, callback),
                () =>
                {
                    // Closes first, because the callback may open a popup of its own, as the
                    // settings form does with its reminder to confirm the address.
                    Close(Owner);
                    onChanged(newEmail);
                },
                handleRefusal: message =>
                {
                    // Matches parts of the server's message. An unknown message gives an empty
                    // term, so nothing is shown here and the false result reports the refusal as
                    // not handled.
                    var term =
                        message.Contains("wrongpass") ? "Error: Invalid Password"
                        : message.Contains("email taken") ? AS_ErrorHandling.AlreadyTakenMessage("email")
                        : AS_ErrorHandling.IsTooManyTries(message) ? AS_ErrorHandling.TooManyTries
                        : "";
                    if (term != "")
                        messageLine.Show(term);
                    return term != "";
                }
            );
    }
}
