namespace Vantoq.Server;

/// <summary>Passwords are typed at the server's computer, so that they stand in no file and in no list of commands.</summary>
static class PasswordPrompt
{
    public static string Ask(string name)
    {
        var password = Console.IsInputRedirected ? Console.ReadLine() : Twice($"A password for {name}, which isn't shown: ");
        return string.IsNullOrWhiteSpace(password)
            ? throw new FormatException($"{name} needs a password: type it when the server asks for it.")
            : password;
    }

    static string Twice(string question)
    {
        while (true)
        {
            var (first, second) = (Unseen(question), Unseen("Once more: "));
            if (first == second)
                return first;
            Console.WriteLine("These were two different ones.");
        }
    }

    static string Unseen(string question)
    {
        Console.Write(question);
        var typed = "";
        for (ConsoleKeyInfo key; (key = Console.ReadKey(intercept: true)).Key != ConsoleKey.Enter; )
            if (key.Key == ConsoleKey.Backspace)
                typed = typed[..^Math.Min(1, typed.Length)];
            else if (!char.IsControl(key.KeyChar))
                typed += key.KeyChar;
        Console.WriteLine();
        return typed;
    }
}
