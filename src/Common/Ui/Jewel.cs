using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>The jewel of a level, in the level's colour. Large jewels also show the level's number. The jewel of a locked level is grey.</summary>
public sealed class Jewel : SceneObject
{
    const string LockedColour = "#C3CAD3";
    const double MinimumSizeForNumber = 84;
    readonly Picture jewelIcon;
    readonly Text levelNumber;

    public Jewel(double size)
        : base("Jewel")
    {
        Size = (size, size);
        jewelIcon = Add(Icon("jewel", LockedColour).WithPlacement(Placement.Fill()));
        Add(Icon("jewel-light", "#FFFFFF").WithPlacement(Placement.Fill()));
        levelNumber = Add(
            Label("", Math.Max(Sizes.SmallFontSize, size * .34), "#FFFFFF", bold: true)
                .WithPlacement(Placement.Centre(0, size * .03, size * .56, size * .5))
        );
        levelNumber.Active = size >= MinimumSizeForNumber;
    }

    public static Jewel Create(LevelRow level, double size, bool isLocked = false) =>
        new Jewel(size).Configure(jewel => jewel.ShowLevel(level.Level, isLocked ? LockedColour : level.Colour));

    /// <summary>Shows a level's number and colour. Level 0 means that there is no level, and hides the jewel.</summary>
    public void ShowLevel(int level, string colour)
    {
        Active = level > 0;
        (levelNumber.Value, jewelIcon.Colour) = (NumberText.Format(level), colour);
    }
}
