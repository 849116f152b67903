using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Media.Imaging;
using Avalonia.Platform;

[assembly: AvaloniaTestApplication(typeof(Vantoq.Tests.TestWindow))]
[assembly: AssemblyFixture(typeof(Vantoq.Tests.StartedToolkit))]
[assembly: Vantoq.Tests.EndsItsScene]
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)] // a toolkit for each test would take longer than the tests

namespace Vantoq.Tests;

/// <summary>
/// Shows scenes in a window without a screen and uses them as a person would. Mark the tests [AvaloniaFact].
/// Frames run only when a test asks for them, so nothing depends on the machine's speed.
/// </summary>
public static class TestWindow
{
    /// <summary>The folder for pictures that people look at. Without it none are made: they would take half of the tests' time.</summary>
    static readonly string? pictures = Environment.GetEnvironmentVariable("VANTOQ_PICTURES");

    public static AppBuilder BuildAvaloniaApp() =>
        ViewApplication.Builder.UseSkia().UseHarfBuzz().UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });

    /// <summary>Errors in clicks and frames. The program only logs them, but they make a test fail.</summary>
    static readonly List<Exception> errors = [];
    static Predicate<Exception> isExpected = _ => false;

    static TestWindow() =>
        Log.Caught += e =>
        {
            if (!isExpected(e))
                errors.Add(e);
        };

    /// <summary>Allows errors that a test causes on purpose, until the next window is shown.</summary>
    public static void Expect(Predicate<Exception> error) => isExpected = error;

    // ---- showing

    /// <summary>Puts a scene on a fresh stage in a window of half the canvas's size.</summary>
    public static Window Show(SceneObject scene, double canvasHeight = Stage.DesignHeight)
    {
        var stage = new Stage();
        stage.Root.Size = (Stage.CanvasWidth, canvasHeight);
        stage.Show(scene);
        return Show(stage, canvasHeight);
    }

    public static Window Show(Stage stage, double canvasHeight = Stage.DesignHeight) =>
        Open(new StageView(stage) { RunsFrames = false, CanvasHeight = canvasHeight }, Stage.CanvasWidth / 2, canvasHeight / 2, Unseen);

    /// <summary>Shows the stage in a window of any shape; the canvas follows it.</summary>
    public static Window ShowIn(Stage stage, double width, double height) =>
        Open(new StageView(stage) { RunsFrames = false }, width, height, scaling: 1);

    static Window? last;
    static Stage? shown;

    static Window Open(StageView view, double width, double height, double scaling)
    {
        errors.Clear();
        isExpected = _ => false;
        last?.Close();
        if (shown != view.Stage)
            EndLast();
        shown = view.Stage;
        var window = last = new Window
        {
            Width = width,
            Height = height,
            Content = view,
        };
        window.SetRenderScaling(scaling);
        window.Show();
        Settle(window);
        return window;
    }

    /// <summary>Ends the last scene. Otherwise it would react to the next test's language, and late answers of the server would change the next exercise.</summary>
    public static void EndLast() => shown?.Root.Destroy();

    public static Stage StageOf(this Window window) => View(window).Stage;

    static StageView View(Window window) => (StageView)window.Content!;

    // ---- time

    /// <summary>Runs a few frames, so that what a click has set off is on the screen.</summary>
    public static void Settle(this Window window, int frames = 3) => Pass(window, frames / 60.0);

    /// <summary>Lets time pass on the stage, frame by frame.</summary>
    public static void Pass(this Window window, double seconds)
    {
        for (var left = seconds; left > 1e-9; left -= 1 / 60.0)
        {
            Avalonia.Threading.Dispatcher.UIThread.RunJobs();
            window.StageOf().Frame();
            View(window).Refresh();
        }
        window.UpdateLayout();
        if (errors.Count > 0)
            throw new AggregateException(errors);
    }

    /// <summary>
    /// Lets the window run until something has happened that takes real time, such as a server's answer.
    /// The limit is long enough for a busy machine.
    /// </summary>
    public static void Until(this Window window, Func<bool> happened)
    {
        // The first second on the stage passes at once, enough for animations. Then it slows down, so that servers can answer before the program gives up.
        if (!Waited(happened, (frames, seconds) => frames / 60.0 > 1 + 6 * seconds ? 1 : 0, _ => Settle(window, 1)))
            Assert.Fail($"It never happened; see {window.Proof("never-happened")}.");
        Settle(window);
    }

    /// <summary>Lets a stage without a window run until something has happened; the stage's time passes about as fast as real time.</summary>
    public static void Until(this Stage stage, Func<bool> happened) =>
        Assert.True(
            Waited(happened, (frames, _) => Math.Min(1 + frames / 10, 10), milliseconds => stage.Frame(milliseconds / 1000.0)),
            "It never happened."
        );

    static bool Waited(Func<bool> happened, Func<int, double, int> pause, Action<int> frame)
    {
        var start = Stopwatch.GetTimestamp();
        for (int frames = 0; !happened(); frames++)
        {
            var passed = Stopwatch.GetElapsedTime(start);
            if (passed > limit)
                return false;
            var milliseconds = pause(frames, passed.TotalSeconds);
            if (milliseconds > 0)
                Thread.Sleep(milliseconds);
            frame(milliseconds);
        }
        return true;
    }

    static readonly TimeSpan limit = TimeSpan.FromMinutes(1);

    // ---- using

    /// <summary>Presses and releases the mouse on an object; the point is measured from its middle. Closes a message about an exam first, if it covers the object.</summary>
    public static void Click(this Window window, SceneObject o, Vec fromMiddle = default)
    {
        var panel = o.Closest<Modal>();
        if (panel != clickedIn)
            Pass(window, .5); // people look at a new panel before they press something
        clickedIn = panel;
        if (o.Name != "Toast" && window.StageOf().Find("Toasts") is { } messages)
        {
            messages.Destroy();
            Settle(window, 1);
        }
        ClickAt(window, PointOn(window, o, fromMiddle));
    }

    static Modal? clickedIn;

    /// <summary>Presses and releases the mouse at a place in the window, whatever lies there now.</summary>
    public static void ClickAt(this Window window, Point point)
    {
        window.MouseMove(point);
        window.MouseDown(point, MouseButton.Left);
        window.MouseUp(point, MouseButton.Left);
        Settle(window);
    }

    /// <summary>Draws the mouse from one object's middle to another's, or to a place on the canvas, in small steps.</summary>
    public static void Drag(this Window window, SceneObject from, SceneObject to) =>
        Drag(window, PointOn(window, from), PointOn(window, to));

    public static void Drag(this Window window, SceneObject from, Vec by) => Drag(window, PointOn(window, from), PointOn(window, from, by));

    /// <summary>Leads the mouse over places on an object, measured from its middle.</summary>
    public static void DragAlong(this Window window, SceneObject o, IReadOnlyList<Vec> way)
    {
        window.MouseMove(PointOn(window, o, way[0]));
        window.MouseDown(PointOn(window, o, way[0]), MouseButton.Left);
        foreach (var place in way)
        {
            window.MouseMove(PointOn(window, o, place), RawInputModifiers.LeftMouseButton);
            Settle(window, 1);
        }
        window.MouseUp(PointOn(window, o, way[^1]), MouseButton.Left);
        Settle(window);
    }

    static void Drag(Window window, Point from, Point to)
    {
        const int steps = 8;
        window.MouseMove(from);
        window.MouseDown(from, MouseButton.Left);
        for (int i = 1; i <= steps; i++)
        {
            window.MouseMove(from + (to - from) * i / steps, RawInputModifiers.LeftMouseButton);
            Settle(window, 1);
        }
        window.MouseUp(to, MouseButton.Left);
        Settle(window);
    }

    /// <summary>Clicks into the field and types at the end of its text.</summary>
    public static void Type(this Window window, InputField field, string text)
    {
        Click(window, field);
        Press(window, PhysicalKey.End);
        Type(window, text);
    }

    /// <summary>Types into what has the focus.</summary>
    public static void Type(this Window window, string text)
    {
        foreach (var letter in text)
            window.KeyTextInput(letter.ToString());
        Settle(window);
    }

    public static void Press(this Window window, PhysicalKey key, RawInputModifiers modifiers = RawInputModifiers.None)
    {
        window.KeyPressQwerty(key, modifiers);
        window.KeyReleaseQwerty(key, modifiers);
        Settle(window);
    }

    /// <summary>Turns the mouse wheel over an object; a positive number of notches goes down.</summary>
    public static void Wheel(this Window window, SceneObject over, double notches)
    {
        window.MouseWheel(PointOn(window, over), new Vector(0, -notches));
        Settle(window);
    }

    /// <summary>Where in the window a point of an object is, measured from the object's middle.</summary>
    public static Point PointOn(this Window window, SceneObject o, Vec fromMiddle = default) =>
        View(window).ToView(o.ToScreen(o.Size * ((Vec)(.5, .5) - o.Pivot) + fromMiddle));

    // ---- looking

    /// <summary>The scale while no picture is taken. The toolkit redraws after every movement of the mouse, which is faster with few pixels.</summary>
    const double Unseen = .1;

    static T Look<T>(Window window, Func<WriteableBitmap, T> see, double scaling = 1)
    {
        Settle(window);
        var before = window.RenderScaling;
        if (before != scaling)
        {
            window.SetRenderScaling(scaling);
            window.UpdateLayout();
        }
        using var frame = window.CaptureRenderedFrame()!; // disposed only at the end, because saving needs the pixels
        var seen = see(frame);
        if (before != scaling)
            window.SetRenderScaling(before);
        return seen;
    }

    /// <summary>The colour on the screen at a point of an object, measured from its middle, as "#RRGGBB".</summary>
    public static string ColourAt(this Window window, SceneObject o, Vec fromMiddle = default) => ColoursAt(window, o, [fromMiddle])[0];

    /// <summary>The colours at many points of an object, in one look.</summary>
    public static List<string> ColoursAt(this Window window, SceneObject o, IEnumerable<Vec> fromMiddle) => Look(window, picture =>
        {
            using var pixels = picture.Lock();
            var pixel = new byte[4];
            return fromMiddle
                .Select(place =>
                {
                    var point = PointOn(window, o, place);
                    System.Runtime.InteropServices.Marshal.Copy(
                        pixels.Address + (int)point.Y * pixels.RowBytes + (int)point.X * 4,
                        pixel,
                        0,
                        4
                    );
                    var (first, green, third) = (pixel[0], pixel[1], pixel[2]);
                    return pixels.Format == PixelFormat.Bgra8888 ? $"#{third:X2}{green:X2}{first:X2}" : $"#{first:X2}{green:X2}{third:X2}";
                })
                .ToList();
        });

    /// <summary>What the window shows, point by point, in a quarter of the pixels.</summary>
    public static byte[] Points(this Window window) =>
        Look(
            window,
            picture =>
            {
                using var pixels = picture.Lock();
                var points = new byte[pixels.RowBytes * pixels.Size.Height];
                System.Runtime.InteropServices.Marshal.Copy(pixels.Address, points, 0, points.Length);
                return points;
            },
            scaling: .5
        );

    /// <summary>A picture for people to look at, if they have asked for pictures. In any case its words have to be readable.</summary>
    public static void Save(this Window window, string name)
    {
        Pass(window, .2); // waits for things that fade in
        if (pictures == null)
            Settle(window); // lets as much time pass as with pictures
        else
            Save(window, pictures, name);
        Letters.AreReadable(window.StageOf(), name);
    }

    /// <summary>A picture of what went wrong; returns its file.</summary>
    public static string Proof(this Window window, string name) =>
        Save(window, pictures ?? Path.Combine(Path.GetTempPath(), $"vantoq-pictures-{Environment.UserName}"), name);

    static string Save(Window window, string folder, string name) => Look(window, picture =>
        {
            Directory.CreateDirectory(folder);
            var file = Path.Combine(folder, name + ".png");
            var own = file + Environment.ProcessId; // other test runs may save the same picture
            picture.Save(own, PngBitmapEncoderOptions.Default);
            File.Move(own, file, overwrite: true);
            return file;
        });
}

[AttributeUsage(AttributeTargets.Assembly)]
public sealed class EndsItsSceneAttribute : Xunit.v3.BeforeAfterTestAttribute
{
    public override void After(System.Reflection.MethodInfo methodUnderTest, Xunit.v3.IXunitTest test) => TestWindow.EndLast();
}

/// <summary>Starts the toolkit on its own thread before all tests. Otherwise it would belong to the thread of the first test, which may have no window.</summary>
public sealed class StartedToolkit
{
    public StartedToolkit() => HeadlessUnitTestSession.GetOrStartForAssembly(GetType().Assembly).Dispatch(() => { }, default).Wait();
}
