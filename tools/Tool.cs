namespace Vantoq.Tools;

/// <summary>A command for those who write questions.</summary>
abstract class Tool
{
    public abstract string Name { get; }

    /// <summary>The tool's arguments, as the list of tools shows them.</summary>
    public abstract string Usage { get; }
    public abstract string Description { get; }

    /// <summary>Runs the tool, and returns whether it found no faults.</summary>
    public abstract bool Run(ToolOptions options);
}

/// <summary>The arguments and options that follow a tool's name on the command line, such as <c>1434 MainOld2/Fractions --seed 7</c>.</summary>
sealed record ToolOptions(List<string> Arguments, int Seed, int? DrawCount)
{
    public static ToolOptions Parse(string[] commandLine)
    {
        var options = new ToolOptions([], Random.Shared.Next(1000), null);
        for (int i = 0; i < commandLine.Length; i++)
            switch (commandLine[i])
            {
                case "--seed":
                    options = options with { Seed = NumberAt(++i) };
                    break;
                case "--draws":
                    options = options with { DrawCount = NumberAt(++i) };
                    break;
                case ['-', '-', ..]:
                    throw new UsageException($"There is no {commandLine[i]}; known are --seed and --draws.");
                default:
                    options.Arguments.Add(commandLine[i]);
                    break;
            }
        return options;

        int NumberAt(int index) =>
            int.TryParse(commandLine.ElementAtOrDefault(index), out var number) && number >= 0
                ? number
                : throw new UsageException($"A number should follow {commandLine[index - 1]}.");
    }

    /// <summary>Returns the first argument, which names the folder for the tool's files, and the other arguments.</summary>
    public (string Folder, List<string> Remaining) SplitOffFolder() =>
        Arguments is [var folder, .. var remaining] ? (folder, remaining) : throw new UsageException("Name a folder first.");
}

/// <summary>Thrown for a mistake that the tool's user can correct, such as a question's number on the command line that doesn't exist.</summary>
sealed class UsageException(string message) : Exception(message);
