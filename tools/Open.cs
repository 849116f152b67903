/*
 * Rewrites the curriculum files so that each lesson's state fits the number of its ready
 * questions, and reports the lessons that change. Run edits lines of text instead of writing the
 * JSON anew, so a lesson with questions must stand on a single line, with the state spelled
 * exactly as in Closed.
 */
using System.Text.Json.Nodes;

namespace Vantoq.Tools;

/// <summary>Sets the states of lessons by what is ready: what else a line of the curriculum says stays as it is written.</summary>
sealed class Open : Tool
{
    /// <summary>With fewer a practice would ask the same again and again.</summary>
    const int Enough = 4;
    const string Closed = ", \"state\": \"comingSoon\"";
    public override string Name => "open";
    public override string Usage => "";
    public override string Description => "opens the lessons that have enough ready questions, and closes the others";

    public override bool Run(ToolOptions options)
    {
        int open = 0,
            lessons = 0;
        foreach (var file in Directory.GetFiles(Content.File("school", "curriculum")).Order())
        {
            var lines = File.ReadAllLines(file);
            for (int i = 0; i < lines.Length; i++)
            {
                if (!lines[i].Contains("\"questions\""))
                    continue;
                var lesson = JsonNode.Parse(lines[i].Trim().TrimEnd(','))!;
                var isOpen =
                    lesson["questions"]!
                        .AsObject()
                        .SelectMany(group => group.Value!.AsArray())
                        .Count(number => ReadyQuestions.Contains((int)number!)) >= Enough;
                // Whether the line contains Closed tells the old state, so a message appears only
                // where the new one differs.
                if (isOpen != !lines[i].Contains(Closed))
                    Console.WriteLine(
                        $"{Path.GetFileNameWithoutExtension(file)}: lesson {lesson["id"]} is {(isOpen ? "open" : "coming soon")}"
                    );
                // Removing the state first keeps it from being added twice; it then goes before
                // the last " }", the end of the lesson, which a line to be closed must have.
                var text = lines[i].Replace(Closed, "");
                lines[i] = isOpen ? text : text.Insert(text.LastIndexOf(" }"), Closed);
                (lessons, open) = (lessons + 1, open + (isOpen ? 1 : 0));
            }
            File.WriteAllText(file, string.Join('\n', lines) + "\n");
        }
        Console.WriteLine($"{open} of {lessons} lessons are open.");
        return true;
    }
}
