using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Rewrites the source code of a question bank that creates all questions and registers them at its end. In the new code each
/// question has its own block, which runs only if that question is needed. The source code is read as text and never run.
/// </summary>
public sealed partial class BankSourceRewriter
{
    /// <summary>
    /// A statement of the source code, with the comments above, the variable that it assigns or calls a method of, and all other names in it.
    /// </summary>
    sealed record Statement(
        string Comments,
        string Text,
        string VariableName,
        bool IsAssignment,
        string DeclaredType,
        HashSet<string> UsedNames
    );

    readonly List<Statement> statements;
    readonly Dictionary<string, string> typesByVariable = [];
    readonly List<(string Number, string Name)> registrations = [];
    readonly HashSet<string> sharedNames;

    /// <param name="sharedListNames">The names of lists that many questions use. A list that is assigned only once becomes a function.</param>
    public BankSourceRewriter(string source, params IEnumerable<string> sharedListNames)
    {
        statements =
        [
            .. StatementPattern().Matches(source).Where(match => match.Groups["text"].Value is not ("" or ";")).Select(ParseStatement),
        ];
        foreach (var statement in statements)
        {
            if (statement.DeclaredType != "")
                typesByVariable.TryAdd(statement.VariableName, statement.DeclaredType);
            if (RegistrationPattern().Match(statement.Text) is not { Success: true } match)
                continue;
            var (number, name) = (match.Groups[1].Value, match.Groups[2].Value);
            if (registrations.Exists(other => other.Number == number))
                throw new FormatException(Terms.Format("BankHasTwice", number));
            registrations.Add((number, name));
        }
        if (registrations.Count == 0)
            throw new FormatException(Terms.Get("NoBank"));
        sharedNames = [.. sharedListNames.Where(name => statements.Count(other => other.IsAssignment && other.VariableName == name) == 1)];
    }

    static Statement ParseStatement(Match match)
    {
        var text = match.Groups["text"].Value;
        var textWithoutLiterals = LiteralPattern().Replace(text, " ");
        var startMatch = StatementStartPattern().Match(textWithoutLiterals);
        return new(
            string.Concat(match.Groups["comment"].Captures.Select(comment => $"\t\t\t{comment.Value.Trim()}\n")),
            text,
            startMatch.Groups[2].Value,
            startMatch.Groups[3].Value == "=",
            startMatch.Groups[1].Value.Trim(),
            [.. NamePattern().Matches(textWithoutLiterals[startMatch.Length..]).Select(name => name.Value)]
        );
    }

    /// <summary>
    /// Matches a statement up to its ";", with the comments above and behind it. A ";" in quotation marks doesn't end the statement.
    /// </summary>
    [GeneratedRegex(
        """(?>(?:\s*(?<comment>//[^\n]*|/\*.*?\*/))*\s*)(?<text>(?>(?:"(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)'|//[^\n]*|[^;"'])*);(?:[ \t]*//[^\r\n]*)?)?""",
        RegexOptions.Singleline
    )]
    private static partial Regex StatementPattern();

    /// <summary>Matches comments that begin with "//", and texts and characters in quotation marks.</summary>
    [GeneratedRegex("""//[^\n]*|"(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)'""")]
    private static partial Regex LiteralPattern();

    /// <summary>Matches the beginning of a statement: "Limitation a =", "a =" or "a.".</summary>
    [GeneratedRegex(@"^\s*([\w<>\[\], ]+\s+)?(\w+)\s*(=|\.)")]
    private static partial Regex StatementStartPattern();

    /// <summary>Matches names, except those of members after a ".".</summary>
    [GeneratedRegex(@"(?<![\w.])[A-Za-z_]\w*")]
    private static partial Regex NamePattern();

    /// <summary>Matches the registration of a question: "questions.Add(1586, question1586)".</summary>
    [GeneratedRegex(@"^questions\.Add\(\s*(\d+)\s*,\s*(\w+)\s*\)")]
    private static partial Regex RegistrationPattern();

    // ---- writing

    /// <summary>Writes a block of code for each question, in the order in which the questions are registered.</summary>
    public string CreateQuestionBlocks()
    {
        var text = new StringBuilder();
        foreach (var (number, name) in registrations)
            text.Append(
                $"\t\tif (!useFilter || qNumbers.Contains(\"{number}\"))\n\t\t{{\n{CodeFor(name)}\t\t\tquestions.Add({number}, {name});\n\t\t}}\n\n"
            );
        return text.ToString();
    }

    /// <summary>Writes a function for each shared list.</summary>
    public string CreateSharedFunctions() =>
        string.Concat(
            sharedNames.Select(name =>
                $"\t\tstatic {typesByVariable.GetValueOrDefault(name, "List<Limitation>")} get_{name}()\n\t\t{{\n{CodeFor(name)}\t\t\treturn {name};\n\t\t}}\n\n"
            )
        );

    /// <summary>
    /// Writes the statements that give a variable its last value. The first assignment of each variable becomes its declaration, with a type.
    /// </summary>
    string CodeFor(string variable)
    {
        var declaredNames = new HashSet<string>();
        return string.Concat(
            FindNeededStatements(variable)
                .Select(i => statements[i])
                .Select(statement =>
                {
                    var type =
                        declaredNames.Add(statement.VariableName) && statement is { IsAssignment: true, DeclaredType: "" }
                            ? typesByVariable.GetValueOrDefault(statement.VariableName, "var") + " "
                            : "";
                    return $"{statement.Comments}\t\t\t{type}{ReplaceSharedNames(statement, variable)}\n";
                })
        );
    }

    string ReplaceSharedNames(Statement statement, string variable) =>
        statement
            .UsedNames.Where(name => name != variable && sharedNames.Contains(name))
            .Aggregate(statement.Text, (text, name) => Regex.Replace(text, $@"(?<![\w.""@]){name}(?![\w""])", $"get_{name}()"));

    /// <summary>
    /// Finds the indices of all statements that a variable needs: for each name, the assignment
    /// that was valid at that point, and the statements that change the assigned value.
    /// </summary>
    SortedSet<int> FindNeededStatements(string variable)
    {
        var neededIndices = new SortedSet<int>();
        var pending = new Stack<(string Name, int StatementIndex)>([(variable, statements.Count)]);
        while (pending.TryPop(out var usage))
        {
            if (usage.Name != variable && sharedNames.Contains(usage.Name))
                continue;
            var definitionIndex = usage.StatementIndex - 1;
            while (
                definitionIndex >= 0
                && !(statements[definitionIndex].IsAssignment && statements[definitionIndex].VariableName == usage.Name)
            )
                definitionIndex--;
            if (definitionIndex < 0)
                continue; // a name that is never assigned needs no statement: it is a type, a method, or a member of the whole bank
            for (
                int i = definitionIndex;
                i < statements.Count && (i == definitionIndex || !(statements[i].IsAssignment && statements[i].VariableName == usage.Name));
                i++
            )
                if (statements[i].VariableName == usage.Name && neededIndices.Add(i))
                    foreach (var name in statements[i].UsedNames)
                        pending.Push((name, i));
        }
        return neededIndices;
    }
}
