namespace Vantoq.App;

/// <summary>
/// Generates the questions of an attempt at an exam. A question that fails is reported and replaced by another one with the same mark.
/// </summary>
public sealed class ExamGenerator(TheMain questionScreen, ExamInfo settings, Action<Exception, int, int> reportFailure)
{
    /// <summary>
    /// Generates all questions. The attempt's id is the random seed, so that loading the same attempt again gives the same questions and numbers.
    /// </summary>
    public List<ExamQuestionSlot> GenerateQuestions(List<AskedQuestionRow> askedRows) =>
        askedRows is [{ AttemptId: not "" and var attemptId }, ..]
            ? RandomSource.RunWithSeed(ReplyRow.ParseInteger(attemptId), () => GenerateAll(askedRows))
            : GenerateAll(askedRows);

    List<ExamQuestionSlot> GenerateAll(List<AskedQuestionRow> askedRows)
    {
        questionScreen.initQuestions(true, askedRows.Select(row => NumberText.Format(row.QuestionId)));
        var usableRows = askedRows.FindAll(candidate =>
            questionScreen.allQuestionsDictionary.ContainsKey(candidate.QuestionId)
            && ReadyQuestions.Contains(candidate.QuestionId)
            && MethodsOf(candidate).Count > 0
        );
        var slots = new List<ExamQuestionSlot>();
        foreach (var askedRow in askedRows)
            while (usableRows.Count > 0)
            {
                var candidate = usableRows.Contains(askedRow) ? askedRow : RandomSource.Pick(usableRows);
                if (TryGenerate(candidate, askedRow) is { } slot)
                {
                    var isChosenByAuthor = askedRow.DrawnValues.Length > 0;
                    slots.Add(
                        questionScreen.IsCurrentQuestionRepeated && !isChosenByAuthor ? FindUnrepeated(askedRow, usableRows) ?? slot : slot
                    );
                    break;
                }
                usableRows.Remove(candidate);
            }
        return slots;
    }

    /// <summary>
    /// Finds a question to replace one that looks like an earlier question: the question of the nearest difficulty that repeats nothing. Returns null
    /// if there is none.
    /// </summary>
    ExamQuestionSlot? FindUnrepeated(AskedQuestionRow askedRow, List<AskedQuestionRow> usableRows)
    {
        RandomSource.Shuffle(usableRows);
        return usableRows
            .DistinctBy(row => row.QuestionId)
            .OrderBy(row => Math.Abs(row.Difficulty - askedRow.Difficulty))
            .Select(row => TryGenerate(row, askedRow))
            .FirstOrDefault(slot => slot != null && !questionScreen.IsCurrentQuestionRepeated);
    }

    List<int> MethodsOf(AskedQuestionRow row) =>
        row.AnswerMethods.Where(questionScreen.answersTypes.ContainsKey).ToList() is { Count: > 0 } allowedMethods
            ? allowedMethods
            : questionScreen.MethodsFor(row.QuestionId);

    /// <summary>Generates a question by building it on the screen for a moment. Returns null if that fails.</summary>
    ExamQuestionSlot? TryGenerate(AskedQuestionRow candidate, AskedQuestionRow askedRow)
    {
        var hasStoredValues = candidate.DrawnValues.Length > 0;
        var variant = hasStoredValues
            ? ReplyRow.ParseInteger(candidate.DrawnValues[^1])
            : RandomSource.NextInteger(1, questionScreen.allQuestionsDictionary[candidate.QuestionId].numofstates + 1);
        try
        {
            questionScreen.ClearScreen();
            // stored numbers are used only for the requested question; a question that replaces it gets new numbers
            var usesStoredValues = hasStoredValues && candidate == askedRow && settings.DisplayQusWithSameVals;
            var method = hasStoredValues
                ? AnswerMethodGroups.CommonMethodFor(candidate.QuestionId, MethodsOf(candidate))
                : RandomSource.Pick(MethodsOf(candidate));
            if (usesStoredValues)
                ShowWithStoredValues(candidate, variant, method);
            else
                questionScreen.showQus(candidate.QuestionId, variant, method);
            var question = questionScreen.currentQuestion!;
            return new(
                askedRow.Mark,
                QuestionSummary.Shorten(TypedFormula.FromTex(question.ReplacePicturesByWords(question.ShownText))),
                questionScreen.ReadAnswer()
            );
        }
        catch (Exception e)
        {
            reportFailure(e, candidate.QuestionId, variant);
            return null;
        }
    }

    /// <summary>
    /// Shows a question with its stored numbers. If they don't fit any more, because the question has changed since, all pupils get the same new ones.
    /// </summary>
    void ShowWithStoredValues(AskedQuestionRow row, int variant, int method)
    {
        try
        {
            questionScreen.showQus(row.QuestionId, variant, method, row.DrawnValues);
        }
        catch (FormatException e)
        {
            Log.Warning($"Question {row.QuestionId} gets new numbers: {e.Message}");
            questionScreen.ClearScreen();
            RandomSource.RunWithSeed(RandomSource.SeedOf(string.Join('!', row.DrawnValues)), () =>
            {
                questionScreen.showQus(row.QuestionId, variant, method);
                return row;
            });
        }
    }
}
