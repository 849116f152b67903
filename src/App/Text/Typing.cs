using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>On an entry field: it turns with the direction of what is typed, and can keep to the characters of names.</summary>
public sealed class FixingArabicTyping : Component
{
    /// <summary>Lets only letters, digits, "_" and blanks in; without blanks for single names, with "." and "@" for names and addresses at the login.</summary>
    public bool removeWeirdSymbols, removeSpaces, isLoginScene;

    protected override void Start()
    {
        var field = Object.Need<InputField>();
        field.Filter = (_, _, typed) => IsAllowed(typed) ? typed : '\0';
        field.Edited.Add(() => changeToolTip(field.Value));
        changeToolTip(field.Value);
    }

    bool IsAllowed(char typed) => typed != '\n' && !(removeSpaces && typed == ' ') && (!removeWeirdSymbols || IsOfNames(typed));
    bool IsOfNames(char typed)
        => char.IsAsciiLetterOrDigit(typed) || typed is '_' or >= '\u0600' and <= '\u06FF' || (isLoginScene ? typed is '.' or '@' : char.IsWhiteSpace(typed));

    /// <summary>Lets text and hint begin where the given text would; an empty one follows the language.</summary>
    public void changeToolTip(string text)
        => Object.Need<InputField>().RightToLeft = text == "" ? Language.IsArabic : LanguageManager.hasArabicCharacters(text);
}

/// <summary>On an entry field: digits are typed as Eastern Arabic ones.</summary>
public sealed class HinduNumbersInputFieldFix : Component
{
    protected override void Wake()
    {
        var field = Object.Need<InputField>();
        var inner = field.Filter;
        field.Filter = (text, place, typed) => ArabicFixerTool.EasternDigit(inner?.Invoke(text, place, typed) ?? typed);
    }
}

/// <summary>On a formula: shows its digits as Eastern Arabic ones.</summary>
public sealed partial class HinduNumbersTextFix : Component
{
    string? last;

    protected override void LateFrame()
    {
        var formula = Object.Need<FormulaText>();
        if (formula.Value != last)
            formula.Value = last = Digits().Replace(formula.Value, digit => digit.Length == 1 ? $"{ArabicFixerTool.EasternDigit(digit.Value[0])}" : digit.Value);
    }
    /// <summary>Sizes and colours keep theirs.</summary>
    [GeneratedRegex(@"\\(?:fontsize|color)\{[^}]*\}|[0-9]")]
    private static partial Regex Digits();
}

/// <summary>On a field for hours or minutes: 7 becomes 07 when the field is left.</summary>
public sealed class FixTextForClockAnswers : Component
{
    protected override void Wake()
    {
        var field = Object.Need<InputField>();
        field.Ended.Add(() => { if (field.Value.Length == 1) field.Value = "0" + field.Value; });
    }
}
