namespace Vantoq.App;

/// <summary>Which parts of a time are right.</summary>
public readonly record struct TimeVerdict(bool Hour, bool Minute, bool Period)
{
    public bool IsRight => Hour && Minute && Period;

    /// <summary>Both times are written as hour, minute, and "a" or "p", which counts only where the right time has it.</summary>
    public static TimeVerdict Of(string time, string correct)
    {
        var (given, right) = (time.Split('!'), correct.Split('!'));
        return new(AnswerText.IsRight(given[0], right[0]), AnswerText.IsRight(given[1], right[1]), right.Length < 3 || given[2] == right[2]);
    }
}

/// <summary>The pupil sets a time on a clock (method 17).</summary>
public sealed class ClockwiseMovingAnswer : FatherOfTheAnswer
{
    ClockParentHelper clock = null!;
    static ClockSimpleQuestion Asked => (ClockSimpleQuestion)Question;

    static ClockParentHelper Add()
    {
        var clock = Main.AnsParents!.Add(Resources.Make("DynamicClock")).Need<ClockParentHelper>();
        clock.Prepare(Asked.properties);
        return clock;
    }

    public override void storeAnswer()
    {
        clearUiA();
        Main.AnsParents!.Active = true;
        clock = Add();
        if (getNoAnswerString() is var start && !start.StartsWith('!')) clock.Time = start;
    }

    public override bool getResult() => TimeVerdict.Of(clock.Time, Question.theCorrectAnswer).IsRight;
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = clock.Time;
        ShowMarked();
        return getResult();
    }
    /// <summary>The right time stands beside a wrong one.</summary>
    void ShowMarked()
    {
        if (clock.IsMarked) return;
        var verdict = TimeVerdict.Of(clock.Time, Question.theCorrectAnswer);
        clock.Mark(verdict);
        if (verdict.IsRight) return;
        var correct = Add();
        correct.Time = Question.theCorrectAnswer;
        correct.Mark(new(true, true, true));
        RightBeside.Arrange(clock.Object, correct.Object);
    }

    public override string getStudentAnswer() => clock.Time;
    public override string getStuAnswerForDB() => clock.Time;
    /// <summary>What a clock shows that nobody touched: twelve; a hand that doesn't move stands right already.</summary>
    public override string getNoAnswerString()
    {
        if (Asked.properties is { show_Am_Pm_Indecation: true, useDigitalClock: true }) return "!!p";
        var right = Asked.RightTime().Split('!');
        return Asked.properties.showArrows switch { "0" => $"12!{right[1]}!p", "1" => $"{right[0]}!0!p", _ => "12!0!p" };
    }

    public override void setStudentAnswer(string stuAnswer)
    {
        storeAnswer();
        if (!NoAnswer.Is(stuAnswer)) clock.Time = stuAnswer;
    }
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        setStudentAnswer(string.Join('!', stuAnswer));
        ShowMarked();
    }
}
