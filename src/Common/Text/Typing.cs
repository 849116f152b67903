using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// On every entry field: sets the reading direction by what is typed, so that "7_ahmad" doesn't become "ahmad_7" in an Arabic form. The text stays on its
/// side of the field. Invisible characters are kept out: they come along when a name is pasted, and would make it a different name.
/// </summary>
public sealed class FixingArabicTyping : Component
{
    /// <summary>Lets only letters, digits, "_" and blanks in; without blanks for single names, with "." and "@" for names and addresses at the login.</summary>
    public bool removeWeirdSymbols,
        removeSpaces,
        isLoginScene;

    /// <summary>The direction of the empty field.</summary>
    bool isFromRight;

    /// <summary>Start runs after the field's other checks have set their filter, which is called as well.</summary>
    protected override void Start()
    {
        var field = Object.Need<InputField>();
        var inner = field.Filter;
        field.Filter = (text, place, typed) =>
            !IsAllowed(typed) ? '\0'
            : inner == null ? typed
            : inner(text, place, typed);
        isFromRight = field.RightToLeft;
        field.Edited.Add(() => changeToolTip(field.Value));
        changeToolTip(field.Value);
    }

    bool IsAllowed(char typed) => !IsUnseen(typed) && !(removeSpaces && typed == ' ') && (!removeWeirdSymbols || IsOfNames(typed));

    bool IsOfNames(char typed) =>
        char.IsAsciiLetterOrDigit(typed)
        || typed is '_' or >= '\u0600' and <= '\u06FF'
        || (isLoginScene ? typed is '.' or '@' : char.IsWhiteSpace(typed));

    /// <summary>Invisible characters, but neither the two joiners, which some words need, nor line breaks in longer texts.</summary>
    bool IsUnseen(char typed) =>
        typed is not ('\u200C' or '\u200D')
        && char.GetUnicodeCategory(typed) is UnicodeCategory.Format or UnicodeCategory.Control
        && !(typed == '\n' && Object.Need<InputField>().MultiLine);

    /// <summary>Sets the direction by the text. An empty field gets back the one that it had at first.</summary>
    public void changeToolTip(string text)
    {
        var field = Object.Need<InputField>();
        field.RightToLeft = text == "" ? isFromRight : LanguageManager.hasArabicCharacters(text);
        if (field.Align != Align.Centre && !field.MultiLine)
            field.Align = field.RightToLeft == isFromRight ? Align.Left : Align.Right;
    }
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
        var formula = Object.Need<Text>();
        if (formula.Value != last)
            formula.Value = last = Digits()
                .Replace(formula.Value, digit => digit.Length == 1 ? $"{ArabicFixerTool.EasternDigit(digit.Value[0])}" : digit.Value);
    }

    /// <summary>Digits, and the commands for sizes and colours, whose digits stay as they are.</summary>
    [GeneratedRegex(@"\\(?:fontsize|color)\{[^}]*\}|[0-9]")]
    private static partial Regex Digits();
}

/// <summary>On a field for hours or minutes: 7 becomes 07 when the field is left.</summary>
public sealed class FixTextForClockAnswers : Component
{
    protected override void Wake() => Object.Need<InputField>().Ended.Add(fixInputText);

    public void fixInputText()
    {
        var field = Object.Need<InputField>();
        if (field.Value.Length == 1)
            field.Value = "0" + field.Value;
    }
}
