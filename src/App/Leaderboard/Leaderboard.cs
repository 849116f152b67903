using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>An entry of a leaderboard: the place, the name, and what was earned. Place 0 is shown as "–", for entries without points.</summary>
public sealed record LeaderboardEntry(int Place, string Name, string Detail, string Illustration, string Points)
{
    public string Name { get; } = Name == HiddenName.Placeholder ? Terms.Get("AnotherPupil") : Name;

    /// <summary>Whether the entry is the user's own, or that of the user's class.</summary>
    public bool IsOwn { get; init; }

    /// <summary>A coloured icon between the name and the value, such as the one for pupils who rise to the next level.</summary>
    public (string Icon, string Colour) Marker { get; init; }
    public Action? OnOpen { get; init; }

    /// <summary>Shows the certificate for this place. Null: the place has no certificate.</summary>
    public Action? OnShowCertificate { get; init; }

    /// <summary>Whether this is a divider with a text about the entries below, and no entry itself.</summary>
    public bool IsDivider { get; init; }

    public static LeaderboardEntry CreateDivider(string term, string icon, string colour) =>
        new(0, Terms.Get(term), "", "", "") { IsDivider = true, Marker = (icon, colour) };
}

/// <summary>A leaderboard that scrolls. While the user's own entry is out of view, a copy of it stands below the list.</summary>
public sealed class Leaderboard : SceneObject
{
    readonly VirtualList<LeaderboardEntry> list;
    readonly LeaderboardRow ownRow;
    readonly SceneObject emptyMessage;
    readonly Text emptyText;
    double fittedOwnRowWidth;

    public Leaderboard(string emptyTerm, string emptyIllustration = "trophy")
        : base("Board")
    {
        list = Add(
            new VirtualList<LeaderboardEntry>("Lines")
            {
                CreateRow = () => new LeaderboardRow(),
                FillRow = (row, entry, _) => ((LeaderboardRow)row).Show(entry),
                RowHeightOf = entry => LeaderboardRow.HeightOf(entry, list!.Size.X),
                Spacing = 12,
                Colour = "",
                IsRightToLeft = Language.IsArabic,
                ScrollBarInset = -26,
            }
        );
        ownRow = Add(new LeaderboardRow { Name = "Own", Active = false });
        emptyMessage = Add(
            new SceneObject("Nothing")
            {
                Placement = Placement.Centre(0, 0, 800, 0),
                Active = false,
                Components = [new IgnoresLayout(), new Column { FitsHeightToChildren = true, Spacing = (0, Sizes.Spacing) }],
                Children =
                [
                    new SceneObject { Size = (0, 200), Children = [Illustration(emptyIllustration, 190)] },
                    emptyText = TranslatedText(emptyTerm, colour: Colours.Muted),
                ],
            }
        );
        Attach(new FillColumn(list) { Spacing = (0, 16) });
        Attach(new OwnRowUpdater());
    }

    /// <summary>Sets the key of the text that an empty leaderboard shows.</summary>
    public string EmptyTerm
    {
        set => emptyText.GetRequired<TextLocaliser>().Term = value;
    }

    /// <summary>The user's own entry, even if the list doesn't hold it.</summary>
    public LeaderboardEntry? OwnEntry { get; private set; }
    public IReadOnlyList<LeaderboardEntry> Entries => list.Items;

    /// <summary>The text with the value in the user's own row: the row in the list, or its copy below if that is shown.</summary>
    public Text OwnPointsText =>
        (list.Rows.FirstOrDefault(row => row.Item.IsOwn && !ownRow.Active).Object as LeaderboardRow ?? ownRow).PointsText;

    public void Show(IEnumerable<LeaderboardEntry> entries, LeaderboardEntry? ownEntry = null)
    {
        list.Replace(entries);
        list.VerticalPosition = 1;
        emptyMessage.Active = list.Items.Count == 0;
        OwnEntry = ownEntry ?? list.Items.FirstOrDefault(entry => entry.IsOwn);
        fittedOwnRowWidth = -1;
        UpdateOwnRow();
    }

    /// <summary>Fits the height of the user's own row to the width of the list, because a long name needs more lines in a narrow list.</summary>
    void FitOwnRow()
    {
        if (OwnEntry == null || fittedOwnRowWidth == list.Size.X)
            return;
        fittedOwnRowWidth = list.Size.X;
        ownRow.Height = LeaderboardRow.HeightOf(OwnEntry, fittedOwnRowWidth);
        ownRow.Show(OwnEntry);
    }

    void UpdateOwnRow()
    {
        FitOwnRow();
        var row = list.Rows.FirstOrDefault(row => row.Item.IsOwn).Object;
        ownRow.Active =
            OwnEntry != null && (row == null || !list.ContainsScreenPoint(row.ToScreen(row.Size * ((Vec)(.5, .5) - row.Pivot))));
    }

    sealed class OwnRowUpdater : Component
    {
        protected override void OnFrame() => ((Leaderboard)Owner).UpdateOwnRow();
    }
}

/// <summary>A row of a <see cref="Leaderboard"/>. While the list scrolls, the row is reused for other entries.</summary>
sealed class LeaderboardRow : Button
{
    const double RowHeight = 136,
        DividerHeight = 68,
        DetailHeight = 52;
    const double Margin = 16,
        MedalSize = 72,
        FaceSize = 94,
        TextStartInset = Margin * 3 + MedalSize + FaceSize;

    /// <param name="width">The width of the row.</param>
    public static double HeightOf(LeaderboardEntry entry, double width) =>
        entry.IsDivider
            ? DividerHeight
            : RowHeight
                + NameWrapping.ExtraHeight(
                    entry.Name,
                    (width - TextStartInset - NameEndInsetOf(entry), RowHeight - (entry.Detail == "" ? 8 : DetailHeight))
                );

    static double NameEndInsetOf(LeaderboardEntry entry) => PointsEndInsetOf(entry) + 140 + (entry.Marker.Icon is { Length: > 0 } ? 60 : 0);

    static double PointsEndInsetOf(LeaderboardEntry entry) => Margin + (entry.OnShowCertificate == null ? 0 : Sizes.TouchTarget + 10);

    readonly Picture medal,
        illustration,
        marker;
    readonly Text name,
        detail;
    readonly SpecialButton certificateButton;
    readonly SceneObject divider;
    LeaderboardEntry? entry;

    public Text PointsText { get; }

    public LeaderboardRow()
        : base("Line")
    {
        Size = (0, RowHeight);
        BorderColour = Colours.CardBorder;
        BorderWidth = 3;
        CornerRadius = 28;
        FadesWhenDisabled = false;
        medal = Add(Medals.Create(0, MedalSize).WithPlacement(LayoutDirection.AtStart(Margin, MedalSize, MedalSize)));
        Add(
            new Picture("Face")
            {
                Placement = LayoutDirection.AtStart(Margin * 2 + MedalSize, FaceSize, FaceSize),
                Colour = Colours.PaleBlue,
                CornerRadius = FaceSize / 2,
                AcceptsClicks = false,
                Children = [illustration = Illustration("").WithPlacement(Placement.Fill(15, 15, 15, 15))],
            }
        );
        name = Add(Label("", 42, bold: true, align: LayoutDirection.AlignStart).Configure(text => text.MaxFontSize = 42));
        detail = Add(
            Label("", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                .Configure(text => text.MaxFontSize = Sizes.SmallFontSize)
        );
        marker = Add(Icon("", size: 52));
        PointsText = Add(Label("", 46, Colours.Blue, bold: true).Configure(text => (text.Name, text.MaxFontSize) = ("value", 46)));
        certificateButton = Add(
            IconButton("award", () => entry!.OnShowCertificate!(), "#FFFFFF", Colours.Orange)
                .Configure(button => button.Name = "Certificate")
        );
        divider = Add(new SceneObject("Limit") { Placement = Placement.Fill() });
        Pressed.Add(() => entry!.OnOpen?.Invoke());
    }

    public void Show(LeaderboardEntry entry)
    {
        this.entry = entry;
        foreach (var child in Children)
            // a divider hides all other widgets of the row, and an entry hides the divider
            child.Active = child == divider == entry.IsDivider;
        Interactable = entry.OnOpen != null;
        (Colour, BorderColour) = entry switch
        {
            { IsDivider: true } => ("", ""),
            { IsOwn: true } => (Colours.PaleBlue, Colours.Blue),
            _ => (Colours.CardBackground, Colours.CardBorder),
        };
        if (entry.IsDivider)
            ShowDivider();
        else
            ShowEntry(entry);
    }

    void ShowEntry(LeaderboardEntry entry)
    {
        Medals.Show(medal, entry.Place);
        illustration.ImageName = "things/" + entry.Illustration;
        double nameEndInset = NameEndInsetOf(entry),
            pointsEndInset = PointsEndInsetOf(entry);
        certificateButton.Active = entry.OnShowCertificate != null;
        if (certificateButton.Active)
            certificateButton.Placement = LayoutDirection.AtEnd(Margin, Sizes.TouchTarget, Sizes.TouchTarget);
        (PointsText.Value, PointsText.Placement) = (entry.Points, LayoutDirection.AtEnd(pointsEndInset, 130, RowHeight));
        marker.Active = entry.Marker.Icon is { Length: > 0 };
        if (marker.Active)
            (marker.ImageName, marker.Colour, marker.Placement) = (
                "icons/" + entry.Marker.Icon,
                entry.Marker.Colour,
                LayoutDirection.AtEnd(pointsEndInset + 140, 48, 48)
            );
        name.MaxFontSize = Height > RowHeight ? NameWrapping.FontSize : 42;
        (name.Value, name.Placement) = (
            entry.Name,
            LayoutDirection.Fill(TextStartInset, entry.Detail == "" ? 0 : DetailHeight, nameEndInset, entry.Detail == "" ? 0 : 8)
        );
        (detail.Value, detail.Placement) = (entry.Detail, LayoutDirection.Fill(TextStartInset, 10, nameEndInset, Height - 64));
    }

    /// <summary>Shows a divider: a coloured line with an icon and a text in its middle.</summary>
    void ShowDivider()
    {
        const double iconSize = 40,
            gap = 14;
        divider.DestroyChildren();
        var (colour, startSide) = (entry!.Marker.Colour, Language.IsArabic ? 1 : -1);
        var label = Label(entry.Name, 38, bold: true)
            .WithPlacement(Placement.Centre(-startSide * (iconSize + gap) / 2, 0, 460, DividerHeight - 8))
            .Configure(text => text.MaxFontSize = 38);
        divider.Add(
            new Picture
            {
                Placement = Placement.Fill(0, DividerHeight / 2 - 2, 0, DividerHeight / 2 - 2),
                Colour = colour,
                AcceptsClicks = false,
            }
        );
        divider.Add(
            new Picture
            {
                Placement = Placement.Centre(0, 0, label.TextWidth + iconSize + gap * 5, DividerHeight - 8),
                Colour = Colours.Background,
                AcceptsClicks = false,
                Children =
                [
                    label,
                    Icon(entry.Marker.Icon, colour)
                        .WithPlacement(Placement.Centre(startSide * (label.TextWidth + gap) / 2, 0, iconSize, iconSize)),
                ],
            }
        );
    }
}
