/*
 * Sends every row of a table of scripts, fields and permitted callers to the server, once for each
 * test account and once without a session, and compares who is refused with what the table says.
 * One test uses reflection to make sure that the table leaves out no script of the listed endpoint
 * classes. Another runs the table from top to bottom on a single database, so changes made by
 * permitted callers remain for the rows below, and the order of rows matters. The last one checks
 * single lines of RightsTable, the server's own list of rights.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Vantoq.Server.Tests;

/// <summary>
/// Calls the scripts about people, lessons and practices with many different accounts, and checks that only the listed accounts get an answer.
/// </summary>
public partial class PeopleRightsTests : IAsyncLifetime
{
    /// <summary>
    /// One school serves the whole run through the table, while xUnit gives each test its own.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// salma and omar are pupils of the same class; huda is their teacher, and karim another one; rania is a supervisor; ali is a parent, and noor
    /// his child; looker is an administrator who may only read, and stranger the administrator of another school.
    /// </summary>
    const string AllUsernames = "salma omar ali huda karim rania admin looker stranger",
        ReadersOfSalma = "salma huda rania admin looker";

    /// <summary>
    /// The name of a script, its fields, and the accounts that may call it. "@salma" stands for the id of her account. Scripts that delete accounts
    /// come last.
    /// </summary>
    static readonly (string Script, string Fields, string Callers)[] scripts =
    [
        ("requestinternalpasswordreset", "email=x", AllUsernames),
        ("tryToSchoolsFeatures", "schoolid=1", "salma omar huda karim rania admin looker"),
        ("sendNotification", "", AllUsernames),
        ("getstudentinfo", "stdID=@salma&AccountType=3", "salma"),
        ("CheckIfConnectedToFacebook", "accid=@salma", "salma"),
        ("AddNotificationTokenForUser", "accid=@salma&token°=x", "salma"),
        ("getaccountinfo", "id=@salma", "salma"),
        ("setaccountinfo", "id=@salma&info°=avatar__^__2", "salma"),
        ("getsimilaraccounts", "fieldNameToCheck=country&fieldValueToMatch=1&fieldNameToReturn=id", ""),
        ("changeaccountpassword", "id°=@salma&oldPassword2°=x&newPassword°=@secret", "salma"),
        ("changeaccountpasswordAdmin", "id=@layla&newPassword°=@secret", "huda rania admin"),
        ("changestudentpassword", "accid=@layla&pass°=@secret", "huda rania admin"),
        ("isaccountordinaryorfacebook", "id=@salma", "salma"),
        ("TryToGetType", "id=@salma", "salma"),
        ("isstudentorteacher", "id=@salma", "salma"),
        ("getuserroleandpermission", "id=@salma", "salma"),
        ("setinternalpassword", "id°=@ali&password°=@secret", "ali"),
        ("CheckInternalPassword", "accid=@ali&EncryptedPass°=@secret", "ali"),
        ("CheckInternalPassword", "accid=@noor&EncryptedPass°=@secret", "ali"),
        ("setaccountdata", "id°=@ali&avatar°=3", "ali"),
        ("OrdinaryLinking", "accid°=@ali&avatar°=4", "ali"),
        ("ResendVerificationEmail", "accid=@ali", "ali"),
        ("changeemail", "id=@ali&email°=new&password°=x", "ali"),
        ("getstudents", "accid=@ali", "ali"),
        ("addstudent", "id=@ali&name=Zain&grade=4&pswd=NULL", "ali"),
        ("editstudent", "accid=@ali&studId=@noor&name=Zaina&grade=4&pswd=NULL", "ali"),
        ("GetTeacherCLassStudents", "TeacherID=@huda&GradeID=4", "huda"),
        ("SetStudentLevel", "StudentID=@layla&Level=3", "huda rania admin"),
        ("GetGredeID", "accid=@huda&accountType=4", "huda"),
        ("GetStudentPointsAndLevel", "StdID=@salma&GradeID=4", ReadersOfSalma),
        ("StudentLevelsSemester", "Student_ID=@salma", ReadersOfSalma),
        ("TryGetStudentsLevels", "Student_ID=@salma&Grade=4", ReadersOfSalma),
        ("TryGetStudentsLevelsHistory", "Student_ID=@salma&Grade=4&LeaderBoard_ID=1", ReadersOfSalma),
        ("GetLeaderBoard", "studentID=@salma&leaderBoardType=1&filter=4&grade=4", ReadersOfSalma),
        ("TryGetJewelsName", "", AllUsernames),
        ("GetDateLeaderBoard", "", AllUsernames),
        ("PointsLeaderBoardReseter", "", ""),
        ("getadminschoolstudents2", "accid=@admin", "admin"),
        ("getadminschoolTeacher", "accid=@admin&acctype=1", "admin"),
        ("getUser", "accid=@lama&accountType=1&schoolid=1", "admin looker"),
        ("GetClasses", "accountType=1&schoolid=1", "admin looker"),
        ("GetAllClasses", "accountType=4&schoolid=1", "admin looker"),
        ("numberOfTeacher", "accountType=4&schoolid=1", "admin looker"),
        ("TryToInsertClass", "schoolid=1&gredid=5&className=Z", "admin"),
        ("UpdetDataClass", "classid=1&className=Y&schoolid=1&gredid=1", "admin"),
        ("SetClassesActive", "Classid=1&isactive=1", "admin"),
        ("TryToInsertUser", "username=new&Name=n&password°=@secret&newClass=1&schoolid=1&acountType=1", "admin"),
        ("UpdetDataUsers", "accid=@lama&username=lama&Name=n&password°=none&newClass=1&oldClass=", "admin"),
        ("SetActive", "accid=@lama&isactive=0", "admin"),
        ("TryToInsertStudnts", "username=newer&Name=n&password°=@secret&Classid=1", "admin"),
        ("UpdetDataStudnt", "accid=@layla&username=layla&Name=n&Classid=4", "admin"),
        ("MoveStudents", "accid=@layla&Classid=5", "admin"),
        ("ActivateStudentAccount", "accid=@layla&classID=5&isactive=0", "admin"),
        ("SetStudntActive", "accid=@layla&isactive=1", "admin"),
        ("getunit", "stdid=@salma&gardeid=4", ReadersOfSalma),
        ("getlesson-Custom", "stdid=@salma&unitid=41", ReadersOfSalma),
        ("getlesson", "stdid=@salma&unitid=41", ReadersOfSalma),
        ("getunitswithlesson-Custom", "GradeId=4", AllUsernames),
        ("GetSchoolUnitsWithLessons-Custom", "accID=@huda&schoolID=1", "huda karim rania admin looker"),
        ("InsertClosedSchoolLessons", "schoolID=1&lessons=941&accID=@huda", "huda karim rania admin"),
        ("getlessonsgrade", "lessonsIDs=941", AllUsernames),
        ("getUnitLessonsForBundleDownload", "gradeid=4", AllUsernames),
        ("GetStudentSkillsCategories", "gardeid=4&stdid=@salma", ReadersOfSalma),
        ("getCategorySkills", "SkillCatID=1&StdID=@salma", ReadersOfSalma),
        (
            "addexerciseresult",
            $"masterVals=@salma,10,1,1,0,'00:09',null,1,4,null&detailsVals={ValueList.FormatRow(58, "2!7!1", "9", "9", true, 1)}&lessonIDs=942",
            "salma"
        ),
        ("getexerciseresresult", "lessonid=941&stdid=@salma&type=1", ReadersOfSalma),
        ("getExerciseDetails", "exerciseID=@practice", ReadersOfSalma),
        ("GetPrepareExerciseResults", "lessonid=941&stdid=@salma&resultLessonID=949", ReadersOfSalma),
        ("getunitqus", "unitid=41", AllUsernames),
        ("getRevisionQus", "lessonsID=941", AllUsernames),
        ("GetLessonPrepareQus", "lessonID=941", AllUsernames),
        ("GetQusSolutions", "qusIDs=58", AllUsernames),
        ("SolutionOfQuestionHistoryEvent", "StudentID=@salma&QusID=58", "salma"),
        ("deletestudent", "studentid=@noor", "ali"),
        ("deletAccount", "id=@salma", ""),
        ("deletAccount", "id=@ali", "ali"),
    ];

    /// <summary>Scripts that this test doesn't call: those that work without a session, and those for Facebook and Apple.</summary>
    static readonly string[] openScripts =
    [
        .. "getdbinfo versioncheck2 checklogin signout register getregistrationform requestpasswordreset".Split(' '),
        .. "FBLogin AppleLogin FBLinking".Split(' '),
    ];

    /// <summary>
    /// Fails as soon as one of these classes gains a script that is neither in the table nor among
    /// the open ones, so a new script can't be added without deciding who may call it.
    /// </summary>
    [Fact]
    public void Every_script_of_these_areas_is_tested()
    {
        Type[] areas =
        [
            typeof(SignInEndpoints),
            typeof(AccountEndpoints),
            typeof(PupilEndpoints),
            typeof(LevelEndpoints),
            typeof(AdministrationEndpoints),
            typeof(CurriculumEndpoints),
            typeof(PracticeEndpoints),
            typeof(QuestionEndpoints),
        ];
        // Each public static field of these classes has to hold an Endpoint; the cast throws for
        // anything else. GetValue gets null because static fields need no instance.
        var scriptNames = areas
            .SelectMany(area => area.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Select(field => ((Endpoint)field.GetValue(null)!).Name);
        // A script may have several rows, as CheckInternalPassword does, hence Distinct. The open
        // scripts are added after it, so a name that stood in both lists would appear twice and
        // fail the comparison.
        Assert.Equal(scriptNames.Order(), scripts.Select(row => row.Script).Distinct().Concat(openScripts).Order());
    }

    /// <summary>
    /// Each row is first tried by those who must be refused and then by those who may call it. An
    /// empty list of callers means that all accounts are refused, as for deletAccount with the id
    /// of a pupil.
    /// </summary>
    [Fact]
    public async Task Each_script_answers_only_those_who_may_call_it()
    {
        // The second school must exist before the stranger is added to it, since that account
        // tests whether an administrator's rights end at his own school.
        school.Query("INSERT INTO schools (id, name) VALUES (2, 'Other')");
        (string, AccountType, int)[] others =
        [
            ("stranger", AccountType.Administrator, 2),
            ("looker", AccountType.AdministratorWithoutAdding, 1),
        ];
        // Copies the row of admin with another name, type and school. The password hash is copied
        // too, so these accounts can sign in just as admin does.
        foreach (var (name, type, schoolId) in others)
            school.Query(
                $"INSERT INTO accounts (type, username, password_hash, display_name, school_id, created) SELECT {(int)type}, '{name}', password_hash, '{name}', {schoolId}, created FROM accounts WHERE username = 'admin'"
            );
        // Maps each user name to its id for the placeholders. Accounts without a user name are
        // left out, because a dictionary accepts no null as a key.
        var ids = school.Query("SELECT username, id FROM accounts WHERE username IS NOT NULL").ToDictionary(row => row[0], row => row[1]);
        ids["secret"] = AesEncryption.Encrypt(TestClient.NewPassword);
        // Takes a practice that isn't part of an exam, because the row for getExerciseDetails is
        // about the pupil's ordinary practices.
        ids["practice"] = school.Query($"SELECT min(id) FROM practices WHERE pupil_id = {ids["salma"]} AND exam_id IS NULL")[0][0];
        // This client never signs in. No row names it as a caller, so every script in the table
        // has to refuse it.
        var clients = new Dictionary<string, TestClient> { ["nobody"] = school.CreateClient() };
        // All accounts sign in before the first script runs, since later rows change passwords,
        // block accounts and delete some of them.
        foreach (var name in AllUsernames.Split(' '))
            clients[name] = (await school.SignIn(name)).Client;

        foreach (var (script, fields, callers) in scripts)
        {
            (string, string)[] form =
            [
                .. fields
                    .Split('&', StringSplitOptions.RemoveEmptyEntries)
                    .Select(field => field.Split('=', 2))
                    .Select(field => (field[0], PlaceholderPattern().Replace(field[1], name => ids[name.Groups[1].Value]))),
            ];
            // Only these three answers count as a refusal. Any other one, even a different error,
            // means that the caller got past the check of rights, so a row needs no fields with
            // which the script would succeed.
            async Task<bool> IsRefused(string name) =>
                await clients[name].SendRequest(script, form)
                    is "error: not allowed"
                        or "error: session"
                        or "error: there is no such class";
            var allowed = callers.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The refused accounts have to come before the permitted ones, whose calls may change
            // the database. Only then does an equal dump prove that the refused calls changed
            // nothing.
            var before = school.DumpDatabase();
            // Of the ten clients, those not listed remain. For a row with AllUsernames that is
            // just the one without a session; for a row without callers it is all ten.
            foreach (var name in clients.Keys.Except(allowed))
                Assert.True(await IsRefused(name), $"{script} answers {name}.");
            Assert.Equal(before, school.DumpDatabase());
            // The permitted accounts call the script one after another on the same data, so it
            // must not refuse the later ones because of what an earlier call has changed.
            foreach (var name in allowed)
                Assert.False(await IsRefused(name), $"{script} refuses {name}.");
            school.Now = school.Now.AddMinutes(1); // a minute later, because accounts that keep the server busy for too long in one minute have to wait
        }
        // Nothing may have been logged during the whole run, neither by refused calls nor by
        // permitted ones.
        Assert.Empty(school.Log);
    }

    /// <summary>
    /// The columns of a line: the script, whether it changes something, whether it can be called without a session, then a column for each type of
    /// account, and the condition.
    /// </summary>
    [Theory]
    [InlineData(
        """
            "deletestudent",x,,x,,,,,,,"about one's child"
            """
    )]
    [InlineData(
        """
            "InsertClosedSchoolLessons",x,,,,,x,x,x,,""
            """
    )]
    [InlineData(
        """
            "changestudentpassword",x,,x,,,x,x,x,,"about one's child, or about a pupil whom one teaches or leads and as a teacher only where the school shows user names"
            """
    )]
    [InlineData(
        """
            "generalget students|id,name|",,,x,x,x,x,x,x,x,"named in StaffUsers"
            """
    )]
    public void The_table_of_rights_says_who_may_call_which_script(string row) => Assert.Contains(row, RightsTable.Lines);

    [GeneratedRegex(@"@(\w+)")]
    private static partial Regex PlaceholderPattern();
}
