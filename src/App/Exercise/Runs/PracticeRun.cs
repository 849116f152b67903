namespace Vantoq.App;

/// <summary>
/// A practice: its questions are drawn one after the other, and each answer is marked at once.
/// </summary>
public sealed class PracticeRun : ExerciseRun
{
    readonly List<AnsweredQuestion> answers = [];
    List<QuestionInstance> questions = [];
    QuestionSelection selection = new([], 0);
    readonly HashSet<string> fingerprints = [];
    bool showsAll,
        repeats;

    public PracticeRun(int count) => Count = count;

    public int Right { get; private set; }
    public override string Place => PlaceAfter($"{Right}/{Count}");
    public IReadOnlyList<AnsweredQuestion> Answers => answers;

    /// <summary>Whether the pupil has seen that the answer is wrong. It stays wrong when the pupil goes on, unless it was corrected.</summary>
    public bool SawMistake { get; private set; }

    /// <summary>Sets the questions that can be asked. Staff who check questions see every one in turn.</summary>
    public void Take(IEnumerable<QuestionInstance> all, bool everyOne = false)
    {
        (questions, showsAll) = ([.. all], everyOne);
        if (everyOne)
            Count = questions.Count;
        Restart();
    }

    public bool HasQuestions => questions.Count > 0;

    /// <summary>The same practice with other questions.</summary>
    public void Restart()
    {
        (Position, Right, Seconds, SawMistake) = (0, 0, 0, false);
        selection = new(questions, Count, before: [.. answers.Select(answer => ($"{answer.Number}_{answer.State}", answer.IsRight))]);
        answers.Clear();
        fingerprints.Clear();
        repeats = false;
    }

    /// <summary>The next question, such as "1586_2"; null at the end.</summary>
    public string? Next()
    {
        SawMistake = false;
        var next =
            Position == Count ? null
            : showsAll ? questions.ElementAtOrDefault(Position)?.Id
            : selection.Next();
        if (next != null)
            Position++;
        return next;
    }

    /// <summary>Whether an instance that looks like this was asked before. Before the first question nothing counts.</summary>
    public bool HasAsked(string fingerprint) => Position > 0 && !fingerprints.Add(fingerprint);

    /// <summary>Replaces a question that looks like an earlier one. Once nothing new is left, all questions come again.</summary>
    public bool Postpone(string id)
    {
        if (showsAll || repeats)
            return false;
        Position--;
        selection.Forget(id);
        if (repeats = selection.IsEmpty)
            selection = new(questions, Count - Position);
        return true;
    }

    /// <summary>The question that came last can't be shown: another one takes its place, and it never comes again.</summary>
    public void Replace(string id)
    {
        Position--;
        if (showsAll)
        {
            questions.RemoveAt(Position);
            Count--;
            return;
        }
        questions.RemoveAll(question => question.Id == id);
        selection.Forget(id);
    }

    /// <summary>False where the pupil only goes on from an answer that stayed wrong.</summary>
    public bool Mark(AnsweredQuestion answer)
    {
        if (SawMistake && !answer.IsRight)
            return false;
        SawMistake = !answer.IsRight;
        if (answer.IsRight)
            Right++;
        answers.Add(answer);
        return true;
    }

    public PracticeRecord Record(int pupil, PracticeType type, int grade) =>
        new(pupil, type, grade, Score: Position * Right, Position, Right, (int)Seconds) { Answers = [.. answers] };
}
