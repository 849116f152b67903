using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Vantoq.Tools;

/// <summary>Question screens as pupils meet them, drawn without a screen or a server.</summary>
sealed class QuestionScreens
{
    const double Height = 2000;
    readonly Stage stage = new();
    readonly StageView view;
    readonly Window window;

    /// <summary>Shows nothing by itself.</summary>
    sealed class Waiting : ExerciseSceneMode
    {
        public override ExerciseRun Run { get; } = new PracticeRun(10);

        public override void Begin() => Main.progress.Begin(Run.Count);
    }

    public QuestionScreens()
    {
        view = new StageView(stage) { RunsFrames = false, CanvasHeight = Height };
        window = new Window
        {
            Width = Stage.CanvasWidth / 2,
            Height = Height / 2,
            Content = view,
        };
        window.Show();
    }

    /// <summary>Screens are built for one language.</summary>
    public TheMain Open(bool arabic)
    {
        Language.Choose(arabic);
        stage.Show(ExerciseScene.Make(new Waiting()));
        Settle();
        TheMain.theMainObj.CanvasForLoading.Object.Active = false;
        return TheMain.theMainObj;
    }

    public void Settle()
    {
        for (int i = 0; i < 4; i++)
        {
            Avalonia.Threading.Dispatcher.UIThread.RunJobs();
            stage.Frame(.3); // what moves comes to rest
            view.Refresh();
        }
        window.UpdateLayout();
    }

    public Bitmap Capture()
    {
        Settle();
        return window.CaptureRenderedFrame()!;
    }

    /// <summary>Several screens in one picture, each with a line above it.</summary>
    public static void Save(string file, List<(string Line, Bitmap Screen)> screens, int inARow)
    {
        const int line = 36,
            gap = 8;
        int width = (int)Stage.CanvasWidth / 2 + gap,
            height = (int)Height / 2 + line + gap;
        using var sheet = new RenderTargetBitmap(
            new PixelSize(width * Math.Min(inARow, screens.Count), height * ((screens.Count + inARow - 1) / inARow))
        );
        using (var canvas = sheet.CreateDrawingContext())
        {
            canvas.FillRectangle(Brushes.White, new Rect(sheet.Size));
            for (int i = 0; i < screens.Count; i++)
            {
                var (text, screen) = screens[i];
                Point corner = new(i % inARow * width, i / inARow * height);
                canvas.DrawText(
                    new FormattedText(
                        text,
                        NumberText.Culture,
                        FlowDirection.LeftToRight,
                        new Typeface(FontFamily.Default),
                        24,
                        Brushes.Black
                    ),
                    corner
                );
                canvas.DrawImage(screen, new Rect(corner + new Point(0, line), screen.Size));
            }
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        sheet.Save(file, PngBitmapEncoderOptions.Default);
    }
}
