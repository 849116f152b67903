/*
 * Ties a label and an input to one AS_MySQLField, which is kept by reference, so whoever holds
 * that field sees each change of the text at once. CreateRow makes both widgets before it calls
 * Initialize, which writes to the label and listens to the input.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>An input for a field of an account. What the user types becomes the field's value.</summary>
public sealed class AS_InputField : Component
{
    public Text nameText = null!;
    public InputField inputField = null!;
    AS_MySQLField field = null!;

    public static SceneObject CreateRow(AS_MySQLField field)
    {
        var row = new AS_InputField
        {
            nameText = Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart),
            inputField = TextInput(field.name),
        };
        // Decided by the name alone, in upper or lower case, so "Confirm Password" is hidden as
        // well.
        var isSecret = field.name.Contains("password", StringComparison.OrdinalIgnoreCase);
        row.Initialize(field);
        return new(field.name + "Row")
        {
            Components = [row, new Column { FitsHeightToChildren = true, Spacing = (0, 8) }],
            Children = [row.nameText, isSecret ? PasswordInput(row.inputField) : row.inputField],
        };
    }

    public void Initialize(AS_MySQLField field)
    {
        this.field = field;
        var name = AS_Methods.UppercaseFirst(field.name);
        // Required fields are bold with a star: "email" becomes "Email *:", and an optional one
        // "Email:".
        nameText.Value = field.isRequired ? $"<b>{name} *</b>:" : $"{name}:";
        inputField.TextChanged.Add(() => OnValueChanged(inputField.Value));
    }

    public void OnValueChanged(string newVal) => field.stringValue = newVal;
}
