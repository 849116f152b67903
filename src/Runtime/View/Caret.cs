using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>
/// Shows where typing goes on. The toolkit's own caret is a hairline over the line's whole height, which divides
/// a small box in two; this one is as high as the letters.
/// </summary>
sealed class Caret : Control
{
    const double Thickness = 5, LettersPart = 1.1;
    readonly TextBox box;
    readonly TextPresenter text;

    public Caret(TextBox box, TextPresenter text)
    {
        (this.box, this.text) = (box, text);
        IsHitTestVisible = false;
        text.CaretBoundsChanged += (_, _) => InvalidateVisual();
        box.GotFocus += (_, _) => InvalidateVisual();
        box.LostFocus += (_, _) => InvalidateVisual();
    }

    /// <summary>Like the text, it isn't mirrored where reading begins on the right.</summary>
    protected override bool BypassFlowDirectionPolicies => true;

    public override void Render(DrawingContext context)
    {
        if (!box.IsFocused) return;
        var height = box.FontSize * LettersPart;
        var at = text.CursorRectangle.Center;
        context.DrawRectangle(Brushes.Find("#0779AC"), null, new Rect(at.X - Thickness / 2, at.Y - height / 2, Thickness, height), Thickness / 2, Thickness / 2);
    }
}
