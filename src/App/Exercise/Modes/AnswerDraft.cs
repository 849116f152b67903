namespace Vantoq.App;

/// <summary>An answer that the pupil can still change.</summary>
/// <param name="Text">The text from which the answer method restores the answer; empty if the pupil hasn't answered.</param>
/// <param name="AnsweredQuestion">The answer in the form in which results store it.</param>
public sealed record AnswerDraft(string Text, bool IsComplete, AnsweredQuestion AnsweredQuestion);
