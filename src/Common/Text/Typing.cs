using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Added to the text fields of forms: sets the writing direction by the typed text, so that "7_ahmad" isn't displayed as "ahmad_7" in an Arabic form.
/// Also rejects invisible characters, which can be part of a pasted name and would make it a different name.
/// </summary>
public sealed class FixingArabicTyping : Component
{
    /// <summary>
    /// Which characters are allowed. removeWeirdSymbols allows only letters, digits, "_" and blanks, removeSpaces rejects blanks, and isLoginScene
    /// allows "." and "@" instead of blanks, because users can log in with an e-mail address.
    /// </summary>
    public bool removeWeirdSymbols,
        removeSpaces,
        isLoginScene;

    /// <summary>Whether the field is written from right to left while it is empty.</summary>
    bool isRightToLeftWhenEmpty;

    /// <summary>Adds a filter for typed characters to the field. A filter that the field already has is still called.</summary>
    protected override void OnStart()
    {
        var field = Owner.GetRequired<InputField>();
        var previousFilter = field.Filter;
        field.Filter = (text, position, character) =>
            !IsAllowed(character) ? '\0'
            : previousFilter == null ? character
            : previousFilter(text, position, character);
        isRightToLeftWhenEmpty = field.IsRightToLeft;
        field.TextChanged.Add(() => changeToolTip(field.Value));
        changeToolTip(field.Value);
    }

    bool IsAllowed(char character) =>
        !IsInvisible(character) && !(removeSpaces && character == ' ') && (!removeWeirdSymbols || IsNameCharacter(character));

    bool IsNameCharacter(char character) =>
        char.IsAsciiLetterOrDigit(character)
        || character is '_' or >= '\u0600' and <= '\u06FF'
        || (isLoginScene ? character is '.' or '@' : char.IsWhiteSpace(character));

    /// <summary>
    /// Whether a character is invisible. Exceptions are the zero-width joiners, which some words need, and line breaks in fields of several lines.
    /// </summary>
    bool IsInvisible(char character) =>
        character is not ('\u200C' or '\u200D')
        && char.GetUnicodeCategory(character) is UnicodeCategory.Format or UnicodeCategory.Control
        && !(character == '\n' && Owner.GetRequired<InputField>().IsMultiLine);

    /// <summary>Sets the field's writing direction by its text. An empty field gets its original direction.</summary>
    public void changeToolTip(string text)
    {
        var field = Owner.GetRequired<InputField>();
        field.IsRightToLeft = text == "" ? isRightToLeftWhenEmpty : LanguageManager.hasArabicCharacters(text);
        if (field.Align != Align.Centre && !field.IsMultiLine)
            field.Align = field.IsRightToLeft == isRightToLeftWhenEmpty ? Align.Left : Align.Right;
    }
}

/// <summary>Added to an input field: converts typed digits to Eastern Arabic ones.</summary>
public sealed class HinduNumbersInputFieldFix : Component
{
    protected override void OnWake()
    {
        var field = Owner.GetRequired<InputField>();
        var previousFilter = field.Filter;
        field.Filter = (text, position, character) =>
            ArabicFixerTool.EasternDigit(previousFilter?.Invoke(text, position, character) ?? character);
    }
}

/// <summary>Added to a formula: converts its digits to Eastern Arabic ones.</summary>
public sealed partial class HinduNumbersTextFix : Component
{
    string? lastValue;

    protected override void OnLateFrame()
    {
        var formula = Owner.GetRequired<Text>();
        if (formula.Value != lastValue)
            formula.Value = lastValue = DigitPattern()
                .Replace(formula.Value, digit => digit.Length == 1 ? $"{ArabicFixerTool.EasternDigit(digit.Value[0])}" : digit.Value);
    }

    /// <summary>A digit, or a whole command for a size or colour such as "\fontsize{20}", whose digits aren't converted.</summary>
    [GeneratedRegex(@"\\(?:fontsize|color)\{[^}]*\}|[0-9]")]
    private static partial Regex DigitPattern();
}

/// <summary>Added to an input field for hours or minutes: changes 7 to 07 when the user leaves the field.</summary>
public sealed class FixTextForClockAnswers : Component
{
    protected override void OnWake() => Owner.GetRequired<InputField>().EditingEnded.Add(fixInputText);

    public void fixInputText()
    {
        var field = Owner.GetRequired<InputField>();
        if (field.Value.Length == 1)
            field.Value = "0" + field.Value;
    }
}
