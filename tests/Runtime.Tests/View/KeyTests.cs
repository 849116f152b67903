/*
 * Checks typing, selecting, the clipboard, and how focus moves between fields, buttons, lists and
 * popups, in a headless Avalonia window. A test builds a canvas, shows it in a TestWindow, sends
 * keys and mouse input, and then compares field values or the shared log of callbacks. Type with a
 * field aims at that field, while Type with text alone goes to whatever holds the focus, which is
 * how the tests find out where the focus is. Settle comes after changes made from code or by a
 * paste, before the result is used. Clipboard keys are followed by Task.Yield, because the
 * clipboard is read and written asynchronously.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.VisualTree;

namespace Vantoq.Runtime.Tests;

public class KeyTests
{
    readonly List<string> log = [];

    /// <summary>
    /// Places a field 900 wide and 120 high, "below" units from the top. Half the width is 450, so
    /// the offsets of 424 and 440 used in the tests lie just inside its edges. The name appears in
    /// the log lines, which shows which field reported an edit or an end.
    /// </summary>
    InputField Field(string name, double below) =>
        new(name)
        {
            At = Place.Top(below, 900, 120),
            Border = "#0779AC",
            OnEdit = () => log.Add($"{name} edited"),
            OnEnd = () => log.Add($"{name} ended"),
        };

    static Picture Canvas(params SceneObject[] children) => new("Canvas") { Children = children };

    [AvaloniaFact]
    public void Arabic_is_typed_corrected_and_ended_by_enter()
    {
        var name = Field("name", 100).With(f => f.RightToLeft = true);
        var window = TestWindow.Show(Canvas(name));
        window.Type(name, "ليلى 25");
        window.Press(PhysicalKey.Backspace);
        Assert.Equal("ليلى 2", name.Value);
        window.Press(PhysicalKey.Z, RawInputModifiers.Control);
        Assert.Equal("ليلى 25", name.Value);
        // From here on the log must stay empty until Enter: assigning the value that is already
        // there doesn't count as an edit.
        log.Clear();
        name.Value = "ليلى 25";
        window.Save("field");
        Assert.Empty(log);
        window.Press(PhysicalKey.Enter);
        // Enter has ended the input, so this x must reach no field. If it did, "name edited" would
        // follow in the log.
        window.Type("x");
        Assert.Equal(["name ended"], log);
    }

    /// <summary>Drawings made from impossible numbers can have an infinite size, or NaN.</summary>
    [AvaloniaFact]
    public void An_impossible_size_keeps_nothing_else_from_its_place()
    {
        var name = Field("name", 100);
        var window = TestWindow.Show(Canvas(new Picture { Size = (double.NaN, double.PositiveInfinity) }, name));
        // The impossible picture comes before the field in the canvas. The 7 arrives only if the
        // field was still laid out where it can be reached.
        window.Type(name, "7");
        Assert.Equal("7", name.Value);
    }

    [AvaloniaFact]
    public async Task Typed_and_pasted_text_goes_through_the_filter()
    {
        // The filter returns the character to insert, or '\0' to refuse it. The maximum length
        // counts what is left after filtering.
        var number = Field("number", 100).With(f => (f.Filter, f.MaxLength) = ((_, _, c) => char.IsDigit(c) ? c : '\0', 5));
        var window = TestWindow.Show(Canvas(number));
        window.Type(number, "1a2");
        window.Press(PhysicalKey.ArrowLeft);
        window.Type("b");
        // The value is 12 with the caret after the 1, since a and b were refused. Filtering the
        // pasted text leaves 3456, but two of five places are taken, so 345 goes in and gives
        // 13452.
        await window.Clipboard!.SetTextAsync("3x4-5 6");
        window.Press(PhysicalKey.V, RawInputModifiers.Control);
        await Task.Yield();
        window.Settle();
        Assert.Equal("13452", number.Value);
        window.Press(PhysicalKey.A, RawInputModifiers.Control);
        window.Type("7");
        Assert.Equal("7", number.Value);
        // This goes past the key and paste handling, and the length limit must still hold.
        window.GetVisualDescendants().OfType<TextBox>().Single().Text = "1234567"; // as dictation programs set a text
        Assert.Equal("12345", number.Value);
    }

    /// <summary>
    /// Tabs become spaces. Line breaks do too in a single line, where the last one is dropped,
    /// while a field with several lines keeps them. In the third case the direction marks vanish
    /// and the no-break space becomes a plain one, but the joiner U+200D stays, because it binds
    /// the two emoji into one.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("Salma\tAli\nOdeh\n", false, "Salma Ali Odeh")]
    [InlineData("Salma\tAli\nOdeh\n", true, "Salma Ali\nOdeh\n")]
    [InlineData("\u202ASalma\u00A0👩\u200D🎓\u200F\u202C", false, "Salma 👩\u200D🎓")]
    public async Task Pasted_words_stay_apart_and_bring_nothing_unseen_along(string copied, bool multiLine, string pasted)
    {
        var field = new InputField { At = Place.Top(100, 900, 300), MultiLine = multiLine };
        var window = TestWindow.Show(Canvas(field));
        window.Click(field);
        await window.Clipboard!.SetTextAsync(copied);
        window.Press(PhysicalKey.V, RawInputModifiers.Control);
        await Task.Yield();
        window.Settle();
        Assert.Equal(pasted, field.Value);
    }

    [AvaloniaFact]
    public void A_new_number_takes_the_place_of_the_old_one()
    {
        InputField hour = Field("hour", 100).With(f => (f.SelectsAllOnFocus, f.MaxLength, f.Value) = (true, 2, "08")),
            other = Field("other", 300);
        var window = TestWindow.Show(Canvas(hour, other));
        window.Click(hour);
        // The click has selected 08, so 10 replaces it. Without the selection, the maximum length
        // of 2 would leave no room for a new digit.
        window.Type("10");
        Assert.Equal("10", hour.Value);
        window.Click(hour, (200, 0)); // this click sets the caret
        // The caret stands after the text, so Backspace removes the 0 and the 2 turns 1 into 12.
        // Had the click selected everything again, only the 2 would be left.
        window.Press(PhysicalKey.Backspace);
        window.Type("2");
        Assert.Equal("12", hour.Value);
        window.Click(other);
        // Focus given from code must select everything just as a click does, so that the 9
        // replaces 12.
        hour.TakeFocus();
        window.Settle();
        window.Type("9");
        Assert.Equal("9", hour.Value);
    }

    [AvaloniaFact]
    public async Task Text_is_selected_with_keys_and_mouse()
    {
        var line = Field("line", 100);
        var window = TestWindow.Show(Canvas(line));
        window.Type(line, "one two");
        // Four steps to the left from the end select " two" with its leading space, which Ctrl+X
        // moves to the clipboard.
        for (int i = 0; i < 4; i++)
            window.Press(PhysicalKey.ArrowLeft, RawInputModifiers.Shift);
        window.Press(PhysicalKey.X, RawInputModifiers.Control);
        await Task.Yield();
        Assert.Equal(("one", " two"), (line.Value, await window.Clipboard!.TryGetTextAsync()));

        // Dragging to the left edge selects all of "one", so the typed 3 replaces it.
        window.Drag(line, (-440, 0));
        window.Type("3");
        Assert.Equal("3", line.Value);
    }

    [AvaloniaFact]
    public async Task What_can_only_be_read_can_be_copied()
    {
        var details = Field("details", 100).With(f => (f.Value, f.Interactable, f.CanBeCopied) = ("error 500", false, true));
        var window = TestWindow.Show(Canvas(details));
        // A field that isn't interactable can still be selected with the mouse when CanBeCopied is
        // set. The x typed later must not replace that selection.
        window.Drag(details, (-440, 0));
        window.Press(PhysicalKey.C, RawInputModifiers.Control);
        window.Type("x");
        await Task.Yield();
        Assert.Equal(("error 500", "error 500"), (details.Value, await window.Clipboard!.TryGetTextAsync()));
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_long_line_follows_its_caret(bool rightToLeft)
    {
        // Both texts repeat five characters 30 times, which makes 150, far more than fits into the
        // field.
        var line = Field("line", 100)
            .With(f => (f.RightToLeft, f.Value) = (rightToLeft, string.Concat(Enumerable.Repeat(rightToLeft ? "سلام " : "long ", 30))));
        var window = TestWindow.Show(Canvas(line));
        window.Type(line, "!");
        MarkWhereReadingStarts();
        // The mark lands at the first visible character. An index of at least 50 shows that the
        // line has scrolled to its caret, and one of at most 140 that a good part of the text
        // before the caret is still in sight.
        Assert.InRange(line.Value.IndexOf('*'), 50, 140);
        // Home brings the caret and the view back to the start, so the same click now marks index
        // 0.
        window.Press(PhysicalKey.Home);
        MarkWhereReadingStarts();
        Assert.Equal('*', line.Value[0]);

        // Clicks 26 units inside the edge where reading starts, on the right for Arabic and on the
        // left otherwise, and types a star there.
        void MarkWhereReadingStarts()
        {
            window.Click(line, (rightToLeft ? 424 : -424, 0));
            window.Type("*");
        }
    }

    [AvaloniaFact]
    public void Tab_leads_through_fields_and_buttons_in_their_order()
    {
        var (first, second) = (Field("first", 100), Field("second", 300));
        var button = new Button("go")
        {
            At = Place.Top(500, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("pressed"),
        };
        // Not interactable, so Tab must pass over it: the b belongs in the second field and this
        // one stays empty.
        var fixedText = Field("fixed", 220).With(f => f.Interactable = false);
        var window = TestWindow.Show(Canvas(first, fixedText, second, button));
        window.Type(first, "a");
        window.Press(PhysicalKey.Tab);
        window.Type("b");
        window.Press(PhysicalKey.Tab);
        window.Save("focus");
        // The second Tab has reached the button. Enter and Space both press it, hence two
        // "pressed" at the end of the log.
        window.Press(PhysicalKey.Enter);
        window.Press(PhysicalKey.Space);
        Assert.Equal(("a", "", "b"), (first.Value, fixedText.Value, second.Value));
        Assert.Equal(["first edited", "first ended", "second edited", "second ended", "pressed", "pressed"], log);
    }

    /// <summary>A Tab right after typing has moved the focus by itself is ignored. Later, a Tab moves the focus as usual.</summary>
    [AvaloniaFact]
    public void Whoever_comes_back_to_a_field_leaves_it_with_one_tab()
    {
        var (first, second, last) = (Field("first", 100), Field("second", 300), Field("last", 500));
        // Typing into the first field moves the focus on at once, as a form does when a field is
        // full.
        first.Edited.Add(second.TakeFocus);
        var window = TestWindow.Show(Canvas(first, second, last));
        window.Type(first, "a");
        window.Click(first);
        // The click came after the automatic move, so neither Tab may be ignored. The first leads
        // to the second field and the next to the last one; if one were swallowed, the b would
        // land in the second field.
        for (int i = 0; i < 2; i++)
            window.Press(PhysicalKey.Tab);
        window.Type("b");
        Assert.Equal(("", "b"), (second.Value, last.Value));
    }

    [AvaloniaFact]
    public void A_choice_is_made_with_the_keys_and_tab_goes_on_from_it()
    {
        var (first, last) = (Field("first", 100), Field("last", 500));
        var choice = new Dropdown("choice")
        {
            At = Place.Top(300, 900, 120),
            Colour = "#FFFFFF",
            Choices = ["a", "b", "c", "d"],
            OnChoice = () => log.Add("chosen"),
        };
        var window = TestWindow.Show(Canvas(first, choice, last));
        void Press(params PhysicalKey[] keys)
        {
            foreach (var key in keys)
                window.Press(key);
        }
        window.Click(first);
        // Tab moves from the first field to the dropdown, and the arrows then work on its list.
        // They come to rest on "b", which Enter takes as index 1 while it closes the list.
        Press(PhysicalKey.Tab, PhysicalKey.ArrowDown, PhysicalKey.ArrowDown, PhysicalKey.ArrowDown, PhysicalKey.ArrowUp);
        window.Save("choice-by-keys");
        Press(PhysicalKey.Enter);
        Assert.Equal((1, false), (choice.Index, choice.IsOpen));
        // Enter opens the list again. Escape closes it and discards the step down, so the index
        // stays 1.
        Press(PhysicalKey.Enter, PhysicalKey.ArrowDown, PhysicalKey.Escape);
        Assert.Equal((1, false), (choice.Index, choice.IsOpen));
        Press(PhysicalKey.Tab);
        window.Type("x");
        Assert.Equal("x", last.Value);
        window.Click(choice); // the same after choosing with the mouse
        // The open list shows its choices as objects that can be found by their text. Tab must
        // then go on from the dropdown, not from the list entry that has disappeared.
        window.Click(choice.Stage!.Find("d")!);
        Press(PhysicalKey.Tab);
        window.Type("y");
        Assert.Equal((3, "y"), (choice.Index, last.Value));
    }

    [AvaloniaFact]
    public void Escape_leads_back_and_a_popup_gives_the_keys_back()
    {
        var field = Field("field", 100);
        var back = new Button("back")
        {
            At = Place.Top(500, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("back"),
            Components = [new EscapeKey()],
        };
        var open = new Button("open")
        {
            At = Place.Top(700, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("open"),
        };
        var window = TestWindow.Show(Canvas(field, back, open));
        window.Click(field);
        // Two tabs lead from the field over "back" to "open", which has the focus when the popup
        // appears.
        for (int i = 0; i < 2; i++)
            window.Press(PhysicalKey.Tab);
        var popup = back.Parent!.Add(new Picture("popup") { At = Place.Fill(), Colour = "#803D4D65" });
        // While the popup is open, Escape belongs to its Modal and destroys it, instead of
        // pressing "back" through the EscapeKey component.
        popup.Attach(new Modal { OnEscape = popup.Destroy });
        window.Settle();
        window.Press(PhysicalKey.Escape);
        // Enter presses "open" only if the focus has returned to the button that had it before the
        // popup.
        window.Press(PhysicalKey.Enter);
        Assert.Equal("open", log.Last());
        window.Click(field);
        log.Clear();
        // With no popup left, Escape presses "back" even while a field is being edited. The field
        // keeps the focus, so the 1 still arrives.
        window.Press(PhysicalKey.Escape);
        window.Type("1");
        Assert.Equal(("back", "1"), (log[0], field.Value));
    }

    [AvaloniaFact]
    public void Keys_lead_through_a_long_text_to_what_stands_below_it()
    {
        var page = new ScrollView("page", new Column { FitHeight = true }) { At = Place.Fill() };
        page.Content.Add(new Picture { Size = (0, 4000) });
        page.Content.Add(new Button("below") { Size = (0, 120), OnPress = () => log.Add("below") });
        var window = TestWindow.Show(Canvas(page));
        // Nothing has been clicked, so the page keys must find the scroll view without a focused
        // element.
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.PageDown);
        window.Press(PhysicalKey.Tab);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(["below"], log);
    }

    [AvaloniaFact]
    public void A_loading_panel_gives_the_focus_back_when_it_closes()
    {
        var loading = new Picture("loading")
        {
            At = Place.Fill(),
            Colour = "#803D4D65",
            Components = [new Modal()],
        };
        var canvas = Canvas(loading);
        var window = TestWindow.Show(canvas);
        // The panel is visible when the window opens and is hidden before anything had the focus,
        // so there is nothing to give back yet.
        loading.Active = false;
        canvas.Add(
            new Button("open")
            {
                At = Place.Top(700, 400, 120),
                Colour = "#0779AC",
                OnPress = () =>
                {
                    log.Add("open");
                    // The button was added after the panel, so the panel has to move past it in
                    // the child order before it is shown.
                    loading.PutLast();
                    loading.Active = true;
                },
            }
        );
        window.Settle();
        window.Press(PhysicalKey.Tab);
        // An object that asks for the focus and is destroyed right away must not take it from
        // "open".
        canvas.Add(new Button("gone")).With(gone => gone.TakeFocus()).Destroy();
        for (int i = 0; i < 2; i++)
        {
            // Enter shows the panel, which takes the focus. The second round works only if closing
            // the panel has given the focus back to the button.
            window.Press(PhysicalKey.Enter);
            loading.Active = false;
            window.Settle();
        }
        Assert.Equal(["open", "open"], log);
    }

    [AvaloniaFact]
    public void Tab_reaches_every_row_of_a_list_and_brings_it_into_sight()
    {
        var list = new ScrollView("list", new Column { FitHeight = true }) { At = Place.Fill(0, 1300, 0, 0) };
        // Rows 0, 3, 6 and 9 can be pressed, so the fourth Tab reaches row 9. Nine rows of 230 lie
        // above it, 2070 units, so the list has to scroll to show it.
        for (int i = 0; i < 12; i++)
            list.Content.Add(
                new Button($"{i}")
                {
                    Size = (0, 230),
                    Interactable = i % 3 == 0,
                    OnPress = () => log.Add("pressed"),
                }
            );
        var window = TestWindow.Show(Canvas(list));
        for (int i = 0; i < 4; i++)
            window.Press(PhysicalKey.Tab);
        Assert.InRange(window.PointOn(list.Content.Children[9]).Y, 0, window.PointOn(list).Y * 2);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(["pressed"], log);
    }

    [AvaloniaFact]
    public void Whoever_scrolls_away_from_a_field_types_in_no_other_one()
    {
        // An entry stays null until its item is edited, so the check at the end sees edited items
        // alone.
        var marks = new string?[40];
        var list = new VirtualList<int>
        {
            At = Place.Fill(0, 1300, 0, 0),
            Template = () => new InputField(),
            Bind = (row, item, _) =>
            {
                var field = (InputField)row;
                // Rows are reused for other items. A handler left from the previous item would
                // write the new text into that item's mark as well, so the old handlers go before
                // the value changes.
                field.Edited.Clear();
                field.Value = marks[item] ?? "";
                field.Edited.Add(() => marks[item] = field.Value);
            },
        };
        list.Replace(Enumerable.Range(0, marks.Length));
        var window = TestWindow.Show(Canvas(list));
        window.Type((InputField)list.Rows.First().Object, "5");
        window.Wheel(list, 10);
        // The row with the focus has been scrolled away and may now show another item. The 7 must
        // be lost rather than be written to that item.
        window.Type("7");
        Assert.Equal(["5"], marks.Where(mark => mark != null));
    }

    [AvaloniaFact]
    public void A_field_keeps_the_keys_while_its_list_scrolls()
    {
        var list = new VirtualList<int> { At = Place.Fill(0, 1300, 0, 0), Template = () => new InputField() };
        list.Replace(Enumerable.Range(0, 40));
        var window = TestWindow.Show(Canvas(list));
        window.Wheel(list, 2);
        // A row from the middle has neighbours on both sides, which gives it room to move when the
        // list scrolls again.
        var field = (InputField)list.Rows.ElementAt(list.Rows.Count() / 2).Object;
        window.Type(field, "5");
        window.Wheel(list, 2);
        // No click comes before this, so 57 shows that the field has kept its focus and its text
        // through the scrolling.
        window.Type("7");
        Assert.Equal("57", field.Value);
    }

    [AvaloniaFact]
    public void Tab_leads_through_all_rows_of_a_long_list()
    {
        var list = new VirtualList<int>
        {
            At = Place.Fill(0, 1300, 0, 0),
            Template = () => new Button(),
            Bind = (row, item, _) => row.Name = $"{item}",
        };
        // Items 0, 3 and 39 get their rows first, and the rest are added between them later. Tab
        // must follow the order of the items, not the order in which their rows were made.
        list.Replace([0, 3, 39]);
        var window = TestWindow.Show(Canvas(list, new Button("below") { At = Place.Bottom(0, 400, 120) }));
        list.Replace(Enumerable.Range(0, 40));
        window.Settle();
        // The first Tab reaches item 0 and the fortieth item 39. Skipping a row would lead on to
        // "below" too early. Bind names each row after its item, so the name of the focused object
        // tells where Tab has arrived.
        for (int i = 0; i < 40; i++)
            window.Press(PhysicalKey.Tab);
        Assert.Equal("39", (window.FocusManager!.GetFocusedElement() as Node)?.Object.Name);
    }

    [AvaloniaFact]
    public void A_popup_keeps_keys_and_focus_from_what_lies_below()
    {
        var (below, inside) = (Field("below", 100), Field("inside", 700));
        var popup = new Picture("popup") { At = Place.Fill(), Colour = "#803D4D65" };
        popup.Attach(new Modal { OnEscape = popup.Destroy });
        popup.Add(inside);
        var holder = new SceneObject("holder") { At = Place.Fill() };
        var window = TestWindow.Show(Canvas(below, holder));
        window.Type(below, "a");
        holder.Add(popup);
        window.Settle();
        window.Type("b"); // the field below has lost the focus
        window.Type(inside, "c");
        // The popup holds a single field, so Tab has nowhere else to go and the d joins the c,
        // instead of reaching the field below.
        window.Press(PhysicalKey.Tab);
        window.Type("d");
        Assert.Equal(("a", "cd"), (below.Value, inside.Value));
        below.TakeFocus(); // gets the focus only after the popup is closed
        // The popup is still open, so the e goes to the inner field, and the request for the focus
        // waits until Escape destroys the popup.
        window.Type("e");
        window.Press(PhysicalKey.Escape);
        Assert.True(popup.IsDestroyed);
        // Puts the caret at the end, so that the f follows the a wherever the returning focus has
        // set the caret.
        window.Press(PhysicalKey.End);
        window.Type("f");
        Assert.Equal(("af", "cde"), (below.Value, inside.Value));
    }
}
