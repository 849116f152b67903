using System.Text.Json.Nodes;

namespace Vantoq.Tools;

/// <summary>Opens the lessons that have enough ready questions, and closes the others. The rest of the curriculum's files stays as it is.</summary>
sealed class OpenTool : Tool
{
    /// <summary>How many ready questions an open lesson needs. With fewer, a practice would repeat the same questions again and again.</summary>
    const int MinReadyQuestions = 4;
    const string ComingSoonField = ", \"state\": \"comingSoon\"";
    public override string Name => "open";
    public override string Usage => "";
    public override string Description => "opens the lessons that have enough ready questions, and closes the others";

    public override bool Run(ToolOptions options)
    {
        int openCount = 0,
            lessonCount = 0;
        foreach (var file in Directory.GetFiles(Content.FilePath("school", "curriculum")).Order())
        {
            var lines = File.ReadAllLines(file);
            for (int i = 0; i < lines.Length; i++)
            {
                // each lesson with questions is written on one line
                if (!lines[i].Contains("\"questions\""))
                    continue;
                var lesson = JsonNode.Parse(lines[i].Trim().TrimEnd(','))!;
                var isOpen =
                    lesson["questions"]!
                        .AsObject()
                        .SelectMany(group => group.Value!.AsArray())
                        .Count(number => ReadyQuestions.Contains((int)number!)) >= MinReadyQuestions;
                if (isOpen != !lines[i].Contains(ComingSoonField))
                    Console.WriteLine(
                        $"{Path.GetFileNameWithoutExtension(file)}: lesson {lesson["id"]} is {(isOpen ? "open" : "coming soon")}"
                    );
                var openLine = lines[i].Replace(ComingSoonField, "");
                lines[i] = isOpen ? openLine : openLine.Insert(openLine.LastIndexOf(" }"), ComingSoonField);
                (lessonCount, openCount) = (lessonCount + 1, openCount + (isOpen ? 1 : 0));
            }
            File.WriteAllText(file, string.Join('\n', lines) + "\n");
        }
        Console.WriteLine($"{openCount} of {lessonCount} lessons are open.");
        return true;
    }
}
