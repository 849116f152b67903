namespace Vantoq.App;

/// <summary>
/// Finds out whether a right answer is to what its pupil was asked: whoever writes programs can send others, prepared at home. The question is drawn again from
/// what the server has handed out for it.
/// </summary>
/// <param name="room">A question area that nobody sees.</param>
public sealed class AskedAgain(TheMain room)
{
    /// <summary>Between computers the last digit of a root can differ.</summary>
    const double Hair = 1e-12;
    const int DigitsOfRoot = 12;

    /// <summary>Whoever is asked a question twice answers each of them once.</summary>
    readonly HashSet<(int Attempt, int Seed, int Turn)> answered = [];
    bool canBeDrawn;

    public Finding Find(AnswerToMarkRow answer) => TurnOf(answer) switch
    {
        > 0 when CouldShowOthers(answer) => Finding.InPlaceOfOthers,
        not null => Finding.Right,
        _ => answer.IsDrawnElsewhere ? Finding.DrawnElsewhere : canBeDrawn ? Finding.NotAsked : Finding.NotDrawn,
    };
    /// <summary>Somebody wishes for a verdict on what would be left alone.</summary>
    /// <param name="isAlone">On this very attempt. Otherwise a whole class that isn't up to date would look like forgers.</param>
    public Finding Judge(AnswerToMarkRow answer, bool isAlone)
        => Find(answer) switch { Finding.Right => Finding.Right, Finding.DrawnElsewhere when !isAlone => Finding.DrawnElsewhere, _ => Finding.NotAsked };

    /// <summary>A question that stands for others was drawn once more for each of them. Nothing, if it wasn't asked like this at all.</summary>
    int? TurnOf(AnswerToMarkRow answer)
    {
        List<AskedRow> asked = [.. answer.Asked];
        canBeDrawn = true;
        if (asked.Count == 0) return 0;
        for (int turn = 0; turn <= answer.Substitutes; turn++)
            if (asked.Exists(row => !answered.Contains((answer.Attempt, row.Seed, turn)) && IsDrawn(answer, row, turn) && answered.Add((answer.Attempt, row.Seed, turn))))
                return turn;
        return null;
    }

    /// <summary>The pupil's program has said that it can't show them. It may only have wished for easier ones, or its computer lacks something.</summary>
    bool CouldShowOthers(AnswerToMarkRow answer) => !answer.IsDrawnElsewhere && answer.Replaced.Any(row => ReadyQuestions.Contains(row.Question)
        && Drawn(row, answer.HasSameValues, turn: 0, arabic: true) != null && Drawn(row, answer.HasSameValues, turn: 0, arabic: false) != null);

    /// <summary>Months and letters are drawn in the pupil's language, and the exam may have been begun in the other one.</summary>
    bool IsDrawn(AnswerToMarkRow answer, AskedRow row, int turn)
    {
        return Draws(answer.IsArabic) || Draws(!answer.IsArabic);

        bool Draws(bool arabic)
        {
            var drawn = Drawn(row, answer.HasSameValues, turn, arabic);
            if (drawn == null) canBeDrawn = false;
            return drawn != null && IsSame(drawn, answer.Answer);
        }
    }
    AnsweredQuestion? Drawn(AskedRow row, bool hasSameValues, int turn, bool arabic) => Language.In(arabic, () =>
    {
        try { return ExamDraw.Bring(room, row, hasSameValues, turn).Result; }
        catch (Exception e)
        {
            Log.Warning($"Question {row.Question} can't be drawn again: {e.Message}");
            return null;
        }
    });
    static bool IsSame(AnsweredQuestion drawn, AnsweredQuestion sent)
        => drawn.Method == sent.Method && drawn.Drawn.Length == sent.Drawn.Length && drawn.Drawn.Zip(sent.Drawn).All(values => IsSame(values.First, values.Second));
    /// <summary>Only roots and the like: with a hair more than 7 beside a 7, "Is it equal?" has another answer.</summary>
    static bool IsSame(string drawn, string sent) => drawn == sent || IsLikeRoot(drawn) && IsLikeRoot(sent)
        && NumberText.TryRead(drawn, out var one) && NumberText.TryRead(sent, out var other) && Math.Abs(one - other) <= Hair * Math.Abs(one);
    static bool IsLikeRoot(string number) => number.Contains('.') && number.Count(char.IsAsciiDigit) >= DigitsOfRoot;
}
