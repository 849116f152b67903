using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Checks the text of a field while the user types, and again before the form is saved. Forbidden characters in names are removed at once. E-mail
/// addresses and phone numbers are checked when the user leaves the field.
/// </summary>
public sealed partial class CheckField : Validator
{
    const string EmailCharacters = ".@";

    /// <summary>
    /// The kind of text in the field. If all are false, any text is allowed. A name may contain Arabic letters unless only <c>isNameEnglish</c> is true.
    /// </summary>
    public bool isNameArabic,
        isNameEnglish,
        isEmail,
        isPhoneNumber;

    /// <summary>The field is for a new password. Arabic letters in it cause a warning.</summary>
    public bool isPassword;

    /// <summary>Whose password it is, for <see cref="PasswordRule"/>; null for the parental lock.</summary>
    public AccountType? passwordOwner = AccountType.Family;
    public bool isRequired;

    /// <summary>True: a name may contain "." and "@", if <c>isNameArabic</c> is true as well.</summary>
    public bool allowEmailSymbols;

    string ForbiddenCharacters => AS_Login.ForbiddenNameCharacters + (isNameArabic && allowEmailSymbols ? "" : EmailCharacters);
    InputField Field => Owner.GetRequired<InputField>();

    protected override void OnWake()
    {
        if (isPhoneNumber)
            Field.Accepting(AllowedCharacters.Digits);
        if (isEmail || isPhoneNumber)
            Field.EditingEnded.Add(() => check(Field.Value));
        else
            Field.TextChanged.Add(() => check(Field.Value));
    }

    /// <summary>Checks the text while the user types, and removes forbidden characters from a name.</summary>
    public void check(string text)
    {
        var problemTerm = FindFormatProblem(text);
        isFieldOk = problemTerm == null;
        if (problemTerm == null)
        {
            if (isPassword && ArabicLetterPattern().IsMatch(text))
                ShowMessage("ArabicPassword");
            else
                HideMessage();
            return;
        }
        if (!isNameArabic && !isNameEnglish)
        {
            ShowMessage(problemTerm);
            return;
        }
        Field.SetWithoutNotifying(RemoveForbiddenCharacters(text));
        ShowWarning(problemTerm);
    }

    protected override string? FindProblem() =>
        !Field.Interactable ? null
        : isRequired && Field.Value.Trim() == "" ? "FieldNeeded"
        : isPassword && Field.Value != "" && PasswordRule.IsTooShort(Field.Value, passwordOwner) ? "PasswordTooShort"
        : FindFormatProblem(Field.Value);

    string? FindFormatProblem(string text)
    {
        if ((isNameArabic || isNameEnglish) && text.Any(ForbiddenCharacters.Contains))
            return "WeiredSymbols_Error";
        if (isNameEnglish && !isNameArabic && ArabicLetterPattern().IsMatch(text))
            return "pleasetypeinenglish";
        if (isEmail && text.Trim() is not "" and var email && !AS_Login.IsEmail(email))
            return "Invalid email..!";
        return isPhoneNumber && text != "" && !IsPhoneNumber(text) ? "WrongPhoneNumber" : null;
    }

    string RemoveForbiddenCharacters(string text)
    {
        text = string.Concat(text.Where(character => !ForbiddenCharacters.Contains(character)));
        return isNameEnglish && !isNameArabic && ArabicLetterPattern().IsMatch(text) ? NonLatinPattern().Replace(text, "") : text;
    }

    /// <summary>Whether the text is a Jordanian mobile number: ten digits from 077, 078 or 079, or twelve digits from 962.</summary>
    public static bool IsPhoneNumber(string text) =>
        text.Length == 10 && text[..3] is "077" or "078" or "079" || text.Length == 12 && text.StartsWith("962", StringComparison.Ordinal);

    [GeneratedRegex(@"[\u0600-\u06FF\u0750-\u077F\uFB50-\uFDFF\uFE70-\uFEFF]")]
    private static partial Regex ArabicLetterPattern();

    [GeneratedRegex("[^a-zA-Z0-9@._ ]")]
    private static partial Regex NonLatinPattern();
}
