/*
 * Drives input fields, buttons, dropdowns, lists and popups with simulated keys, clicks and
 * clipboard contents in a headless window, and checks values, focus and the order of callbacks. A
 * test builds its objects, puts them under a canvas from CreateCanvas, shows that in a TestWindow
 * and then sends input through the window. Type with a field as argument addresses that field,
 * while Type with text alone and Press act on whatever has the focus at that moment, so the order
 * of the steps is part of what is tested. Callbacks append to the shared log, which is compared
 * with the expected events.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Input.Platform;
using Avalonia.VisualTree;

namespace Vantoq.Runtime.Tests;

public class KeyboardTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for every test case, so the list starts empty each
    /// time. Tests that check a later step alone clear it first.
    /// </summary>
    readonly List<string> log = [];

    /// <summary>
    /// Both callbacks write the field's name into the log, so one list shows how the events of
    /// several fields follow each other, such as "first ended" before "second edited".
    /// </summary>
    InputField CreateField(string name, double offsetFromTop) =>
        new(name)
        {
            Placement = Placement.Top(offsetFromTop, 900, 120),
            BorderColour = "#0779AC",
            OnTextChange = () => log.Add($"{name} edited"),
            OnEditingEnd = () => log.Add($"{name} ended"),
        };

    static Picture CreateCanvas(params SceneObject[] children) => new("Canvas") { Children = children };

    /// <summary>
    /// Undo takes back the last edit alone: Backspace removes the 5, and Ctrl+Z restores it without
    /// touching the text typed before.
    /// </summary>
    [AvaloniaFact]
    public void Arabic_text_can_be_typed_and_undone_and_enter_ends_editing()
    {
        var field = CreateField("name", 100).Configure(f => f.IsRightToLeft = true);
        var window = TestWindow.Show(CreateCanvas(field));
        window.Type(field, "ليلى 25");
        window.Press(PhysicalKey.Backspace);
        Assert.Equal("ليلى 2", field.Value);
        window.Press(PhysicalKey.Z, RawInputModifiers.Control);
        Assert.Equal("ليلى 25", field.Value);
        // Clearing the log leaves the typing out of the check. Assigning the value that the field
        // already holds must then call neither callback.
        log.Clear();
        field.Value = "ليلى 25";
        window.SavePicture("field");
        Assert.Empty(log);
        // Enter has to take the keyboard away from the field as well: an "x" that still arrived
        // would add "name edited" to the log.
        window.Press(PhysicalKey.Enter);
        window.Type("x");
        Assert.Equal(["name ended"], log);
    }

    /// <summary>A drawing's size is infinite or NaN if it was computed from impossible numbers.</summary>
    [AvaloniaFact]
    public void An_object_of_infinite_size_does_not_disturb_others()
    {
        var field = CreateField("name", 100);
        // The picture with the impossible size is a sibling of the field, so the "7" arrives only
        // if layout and hit testing of the canvas survive the NaN and the infinity.
        var window = TestWindow.Show(CreateCanvas(new Picture { Size = (double.NaN, double.PositiveInfinity) }, field));
        window.Type(field, "7");
        Assert.Equal("7", field.Value);
    }

    [AvaloniaFact]
    public async Task Typed_and_pasted_text_goes_through_the_filter()
    {
        // A filter result of '\0' drops the character. "1a2" becomes "12", and the caret moves
        // between the digits, where "b" is dropped too. The pasted text filters to "3456", but a
        // length limit of 5 leaves room for three more characters, so "345" goes in and the result
        // is "13452".
        var field = CreateField("number", 100).Configure(f => (f.Filter, f.MaxLength) = ((_, _, c) => char.IsDigit(c) ? c : '\0', 5));
        var window = TestWindow.Show(CreateCanvas(field));
        window.Type(field, "1a2");
        window.Press(PhysicalKey.ArrowLeft);
        window.Type("b");
        await window.Clipboard!.SetTextAsync("3x4-5 6");
        window.Press(PhysicalKey.V, RawInputModifiers.Control);
        // Reading the clipboard is asynchronous, so the paste can finish after the key press has
        // returned. Yielding lets it continue before the value is checked.
        await Task.Yield();
        window.RunFrames();
        Assert.Equal("13452", field.Value);
        // The field is full at five digits, so the "7" fits only because it replaces the selected
        // text.
        window.Press(PhysicalKey.A, RawInputModifiers.Control);
        window.Type("7");
        Assert.Equal("7", field.Value);
        // This assignment comes without key or paste input, and the length limit must still cut
        // the text to its first five digits.
        window.GetVisualDescendants().OfType<TextBox>().Single().Text = "1234567"; // dictation programs replace a field's whole text like this
        Assert.Equal("12345", field.Value);
    }

    /// <summary>
    /// A single-line field turns tabs and line breaks into spaces and drops the one at the end; a
    /// multi-line field keeps the line breaks, even the last. In the third case the direction marks
    /// disappear and the no-break space becomes a plain one, but the zero-width joiner U+200D stays
    /// because it joins the two emoji into one symbol.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("Salma\tAli\nOdeh\n", false, "Salma Ali Odeh")]
    [InlineData("Salma\tAli\nOdeh\n", true, "Salma Ali\nOdeh\n")]
    [InlineData("\u202ASalma\u00A0👩\u200D🎓\u200F\u202C", false, "Salma 👩\u200D🎓")]
    public async Task Pasted_text_keeps_its_words_apart_and_loses_direction_marks(string copied, bool multiLine, string expected)
    {
        var field = new InputField { Placement = Placement.Top(100, 900, 300), IsMultiLine = multiLine };
        var window = TestWindow.Show(CreateCanvas(field));
        window.Click(field);
        await window.Clipboard!.SetTextAsync(copied);
        window.Press(PhysicalKey.V, RawInputModifiers.Control);
        await Task.Yield();
        window.RunFrames();
        Assert.Equal(expected, field.Value);
    }

    [AvaloniaFact]
    public void A_field_can_select_its_whole_text_when_it_gets_the_focus()
    {
        // The value "08" already has the maximum length of 2, so "10" can be typed only if the
        // focus has selected the old text.
        InputField hourField = CreateField("hour", 100).Configure(f => (f.SelectsAllOnFocus, f.MaxLength, f.Value) = (true, 2, "08")),
            otherField = CreateField("other", 300);
        var window = TestWindow.Show(CreateCanvas(hourField, otherField));
        window.Click(hourField);
        window.Type("10");
        Assert.Equal("10", hourField.Value);
        // The click lands to the right of the text and puts the caret behind it. Backspace then
        // leaves "1", and "2" makes "12"; with the whole text selected, the result would be "2".
        window.Click(hourField, (200, 0)); // a click into the field that has the focus only sets the caret
        window.Press(PhysicalKey.Backspace);
        window.Type("2");
        Assert.Equal("12", hourField.Value);
        window.Click(otherField);
        // Focus requested by code selects the text like a click does: "9" replaces "12", to which
        // nothing could be added at the length limit.
        hourField.RequestFocus();
        window.RunFrames();
        window.Type("9");
        Assert.Equal("9", hourField.Value);
    }

    [AvaloniaFact]
    public async Task Text_can_be_selected_with_keys_and_mouse()
    {
        var field = CreateField("line", 100);
        var window = TestWindow.Show(CreateCanvas(field));
        window.Type(field, "one two");
        // Four steps to the left from the end select " two" with its leading space, so cutting
        // leaves "one".
        for (int i = 0; i < 4; i++)
            window.Press(PhysicalKey.ArrowLeft, RawInputModifiers.Shift);
        window.Press(PhysicalKey.X, RawInputModifiers.Control);
        await Task.Yield();
        Assert.Equal(("one", " two"), (field.Value, await window.Clipboard!.TryGetTextAsync()));

        // The drag starts at the middle of the field, behind the short text, and ends 10 units
        // inside the left edge (900 / 2 - 440), so it passes over the whole text.
        window.Drag(field, (-440, 0));
        window.Type("3");
        Assert.Equal("3", field.Value);
    }

    [AvaloniaFact]
    public async Task Read_only_text_can_be_copied()
    {
        // Interactable = false forbids editing, while IsCopyable still allows selecting and
        // copying. The "x" typed after the copy must therefore leave the value as it was.
        var field = CreateField("details", 100).Configure(f => (f.Value, f.Interactable, f.IsCopyable) = ("error 500", false, true));
        var window = TestWindow.Show(CreateCanvas(field));
        window.Drag(field, (-440, 0));
        window.Press(PhysicalKey.C, RawInputModifiers.Control);
        window.Type("x");
        await Task.Yield();
        Assert.Equal(("error 500", "error 500"), (field.Value, await window.Clipboard!.TryGetTextAsync()));
    }

    /// <summary>
    /// Runs in both directions because the start of the line is on the left for one and on the
    /// right for the other. The value has 150 characters, 30 times a word of four letters and a
    /// space, far more than the field can show.
    /// </summary>
    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_long_line_scrolls_with_its_caret(bool isRightToLeft)
    {
        var field = CreateField("line", 100)
            .Configure(f =>
                (f.IsRightToLeft, f.Value) = (isRightToLeft, string.Concat(Enumerable.Repeat(isRightToLeft ? "سلام " : "long ", 30)))
            );
        var window = TestWindow.Show(CreateCanvas(field));
        window.Type(field, "!");
        TypeStarAtVisibleStart();
        // Without scrolling, the star would land near index 0. An index from 50 to 140 shows that
        // the visible part begins well inside the line.
        Assert.InRange(field.Value.IndexOf('*'), 50, 140);
        // Home must scroll back as well as move the caret, so that the same click now hits the
        // very start of the line.
        window.Press(PhysicalKey.Home);
        TypeStarAtVisibleStart();
        Assert.Equal('*', field.Value[0]);

        void TypeStarAtVisibleStart()
        {
            // The field reaches 450 units to either side of its middle, so 424 is 26 units inside
            // the edge where the line starts.
            window.Click(field, (isRightToLeft ? 424 : -424, 0));
            window.Type("*");
        }
    }

    [AvaloniaFact]
    public void Tab_moves_through_fields_and_buttons_in_their_order()
    {
        var (first, second) = (CreateField("first", 100), CreateField("second", 300));
        var button = new Button("go")
        {
            Placement = Placement.Top(500, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("pressed"),
        };
        // Stands between the two other fields in the list of children, so a Tab that did not skip
        // disabled fields would put the "b" here.
        var disabledField = CreateField("fixed", 220).Configure(f => f.Interactable = false);
        var window = TestWindow.Show(CreateCanvas(first, disabledField, second, button));
        window.Type(first, "a");
        window.Press(PhysicalKey.Tab);
        window.Type("b");
        window.Press(PhysicalKey.Tab);
        window.SavePicture("focus");
        // Enter and Space each press the focused button, which gives two "pressed" entries. The
        // second also shows that the button keeps the focus after the first.
        window.Press(PhysicalKey.Enter);
        window.Press(PhysicalKey.Space);
        Assert.Equal(("a", "", "b"), (first.Value, disabledField.Value, second.Value));
        Assert.Equal(["first edited", "first ended", "second edited", "second ended", "pressed", "pressed"], log);
    }

    /// <summary>When typing has moved the focus to the next field, a Tab directly afterwards is ignored. Later ones move the focus.</summary>
    [AvaloniaFact]
    public void A_field_that_was_clicked_again_is_left_with_one_tab()
    {
        var (first, second, last) = (CreateField("first", 100), CreateField("second", 300), CreateField("last", 500));
        first.TextChanged.Add(second.RequestFocus);
        var window = TestWindow.Show(CreateCanvas(first, second, last));
        window.Type(first, "a");
        // The click cancels the special treatment of the next Tab. The first Tab then reaches the
        // second field and the second Tab the last one; if one were ignored, the "b" would end up
        // in the second field.
        window.Click(first);
        for (int i = 0; i < 2; i++)
            window.Press(PhysicalKey.Tab);
        window.Type("b");
        Assert.Equal(("", "b"), (second.Value, last.Value));
    }

    [AvaloniaFact]
    public void A_dropdown_works_with_the_keyboard_and_tab_continues_behind_it()
    {
        var (first, last) = (CreateField("first", 100), CreateField("last", 500));
        var dropdown = new Dropdown("choice")
        {
            Placement = Placement.Top(300, 900, 120),
            Colour = "#FFFFFF",
            InitialOptions = ["a", "b", "c", "d"],
            OnSelectionChange = () => log.Add("chosen"),
        };
        var window = TestWindow.Show(CreateCanvas(first, dropdown, last));
        void Press(params PhysicalKey[] keys)
        {
            foreach (var key in keys)
                window.Press(key);
        }
        window.Click(first);
        // After the Tab to the dropdown, three steps down and one up leave the second option
        // marked, so Enter chooses index 1.
        Press(PhysicalKey.Tab, PhysicalKey.ArrowDown, PhysicalKey.ArrowDown, PhysicalKey.ArrowDown, PhysicalKey.ArrowUp);
        window.SavePicture("choice-by-keys");
        Press(PhysicalKey.Enter);
        Assert.Equal((1, false), (dropdown.SelectedIndex, dropdown.IsOpen));
        // Enter opens the list again and the arrow moves the mark, but Escape closes the list
        // without choosing, so index 1 remains.
        Press(PhysicalKey.Enter, PhysicalKey.ArrowDown, PhysicalKey.Escape);
        Assert.Equal((1, false), (dropdown.SelectedIndex, dropdown.IsOpen));
        Press(PhysicalKey.Tab);
        window.Type("x");
        Assert.Equal("x", last.Value);
        window.Click(dropdown); // Tab also continues from the dropdown after an option was clicked
        window.Click(dropdown.Stage!.Find("d")!);
        Press(PhysicalKey.Tab);
        window.Type("y");
        // The field held "x" before. It is now "y" and not "xy", because a Tab into a field
        // selects its text and typing replaces it.
        Assert.Equal((3, "y"), (dropdown.SelectedIndex, last.Value));
    }

    [AvaloniaFact]
    public void Escape_presses_the_back_button_and_a_closed_popup_returns_the_focus()
    {
        var field = CreateField("field", 100);
        var backButton = new Button("back")
        {
            Placement = Placement.Top(500, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("back"),
            Components = [new PressedByEscape()],
        };
        var openButton = new Button("open")
        {
            Placement = Placement.Top(700, 400, 120),
            Colour = "#0779AC",
            OnPress = () => log.Add("open"),
        };
        var window = TestWindow.Show(CreateCanvas(field, backButton, openButton));
        window.Click(field);
        // Two Tabs move from the field over the back button to the open button, which is where the
        // focus must return later.
        for (int i = 0; i < 2; i++)
            window.Press(PhysicalKey.Tab);
        var popup = backButton.Parent!.Add(new Picture("popup") { Placement = Placement.Fill(), Colour = "#803D4D65" });
        // Attached in a second step because OnEscape refers to the popup, which has to exist
        // first.
        popup.Attach(new Modal { OnEscape = popup.Destroy });
        window.RunFrames();
        // The popup takes this Escape and closes. Enter then has to press the open button again,
        // which had the focus before.
        window.Press(PhysicalKey.Escape);
        window.Press(PhysicalKey.Enter);
        Assert.Equal("open", log.Last());
        window.Click(field);
        log.Clear();
        // With no popup open, Escape presses the back button although the field has the focus, and
        // the field keeps the focus for the "1".
        window.Press(PhysicalKey.Escape);
        window.Type("1");
        Assert.Equal(("back", "1"), (log[0], field.Value));
    }

    [AvaloniaFact]
    public void Page_down_and_tab_reach_a_button_below_a_long_text()
    {
        var page = new ScrollView("page", new Column { FitsHeightToChildren = true }) { Placement = Placement.Fill() };
        // Pushes the button 4000 units down, so that the page must be scrolled to show it. Nothing
        // has been clicked, so Page Down has to work without a focused object.
        page.Content.Add(new Picture { Size = (0, 4000) });
        page.Content.Add(new Button("below") { Size = (0, 120), OnPress = () => log.Add("below") });
        var window = TestWindow.Show(CreateCanvas(page));
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.PageDown);
        window.Press(PhysicalKey.Tab);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(["below"], log);
    }

    [AvaloniaFact]
    public void A_loading_panel_returns_the_focus_when_it_closes()
    {
        var loadingPanel = new Picture("loading")
        {
            Placement = Placement.Fill(),
            Colour = "#803D4D65",
            Components = [new Modal()],
        };
        var canvas = CreateCanvas(loadingPanel);
        var window = TestWindow.Show(canvas);
        loadingPanel.Active = false;
        canvas.Add(
            new Button("open")
            {
                Placement = Placement.Top(700, 400, 120),
                Colour = "#0779AC",
                OnPress = () =>
                {
                    log.Add("open");
                    // The button was added after the panel and would lie in front of it, so the
                    // panel moves to the end of the children before it is shown.
                    loadingPanel.MakeLastChild();
                    loadingPanel.Active = true;
                },
            }
        );
        window.RunFrames();
        window.Press(PhysicalKey.Tab);
        // The object is destroyed right after asking for the focus. Such a request must not take
        // the focus from the open button.
        canvas.Add(new Button("gone")).Configure(destroyedButton => destroyedButton.RequestFocus()).Destroy();
        // The first Enter shows the panel, which is hidden again at once. The second Enter gives
        // another "open" only if the button has the focus back by then.
        for (int i = 0; i < 2; i++)
        {
            window.Press(PhysicalKey.Enter);
            loadingPanel.Active = false;
            window.RunFrames();
        }
        Assert.Equal(["open", "open"], log);
    }

    [AvaloniaFact]
    public void Tab_reaches_every_enabled_row_of_a_list_and_scrolls_it_into_view()
    {
        var list = new ScrollView("list", new Column { FitsHeightToChildren = true }) { Placement = Placement.Fill(0, 1300, 0, 0) };
        // Rows 0, 3, 6 and 9 are enabled, so the fourth Tab must arrive at row 9, skipping two
        // disabled rows at each step.
        for (int i = 0; i < 12; i++)
            list.Content.Add(
                new Button($"{i}")
                {
                    Size = (0, 230),
                    Interactable = i % 3 == 0,
                    OnPress = () => log.Add("pressed"),
                }
            );
        var window = TestWindow.Show(CreateCanvas(list));
        for (int i = 0; i < 4; i++)
            window.Press(PhysicalKey.Tab);
        // The list begins at the top of the window, so twice the height of its middle is its lower
        // edge. Row 9 starts 9 * 230 = 2070 units down in the content and gets into this range
        // only by scrolling.
        Assert.InRange(window.ToWindowPoint(list.Content.Children[9]).Y, 0, window.ToWindowPoint(list).Y * 2);
        window.Press(PhysicalKey.Enter);
        Assert.Equal(["pressed"], log);
    }

    [AvaloniaFact]
    public void Typing_after_a_field_has_scrolled_out_of_view_changes_no_other_field()
    {
        var marks = new string?[40];
        var list = new VirtualList<int>
        {
            Placement = Placement.Fill(0, 1300, 0, 0),
            CreateRow = () => new InputField(),
            FillRow = (row, item, _) =>
            {
                var field = (InputField)row;
                // Rows are reused for other items, and a handler holds the item it was made for.
                // The old handler must go before the value is set, and the new one comes after it,
                // or filling a row could write into marks.
                field.TextChanged.RemoveAdded();
                field.Value = marks[item] ?? "";
                field.TextChanged.Add(() => marks[item] = field.Value);
            },
        };
        list.Replace(Enumerable.Range(0, marks.Length));
        var window = TestWindow.Show(CreateCanvas(list));
        window.Type((InputField)list.Rows.First().Object, "5");
        // Takes the row of the "5" out of view. Its field may now serve another item, so the "7"
        // must not reach marks through it.
        window.ScrollWheel(list, 10);
        window.Type("7");
        Assert.Equal(["5"], marks.Where(mark => mark != null));
    }

    [AvaloniaFact]
    public void A_field_keeps_the_focus_while_its_list_scrolls()
    {
        var list = new VirtualList<int> { Placement = Placement.Fill(0, 1300, 0, 0), CreateRow = () => new InputField() };
        list.Replace(Enumerable.Range(0, 40));
        var window = TestWindow.Show(CreateCanvas(list));
        window.ScrollWheel(list, 2);
        // A row from the middle is still in view after the next two wheel steps, unlike one at the
        // edge.
        var field = (InputField)list.Rows.ElementAt(list.Rows.Count() / 2).Object;
        window.Type(field, "5");
        window.ScrollWheel(list, 2);
        window.Type("7");
        Assert.Equal("57", field.Value);
    }

    [AvaloniaFact]
    public void Tab_moves_through_all_rows_of_a_long_list()
    {
        var list = new VirtualList<int>
        {
            Placement = Placement.Fill(0, 1300, 0, 0),
            CreateRow = () => new Button(),
            FillRow = (row, item, _) => row.Name = $"{item}",
        };
        list.Replace([0, 3, 39]);
        var window = TestWindow.Show(CreateCanvas(list, new Button("below") { Placement = Placement.Bottom(0, 400, 120) }));
        // Rows for items 0, 3 and 39 exist before the others are added. Tab must follow the order
        // of the items and not the order in which the rows were made.
        list.Replace(Enumerable.Range(0, 40));
        window.RunFrames();
        for (int i = 0; i < 40; i++)
            window.Press(PhysicalKey.Tab);
        // FillRow names a row after its item, so the name tells which item has the focus. 40 Tabs
        // for 40 items end at "39", and the button below the list must not be reached earlier.
        Assert.Equal("39", (window.FocusManager!.GetFocusedElement() as Node)?.SceneObject.Name);
    }

    [AvaloniaFact]
    public void A_popup_keeps_keys_and_focus_from_the_fields_below_it()
    {
        var (fieldBelow, popupField) = (CreateField("below", 100), CreateField("inside", 700));
        var popup = new Picture("popup") { Placement = Placement.Fill(), Colour = "#803D4D65" };
        popup.Attach(new Modal { OnEscape = popup.Destroy });
        popup.Add(popupField);
        var popupParent = new SceneObject("holder") { Placement = Placement.Fill() };
        var window = TestWindow.Show(CreateCanvas(fieldBelow, popupParent));
        window.Type(fieldBelow, "a");
        popupParent.Add(popup);
        window.RunFrames();
        window.Type("b"); // the field below has lost the focus
        window.Type(popupField, "c");
        // The popup has a single field, so Tab has nowhere else to go inside it and must not leave
        // for the field below: "d" follows "c".
        window.Press(PhysicalKey.Tab);
        window.Type("d");
        Assert.Equal(("a", "cd"), (fieldBelow.Value, popupField.Value));
        fieldBelow.RequestFocus(); // the field below gets the focus only after the popup is closed
        // The request is still waiting while the popup is open, so "e" goes to the popup's field.
        window.Type("e");
        window.Press(PhysicalKey.Escape);
        Assert.True(popup.IsDestroyed);
        // Puts the caret behind the "a", so that the "f" is appended wherever the caret was when
        // the focus came back.
        window.Press(PhysicalKey.End);
        window.Type("f");
        Assert.Equal(("af", "cde"), (fieldBelow.Value, popupField.Value));
    }
}
