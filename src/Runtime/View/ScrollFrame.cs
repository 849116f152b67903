/*
 * Paints a scroll view's border, if it has a colour, and then the scroll bar's thumb on top,
 * computed anew from the scroll view's current values at each Render.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Draws a scroll view's border and its scroll bar over the content.</summary>
sealed class ScrollFrame : Control
{
    const double Thickness = 8,
        EndInset = 6,
        MinThumbLength = 60;
    readonly ScrollView scrollView;

    /// <summary>
    /// Hit tests pass through this control, so the pointer still finds the content beneath it.
    /// </summary>
    public ScrollFrame(ScrollView scrollView) => (this.scrollView, IsHitTestVisible) = (scrollView, false);

    public override void Render(DrawingContext context)
    {
        if (scrollView.BorderColour != "")
            PictureRenderer.DrawBorder(context, scrollView, new Rect(Bounds.Size));
        if (scrollView.HasScrollBar)
            DrawThumb(context);
    }

    void DrawThumb(DrawingContext context)
    {
        var trackInset = EndInset + scrollView.CornerRadius / 2;
        var trackLength = scrollView.Height - 2 * trackInset;
        // With height 400 and no corner radius, the track is 388 long, and content 1600 high gives
        // a thumb of 97. The outer Min keeps the thumb within a track shorter than MinThumbLength.
        var thumbLength = Math.Min(trackLength, Math.Max(MinThumbLength, trackLength * scrollView.Height / scrollView.Content.Height));
        // VerticalPosition is 1 at the top and 0 at the bottom.
        var top = trackInset + (trackLength - thumbLength) * (1 - scrollView.VerticalPosition);
        // A negative inset puts the bar outside the view, which VisibleArea allows for.
        var left = scrollView.IsRightToLeft ? scrollView.ScrollBarInset : scrollView.Width - scrollView.ScrollBarInset - Thickness;
        context.DrawRectangle(
            BrushCache.FromColour("#603D4D65"),
            null,
            new Rect(left, top, Thickness, thumbLength),
            Thickness / 2,
            Thickness / 2
        );
    }

    /// <summary>The area to which a scroll view's drawing is clipped: its rectangle, widened if the scroll bar is outside.</summary>
    public static Rect VisibleArea(ScrollView scrollView, Size size) =>
        new Rect(size).Inflate(new Thickness(Math.Max(0, -scrollView.ScrollBarInset), 0));
}
