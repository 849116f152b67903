/*
 * Offers a form that lengthens an exam, and turns valid input into a request that the caller
 * sends. Offer proposes values that depend on whether the exam is running, over or neither. Save
 * checks them, closes the form and hands the request to the change function. When run, that
 * request stores the minutes first and the end second, skipping whichever wasn't extended, and
 * reports back once.
 */
using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>More minutes for each pupil, and a later end. An exam that is over is open again for as long as it takes.</summary>
static class MoreTime
{
    /// <param name="change">Called with the request to send, and with the new end.</param>
    public static void Offer(ExamRow exam, Action<Action<Action<string>>, DateTime> change)
    {
        const int more = 10,
            toBegin = 5;
        // Judged by the clock, so an exam whose state still says running counts as over once its
        // end has passed.
        var isOver = !exam.OpenEnd && exam.Ends < ServerClock.Now;
        var isRunning = exam.State == ExamState.Running && !isOver;
        var minutes = ExamSettingEntries.NumberField(
            "minutes",
            exam.Minutes + (isRunning ? more : 0),
            exam.Minutes,
            ExamSettings.MostMinutes,
            "ExamNoShorter"
        );
        // An exam that is over gets time for a full attempt plus 5 minutes to begin: 45 minutes
        // give now plus 50, and 5 minutes give now plus 15. Otherwise the end moves by 10 minutes.
        var proposed = isOver ? ServerClock.Now.AddMinutes(Math.Max(more, exam.Minutes) + toBegin) : exam.Ends.AddMinutes(more);
        var end = new DateTimeField("end", FullMinute(proposed));
        var said = Label("", Sizes.SmallText, Colours.Red).Hide();
        Picture form = null!;
        form = Popup.Show(
            PopupPanel(
                "ExamExtend",
                Illustration("hourglass", 170),
                [
                    Words(
                        isRunning ? "ExamExtendRunning"
                        : isOver ? "ExamExtendOver"
                        : "ExamExtendText"
                    ),
                    Field("ExamMinutesEach", minutes),
                    .. exam.OpenEnd ? [] : new[] { Field("ExamEnd", end) },
                    said,
                    MainButton("Save", Save),
                    SecondButton("Cancel", () => Close(form)).AsCancel(),
                ]
            )
        );
        SubmitOnEnter(form, Save);

        void Save()
        {
            if (!Validator.AllValid(form))
                return;
            var (isLonger, isLater) = (ExamSettingEntries.Read(minutes) > exam.Minutes, !exam.OpenEnd && end.Moment > exam.Ends);
            // Something must grow, and a fixed end may not move forward in time to an earlier
            // moment, even if the minutes increase. With an open end only the minutes count.
            if (!isLonger && !isLater || !exam.OpenEnd && end.Moment < exam.Ends)
            {
                Say("EndExam");
                return;
            }
            // Catches an exam that is over and got more minutes but kept its past end, which
            // passes the check above.
            if (!exam.OpenEnd && end.Moment <= ServerClock.Now)
            {
                Say("alreadyEnd");
                return;
            }
            Close(form);
            change(
                callback => Lengthen(isLonger, ExamColumn.ExamTime, minutes.Value, callback, () => SetEnd(isLater, callback)),
                end.Moment
            );
        }
        // Runs only after the minutes were stored or skipped. If the server refuses the end,
        // minutes already stored stay changed.
        void SetEnd(bool isLater, Action<string> callback) =>
            Lengthen(isLater, ExamColumn.EndDateTime, Times.Text(end.Moment), callback, () => callback("It has more time."));
        void Say(string term) => (said.Value, said.Active) = (Localised.Words(term), true);
        // Continues with the next step on success or when there is nothing to store; an error goes
        // to callback and ends the chain.
        void Lengthen(bool isWished, ExamColumn column, string value, Action<string> callback, Action then)
        {
            if (!isWished)
            {
                then();
                return;
            }
            ExamController.updateExamsColumn(SignedIn.Account, exam.Id, column, value, message =>
            {
                if (AS_ErrorHandling.IsAnError(message))
                    callback(message);
                else
                    then();
            });
        }
    }

    /// <summary>Rounds up, as the form has no seconds and nobody should lose any.</summary>
    static DateTime FullMinute(DateTime time) => time.Date.AddMinutes(Math.Ceiling(time.TimeOfDay.TotalMinutes));
}
