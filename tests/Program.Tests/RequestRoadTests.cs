using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>The program's own requests against the school server.</summary>
public sealed class RequestRoadTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;
    readonly Stage stage = new();
    readonly AS_AccountInfo me = new();
    SchoolServer server = null!;
    ReplyRows rows = [];

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        await School.PutReady(folder);
        server = await SchoolServer.Start(folder, Content.Folder);
        AS_Credentials.phpScriptsLocation = server.Address;
        stage.Show(new SceneObject("Scene"));
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    string Ask(Action<Action<string>> request)
    {
        string? message = null;
        request(text => message = text);
        stage.Until(() => message != null);
        return message!;
    }

    ReplyRows Rows(Action<ReplyRows, Action<string>> request)
    {
        rows = [];
        var message = Ask(told => request(rows, told));
        Assert.DoesNotContain("error", message, StringComparison.OrdinalIgnoreCase);
        return rows;
    }

    string SignIn(string name) => Ask(told => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", told)).Split('!')[0];

    [Fact]
    public void A_pupil_comes_from_the_login_to_a_saved_practice()
    {
        var id = SignIn("salma");
        SignedIn.PupilRows = Rows((to, told) => StudentsController.TryToGetStudentinfo(me, id, "3", to, told));
        var pupil = SignedIn.Pupil;
        SchoolsFeaturesSettings.Take(Rows((to, told) => ObjectDictionaryMethods.tryToSchoolsFeatures(me, pupil.School, to, told)));
        Assert.Equal("1", SchoolsFeaturesSettings.AllowLevels);
        Assert.Contains(
            Rows(
                (to, told) =>
                    ExamController.GetExamNotification(me, pupil.Account, id, pupil.Country, FirebaseNotification.Token, "0", to, told)
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Contains(
            Rows(
                (to, told) =>
                    EventsController.GetEventNotification(me, pupil.Account, id, pupil.Country, FirebaseNotification.Token, "0", to, told)
            ),
            row => row is ["User_LeaderBoard_Data"]
        );
        Assert.Equal(11, Rows((to, told) => StudentsController.GetStudentPointsAndLevels(me, id, pupil.Grade, to, told))[0].Count);
        var unit = Rows(
            (to, told) => UnitsController.TryToGetUnits(me, id, pupil.Grade, pupil.Country, to, told, null, FirebaseNotification.Token, "0")
        )[1][0];
        var lesson = Rows((to, told) => LessonController.TryToGetLessons(me, id, unit, pupil.Grade, pupil.Country, "", to, told))
            .SkipWhile(row => row is not ["Lessons_Data"])
            .Skip(1)
            .First(row => new LessonRow(row).Questions > 0)[0];
        Assert.NotEmpty(
            Rows((to, told) => QusController.TryToGetQus(me, "id,qusid,IsPublished,difficulty", Conditions.OfLesson(lesson), to, told))
        );

        var result = $"{id},35,7,5,2,'03:09',null,1,{pupil.Grade},null";
        var details = ValueList.Rows(Enumerable.Range(0, 7).Select(i => ValueList.Row(58, "2!7!1", "it's \\no error, or?", "9", i < 5, 1)));
        Assert.NotEmpty(Rows((to, told) => ExerciseController.TryToAddExerciseResult(me, result, details, lesson, id, to, told)));
        var practice = Rows((to, told) => ExerciseController.TryToGetExerciseResult(me, id, lesson, "1", pupil.Grade, to, told))[0];
        Assert.Equal(
            "it's \\no error, or?",
            Rows((to, told) => ExerciseController.TryToGetExerciseDetalis(me, practice[6], to, told))[0][3]
        );
    }

    [Fact]
    public void Names_and_passwords_arrive_as_they_were_typed()
    {
        SignIn("ali");
        Assert.StartsWith("Account Info", Ask(told => AS_MySQLFieldMethods.TryToDownload(me, int.Parse(me["id"] ?? SignIn("ali")), told)));
        const string name = "Terror & \"Söhne\" + ليلى";
        me["displayname"] = name;
        // some cipher texts hold a "+", which a field escaped the wrong way would lose
        var password = Enumerable.Range(0, 1000).Select(i => "pass" + i).First(p => AesEncryption.Encrypt(p).Contains('+'));
        me["password"] = AesEncryption.Encrypt(password);
        Rows((to, told) => ObjectDictionaryMethods.TryToCheckInternalPass(me, AesEncryption.Encrypt("1234"), "", to, told));
        Assert.Equal("Success", Ask(told => ObjectDictionaryMethods.TryToUpdateAccountData(me, told)));
        var id = Ask(told => AS_MySQLFieldMethods.TryToLogin("ali", password, "", told)).Split('!')[0];
        Ask(told => AS_MySQLFieldMethods.TryToDownload(me, int.Parse(id), told));
        Assert.Equal(name, me["displayname"]);
        Assert.Equal(
            "ChangePassword_CurrPassNotMatch",
            Ask(told => AS_MySQLFieldMethods.TryToChangeAccountPassword(me, int.Parse(id), "wrong", "new", told))
        );
        Assert.Equal(
            "successfully added!",
            Ask(told =>
                AS_MySQLFieldMethods.TryToAddNoteInfo(
                    me,
                    "null",
                    NoteTables.General,
                    NoteTables.GeneralColumns,
                    ValueList.Row(3, "O'Neil", "07", "null", "a\\b \"c\""),
                    told
                )
            )
        );
        Assert.Contains("error", Ask(told => StudentsController.TryToDeleteStudent(me, "1", told))); // pupil 1 is somebody else's child
    }
}
