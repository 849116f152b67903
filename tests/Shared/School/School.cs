using Microsoft.Data.Sqlite;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>The demonstration school on a server of its own, and the stage of a program in which somebody has signed in.</summary>
sealed class School : IAsyncDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("school-").FullName;
    string DatabasePath => DatabasePathIn(folder);

    static string DatabasePathIn(string folder) => Path.Combine(folder, "school.db");

    public SchoolServer Server { get; private set; } = null!;
    public Stage Stage { get; private set; } = null!;

    /// <summary>The database of a new demonstration school, and the day on which it was created.</summary>
    static (DateTime Day, byte[] DatabaseBytes) newSchool;

    /// <summary>Copies a new demonstration school into a folder. Creating it each time would take longer than many tests.</summary>
    public static async Task CopyNewSchool(string folder)
    {
        var today = DateTime.Today; // midnight can pass while the school is created
        if (newSchool.Day != today)
        {
            var newSchoolFolder = Directory.CreateTempSubdirectory("school-").FullName;
            await (await SchoolServer.Start(newSchoolFolder, Content.Folder)).DisposeAsync();
            newSchool = (today, File.ReadAllBytes(DatabasePathIn(newSchoolFolder)));
            Directory.Delete(newSchoolFolder, recursive: true);
        }
        File.WriteAllBytes(DatabasePathIn(folder), newSchool.DatabaseBytes);
    }

    /// <summary>Starts the server of the demonstration school, or of a new and empty school if an administrator is given.</summary>
    /// <param name="clock">Returns the school's time, so that tests can change it; null for the real time.</param>
    public static async Task<School> Open(
        Func<DateTime>? clock = null,
        string? administrator = null,
        string questionStaff = "",
        MailSettings? mail = null,
        LoginProviderSettings? loginProviders = null
    )
    {
        var school = new School();
        Preferences.Reset();
        CurrentUser.Clear(); // an earlier test may have signed somebody in
        ExamDraft.DraftsByAuthor.Clear(); // an earlier test may have left drafts of exams
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        if (clock == null && administrator == null)
            await CopyNewSchool(school.folder);
        school.Server = await SchoolServer.Start(
            school.folder,
            Content.Folder,
            log: Log.Warning,
            getTime: clock,
            options: new()
            {
                Administrator = administrator == null ? null : new("Oak School", administrator, "1234"),
                QuestionStaff = questionStaff,
                Mail = mail,
                LoginProviders = loginProviders,
            }
        );
        Settings.Set("DataFolder", school.folder);
        Settings.Set("DocumentsFolder", school.folder);
        Settings.Set("VersionServiceAddress", AS_Credentials.phpScriptsLocation = school.Server.Address);
        QuestionStock.Banks = Banks.All;
        return school;
    }

    public async ValueTask DisposeAsync()
    {
        EncryptedStore.WaitForWrites();
        await Server.DisposeAsync();
        Settings.Set("DataFolder", "");
        Settings.Set("DocumentsFolder", "");
        DeleteFolder(folder);
    }

    /// <summary>Deletes a folder. Tries again if that fails, because a screen may still be saving the school's picture there.</summary>
    public static void DeleteFolder(string folder)
    {
        for (int attempt = 0; ; attempt++)
            try
            {
                Directory.Delete(folder, recursive: true);
                return;
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(20);
            }
    }

    /// <summary>Changes the school's database directly, without the server, and checks that a row has changed.</summary>
    public void ExecuteSql(string sql) => Assert.NotEqual(0, RunCommand(sql, command => command.ExecuteNonQuery()));

    /// <summary>Whether a table of the database has a row that meets a condition.</summary>
    /// <param name="tableAndCondition">For example "practices WHERE pupil_id = 7".</param>
    public bool HasRow(string tableAndCondition) =>
        RunCommand($"SELECT EXISTS (SELECT 1 FROM {tableAndCondition})", command => (long)command.ExecuteScalar()!) == 1;

    T RunCommand<T>(string sql, Func<SqliteCommand, T> execute)
    {
        using var database = new SqliteConnection($"Data Source={DatabasePath};Pooling=False");
        database.Open();
        using var command = new SqliteCommand(sql, database);
        return execute(command);
    }

    /// <summary>Signs a pupil in without the login screen.</summary>
    public void SignIn(string name)
    {
        Stage = new Stage();
        Stage.ShowScene(new SceneObject("Scene"));
        var id = SendRequest(callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!')[0];
        CurrentUser.PupilReply = [];
        SendRequest(callback => StudentsController.TryToGetStudentinfo(CurrentUser.Account, id, "3", CurrentUser.PupilReply, callback));
        List<List<string>> features = [];
        SendRequest(callback =>
            ObjectDictionaryMethods.tryToSchoolsFeatures(CurrentUser.Account, CurrentUser.Pupil.SchoolId, features, callback)
        );
        SchoolsFeaturesSettings.ReadReply(features);
        (CurrentUser.AccountTypeNumber, CurrentUser.PupilId, CurrentUser.Grade) = ("3", id, CurrentUser.Pupil.Grade);
    }

    /// <summary>Signs a member of staff in without the login screen.</summary>
    public void SignIn(string name, AccountType type)
    {
        Stage = new Stage();
        Stage.ShowScene(new SceneObject("Scene"));
        var reply = SendRequest(callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!');
        SendRequest(callback => AS_MySQLFieldMethods.TryToDownload(CurrentUser.Account, int.Parse(reply[0], NumberText.Culture), callback));
        (CurrentUser.AccountTypeNumber, CurrentUser.SchoolId, CurrentUser.SchoolName, CurrentUser.SchoolLogo) = (
            $"{(int)type}",
            reply[2],
            reply[3],
            reply[4]
        );
        List<List<string>> features = [];
        SendRequest(callback => ObjectDictionaryMethods.tryToSchoolsFeatures(CurrentUser.Account, reply[2], features, callback));
        SchoolsFeaturesSettings.ReadReply(features);
    }

    /// <summary>Sends the result of a practice to the server, for the pupil who has signed in.</summary>
    public void SendPracticeResult(int rightCount, int questionCount, int lessonId = 211)
    {
        var pupil = CurrentUser.Pupil;
        var answers = ValueList.JoinRows(
            Enumerable.Range(0, questionCount).Select(i => ValueList.FormatRow(1267, "195!1", "0.195", "0.195", i < rightCount, 1))
        );
        List<List<string>> points = [];
        SendRequest(callback =>
            ExerciseController.TryToAddExerciseResult(
                CurrentUser.Account,
                $"{pupil.Id},{questionCount * rightCount},{questionCount},{rightCount},{questionCount - rightCount},'{lessonId % 60:00}:{rightCount:00}',null,1,{pupil.Grade},null",
                answers,
                $"{lessonId}",
                pupil.AccountId,
                points,
                callback
            )
        );
    }

    /// <summary>Sends a request, waits for the reply, and returns what the request's callback gets.</summary>
    public string SendRequest(Action<Action<string>> request)
    {
        string? reply = null;
        request(text => reply = text);
        Stage.WaitUntil(() => reply != null);
        return reply!;
    }
}
