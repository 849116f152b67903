using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>Tells something at the upper edge of whatever is on show. It goes at a touch, or with its scene.</summary>
public static class PassingMessage
{
    public static void Show(string title, string textTerm)
    {
        SpecialButton message = null!;
        message = PopupOpener.Canvas.Add(ListRow(title, Localised.Words(textTerm), Thing("bell", 96), Icon("close", Colours.Faint, 44), () => message.Destroy()));
        message.Name = nameof(PassingMessage);
        message.Placed(new((0, 1), (1, 1), (.5, 1), (0, -20), (-2 * Sizes.Margin, Sizes.Row)));
        message.Attach(new FreePlace());
    }
}
