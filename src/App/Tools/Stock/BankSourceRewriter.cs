using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Rewrites the source of a question bank that builds all questions and registers them at its end. Afterwards each question has a block of its own,
/// which runs only when the question is asked for and holds everything that it needs. The source is read as text and never run.
/// </summary>
public sealed partial class BankSourceRewriter
{
    /// <summary>A statement with the comments above it: the variable that it gives a value or does something to, and the names that it uses.</summary>
    sealed record Statement(string Comments, string Text, string Name, bool Defines, string Type, HashSet<string> Uses);

    readonly List<Statement> statements;
    readonly Dictionary<string, string> types = [];
    readonly List<(string Number, string Name)> registered = [];
    readonly HashSet<string> shared;

    /// <param name="sharedLists">Lists that many questions use. Each becomes a function, where it has one value only.</param>
    public BankSourceRewriter(string source, params IEnumerable<string> sharedLists)
    {
        statements = [.. Statements().Matches(source).Where(match => match.Groups["text"].Value is not ("" or ";")).Select(Read)];
        foreach (var statement in statements)
        {
            if (statement.Type != "")
                types.TryAdd(statement.Name, statement.Type);
            if (Registration().Match(statement.Text) is not { Success: true } match)
                continue;
            var (number, name) = (match.Groups[1].Value, match.Groups[2].Value);
            if (registered.Exists(one => one.Number == number))
                throw new FormatException(Terms.Filled("BankHasTwice", number));
            registered.Add((number, name));
        }
        if (registered.Count == 0)
            throw new FormatException(Terms.Get("NoBank"));
        shared = [.. sharedLists.Where(name => statements.Count(one => one.Defines && one.Name == name) == 1)];
    }

    static Statement Read(Match statement)
    {
        var text = statement.Groups["text"].Value;
        var bare = Literals().Replace(text, " ");
        var start = Beginning().Match(bare);
        return new(
            string.Concat(statement.Groups["comment"].Captures.Select(comment => $"\t\t\t{comment.Value.Trim()}\n")),
            text,
            start.Groups[2].Value,
            start.Groups[3].Value == "=",
            start.Groups[1].Value.Trim(),
            [.. Names().Matches(bare[start.Length..]).Select(name => name.Value)]
        );
    }

    /// <summary>Comments, and whatever ends with ";", perhaps with a comment behind it. Texts in quotes can hold anything.</summary>
    [GeneratedRegex(
        """(?>(?:\s*(?<comment>//[^\n]*|/\*.*?\*/))*\s*)(?<text>(?>(?:"(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)'|//[^\n]*|[^;"'])*);(?:[ \t]*//[^\r\n]*)?)?""",
        RegexOptions.Singleline
    )]
    private static partial Regex Statements();

    [GeneratedRegex("""//[^\n]*|"(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)'""")]
    private static partial Regex Literals();

    /// <summary>"Limitation a =", "a =" or "a.".</summary>
    [GeneratedRegex(@"^\s*([\w<>\[\], ]+\s+)?(\w+)\s*(=|\.)")]
    private static partial Regex Beginning();

    [GeneratedRegex(@"(?<![\w.])[A-Za-z_]\w*")]
    private static partial Regex Names();

    [GeneratedRegex(@"^questions\.Add\(\s*(\d+)\s*,\s*(\w+)\s*\)")]
    private static partial Regex Registration();

    // ---- writing

    /// <summary>A block for each question, in the order in which they are registered.</summary>
    public string Blocks()
    {
        var text = new StringBuilder();
        foreach (var (number, name) in registered)
            text.Append(
                $"\t\tif (!useFilter || qNumbers.Contains(\"{number}\"))\n\t\t{{\n{Code(name)}\t\t\tquestions.Add({number}, {name});\n\t\t}}\n\n"
            );
        return text.ToString();
    }

    /// <summary>A function for each shared list.</summary>
    public string Functions() =>
        string.Concat(
            shared.Select(name =>
                $"\t\tstatic {types.GetValueOrDefault(name, "List<Limitation>")} get_{name}()\n\t\t{{\n{Code(name)}\t\t\treturn {name};\n\t\t}}\n\n"
            )
        );

    /// <summary>The statements that give a variable its last value. A name that is first used without a type gets one.</summary>
    string Code(string wanted)
    {
        var declared = new HashSet<string>();
        return string.Concat(
            NeededFor(wanted)
                .Select(i => statements[i])
                .Select(statement =>
                {
                    var type =
                        declared.Add(statement.Name) && statement is { Defines: true, Type: "" }
                            ? types.GetValueOrDefault(statement.Name, "var") + " "
                            : "";
                    return $"{statement.Comments}\t\t\t{type}{WithFunctions(statement, wanted)}\n";
                })
        );
    }

    string WithFunctions(Statement statement, string wanted) =>
        statement
            .Uses.Where(name => name != wanted && shared.Contains(name))
            .Aggregate(statement.Text, (text, name) => Regex.Replace(text, $@"(?<![\w.""@]){name}(?![\w""])", $"get_{name}()"));

    /// <summary>Follows each name to the statement that gave it its value then, and to all that is done to this value.</summary>
    SortedSet<int> NeededFor(string wanted)
    {
        var needed = new SortedSet<int>();
        var open = new Stack<(string Name, int Before)>([(wanted, statements.Count)]);
        while (open.TryPop(out var value))
        {
            if (value.Name != wanted && shared.Contains(value.Name))
                continue;
            var from = value.Before - 1;
            while (from >= 0 && !(statements[from].Defines && statements[from].Name == value.Name))
                from--;
            if (from < 0)
                continue; // a type, a method, or something that the bank has for all
            for (int i = from; i < statements.Count && (i == from || !(statements[i].Defines && statements[i].Name == value.Name)); i++)
                if (statements[i].Name == value.Name && needed.Add(i))
                    foreach (var name in statements[i].Uses)
                        open.Push((name, i));
        }
        return needed;
    }
}
