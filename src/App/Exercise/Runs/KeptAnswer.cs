namespace Vantoq.App;

/// <summary>An answer that can still be changed: what its answer method makes it again from, empty where nobody has begun, and how results keep it.</summary>
public sealed record KeptAnswer(string Text, bool IsComplete, AnsweredQuestion Result);
