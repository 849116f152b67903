using System.Text.Json;

namespace Vantoq.Wire;

/// <summary>Says what is wrong with a JSON file that can't be read.</summary>
public static class JsonMistake
{
    /// <summary>The exception's message, but with the line counted from 1, as editors do. The exception counts from 0.</summary>
    public static string MessageOf(Exception e) =>
        e is JsonException { LineNumber: { } line } ? e.Message.Replace($"LineNumber: {line}", $"LineNumber: {line + 1}") : e.Message;
}
