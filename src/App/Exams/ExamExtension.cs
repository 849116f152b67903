using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A form that gives pupils more minutes and an exam a later end. It can also reopen an exam that is over.</summary>
static class ExamExtension
{
    /// <param name="applyChange">Called with a function that sends the changes to the server, and with the exam's new end.</param>
    public static void ShowForm(ExamRow exam, Action<Action<Action<string>>, DateTime> applyChange)
    {
        const int addedMinutes = 10,
            minutesForStarting = 5;
        var isOver = !exam.HasOpenEnd && exam.EndTime < ServerClock.Now;
        var isRunning = exam.State == ExamState.Running && !isOver;
        var minutesField = ExamSettingEntries.CreateNumberField(
            "minutes",
            exam.DurationMinutes + (isRunning ? addedMinutes : 0),
            exam.DurationMinutes,
            ExamSettings.MaxMinutes,
            "ExamNoShorter"
        );
        // a reopened exam lasts long enough for a whole attempt, plus some minutes in which pupils can start it
        var proposedEnd = isOver
            ? ServerClock.Now.AddMinutes(Math.Max(addedMinutes, exam.DurationMinutes) + minutesForStarting)
            : exam.EndTime.AddMinutes(addedMinutes);
        var endField = new DateTimeField("end", RoundUpToMinute(proposedEnd));
        var errorLabel = Label("", Sizes.SmallFontSize, Colours.Red).Hide();
        Picture form = null!;
        form = Popup.Show(
            PopupPanel(
                "ExamExtend",
                Illustration("hourglass", 170),
                [
                    TranslatedText(
                        isRunning ? "ExamExtendRunning"
                        : isOver ? "ExamExtendOver"
                        : "ExamExtendText"
                    ),
                    FormField("ExamMinutesEach", minutesField),
                    .. exam.HasOpenEnd ? [] : new[] { FormField("ExamEnd", endField) },
                    errorLabel,
                    PrimaryButton("Save", Save),
                    SecondaryButton("Cancel", () => Close(form)).AsCancel(),
                ]
            )
        );
        SubmitOnEnter(form, Save);

        void Save()
        {
            if (!Validator.ValidateAll(form))
                return;
            var (isLonger, isLater) = (
                ExamSettingEntries.ReadNumber(minutesField) > exam.DurationMinutes,
                !exam.HasOpenEnd && endField.Value > exam.EndTime
            );
            if (!isLonger && !isLater || !exam.HasOpenEnd && endField.Value < exam.EndTime)
            {
                ShowError("EndExam");
                return;
            }
            if (!exam.HasOpenEnd && endField.Value <= ServerClock.Now)
            {
                ShowError("alreadyEnd");
                return;
            }
            Close(form);
            applyChange(
                callback => UpdateColumn(isLonger, ExamColumn.ExamTime, minutesField.Value, callback, () => UpdateEnd(isLater, callback)),
                endField.Value
            );
        }
        void UpdateEnd(bool isLater, Action<string> callback) =>
            UpdateColumn(isLater, ExamColumn.EndDateTime, Times.Format(endField.Value), callback, () => callback("It has more time."));
        void ShowError(string term) => (errorLabel.Value, errorLabel.Active) = (TextLocaliser.Translate(term), true);
        void UpdateColumn(bool isNeeded, ExamColumn column, string value, Action<string> callback, Action onDone)
        {
            if (!isNeeded)
            {
                onDone();
                return;
            }
            ExamController.updateExamsColumn(CurrentUser.Account, exam.Id, column, value, message =>
            {
                if (AS_ErrorHandling.IsAnError(message))
                    callback(message);
                else
                    onDone();
            });
        }
    }

    /// <summary>Rounds a time up to the next full minute, because the form's time field has no seconds.</summary>
    static DateTime RoundUpToMinute(DateTime time) => time.Date.AddMinutes(Math.Ceiling(time.TimeOfDay.TotalMinutes));
}
