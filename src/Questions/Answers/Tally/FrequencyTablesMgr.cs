namespace Vantoq.Questions;

/// <summary>
/// A frequency table that the pupil fills in. Each row has a name, tally marks with buttons that add and remove them, and a box for the number.
/// Pictures of the things to count can stand above the table.
/// </summary>
public sealed class FrequencyTablesMgr : Component
{
    const int MaxTallies = 15,
        MaxPicturesPerRow = 7;
    const double Width = QuestionLayout.ContentWidth,
        RowHeight = 124,
        HeaderHeight = 84,
        NumberHeadingExtraWidth = 60,
        NameHeadingExtraWidth = 90,
        PictureSize = 116,
        Gap = 12;
    const double NameWidth = 250,
        TalliesWidth = 306,
        ButtonsWidth = 2 * Sizes.TouchTarget + Gap,
        BoxWidth = Width - NameWidth - TalliesWidth - ButtonsWidth - 4 * Gap;
    const double TalliesX = NameWidth + Gap,
        ButtonsX = TalliesX + TalliesWidth + Gap,
        BoxX = ButtonsX + ButtonsWidth + Gap;

    /// <summary>Pairs of colours: strong for the tally marks, pale for the headings. Each table gets a random pair.</summary>
    static readonly (string StrongColour, string PaleColour)[] colours =
    [
        ("#3681AB", "#AED7ED"),
        ("#EE477E", "#FFD4E6"),
        ("#6F8FE0", "#D2DBFF"),
        ("#3E9E72", "#D2FFD8"),
        ("#2E9BD0", "#BAE1F5"),
        ("#A867D6", "#EFD7FF"),
        ("#4C8F86", "#A5CFCD"),
        ("#D98E2B", "#FFF3D4"),
    ];

    readonly List<Picture> tallyPictures = [];
    readonly List<SceneObject> buttons = [];
    (string StrongColour, string PaleColour) tableColours;

    /// <summary>The number of tally marks in each row.</summary>
    public readonly List<int> count = [];

    /// <summary>The boxes in which the pupil types the numbers, and the boxes that show the right numbers if the typed ones are wrong.</summary>
    public readonly List<InputField> InputField1 = [],
        InputField2 = [];

    /// <summary>Whether the table has been marked. The pupil can't change it any more then.</summary>
    public bool end;

    public static SceneObject Make() =>
        new("frequencyTable")
        {
            Size = (Width, 0),
            Components = [new FrequencyTablesMgr(), new Column { FitsHeightToChildren = true, Spacing = (0, 8) }],
        };

    public void Show(FrequencyTableProperties settings)
    {
        tableColours = RandomSource.Pick(colours);
        if (settings.Images_name.Count > 0)
            Owner.Add(MakePictures(settings.Images_name));
        if (settings.Table_title is { } title && title.Trim() != "")
            Owner.Add(MakeRow(HeaderHeight, tableColours.PaleColour, (MakeText(Terms.Get(title), 46), 0, Width)));
        Owner.Add(
            MakeRow(
                HeaderHeight,
                tableColours.PaleColour,
                MakeHeading(settings.title_of_first_column, 0, NameWidth + NameHeadingExtraWidth),
                MakeHeading("signals", TalliesX + NameHeadingExtraWidth, BoxX - TalliesX - NameHeadingExtraWidth - NumberHeadingExtraWidth),
                MakeHeading(
                    settings.repeatName == "" ? "repeat" : settings.repeatName,
                    BoxX - NumberHeadingExtraWidth,
                    BoxWidth + NumberHeadingExtraWidth
                )
            )
        );
        foreach (var label in settings.label.Take(settings.number_of_rows))
            Owner.Add(MakeCountingRow(count.Count, MakeRowName(label)));
    }

    // ---- building the table

    static SceneObject MakePictures(List<string> names)
    {
        var columns = Math.Min(names.Count, MaxPicturesPerRow);
        return new()
        {
            Components =
            [
                new Grid
                {
                    FitsHeightToChildren = true,
                    Columns = columns,
                    CellSize = (PictureSize, PictureSize),
                    Spacing = (Gap, Gap),
                    Padding = (0, 2 * Gap, 0, 0),
                    FirstCorner = LayoutDirection.FirstCellCorner,
                    Align = Align.Centre,
                },
            ],
            Children = [.. names.Select(name => Widgets.Illustration(name, PictureSize))],
        };
    }

    static Picture MakeRow(double height, string backgroundColour, params (SceneObject Content, double X, double Width)[] parts) =>
        new()
        {
            Size = (Width, height),
            Colour = backgroundColour,
            BorderColour = Colours.Outline,
            BorderWidth = 3,
            CornerRadius = 20,
            AcceptsClicks = false,
            Children = [.. parts.Select(part => part.Content.WithPlacement(LayoutDirection.AtStart(part.X, part.Width, height - 12)))],
        };

    /// <summary>Makes a heading, and leaves space between its text and the frame.</summary>
    static (SceneObject Content, double X, double Width) MakeHeading(string term, double x, double width) =>
        (MakeText(Terms.Get(term), 40), x + 2 * Gap, width - 3 * Gap);

    static Text MakeText(string text, double fontSize) =>
        Widgets.Label(text, fontSize, bold: true).Configure(label => label.MaxFontSize = fontSize);

    /// <summary>
    /// Makes the name of a row. The label is the key of a text; if there is no such text, the label itself is shown, such as "10–19".
    /// </summary>
    static SceneObject MakeRowName(string label) => MakeText(Terms.TryGet(label) ?? label, 44);

    Picture MakeCountingRow(int row, SceneObject name)
    {
        count.Add(0);
        tallyPictures.Add(new Picture("marks") { Colour = "", AcceptsClicks = false });
        buttons.Add(
            new("buttons")
            {
                Children =
                [
                    Widgets
                        .IconButton("minus", () => delete(row))
                        .WithPlacement(LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget)),
                    Widgets
                        .IconButton("plus", () => add(row))
                        .WithPlacement(LayoutDirection.AtStart(Sizes.TouchTarget + Gap, Sizes.TouchTarget, Sizes.TouchTarget)),
                ],
            }
        );
        InputField1.Add(AnswerBox.Make("frequency"));
        InputField2.Add(AnswerBox.Make("rightFrequency").Hide());
        return MakeRow(
            RowHeight,
            Colours.CardBackground,
            (name, Gap, NameWidth - Gap),
            (tallyPictures[row], TalliesX, TalliesWidth),
            (buttons[row], ButtonsX, ButtonsWidth),
            (InputField2[row], ButtonsX + ButtonsWidth - BoxWidth, BoxWidth),
            (InputField1[row], BoxX, BoxWidth)
        );
    }

    // ---- tally marks

    /// <summary>Adds a tally mark to a row.</summary>
    public void add(int row) => ChangeCount(row, count[row] + 1);

    /// <summary>Removes a tally mark from a row.</summary>
    public void delete(int row) => ChangeCount(row, count[row] - 1);

    void ChangeCount(int row, int newCount)
    {
        if (!end)
            SetCount(row, newCount);
    }

    public void SetCount(int row, int newCount)
    {
        count[row] = Math.Clamp(newCount, 0, MaxTallies);
        tallyPictures[row].Drawing = new TallyMarks((count[row], tableColours.StrongColour));
    }

    /// <summary>Shows which rows are right. In wrong rows, it also shows the right tally marks and numbers.</summary>
    public void Mark(FrequencyMarking marking, string[] correctParts)
    {
        if (end)
            return;
        end = true;
        for (int row = 0; row < count.Count; row++)
        {
            buttons[row].Active = false;
            (int, string) correctTallies = (int.Parse(correctParts[row], NumberText.Culture), VerdictColours.AccentFor(true));
            tallyPictures[row].Drawing = marking.AreTalliesRight[row]
                ? new TallyMarks(correctTallies)
                : new TallyMarks((count[row], VerdictColours.AccentFor(false)), correctTallies);
            tallyPictures[row].Add(VerdictBadge.Make(marking.AreTalliesRight[row] ? Verdict.Right : Verdict.Wrong, 46)).Placement =
                LayoutDirection.AtEnd(0, 46, 46);
            InputField1[row].Mark(marking.NumberVerdicts[row]);
            InputField2[row].Active = marking.NumberVerdicts[row] != Verdict.Right;
            InputField2[row].Value = correctParts[count.Count + row];
            InputField2[row].Mark(Verdict.Right);
        }
    }
}
