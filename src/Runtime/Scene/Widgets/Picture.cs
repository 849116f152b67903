namespace Vantoq.Runtime;

/// <summary>A coloured background, a picture by name, or both.</summary>
public class Picture(string name = "") : SceneObject(name)
{
    string colour = "#FFFFFF",
        source = "",
        border = "";
    double radius,
        opacity = 1,
        borderWidth = 4;
    bool takesClicks = true,
        takesClicksByShape,
        isDrawn = true,
        keepsAspect = true;

    /// <summary>"#RRGGBB" or "#AARRGGBB"; empty for a picture without a background. With a source it tints one-coloured pictures.</summary>
    public string Colour
    {
        get => colour;
        set => Set(ref colour, value, Change.Look);
    }

    /// <summary>The name of a picture among the program's resources; empty for none.</summary>
    public string Source
    {
        get => source;
        set => Set(ref source, value, Change.Look);
    }

    /// <summary>The colour of a line around the edge; empty for none.</summary>
    public string Border
    {
        get => border;
        set => Set(ref border, value, Change.Look);
    }
    public double BorderWidth
    {
        get => borderWidth;
        set => Set(ref borderWidth, value, Change.Look);
    }
    public double Radius
    {
        get => radius;
        set => Set(ref radius, value, Change.Look);
    }
    public double Opacity
    {
        get => opacity;
        set => Set(ref opacity, value, Change.Look);
    }

    public bool KeepsAspect
    {
        get => keepsAspect;
        set => Set(ref keepsAspect, value, Change.Look);
    }

    /// <summary>Off: it stays in its place but nothing is drawn.</summary>
    public bool IsDrawn
    {
        get => isDrawn;
        set => Set(ref isDrawn, value, Change.Look);
    }

    /// <summary>Its colour goes on beside the canvas, where the window is wider or higher; for what covers a screen from edge to edge.</summary>
    public bool FillsWindow { get; init; }

    /// <summary>Off: clicks go to what lies behind it.</summary>
    public bool TakesClicks
    {
        get => takesClicks;
        set => Set(ref takesClicks, value, Change.Look);
    }

    /// <summary>Clicks beside what is drawn, where the picture is clear, go to what lies behind it.</summary>
    public bool TakesClicksByShape
    {
        get => takesClicksByShape;
        set => Set(ref takesClicksByShape, value, Change.Look);
    }

    /// <summary>Draws the look by code instead; called by the view with its drawing surface.</summary>
    public IDrawing? Drawing
    {
        get;
        set
        {
            field = value;
            Changed(Change.Look);
        }
    }

    SceneTask? fading;

    /// <summary>Goes over to another opacity; a later call takes the place of a running one.</summary>
    public SceneTask Fade(double to, double seconds)
    {
        fading?.Stop();
        return fading = Motion.Fade(seconds, to).Play(this);
    }
}
