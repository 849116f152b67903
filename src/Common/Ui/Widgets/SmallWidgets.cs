using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Colours buttons with a hexadecimal colour such as "1E90FF". Invalid colours are ignored.</summary>
public sealed partial class ColorMgr : Component
{
    public string ColorHex = "";
    public List<Button> Buttons = [];

    /// <summary>Sets the colour that <see cref="BtnColorHex"/> gives to buttons. No button changes yet.</summary>
    public void BtnColor(string color) => ColorHex = color;

    /// <summary>Gives the colour to the button with this index.</summary>
    public void BtnColorHex(int i)
    {
        if (!ColorHex.StartsWith('#'))
            ColorHex = "#" + ColorHex;
        if (HexColourPattern().IsMatch(ColorHex))
            Buttons[i].Colour = ColorHex;
    }

    [GeneratedRegex(@"\A#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})\z")]
    private static partial Regex HexColourPattern();
}

/// <summary>Rotates its object slowly. Every ten seconds the direction is chosen at random again.</summary>
public sealed class Rotation : Component
{
    const double DegreesPerSecond = Math.PI,
        SecondsPerDirection = 10;
    double directionChosenAt = double.NegativeInfinity,
        direction = 1;

    protected override void OnFrame()
    {
        var stage = Owner.Stage!;
        if (stage.ElapsedSeconds - directionChosenAt > SecondsPerDirection)
            (directionChosenAt, direction) = (stage.ElapsedSeconds, RandomSource.NextInteger(0, 2) * 2 - 1);
        Owner.Rotation += direction * DegreesPerSecond * stage.FrameSeconds;
    }
}

/// <summary>Arranges up to six icons in two columns, and seven to nine in three.</summary>
public sealed class GridLayoutIcon : Component
{
    protected override void OnStart()
    {
        var count = Owner.Children.Count(icon => icon.Active);
        if (count < 10)
            Owner.GetRequired<Grid>().Columns = count < 7 ? 2 : 3;
    }
}

/// <summary>Runs an action in every frame, for widgets that change with time.</summary>
public sealed class EveryFrame(Action action) : Component
{
    protected override void OnFrame() => action();
}

/// <summary>A list of large and small items, which are copies of two templates. Small items are placed at equal distances.</summary>
public sealed class TextScroll : Component
{
    const double spaceYSmall = 240;

    /// <summary>The template for large items, the template for small items, and the object to which their copies are added.</summary>
    public SceneObject obj1 = null!,
        obj2 = null!,
        content = null!;

    /// <summary>The vertical position of the last small item.</summary>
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
