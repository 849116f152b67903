namespace Vantoq.Questions;

/// <summary>Which rows of a frequency table are right. The right answer names first the marks of all rows, then their numbers.</summary>
public sealed record FrequencyMarking(bool[] Tallies, Verdict[] Numbers)
{
    public bool IsRight => Tallies.All(right => right) && Numbers.All(number => number == Verdict.Right);

    public static FrequencyMarking Of(IReadOnlyList<int> tallies, IReadOnlyList<string> typed, string[] correct) =>
        new(
            [.. tallies.Select((count, row) => NumberText.Of(count) == correct[row])],
            BoxMarking.InOrder(typed, correct[tallies.Count..]).Boxes
        );
}

/// <summary>The pupil counts with tally marks and writes the numbers (method 19).</summary>
public sealed class FrequencyTable : FatherOfTheAnswer
{
    FrequencyTableProperties settings = null!;
    FrequencyTablesMgr freqMgr = null!;
    List<string> Typed => freqMgr.InputField1.ConvertAll(AnswerBoxes.Typed);

    public override void TakeSettings(Question question) =>
        settings = (FrequencyTableProperties)question.propertiesHolder[AnswerMethods.Tally];

    public override void storeAnswer()
    {
        clearUiA();
        Screen.AnswerArea!.Active = true;
        freqMgr = Screen.AnswerArea.Add(Resources.Make("Frequency")).Need<FrequencyTablesMgr>();
        freqMgr.Show(settings);
    }

    public override bool getResult() => Judge(Question.theCorrectAnswer.Split('!')).IsRight;

    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = Answer(AnswerText.Stored);
        var correct = Question.theCorrectAnswer.Split('!');
        var marking = Judge(correct);
        freqMgr.Mark(marking, correct);
        return marking.IsRight;
    }

    FrequencyMarking Judge(string[] correct) => FrequencyMarking.Of(freqMgr.count, Typed, correct);

    /// <summary>Each row has its number, and marks for it unless it is 0.</summary>
    public override bool IsComplete => Typed.Zip(freqMgr.count).All(row => row.First == "0" || (row.First != "" && row.Second > 0));

    public override string getStudentAnswer() => Answer(typed => typed);

    string Answer(Func<string, string> written) =>
        string.Join(
            '!',
            freqMgr.count.Select(count => NumberText.Of(count)).Concat(Typed.Select(typed => typed == "" ? NoAnswer.Text : written(typed)))
        );

    public override void setStudentAnswer(string stuAnswer)
    {
        var parts = stuAnswer.Split('!');
        for (int row = 0; row < freqMgr.count.Count; row++)
        {
            freqMgr.Fill(row, int.TryParse(parts.ElementAtOrDefault(row), NumberText.Culture, out var count) ? count : 0);
            freqMgr.InputField1[row].Value =
                parts.ElementAtOrDefault(freqMgr.count.Count + row) is { } typed && !NoAnswer.Is(typed) ? typed : "";
        }
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        storeAnswer();
        setStudentAnswer(string.Join('!', stuAnswer));
        freqMgr.Mark(Judge(correctAnswers), correctAnswers);
    }
}
