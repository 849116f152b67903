/*
 * Signs a pupil in through the login screen against a real server started on a temporary folder.
 * InitializeAsync registers the scenes the stage may load, Open shows the login scene, and SignIn
 * types and clicks as a user would. Arrive and Wait then hold the test until the answer has come,
 * since the server replies in its own time.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Server;
using Vantoq.Wire;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>People come in and go out, with real clicks and the real server.</summary>
public sealed class SignInTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("signin-").FullName;
    readonly Stage stage = new();
    SchoolServer server = null!;
    Window window = null!;

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        Settings.Set("DataFolder", folder);
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        server = await SchoolServer.Start(folder, Content.Folder);
        // The address exists only once the server has started, so this setting has to follow it
        // and precede the first scene.
        Settings.Set("VersionServiceAddress", server.Address);
        stage.Scenes["LoginScene"] = LoginScene.Make;
        stage.Scenes["StudentGUIScene"] = StudentGUIScene.Make;
        stage.Scenes["StudentEnterScene"] = PlainHome.Make;
        // A bare object is enough here, as the test checks only that the scene's name is reached.
        stage.Scenes["UnitsScene"] = () => new SceneObject("Units");
    }
    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Settings.Set("DataFolder", "");
        // Comes after the server's disposal, since the server was started on this folder.
        Directory.Delete(folder, recursive: true);
    }

    void Open()
    {
        window = Screens.Show(stage);
        stage.Load("LoginScene");
        Arrive("LoginScene");
    }
    /// <summary>The scene is there and has heard from the server.</summary>
    void Arrive(string scene)
    {
        Wait(() => stage.SceneName == scene && stage.Find("TransitionCanvas") == null);
        Wait(() => stage.Find<ErrorProvider>()?.Object.Active != true);
    }
    void Wait(Func<bool> until)
    {
        // Up to 2000 rounds with a 2 ms sleep give at least about 4 seconds before failing. The
        // condition is evaluated again after the loop, so it must be harmless to repeat.
        for (int i = 0; i < 2000 && !until(); i++) { Thread.Sleep(2); window.Settle(1); }
        if (!until()) Assert.Fail($"Nothing came; see {window.Save("nothing-came")}.");
        window.Settle();
    }
    void SignIn(string name, string password)
    {
        window.Type(stage.Find<InputField>("username")!, name);
        window.Type(stage.Find<InputField>("password")!, password);
        window.Click(stage.Find<Button>("LogIn")!);
    }

    [AvaloniaFact]
    public void A_pupil_signs_in_and_finds_the_lessons()
    {
        Open();
        window.Save("login-ar");
        SignIn("salma", "1234");
        Arrive("StudentGUIScene");
        window.Save("home-ar");
        window.Click(stage.Find<Button>("Practise")!);
        Wait(() => stage.SceneName == "UnitsScene");
    }
}
