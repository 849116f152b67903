using Avalonia.Controls;
using Screens = Vantoq.Common.Screens;

namespace Vantoq.Bench;

/// <summary>Measures the whole program while nobody uses it, on the sign-in screen and on a pupil's home screen.</summary>
sealed class IdleBench : Measurement
{
    public override string Name => "rest";
    public override string Description => "what a scene takes of a core while nobody touches it";

    protected override void Measure(string[] options)
    {
        var dataFolder = Directory.CreateTempSubdirectory("vantoq");
        Environment.SetEnvironmentVariable("VANTOQ_DataFolder", dataFolder.FullName);
        Environment.SetEnvironmentVariable("VANTOQ_FirstScene", Screens.SignIn); // without this setting, new users see a start screen before the sign-in
        Window.WindowOpenedEvent.AddClassHandler<Window>(
            async (window, _) =>
            {
                var stage = ((StageView)window.Content!).Stage;
                await MeasureProcessorShare("sign-in");
                (stage.Find<InputField>("username")!.Value, stage.Find<InputField>("password")!.Value) = ("salma", "1234");
                stage.Find<LoginManager>()!.CheckFormAndSignIn();
                while (stage.SceneName != Screens.PupilHome)
                    await Task.Delay(100);
                await MeasureProcessorShare("home");
                window.Close();
            }
        );
        Desktop.Program.Main([]);
        dataFolder.Delete(recursive: true);
    }

    async Task MeasureProcessorShare(string scene)
    {
        // A home screen asks for messages every half minute. The first request warms up the JIT compiler during the wait, and the second one is measured.
        const double seconds = 30;
        await Task.Delay(TimeSpan.FromSeconds(seconds + 5));
        var previousProcessorTime = Environment.CpuUsage.TotalTime;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        PrintResult(scene, (Environment.CpuUsage.TotalTime - previousProcessorTime).TotalSeconds / seconds * 100, "%", atMost: .5);
    }
}
