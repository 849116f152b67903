using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How a practice went: one to three stars, the counts, and the points that the server gives for it.</summary>
public sealed class ExerciseResultsPopupMgr : Component
{
    const double Excellent = .75,
        Good = .5;
    Text pointsTxt = null!;

    /// <param name="showWrong">Shows the questions that were answered wrongly.</param>
    public static ExerciseResultsPopupMgr Open(int right, int answered, string time, Action retry, Action leave, Action showWrong)
    {
        var results = new ExerciseResultsPopupMgr();
        var share = answered == 0 ? 0 : (double)right / answered;
        var (title, stars) =
            share >= Excellent ? ("ResultExcellent", 3)
            : share >= Good ? ("ResultGood", 2)
            : ("ResultPractise", 1);
        Picture panel = null!;
        panel = PopupPanel(
            title,
            Stars(stars),
            [
                Points(results.pointsTxt = Label("", 50, Colours.Yellow, bold: true)),
                Beside(
                    ResultTile("check", VerdictLook.Mark(true), $"{right}/{answered}", "ResultRight"),
                    ResultTile(
                        "close",
                        Colours.Faint,
                        $"{answered - right}/{answered}",
                        "ResultWrong",
                        right < answered ? () => Leave(showWrong) : null
                    ),
                    ResultTile("clock", Colours.Faint, time, "ResultTime")
                ),
                .. Ways(),
            ]
        );
        panel.Attach(results);
        Popup.Show(panel);
        return results;

        SpecialButton[] Ways() =>
            share >= Good
                ? [MainButton("Finish", () => Leave(leave)).AsCancel(), SecondButton("PractiseAgain", () => Leave(retry))]
                : [MainButton("PractiseAgain", () => Leave(retry)), SecondButton("Finish", () => Leave(leave)).AsCancel()];
        void Leave(Action then)
        {
            Close(panel);
            then();
        }
    }

    public void SayPoints(string text) => (pointsTxt.Value, pointsTxt.Parent!.Active) = (text, text != "");

    /// <summary>The points that the pupil has won, which stand out. They are filled in once the server has told them.</summary>
    static Picture Points(Text text) =>
        new Picture("Points")
        {
            Colour = "#FFF6D6",
            Border = Colours.Yellow,
            Radius = 28,
            TakesClicks = false,
            Components = [new Column { FitHeight = true, Padding = (40, 24, 40, 24) }],
            Children = [text],
        }.Hide();

    /// <summary>Three stars, which appear one after the other. The middle one is the largest.</summary>
    static SceneObject Stars(int won) =>
        new("Stars") { Size = (640, 240), Children = [.. Enumerable.Range(0, 3).Select(i => Star(i, isWon: i < won))] };

    static Picture Star(int place, bool isWon)
    {
        var (size, height) = place == 1 ? (230, 10) : (170, -15);
        var star = isWon ? Illustration("star", size) : Icon("star", Colours.Line, size * .9);
        star.Position = ((place - 1) * 205 * (Language.IsArabic ? -1 : 1), height);
        star.Attach(
            new Animator
            {
                First = "Come",
                States = { ["Come"] = Motion.Scale(.5 + place * .25, (1, 1), from: (.1, .1)) with { Ease = Motion.EaseOutBack } },
            }
        );
        return star;
    }

    /// <param name="open">Shows the questions that were counted; the tile gets an eye for that.</param>
    static SpecialButton ResultTile(string icon, string colour, string value, string term, Action? open = null)
    {
        var tile = new SpecialButton(term)
        {
            Size = (0, 240),
            Colour = open == null ? Colours.Background : Colours.PaleBlue,
            Radius = 28,
            Interactable = open != null,
            FadesWhenOff = false,
            OnPress = open ?? (() => { }),
            Children =
            [
                Icon(icon, colour).Placed(Place.Top(24, 54, 54)),
                Label(value, 56, bold: true).Placed(Place.Top(84, 230, 80)).With(text => text.LargestSize = 56),
                Words(term, Sizes.SmallText, open == null ? Colours.Faint : Colours.Blue, bold: open != null)
                    .Placed(Side.Fill(open == null ? 0 : 56, 18, 0, 166))
                    .With(text => text.LargestSize = Sizes.SmallText),
            ],
        };
        if (open != null)
            tile.Add(Icon("eye", Colours.Blue).Placed(Side.Start(34, 48, 48, -74)));
        return tile;
    }
}
