using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The signs for places: gold, silver and bronze medals for the first three, a plain number for the others.</summary>
static class Medals
{
    const string DefaultColour = "#2196D2";
    static readonly string[] medalColours = ["#E7B326", "#ADB5BB", "#BD9A60"],
        textColours = ["#B87400", "#77838F", "#96703A"];

    public static bool IsMedalPlace(int place) => place is >= 1 and <= 3;

    public static string ColourOf(int place) => IsMedalPlace(place) ? medalColours[place - 1] : DefaultColour;

    /// <summary>The colour of a place for large letters on a light background.</summary>
    public static string TextColourOf(int place) => IsMedalPlace(place) ? textColours[place - 1] : Colours.Blue;

    public static Picture Create(int place, double size) =>
        new Picture("Medal")
        {
            Size = (size, size),
            CornerRadius = size / 2,
            AcceptsClicks = false,
            BorderWidth = size / 14,
            Children =
            [
                Label("", size * .56, Colours.Black, bold: true)
                    .WithPlacement(Placement.Fill(4, 0, 4))
                    .Configure(text => text.MaxFontSize = size * .56),
            ],
        }.Configure(medal => Show(medal, place));

    public static void Show(Picture medal, int place)
    {
        (medal.Colour, medal.BorderColour) = IsMedalPlace(place) ? (ColourOf(place), "#55FFFFFF") : ("", "");
        var label = medal.Find<Text>()!;
        (label.Value, label.Colour) = (place == 0 ? "–" : NumberText.Format(place), IsMedalPlace(place) ? Colours.Black : Colours.Text);
    }
}
