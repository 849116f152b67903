using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The popup with the results of a practice: one to three stars, the numbers of right and wrong answers, the time, and the earned points.
/// </summary>
public sealed class ExerciseResultsPopupMgr : Component
{
    /// <summary>The share of right answers that is needed for three stars, and the share for two stars.</summary>
    const double ExcellentShare = .75,
        GoodShare = .5;
    Text pointsTxt = null!;

    /// <param name="onShowMistakes">Called when the pupil wants to see the questions with wrong answers.</param>
    public static ExerciseResultsPopupMgr Open(
        int rightCount,
        int answeredCount,
        string timeText,
        Action onRetry,
        Action onLeave,
        Action onShowMistakes
    )
    {
        var results = new ExerciseResultsPopupMgr();
        var rightShare = answeredCount == 0 ? 0 : (double)rightCount / answeredCount;
        var (titleTerm, starCount) =
            rightShare >= ExcellentShare ? ("ResultExcellent", 3)
            : rightShare >= GoodShare ? ("ResultGood", 2)
            : ("ResultPractise", 1);
        Picture popup = null!;
        popup = PopupPanel(
            titleTerm,
            CreateStars(starCount),
            [
                CreatePointsBox(results.pointsTxt = Label("", 50, Colours.Yellow, bold: true)),
                SideBySide(
                    CreateTile("check", VerdictColours.AccentFor(true), $"{rightCount}/{answeredCount}", "ResultRight"),
                    CreateTile(
                        "close",
                        Colours.Muted,
                        $"{answeredCount - rightCount}/{answeredCount}",
                        "ResultWrong",
                        rightCount < answeredCount ? () => CloseAndRun(onShowMistakes) : null
                    ),
                    CreateTile("clock", Colours.Muted, timeText, "ResultTime")
                ),
                .. CreateButtons(),
            ]
        );
        popup.Attach(results);
        Popup.Show(popup);
        return results;

        SpecialButton[] CreateButtons() =>
            rightShare >= GoodShare
                ?
                [
                    PrimaryButton("Finish", () => CloseAndRun(onLeave)).AsCancel(),
                    SecondaryButton("PractiseAgain", () => CloseAndRun(onRetry)),
                ]
                :
                [
                    PrimaryButton("PractiseAgain", () => CloseAndRun(onRetry)),
                    SecondaryButton("Finish", () => CloseAndRun(onLeave)).AsCancel(),
                ];
        void CloseAndRun(Action action)
        {
            Close(popup);
            action();
        }
    }

    public void ShowPoints(string text) => (pointsTxt.Value, pointsTxt.Parent!.Active) = (text, text != "");

    /// <summary>The highlighted box with the earned points. It is hidden until the server has sent them.</summary>
    static Picture CreatePointsBox(Text text) =>
        new Picture("Points")
        {
            Colour = "#FFF6D6",
            BorderColour = Colours.Yellow,
            CornerRadius = 28,
            AcceptsClicks = false,
            Components = [new Column { FitsHeightToChildren = true, Padding = (40, 24, 40, 24) }],
            Children = [text],
        }.Hide();

    /// <summary>Creates three stars, which grow to their full size one after the other. The middle one is the largest.</summary>
    static SceneObject CreateStars(int wonCount) =>
        new("Stars") { Size = (640, 240), Children = [.. Enumerable.Range(0, 3).Select(i => CreateStar(i, isWon: i < wonCount))] };

    static Picture CreateStar(int index, bool isWon)
    {
        var (size, verticalOffset) = index == 1 ? (230, 10) : (170, -15);
        var star = isWon ? Illustration("star", size) : Icon("star", Colours.Outline, size * .9);
        star.Position = ((index - 1) * 205 * (Language.IsArabic ? -1 : 1), verticalOffset);
        star.Attach(
            new Animator
            {
                InitialAnimation = "Come",
                Animations = { ["Come"] = Motion.Scale(.5 + index * .25, (1, 1), fromScale: (.1, .1)) with { Ease = Motion.EaseOutBack } },
            }
        );
        return star;
    }

    /// <summary>Creates a tile with an icon, a number and its description.</summary>
    /// <param name="onPress">Called when the tile is clicked; the tile then has an eye icon. Null for a tile that can't be clicked.</param>
    static SpecialButton CreateTile(string icon, string colour, string value, string term, Action? onPress = null)
    {
        var tile = new SpecialButton(term)
        {
            Size = (0, 240),
            Colour = onPress == null ? Colours.Background : Colours.PaleBlue,
            CornerRadius = 28,
            Interactable = onPress != null,
            FadesWhenDisabled = false,
            OnPress = onPress ?? (() => { }),
            Children =
            [
                Icon(icon, colour).WithPlacement(Placement.Top(24, 54, 54)),
                Label(value, 56, bold: true).WithPlacement(Placement.Top(84, 230, 80)).Configure(text => text.MaxFontSize = 56),
                TranslatedText(term, Sizes.SmallFontSize, onPress == null ? Colours.Muted : Colours.Blue, bold: onPress != null)
                    .WithPlacement(LayoutDirection.Fill(onPress == null ? 0 : 56, 18, 0, 166))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
            ],
        };
        if (onPress != null)
            tile.Add(Icon("eye", Colours.Blue).WithPlacement(LayoutDirection.AtStart(34, 48, 48, -74)));
        return tile;
    }
}
