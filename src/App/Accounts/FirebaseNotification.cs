using System.Security.Cryptography;

namespace Vantoq.App;

/// <summary>
/// Notifies a signed-in pupil of exams that can be taken now. The server is asked every half minute, even while the window is minimised, but not
/// during an exam.
/// </summary>
public sealed class FirebaseNotification(string topic) : Component
{
    public const string NoToken = "-1";
    const string TokenKey = "NotificationToken";
    const int MaxRememberedExams = 100;

    /// <summary>The time between two requests. It is a little below 30 seconds, so that pupils are notified at most 30 seconds late.</summary>
    static readonly TimeSpan requestInterval = TimeSpan.FromSeconds(29);

    readonly string pupilId = CurrentUser.PupilId;

    /// <summary>
    /// The time of the next request. The first follows after a second, so that notifications appear on the home screen rather than in the first
    /// exercise.
    /// </summary>
    TimeSpan nextRequestTime = Clock.MonotonicTime + TimeSpan.FromSeconds(1);

    /// <summary>
    /// The scene in which a request is running, or null. When that scene closes, its request is cancelled, and the next scene sends the request
    /// again.
    /// </summary>
    SceneObject? requestingScene;

    /// <summary>A random text that identifies this computer in requests. It gives no rights.</summary>
    public static string Token
    {
        get
        {
            if (!Preferences.Has(TokenKey))
                Preferences.Set(TokenKey, Convert.ToHexString(RandomNumberGenerator.GetBytes(16)));
            return Preferences.GetText(TokenKey);
        }
    }

    /// <summary>Starts notifications for the signed-in pupil.</summary>
    /// <param name="topic">The pupil's class, as "Exam_school_grade_class" with their ids.</param>
    public static void Subscribe(string topic)
    {
        Stage.Current.Find<FirebaseNotification>()?.Owner.Destroy();
        Stage.Current.AddPersistent(
            new SceneObject(nameof(FirebaseNotification))
            {
                Size = (0, 0),
                Components = [new FirebaseNotification(topic), new IgnoresLayout()],
            }
        );
    }

    /// <summary>Sends the next request in the next frame, instead of after half a minute.</summary>
    public static void RequestNow()
    {
        if (Stage.Current.Find<FirebaseNotification>() is { } notifications)
            notifications.nextRequestTime = Clock.MonotonicTime;
    }

    protected override void OnFrame()
    {
        if (CurrentUser.PupilId != pupilId || !CurrentUser.IsSchoolPupil || Session.IsLost)
            Owner.Destroy();
        else if (Clock.MonotonicTime >= nextRequestTime || requestingScene is { IsDestroyed: true })
            RequestMessages();
    }

    bool IsInExam => Owner.Stage!.Find<TheMain>() is { exercise: Exam };

    void RequestMessages()
    {
        (nextRequestTime, requestingScene) = (Clock.MonotonicTime + requestInterval, null);
        if (IsInExam)
            return;
        requestingScene = Owner.Stage!.Scene;
        ReplyRows exams = [];
        ExamController.GetMessages(topic, Token, exams, message =>
        {
            requestingScene = null;
            // the pupil may have signed out or started an exam since the request; after an error, the next request tries again
            if (Owner.IsDestroyed || CurrentUser.PupilId != pupilId || IsInExam || AS_ErrorHandling.IsAnError(message))
                return;
            if (RememberNewExams(exams) is { Count: > 0 } newExamNames)
                StartTask(NotifyOf(newExamNames));
        });
    }

    /// <summary>
    /// Returns the names of exams of which the pupil hasn't been notified on this computer, and remembers them. An exam counts as new again when the
    /// teacher allows another attempt.
    /// </summary>
    List<string> RememberNewExams(ReplyRows exams)
    {
        var preferenceKey = $"ToldExams_{pupilId}";
        var announcedKeys = Preferences.GetText(preferenceKey).Split(',', StringSplitOptions.RemoveEmptyEntries);
        var newExams = exams.Select(row => new OpenExamRow(row)).Where(exam => !announcedKeys.Contains(KeyOf(exam))).ToList();
        if (newExams.Count > 0)
            Preferences.Set(preferenceKey, string.Join(',', announcedKeys.Concat(newExams.Select(KeyOf)).TakeLast(MaxRememberedExams)));
        return newExams.ConvertAll(exam => exam.Name);
    }

    /// <summary>The key by which an exam is remembered: "12" for the exam 12, or "12+1" once an extra attempt is allowed.</summary>
    static string KeyOf(OpenExamRow exam) => exam.ExtraAttemptCount == 0 ? exam.Id : $"{exam.Id}+{exam.ExtraAttemptCount}";

    /// <summary>
    /// Shows a desktop notification for each exam or, if that fails, a notification in the window. Clicking the notification in the window opens the
    /// list of exams, but only from the home screen, so that no exercise is interrupted.
    /// </summary>
    static IEnumerable<Wait> NotifyOf(List<string> examNames)
    {
        Stage.Current.Find<StudentGUI>()?.UpdateExamCount();
        foreach (var examName in examNames)
        {
            OnMessageReceived(examName);
            var notification = Platform.ShowNotification(examName, Terms.Get("ExamCanBeTaken"));
            yield return Wait.For(notification);
            if (!LogTaskCompletion(notification, nameof(Platform.ShowNotification)))
                Toast.Show(examName, "ExamCanBeTaken", Stage.Current.Find<StudentGUI>() == null ? null : OpenExams);
        }
    }

    static void OpenExams() => Screens.OpenWithReturn(Screens.ExamsOfPupil);

    /// <summary>Logs the name of an exam of which the pupil is notified.</summary>
    static void OnMessageReceived(string title) => Log.Message($"Received a new message\ntitle: {title}");

    static bool LogTaskCompletion(Task task, string operation)
    {
        var outcomeText =
            task.IsCompletedSuccessfully ? "completed"
            : task.IsCanceled ? "canceled."
            : $"encountered an error.\n{task.Exception?.GetBaseException().Message}";
        Log.Message($"{operation} {outcomeText}");
        return task.IsCompletedSuccessfully;
    }
}
