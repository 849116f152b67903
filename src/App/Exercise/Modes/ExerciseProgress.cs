namespace Vantoq.App;

/// <summary>The progress of an exercise: the number of questions, the current question, and the elapsed time.</summary>
public class ExerciseProgress
{
    public int QuestionCount { get; protected set; }

    /// <summary>The number of the current question, counted from 1; 0 before the first question.</summary>
    public int Position { get; protected set; }
    public double ElapsedSeconds { get; protected set; }

    /// <summary>The time on the exercise's clock, such as "02:35".</summary>
    public virtual string ClockText =>
        $"{NumberText.Format(Math.Floor(ElapsedSeconds / 60), "00")}:{NumberText.Format(Math.Floor(ElapsedSeconds % 60), "00")}";

    /// <summary>The progress text above the question, such as "Question 3 of 10".</summary>
    public virtual string ProgressText => Terms.Format("QuestionOf", NumberText.Format(Position), NumberText.Format(QuestionCount));

    /// <summary>Returns a progress text with the result so far, and with the number of remaining questions.</summary>
    /// <param name="scoreText">The number of right answers and of questions, such as "7/10".</param>
    protected string FormatProgress(string scoreText) =>
        Terms.Format("RightAndLeft", scoreText, NumberText.Format(QuestionCount - Position));

    public virtual void AddTime(double practiceSeconds) => ElapsedSeconds += practiceSeconds;
}
