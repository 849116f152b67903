namespace Vantoq.App;

// The answer methods, and what the shared widgets tell them.
public sealed partial class TheMain
{
    /// <summary>By the ids that banks and stored results use.</summary>
    static readonly Dictionary<int, Func<FatherOfTheAnswer>> AnswerMethods = new()
    {
    };

    /// <summary>Templates that questions ask for by number.</summary>
    static TheMain()
    {
        Resources.AddFamily(Widget.Template);
    }

    /// <summary>A choice button was pressed.</summary>
    public void chooseButtons(Button click) => currentAnswer?.checkTheButtons(click);
    /// <summary>A point of the shared chart was clicked.</summary>
    public void choosePoints(ChartClick args) { if (!settings.showReport) currentAnswer?.clickEvent(args); }
}
