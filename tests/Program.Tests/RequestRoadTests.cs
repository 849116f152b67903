/*
 * Sends the program's own requests to a school server that runs in a temporary folder, with no
 * screens involved. InitializeAsync starts the server and points the request code at its address,
 * the tests then chain requests so that the reply to one supplies the ids for the next, and
 * DisposeAsync clears up. Ask turns a request with a callback into a call that waits for the
 * message, and Rows builds on it for requests that also fill a list of rows.
 */
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>The program's own requests against the school server.</summary>
public sealed class RequestRoadTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;
    readonly Stage stage = new();
    readonly AS_AccountInfo me = new();
    /// <summary>
    /// Filled in by InitializeAsync, which xUnit awaits before the test runs.
    /// </summary>
    SchoolServer server = null!;
    ReplyRows rows = [];

    public async ValueTask InitializeAsync()
    {
        // Preferences, keys and the server address are static, so each test sets them anew. The
        // keys must be in place before anything is encrypted, and the address is known only once
        // the server has started.
        Preferences.Reset();
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        await School.PutReady(folder);
        server = await SchoolServer.Start(folder, Content.Folder);
        AS_Credentials.phpScriptsLocation = server.Address;
        stage.Show(new SceneObject("Scene"));
    }

    public async ValueTask DisposeAsync()
    {
        // The server works in the folder, so it has to stop before the folder is deleted.
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    string Ask(Action<Action<string>> request)
    {
        // Null means that no reply has come yet, so an empty reply also ends the wait.
        string? message = null;
        request(text => message = text);
        stage.Until(() => message != null);
        return message!;
    }

    ReplyRows Rows(Action<ReplyRows, Action<string>> request)
    {
        // Each request gets a fresh list, so rows of an earlier reply can't mix with the new ones.
        // Only the message is searched for "error", not the rows.
        rows = [];
        var message = Ask(callback => request(rows, callback));
        Assert.DoesNotContain("error", message, StringComparison.OrdinalIgnoreCase);
        return rows;
    }

    /// <summary>
    /// The id is the part of the reply before the first "!": "12!x" would give "12". A reply
    /// without this sign comes back whole.
    /// </summary>
    string SignIn(string name) => Ask(callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!')[0];

    [Fact]
    public void A_pupil_comes_from_the_login_to_a_saved_practice()
    {
        var id = SignIn("salma");
        SignedIn.PupilRows = Rows((to, callback) => StudentsController.TryToGetStudentinfo(me, id, "3", to, callback));
        var pupil = SignedIn.Pupil;
        SchoolsFeaturesSettings.Take(Rows((to, callback) => ObjectDictionaryMethods.tryToSchoolsFeatures(me, pupil.School, to, callback)));
        Assert.Equal("1", SchoolsFeaturesSettings.AllowLevels);
        Assert.Contains(
            Rows(
                (to, callback) =>
                    ExamController.GetExamNotification(me, pupil.Account, id, pupil.Country, FirebaseNotification.Token, "0", to, callback)
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Contains(
            Rows(
                (to, callback) =>
                    EventsController.GetEventNotification(
                        me,
                        pupil.Account,
                        id,
                        pupil.Country,
                        FirebaseNotification.Token,
                        "0",
                        to,
                        callback
                    )
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Equal(11, Rows((to, callback) => StudentsController.GetStudentPointsAndLevels(me, id, pupil.Grade, to, callback))[0].Count);
        var unit = Rows(
            (to, callback) =>
                UnitsController.TryToGetUnits(me, id, pupil.Grade, pupil.Country, to, callback, null, FirebaseNotification.Token, "0")
        )[1][0];
        // The lesson rows begin after the marker row, which Skip(1) drops. A lesson with questions
        // is needed because the next request must return some.
        var lesson = Rows((to, callback) => LessonController.TryToGetLessons(me, id, unit, pupil.Grade, pupil.Country, "", to, callback))
            .SkipWhile(row => row is not ["Lessons_Data"])
            .Skip(1)
            .First(row => new LessonRow(row).Questions > 0)[0];
        Assert.NotEmpty(
            Rows(
                (to, callback) =>
                    QusController.TryToGetQus(me, "id,qusid,IsPublished,difficulty", Conditions.OfLesson(lesson), to, callback)
            )
        );

        // The 7, 5 and 2 agree with the details below: seven rows, with i < 5 true for 0 to 4 and
        // false for 5 and 6.
        var result = $"{id},35,7,5,2,'03:09',null,1,{pupil.Grade},null";
        // The quote, the backslash before an "n", the comma and the word "error" must all come
        // back unchanged when the details are read again.
        var details = ValueList.Rows(Enumerable.Range(0, 7).Select(i => ValueList.Row(58, "2!7!1", "it's \\no error, or?", "9", i < 5, 1)));
        Assert.NotEmpty(Rows((to, callback) => ExerciseController.TryToAddExerciseResult(me, result, details, lesson, id, to, callback)));
        var practice = Rows((to, callback) => ExerciseController.TryToGetExerciseResult(me, id, lesson, "1", pupil.Grade, to, callback))[0];
        Assert.Equal(
            "it's \\no error, or?",
            Rows((to, callback) => ExerciseController.TryToGetExerciseDetalis(me, practice[6], to, callback))[0][3]
        );
    }

    [Fact]
    public void Names_and_passwords_arrive_as_they_were_typed()
    {
        SignIn("ali");
        Assert.StartsWith(
            "Account Info",
            Ask(callback => AS_MySQLFieldMethods.TryToDownload(me, int.Parse(me["id"] ?? SignIn("ali")), callback))
        );
        const string name = "Terror & \"Söhne\" + ليلى";
        me["displayname"] = name;
        // some cipher texts hold a "+", which a field escaped the wrong way would lose
        var password = Enumerable.Range(0, 1000).Select(i => "pass" + i).First(p => AesEncryption.Encrypt(p).Contains('+'));
        me["password"] = AesEncryption.Encrypt(password);
        Rows((to, callback) => ObjectDictionaryMethods.TryToCheckInternalPass(me, AesEncryption.Encrypt("1234"), "", to, callback));
        Assert.Equal("Success", Ask(callback => ObjectDictionaryMethods.TryToUpdateAccountData(me, callback)));
        // Signing in with the new password shows that it has arrived. The download then refills
        // the account, as the name in it would otherwise be just the one set above.
        var id = Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", password, "", callback)).Split('!')[0];
        Ask(callback => AS_MySQLFieldMethods.TryToDownload(me, int.Parse(id), callback));
        Assert.Equal(name, me["displayname"]);
        Assert.Equal(
            "ChangePassword_CurrPassNotMatch",
            Ask(callback => AS_MySQLFieldMethods.TryToChangeAccountPassword(me, int.Parse(id), "wrong", "new", callback))
        );
        // The values hold a quote, a leading zero, the word "null" and a backslash, and the reply
        // shows that the server accepts them together.
        Assert.Equal(
            "successfully added!",
            Ask(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInfo(
                    me,
                    "null",
                    SupportTables.General,
                    SupportTables.GeneralColumns,
                    ValueList.Row(3, "O'Neil", "07", "null", "a\\b \"c\""),
                    callback
                )
            )
        );
        Assert.Contains("error", Ask(callback => StudentsController.TryToDeleteStudent(me, "1", callback))); // pupil 1 is somebody else's child
    }
}
