/*
 * Shows the units of a grade as a list of cards. CurriculumScreen builds the screen around a
 * UnitsViewer, and UnitItem.Make creates one card of fixed height. It places the icon, then the
 * controls at the end of the row, then the texts, because the name's width depends on which
 * controls are present. The bottom of the card shows a status, a lesson count or the pupil's
 * progress, depending on the unit's state and on whether it has pupils.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

public static class UnitsScene
{
    public static SceneObject Make() => CurriculumScreen.Make(new UnitsViewer(), "Units", "Nounits");
}

static class UnitItem
{
    /// <summary>
    /// A unit's IconNumber is a position in this list, so inserting or reordering names changes the
    /// pictures of existing units. New names belong at the end, but even then numbers beyond the
    /// old length wrap differently.
    /// </summary>
    static readonly string[] icons =
    [
        .. "abacus pizza ruler clock chart set-square scales coin dice".Split(' '),
        .. "puzzle thermometer rocket cake-slice cookie brick grapes chocolate".Split(' '),
    ];
    /// <summary>
    /// Used in turn down the list: the fifth unit, index 4, gets the first pair again. Yellow
    /// stands twice, so two neighbouring units share it.
    /// </summary>
    static readonly (string Background, string TextColour)[] colours =
    [
        ("#F7D9D9", Colours.Red),
        ("#FDEBC3", Colours.Yellow),
        ("#FDEBC3", Colours.Yellow),
        ("#CDEBDD", Colours.Green),
    ];

    /// <summary>
    /// TextPlacement subtracts from this to get the bottom margin, so the row's size must stay
    /// equal to it. The name, at top 66 and 70 high, gets 308 - 66 - 70 = 172 below it.
    /// </summary>
    const double Height = 308;

    /// <summary>Creates the row of a unit, with the pupil's progress in it.</summary>
    /// <param name="index">The unit's position in the list, which determines its colour.</param>
    /// <param name="isNext">Whether the pupil should continue with this unit.</param>
    /// <param name="onDownload">Downloads new drawings for the unit's lessons; null if there are none.</param>
    public static SceneObject Make(UnitRow unit, int index, bool isNext, Action<UnitRow> onOpen, Action? onDownload)
    {
        // Hidden is tested first and so wins if the unit is also coming soon. An empty term means
        // that the unit is open to everyone; staff can open the others too, but still see the
        // status.
        var statusTerm =
            unit.State == PublishState.Hidden ? "HiddenLesson"
            : unit.IsComingSoon ? "soon"
            : "";
        var row = new SpecialButton("Unit" + unit.Id)
        {
            Size = (0, Height),
            DelayNextClick = true,
            Interactable = statusTerm == "" || CurrentUser.IsStaff,
            OnPress = () => onOpen(unit),
        }.WithCardStyle();
        var (background, textColour) = colours[index % colours.Length];
        row.Add(
            new Picture("Icon")
            {
                Placement = LayoutDirection.AtStart(26, 176, 206),
                Colour = background,
                CornerRadius = 40,
                AcceptsClicks = false,
                Children = [CreateIcon(unit, textColour)],
            }
        );
        row.Add(
            Label(Terms.Format("UnitNumber", NumberText.Format(unit.Position)), 38, Colours.Muted, align: LayoutDirection.AlignStart)
                .WithPlacement(TextPlacement(16, 56))
        );
        // Grows with each control placed at the end of the row, so that the next one and the name
        // stay clear of it. It ends at 30 with no control, 140 with the download button, 170 with
        // the play icon and 280 with both.
        double endMargin = 30;
        if (onDownload != null)
        {
            // Add returns the added button, so the name is given to the button and not to the row.
            row.Add(
                IconButton("export", onDownload).WithPlacement(LayoutDirection.AtEnd(endMargin, Sizes.TouchTarget, Sizes.TouchTarget, 66))
            ).Name = "Download";
            endMargin += 110;
        }
        if (isNext)
        {
            row.Add(CurriculumScreen.CreatePlayIcon(isNext: true).WithPlacement(LayoutDirection.AtEnd(endMargin, 116, 116, 80)));
            endMargin += 140;
        }
        row.Add(
            Label(Terms.Get(unit.NameKey), 48, bold: true, align: LayoutDirection.AlignStart)
                .WithPlacement(TextPlacement(66, 70, endMargin))
                .Configure(label => label.MaxFontSize = 48)
        );
        row.Add(
            Label(Terms.Get(unit.DescriptionKey), 38, Colours.Muted, align: LayoutDirection.AlignStart)
                .WithPlacement(TextPlacement(132, 56))
                .Configure(label => label.MaxFontSize = 38)
        );
        // A status replaces the progress. Without pupils there is no progress to show, only the
        // number of lessons.
        if (statusTerm != "")
            row.Add(
                TranslatedText(statusTerm, 36, Colours.Orange, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(TextPlacement(216, 60))
            );
        else if (!unit.HasPupils)
            row.Add(
                Label(
                        CountableText.Format("CountLessons", unit.LessonCount),
                        Sizes.SmallFontSize,
                        Colours.Muted,
                        align: LayoutDirection.AlignStart
                    )
                    .WithPlacement(TextPlacement(236, 54))
            );
        else
            AddProgress(row, unit);
        return row;
    }

    /// <summary>Creates the unit's icon: a picture or, if the texts contain one for the unit, a formula, which suits older pupils better.</summary>
    static SceneObject CreateIcon(UnitRow unit, string colour)
    {
        // The formula is optional: a unit gets one as soon as the texts contain its name key
        // followed by "_f". Otherwise the remainder keeps the icon number within the list, so with
        // 17 icons number 20 shows the one at index 3.
        var key = unit.NameKey + "_f";
        if (!Terms.IsScreenText(key))
            return Illustration(icons[unit.IconNumber % icons.Length]).WithPlacement(Placement.Fill(24, 24, 24, 24));
        return Label(Terms.Get(key), colour: colour, bold: true)
            .WithPlacement(Placement.Fill(12, 12, 12, 12))
            .Configure(formula => (formula.MaxFontSize, formula.Wraps) = (64, false));
    }

    /// <summary>The place for a line of text beside the unit's icon.</summary>
    static Placement TextPlacement(double top, double height, double endMargin = 30) =>
        LayoutDirection.Fill(226, Height - top - height, endMargin, top);

    /// <summary>Adds a progress bar, the number of finished lessons, and the average mark.</summary>
    static void AddProgress(SceneObject row, UnitRow unit)
    {
        // The cast is needed because dividing two integers would drop the fraction: 3 of 4 lessons
        // must give 0.75, not 0.
        row.Add(
            new ProgressBar { Value = (double)unit.FinishedLessonCount / unit.LessonCount, BarColour = Colours.Blue }.WithPlacement(
                TextPlacement(202, 24)
            )
        );
        // This label and the next one occupy the same area and are kept apart only by their
        // alignment, so both texts have to stay short.
        row.Add(CreateCountLabel("LessonsDone", LayoutDirection.AlignStart, Colours.Blue, unit.FinishedLessonCount, unit.LessonCount));
        // Without a mark, the text depends on the reader: teachers read about a pupil, others
        // about themselves.
        row.Add(
            unit.AverageMark is { } average
                ? CreateCountLabel("UnitAverage", LayoutDirection.AlignEnd, Colours.ForMark(average), average)
                : CreateCountLabel(CurrentUser.IsTeacher ? "HasNotPractised" : "notyet", LayoutDirection.AlignEnd, Colours.Muted)
        );
    }

    /// <summary>
    /// The values fill the term's placeholders in the order given; a term without placeholders is
    /// passed none.
    /// </summary>
    static Text CreateCountLabel(string term, Align align, string colour, params IEnumerable<int> values) =>
        Label(
                Terms.Format(term, [.. values.Select(value => NumberText.Format(value))]),
                Sizes.SmallFontSize,
                colour,
                bold: true,
                align: align
            )
            .WithPlacement(TextPlacement(236, 54));
}
