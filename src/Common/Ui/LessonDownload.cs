using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>
/// Downloads changed drawings of lessons, one archive after the other, in a popup over the screen that needs them. Users can go on without waiting, and
/// then see the old drawings.
/// </summary>
public static class LessonDownload
{
    /// <summary>Asks the server which drawings it offers for the lessons that open next, and downloads those that are needed.</summary>
    /// <param name="from">The column in which the rows begin to describe the archive.</param>
    public static void Before(ErrorProvider panel, Action<ReplyRows, Action<string>> ask, int from, Action goOn)
    {
        if (!AssetBundlesMgr.useBundling)
        {
            goOn();
            return;
        }
        panel.Ask(ask, rows => Before(rows.Select(row => ArchiveRow.Of(row, from)), goOn), goOn);
    }

    /// <param name="lessons">Their ids, with commas between them; they can be of several grades.</param>
    public static void Before(ErrorProvider panel, string lessons, Action goOn) =>
        Before(
            panel,
            (rows, callback) =>
                UnitsController.TryToGetUnitsLessons(
                    SignedIn.Account,
                    "0",
                    DeviceDateInfo.GetUserDeviceType(),
                    rows,
                    lessons,
                    isEditExam: true,
                    callback
                ),
            from: 1,
            goOn
        );

    public static void Before(IEnumerable<ArchiveRow> lessons, Action goOn) =>
        Get(
            New(lessons)
                .FindAll(lesson => !declined.Value.Contains(lesson) && (lesson.IsForced || !AssetBundlesMgr.isDownloaded(lesson.Lesson))),
            goOn
        );

    /// <summary>Replaces outdated drawings where the server demands it. Lessons whose drawings were never downloaded can wait.</summary>
    public static void Update(IEnumerable<ArchiveRow> lessons, Action goOn) =>
        Get(
            New(lessons)
                .FindAll(lesson => !declined.Value.Contains(lesson) && lesson.IsForced && AssetBundlesMgr.isDownloaded(lesson.Lesson)),
            goOn
        );

    /// <summary>Drawings that the user has gone on without. The program doesn't stop for them again, but their buttons stay.</summary>
    static readonly PerUser<HashSet<ArchiveRow>> declined = new(() => []);

    /// <summary>The lessons for which the server has newer drawings than this computer.</summary>
    public static List<ArchiveRow> New(IEnumerable<ArchiveRow> lessons)
    {
        List<ArchiveRow> all = [.. lessons.DistinctBy(lesson => lesson.Lesson)];
        all.ForEach(AssetBundlesMgr.Note);
        return all.FindAll(AssetBundlesMgr.IsNew);
    }

    /// <summary>Goes on when all is there, or when the user doesn't want to wait.</summary>
    public static void Get(IReadOnlyList<ArchiveRow> lessons, Action goOn)
    {
        if (lessons.Count == 0)
        {
            End();
            return;
        }
        var (bar, percent, isOver) = (new ProgressBar(), Label("0%"), false);
        SceneObject panel = null!;
        panel = Popup.Show(
            PopupPanel("LessonDownload", null, bar, percent, QuietButton("GoOnWithout", () => Leave(GoOnWithout)).AsCancel())
        );
        Next(0);

        void Next(int place)
        {
            if (place == lessons.Count)
            {
                Leave(End);
                return;
            }
            AssetBundlesMgr.tryToDownloadAsset(
                lessons[place].Lesson,
                (share, _) => Show((place + share) / lessons.Count),
                _ => Keep(place),
                fault => Leave(() => AskAgain(place, fault))
            );
        }
        void Keep(int place)
        {
            AssetBundlesMgr.KeepVersion(lessons[place]);
            if (!isOver)
                Next(place + 1);
        }
        void AskAgain(int place, string fault)
        {
            var reason = AssetBundlesMgr.FailureTerm(fault, "LessonDownloadFailedMsg_4");
            void Retry() => Get([.. lessons.Skip(place)], goOn);
            Popup.Show(Question("LessonDownloadFailed", reason, "Retry", Retry, "GoOnWithout", no: GoOnWithout));
        }
        void Show(double share) => (bar.Value, percent.Value) = (share, $"{(int)(share * 100)}%");
        void Leave(Action then)
        {
            if (isOver)
                return;
            isOver = true;
            Close(panel);
            then();
        }
        void GoOnWithout()
        {
            declined.Value.UnionWith(lessons);
            End();
        }
        void End()
        {
            AssetBundlesMgr.UseDownloaded();
            goOn();
        }
    }
}
