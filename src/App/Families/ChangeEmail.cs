using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Links for forgotten passwords go to the family's address, so a new one needs the password.</summary>
public sealed class ChangeEmail : Component
{
    readonly InputField email = Entry("newEmail"),
        password = Entry("currentPassword");
    ErrorProvider panel = null!;
    MessageLine line = null!;
    Action<string> changed = _ => { };

    /// <param name="changed">Gets the new address.</param>
    public static void Open(Action<string> changed) => Popup.Show(new ChangeEmail { changed = changed }.Make());

    Picture Make()
    {
        var overlay = LoadingInPopup(out panel);
        var message = MessageLine();
        line = message.Need<MessageLine>();
        return PopupPanel(
                "ChangeEmail",
                Illustration("envelope", 150),
                Field("HelpEmail", email),
                Field("OldPassword", Password(password)).With(field => field.Active = !SignedIn.HasNoPassword),
                message,
                MainButton("Save", Save),
                SecondButton("Cancel", () => Close(Object)).AsCancel(),
                overlay
            )
            .With(popup => popup.Attach(this));
    }

    protected override void Start() => SubmitOnEnter(Object, Save);

    void Save()
    {
        var address = email.Value.Trim();
        if (!AS_Login.IsEmail(address))
            line.Show("Invalid email..!");
        else if (password.Value == "" && !SignedIn.HasNoPassword)
            line.Show("Password can not be empty!");
        else
            panel.Send(
                callback => ObjectDictionaryMethods.TryToChangeEmail(SignedIn.Account, address, password.Value, callback),
                () =>
                {
                    Close(Object);
                    changed(address);
                },
                refused: message =>
                {
                    var term =
                        message.Contains("wrongpass") ? "Error: Invalid Password"
                        : message.Contains("email taken") ? AS_ErrorHandling.TakenText("email")
                        : AS_ErrorHandling.AreTooManyTries(message) ? AS_ErrorHandling.TooManyTries
                        : "";
                    if (term != "")
                        line.Show(term);
                    return term != "";
                }
            );
    }
}
