using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Draws a scroll view's border and its scroll bar over the content.</summary>
sealed class ScrollFrame : Control
{
    const double Thickness = 8,
        EndInset = 6,
        ShortestThumb = 60;
    readonly ScrollView scroll;

    public ScrollFrame(ScrollView scroll) => (this.scroll, IsHitTestVisible) = (scroll, false);

    public override void Render(DrawingContext context)
    {
        if (scroll.Border != "")
            PictureLook.DrawBorder(context, scroll, new Rect(Bounds.Size));
        if (scroll.HasScrollBar)
            DrawThumb(context);
    }

    void DrawThumb(DrawingContext context)
    {
        var end = EndInset + scroll.Radius / 2;
        var track = scroll.Height - 2 * end;
        var length = Math.Min(track, Math.Max(ShortestThumb, track * scroll.Height / scroll.Content.Height));
        var top = end + (track - length) * (1 - scroll.VerticalPosition);
        var left = scroll.RightToLeft ? scroll.ScrollBarInset : scroll.Width - scroll.ScrollBarInset - Thickness;
        context.DrawRectangle(Brushes.Find("#603D4D65"), null, new Rect(left, top, Thickness, length), Thickness / 2, Thickness / 2);
    }

    /// <summary>What may be drawn of a scroll view: its own rectangle, and the scroll bar beside it.</summary>
    public static Rect Seen(ScrollView scroll, Size size) => new Rect(size).Inflate(new Thickness(Math.Max(0, -scroll.ScrollBarInset), 0));
}
