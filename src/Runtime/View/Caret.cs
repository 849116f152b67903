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
    /// <summary>What a field keeps free at both ends of its text, where the caret would otherwise be cut off.</summary>
    public const double Room = 10;
    const double Thickness = 5,
        LettersPart = 1.1;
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
        if (!box.IsFocused)
            return;
        var height = box.FontSize * LettersPart;
        var at = text.CursorRectangle.Center + new Point(BeforeHint, 0);
        context.DrawRectangle(
            Brushes.Find("#0779AC"),
            null,
            new Rect(at.X - Thickness / 2, at.Y - height / 2, Thickness, height),
            Thickness / 2,
            Thickness / 2
        );
    }

    /// <summary>Keeps the caret away from the hint: on the edge of an Arabic one it would look like a letter.</summary>
    double BeforeHint =>
        !string.IsNullOrEmpty(box.Text) || string.IsNullOrEmpty(box.PlaceholderText) ? 0
        : box.FlowDirection == FlowDirection.RightToLeft ? Room - Thickness / 2
        : Thickness / 2 - Room;
}
