using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media.Imaging;

namespace Vantoq.Desktop;

/// <summary>The program's window: upright like the canvas unless somebody wants it wide, as high as the screen comfortably holds, and no wider.</summary>
sealed class StageWindow : Window
{
    const double Shape = Stage.CanvasWidth / Stage.LowestHeight,
        WideShape = 1.5,
        TitleBar = 40,
        GreatestHeight = 1100;

    public StageWindow(Stage stage)
    {
        Title = "Vantoq";
        Content = new StageView(stage);
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        var room = (Screens.Primary ?? Screens.All.FirstOrDefault()) is { } screen
            ? screen.WorkingArea.Size.ToSize(screen.Scaling)
            : Size.Infinity;
        Height = Math.Min(GreatestHeight, room.Height - TitleBar);
        Width = ChosenWidth();
        (MinWidth, MinHeight) = (240, 400);
        if (ScreenMode.Chosen() == ScreenMode.Full)
            WindowState = WindowState.FullScreen;
        Closing += (_, _) => TheMain.Keep(stage);
        // an open exam or form asks before it closes, also on Cmd+Q; but nobody may be there to answer when the computer is switched off
        Closing += (_, e) =>
            e.Cancel =
                e is { CloseReason: not WindowCloseReason.OSShutdown, IsProgrammatic: false }
                && (TheMain.PreventsClosing(stage, Close) || Parts.HoldsUnsaved(stage, Close));
        Platform.CaptureWindow = Save;
        Platform.ApplyOrientation = ApplyOrientation;
        KeyDown += (_, e) =>
        {
            if (e.Key == Key.F12)
                testing.CaptureScreenshot();
        };

        double ChosenWidth() =>
            Math.Min(
                room.Width,
                Height * (Preferences.Text(SettingsExamAdmin.OrientationKey) == SettingsExamAdmin.Wide ? WideShape : Shape)
            );

        // in the middle like at the start, or half of a wide window could lie beside the screen
        void ApplyOrientation()
        {
            if (WindowState != WindowState.Normal)
                return;
            Width = ChosenWidth();
            if (Screens.ScreenFromWindow(this) is { } screen)
                Position = Position.WithX(screen.WorkingArea.Center.X - (int)(Width * screen.Scaling / 2));
        }
    }

    void Save(string file)
    {
        using var picture = new RenderTargetBitmap(PixelSize.FromSize(ClientSize, RenderScaling), new Vector(96, 96) * RenderScaling);
        picture.Render((Visual)Content!);
        picture.Save(file, PngBitmapEncoderOptions.Default);
    }
}
