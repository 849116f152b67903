using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What screens ask of an exam that the server has.</summary>
static class StoredExam
{
    /// <summary>Everything that a stored exam holds, and the row of its details.</summary>
    public static void Read(ErrorProvider panel, string exam, Action<ExamContent, ExamDetailsRow> then, Predicate<string>? refused = null)
    {
        ReplyRows details = [],
            settings = [],
            sections = [];
        ExamContent content = null!;
        panel.SendInTurn(
            [
                callback => ExamController.TryEditExam(SignedIn.Account, exam, details, callback),
                callback => ExamController.TryGetExamAdvancedSetting(SignedIn.Account, exam, settings, callback),
                callback =>
                    ExamController.TryGetExamSectionsAndQus(SignedIn.Account, exam, sections, message =>
                        callback(AS_ErrorHandling.IsAnError(message) ? message : Read())
                    ),
            ],
            () => then(content, new(details[0])),
            refused: refused
        );

        string Read()
        {
            try
            {
                content = ExamContent.Read(details, settings[0], sections);
                return "The exam is known.";
            }
            catch (Exception e) when (e is ArgumentException or FormatException or InvalidOperationException)
            {
                LogsHolderMgr.Write($"Clicking Advanced Settings Problem ---- {e}");
                return $"error: {e.Message}";
            }
        }
    }

    /// <summary>Says why the server refuses to hand an exam out or to open it again. False for other faults.</summary>
    public static bool Explains(string message)
    {
        if (message.Contains(ExamController.NotEnoughQuestions))
            Popup.Show(Message("ExamNotEnough", "ExamNotEnoughText", Illustration("books", 170)));
        else if (message.Contains(ExamRefusals.ForOthers))
            Popup.Show(Message("ExamForOthers", "ExamForOthersText", Illustration("pupil", 170)));
        else
            return false;
        return true;
    }
}
