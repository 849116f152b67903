using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Loads an exam that is stored on the server, and explains why the server refuses to start or reopen an exam.</summary>
static class ExamLoader
{
    /// <summary>Loads the whole content of an exam with three requests: its details, its settings, and its sections with their questions.</summary>
    public static void Load(
        ErrorProvider loadingPanel,
        string examId,
        Action<ExamContent, ExamDetailsRow> onLoaded,
        Predicate<string>? handleRefusal = null
    )
    {
        ReplyRows details = [],
            settings = [],
            sections = [];
        ExamContent content = null!;
        loadingPanel.SendSequentially(
            [
                callback => ExamController.TryEditExam(CurrentUser.Account, examId, details, callback),
                callback => ExamController.TryGetExamAdvancedSetting(CurrentUser.Account, examId, settings, callback),
                callback =>
                    ExamController.TryGetExamSectionsAndQus(CurrentUser.Account, examId, sections, message =>
                        callback(AS_ErrorHandling.IsAnError(message) ? message : ParseContent())
                    ),
            ],
            () => onLoaded(content, new(details[0])),
            handleRefusal: handleRefusal
        );

        string ParseContent()
        {
            try
            {
                content = ExamContent.Read(details, settings[0], sections);
                return "The exam is known.";
            }
            catch (Exception e) when (e is ArgumentException or FormatException or InvalidOperationException)
            {
                LogsHolderMgr.AddLine($"Clicking Advanced Settings Problem ---- {e}");
                return $"error: {e.Message}";
            }
        }
    }

    /// <summary>Shows why the server refuses to start or reopen an exam. Returns false if the message is about another error.</summary>
    public static bool ShowRefusal(string message)
    {
        if (message.Contains(ExamController.NotEnoughQuestions))
            Popup.Show(MessagePopup("ExamNotEnough", "ExamNotEnoughText", Illustration("books", 170)));
        else if (message.Contains(ExamRefusals.IsForOtherClasses))
            Popup.Show(MessagePopup("ExamForOthers", "ExamForOthersText", Illustration("pupil", 170)));
        else
            return false;
        return true;
    }
}
