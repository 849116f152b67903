using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What a user has chosen in place of the whole time.</summary>
public sealed record ChosenDays(DateOnly From, DateOnly Until);

/// <summary>The days of a report, to choose above it. Until somebody does, it is about the whole time, and the server tells with each answer when that begins and ends.</summary>
public sealed class ReportPeriod : SceneObject
{
    readonly DateField start = Day("start"),
        end = Day("end");

    static DateField Day(string name) => new(name, ServerClock.Today, hasWeekday: false);

    bool isSetByProgram;

    /// <param name="chosen">Days that the user has chosen before.</param>
    public ReportPeriod(Action changed, ChosenDays? chosen = null)
        : base("Period")
    {
        Size = (0, 180);
        Add(Beside(Field("From", start), Field("Until", end)).Placed(Place.Fill()));
        if (chosen != null)
            (start.Date, end.Date) = (chosen.From, chosen.Until);
        Chosen = chosen;
        foreach (var date in new[] { start, end })
            date.Chosen.Add(() =>
            {
                if (isSetByProgram)
                    return;
                if (start.Date > end.Date)
                    Set(date.Date, date.Date); // the other date follows
                Chosen = new(start.Date, end.Date);
                changed();
            });
    }

    public ChosenDays? Chosen { get; private set; }
    public string From => Chosen == null ? "all" : start.State;
    public string Until => Chosen == null ? "now" : end.State;

    /// <summary>The report's first day, also if it is about the whole time.</summary>
    public string FirstDay => start.State;

    /// <summary>Takes the days of a report that has come.</summary>
    public void Take(string from, string until) => Set(Times.ReadDay(from), Times.ReadDay(until));

    void Set(DateOnly from, DateOnly until)
    {
        isSetByProgram = true;
        (start.Date, end.Date) = (from, until);
        isSetByProgram = false;
    }
}
