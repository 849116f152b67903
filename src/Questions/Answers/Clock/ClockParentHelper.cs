namespace Vantoq.Questions;

/// <summary>What a time is set with: a clock with hands or two boxes for digits, and the choice between morning and evening where it matters.</summary>
public sealed class ClockParentHelper : Component
{
    const double Width = 600;

    ClockMgr mainClock = null!;
    SceneObject digitalClock = null!,
        periods = null!;
    InputField dC_HoursInput = null!,
        dC_MinsInput = null!;
    Toggle amRadioButton = null!,
        pmRadioButton = null!;
    bool isDigital;

    public static SceneObject Make()
    {
        var clock = new ClockParentHelper();
        var face = ClockMgr.Make();
        clock.mainClock = face.Need<ClockMgr>();
        clock.dC_HoursInput = TwoDigits("hours", -130);
        clock.dC_MinsInput = TwoDigits("minutes", 130);
        AnswerBox.GoOnAtColon(clock.dC_HoursInput);
        clock.digitalClock = new SceneObject("digital")
        {
            Size = (Width, 170),
            Active = false,
            Children = [clock.dC_HoursInput, Parts.Label(":", 90, bold: true).Placed(Place.Centre(0, 6, 50, 150)), clock.dC_MinsInput],
        };
        var choice = new ToggleGroup();
        clock.amRadioButton = Parts.Option("TimeMorning", choice, "sun");
        clock.pmRadioButton = Parts.Option("TimeEvening", choice, "moon");
        clock.pmRadioButton.SetQuietly(true);
        clock.periods = new SceneObject("periods")
        {
            Size = (Width, 120),
            Active = false,
            Components = [choice, Side.Row(24)],
            Children = [clock.amRadioButton, clock.pmRadioButton],
        };
        return new SceneObject
        {
            Size = (Width, 0),
            Components =
            [
                clock,
                new Column
                {
                    FitHeight = true,
                    ChildWidth = false,
                    ChildHeight = false,
                    Spacing = (0, 30),
                },
            ],
            Children = [face, clock.digitalClock, clock.periods],
        };

        static InputField TwoDigits(string name, double place)
        {
            var box = AnswerBox.Make(name, 200, 150).Placed(Place.Centre(place, 0, 200, 150));
            box.Attach(new FixTextForClockAnswers());
            return box;
        }
    }

    public void Prepare(ClockAnswerProperties settings)
    {
        isDigital = settings is { show_Am_Pm_Indecation: true, useDigitalClock: true };
        (mainClock.Object.Active, digitalClock.Active, periods.Active) = (!isDigital, isDigital, settings.show_Am_Pm_Indecation);
        mainClock.HourMoves = settings.showArrows != "1";
        mainClock.MinuteMoves = settings.showArrows != "0";
        mainClock.multiForMin = settings.movingMultiplayerForMinArrow;
        mainClock.ShowNumbers = settings.showNumbers;
        mainClock.SetTime(mainClock.hourAnswer, mainClock.minAnswer);
    }

    /// <summary>Hour, minute, and "a" or "p".</summary>
    public string Time
    {
        get
        {
            var half = amRadioButton.On ? "a" : "p";
            return isDigital
                ? $"{AnswerText.Clean(dC_HoursInput.Value)}!{AnswerText.Clean(dC_MinsInput.Value)}!{half}"
                : $"{NumberText.Of(mainClock.hourAnswer)}!{NumberText.Of(mainClock.minAnswer)}!{half}";
        }
        set
        {
            var parts = value.Split('!');
            if (isDigital)
                foreach (var (box, part) in new[] { dC_HoursInput, dC_MinsInput }.Zip(parts))
                {
                    box.Value = part;
                    box.Need<FixTextForClockAnswers>().fixInputText();
                }
            else
                mainClock.SetTime(int.Parse(parts[0], NumberText.Culture), int.Parse(parts[1], NumberText.Culture));
            (parts.ElementAtOrDefault(2) == "a" ? amRadioButton : pmRadioButton).SetQuietly(true);
        }
    }

    public void Mark(TimeVerdict verdict)
    {
        static Verdict Of(bool right) => right ? Verdict.Right : Verdict.Wrong;
        mainClock.Mark(verdict.Hour, verdict.Minute);
        dC_HoursInput.Mark(Of(verdict.Hour));
        dC_MinsInput.Mark(Of(verdict.Minute));
        amRadioButton.Interactable = pmRadioButton.Interactable = false;
        (amRadioButton.On ? amRadioButton : pmRadioButton).Add(VerdictBadge.Make(Of(verdict.Period), 60));
        if (!isDigital)
            mainClock.Object.Add(VerdictBadge.Make(Of(verdict is { Hour: true, Minute: true }), 76)).Position = (-50, -50); // beside the round face
    }
}
