namespace Vantoq.Tools;

/// <summary>A command for those who write questions.</summary>
abstract class Tool
{
    public abstract string Name { get; }

    /// <summary>The arguments, as the list of tools shows them.</summary>
    public abstract string Usage { get; }
    public abstract string Description { get; }

    /// <summary>Runs the tool, and returns whether it found no faults.</summary>
    public abstract bool Run(ToolOptions options);
}

/// <summary>What stands behind a tool's name: <c>1434 MainOld2/Fractions --seed 7</c>.</summary>
sealed record ToolOptions(List<string> Arguments, int Seed, int? Draws)
{
    public static ToolOptions Of(string[] given)
    {
        var options = new ToolOptions([], Random.Shared.Next(1000), null);
        for (int i = 0; i < given.Length; i++)
            switch (given[i])
            {
                case "--seed":
                    options = options with { Seed = NumberAt(++i) };
                    break;
                case "--draws":
                    options = options with { Draws = NumberAt(++i) };
                    break;
                case ['-', '-', ..]:
                    throw new UsageException($"There is no {given[i]}; known are --seed and --draws.");
                default:
                    options.Arguments.Add(given[i]);
                    break;
            }
        return options;

        int NumberAt(int place) =>
            int.TryParse(given.ElementAtOrDefault(place), out var number) && number >= 0
                ? number
                : throw new UsageException($"A number should follow {given[place - 1]}.");
    }

    /// <summary>The first word, where a tool saves its pictures, and the others.</summary>
    public (string Folder, List<string> Others) FolderFirst() =>
        Arguments is [var folder, .. var others] ? (folder, others) : throw new UsageException("Name a folder first.");
}

/// <summary>Something was asked for that there isn't.</summary>
sealed class UsageException(string message) : Exception(message);
