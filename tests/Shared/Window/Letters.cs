/*
 * Finds shown texts that are too small or too pale, and fails the test with a list of them. Faults
 * walks through the stage's objects once and collects the drawn pictures on the way as
 * backgrounds. For a text, ColourBelow lays the backgrounds behind its middle over each other, and
 * Contrast compares the result with the text's colours. Rgb does the colour arithmetic, with parts
 * from 0 to 1.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Tests;

/// <summary>Checks that texts are large enough and have enough contrast, in every picture that a test takes.</summary>
static partial class Letters
{
    const double Smallest = 36;

    /// <summary>The minimum contrast between text and background, as for accessible web pages.</summary>
    const double Least = 4.5,
        LeastIfBold = 3;

    /// <summary>A colour for words in solutions. It is allowed, although it has less contrast.</summary>
    const string FirstStep = "#249ADE";

    public static void AreReadable(Stage stage, string picture)
    {
        // Collects all faults before the assertion, so that one run reports them together.
        List<string> faults = [.. Faults(stage)];
        Assert.True(faults.Count == 0, $"{picture}:\n{string.Join('\n', faults)}");
    }

    static IEnumerable<string> Faults(Stage stage)
    {
        // Grows during the walk, so a text is compared only with pictures that came before it.
        // This needs All to return objects in the order in which they are drawn.
        List<Background> backgrounds = [];
        // an open popup dims what lies below it
        var popup = stage.Root.All<Modal>(shownOnly: true).LastOrDefault(modal => modal.Enabled)?.Object.All<SceneObject>().ToHashSet();
        foreach (var o in stage.Root.All<SceneObject>(shownOnly: true))
        {
            // Comes before the skipping below, because a picture outside the popup or on a faded
            // button can still lie behind a later text.
            if (o is Picture { IsDrawn: true } picture)
                backgrounds.Add(new(picture));
            // Without a popup the comparison is null == false, which doesn't hold, so nothing is
            // skipped for that reason.
            if (popup?.Contains(o) == false || IsOff(o))
                continue;
            var (words, size, isBold, colours) = o switch
            {
                Text text => (text.Value, text.ShownSize, text.Bold, Inks(text)),
                InputField field => (field.Value, Math.Max(Smallest, field.FontSize), field.Bold, [field.TextColour]), // long answers are shown in smaller letters
                _ => ("", 0, false, []),
            };
            if (words.Trim() == "")
                continue;
            if (size < Smallest)
                yield return $"{o.Path} has small letters ({size}): \"{words}\".";
            // On a drawing only the size is checked, which has happened above.
            if (ColourBelow(o, backgrounds) is not { } background)
                continue;
            foreach (var colour in colours.Where(colour => colour != FirstStep))
                if (Contrast(Rgb.Of(colour), background) is var contrast && contrast < (isBold ? LeastIfBold : Least))
                    yield return $"{o.Path} is pale ({contrast:0.00}, {colour} on {background}): \"{words}\".";
        }
    }

    /// <summary>Buttons that can't be pressed now are faded on purpose.</summary>
    static bool IsOff(SceneObject o) => o.Closest<Button>() is { Interactable: false, FadesWhenOff: true };

    /// <summary>
    /// A text with a red mark yields the mark's colour and then its own, so both must have enough
    /// contrast.
    /// </summary>
    static IEnumerable<string> Inks(Text text) =>
        MarkedColour().Matches(text.Value).Select(mark => mark.Groups[1].Value).Append(text.Colour);

    [GeneratedRegex("<color=(#[0-9A-Fa-f]+)>")]
    private static partial Regex MarkedColour();

    /// <summary>The colour behind an object, or null on a drawing, which has many colours.</summary>
    static Rgb? ColourBelow(SceneObject o, List<Background> backgrounds)
    {
        // White counts as the colour where no picture lies behind the object.
        Rgb? colour = new(1, 1, 1);
        var middle = o.ToScreen(o.Size * ((Vec)(.5, .5) - o.Pivot));
        // Later pictures cover earlier ones. After a drawing the colour stays null under
        // translucent pictures, until an opaque one hides the drawing.
        foreach (var background in backgrounds.Where(background => background.Holds(middle)))
            colour =
                background.IsDrawing ? null
                : background.Opacity >= 1 ? background.Colour
                : colour?.Under(background.Colour, background.Opacity);
        return colour;
    }

    /// <summary>
    /// The lighter colour is always on top of the fraction, so the order of arguments doesn't
    /// matter. Black on white gives 1.05 / .05 = 21, equal colours give 1.
    /// </summary>
    static double Contrast(Rgb one, Rgb other) => (Math.Max(one.Light, other.Light) + .05) / (Math.Min(one.Light, other.Light) + .05);

    sealed class Background(Picture picture)
    {
        /// <summary>
        /// Opposite corners on the screen. Holds needs low to be the smaller one on both axes.
        /// </summary>
        readonly Vec low = picture.ToScreen(picture.Size * ((Vec)(0, 0) - picture.Pivot)),
            high = picture.ToScreen(picture.Size * ((Vec)(1, 1) - picture.Pivot));
        public bool IsDrawing { get; } = picture.Source != "" || picture.Drawing != null;
        public Rgb Colour { get; } = picture.Colour == "" ? default : Rgb.Of(picture.Colour);
        /// <summary>
        /// Nine characters mean that two digits for the opacity come first: "#80FFFFFF" gives 128 /
        /// 255, about .5, times the picture's own opacity. A picture without a colour gets 0 and
        /// doesn't tint what is below.
        /// </summary>
        public double Opacity { get; } =
            picture.Colour == ""
                ? 0
                : picture.Opacity
                    * (picture.Colour.Length == 9 ? int.Parse(picture.Colour.AsSpan(1, 2), NumberStyles.HexNumber) / 255.0 : 1);

        public bool Holds(Vec point) => point.X >= low.X && point.X <= high.X && point.Y >= low.Y && point.Y <= high.Y;
    }

    readonly record struct Rgb(double Red, double Green, double Blue)
    {
        public static Rgb Of(string colour)
        {
            // Counts from the end, so that the digits for opacity in front don't matter.
            double Part(int fromEnd) => int.Parse(colour.AsSpan(colour.Length - fromEnd, 2), NumberStyles.HexNumber) / 255.0;
            return new(Part(6), Part(4), Part(2));
        }

        /// <summary>
        /// Opacity 0 keeps this colour and 1 gives the upper one; black at .5 over white gives .5
        /// for each part.
        /// </summary>
        public Rgb Under(Rgb above, double opacity)
        {
            double Mix(double below, double on) => below + (on - below) * opacity;
            return new(Mix(Red, above.Red), Mix(Green, above.Green), Mix(Blue, above.Blue));
        }

        /// <summary>
        /// Relative luminance, from 0 for black to 1 for white, as the weights add up to 1.
        /// </summary>
        public double Light => .2126 * Linear(Red) + .7152 * Linear(Green) + .0722 * Linear(Blue);

        /// <summary>
        /// Undoes the sRGB gamma curve, because light adds up only in linear values: .5 becomes
        /// about .214.
        /// </summary>
        static double Linear(double part) => part <= .04045 ? part / 12.92 : Math.Pow((part + .055) / 1.055, 2.4);

        public override string ToString() => $"#{Hex(Red)}{Hex(Green)}{Hex(Blue)}";

        static string Hex(double part) => ((int)Math.Round(part * 255)).ToString("X2", CultureInfo.InvariantCulture);
    }
}
