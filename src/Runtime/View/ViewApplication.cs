using Avalonia;

namespace Vantoq.Runtime;

/// <summary>What every window with a stage needs once in a process: templates, fonts and the measuring of texts.</summary>
public class ViewApplication : Application
{
    public override void Initialize()
    {
        PlainTheme.AddTo(this);
        AvaloniaTextEngine.Start();
    }
}
