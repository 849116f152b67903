using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media.Imaging;

namespace Vantoq.Desktop;

/// <summary>The program's window. It is upright like a phone's screen, or wide if the user has chosen that.</summary>
sealed class StageWindow : Window
{
    const double UprightAspectRatio = Stage.CanvasWidth / Stage.MinCanvasHeight,
        WideAspectRatio = 1.5,
        TitleBarHeight = 40,
        MaxWindowHeight = 1100;

    public StageWindow(Stage stage)
    {
        Title = "Vantoq";
        Content = new StageView(stage);
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        var availableSize = (Screens.Primary ?? Screens.All.FirstOrDefault()) is { } screen
            ? screen.WorkingArea.Size.ToSize(screen.Scaling)
            : Size.Infinity;
        Height = Math.Min(MaxWindowHeight, availableSize.Height - TitleBarHeight);
        Width = WidthForChosenOrientation();
        (MinWidth, MinHeight) = (240, 400);
        if (ScreenMode.ReadChosenMode() == ScreenMode.FullScreen)
            WindowState = WindowState.FullScreen;
        Closing += (_, _) => TheMain.SaveUnfinishedWork(stage);
        // during a practice or an exam, or with unsaved changes, the user has to confirm the closing, but not at a shutdown, when nobody may be
        // there to answer
        Closing += (_, e) =>
            e.Cancel =
                e is { CloseReason: not WindowCloseReason.OSShutdown, IsProgrammatic: false }
                && (TheMain.AskBeforeClosing(stage, Close) || Widgets.AskAboutUnsavedChanges(stage, Close));
        Platform.CaptureWindow = SaveScreenshot;
        Platform.ApplyOrientation = ApplyOrientation;
        KeyDown += (_, e) =>
        {
            if (e.Key == Key.F12)
                testing.CaptureScreenshot();
        };

        double WidthForChosenOrientation() =>
            Math.Min(
                availableSize.Width,
                Height
                    * (
                        Preferences.GetText(SettingsExamAdmin.OrientationKey) == SettingsExamAdmin.Landscape
                            ? WideAspectRatio
                            : UprightAspectRatio
                    )
            );

        // Gives the window the width that the user has just chosen, and centres the window, so that it doesn't extend beyond the screen.
        void ApplyOrientation()
        {
            if (WindowState != WindowState.Normal)
                return;
            Width = WidthForChosenOrientation();
            if (Screens.ScreenFromWindow(this) is { } screen)
                Position = Position.WithX(screen.WorkingArea.Center.X - (int)(Width * screen.Scaling / 2));
        }
    }

    void SaveScreenshot(string file)
    {
        using var bitmap = new RenderTargetBitmap(PixelSize.FromSize(ClientSize, RenderScaling), new Vector(96, 96) * RenderScaling);
        bitmap.Render((Visual)Content!);
        bitmap.Save(file, PngBitmapEncoderOptions.Default);
    }
}
