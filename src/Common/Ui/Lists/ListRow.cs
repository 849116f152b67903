/*
 * Lays out and fills the reusable rows of a list, and the headings above them. The row's
 * constructor builds the parts that the plan asks for; Show then fills them with an item, and the
 * press handlers act on the item shown last. HighOf computes the height that an item needs, while
 * Show lays out by the row's current Size, which must therefore be set first. Picks and marks are
 * asked of the surrounding Listing, so a row must stand inside one when it is filled. The headings
 * take their places from the row's static methods, which keeps them in line with the values.
 */
using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A row of a <see cref="Listing{T}"/>. It is filled again and again with other items.</summary>
public sealed class ListRow<T> : Button
    where T : class
{
    const double LineHigh = 54,
        WordHigh = 54;

    /// <summary>
    /// The height of a row whose name hasn't grown. Show compares the real height with it to find
    /// out whether the name has wrapped.
    /// </summary>
    static double HighIn(ListPlan<T> plan) =>
        plan.HasLineBelow ? 212
        : plan.LinesOfSentence > 1 ? 170
        : 140;

    const double Edge = 24,
        Picture = 84,
        NumberWidth = 64;

    readonly ListPlan<T> plan;
    readonly TickBox? tick;
    readonly Picture illustration;
    readonly Text name,
        detail,
        below;
    readonly Text? number;
    /// <summary>
    /// The arrays values, drawings and fields share the index of plan.Columns. Drawings and fields
    /// hold null where a column has none, so that the index fits all three.
    /// </summary>
    readonly Text[] values;
    readonly SceneObject?[] drawings;
    readonly InputField?[] fields;
    readonly Switch? onOff;
    readonly SpecialButton? menu;
    /// <summary>
    /// Null until the first Show. The handlers made in the constructor read it when they run, so
    /// they act on the item that the row holds at that moment.
    /// </summary>
    T? item;

    internal ListRow(ListPlan<T> plan, Listing<T> list)
        : base("Row")
    {
        this.plan = plan;
        this.AsCard(28);
        if (plan.HasTicks)
            tick = Add(
                new TickBox("tick")
                    .Placed(Side.Start(Edge / 2, Sizes.Touch, Sizes.Touch))
                    .With(box => box.Pressed.Add(() => list.Pick(item!, box.On)))
            );
        if (plan.Move != null)
            Add(
                new Button("grip")
                {
                    At = Side.Start(0, Sizes.Touch, Sizes.Touch),
                    Colour = "",
                    IsTabStop = false,
                    Components = [new RowGrip()],
                    Children = [Icon("drag", Colours.Faint).Sized(48, 48)],
                }
            );
        Pressed.Add(() =>
        {
            // Picks implies HasTicks, so the box exists here. A press on the row hasn't changed
            // the box, so the wanted state is the opposite of On; the box's own handler passes On
            // as it is. With Bulk alone, a press opens the item, and ticking is left to the box.
            if (plan.Picks)
                list.Pick(item!, !tick!.On);
            else
                plan.Open?.Invoke(item!);
        });
        illustration = Add(Illustration("", Picture));
        // small and apart, because beside a name the number would look like a rank
        if (plan.IsNumbered)
            number = Add(Label("", NameWrapping.LetterSize, Colours.Faint).Placed(Side.Start(Edge / 2, NumberWidth, LineHigh)));
        name = Add(Label("", 42, bold: true, align: Side.AtStart));
        detail = Add(Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart));
        below = Add(Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart));
        (name.LargestSize, detail.LargestSize, below.LargestSize) = (42, Sizes.SmallText, Sizes.SmallText);
        // Has to come before the values, because Value reads the drawing and its height to place
        // the text below it.
        drawings = [.. plan.Columns.Select((column, i) => column.Drawing == null ? null : Add(column.Drawing.Make()))];
        values = [.. plan.Columns.Select((_, i) => Add(Value(i)))];
        fields = [.. plan.Columns.Select((column, i) => column.Write == null ? null : Add(NumberField(column, i)))];
        if (plan.IsOn != null)
            onOff = Add(new Switch("switch") { At = SwitchPlace(plan, 88) }.With(s => s.Pressed.Add(AskToSwitch)));
        if (plan.Menu != null)
            menu = Add(
                IconButton("more", () => Popup.Show(Menu(plan.Row(item!).Name, plan.Menu(item!))), Colours.Faint, "")
                    .With(m => m.Name = "menu")
                    .Placed(Side.End(6, Sizes.Touch, Sizes.Touch))
            );
        if (plan.Preview != null)
            Add(
                IconButton("eye", () => plan.Preview(item!), Colours.Faint, "")
                    .With(look => look.Name = "look")
                    .Placed(Side.End(6, Sizes.Touch, Sizes.Touch))
            );
    }

    /// <param name="width">Of the row.</param>
    public static double HighOf(T item, ListPlan<T> plan, double width)
    {
        // A sentence with a limited number of lines has to fit into the fixed height. Names, and
        // sentences shown whole, can make the row grow.
        if (plan.LinesOfSentence > 0 && !plan.HasWholeSentences)
            return HighIn(plan);
        var look = plan.Row(item);
        // The room for the name, from the same start, end and lower lines that Show uses. If the
        // two differed, the text would wrap at another width than the one measured here.
        Vec room = (width - StartOf(look, plan) - EndWidth(plan), HighIn(plan) - BelowName(look, plan));
        return HighIn(plan) + NameWrapping.Growth(look.Name, room, plan.HasWholeSentences ? double.MaxValue : NameWrapping.Most);
    }

    static double StartOf(RowLook look, ListPlan<T> plan)
    {
        // The first case that applies decides what stands before the name: boxes go before
        // numbers, and numbers before the grip. A numbered row starts its name at 64 + 12 = 76, or
        // at 76 + 84 + 20 = 180 with an illustration.
        var before =
            plan.HasTicks ? Sizes.Touch + Edge / 2
            : plan.IsNumbered ? NumberWidth + Edge / 2
            : plan.Move != null ? Sizes.Touch
            : Edge;
        return before + (look.Illustration == "" ? 0 : Picture + 20);
    }

    /// <summary>
    /// Zero if both detail and state are empty, so that the name gets the full height. Otherwise 52
    /// without a third line in the plan, 79 if the plan has room for one but the item has none, and
    /// 106 if it is there.
    /// </summary>
    static double BelowName(RowLook look, ListPlan<T> plan) => look.Detail + look.State == "" ? 0 : 52 + BelowDetail(look, plan);

    /// <summary>Where other rows have a third line, those with two have them in the middle.</summary>
    static double BelowDetail(RowLook look, ListPlan<T> plan) =>
        look.Below != "" ? LineHigh
        : plan.HasLineBelow ? LineHigh / 2
        : 0;

    /// <summary>The text of a column's value. Below a drawing it is small, and both stand in the middle of the row together.</summary>
    Text Value(int place)
    {
        // A value without a drawing takes the full height. With a drawing 60 high, the text moves
        // down by 30 and the drawing up by 54 / 2 = 27, which centres the pair.
        var (size, high, y) = (40.0, HighIn(plan), 0.0);
        if (drawings[place] is { } drawing)
        {
            (size, high) = (Sizes.SmallText, WordHigh);
            y = -drawing.Height / 2;
            drawing.At = ColumnPlace(plan, place, drawing.Height, high / 2, drawing.Width);
        }
        return Label("", size, bold: true).With(text => text.LargestSize = size).Placed(ColumnPlace(plan, place, high, y));
    }

    InputField NumberField(ListColumn<T> column, int place)
    {
        var field = Entry(column.Term).Taking(AllowedCharacters.Whole).Placed(ColumnPlace(plan, place, Sizes.Touch));
        (field.Align, field.MaxLength, field.SelectsAllOnFocus) = (Align.Centre, 3, true);
        // Writes while the user types, so 15 is written as 1 and then as 15. Text that isn't a
        // whole number, such as an empty field, writes nothing.
        field.Edited.Add(() =>
        {
            if (int.TryParse(field.Value, NumberText.Culture, out var number))
                column.Write!(item!, number);
        });
        field.Ended.Add(() =>
        {
            // Whether a number was taken shows in the item's text afterwards. If Write refuses 35
            // after it took 3, the text is still 3: the message appears and the field returns to
            // 3. An emptied field gets its old value back without a message. Text of such a column
            // must therefore match NumberText.Of, or accepted numbers would count as refused.
            var kept = column.Text(item!);
            var isTaken =
                field.Value == "" || int.TryParse(field.Value, NumberText.Culture, out var number) && NumberText.Of(number) == kept;
            if (!isTaken)
                Toast.Show(Localised.Words(column.Term), column.LimitsTerm);
            field.SetQuietly(kept);
        });
        field.Entered.Add(() => Listed.GoOnBelow(item!, place));
        return field;
    }

    /// <summary>The switch goes back at once, and moves only when the item has changed: the user may be asked first, or the server refuse.</summary>
    void AskToSwitch()
    {
        // Has to be read before the next line sets the switch back to the item's state.
        var wanted = onOff!.On;
        SetAtOnce(onOff, plan.IsOn!(item!));
        plan.Switch?.Invoke(item!, wanted);
    }

    /// <summary>
    /// Only for a column with Write; the others have no field.
    /// </summary>
    internal void TypeIn(int column) => fields[column]!.TakeFocus();

    public void Show(T item, int place)
    {
        // Set first, because the handlers of the row's parts use it.
        this.item = item;
        var look = plan.Row(item);
        Name = look.Name;
        Border = Listed.IsMarked(item) ? Colours.Blue : Colours.CardEdge;
        double start = StartOf(look, plan),
            end = EndWidth(plan),
            endBelow = EndBelow(plan),
            high = Size.Y;
        tick?.Show(Listed.IsPicked(item));
        illustration.Active = look.Illustration != "";
        // The start of the name already includes the picture and its gap of 20, so both are taken
        // off again.
        if (illustration.Active)
            (illustration.Source, illustration.At) = ("things/" + look.Illustration, Side.Start(start - Picture - 20, Picture, Picture));
        var state = look.State == "" ? "" : $"<color={Colours.Ink(look.StateColour)}>{look.State}</color>";
        name.LargestSize =
            plan.LinesOfSentence > 0 ? Sizes.SmallText
            : high > HighIn(plan) ? NameWrapping.LetterSize
            : 42;
        number?.Value = NumberText.Of(place + 1);
        var belowName = BelowName(look, plan);
        (name.Value, name.At) = (look.Name, Side.Fill(start, belowName, end));
        for (int i = 0; i < values.Length; i++)
        {
            ShowValue(i, item);
            // Centres a plain value beside the name, not in the whole row. With 52 below the name
            // in a row 140 high, it gets a height of 88 and moves up by 26. Columns with a drawing
            // or a field keep the place from the constructor, or get one from PlaceWord.
            if (plan.Columns[i].IsPlain)
                values[i].At = ColumnPlace(plan, i, high - belowName, belowName / 2);
        }
        foreach (var (i, drawing) in drawings.Index())
        {
            if (drawing == null)
                continue;
            plan.Columns[i].Drawing!.Show(drawing, item);
            // Needs the text that ShowValue has just set, because PlaceWord measures it. What
            // sticks out of the columns shortens the lines below the name.
            endBelow += PlaceWord(i, drawing.Height);
        }
        (detail.Value, detail.At) = (Side.Joined(look.Detail, state), Line(8 + BelowDetail(look, plan)));
        // where the line is too long, the state comes first, so that a class's long name can't hide it
        if (state != "" && !detail.IsWhole)
            detail.Value = Side.Joined(state, look.Detail);
        (below.Value, below.At) = (look.Below, Line(12));
        // Uses endBelow as it stands when called, so the calls have to follow the loop that adds
        // to it.
        Place Line(double bottom) => Side.Fill(start, bottom, endBelow, high - bottom - LineHigh);
        if (onOff != null)
            SetAtOnce(onOff, plan.IsOn!(item));
        // Hides the button if the item has no entries. Its width stays reserved, because that
        // depends on the plan alone, so the columns of all rows remain aligned.
        if (menu != null)
            menu.Active = plan.Menu!(item).Count > 0;
    }

    /// <summary>A value that can be changed stands in a field.</summary>
    void ShowValue(int place, T item)
    {
        var (column, value) = (plan.Columns[place], plan.Columns[place].Text(item));
        // MayWrite is asked again whenever the row is filled. While the field is active, the text
        // behind it is emptied so that the value doesn't appear twice.
        fields[place]?.Active = column.MayWrite();
        fields[place]?.SetQuietly(value);
        values[place].Value = fields[place] is { Active: true } ? "" : value;
        values[place].Colour = Colours.Ink(column.Colour?.Invoke(item) ?? Colours.Text);
    }

    /// <summary>A word that is longer than its column goes on under the values beside it.</summary>
    /// <returns>How much room it takes there.</returns>
    double PlaceWord(int column, double below)
    {
        // Goes back to the middle of the column first, because the row's previous item may have
        // left the word aligned to the end.
        var (word, wide) = (values[column], plan.Columns[column].Width);
        (word.Align, word.At) = (Align.Centre, ColumnPlace(plan, column, WordHigh, -below / 2));
        if (word.IsWhole)
            return 0;
        (word.Align, word.At) = (Side.AtEnd, Side.End(EndOf(plan, column) + Edge / 2, 2 * wide, WordHigh, -below / 2));
        // The part of the word that reaches past its column, with a small gap: a text 230 wide in
        // a column of 170 gives 230 + 8 - 170 = 68.
        return word.TextWidth + Edge / 3 - wide;
    }

    /// <summary>Without the sliding movement, because the row only shows another item now.</summary>
    static void SetAtOnce(Switch onOff, bool isOn)
    {
        onOff.SetQuietly(isOn);
        onOff.Need<Animator>().Play(isOn ? "On_Fast" : "OFF_Fast");
    }

    Listing<T> Listed => Closest<Listing<T>>()!;

    // ---- where the columns stand; the headings stand above them

    static double MenuWidth(ListPlan<T> plan) => plan.Menu == null && plan.Preview == null ? 0 : Sizes.Touch - 14;

    public static Place SwitchPlace(ListPlan<T> plan, double height) => Side.End(Edge + MenuWidth(plan), 150, height);

    /// <summary>
    /// The distance from the row's end to the last column, past the menu or eye and the switch.
    /// </summary>
    static double ValuesEnd(ListPlan<T> plan) => Edge / 2 + MenuWidth(plan) + (plan.IsOn == null ? 0 : 170);

    /// <summary>
    /// The room that the name must leave free. Two columns of 170 without menu or switch need 12 +
    /// 340 + 12 = 364.
    /// </summary>
    public static double EndWidth(ListPlan<T> plan) => ValuesEnd(plan) + plan.Columns.Sum(column => column.Width) + Edge / 2;

    /// <summary>Plain values stand in the line of the name; the lines below have the room under them.</summary>
    static double EndBelow(ListPlan<T> plan) =>
        ValuesEnd(plan) + plan.Columns.SkipWhile(column => column.IsPlain).Sum(column => column.Width) + Edge / 2;

    /// <summary>
    /// Columns are measured from the end, so the widths of the later ones count. With three columns
    /// of 170 and no menu or switch, the first has 12 + 340 = 352 and the last 12.
    /// </summary>
    static double EndOf(ListPlan<T> plan, int column) => ValuesEnd(plan) + plan.Columns.Skip(column + 1).Sum(next => next.Width);

    /// <param name="width">For something narrower, in the column's middle.</param>
    public static Place ColumnPlace(ListPlan<T> plan, int column, double height, double y = 0, double? width = null)
    {
        // Leaves 10 between neighbouring columns. In a column of 170, a drawing 60 wide is moved
        // in by (160 - 60) / 2 = 50.
        var room = plan.Columns[column].Width - 10;
        return Side.End(EndOf(plan, column) + (room - (width ?? room)) / 2, width ?? room, height, y);
    }
}

/// <summary>Stands above the rows: a box that ticks all of them, what they are and how many, and the headings of the columns.</summary>
sealed class ListHeadings<T> : SceneObject
    where T : class
{
    /// <summary>
    /// Negative, so that they can't collide with the column indexes. AsGiven has no heading, so no
    /// arrow appears for it.
    /// </summary>
    public const int ByName = -1,
        AsGiven = -2;

    /// <summary>For two lines.</summary>
    const double High = 108;
    readonly ListPlan<T> plan;
    readonly TickBox? tickAll;
    readonly Dictionary<int, Button> headings = [];
    /// <summary>
    /// The number of rows from the last Show. ShowPicks compares the picks with it, so Show has to
    /// run first.
    /// </summary>
    int count;

    public ListHeadings(ListPlan<T> plan, Action<int> sort, Action<bool> tickShown)
        : base("Headings")
    {
        this.plan = plan;
        Size = (0, High);
        if (plan.HasTicks)
            tickAll = Add(
                new TickBox("tickAll")
                    .Placed(Side.Start(12, Sizes.Touch, Sizes.Touch))
                    .With(box => box.Pressed.Add(() => tickShown(box.On)))
            );
        headings[ByName] = Heading(Side.AtStart, () => sort(ByName))
            .Placed(Side.Fill(plan.HasTicks ? Sizes.Touch + 12 : 24, 0, ListRow<T>.EndWidth(plan)));
        for (int i = 0; i < plan.Columns.Count; i++)
        {
            // A copy for the handler: the loop variable is shared by all rounds, and a later press
            // would find it at Columns.Count.
            var column = i;
            headings[i] = Heading(Align.Centre, () => sort(column))
                .Placed(ListRow<T>.ColumnPlace(plan, i, High))
                .With(heading => heading.Interactable = plan.Columns[column].Order != null);
        }
        if (plan.IsOn != null)
            Add(Words("ActiveState", Sizes.SmallText, Colours.Faint).Placed(ListRow<T>.SwitchPlace(plan, High)));
    }

    Button Heading(Align align, Action press) =>
        Add(
            new Button("heading")
            {
                Colour = "",
                FadesWhenOff = false,
                OnPress = press,
                Children = [Label("", Sizes.SmallText, Colours.Faint, align: align).With(text => text.LargestSize = Sizes.SmallText)],
            }
        );

    /// <summary>A small arrow says by what the rows are sorted, and which way.</summary>
    /// <param name="found">How many there are; fewer can be shown.</param>
    public void Show(int count, int found, int sortedBy, bool isReversed)
    {
        this.count = count;
        foreach (var (column, heading) in headings)
        {
            var words =
                column == ByName
                    ? $"{Localised.Words(plan.Term)} ({(count == found ? NumberText.Of(count) : Terms.Filled("ListSome", NumberText.Of(count), NumberText.Of(found)))})"
                    : Localised.Words(plan.Columns[column].Term);
            // Names begin in ascending order and columns with the highest value first, so the same
            // isReversed means opposite arrows: unreversed, names show ↑ and a column shows ↓.
            var goesUp = column == ByName ? !isReversed : isReversed;
            heading.Find<Text>()!.Value = column == sortedBy ? $"{words} {(goesUp ? "↑" : "↓")}" : words;
        }
    }

    public void ShowPicks(int picked) => tickAll?.Show(picked, count);
}
