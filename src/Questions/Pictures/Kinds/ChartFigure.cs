/*
 * Lets a chart serve as a figure by passing size and drawing on to it.
 */
namespace Vantoq.Questions;

sealed class ChartFigure(Chart chart) : Figure
{
    public override Vec Size => chart.Size;

    public override void Draw(ICanvas canvas) => ((IDrawing)chart).Draw(canvas, chart.Size);
}
