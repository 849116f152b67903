namespace Vantoq.Questions;

/// <summary>
/// A frequency table to fill in: each row has a name, tally marks that two buttons add and take away, and a box for their number.
/// The things to count can stand above it.
/// </summary>
public sealed class FrequencyTablesMgr : Component
{
    const int MostMarks = 15,
        MostThingsInARow = 7;
    const double Width = QuestionLayout.Width,
        RowHeight = 124,
        HeadHeight = 84,
        LongHeading = 60,
        LongName = 90,
        Thing = 116,
        Gap = 12;
    const double NameWidth = 250,
        MarksWidth = 306,
        ButtonsWidth = 2 * Sizes.Touch + Gap,
        BoxWidth = Width - NameWidth - MarksWidth - ButtonsWidth - 4 * Gap;
    const double MarksAt = NameWidth + Gap,
        ButtonsAt = MarksAt + MarksWidth + Gap,
        BoxAt = ButtonsAt + ButtonsWidth + Gap;

    /// <summary>A table gets one of these pairs: the strong colour for its tally marks, the pale one for its headings.</summary>
    static readonly (string Strong, string Pale)[] colours =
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

    readonly List<Picture> marks = [];
    readonly List<SceneObject> buttons = [];
    (string Strong, string Pale) look;

    /// <summary>How many marks each row has.</summary>
    public readonly List<int> count = [];

    /// <summary>The pupil's numbers, and the right ones where they are wrong.</summary>
    public readonly List<InputField> InputField1 = [],
        InputField2 = [];

    /// <summary>Nothing can be changed any more.</summary>
    public bool end;

    public static SceneObject Make() =>
        new("frequencyTable")
        {
            Size = (Width, 0),
            Components = [new FrequencyTablesMgr(), new Column { FitHeight = true, Spacing = (0, 8) }],
        };

    public void Show(FrequencyTableProperties settings)
    {
        look = Chance.One(colours);
        if (settings.Images_name.Count > 0)
            Object.Add(Things(settings.Images_name));
        if (settings.Table_title is { } title && title.Trim() != "")
            Object.Add(Line(HeadHeight, look.Pale, (Text(Terms.Get(title), 46), 0, Width)));
        Object.Add(
            Line(
                HeadHeight,
                look.Pale,
                Heading(settings.title_of_first_column, 0, NameWidth + LongName),
                Heading("signals", MarksAt + LongName, BoxAt - MarksAt - LongName - LongHeading),
                Heading(settings.repeatName == "" ? "repeat" : settings.repeatName, BoxAt - LongHeading, BoxWidth + LongHeading)
            )
        );
        foreach (var label in settings.label.Take(settings.number_of_rows))
            Object.Add(Row(count.Count, Name(label)));
    }

    // ---- its parts

    static SceneObject Things(List<string> names)
    {
        var across = Math.Min(names.Count, MostThingsInARow);
        return new()
        {
            Components =
            [
                new Grid
                {
                    FitHeight = true,
                    Columns = across,
                    Cell = (Thing, Thing),
                    Spacing = (Gap, Gap),
                    Padding = (0, 2 * Gap, 0, 0),
                    From = Side.FirstCell,
                    Align = Align.Centre,
                },
            ],
            Children = [.. names.Select(name => Parts.Illustration(name, Thing))],
        };
    }

    static Picture Line(double height, string background, params (SceneObject Part, double From, double Width)[] parts) =>
        new()
        {
            Size = (Width, height),
            Colour = background,
            Border = Colours.Line,
            BorderWidth = 3,
            Radius = 20,
            TakesClicks = false,
            Children = [.. parts.Select(part => part.Part.Placed(Side.Start(part.From, part.Width, height - 12)))],
        };

    /// <summary>The text of a heading, with a distance from the frame.</summary>
    static (SceneObject Part, double From, double Width) Heading(string term, double from, double width) =>
        (Text(Terms.Get(term), 40), from + 2 * Gap, width - 3 * Gap);

    static Text Text(string text, double letters) => Parts.Label(text, letters, bold: true).With(label => label.LargestSize = letters);

    /// <summary>The name of a row: the text with this key, or else the label itself, such as "10–19".</summary>
    static SceneObject Name(string label) => Text(Terms.TryGet(label) ?? label, 44);

    Picture Row(int row, SceneObject name)
    {
        count.Add(0);
        marks.Add(new Picture("marks") { Colour = "", TakesClicks = false });
        buttons.Add(
            new("buttons")
            {
                Children =
                [
                    Parts.IconButton("minus", () => delete(row)).Placed(Side.Start(0, Sizes.Touch, Sizes.Touch)),
                    Parts.IconButton("plus", () => add(row)).Placed(Side.Start(Sizes.Touch + Gap, Sizes.Touch, Sizes.Touch)),
                ],
            }
        );
        InputField1.Add(AnswerBox.Make("frequency"));
        InputField2.Add(AnswerBox.Make("rightFrequency").Hide());
        return Line(
            RowHeight,
            Colours.Card,
            (name, Gap, NameWidth - Gap),
            (marks[row], MarksAt, MarksWidth),
            (buttons[row], ButtonsAt, ButtonsWidth),
            (InputField2[row], ButtonsAt + ButtonsWidth - BoxWidth, BoxWidth),
            (InputField1[row], BoxAt, BoxWidth)
        );
    }

    // ---- marks

    public void add(int row) => Count(row, count[row] + 1);

    public void delete(int row) => Count(row, count[row] - 1);

    void Count(int row, int marks)
    {
        if (!end)
            Fill(row, marks);
    }

    public void Fill(int row, int number)
    {
        count[row] = Math.Clamp(number, 0, MostMarks);
        marks[row].Drawing = new TallyMarks((count[row], look.Strong));
    }

    /// <summary>Shows which rows are right, and what belongs into the others.</summary>
    public void Mark(FrequencyMarking marking, string[] correct)
    {
        if (end)
            return;
        end = true;
        for (int row = 0; row < count.Count; row++)
        {
            buttons[row].Active = false;
            (int, string) right = (int.Parse(correct[row], NumberText.Culture), VerdictLook.Mark(true));
            marks[row].Drawing = marking.Tallies[row]
                ? new TallyMarks(right)
                : new TallyMarks((count[row], VerdictLook.Mark(false)), right);
            marks[row].Add(VerdictBadge.Make(marking.Tallies[row] ? Verdict.Right : Verdict.Wrong, 46)).At = Side.End(0, 46, 46);
            InputField1[row].Mark(marking.Numbers[row]);
            InputField2[row].Active = marking.Numbers[row] != Verdict.Right;
            InputField2[row].Value = correct[count.Count + row];
            InputField2[row].Mark(Verdict.Right);
        }
    }
}
