namespace Vantoq.Tools;

/// <summary>A command for those who write questions.</summary>
abstract class Tool
{
    public abstract string Name { get; }

    /// <summary>The arguments, as the list of tools shows them.</summary>
    public abstract string Takes { get; }
    public abstract string What { get; }

    /// <summary>Runs the tool, and returns whether it found no faults.</summary>
    public abstract bool Run(Wishes wishes);
}

/// <summary>What stands behind a tool's name: <c>1434 MainOld2/Fractions --seed 7</c>.</summary>
sealed record Wishes(List<string> Words, int Seed, int? Draws)
{
    public static Wishes Of(string[] given)
    {
        var wishes = new Wishes([], Random.Shared.Next(1000), null);
        for (int i = 0; i < given.Length; i++)
            switch (given[i])
            {
                case "--seed":
                    wishes = wishes with { Seed = NumberAt(++i) };
                    break;
                case "--draws":
                    wishes = wishes with { Draws = NumberAt(++i) };
                    break;
                case ['-', '-', ..]:
                    throw new WishException($"There is no {given[i]}; known are --seed and --draws.");
                default:
                    wishes.Words.Add(given[i]);
                    break;
            }
        return wishes;

        int NumberAt(int place) =>
            int.TryParse(given.ElementAtOrDefault(place), out var number) && number >= 0
                ? number
                : throw new WishException($"A number should follow {given[place - 1]}.");
    }

    /// <summary>The first word, where a tool saves its pictures, and the others.</summary>
    public (string Folder, List<string> Others) FolderFirst() =>
        Words is [var folder, .. var others] ? (folder, others) : throw new WishException("Name a folder first.");
}

/// <summary>Something was asked for that there isn't.</summary>
sealed class WishException(string message) : Exception(message);
