namespace Vantoq.App;

/// <summary>What a <see cref="LessonPicker"/> shows, from the server's rows.</summary>
static class UnitsToPick
{
    public static IEnumerable<PickUnit> Of(IEnumerable<UnitLessonRow> rows, Func<UnitLessonRow, string>? barrier = null) =>
        rows.GroupBy(row => row.Unit)
            .Select(unit => new PickUnit(
                unit.Key,
                Terms.Get(unit.First().UnitNameKey),
                Terms.Get(unit.First().UnitDescriptionKey),
                [.. unit.Select(row => new PickLesson(row.Id, Terms.Get(row.NameKey), DetailOf(row), barrier?.Invoke(row) ?? ""))]
            ));

    static string DetailOf(UnitLessonRow row) =>
        Side.Joined(row.State == PublishState.Published ? "" : Terms.Get($"Question_{row.State}"), Terms.Get(row.DescriptionKey));

    /// <summary>Staff who check questions take lessons before pupils can open them.</summary>
    public static bool IsOpen(UnitLessonRow row) => row.State == PublishState.Published || SignedIn.IsStaff;

    /// <summary>The lessons of a grade, the hidden ones only for staff who check questions. The last row of each unit stands for all of its questions.</summary>
    public static void Ask(ErrorProvider panel, string grade, Action<IEnumerable<UnitLessonRow>> show, Action? cancel = null) =>
        panel.Ask(
            (rows, callback) => UnitsController.TryToGetExCreateUnits(SignedIn.Account, grade, SignedIn.PupilId, rows, callback),
            rows =>
                show(
                    rows.Select(row => new UnitLessonRow(row))
                        .GroupBy(row => row.Unit)
                        .SelectMany(unit => unit.SkipLast(1))
                        .Where(row => row.State != PublishState.Hidden || SignedIn.IsStaff)
                ),
            cancel
        );
}
