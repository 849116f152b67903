using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A row for one field of an account: what is typed into it becomes the field's value.</summary>
public sealed class AS_InputField : Component
{
    public Text nameText = null!;
    public InputField inputField = null!;
    AS_MySQLField field = null!;

    public static SceneObject Make(AS_MySQLField field)
    {
        var row = new AS_InputField
        {
            nameText = Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart),
            inputField = Entry(field.name),
        };
        var isSecret = field.name.Contains("password", StringComparison.OrdinalIgnoreCase);
        row.Initialize(field);
        return new(field.name + "Row")
        {
            Components = [row, new Column { FitHeight = true, Spacing = (0, 8) }],
            Children = [row.nameText, isSecret ? Password(row.inputField) : row.inputField],
        };
    }

    public void Initialize(AS_MySQLField field)
    {
        this.field = field;
        var name = AS_Methods.UppercaseFirst(field.name);
        nameText.Value = field.isRequired ? $"<b>{name} *</b>:" : $"{name}:";
        inputField.Edited.Add(() => OnValueChanged(inputField.Value));
    }

    public void OnValueChanged(string newVal) => field.stringValue = newVal;
}
