using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Media.Imaging;
using Avalonia.Platform;

[assembly: AvaloniaTestApplication(typeof(Vantoq.Tests.TestWindow))]
[assembly: AssemblyFixture(typeof(Vantoq.Tests.ToolkitFixture))]
[assembly: Vantoq.Tests.EndSceneAfterTestAttribute]
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)] // a toolkit for each test would take longer than the tests

namespace Vantoq.Tests;

/// <summary>
/// Shows scenes in a window that isn't on a screen, and uses them like a person, with mouse and keyboard. Such tests need the attribute
/// [AvaloniaFact] or [AvaloniaTheory]. Frames run only when a test asks for them, so results don't depend on the computer's speed.
/// </summary>
public static class TestWindow
{
    /// <summary>The folder for pictures of the screens. If it is null, only failing tests save pictures, which halves the tests' time.</summary>
    static readonly string? pictureFolder = Environment.GetEnvironmentVariable("VANTOQ_PICTURES");

    public static AppBuilder BuildAvaloniaApp() =>
        ViewApplication.Builder.UseSkia().UseHarfBuzz().UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });

    /// <summary>The exceptions that the program has logged since the window was opened. They make the test fail.</summary>
    static readonly List<Exception> errors = [];
    static Predicate<Exception> isExpected = _ => false;

    static TestWindow() =>
        Log.OnExceptionLogged += e =>
        {
            if (!isExpected(e))
                errors.Add(e);
        };

    /// <summary>Ignores logged exceptions that meet a condition, because the test causes them on purpose, until the next window is shown.</summary>
    public static void AllowErrors(Predicate<Exception> condition) => isExpected = condition;

    // ---- showing

    /// <summary>Shows a scene on a new stage, in a window of half the canvas's size.</summary>
    public static Window Show(SceneObject scene, double canvasHeight = Stage.DesignCanvasHeight)
    {
        var stage = new Stage();
        stage.Root.Size = (Stage.CanvasWidth, canvasHeight);
        stage.ShowScene(scene);
        return Show(stage, canvasHeight);
    }

    public static Window Show(Stage stage, double canvasHeight = Stage.DesignCanvasHeight) =>
        OpenWindow(
            new StageView(stage) { RunsFrames = false, FixedCanvasHeight = canvasHeight },
            Stage.CanvasWidth / 2,
            canvasHeight / 2,
            IdleScaling
        );

    /// <summary>Shows a stage in a window of any size, to which the canvas adapts.</summary>
    public static Window ShowWithSize(Stage stage, double width, double height) =>
        OpenWindow(new StageView(stage) { RunsFrames = false }, width, height, scaling: 1);

    static Window? lastWindow;
    static Stage? lastStage;

    static Window OpenWindow(StageView view, double width, double height, double scaling)
    {
        errors.Clear();
        isExpected = _ => false;
        lastWindow?.Close();
        if (lastStage != view.Stage)
            EndLastScene();
        lastStage = view.Stage;
        var window = lastWindow = new Window
        {
            Width = width,
            Height = height,
            Content = view,
        };
        window.SetRenderScaling(scaling);
        window.Show();
        RunFrames(window);
        return window;
    }

    /// <summary>
    /// Destroys the last scene, so that it can't react to the next test's language, and late replies of the server can't change the next exercise.
    /// </summary>
    public static void EndLastScene() => lastStage?.Root.Destroy();

    public static Stage StageOf(this Window window) => ViewOf(window).Stage;

    static StageView ViewOf(Window window) => (StageView)window.Content!;

    // ---- time

    /// <summary>Runs a few frames, so that the window shows the effect of the last click or key.</summary>
    public static void RunFrames(this Window window, int count = 3) => RunFor(window, count / 60.0);

    /// <summary>Runs the frames of this many seconds, as fast as possible. Fails if the program has logged an exception.</summary>
    public static void RunFor(this Window window, double seconds)
    {
        for (var remaining = seconds; remaining > 1e-9; remaining -= 1 / 60.0)
        {
            Avalonia.Threading.Dispatcher.UIThread.RunJobs();
            window.StageOf().RunFrame();
            ViewOf(window).Refresh();
        }
        window.UpdateLayout();
        if (errors.Count > 0)
            throw new AggregateException(errors);
    }

    /// <summary>
    /// Runs the window's frames until a condition is met that takes real time, such as a server's reply.
    /// Fails after a minute, which is enough even on a busy computer.
    /// </summary>
    public static void WaitUntil(this Window window, Func<bool> condition)
    {
        // The stage's first second passes at once, which is enough for animations. Then the frames slow down, because the program gives up waiting
        // for a server after some seconds of the stage's time.
        if (!TryWaitUntil(condition, (frames, seconds) => frames / 60.0 > 1 + 6 * seconds ? 1 : 0, _ => RunFrames(window, 1)))
            Assert.Fail($"It never happened; see {window.SaveFailurePicture("never-happened")}.");
        RunFrames(window);
    }

    /// <summary>Runs the frames of a stage without a window until a condition is met. The stage's time passes about as fast as real time.</summary>
    public static void WaitUntil(this Stage stage, Func<bool> condition) =>
        Assert.True(
            TryWaitUntil(condition, (frames, _) => Math.Min(1 + frames / 10, 10), milliseconds => stage.RunFrame(milliseconds / 1000.0)),
            "It never happened."
        );

    /// <summary>Runs frames until a condition is met, and returns false if this takes longer than the timeout.</summary>
    /// <param name="pauseMilliseconds">Returns the pause before the next frame, from the number of frames and the seconds so far.</param>
    /// <param name="runFrame">Runs a frame after a pause of this many milliseconds.</param>
    static bool TryWaitUntil(Func<bool> condition, Func<int, double, int> pauseMilliseconds, Action<int> runFrame)
    {
        var start = Stopwatch.GetTimestamp();
        for (int frames = 0; !condition(); frames++)
        {
            var elapsed = Stopwatch.GetElapsedTime(start);
            if (elapsed > timeout)
                return false;
            var milliseconds = pauseMilliseconds(frames, elapsed.TotalSeconds);
            if (milliseconds > 0)
                Thread.Sleep(milliseconds);
            runFrame(milliseconds);
        }
        return true;
    }

    static readonly TimeSpan timeout = TimeSpan.FromMinutes(1);

    // ---- using

    /// <summary>
    /// Clicks on an object, at an offset from its centre. First removes the notifications at the top of the screen, which could cover the object.
    /// </summary>
    public static void Click(this Window window, SceneObject o, Vec offset = default)
    {
        var panel = o.FindClosest<Modal>();
        if (panel != lastClickedPanel)
            RunFor(window, .5); // a person also looks at a new panel before clicking on it
        lastClickedPanel = panel;
        if (o.Name != "Toast" && window.StageOf().Find("Toasts") is { } messages)
        {
            messages.Destroy();
            RunFrames(window, 1);
        }
        ClickAt(window, ToWindowPoint(window, o, offset));
    }

    static Modal? lastClickedPanel;

    /// <summary>Clicks on a point of the window, whatever is there.</summary>
    public static void ClickAt(this Window window, Point point)
    {
        window.MouseMove(point);
        window.MouseDown(point, MouseButton.Left);
        window.MouseUp(point, MouseButton.Left);
        RunFrames(window);
    }

    /// <summary>Drags the mouse in small steps from the centre of one object to the centre of another.</summary>
    public static void Drag(this Window window, SceneObject start, SceneObject end) =>
        Drag(window, ToWindowPoint(window, start), ToWindowPoint(window, end));

    /// <summary>Drags the mouse in small steps from the centre of an object by an offset on the canvas.</summary>
    public static void Drag(this Window window, SceneObject start, Vec offset) =>
        Drag(window, ToWindowPoint(window, start), ToWindowPoint(window, start, offset));

    /// <summary>Drags the mouse over several points, which are given as offsets from an object's centre.</summary>
    public static void DragAlong(this Window window, SceneObject o, IReadOnlyList<Vec> offsets)
    {
        window.MouseMove(ToWindowPoint(window, o, offsets[0]));
        window.MouseDown(ToWindowPoint(window, o, offsets[0]), MouseButton.Left);
        foreach (var offset in offsets)
        {
            window.MouseMove(ToWindowPoint(window, o, offset), RawInputModifiers.LeftMouseButton);
            RunFrames(window, 1);
        }
        window.MouseUp(ToWindowPoint(window, o, offsets[^1]), MouseButton.Left);
        RunFrames(window);
    }

    static void Drag(Window window, Point start, Point end)
    {
        const int steps = 8;
        window.MouseMove(start);
        window.MouseDown(start, MouseButton.Left);
        for (int i = 1; i <= steps; i++)
        {
            window.MouseMove(start + (end - start) * i / steps, RawInputModifiers.LeftMouseButton);
            RunFrames(window, 1);
        }
        window.MouseUp(end, MouseButton.Left);
        RunFrames(window);
    }

    /// <summary>Clicks into the field and types at the end of its text.</summary>
    public static void Type(this Window window, InputField field, string text)
    {
        Click(window, field);
        Press(window, PhysicalKey.End);
        Type(window, text);
    }

    /// <summary>Types a text into the field that has the focus.</summary>
    public static void Type(this Window window, string text)
    {
        foreach (var letter in text)
            window.KeyTextInput(letter.ToString());
        RunFrames(window);
    }

    public static void Press(this Window window, PhysicalKey key, RawInputModifiers modifiers = RawInputModifiers.None)
    {
        window.KeyPressQwerty(key, modifiers);
        window.KeyReleaseQwerty(key, modifiers);
        RunFrames(window);
    }

    /// <summary>Turns the mouse wheel above an object. A positive number of notches scrolls down.</summary>
    public static void ScrollWheel(this Window window, SceneObject o, double notches)
    {
        window.MouseWheel(ToWindowPoint(window, o), new Vector(0, -notches));
        RunFrames(window);
    }

    /// <summary>Returns the point of the window where an object's centre is, or a point at an offset from it.</summary>
    public static Point ToWindowPoint(this Window window, SceneObject o, Vec offset = default) =>
        ViewOf(window).ToView(o.ToScreen(o.Size * ((Vec)(.5, .5) - o.Pivot) + offset));

    // ---- looking

    /// <summary>
    /// The scale of the window while no picture is taken. The toolkit redraws it after every mouse movement, which is faster with few pixels.
    /// </summary>
    const double IdleScaling = .1;

    /// <summary>Draws the window at the given scale, and returns what a function reads from the picture.</summary>
    static T ReadPicture<T>(Window window, Func<WriteableBitmap, T> read, double scaling = 1)
    {
        RunFrames(window);
        var previousScaling = window.RenderScaling;
        if (previousScaling != scaling)
        {
            window.SetRenderScaling(scaling);
            window.UpdateLayout();
        }
        using var frame = window.CaptureRenderedFrame()!; // disposed at the end of the method, because the function needs the pixels
        var result = read(frame);
        if (previousScaling != scaling)
            window.SetRenderScaling(previousScaling);
        return result;
    }

    /// <summary>Returns the colour at an offset from an object's centre, such as "#249ADE".</summary>
    public static string ColourAt(this Window window, SceneObject o, Vec offset = default) => ColoursAt(window, o, [offset])[0];

    /// <summary>Returns the colours at several offsets from an object's centre, all from the same picture.</summary>
    public static List<string> ColoursAt(this Window window, SceneObject o, IEnumerable<Vec> offsets) => ReadPicture(window, picture =>
        {
            using var pixels = picture.Lock();
            var pixel = new byte[4];
            return offsets
                .Select(offset =>
                {
                    var point = ToWindowPoint(window, o, offset);
                    System.Runtime.InteropServices.Marshal.Copy(
                        pixels.Address + (int)point.Y * pixels.RowBytes + (int)point.X * 4,
                        pixel,
                        0,
                        4
                    );
                    var (redOrBlue, green, blueOrRed) = (pixel[0], pixel[1], pixel[2]);
                    return pixels.Format == PixelFormat.Bgra8888
                        ? $"#{blueOrRed:X2}{green:X2}{redOrBlue:X2}"
                        : $"#{redOrBlue:X2}{green:X2}{blueOrRed:X2}";
                })
                .ToList();
        });

    /// <summary>Returns the pixels of the window at half its size, so that tests can compare what it shows.</summary>
    public static byte[] PixelBytes(this Window window) =>
        ReadPicture(
            window,
            picture =>
            {
                using var pixels = picture.Lock();
                var bytes = new byte[pixels.RowBytes * pixels.Size.Height];
                System.Runtime.InteropServices.Marshal.Copy(pixels.Address, bytes, 0, bytes.Length);
                return bytes;
            },
            scaling: .5
        );

    /// <summary>Saves a picture of the window if there is a folder for pictures. In any case, checks that all texts are readable.</summary>
    public static void SavePicture(this Window window, string name)
    {
        RunFor(window, .2); // until everything that fades in is there
        if (pictureFolder == null)
            RunFrames(window); // as many frames as if a picture were saved
        else
            SavePicture(window, pictureFolder, name);
        TextReadability.AssertReadable(window.StageOf(), name);
    }

    /// <summary>Saves a picture of the window for the message of a failed test, and returns the file's path.</summary>
    public static string SaveFailurePicture(this Window window, string name) =>
        SavePicture(window, pictureFolder ?? Path.Combine(Path.GetTempPath(), $"vantoq-pictures-{Environment.UserName}"), name);

    static string SavePicture(Window window, string folder, string name) => ReadPicture(window, picture =>
        {
            Directory.CreateDirectory(folder);
            var file = Path.Combine(folder, name + ".png");
            var temporaryFile = file + Environment.ProcessId; // a name for this process only, because other test runs may save the same picture
            picture.Save(temporaryFile, PngBitmapEncoderOptions.Default);
            File.Move(temporaryFile, file, overwrite: true);
            return file;
        });
}

/// <summary>Destroys the last scene after each test.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class EndSceneAfterTestAttribute : Xunit.v3.BeforeAfterTestAttribute
{
    public override void After(System.Reflection.MethodInfo methodUnderTest, Xunit.v3.IXunitTest test) => TestWindow.EndLastScene();
}

/// <summary>
/// Starts the toolkit on its own thread before the first test. Otherwise it would belong to that test's thread, which may not be the window's.
/// </summary>
public sealed class ToolkitFixture
{
    public ToolkitFixture() => HeadlessUnitTestSession.GetOrStartForAssembly(GetType().Assembly).Dispatch(() => { }, default).Wait();
}
