/*
 * Lists the pupils of the opened exam and lets the user open answers, grant another attempt,
 * extend the exam or export the table. SendRequest fills the reply rows, ReadItems turns them into
 * items, and Definition says how an item is shown, filtered and opened. The exam and its summary
 * are read from ReportedExam.Current each time, so a change made there shows here too. Granting
 * and extending go to the server first and then load the list again.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The pupils of an exam, whether they took it or not, with marks, standard scores and answers. A pupil can be given another attempt.
/// </summary>
public sealed class ExamStudentsRapport : ListScreen<ExamStudentsRapport.Item>
{
    /// <param name="StandardScore">How many standard deviations the mark lies above the mean of all marks; negative if it lies below.</param>
    public sealed record Item(ExamPupilRow Pupil, double StandardScore);

    static AS_AccountInfo Me => CurrentUser.Account;
    static ExamRow Exam => ReportedExam.Current.Exam;

    protected override TermOrLiteral Title => Exam.Name.AsLiteral();
    protected override string ReturnScene => Screens.ExamReport;
    /// <summary>
    /// A pupil who hasn't taken the exam shows a dash, but the number beside it is -1 for the mark
    /// and the lowest double for the standard score. So a mark of 0 still ranks above no mark, and
    /// a standard score of -2.5 above none.
    /// </summary>
    protected override ListDefinition<Item> Definition =>
        new()
        {
            Term = "Pupils",
            KeepsOrder = true,
            EmptyListTerm = "NoPupils",
            EmptyListIllustration = "pupil",
            StateKey = Screens.PupilsOfExam,
            SearchTextOf = item => item.Pupil.Name,
            IsNumbered = true,
            ContentOf = item =>
                new(
                    item.Pupil.Name,
                    LayoutDirection.JoinTexts(item.Pupil.ClassName, TimeRangeOf(item.Pupil)),
                    BadgeInfoMgr.AvatarIllustration(item.Pupil.Avatar),
                    NoteOf(item.Pupil)
                ),
            Columns =
            [
                new("ExamAttempts", item => NumberText.Format(item.Pupil.AttemptCount), item => item.Pupil.AttemptCount) { Width = 170 },
                new(
                    "ExamMark",
                    item => item.Pupil.HasTakenExam ? NumberText.Format(item.Pupil.Mark) : "–",
                    item => item.Pupil.HasTakenExam ? item.Pupil.Mark : -1
                )
                {
                    Width = 120,
                    ColourOf = item => item.Pupil.HasTakenExam ? ColourOf(item.Pupil.Mark) : Colours.Muted,
                },
                new(
                    "StandardScore",
                    item => item.Pupil.HasTakenExam ? Statistics.FormatRounded(item.StandardScore) : "–",
                    item => item.Pupil.HasTakenExam ? item.StandardScore : double.MinValue
                )
                {
                    Width = 180,
                    ColourOf = _ => Colours.Muted,
                },
            ],
            Filters = [new("AllStates", item => ParticipationOf(item.Pupil)), new("AllClasses", item => item.Pupil.ClassName)],
            OnOpen = item =>
            {
                // The menu leaves out its entry for the answers by the same test, so keep the two
                // alike.
                if (item.Pupil.HasTakenExam)
                    ShowAnswers(item.Pupil);
            },
            MenuOf = item =>
                [
                    .. item.Pupil.HasTakenExam ? [new("ExamHerAnswers", () => ShowAnswers(item.Pupil))] : Array.Empty<MenuEntry>(),
                    .. item.Pupil.CanAllowAnotherAttempt ? CreateAttemptMenu(item.Pupil) : [],
                ],
            OnExport = _ => FetchAndExport(),
        };

    static string ColourOf(int mark) => ReportedExam.Current.Summary.HasPassed(mark) ? Colours.Green : Colours.Red;

    /// <summary>
    /// A pupil who has begun at least once can get a further attempt. With 0 attempts there is
    /// nothing to add to: the menu stays without an entry while the exam is open or if it was
    /// stopped, and otherwise offers to extend the exam itself, which isn't for this pupil alone.
    /// </summary>
    MenuEntry[] CreateAttemptMenu(ExamPupilRow pupil) =>
        pupil.AttemptCount > 0 ? [new("ExamOneMoreTry", () => ConfirmExtraAttempt(pupil))]
        : ReportedExam.Current.IsOpen || Exam.State == ExamState.Stopped ? []
        : [new("ExamExtend", () => ShowExtensionForm(LoadItems))];

    /// <summary>
    /// Having left comes first, so a pupil who left without taking the exam is noted as gone, not
    /// as "ExamNotTaken".
    /// </summary>
    static string NoteOf(ExamPupilRow pupil) =>
        pupil.HasLeft ? Terms.Get("HasLeft")
        : !pupil.HasTakenExam ? ParticipationOf(pupil)
        : "";

    /// <summary>When the pupil took the exam. For a pupil who has left the school only the day is shown, as there is no room for more.</summary>
    static string TimeRangeOf(ExamPupilRow pupil) =>
        !pupil.HasTakenExam ? ""
        : pupil.HasLeft ? TimeText.Date(pupil.HandedInAt)
        : TimeText.TimeRange(pupil.BegunAt, pupil.HandedInAt);

    static string ParticipationOf(ExamPupilRow pupil) =>
        Terms.Get(
            pupil.HasTakenExam ? "ExamTaken"
            : pupil.AttemptCount > 0 ? "ExamOnlyBegun"
            : "ExamNotTaken"
        );

    /// <summary>
    /// A duration of 0 minutes is written as 1, so that an exam handed in very quickly doesn't seem
    /// to have taken no time.
    /// </summary>
    static string DurationOf(ExamPupilRow pupil) => pupil.HasTakenExam ? TimeText.Duration(Math.Max(1, pupil.DurationMinutes)) : "";

    protected override void SendRequest(Action<string> callback)
    {
        if (Exam.IsForPickedPupils)
            ReportsController.TryGetExamSpecificStudentsRapport(Me, Exam.Id, replyRows, callback);
        else
            ReportsController.TryGetExamStudentsRapport(Me, Exam.Id, replyRows, callback);
    }

    protected override IEnumerable<Item> ReadItems(ReplyRows rows)
    {
        // The rows become a list because they are gone through twice, once for the marks and once
        // for the items.
        List<ExamPupilRow> pupils = [.. rows.Select(row => new ExamPupilRow(row))];
        // Pupils without a mark are left out, since a 0 for them would pull the mean down: marks
        // of 10 and 20 have a mean of 15, but with a third pupil at 0 it would be 10.
        var standardScoreOf = Statistics.CreateStandardScoreFunction([
            .. pupils.Where(pupil => pupil.HasTakenExam).Select(pupil => pupil.Mark),
        ]);
        // The 0 means no score here, not an average one. Whatever shows StandardScore has to check
        // HasTakenExam first, as the column and the export do.
        return pupils.Select(pupil => new Item(pupil, pupil.HasTakenExam ? standardScoreOf(pupil.Mark) : 0));
    }

    /// <summary>Makes the list reload automatically while pupils can still hand in, so that it shows their marks.</summary>
    protected override Func<Item, DateTime[]>? StateChangeTimesOf => list.Items.Any(item => item.Pupil.CanHandIn) ? _ => [] : null;

    void ShowAnswers(ExamPupilRow pupil) =>
        new PracticeReport(loadingPanel, Screens.PupilsOfExam, isExam: true, marksAnswersAgain: true).Open(
            pupil.Name,
            (answers, callback) => ExamController.TryToGetExamAttempts(Me, pupil.Id, Exam.Id, answers, callback)
        );

    void ConfirmExtraAttempt(ExamPupilRow pupil) =>
        Popup.Show(
            ConfirmationPopup(
                "ExamOneMoreTry",
                Terms.Format("AddTryDesc", pupil.Name),
                "ExamOneMoreTry",
                () =>
                    loadingPanel.Send(
                        callback => ExamController.AddOneMoreTryForUser(Exam.Id, pupil.Id, callback),
                        () => ReloadAndShowMessage(() => ShowExtraAttempt(pupil.Name))
                    ),
                picture: Illustration("gift", 170)
            )
        );

    /// <summary>Says that the pupil has another attempt. If the exam is over, offers to extend it, because the attempt needs time.</summary>
    void ShowExtraAttempt(string name)
    {
        void ShowMessage(string term) => Popup.Show(MessagePopup("ExamOneMoreTry", Terms.Format(term, name), Illustration("gift", 170)));
        // IsOpen is asked before the state, because an extension made from this screen counts
        // through ReopenedUntil even while the exam's row still holds its former state.
        if (ReportedExam.Current.IsOpen)
            ShowMessage("AddTrySuccess");
        else if (Exam.State == ExamState.Stopped)
            ShowMessage("AddTryStopped");
        else
            Popup.Show(
                ConfirmationPopup(
                    "ExamOneMoreTry",
                    Terms.Format("AddTryOver", name),
                    "ExamExtend",
                    () => ShowExtensionForm(() => ReloadAndShowMessage(() => ShowMessage("AddTrySuccess"))),
                    "Later",
                    Illustration("hourglass", 170)
                )
            );
    }

    /// <summary>
    /// The caller decides through onExtended what follows an accepted extension: the menu entry
    /// just loads the list again, while the offer after an extra attempt also shows a message. A
    /// refusal goes to ExamLoader.ShowRefusal instead.
    /// </summary>
    void ShowExtensionForm(Action onExtended)
    {
        ExamExtension.ShowForm(Exam, (request, end) =>
            loadingPanel.Send(request, () => Reopen(end), handleRefusal: ExamLoader.ShowRefusal)
        );

        void Reopen(DateTime end)
        {
            // The exam's row keeps its former end, so the new one has to be noted before
            // onExtended runs. If an exam that ended at 10:00 is extended to 12:00, this is what
            // makes IsOpen true at 11:00.
            ReportedExam.Current.ReopenedUntil = end;
            onExtended();
        }
    }

    void ReloadAndShowMessage(Action showMessage)
    {
        LoadItems();
        showMessage();
    }

    /// <summary>
    /// Loads the pupils and the exam's summary again, and then exports them, because pupils can have handed in since the list was opened.
    /// </summary>
    void FetchAndExport() => loadingPanel.SendSequentially([.. ReportedExam.Current.Requests, SendRequest], ExportTable);

    void ExportTable()
    {
        // The fetched rows have to reach the list first, because CreateTable takes its pupils from
        // list.SortedItems.
        ShowItems();
        RepportExport.ExportToCSV(CreateTable());
    }

    /// <summary>Creates the table for the export: the exam's summary, then all pupils in the order of the list.</summary>
    ReportTable CreateTable() =>
        ReportedExam
            .Current.CreateTable("ExamStudentsReport")
            .AddGroup(
                [
                    "PupilName",
                    "GradeAndClass",
                    "ExamBegunOn",
                    "ExamHandedInOn",
                    "ExamTakenIn",
                    "AttemptCount",
                    "ExamMark",
                    "StandardScore",
                    "AttemptCounted",
                ],
                list.SortedItems.Select(TableRowOf)
            );

    /// <summary>
    /// The cells follow the order of the headings in CreateTable, so a change to one needs the same
    /// change to the other. Without a time of handing in, that cell tells whether the exam was only
    /// begun or not taken.
    /// </summary>
    static string[] TableRowOf(Item item)
    {
        var pupil = item.Pupil;
        return
        [
            ReportTable.FormatPupilName(pupil.Name, pupil.HasLeft),
            SchoolClass.FullNameOf(Exam.Grade, pupil.ClassName),
            pupil.HasTakenExam ? ReportTable.FormatDateAndTime(pupil.BegunAt) : "",
            pupil.HasTakenExam ? ReportTable.FormatDateAndTime(pupil.HandedInAt) : ParticipationOf(pupil),
            DurationOf(pupil),
            NumberText.Format(pupil.AttemptCount),
            .. pupil.HasTakenExam ? ResultColumnsOf(item) : [""],
        ];
    }

    /// <summary>
    /// These stand under the last three headings. TableRowOf asks for them only if the pupil took
    /// the exam, so the 0 that stands for no score isn't exported.
    /// </summary>
    static string[] ResultColumnsOf(Item item) =>
        [
            NumberText.Format(item.Pupil.Mark),
            Statistics.FormatRounded(item.StandardScore),
            NumberText.Format(item.Pupil.CountingAttemptNumber),
        ];
}
