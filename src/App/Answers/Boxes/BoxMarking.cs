namespace Vantoq.App;

/// <summary>Compares what was typed into boxes with the right parts.</summary>
public static class BoxMarking
{
    /// <summary>As written, "05" isn't 5.</summary>
    public static (bool IsRight, Verdict[] Boxes) InOrder(IReadOnlyList<string> typed, string[] correct, bool asWritten = false)
        => Whole([.. typed.Select((text, i) => Of(text, i < correct.Length && (asWritten ? text == correct[i] : AnswerText.IsRight(text, correct[i]))))]);

    /// <summary>Each right part serves one box.</summary>
    public static (bool IsRight, Verdict[] Boxes) InAnyOrder(IReadOnlyList<string> typed, string[] correct)
    {
        List<string> left = [.. correct];
        return Whole([.. typed.Select(text => Of(text, left.FindIndex(part => AnswerText.IsRight(text, part)) is >= 0 and var found && Take(found)))]);

        bool Take(int found) { left.RemoveAt(found); return true; }
    }

    static Verdict Of(string typed, bool right) => typed == "" ? Verdict.Open : right ? Verdict.Right : Verdict.Wrong;
    static (bool, Verdict[]) Whole(Verdict[] boxes) => (boxes.All(box => box == Verdict.Right), boxes);
}
