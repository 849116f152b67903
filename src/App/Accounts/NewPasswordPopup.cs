using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What popups share in which a new password is typed twice.</summary>
public abstract class NewPasswordPopup : Component
{
    public InputField newPassword = New("newPassword"),
        newPasswordRepeat = New("newPasswordRepeat");

    /// <summary>Typing replaces the whole password, as nobody can correct letters that are hidden.</summary>
    static InputField New(string name) =>
        Entry(name).Validated(new CheckField { isPassword = true }).With(field => field.SelectsAllOnFocus = true);

    public MessageLine infoTxt = null!;

    /// <summary>Waits for the server, and says what has failed.</summary>
    public ErrorProvider panel = null!;

    protected override void Start() => SubmitOnEnter(Object, () => Object.Find<SpecialButton>("Save")?.Press());

    protected SceneObject[] NewPasswords =>
        [Field("NewPassword", Password(newPassword)), Field("RepeatPassword", Password(newPasswordRepeat))];

    protected Text Line()
    {
        var line = MessageLine();
        infoTxt = line.Need<MessageLine>();
        return line;
    }

    /// <summary>
    /// Whether all fields are filled and both new passwords are equal. If not, says so below the fields and puts the focus where something is wrong.
    /// </summary>
    protected bool AreFilled(string emptyTerm, string differentTerm, params InputField[] others)
    {
        var empty = others.Append(newPassword).Append(newPasswordRepeat).FirstOrDefault(field => field.Value.Trim() == "");
        if (empty == null && newPassword.Value.Trim() == newPasswordRepeat.Value.Trim())
            return true;
        infoTxt.Show(empty != null ? emptyTerm : differentTerm);
        (empty ?? newPasswordRepeat).TakeFocus();
        return false;
    }
}
