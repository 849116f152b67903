using System.Text.RegularExpressions;

namespace Vantoq.Wire;

/// <summary>Checks e-mail addresses such as "salma@example.org". Addresses with a name before them aren't valid.</summary>
public static partial class EmailAddress
{
    public static bool IsValid(string text) => AddressPattern().IsMatch(text);

    // words joined by dots, "@", and a domain or four numbers: "first.last@mail.example.org", "salma@192.168.0.1"
    [GeneratedRegex(@"\A[\w!#$%&'*+\-/=?^`{|}~]+(\.[\w!#$%&'*+\-/=?^`{|}~]+)*@(([\-\w]+\.)+[a-zA-Z]{2,}|\d{1,3}(\.\d{1,3}){3})\z")]
    private static partial Regex AddressPattern();
}
