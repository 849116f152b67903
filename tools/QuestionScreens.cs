using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Vantoq.Tools;

/// <summary>Draws question screens as pupils see them. Neither a display nor a server is needed.</summary>
sealed class QuestionScreens
{
    const double CanvasHeight = 2000;
    readonly Stage stage = new();
    readonly StageView view;
    readonly Window window;

    /// <summary>A mode that chooses no questions itself, because the tools decide which question is shown.</summary>
    sealed class EmptyExerciseMode : ExerciseSceneMode
    {
        public override ExerciseProgress Progress { get; } = new PracticeAttempt(10);

        public override void Begin() => QuestionScreen.progressBar.Reset(Progress.QuestionCount);
    }

    public QuestionScreens()
    {
        view = new StageView(stage) { RunsFrames = false, FixedCanvasHeight = CanvasHeight };
        window = new Window
        {
            Width = Stage.CanvasWidth / 2,
            Height = CanvasHeight / 2,
            Content = view,
        };
        window.Show();
    }

    /// <summary>Opens a new exercise screen in this language. An open screen can't change its language.</summary>
    public TheMain OpenExerciseScreen(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        stage.ShowScene(ExerciseScene.Make(new EmptyExerciseMode()));
        FinishAnimations();
        TheMain.theMainObj.CanvasForLoading.Owner.Active = false;
        return TheMain.theMainObj;
    }

    public void FinishAnimations()
    {
        for (int i = 0; i < 4; i++)
        {
            Avalonia.Threading.Dispatcher.UIThread.RunJobs();
            stage.RunFrame(.3); // together, these frames are long enough for animations to end
            view.Refresh();
        }
        window.UpdateLayout();
    }

    public Bitmap TakeScreenshot()
    {
        FinishAnimations();
        return window.CaptureRenderedFrame()!;
    }

    /// <summary>Saves several screens in one picture, each with its caption above it.</summary>
    public static void SaveSheet(string file, List<(string Caption, Bitmap Screen)> screens, int columns)
    {
        const int captionHeight = 36,
            gap = 8;
        int width = (int)Stage.CanvasWidth / 2 + gap,
            height = (int)CanvasHeight / 2 + captionHeight + gap;
        using var sheet = new RenderTargetBitmap(
            new PixelSize(width * Math.Min(columns, screens.Count), height * ((screens.Count + columns - 1) / columns))
        );
        using (var canvas = sheet.CreateDrawingContext())
        {
            canvas.FillRectangle(Brushes.White, new Rect(sheet.Size));
            for (int i = 0; i < screens.Count; i++)
            {
                var (caption, screen) = screens[i];
                Point topLeft = new(i % columns * width, i / columns * height);
                canvas.DrawText(
                    new FormattedText(
                        caption,
                        NumberText.Culture,
                        FlowDirection.LeftToRight,
                        new Typeface(FontFamily.Default),
                        24,
                        Brushes.Black
                    ),
                    topLeft
                );
                canvas.DrawImage(screen, new Rect(topLeft + new Point(0, captionHeight), screen.Size));
            }
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        sheet.Save(file, PngBitmapEncoderOptions.Default);
    }
}
