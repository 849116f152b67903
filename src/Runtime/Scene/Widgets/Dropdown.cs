namespace Vantoq.Runtime;

/// <summary>A button that opens a list over everything. Built of scene objects: a popup of the window system wouldn't scale with the canvas.</summary>
public sealed class Dropdown : Button
{
    const double RowHeight = 100;
    const double Inside = 24,
        Widest = 900;
    const int MostRows = 6;
    int index;
    SceneObject? list;

    public Dropdown(string name = "")
        : base(name) => Caption = Add(new Text { At = Place.Fill(24, 0, 24), Direction = TextDirection.RightToLeft });

    public Text Caption { get; }
    public List<string> Options { get; private set; } = [];
    public IEnumerable<string> Choices
    {
        init => SetOptions(value);
    }
    public Listeners Chosen { get; } = new();
    public Action OnChoice
    {
        init => Chosen.Bind(value);
    }
    public bool IsOpen => list.Alive() != null;

    /// <summary>Kept inside the options, once there are any. A change tells the listeners.</summary>
    public int Index
    {
        get => index;
        set
        {
            var before = index;
            SetQuietly(value);
            if (index != before)
                Chosen.Raise();
        }
    }

    public void SetQuietly(int value)
    {
        index = Options.Count == 0 ? value : Math.Clamp(value, 0, Options.Count - 1);
        Caption.Value = Options.ElementAtOrDefault(index) ?? "";
    }

    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        SetQuietly(index);
    }

    public override void Press()
    {
        if (!CanPress || IsOpen)
            return;
        Pressed.Raise();
        if (Options.Count > 0)
            Open();
    }

    void Open()
    {
        var wide = Wide;
        var heights = Options.Select(option => HeightOf(option, wide)).ToList();
        var rows = new ScrollView("List", new Column { FitHeight = true })
        {
            Colour = "#FFFFFF",
            Border = "#D5DCE5",
            Radius = 16,
            Size = (wide, Math.Min(MostRows * RowHeight, heights.Sum())),
            RightToLeft = Caption.Align == Align.Right,
        };
        for (int i = 0; i < Options.Count; i++)
            rows.Content.Add(Option(i, heights[i]));
        list = Top.Add(
            new Button("Blocker")
            {
                At = Place.Fill(),
                Colour = "",
                IsTabStop = false,
                OnPress = Close,
                Components = [new Modal { OnEscape = Close }],
                Children = [rows],
            }
        );
        var below = ToScreen((Size.X * (.5 - Pivot.X), -Size.Y * Pivot.Y - 8));
        rows.Pivot = (.5, 1);
        rows.LocalPosition = list.FromScreen(below);
        KeepOnScreen(rows, list);
        rows.ScrollBy(heights.Take(index).Sum()); // the chosen one in sight
        rows.Content.Children[Math.Max(0, index)].TakeFocus();
    }

    /// <summary>One line of the open list; arrow keys lead from one to the next.</summary>
    internal sealed class Line(string option) : Button(option)
    {
        public SceneObject? Beside(int step) => Parent!.Children.ElementAtOrDefault(SiblingIndex + step);
    }

    Line Option(int i, double height) =>
        new(Options[i])
        {
            Size = (0, height),
            RingGap = -6,
            Colour = i == index ? "#E3F1F8" : "#FFFFFF",
            OnPress = () =>
            {
                Close();
                Index = i;
            },
            Children = [Words(Options[i], Place.Fill(Inside, 0, Inside))],
        };

    Text Words(string option, Place at) =>
        new(option)
        {
            At = at,
            Direction = TextDirection.RightToLeft,
            Align = Caption.Align,
        };

    /// <summary>The list is wider than its dropdown where the options need that, so that long ones can be told apart.</summary>
    double Wide =>
        Math.Clamp(
            Options.Max(option => Words(option, Place.Centre(0, 0, Widest, RowHeight)).TextWidth) + 2 * Inside + 10,
            Size.X,
            Math.Max(Size.X, Widest)
        );

    /// <summary>An option that still needs a second line gets the room for it.</summary>
    double HeightOf(string option, double wide) =>
        Math.Max(RowHeight, Words(option, Place.Centre(0, 0, wide - 2 * Inside, RowHeight)).TextHeight + 16);

    /// <summary>Near the lower edge the list opens upwards, and near a side it moves away from it.</summary>
    void KeepOnScreen(SceneObject rows, SceneObject screen)
    {
        var lowest = rows.LocalPosition.Y + screen.Size.Y * screen.Pivot.Y - rows.Size.Y;
        if (lowest < 0)
            rows.LocalPosition += (0, rows.Size.Y + Size.Y + 16);
        var farthest = Math.Max(0, (screen.Size.X - rows.Size.X) / 2 - 30);
        rows.LocalPosition = (Math.Clamp(rows.LocalPosition.X, -farthest, farthest), rows.LocalPosition.Y);
    }

    /// <summary>The dropdown gets the focus back, so that Tab goes on from here.</summary>
    public void Close()
    {
        if (!IsOpen)
            return;
        list!.Destroy();
        TakeFocus();
    }
}
