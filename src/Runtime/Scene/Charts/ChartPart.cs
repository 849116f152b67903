namespace Vantoq.Runtime;

/// <summary>A part of a chart, which is drawn anew when a setting of the part changes.</summary>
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
