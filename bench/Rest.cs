using Avalonia.Controls;
using Screens = Vantoq.Common.Screens;

namespace Vantoq.Bench;

/// <summary>The whole program in its window, with nobody there: the sign-in, and a pupil's home.</summary>
sealed class Rest : Measurement
{
    public override string Name => "rest";
    public override string What => "what a scene takes of a core while nobody touches it";

    protected override void Measure(string[] options)
    {
        var data = Directory.CreateTempSubdirectory("vantoq");
        Environment.SetEnvironmentVariable("VANTOQ_DataFolder", data.FullName);
        Environment.SetEnvironmentVariable("VANTOQ_FirstScene", Screens.SignIn); // newcomers would be welcomed first
        Window.WindowOpenedEvent.AddClassHandler<Window>(
            async (window, _) =>
            {
                var stage = ((StageView)window.Content!).Stage;
                await Share("sign-in");
                (stage.Find<InputField>("username")!.Value, stage.Find<InputField>("password")!.Value) = ("salma", "1234");
                stage.Find<LoginManager>()!.Enter();
                while (stage.SceneName != Screens.PupilHome)
                    await Task.Delay(100);
                await Share("home");
                window.Close();
            }
        );
        Desktop.Program.Main([]);
        data.Delete(recursive: true);
    }

    async Task Share(string scene)
    {
        // A home screen asks for messages every half minute. The first request warms up the JIT compiler during the wait, and the second one is measured.
        const double seconds = 30;
        await Task.Delay(TimeSpan.FromSeconds(seconds + 5));
        var before = Environment.CpuUsage.TotalTime;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        Tell(scene, (Environment.CpuUsage.TotalTime - before).TotalSeconds / seconds * 100, "%", atMost: .5);
    }
}
