using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>What a scroll view shows over its content: the border, and how much of the content is in sight, and where.</summary>
sealed class ScrollFrame : Control
{
    const double Thickness = 8, Inset = 6, ShortestThumb = 60;
    readonly ScrollView scroll;

    public ScrollFrame(ScrollView scroll) => (this.scroll, IsHitTestVisible) = (scroll, false);

    public override void Render(DrawingContext context)
    {
        if (scroll.Border != "") PictureLook.DrawBorder(context, scroll, new Rect(Bounds.Size));
        if (scroll.CanScroll) DrawThumb(context);
    }

    void DrawThumb(DrawingContext context)
    {
        var end = Inset + scroll.Radius / 2;
        var track = scroll.Height - 2 * end;
        var length = Math.Min(track, Math.Max(ShortestThumb, track * scroll.Height / scroll.Content.Height));
        var top = end + (track - length) * (1 - scroll.VerticalPosition);
        context.DrawRectangle(Brushes.Find("#603D4D65"), null, new Rect(scroll.Width - Inset - Thickness, top, Thickness, length), Thickness / 2, Thickness / 2);
    }
}
