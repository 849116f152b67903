using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The pages around an exam's questions.</summary>
static class ExamPages
{
    /// <summary>
    /// What the pupil should know before the exam begins. The pupil's name is there, too: at a shared computer somebody else may still be signed in.
    /// </summary>
    /// <param name="closes">When the exam itself ends: whoever begins late has less time.</param>
    public static Picture Info(ExamInfo info, DateTime? closes, Action start, Action leave)
    {
        Picture panel = null!;
        var left = closes is { } end ? (int)Math.Ceiling((end - Clock.Now).TotalMinutes) : info.ExamTime;
        var isLate = left < info.ExamTime;
        return panel = PopupPanel(
            info.ExamTitle.AsWritten(),
            Illustration("pencil", 170),
            [
                .. SignedIn.Pupil.Name == "" ? [] : new[] { Label(SignedIn.Pupil.Name) },
                .. info.Description == "" ? [] : new[] { Label(info.Description) },
                Beside(
                    StatTile("ExamTime", NumberText.Of(Math.Clamp(left, 1, info.ExamTime)), isLate ? Colours.Red : Colours.Blue),
                    StatTile("ExamQuestionCount", NumberText.Of(info.QusCount)),
                    StatTile("ExamAttempts", NumberText.Of(info.AllowedAttemptsCount))
                ),
                .. isLate
                    ? [Label(Terms.Filled("ExamClosesAt", ServerClock.Time(closes)), colour: Colours.Red)]
                    : Array.Empty<SceneObject>(),
                Fact("ExamMarks", info.MarkNatureTerm),
                Fact("ExamPassMark", $"{NumberText.Of(info.PassingGread)}%"),
                .. WhatCounts(info),
                MainButton("ExamStart", () => Close(panel, start)),
                SecondButton("ExamNotNow", () => Close(panel, leave)).AsCancel(),
            ]
        );
    }

    /// <summary>Says which of several attempts counts, as the list of exams may show another mark than that of the last one.</summary>
    static IEnumerable<SceneObject> WhatCounts(ExamInfo info) =>
        info.AllowedAttemptsCount > 1 ? [Fact("ExamCounts", info.GradeCalculationTerm)] : [];

    /// <summary>All questions, with what has become of them; a press leads to one.</summary>
    public static Picture Questions(ExamRun run, string filter, Action<int> open, Action summary, Action back)
    {
        Picture sheet = null!;
        var slots = run.Slots;
        var places = slots.Index().ToDictionary(pair => pair.Item, pair => pair.Index + 1);
        string flagged = Localised.Words("ExamFlagged"),
            unanswered = Localised.Words("ExamNotAnswered");
        var list = new Listing<ExamSlot>(
            new()
            {
                Term = "ExamQuestions",
                LinesOfSentence = 1,
                KeepsOrder = true,
                SettingsKey = QuestionList,
                Row = slot =>
                    new(
                        $"{NumberText.Of(places[slot])}. {slot.Line}",
                        "",
                        State: StateOf(slot),
                        StateColour: slot.IsFlagged ? Colours.Orange
                            : slot.Kept.IsComplete ? Colours.Green
                            : Colours.Faint
                    ),
                Filters =
                [
                    new("ExamAllQuestions", slot => StatesOf(slot).Select(Localised.Words).Append(StateOf(slot)))
                    {
                        Always = [flagged, unanswered, Side.Joined(flagged, unanswered)],
                    },
                ],
                Open = slot => Close(sheet, () => open(places[slot])),
            }
        );
        list.Show(slots);
        if (filter != "")
            list.Find<Dropdown>()!.Index = Array.IndexOf(["ExamAllQuestions", "ExamFlagged", "ExamNotAnswered"], filter);
        return sheet = Sheet(
            "ExamQuestions",
            () => Close(sheet, back),
            list,
            RunningClock(run),
            MainButton("ExamToSummary", () => Close(sheet, summary))
        );
    }

    const string QuestionList = "Questions of an exam";

    /// <summary>Shows all questions again when another exam begins.</summary>
    public static void ForgetFilter() => ListSettings.Kept.Remove(ListSettings.NameOf(QuestionList));

    /// <summary>The time that is left, on pages that cover the exam's own clock.</summary>
    static Text RunningClock(ExamRun run) =>
        Label(run.Time, colour: Colours.Faint).With(clock => clock.Attach(new Ticking(() => clock.Value = run.Time)));

    /// <summary>A message with the time that is left, which goes on counting until somebody has read it.</summary>
    public static Picture Time(string term, Func<string> time, Action back)
    {
        Picture panel = null!;
        string Told() => Terms.Filled(term, time());
        return panel = PopupPanel(
            "ExamClock",
            Illustration("alarm-clock", 180),
            Label(Told()).With(text => text.Attach(new Ticking(() => text.Value = Told()))),
            MainButton("Ok", Leave).AsCancel()
        );

        void Leave()
        {
            Close(panel);
            back();
        }
    }

    static IEnumerable<string> StatesOf(ExamSlot slot)
    {
        if (slot.IsFlagged)
            yield return "ExamFlagged";
        if (!slot.Kept.IsComplete)
            yield return "ExamNotAnswered";
    }

    static string StateOf(ExamSlot slot)
    {
        var answered = Localised.Words(slot.Kept.IsComplete ? "ExamAnswered" : "ExamNotAnswered");
        return slot.IsFlagged ? Side.Joined(Localised.Words("ExamFlagged"), answered) : answered;
    }

    /// <summary>How much is done, before everything is handed in. While questions are open and there is time, the main button leads back to them.</summary>
    public static Picture Summary(ExamRun run, Action<string> show, Action handIn, Action back)
    {
        Picture panel = null!;
        int answered = run.Slots.Count(slot => slot.Kept.IsComplete),
            open = run.Count - answered,
            flagged = run.Slots.Count(slot => slot.IsFlagged);
        SceneObject Count(string term, int count, string filter) =>
            ListRow(
                Terms.Filled(term, NumberText.Of(count)),
                press: count > 0 && filter != "" ? () => Close(panel, () => show(filter)) : null
            );
        return panel = PopupPanel(
            "ExamSummary",
            Illustration("pencil", 170),
            [
                Count("NumQusTxt", run.Count, "ExamAllQuestions"),
                Count("AnswerdQusTxt", answered, ""),
                Count("NotAnswerdQusTxt", open, "ExamNotAnswered")
                    .With(row => row.Find<Text>()!.Colour = Colours.Ink(open > 0 ? Colours.Orange : Colours.Text)),
                Count("FlagedQusTxt", flagged, "ExamFlagged"),
                .. Ways(AskWhetherSure),
            ]
        );

        void AskWhetherSure() =>
            Popup.Show(panel = PopupPanel("ExamHandInSure", Illustration("envelope", 170), [Words("ExamHandInText"), .. Ways(handIn)]));

        SpecialButton[] Ways(Action on) =>
            open > 0 && run.Left > TimeSpan.Zero
                ? [MainButton("ExamGoOn", () => Close(panel, back)).AsCancel(), SecondButton("ExamHandIn", () => Close(panel, on))]
                : [MainButton("ExamHandIn", () => Close(panel, on)), SecondButton("ExamGoOn", () => Close(panel, back)).AsCancel()];
    }

    /// <summary>Shown while the answers are on their way to the server. There is nothing to press.</summary>
    /// <param name="state">Says how the sending goes.</param>
    public static Picture OnItsWay(ExamRun run, Text state)
    {
        var isOver = run.Left <= TimeSpan.Zero;
        return PopupPanel(
            isOver ? WhyOver(run) : "ExamNotHandedIn",
            Illustration(isOver ? "alarm-clock" : "envelope", 170),
            [.. Counts(run), state]
        );
    }

    static string WhyOver(ExamRun run) => run.IsEndedEarly ? "ExamEndedEarly" : "ExamEndTime";

    static IEnumerable<SceneObject> Counts(ExamRun run)
    {
        var answered = run.Slots.Count(slot => slot.Kept.IsComplete);
        return
        [
            ListRow(Terms.Filled("AnswerdQusTxt", NumberText.Of(answered))),
            ListRow(Terms.Filled("NotAnswerdQusTxt", NumberText.Of(run.Count - answered))),
        ];
    }

    /// <summary>
    /// The page after handing in. It shows the mark in a trial, or where results are shown at once. Answers that don't count get none: otherwise somebody
    /// could send others to find out what is right.
    /// </summary>
    public static Picture End(ExamRun run, bool isTrial, bool counts, Action? again, Action leave)
    {
        Picture panel = null!;
        var showsMark = counts && (isTrial || run.Info.WhenToDisplayResults == ResultsShown.AtOnce);
        var isMarkInList = run.IsMarkShown || run.Info.WhenToDisplayResults == ResultsShown.AfterEnd && run.Closes <= Clock.Now;
        return panel = PopupPanel(
            isTrial ? "ExamTrialOver" : "ExamHandedIn",
            Illustration(isTrial ? "pencil" : "envelope", 190),
            [
                .. run.Left > TimeSpan.Zero ? [] : (IEnumerable<SceneObject>)[Words(WhyOver(run)), .. Counts(run)],
                !counts ? Words("ExamAnsweredBefore", colour: Colours.Faint)
                : showsMark ? StatTile("ExamYourMark", $"{NumberText.Of(run.Score)} / {NumberText.Of(run.Total)}")
                : Words(isMarkInList ? "ExamMarkIsThere" : ExamWords.LaterTermOf(run.Info.WhenToDisplayResults), colour: Colours.Faint),
                .. showsMark ? WhatCounts(run.Info) : [],
                .. isTrial ? [Words("ExamTrialText", colour: Colours.Faint)] : Array.Empty<SceneObject>(),
                MainButton("Finish", () => Close(panel, leave)).AsCancel(),
                .. again == null ? [] : new[] { SecondButton("ExamAgain", () => Close(panel, again)) },
            ]
        );
    }
}
