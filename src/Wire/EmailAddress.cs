using System.Text.RegularExpressions;

namespace Vantoq.Wire;

/// <summary>What counts as a mail address: one that stands alone, without a name before it.</summary>
public static partial class EmailAddress
{
    public static bool IsValid(string text) => Pattern().IsMatch(text);

    [GeneratedRegex(@"\A[\w!#$%&'*+\-/=?^`{|}~]+(\.[\w!#$%&'*+\-/=?^`{|}~]+)*@(([\-\w]+\.)+[a-zA-Z]{2,}|\d{1,3}(\.\d{1,3}){3})\z")]
    private static partial Regex Pattern();
}
