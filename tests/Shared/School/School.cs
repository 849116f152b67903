using Microsoft.Data.Sqlite;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>The demonstration school on a server of its own, and a window in which somebody has signed in.</summary>
sealed class School : IAsyncDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("school-").FullName;
    string Database => DatabaseIn(folder);

    static string DatabaseIn(string folder) => Path.Combine(folder, "school.db");

    public SchoolServer Server { get; private set; } = null!;
    public Stage Stage { get; private set; } = null!;

    static (DateTime Day, byte[] Database) ready;

    /// <summary>Puts a copy of the new demonstration school into a folder, because creating the school takes longer than many tests.</summary>
    public static async Task PutReady(string folder)
    {
        var today = DateTime.Today; // midnight can pass while the school is created
        if (ready.Day != today)
        {
            var first = Directory.CreateTempSubdirectory("school-").FullName;
            await (await SchoolServer.Start(first, Content.Folder)).DisposeAsync();
            ready = (today, File.ReadAllBytes(DatabaseIn(first)));
            Directory.Delete(first, recursive: true);
        }
        File.WriteAllBytes(DatabaseIn(folder), ready.Database);
    }

    /// <summary><paramref name="now"/> is a clock that tests can move. With an administrator, the school is a new and empty one.</summary>
    public static async Task<School> Open(
        Func<DateTime>? now = null,
        string? administrator = null,
        string questionStaff = "",
        MailSettings? mail = null,
        LoginProviderSettings? loginProviders = null
    )
    {
        var school = new School();
        Preferences.Reset();
        SignedIn.Forget(); // an earlier test may have signed somebody in
        ExamDraft.Unfinished.Clear(); // or may have left unfinished exams
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        if (now == null && administrator == null)
            await PutReady(school.folder);
        school.Server = await SchoolServer.Start(
            school.folder,
            Content.Folder,
            log: Log.Warning,
            now: now,
            hosting: new()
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
        EncryptedStore.Finish();
        await Server.DisposeAsync();
        Settings.Set("DataFolder", "");
        Settings.Set("DocumentsFolder", "");
        Remove(folder);
    }

    /// <summary>Tries again if the folder isn't empty: a screen may still be saving the school's picture there.</summary>
    public static void Remove(string folder)
    {
        for (int tries = 0; ; tries++)
            try
            {
                Directory.Delete(folder, recursive: true);
                return;
            }
            catch (IOException) when (tries < 100)
            {
                Thread.Sleep(20);
            }
    }

    /// <summary>Changes the school's database directly, without the server.</summary>
    public void Change(string sql) => Assert.NotEqual(0, Run(sql, command => command.ExecuteNonQuery()));

    /// <summary>Whether the database has such a row.</summary>
    /// <param name="row">A table and a condition.</param>
    public bool Has(string row) => Run($"SELECT EXISTS (SELECT 1 FROM {row})", command => (long)command.ExecuteScalar()!) == 1;

    T Run<T>(string sql, Func<SqliteCommand, T> run)
    {
        using var database = new SqliteConnection($"Data Source={Database};Pooling=False");
        database.Open();
        using var command = new SqliteCommand(sql, database);
        return run(command);
    }

    /// <summary>Signs a pupil in without the login's screen.</summary>
    public void SignIn(string name)
    {
        Stage = new Stage();
        Stage.Show(new SceneObject("Scene"));
        var id = Ask(callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!')[0];
        SignedIn.PupilRows = [];
        Ask(callback => StudentsController.TryToGetStudentinfo(SignedIn.Account, id, "3", SignedIn.PupilRows, callback));
        List<List<string>> features = [];
        Ask(callback => ObjectDictionaryMethods.tryToSchoolsFeatures(SignedIn.Account, SignedIn.Pupil.School, features, callback));
        SchoolsFeaturesSettings.Take(features);
        (SignedIn.TypeNumber, SignedIn.PupilId, SignedIn.Grade) = ("3", id, SignedIn.Pupil.Grade);
    }

    /// <summary>Signs staff in without the login's screen.</summary>
    public void SignIn(string name, AccountType type)
    {
        Stage = new Stage();
        Stage.Show(new SceneObject("Scene"));
        var reply = Ask(callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!');
        Ask(callback => AS_MySQLFieldMethods.TryToDownload(SignedIn.Account, int.Parse(reply[0], NumberText.Culture), callback));
        (SignedIn.TypeNumber, SignedIn.SchoolId, SignedIn.SchoolName, SignedIn.SchoolLogo) = ($"{(int)type}", reply[2], reply[3], reply[4]);
        List<List<string>> features = [];
        Ask(callback => ObjectDictionaryMethods.tryToSchoolsFeatures(SignedIn.Account, reply[2], features, callback));
        SchoolsFeaturesSettings.Take(features);
    }

    /// <summary>Sends the result of a practice for the pupil who has signed in.</summary>
    public void Practise(int right, int of, int lesson = 211)
    {
        var pupil = SignedIn.Pupil;
        var answers = ValueList.Rows(Enumerable.Range(0, of).Select(i => ValueList.Row(1267, "195!1", "0.195", "0.195", i < right, 1)));
        List<List<string>> points = [];
        Ask(callback =>
            ExerciseController.TryToAddExerciseResult(
                SignedIn.Account,
                $"{pupil.Id},{of * right},{of},{right},{of - right},'{lesson % 60:00}:{right:00}',null,1,{pupil.Grade},null",
                answers,
                $"{lesson}",
                pupil.Account,
                points,
                callback
            )
        );
    }

    public string Ask(Action<Action<string>> request)
    {
        string? message = null;
        request(text => message = text);
        Stage.Until(() => message != null);
        return message!;
    }
}
