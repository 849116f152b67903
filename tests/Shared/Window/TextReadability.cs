using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Tests;

/// <summary>Checks that all texts on a screen are large enough and have enough contrast. This happens with every picture that a test saves.</summary>
static partial class TextReadability
{
    const double MinFontSize = 36;

    /// <summary>The minimum contrast between a text and its background, as recommended for accessible web pages.</summary>
    const double MinContrast = 4.5,
        MinContrastIfBold = 3;

    /// <summary>A colour of words in solutions. It is allowed, although its contrast is too low.</summary>
    const string SolutionStepColour = "#249ADE";

    public static void AssertReadable(Stage stage, string pictureName)
    {
        List<string> faults = [.. FindFaults(stage)];
        Assert.True(faults.Count == 0, $"{pictureName}:\n{string.Join('\n', faults)}");
    }

    static IEnumerable<string> FindFaults(Stage stage)
    {
        List<Background> backgrounds = [];
        // only the topmost popup is checked, because it dims everything below it
        var popupObjects = stage
            .Root.FindAll<Modal>(shownOnly: true)
            .LastOrDefault(modal => modal.Enabled)
            ?.Owner.FindAll<SceneObject>()
            .ToHashSet();
        foreach (var o in stage.Root.FindAll<SceneObject>(shownOnly: true))
        {
            if (o is Picture { IsDrawn: true } picture)
                backgrounds.Add(new(picture));
            if (popupObjects?.Contains(o) == false || IsDisabled(o))
                continue;
            var (content, fontSize, isBold, colours) = o switch
            {
                Text text => (text.Value, text.EffectiveFontSize, text.IsBold, ColoursOf(text)),
                InputField field => (field.Value, Math.Max(MinFontSize, field.FontSize), field.IsBold, [field.TextColour]), // long answers may have smaller letters
                _ => ("", 0, false, []),
            };
            if (content.Trim() == "")
                continue;
            if (fontSize < MinFontSize)
                yield return $"{o.Path} has small letters ({fontSize}): \"{content}\".";
            if (FindBackgroundColour(o, backgrounds) is not { } background)
                continue;
            foreach (var colour in colours.Where(colour => colour != SolutionStepColour))
                if (ContrastOf(Rgb.Parse(colour), background) is var contrast && contrast < (isBold ? MinContrastIfBold : MinContrast))
                    yield return $"{o.Path} is pale ({contrast:0.00}, {colour} on {background}): \"{content}\".";
        }
    }

    /// <summary>Whether an object is in a disabled button, which is faded on purpose.</summary>
    static bool IsDisabled(SceneObject o) => o.FindClosest<Button>() is { Interactable: false, FadesWhenDisabled: true };

    /// <summary>The colours of a text: the main one, and those in its colour tags.</summary>
    static IEnumerable<string> ColoursOf(Text text) =>
        ColourTagPattern().Matches(text.Value).Select(match => match.Groups[1].Value).Append(text.Colour);

    [GeneratedRegex("<color=(#[0-9A-Fa-f]+)>")]
    private static partial Regex ColourTagPattern();

    /// <summary>Finds the colour behind an object, or returns null if it lies on a drawing, which has many colours.</summary>
    static Rgb? FindBackgroundColour(SceneObject o, List<Background> backgrounds)
    {
        Rgb? colour = new(1, 1, 1);
        var centre = o.ToScreen(o.Size * ((Vec)(.5, .5) - o.Pivot));
        foreach (var background in backgrounds.Where(background => background.Contains(centre)))
            colour =
                background.IsDrawing ? null
                : background.Opacity >= 1 ? background.Colour
                : colour?.CoveredBy(background.Colour, background.Opacity);
        return colour;
    }

    static double ContrastOf(Rgb first, Rgb second) =>
        (Math.Max(first.Luminance, second.Luminance) + .05) / (Math.Min(first.Luminance, second.Luminance) + .05);

    sealed class Background(Picture picture)
    {
        readonly Vec minCorner = picture.ToScreen(picture.Size * ((Vec)(0, 0) - picture.Pivot)),
            maxCorner = picture.ToScreen(picture.Size * ((Vec)(1, 1) - picture.Pivot));
        public bool IsDrawing { get; } = picture.ImageName != "" || picture.Drawing != null;
        public Rgb Colour { get; } = picture.Colour == "" ? default : Rgb.Parse(picture.Colour);
        public double Opacity { get; } =
            picture.Colour == ""
                ? 0
                : picture.Opacity
                    * (picture.Colour.Length == 9 ? int.Parse(picture.Colour.AsSpan(1, 2), NumberStyles.HexNumber) / 255.0 : 1);

        public bool Contains(Vec point) =>
            point.X >= minCorner.X && point.X <= maxCorner.X && point.Y >= minCorner.Y && point.Y <= maxCorner.Y;
    }

    readonly record struct Rgb(double Red, double Green, double Blue)
    {
        /// <summary>Reads a colour such as "#249ADE", or "#80249ADE", whose first two digits are the opacity.</summary>
        public static Rgb Parse(string colour)
        {
            double ParseChannel(int digitsFromEnd) =>
                int.Parse(colour.AsSpan(colour.Length - digitsFromEnd, 2), NumberStyles.HexNumber) / 255.0;
            return new(ParseChannel(6), ParseChannel(4), ParseChannel(2));
        }

        /// <summary>The mixed colour that is seen if another colour with this opacity lies above this one.</summary>
        public Rgb CoveredBy(Rgb cover, double opacity)
        {
            double Mix(double covered, double covering) => covered + (covering - covered) * opacity;
            return new(Mix(Red, cover.Red), Mix(Green, cover.Green), Mix(Blue, cover.Blue));
        }

        /// <summary>The relative luminance from 0 (black) to 1 (white), as defined for the contrast of web pages.</summary>
        public double Luminance => .2126 * ToLinear(Red) + .7152 * ToLinear(Green) + .0722 * ToLinear(Blue);

        static double ToLinear(double channel) => channel <= .04045 ? channel / 12.92 : Math.Pow((channel + .055) / 1.055, 2.4);

        public override string ToString() => $"#{ToHex(Red)}{ToHex(Green)}{ToHex(Blue)}";

        static string ToHex(double channel) => ((int)Math.Round(channel * 255)).ToString("X2", CultureInfo.InvariantCulture);
    }
}
