using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The base class of popups in which the user types a new password twice.</summary>
/// <param name="passwordOwner">Whose password it is, for <see cref="PasswordRule"/>; null for the parental lock.</param>
public abstract class NewPasswordPopup(AccountType? passwordOwner) : Component
{
    public InputField newPassword = CreatePasswordInput("newPassword"),
        newPasswordRepeat = CreatePasswordInput("newPasswordRepeat");

    static InputField CreatePasswordInput(string name) => TextInput(name).WithValidator(new CheckField { isPassword = true });

    /// <summary>The line for error messages in the popup.</summary>
    public MessageLine infoTxt = null!;

    /// <summary>The loading panel for requests to the server.</summary>
    public ErrorProvider loadingPanel = null!;

    protected override void OnStart() => SubmitOnEnter(Owner, () => Owner.Find<SpecialButton>("Save")?.Press());

    protected SceneObject[] NewPasswordFields =>
        [FormField("NewPassword", PasswordInput(newPassword)), FormField("RepeatPassword", PasswordInput(newPasswordRepeat))];

    protected Text CreateMessageLine()
    {
        var text = MessageLine();
        infoTxt = text.GetRequired<MessageLine>();
        return text;
    }

    /// <summary>
    /// Whether all fields are filled, and both new passwords are equal and long enough. If not, shows a message, and moves the focus to the field
    /// with the error.
    /// </summary>
    protected bool ValidateFields(string emptyTerm, string differentTerm, params InputField[] otherFields)
    {
        var emptyField = otherFields.Append(newPassword).Append(newPasswordRepeat).FirstOrDefault(field => field.Value.Trim() == "");
        var isTooShort = PasswordRule.IsTooShort(newPassword.Value, passwordOwner);
        if (emptyField == null && !isTooShort && newPassword.Value.Trim() == newPasswordRepeat.Value.Trim())
            return true;
        infoTxt.Show(
            emptyField != null ? emptyTerm
            : isTooShort ? "PasswordTooShort"
            : differentTerm
        );
        (emptyField ?? (isTooShort ? newPassword : newPasswordRepeat)).RequestFocus();
        return false;
    }
}
