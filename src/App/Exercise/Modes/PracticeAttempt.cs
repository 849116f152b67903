namespace Vantoq.App;

/// <summary>
/// The progress of a practice: which questions come next, and how they were answered.
/// </summary>
public sealed class PracticeAttempt : ExerciseProgress
{
    readonly List<AnsweredQuestion> answers = [];
    List<QuestionVariant> questions = [];
    QuestionSelection selection = new([], 0);
    readonly HashSet<string> askedFingerprints = [];
    bool asksAllQuestions,
        repeatsQuestions;

    public PracticeAttempt(int questionCount) => QuestionCount = questionCount;

    public int RightCount { get; private set; }
    public override string ProgressText => FormatProgress($"{RightCount}/{QuestionCount}");
    public IReadOnlyList<AnsweredQuestion> Answers => answers;

    /// <summary>Whether the answer to the current question was marked as wrong, and the pupil has seen that.</summary>
    public bool HasSeenMistake { get; private set; }

    /// <summary>Sets the questions that can be asked. With askAll, all of them are asked in their order; otherwise some are selected.</summary>
    public void SetQuestions(IEnumerable<QuestionVariant> variants, bool askAll = false)
    {
        (questions, asksAllQuestions) = ([.. variants], askAll);
        if (askAll)
            QuestionCount = questions.Count;
        Restart();
    }

    public bool HasQuestions => questions.Count > 0;

    /// <summary>Starts the practice again, if possible without the questions that were answered rightly at the first try.</summary>
    public void Restart()
    {
        (Position, RightCount, ElapsedSeconds, HasSeenMistake) = (0, 0, 0, false);
        selection = new(
            questions,
            QuestionCount,
            previousAnswers: [.. answers.Select(answer => ($"{answer.QuestionId}_{answer.Variant}", answer.IsRight))]
        );
        answers.Clear();
        askedFingerprints.Clear();
        repeatsQuestions = false;
    }

    /// <summary>Moves to the next question, and returns its id, such as "1586_2" for variant 2 of question 1586. Returns null at the end.</summary>
    public string? MoveToNext()
    {
        HasSeenMistake = false;
        var nextId =
            Position == QuestionCount ? null
            : asksAllQuestions ? questions.ElementAtOrDefault(Position)?.Id
            : selection.ChooseNext();
        if (nextId != null)
            Position++;
        return nextId;
    }

    /// <summary>Whether a question with this fingerprint was asked before in this practice. Remembers the fingerprint.</summary>
    public bool HasAsked(string fingerprint) => Position > 0 && !askedFingerprints.Add(fingerprint);

    /// <summary>
    /// Replaces the current question because it looks like an earlier one. Returns false, and keeps the question, if the practice may repeat
    /// questions: when it asks all questions in their order, or has no new questions left.
    /// </summary>
    public bool TryReplaceRepetition(string variantId)
    {
        if (asksAllQuestions || repeatsQuestions)
            return false;
        Position--;
        selection.Remove(variantId);
        if (repeatsQuestions = selection.IsEmpty)
            selection = new(questions, QuestionCount - Position);
        return true;
    }

    /// <summary>
    /// Removes the current question from the practice, because it can't be shown or was skipped. The next question takes its place.
    /// </summary>
    public void RemoveCurrentQuestion(string variantId)
    {
        Position--;
        if (asksAllQuestions)
        {
            questions.RemoveAt(Position);
            QuestionCount--;
            return;
        }
        questions.RemoveAll(question => question.Id == variantId);
        selection.Remove(variantId);
    }

    /// <summary>Adds a marked answer. A second wrong answer to the same question isn't added, and the method returns false.</summary>
    public bool AddAnswer(AnsweredQuestion answer)
    {
        if (HasSeenMistake && !answer.IsRight)
            return false;
        HasSeenMistake = !answer.IsRight;
        if (answer.IsRight)
            RightCount++;
        answers.Add(answer);
        return true;
    }

    public PracticeRecord ToRecord(int pupilId, PracticeType type, int grade) =>
        // the server doesn't use the score of a practice
        new(pupilId, type, grade, Score: Position * RightCount, Position, RightCount, (int)ElapsedSeconds) { Answers = [.. answers] };
}
