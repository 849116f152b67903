namespace Vantoq.App;

/// <summary>Loads lessons from the server, and converts them into the items of a <see cref="LessonPicker"/>.</summary>
static class LessonPickerData
{
    /// <param name="unavailableTermOf">Returns the key of the text that says why a lesson can't be picked; empty if it can.</param>
    public static IEnumerable<SelectableUnit> CreateUnits(
        IEnumerable<UnitLessonRow> rows,
        Func<UnitLessonRow, string>? unavailableTermOf = null
    ) =>
        rows.GroupBy(row => row.UnitId)
            .Select(unit => new SelectableUnit(
                unit.Key,
                Terms.Get(unit.First().UnitNameKey),
                Terms.Get(unit.First().UnitDescriptionKey),
                [
                    .. unit.Select(row => new SelectableLesson(
                        row.Id,
                        Terms.Get(row.NameKey),
                        DetailOf(row),
                        unavailableTermOf?.Invoke(row) ?? ""
                    )),
                ]
            ));

    static string DetailOf(UnitLessonRow row) =>
        LayoutDirection.JoinTexts(
            row.State == PublishState.Published ? "" : Terms.Get($"Question_{row.State}"),
            Terms.Get(row.DescriptionKey)
        );

    /// <summary>Whether the user can pick the lesson. Staff who maintain questions or texts can also pick unpublished lessons.</summary>
    public static bool CanPick(UnitLessonRow row) => row.State == PublishState.Published || CurrentUser.IsStaff;

    /// <summary>
    /// Loads the lessons of a grade. Only staff who maintain questions or texts get hidden lessons. Skips each unit's last row, which isn't a lesson.
    /// </summary>
    public static void RequestLessons(
        ErrorProvider loadingPanel,
        string grade,
        Action<IEnumerable<UnitLessonRow>> onReceived,
        Action? onCancel = null
    ) =>
        loadingPanel.FetchRows(
            (rows, callback) => UnitsController.TryToGetExCreateUnits(CurrentUser.Account, grade, CurrentUser.PupilId, rows, callback),
            rows =>
                onReceived(
                    rows.Select(row => new UnitLessonRow(row))
                        .GroupBy(row => row.UnitId)
                        .SelectMany(unit => unit.SkipLast(1))
                        .Where(row => row.State != PublishState.Hidden || CurrentUser.IsStaff)
                ),
            onCancel
        );
}
