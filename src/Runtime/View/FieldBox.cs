using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.Layout;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>The toolkit's text box, which lies over a scene's <see cref="InputField"/> and does the typing, selecting and copying.</summary>
sealed class FieldBox : TextBox
{
    const double SideMargin = 24 - Caret.SideSpace,
        CentredMargin = 0;
    readonly InputField field;

    // isUpdating: the text is being copied from the field, and isn't typed; cameFromOtherField: code has moved the focus here from another field
    bool isUpdating,
        selectsAllOnRelease,
        cameFromOtherField;

    public FieldBox(InputField field)
    {
        this.field = field;
        UseLayoutRounding = false;
        FontFamily = Fonts.Default;
        Cursor = new Cursor(StandardCursorType.Ibeam);
        AcceptsReturn = field.IsMultiLine;
        TextWrapping = field.IsMultiLine ? TextWrapping.Wrap : TextWrapping.NoWrap;
        VerticalContentAlignment = field.IsMultiLine ? VerticalAlignment.Top : VerticalAlignment.Center;
        PastingFromClipboard += (_, e) =>
        {
            e.Handled = true;
            PasteFiltered();
        };
        Update();
    }

    protected override Type StyleKeyOverride => typeof(TextBox);

    /// <summary>Copies the field's text and settings to the text box.</summary>
    public void Update()
    {
        isUpdating = true;
        if ((Text ?? "") != field.Value)
            Text = field.Value;
        isUpdating = false;
        UpdatePlaceholder();
        PasswordChar = field.IsPassword ? '•' : default;
        if (IsFocused && !IsReadOnly && !field.Interactable)
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
        IsReadOnly = !field.Interactable;
        (Focusable, IsTabStop) = (field.Interactable || field.IsCopyable, field.Interactable);
        Foreground = BrushCache.FromColour(field.TextColour);
        FontSize = field.FontSize;
        FontWeight = field.IsBold ? FontWeight.Bold : FontWeight.Normal;
        FlowDirection = field.IsRightToLeft ? FlowDirection.RightToLeft : FlowDirection.LeftToRight;
        var margin = field.Align == Align.Centre ? CentredMargin : SideMargin;
        var endMargin = Math.Max(margin, field.EndPadding - Caret.SideSpace);
        Padding = field.Align == Align.Right ? new Thickness(endMargin, 0, margin, 0) : new Thickness(margin, 0, endMargin, 0);
        TextAlignment = field.Align switch
        {
            Align.Centre => TextAlignment.Center,
            Align.Right => TextAlignment.End,
            _ => TextAlignment.Start,
        };
    }

    /// <summary>Shows the placeholder text, unless the field is disabled, or centred and focused, where the caret would cross it.</summary>
    void UpdatePlaceholder() =>
        PlaceholderText = field.Interactable && !(IsFocused && field.Align == Align.Centre) ? field.Placeholder : "";

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TextProperty && !isUpdating)
            Stage.RunLoggingErrors(field, () => field.Value = CutToMaxLength(Text ?? ""));
    }

    /// <summary>Cuts a text to the field's maximum length. Dictation and accessibility tools can enter longer texts.</summary>
    string CutToMaxLength(string text) => field.MaxLength > 0 && text.Length > field.MaxLength ? text[..field.MaxLength] : text;

    /// <summary>Passes typed and pasted texts through the field's filter.</summary>
    protected override void OnTextInput(TextInputEventArgs e)
    {
        if ((Text ?? "") != field.Value)
            Update(); // the field has changed its text since the last frame, and the text box doesn't have it yet
        var (selectionStart, selectionEnd) = (Math.Min(SelectionStart, SelectionEnd), Math.Max(SelectionStart, SelectionEnd));
        e.Text = field.ApplyFilter(field.Value.Remove(selectionStart, selectionEnd - selectionStart), selectionStart, e.Text ?? "");
        if (e.Text == "")
            e.Handled = true;
        base.OnTextInput(e);
    }

    async void PasteFiltered()
    {
        if (TopLevel.GetTopLevel(this)?.Clipboard is { } clipboard && await clipboard.TryGetTextAsync() is { Length: > 0 } text)
            RaiseEvent(
                new TextInputEventArgs
                {
                    RoutedEvent = TextInputEvent,
                    Source = this,
                    Text = field.IsMultiLine ? text.Replace('\t', ' ') : ToSingleLine(text),
                }
            );
    }

    /// <summary>
    /// Replaces tabs and line breaks by spaces, and removes invisible direction marks. Texts copied from tables or Arabic texts contain them, and a
    /// pasted name or password wouldn't match.
    /// </summary>
    static string ToSingleLine(string text) =>
        string.Join(
            ' ',
            string.Concat(text.Where(character => !IsInvisible(character)))
                .Split(['\t', '\r', '\n', '\u00A0'], StringSplitOptions.RemoveEmptyEntries)
        );

    /// <summary>Whether this is an invisible formatting character. Joiners don't count, because some words and many emoji need them.</summary>
    static bool IsInvisible(char character) =>
        char.GetUnicodeCategory(character) == UnicodeCategory.Format && character is not ('\u200C' or '\u200D');

    /// <summary>
    /// Handles Enter, which ends the editing of a single-line field. If the program has moved the focus here from another field, and Tab is the first
    /// key after this, it is ignored, because it would skip this field.
    /// </summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (e.Key == Key.Enter && !field.IsMultiLine)
        {
            e.Handled = true;
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
            Stage.RunLoggingErrors(field, field.EnterPressed.Notify);
        }
        else if (e.Key == Key.Tab && cameFromOtherField)
            e.Handled = true;
        else
            base.OnKeyDown(e);
        cameFromOtherField = false;
    }

    /// <summary>Gives the text box the focus, with the caret at the end, or with the whole text selected. Returns whether it has the focus.</summary>
    public bool FocusForTyping()
    {
        cameFromOtherField = TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement() is FieldBox previous && previous != this;
        CaretIndex = Text?.Length ?? 0;
        var hasFocus = Focus();
        if (hasFocus && field.SelectsAllOnFocus)
            SelectAll(); // OnGotFocus selects the text, too, but isn't called if the text box already had the focus
        return hasFocus;
    }

    protected override void OnGotFocus(FocusChangedEventArgs e)
    {
        base.OnGotFocus(e);
        UpdatePlaceholder();
        selectsAllOnRelease = field.SelectsAllOnFocus;
        if (selectsAllOnRelease)
            SelectAll();
    }

    /// <summary>Selects the whole text again, because the click that gave the focus has also moved the caret, which ended the selection.</summary>
    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (selectsAllOnRelease && SelectionStart == SelectionEnd)
            SelectAll();
        selectsAllOnRelease = false;
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        cameFromOtherField = false;
        UpdatePlaceholder();
        Stage.RunLoggingErrors(field, field.EditingEnded.Notify);
    }
}
