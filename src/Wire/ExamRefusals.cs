namespace Vantoq.Wire;

/// <summary>Why the server doesn't take an exam's answers, where the program acts on it.</summary>
public static class ExamRefusals
{
    public const string HandedIn = "handed in before", TooLate = "too late";
}
