using Avalonia;
using Avalonia.Controls;

namespace Vantoq.Desktop;

/// <summary>The program's window: upright like the canvas, and as high as the screen comfortably holds.</summary>
sealed class StageWindow : Window
{
    const double Shape = Stage.CanvasWidth / Stage.DesignHeight, PartOfScreen = .9, GreatestHeight = 1100;

    public StageWindow(Stage stage)
    {
        Title = "Vantoq";
        Content = new StageView(stage);
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        Height = (Screens.Primary ?? Screens.All.FirstOrDefault()) is { } screen ? Math.Min(GreatestHeight, screen.WorkingArea.Height / screen.Scaling * PartOfScreen) : GreatestHeight;
        Width = Height * Shape;
        (MinWidth, MinHeight) = (240, 400);
    }
}
