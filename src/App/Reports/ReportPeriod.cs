using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The first and last day that a user has chosen for a report.</summary>
public sealed record ChosenDays(DateOnly FirstDay, DateOnly LastDay);

/// <summary>
/// Two date fields above a report: its first and its last day. Until the user chooses days,
/// the report is about the whole time, whose first and last day come with the server's reply.
/// </summary>
public sealed class ReportPeriod : SceneObject
{
    readonly DateField startField = CreateField("start"),
        endField = CreateField("end");

    static DateField CreateField(string name) => new(name, ServerClock.Today, showsWeekday: false);

    bool ignoresChanges;

    /// <param name="chosenDays">Days that the user has chosen before.</param>
    public ReportPeriod(Action onChanged, ChosenDays? chosenDays = null)
        : base("Period")
    {
        Size = (0, 180);
        Add(SideBySide(FormField("From", startField), FormField("Until", endField)).WithPlacement(Placement.Fill()));
        if (chosenDays != null)
            (startField.Date, endField.Date) = (chosenDays.FirstDay, chosenDays.LastDay);
        ChosenDays = chosenDays;
        foreach (var dateField in new[] { startField, endField })
            dateField.Changed.Add(() =>
            {
                if (ignoresChanges)
                    return;
                if (startField.Date > endField.Date)
                    // if the first day would be after the last day, both dates become the day that the user has just chosen
                    SetDates(dateField.Date, dateField.Date);
                ChosenDays = new(startField.Date, endField.Date);
                onChanged();
            });
    }

    public ChosenDays? ChosenDays { get; private set; }

    /// <summary>The first day as the server expects it in requests: "all" if the user hasn't chosen days.</summary>
    public string RequestedStart => ChosenDays == null ? "all" : startField.ValueAsText;

    /// <summary>The last day as the server expects it in requests: "now" if the user hasn't chosen days.</summary>
    public string RequestedEnd => ChosenDays == null ? "now" : endField.ValueAsText;

    /// <summary>The report's first day, even if no days were chosen.</summary>
    public string FirstDay => startField.ValueAsText;

    /// <summary>Shows the first and last day that the server has sent with a report.</summary>
    public void ShowDays(string firstDay, string lastDay) => SetDates(Times.ParseDay(firstDay), Times.ParseDay(lastDay));

    void SetDates(DateOnly firstDay, DateOnly lastDay)
    {
        ignoresChanges = true;
        (startField.Date, endField.Date) = (firstDay, lastDay);
        ignoresChanges = false;
    }
}
