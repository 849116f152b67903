namespace Vantoq.App;

public sealed class StudentGUI : Component
{
    /// <summary>
    /// The pupil who is logged in: row 0 holds 0 the pupil's id, 1 the account's, 2 the name, 4 the grade, 5 the avatar, 7 the user name,
    /// 8 the school, 9 the class's name, 10 the school's, 11 its logo, 12 the country, 13 the class.
    /// </summary>
    public static ReplyRows studentInfo = [];

    public Text greeting = null!;
    public SceneObject Lessons = null!;
    public ErrorProvider panel = null!;

    /// <summary>Pupils log in without an account record, so their id stands in their own row.</summary>
    public static string MainAccountId(AS_AccountInfo account) => account.fields.Count > 0 ? account["id"] ?? "" : studentInfo is [[_, var id, ..], ..] ? id : "";

    protected override void Start() => greeting.Value = Terms.Get("Hello").Replace("@x0@", studentInfo[0][2].Split(' ')[0]);
}
