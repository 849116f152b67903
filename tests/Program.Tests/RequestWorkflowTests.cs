/*
 * Runs chains of requests from the program's controllers against a school server in a temporary
 * folder and checks the replies. One test follows a pupil from the login to a saved practice, the
 * other sends a parent's name, password and note with characters that are easily damaged on the
 * way. Both wait for each reply before they go on, because later requests use ids and account data
 * from earlier ones. The account object is shared by all requests of a test, and downloads and
 * edits change it in place.
 */
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Sends requests to the real server through the program's own controllers, without any screens.</summary>
public sealed class RequestWorkflowTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;
    readonly Stage stage = new();
    readonly AS_AccountInfo account = new();
    /// <summary>
    /// Set by InitializeAsync. xUnit makes a new instance of the class for each test, so no test
    /// meets the server or the folder of another.
    /// </summary>
    SchoolServer server = null!;
    ReplyRows rows = [];

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        // The school must be in the folder before the server starts there, and the server's
        // address exists only after the start. The scene comes last, and SendRequest waits on this
        // stage for its replies.
        await School.CopyNewSchool(folder);
        server = await SchoolServer.Start(folder, Content.Folder);
        AS_Credentials.phpScriptsLocation = server.Address;
        stage.ShowScene(new SceneObject("Scene"));
    }

    public async ValueTask DisposeAsync()
    {
        // Stopping the server first releases the folder, which is then deleted with everything in
        // it.
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Starts the request and waits on the stage until the callback has stored a message. Any
    /// message ends the wait, even an empty one, because only null stands for "no reply yet".
    /// </summary>
    string SendRequest(Action<Action<string>> request)
    {
        string? message = null;
        request(text => message = text);
        stage.WaitUntil(() => message != null);
        return message!;
    }

    /// <summary>
    /// Returns the rows that the request has filled in by the time its message arrives. A message
    /// with "error" in any casing fails the test here, so callers that expect a refusal must use
    /// SendRequest.
    /// </summary>
    ReplyRows RequestRows(Action<ReplyRows, Action<string>> request)
    {
        rows = [];
        var message = SendRequest(callback => request(rows, callback));
        Assert.DoesNotContain("error", message, StringComparison.OrdinalIgnoreCase);
        return rows;
    }

    /// <summary>
    /// Takes the text before the first "!" of the login reply as the id. A reply without "!" is
    /// returned whole, so a refused login shows up only in what is done with the id.
    /// </summary>
    string SignInAndReadId(string username) =>
        SendRequest(callback => AS_MySQLFieldMethods.TryToLogin(username, "1234", "", callback)).Split('!')[0];

    [Fact]
    public void All_requests_from_a_pupils_login_to_a_saved_practice_succeed()
    {
        var id = SignInAndReadId("salma");
        // CurrentUser.Pupil is read only after this reply is stored, and supplies the school,
        // account, country and grade for the requests below.
        CurrentUser.PupilReply = RequestRows((rows, callback) => StudentsController.TryToGetStudentinfo(account, id, "3", rows, callback));
        var pupil = CurrentUser.Pupil;
        SchoolsFeaturesSettings.ReadReply(
            RequestRows((rows, callback) => ObjectDictionaryMethods.tryToSchoolsFeatures(account, pupil.SchoolId, rows, callback))
        );
        Assert.Equal("1", SchoolsFeaturesSettings.AllowLevels);
        Assert.Contains(
            RequestRows(
                (rows, callback) =>
                    ExamController.GetExamNotification(
                        account,
                        pupil.AccountId,
                        id,
                        pupil.Country,
                        FirebaseNotification.Token,
                        "0",
                        rows,
                        callback
                    )
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Contains(
            RequestRows(
                (rows, callback) =>
                    EventsController.GetEventNotification(
                        account,
                        pupil.AccountId,
                        id,
                        pupil.Country,
                        FirebaseNotification.Token,
                        "0",
                        rows,
                        callback
                    )
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Equal(
            11,
            RequestRows((rows, callback) => StudentsController.GetStudentPointsAndLevels(account, id, pupil.Grade, rows, callback))[0].Count
        );
        // The unit's id is the first field of the second row, as the row at index 0 is passed
        // over.
        var unit = RequestRows(
            (rows, callback) =>
                UnitsController.TryToGetUnits(
                    account,
                    id,
                    pupil.Grade,
                    pupil.Country,
                    rows,
                    callback,
                    null,
                    FirebaseNotification.Token,
                    "0"
                )
        )[1][0];
        // Everything up to and including the marker row is skipped, since LessonRow can read only
        // the lessons after it. The first lesson with questions is taken, so that the question
        // request has something to return.
        var lesson = RequestRows(
                (rows, callback) => LessonController.TryToGetLessons(account, id, unit, pupil.Grade, pupil.Country, "", rows, callback)
            )
            .SkipWhile(row => row is not ["Lessons_Data"])
            .Skip(1)
            .First(row => new LessonRow(row).QuestionCount > 0)[0];
        Assert.NotEmpty(
            RequestRows(
                (rows, callback) =>
                    QusController.TryToGetQus(account, "id,qusid,IsPublished,difficulty", Conditions.ForLesson(lesson), rows, callback)
            )
        );

        // The counts 7, 5 and 2 fit the seven detail rows built next, of which the first five have
        // true and the last two false.
        var result = $"{id},35,7,5,2,'03:09',null,1,{pupil.Grade},null";
        var details = ValueList.JoinRows(
            Enumerable.Range(0, 7).Select(i => ValueList.FormatRow(58, "2!7!1", "it's \\no error, or?", "9", i < 5, 1))
        );
        Assert.NotEmpty(
            RequestRows((rows, callback) => ExerciseController.TryToAddExerciseResult(account, result, details, lesson, id, rows, callback))
        );
        // Field 6 of the saved practice is the key to its details, where the text sent above must
        // stand unchanged in field 3 of the first row.
        var practice = RequestRows(
            (rows, callback) => ExerciseController.TryToGetExerciseResult(account, id, lesson, "1", pupil.Grade, rows, callback)
        )[0];
        Assert.Equal(
            "it's \\no error, or?",
            RequestRows((rows, callback) => ExerciseController.TryToGetExerciseDetalis(account, practice[6], rows, callback))[0][3]
        );
    }

    [Fact]
    public void Names_and_passwords_with_special_characters_reach_the_server_unchanged()
    {
        SignInAndReadId("ali");
        // The id is taken from the account if it has one, otherwise from a second login.
        Assert.StartsWith(
            "Account Info",
            SendRequest(callback =>
                AS_MySQLFieldMethods.TryToDownload(account, int.Parse(account["id"] ?? SignInAndReadId("ali")), callback)
            )
        );
        const string name = "Terror & \"Söhne\" + ليلى";
        account["displayname"] = name;
        // a password whose encrypted text has a "+", because a wrongly escaped request would lose this sign
        var password = Enumerable
            .Range(0, 1000)
            .Select(i => "password" + i)
            .First(candidate => AesEncryption.Encrypt(candidate).Contains('+'));
        account["password"] = AesEncryption.Encrypt(password);
        RequestRows(
            (rows, callback) => ObjectDictionaryMethods.TryToCheckInternalPass(account, AesEncryption.Encrypt("1234"), "", rows, callback)
        );
        Assert.Equal("Success", SendRequest(callback => ObjectDictionaryMethods.TryToUpdateAccountData(account, callback)));
        // The login takes the plain password, while the account above was given the encrypted one,
        // so it succeeds only if the server decrypted exactly the same text. The new download
        // replaces the local name with the stored one before they are compared.
        var id = SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", password, "", callback)).Split('!')[0];
        SendRequest(callback => AS_MySQLFieldMethods.TryToDownload(account, int.Parse(id), callback));
        Assert.Equal(name, account["displayname"]);
        Assert.Equal(
            "ChangePassword_CurrPassNotMatch",
            SendRequest(callback => AS_MySQLFieldMethods.TryToChangeAccountPassword(account, int.Parse(id), "wrong", "new", callback))
        );
        Assert.Equal(
            "successfully added!",
            SendRequest(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInfo(
                    account,
                    "null",
                    SupportTables.GeneralTable,
                    SupportTables.GeneralColumns,
                    ValueList.FormatRow(3, "O'Neil", "07", "null", "a\\b \"c\""),
                    callback
                )
            )
        );
        // pupil 1 is somebody else's child
        Assert.Contains("error", SendRequest(callback => StudentsController.TryToDeleteStudent(account, "1", callback)));
    }
}
