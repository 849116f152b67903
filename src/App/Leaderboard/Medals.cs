using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How a place is shown: gold, silver and bronze for the first three, a plain number for the others.</summary>
static class Medals
{
    const string Plain = "#2196D2";
    static readonly string[] colours = ["#E7B326", "#ADB5BB", "#BD9A60"],
        inks = ["#B87400", "#77838F", "#96703A"];

    public static bool Has(int place) => place is >= 1 and <= 3;

    public static string ColourOf(int place) => Has(place) ? colours[place - 1] : Plain;

    /// <summary>A place's colour for large letters on a light background.</summary>
    public static string InkOf(int place) => Has(place) ? inks[place - 1] : Colours.Blue;

    public static Picture Make(int place, double size) =>
        new Picture("Medal")
        {
            Size = (size, size),
            Radius = size / 2,
            TakesClicks = false,
            BorderWidth = size / 14,
            Children =
            [
                Label("", size * .56, Colours.Black, bold: true).Placed(Place.Fill(4, 0, 4)).With(text => text.LargestSize = size * .56),
            ],
        }.With(medal => Show(medal, place));

    public static void Show(Picture medal, int place)
    {
        (medal.Colour, medal.Border) = Has(place) ? (ColourOf(place), "#55FFFFFF") : ("", "");
        var number = medal.Find<Text>()!;
        (number.Value, number.Colour) = (place == 0 ? "–" : NumberText.Of(place), Has(place) ? Colours.Black : Colours.Text);
    }
}
