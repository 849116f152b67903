namespace Vantoq.App;

/// <summary>What the screens of units and of lessons share: a list that the server fills, below the badge of whoever collects points.</summary>
public abstract class CurriculumScreen : Component
{
    protected const string Points = "User_LeaderBoard_Data";

    public ErrorProvider panel = null!;
    public SceneTransition back = null!;
    public ScrollView list = null!;
    public BadgeInfoMgr badge = null!;
    public Text message = null!;

    protected readonly ReplyRows results = [];

    /// <summary>Under this name the screen remembers that it has noticed a new period of the points.</summary>
    protected abstract string PeriodKey { get; }

    protected override void Start() => badge.Object.Active = UserRolesAndPermissions.CollectsPoints;

    /// <summary>Says so when the list is empty, and comes back to the place where the pupil was in it, if it is the same one.</summary>
    protected void ShowList(bool isSameList, double place)
    {
        message.Active = list.Content.Children.Count == 0;
        if (isSameList) list.VerticalPosition = place;
    }
    protected void ShowBadge(ReplyRows rows)
    {
        if (!badge.Object.Active || rows is not [var row, ..]) return;
        var points = new PointsRow(row);
        StudentGUI.Fill(badge);
        badge.Show(points);
        badge.checkForAnimations();
        BadgeInfoMgr.ForgetWhenPeriodIsNew(points.Period, PeriodKey);
    }
}
