using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Colours buttons by a text such as "1E90FF". What is no colour changes nothing.</summary>
public sealed partial class ColorMgr : Component
{
    public string ColorHex = "";
    public List<Button> Buttons = [];

    public void BtnColor(string color) => ColorHex = color;

    public void BtnColorHex(int i)
    {
        if (!ColorHex.StartsWith('#'))
            ColorHex = "#" + ColorHex;
        if (Colour().IsMatch(ColorHex))
            Buttons[i].Colour = ColorHex;
    }

    [GeneratedRegex(@"\A#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})\z")]
    private static partial Regex Colour();
}

/// <summary>Turns its object slowly, and from time to time the other way.</summary>
public sealed class Rotation : Component
{
    const double Speed = Math.PI,
        Same = 10;
    double turned = double.NegativeInfinity,
        way = 1;

    protected override void Frame()
    {
        var stage = Object.Stage!;
        if (stage.Time - turned > Same)
            (turned, way) = (stage.Time, Chance.Integer(0, 2) * 2 - 1);
        Object.Rotation += way * Speed * stage.FrameTime;
    }
}

/// <summary>Two columns of icons while they are few, three for up to nine.</summary>
public sealed class GridLayoutIcon : Component
{
    protected override void Start()
    {
        var count = Object.Children.Count(icon => icon.Active);
        if (count < 10)
            Object.Need<Grid>().Columns = count < 7 ? 2 : 3;
    }
}

/// <summary>Runs an action in every frame, for what changes with time.</summary>
public sealed class Ticking(Action show) : Component
{
    protected override void Frame() => show();
}

/// <summary>A list of large and small items, copied from an example of each. Small ones stand at even steps.</summary>
public sealed class TextScroll : Component
{
    const double spaceYSmall = 240;
    public SceneObject obj1 = null!,
        obj2 = null!,
        content = null!;
    double lastPos;
    bool firstItem = true;

    public void add(bool big)
    {
        var item = content.Add((big ? obj1 : obj2).Clone());
        if (big)
            return;
        if (!firstItem)
            item.Children[0].Position = (item.Children[0].Position.X, lastPos += spaceYSmall);
        firstItem = false;
    }
}
