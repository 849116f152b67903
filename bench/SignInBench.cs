using System.Diagnostics;
using Vantoq.Server;

namespace Vantoq.Bench;

/// <summary>Before an exam a whole school signs in, each with a password that takes long to check, while others practise.</summary>
sealed class SignInBench : Measurement
{
    const int Pupils = 300,
        Others = 20,
        Seconds = 10;

    public override string Name => "signin";
    public override string What => $"{Pupils} pupils who sign in within {Seconds} seconds, while {Others} others save practices";

    protected override void Measure(string[] options) => SignIn().GetAwaiter().GetResult();

    async Task SignIn()
    {
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var names = await LoadBench.Class(server.Address, Pupils + Others);
        var others = await Task.WhenAll(names[Pupils..].Select(name => Visitor.SignIn(server.Address, name)));
        var (lesson, questions) = await LoadBench.FirstLesson(others[0], LoadBench.Unit);
        foreach (var other in others)
            other.Waits.Clear();

        var watch = Stopwatch.StartNew();
        using var isOver = new CancellationTokenSource();
        var saving = Task.WhenAll(others.Select(Save));
        var pupils = await Task.WhenAll(names[..Pupils].Select(SignInLater));
        var late = watch.Elapsed.TotalSeconds - Seconds;
        await isOver.CancelAsync();
        await saving;

        Tell("everybody was in after these seconds more", late, "s", atMost: 3);
        Tell("the slowest sign-in", pupils.Max(pupil => pupil.Waits[0]), "ms");
        Tell("the slowest of the others who saved", others.Max(other => other.Waits.Max()), "ms", atMost: 1000);

        async Task Save(Visitor other)
        {
            while (!isOver.IsCancellationRequested)
            {
                await LoadBench.Save(other, lesson, questions);
                await Task.Delay(200);
            }
        }
        async Task<Visitor> SignInLater(string name, int place)
        {
            await Task.Delay(TimeSpan.FromSeconds((double)Seconds * place / Pupils));
            return await Visitor.SignIn(server.Address, name);
        }
    }
}
