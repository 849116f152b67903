using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>A row of a <see cref="SearchableList{T}"/>. The list reuses its rows for other items while the user scrolls.</summary>
public sealed class SearchableListRow<T> : Button
    where T : class
{
    const double LineHeight = 54,
        ValueHeight = 54;

    static double BaseHeight(ListDefinition<T> definition) =>
        definition.HasThirdLine ? 212
        : definition.MaxSentenceLines > 1 ? 170
        : 140;

    const double SideMargin = 24,
        IllustrationSize = 84,
        RowNumberWidth = 64;

    readonly ListDefinition<T> definition;
    readonly ThreeStateCheckBox? checkBox;
    readonly Picture illustration;
    readonly Text name,
        subtitle,
        thirdLine;
    readonly Text? rowNumber;
    readonly Text[] valueTexts;
    readonly SceneObject?[] drawings;
    readonly InputField?[] numberFields;
    readonly Switch? toggleSwitch;
    readonly SpecialButton? menuButton;
    T? item;

    internal SearchableListRow(ListDefinition<T> definition, SearchableList<T> list)
        : base("Row")
    {
        this.definition = definition;
        this.WithCardStyle(28);
        if (definition.HasCheckBoxes)
            checkBox = Add(
                new ThreeStateCheckBox("tick")
                    .WithPlacement(LayoutDirection.AtStart(SideMargin / 2, Sizes.TouchTarget, Sizes.TouchTarget))
                    .Configure(box => box.Pressed.Add(() => list.SetPicked(item!, box.IsOn)))
            );
        if (definition.OnMove != null)
            Add(
                new Button("grip")
                {
                    Placement = LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget),
                    Colour = "",
                    IsTabStop = false,
                    Components = [new RowDragHandle()],
                    Children = [Icon("drag", Colours.Muted).WithSize(48, 48)],
                }
            );
        Pressed.Add(() =>
        {
            if (definition.IsForPicking)
                list.SetPicked(item!, !checkBox!.IsOn);
            else
                definition.OnOpen?.Invoke(item!);
        });
        illustration = Add(Illustration("", IllustrationSize));
        // the row's number is small and apart from the name, so that it doesn't look like a rank
        if (definition.IsNumbered)
            rowNumber = Add(
                Label("", NameWrapping.FontSize, Colours.Muted)
                    .WithPlacement(LayoutDirection.AtStart(SideMargin / 2, RowNumberWidth, LineHeight))
            );
        name = Add(Label("", 42, bold: true, align: LayoutDirection.AlignStart));
        subtitle = Add(Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart));
        thirdLine = Add(Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart));
        (name.MaxFontSize, subtitle.MaxFontSize, thirdLine.MaxFontSize) = (42, Sizes.SmallFontSize, Sizes.SmallFontSize);
        drawings = [.. definition.Columns.Select((column, i) => column.Drawing == null ? null : Add(column.Drawing.CreateDrawing()))];
        valueTexts = [.. definition.Columns.Select((_, i) => Add(CreateValueText(i)))];
        numberFields =
        [
            .. definition.Columns.Select((column, i) => column.OnNumberTyped == null ? null : Add(CreateNumberField(column, i))),
        ];
        if (definition.IsSwitchOn != null)
            toggleSwitch = Add(
                new Switch("switch") { Placement = SwitchPlacement(definition, 88) }.Configure(createdSwitch =>
                    createdSwitch.Pressed.Add(RequestSwitch)
                )
            );
        if (definition.MenuOf != null)
            menuButton = Add(
                IconButton(
                        "more",
                        () => Popup.Show(MenuPopup(definition.ContentOf(item!).Name, definition.MenuOf(item!))),
                        Colours.Muted,
                        ""
                    )
                    .Configure(button => button.Name = "menu")
                    .WithPlacement(LayoutDirection.AtEnd(6, Sizes.TouchTarget, Sizes.TouchTarget))
            );
        if (definition.OnPreview != null)
            Add(
                IconButton("eye", () => definition.OnPreview(item!), Colours.Muted, "")
                    .Configure(button => button.Name = "look")
                    .WithPlacement(LayoutDirection.AtEnd(6, Sizes.TouchTarget, Sizes.TouchTarget))
            );
    }

    /// <summary>The height of an item's row. Rows with long names are higher.</summary>
    /// <param name="width">The width of the row.</param>
    public static double HeightOf(T item, ListDefinition<T> definition, double width)
    {
        if (definition.MaxSentenceLines > 0 && !definition.ShowsWholeSentences)
            return BaseHeight(definition);
        var content = definition.ContentOf(item);
        Vec nameArea = (
            width - TextStartInset(content, definition) - NameEndInset(definition),
            BaseHeight(definition) - SpaceBelowName(content, definition)
        );
        return BaseHeight(definition)
            + NameWrapping.ExtraHeight(content.Name, nameArea, definition.ShowsWholeSentences ? double.MaxValue : NameWrapping.MaxGrowth);
    }

    static double TextStartInset(RowContent content, ListDefinition<T> definition)
    {
        var leadingWidth =
            definition.HasCheckBoxes ? Sizes.TouchTarget + SideMargin / 2
            : definition.IsNumbered ? RowNumberWidth + SideMargin / 2
            : definition.OnMove != null ? Sizes.TouchTarget
            : SideMargin;
        return leadingWidth + (content.Illustration == "" ? 0 : IllustrationSize + 20);
    }

    static double SpaceBelowName(RowContent content, ListDefinition<T> definition) =>
        content.Subtitle + content.State == "" ? 0 : 52 + SpaceBelowSubtitle(content, definition);

    /// <summary>
    /// The space below the subtitle. If the list has third lines but this row has none, half a line stays free, so that the row's texts are centred.
    /// </summary>
    static double SpaceBelowSubtitle(RowContent content, ListDefinition<T> definition) =>
        content.ThirdLine != "" ? LineHeight
        : definition.HasThirdLine ? LineHeight / 2
        : 0;

    /// <summary>Creates the text for a column's value. If the column has a drawing, the text is small and below the drawing.</summary>
    Text CreateValueText(int columnIndex)
    {
        var (fontSize, height, y) = (40.0, BaseHeight(definition), 0.0);
        if (drawings[columnIndex] is { } drawing)
        {
            (fontSize, height) = (Sizes.SmallFontSize, ValueHeight);
            y = -drawing.Height / 2;
            drawing.Placement = ColumnPlacement(definition, columnIndex, drawing.Height, height / 2, drawing.Width);
        }
        return Label("", fontSize, bold: true)
            .Configure(text => text.MaxFontSize = fontSize)
            .WithPlacement(ColumnPlacement(definition, columnIndex, height, y));
    }

    InputField CreateNumberField(ListColumn<T> column, int columnIndex)
    {
        var field = TextInput(column.Term)
            .Accepting(AllowedCharacters.WholeNumber)
            .WithPlacement(ColumnPlacement(definition, columnIndex, Sizes.TouchTarget));
        (field.Align, field.MaxLength, field.SelectsAllOnFocus) = (Align.Centre, 3, true);
        field.TextChanged.Add(() =>
        {
            if (int.TryParse(field.Value, NumberText.Culture, out var number))
                column.OnNumberTyped!(item!, number);
        });
        field.EditingEnded.Add(() =>
        {
            var storedText = column.TextOf(item!);
            var isAccepted =
                field.Value == ""
                || int.TryParse(field.Value, NumberText.Culture, out var number) && NumberText.Format(number) == storedText;
            if (!isAccepted)
                Toast.Show(TextLocaliser.Translate(column.Term), column.LimitsTerm);
            field.SetWithoutNotifying(storedText);
        });
        field.EnterPressed.Add(() => List.FocusFieldBelow(item!, columnIndex));
        return field;
    }

    /// <summary>
    /// Handles a press on the switch. The switch goes back at first, and changes only when the item has changed, because the server may refuse the
    /// change.
    /// </summary>
    void RequestSwitch()
    {
        var requestedState = toggleSwitch!.IsOn;
        SetWithoutAnimation(toggleSwitch, definition.IsSwitchOn!(item!));
        definition.OnSwitch?.Invoke(item!, requestedState);
    }

    internal void FocusField(int columnIndex) => numberFields[columnIndex]!.RequestFocus();

    public void ShowItem(T item, int rowIndex)
    {
        this.item = item;
        var content = definition.ContentOf(item);
        Name = content.Name;
        BorderColour = List.IsHighlighted(item) ? Colours.Blue : Colours.CardBorder;
        double textStartInset = TextStartInset(content, definition),
            nameEndInset = NameEndInset(definition),
            subtitleEndInset = SubtitleEndInset(definition),
            rowHeight = Size.Y;
        checkBox?.SetTicked(List.IsPicked(item));
        illustration.Active = content.Illustration != "";
        if (illustration.Active)
            (illustration.ImageName, illustration.Placement) = (
                "things/" + content.Illustration,
                LayoutDirection.AtStart(textStartInset - IllustrationSize - 20, IllustrationSize, IllustrationSize)
            );
        var state = content.State == "" ? "" : $"<color={Colours.ForText(content.StateColour)}>{content.State}</color>";
        name.MaxFontSize =
            definition.MaxSentenceLines > 0 ? Sizes.SmallFontSize
            : rowHeight > BaseHeight(definition) ? NameWrapping.FontSize
            : 42;
        rowNumber?.Value = NumberText.Format(rowIndex + 1);
        var spaceBelowName = SpaceBelowName(content, definition);
        (name.Value, name.Placement) = (content.Name, LayoutDirection.Fill(textStartInset, spaceBelowName, nameEndInset));
        for (int i = 0; i < valueTexts.Length; i++)
        {
            ShowValue(i, item);
            if (definition.Columns[i].IsTextOnly)
                valueTexts[i].Placement = ColumnPlacement(definition, i, rowHeight - spaceBelowName, spaceBelowName / 2);
        }
        foreach (var (i, drawing) in drawings.Index())
        {
            if (drawing == null)
                continue;
            definition.Columns[i].Drawing!.ShowItem(drawing, item);
            subtitleEndInset += PlaceValueBelowDrawing(i, drawing.Height);
        }
        (subtitle.Value, subtitle.Placement) = (
            LayoutDirection.JoinTexts(content.Subtitle, state),
            LinePlacement(8 + SpaceBelowSubtitle(content, definition))
        );
        // if the line is too long, the state comes first, so that it isn't cut off
        if (state != "" && !subtitle.IsComplete)
            subtitle.Value = LayoutDirection.JoinTexts(state, content.Subtitle);
        (thirdLine.Value, thirdLine.Placement) = (content.ThirdLine, LinePlacement(12));
        Placement LinePlacement(double bottom) =>
            LayoutDirection.Fill(textStartInset, bottom, subtitleEndInset, rowHeight - bottom - LineHeight);
        if (toggleSwitch != null)
            SetWithoutAnimation(toggleSwitch, definition.IsSwitchOn!(item));
        if (menuButton != null)
            menuButton.Active = definition.MenuOf!(item).Count > 0;
    }

    /// <summary>Shows an item's value in a column: in an input field if the value can be edited, and as text if not.</summary>
    void ShowValue(int columnIndex, T item)
    {
        var (column, value) = (definition.Columns[columnIndex], definition.Columns[columnIndex].TextOf(item));
        numberFields[columnIndex]?.Active = column.IsEditable();
        numberFields[columnIndex]?.SetWithoutNotifying(value);
        valueTexts[columnIndex].Value = numberFields[columnIndex] is { Active: true } ? "" : value;
        valueTexts[columnIndex].Colour = Colours.ForText(column.ColourOf?.Invoke(item) ?? Colours.Text);
    }

    /// <summary>Places a value's text below its drawing. A text that is wider than the column extends below the columns before it.</summary>
    /// <returns>How far the text extends beyond its column.</returns>
    double PlaceValueBelowDrawing(int columnIndex, double drawingHeight)
    {
        var (text, columnWidth) = (valueTexts[columnIndex], definition.Columns[columnIndex].Width);
        (text.Align, text.Placement) = (Align.Centre, ColumnPlacement(definition, columnIndex, ValueHeight, -drawingHeight / 2));
        if (text.IsComplete)
            return 0;
        (text.Align, text.Placement) = (
            LayoutDirection.AlignEnd,
            LayoutDirection.AtEnd(
                ColumnEndInset(definition, columnIndex) + SideMargin / 2,
                2 * columnWidth,
                ValueHeight,
                -drawingHeight / 2
            )
        );
        return text.TextWidth + SideMargin / 3 - columnWidth;
    }

    /// <summary>Sets the switch without its animation, because the user hasn't moved it: the row may now show another item, for example.</summary>
    static void SetWithoutAnimation(Switch toggleSwitch, bool isOn)
    {
        toggleSwitch.SetWithoutNotifying(isOn);
        toggleSwitch.GetRequired<Animator>().Play(isOn ? "On_Fast" : "OFF_Fast");
    }

    SearchableList<T> List => FindClosest<SearchableList<T>>()!;

    // ---- positions of the columns, for rows and headings

    static double MenuWidth(ListDefinition<T> definition) =>
        definition.MenuOf == null && definition.OnPreview == null ? 0 : Sizes.TouchTarget - 14;

    public static Placement SwitchPlacement(ListDefinition<T> definition, double height) =>
        LayoutDirection.AtEnd(SideMargin + MenuWidth(definition), 150, height);

    static double ColumnsEndInset(ListDefinition<T> definition) =>
        SideMargin / 2 + MenuWidth(definition) + (definition.IsSwitchOn == null ? 0 : 170);

    public static double NameEndInset(ListDefinition<T> definition) =>
        ColumnsEndInset(definition) + definition.Columns.Sum(column => column.Width) + SideMargin / 2;

    /// <summary>
    /// The distance of the subtitle from the row's end. The subtitle can extend below columns
    /// of plain text, because their values stand higher, beside the name.
    /// </summary>
    static double SubtitleEndInset(ListDefinition<T> definition) =>
        ColumnsEndInset(definition)
        + definition.Columns.SkipWhile(column => column.IsTextOnly).Sum(column => column.Width)
        + SideMargin / 2;

    static double ColumnEndInset(ListDefinition<T> definition, int columnIndex) =>
        ColumnsEndInset(definition) + definition.Columns.Skip(columnIndex + 1).Sum(laterColumn => laterColumn.Width);

    /// <summary>The place of a column in a row or in the headings.</summary>
    /// <param name="width">The width of a narrower widget, which is centred in the column. Null: the whole column.</param>
    public static Placement ColumnPlacement(
        ListDefinition<T> definition,
        int columnIndex,
        double height,
        double y = 0,
        double? width = null
    )
    {
        var availableWidth = definition.Columns[columnIndex].Width - 10;
        return LayoutDirection.AtEnd(
            ColumnEndInset(definition, columnIndex) + (availableWidth - (width ?? availableWidth)) / 2,
            width ?? availableWidth,
            height,
            y
        );
    }
}

/// <summary>The line above the rows: a check box that ticks all rows, the kind and number of items, and the headings of the columns.</summary>
sealed class ListHeadings<T> : SceneObject
    where T : class
{
    /// <summary>Special values for the column by which the rows are sorted: by name, or not sorted at all.</summary>
    public const int NameColumn = -1,
        NoColumn = -2;

    /// <summary>The height of the headings, enough for two lines of text.</summary>
    const double HeadingHeight = 108;
    readonly ListDefinition<T> definition;
    readonly ThreeStateCheckBox? pickAllBox;
    readonly Dictionary<int, Button> headingsByColumn = [];
    int shownCount;

    public ListHeadings(ListDefinition<T> definition, Action<int> onSort, Action<bool> onPickAll)
        : base("Headings")
    {
        this.definition = definition;
        Size = (0, HeadingHeight);
        if (definition.HasCheckBoxes)
            pickAllBox = Add(
                new ThreeStateCheckBox("tickAll")
                    .WithPlacement(LayoutDirection.AtStart(12, Sizes.TouchTarget, Sizes.TouchTarget))
                    .Configure(box => box.Pressed.Add(() => onPickAll(box.IsOn)))
            );
        headingsByColumn[NameColumn] = CreateHeading(LayoutDirection.AlignStart, () => onSort(NameColumn))
            .WithPlacement(
                LayoutDirection.Fill(
                    definition.HasCheckBoxes ? Sizes.TouchTarget + 12 : 24,
                    0,
                    SearchableListRow<T>.NameEndInset(definition)
                )
            );
        for (int i = 0; i < definition.Columns.Count; i++)
        {
            var columnIndex = i;
            headingsByColumn[i] = CreateHeading(Align.Centre, () => onSort(columnIndex))
                .WithPlacement(SearchableListRow<T>.ColumnPlacement(definition, i, HeadingHeight))
                .Configure(heading => heading.Interactable = definition.Columns[columnIndex].SortKeyOf != null);
        }
        if (definition.IsSwitchOn != null)
            Add(
                TranslatedText("ActiveState", Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(SearchableListRow<T>.SwitchPlacement(definition, HeadingHeight))
            );
    }

    Button CreateHeading(Align align, Action onPress) =>
        Add(
            new Button("heading")
            {
                Colour = "",
                FadesWhenDisabled = false,
                OnPress = onPress,
                Children =
                [
                    Label("", Sizes.SmallFontSize, Colours.Muted, align: align).Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
                ],
            }
        );

    /// <summary>Updates the number of items, and the arrow that shows by which column the rows are sorted and in which direction.</summary>
    /// <param name="matchCount">The number of items that match search and filters. Fewer can be visible.</param>
    public void Update(int shownCount, int matchCount, int sortColumn, bool isReversed)
    {
        this.shownCount = shownCount;
        foreach (var (columnIndex, heading) in headingsByColumn)
        {
            var label =
                columnIndex == NameColumn
                    ? $"{TextLocaliser.Translate(definition.Term)} ({(shownCount == matchCount ? NumberText.Format(shownCount) : Terms.Format("ListSome", NumberText.Format(shownCount), NumberText.Format(matchCount)))})"
                    : TextLocaliser.Translate(definition.Columns[columnIndex].Term);
            var isAscending = columnIndex == NameColumn ? !isReversed : isReversed;
            heading.Find<Text>()!.Value = columnIndex == sortColumn ? $"{label} {(isAscending ? "↑" : "↓")}" : label;
        }
    }

    public void UpdatePickAllBox(int pickedCount) => pickAllBox?.SetTicked(pickedCount, shownCount);
}
