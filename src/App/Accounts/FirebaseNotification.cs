using System.Security.Cryptography;

namespace Vantoq.App;

/// <summary>
/// Messages that arrive by themselves: while a pupil is signed in, the school's server is asked every half minute, also while the window is small,
/// and the system shows what is new. There is one message: an exam can be taken now.
/// </summary>
public sealed class FirebaseNotification(string topic) : Component
{
    public const string NoToken = "-1";
    const string TokenKey = "NotificationToken";
    const int MostRemembered = 100;

    /// <summary>A little less than half a minute, so that nobody hears of an exam later than that.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(29);

    readonly string pupil = SignedIn.PupilId;

    /// <summary>When to ask next. The first time comes soon, so that the pupil hears of open exams on the home screen, not in the first practice.</summary>
    TimeSpan next = Clock.Steady + TimeSpan.FromSeconds(1);

    /// <summary>The scene that waits for an answer. The request ends with it, and is then sent again.</summary>
    SceneObject? asking;

    /// <summary>What requests send as "token": a random text that this computer keeps. It gives no rights.</summary>
    public static string Token
    {
        get
        {
            if (!Preferences.Has(TokenKey))
                Preferences.Set(TokenKey, Convert.ToHexString(RandomNumberGenerator.GetBytes(16)));
            return Preferences.Text(TokenKey);
        }
    }

    /// <summary>From now on the pupil who is signed in gets the messages for a class.</summary>
    public static void Join(string topic)
    {
        Stage.Current.Find<FirebaseNotification>()?.Object.Destroy();
        Stage.Current.Keep(
            new SceneObject(nameof(FirebaseNotification))
            {
                Size = (0, 0),
                Components = [new FirebaseNotification(topic), new IgnoresLayout()],
            }
        );
    }

    /// <summary>Asks the server with the next frame, not only after the half minute.</summary>
    public static void AskAtOnce()
    {
        if (Stage.Current.Find<FirebaseNotification>() is { } messages)
            messages.next = Clock.Steady;
    }

    protected override void Frame()
    {
        if (SignedIn.PupilId != pupil || !SignedIn.IsSchoolPupil || Session.IsLost)
            Object.Destroy();
        else if (Clock.Steady >= next || asking is { IsDestroyed: true })
            Ask();
    }

    bool IsInExam => Object.Stage!.Find<TheMain>() is { exercise: Exam };

    void Ask()
    {
        (next, asking) = (Clock.Steady + pause, null);
        if (IsInExam)
            return;
        asking = Object.Stage!.Scene;
        ReplyRows exams = [];
        ExamController.GetMessages(topic, Token, exams, message =>
        {
            asking = null;
            // no message for a pupil who has signed out or begun an exam meanwhile; after an error the next request tries again
            if (Object.IsDestroyed || SignedIn.PupilId != pupil || IsInExam || AS_ErrorHandling.IsAnError(message))
                return;
            if (NotTold(exams) is { Count: > 0 } news)
                Run(Tell(news));
        });
    }

    /// <summary>The names of exams that this pupil hasn't heard of on this computer. Another try that the teacher gives is news, too.</summary>
    List<string> NotTold(ReplyRows exams)
    {
        var key = $"ToldExams_{pupil}";
        var told = Preferences.Text(key).Split(',', StringSplitOptions.RemoveEmptyEntries);
        var news = exams.Where(exam => !told.Contains(NameOf(exam))).ToList();
        if (news.Count > 0)
            Preferences.Set(key, string.Join(',', told.Concat(news.Select(NameOf)).TakeLast(MostRemembered)));
        return [.. news.Select(exam => exam[1])];
    }

    static string NameOf(List<string> exam) => exam is [var id, _, not "0" and var tries, ..] ? $"{id}+{tries}" : exam[0];

    /// <summary>
    /// Shows messages through the system or, if that fails, in the window. There a press opens the exams only from the home screen, to interrupt nothing.
    /// </summary>
    static IEnumerable<Wait> Tell(List<string> exams)
    {
        Stage.Current.Find<StudentGUI>()?.CountExams();
        foreach (var exam in exams)
        {
            OnMessageReceived(exam);
            var shown = Platform.Notify(exam, Terms.Get("ExamCanBeTaken"));
            yield return Wait.For(shown);
            if (!LogTaskCompletion(shown, nameof(Platform.Notify)))
                Toast.Show(exam, "ExamCanBeTaken", Stage.Current.Find<StudentGUI>() == null ? null : OpenExams);
        }
    }

    static void OpenExams() => Screens.Visit(Screens.ExamsOfPupil);

    static void OnMessageReceived(string title) => Log.Message($"Received a new message\ntitle: {title}");

    static bool LogTaskCompletion(Task task, string operation)
    {
        var outcome =
            task.IsCompletedSuccessfully ? "completed"
            : task.IsCanceled ? "canceled."
            : $"encountered an error.\n{task.Exception?.GetBaseException().Message}";
        Log.Message($"{operation} {outcome}");
        return task.IsCompletedSuccessfully;
    }
}
