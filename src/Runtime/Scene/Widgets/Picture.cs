namespace Vantoq.Runtime;

/// <summary>A coloured rectangle, an image, or a drawing made by code.</summary>
public class Picture(string name = "") : SceneObject(name)
{
    string colour = "#FFFFFF",
        imageName = "",
        borderColour = "";
    double cornerRadius,
        opacity = 1,
        borderWidth = 4;
    bool acceptsClicks = true,
        acceptsClicksOnlyOnShape,
        isDrawn = true,
        keepsAspectRatio = true;

    /// <summary>
    /// The rectangle's colour, as "#RRGGBB" or "#AARRGGBB"; empty for none. SVG images are drawn in this colour, too, unless it is white.
    /// </summary>
    public string Colour
    {
        get => colour;
        set => Set(ref colour, value, Change.Appearance);
    }

    /// <summary>The image's path in the folder content/pictures, or a downloaded image's full path, without the extension; empty for none.</summary>
    public string ImageName
    {
        get => imageName;
        set => Set(ref imageName, value, Change.Appearance);
    }

    /// <summary>The colour of the border; empty for no border.</summary>
    public string BorderColour
    {
        get => borderColour;
        set => Set(ref borderColour, value, Change.Appearance);
    }
    public double BorderWidth
    {
        get => borderWidth;
        set => Set(ref borderWidth, value, Change.Appearance);
    }
    public double CornerRadius
    {
        get => cornerRadius;
        set => Set(ref cornerRadius, value, Change.Appearance);
    }
    public double Opacity
    {
        get => opacity;
        set => Set(ref opacity, value, Change.Appearance);
    }

    public bool KeepsAspectRatio
    {
        get => keepsAspectRatio;
        set => Set(ref keepsAspectRatio, value, Change.Appearance);
    }

    /// <summary>Whether the picture is drawn. Its children are drawn in any case.</summary>
    public bool IsDrawn
    {
        get => isDrawn;
        set => Set(ref isDrawn, value, Change.Appearance);
    }

    /// <summary>Whether the picture's colour also fills the window beside the canvas. For pictures that are as wide as the screen.</summary>
    public bool ExtendsToWindowEdges { get; init; }

    /// <summary>Whether the picture gets clicks. If not, they go to the object behind it.</summary>
    public bool AcceptsClicks
    {
        get => acceptsClicks;
        set => Set(ref acceptsClicks, value, Change.Appearance);
    }

    /// <summary>Whether clicks on transparent parts of the picture go to the object behind it.</summary>
    public bool AcceptsClicksOnlyOnShape
    {
        get => acceptsClicksOnlyOnShape;
        set => Set(ref acceptsClicksOnlyOnShape, value, Change.Appearance);
    }

    /// <summary>An object that draws the picture by code, in place of a colour or an image.</summary>
    public IDrawing? Drawing
    {
        get;
        set
        {
            field = value;
            MarkChanged(Change.Appearance);
        }
    }

    SceneTask? fadeTask;

    /// <summary>Changes the opacity gradually. A new call stops a change that is still running.</summary>
    public SceneTask Fade(double targetOpacity, double seconds)
    {
        fadeTask?.Stop();
        return fadeTask = Motion.Fade(seconds, targetOpacity).Play(this);
    }
}
