namespace Vantoq.Questions;

/// <summary>Which tally marks and which numbers of a frequency table are right, row by row.</summary>
public sealed record FrequencyMarking(bool[] AreTalliesRight, Verdict[] NumberVerdicts)
{
    public bool IsRight => AreTalliesRight.All(right => right) && NumberVerdicts.All(number => number == Verdict.Right);

    /// <summary>Compares a table with the right answer, which lists the tallies of all rows first, and then their numbers.</summary>
    public static FrequencyMarking Compare(IReadOnlyList<int> tallies, IReadOnlyList<string> typedNumbers, string[] correctParts) =>
        new(
            [.. tallies.Select((count, row) => NumberText.Format(count) == correctParts[row])],
            BoxMarking.JudgeInOrder(typedNumbers, correctParts[tallies.Count..]).Boxes
        );
}

/// <summary>The pupil fills in a frequency table with tally marks and numbers (answer method 19).</summary>
public sealed class FrequencyTable : FatherOfTheAnswer
{
    FrequencyTableProperties settings = null!;

    /// <summary>The table on the screen. Its "count" has the number of tally marks in each row, "InputField1" the boxes for the numbers.</summary>
    FrequencyTablesMgr freqMgr = null!;
    List<string> TypedNumbers => freqMgr.InputField1.ConvertAll(AnswerBoxExtensions.TypedText);

    public override void ReadSettings(Question question) =>
        settings = (FrequencyTableProperties)question.propertiesHolder[AnswerMethods.Tally];

    /// <summary>Creates and shows the empty table.</summary>
    public override void storeAnswer()
    {
        clearUiA();
        Screen.AnswerArea!.Active = true;
        freqMgr = Screen.AnswerArea.Add(SceneTemplates.Create("Frequency")).GetRequired<FrequencyTablesMgr>();
        freqMgr.Show(settings);
    }

    public override bool getResult() => Judge(Question.theCorrectAnswer.Split('!')).IsRight;

    /// <summary>Marks the table on the screen, and returns whether it is right. The parameter receives the pupil's answer.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = FormatAnswer(AnswerText.ToStored);
        var correctParts = Question.theCorrectAnswer.Split('!');
        var marking = Judge(correctParts);
        freqMgr.Mark(marking, correctParts);
        return marking.IsRight;
    }

    FrequencyMarking Judge(string[] correctParts) => FrequencyMarking.Compare(freqMgr.count, TypedNumbers, correctParts);

    /// <summary>Whether every row has a number and, unless the number is 0, tally marks.</summary>
    public override bool IsComplete => TypedNumbers.Zip(freqMgr.count).All(row => row.First == "0" || (row.First != "" && row.Second > 0));

    public override string getStudentAnswer() => FormatAnswer(typed => typed);

    string FormatAnswer(Func<string, string> formatNumber) =>
        string.Join(
            '!',
            freqMgr
                .count.Select(count => NumberText.Format(count))
                .Concat(TypedNumbers.Select(typed => typed == "" ? NoAnswer.Text : formatNumber(typed)))
        );

    public override void setStudentAnswer(string stuAnswer)
    {
        var parts = stuAnswer.Split('!');
        for (int row = 0; row < freqMgr.count.Count; row++)
        {
            freqMgr.SetCount(row, int.TryParse(parts.ElementAtOrDefault(row), NumberText.Culture, out var count) ? count : 0);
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
