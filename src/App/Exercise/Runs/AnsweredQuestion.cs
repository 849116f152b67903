namespace Vantoq.App;

/// <summary>
/// One question of a finished run, as results keep it: the instance's values with the state behind them, what the pupil answered, and what was right.
/// </summary>
public sealed record AnsweredQuestion(int Number, string[] Values, string Given, string Right, bool IsRight, int Method)
{
    const int RelativeBoxes = 15;

    public int State => int.Parse(Values[^1], NumberText.Culture);

    /// <summary>Both right answers of a question that has two are named. Where many are right, the second one holds their conditions.</summary>
    public static AnsweredQuestion Of(Question question, int number, int method, string given, bool isRight)
    {
        var hasTwo = question is { answerNum: 2, theSecondCorrectAnswer: not "" } && method != RelativeBoxes;
        return new(number, [.. question.getValues(), NumberText.Of(question.getState())], given,
            ArabicForms.ToStored(hasTwo ? $"{question.theCorrectAnswer}!{question.theSecondCorrectAnswer}" : question.theCorrectAnswer), isRight, method);
    }

    /// <summary>A row of the server: 1 number, 2 values, 3 the pupil's answer, 4 the right one, 5 "1" when it was right, 6 the answer method.</summary>
    public static AnsweredQuestion Read(List<string> row)
    {
        return new(Id(1), At(2).Split('!'), At(3), At(4), At(5) == "1", Id(6));

        string At(int column) => row.ElementAtOrDefault(column) ?? "";
        int Id(int column) => int.TryParse(At(column), NumberText.Culture, out var id) ? id : 0;
    }
    /// <summary>As results are sent.</summary>
    public string Row => ValueList.Row(Number, string.Join('!', Values), Given, Right, IsRight, Method);
}

/// <summary>An answer that can still be changed: what its answer method makes it again from, and how results keep it.</summary>
public sealed record KeptAnswer(string Text, bool IsGiven, AnsweredQuestion Result);

/// <summary>What the server keeps of a run, beside its answers.</summary>
public static class RunRecord
{
    public static string Of(int student, int score, int questions, int right, string time, PracticeType type, int grade, int? exam = null)
        => ValueList.Row(student, score, questions, right, questions - right, time, null, (int)type, grade, exam);
}
