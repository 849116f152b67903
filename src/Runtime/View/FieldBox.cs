using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.Layout;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>The toolkit's text box inside an entry field, which brings caret, selection, clipboard, undo and input methods.</summary>
sealed class FieldBox : TextBox
{
    const double SideMargin = 24 - Caret.Room,
        CentredMargin = 0;
    readonly InputField field;
    bool updating,
        isNew,
        typingLedHere;

    public FieldBox(InputField field)
    {
        this.field = field;
        UseLayoutRounding = false;
        FontFamily = Fonts.Own;
        Cursor = new Cursor(StandardCursorType.Ibeam);
        AcceptsReturn = field.MultiLine;
        TextWrapping = field.MultiLine ? TextWrapping.Wrap : TextWrapping.NoWrap;
        VerticalContentAlignment = field.MultiLine ? VerticalAlignment.Top : VerticalAlignment.Center;
        PastingFromClipboard += (_, e) =>
        {
            e.Handled = true;
            PasteFiltered();
        };
        Update();
    }

    protected override Type StyleKeyOverride => typeof(TextBox);

    /// <summary>Shows the field's text and settings.</summary>
    public void Update()
    {
        updating = true;
        if ((Text ?? "") != field.Value)
            Text = field.Value;
        updating = false;
        ShowHint();
        PasswordChar = field.Secret ? '•' : default;
        if (IsFocused && !IsReadOnly && !field.Interactable)
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
        IsReadOnly = !field.Interactable;
        (Focusable, IsTabStop) = (field.Interactable || field.CanBeCopied, field.Interactable);
        Foreground = Brushes.Find(field.TextColour);
        FontSize = field.FontSize;
        FontWeight = field.Bold ? FontWeight.Bold : FontWeight.Normal;
        FlowDirection = field.RightToLeft ? FlowDirection.RightToLeft : FlowDirection.LeftToRight;
        var margin = field.Align == Align.Centre ? CentredMargin : SideMargin;
        var room = Math.Max(margin, field.RoomAtEnd - Caret.Room);
        Padding = field.Align == Align.Right ? new Thickness(room, 0, margin, 0) : new Thickness(margin, 0, room, 0);
        TextAlignment = field.Align switch
        {
            Align.Centre => TextAlignment.Center,
            Align.Right => TextAlignment.End,
            _ => TextAlignment.Start,
        };
    }

    /// <summary>Nobody is asked to type where it isn't possible, and in the middle of a field the caret would stand across the hint.</summary>
    void ShowHint() => PlaceholderText = field.Interactable && !(IsFocused && field.Align == Align.Centre) ? field.Hint : "";

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TextProperty && !updating)
            Stage.Guard(field, () => field.Value = WithinLimit(Text ?? ""));
    }

    /// <summary>Dictation, and programs for people who can't type, put in a whole text at once, past the box's own limit.</summary>
    string WithinLimit(string text) => field.MaxLength > 0 && text.Length > field.MaxLength ? text[..field.MaxLength] : text;

    /// <summary>Typed and pasted text goes through the field's filter.</summary>
    protected override void OnTextInput(TextInputEventArgs e)
    {
        if ((Text ?? "") != field.Value)
            Update(); // the filter has removed the last character, and the next one is typed before the box is updated
        var (from, to) = (Math.Min(SelectionStart, SelectionEnd), Math.Max(SelectionStart, SelectionEnd));
        e.Text = field.Filtered(field.Value.Remove(from, to - from), from, e.Text ?? "");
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
                    Text = field.MultiLine ? text.Replace('\t', ' ') : InOneLine(text),
                }
            );
    }

    /// <summary>
    /// Pasted names bring tabs and line breaks along from tables, and invisible direction marks from beside Arabic words. With them, no name or password
    /// would match.
    /// </summary>
    static string InOneLine(string text) =>
        string.Join(
            ' ',
            string.Concat(text.Where(sign => !IsUnseen(sign))).Split(['\t', '\r', '\n', '\u00A0'], StringSplitOptions.RemoveEmptyEntries)
        );

    /// <summary>Invisible characters, except the joiners, with which some words and many emoji are written.</summary>
    static bool IsUnseen(char sign) => char.GetUnicodeCategory(sign) == UnicodeCategory.Format && sign is not ('\u200C' or '\u200D');

    /// <summary>Enter ends the editing of a single line. Tab is ignored where a typed digit has just led on to this field: the user meant the same step.</summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (e.Key == Key.Enter && !field.MultiLine)
        {
            e.Handled = true;
            TopLevel.GetTopLevel(this)?.FocusManager?.Focus(null);
            Stage.Guard(field, field.Entered.Raise);
        }
        else if (e.Key == Key.Tab && typingLedHere)
            e.Handled = true;
        else
            base.OnKeyDown(e);
        typingLedHere = false;
    }

    /// <summary>Typing goes on behind what is there, or takes its place.</summary>
    public bool TakeFocus()
    {
        typingLedHere = TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement() is FieldBox before && before != this;
        CaretIndex = Text?.Length ?? 0;
        var isHere = Focus();
        if (isHere && field.SelectsAllOnFocus)
            SelectAll(); // also if the box had the focus before its text came
        return isHere;
    }

    protected override void OnGotFocus(FocusChangedEventArgs e)
    {
        base.OnGotFocus(e);
        ShowHint();
        isNew = field.SelectsAllOnFocus;
        if (isNew)
            SelectAll();
    }

    /// <summary>Selects the text once more, because the click that gave the focus has also set the caret.</summary>
    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (isNew && SelectionStart == SelectionEnd)
            SelectAll();
        isNew = false;
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        typingLedHere = false;
        ShowHint();
        Stage.Guard(field, field.Ended.Raise);
    }
}
