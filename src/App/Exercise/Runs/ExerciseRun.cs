namespace Vantoq.App;

/// <summary>The course of an exercise without its screen: how many questions it has, which of them it has come to, and how long it takes.</summary>
public class ExerciseRun
{
    public int Count { get; protected set; }

    /// <summary>The question on show, counted from 1; 0 before the first.</summary>
    public int Position { get; protected set; }
    public double Seconds { get; protected set; }

    public virtual string Time => $"{NumberText.Of(Math.Floor(Seconds / 60), "00")}:{NumberText.Of(Math.Floor(Seconds % 60), "00")}";

    /// <summary>How far it has come, above the question.</summary>
    public virtual string Place => Terms.Filled("QuestionOf", NumberText.Of(Position), NumberText.Of(Count));

    /// <param name="result">How many answers were right, "7/10".</param>
    protected string PlaceAfter(string result) => Terms.Filled("RightAndLeft", result, NumberText.Of(Count - Position));

    public virtual void Pass(double seconds) => Seconds += seconds;
}
