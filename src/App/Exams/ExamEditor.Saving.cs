using static Vantoq.Common.Parts;

namespace Vantoq.App;

// How the exam gets to the server, which may know more of it by then.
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
                Popup.Show(Message("ExamCheck", problem, Thing("scales", 170)));
                return;
            }
            Store();
        });
    }

    /// <summary>Marks and order depend on how hard the chosen questions are, which a stored exam doesn't say.</summary>
    void LearnLevels(Action then)
    {
        if (draft.Settings.Has(ExamOption.DisplaySameQus) && draft.PickCount > 0)
            ExamSuggestions.AskChoices(panel, draft, _ => then());
        else
            then();
    }

    /// <summary>Authors go on at home while the form stands open at school. What an exam holds belongs together, so this one isn't mixed with the newer one.</summary>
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
                Thing("pencil", 170),
                [
                    Words("ExamChangedText"),
                    MainButton("ExamSaveAsNew", () => Go(SendAsNew)),
                    SecondButton("Save", () => Go(Send), Colours.Red),
                    SecondButton("Cancel", () => Close(question)).AsWayOut(),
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
            told =>
            {
                if (draft.IsNew)
                    draft.Press.Begin(() =>
                        ExamController.TryInsertExamSetting(Me, SignedIn.SchoolId, draft.Content, draft.TotalMark, told)
                    );
                else
                    ExamController.TryUPDATEExamSetting(
                        Me,
                        SignedIn.SchoolId,
                        draft.Id,
                        draft.Status,
                        draft.Content,
                        draft.TotalMark,
                        told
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

    /// <summary>The exam has gone on while it was edited.</summary>
    bool Refused(string message)
    {
        if (message.Contains(ExamRefusals.HasBegun))
            return OfferNew("ExamHasBegun");
        if (message.Contains(ExamRefusals.WasTaken))
            return OfferNew("ExamWasTaken");
        if (message.Contains(ExamRefusals.ForOthers))
            Popup.Show(Message("ExamForOthers", "ExamOthersLeftOut", Thing("pupil", 170), then: LeaveOutOthers));
        else if (message.Contains(ExamRefusals.StartHasPassed))
            Popup.Show(Message("ExamCheck", "alreadyStarted", Thing("clock", 170)));
        else
            return false;
        return true;
    }

    /// <summary>The school has given some of the classes or pupils to somebody else.</summary>
    void LeaveOutOthers() =>
        panel.Ask(
            (rows, told) => ExamController.TryGeGredeID(Me, rows, told),
            rows =>
            {
                var own = rows.ConvertAll(row => new TaughtClassRow(row));
                classes.Items = [.. classes.Items.Where(group => own.Exists(row => (row.Grade, row.Id) == (group.Grade, group.Id)))];
                classes.Picked = [.. classes.Picked.Intersect(classes.Items)];
                pupils.Items = [];
                ShowAudience();
            }
        );

    /// <summary>What can't go into the exam any more isn't lost.</summary>
    bool OfferNew(string reason)
    {
        Popup.Show(Question("ExamCheck", reason, "ExamSaveAsNew", SendAsNew, "FormStay", Thing("clock", 170)));
        return true;
    }
}
