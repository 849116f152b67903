using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>
/// The text cursor of a text box. It replaces the toolkit's own caret, a thin line over the whole line height, which would
/// look like a division in a small box; this one is as high as the letters.
/// </summary>
sealed class Caret : Control
{
    /// <summary>The free space at both ends of a text box's text. Without this space, the caret would be cut off at the ends.</summary>
    public const double SideSpace = 10;
    const double Thickness = 5,
        HeightPerFontSize = 1.1;
    readonly TextBox textBox;
    readonly TextPresenter presenter;

    public Caret(TextBox textBox, TextPresenter presenter)
    {
        (this.textBox, this.presenter) = (textBox, presenter);
        IsHitTestVisible = false;
        presenter.CaretBoundsChanged += (_, _) => InvalidateVisual();
        textBox.GotFocus += (_, _) => InvalidateVisual();
        textBox.LostFocus += (_, _) => InvalidateVisual();
    }

    /// <summary>Keeps the toolkit from mirroring the caret in Arabic text boxes, where the text isn't mirrored either.</summary>
    protected override bool BypassFlowDirectionPolicies => true;

    public override void Render(DrawingContext context)
    {
        if (!textBox.IsFocused)
            return;
        var height = textBox.FontSize * HeightPerFontSize;
        var centre = presenter.CursorRectangle.Center + new Point(PlaceholderOffset, 0);
        context.DrawRectangle(
            BrushCache.FromColour("#0779AC"),
            null,
            new Rect(centre.X - Thickness / 2, centre.Y - height / 2, Thickness, height),
            Thickness / 2,
            Thickness / 2
        );
    }

    /// <summary>How far the caret moves away from a placeholder text. A caret that touches an Arabic text would look like a letter.</summary>
    double PlaceholderOffset =>
        !string.IsNullOrEmpty(textBox.Text) || string.IsNullOrEmpty(textBox.PlaceholderText) ? 0
        : textBox.FlowDirection == FlowDirection.RightToLeft ? SideSpace - Thickness / 2
        : Thickness / 2 - SideSpace;
}
