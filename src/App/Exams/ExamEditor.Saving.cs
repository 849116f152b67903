using static Vantoq.Common.Parts;

namespace Vantoq.App;

// Saving an exam, which may have changed on the server meanwhile.
sealed partial class ExamEditor
{
    void Save()
    {
        if (draft.IsReadOnly)
        {
            Close(form);
            return;
        }
        Collect();
        LearnLevels(() =>
        {
            if (draft.Problem is { } problem)
            {
                Popup.Show(Message("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            Store();
        });
    }

    /// <summary>Asks for the difficulty of the chosen questions. Marks and order depend on it, and a stored exam doesn't hold it.</summary>
    void LearnLevels(Action then)
    {
        if (draft.Settings.Has(ExamOption.DisplaySameQus) && draft.PickCount > 0)
            ExamSuggestions.AskChoices(panel, draft, _ => then());
        else
            then();
    }

    /// <summary>
    /// Saves the exam. If it was changed at another computer since the form was opened, the author chooses which version stays: they can't be merged.
    /// </summary>
    void Store()
    {
        if (draft.IsNew)
            Send();
        else if (!draft.IsChanged)
            Leave();
        else
            StoredExam.Read(
                panel,
                draft.Id,
                (today, _) =>
                {
                    if (today.SaysTheSameAs(draft.AtFirst) || today.SaysTheSameAs(draft.Sent))
                        Send();
                    else
                        AskWhichStays();
                },
                refused: message => message.Contains(Reasons.NotAllowed) && OfferNew("ExamGone")
            );
    }

    void AskWhichStays()
    {
        Picture question = null!;
        question = Popup.Show(
            PopupPanel(
                "ExamChanged",
                Illustration("pencil", 170),
                [
                    Words("ExamChangedText"),
                    MainButton("ExamSaveAsNew", () => Go(SendAsNew)),
                    SecondButton("Save", () => Go(Send), Colours.Red),
                    SecondButton("Cancel", () => Close(question)).AsCancel(),
                ]
            )
        );
        void Go(Action way)
        {
            Close(question);
            way();
        }
    }

    void SendAsNew()
    {
        draft.Id = "";
        Send();
    }

    void Send()
    {
        draft.DrawNumbers();
        draft.Sent = draft.Content;
        panel.Send(
            callback =>
            {
                if (draft.IsNew)
                    draft.Press.Begin(() =>
                        ExamController.TryInsertExamSetting(Me, SignedIn.SchoolId, draft.Content, draft.TotalMark, callback)
                    );
                else
                    ExamController.TryUPDATEExamSetting(
                        Me,
                        SignedIn.SchoolId,
                        draft.Id,
                        draft.Status,
                        draft.Content,
                        draft.TotalMark,
                        callback
                    );
            },
            Leave,
            refused: Refused
        );
    }

    void Leave()
    {
        Close(form);
        saved(draft.Id);
    }

    /// <summary>Handles what has happened while the exam was edited: it has begun, its start has passed, or its classes went to somebody else.</summary>
    bool Refused(string message)
    {
        if (message.Contains(ExamRefusals.HasBegun))
            return OfferNew("ExamHasBegun");
        if (message.Contains(ExamRefusals.WasTaken))
            return OfferNew("ExamWasTaken");
        if (message.Contains(ExamRefusals.ForOthers))
            Popup.Show(Message("ExamForOthers", "ExamOthersLeftOut", Illustration("pupil", 170), then: LeaveOutOthers));
        else if (message.Contains(ExamRefusals.StartHasPassed))
            Popup.Show(Message("ExamCheck", "alreadyStarted", Illustration("clock", 170)));
        else
            return false;
        return true;
    }

    /// <summary>Takes out classes and pupils that the school has given to another teacher meanwhile.</summary>
    void LeaveOutOthers() =>
        panel.Ask(
            (rows, callback) => ExamController.TryGeGredeID(Me, rows, callback),
            rows =>
            {
                var own = rows.ConvertAll(row => new TaughtClassRow(row));
                classes.Items = [.. classes.Items.Where(group => own.Exists(row => (row.Grade, row.Id) == (group.Grade, group.Id)))];
                classes.Picked = [.. classes.Picked.Intersect(classes.Items)];
                pupils.Items = [];
                ShowAudience();
            }
        );

    /// <summary>Offers to save the changes as a new exam, as this one doesn't take them any more.</summary>
    bool OfferNew(string reason)
    {
        Popup.Show(Question("ExamCheck", reason, "ExamSaveAsNew", SendAsNew, "FormStay", Illustration("clock", 170)));
        return true;
    }
}
