using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>What a user has chosen in place of the whole time.</summary>
public sealed record ChosenDays(DateOnly From, DateOnly Until);

/// <summary>The days of a report, to choose above it. At first it is about the whole time, and the server tells when that begins and ends.</summary>
public sealed class ReportPeriod : SceneObject
{
    readonly DateField start = Day("start"), end = Day("end");
    static DateField Day(string name) => new(name, DateOnly.FromDateTime(Clock.Now), hasWeekday: false);
    bool isWholeTime = true;

    /// <param name="chosen">Days that the user has chosen before.</param>
    public ReportPeriod(Action changed, ChosenDays? chosen = null) : base("Period")
    {
        Size = (0, 180);
        Add(Beside(Field("From", start), Field("Until", end)).Placed(Place.Fill()));
        if (chosen != null) (start.Date, end.Date, isWholeTime) = (chosen.From, chosen.Until, false);
        Chosen = chosen;
        foreach (var date in new[] { start, end }) date.Chosen.Add(() =>
        {
            if (isWholeTime) return;
            if (start.Date > end.Date) Set(date.Date, date.Date); // the other one follows
            Chosen = new(start.Date, end.Date);
            changed();
        });
    }
    public ChosenDays? Chosen { get; private set; }
    public string From => isWholeTime ? "all" : start.State;
    public string Until => isWholeTime ? "now" : end.State;

    /// <summary>Takes the days of a report that has come.</summary>
    public void Take(string from, string until) => Set(Times.ReadDay(from), Times.ReadDay(until));
    void Set(DateOnly from, DateOnly until)
    {
        isWholeTime = true; // this is no choice of the user's
        (start.Date, end.Date) = (from, until);
        isWholeTime = false;
    }
}
