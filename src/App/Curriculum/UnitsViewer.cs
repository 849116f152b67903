using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The units of a grade, with what the pupil has done of each.</summary>
public sealed class UnitsViewer : CurriculumScreen
{
    const string Units = "Units_Data";

    public static string gradechosenID
    {
        get => SignedIn.Grade;
        set => SignedIn.Grade = value;
    }
    public static bool isTour
    {
        get => SignedIn.IsOnTour;
        set => SignedIn.IsOnTour = value;
    }

    /// <summary>Where the pupil was in the list, for coming back to it.</summary>
    static readonly PerUser<(string Grade, double Place, string Next)> last = new(() => ("", 1, ""));

    /// <summary>The archives of drawings that the server has for the lessons. Each row begins with the unit.</summary>
    readonly ReplyRows offers = [];

    protected override string PeriodKey => "BadgeInfoReseted_UnitsScene";

    protected override void Start()
    {
        base.Start();
        back.scene = SignedIn.Type switch
        {
            AccountType.Family when SignedIn.IsAtChildsHome => Screens.ChildHome,
            AccountType.Family or AccountType.Teacher or AccountType.Supervisor => Screens.ChooseGrade,
            AccountType.Child => Screens.Home,
            _ => Screens.PupilHome,
        };
        panel.Send(
            callback =>
                UnitsController.TryToGetUnits(
                    SignedIn.Account,
                    SignedIn.PupilId,
                    SignedIn.Grade,
                    SignedIn.Country,
                    results,
                    callback,
                    null,
                    SignedIn.IsPupil ? FirebaseNotification.Token : FirebaseNotification.NoToken,
                    "0"
                ),
            AskForDrawings,
            back.PerformTransition
        );
    }

    void AskForDrawings()
    {
        if (!AssetBundlesMgr.useBundling)
        {
            Show();
            return;
        }
        panel.Send(
            callback =>
                UnitsController.TryToGetUnitsLessons(
                    SignedIn.Account,
                    SignedIn.Grade,
                    DeviceDateInfo.GetUserDeviceType(),
                    offers,
                    "",
                    false,
                    callback
                ),
            () => LessonDownload.Update(offers.Select(Offer), Show),
            Show
        );
    }

    static ArchiveRow Offer(List<string> row) => ArchiveRow.Of(row, 1);

    protected override void Hidden() => last.Value = (SignedIn.Grade, list.VerticalPosition, next);

    protected override void Show()
    {
        var sections = ReplySections.Split(results, Units, Points, "WorkPapersPoints");
        var drawings = offers.ToLookup(row => row[0], Offer);
        var units = sections[Units].ConvertAll(row => new UnitRow(row));
        var open = units.FindAll(unit => unit.State == PublishState.Published);
        var goOn = Next(open, unit => unit.LastPractice, unit => !unit.HasMore);
        next = "Unit" + goOn?.Id;
        foreach (var (place, unit) in units.Where(unit => unit.State != PublishState.Hidden || SignedIn.IsStaff).Index())
            list.Content.Add(UnitItem.Make(unit, place, unit == goOn, Open, WayToGet(drawings[unit.Id])));
        if (list.Content.Children.Count > 0)
            list.Content.Add(RevisionRow(sections["WorkPapersPoints"])).PutFirst();
        OfferAll(offers.Select(Offer));
        ShowBadge(sections[Points]);
        if (SignedIn.IsSchoolPupil && badge.levelBox.Active)
            badge.gradeRank.Parent!.Active = false; // a school's pupils see their level in its place
        ShowList(last.Value.Grade == SignedIn.Grade, last.Value);
    }

    SceneObject RevisionRow(ReplyRows points) =>
        ListRow(
                Localised.Words("ReviseLessons"),
                points is [[var won, ..], ..] && SignedIn.CollectsPoints ? Terms.Filled("RevisionPoints", won) : "",
                Illustration("puzzle", 100),
                press: () => CreateExGUI.Open(panel)
            )
            .With(row => row.Name = "Revision");

    void Open(UnitRow unit)
    {
        (LessonGui.unitChosenid, LessonGui.unitName) = (unit.Id, Terms.Get(unit.NameKey));
        Screens.Open(Screens.Lessons);
    }
}
