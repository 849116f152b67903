using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>One line of a board: a place, who stands there, and what has been earned. Without points there is no place.</summary>
public sealed record BoardLine(int Place, string Name, string Detail, string Illustration, string Value)
{
    public string Name { get; } = Name == NoName.ForReader ? Terms.Get("AnotherPupil") : Name;

    /// <summary>The pupil who looks at the board, or its class.</summary>
    public bool IsOwn { get; init; }

    /// <summary>A drawing in colour between the name and the value.</summary>
    public (string Icon, string Colour) Sign { get; init; }
    public Action? Open { get; init; }

    /// <summary>Shows the certificate that has been earned.</summary>
    public Action? Award { get; init; }

    /// <summary>Whether this is no entry but a divider, which says what begins below it.</summary>
    public bool IsLimit { get; init; }

    public static BoardLine Limit(string term, string icon, string colour) =>
        new(0, Terms.Get(term), "", "", "") { IsLimit = true, Sign = (icon, colour) };
}

/// <summary>A board of any length. The user's own line stays in sight: below the others while it is scrolled out of view.</summary>
public sealed class Board : SceneObject
{
    readonly VirtualList<BoardLine> lines;
    readonly BoardRow ownRow;
    readonly SceneObject nothing;
    readonly Text whyNothing;
    double ownWidth;

    public Board(string emptyTerm, string emptyIllustration = "trophy")
        : base("Board")
    {
        lines = Add(
            new VirtualList<BoardLine>("Lines")
            {
                Template = () => new BoardRow(),
                Bind = (row, line, _) => ((BoardRow)row).Show(line),
                HeightOf = line => BoardRow.HighOf(line, lines!.Size.X),
                Spacing = 12,
                Colour = "",
                RightToLeft = Language.IsArabic,
                ScrollBarInset = -26,
            }
        );
        ownRow = Add(new BoardRow { Name = "Own", Active = false });
        nothing = Add(
            new SceneObject("Nothing")
            {
                At = Place.Centre(0, 0, 800, 0),
                Active = false,
                Components = [new IgnoresLayout(), new Column { FitHeight = true, Spacing = (0, Sizes.Gap) }],
                Children =
                [
                    new SceneObject { Size = (0, 200), Children = [Illustration(emptyIllustration, 190)] },
                    whyNothing = Words(emptyTerm, colour: Colours.Faint),
                ],
            }
        );
        Attach(new FillColumn(lines) { Spacing = (0, 16) });
        Attach(new Watch());
    }

    /// <summary>The key of the text on an empty board.</summary>
    public string EmptyTerm
    {
        set => whyNothing.Need<Localised>().Term = value;
    }

    /// <summary>The user's own line, also when it isn't among the others.</summary>
    public BoardLine? Own { get; private set; }
    public IReadOnlyList<BoardLine> Lines => lines.Items;

    /// <summary>The value in the user's own line, wherever that is in sight.</summary>
    public Text OwnValue => (lines.Rows.FirstOrDefault(row => row.Item.IsOwn && !ownRow.Active).Object as BoardRow ?? ownRow).Value;

    public void Show(IEnumerable<BoardLine> all, BoardLine? own = null)
    {
        lines.Replace(all);
        lines.VerticalPosition = 1;
        nothing.Active = lines.Items.Count == 0;
        Own = own ?? lines.Items.FirstOrDefault(line => line.IsOwn);
        ownWidth = -1;
        KeepOwnInSight();
    }

    /// <summary>Fits the own line to the board's width, as long names need more lines on a narrow one. On a tab that isn't open the board has no width yet.</summary>
    void FitOwn()
    {
        if (Own == null || ownWidth == lines.Size.X)
            return;
        ownWidth = lines.Size.X;
        ownRow.Height = BoardRow.HighOf(Own, ownWidth);
        ownRow.Show(Own);
    }

    void KeepOwnInSight()
    {
        FitOwn();
        var row = lines.Rows.FirstOrDefault(row => row.Item.IsOwn).Object;
        ownRow.Active = Own != null && (row == null || !lines.Covers(row.ToScreen(row.Size * ((Vec)(.5, .5) - row.Pivot))));
    }

    sealed class Watch : Component
    {
        protected override void Frame() => ((Board)Object).KeepOwnInSight();
    }
}

/// <summary>A row of a <see cref="Board"/>, filled again and again with other lines.</summary>
sealed class BoardRow : Button
{
    const double High = 136,
        LimitHigh = 68,
        BelowName = 52;
    const double Edge = 16,
        Medal = 72,
        Face = 94,
        Start = Edge * 3 + Medal + Face;

    /// <param name="width">Of the row.</param>
    public static double HighOf(BoardLine line, double width) =>
        line.IsLimit
            ? LimitHigh
            : High + NameWrapping.Growth(line.Name, (width - Start - EndOf(line), High - (line.Detail == "" ? 8 : BelowName)));

    static double EndOf(BoardLine line) => AwardEnd(line) + 140 + (line.Sign.Icon is { Length: > 0 } ? 60 : 0);

    static double AwardEnd(BoardLine line) => Edge + (line.Award == null ? 0 : Sizes.Touch + 10);

    readonly Picture medal,
        illustration,
        sign;
    readonly Text name,
        detail;
    readonly SpecialButton award;
    readonly SceneObject limit;
    BoardLine? line;

    public Text Value { get; }

    public BoardRow()
        : base("Line")
    {
        Size = (0, High);
        Border = Colours.CardEdge;
        BorderWidth = 3;
        Radius = 28;
        FadesWhenOff = false;
        medal = Add(Medals.Make(0, Medal).Placed(Side.Start(Edge, Medal, Medal)));
        Add(
            new Picture("Face")
            {
                At = Side.Start(Edge * 2 + Medal, Face, Face),
                Colour = Colours.PaleBlue,
                Radius = Face / 2,
                TakesClicks = false,
                Children = [illustration = Illustration("").Placed(Place.Fill(15, 15, 15, 15))],
            }
        );
        name = Add(Label("", 42, bold: true, align: Side.AtStart).With(text => text.LargestSize = 42));
        detail = Add(Label("", Sizes.SmallText, Colours.Faint, align: Side.AtStart).With(text => text.LargestSize = Sizes.SmallText));
        sign = Add(Icon("", size: 52));
        Value = Add(Label("", 46, Colours.Blue, bold: true).With(text => (text.Name, text.LargestSize) = ("value", 46)));
        award = Add(IconButton("award", () => line!.Award!(), "#FFFFFF", Colours.Orange).With(button => button.Name = "Certificate"));
        limit = Add(new SceneObject("Limit") { At = Place.Fill() });
        Pressed.Add(() => line!.Open?.Invoke());
    }

    public void Show(BoardLine line)
    {
        this.line = line;
        foreach (var child in Children)
            child.Active = child == limit == line.IsLimit;
        Interactable = line.Open != null;
        (Colour, Border) = line switch
        {
            { IsLimit: true } => ("", ""),
            { IsOwn: true } => (Colours.PaleBlue, Colours.Blue),
            _ => (Colours.Card, Colours.CardEdge),
        };
        if (line.IsLimit)
            ShowLimit();
        else
            ShowLine(line);
    }

    void ShowLine(BoardLine line)
    {
        Medals.Show(medal, line.Place);
        illustration.Source = "things/" + line.Illustration;
        double end = EndOf(line),
            valueEnd = AwardEnd(line);
        award.Active = line.Award != null;
        if (award.Active)
            award.At = Side.End(Edge, Sizes.Touch, Sizes.Touch);
        (Value.Value, Value.At) = (line.Value, Side.End(valueEnd, 130, High));
        sign.Active = line.Sign.Icon is { Length: > 0 };
        if (sign.Active)
            (sign.Source, sign.Colour, sign.At) = ("icons/" + line.Sign.Icon, line.Sign.Colour, Side.End(valueEnd + 140, 48, 48));
        name.LargestSize = Height > High ? NameWrapping.LetterSize : 42;
        (name.Value, name.At) = (line.Name, Side.Fill(Start, line.Detail == "" ? 0 : BelowName, end, line.Detail == "" ? 0 : 8));
        (detail.Value, detail.At) = (line.Detail, Side.Fill(Start, 10, end, Height - 64));
    }

    /// <summary>Shows a divider: an icon and words between two lines of their colour.</summary>
    void ShowLimit()
    {
        const double icon = 40,
            gap = 14;
        limit.DestroyChildren();
        var (colour, start) = (line!.Sign.Colour, Language.IsArabic ? 1 : -1);
        var words = Label(line.Name, 38, bold: true)
            .Placed(Place.Centre(-start * (icon + gap) / 2, 0, 460, LimitHigh - 8))
            .With(text => text.LargestSize = 38);
        limit.Add(
            new Picture
            {
                At = Place.Fill(0, LimitHigh / 2 - 2, 0, LimitHigh / 2 - 2),
                Colour = colour,
                TakesClicks = false,
            }
        );
        limit.Add(
            new Picture
            {
                At = Place.Centre(0, 0, words.TextWidth + icon + gap * 5, LimitHigh - 8),
                Colour = Colours.Background,
                TakesClicks = false,
                Children = [words, Icon(line.Sign.Icon, colour).Placed(Place.Centre(start * (words.TextWidth + gap) / 2, 0, icon, icon))],
            }
        );
    }
}
