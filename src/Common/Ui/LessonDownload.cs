using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// Downloads changed drawings of lessons. An archive contains the drawings of one lesson. A popup shows the progress. Users who don't want to wait
/// can continue with the old drawings.
/// </summary>
public static class LessonDownload
{
    /// <summary>
    /// Requests which changed drawings the server has for lessons that are about to be opened. Downloads those that this computer lacks, and newer
    /// versions that the server requires.
    /// </summary>
    /// <param name="firstColumn">The column of the reply's rows in which the data about the archive begin.</param>
    public static void DownloadBeforeOpening(
        ErrorProvider loadingPanel,
        Action<ReplyRows, Action<string>> requestArchives,
        int firstColumn,
        Action onReady
    )
    {
        if (!AssetBundlesMgr.useBundling)
        {
            onReady();
            return;
        }
        loadingPanel.FetchRows(
            requestArchives,
            rows => DownloadBeforeOpening(rows.Select(row => ArchiveRow.Read(row, firstColumn)), onReady),
            onReady
        );
    }

    /// <summary>Downloads the given lessons' changed drawings that this computer lacks, and newer versions that the server requires.</summary>
    /// <param name="lessonIds">The ids of the lessons, separated by commas.</param>
    public static void DownloadBeforeOpening(ErrorProvider loadingPanel, string lessonIds, Action onReady) =>
        DownloadBeforeOpening(
            loadingPanel,
            (rows, callback) =>
                UnitsController.TryToGetUnitsLessons(
                    CurrentUser.Account,
                    "0",
                    DeviceDateInfo.GetUserDeviceType(),
                    rows,
                    lessonIds,
                    isEditExam: true,
                    callback
                ),
            firstColumn: 1,
            onReady
        );

    /// <summary>
    /// Downloads drawings that this computer lacks, and newer versions that the server requires, except those that the user has skipped before.
    /// </summary>
    public static void DownloadBeforeOpening(IEnumerable<ArchiveRow> archives, Action onReady) =>
        Download(
            FindOutdated(archives)
                .FindAll(archive =>
                    !skippedArchives.Value.Contains(archive) && (archive.IsForced || !AssetBundlesMgr.isDownloaded(archive.LessonId))
                ),
            onReady
        );

    /// <summary>Downloads newer versions of drawings that this computer already has, if the server requires them.</summary>
    public static void UpdateDownloaded(IEnumerable<ArchiveRow> archives, Action onReady) =>
        Download(
            FindOutdated(archives)
                .FindAll(archive =>
                    !skippedArchives.Value.Contains(archive) && archive.IsForced && AssetBundlesMgr.isDownloaded(archive.LessonId)
                ),
            onReady
        );

    /// <summary>Archives whose download the user has skipped. They aren't offered again automatically, only by buttons.</summary>
    static readonly PerUser<HashSet<ArchiveRow>> skippedArchives = new(() => []);

    /// <summary>Finds the archives that this computer lacks, or has only in an older version than the server.</summary>
    public static List<ArchiveRow> FindOutdated(IEnumerable<ArchiveRow> archives)
    {
        List<ArchiveRow> distinctArchives = [.. archives.DistinctBy(archive => archive.LessonId)];
        distinctArchives.ForEach(AssetBundlesMgr.RegisterLesson);
        return distinctArchives.FindAll(AssetBundlesMgr.NeedsDownload);
    }

    /// <summary>Downloads archives one after the other. The callback runs when all are downloaded, or when the user skips the download.</summary>
    public static void Download(IReadOnlyList<ArchiveRow> archives, Action onReady)
    {
        if (archives.Count == 0)
        {
            Finish();
            return;
        }
        var (progressBar, percentText, isClosed) = (new ProgressBar(), Label("0%"), false);
        SceneObject panel = null!;
        panel = Popup.Show(
            PopupPanel(
                "LessonDownload",
                null,
                progressBar,
                percentText,
                TextButton("GoOnWithout", () => ClosePopup(SkipDownload)).AsCancel()
            )
        );
        DownloadNext(0);

        void DownloadNext(int index)
        {
            if (index == archives.Count)
            {
                ClosePopup(Finish);
                return;
            }
            AssetBundlesMgr.tryToDownloadAsset(
                archives[index].LessonId,
                (fraction, _) => ShowProgress((index + fraction) / archives.Count),
                _ => SaveAndContinue(index),
                error => ClosePopup(() => OfferRetry(index, error))
            );
        }
        void SaveAndContinue(int index)
        {
            AssetBundlesMgr.SaveVersion(archives[index]);
            if (!isClosed)
                DownloadNext(index + 1);
        }
        void OfferRetry(int index, string error)
        {
            var reasonTerm = AssetBundlesMgr.TermOfFailure(error, "LessonDownloadFailedMsg_4");
            void Retry() => Download([.. archives.Skip(index)], onReady);
            Popup.Show(ConfirmationPopup("LessonDownloadFailed", reasonTerm, "Retry", Retry, "GoOnWithout", onNo: SkipDownload));
        }
        void ShowProgress(double fraction) => (progressBar.Value, percentText.Value) = (fraction, $"{(int)(fraction * 100)}%");
        void ClosePopup(Action onClosed)
        {
            if (isClosed)
                return;
            isClosed = true;
            Close(panel);
            onClosed();
        }
        void SkipDownload()
        {
            skippedArchives.Value.UnionWith(archives);
            Finish();
        }
        void Finish()
        {
            AssetBundlesMgr.UseDownloadedDrawings();
            onReady();
        }
    }
}
