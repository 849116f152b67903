/*
 * Gets a password either from a person at the console or from redirected input, and applies the
 * same rules to both. A person types it twice without seeing it and is asked again until it fits,
 * while redirected input gets a single attempt.
 */
namespace Vantoq.Server;

/// <summary>Asks for passwords at the server's computer, so that nobody has to write them into a settings file or a command line.</summary>
static class PasswordPrompt
{
    public static string Ask(string name, AccountType owner)
    {
        while (true)
        {
            var password = Console.IsInputRedirected ? Console.ReadLine() : AskTwice($"A password for {name}, which isn't shown: ");
            // Null, which ReadLine returns at the end of the input, is caught by the first case,
            // so the length check only sees real text.
            var problem =
                string.IsNullOrWhiteSpace(password) ? $"{name} needs a password: type it when the server asks for it."
                : PasswordRule.IsTooShort(password, owner)
                    ? $"{name} needs a password with at least {PasswordRule.MinimumLength} characters."
                : null;
            if (problem == null)
                return password!;
            // Nobody can answer a second question here, and another round would read the next line
            // as the password.
            if (Console.IsInputRedirected)
                throw new FormatException(problem);
            Console.WriteLine(problem);
        }
    }

    static string AskTwice(string question)
    {
        while (true)
        {
            var (first, second) = (ReadHidden(question), ReadHidden("Once more: "));
            if (first == second)
                return first;
            Console.WriteLine("These were two different ones.");
        }
    }

    static string ReadHidden(string question)
    {
        Console.Write(question);
        var typed = "";
        // Intercepting keeps the key off the screen. Backspace on empty text removes Math.Min(1,
        // 0) = 0 characters instead of throwing, and other control characters are ignored.
        for (ConsoleKeyInfo key; (key = Console.ReadKey(intercept: true)).Key != ConsoleKey.Enter; )
            if (key.Key == ConsoleKey.Backspace)
                typed = typed[..^Math.Min(1, typed.Length)];
            else if (!char.IsControl(key.KeyChar))
                typed += key.KeyChar;
        Console.WriteLine();
        return typed;
    }
}
