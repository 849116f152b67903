using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Checks a field while it is typed, and once more when its form is saved. Signs that a name can't hold vanish at once;
/// an address or a phone number is looked at when the user has finished it.
/// </summary>
public sealed partial class CheckField : Validator
{
    const string AddressSigns = ".@";

    /// <summary>What the field holds; without a kind it takes everything.</summary>
    public bool isNameArabic,
        isNameEnglish,
        isEmail,
        isPhoneNumber;

    /// <summary>The field takes somebody's new password.</summary>
    public bool isPassword;
    public bool isRequired;

    /// <summary>Dots and @ are fine in the name.</summary>
    public bool allowEmailSymbols;

    string Forbidden => AS_Login.UnallowedInNames + (isNameArabic && allowEmailSymbols ? "" : AddressSigns);
    InputField Field => Object.Need<InputField>();

    protected override void Wake()
    {
        if (isPhoneNumber)
            Field.Taking(AllowedCharacters.Digits);
        if (isEmail || isPhoneNumber)
            Field.Ended.Add(() => check(Field.Value));
        else
            Field.Edited.Add(() => check(Field.Value));
    }

    /// <summary>The check while somebody types.</summary>
    public void check(string txt)
    {
        var problem = KindProblem(txt);
        isFieldOk = problem == null;
        if (problem == null)
        {
            if (isPassword && Arabic().IsMatch(txt))
                Say("ArabicPassword");
            else
                Hush();
            return;
        }
        if (!isNameArabic && !isNameEnglish)
        {
            Say(problem);
            return;
        }
        Field.SetQuietly(Cleaned(txt));
        Warn(problem);
    }

    protected override string? Problem() =>
        !Field.Interactable ? null
        : isRequired && Field.Value.Trim() == "" ? "FieldNeeded"
        : KindProblem(Field.Value);

    string? KindProblem(string text)
    {
        if ((isNameArabic || isNameEnglish) && text.Any(Forbidden.Contains))
            return "WeiredSymbols_Error";
        if (isNameEnglish && !isNameArabic && Arabic().IsMatch(text))
            return "pleasetypeinenglish";
        if (isEmail && text.Trim() is not "" and var address && !AS_Login.IsEmail(address))
            return "Invalid email..!";
        return isPhoneNumber && text != "" && !IsPhoneNumber(text) ? "WrongPhoneNumber" : null;
    }

    string Cleaned(string text)
    {
        text = string.Concat(text.Where(sign => !Forbidden.Contains(sign)));
        return isNameEnglish && !isNameArabic && Arabic().IsMatch(text) ? NotPlain().Replace(text, "") : text;
    }

    /// <summary>A mobile number of the country, or one that begins with the country's own.</summary>
    public static bool IsPhoneNumber(string text) =>
        text.Length == 10 && text[..3] is "077" or "078" or "079" || text.Length == 12 && text.StartsWith("962", StringComparison.Ordinal);

    [GeneratedRegex(@"[\u0600-\u06FF\u0750-\u077F\uFB50-\uFDFF\uFE70-\uFEFF]")]
    private static partial Regex Arabic();

    [GeneratedRegex("[^a-zA-Z0-9@._ ]")]
    private static partial Regex NotPlain();
}
