namespace Vantoq.Runtime;

/// <summary>The base class of a chart's axes and categories. When one of their settings changes, the chart is drawn again.</summary>
public abstract class ChartPart
{
    internal Chart? Chart { get; set; }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Chart?.Redraw();
    }
}
