using static Vantoq.Common.Widgets;

namespace Vantoq.App;

// This part of the class saves the exam, and handles changes that others have made on the server meanwhile.
sealed partial class ExamEditor
{
    void Save()
    {
        if (draft.IsReadOnly)
        {
            Close(form);
            return;
        }
        UpdateDraft();
        LoadDifficulties(() =>
        {
            if (draft.StoringProblem is { } problem)
            {
                Popup.Show(MessagePopup("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            SaveUnlessConflicting();
        });
    }

    /// <summary>Loads the difficulties of the chosen questions, which a stored exam lacks. Marks and order can depend on them.</summary>
    void LoadDifficulties(Action onLoaded)
    {
        if (draft.Settings.IsEnabled(ExamOption.DisplaySameQus) && draft.PickedQuestionCount > 0)
            ExamSuggestions.RequestSelectableQuestions(loadingPanel, draft, _ => onLoaded());
        else
            onLoaded();
    }

    /// <summary>
    /// Saves the exam. If the stored exam was changed on another computer since the form was opened, the author decides which version to keep.
    /// </summary>
    void SaveUnlessConflicting()
    {
        if (draft.IsNew)
            SendExam();
        else if (!draft.IsChanged)
            CloseAsSaved();
        else
            ExamLoader.Load(
                loadingPanel,
                draft.Id,
                (storedContent, _) =>
                {
                    if (storedContent.HasSameContentAs(draft.InitialContent) || storedContent.HasSameContentAs(draft.LastSentContent))
                        SendExam();
                    else
                        AskWhichVersion();
                },
                handleRefusal: message => message.Contains(RefusalReasons.NotAllowed) && OfferToSaveAsNew("ExamGone")
            );
    }

    void AskWhichVersion()
    {
        Picture popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "ExamChanged",
                Illustration("pencil", 170),
                [
                    TranslatedText("ExamChangedText"),
                    PrimaryButton("ExamSaveAsNew", () => CloseAndRun(SendAsNew)),
                    SecondaryButton("Save", () => CloseAndRun(SendExam), Colours.Red),
                    SecondaryButton("Cancel", () => Close(popup)).AsCancel(),
                ]
            )
        );
        void CloseAndRun(Action action)
        {
            Close(popup);
            action();
        }
    }

    void SendAsNew()
    {
        draft.Id = "";
        SendExam();
    }

    void SendExam()
    {
        draft.GenerateMissingValues();
        draft.LastSentContent = draft.Content;
        loadingPanel.Send(
            callback =>
            {
                if (draft.IsNew)
                    draft.StoreAction.Run(() =>
                        ExamController.TryInsertExamSetting(Account, CurrentUser.SchoolId, draft.Content, draft.TotalMark, callback)
                    );
                else
                    ExamController.TryUPDATEExamSetting(
                        Account,
                        CurrentUser.SchoolId,
                        draft.Id,
                        draft.Status,
                        draft.Content,
                        draft.TotalMark,
                        callback
                    );
            },
            CloseAsSaved,
            handleRefusal: HandleRefusal
        );
    }

    void CloseAsSaved()
    {
        Close(form);
        onSaved(draft.Id);
    }

    /// <summary>
    /// Handles the server's refusal to store the exam: the exam has begun or was taken, its start has passed, or a class has another teacher now.
    /// </summary>
    bool HandleRefusal(string message)
    {
        if (message.Contains(ExamRefusals.HasBegun))
            return OfferToSaveAsNew("ExamHasBegun");
        if (message.Contains(ExamRefusals.HasBeenTaken))
            return OfferToSaveAsNew("ExamWasTaken");
        if (message.Contains(ExamRefusals.IsForOtherClasses))
            Popup.Show(MessagePopup("ExamForOthers", "ExamOthersLeftOut", Illustration("pupil", 170), onClosed: RemoveClassesOfOthers));
        else if (message.Contains(ExamRefusals.StartHasPassed))
            Popup.Show(MessagePopup("ExamCheck", "alreadyStarted", Illustration("clock", 170)));
        else
            return false;
        return true;
    }

    /// <summary>Removes from the form the classes and pupils that the school has assigned to another teacher meanwhile.</summary>
    void RemoveClassesOfOthers() =>
        loadingPanel.FetchRows(
            (rows, callback) => ExamController.TryGeGredeID(Account, rows, callback),
            rows =>
            {
                var taughtClasses = rows.ConvertAll(row => new TaughtClassRow(row));
                classesField.Items =
                [
                    .. classesField.Items.Where(schoolClass =>
                        taughtClasses.Exists(row => (row.Grade, row.Id) == (schoolClass.Grade, schoolClass.Id))
                    ),
                ];
                classesField.PickedItems = [.. classesField.PickedItems.Intersect(classesField.Items)];
                pupilsField.Items = [];
                UpdateAudience();
            }
        );

    /// <summary>Offers to save the changes as a new exam, because the stored exam can't be changed any more.</summary>
    bool OfferToSaveAsNew(string reasonTerm)
    {
        Popup.Show(ConfirmationPopup("ExamCheck", reasonTerm, "ExamSaveAsNew", SendAsNew, "FormStay", Illustration("clock", 170)));
        return true;
    }
}
