namespace Vantoq.App;

/// <summary>
/// Finds out whether a right answer is to what its pupil was asked: whoever writes programs can send others, prepared at home. The question is drawn again from
/// what the server has handed out for it.
/// </summary>
/// <param name="room">A question area that nobody sees.</param>
public sealed class AskedAgain(TheMain room)
{
    /// <summary>Between computers the last digit of a root can differ.</summary>
    const double Hair = 1e-9;

    /// <summary>Whoever is asked a question twice answers each of them once.</summary>
    readonly HashSet<(int Attempt, int Seed, int Turn)> answered = [];
    bool canBeDrawn;

    public Finding Find(AnswerToMarkRow answer)
        => WasAsked(answer) ? Finding.Right : answer.IsDrawnElsewhere ? Finding.DrawnElsewhere : canBeDrawn ? Finding.NotAsked : Finding.NotDrawn;
    /// <summary>Somebody wishes for a verdict on what would be left alone.</summary>
    /// <param name="isAlone">On this very attempt. Otherwise a whole class that isn't up to date would look like forgers.</param>
    public Finding Judge(AnswerToMarkRow answer, bool isAlone)
        => WasAsked(answer) ? Finding.Right : answer.IsDrawnElsewhere && !isAlone ? Finding.DrawnElsewhere : Finding.NotAsked;

    bool WasAsked(AnswerToMarkRow answer)
    {
        List<AskedRow> asked = [.. answer.Asked];
        canBeDrawn = true;
        // a question that stands for others was drawn once more for each of them
        return asked.Count == 0 || Enumerable.Range(0, answer.Substitutes + 1).Any(turn => asked.Exists(row
            => !answered.Contains((answer.Attempt, row.Seed, turn)) && IsDrawn(answer, row, turn) && answered.Add((answer.Attempt, row.Seed, turn))));
    }

    /// <summary>Months and letters are drawn in the pupil's language, and the exam may have been begun in the other one.</summary>
    bool IsDrawn(AnswerToMarkRow answer, AskedRow row, int turn)
    {
        return Draws(answer.IsArabic) || Draws(!answer.IsArabic);

        bool Draws(bool arabic) => Language.In(arabic, () =>
        {
            try
            {
                return IsSame(ExamDraw.Bring(room, row, answer.HasSameValues, turn).Result, answer.Answer);
            }
            catch (Exception e)
            {
                Log.Warning($"Question {row.Question} can't be drawn again: {e.Message}");
                return canBeDrawn = false;
            }
        });
    }
    static bool IsSame(AnsweredQuestion drawn, AnsweredQuestion sent)
        => drawn.Method == sent.Method && drawn.Drawn.Length == sent.Drawn.Length && drawn.Drawn.Zip(sent.Drawn).All(values => IsSame(values.First, values.Second));
    static bool IsSame(string drawn, string sent)
        => drawn == sent || NumberText.TryRead(drawn, out var one) && NumberText.TryRead(sent, out var other) && Math.Abs(one - other) <= Hair * Math.Abs(one);
}
