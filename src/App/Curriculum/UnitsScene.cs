using static Vantoq.Common.Parts;

namespace Vantoq.App;

public static class UnitsScene
{
    public static SceneObject Make() => CurriculumScreen.Make(new UnitsViewer(), "Units", "Nounits");
}

static class UnitItem
{
    static readonly string[] icons =
    [
        .. "abacus pizza ruler clock chart set-square scales coin dice".Split(' '),
        .. "puzzle thermometer rocket cake-slice cookie brick grapes chocolate".Split(' '),
    ];
    static readonly (string Background, string Letters)[] colours =
    [
        ("#F7D9D9", Colours.Red),
        ("#FDEBC3", Colours.Yellow),
        ("#FDEBC3", Colours.Yellow),
        ("#CDEBDD", Colours.Green),
    ];

    const double High = 308;

    /// <param name="place">The unit's place among those that are shown, which decides its colour.</param>
    /// <param name="isNext">Whether this is where the pupil goes on.</param>
    /// <param name="download">Downloads newer drawings of the unit's lessons; null if there are none.</param>
    public static SceneObject Make(UnitRow unit, int place, bool isNext, Action<UnitRow> open, Action? download)
    {
        var banner =
            unit.State == PublishState.Hidden ? "HiddenLesson"
            : unit.IsComing ? "soon"
            : "";
        var row = new SpecialButton("Unit" + unit.Id)
        {
            Size = (0, High),
            DelayNextClick = true,
            Interactable = banner == "" || SignedIn.IsStaff,
            OnPress = () => open(unit),
        }.AsCard();
        var (background, letters) = colours[place % colours.Length];
        row.Add(
            new Picture("Icon")
            {
                At = Side.Start(26, 176, 206),
                Colour = background,
                Radius = 40,
                TakesClicks = false,
                Children = [Sign(unit, letters)],
            }
        );
        row.Add(Label(Terms.Filled("UnitNumber", NumberText.Of(unit.Place)), 38, Colours.Faint, align: Side.AtStart).Placed(Line(16, 56)));
        double end = 30;
        if (download != null)
        {
            row.Add(IconButton("export", download).Placed(Side.End(end, Sizes.Touch, Sizes.Touch, 66))).Name = "Download";
            end += 110;
        }
        if (isNext)
        {
            row.Add(CurriculumScreen.PlaySign(isNext: true).Placed(Side.End(end, 116, 116, 80)));
            end += 140;
        }
        row.Add(
            Label(Terms.Get(unit.NameKey), 48, bold: true, align: Side.AtStart).Placed(Line(66, 70, end)).With(t => t.LargestSize = 48)
        );
        row.Add(
            Label(Terms.Get(unit.DescriptionKey), 38, Colours.Faint, align: Side.AtStart)
                .Placed(Line(132, 56))
                .With(t => t.LargestSize = 38)
        );
        if (banner != "")
            row.Add(Words(banner, 36, Colours.Orange, bold: true, align: Side.AtStart).Placed(Line(216, 60)));
        else if (!unit.HasPupils)
            row.Add(
                Label(CountableText.Of("CountLessons", unit.Lessons), Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                    .Placed(Line(236, 54))
            );
        else
            AddProgress(row, unit);
        return row;
    }

    /// <summary>A picture, or a formula as large as its length allows: older pupils would take the pictures for toys.</summary>
    static SceneObject Sign(UnitRow unit, string colour)
    {
        var key = unit.NameKey + "_f";
        if (!Terms.IsOfScreens(key))
            return Illustration(icons[unit.Icon % icons.Length]).Placed(Place.Fill(24, 24, 24, 24));
        return Label(Terms.Get(key), colour: colour, bold: true)
            .Placed(Place.Fill(12, 12, 12, 12))
            .With(formula => (formula.LargestSize, formula.Wraps) = (64, false));
    }

    /// <summary>A line of the row, beside its picture.</summary>
    static Place Line(double below, double height, double end = 30) => Side.Fill(226, High - below - height, end, below);

    /// <summary>How many lessons are done, and the mark of these.</summary>
    static void AddProgress(SceneObject row, UnitRow unit)
    {
        row.Add(new ProgressBar { Value = (double)unit.Done / unit.Lessons, BarColour = Colours.Blue }.Placed(Line(202, 24)));
        row.Add(Count("LessonsDone", Side.AtStart, Colours.Blue, unit.Done, unit.Lessons));
        row.Add(
            unit.Average is { } average
                ? Count("UnitAverage", Side.AtEnd, Colours.OfMark(average), average)
                : Count(SignedIn.IsTeacher ? "HasNotPractised" : "notyet", Side.AtEnd, Colours.Faint)
        );
    }

    static Text Count(string term, Align align, string colour, params IEnumerable<int> values) =>
        Label(Terms.Filled(term, [.. values.Select(value => NumberText.Of(value))]), Sizes.SmallText, colour, bold: true, align: align)
            .Placed(Line(236, 54));
}
