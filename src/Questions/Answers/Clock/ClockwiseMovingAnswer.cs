namespace Vantoq.Questions;

/// <summary>Which parts of a time are right.</summary>
public readonly record struct TimeVerdict(bool Hour, bool Minute, bool Period)
{
    public bool IsRight => Hour && Minute && Period;

    /// <summary>Both times are written as hour, minute, and "a" or "p", which counts only where the right time has it.</summary>
    public static TimeVerdict Of(string time, string correct)
    {
        var (given, right) = (time.Split('!'), correct.Split('!'));
        return new(
            AnswerText.IsRight(given[0], right[0]),
            AnswerText.IsRight(given[1], right[1]),
            right.Length < 3 || given[2] == right[2]
        );
    }
}

/// <summary>A question about a time that can be set on a clock.</summary>
public interface IAskedTime
{
    ClockAnswerProperties properties { get; }
    string RightTime();
}

/// <summary>
/// The pupil sets a time on a clock (method 17). Questions of the kind <see cref="IAskedTime"/> have the clock's settings themselves, others hold
/// them among their properties.
/// </summary>
public sealed class ClockwiseMovingAnswer : DrawnAnswer
{
    ClockAnswerProperties settings = null!;
    ClockParentHelper clock = null!;

    public override void TakeSettings(Question question) =>
        settings = (question as IAskedTime)?.properties ?? (ClockAnswerProperties)question.propertiesHolder[AnswerMethods.SetClock];

    ClockParentHelper Add(string time)
    {
        var clock = Area.Add(Resources.Make("DynamicClock")).Need<ClockParentHelper>();
        clock.Prepare(settings);
        clock.Time = time;
        return clock;
    }

    protected override void Build() => clock = Add(getNoAnswerString());

    protected override string Answer
    {
        get => clock.Time;
        set => clock.Time = value;
    }

    /// <summary>The time on a clock that nobody has touched: twelve, but a hand that can't be moved shows the right time already.</summary>
    public override string getNoAnswerString()
    {
        if (settings is { show_Am_Pm_Indecation: true, useDigitalClock: true })
            return "!!p";
        var right = (Question as IAskedTime)?.RightTime().Split('!') ?? ["12", "0"];
        return settings.showArrows switch
        {
            "0" => $"12!{right[1]}!p",
            "1" => $"{right[0]}!0!p",
            _ => "12!0!p",
        };
    }

    public override string getStuAnswerForDB() => getStudentAnswer();

    public override bool IsComplete => !Answer.Split('!').Contains("");

    protected override bool IsRight(string answer, string correct) => TimeVerdict.Of(answer, correct).IsRight;

    /// <summary>The right time stands beside a wrong one.</summary>
    protected override void ShowMarked(string correct, bool isRight)
    {
        clock.Mark(TimeVerdict.Of(Answer, correct));
        if (isRight)
            return;
        var solution = Add(correct);
        solution.Mark(new(true, true, true));
        SideBySide.Arrange(clock.Object, solution.Object);
    }
}
