namespace Vantoq.Questions;

/// <summary>Which parts of the pupil's time are right: the hour, the minute, and the choice of morning or evening.</summary>
public readonly record struct TimeVerdict(bool IsHourRight, bool IsMinuteRight, bool IsPeriodRight)
{
    public bool IsRight => IsHourRight && IsMinuteRight && IsPeriodRight;

    /// <summary>Compares two times such as "8!15!a". The last part, morning or evening, is compared only if the right time has it.</summary>
    public static TimeVerdict Compare(string givenTime, string correctTime)
    {
        var (givenParts, correctParts) = (givenTime.Split('!'), correctTime.Split('!'));
        return new(
            AnswerText.IsRight(givenParts[0], correctParts[0]),
            AnswerText.IsRight(givenParts[1], correctParts[1]),
            correctParts.Length < 3 || givenParts[2] == correctParts[2]
        );
    }
}

/// <summary>A question whose answer can be a time that the pupil sets on a clock.</summary>
public interface ITimeQuestion
{
    ClockAnswerProperties properties { get; }

    /// <summary>
    /// The right hour and minute, such as "8!15". "!a" for morning or "!p" for evening can follow. If the pupil has to type how many minutes lie
    /// between two clocks, only this number.
    /// </summary>
    string GetCorrectTime();
}

/// <summary>
/// The pupil sets a time on a clock (answer method 17). The question has the clock's settings: an <see cref="ITimeQuestion"/> as a property, other
/// questions in their propertiesHolder.
/// </summary>
public sealed class ClockwiseMovingAnswer : DrawnAnswer
{
    ClockAnswerProperties settings = null!;
    ClockParentHelper clock = null!;

    public override void ReadSettings(Question question) =>
        settings = (question as ITimeQuestion)?.properties ?? (ClockAnswerProperties)question.propertiesHolder[AnswerMethods.SetClock];

    ClockParentHelper AddClock(string time)
    {
        var clock = AnswerArea.Add(SceneTemplates.Create("DynamicClock")).GetRequired<ClockParentHelper>();
        clock.ApplySettings(settings);
        clock.Time = time;
        return clock;
    }

    protected override void BuildWidget() => clock = AddClock(getNoAnswerString());

    protected override string Answer
    {
        get => clock.Time;
        set => clock.Time = value;
    }

    /// <summary>
    /// The time on an untouched clock: twelve o'clock, or empty boxes on a digital clock. A hand that the pupil can't move already shows its part of
    /// the right time.
    /// </summary>
    public override string getNoAnswerString()
    {
        if (settings is { show_Am_Pm_Indecation: true, useDigitalClock: true })
            return "!!p";
        var correctTime = (Question as ITimeQuestion)?.GetCorrectTime().Split('!') ?? ["12", "0"];
        return settings.showArrows switch
        {
            "0" => $"12!{correctTime[1]}!p",
            "1" => $"{correctTime[0]}!0!p",
            _ => "12!0!p",
        };
    }

    public override string getStuAnswerForDB() => getStudentAnswer();

    public override bool IsComplete => !Answer.Split('!').Contains("");

    protected override bool IsRight(string answer, string correctAnswer) => TimeVerdict.Compare(answer, correctAnswer).IsRight;

    /// <summary>Marks the clock. After a wrong answer, a second clock with the right time is shown beside or below it.</summary>
    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        clock.Mark(TimeVerdict.Compare(Answer, correctAnswer));
        if (isRight)
            return;
        var solutionClock = AddClock(correctAnswer);
        solutionClock.Mark(new(true, true, true));
        SideBySide.Arrange(clock.Owner, solutionClock.Owner);
    }
}
