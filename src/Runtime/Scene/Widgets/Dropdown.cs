namespace Vantoq.Runtime;

/// <summary>A button that shows the selected option, and opens a list of all options when it is pressed.</summary>
public sealed class Dropdown : Button
{
    const double MinRowHeight = 100;
    const double SidePadding = 24,
        MaxWidth = 900;
    const int MaxVisibleRows = 6;
    int selectedIndex;
    SceneObject? listBackground;

    public Dropdown(string name = "")
        : base(name) => Caption = Add(new Text { Placement = Placement.Fill(24, 0, 24), Direction = TextDirection.RightToLeft });

    public Text Caption { get; }
    public List<string> Options { get; private set; } = [];
    public IEnumerable<string> InitialOptions
    {
        init => SetOptions(value);
    }
    public Listeners SelectionChanged { get; } = new();
    public Action OnSelectionChange
    {
        init => SelectionChanged.AddPermanent(value);
    }
    public bool IsOpen => listBackground.AliveOrNull() != null;

    /// <summary>The index of the selected option. A change notifies the listeners of <see cref="SelectionChanged"/>.</summary>
    public int SelectedIndex
    {
        get => selectedIndex;
        set
        {
            var previousIndex = selectedIndex;
            SetWithoutNotifying(value);
            if (selectedIndex != previousIndex)
                SelectionChanged.Notify();
        }
    }

    public void SetWithoutNotifying(int index)
    {
        selectedIndex = Options.Count == 0 ? index : Math.Clamp(index, 0, Options.Count - 1);
        Caption.Value = Options.ElementAtOrDefault(selectedIndex) ?? "";
    }

    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        SetWithoutNotifying(selectedIndex);
    }

    public override void Press()
    {
        if (!CanBePressed || IsOpen)
            return;
        Pressed.Notify();
        if (Options.Count > 0)
            Open();
    }

    void Open()
    {
        var listWidth = ListWidth;
        var rowHeights = Options.Select(option => RowHeightOf(option, listWidth)).ToList();
        var scrollView = new ScrollView("List", new Column { FitsHeightToChildren = true })
        {
            Colour = "#FFFFFF",
            BorderColour = "#D5DCE5",
            CornerRadius = 16,
            Size = (listWidth, Math.Min(MaxVisibleRows * MinRowHeight, rowHeights.Sum())),
            IsRightToLeft = Caption.Align == Align.Right,
        };
        for (int i = 0; i < Options.Count; i++)
            scrollView.Content.Add(CreateRow(i, rowHeights[i]));
        listBackground = SceneRoot.Add(
            new Button("Blocker")
            {
                Placement = Placement.Fill(),
                Colour = "",
                IsTabStop = false,
                OnPress = Close,
                Components = [new Modal { OnEscape = Close }],
                Children = [scrollView],
            }
        );
        var belowDropdown = ToScreen((Size.X * (.5 - Pivot.X), -Size.Y * Pivot.Y - 8));
        scrollView.Pivot = (.5, 1);
        scrollView.LocalPosition = listBackground.FromScreen(belowDropdown);
        KeepOnScreen(scrollView, listBackground);
        scrollView.ScrollBy(rowHeights.Take(selectedIndex).Sum()); // scrolls to the selected option
        scrollView.Content.Children[Math.Max(0, selectedIndex)].RequestFocus();
    }

    /// <summary>An option in the open list.</summary>
    internal sealed class OptionRow(string option) : Button(option)
    {
        /// <summary>The row to which an arrow key leads from this one: -1 is the row above, 1 the row below.</summary>
        public SceneObject? NeighbourAt(int offset) => Parent!.Children.ElementAtOrDefault(SiblingIndex + offset);
    }

    OptionRow CreateRow(int optionIndex, double height) =>
        new(Options[optionIndex])
        {
            Size = (0, height),
            FocusRingGap = -6,
            Colour = optionIndex == selectedIndex ? "#E3F1F8" : "#FFFFFF",
            OnPress = () =>
            {
                Close();
                SelectedIndex = optionIndex;
            },
            Children = [CreateText(Options[optionIndex], Placement.Fill(SidePadding, 0, SidePadding))],
        };

    Text CreateText(string option, Placement placement) =>
        new(option)
        {
            Placement = placement,
            Direction = TextDirection.RightToLeft,
            Align = Caption.Align,
        };

    /// <summary>The width of the open list: that of the dropdown, or more if an option's text needs it.</summary>
    double ListWidth =>
        Math.Clamp(
            Options.Max(option => CreateText(option, Placement.Centre(0, 0, MaxWidth, MinRowHeight)).TextWidth) + 2 * SidePadding + 10,
            Size.X,
            Math.Max(Size.X, MaxWidth)
        );

    /// <summary>The height of an option's row, which is larger for a text that wraps.</summary>
    double RowHeightOf(string option, double listWidth) =>
        Math.Max(MinRowHeight, CreateText(option, Placement.Centre(0, 0, listWidth - 2 * SidePadding, MinRowHeight)).TextHeight + 16);

    /// <summary>Moves the open list above the dropdown if there is no space below, and away from the screen's left and right edges.</summary>
    void KeepOnScreen(SceneObject list, SceneObject background)
    {
        var bottomEdge = list.LocalPosition.Y + background.Size.Y * background.Pivot.Y - list.Size.Y;
        if (bottomEdge < 0)
            list.LocalPosition += (0, list.Size.Y + Size.Y + 16);
        var maxOffset = Math.Max(0, (background.Size.X - list.Size.X) / 2 - 30);
        list.LocalPosition = (Math.Clamp(list.LocalPosition.X, -maxOffset, maxOffset), list.LocalPosition.Y);
    }

    /// <summary>Closes the list, and gives the keyboard focus back to the dropdown.</summary>
    public void Close()
    {
        if (!IsOpen)
            return;
        listBackground!.Destroy();
        RequestFocus();
    }
}
