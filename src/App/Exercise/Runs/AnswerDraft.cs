namespace Vantoq.App;

/// <summary>An answer that can still be changed: the text from which its answer method restores it, empty if nobody has begun, and how results store it.</summary>
public sealed record AnswerDraft(string Text, bool IsComplete, AnsweredQuestion Result);
