/*
 * Builds one widget that holds both ways of entering a time, and reads, fills and marks it. Make
 * creates the clock with hands, the digit boxes and the period buttons together; ApplySettings
 * then decides which of them are visible and which hands move. The Time property reads and writes
 * only the input chosen there, so ApplySettings has to run before a stored time is set. Mark comes
 * last, because it locks the hands and the period buttons.
 */
namespace Vantoq.Questions;

/// <summary>
/// Lets the pupil set a time: on a clock with hands or in two boxes for digits, with buttons for morning and evening where they matter.
/// </summary>
public sealed class ClockParentHelper : Component
{
    const double Width = 600;

    /// <summary>The clock with hands.</summary>
    ClockMgr mainClock = null!;
    SceneObject digitalClock = null!,
        periodButtons = null!;

    /// <summary>The two boxes of the digital clock.</summary>
    InputField dC_HoursInput = null!,
        dC_MinsInput = null!;
    Toggle amRadioButton = null!,
        pmRadioButton = null!;
    /// <summary>
    /// Chosen in ApplySettings and read by Time and Mark. Until then it is false, which matches
    /// Make, where the digital clock starts inactive.
    /// </summary>
    bool isDigital;

    public static SceneObject Make()
    {
        var timeInput = new ClockParentHelper();
        var face = ClockMgr.Make();
        timeInput.mainClock = face.GetRequired<ClockMgr>();
        // The boxes are 200 wide and centred at -130 and 130, so they end at -30 and 30. This
        // leaves a gap of 60 for the colon, whose label is 50 wide.
        timeInput.dC_HoursInput = MakeDigitBox("hours", -130);
        timeInput.dC_MinsInput = MakeDigitBox("minutes", 130);
        AnswerBox.MoveFocusAtColon(timeInput.dC_HoursInput);
        timeInput.digitalClock = new SceneObject("digital")
        {
            Size = (Width, 170),
            Active = false,
            Children =
            [
                timeInput.dC_HoursInput,
                Widgets.Label(":", 90, bold: true).WithPlacement(Placement.Centre(0, 6, 50, 150)),
                timeInput.dC_MinsInput,
            ],
        };
        var periodGroup = new ToggleGroup();
        timeInput.amRadioButton = Widgets.OptionButton("TimeMorning", periodGroup, "sun");
        timeInput.pmRadioButton = Widgets.OptionButton("TimeEvening", periodGroup, "moon");
        // Evening is preselected, so Time ends in "p" unless morning gets chosen, even while the
        // buttons are hidden.
        timeInput.pmRadioButton.SetWithoutNotifying(true);
        timeInput.periodButtons = new SceneObject("periods")
        {
            Size = (Width, 120),
            Active = false,
            Components = [periodGroup, LayoutDirection.Row(24)],
            Children = [timeInput.amRadioButton, timeInput.pmRadioButton],
        };
        // The height of 0 is only a start: the column fits it to its children.
        return new SceneObject
        {
            Size = (Width, 0),
            Components =
            [
                timeInput,
                new Column
                {
                    FitsHeightToChildren = true,
                    ChildrenFillWidth = false,
                    ChildrenFitContent = false,
                    Spacing = (0, 30),
                },
            ],
            Children = [face, timeInput.digitalClock, timeInput.periodButtons],
        };

        static InputField MakeDigitBox(string name, double x)
        {
            var box = AnswerBox.Make(name, 200, 150).WithPlacement(Placement.Centre(x, 0, 200, 150));
            box.Attach(new FixTextForClockAnswers());
            return box;
        }
    }

    public void ApplySettings(ClockAnswerProperties settings)
    {
        // Both flags are needed: useDigitalClock without the period buttons still gives the clock
        // with hands.
        isDigital = settings is { show_Am_Pm_Indecation: true, useDigitalClock: true };
        (mainClock.Owner.Active, digitalClock.Active, periodButtons.Active) = (!isDigital, isDigital, settings.show_Am_Pm_Indecation);
        mainClock.CanMoveHourHand = settings.showArrows != "1";
        mainClock.CanMoveMinuteHand = settings.showArrows != "0";
        mainClock.multiForMin = settings.movingMultiplayerForMinArrow;
        mainClock.ShowNumbers = settings.showNumbers;
        // Sets the time that the clock already has, only to redraw it: assigning the fields above
        // doesn't change the drawing.
        mainClock.SetTime(mainClock.hourAnswer, mainClock.minAnswer);
    }

    /// <summary>The time as a text: the hour, the minute, and "a" for morning or "p" for evening, such as "8!15!a".</summary>
    public string Time
    {
        get
        {
            var period = amRadioButton.IsOn ? "a" : "p";
            return isDigital
                ? $"{AnswerText.Clean(dC_HoursInput.Value)}!{AnswerText.Clean(dC_MinsInput.Value)}!{period}"
                : $"{NumberText.Format(mainClock.hourAnswer)}!{NumberText.Format(mainClock.minAnswer)}!{period}";
        }
        set
        {
            // With hands, the first two parts must be whole numbers, or parsing throws. With
            // digits, a missing part leaves its box as it was. Without a third part, as in "8!15",
            // evening is selected.
            var parts = value.Split('!');
            if (isDigital)
                foreach (var (box, part) in new[] { dC_HoursInput, dC_MinsInput }.Zip(parts))
                {
                    box.Value = part;
                    box.GetRequired<FixTextForClockAnswers>().fixInputText();
                }
            else
                mainClock.SetTime(int.Parse(parts[0], NumberText.Culture), int.Parse(parts[1], NumberText.Culture));
            (parts.ElementAtOrDefault(2) == "a" ? amRadioButton : pmRadioButton).SetWithoutNotifying(true);
        }
    }

    public void Mark(TimeVerdict verdict)
    {
        static Verdict VerdictOf(bool isRight) => isRight ? Verdict.Right : Verdict.Wrong;
        // Both inputs are marked, whichever is visible. Marking the clock also stops its hands
        // from moving.
        mainClock.Mark(verdict.IsHourRight, verdict.IsMinuteRight);
        dC_HoursInput.Mark(VerdictOf(verdict.IsHourRight));
        dC_MinsInput.Mark(VerdictOf(verdict.IsMinuteRight));
        amRadioButton.Interactable = pmRadioButton.Interactable = false;
        (amRadioButton.IsOn ? amRadioButton : pmRadioButton).Add(VerdictBadge.Make(VerdictOf(verdict.IsPeriodRight), 60));
        // The hands share one badge, so a right hour with a wrong minute gets a cross here, while
        // the colours still tell the two hands apart.
        if (!isDigital)
            mainClock.Owner.Add(VerdictBadge.Make(VerdictOf(verdict is { IsHourRight: true, IsMinuteRight: true }), 76)).Position = (
                -50,
                -50
            ); // the check mark or cross goes into a corner, which the round clock leaves free
    }
}
